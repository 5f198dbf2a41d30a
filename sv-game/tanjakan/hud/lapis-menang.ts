/*
 * Lays the win mode's countdown, red flash and finish wall bar over the game as page elements.
 * pasangLapisMenang builds them once; each perbarui then runs the controller's own step and draws
 * from the controller's fields. The frame's writes go through saatBerubah wrappers, which act on a
 * change of value. No perbarui should follow hapus, which removes the elements.
 */
import { fmtAngka } from '../../shared/angka';
import { jepit } from '../../shared/bersih/saring';
import type { HitungMenang, PengendaliMenang } from '../inti/cara-menang';
import type { KeadaanRonde, RuangInti } from '../tipe';
import gaya from './lapis-menang.css?inline';
import { saatBerubah } from './saat-berubah';
import { tandaiHalaman } from './tanda-halaman';

export interface OpsiLapisMenang {
  baru: PengendaliMenang;
  G: RuangInti;
  S: KeadaanRonde;
  parent?: HTMLElement;
}

/** The win mode's page elements over the game: countdown, red flash and the finish wall's bar. */
export interface LapisanMenang {
  perbarui(dt: number): void;
  keadaan(): { hitung: string; tembok: boolean };
  hapus(): void;
}

const AJAKAN = { start: 'DORONG KELUAR ZONA START!', finis: 'TAHAN DI FINIS!' } as const;

/**
 * The style element is found by its id, so several overlays share one, and hapus leaves it in the
 * head for the next.
 */
function pasangGaya() {
  if (document.getElementById('tnb-css')) return;
  const elemen = document.createElement('style');
  elemen.id = 'tnb-css';
  elemen.textContent = gaya;
  document.head.append(elemen);
}

function buatElemen(induk: HTMLElement, kelas: string, isi = '') {
  const elemen = document.createElement('div');
  elemen.className = kelas;
  elemen.setAttribute('aria-hidden', 'true');
  elemen.innerHTML = isi;
  induk.append(elemen);
  return elemen;
}

/**
 * Both limits belong to the lower colour: exactly 0.5 is yellow, exactly 0.2 is red.
 */
const warnaIsi = (bagian: number) => (bagian > 0.5 ? '#9BF07A' : bagian > 0.2 ? '#FFD23F' : '#FF6B5E');

export function pasangLapisMenang({ baru, G, S, parent }: OpsiLapisMenang): LapisanMenang {
  if (typeof document === 'undefined') {
    return { perbarui: baru.perbaruiHitung, keadaan: () => ({ hitung: '', tembok: false }), hapus() {} };
  }
  pasangGaya();
  const induk = parent ?? document.body;
  const layar = buatElemen(induk, 'tnb-layar');
  const hitung = buatElemen(induk, 'tnb tnb-hitung');
  const tembok = buatElemen(
    induk,
    'tnb tnb-tembok',
    '<div class="tnb-panel"><div class="tnb-kepala"><span>TEMBOK FINIS</span><b></b></div>' +
      '<div class="tnb-jalur"><div class="tnb-isi"></div></div></div>',
  );
  const kepala = tembok.querySelector('b') as HTMLElement;
  const isi = tembok.querySelector('.tnb-isi') as HTMLElement;

  const tampilHitung = saatBerubah((on: boolean) => {
    hitung.classList.toggle('tampil', on);
    tandaiHalaman('hitung', on);
  });
  const tampilTembok = saatBerubah((on: boolean) => {
    tembok.classList.toggle('tampil', on);
    tandaiHalaman('tembok', on);
  });
  // This class sits on the document's root element, so removing the overlay's own elements does
  // not clear it; hapus has to.
  const tanpaTembok = saatBerubah((on: boolean) => document.documentElement.classList.toggle('tnb-tanpa-tembok', on));
  const tulisHitung = saatBerubah((angka: number, sisi: HitungMenang['sisi']) => {
    hitung.innerHTML = `<span>${angka}</span><small>${AJAKAN[sisi]}</small>`;
  });
  const tulisMerah = saatBerubah((merah: boolean) => hitung.classList.toggle('merah', merah));
  const tulisSkala = saatBerubah((skala: string) => {
    hitung.style.transform = `scale(${skala})`;
  });
  const tulisKilat = saatBerubah((kilat: string) => {
    layar.style.opacity = kilat;
  });
  const tulisNilai = saatBerubah((nilai: string) => {
    kepala.textContent = nilai;
  });
  const tulisIsi = saatBerubah((lebar: string, warna: string) => {
    isi.style.width = lebar;
    isi.style.background = warna;
  });

  function perbaruiHitung() {
    const { angka, pulsa } = baru.hit;
    const sekarang = baru.on ? baru.hitung() : null;
    // Must stay a const: through it the compiler knows that sekarang is not null after the return
    // below.
    const tampil = sekarang !== null && sekarang.sisa > 0 && angka !== 0;
    tampilHitung(tampil);
    const akhir = tampil && angka <= baru.cm.akhirDetik();
    // Written before the early return, so that a countdown that hides takes its flash with it.
    tulisKilat(akhir ? (pulsa * 0.28).toFixed(3) : '0');
    if (!tampil) return;
    tulisHitung(angka, sekarang.sisi);
    tulisMerah(akhir);
    // Squaring keeps the growth small until the pulse nears its peak: pulsa 0.5 gives 1.075 in the
    // last seconds and 1.050 before them.
    tulisSkala((1 + pulsa * pulsa * (akhir ? 0.3 : 0.2)).toFixed(3));
  }

  function perbaruiTembok() {
    const { fw } = baru.st;
    const tampil = baru.on && fw !== null && baru.cm.mode() === 'dinding' && S.fase !== 'hasil';
    tampilTembok(tampil);
    if (!tampil) return;
    // A wall without a maximum counts as full, which also avoids a division by zero. With hp 30 of
    // 120 the bar is 25.0% wide and yellow.
    const bagian = fw.hpMax > 0 ? jepit(fw.hp / fw.hpMax, 0, 1) : 1;
    tulisIsi(`${(bagian * 100).toFixed(1)}%`, warnaIsi(bagian));
    tulisNilai(`${fmtAngka(fw.hp * G.D())} m`);
  }

  return {
    perbarui(dt) {
      baru.perbaruiHitung(dt);
      perbaruiHitung();
      perbaruiTembok();
      tanpaTembok(baru.on && baru.cm.mode() === 'timer');
    },
    // Number and call run together here: 3 at the finish reads "3TAHAN DI FINIS!".
    keadaan: () => ({
      hitung: hitung.classList.contains('tampil') ? (hitung.textContent ?? '') : '',
      tembok: tembok.classList.contains('tampil'),
    }),
    hapus() {
      for (const elemen of [layar, hitung, tembok]) elemen.remove();
      tanpaTembok(false);
      // The elements are gone by now; these two calls are for the page marks that the writers set
      // along with the class.
      tampilHitung(false);
      tampilTembok(false);
    },
  };
}

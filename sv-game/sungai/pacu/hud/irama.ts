import { buatElemen } from '../../../runtime/elemen';
import { bilaBerubah, penulisKelas, tambah } from '../../../runtime/hud/penulis';
import type { NilaiIrama, NotIrama, TombolIrama } from '../inti/irama';
import type { KeadaanHudPacu } from '../inti/tipe';
import type { SisiHud } from '../tetapan';
import { buatPewaktu, cari, letup, sembunyikan } from './dasar';

export interface KaitKendali {
  onTekan?(sisi: SisiHud, saat: number): void;
  onKemudi?(arah: number): void;
}

/** Seconds before and after its beat in which a note is seen. */
const DEPAN = 2.2;
const EKOR = 0.25;
const TANDA = { kiri: '←', kanan: '→', lain: '●' };
const TEKS_NILAI = { sempurna: 'SEMPURNA!', pas: 'PAS!', meleset: 'MELESET' };

function buatTempatNot(lajur: HTMLElement) {
  const el = tambah(lajur, 'lp-not', '<i></i>');
  const tampil = penulisKelas(el, 'tampil');
  const sudah = penulisKelas(el, 'sudah');
  const tombol = bilaBerubah<TombolIrama>((kini) => {
    el.dataset.tombol = kini;
    el.children[0].textContent = TANDA[kini];
  });
  return (not?: NotIrama) => {
    const terlihat = not !== undefined && not.dt <= DEPAN && not.dt >= -EKOR;
    tampil(terlihat);
    if (!terlihat) return;
    tombol(not.tombol);
    sudah(not.sudah);
    // The slot is as wide as the lane, so it moves without a layout.
    el.style.transform = `translateX(${(30 + (not.dt / DEPAN) * 64).toFixed(2)}%)`;
  };
}

function buatTombolTekan(teks: string, nama: string, tekan: (e: PointerEvent) => void) {
  const tombol = Object.assign(buatElemen('button', '', teks), { type: 'button', ariaLabel: nama });
  tombol.addEventListener('pointerdown', (e) => {
    e.preventDefault();
    tekan(e);
  });
  return tombol;
}

/** `jari`: where each finger on a steering button steers, the latest last. That one holds. */
function buatKendali(hud: HTMLElement, sisi: SisiHud, { onTekan, onKemudi }: KaitKendali, jari: Map<number, number>) {
  const kiri = sisi === 'kiri';
  const kemudikan = () => onKemudi?.([...jari.values()].at(-1) ?? 0);
  const dayung = buatTombolTekan(TANDA[sisi], `Dayung ${sisi}`, (e) => onTekan?.(sisi, e.timeStamp));
  const kemudi = sembunyikan(
    buatTombolTekan(kiri ? 'A' : 'D', `Kemudi ${sisi}`, (e) => {
      // The first finger on the glass: whichever is still listed has left unseen.
      if (e.isPrimary) jari.clear();
      jari.set(e.pointerId, kiri ? -1 : 1);
      kemudikan();
    }),
  );
  for (const lepas of ['pointerup', 'pointerleave', 'pointercancel'] as const)
    kemudi.addEventListener(lepas, (e) => {
      if (jari.delete(e.pointerId)) kemudikan();
    });
  tambah(hud, `lp-kendali ${sisi}`).append(dayung, kemudi);
  return { dayung, kemudi, padam: buatPewaktu() };
}

/** The streamer's part of the HUD: the drum's lane, the grade of a stroke, the touch buttons. */
export function buatHudIrama(hud: HTMLElement, kait: KaitKendali) {
  const pop = sembunyikan(tambah(hud, 'lp-nilai', '<b></b><span></span>'));
  const kotak = tambah(
    hud,
    'lp-irama',
    '<header>IRAMA GENDANG<b data-sulit="sedang">SEDANG</b></header><div class="lp-lajur"><div class="lp-cincin"></div></div><div class="lp-tenaga"><i></i></div>',
  );
  const [chip, lajur, cincin, tenaga] = ['b', '.lp-lajur', '.lp-cincin', '.lp-tenaga i'].map((pemilih) =>
    cari(kotak, pemilih),
  );
  const tempatNot = Array.from({ length: 6 }, () => buatTempatNot(lajur));
  const jari = new Map<number, number>();
  const kendali = { kiri: buatKendali(hud, 'kiri', kait, jari), kanan: buatKendali(hud, 'kanan', kait, jari) };
  const tutupPop = buatPewaktu();

  const tulisTenaga = bilaBerubah<number>((persen) => tenaga.style.setProperty('width', `${persen}%`));
  const tulisKesulitan = bilaBerubah<string>((kesulitan) => {
    chip.dataset.sulit = kesulitan;
    chip.textContent = kesulitan.toUpperCase();
    for (const { kemudi } of Object.values(kendali)) kemudi.hidden = kesulitan !== 'sulit';
  });

  return {
    update(keadaan: KeadaanHudPacu) {
      tulisKesulitan(keadaan.kesulitan);
      tulisTenaga(Math.round(100 * keadaan.tenaga));
    },
    irama(daftar: readonly NotIrama[]) {
      for (let i = 0; i < tempatNot.length; i++) tempatNot[i](daftar[i]);
    },
    nilai(nilai: NilaiIrama, combo: number, persen: number) {
      const kena = nilai !== 'meleset';
      pop.hidden = false;
      pop.dataset.nilai = nilai;
      pop.children[0].textContent = TEKS_NILAI[nilai];
      pop.children[1].textContent = `${kena ? `COMBO ×${combo} · ` : ''}laju +${persen}%`;
      letup(pop, 1.35, 220);
      if (kena) cincin.animate([{ scale: 1.35, boxShadow: '0 0 1em .3em #ffd23f' }, { scale: 1 }], 180);
      tutupPop.nanti(1400, () => sembunyikan(pop));
    },
    tekanTombol(tombol: TombolIrama) {
      if (tombol === 'lain') return;
      const { dayung, padam } = kendali[tombol];
      dayung.classList.add('nyala');
      padam.nanti(120, () => dayung.classList.remove('nyala'));
    },
  };
}

// What shows all through a round: teams, season, WIN, wall, water, and the crane's controls.

import { setTeks } from '../../../runtime/hud/kit';
import { bilaBerubah, penulisHtml, penulisKelas, penulisTeks, tambah } from '../../../runtime/hud/penulis';
import { pasangTombolSentuh } from '../../../runtime/hud/tombol-sentuh';
import type { InputGame } from '../../../runtime/input';
import type { PesanTim } from '../../../runtime/sambungan';
import { keRekam } from '../../../shared/bersih/saring';
import { fmtAngka, fmtMenitDetik } from '../../../shared/hud';
import { cari, sembunyikan } from '../../bersama/hud/dasar';
import type { KeadaanHudBendungan } from '../inti/tipe';
import { DAFTAR_SISI } from '../tetapan';
import { fmtMeter, NAMA_TIM } from './dasar';

/** Metres that the water meter's tube holds. */
const TABUNG = 12;
/** The strength in percent under which the wall is about to give way. */
const HP_KRITIS = 30;

const penulisIsi = (el: HTMLElement) => bilaBerubah<number>((persen) => el.style.setProperty('--isi', `${persen}%`));

/**
 * The markup is built once and each writer keeps its own element. The team row stays hidden until
 * the first setTim.
 */
export function buatBilahAtas(hud: HTMLElement) {
  const tim = DAFTAR_SISI.map(
    (g) => `<p class="${g}"><span>${NAMA_TIM[g]} <b>0</b></span><small><i></i><em></em></small></p>`,
  ).join('');
  const el = tambah(
    hud,
    'wb-atas',
    `<div class="wb-tim" hidden>${tim}</div><div class="wb-musim"><small>MUSIM HUJAN</small><b>3:00</b></div>` +
      '<div class="wb-win"><small>WIN · TARGET <span>10</span></small><b>0</b></div>',
  );
  const waktu = penulisTeks(cari(el, '.wb-musim b'), fmtMenitDetik);
  const akhir = penulisKelas(cari(el, '.wb-musim'), 'akhir');
  const win = penulisTeks(cari(el, '.wb-win b'), fmtAngka);
  const target = penulisTeks(cari(el, '.wb-win span'), fmtAngka);

  // The slash stands only between two hints: gift Rose and word jaga give Rose / ketik "jaga", the
  // word alone gives ketik "jaga", and without either both texts are emptied.
  function tulisTim(kelas: string, n: unknown, gift: unknown, kata: unknown) {
    setTeks(cari(el, `.${kelas} b`), fmtAngka(Number(n)));
    setTeks(cari(el, `.${kelas} i`), gift || '');
    setTeks(cari(el, `.${kelas} em`), kata ? `${gift ? ' / ' : ''}ketik "${kata}"` : '');
  }

  return {
    update(k: KeadaanHudBendungan) {
      // Rounded up, so 0.4 s left still counts as 1 and zero comes only with the end of the time.
      // The class below starts just as this number turns to 10.
      waktu(Math.ceil(k.sisa));
      akhir(k.fase === 'main' && k.sisa <= 10);
      win(k.win);
      target(k.target);
    },
    setTim(pesan: PesanTim) {
      const cara = keRekam(pesan.cara);
      cari(el, '.wb-tim').hidden = false;
      // The message's maju side is jaga and its mundur side banjir. A falsy komentar drops the
      // word to type but keeps the gift.
      tulisTim('jaga', pesan.maju?.n, cara.giftMaju, cara.komentar && cara.kataMaju);
      tulisTim('banjir', pesan.mundur?.n, cara.giftMundur, cara.komentar && cara.kataMundur);
    },
  };
}

export function buatKotakHp(hud: HTMLElement) {
  const el = tambah(hud, 'wb-hp', '<span>BENDUNGAN</span><div><i></i></div><b>100%</b>');
  const isi = penulisIsi(cari(el, 'i'));
  const teks = penulisTeks(cari(el, 'b'), (n: number) => `${n}%`);
  const kritis = penulisKelas(el, 'kritis');
  return ({ hp }: KeadaanHudBendungan) => {
    const h = Math.max(0, hp);
    isi(Math.round(10 * h) / 10);
    // The bar keeps tenths while the number is rounded up: 0.4 HP reads 1%, and 0% is left for a
    // wall with no HP. The class goes by the unrounded value, so 29.6 reads 30% and is critical
    // already.
    teks(Math.ceil(h));
    kritis(h < HP_KRITIS);
  };
}

export function buatMeterAir(hud: HTMLElement) {
  const el = tambah(
    hud,
    'wb-air',
    '<span>AIR</span><div><i></i><u></u></div><b>5,0 m</b><small>/ 10 m</small><em>MELUAP</em>',
  );
  const isi = penulisIsi(cari(el, 'i'));
  const teks = penulisTeks(cari(el, 'b'), fmtMeter);
  const batas = penulisTeks(cari(el, 'small'), (m: number) => `/ ${m} m`);
  const [luap, naik, turun] = ['luap', 'naik', 'turun'].map((kelas) => penulisKelas(el, kelas));
  return ({ air, puncak, laju }: KeadaanHudBendungan) => {
    // Moves in steps of 0.2 percent: 7 m gives 291.67, rounded to 292, so 58.4. Past 12 m the tube
    // stays at 100 while the text goes on rising.
    isi(Math.min(100, Math.round((500 * air) / TABUNG) / 5));
    teks(Math.round(10 * air) / 10);
    batas(puncak);
    luap(air > puncak);
    // Between -0.05 and 0.05 neither class is set, so a nearly still level does not flip between
    // rising and falling.
    naik(laju > 0.05);
    turun(laju < -0.05);
  };
}

export function buatPeringatanBocor(hud: HTMLElement) {
  const el = sembunyikan(tambah(hud, 'wb-bocor'));
  const tulis = bilaBerubah<string>((teks) => {
    el.hidden = !teks;
    el.textContent = teks;
  });
  return ({ bocor, bocorRusak, fase }: KeadaanHudBendungan) =>
    tulis(fase === 'main' && bocor > 0 ? `${bocor} BOCOR${bocorRusak > 0 ? ' · HP terkuras' : ''}` : '');
}

export function buatKendali(hud: HTMLElement, input: InputGame) {
  const { touch } = input;
  const el = tambah(hud, 'wb-kendali');
  const tombol = (kelas: 'kiri' | 'kanan' | 'jatuh', teks: string, label: string) =>
    pasangTombolSentuh(el, {
      ...{ kelas, teks, label },
      // The flag says that the button is held, the counter that it was pressed. A tap that ends
      // before the next step has cleared its flag by then, but its count remains.
      tekan() {
        touch[kelas] = true;
        if (kelas === 'jatuh') input.jatuhBaru++;
      },
      lepas: () => Object.assign(touch, { [kelas]: false }),
    });
  tombol('kiri', '◀', 'Geser derek ke kiri');
  tombol('kanan', '▶', 'Geser derek ke kanan');
  const tanda = penulisHtml(cari(tambah(el, 'wb-karung', '<small>KARUNG SIAP</small><div></div>'), 'div'));
  tombol('jatuh', 'JATUHKAN', 'JATUHKAN');
  return ({ slot, slotMaks, isi }: KeadaanHudBendungan) => {
    // Full sacks stand at 100, the one being refilled moves in quarters and the rest are at 0:
    // with slot 2 and isi 0.6 the third shows 50. The string therefore stays the same between two
    // quarters.
    const persen = (i: number) => (i < slot ? 100 : i === slot ? 25 * Math.floor(4 * isi) : 0);
    tanda(
      Array.from(
        { length: slotMaks },
        (_, i) => `<i${i < slot ? ' class="siap"' : ''} style="--isi:${persen(i)}%"></i>`,
      ).join(''),
    );
  };
}

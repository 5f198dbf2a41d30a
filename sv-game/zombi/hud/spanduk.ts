import { ambilMilik } from '../../shared/bersih/saring';
import { tambah } from './elemen';

/** Text, with # for the number; colour; size in layout units. */
const SPANDUK_ZOMBI = {
  ayo: ['AYO!', 'zb-kuning', 18],
  hampirJebol: ['PINTU HAMPIR JEBOL!', 'zb-awas', 9],
  hampirPingsan: ['ZOMBI HAMPIR PINGSAN!', 'zb-awas', 9],
  hitung: ['#', '', 30],
  brak: ['BRAK!', 'zb-kuning', 20],
  jebol: ['PINTU JEBOL!', 'zb-lapar', 11],
  pingsan: ['ZOMBI PINGSAN!', 'zb-kebun', 11],
  lolos: ['LOLOS #!', '', 6],
  lanjut: ['LANJUT', '', 6],
} as const;

export type KindSpandukZombi = keyof typeof SPANDUK_ZOMBI;

/** The big line in the middle of the screen. */
export function buatSpanduk(akar: HTMLElement) {
  const el = tambah(akar, 'zb-spanduk');
  let sisa = 0;

  return {
    besar(kind: KindSpandukZombi, nilai = 0, tahan = 2.4) {
      const baris = ambilMilik(SPANDUK_ZOMBI, kind);
      if (!baris) return;
      const [teks, warna, ukuran] = baris;
      // A new element starts the animation from its beginning.
      el.replaceChildren();
      const tulisan = tambah(el, `zb-spanduk-teks ${warna}`);
      tulisan.style.setProperty('--huruf', String(ukuran));
      tulisan.textContent = teks.replace('#', String(nilai));
      sisa = tahan;
    },
    update(dt: number) {
      if (sisa <= 0) return;
      sisa -= dt;
      if (sisa <= 0) el.replaceChildren();
    },
  };
}

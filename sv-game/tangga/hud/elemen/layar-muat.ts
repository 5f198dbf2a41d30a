/*
 * Fills a given element with the title, a progress bar, a percentage and tips, and lays its own
 * progress and display over the shared loading screen that it is built on. The highest progress so
 * far lives in the closure, so reports may come in any order, and also before the screen is
 * displayed.
 */
import { buatElemen } from '../../../runtime/elemen';
import { buatLayarMuat, type DasarLayarMuat } from '../../../runtime/hud/layar-muat';
import { urlAsetTangga } from '../../aset/pemuat';
import { gayaLatarHost } from '../../seni/alamat';

export interface LayarMuat extends DasarLayarMuat {
  /** The bar never goes back. Without a text the label stays. */
  progres(rasio: number, teks?: string): void;
}

const TIPS_MUAT = [
  'NAIK ▲ masuk dari kiri, membawa Si Kuali ke atas',
  'TURUN ▼ masuk dari kanan, menyeret Si Kuali ke bawah',
  'Dua tim mendorong bersamaan = ADU KUAT!',
  'Di undakan langit bertahan sampai hitungan habis, lalu pukul gong',
  'Tembok 1 & 2 menjaga Lembah Bayang. Tembok 2 jebol = KALAH',
];
const JEDA_TIPS_MS = 2600;

/** Fills an element with the loading screen, still hidden. */
export function buatLayarMuatTangga(layar: HTMLElement): LayarMuat {
  const emblem = Object.assign(new Image(), { alt: '', draggable: false });
  const judul = buatElemen('b', '', ['UNDAKAN ', buatElemen('span', '', 'LANGIT')]);
  const isian = buatElemen('i', '');
  const pejalan = buatElemen('span', 'tg-muat-kuali');
  const label = buatElemen('span', '', 'Menyiapkan menara');
  const persen = buatElemen('b', '', '0%');
  const elemenTips = buatElemen('div', 'tg-muat-tips');
  layar.append(
    buatElemen('div', 'layar-muat-sinar'),
    buatElemen('div', 'tg-muat-emblem', [emblem, judul]),
    buatElemen('div', 'tg-muat-bilah', [isian, pejalan]),
    buatElemen('div', 'tg-muat-teks', [label, ' ', persen]),
    elemenTips,
  );
  // Without the picture the title stands alone.
  emblem.addEventListener('error', () => emblem.remove());
  const dasar = buatLayarMuat(layar, { tips: () => TIPS_MUAT, elemenTips, jedaTipsMs: JEDA_TIPS_MS });
  let terjauh = 0;

  function progres(rasio: number, teks?: string) {
    // `rasio || 0` turns NaN into 0, and the cap holds anything above 1 at 100%. After 0.6 a
    // report of 0.4 still leaves 60%.
    terjauh = Math.max(terjauh, Math.min(1, rasio || 0));
    persen.textContent = isian.style.width = pejalan.style.left = `${Math.round(100 * terjauh)}%`;
    if (teks) label.textContent = teks;
  }

  return {
    ...dasar,
    progres,
    // The emblem's address is set only here, at the first display. Setting `cssText` replaces the
    // walker's whole inline style, its `left` included, so `progres` must run afterwards to put
    // him back on the bar. His size is 11% of the parent's width, but at least 36: a parent of 720
    // gives 79.
    tampil() {
      emblem.src = urlAsetTangga('img/ui/emblem-judul.webp');
      dasar.tampil();
      pejalan.style.cssText = gayaLatarHost(Math.max(36, Math.round(0.11 * layar.parentElement!.clientWidth)));
      progres(terjauh);
    },
  };
}

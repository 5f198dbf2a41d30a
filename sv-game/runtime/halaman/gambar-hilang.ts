import { bisa3d } from './bisa-3d';
import { muatUlangHalaman } from './muat-ulang';

/** The browser may give the canvas back by itself, and sooner than a page loads. */
const TUNGGU_PULIH_MS = 2000;

/**
 * A canvas whose context was lost comes back, but not the texts, cards, skies and textures that were painted once: only a
 * new page has them again. `simpan` stores the round first, and says whether it could.
 */
export function pasangPemulihGambar(simpan: () => boolean): void {
  let menunggu = false;
  let hilang3d = false;

  /**
   * After its second crash in two minutes the browser refuses 3D for a while, and never brings the lost canvas back. A page
   * that loads meanwhile has no game at all.
   */
  const bisaMenggambar = () => !hilang3d || (!document.hidden && bisa3d());

  function mulai(tunda: number) {
    if (!menunggu) setTimeout(muatUlangHalaman, tunda, () => bisaMenggambar() && simpan());
    menunggu = true;
  }

  function saat3d(hilang: boolean) {
    hilang3d = hilang;
    mulai(hilang ? TUNGGU_PULIH_MS : 0);
  }

  addEventListener('contextrestored', () => mulai(0), true);
  addEventListener('webglcontextrestored', () => saat3d(false), true);
  addEventListener('webglcontextlost', () => saat3d(true), true);
}

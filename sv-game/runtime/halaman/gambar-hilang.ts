import { bisa3d } from './bisa-3d';

const JEDA_ULANG_MS = 2000;
const BATAS_TANYA_MS = 10_000;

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

  async function muatUlang() {
    // A phone that wakes has its screen before its network, and would broadcast the browser's error page.
    const boleh = bisaMenggambar() && simpan();
    const minta = () => fetch(location.pathname, { cache: 'no-store', signal: AbortSignal.timeout(BATAS_TANYA_MS) });
    const jawaban = boleh ? await minta().catch(() => null) : null;
    if (jawaban?.ok) location.reload();
    else setTimeout(muatUlang, JEDA_ULANG_MS);
  }

  function mulai(tunda: number) {
    if (!menunggu) setTimeout(muatUlang, tunda);
    menunggu = true;
  }

  function saat3d(hilang: boolean) {
    hilang3d = hilang;
    mulai(hilang ? JEDA_ULANG_MS : 0);
  }

  addEventListener('contextrestored', () => mulai(0), true);
  addEventListener('webglcontextrestored', () => saat3d(false), true);
  addEventListener('webglcontextlost', () => saat3d(true), true);
}

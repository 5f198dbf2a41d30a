import { ALAMAT_PERIKSA, saatTerjangkau } from '../../inti/api/terjangkau';

const ULANG_MAKS = 3;

/**
 * Pictures of the app that do not come in an outage: a decoration is hidden, where browsers draw a torn page, and all of
 * them are fetched again once the service answers.
 */
export function pasangGambarPulih(): void {
  const asal = new URL('.', document.baseURI).href;
  const percobaan = new WeakMap<HTMLImageElement, number>();
  const menunggu = new Set<HTMLImageElement>();

  function muatLagi() {
    const semua = [...menunggu];
    menunggu.clear();
    for (const gambar of semua) if (gambar.isConnected) gambar.setAttribute('src', gambar.getAttribute('src') ?? '');
  }

  // Neither event climbs up from the picture, but both come down to it.
  addEventListener(
    'error',
    ({ target: gambar }) => {
      if (!(gambar instanceof HTMLImageElement) || !gambar.src.startsWith(asal)) return;
      if (gambar.alt === '') gambar.style.visibility = 'hidden';
      const ke = percobaan.get(gambar) ?? 0;
      percobaan.set(gambar, ke + 1);
      if (ke >= ULANG_MAKS) return;
      if (menunggu.size === 0) saatTerjangkau(ALAMAT_PERIKSA, muatLagi);
      menunggu.add(gambar);
    },
    true,
  );
  addEventListener(
    'load',
    ({ target: gambar }) => {
      if (gambar instanceof HTMLImageElement && percobaan.delete(gambar)) gambar.style.visibility = '';
    },
    true,
  );
}

import { ambilKeadaan, pantauKeadaan } from '../../inti/toko';

/** Pictures that failed while the service was away are asked for again when it is back. */
export function ulangGambarGagal(): void {
  let sebelum = ambilKeadaan().net.ws;
  pantauKeadaan(({ net: { ws } }) => {
    if (ws === sebelum) return;
    sebelum = ws;
    if (ws !== 'on') return;
    for (const gambar of document.images) {
      const { src, complete, naturalWidth } = gambar;
      if (src && complete && !naturalWidth) gambar.src = src;
    }
  });
}

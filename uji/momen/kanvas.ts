import { buatHalamanUji, El } from './tanjakan';

/** A canvas on which nothing is drawn. */
function buatKanvas(): HTMLCanvasElement {
  const gradien = { addColorStop() {} };
  const jawab: Record<string, () => unknown> = {
    measureText: () => ({ width: 10 }),
    createLinearGradient: () => gradien,
    createRadialGradient: () => gradien,
    getTransform: () => ({ a: 1, d: 1, e: 0, f: 0 }),
  };
  const isi: Record<string, unknown> = { globalAlpha: 1 };
  const ctx = new Proxy(isi, { get: (punya, nama: string) => punya[nama] ?? jawab[nama] ?? (() => undefined) });
  const kotak = { left: 0, top: 0, width: 390, height: 844 };
  const ukuran = { width: 720, height: 1558, clientWidth: 390, clientHeight: 844 };
  const kanvas = Object.assign(new El(), ukuran, { getBoundingClientRect: () => kotak, getContext: () => ctx });
  isi.canvas = kanvas;
  return kanvas as unknown as HTMLCanvasElement;
}

/** A page whose game is drawn on a canvas, without any picture. */
export function buatHalamanKanvas() {
  const halaman = buatHalamanUji({ fetch: async () => new Response(''), Image: class {} });
  const createElement = (nama: string) => (nama === 'canvas' ? buatKanvas() : new El());
  const lain = { baseURI: 'http://uji/', documentElement: new El(), querySelector: () => null, createElement };
  halaman.di(() => Object.assign(document, lain));
  return { ...halaman, kanvas: buatKanvas() };
}

/** A canvas outside the page, for a picture that is painted once and stamped often. Its context's `canvas` is it. */
export function buatPermukaan(lebar: number, tinggi: number): CanvasRenderingContext2D {
  const kanvas = document.createElement('canvas');
  kanvas.width = Math.max(1, Math.ceil(lebar));
  kanvas.height = Math.max(1, Math.ceil(tinggi));
  return kanvas.getContext('2d')!;
}

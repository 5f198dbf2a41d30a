import type { PlaneGeometry } from 'three';

export interface Kibaran {
  /** x of the edge that hangs on the pole. */
  tepi: number;
  /** How far the cloth swings, per metre from the pole. */
  ayun: number;
  /** Waves along and up the cloth, radians per metre. */
  rapat: number;
  miring: number;
}

/** Bends a flat cloth into waves that run away from its pole; `fase` moves them. */
export function kibarkan(geometri: PlaneGeometry, { tepi, ayun, rapat, miring }: Kibaran, fase: number): void {
  const { position, normal } = geometri.attributes;
  for (let i = 0; i < position.count; i++) {
    const e = position.getX(i) - tepi;
    const sudut = rapat * e + miring * position.getY(i) - fase;
    const sin = Math.sin(sudut);
    const lereng = ayun * e * Math.cos(sudut);
    position.setZ(i, ayun * e * sin);
    // The folds only show with the light on them.
    const nx = -(ayun * sin + rapat * lereng);
    const ny = -miring * lereng;
    const panjang = Math.sqrt(nx * nx + ny * ny + 1);
    normal.setXYZ(i, nx / panjang, ny / panjang, 1 / panjang);
  }
  position.needsUpdate = normal.needsUpdate = true;
}

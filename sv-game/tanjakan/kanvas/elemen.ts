import {
  type AturanElemen,
  ambilElemenBaru,
  geserRuangAtas,
  geserRuangSisi,
  type IdElemen,
} from '../../shared/tanjakan/elemen-kanvas';
import { ADEGAN_25 } from '../../shared/tanjakan/kanvas-25d';
import type { Kotak } from '../../shared/tanjakan/tabel';
import { ELEMEN } from '../../shared/tanjakan/tanpa-teks.tetap';
import { RENDER_25 } from './render';

export interface LetakElemen extends AturanElemen {
  /** How far it moves out of the space that the streamer keeps free, in fractions of the canvas. */
  geserAtas: number;
  geserSisi: number;
}

const letak = new Map<IdElemen, LetakElemen>();
let dariOverlay: unknown;
let dariTampilan = '';

/** A canvas element's settings under the overlay in force; cheap enough for every frame. */
export function letakElemen(id: IdElemen): Readonly<LetakElemen> {
  const { ovl, tampilanElem } = ADEGAN_25;
  if (ovl !== dariOverlay || tampilanElem !== dariTampilan) letak.clear();
  dariOverlay = ovl;
  dariTampilan = tampilanElem;
  const ada = letak.get(id);
  if (ada) return ada;
  const aturan = ambilElemenBaru(ovl, id, tampilanElem);
  const kotak = ELEMEN.find((baris) => baris.id === id)?.kotak;
  const baru = {
    ...aturan,
    geserAtas: kotak ? geserRuangAtas(ovl, kotak.y + aturan.y) : 0,
    geserSisi: kotak ? geserRuangSisi(ovl, kotak.x + aturan.x, kotak.w) : 0,
  };
  letak.set(id, baru);
  return baru;
}

/** Where a box of an element really stands, in fractions of the canvas. */
export function kotakElemen(id: IdElemen, jangkarX: number, jangkarY: number, { x, y, w, h }: Kotak): Kotak {
  const letak = letakElemen(id);
  const { uk } = letak;
  return {
    x: uk * x + (1 - uk) * jangkarX + letak.x + letak.geserSisi,
    y: uk * y + (1 - uk) * jangkarY + letak.y + letak.geserAtas,
    w: uk * w,
    h: uk * h,
  };
}

/** Draws an element where the streamer put it, scaled about the anchor (fractions of the canvas). False when it is off. */
export function terapkanElemenBaru<T>(
  g: CanvasRenderingContext2D,
  id: IdElemen,
  jangkarX: number,
  jangkarY: number,
  gambar: (g: CanvasRenderingContext2D) => T,
): T | false {
  const { on, uk, x, y, geserAtas, geserSisi } = letakElemen(id);
  if (!on) return false;
  if (uk === 1 && !x && !y && !geserAtas && !geserSisi) return gambar(g);
  const { W, H } = RENDER_25;
  g.save();
  try {
    g.transform(uk, 0, 0, uk, (x + geserSisi + (1 - uk) * jangkarX) * W, (y + geserAtas + (1 - uk) * jangkarY) * H);
    return gambar(g);
  } finally {
    g.restore();
  }
}

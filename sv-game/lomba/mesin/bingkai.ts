import { isiPanggung, mulaiPanggung } from '../../runtime/kanvas/panggung';
import { pasangKameraLomba, ruangAtasLomba } from './efek';
import { taruhLomba } from './kanvas';
import { fotoFinisAktifLomba } from './kartu/foto';
import type { PentasLomba } from './pentas';

/** What lies under a game's cards and panels. */
export interface DasarBingkai<P> {
  latar: string;
  /** Drawn under the camera. */
  dunia(pentas: P): void;
  /** The photo finish's card, false while there is no picture for it; and the taking of that picture. */
  foto(pentas: P): boolean;
  bekukan(pentas: P): void;
}

/** For layers that do not know of the room which the streamer keeps free at the top. */
export function diBawahRuangAtas<P extends PentasLomba>(pentas: P, gambar: (pentas: P) => void) {
  taruhLomba(pentas.konteks.ctx, 0, pentas.keadaan.atas);
  gambar(pentas);
  pentas.konteks.ctx.restore();
}

/** Begins a frame, and draws the world or the photo finish in its place. */
export function mulaiBingkaiLomba<P extends PentasLomba>(pentas: P, dasar: DasarBingkai<P>) {
  const { keadaan } = pentas;
  const { ctx } = pentas.konteks;
  mulaiPanggung(ctx);
  keadaan.frameN++;
  keadaan.atas = ruangAtasLomba(pentas);
  ctx.fillStyle = dasar.latar;
  isiPanggung(ctx);
  if (fotoFinisAktifLomba(pentas) && dasar.foto(pentas)) return;
  ctx.save();
  pasangKameraLomba(pentas);
  dasar.dunia(pentas);
  ctx.restore();
  // The photo is the world alone, before any card lies over it.
  if (keadaan.foto && !keadaan.foto.beku) dasar.bekukan(pentas);
}

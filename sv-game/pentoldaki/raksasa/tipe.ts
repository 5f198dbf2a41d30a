import type { Ctx } from '../../runtime/kanvas/jalur';
import type { PemancarPentoldaki } from '../efek/tipe';
import type { KeadaanPentoldaki } from '../inti';
import type { KameraPentoldaki } from '../kamera';
import type { LerengPentoldaki } from '../lereng';

export interface BahanRaksasa {
  dunia: LerengPentoldaki;
  efek: Pick<PemancarPentoldaki, 'debu' | 'kilauan'>;
  kamera: KameraPentoldaki;
}

/** None of these does anything without a cinematic. */
export interface RaksasaPentoldaki {
  /** Before the camera's own update. */
  bidik(S: KeadaanPentoldaki): void;
  /** The giants, after the line-ups. */
  gambar(ctx: Ctx, S: KeadaanPentoldaki): void;
  /** The vignette and the faces, over the scene. */
  gambarLayar(ctx: Ctx, S: KeadaanPentoldaki): void;
}

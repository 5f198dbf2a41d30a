import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import type { Tim } from '../../../shared/tim';
import type { PoseHias } from '../hud/rupa';
import { KANAN, selebar, TEKS_KIRI } from '../hud/teks';
import type { HasilLomba } from '../inti';
import { type Ctx, gambarPelatLomba, gradienTetapLomba, taruhLomba, tulisTeksLomba } from '../kanvas';
import { overlayAktifLomba, type PentasLomba, type Titik } from '../pentas';
import { DURASI_PIALA_LOMBA, LEBAR_PANGGUNG_LOMBA } from '../tetapan';
import { gambarKartuHasilLomba, gambarPelatJuara, type KaitKartuHasil } from './hasil';
import { LEBAR_NAMA, tulisanHasil } from './tulisan-hasil';

const TENGAH = LEBAR_PANGGUNG_LOMBA / 2;
const REDUP = { y: 300, h: 760 };
const BUNTING: PoseHias = { kunci: 'bunting', x: 24, y: 312, w: 672, skala: 1 };

/** What dims the stage behind the ceremony, in a colour given as "r,g,b". It ends softly, without an edge on open water. */
export function redupUpacaraLomba(rgb: string): (ctx: Ctx) => CanvasGradient {
  const penuh = `rgba(${rgb},.55)`;
  return gradienTetapLomba(0, REDUP.y, 0, REDUP.y + REDUP.h, [penuh, penuh, penuh, penuh, `rgba(${rgb},0)`]);
}

/** A game's pictures of the ceremony. */
export interface KaitUpacara extends KaitKartuHasil {
  /** The team's runner, standing on the origin. */
  pemenang(tim: Tim): void;
  piala(x: number, y: number, skala: number): void;
  /** Where a team's runner stands who holds the trophy himself, so that none is put beside him. */
  pemegangPiala?: Partial<Record<Tim, Titik>>;
}

/** The team that is celebrated, and the ceremony's opacity. */
export interface UpacaraPiala {
  tim: Tim;
  a: number;
}

const UPACARA: UpacaraPiala = { tim: 'maju', a: 0 };

/** Seconds of ceremony before the result card. */
const lamaUpacara = (pentas: PentasLomba) =>
  pentas.keadaan.hasil?.pialaBaru && overlayAktifLomba(pentas, 'piala') ? DURASI_PIALA_LOMBA : 0;

/** Null while no ceremony runs. The record is reused. */
export function upacaraPialaAktifLomba(pentas: PentasLomba): Readonly<UpacaraPiala> | null {
  const { fase, faseT, hasil } = pentas.keadaan;
  if (fase !== 'hasil' || !hasil?.pialaBaru || faseT >= lamaUpacara(pentas)) return null;
  UPACARA.tim = hasil.pialaBaru;
  UPACARA.a = jepitSatu(faseT / 0.25) * jepitSatu((DURASI_PIALA_LOMBA - faseT) / 0.25);
  return UPACARA;
}

function gambarPendukung({ konteks: { ctx }, rupa }: PentasLomba, hasil: HasilLomba, tim: Tim) {
  const { pialaTop } = tulisanHasil(hasil, rupa);
  const warna = rupa.warnaTim[tim];
  for (let i = 0; i < pialaTop.length; i++) {
    const y = 792 + 46 * i;
    gambarPelatLomba(ctx, TENGAH - 170, y - 20, 340, 40, 14, rupa.palet.pelatTipis, 3, warna.utama);
    tulisTeksLomba(ctx, pialaTop[i].nama, 210, y, 22, rupa.palet.putih, selebar(LEBAR_NAMA.piala, TEKS_KIRI));
    tulisTeksLomba(ctx, pialaTop[i].meter, 510, y, 22, warna.terang, selebar(94, KANAN));
  }
}

function gambarUpacaraPialaLomba(pentas: PentasLomba, hasil: HasilLomba, { tim, a }: UpacaraPiala, kait: KaitUpacara) {
  const { ctx } = pentas.konteks;
  const { palet, warnaTim, hud } = pentas.rupa;
  const t = pentas.keadaan.faseT;
  ctx.save();
  ctx.globalAlpha = a;
  ctx.fillStyle = hud.redupUpacara(ctx);
  ctx.fillRect(0, REDUP.y, LEBAR_PANGGUNG_LOMBA, REDUP.h);
  kait.hias(ctx, BUNTING);

  const pemegang = kait.pemegangPiala?.[tim];
  const besar = EASING.outBack(jepitSatu((t - 0.12) / 0.4));
  if (besar > 0.01) {
    taruhLomba(ctx, pemegang?.x ?? 264, pemegang?.y ?? 742, besar);
    kait.pemenang(tim);
    ctx.restore();
  }
  const besarPiala = 0.9 * EASING.outBack(jepitSatu(t / 0.4));
  if (!pemegang && besarPiala > 0.01) kait.piala(452, 742, besarPiala);

  gambarPelatLomba(ctx, 40, 380, 640, 86, 22, palet.pelat, 6, warnaTim[tim].utama);
  tulisTeksLomba(ctx, hud.teks.piala[tim], TENGAH, 423, 38, warnaTim[tim].terang, selebar(600));
  gambarPendukung(pentas, hasil, tim);
  tulisTeksLomba(ctx, tulisanHasil(hasil, pentas.rupa).piala, TENGAH, 950, 26, palet.emas);
  gambarPelatJuara(pentas, hasil, 496, 600, 52, 16);
  ctx.restore();
}

/** The result phase: the ceremony when the race won a trophy, and then the result card. */
export function gambarFaseHasilLomba(pentas: PentasLomba, kait: KaitUpacara) {
  const { fase, faseT, hasil } = pentas.keadaan;
  if (fase !== 'hasil' || !hasil) return;
  const upacara = upacaraPialaAktifLomba(pentas);
  if (upacara) gambarUpacaraPialaLomba(pentas, hasil, upacara, kait);
  else gambarKartuHasilLomba(pentas, hasil, faseT - lamaUpacara(pentas), kait);
}

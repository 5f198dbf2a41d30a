/*
 * Draws the dancer in one of a fixed set of poses, and her headdress on its own. The sprite art
 * goes first; the paths are for when it draws nothing. The feet stand at y = 0 and up is negative.
 * The legs are painted before the lean is applied, so the feet stay put while arms, body and head
 * tilt about the hip. The back arm goes under the body and the front arm over it.
 */
import { jalurGaris } from '../../../runtime/kanvas/jalur';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  goresBatangLomba,
  isiGarisLomba,
  jalurElipsLomba,
  jalurPoligonLomba,
} from '../../mesin/kanvas';
import { PALET_PACU3 as PALET } from '../palet';
import { gambarSeniPacu3, type NamaPosePenari, type PosePenari } from '../seni/daftar';
import { gambarPialaPacu3 } from './ikon';

interface SikapPenari {
  /** The arms' angles from hanging down, each away from the body. */
  depan: number;
  belakang: number;
  /** The x of the front and the back foot. */
  kd: number;
  kb: number;
  /** Lean, hop, squash of a turn, and how far the back foot is raised. */
  m?: number;
  /**
   * Negative lifts her: -28 is the highest leap in the table.
   */
  dy?: number;
  /**
   * A negative value mirrors her, so -0.55 is the same narrow figure seen from the other side of
   * the turn.
   */
  sx?: number;
  angkat?: number;
  /** Both legs are drawn up. */
  lipat?: boolean;
  /**
   * Overrules the caller's `tanjak`, as the deep bow does.
   */
  tanpaTanjak?: boolean;
}

const POSE_PENARI_PACU3: Readonly<Record<NamaPosePenari, SikapPenari>> = {
  'zapin-1': { depan: 2.2, belakang: 0.6, kd: 8, kb: -6, m: 0.05 },
  'zapin-2': { depan: 0.6, belakang: 2.2, kd: 4, kb: -10, m: -0.05, angkat: 6 },
  'zapin-lompat': { depan: 2.6, belakang: 2.6, kd: 9, kb: -9, dy: -12 },
  'zapin-mundur': { depan: 1.2, belakang: 1.8, kd: -4, kb: -12, m: -0.12 },
  'ganda-1': { depan: 2.8, belakang: 0.4, kd: 12, kb: -8, m: 0.12 },
  'ganda-2': { depan: 0.4, belakang: 2.8, kd: 6, kb: -14, m: -0.12 },
  'putar-depan': { depan: 1.6, belakang: 1.6, kd: 4, kb: -4, sx: 0.55 },
  'putar-belakang': { depan: 1.6, belakang: 1.6, kd: 4, kb: -4, sx: -0.55 },
  'kincir-1': { depan: 3, belakang: 0.3, kd: 8, kb: -8 },
  'kincir-2': { depan: 0.3, belakang: 3, kd: 8, kb: -8 },
  stop: { depan: 1.65, belakang: 0.4, kd: 6, kb: -6 },
  kaget: { depan: 2.9, belakang: 2.9, kd: 7, kb: -7, dy: -4 },
  runduk: { depan: 0.4, belakang: 0.4, kd: 6, kb: -6, m: 0.65, tanpaTanjak: true },
  loncat: { depan: 2.5, belakang: 2.5, kd: 4, kb: -2, dy: -28, lipat: true },
  peluk: { depan: 1.4, belakang: 1.2, kd: 4, kb: -8, m: 0.25 },
  selancar: { depan: 1.7, belakang: 1.4, kd: 14, kb: -14, m: 0.1 },
  tada: { depan: 2.6, belakang: 2.6, kd: 6, kb: -6 },
  hormat: { depan: 2.4, belakang: 0.4, kd: 4, kb: -4 },
  jempol: { depan: 1.6, belakang: 0.4, kd: 5, kb: -5 },
  angkat: { depan: 3.1, belakang: 0.5, kd: 5, kb: -5 },
};

/**
 * The legs start here, and the lean turns about this point.
 */
const Y_PINGGUL = -36;
const Y_BAHU = -62;
const X_BAHU = 6;
const LENGAN = 20;
// biome-ignore format: a polygon
const KAIN = [[-10, -48], [10, -48], [13, -26], [-13, -26]];

function gambarKaki(ctx: Ctx, x: number, naik: number) {
  jalurGaris(ctx, 0, Y_PINGGUL, x, -naik - 2);
  goresBatangLomba(ctx, PALET.kancil, 4, 1.25);
  gambarElipsLomba(ctx, x + 1, -naik - 2, 4, 2.4, '#3A2414');
}

/**
 * An angle of 0 hangs straight down, a quarter turn points to +x and a half turn points up. The
 * back arm is passed its angle negated, so that it swings to the other side.
 */
function gambarLengan(ctx: Ctx, x: number, sudut: number) {
  jalurGaris(ctx, x, Y_BAHU, x + LENGAN * Math.sin(sudut), Y_BAHU + LENGAN * Math.cos(sudut));
  goresBatangLomba(ctx, PALET.kancil, 3.6, 1.25);
}

function gambarBaju(ctx: Ctx) {
  jalurPoligonLomba(ctx, KAIN);
  isiGarisLomba(ctx, PALET.songket, 2);
  jalurGaris(ctx, -11, -32, 11, -32);
  // The second line joins the same path, so one stroke draws both gold bands.
  ctx.moveTo(-10, -40);
  ctx.lineTo(10, -40);
  isiGarisLomba(ctx, null, 1.6, PALET.emas);
  gambarPelatLomba(ctx, -10, -68, 20, 24, 6, '#F4EAD2', 2);
}

function gambarKepala(ctx: Ctx) {
  jalurGaris(ctx, 1, -68, 3, -76);
  goresBatangLomba(ctx, PALET.kancil, 5, 1.25);
  jalurElipsLomba(ctx, -6, -85, 6, 3.2, 0.8);
  isiGarisLomba(ctx, PALET.kancil, 1.8);
  gambarElipsLomba(ctx, 3, -78, 9, 8, PALET.kancil, 2);
  jalurElipsLomba(ctx, 14, -75, 7, 4.2, 0.15);
  isiGarisLomba(ctx, PALET.kancilPerut, 1.8);
  gambarElipsLomba(ctx, 20, -75, 1.8, 1.6, PALET.garis);
  gambarElipsLomba(ctx, 7, -80, 1.6, 2, PALET.garis);
}

function lukisTanjak(ctx: Ctx, x: number, y: number, t: number) {
  jalurGaris(ctx, x - 9, y + 2, x + 9, y);
  ctx.lineTo(x + 5, y - 7);
  // The peak alone sways with time, by 0.6 at most; the rest of the cloth stays still.
  ctx.lineTo(x - 7, y - 15 + 0.6 * Math.sin(6 * t));
  ctx.lineTo(x - 8, y - 5);
  ctx.closePath();
  isiGarisLomba(ctx, PALET.tanjak, 1.8);
  jalurGaris(ctx, x - 8, y, x + 8, y - 1.5);
  isiGarisLomba(ctx, null, 1.8, PALET.emas);
}

/** Si Kancil, standing on the origin and about 91 high. */
export function gambarPenariPacu3(ctx: Ctx, penari: Omit<PosePenari, 'x' | 'y' | 'alpha'> & { pose?: NamaPosePenari }) {
  // The sprite art gets the record as it came. The defaults below count for the paths alone.
  if (gambarSeniPacu3('penari', ctx, penari)) return;
  const { pose = 'zapin-1', cermin, t = 0, tanjak = true, piala } = penari;
  const { depan, belakang, kd, kb, m = 0, dy = 0, sx = 1, angkat = 0, lipat, tanpaTanjak } = POSE_PENARI_PACU3[pose];
  ctx.save();
  // Mirror and squash work about x = 0, between the feet. With `cermin` and an `sx` of -0.55 the
  // two signs cancel out.
  ctx.transform(cermin ? -sx : sx, 0, 0, 1, 0, dy);
  // Drawn-up legs take their own heights, 12 and 14, and `angkat` is then ignored.
  gambarKaki(ctx, kb, lipat ? 12 : angkat);
  gambarKaki(ctx, kd, lipat ? 14 : 0);
  // Moving the hip to the origin, turning and moving back makes the hip the pivot. Turning about
  // the feet would swing the body off its legs.
  ctx.translate(0, Y_PINGGUL);
  ctx.rotate(m);
  ctx.translate(0, -Y_PINGGUL);
  gambarLengan(ctx, -X_BAHU, -belakang);
  gambarBaju(ctx);
  gambarKepala(ctx);
  if (tanjak && !tanpaTanjak) lukisTanjak(ctx, 2, -84, t);
  gambarLengan(ctx, X_BAHU, depan);
  if (piala && pose === 'angkat') {
    // The same sum as the end of the front arm, so the cup follows the hand. At 3.1 the hand is
    // near 6.8, -82, and the cup is set 8 lower. It is drawn inside the lean and the mirror, like
    // the arm.
    gambarPialaPacu3(ctx, X_BAHU + LENGAN * Math.sin(depan), Y_BAHU + LENGAN * Math.cos(depan) + 8, 0.22, t);
  }
  ctx.restore();
}

/**
 * One record, refilled on each call, so its place holds only until the next headdress is drawn.
 */
const LEPAS: PosePenari = { pose: 'tanjak' };

/** Her headdress, come loose. */
export function gambarTanjakPacu3(ctx: Ctx, x: number, y: number, t: number) {
  LEPAS.x = x;
  LEPAS.y = y;
  if (!gambarSeniPacu3('penari', ctx, LEPAS)) lukisTanjak(ctx, x, y, t);
}

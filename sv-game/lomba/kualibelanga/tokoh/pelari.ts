/*
 * Draws the hero, a cooking pot that stands in a sack on the origin. If the sprite rig does not
 * take the pose, the path version stacks its layers from back to front: sack, pot, headband and
 * lid, face, sweat and hands. The sack, the face and the ladle come from neighbouring modules. All
 * parts share one set of fixed units, so moving the pot means moving the hands, the face and the
 * gradients as well.
 */
import { jalurLengkung } from '../../../runtime/kanvas/jalur';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  goresBatangLomba,
  gradienTetapLomba,
  isiGarisLomba,
  jalurKotakBulatLomba,
  jalurTetesLomba,
} from '../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import { gambarKarungKualibelanga } from './karung';
import { gambarCentongKualibelanga } from './perkakas';
import { cobaSeniKualibelanga, type PoseKarung, type PosePelari, type TanganPelari } from './seni';
import { gambarWajahKuali } from './wajah';

/**
 * Spans the pot from its top at -186 to its bottom at -86, and must follow if the box in
 * `gambarPanci` moves.
 */
const BADAN = gradienTetapLomba(0, -186, 0, -86, [PALET.kualiAtas, PALET.kualiBawah]);
const TUTUP = gradienTetapLomba(0, -212, 0, -190, [PALET.tutup, PALET.tutupBayang]);

/** Where the mitts are; in a pose with `ayun` they swing up and down in turn, at `laju` radians a second. */
const TANGAN: Readonly<
  Record<TanganPelari, { kiri: readonly number[]; kanan: readonly number[]; ayun?: number; laju?: number }>
> = {
  pegang: { kiri: [-76, -104], kanan: [76, -104] },
  angkat: { kiri: [-86, -214], kanan: [92, -220] },
  jempol: { kiri: [-76, -104], kanan: [94, -150] },
  pompa: { kiri: [-84, -150], kanan: [88, -150], ayun: 26, laju: 18 },
  peluk: { kiri: [-30, -112], kanan: [52, -112] },
  buka: { kiri: [-100, -150], kanan: [104, -158], ayun: 14, laju: 14 },
};

const POLOS: PosePelari = {};
/**
 * Refilled for each drawing. Ribbon and number are both written every time, so nothing is left
 * over from another runner.
 */
const karung: PoseKarung = {};

function gambarEkorIkat(ctx: Ctx, ujungY: number, lambai: number) {
  // The root stays fixed at the knot, between y = -172 and -163. The middle and the tip take
  // `lambai` with opposite signs, which bends the ribbon into a wave.
  jalurLengkung(ctx, -72, -172, -96, ujungY - 12 - lambai, -118, ujungY - 6 + lambai);
  ctx.lineTo(-111, ujungY + lambai);
  ctx.lineTo(-116, ujungY + 8 + lambai);
  ctx.quadraticCurveTo(-96, ujungY + 2 - lambai, -72, -163);
  ctx.closePath();
  isiGarisLomba(ctx, PALET.kuali, 3);
}

function gambarPanci(ctx: Ctx, merah: number) {
  gambarPelatLomba(ctx, -86, -156, 24, 14, 7, PALET.kualiPipi, 3.5);
  gambarPelatLomba(ctx, 62, -156, 24, 14, 7, PALET.kualiPipi, 3.5);
  jalurKotakBulatLomba(ctx, -73, -186, 146, 100, 30);
  isiGarisLomba(ctx, BADAN(ctx), 0);
  if (merah > 0) {
    ctx.save();
    // Multiplies the alpha, so a fade set by the caller still holds. A flush of 0.5 gives 0.3, and
    // anything from 1 up stays at 0.6, which lets the pot's own colour show through.
    ctx.globalAlpha *= Math.min(0.6, 0.6 * merah);
    isiGarisLomba(ctx, '#E21E28', 0);
    ctx.restore();
  }
  // Still strokes the pot's box: the two fills kept the path, and the line comes after them so
  // that the flush does not tint it.
  isiGarisLomba(ctx, null);
  jalurLengkung(ctx, -57, -152, -62, -124, -50, -106);
  isiGarisLomba(ctx, null, 6, 'rgba(255,255,255,.45)');
}

function gambarKepala(ctx: Ctx, t: number, kibar: number) {
  // The two tails differ in speed, phase and reach, so they do not flap as one.
  gambarEkorIkat(ctx, -154, 8 * kibar * Math.sin(9 * t + 1.3));
  gambarEkorIkat(ctx, -178, 4 * kibar * Math.sin(8 * t));
  gambarPelatLomba(ctx, -74, -174, 148, 13, 5, PALET.kuali, 3);
  gambarElipsLomba(ctx, -73, -167, 9, 9, PALET.kuali, 3);
  gambarElipsLomba(ctx, 0, -186, 80, 9, PALET.kualiAtas, 4);
  gambarPelatLomba(ctx, -12, -223, 24, 14, 7, PALET.tombol, 3.5);
  ctx.beginPath();
  // From PI to 0 the arc passes over the top, which leaves the upper half as a dome; closing the
  // path gives it a flat base.
  ctx.ellipse(0, -190, 74, 22, 0, Math.PI, 0);
  ctx.closePath();
  isiGarisLomba(ctx, TUTUP(ctx));
}

function gambarPeluh(ctx: Ctx, keringat: number) {
  ctx.save();
  ctx.globalAlpha *= Math.min(1, keringat);
  jalurTetesLomba(ctx, -92, -196, 6);
  isiGarisLomba(ctx, '#9EDBFF', 2);
  jalurTetesLomba(ctx, 92, -176, 6);
  isiGarisLomba(ctx, '#9EDBFF', 2);
  ctx.restore();
}

/** A mitt; one that is off the sack hangs on an arm from the pot's handle. */
function gambarTangan(ctx: Ctx, x: number, y: number) {
  // Hands at 76 rest on the sack and get no arm; those at 84 or more do. The arm begins at the
  // pot's handle on the same side.
  if (Math.abs(x) > 80) {
    jalurLengkung(ctx, Math.sign(x) * 76, -148, x, -146, x, y);
    goresBatangLomba(ctx, PALET.kualiPipi, 8);
  }
  gambarElipsLomba(ctx, x, y, 15, 14, PALET.kualiPipi, 3.5);
}

function gambarKeduaTangan(ctx: Ctx, { tangan = 'pegang', pegang, t = 0 }: PosePelari) {
  // A `tangan` that the table lacks falls back to the holding pose, and a pose without `ayun` gets
  // 0 and keeps still.
  const { kiri, kanan, ayun = 0, laju = 0 } = TANGAN[tangan] ?? TANGAN.pegang;
  // Added to the left hand and taken from the right, so one rises while the other sinks. In
  // `pompa` both move between y = -176 and -124.
  const geser = ayun * Math.sin(laju * t);
  const x = kanan[0];
  const y = kanan[1] - geser;
  gambarTangan(ctx, kiri[0], kiri[1] + geser);
  // The thumb goes first, so that the mitt covers its lower end.
  if (tangan === 'jempol') gambarPelatLomba(ctx, x - 8, y - 29, 11, 24, 5.5, PALET.kualiPipi, 3);
  gambarTangan(ctx, x, y);
  if (pegang === 'centong') gambarCentongKualibelanga(ctx, x + 4, y - 6, 0.55, -0.4);
}

/** Si Kuali: a cooking pot in a sack. */
export function gambarPelariKualibelanga(ctx: Ctx, pose = POLOS) {
  if (cobaSeniKualibelanga('kuali-rig', ctx, pose)) return;
  const { t = 0, ekspresi = 'senang', merah = 0, keringat = 0, kibar = 1 } = pose;
  karung.pita = pose.pita ?? PALET.kuali;
  karung.nomor = pose.nomor ?? '01';
  gambarKarungKualibelanga(ctx, karung);
  gambarPanci(ctx, merah);
  gambarKepala(ctx, t, kibar);
  gambarWajahKuali(ctx, ekspresi, t);
  // Below this the drops would be all but invisible, so they are left out.
  if (keringat > 0.05) gambarPeluh(ctx, keringat);
  gambarKeduaTangan(ctx, pose);
}

/*
 * Draws an oil drop or puddle, a chili, a food cart and a giant wok. Each prop has a pose record
 * that outlives the call: the exported function sets the prop's own fields, `coba` adds scale and
 * time, and the paths are painted when no sprite art has done the job. Those paths use fixed local
 * units inside a frame that `taruhLomba` opens and `ctx.restore()` closes. Parts are painted from
 * back to front, so the order of the calls decides what hides what.
 */
import { jalurGaris, jalurLengkung } from '../../../runtime/kanvas/jalur';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  goresBatangLomba,
  gradienTetapLomba,
  isiGarisLomba,
  jalurElipsLomba,
  jalurPoligonLomba,
  jalurTetesLomba,
  taruhLomba,
} from '../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import { cobaSeniKualibelanga, type PoseAksiMundur } from './seni';

// What team BELANGA throws.

const KAYU = '#8A5A2B';
const BAJA = '#B9C0CC';
const KILAP = 'rgba(255,255,255,.6)';
/** Of a drop of radius 1. */
const MINYAK = gradienTetapLomba(0, -1.6, 0, 1, ['#FFE08A', '#E8B23A']);
/**
 * Runs across the wok's full width, from -150 to 150, in the wok's own units. It fits as long as
 * the bowl is filled inside the scaled frame.
 */
const BESI = gradienTetapLomba(-150, 0, 150, 0, [PALET.besiKilap, PALET.besi, '#17171C']);
// biome-ignore format: one shape
const ATAP = [[-100, -142], [-84, -166], [104, -166], [120, -142]] as const;

const minyak: PoseAksiMundur = { kunci: 'minyak' };
const cabai: PoseAksiMundur = { kunci: 'cabai' };
const gerobak: PoseAksiMundur = { kunci: 'gerobak' };
const oseng: PoseAksiMundur = { kunci: 'oseng' };

/**
 * Sets the two fields that the props share. Fields such as `gulir`, `api` or `rot` must be written
 * by the caller beforehand, since the record still holds those of the last call.
 */
function coba(ctx: Ctx, pose: PoseAksiMundur, skala: number, t = 0): boolean {
  pose.skala = skala;
  pose.t = t;
  return cobaSeniKualibelanga('aksi-mundur', ctx, pose);
}

/** A drop of oil round the origin, or a puddle. */
export function gambarMinyakKualibelanga(ctx: Ctx, ukuran = 14, genangan = false) {
  // A puddle goes straight to paths and is not offered to the sprite set. At the default size it
  // reaches 60.2 to each side and about 10 up and down.
  if (genangan) {
    jalurElipsLomba(ctx, 0, 0, 4.3 * ukuran, 0.72 * ukuran);
    isiGarisLomba(ctx, 'rgba(232,178,58,.85)', 3, '#8A5A1A');
    gambarElipsLomba(ctx, -1.5 * ukuran, -0.18 * ukuran, 1.4 * ukuran, 0.18 * ukuran, 'rgba(255,246,214,.75)');
  } else if (!coba(ctx, minyak, ukuran / 14)) {
    taruhLomba(ctx, 0, 0, ukuran);
    jalurTetesLomba(ctx, 0, 0, 1);
    // The frame is scaled by `ukuran` so that the gradient for radius 1 fits. The line width is
    // divided by the same number and so stays 3 on the outside: 3 / 14 * 14.
    isiGarisLomba(ctx, MINYAK(ctx), 3 / ukuran);
    gambarElipsLomba(ctx, -0.38, -0.1, 0.18, 0.32, KILAP);
    ctx.restore();
  }
}

/** A chili that lies along x. The sprite art alone can be held by its tip, and does not turn by `rot`. */
export function gambarCabaiKualibelanga(ctx: Ctx, skala = 1, rot = 0, opsi?: Pick<PoseAksiMundur, 'jangkar'>) {
  cabai.rot = rot;
  // Written even when `opsi` is missing, so that a hold by the tip does not carry over to the next
  // chili.
  cabai.jangkar = opsi?.jangkar;
  if (coba(ctx, cabai, skala)) return;
  taruhLomba(ctx, 0, 0, skala, rot);
  jalurLengkung(ctx, -22, -1, -31, -1, -33, -10);
  goresBatangLomba(ctx, '#4FA83A', 3.5, 2);
  ctx.beginPath();
  ctx.moveTo(-20, -9);
  ctx.bezierCurveTo(-2, -11, 16, -1, 34, -6);
  ctx.bezierCurveTo(22, 10, -4, 13, -20, 8);
  ctx.closePath();
  isiGarisLomba(ctx, '#E5281E', 3);
  gambarElipsLomba(ctx, -21, -0.5, 5, 9.5, '#4FA83A', 2.5);
  jalurLengkung(ctx, -11, -4, -3, -4, 6, -1);
  isiGarisLomba(ctx, null, 2.5, KILAP);
  ctx.restore();
}

function gambarRodaGerobak(ctx: Ctx, x: number, gulir: number) {
  // The axle is one wheel radius, 26, above the ground, so the wheel touches y = 0. The minus sign
  // makes a growing `gulir` turn the wheel anticlockwise, as when the cart rolls to the left.
  taruhLomba(ctx, x, -26, 1, -gulir);
  gambarElipsLomba(ctx, 0, 0, 26, 26, '#3A2A26', 4);
  gambarElipsLomba(ctx, 0, 0, 18, 18, PALET.krem);
  jalurGaris(ctx, -18, 0, 18, 0);
  // Adds the upright spoke to the path of the level one, so one stroke draws the cross.
  ctx.moveTo(0, -18);
  ctx.lineTo(0, 18);
  isiGarisLomba(ctx, null, 3);
  gambarElipsLomba(ctx, 0, 0, 5, 5, PALET.tendaB, 2.5);
  ctx.restore();
}

function gambarBadanGerobak(ctx: Ctx) {
  gambarPelatLomba(ctx, -75, -142, 170, 112, 8, PALET.tendaA);
  gambarPelatLomba(ctx, -61, -132, 142, 46, 6, '#D8F4F4', 3);
  for (let x = -32; x <= 52; x += 42) {
    gambarElipsLomba(ctx, x, -103, 15, 15, '#B98A66', 3);
    gambarElipsLomba(ctx, x - 5, -108, 4, 3, KILAP);
  }
  gambarPelatLomba(ctx, -61, -78, 142, 28, 6, PALET.tendaB, 3);
  gambarPelatLomba(ctx, -14, -196, 56, 34, 7, BAJA, 3.5);
  gambarElipsLomba(ctx, 14, -202, 6, 5, PALET.besi, 2.5);
  gambarPelatLomba(ctx, -19, -200, 66, 8, 4, '#DDE2EA', 3);
  jalurPoligonLomba(ctx, ATAP);
  isiGarisLomba(ctx, PALET.tendaB);
}

/** The meatball cart; `gulir` is how far its wheels have turned. */
export function gambarGerobakKualibelanga(ctx: Ctx, skala = 1, t = 0, gulir = 0) {
  gerobak.gulir = gulir;
  if (coba(ctx, gerobak, skala, t)) return;
  taruhLomba(ctx, 0, 0, skala);
  // Handles and post come before the body, which then covers the handles' inner ends.
  jalurGaris(ctx, -72, -62, -142, -78);
  ctx.moveTo(-72, -42);
  ctx.lineTo(-150, -54);
  goresBatangLomba(ctx, KAYU, 7);
  jalurGaris(ctx, 104, -18, 104, -196);
  goresBatangLomba(ctx, KAYU, 6);
  gambarBadanGerobak(ctx);
  gambarRodaGerobak(ctx, -40, gulir);
  gambarRodaGerobak(ctx, 60, gulir);
  ctx.restore();
}

function gambarLidahApi(ctx: Ctx, i: number, t: number, api: number) {
  const x = 36 * (i - 3);
  // A tongue is 32 to 60 high at full strength, and `api` scales that. The shift of 1.7 radians
  // for each `i` keeps neighbours from flickering in step.
  const tinggi = (46 + 14 * Math.sin(18 * t + 1.7 * i)) * api;
  jalurLengkung(ctx, x - 18, 0, x - 24, -0.45 * tinggi, x, -tinggi);
  ctx.quadraticCurveTo(x + 24, -0.45 * tinggi, x + 18, 0);
  ctx.closePath();
  isiGarisLomba(ctx, i % 2 ? PALET.lampu : PALET.lampuPanas, 3, '#B23A0C');
}

/** The giant wok; `api` is the strength of its flames. */
export function gambarOsengKualibelanga(ctx: Ctx, skala = 1, t = 0, api = 1) {
  oseng.api = api;
  if (coba(ctx, oseng, skala, t)) return;
  taruhLomba(ctx, 0, 0, skala);
  jalurGaris(ctx, 138, -100, 230, -120);
  goresBatangLomba(ctx, KAYU, 14, 4);
  ctx.beginPath();
  // The lower half of an ellipse makes the bowl, from y = -110 down to -18. The dark opening is
  // painted next and hides the bowl's open top edge.
  ctx.ellipse(0, -110, 150, 92, 0, 0, Math.PI);
  isiGarisLomba(ctx, BESI(ctx));
  gambarElipsLomba(ctx, 0, -110, 150, 26, '#1C1C22', 4);
  jalurElipsLomba(ctx, 0, -110, 138, 18);
  isiGarisLomba(ctx, null, 3, PALET.besiKilap);
  // Without the test on `api`, flames of height 0 would still leave their outlines on the ground.
  // The flames come last, in front of the bowl.
  for (let i = 0; api > 0 && i < 7; i++) gambarLidahApi(ctx, i, t, api);
  ctx.restore();
}

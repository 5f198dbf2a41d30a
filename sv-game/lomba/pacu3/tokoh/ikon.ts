/*
 * Draws the small icons of panels and cards from paths, and decides when sprite art takes their
 * place. `gambarIkonUiPacu3` offers the pose to the installed 'ui' set first and turns to the path
 * table only if that declines. The lacing and the default drum radius also serve the sprite drum,
 * so a change to either shows in both versions.
 */
import { jalurGaris, jalurLengkung } from '../../../runtime/kanvas/jalur';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  goresBatangLomba,
  gradienTetapLomba,
  isiGarisLomba,
  jalurBintangLomba,
  jalurKotakBulatLomba,
  PUTARAN,
  taruhLomba,
} from '../../mesin/kanvas';
import { PALET_PACU3 as PALET, WARNA_TIM_PACU3 } from '../palet';
import { gambarSeniPacu3, type PoseUi } from '../seni/daftar';

// The small pictures of panels and cards.

export const JARI_GENDANG_PACU3 = 52;
export const WARNA_BENDERA_PACU3: readonly string[] = ['#FF7A1A', '#2BB3A3', '#FFC93C', '#7A4FD0'];
/** For a drum of radius 1. */
const KULIT_GENDANG = gradienTetapLomba(0, -0.6, 0, 0.4, ['#FFF3D9', '#E8CFA0']);

/** A drum's lacing: a zigzag of `simpul` points, `sisi` to each side of the origin. */
export function gambarTaliGendangPacu3(ctx: Ctx, simpul: number, sisi: number, atas: number, bawah: number) {
  ctx.beginPath();
  // With 9 points, i = 0, 4 and 8 land at -`sisi`, 0 and `sisi`; even points lie at `atas` and odd
  // ones at `bawah`. The first `lineTo` on an empty path only sets the start. `simpul` must be at
  // least 2, as 1 divides zero by zero.
  for (let i = 0; i < simpul; i++) ctx.lineTo(sisi * ((2 * i) / (simpul - 1) - 1), i % 2 ? bawah : atas);
  isiGarisLomba(ctx, null, 2, PALET.krem);
}

function gambarGendangPacu3(ctx: Ctx, { x = 0, y = 0, r = JARI_GENDANG_PACU3, tekan = 0 }: Omit<PoseUi, 'kunci'>) {
  taruhLomba(ctx, x, y + 3 * tekan);
  gambarPelatLomba(ctx, -0.92 * r, -0.1 * r, 1.84 * r, 0.9 * r, 0.25 * r, '#8A5A2B', 3);
  gambarTaliGendangPacu3(ctx, 9, 0.85 * r, 0.02 * r, 0.72 * r);
  gambarElipsLomba(ctx, 0, -0.1 * r, r, 0.62 * r, PALET.kayuGelap, 3);
  // From here a unit is the drum's radius, because the skin's gradient is laid out for a radius of
  // 1.
  ctx.scale(r, r);
  gambarElipsLomba(ctx, 0, -0.1, 0.84, 0.5, KULIT_GENDANG(ctx));
  gambarElipsLomba(ctx, 0, -0.1, 0.3, 0.18, 'rgba(140,90,40,.25)');
  ctx.restore();
}

/** The trophy, standing on (x, y). */
export function gambarPialaPacu3(ctx: Ctx, x: number, y: number, skala: number, t: number) {
  taruhLomba(ctx, x, y, skala);
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    ctx.beginPath();
    ctx.arc(50 * sisi, -108, 16, 0, PUTARAN);
    goresBatangLomba(ctx, PALET.emasTua, 6, 1.5);
  }
  gambarPelatLomba(ctx, -10, -52, 20, 36, 0, PALET.emasTua, 3);
  gambarPelatLomba(ctx, -40, -18, 80, 18, 5, '#7A4F2A', 3);
  jalurGaris(ctx, -46, -132, 46, -132);
  // Two curves run from the ends of the rim to meet at (0, -50), which closes the bowl.
  ctx.quadraticCurveTo(46, -56, 0, -50);
  ctx.quadraticCurveTo(-46, -56, -46, -132);
  isiGarisLomba(ctx, PALET.emas, 3);
  gambarPelatLomba(ctx, -26, -100, 52, 8, 0, PALET.kayuTerangGelap, 0);
  jalurBintangLomba(ctx, -22, -118, 8.5 + 1.5 * Math.sin(4 * t), t, 4, 0.35);
  isiGarisLomba(ctx, PALET.putih, 0);
  ctx.restore();
}

function gambarBunting(ctx: Ctx, { x = 0, y = 0, w = 300 }: PoseUi) {
  const lendut = 26;
  jalurLengkung(ctx, x, y, x + w / 2, y + lendut, x + w, y);
  isiGarisLomba(ctx, null, 2);
  // A width of 300 gives 300 / 34, rounded to 9 flags; a narrow string still gets 4.
  const jumlah = Math.max(4, Math.round(w / 34));
  for (let i = 0; i < jumlah; i++) {
    const bagian = (i + 0.5) / jumlah;
    const tengah = x + w * bagian;
    // Height of the string's curve at this fraction of its width. In the middle it hangs 13 below
    // the ends, half of `lendut`, since a quadratic curve goes only halfway to its control point.
    const atas = y + 2 * lendut * bagian * (1 - bagian);
    jalurGaris(ctx, tengah - 10, atas, tengah + 10, atas);
    ctx.lineTo(tengah, atas + 20);
    ctx.closePath();
    isiGarisLomba(ctx, WARNA_BENDERA_PACU3[i % WARNA_BENDERA_PACU3.length], 1.5);
  }
}

function gambarBingkai(ctx: Ctx, { x = 0, y = 0, w = 0, h = 0 }: PoseUi) {
  // The line lies 6 inside the box, so a stroke 14 wide reaches 1 unit past its edge.
  jalurKotakBulatLomba(ctx, x + 6, y + 6, w - 12, h - 12, 10);
  isiGarisLomba(ctx, null, 14, '#C9A35B');
  isiGarisLomba(ctx, null, 3);
}

function gambarKepala(ctx: Ctx, { x = 0, y = 0, tim, tinggi = 30 }: PoseUi) {
  // Any team but 'mundur', or none at all, gets the colours of 'maju'.
  const warna = WARNA_TIM_PACU3[tim === 'mundur' ? tim : 'maju'];
  const r = tinggi / 2;
  gambarElipsLomba(ctx, x, y, r, r, warna.utama, 2);
  gambarElipsLomba(ctx, x, y + 2, 0.6 * r, 0.62 * r, PALET.kulit, 1.5);
  gambarPelatLomba(ctx, x - 0.65 * r, y - 0.55 * r, 1.3 * r, 0.3 * r, 0, warna.gelap, 0);
}

/**
 * Partial because 'panji' has no path drawing.
 */
const DARI_JALUR: Partial<Record<PoseUi['kunci'], (ctx: Ctx, pose: PoseUi) => void>> = {
  gendang: gambarGendangPacu3,
  piala: (ctx, { x = 0, y = 0, skala = 1, t = 0 }) => gambarPialaPacu3(ctx, x, y, skala, t),
  // Neither rank nor team colour is read here: the drawn medal is a gold disc for every place.
  medali: (ctx, { x = 0, y = 0, skala = 1 }) =>
    gambarElipsLomba(ctx, x, y + 14 * skala, 12 * skala, 12 * skala, PALET.emas, 2.5),
  bunting: gambarBunting,
  bingkai: gambarBingkai,
  kepala: gambarKepala,
  kompang: (ctx, { x = 0, y = 0, skala = 1 }) => gambarElipsLomba(ctx, x, y, 14 * skala, 14 * skala, PALET.krem, 3),
};

/** False when the icon exists only as sprite art, and that is not loaded. */
export function gambarIkonUiPacu3(ctx: Ctx, pose: PoseUi): boolean {
  if (gambarSeniPacu3('ui', ctx, pose)) return true;
  DARI_JALUR[pose.kunci]?.(ctx, pose);
  // The answer goes by the key and not by what was painted, so 'panji' without its sprite gives
  // false.
  return pose.kunci in DARI_JALUR;
}

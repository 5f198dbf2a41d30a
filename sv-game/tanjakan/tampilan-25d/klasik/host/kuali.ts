// The pot that drives the host car.
import { type Ctx, DERAJAT, jalurLingkaran } from '../../../../runtime/kanvas/jalur';
import { ambilBidang, ambilTitik, gambarSprite, infoGambar, isiBergaris, type PoseSprite } from '../../../kanvas';
import type { AduKuat, KeadaanRonde, RuangInti } from '../../../tipe';

const EKSPRESI_KUALI = ['senang', 'tekad', 'takut', 'pusing', 'semangat', 'sedih'] as const;
export type EkspresiKuali = (typeof EKSPRESI_KUALI)[number];

/** The pot's radius in its art. */
const JARI_SENI_KUALI = 110;
/** Where its parts lie, in radii. */
const LETAK_KUALI = { tutup: [-0.02, -0.8], wajah: [0.06, -0.36], dekal: [0.04, 0.47] } as const;
const WAJAH = new Map<string, string>(EKSPRESI_KUALI.map((nama) => [nama, `kuali.wajah-${nama}`]));
const TUTUP_MIRING = { putar: -6 * DERAJAT };
const BENSIN_TIPIS = 12;

/**
 * The first match wins, so the order is the priority: the round's result, the finish, a staged
 * duel, fright, low fuel, and last the gas. With fuel at 11 the pot is sad even at full gas.
 */
export function pilihEkspresiKuali(S: KeadaanRonde, G: RuangInti, adu: AduKuat): EkspresiKuali {
  if (S.fase === 'hasil') return S.hasil === 'menang' ? 'semangat' : 'pusing';
  if (S.finishT > 0) return 'semangat';
  if (adu.st.momen) return 'tekad';
  if (S.kejutS > 0 || S.ditahan) return 'takut';
  if (S.bensin < BENSIN_TIPIS) return 'sedih';
  return G.st.gas ? 'tekad' : 'senang';
}

export interface OpsiSopir {
  ekspresi: EkspresiKuali;
  t: number;
  goyang?: number;
  /** 0 to 1. */
  lompat?: number;
}

/**
 * Stands in for the whole pot when its body has no picture, with two eyes and a bar for the lid.
 */
function gambarKualiPolos(ctx: Ctx, x: number, y: number, r: number) {
  jalurLingkaran(ctx, x, y, 0.9 * r);
  isiBergaris(ctx, '#E2463A', 0);
  for (let mata = 0; mata < 2; mata++) {
    jalurLingkaran(ctx, x + (0.15 + 0.4 * mata) * r, y - 0.35 * r, 0.18 * r);
    isiBergaris(ctx, '#FFFFFF', 0);
  }
  ctx.fillStyle = '#B9BEC6';
  ctx.fillRect(x - r, y - 1.05 * r, 2 * r, 0.3 * r);
}

function gambarKuali(ctx: Ctx, x: number, y: number, r: number, { ekspresi, t }: OpsiSopir) {
  const skala = r / JARI_SENI_KUALI;
  if (!gambarSprite(ctx, 'kuali.badan', x, y, skala)) return gambarKualiPolos(ctx, x, y, r);
  const { dekal, wajah, tutup } = LETAK_KUALI;
  // Only the cheering pot rattles its lid, lifting it by up to 0.18 of the radius.
  const angkat = ekspresi === 'semangat' ? 0.18 * Math.abs(Math.sin(9 * t)) : 0;
  gambarSprite(ctx, 'kuali.dekal-perut', x + dekal[0] * r, y + dekal[1] * r, skala);
  gambarSprite(ctx, WAJAH.get(ekspresi) ?? 'kuali.wajah-senang', x + wajah[0] * r, y + wajah[1] * r, skala);
  gambarSprite(ctx, 'kuali.tutup', x + tutup[0] * r, y + (tutup[1] - angkat) * r, skala, TUTUP_MIRING);
}

/** The pot behind the driver's window; the context is in the car body's own frame. */
export function gambarSopirKuali(ctx: Ctx, { id, ax, ay, s }: PoseSprite, opsi: OpsiSopir): void {
  const kursi = ambilTitik(id, 'sopir');
  // A body that names no driver's seat gets no pot.
  if (!kursi) return;
  const { t, goyang = 0.3, lompat = 0 } = opsi;
  // The radius is in the body's art units, so `s` brings it to the size drawn.
  const r = (infoGambar(id)?.rSopir ?? 26) * s;
  // Taking off the anchor turns a point of the art into the body's frame; the window's corners
  // below get the same treatment, which keeps pot and window together.
  const x = (kursi[0] - ax) * s + Math.sin(3.1 * t) * 0.04 * r * goyang;
  // A full jump lifts the pot by a quarter of its radius, 5 for a radius of 20, on top of the
  // bounce.
  const y = (kursi[1] - ay) * s - (Math.abs(Math.sin(7.5 * t)) * 0.06 * goyang + 0.25 * lompat) * r;
  const jendela = ambilBidang(id, 'jendelaSopir');
  ctx.save();
  // Fewer than three corners enclose nothing, and clipping to that would hide the pot; it is then
  // drawn whole.
  if (jendela && jendela.length >= 3) {
    ctx.beginPath();
    // On an empty path the first `lineTo` only sets the starting point. The same path is filled as
    // the dark window and then used for the clip.
    for (const sudut of jendela) ctx.lineTo((sudut[0] - ax) * s, (sudut[1] - ay) * s);
    isiBergaris(ctx, 'rgba(28,40,58,0.55)', 0);
    ctx.clip();
  }
  gambarKuali(ctx, x, y, r, opsi);
  ctx.restore();
}

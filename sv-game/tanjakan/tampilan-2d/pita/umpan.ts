// The plain ribbons that stand in for the banners as long as their pictures are not known.
import { jepit } from '../../../shared/bersih/saring';
import { geserRuangAtas } from '../../../shared/tanjakan/elemen-kanvas';
import type { Tim } from '../../../shared/tim';
import { ADEGAN_25, EASING, letakElemen, RENDER_25 } from '../../kanvas';
import { garisi } from '../dunia/coret';
import { type Ctx, formatAngka, gambarPanelSkin, poligon, tulisTeks } from '../kuas';
import { judul, namaOrang } from '../layar/cetakan';
import { GELAP_TIM_2D, WARNA_TIM_2D } from '../tetapan';

export interface BarisUmpan {
  tim: Tim;
  nama: string;
  kind: string;
  label: string;
  /** World metres. */
  m: number;
  n: number;
  /** Age, s. */
  t: number;
}

/**
 * Seconds a row lives after its last gift; the final half second is its fade.
 */
const UMUR = 3.6;
const GABUNG_SAMPAI = 4;
/**
 * Counts both teams together, whereas drawing stops at the newest three of each team.
 */
const BARIS_MAKS = 6;
/** By a row's place in its team, the newest first. */
const PEKAT = [1, 0.78, 0.55];

/**
 * A repeat of the same team, sender and kind joins its row: 2 gifts over 30 m plus 1 over 15 m
 * give 3 over 45 m. Its age restarts, so it slides in again, but it keeps its place in the list.
 */
export function catatUmpan(umpan: BarisUmpan[], baru: Omit<BarisUmpan, 't'>): void {
  const ada = umpan.find(
    ({ tim, nama, kind, t }) => tim === baru.tim && nama === baru.nama && kind === baru.kind && t < GABUNG_SAMPAI,
  );
  // The push yields the new length, so a seventh row drops the one at the front, whichever team it
  // belongs to.
  if (ada) Object.assign(ada, { n: ada.n + baru.n, m: ada.m + baru.m, t: 0 });
  else if (umpan.push({ ...baru, t: 0 }) > BARIS_MAKS) umpan.shift();
}

/**
 * `urut` has to be a valid index of `PEKAT`; the caller checks that.
 */
function gambarBaris(ctx: Ctx, { tim, nama, label, m, n, t }: BarisUmpan, urut: number) {
  const { W, H } = RENDER_25;
  const { uk, lh, y: geser } = letakElemen('pita');
  const maju = tim === 'maju';
  const gelap = GELAP_TIM_2D[tim];
  const w = Math.min(0.64 * W, 460);
  const h = 52 * uk * lh;
  const s = 18 * lh;
  // Each older row sits 1.18 row heights further up, which leaves a gap of 0.18.
  const y = H * (0.37 + geser + geserRuangAtas(ADEGAN_25.ovl, 0.2 + geser)) - h - urut * 1.18 * h;
  const e = EASING.outCubic(jepit(t / 0.28, 0, 1));
  // Slides in from beyond the team's own edge and rests 8 units inside it.
  const x = maju ? -w + (w + 8) * e : W - 8 - w * e + (1 - e) * w;
  ctx.save();
  // At 3.35 s the fade is 0.5, so a team's second row has 0.5 × 0.78 = 0.39 of the caller's
  // opacity.
  ctx.globalAlpha *= jepit((UMUR - t) / 0.5, 0, 1) * PEKAT[urut];
  if (!gambarPanelSkin(ctx, x, y, w, h, 12, WARNA_TIM_2D[tim], 3, gelap)) {
    // Without the skin, a plain shape whose inner side slants by `s`, mirrored between the teams.
    poligon(ctx, WARNA_TIM_2D[tim], maju ? x : x + s, y, x + w, y, maju ? x + w - s : x + w, y + h, x, y + h);
    garisi(ctx, gelap, 4);
  }
  const luar = maju ? x + 16 : x + w - 16;
  const rata = maju ? 'left' : 'right';
  const aksi = n > 1 ? `${label.toUpperCase()}  ×${n}` : label.toUpperCase();
  tulisTeks(ctx, aksi, luar, y + 0.34 * h, 0.38 * h, '#FFFFFF', judul(gelap, 0, w - 150, rata));
  const pengirim = nama.replace(/^@/, '') || 'penonton';
  tulisTeks(ctx, pengirim, luar, y + 0.74 * h, 0.26 * h, '#FFF3C4', namaOrang(gelap, w - 150, rata, 0.26 * h));
  const dalam = maju ? x + w - s - 14 : x + s + 14;
  const meter = `+${formatAngka(m)} m`;
  tulisTeks(ctx, meter, dalam, y + h / 2, 0.45 * h, '#FFE27A', judul(gelap, 0, 120, maju ? 'right' : 'left'));
  ctx.restore();
}

/** Ages the rows and draws each team's newest three; tells whether it drew. */
export function gambarPita(ctx: Ctx, umpan: BarisUmpan[], dt: number): boolean {
  // Runs backwards so that removing a row does not skip the next one.
  for (let i = umpan.length - 1; i >= 0; i--) {
    umpan[i].t += dt;
    if (umpan[i].t > UMUR) umpan.splice(i, 1);
  }
  // Comes after the ageing, so rows also expire while the element is switched off.
  if (!letakElemen('pita').on) return false;
  for (let i = 0; i < umpan.length; i++) {
    let urut = 0;
    // Later entries of the same team are newer, so their count is the row's place: 0 for the
    // newest.
    for (let j = i + 1; j < umpan.length; j++) if (umpan[j].tim === umpan[i].tim) urut++;
    if (urut < PEKAT.length) gambarBaris(ctx, umpan[i], urut);
  }
  return umpan.length > 0;
}

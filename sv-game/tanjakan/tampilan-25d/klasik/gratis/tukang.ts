/*
 * Draws the attendant from his age `t` and his direction `maju`, without changing his state.
 * `gambarTukang` picks the picture, projects his feet, and draws shadow, body, whistle strokes and
 * speech bubble in that order. The bubble and the strokes hang on named points of the picture just
 * drawn, so they need the same id, scale and mirroring. `kaki` and `titik` are shared scratch
 * points, overwritten on each call.
 */
import { jepitSatu } from '../../../../runtime/kanvas/easing';
// A share's parking attendant, who whistles and then waves the car on or back.
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { jepit } from '../../../../shared/bersih/saring';
import { WARNA_TIM } from '../../../../shared/tanjakan/tabel-25d';
import {
  EASING,
  gambarBayangan,
  gambarKotakPolos,
  gambarSprite,
  gambarTeks,
  isiBergaris,
  PANJANG_VEKTOR_U,
  RENDER_25,
  type TitikLayar,
  titikSprite,
} from '../../../kanvas';

export interface Tukang {
  maju: boolean;
  by: string;
  u: number;
  v: number;
  t: number;
  umur: number;
  /** 0 while he whistles, 1 while he waves. */
  tahap: 0 | 1;
}

export const LAMA_TIUP = 0.8;
const MULAI_JEMPOL = 2.3;
const SKALA_TUKANG = 0.5556 * 1.15;

const kaki = { x: 0, y: 0 };
const titik = { x: 0, y: 0 };
const letak = { cermin: false };
/** A skin outlines every text; dark letters need the colour that they stand on. */
const tulisan = { tebal: 0, maksW: 0, garis: '#FFFFFF' };

/**
 * The age decides here, not `tahap`: going forward, 1.0 gives the waving picture and 2.3 the
 * thumb, while going back keeps the stop picture after the whistle.
 */
function gambarnya({ maju, t }: Tukang) {
  if (t < LAMA_TIUP) return 'tokoh.tukang-tiup';
  if (!maju) return 'tokoh.tukang-stop';
  return t < MULAI_JEMPOL ? 'tokoh.tukang-terus' : 'tokoh.tukang-jempol';
}

function gambarTiupan(ctx: Ctx, mulut: TitikLayar, { maju, t }: Tukang) {
  const { zoom } = RENDER_25.proj;
  const hadap = maju ? zoom : -zoom;
  ctx.save();
  ctx.globalAlpha *= 0.6 + 0.4 * Math.sin(30 * t);
  ctx.lineCap = 'round';
  ctx.beginPath();
  // Three strokes fan out from the mouth: their ends lie 6 units apart near it and 11 apart
  // further out.
  for (let i = -1; i <= 1; i++) {
    ctx.moveTo(mulut.x + 8 * hadap, mulut.y + 6 * i * zoom);
    ctx.lineTo(mulut.x + 20 * hadap, mulut.y + 11 * i * zoom);
  }
  isiBergaris(ctx, '', 2.5 * zoom, '#FFFFFF');
  ctx.restore();
}

function gambarSeruan(ctx: Ctx, kepala: TitikLayar, { maju, t }: Tukang) {
  const { W, H, proj } = RENDER_25;
  const teks = !maju ? 'MUNDUR… TERUS…' : t < MULAI_JEMPOL ? 'TERUS… TERUS…' : 'MANTAP!';
  const ukuran = Math.max(13, 19 * proj.zoom);
  // Width is estimated from the number of letters: 'MANTAP!' at size 19 gives 0.56 · 19 · 7 + 18,
  // about 92.5.
  const w = Math.max(90, 0.56 * ukuran * teks.length + 18);
  const h = 1.7 * ukuran;
  const x = jepit(kepala.x - w / 2, 4, W - 4 - w);
  const y = jepit(kepala.y - 14 * proj.zoom - h, 4, H - 4 - h);
  // The tail follows the head but stops short of the rounded corners, even when the screen's edge
  // has pushed the box aside.
  const ekor = jepit(kepala.x, x + h / 2 + 7, x + w - h / 2 - 7);
  // There is no `save` here, so this alpha lasts until the caller's `restore`; the bubble must
  // stay the last thing drawn.
  ctx.globalAlpha *= jepitSatu((t - 0.7) / 0.2);
  gambarKotakPolos(ctx, x, y, w, h, 0.45 * h, '#FFFFFF', 3);
  ctx.beginPath();
  ctx.moveTo(ekor - 7, y + h - 2);
  ctx.lineTo(ekor, y + h + 10 * proj.zoom);
  ctx.lineTo(ekor + 7, y + h - 2);
  isiBergaris(ctx, '#FFFFFF', 0);
  tulisan.maksW = w - 12;
  gambarTeks(ctx, teks, x + w / 2, y + h / 2, ukuran, maju ? WARNA_TIM.majuGelap : WARNA_TIM.mundurGelap, tulisan);
}

export function gambarTukang(ctx: Ctx, tukang: Tukang): void {
  const { proj } = RENDER_25;
  const { zoom } = proj;
  const { maju, t } = tukang;
  const id = gambarnya(tukang);
  const skala = SKALA_TUKANG * zoom * EASING.outBack(jepitSatu(t / 0.3));
  const { x } = proj.keLayar(tukang.u, tukang.v, 0, kaki);
  // Only the body hops; `kaki.y` stays on the ground for the shadow.
  const y = kaki.y - (maju && tukang.tahap ? 4 * zoom * Math.abs(Math.sin(7 * t)) : 0);
  ctx.save();
  ctx.globalAlpha *= jepitSatu((tukang.umur - t) / 0.35);
  gambarBayangan(ctx, x, kaki.y, 0.9 * PANJANG_VEKTOR_U * zoom, 0.5 * PANJANG_VEKTOR_U * zoom, 0.25);
  letak.cermin = !maju;
  if (!gambarSprite(ctx, id, x, y, skala, letak)) {
    ctx.fillStyle = '#E8A21C';
    ctx.fillRect(x - 8 * zoom, y - 46 * zoom, 16 * zoom, 46 * zoom);
  }
  if (t < 0.9 && titikSprite(id, 'mulut', x, y, skala, !maju, titik)) gambarTiupan(ctx, titik, tukang);
  // From here `kaki` serves as the head for a picture without a label point, so the shadow must
  // have been drawn before.
  kaki.y -= 70 * zoom;
  if (t >= 0.7) gambarSeruan(ctx, titikSprite(id, 'label', x, y, skala, !maju, titik) ?? kaki, tukang);
  ctx.restore();
}

/*
 * Draws one horn per call from state that the caller ages; nothing here moves `t` on.
 * `gambarKlakson` takes its place from the pusher or else from a bumper, draws the bobbing body,
 * and hands the same position and scale to `gambarNot`, so that the notes leave the drawn mouths.
 * The shout comes last. The module's `titik`, `letak` and `lencana` are scratch objects that each
 * step overwrites.
 */
import { jepitSatu } from '../../../../runtime/kanvas/easing';
// A follow's bus horn, which rides over the pusher that it brought and blows notes.
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { EASING, gambarLencana, gambarSprite, RENDER_25, titikSprite } from '../../../kanvas';
import type { Golongan } from '../../../tipe';
import type { Host25 } from '../host';
import type { AktorGambar } from '../pendorong/aktor';
import { SKALA_PROPERTI } from '../skala';

export interface Klakson {
  tim: Golongan;
  kind: string;
  by: string;
  t: number;
  umur: number;
  a: AktorGambar | null;
  /** The horn's age when each was blown, and the phase of its sway. */
  not: { lahir: number; ayun: number }[];
}

const GAMBAR_KLAKSON = 'properti.klakson-telolet';
/** The two mouths take turns; `x` and `y` stand in for a missing point. */
const CORONG = [
  { titik: 'corong', not: 'properti.not-1', x: 20, y: -6 },
  { titik: 'corong2', not: 'properti.not-2', x: 4, y: 8 },
];

const titik = { x: 0, y: 0 };
const letak = { alfa: 1, putar: 0 };
const lencana = { alfa: 1, putar: -0.08, rot: 0 };

function gambarNot(ctx: Ctx, { tim, t, not }: Klakson, x: number, y: number, skala: number) {
  const { zoom } = RENDER_25.proj;
  for (let i = 0; i < not.length; i++) {
    // The mouth follows from the index, so taking an earlier note out of `not` would send the
    // later ones to the other mouth.
    const corong = CORONG[i % 2];
    const umur = t - not[i].lahir;
    // A note lives 1.5 s: at 0.75 s `q` is 0.5, so it has risen 40 units of zoom and its alpha is
    // 0.75.
    const q = jepitSatu(umur / 1.5);
    if (!titikSprite(GAMBAR_KLAKSON, corong.titik, x, y, skala, false, titik)) {
      titik.x = x + corong.x * zoom;
      titik.y = y + corong.y * zoom;
    }
    const geser = (tim === 'bantuan' ? 56 : -56) * q + 8 * Math.sin(not[i].ayun + 5 * umur);
    const besar = 0.95 * (0.6 + 0.4 * EASING.outBack(jepitSatu(umur / 0.25)));
    letak.alfa = 1 - q * q;
    letak.putar = 0.25 * Math.sin(4 * umur);
    gambarSprite(
      ctx,
      corong.not,
      titik.x + geser * zoom,
      titik.y - 80 * zoom * q,
      SKALA_PROPERTI * zoom * besar,
      letak,
    );
  }
}

export function gambarKlakson(ctx: Ctx, klakson: Klakson, host: Host25): void {
  const { zoom } = RENDER_25.proj;
  const { a, t, umur } = klakson;
  const maju = klakson.tim === 'bantuan';
  if (!a?.selesai && a?.tf25?.titik('label', titik)) titik.y += 6;
  else host.jangkar(maju ? 'bemperBelakang' : 'bemperDepan', titik);
  // Copied out, because `gambarNot` writes the mouths' places into the same `titik` before the
  // shout is placed.
  const { x } = titik;
  const y = titik.y + (2 * Math.sin(14 * t) - 52) * zoom;
  const skala = SKALA_PROPERTI * 1.25 * zoom * EASING.outBack(jepitSatu(t / 0.25)) * (1 + 0.08 * Math.sin(22 * t));
  ctx.save();
  ctx.globalAlpha *= jepitSatu((umur - t) / 0.4);
  if (!gambarSprite(ctx, GAMBAR_KLAKSON, x, y, skala)) {
    ctx.fillStyle = '#C9CED6';
    ctx.fillRect(x - 14 * zoom, y - 8 * zoom, 28 * zoom, 16 * zoom);
  }
  gambarNot(ctx, klakson, x, y, skala);
  ctx.restore();
  // Being past `restore`, the shout escapes the horn's fade and has its own, from 1.3 s to 1.6 s.
  if (t <= 0.08 || t >= 1.6) return;
  const ukuran = Math.max(14, 22 * zoom) * EASING.outBack(jepitSatu((t - 0.08) / 0.3));
  lencana.alfa = jepitSatu((1.6 - t) / 0.3);
  lencana.rot = t;
  gambarLencana(ctx, 'TELOLET!', x + (maju ? -46 : 46) * zoom, y - 70 * zoom, ukuran, lencana);
}

import { jepitSatu } from '../../../runtime/kanvas/easing';
// The large gifts' fly-ins: the vehicle's icon rushes in from its team's side, with its metres and its sender.
import { ingat } from '../../../runtime/kanvas/hafalan';
import { KENDARAAN_TINGKAT } from '../../../shared/tanjakan/kendaraan';
import type { Kotak } from '../../../shared/tanjakan/tabel';
import type { Tim } from '../../../shared/tim';
import {
  EASING,
  type GayaTulisan,
  gambarAvatarCache,
  gambarIkonBesar,
  gambarKotakBulat,
  gambarTeksCache,
  letakElemen,
  type OpsiIkonBesar,
  RENDER_25,
  teksMeter,
  ukurIkonBesar,
} from '../../kanvas';
import type { Ctx } from '../kuas';
import { WARNA_TIM_2D } from '../tetapan';
import { LAMA_RAKSASA, type Raksasa } from './antre-raksasa';

/**
 * Each team has its side of the screen, between the boards and the vehicles and clear of the WAR bar: under it on a
 * phone, beside it on a wide screen. Shares of the canvas: the middle's distance from the side, the words' width, where
 * the boards end, and the vehicle's feet and height.
 */
const TATA = {
  tegak: { x: 0.25, lebar: 0.46, papan: 0.315, kaki: 0.492, tinggi: 0.12 },
  datar: { x: 0.2, lebar: 0.24, papan: 0.23, kaki: 0.58, tinggi: 0.3 },
};
const IKON: OpsiIkonBesar = { bayang: { kabur: 14, turun: 8 } };
/** Of the sender's plate under its feet, px. */
const TINGGI_PENGIRIM = 44;
const WARNA_LABEL = { maju: '#6dff95', mundur: '#ff8c84' };
const NAMA: GayaTulisan = { huruf: 'teks', align: 'left' };
const labelBesar = ingat((km: string) => KENDARAAN_TINGKAT[km].label.toUpperCase());

/** What a team's giant takes of the screen, words and all, in fractions of the canvas. */
export function kotakRaksasa(tim: Tim): Kotak {
  const { H, arah } = RENDER_25;
  const { x, lebar, papan, kaki } = TATA[arah];
  const letak = letakElemen('besar');
  const tengah = (tim === 'maju' ? x : 1 - x) + letak.x;
  return { x: tengah - lebar / 2, y: papan, w: lebar, h: kaki + letak.y + TINGGI_PENGIRIM / H - papan };
}

/** How far it has slid in, 0 to 1. */
export const masukRaksasa = ({ t }: Raksasa): number => EASING.outCubic(jepitSatu(t / LAMA_RAKSASA / 0.4));

function gambarPengirim(ctx: Ctx, { nama, av, n, tim }: Raksasa, x: number, y: number) {
  const lebar = 0.45 * Math.min(RENDER_25.W, RENDER_25.H);
  const kiri = x - lebar / 2;
  gambarKotakBulat(
    ctx,
    kiri,
    y - TINGGI_PENGIRIM / 2,
    lebar,
    TINGGI_PENGIRIM,
    22,
    'rgba(26,18,40,0.86)',
    3,
    WARNA_TIM_2D[tim],
  );
  gambarAvatarCache(ctx, nama, av, kiri + 26, y, 15, 2.5);
  gambarTeksCache(ctx, n > 1 ? `${nama} ×${n}` : nama, kiri + 50, y, 19, '#FFFFFF', NAMA, lebar - 66);
}

/** Metres and name end at `atasIkon`, but never stand behind the boards. */
function gambarJudul(ctx: Ctx, { km, tim, meter }: Raksasa, x: number, atasIkon: number) {
  const { W, H, arah } = RENDER_25;
  const tata = TATA[arah];
  // By the short side, or they would fill a wide screen.
  const sisi = Math.min(W, H);
  const y = Math.max(tata.papan * H + 0.05 * sisi, atasIkon - 0.085 * sisi);
  const lebar = tata.lebar * W;
  gambarTeksCache(ctx, teksMeter(tim, meter), x, y, Math.round(0.1 * sisi), undefined, undefined, lebar);
  gambarTeksCache(
    ctx,
    labelBesar(km),
    x,
    y + 0.075 * sisi,
    Math.round(0.052 * sisi),
    WARNA_LABEL[tim],
    undefined,
    lebar,
  );
}

/** In its team's half, above the host. `bertulis`: with its metres and what it is. */
export function gambarRaksasa(ctx: Ctx, raksasa: Raksasa, bertulis: boolean): void {
  const { W, H, arah } = RENDER_25;
  const { km, tim, t } = raksasa;
  const letak = letakElemen('besar');
  const tata = TATA[arah];
  const w = (arah === 'tegak' ? tata.lebar * W : Math.min(0.3 * W, 0.6 * H)) * letak.uk;
  const h = Math.min(tata.tinggi * H * letak.uk, 1.05 * w);
  const dari = tim === 'maju' ? -w : W + w;
  const ke = (tim === 'maju' ? tata.x : 1 - tata.x) * W;
  const xKata = ke + letak.x * W;
  const x = dari + (ke - dari) * masukRaksasa(raksasa) + letak.x * W;
  const y = (tata.kaki + letak.y) * H;
  const { ikon } = KENDARAAN_TINGKAT[km];
  ctx.save();
  ctx.globalAlpha *= jepitSatu((1 - t / LAMA_RAKSASA) / 0.2);
  gambarIkonBesar(ctx, ikon, tim, x, y, w, h, IKON);
  if (bertulis) gambarJudul(ctx, raksasa, xKata, y - (ukurIkonBesar(ikon, w, h)?.tinggi ?? h) - 14);
  gambarPengirim(ctx, raksasa, xKata, y + 22);
  ctx.restore();
}

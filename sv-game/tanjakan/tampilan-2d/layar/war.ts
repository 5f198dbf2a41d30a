// The bar that shows while both teams push at once.
import { jepit } from '../../../shared/bersih/saring';
import { dekati } from '../../../shared/kurva';
import type { Kotak } from '../../../shared/tanjakan/tabel';
import {
  ADEGAN_25,
  KATA_TIM,
  kotakElemen,
  letakElemen,
  MUDA_TIM,
  RENDER_25,
  SISA_MIN_DORONG,
  terapkanElemenBaru,
} from '../../kanvas';
import type { PerTim } from '../../tipe';
import { garisi, petakBulat } from '../dunia/coret';
import { type Ctx, formatAngka, gambarPanelSkin, tulisTeks } from '../kuas';
import { judul } from './cetakan';
import { gambarTarik } from './tarik';

const GELAP = '#1A1228';
const LATAR = 'rgba(26,18,40,0.88)';
const EMAS = '#FFD23F';
/** Smaller ones cannot be read on a phone. */
const HURUF = 16;
/** Of the line above the bar, px. */
const TINGGI_JUDUL = 20;
const JANGKAR = [0.5, 0.39] as const;

/** Upright, `kartuAdu` tells while a duel's two cards stand there. */
export function buatBarWar(kartuAdu: () => boolean) {
  /** The share of `maju`, the opacity, both teams' totals in this frame, and whether both push. */
  const st = { f: 0.5, a: 0, m: 0, k: 0, mentah: false };
  let skala = 1;

  /** The margin keeps a whole number whole that was divided and multiplied again. */
  const teksMeter = (meter: number) => `${formatAngka(Math.max(0, Math.ceil(meter * skala - 1e-6)))} m`;

  function ukurBar(): Kotak {
    const { W, H } = RENDER_25;
    const { lw, lh } = letakElemen('war');
    const w = Math.min(0.6 * W, 440) * lw;
    return { x: (W - w) / 2, y: 0.385 * H, w, h: 26 * lh };
  }

  /** With its title, in fractions of the canvas. */
  function ukurKotak(): Kotak {
    const { W, H } = RENDER_25;
    const { x, y, w, h } = ukurBar();
    return kotakElemen('war', ...JANGKAR, { x: x / W, y: (y - TINGGI_JUDUL) / H, w: w / W, h: (h + TINGGI_JUDUL) / H });
  }

  function gambarIsi(ctx: Ctx) {
    const { W } = RENDER_25;
    const { x, y, w, h } = ukurBar();
    ctx.save();
    ctx.globalAlpha *= st.a;
    if (!gambarPanelSkin(ctx, x, y, w, h, 13, LATAR, 2.5, EMAS)) {
      petakBulat(ctx, x, y, w, h, 13, LATAR);
      garisi(ctx, EMAS, 2.5);
    }
    gambarTarik(ctx, x + 4, y + 4, w - 8, h - 8, st.f, 3);
    tulisTeks(ctx, `MAJU ${teksMeter(st.m)}`, x + 12, y + h / 2, HURUF, '#FFFFFF', judul(GELAP, 0, w / 2 - 18, 'left'));
    const kanan = judul(GELAP, 0, w / 2 - 18, 'right');
    tulisTeks(ctx, `MUNDUR ${teksMeter(st.k)}`, x + w - 12, y + h / 2, HURUF, '#FFFFFF', kanan);
    const unggul = st.m > st.k ? 'maju' : 'mundur';
    const teks =
      st.m === st.k ? 'WAR · imbang' : `WAR · ${KATA_TIM[unggul]} unggul ${teksMeter(Math.abs(st.m - st.k))}`;
    tulisTeks(ctx, teks, W / 2, y - 12, HURUF, MUDA_TIM[unggul], judul(GELAP, 0, w));
    ctx.restore();
  }

  /** `total` is divided by the core's scale, which `skalaInti` puts back for the texts. */
  function gambar(ctx: Ctx, total: Readonly<PerTim<number>>, skalaInti: number, dt: number): boolean {
    st.m = total.maju;
    st.k = total.mundur;
    st.mentah = st.m >= SISA_MIN_DORONG && st.k >= SISA_MIN_DORONG;
    const perang = st.mentah && !ADEGAN_25.adaPitaGift && !(RENDER_25.arah === 'tegak' && kartuAdu());
    st.a = jepit(st.a + (perang ? 5 : -3) * dt, 0, 1);
    if (st.mentah) st.f = dekati(st.f, st.m / (st.m + st.k), 8, dt);
    skala = skalaInti;
    const tampil = st.a >= 0.02 && terapkanElemenBaru(ctx, 'war', ...JANGKAR, gambarIsi) !== false;
    ADEGAN_25.judulWar = tampil ? ukurKotak() : null;
    return tampil;
  }

  return { gambar, st };
}

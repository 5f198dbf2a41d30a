// The wooden board under the car in the fast mode: what each team still pushes.

import { dekati } from '../../../shared/kurva';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { cacheKanvas, letakElemen, MUDA_TIM, NAMA_TIM, RENDER_25, terapkanElemenBaru } from '../../kanvas';
import type { KotakBidang, PerTim } from '../../tipe';
import { garisi, petakBulat } from '../dunia/coret';
import { ambilGambarP2, type Ctx, formatAngka, tulisTeks } from '../kuas';
import { GELAP_TIM_2D, WARNA_TIM_2D } from '../tetapan';
import { cetak, judul, type RupaNyala, rentangkanP2, tempel, tulisNyala } from './cetakan';
import { gambarTarik } from './tarik';

/** The teams' totals are divided by the core's scale, which `skala` puts back for the texts. */
export interface MasukanVs extends PerTim<number> {
  skala: number;
  /** The blend into the fast mode. */
  alfa: number;
  yJalan: number;
  yTribun: number;
  momen: boolean;
}

const GELAP = '#1A1228';
const WARNA_METER = { maju: '#B8FF8A', mundur: '#FFB4A8' };
const VS: RupaNyala = {
  warna: '#FFD23F',
  garis: '#3A1A00',
  tebal: 1 / 6,
  nyala: 'rgba(255,200,60,0.9)',
  kabur: 0.2 / 0.36,
};

const ikutiMeter = (dari: number, ke: number, dt: number) => (Math.abs(ke - dari) < 0.5 ? ke : dekati(dari, ke, 9, dt));

/** The plates lie so far inside the board, as a share of its height, and are so wide, as a share of its width. */
const TEPI_PLAT = 0.12;
const LEBAR_PLAT = 0.36;
const kiriPlat = (tim: Tim, l: number, p: number) =>
  tim === 'maju' ? TEPI_PLAT * p : l - TEPI_PLAT * p - LEBAR_PLAT * l;

/** All of the board that does not change. The last argument has it painted anew when its pictures have come. */
const cetakanPapan = cacheKanvas((_, l: number, p: number, _bergambar: boolean) =>
  cetak(l, p, (ctx) => {
    if (!rentangkanP2(ctx, 'hud-papan-17an', -0.02 * l, -0.08 * p, 1.04 * l, 1.16 * p)) {
      petakBulat(ctx, 0, 0, l, p, 14, '#6B4524');
      garisi(ctx, '#3A220E', 4);
    }
    const w = LEBAR_PLAT * l;
    const atas = TEPI_PLAT * p;
    for (const tim of DAFTAR_TIM) {
      const x = kiriPlat(tim, l, p);
      if (!rentangkanP2(ctx, 'hud-papan-besi', x, atas, w, 0.76 * p))
        petakBulat(ctx, x, atas, w, 0.76 * p, 8, '#5E636C');
      petakBulat(ctx, x + 0.06 * w, atas + 0.08 * p, 0.88 * w, 0.22 * p, 0.08 * p, WARNA_TIM_2D[tim]);
      const huruf = judul(GELAP_TIM_2D[tim], 0, 0.84 * w);
      tulisTeks(ctx, NAMA_TIM[tim], x + w / 2, atas + 0.19 * p, 0.16 * p, '#FFFFFF', huruf);
    }
    const ukuran = Math.round(0.36 * p);
    tulisNyala(ctx, 'VS', l / 2, 0.32 * p, ukuran, 3 * ukuran, VS);
  }),
);

export function buatPanelVs() {
  /** Opacity, the metres shown of `maju` and `mundur`, the share of `maju`, and the box last drawn. */
  const st = { a: 0, m: 0, k: 0, f: 0.5, kotak: null as KotakBidang | null };
  const kotak = { x: 0, y: 0, w: 0, h: 0 };
  let skala = 1;

  const teksMeter = (meter: number) => `${formatAngka(Math.round(meter * skala))} m`;

  function gambarIsi(ctx: Ctx) {
    const { x, y, w: l, h: p } = kotak;
    const tengah = x + l / 2;
    const w = LEBAR_PLAT * l;
    ctx.save();
    ctx.globalAlpha *= st.a;
    ctx.translate(0, (1 - st.a) * 30);
    const bergambar = ambilGambarP2('hud-papan-17an') !== null && ambilGambarP2('hud-papan-besi') !== null;
    tempel(ctx, cetakanPapan('', l, p, bergambar), x, y);
    for (const tim of DAFTAR_TIM) {
      const teks = teksMeter(tim === 'maju' ? st.m : st.k);
      const huruf = judul(GELAP, 0.05 * p, 0.9 * w);
      tulisTeks(ctx, teks, x + kiriPlat(tim, l, p) + w / 2, y + 0.64 * p, 0.3 * p, WARNA_METER[tim], huruf);
    }

    const lebar = Math.max(8, l - 2 * w - 4 * TEPI_PLAT * p);
    const q = 0.2 * p;
    const atas = y + 0.66 * p - q / 2;
    petakBulat(ctx, tengah - lebar / 2, atas, lebar, q, q / 2, GELAP);
    gambarTarik(ctx, tengah - lebar / 2 + 2, atas + 2, lebar - 4, q - 4, st.f, 4);
    const selisih = Math.abs(st.m - st.k);
    const unggul = st.m > st.k ? 'maju' : 'mundur';
    const teks = selisih < 1 ? 'IMBANG' : `${unggul.toUpperCase()} +${teksMeter(selisih)}`;
    const warna = selisih < 1 ? '#FFFFFF' : MUDA_TIM[unggul];
    // On the plank below the plates: between them it would be too small to read on a phone.
    tulisTeks(ctx, teks, tengah, y + 0.96 * p, 0.14 * p, warna, judul(GELAP, 0, l / 2));
    ctx.restore();
  }

  function gambar(ctx: Ctx, masukan: MasukanVs, dt: number): boolean {
    const { maju, mundur } = masukan;
    st.a = dekati(st.a, masukan.alfa > 0.5 && !masukan.momen ? 1 : 0, 6, dt);
    st.m = ikutiMeter(st.m, maju, dt);
    st.k = ikutiMeter(st.k, mundur, dt);
    st.f = dekati(st.f, maju + mundur > 0 ? maju / (maju + mundur) : 0.5, 5, dt);
    st.kotak = null;
    const { on, lw, lh } = letakElemen('vs');
    if (st.a < 0.02 || !on) return false;
    const { W, H } = RENDER_25;
    skala = masukan.skala;
    kotak.w = Math.min(0.62 * W, 460) * lw;
    kotak.x = (W - kotak.w) / 2;
    kotak.y = masukan.yJalan + 22;
    // Whole, since every new height asks for its fonts in new sizes.
    kotak.h = Math.round(Math.max(56, Math.min(0.09 * H, 116, masukan.yTribun - kotak.y - 4))) * lh;
    st.kotak = kotak;
    terapkanElemenBaru(ctx, 'vs', 0.5, 0.67, gambarIsi);
    return true;
  }

  return { gambar, st };
}

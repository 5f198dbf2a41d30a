// While both teams push: who has more metres left.
import { dekati } from '../../../runtime/kanvas/easing';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { jepit } from '../../../shared/bersih/saring';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import {
  ADEGAN_25,
  formatAngka,
  type GayaTulisan,
  gambarKotakBulat,
  gambarTeksCache,
  hitungTotalTim,
  jalurKotakBulat,
  KATA_TIM,
  kotakElemen,
  letakElemen,
  MUDA_TIM,
  RENDER_25,
  SISA_MIN_DORONG,
  terapkanElemenBaru,
} from '../../kanvas';
import { ANGKA_KANAN, ANGKA_KIRI, type KonteksPoles, PUTIH } from './konteks';
import { geserDariWidget } from './ruang';

const JUDUL: GayaTulisan = { ...ANGKA_KIRI, align: 'center', tebal: 6 };
/** Of the title, above the bar. */
const TINGGI_JUDUL = 26;
/** Below 0 the bar waits to be shown: the title of a war comes half a second after its start, in the same place. */
const ALFA_TUNGGU = -3;
const JANGKAR = [0.5, 0.39] as const;

/** `tepiTembok` is where the finish wall's bar ends, 0 without it. */
export function buatBarWar({ G, S, panggung, aktif }: KonteksPoles, tepiTembok: () => number) {
  /** In the core's metres. */
  const total = { maju: 0, mundur: 0 };
  /** Of the bar and its title, on the screen. */
  const kotak = { x: 0, y: 0, w: 0, h: 0 };
  let bagian = 0.5;
  let alfa = ALFA_TUNGGU;

  const meter = (inti: number) => formatAngka(Math.ceil(inti * G.skala() - 1e-6));

  function gambarBarWar(ctx: Ctx) {
    const { W, H, arah } = RENDER_25;
    const { lw, lh, uk, atur } = letakElemen('war');
    const { maju, mundur } = total;
    const w = Math.min(0.6 * W, 440) * lw;
    const h = 34 * lh;
    const tengah = (W - w) / 2;
    const isi = { x: tengah / W, y: 0.385 - TINGGI_JUDUL / H, w: w / W, h: (h + TINGGI_JUDUL) / H };
    const tempat = kotakElemen('war', ...JANGKAR, isi);
    kotak.x = tempat.x * W;
    kotak.y = tempat.y * H;
    kotak.w = tempat.w * W;
    kotak.h = tempat.h * H;
    const geser = atur ? 0 : geserDariWidget(kotak.x, kotak.y, kotak.w, kotak.h);
    // Upright, the wall's bar keeps clear of this one.
    const turun = atur || arah === 'tegak' ? 0 : Math.max(0, tepiTembok() - kotak.y);
    kotak.x += geser;
    kotak.y += turun;
    const y = 0.385 * H + turun / uk;
    const x = tengah + geser / uk;
    const belah = x + 4 + (w - 8) * bagian;
    const unggul = maju > mundur ? 'maju' : mundur > maju ? 'mundur' : null;
    ctx.save();
    ctx.globalAlpha *= alfa;
    gambarKotakBulat(ctx, x, y, w, h, 17, 'rgba(26,18,40,0.88)', 2.5, WARNA_TIM.emas);
    ctx.save();
    jalurKotakBulat(ctx, x + 4, y + 4, w - 8, h - 8, 13);
    ctx.clip();
    ctx.fillStyle = WARNA_TIM.maju;
    ctx.fillRect(x, y, belah - x, h);
    ctx.fillStyle = WARNA_TIM.mundur;
    ctx.fillRect(belah, y, x + w - belah, h);
    ctx.restore();
    ctx.fillStyle = PUTIH;
    ctx.fillRect(belah - 1.5, y + 2, 3, h - 4);
    const teksMaju = `${unggul === 'maju' ? '▲ ' : ''}MAJU ${meter(maju)} m`;
    const teksMundur = `MUNDUR ${meter(mundur)} m${unggul === 'mundur' ? ' ▼' : ''}`;
    const judul = unggul ? `WAR · ${KATA_TIM[unggul]} unggul ${meter(Math.abs(maju - mundur))} m` : 'WAR · imbang';
    gambarTeksCache(ctx, teksMaju, x + 12, y + h / 2, 17, PUTIH, ANGKA_KIRI, w / 2 - 18);
    gambarTeksCache(ctx, teksMundur, x + w - 12, y + h / 2, 17, PUTIH, ANGKA_KANAN, w / 2 - 18);
    gambarTeksCache(ctx, judul, x + w / 2, y - 14, 21, unggul ? MUDA_TIM[unggul] : WARNA_TIM.emas, JUDUL, w);
    ctx.restore();
  }

  const tampil = () => alfa > 0.02;

  return {
    kotak,
    tampil,
    perbaruiWar(dt: number) {
      // The start's "GAS!" stands where the bar does.
      if (aktif() && S.fase === 'main' && S.faseT > 1 && !panggung.st.podium)
        hitungTotalTim(S.pushes, G.skala(), total);
      else total.maju = total.mundur = 0;
      // The title of the war stands in the same place, sideways a cinema's and a ribbon's names and a vote's word too.
      const { judulWar, adaSinema, adaPitaGift } = ADEGAN_25;
      const diTengah = adaSinema || (panggung.goKini() !== null && letakElemen('go').on);
      const tertutup = judulWar || adaPitaGift || (diTengah && RENDER_25.arah === 'datar');
      const perang = letakElemen('war').on && !tertutup && Math.min(total.maju, total.mundur) >= SISA_MIN_DORONG;
      alfa = jepit(alfa + (perang ? 5 : -3) * dt, tertutup ? 0 : ALFA_TUNGGU, 1);
      if (perang) bagian = dekati(bagian, total.maju / (total.maju + total.mundur), 8, dt);
    },
    gambar(ctx: Ctx) {
      if (tampil()) terapkanElemenBaru(ctx, 'war', ...JANGKAR, gambarBarWar);
    },
    keadaan: () => ({
      aktif: tampil(),
      maju: Math.round(total.maju * G.skala()),
      mundur: Math.round(total.mundur * G.skala()),
    }),
  };
}

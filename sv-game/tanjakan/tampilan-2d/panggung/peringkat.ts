// Who gave most: the round's top three while it runs, and each team's podium when it has ended.
import { ingat, ingatUntuk } from '../../../runtime/kanvas/hafalan';
import { URUT_PERINGKAT_PODIUM } from '../../../shared/tanjakan/tabel-25d';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import {
  EASING,
  formatAngka,
  type GayaTulisan,
  gambarAvatarCache,
  gambarKotakBulat,
  gambarTeksCache,
  jepitSatuan,
  letakElemen,
  MUDA_TIM,
  NAMA_TIM,
  type PendukungTim,
  type PeringkatPodium,
  type PodiumTim,
  RENDER_25,
} from '../../kanvas';
import { garisi, petakBulat } from '../dunia/coret';
import type { Ctx } from '../kuas';
import { GELAP_TIM_2D, WARNA_TIM_2D } from '../tetapan';

const PUTIH = '#FFFFFF';
const EMAS = WARNA_TIM_2D.emas;
const JUDUL: GayaTulisan = {};
const TEKS: GayaTulisan = { huruf: 'teks' };
const KIRI: GayaTulisan = { huruf: 'teks', align: 'left' };
const TINGGI_BARIS = 38;
/** Seconds from a podium's message to its first frame. */
const TUNDA_PODIUM = 0.7;
/** A step's height in widths, by rank. */
const TINGGI_UNDAK = [0, 1.5, 1.15, 0.9];
const TEKS_MENANG = { maju: 'TIM MAJU MENANG!', mundur: 'TIM MUNDUR MENANG!' };

const teksKoin = ingat((koin: number) => `${formatAngka(koin)} koin`);

const tigaBesar = ingatUntuk((pendukung: PendukungTim, _: null) =>
  DAFTAR_TIM.flatMap((tim) => pendukung[tim].top.map((orang) => ({ ...orang, tim })))
    .sort((a, b) => b.koin - a.koin)
    .slice(0, 3),
);

export function gambarTop3(ctx: Ctx, pendukung: PendukungTim): boolean {
  const baris = tigaBesar(pendukung, null);
  if (!baris.length) return false;
  const { W, H, arah } = RENDER_25;
  const lebar = arah === 'tegak' ? Math.min(0.235 * W, 230) : 230;
  const x = W - lebar - 6;
  const tinggi = 26 + TINGGI_BARIS * baris.length;
  // Its usual place is low; on a wide screen the last row would lie below the edge.
  const atas = Math.min(H / 2, H * (1 - letakElemen('top3').y) - tinggi - 6);
  gambarKotakBulat(ctx, x, atas, lebar, tinggi, 14, 'rgba(26,18,40,0.82)', 2.5, EMAS);
  gambarTeksCache(ctx, 'TOP 3 RONDE INI', x + lebar / 2, atas + 14, 12, EMAS, JUDUL, lebar - 16);
  for (let i = 0; i < baris.length; i++) {
    const { nama, av, koin, tim } = baris[i];
    const y = atas + 24 + TINGGI_BARIS * (i + 0.5);
    gambarAvatarCache(ctx, nama, av, x + 22, y, 13, 2.5, WARNA_TIM_2D[tim]);
    gambarTeksCache(ctx, nama, x + 42, y - 7, 13, PUTIH, KIRI, lebar - 50);
    gambarTeksCache(ctx, teksKoin(koin), x + 42, y + 9, 11, MUDA_TIM[tim], KIRI, lebar - 50);
  }
  return true;
}

function gambarUndak(ctx: Ctx, orang: PeringkatPodium, tim: Tim, x: number, dasar: number, s: number, maju: number) {
  const { peringkat, nama, av, koin } = orang;
  const tinggi = s * TINGGI_UNDAK[peringkat] * EASING.outBack(maju);
  const r = peringkat === 1 ? 28 : 22;
  // Plain shapes: a skin's panel would hide the team's colour.
  petakBulat(ctx, x - s / 2, dasar - tinggi, s, tinggi, 10, WARNA_TIM_2D[tim]);
  garisi(ctx, WARNA_TIM_2D.garis, 3);
  gambarTeksCache(ctx, String(peringkat), x, dasar - tinggi / 2, Math.min(34, Math.round(0.4 * s)));
  gambarAvatarCache(ctx, nama, av, x, dasar - tinggi - r - 6, r, 4, WARNA_TIM_2D[tim]);
  gambarTeksCache(ctx, nama, x, dasar + 18, 16, PUTIH, TEKS, s);
  gambarTeksCache(ctx, teksKoin(koin), x, dasar + 38, 14, MUDA_TIM[tim], TEKS, s);
}

function gambarTim(ctx: Ctx, podium: PodiumTim, tim: Tim) {
  const { W, H, arah } = RENDER_25;
  const tengah = (tim === 'maju' ? 0.25 : 0.75) * W;
  const dasar = (arah === 'tegak' ? 0.6 : 0.78) * H;
  const s = Math.min((arah === 'tegak' ? 0.14 : 0.1) * W, 128);
  const yLabel = dasar - 2.2 * s - 56;
  petakBulat(ctx, tengah - 1.5 * s, yLabel, 3 * s, 32, 16, GELAP_TIM_2D[tim]);
  gambarTeksCache(ctx, NAMA_TIM[tim], tengah, yLabel + 16, 19);
  if (!podium[tim].length) {
    ctx.save();
    ctx.globalAlpha *= 0.8;
    gambarTeksCache(ctx, 'belum ada gift', tengah, dasar - s, 16, PUTIH, TEKS);
    ctx.restore();
  }
  for (const orang of podium[tim]) {
    const k = URUT_PERINGKAT_PODIUM.indexOf(orang.peringkat);
    const maju = jepitSatuan((podium.t - TUNDA_PODIUM - 0.15 * k - (tim === 'maju' ? 0 : 0.1)) / 0.6);
    if (k >= 0 && maju > 0) gambarUndak(ctx, orang, tim, tengah + (k - 1) * (s + 4), dasar, s, maju);
  }
}

/** How much of a podium shows that stays for `lama` seconds; one without names never does. */
export function pekatPodium(podium: PodiumTim, lama: number): number {
  if (!podium.maju.length && !podium.mundur.length) return 0;
  return Math.min(EASING.outCubic(jepitSatuan((podium.t - TUNDA_PODIUM) / 0.5)), jepitSatuan((lama - podium.t) / 0.5));
}

export function gambarPodiumTim(ctx: Ctx, podium: PodiumTim): void {
  const { W, H, arah } = RENDER_25;
  const tegak = arah === 'tegak';
  const juara = podium.hasil === 'kalah' ? 'mundur' : 'maju';
  gambarTeksCache(ctx, TEKS_MENANG[juara], W / 2, 0.21 * H, tegak ? 40 : 32, MUDA_TIM[juara]);
  gambarTeksCache(ctx, 'PODIUM PER TIM', W / 2, 0.255 * H, tegak ? 46 : 38, EMAS);
  // On a low screen the lines would touch.
  const y = Math.max(0.29 * H, 0.255 * H + 32);
  gambarTeksCache(ctx, 'pemberi gift terbanyak ronde ini', W / 2, y, 17, PUTIH, TEKS);
  for (const tim of DAFTAR_TIM) gambarTim(ctx, podium, tim);
}

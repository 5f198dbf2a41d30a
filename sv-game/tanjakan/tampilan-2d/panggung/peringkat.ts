/*
 * Turns the supporters' lists and a podium message into two displays, both drawn straight onto the
 * canvas. The top three merges the teams into one ranking, while the podium keeps a half of the
 * screen for each team. All podium timing starts from `podium.t`, the seconds since its message,
 * and from `lama`, its whole stay. The caller asks `berhakPanggung` first, then fades the canvas
 * by `pekatPodium`, and only then draws, so the drawing code must multiply the canvas's alpha and
 * not set it.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
// Who gave most: the round's top three while it runs, and each team's podium when it has ended.
import { ingat, ingatUntuk } from '../../../runtime/kanvas/hafalan';
import { jepit } from '../../../shared/bersih/saring';
import { URUT_PERINGKAT_PODIUM } from '../../../shared/tanjakan/tabel-25d';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import {
  EASING,
  formatAngka,
  type GayaTulisan,
  gambarAvatarCache,
  gambarKotakBulat,
  gambarTeksCache,
  letakElemen,
  MUDA_TIM,
  NAMA_TIM,
  type PendukungTim,
  type PeringkatPodium,
  type PodiumTim,
  RENDER_25,
} from '../../kanvas';
import { petakBulat } from '../dunia/coret';
import { type Ctx, gambarSpriteP2 } from '../kuas';
import { rentangkanP2 } from '../layar/cetakan';
import { WARNA_TIM_2D } from '../tetapan';
import { PANGGUNG, TINGGI_UNDAK } from './ukuran-podium';

const PUTIH = '#FFFFFF';
const EMAS = WARNA_TIM_2D.emas;
const JUDUL: GayaTulisan = {};
const TEKS: GayaTulisan = { huruf: 'teks' };
const NAMA: GayaTulisan = { huruf: 'teks', terkecil: 14.5 };
const KIRI: GayaTulisan = { huruf: 'teks', align: 'left' };
const NAMA_KIRI: GayaTulisan = { ...KIRI, terkecil: 13 };
const TINGGI_BARIS = 38;
/** Seconds from a podium's message to its first frame. */
const TUNDA_PODIUM = 0.7;
/** After a win the building at the finish celebrates first, unless the podium would then stay for less than `podium`. */
const PESTA = { sampai: 2.8, podium: 6 };
const TEKS_MENANG = { maju: 'TIM MAJU MENANG!', mundur: 'TIM MUNDUR MENANG!' };

/**
 * Any result but 'kalah' counts as a win here. A win that stays 10 s gives 4, cut to 2.8; one of 8
 * s gives 2; one of 6 s gives 0, raised to 0.7.
 */
const tundaPodium = ({ hasil }: PodiumTim, lama: number) =>
  hasil === 'kalah' ? TUNDA_PODIUM : jepit(lama - PESTA.podium, TUNDA_PODIUM, PESTA.sampai);

const teksKoin = ingat((koin: number) => `${formatAngka(koin)} koin`);

/**
 * Copies each entry to tag it with its team, so the sort leaves the source lists alone. One team
 * may take all three places: 500 and 200 against 300 and 100 gives 500, 300, 200. With equal coins
 * the team that comes first in DAFTAR_TIM stays ahead.
 */
const tigaBesar = ingatUntuk((pendukung: PendukungTim, _: null) =>
  DAFTAR_TIM.flatMap((tim) => pendukung[tim].top.map((orang) => ({ ...orang, tim })))
    .sort((a, b) => b.koin - a.koin)
    .slice(0, 3),
);

export function gambarTop3(ctx: Ctx, pendukung: PendukungTim): boolean {
  const baris = tigaBesar(pendukung, null);
  // False tells the layer that nothing was shown, so an empty round leaves no bare frame.
  if (!baris.length) return false;
  const { W, H, arah } = RENDER_25;
  const lebar = arah === 'tegak' ? Math.min(0.235 * W, 230) : 230;
  const x = W - lebar - 6;
  // 26 px for the title and the margin, then 38 for each row: three rows make 140, with their
  // middles 43, 81 and 119 below the top.
  const tinggi = 26 + TINGGI_BARIS * baris.length;
  // Its usual place is low; on a wide screen the last row would lie below the edge.
  const atas = Math.min(H / 2, H * (1 - letakElemen('top3').y) - tinggi - 6);
  gambarKotakBulat(ctx, x, atas, lebar, tinggi, 14, 'rgba(26,18,40,0.82)', 2.5, EMAS);
  gambarTeksCache(ctx, 'TOP 3 RONDE INI', x + lebar / 2, atas + 14, 12, EMAS, JUDUL, lebar - 16);
  for (let i = 0; i < baris.length; i++) {
    const { nama, av, koin, tim } = baris[i];
    const y = atas + 24 + TINGGI_BARIS * (i + 0.5);
    gambarAvatarCache(ctx, nama, av, x + 22, y, 13, 2.5, WARNA_TIM_2D[tim]);
    gambarTeksCache(ctx, nama, x + 42, y - 7, 13, PUTIH, NAMA_KIRI, lebar - 50);
    gambarTeksCache(ctx, teksKoin(koin), x + 42, y + 9, 11, MUDA_TIM[tim], KIRI, lebar - 50);
  }
  return true;
}

function gambarUndak(ctx: Ctx, orang: PeringkatPodium, tim: Tim, x: number, dasar: number, s: number, maju: number) {
  const { peringkat, nama, av } = orang;
  // `outBack` passes 1 before it settles, so a step rises a little above its height and sinks
  // back. The avatar and the crown are placed from its top and ride along.
  const tinggi = s * TINGGI_UNDAK[peringkat] * EASING.outBack(maju);
  const r = peringkat === 1 ? 36 : 29;
  const atas = dasar - tinggi;
  // False means that the sprite could not be drawn; a plain block with the rank's number then
  // stands in.
  if (!rentangkanP2(ctx, `podium-${peringkat}`, x - s / 2, atas, s, tinggi)) {
    petakBulat(ctx, x - s / 2, atas, s, tinggi, 10, WARNA_TIM_2D[tim]);
    gambarTeksCache(ctx, String(peringkat), x, dasar - tinggi / 2, 34);
  }
  gambarAvatarCache(ctx, nama, av, x, atas - r, r, 4, PUTIH);
  if (peringkat === 1) gambarSpriteP2(ctx, 'podium-mahkota', x, atas - 1.7 * r, 42);
}

function gambarNama(ctx: Ctx, { nama, koin }: PeringkatPodium, x: number, dasar: number, lebar: number) {
  gambarTeksCache(ctx, nama, x, dasar + 26, 19, PUTIH, NAMA, lebar);
  gambarTeksCache(ctx, teksKoin(koin), x, dasar + 48, 17, EMAS, TEKS, lebar);
}

/** `t` seconds after its first frame. */
function gambarTim(ctx: Ctx, podium: PodiumTim, tim: Tim, t: number) {
  const { W, H, arah } = RENDER_25;
  const tengah = (tim === 'maju' ? 0.25 : 0.75) * W;
  const dasar = (arah === 'tegak' ? 0.6 : 0.82) * H;
  const s = PANGGUNG.undak;
  gambarSpriteP2(ctx, `podium-${tim}`, tengah, dasar + PANGGUNG.bawah, PANGGUNG.atas + PANGGUNG.bawah);
  gambarTeksCache(ctx, NAMA_TIM[tim], tengah, dasar - PANGGUNG.papan, 26);
  if (!podium[tim].length) {
    ctx.save();
    // Multiplied, so that the fade set by the caller still applies.
    ctx.globalAlpha *= 0.8;
    gambarTeksCache(ctx, 'belum ada gift', tengah, dasar - s, 16, PUTIH, TEKS);
    ctx.restore();
  }
  for (const orang of podium[tim]) {
    // The column, from left to right. A rank that is not in the table gives -1 and is skipped
    // below.
    const k = URUT_PERINGKAT_PODIUM.indexOf(orang.peringkat);
    // Each column starts 0.15 s after the one before it, the 'mundur' team another 0.1 s later,
    // and a rise takes 0.6 s. Column 2 of 'mundur' is therefore halfway at t = 0.7.
    const maju = jepitSatu((t - 0.15 * k - (tim === 'maju' ? 0 : 0.1)) / 0.6);
    if (k < 0 || maju <= 0) continue;
    // Column 1 stands in the team's middle, with its neighbours one step and a 4 px gap to either
    // side.
    const x = tengah + (k - 1) * (s + 4);
    gambarUndak(ctx, orang, tim, x, dasar, s, maju);
    // Someone alone on the podium has no neighbours to run into, so the name may take three steps'
    // width.
    gambarNama(ctx, orang, x, dasar, podium[tim].length > 1 ? s : 3 * s);
  }
}

/** Whether the stage is kept for a podium, shown or not yet; one without names never gets it. */
export const berhakPanggung = ({ maju, mundur, t }: PodiumTim): boolean =>
  t > TUNDA_PODIUM && maju.length + mundur.length > 0;

/** How much of a podium shows that stays for `lama` seconds. */
export function pekatPodium(podium: PodiumTim, lama: number): number {
  // Stays 0 through the delay, then rises within half a second. With a delay of 2.8 s it is 0.875
  // at 3.05 s.
  const masuk = EASING.outCubic(jepitSatu((podium.t - tundaPodium(podium, lama)) / 0.5));
  // The lower of the two wins, so the last half second fades out even if the entry has not
  // finished. With a stay of 10 s, half shows at 9.75 s.
  return Math.min(masuk, jepitSatu((lama - podium.t) / 0.5));
}

export function gambarPodiumTim(ctx: Ctx, podium: PodiumTim, lama: number): void {
  const { W, H, arah } = RENDER_25;
  const tegak = arah === 'tegak';
  const juara = podium.hasil === 'kalah' ? 'mundur' : 'maju';
  // On a low screen the lines would touch.
  const atas = Math.min(0.21 * H, 0.255 * H - 42);
  // Keeps at least 32 px below the middle line: at a height of 800 the share gives 232, so 236 is
  // used.
  const bawah = Math.max(0.29 * H, 0.255 * H + 32);
  gambarTeksCache(ctx, TEKS_MENANG[juara], W / 2, atas, tegak ? 60 : 40, MUDA_TIM[juara]);
  gambarTeksCache(ctx, 'PODIUM PER TIM', W / 2, 0.255 * H, tegak ? 46 : 38, EMAS);
  gambarTeksCache(ctx, 'pemberi gift terbanyak ronde ini', W / 2, bawah, 17, PUTIH, TEKS);
  // Counted from the first visible frame and not from the message, or the steps would already have
  // risen behind a celebration.
  const t = podium.t - tundaPodium(podium, lama);
  for (const tim of DAFTAR_TIM) gambarTim(ctx, podium, tim, t);
}

/*
 * Paints the podium over the finished round: a veil, the headings, then a stage for each team.
 * `perbarui` decides in every frame whether there is a podium to show and keeps it in `tampil`;
 * `gambar` draws from that alone, so `perbarui` has to run first. The drawing goes down from
 * `gambarIsi` through `gambarTim` to the single steps, all timed by the podium's own `t`.
 * `hangatkanPodium` stands apart from this: it prepares names and coins before the first frame
 * needs them.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
// The end of a round: each team's three best senders on a podium of its own.
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { URUT_PERINGKAT_PODIUM, WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import {
  ambilTitik,
  cariKotakWidget,
  EASING,
  type GayaTulisan,
  gambarAvatarCache,
  gambarKotakBulat,
  gambarSinar,
  gambarSpriteTinggi,
  gambarTeksCache,
  letakElemen,
  MUDA_TIM,
  NAMA_TIM,
  type PeringkatPodium,
  type PodiumTim,
  RENDER_25,
  siapkanTeks,
  sprite,
  tandaiPodiumTim,
  terapkanElemenBaru,
} from '../../kanvas';
import { type KonteksPoles, PUTIH, TEKS, TEKS_TIPIS } from './konteks';
import { MAHKOTA, teksKoin } from './top3';

/** The round's own ending is seen first, s. */
const TUNDA = 0.7;
/**
 * Ordered by place: index 0 is the step of place 1, so `peringkat` has to run from 1 to 3.
 */
const BALOK = ['poles.podium.1', 'poles.podium.2', 'poles.podium.3'];
const GELAP = { maju: WARNA_TIM.majuGelap, mundur: WARNA_TIM.mundurGelap };
const PANGGUNG = { maju: '#12381F', mundur: '#431518' };
const SINAR = { jumlah: 12, lebar: 0.16, warna: '#FFE9A0' };
const JUDUL: GayaTulisan = {};
const NOMOR: GayaTulisan = { tebal: 0 };
const KOIN: GayaTulisan = { huruf: 'teks', tebal: 2.5 };

const tegak = () => RENDER_25.H >= RENDER_25.W;
/**
 * A share of the screen's width, capped at 128: an upright 720 gives 106.56, a wide 1280 just
 * reaches 128.
 */
const lebarKolom = () => Math.min((tegak() ? 0.148 : 0.1) * RENDER_25.W, 128);
/** The steps stand close together; their names need a gap to be read as three. Who stands alone has the stage's width. */
const lebarNama = (jumlah: number) => (jumlah > 1 ? lebarKolom() - 8 : 3 * lebarKolom());

function teksJudul({ hasil }: PodiumTim, alasan: string) {
  if (hasil === 'menang')
    return alasan === 'tembokFinis' ? 'TEMBOK FINIS JEBOL · TIM MAJU MENANG!' : 'TIM MAJU MENANG!';
  return alasan === 'zonaStart' ? 'KALAH · TIM MUNDUR MENANG!' : 'TEMBOK JEBOL · TIM MUNDUR MENANG!';
}

/** Paints its texts ahead, so that it opens without a stall. */
export function hangatkanPodium(podium: PodiumTim): void {
  for (const tim of DAFTAR_TIM) {
    for (const { nama, koin } of podium[tim]) {
      // Size, colour, style and width are those that `gambarNama` draws with. Change them in both
      // places, or the work done ahead is for a text that nobody draws.
      siapkanTeks(nama, 16, PUTIH, TEKS_TIPIS, lebarNama(podium[tim].length));
      siapkanTeks(teksKoin(koin), 14, MUDA_TIM[tim], KOIN, 0);
    }
  }
}

function gambarJuara(ctx: Ctx, { nama, av, peringkat }: PeringkatPodium, tim: Tim, x: number, y: number) {
  const r = peringkat === 1 ? 30 : 24;
  // The centre is lifted by the radius, so the avatar's circle ends 4 above the step whatever its
  // size.
  gambarAvatarCache(ctx, nama, av, x, y - 4 - r, r, 4, WARNA_TIM[tim]);
  if (peringkat === 1) gambarSpriteTinggi(ctx, MAHKOTA, x, y - 4 - 2 * r - 12, 32);
}

function gambarNama(ctx: Ctx, { nama, koin }: PeringkatPodium, tim: Tim, x: number, dasar: number, jumlah: number) {
  gambarTeksCache(ctx, nama, x, dasar + 18, 16, PUTIH, TEKS_TIPIS, lebarNama(jumlah));
  gambarTeksCache(ctx, teksKoin(koin), x, dasar + 38, 14, MUDA_TIM[tim], KOIN);
}

function gambarTempat(ctx: Ctx, juara: PeringkatPodium, tim: Tim, x: number, dasar: number, naik: number) {
  const c = lebarKolom();
  const balok = sprite(BALOK[juara.peringkat - 1]);
  if (balok) {
    const s = c / balok.w;
    const h = balok.h * s;
    const kiri = x - balok.info.pivot[0] * s;
    // At `naik` 0 the step lies one whole height too low, at 1 its pivot stands on `dasar`. The
    // outBack curve runs past 1 for a moment, which lifts it a little too high before it settles.
    const atas = dasar + h * (1 - naik) - balok.info.pivot[1] * s;
    const puncak = ambilTitik(balok.id, 'atas');
    // A box: its corner, and its size.
    const panel = balok.info.titik?.panel?.flat();
    const xNomor = panel ? kiri + (panel[0] + panel[2] / 2) * s : x;
    const yNomor = atas + (panel ? (panel[1] + 0.22 * panel[3]) * s : 0.388 * h);
    const ukuran = Math.min(30, panel ? 0.38 * panel[3] * s : 0.152 * h);
    ctx.drawImage(balok.bmp, kiri, atas, c, h);
    gambarTeksCache(ctx, String(juara.peringkat), xNomor, yNomor, ukuran, WARNA_TIM.garis, NOMOR);
    gambarJuara(ctx, juara, tim, puncak ? kiri + puncak[0] * s : x, atas + (puncak?.[1] ?? 0) * s);
  } else gambarJuara(ctx, juara, tim, x, dasar - c * naik);
}

function gambarTim(ctx: Ctx, podium: PodiumTim, nomor: number, yJudul: number) {
  const { W, H } = RENDER_25;
  const tim = DAFTAR_TIM[nomor];
  const c = lebarKolom();
  const x = (0.25 + 0.5 * nomor) * W;
  const dasar = (tegak() ? 0.555 : 0.74) * H;
  // The larger value is the lower one on the screen: the stage wants 1.3 columns and 140 above the
  // floor, but may not climb into the heading. On 720 x 1280 with the heading at 217.6 that is
  // max(431.9, 291.6).
  const y = Math.max(dasar - 1.3 * c - 140, yJudul + 74);
  // `hasil` is told from the side of `maju`. For any other result than 'menang' both comparisons
  // are false for `mundur`, and false === false makes it the winner.
  const menang = (podium.hasil === 'menang') === (tim === 'maju');
  // A stage for each team, so that the frozen traffic does not show between the steps.
  gambarKotakBulat(
    ctx,
    x - 1.5 * c - 14,
    y,
    3 * c + 28,
    dasar + 60 - y,
    22,
    PANGGUNG[tim],
    menang ? 5 : 3,
    menang ? WARNA_TIM.emas : WARNA_TIM[tim],
  );
  if (menang) gambarSinar(ctx, SINAR, x, dasar - 1.3 * c - 24, 1.1 * c, 0.8 * podium.t, 0.4);
  gambarKotakBulat(ctx, x - 1.5 * c, y - 17, 3 * c, 34, 17, GELAP[tim], 2.5);
  gambarTeksCache(ctx, NAMA_TIM[tim], x, y, 20);
  if (!podium[tim].length) {
    ctx.save();
    // Multiplied, not set, so that the text still follows the fade of the whole podium.
    ctx.globalAlpha *= 0.8;
    gambarTeksCache(ctx, 'belum ada gift', x, dasar - c, 16, PUTIH, TEKS);
    ctx.restore();
  }
  for (let i = 0; i < URUT_PERINGKAT_PODIUM.length; i++) {
    // Column `i` gives the delay as well as the place. The first column of the first team rises
    // from 0.7 to 1.3 s; `i` = 2 of the second team from 1.1 to 1.7 s.
    const naik = EASING.outBack(jepitSatu((podium.t - TUNDA - 0.15 * i - 0.1 * nomor) / 0.6));
    for (const juara of podium[tim]) {
      if (juara.peringkat !== URUT_PERINGKAT_PODIUM[i]) continue;
      const xTempat = x + (i - 1) * (c + 4);
      gambarTempat(ctx, juara, tim, xTempat, dasar, naik);
      gambarNama(ctx, juara, tim, xTempat, dasar, podium[tim].length);
    }
  }
}

export function buatPodiumTim({ panggung, bunyi }: KonteksPoles, alasan: () => string) {
  let tampil: PodiumTim | null = null;

  function gambarIsi(ctx: Ctx) {
    if (!tampil) return;
    const { W, H } = RENDER_25;
    const target = cariKotakWidget('wintarget');
    // A target widget in the top 30% pushes the headings down; one that stands lower is ignored.
    const bawahTarget = target && target.y < 0.3 * H ? target.y + target.h + (tegak() ? 64 : 52) : 0;
    const y = Math.max((tegak() ? 0.17 : 0.11) * H, bawahTarget);
    const warna = MUDA_TIM[tampil.hasil === 'menang' ? 'maju' : 'mundur'];
    const judul = teksJudul(tampil, alasan());
    gambarTeksCache(ctx, judul, W / 2, y - (tegak() ? 56 : 44), tegak() ? 40 : 32, warna, JUDUL, 0.9 * W);
    gambarTeksCache(ctx, 'PODIUM PER TIM', W / 2, y, tegak() ? 46 : 38, WARNA_TIM.emas);
    gambarTeksCache(ctx, 'pemberi gift terbanyak ronde ini', W / 2, y + 34, 17, PUTIH, TEKS);
    for (let i = 0; i < DAFTAR_TIM.length; i++) gambarTim(ctx, tampil, i, y);
  }

  return {
    /** Every frame, drawn or not: the page HUD has to come back. */
    perbarui() {
      const podium = panggung.podiumKini();
      const berisi = podium && podium.t >= TUNDA && podium.maju.length + podium.mundur.length > 0;
      const baru = berisi && letakElemen('podium').on ? podium : null;
      // Compares shown with hidden, so the mark changes at the switch and not in each frame.
      if (!baru !== !tampil) tandaiPodiumTim(baru !== null);
      tampil = baru;
      // The flag lives on the podium itself, so hiding and showing the element again does not
      // repeat the sound.
      if (!baru || baru.bunyi) return;
      baru.bunyi = true;
      bunyi('tnJuara');
    },
    gambar(ctx: Ctx) {
      if (!tampil) return;
      const masuk = EASING.outCubic(jepitSatu((tampil.t - TUNDA) / 0.5));
      // The lower of two ramps: in over 0.5 s after the delay, out over the last 0.5 s of the
      // podium's time.
      const alfa = Math.min(masuk, jepitSatu((panggung.lamaPodium() - tampil.t) / 0.5));
      ctx.save();
      // The veil covers the screen wherever the podium was moved.
      ctx.globalAlpha = 0.72 * alfa;
      ctx.fillStyle = '#0E1440';
      ctx.fillRect(0, 0, RENDER_25.W, RENDER_25.H);
      ctx.globalAlpha = alfa;
      terapkanElemenBaru(ctx, 'podium', 0.5, 0.5, gambarIsi);
      ctx.restore();
    },
  };
}

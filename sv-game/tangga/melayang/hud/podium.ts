/*
 * Runs the result screen between rounds: a shaded head with the outcome, both teams' podiums, and
 * a foot with the countdown to the next round. gambarPodiumM notices a new podium object in the
 * state, stores it in M.podiumM with its start time and carry-over line, and from then on derives
 * age and opacity from that record. pekatPodium offers the same opacity to layers that must give
 * way to the podium.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { ingat } from '../../../runtime/kanvas/hafalan';
import { isiPanggung } from '../../../runtime/kanvas/panggung';
import { fmtJam } from '../../../shared/tangga/dorong';
import { DAFTAR_SISI, type PerSisi, timDariSisi } from '../../../shared/tangga/sisi';
import { PALET } from '../../gaya';
import { type Gradasi, gambarPelat, gradienBulat, gradienTegak, masukKe, PELAT_PEKAT } from '../../hud/pelat';
import { NAMA_SISI, PUTIH } from '../../hud/teks';
import type { PodiumRondeM } from '../../inti/tipe';
import { keadaanTangga as S } from '../../keadaan';
import { type Ctx, isiJalur, jalurLingkaran } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias } from '../../seni/teks';
import { LEBAR, TINGGI } from '../../tetapan';
import type { BannerTangga } from '../../tipe-visual';
import { keadaanMelayang as M } from '../keadaan';
import { gambarPodiumTim, Y_ALAS_PODIUM } from './podium-tim';

const POSISI_HITUNG_HASIL_Y = 0.69;
const X_TENGAH = LEBAR / 2;
const Y_NAUNGAN = 0.22 * TINGGI;
const NAUNGAN: Gradasi = ['rgba(16,8,30,0)', [0.12, 'rgba(16,8,30,.58)'], 'rgba(16,8,30,.72)'];
const NAUNGAN_JUDUL: Gradasi = ['rgba(16,8,30,.82)', [0.62, 'rgba(16,8,30,.62)'], 'rgba(16,8,30,0)'];
const HASIL = {
  menang: { teks: 'MENANG · WIN +1', warna: PALET.emas },
  kalah: { teks: 'KALAH · WIN −1', warna: '#9149C8' },
};

const PIL_HASIL: OpsiTeksHias = { tebal: 5 };
const JUDUL: OpsiTeksHias = { tebal: 9 };
const KETERANGAN: OpsiTeksHias = { huruf: 'teks', tebal: 4, maksW: 680 };
const PIL_RONDE: OpsiTeksHias = { tebal: 6 };

const teksRonde = ingat((detik: number) => `Ronde berikut ${detik}`);

/**
 * Sides with half a second or less left over are not mentioned: 12 for NAIK and 0.3 for TURUN
 * names NAIK alone.
 */
function teksBawa(bawa: PerSisi): string {
  const bagian = DAFTAR_SISI.filter((sisi) => bawa[sisi] > 0.5).map(
    (sisi) => `${NAMA_SISI[sisi]} ${fmtJam(bawa[sisi], 'atas')}`,
  );
  return bagian.length > 0 ? `sisa MENGUASAI ${bagian.join(' · ')} lanjut di ronde berikut` : '';
}

/** The podium that is up, since when, and its line about carried domination. */
export interface PodiumTampil {
  podium: PodiumRondeM;
  mulai: number;
  bawa: string;
}

/** The last round's podium, for as long as its result shows. */
const podiumTampil = (): PodiumRondeM | null => (S.rayakan > 0 && S.podium?.tim ? S.podium : null);

/**
 * The product of a fade-in over the first 0.3 and a fade-out that ends when 0.05 of the pause is
 * left. Halfway through both, 0.15 after the start with 0.2 remaining, the result is 0.25.
 */
function pekat(waktu: number): number {
  // Until gambarPodiumM has taken up the current podium, the record is empty or belongs to an
  // earlier round, whose start time would give a wrong opacity.
  if (!M.podiumM || M.podiumM.podium !== S.podium) return 0;
  return jepitSatu((waktu - M.podiumM.mulai) / 0.3) * jepitSatu((S.rayakan - 0.05) / 0.3);
}

/** How far a podium with rows has come in, 0 to 1: what it would lie on makes way. */
export const pekatPodium = (waktu: number): number => (podiumTampil()?.tiga.length ? pekat(waktu) : 0);

/**
 * The banner stops counting 0.2 before its end, so the podium begins to fade in while the banner
 * is on its way out.
 */
const bannerHasil = ({ jenis, teks, t, dur }: BannerTangga) =>
  jenis === 'besar' && (teks === 'MENANG!' || teks === 'KALAH!') && dur - t > 0.2;

function gambarKepala(ctx: Ctx, { jenis }: PodiumRondeM) {
  ctx.fillStyle = gradienTegak(NAUNGAN, Y_NAUNGAN, TINGGI);
  isiPanggung(ctx, Y_NAUNGAN);
  // A circle of radius 1 becomes a flat ellipse, 330 px to each side and 99 px up and down. The
  // restore has to come before the pill and the titles, which are placed in screen pixels.
  masukKe(ctx, X_TENGAH, Y_ALAS_PODIUM - 370, 330);
  ctx.scale(1, 0.3);
  jalurLingkaran(ctx, 0, 0, 1);
  isiJalur(ctx, gradienBulat(NAUNGAN_JUDUL));
  ctx.restore();
  gambarPelat(ctx, X_TENGAH - 112, Y_ALAS_PODIUM - 412, 224, 36, 18, HASIL[jenis].warna, 4);
  teksHias(ctx, HASIL[jenis].teks, X_TENGAH, Y_ALAS_PODIUM - 393, 22, PUTIH, PIL_HASIL);
  teksHias(ctx, 'PODIUM PER TIM', X_TENGAH, Y_ALAS_PODIUM - 347, 46, PALET.emasTerang, JUDUL);
  teksHias(ctx, 'pemberi gift terbanyak ronde ini', X_TENGAH, Y_ALAS_PODIUM - 309, 19, PUTIH, KETERANGAN);
}

function gambarKaki(ctx: Ctx, bawa: string) {
  const atas = POSISI_HITUNG_HASIL_Y * TINGGI;
  // Below the names.
  teksHias(ctx, bawa, X_TENGAH, Y_ALAS_PODIUM + 46, 17, '#BFEFFF', KETERANGAN);
  gambarPelat(ctx, X_TENGAH - 150, atas, 300, 50, 25, PELAT_PEKAT, 3, PALET.emasTerang);
  // Rounded up, so 4.2 left reads 5 and the last second reads 1.
  teksHias(ctx, teksRonde(Math.max(1, Math.ceil(S.rayakan))), X_TENGAH, atas + 26, 28, PUTIH, PIL_RONDE);
}

/** Each team's three best senders during the result pause, once the result's banner has had its moment. */
export function gambarPodiumM(ctx: Ctx, waktu: number, bunyikan: (cue: string) => void): boolean {
  const podium = podiumTampil();
  if (!podium) return false;
  const berisi = podium.tiga.length > 0;
  // Compared by identity: each new podium object starts its own fade, line and sound exactly once.
  if (M.podiumM?.podium !== podium) {
    // The podium waits for the result banner, but no longer than until 0.9 of the pause remains,
    // or a long banner could use up its time. An empty podium has only the foot to show and does
    // not wait.
    if (berisi && S.rayakan > 0.9 && S.banner.some(bannerHasil)) return false;
    M.podiumM = { podium, mulai: waktu, bawa: teksBawa(podium.kuasaiBawa) };
    if (berisi) bunyikan('tgPodium');
  }
  const umur = waktu - M.podiumM.mulai;
  const alfa = pekat(waktu);
  // In its first frame the podium has age 0 and opacity 0. It already counts as up, so the answer
  // is true although nothing is painted.
  if (alfa < 0.01) return true;
  masukKe(ctx, 0, 0, 1, alfa);
  if (berisi) {
    gambarKepala(ctx, podium);
    for (const sisi of DAFTAR_SISI) gambarPodiumTim(ctx, sisi, podium.tim[timDariSisi(sisi)], umur, waktu);
  }
  gambarKaki(ctx, M.podiumM.bawa);
  ctx.restore();
  return true;
}

/*
 * Draws one team's half of the result podium: a ribbon with the team's title and up to three
 * blocks that grow out of a common baseline, each with a label, coins, a name and an avatar.
 * gambarPodiumTim walks the columns and hands each filled place to gambarTempat, which works out
 * all positions from the age of the podium. Nothing about the animation is stored, so the same age
 * gives the same blocks; only the confetti is random.
 */
import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { ingatUntuk } from '../../../runtime/kanvas/hafalan';
import { fmtAngka } from '../../../shared/angka';
import type { PodiumPendukung } from '../../../shared/aturan/penonton';
import { URUT_PODIUM } from '../../../shared/tangga/pendukung';
import type { Sisi } from '../../../shared/tangga/sisi';
import type { SpriteTangga } from '../../aset/atlas';
import { ambilSprite } from '../../aset/pemuat';
import { PALET } from '../../gaya';
import { gambarPelat, masukKe } from '../../hud/pelat';
import { dibatasi, PUTIH, potongNama } from '../../hud/teks';
import { keadaanTangga as S } from '../../keadaan';
import { partikel } from '../../partikel/kolam';
import { acakAntara, acakVisual } from '../../seni/acak';
import { type Ctx, isiJalur, jalurLingkaran } from '../../seni/kanvas';
import { gambarSpriteTangga, type OpsiSprite, titikJangkar } from '../../seni/sprite';
import { type OpsiTeksHias, teksHias } from '../../seni/teks';
import { LEBAR, TINGGI } from '../../tetapan';
import { gambarChipAvatar } from '../avatar';

const POSISI_PODIUM_Y = 0.64;
export const Y_ALAS_PODIUM = POSISI_PODIUM_Y * TINGGI;
const SKALA_PODIUM = 0.62;
const X_PODIUM_TIM = { naik: 0, turun: LEBAR / 2 };
/**
 * The middles of the three columns, counted from the left edge of the team's half. URUT_PODIUM
 * says which place stands in which column, so the two must have the same length.
 */
const X_BLOK_PODIUM = [62, 180, 298];
const WARNA_PODIUM = {
  naik: { pita: '#0E8FB0', tepi: '#FAC55A', teks: '#FFF6EA', cakram: PALET.naikTerang },
  turun: { pita: '#9149C8', tepi: '#5C2A86', teks: '#FFF6EA', cakram: '#B266FF' },
};
const JUDUL_TIM = { naik: 'TIM NAIK', turun: 'TIM TURUN' };
/** By place, the first first. */
const TEMPAT = [
  { blok: 'podium.1', label: '#1', avatar: 70 },
  { blok: 'podium.2', label: '#2', avatar: 58 },
  { blok: 'podium.3', label: '#3', avatar: 58 },
];
const WARNA_KONFETI_JUARA = [PALET.emasTerang, PALET.naikTerang, '#FF8FB1'];

const PITA: OpsiTeksHias = { tebal: 4 };
const LABEL: OpsiTeksHias = { tebal: 3 };
const NAMA: OpsiTeksHias = { huruf: 'teks', tebal: 4, maksW: 106 };
const KOSONG: OpsiTeksHias = { huruf: 'teks', tebal: 4, maksW: 170 };
const PANEL: OpsiTeksHias = { huruf: 'teks', tebal: 0, bayang: false };
const MAHKOTA: OpsiSprite = { skala: 44 / 256, jangkar: 'alasTengah' };

const teksBaris = ingatUntuk(({ nama, koin }: PodiumPendukung, _: null) => {
  const pendek = potongNama(nama, 9);
  return { nama: pendek, koin: `${fmtAngka(koin)} koin` };
});

/** How far something has come that starts `tunda` after third place's turn; the first place's turn is last. */
const muncul = (umur: number, tempat: number, tunda: number, lama: number) =>
  EASING.outBack(jepitSatu((umur - tunda - 0.1 * (2 - tempat)) / lama));

// The next two draw about a block's top left corner; their boxes are in the block's pixels.

function gambarLabel(ctx: Ctx, [x0, y0, x1, y1]: readonly number[], skala: number, sisi: Sisi, tempat: number) {
  const { pita, tepi, teks } = WARNA_PODIUM[sisi];
  gambarPelat(ctx, x0 * skala, y0 * skala, (x1 - x0) * skala, (y1 - y0) * skala, 4, pita, 1.5, tepi);
  teksHias(ctx, TEMPAT[tempat].label, ((x0 + x1) / 2) * skala, ((y0 + y1) / 2) * skala, 12, teks, LABEL);
}

/** The name stands under the block, where it has room to be read. */
function gambarPanel(
  ctx: Ctx,
  [x0, y0, x1, y1]: readonly number[],
  skala: number,
  baris: PodiumPendukung,
  alas: number,
) {
  const { nama, koin } = teksBaris(baris, null);
  const x = ((x0 + x1) / 2) * skala;
  teksHias(ctx, koin, x, ((y0 + y1) / 2) * skala, 17, PALET.garis, dibatasi(PANEL, (x1 - x0) * skala - 6));
  teksHias(ctx, nama, x, alas + 17, 21, PUTIH, NAMA);
}

/** About the avatar's middle. */
function gambarJuara(ctx: Ctx, sisi: Sisi, { nama, av }: PodiumPendukung, tempat: number, waktu: number) {
  // Three discs lie on one another: a dark one 5 px wider than the avatar all round, a coloured
  // one 3 px wider, then the picture. That leaves a 2 px outline around a 3 px ring.
  const ukuran = TEMPAT[tempat].avatar;
  jalurLingkaran(ctx, 0, 0, ukuran / 2 + 5);
  isiJalur(ctx, PALET.garis);
  jalurLingkaran(ctx, 0, 0, ukuran / 2 + 3);
  isiJalur(ctx, tempat === 0 ? PALET.emas : WARNA_PODIUM[sisi].cakram);
  gambarChipAvatar(ctx, nama, av || S.roster[nama]?.av, 0, 0, ukuran, PUTIH);
  if (tempat > 0) return;
  // The crown's options are one shared object whose angle is set right before each drawing. It
  // sways by 0.06 radians to either side.
  MAHKOTA.sudut = 0.06 * Math.sin(2 * waktu);
  gambarSpriteTangga(ctx, 'dunia.ui.mahkota', 0, 2 - ukuran / 2, MAHKOTA);
}

/**
 * Called once a frame, and about three calls in ten throw a star, so the amount follows the frame
 * rate: at 60 frames a second some 18 stars.
 */
function taburKonfeti(x: number, y: number) {
  if (acakVisual() >= 0.3) return;
  // biome-ignore format: a line for each group
  partikel({
    x: x + acakAntara(-20, 20), y, layar: true, vx: acakAntara(-80, 80), vy: acakAntara(-300, -180), ay: 500,
    j: 'bintang', umur: 1, u: 4, w: WARNA_KONFETI_JUARA[Math.floor(acakVisual() * WARNA_KONFETI_JUARA.length)],
  });
}

/** The part of a rising block that is still under the baseline stays hidden. */
function gambarBlok(ctx: Ctx, { bmp, w, h }: SpriteTangga, skala: number, naik: number) {
  // The easing overshoots, so naik can pass 1 for a moment; the cap keeps the source rectangle
  // inside the bitmap. At 0.5 the upper half of the picture is drawn at half the height, which
  // cuts the block off at the baseline and does not squash it.
  const tampak = Math.min(1, naik);
  ctx.drawImage(bmp, 0, 0, bmp.width, bmp.height * tampak, 0, 0, w * skala, h * skala * tampak);
}

function gambarTempat(ctx: Ctx, sisi: Sisi, baris: PodiumPendukung, kolom: number, umur: number, waktu: number) {
  const tempat = URUT_PODIUM[kolom];
  const blok = ambilSprite(TEMPAT[tempat].blok);
  // Third place grows from 0.05 to 0.35 after the start, second from 0.15, first from 0.25 to
  // 0.55. The avatar below uses the same stagger with a later start, so the winner's pops up from
  // 0.4 to 0.75, when his block is nearly up.
  const naik = muncul(umur, tempat, 0.05, 0.3);
  // Without its sprite the whole place is left out, name and avatar too, because every position
  // below is derived from the block.
  if (!blok || naik < 0.001) return;
  const skala = (blok.logis ?? 0.43) * SKALA_PODIUM;
  const x = X_PODIUM_TIM[sisi] + X_BLOK_PODIUM[kolom];
  const kiri = x - (blok.w * skala) / 2;
  // The top edge climbs while the baseline stays put. The unclipped naik is used here, so the
  // overshoot lifts the block slightly before it settles.
  const atas = Y_ALAS_PODIUM - blok.h * skala * naik;
  const { data } = blok.info;
  masukKe(ctx, kiri, atas);
  gambarBlok(ctx, blok, skala, naik);
  // The label's box is in block pixels measured from the top. It appears once its lower edge has
  // risen above the baseline: a box that ends at 80 on a block 200 high waits until naik passes
  // 0.4.
  if (data?.pita && data.pita[3] < blok.h * naik) gambarLabel(ctx, data.pita, skala, sisi, tempat);
  // The last argument is the distance from the block's top to the baseline, so the name stays at a
  // fixed height on the screen while the block still moves.
  if (data?.panel && naik > 0.7) gambarPanel(ctx, data.panel, skala, baris, blok.h * skala * naik);
  ctx.restore();

  const pijak = blok.titik.pijak ? titikJangkar(blok, 'pijak') : null;
  // The avatar's middle lies half its size and 6 px above the foothold, 41 px for the winner. A
  // block without a foothold takes a point 30 block pixels below its top, in the middle of the
  // column.
  const y = atas + (pijak ? pijak[1] : 30) * skala - TEMPAT[tempat].avatar / 2 - 6;
  masukKe(ctx, pijak ? kiri + pijak[0] * skala : x, y, muncul(umur, tempat, 0.2, 0.35));
  gambarJuara(ctx, sisi, baris, tempat, waktu);
  ctx.restore();
  if (tempat === 0 && umur < 2) taburKonfeti(x, atas - 40);
}

/** A team's half of the screen: its ribbon, and its places, which rise from the third to the first. */
export function gambarPodiumTim(ctx: Ctx, sisi: Sisi, baris: readonly PodiumPendukung[], umur: number, waktu: number) {
  const tengah = X_PODIUM_TIM[sisi] + LEBAR / 4;
  gambarPelat(ctx, tengah - 92, Y_ALAS_PODIUM - 274, 184, 30, 15, WARNA_PODIUM[sisi].pita, 3);
  teksHias(ctx, JUDUL_TIM[sisi], tengah, Y_ALAS_PODIUM - 259, 19, WARNA_PODIUM[sisi].teks, PITA);
  if (baris.length === 0) teksHias(ctx, 'belum ada pemberi gift', tengah, Y_ALAS_PODIUM - 120, 15, PUTIH, KOSONG);
  // The row is looked up by place, not by column. A team with a single sender therefore shows just
  // the first block, in its usual column and with its usual delay, and the other columns stay
  // empty.
  for (let kolom = 0; kolom < URUT_PODIUM.length; kolom++) {
    const satu = baris[URUT_PODIUM[kolom]];
    if (satu) gambarTempat(ctx, sisi, satu, kolom, umur, waktu);
  }
}

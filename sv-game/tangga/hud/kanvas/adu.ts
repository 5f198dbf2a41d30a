/*
 * Draws the tug of war between the two sides' rates. `gambarBarAdu` decides whether and where the
 * bar shows and moves the origin to its middle; the helpers then draw around that point. The split
 * and the moving fills follow the smoothed `lajuVis`, while the written numbers come from `laju`
 * and `tangki`. Nothing here changes the game's state.
 */
import { campur } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { jepit } from '../../../shared/bersih/saring';
import { DAFTAR_SISI, type Sisi } from '../../../shared/tangga/sisi';
import { PALET } from '../../gaya';
import { ruangAtas } from '../../kamera/layar';
import { konteksTangga, presetKualitas, keadaanTangga as S } from '../../keadaan';
import { angkaHias } from '../../seni/angka';
import { type Ctx, garisi, isiJalur, jalurKotakBulatTangga, jalurPoligon, SEPUTARAN } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias, ukurTeksTangga } from '../../seni/teks';
import { LEBAR, TINGGI } from '../../tetapan';
import { GRADASI_SISI, gambarKilap, gambarPelat, gradienTegak, jalurChevron, masukKe } from '../pelat';
import { yBarAdu } from '../tata';
import { arahSisi, NAMA_SISI, PUTIH, rataSisi, TANDA_SISI, TEKS_MAKS, teksLaju, WARNA_TEKS_SISI } from '../teks';
import { yBarisChip } from './pita';

// The bar is drawn about its middle.

const [LEBAR_BAR, TINGGI_BAR] = [310, 36];
/**
 * Both are negative. `KIRI * arah` is thus the outer end of a side: -155 for NAIK and 155 for
 * TURUN.
 */
const [KIRI, ATAS] = [-LEBAR_BAR / 2, -TINGGI_BAR / 2];
const CHEVRON = 6;
/** At the summit the host stands lower, and the bar under his feet would cross a small card's face. */
const Y_TERBAWAH = 0.595;
const JUDUL = 'ADU KUAT! ';
const EMAS_PUCAT = [PUTIH, PALET.emasTerang];
// biome-ignore format: a shape
const WAJIK = [[0, -14], [14, 0], [0, 14], [-14, 0]];
// biome-ignore format: a shape
const KILAU_WAJIK = [[0, -9], [5, -4], [0, 0], [-5, -4]];

const rupaSisa = (sisi: Sisi) => ({
  awalan: TANDA_SISI[sisi],
  akhiran: ' tersisa',
  px: 20,
  warna: WARNA_TEKS_SISI[sisi],
});
const RUPA_SISA = { naik: rupaSisa('naik'), turun: rupaSisa('turun') };
const SISA = rataSisi({ maksW: LEBAR_BAR / 2 });
const LAJU = rataSisi({ maksW: 0.34 * LEBAR_BAR });
const BAGIAN: OpsiTeksHias = { align: 'left' };

/**
 * Memoised, because the same side and lead recur over many frames.
 */
const teksUnggul = hafalkan((sisi: Sisi, n: number) => `${NAMA_SISI[sisi]} unggul +${n}/dtk`, TEKS_MAKS);

/**
 * NAIK's share of the width. Rates of 30 and 10 give 0.75, which puts the split at -155 + 310 *
 * 0.75 = 77.5. Without any rate the split rests in the middle, and the limits keep a sliver for
 * each side even while a duel makes it sway by 0.07.
 */
function porsiNaik(): number {
  const jumlah = S.lajuVis.naik + S.lajuVis.turun;
  const goyang = S.adu.on ? 0.07 * Math.sin((SEPUTARAN / 1.8) * S.now) : 0;
  return jepit((jumlah > 0.01 ? S.lajuVis.naik / jumlah : 0.5) + goyang, 0.04, 0.96);
}

function gambarDorongan(ctx: Ctx, sisi: Sisi, belah: number, waktu: number) {
  const laju = S.lajuVis[sisi];
  if (laju <= 0.01) return;
  const arah = arahSisi(sisi);
  const ujung = KIRI * arah;
  ctx.fillStyle = gradienTegak(GRADASI_SISI[sisi], ATAS, -ATAS);
  // For TURUN the width is negative, from 155 back to the split, which `fillRect` accepts.
  ctx.fillRect(ujung, ATAS, belah - ujung, TINGGI_BAR);
  // The arrows run faster with the rate, up to a rate of 100. Their phases lie a sixth apart, and
  // `% 1` sends each one back to the outer end once it reaches the split.
  const maju = waktu * (0.6 + 1.6 * Math.min(1, laju / 100));
  ctx.beginPath();
  for (let i = 0; i < CHEVRON; i++) jalurChevron(ctx, campur(ujung, belah, (maju + i / CHEVRON) % 1), 0, 9, arah);
  garisi(ctx, 4, 'rgba(255,255,255,.38)');
}

function gambarBilah(ctx: Ctx, waktu: number) {
  const belah = KIRI + LEBAR_BAR * porsiNaik();
  gambarPelat(ctx, KIRI, ATAS, LEBAR_BAR, TINGGI_BAR, -ATAS, '#2A1830');
  ctx.save();
  // Clips to the path that `gambarPelat` leaves behind, so no other path may be started in
  // between.
  ctx.clip();
  for (const sisi of DAFTAR_SISI) gambarDorongan(ctx, sisi, belah, waktu);
  gambarKilap(ctx, KIRI + 10, ATAS + 4, LEBAR_BAR - 20, 9);
  ctx.restore();
  // The arrows have replaced the path, so the outline is laid anew. It comes after `restore`, as
  // the clip would cut off its outer half.
  jalurKotakBulatTangga(ctx, KIRI, ATAS, LEBAR_BAR, TINGGI_BAR, -ATAS);
  garisi(ctx, 5);

  // In a duel the diamond pulses from its radius of 14 up to 17.
  masukKe(ctx, belah, 0, S.adu.on ? 1 + (3 / 14) * Math.abs(Math.sin(18 * waktu)) : 1);
  jalurPoligon(ctx, WAJIK);
  isiJalur(ctx, S.adu.on ? PUTIH : PALET.emas, 4);
  jalurPoligon(ctx, KILAU_WAJIK);
  isiJalur(ctx, S.adu.on ? PALET.emasTerang : 'rgba(255,255,255,.7)');
  ctx.restore();
}

function gambarAngkaSisi(ctx: Ctx, sisi: Sisi, ringkas: boolean) {
  const arah = arahSisi(sisi);
  // The small deduction keeps a rounding error from adding a step: 3.0000001 still reads 3, while
  // 3.2 reads 4.
  const sisa = Math.ceil(S.tangki[sisi] - 1e-6);
  if (sisa > 0 && !ringkas) angkaHias(ctx, sisa, KIRI * arah, 17 - ATAS, RUPA_SISA[sisi], SISA[sisi]);
  if (S.laju[sisi] > 0.05)
    teksHias(ctx, teksLaju(Math.round(S.laju[sisi])), (KIRI + 12) * arah, 0, 21, PUTIH, LAJU[sisi]);
}

function gambarJudul(ctx: Ctx, waktu: number) {
  const selisih = Math.abs(S.laju.naik - S.laju.turun);
  const unggul = S.laju.naik > S.laju.turun ? 'naik' : 'turun';
  // From 0.5 on, the lead rounds to at least 1, so '+0/dtk' is never written.
  const seri = selisih < 0.5;
  const keadaan = seri ? 'SERI · saling tarik' : teksUnggul(unggul, Math.round(selisih));
  const lebarJudul = ukurTeksTangga(JUDUL, 23);
  const lebar = lebarJudul + ukurTeksTangga(keadaan, 23);
  const denyut = presetKualitas().hiasHud ? 1 + 0.05 * Math.abs(Math.sin(7 * waktu)) : 1;
  // Shrinks a title wider than 330 to fit: 440 gives a scale of 0.75. Both parts are written from
  // the left, starting at half their joint width, so that together they are centred.
  masukKe(ctx, 0, ATAS - 24, Math.min(1, 330 / lebar) * denyut);
  teksHias(ctx, JUDUL, -lebar / 2, 0, 23, EMAS_PUCAT, BAGIAN);
  teksHias(ctx, keadaan, lebarJudul - lebar / 2, 0, 23, seri ? PALET.emasTerang : WARNA_TEKS_SISI[unggul], BAGIAN);
  ctx.restore();
}

/**
 * The two sides' rates as a tug of war. Its place is that of a big splash card's face, so it gives way to one:
 * altogether outside a duel, and in a duel to a bare bar above the chips. In a cutscene and in the result nobody pulls.
 */
export function gambarBarAdu(ctx: Ctx, waktu: number) {
  const { on, kuat } = S.adu;
  // In a duel the bar fades out until `besarA` is 0.5 and then in again. `ringkas` changes at that
  // very value, so the jump to the other place and layout happens unseen. Outside a duel it just
  // fades as the big card arrives.
  const tampak = (on ? Math.abs(1 - 2 * S.besarA) : 1 - S.besarA) * (1 - S.sinemaV.bar);
  if (S.meterA < 0.02 || tampak < 0.02 || S.rayakan > 0 || !konteksTangga.ov.tarik) return;
  const ringkas = on && S.besarA > 0.5;
  const getar = on && presetKualitas().hiasHud ? 1.2 * Math.sin(50 * waktu) * (1 + kuat) : 0;
  const y = on ? yBarAdu() : Math.min(yBarAdu(), Y_TERBAWAH * TINGGI + ruangAtas() / 2);
  // The shaking is added to the place only, so the split and the numbers move as one.
  masukKe(ctx, LEBAR / 2, (ringkas ? yBarisChip(0) - 30 : y) + getar, 1, S.meterA * tampak);
  if (on && !ringkas) gambarPelat(ctx, KIRI - 18, ATAS - 48, LEBAR_BAR + 36, TINGGI_BAR + 94, 22, PALET.pelat, 5);
  gambarBilah(ctx, waktu);
  for (const sisi of DAFTAR_SISI) gambarAngkaSisi(ctx, sisi, ringkas);
  if (on) gambarJudul(ctx, waktu);
  ctx.restore();
}

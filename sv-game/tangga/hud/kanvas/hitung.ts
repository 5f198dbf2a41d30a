import { campur } from '../../../runtime/kanvas/easing';
import { isiPanggung } from '../../../runtime/kanvas/panggung';
import { jepit } from '../../../shared/bersih/saring';
import { PALET } from '../../gaya';
import { ruangAtas, titikKakiLayar } from '../../kamera/layar';
import { keadaanTangga as S } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { hurufTangga } from '../../seni/teks';
import { LEBAR, TINGGI } from '../../tetapan';
import { EMAS_TEKS, gradienTegak, masukKe } from '../pelat';
import { BARIS_KOIN, yBarisKoin } from '../tata';
import { PUTIH, teksBulat } from '../teks';

/** A numeral's height as a share of its font's size. */
const TINGGI_ANGKA = 0.82;
/** Numerals are set in this size and scaled, so that a changing size builds no fonts. */
const UKURAN_DASAR = 200;
/** What melayang's duel, which stands on the host's head, takes from the count. */
const RUANG_PIL_ADU = 44;
const MERAH = ['#FFC2BC', PALET.turunTerang, PALET.turunTua];

/** The size is chosen once for each count, so that the numeral does not tremble with the camera. */
function ukuranAngka(ruang: number, angka: number): number {
  const ukuran = S.ukuranHitung;
  const mau = jepit(ruang / TINGGI_ANGKA, 140, 260);
  if (angka !== ukuran.angka || Math.abs(mau - ukuran.kini) > 30) {
    ukuran.tuju = Math.round(mau / 10) * 10;
    ukuran.angka = angka;
  }
  ukuran.kini = campur(ukuran.kini || ukuran.tuju, ukuran.tuju, 0.2);
  return ukuran.kini;
}

function tulisAngka(ctx: Ctx, teks: string, akhir: boolean) {
  ctx.font = hurufTangga('judul', UKURAN_DASAR);
  ctx.textAlign = 'center';
  ctx.textBaseline = 'alphabetic';
  ctx.lineJoin = 'round';
  ctx.strokeStyle = PALET.garis;
  ctx.lineWidth = 0.2 * UKURAN_DASAR;
  ctx.strokeText(teks, 0, 0.05 * UKURAN_DASAR);
  ctx.strokeText(teks, 0, 0);
  ctx.strokeStyle = PUTIH;
  ctx.lineWidth = 0.09 * UKURAN_DASAR;
  ctx.strokeText(teks, 0, 0);
  ctx.fillStyle = gradienTegak(akhir ? MERAH : EMAS_TEKS, -0.72 * UKURAN_DASAR, 0);
  ctx.fillText(teks, 0, 0);
}

/** The summit's countdown, between the boxes and the host's head. The last counts are red and tint the screen. */
export function gambarHitung(ctx: Ctx) {
  const { aktif, angka, pulsa } = S.hitung;
  // In a cutscene the count rests, and the numeral would stand on the face of who has come.
  const tampak = 1 - S.sinemaV.bar;
  if (!aktif || tampak < 0.02) {
    S.ukuranHitung.kini = 0;
    return;
  }
  const akhir = angka <= S.A.lambatAkhir;
  if (akhir && pulsa > 0) {
    masukKe(ctx, 0, 0, 1, 0.28 * pulsa);
    ctx.fillStyle = PALET.turun;
    isiPanggung(ctx);
    ctx.restore();
  }
  // Above what a vehicle lifts him by, but not above his hops.
  const terangkat = Math.max(0, S.vis.by - S.vis.y - S.vis.tinggiUdara);
  const pil = S.adu.on && S.versi === 'melayang' ? RUANG_PIL_ADU : 0;
  const alas = Math.min(0.52 * TINGGI + ruangAtas() / 2, titikKakiLayar().y - (104 + terangkat) * S.zoom - 20 - pil);
  const ruang = alas - (S.barisKoin ? yBarisKoin() + BARIS_KOIN.tinggi : 0.272 * TINGGI + ruangAtas());
  const px = ukuranAngka(ruang, angka);
  const denyut = Math.min(1 + pulsa ** 2 * (akhir ? 0.3 : 0.2), Math.max(1, (ruang + 14) / (TINGGI_ANGKA * px)));
  masukKe(ctx, LEBAR / 2, alas, (denyut * px) / UKURAN_DASAR, tampak);
  tulisAngka(ctx, teksBulat(angka), akhir);
  ctx.restore();
}

import { campur, EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { jepit } from '../../../shared/bersih/saring';
import { DAFTAR_SISI } from '../../../shared/tangga/sisi';
import { PALET } from '../../gaya';
import { titikBadanLayar } from '../../kamera/layar';
import { keadaanTangga as S } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias, ukurTeksTangga } from '../../seni/teks';
import { LEBAR } from '../../tetapan';
import type { AngkaMelayang } from '../../tipe-visual';
import { masukKe } from '../pelat';
import { arahSisi, PUTIH } from '../teks';
import { jumlahChip, yBarisChip } from './pita';

const UKURAN = 40;
const JARAK_BARIS = 42;
/** From the host's middle to a number's near end, at zoom 1. */
const JARAK_HOST = 62;
const LEBAR_MAKS = 200;
/** The whole screen, or what lies between the two columns of chips. */
const RUANG = { lapang: { skala: 1, kiri: 8, kanan: LEBAR - 8 }, sempit: { skala: 0.75, kiri: 176, kanan: 468 } };
const WARNA = { naik: [PUTIH, PALET.naikTeks, PALET.naikTerang], turun: [PUTIH, PALET.turunTeks, PALET.turunTerang] };
const OPSI: OpsiTeksHias = { maksW: LEBAR_MAKS };

/** A number that grows is set back to the age 0.1 at most, so its age tells how long ago that was. */
const skalaAngka = ({ t, pop }: AngkaMelayang) =>
  EASING.outBackKuat(jepitSatu(t / 0.16)) * (1 + 0.35 * pop * jepitSatu(1 - (t - 0.1) / 0.22));

/** `chip` are those beside it: it stays below their waiting marks. */
function gambarAngka(ctx: Ctx, angka: AngkaMelayang, chip: number) {
  const { teks, sisi, t, dur, slotY } = angka;
  const badan = titikBadanLayar();
  const { skala, kiri, kanan } = chip > 1 ? RUANG.sempit : RUANG.lapang;
  const separuh = (skala * Math.min(LEBAR_MAKS, ukurTeksTangga(teks, UKURAN))) / 2;
  const x = jepit(badan.x - arahSisi(sisi) * (JARAK_HOST * S.zoom + separuh), kiri + separuh, kanan - separuh);
  const alami = badan.y + 56 - slotY - 26 * EASING.outCubic(t / dur);
  const y = chip > 1 ? Math.max(alami, yBarisChip(chip)) : alami;
  masukKe(ctx, x, y, skala * skalaAngka(angka), (dur - t) / 0.2);
  teksHias(ctx, teks, 0, 0, UKURAN, WARNA[sisi], OPSI);
  ctx.restore();
}

/**
 * The steps of the last hits beside the host: NAIK's on his left, TURUN's on his right, the older ones higher. Beside
 * a column of chips only the newest shows, smaller.
 */
export function gambarLapisHud(ctx: Ctx) {
  for (const sisi of DAFTAR_SISI) {
    const chip = jumlahChip(sisi);
    let baris = 0;
    for (let i = S.angka.length - 1; i >= 0 && !(chip > 1 && baris > 0); i--) {
      const angka = S.angka[i];
      if (angka.sisi !== sisi) continue;
      angka.slotY = campur(angka.slotY, JARAK_BARIS * baris++, 0.3);
      gambarAngka(ctx, angka, chip);
    }
  }
}

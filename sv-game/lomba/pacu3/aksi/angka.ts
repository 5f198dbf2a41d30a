import { cabutJika } from '../../mesin/cabut';
import {
  angkaBertabrakanLomba,
  barisAngkaLomba,
  dalamPitaAngkaLomba,
  pasangAngkaLomba,
  tinggiAngkaLomba,
} from '../../mesin/hud/angka';
import { spandukTampil } from '../../mesin/hud/spanduk';
import type { Titik } from '../../mesin/pentas';
import { LEBAR_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import type { AngkaMelayang, OpsiAngkaPacu3, ZonaAngka } from '../keadaan';
import type { PentasPacu3 } from '../pentas';
import { ANGKA_HITUNG_PACU3, KOTAK_SPANDUK_PACU3 } from '../tetapan';

// Keeps the floating numbers clear of shouts, the banner and the countdown.

type Kotak = Omit<ZonaAngka, 'sampai'>;

const ZONA_MAKS = 12;
/** Half the width that a number is taken to have. */
const SETENGAH_ANGKA = 70;
const KOLOM_LAIN = 400;
const TUNDA = { detik: 0.4, kali: 2 };
const SPANDUK: Kotak = { x: LEBAR_PANGGUNG_LOMBA / 2, ...KOTAK_SPANDUK_PACU3 };
const HITUNG_MUNDUR: Kotak = { x: ANGKA_HITUNG_PACU3.x, y: ANGKA_HITUNG_PACU3.y, w: 180, h: 160 };
/** The finer steps up and down that a number tries when it has to give way. */
const GESER_HALUS = Array.from({ length: 10 }, (_, i) => [-18 * (i + 1), 18 * (i + 1)]).flat();

const menutupi = (kotak: Kotak, x: number, y: number, px: number) =>
  Math.abs(kotak.x - x) < kotak.w / 2 + SETENGAH_ANGKA && Math.abs(kotak.y - y) < (kotak.h + px) / 2;

const tertutup = (angka: AngkaMelayang, kotak: Kotak) => menutupi(kotak, angka.x, tinggiAngkaLomba(angka), angka.px);

function kotakTerlarang(pentas: PentasPacu3): Kotak[] {
  const { halang, now, fase, hitungV } = pentas.keadaan;
  const kotak: Kotak[] = halang.filter(({ sampai }) => sampai > now);
  if (spandukTampil(pentas)) kotak.push(SPANDUK);
  if (fase === 'akhir' && hitungV && hitungV.n > 3) kotak.push(HITUNG_MUNDUR);
  return kotak;
}

/** A free spot near the wanted one; `diri` is the number that is to move there, if it shows already. */
function cariTempatAngkaPacu3(pentas: PentasPacu3, x: number, y: number, px: number, diri?: AngkaMelayang) {
  const terlarang = kotakTerlarang(pentas);
  const diKeduaKolom = (baris: number[]) => [x, KOLOM_LAIN].flatMap((kolom) => baris.map((y) => ({ x: kolom, y })));
  const bebas = (calon: Titik) =>
    dalamPitaAngkaLomba(pentas, calon.y) &&
    !angkaBertabrakanLomba(pentas, calon.x, calon.y, px, diri) &&
    !terlarang.some((kotak) => menutupi(kotak, calon.x, calon.y, px));
  const tempat = diKeduaKolom(barisAngkaLomba(y, px)).find(bebas);
  return tempat ?? (diri && diKeduaKolom(GESER_HALUS.map((dy) => y + dy)).find(bebas));
}

/** Raises a number. Without room it waits twice, and then takes the wanted place from those that are there. */
export function munculAngkaPacu3(pentas: PentasPacu3, teks: string, warna: string, opsi: OpsiAngkaPacu3 = {}) {
  const { keadaan, rupa } = pentas;
  const { x = rupa.hud.angka.x, y = rupa.hud.angka.y, px = 34, dur = 1.1, lewati, tunda = 0, ...kena } = opsi;
  const tempat = cariTempatAngkaPacu3(pentas, x, y, px);
  if (!tempat && lewati) return;
  const paksa = !tempat && tunda >= TUNDA.kali;
  if (paksa) cabutJika(keadaan.angka, tertutup, { x, y, w: 2 * SETENGAH_ANGKA, h: px });
  if (tempat || paksa) pasangAngkaLomba(pentas, { teks, warna, x, y, ...tempat, t: 0, dur, px, ...kena });
  else keadaan.angkaTunda.push({ t: keadaan.now + TUNDA.detik, teks, warna, opsi: { ...opsi, tunda: tunda + 1 } });
}

function singkirkan(pentas: PentasPacu3, angka: AngkaMelayang) {
  const tinggi = tinggiAngkaLomba(angka);
  const tempat = cariTempatAngkaPacu3(pentas, angka.x, tinggi, angka.px, angka);
  if (!tempat) {
    angka.t = Math.max(angka.t, 0.75 * angka.dur);
    return;
  }
  angka.dari = { x: angka.x, y: tinggi, t: pentas.keadaan.now };
  angka.x = tempat.x;
  angka.y += tempat.y - tinggi;
}

/** Reserves a box round (x, y). The numbers under it move away, or else fade. */
export function halangiAngkaPacu3(pentas: PentasPacu3, x: number, y: number, w: number, h: number, lama = 0.9) {
  const { halang, angka, now } = pentas.keadaan;
  const zona = { x, y, w, h, sampai: now + lama };
  if (halang.push(zona) > ZONA_MAKS) halang.shift();
  for (const satu of angka) if (tertutup(satu, zona)) singkirkan(pentas, satu);
}

const sudahLewat = ({ sampai }: ZonaAngka, now: number) => sampai <= now;
const sudahTiba = ({ t }: { t: number }, now: number) => t <= now;

/** One step: frees the zones whose time is up, and lets waiting numbers try again. */
export function langkahTempatAngkaPacu3(pentas: PentasPacu3) {
  const { halang, angkaTunda, now } = pentas.keadaan;
  cabutJika(halang, sudahLewat, now);
  for (const { teks, warna, opsi } of cabutJika(angkaTunda, sudahTiba, now))
    munculAngkaPacu3(pentas, teks, warna, opsi);
}

import type { Sisi } from '../../shared/tangga/sisi';
import { keadaanTangga as S } from '../keadaan';
import { TABEL_GIFT } from '../tabel-gift';
import type { AngkaMelayang, EfekTangga } from '../tipe-visual';

const EFEK_MAKS = 6;
const ANGKA_MAKS = 3;
const UMUR_ANGKA = 1.45;
/** A number younger than this takes a further hit of its sender. */
const UMUR_GABUNG = 0.55;
const KUNCI_LIKE = 'like';

/** A short effect in the world; the oldest makes room for it. */
export function tambahEfek(jenis: EfekTangga['jenis'], x: number, y: number, warna: string, dur: number, r = 140) {
  if (S.efek.length >= EFEK_MAKS) S.efek.shift();
  S.efek.push({ jenis, x, y, w: warna, t: 0, dur, r });
}

const teksNilai = (sisi: Sisi, nilai: number) => `${sisi === 'naik' ? '+' : '−'}${nilai}`;

function gabungkan(angka: AngkaMelayang, nilai: number) {
  angka.nilai += nilai;
  angka.n++;
  angka.teks = teksNilai(angka.sisi, angka.nilai) + (angka.kunci === KUNCI_LIKE ? '' : ` ×${angka.n}`);
  angka.t = Math.min(angka.t, 0.1);
  angka.pop = 1;
}

/** The list is in the order of birth. */
function beriTempat(sisi: Sisi) {
  const sesisi = S.angka.filter((angka) => angka.sisi === sisi);
  if (sesisi.length < ANGKA_MAKS) return;
  for (const lama of sesisi.splice(0, sesisi.length - ANGKA_MAKS)) S.angka.splice(S.angka.indexOf(lama), 1);
  sesisi[0].t = Math.max(sesisi[0].t, sesisi[0].dur - 0.2);
}

/** Shows the steps of a hit beside the host. Quick hits of one sender and lane, or of one side's likes, add up. */
export function tambahAngka(nilai: number, sisi: Sisi, nama: string, akey: string) {
  const kunci = TABEL_GIFT[akey]?.like ? KUNCI_LIKE : `${nama}|${akey}`;
  const muda = S.angka.find((angka) => angka.kunci === kunci && angka.sisi === sisi && angka.t < UMUR_GABUNG);
  if (muda) return gabungkan(muda, nilai);
  beriTempat(sisi);
  const teks = teksNilai(sisi, nilai);
  S.angka.push({ teks, nilai, n: 1, sisi, kunci, t: 0, dur: UMUR_ANGKA, lahir: S.now, pop: 0, slotY: 0 });
}

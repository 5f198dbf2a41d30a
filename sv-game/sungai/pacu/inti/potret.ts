/*
 * Turns a running race into a plain snapshot and puts such a snapshot back into a race. Both
 * directions pass through the same cleaning, which rebuilds every part field by field, so the
 * writer yields just the shape that the reader takes. Restoring writes into the shared context in
 * a fixed order: rules, race state, supporters, coin totals, rhythm, and then the scenes and the
 * HUD.
 */
import {
  jepitNilai,
  jepitNilaiBulat,
  NAMA_MAKS,
  pilihDari,
  potongTeks,
  saringUrlHttps,
} from '../../../runtime/keadaan/jepit';
import { cleanAntreanAksi } from '../../../runtime/keadaan/saring-potret';
import { gabungSejenis, isiDari } from '../../../runtime/keadaan/templat';
import { adalahRekam, keDaftar, keRekam, type Rekam } from '../../../shared/bersih/saring';
import {
  type AturanPacu,
  adalahKindPacu,
  bersihkanAturanPacu,
  DAFTAR_SISI_PACU,
  type SisiPacu,
} from '../../../shared/pacu';
import { bersihkanAdu, bersihkanJendelaAdu } from '../../bersama/adu';
import { bersihkanAliran } from '../../bersama/aliran';
import { bersihkanPeringkat } from '../../bersama/peringkat';
import { salinKartu } from '../../bersama/salin-kartu';
import { keadaanAwal, sebarkanAturan, tampilkanAdu, tiapSisi, tulisWin } from './keadaan';
import { ANTRE_MAKS, type PotretSinema, seniSinema, WAKTU_SINEMA_PACU } from './sinema';
import type { DataHasilPacu, KeadaanLombaPacu, KonteksLomba } from './tipe';

const BARIS_MAKS = 500;
const keduaSisi = <T>(masuk: unknown, baca: (nilai: unknown) => T) => tiapSisi((g) => baca(keRekam(masuk)[g]));
const cacah = (nilai: unknown) => jepitNilaiBulat(nilai, 0, 0);
const koin = (nilai: unknown) => jepitNilai(nilai, 0, 0, 1e12);

/**
 * Gives null for an unknown phase or a round below 1, and the whole snapshot is then refused. The
 * field jeda is left out because pulihkanSinema derives it from the scene that shows.
 */
function bersihkanKeadaan(S: Rekam, s: AturanPacu): Omit<KeadaanLombaPacu, 'jeda'> | null {
  const fase = pilihDari(S.fase, ['siap', 'main', 'hasil'] as const, null);
  if (!fase || jepitNilaiBulat(S.ronde) < 1) return null;
  const { jeda: _, ...awal } = keadaanAwal(s, 0);
  // The named fields come after the general fill and replace it, as they need a fixed choice of
  // words or a cleaner of their own.
  return {
    ...isiDari(awal, S),
    fase,
    hasil: pilihDari(S.hasil, ['menang', 'kalah'] as const, '' as const),
    pemimpin: pilihDari(S.pemimpin, DAFTAR_SISI_PACU, '' as const),
    mvp: keduaSisi(S.mvp, bersihkanPeringkat),
    adu: bersihkanAdu(S.adu, DAFTAR_SISI_PACU),
    dataHasil: fase === 'hasil' ? salinKartu<DataHasilPacu>(S.dataHasil) : null,
  };
}

type BarisRegu = [nama: string, koin: number, av: string, urut: number];

function bersihkanRegu(masuk: unknown): BarisRegu[] {
  const regu = new Map<string, BarisRegu>();
  for (const [teks, total, av, urut] of keDaftar(masuk).map(keDaftar)) {
    const nama = potongTeks(teks, NAMA_MAKS);
    // The first row of a name counts, and rows beyond the limit are skipped.
    if (!nama || regu.has(nama) || regu.size === BARIS_MAKS) continue;
    regu.set(nama, [nama, koin(total), saringUrlHttps(av), Math.round(koin(urut))]);
  }
  // The writer lists supporters by rank, so the order of joining is brought back here: urut 7, 2,
  // 5 becomes 2, 5, 7. The restore adds them in this order and they get new numbers from it, which
  // settle ties for seats.
  return [...regu.values()].sort((a, b) => a[3] - b[3]);
}

const bersihkanIrama = (I: Rekam) => ({
  cepat: jepitNilai(I.cepat, 1, 0.5, 3),
  t: jepitNilai(I.t, 0, -1, 1e7),
  ketukan: jepitNilaiBulat(I.ketukan, -1, -1),
  dinilai: keDaftar(I.dinilai)
    .filter((k): k is number => Number.isSafeInteger(k) && Number(k) >= 0)
    .slice(-80),
  tenaga: jepitNilai(I.tenaga, 0, 0, 1),
  ...isiDari({ jalan: false, combo: 0, comboMaks: 0, sempurna: 0, pas: 0, meleset: 0 }, I),
});

/**
 * Keeps the last rows when there are too many. A name may occur twice; the later total wins once
 * the rows go into a map.
 */
const totalPerNama = (masuk: unknown) =>
  keDaftar(masuk)
    .map(keDaftar)
    .map(([nama, total]): [string, number] => [potongTeks(nama, NAMA_MAKS), koin(total)])
    .filter(([nama, total]) => nama !== '' && total > 0)
    .slice(-BARIS_MAKS);

const ENTRI_KOSONG = { kind: '', gaya: '', judul: '', nama: '', meter: 0, besar: false };

/**
 * Gives a list of one entry or none, so that flatMap drops the unusable ones.
 */
function bersihkanEntri(masuk: unknown): PotretSinema['tunggu'] {
  if (!adalahRekam(masuk)) return [];
  const jenis = pilihDari(masuk.jenis, ['dekat', 'kamera', 'splash', 'puncak'] as const, null);
  const entri = isiDari(ENTRI_KOSONG, masuk);
  if (!jenis || !entri.kind) return [];
  // The length is settled first because it is the upper bound for the time already shown, t.
  // Pictures and films are looked up anew from gaya instead of being read from the snapshot.
  const lama = jepitNilai(masuk.lama, 0, 0, WAKTU_SINEMA_PACU.videoMaks);
  return [
    {
      ...{ ...entri, ...seniSinema(entri.gaya), jenis, lama },
      tim: masuk.tim === 'kanan' ? 'kanan' : 'kiri',
      av: saringUrlHttps(masuk.av),
      n: Math.max(1, cacah(masuk.n)),
      per: totalPerNama(masuk.per),
      tunggu: jepitNilai(masuk.tunggu, 0, 0, 600),
      t: jepitNilai(masuk.t, 0, 0, lama),
    },
  ];
}

/**
 * Unusable entries fall out before the cut, so they take no place from good ones.
 */
const bersihkanSinema = ({ kini, tunggu, sejakPuncak }: Rekam): PotretSinema => ({
  kini: bersihkanEntri(kini)[0] ?? null,
  tunggu: keDaftar(tunggu).flatMap(bersihkanEntri).slice(0, ANTRE_MAKS),
  sejakPuncak: jepitNilai(sejakPuncak, 0, 0),
});

/** Null for what is no snapshot of a race. Of the rules only those count that `templat` has, with its types. */
function bersihkanPotretPacu(data: unknown, templat: AturanPacu) {
  if (!adalahRekam(data) || data.v !== 1 || !adalahRekam(templat)) return null;
  const S = bersihkanKeadaan(keRekam(data.S), templat);
  if (!S) return null;
  const panggil = keRekam(data.panggil);
  return {
    v: 1,
    S,
    aturan: gabungSejenis(data.aturan, templat),
    jendelaAdu: bersihkanJendelaAdu<SisiPacu>(data.jendelaAdu, DAFTAR_SISI_PACU),
    jamMain: jepitNilai(data.jamMain, 0, 0),
    aliran: keduaSisi(data.aliran, bersihkanAliran),
    tunda: cleanAntreanAksi(data.tunda, adalahKindPacu),
    panggil: { isi: keduaSisi(panggil.isi, koin), kali: keduaSisi(panggil.kali, cacah) },
    regu: keduaSisi(data.regu, bersihkanRegu),
    irama: bersihkanIrama(keRekam(data.irama)),
    kt: totalPerNama(data.kt),
    kartu: S.fase === 'hasil' ? salinKartu<DataHasilPacu>(data.kartu) : null,
    sinema: bersihkanSinema(keRekam(data.sinema)),
  };
}

export type PotretPacu = NonNullable<ReturnType<typeof bersihkanPotretPacu>>;

export function tulisPotretPacu(K: KonteksLomba, templat: AturanPacu): PotretPacu | null {
  const { S, s, jamMain, aliran, tunda, kartu, panggil, regu, irama } = K;
  // Maps and sets become lists here, since the cleaner reads lists. The seats come best first, so
  // beyond the limit it is the lowest ranked supporters who are left out.
  const isi = {
    ...{ v: 1, S, aturan: s, jendelaAdu: K.adu.jendela, jamMain, aliran, tunda, kartu },
    sinema: K.hud.sinema.potret(),
    panggil: { isi: tiapSisi(panggil.isi), kali: tiapSisi(panggil.kali) },
    regu: tiapSisi((g) => regu.kursi(g, BARIS_MAKS).map((p) => [p.nama, p.koin, p.av, p.urut])),
    irama: { ...irama.I, dinilai: [...irama.I.dinilai] },
    kt: [...K.kt].slice(-BARIS_MAKS),
  };
  return bersihkanPotretPacu(isi, templat);
}

/** Big moments go on where they were, and the river plays their scenes again. */
function pulihkanSinema({ S, hud, pentas }: KonteksLomba, sinema: PotretSinema) {
  hud.sinema.pulihkan(sinema);
  // The race state has no jeda of its own in a snapshot, so a peak that was showing holds the race
  // again only through this line.
  S.jeda = hud.sinema.jeda;
  // The scene that shows goes first, then those that wait, in their order.
  for (const { gaya = '', n, nama, per } of [sinema.kini ?? [], sinema.tunggu].flat()) {
    const pengirim = per.map(([satu, banyak]) => [satu, { n: banyak, ev: '' }]);
    pentas.ulang({ kind: gaya, n, names: nama ? [nama] : [], per: Object.fromEntries(pengirim) });
  }
}

/**
 * Needs a context whose supporter lists are still empty. Returns false before anything is written,
 * so a refused snapshot leaves the race as it was.
 */
export function pulihkanPotretPacu(K: KonteksLomba, data: unknown): boolean {
  const { S, s, panggil, hud } = K;
  const potret = bersihkanPotretPacu(data, s);
  if (!potret) return false;
  const { jamMain, aliran, tunda, kartu } = potret;
  // The rules are changed within the same record, since the context holds it as readonly. The
  // snapshot's values go over the present ones and the whole is cleaned again.
  Object.assign(s, bersihkanAturanPacu({ ...s, ...potret.aturan }));
  // Has to come before the scenes are restored: in the mode 'mati' it empties their queue.
  sebarkanAturan(K);
  Object.assign(S, potret.S);
  Object.assign(K, { jamMain, aliran, tunda, kartu });
  // Empties and refills the same array, so whoever holds it sees the restored window.
  K.adu.jendela.splice(0, Number.POSITIVE_INFINITY, ...potret.jendelaAdu);
  // Each supporter is created at level 1 with no coins and then raised to the stored total, which
  // reports a level gain for everyone above level 1. The flag marks these gains until the loop is
  // done.
  K.memulihkan = true;
  for (const g of DAFTAR_SISI_PACU) {
    panggil.pulihkan(g, potret.panggil.isi[g], potret.panggil.kali[g]);
    // tambah adds to what is there: a supporter who already had 200 coins would end at 700 with a
    // stored 500.
    for (const [nama, total, av] of potret.regu[g]) K.regu.tambah(g, nama, total, av);
  }
  K.memulihkan = false;
  for (const [nama, total] of potret.kt) {
    K.kt.set(nama, total);
    // Restored supporters may have fewer coins than their total from the service, so each name is
    // marked.
    K.ktBaru.add(nama);
  }
  Object.assign(K.irama.I, potret.irama, { dinilai: new Set(potret.irama.dinilai) });
  pulihkanSinema(K, potret.sinema);
  tulisWin(K, S.win);
  // While kartu is set the result still waits for the finish shot, so it is not shown here.
  if (!kartu && S.dataHasil) hud.hasil(S.dataHasil);
  tampilkanAdu(K);
  return true;
}

/*
 * Turns incoming messages of unknown shape into typed values for the widgets. Small field readers
 * are combined by `bentuk` into tables, and a table's `bersihkan` is what the other modules end up
 * calling. The `satisfies` clauses make the compiler hold the message tables against the shared
 * message types, while the exported types are derived from the readers, so a changed reader also
 * changes the type that the widgets see. The ladder alone has a check in front of its table, and
 * can be refused with null.
 */
import { angkaKetat } from '../../shared/angka';
import { bentuk, bulat, daftar, type Medan, pilihan, rekamBila, rekamDari, warnaHex } from '../../shared/bersih/bentuk';
import { adalahRekam, keDaftar } from '../../shared/bersih/saring';
import type { TabelDari } from '../../shared/live/pesan';
import { nyala } from '../../shared/roblox/medan';
import type * as Kirim from '../../shared/roblox/pesan';
import type { TanggaOverlayRoblox } from '../../shared/roblox/tipe';
import { angka, minimalSatu, nama, namaAtau, orang, pengirim, teksPolos, urlGambarAman } from '../bersama/medan';

// The messages of `shared/roblox/pesan.ts` as the widgets use them: a missing text is "", a missing number 0.

const kalimat = teksPolos(160);
const warna = warnaHex('');
/**
 * One reader serves the gifts of a ladder row and the gift of an effect, so a change here reaches
 * both.
 */
const gift = bentuk({ name: nama, img: urlGambarAman });

/** A list in which an entry's position is its place, so that none may be dropped. */
const menurutTempat =
  <T>(isi: Medan<T>): Medan<T[]> =>
  (masuk) =>
    keDaftar(masuk).slice(0, 3).map(isi);

// ---------------------------------------------------------------- the ladder

const barisTangga = daftar(
  rekamBila(
    bentuk({ id: nama, label: nama, ikon: nama, ket: kalimat, koin: angka, gifts: daftar(rekamBila(gift), 3) }),
  ),
  12,
);

const TANGGA = bentuk({
  maju: barisTangga,
  ganggu: barisTangga,
  kaki: rekamDari(bentuk({ maju: kalimat })),
  gratis: rekamDari(bentuk({ like: nyala, ikutNama: nyala })),
  // Null says that the message brought no list, and then `setTangga` in the widget does not call
  // `setKata`. An array is truthy even when it is empty, so it is still handed on.
  kataIkut: (masuk) => (Array.isArray(masuk) ? daftar(nama, 1)(masuk) : null),
} satisfies TabelDari<TanggaOverlayRoblox>);

export type Tangga = ReturnType<typeof TANGGA.bersihkan>;
export type BarisTangga = Tangga['maju'][number];

/**
 * Both sides must be arrays, but empty ones will do. On null the widget keeps the ladder it has,
 * whereas a cleaned ladder without rows would replace it.
 */
export const bacaTangga = (masuk: unknown): Tangga | null =>
  adalahRekam(masuk) && Array.isArray(masuk.maju) && Array.isArray(masuk.ganggu) ? TANGGA.bersihkan(masuk) : null;

// ---------------------------------------------------------------- pops

export const bacaEfek = bentuk({
  by: rekamDari(pengirim),
  jenis: pilihan(['maju', 'ganggu'], 'maju'),
  pecah: daftar(rekamBila(bentuk({ id: nama, n: minimalSatu })), 12),
  repeat: minimalSatu,
  koin: angka,
  gift: rekamDari(gift),
  label: kalimat,
} satisfies TabelDari<Kirim.EfekRoblox>).bersihkan;

export const bacaSorot = bentuk({
  by: rekamDari(pengirim),
  penerima: rekamDari(bentuk({ nama: namaAtau('Host'), roblox: nama, warna })),
  koin: angka,
  // A result of 0 or NaN is falsy and becomes 8 seconds. The bounds are applied later, when the
  // spotlight card starts its timer: 45 is held to 20 there. A sticky card starts no timer and
  // ignores this value.
  dtk: (masuk) => angkaKetat(masuk) || 8,
} satisfies TabelDari<Kirim.SorotGerobak>).bersihkan;

export type Efek = ReturnType<typeof bacaEfek>;
export type Sorot = ReturnType<typeof bacaSorot>;

// ---------------------------------------------------------------- boards

const duel = bentuk({
  menang: pilihan(['finis', 'waktu'], 'waktu'),
  batas: angka,
  // The plain `angka` reader gives 0 for a missing number. Null keeps a duel without a readable
  // time apart from one whose clock stands at 0.
  sisa: (masuk) => (Number.isFinite(angkaKetat(masuk)) ? angka(masuk) : null),
} satisfies TabelDari<NonNullable<Kirim.PapanLombaRoblox['duel']>>);

/**
 * An entry of `top` that cannot be read keeps its index, so the viewer in second place does not
 * move up to first.
 */
const streak = bentuk({
  top: menurutTempat(rekamBila(bentuk({ ...orang, v: angka }))),
  bertahan: rekamBila(bentuk({ nama, s: angka })),
} satisfies TabelDari<NonNullable<Kirim.PapanLombaRoblox['streak']>>);

export const bacaPapanLomba = bentuk({
  fase: pilihan(['', 'kumpul', 'lobi', 'hitung', 'lari', 'hasil'], ''),
  urut: daftar(rekamBila(bentuk({ ...orang, roblox: nama, m: angka, lv: minimalSatu, host: Boolean, warna })), 6),
  waktu: angka,
  panjang: angka,
  lobi: angka,
  peserta: angka,
  ronde: angka,
  tema: nama,
  lap: angka,
  streak: rekamBila(streak),
  tap: daftar(rekamBila(bentuk({ ...orang, n: angka })), 300),
  duel: rekamBila(duel),
} satisfies TabelDari<Kirim.PapanLombaRoblox>).bersihkan;

/**
 * Shared by the round board and the result, so that both clean these two numbers alike.
 */
const streakKiper = rekamDari(bentuk({ s: angka, r: angka }));

export const bacaPapanBabak = bentuk({
  fase: pilihan(['main', 'akhir'], 'main'),
  ronde: minimalSatu,
  ke: angka,
  // A missing value takes the fallback 0 of `bulat`, and `||` turns that into 20, just as it does
  // with a 0 that was sent; 12 stays 12. Users of `per` therefore do not meet 0.
  per: (masuk) => bulat(0, { min: 0, maks: 1000 })(masuk) || 20,
  skorHost: angka,
  skorPenonton: angka,
  giliran: rekamBila(bentuk({ ...orang, jenis: nama })),
  antre: daftar(rekamBila(bentuk({ ...orang, jenis: nama, n: minimalSatu })), 5),
  tunda: angka,
  raja: daftar(rekamBila(bentuk({ ...orang, gol: angka })), 5),
  streakKiper,
} satisfies TabelDari<Kirim.PapanBabak>).bersihkan;

export type PapanLomba = ReturnType<typeof bacaPapanLomba>;
export type Pelari = PapanLomba['urut'][number];
export type PapanBabak = ReturnType<typeof bacaPapanBabak>;

// ---------------------------------------------------------------- results

export const bacaHasil = bentuk({
  juara: menurutTempat(nama),
  foto: menurutTempat(rekamBila(bentuk({ ...orang, roblox: nama }))),
  ronde: angka,
  tema: nama,
  peserta: angka,
  menang: nama,
  skor: rekamBila(bentuk({ host: angka, penonton: angka })),
  /** The goals of each place. */
  hasil: menurutTempat((masuk) => angka(keDaftar(masuk)[1])),
  streakKiper,
  duel: Boolean,
  alasan: pilihan(['', 'waktu', 'finis'], ''),
} satisfies TabelDari<Kirim.HasilBabak>).bersihkan;

export type Hasil = ReturnType<typeof bacaHasil>;

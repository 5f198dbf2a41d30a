/*
 * Supplies what the melayang version does differently, as a set of hooks that rakitInti builds
 * into a core, and adds methods working on the same state. A gift is looked up in the catalogue by
 * its km, waits in its lane under that id, and gets its catalogue traits again when it launches
 * and when it becomes a flow. Closing a round stores the podium and the domination still left;
 * opening the next sets the roster's coins anew. Pushes carried over from the classic version
 * enter the same queues with their steps and seconds already fixed.
 */
import { NAMA_MAKS, pilihDari, potongTeks } from '../../runtime/keadaan/jepit';
import { isiDari } from '../../runtime/keadaan/templat';
import type { PodiumPendukung } from '../../shared/aturan/penonton';
import { adalahRekam, bulatkan, keRekam, type Rekam, saringReal } from '../../shared/bersih/saring';
import { LIKE_TANGGA } from '../../shared/tangga/aksi';
import { KOIN_MAKS_M, koinSahM, tanggaGiftM } from '../../shared/tangga/dorong';
import { kindMelayangAda, kindMelayangDariKoin, timSahM } from '../../shared/tangga/melayang';
import { type PerSisi, type Sisi, timDariSisi } from '../../shared/tangga/sisi';
import type { Tim } from '../../shared/tim';
import { type AksiLajurM, KATALOG_M, kindMelayangDariLajur } from '../lajur';
import { LANGKAH_DT } from '../tetapan';
import { antreanBaru, tambahAntreanUtuh } from './antrean';
import { nolPerSisi, TANPA_NAMA } from './keadaan-awal';
import { hitungKuasai, type KuasaiM } from './kuasai';
import { hitungTertunda } from './langkah';
import { cobaLuncur } from './luncur';
import { KUNCI_POTRET_LAMA } from './potret';
import { rakitInti } from './rakit';
import { catatRoster, jamRoster, pangkasRoster, podiumSekarang, setTim } from './roster';
import { type AksiDikenal, type BedaVersi, type Ruang, topBerlaku } from './ruang';
import { bacaDaftar, bacaPeta, hingga } from './saring-potret';
import type { GiftMasuk, HasilRondeTangga, IntiTangga, KeadaanInti, OpsiInti, PodiumRondeM } from './tipe';

/** A push that the classic version had not finished: `tangga` steps over `dur` seconds. */
export interface DorongLanjut {
  /**
   * Anything but 'turun' counts as 'naik'.
   */
  sisi?: string;
  tangga?: number;
  /**
   * Without a positive number the steps flow at the rules' highest rate.
   */
  dur?: number;
  km?: string;
  like?: boolean;
  koin?: number;
  nama?: string;
  av?: string;
  gratis?: boolean;
}

export interface IntiMelayang extends IntiTangga {
  /** False for a push without steps. */
  terimaLanjut(dorong: DorongLanjut): boolean;
  /** Who asks in every tick hands in a record of `kuasaiKosong` to be filled. */
  kuasai(keluar?: KuasaiM): KuasaiM;
  setTim(nama: unknown, tim: unknown, av?: unknown): { nama: string; baru: boolean } | null;
  podiumSekarang(): Record<Tim, PodiumPendukung[]>;
  tertundaSisi(): PerSisi;
}

const KUNCI_POTRET_M = [...KUNCI_POTRET_LAMA, 'roster', 'versi', 'podium', 'kuasaiBawa'] as const;

/** The id chooses lane and tier; the coins only set the steps. */
function kenali(S: KeadaanInti, gift: GiftMasuk): AksiDikenal | null {
  if (!kindMelayangAda(gift.km)) return null;
  const { km, lajur, sisi, vt, like, tingkat, sinema, kuasai, koin: harga } = KATALOG_M[gift.km];
  // Coins that come out as 0 give way to the catalogue price.
  const koin = like ? 0 : koinSahM(gift.koin) || harga;
  // kg is what the ranking counts, apart from the coins that set the steps. It falls back to those
  // coins when absent and keeps two decimals, so 12.5 stays 12.5.
  const kg = bulatkan(saringReal(gift.kg ?? koin, 0, KOIN_MAKS_M, koin), 2);
  // The entry queues under km and not under its lane, because kenaliEntri later looks the
  // catalogue up by that id.
  return {
    ...{ kind: lajur, kindAntre: km, akey: lajur, sisi, tier: vt, like, koin, nilai: like ? 0 : kg },
    unit: like ? S.A.likeTangga : tanggaGiftM(S.A, koin),
    bersinema: sinema,
    ciri: { km, tingkat, kuasai, kg, tp: timSahM(gift.tp) },
  };
}

/**
 * A stored id that the catalogue lacks becomes the lane's own one; an unknown lane yields an empty
 * string.
 */
function kindTersimpan(akey: string, kind: string): string {
  const milikLajur = kindMelayangDariLajur(akey);
  return milikLajur && kindMelayangAda(kind) ? kind : milikLajur;
}

function detikKuasai(S: KeadaanInti): PerSisi {
  const { naik, turun } = hitungKuasai(S);
  return { naik: bulatkan(naik, 1), turun: bulatkan(turun, 1) };
}

/**
 * Runs on the state as the round closes. The domination is copied into the podium and the result,
 * so neither shares a record with S.kuasaiBawa, which bukaRonde hands on.
 */
function tutupRonde(S: KeadaanInti, { hasil, ronde }: HasilRondeTangga): Partial<HasilRondeTangga> {
  const tim = podiumSekarang(S);
  const tiga = [...tim.maju, ...tim.mundur];
  // Leaves out the avatar, which only the podium kept in the state carries.
  const ringkas = ({ peringkat, nama, koin }: PodiumPendukung) => ({ peringkat, nama, koin });
  S.kuasaiBawa = detikKuasai(S);
  S.podium = { jenis: hasil, ronde, tiga, tim, kuasaiBawa: { ...S.kuasaiBawa }, t: S.now };
  return {
    versi: 'melayang',
    podium: tiga.map((baris) => ({ ...ringkas(baris), tim: baris.tim })),
    podiumTim: { maju: tim.maju.map(ringkas), mundur: tim.mundur.map(ringkas) },
    kuasaiBawa: { ...S.kuasaiBawa },
  };
}

function bacaPodium(isi: unknown): PodiumRondeM | null {
  if (!adalahRekam(isi)) return null;
  // The list in which a row stands decides its team, whatever the row itself says.
  const baca = (tim: Tim): PodiumPendukung[] =>
    bacaDaftar(keRekam(isi.tim)[tim], (baris) => ({
      ...{ ...isiDari({ peringkat: 1, nama: TANPA_NAMA, koin: 0 }, baris), tim },
      ...(typeof baris.av === 'string' && { av: baris.av }),
    }));
  const tim = { maju: baca('maju'), mundur: baca('mundur') };
  // tiga is joined anew from the two teams instead of being read, so the two can't disagree.
  return {
    ...isiDari({ ronde: 1, t: 0 }, isi),
    jenis: pilihDari(isi.jenis, ['kalah'] as const, 'menang' as const),
    ...{ tiga: [...tim.maju, ...tim.mundur], tim, kuasaiBawa: isiDari(nolPerSisi(), isi.kuasaiBawa) },
  };
}

/**
 * A member without a valid team yields null, for there is no default side to put them on.
 */
function bacaAnggota(isi: Rekam) {
  const tim = timSahM(isi.tim);
  return tim ? { tim, ...isiDari({ av: '', koin: 0, t: 0, g: -1, gabung: 0 }, isi) } : null;
}

const MELAYANG: BedaVersi = {
  versi: 'melayang',
  kunciPotret: KUNCI_POTRET_M,
  kenali,
  // Relies on entri.kind being a catalogue id; an unknown one would fail at the destructuring.
  kenaliEntri(akey, entri) {
    const { km, tingkat, kuasai } = KATALOG_M[entri.kind];
    return { kind: akey, km, tingkat, kuasai, lanjut: entri.sinema === 'lanjut' };
  },
  kindTersimpan,
  catatPengirim(S, { sisi, tp }, nama, { av }, koin) {
    const sumbangan = topBerlaku(S)[sisi][nama];
    // A free gift sets the time only when the sender has none yet, so it can't move the time of a
    // paid one. The sender's entry in the ranking must exist before this call.
    if (koin > 0 || sumbangan.t === undefined) sumbangan.t = jamRoster(S);
    catatRoster(S, nama, { sisi, tp, av, koin });
  },
  usaiTerima: pangkasRoster,
  // mulaiArus reads arus.kuasai right after this to announce a domination, so the traits must be
  // on the flow by then.
  lengkapiArus(arus, { km, tingkat, kuasai, lanjut, av }) {
    Object.assign(arus, { km, tingkat, kuasai, lanjut, av });
  },
  tutupRonde,
  bukaRonde(S) {
    const { naik, turun } = S.top;
    // Coins given while the result was showing already count for the new round, from both sides
    // together; who gave none starts at 0.
    for (const nama in S.roster) S.roster[nama].koin = (naik[nama]?.koin ?? 0) + (turun[nama]?.koin ?? 0);
    return { kuasai: S.kuasaiBawa };
  },
  status(S) {
    const { naik, turun } = detikKuasai(S);
    return { versi: 'melayang', kuasaiNaik: naik, kuasaiTurun: turun };
  },
  bacaPotret: (isi) => ({
    roster: bacaPeta(isi.roster, bacaAnggota),
    podium: bacaPodium(isi.podium),
    kuasaiBawa: isiDari(nolPerSisi(), isi.kuasaiBawa),
  }),
};

/** The side is sure; an id of the other side is chosen anew by the coins. */
function aksiLanjut({ km, like, koin }: DorongLanjut, sisi: Sisi): AksiLajurM {
  // A valid km on the right side wins even over like. For example, balonPeri with 10 coins on
  // turun becomes the turun action for 10 coins.
  const tim = timDariSisi(sisi);
  const menurutKoin = KATALOG_M[kindMelayangDariKoin(koin, tim)];
  if (kindMelayangAda(km)) return KATALOG_M[km].sisi === sisi ? KATALOG_M[km] : menurutKoin;
  return like ? KATALOG_M[LIKE_TANGGA[tim]] : menurutKoin;
}

/**
 * Takes the push past the gift path: its sender enters the roster without coins, and no ranking is
 * touched here.
 */
function terimaLanjut(ruang: Ruang, dorong: DorongLanjut): boolean {
  const { S } = ruang;
  const { tangga, dur: diberi } = keRekam(dorong);
  if (!hingga(tangga) || tangga <= 0) return false;
  const sisi = dorong.sisi === 'turun' ? 'turun' : 'naik';
  const { km, lajur, vt, like } = aksiLanjut(dorong, sisi);
  // Never shorter than one tick, however small the given time.
  const dur = Math.max(LANGKAH_DT, hingga(diberi) && diberi > 0 ? diberi : tangga / S.A.lajuMaks);
  const nama = potongTeks(dorong.nama, NAMA_MAKS) || TANPA_NAMA;
  const gratis = dorong.gratis === true;
  const av = potongTeks(dorong.av, 600);
  S.antre[lajur] ??= antreanBaru();
  // unit is 0 because the steps and seconds come with the push and are not worked out from coins.
  // The mark 'lanjut' makes luncur.ts skip the throw and the gift event.
  tambahAntreanUtuh(
    S.antre[lajur],
    { kind: km, koin: koinSahM(dorong.koin), unit: 0, tier: vt, like, gratis, sinema: 'lanjut', tangga, dur },
    nama,
    { n: 1, ev: gratis ? 'gratis-lanjut' : '', av },
  );
  // The steps are booked twice on purpose: as received, and as the carried part of that.
  S.akun[sisi === 'naik' ? 'terimaNaik' : 'terimaTurun'] += tangga;
  S.akun[sisi === 'naik' ? 'lanjutNaik' : 'lanjutTurun'] += tangga;
  catatRoster(S, nama, { sisi, av });
  pangkasRoster(S);
  // In a free lane the push leaves at once, otherwise it waits for its turn in the ticks.
  cobaLuncur(ruang, lajur);
  return true;
}

/** The rules of the melayang version: ten tiers a team, domination, a roster and a podium. */
export function buatIntiMelayang(opsi: OpsiInti = {}): IntiMelayang {
  const { inti, ruang } = rakitInti(MELAYANG, opsi);
  const { S } = ruang;
  // The type demands every method that IntiMelayang adds to IntiTangga, so one left out here fails
  // to compile.
  const tambahan: Omit<IntiMelayang, keyof IntiTangga> = {
    terimaLanjut: (dorong) => terimaLanjut(ruang, dorong),
    kuasai: (keluar) => hitungKuasai(S, keluar),
    setTim: (nama, tim, av) => setTim(S, nama, tim, av),
    podiumSekarang: () => podiumSekarang(S),
    // Fills a fresh record, so the caller never holds S.tangki, which each moving tick overwrites.
    tertundaSisi: () => hitungTertunda(S, nolPerSisi()),
  };
  // Extends the core in place: inti and the returned object are the same.
  return Object.assign(inti, tambahan);
}

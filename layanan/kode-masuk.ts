import { randomInt } from 'node:crypto';
import { buatJamMaju } from '../sv-game/shared/jam-maju';
import { GalatLayanan } from './galat';
import type { Gudang } from './gudang';
import { samaRahasia, sidik } from './kunci';
import { PENGUNJUNG_LOKAL } from './pengunjung';

/** The last code that one asker had sent to an e-mail address, and when codes went there. */
interface Kode {
  pengunjung: string;
  sidik: string;
  sampai: number;
  coba: number;
  dikirim: number[];
}

const UMUR_KODE_MS = 10 * 60_000;
const KODE_PER_MENIT = 6;
const COBA_MAKS = 5;
/** Codes that wait to be entered. */
const MENUNGGU_MAKS = { pengunjung: 20, semua: 500 };
/** Wrong codes before the first wait: of one asker, and of all other computers together for one address. */
const SALAH_BEBAS = { pengunjung: 10, email: 50 };
/** Each further wrong code doubles the wait. */
const TUNGGU_MS = { awal: 30_000, maks: 3600_000 };
const INGAT_SALAH_MS = 24 * 3600_000;
const INGAT_SALAH_MAKS = 10_000;

/** Counts wrong codes by a key, whichever code they were meant for. */
function buatRem(bebas: number, jam: () => number) {
  /** The one that failed longest ago stands first. */
  const salah = new Map<string, { banyak: number; pada: number }>();

  function ambil(kunci: string) {
    const isi = salah.get(kunci);
    return isi && jam() - isi.pada < INGAT_SALAH_MS ? isi : { banyak: 0, pada: 0 };
  }

  return {
    banyak: (kunci: string) => ambil(kunci).banyak,
    sisaMs(kunci: string) {
      const { banyak, pada } = ambil(kunci);
      return banyak < bebas ? 0 : pada + Math.min(TUNGGU_MS.maks, TUNGGU_MS.awal * 2 ** (banyak - bebas)) - jam();
    },
    catat(kunci: string) {
      const { banyak } = ambil(kunci);
      salah.delete(kunci);
      salah.set(kunci, { banyak: banyak + 1, pada: jam() });
      const [tertua] = salah.keys();
      if (salah.size > INGAT_SALAH_MAKS) salah.delete(tertua);
    },
  };
}

function galatTunggu(ms: number) {
  const cobaLagiDetik = Math.ceil(ms / 1000);
  const lama = cobaLagiDetik > 90 ? `${Math.ceil(cobaLagiDetik / 60)} menit` : `${cobaLagiDetik} detik`;
  const pesan = `Terlalu banyak percobaan. Coba lagi dalam ${lama}.`;
  return new GalatLayanan('terlalu_banyak_percobaan', { cobaLagiDetik, pesan });
}

/**
 * The six-digit codes that prove an e-mail address. A code belongs to whoever asked for it, so a stranger can neither
 * replace the owner's nor use up its tries. They are in the store: who looks for theirs must not notice a restart.
 */
export function buatKodeMasuk(gudang: Gudang) {
  const jam = buatJamMaju();
  const remPengunjung = buatRem(SALAH_BEBAS.pengunjung, jam);
  const remEmail = buatRem(SALAH_BEBAS.email, jam);
  const buangKedaluwarsa = () => gudang.hapusBila<Kode>('kode/', ({ sampai }) => sampai < Date.now());
  buangKedaluwarsa();

  /** A full list loses the oldest code of whoever has the most: strangers who fill it shut nobody else out. */
  function beriTempat() {
    const semua = gudang.daftar<Kode>('kode/');
    if (semua.length < MENUNGGU_MAKS.semua) return;
    const banyak = new Map<string, number>();
    for (const { pengunjung } of semua) banyak.set(pengunjung, (banyak.get(pengunjung) ?? 0) + 1);
    const [[terbanyak]] = [...banyak].sort(([, a], [, b]) => b - a);
    const korban = semua.find(({ pengunjung }) => pengunjung === terbanyak);
    gudang.hapusBila('kode/', (isi) => isi === korban);
  }

  function buat(email: string, pengunjung: string): string {
    buangKedaluwarsa();
    const kunci = `kode/${pengunjung}/${email}`;
    const kini = Date.now();
    const lama = gudang.ambil<Kode>(kunci);
    const dikirim = (lama?.dikirim ?? []).filter((pada) => pada <= kini && pada > kini - 60_000);
    const penuh = !lama && gudang.daftar(`kode/${pengunjung}/`).length >= MENUNGGU_MAKS.pengunjung;
    if (dikirim.length >= KODE_PER_MENIT || penuh) {
      throw new GalatLayanan('tunggu_sebentar', { cobaLagiDetik: 60 });
    }
    if (!lama) beriTempat();
    const kode = String(randomInt(1_000_000)).padStart(6, '0');
    const baru: Kode = {
      pengunjung,
      sidik: sidik(kode),
      sampai: kini + UMUR_KODE_MS,
      coba: 0,
      dikirim: [...dikirim, kini],
    };
    gudang.simpan(kunci, baru);
    return kode;
  }

  /** Uses the code up, or throws. */
  function pakai(email: string, tebakan: unknown, pengunjung: string) {
    const kunci = `kode/${pengunjung}/${email}`;
    const kini = Date.now();
    const jauh = pengunjung !== PENGUNJUNG_LOKAL;
    // What others got wrong is no reason to keep the owner out, who has the right one.
    const menebak = jauh && remPengunjung.banyak(pengunjung) >= COBA_MAKS;
    const tunggu = Math.max(remPengunjung.sisaMs(pengunjung), menebak ? remEmail.sisaMs(email) : 0);
    if (tunggu > 0) throw galatTunggu(tunggu);
    const isi = gudang.ambil<Kode>(kunci);
    if (!isi || isi.sampai < kini) throw new GalatLayanan('kode_kedaluwarsa');
    if (isi.coba >= COBA_MAKS) throw new GalatLayanan('terlalu_banyak_percobaan');
    if (typeof tebakan === 'string' && samaRahasia(sidik(tebakan), isi.sidik)) return gudang.hapus(kunci);
    remPengunjung.catat(pengunjung);
    if (jauh) remEmail.catat(email);
    gudang.simpan(kunci, { ...isi, coba: isi.coba + 1 });
    throw new GalatLayanan('kode_salah');
  }

  return { buat, pakai };
}

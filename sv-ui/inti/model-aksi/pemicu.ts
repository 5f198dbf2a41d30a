import { adalahRekam, ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { normalkanTeks } from '../dasar/angka';
import { gabungBerbagi } from '../dasar/banding';
import { cariGift } from '../katalog/gift';
import { angkaRentang } from '../overlay/dasar';
import type { Gift } from '../toko/keadaan';

// The triggers of an action: which live events start it.

const MODE_HITUNG_GIFT = {
  tiap: { label: 'Tiap gift = 1×', ket: 'Langsung per tekan: gift ×10 → 10×.' },
  n: { label: 'Setiap N gift', ket: 'Setiap N gift dari penonton yang sama = 1×.' },
  sekali: { label: 'Sekali per kiriman', ket: 'Sekali per kiriman, berapa pun combonya.' },
  penonton: {
    label: 'Sekali per penonton',
    ket: 'Sekali per penonton sepanjang live, berapa pun gift yang dikirimnya.',
  },
};

const IZIN_KOMENTAR = {
  semua: 'Semua penonton',
  follower: 'Follower',
  subscriber: 'Subscriber',
  moderator: 'Moderator',
  top: 'Top gifter (3 besar)',
};

/** What a target trigger counts, with the values that the editor suggests. */
const JENIS_TARGET = {
  like: { label: 'Like', satuan: 'like', saran: [1000, 5000, 10_000, 50_000], dihitung: 'total like' },
  koin: { label: 'Koin gift', satuan: 'koin', saran: [100, 500, 1000, 5000], dihitung: 'total koin gift' },
  gift: { label: 'Jumlah gift', satuan: 'gift', saran: [10, 50, 100, 500], dihitung: 'jumlah gift' },
  follow: { label: 'Follower baru', satuan: 'follower', saran: [10, 25, 50, 100], dihitung: 'follower baru' },
  share: { label: 'Share', satuan: 'share', saran: [5, 10, 25, 50], dihitung: 'jumlah share' },
  komentar: { label: 'Komentar', satuan: 'komentar', saran: [50, 100, 500, 1000], dihitung: 'jumlah komentar' },
  masuk: {
    label: 'Penonton masuk',
    satuan: 'penonton',
    saran: [50, 100, 500, 1000],
    dihitung: 'penonton yang masuk',
  },
  penonton: {
    label: 'Penonton serentak',
    satuan: 'penonton',
    saran: [50, 100, 200, 500],
    dihitung: 'penonton serentak',
  },
  langganan: { label: 'Langganan', satuan: 'langganan', saran: [1, 5, 10, 25], dihitung: 'langganan baru' },
  donasi: { label: 'Donasi', satuan: 'rupiah', saran: [50_000, 100_000, 500_000, 1_000_000], dihitung: 'total donasi' },
};

export type ModeHitungGift = keyof typeof MODE_HITUNG_GIFT;
export type IzinKomentar = keyof typeof IZIN_KOMENTAR;
export type JenisTarget = keyof typeof JENIS_TARGET;

type Sekali = {
  /** Once per viewer, unless it is exactly false. */
  once?: boolean;
};

interface IsiPemicu {
  gift: {
    /** Gift id or name. */
    gift?: string;
    giftName?: string;
    /** Coins of the gift when the trigger was made. */
    coin?: number;
    hitung?: ModeHitungGift;
    /** Gifts per run in mode "n". */
    n?: number;
  };
  komentar: {
    text?: string;
    /** "mengandung", "diawali"; anything else means equal. */
    match?: string;
    ignoreCase?: boolean;
    izin?: IzinKomentar;
  };
  like: { every?: number };
  follow: Sekali;
  share: Sekali;
  masuk: Sekali;
  langganan: Sekali;
  donasi: {
    /** A word that the message must hold, "" = any donation. */
    kode?: string;
    /** Rupiah per run, 0 = one run per donation. */
    minRp?: number;
  };
  timer: { menit?: number };
  target: { what?: JenisTarget; nilai?: number; ulang?: boolean };
  /** Only in older documents: a tier of the coin ladder by its index. */
  tingkat: { min?: number };
}

export type JenisPemicu = keyof IsiPemicu;

export type PemicuDari<T extends JenisPemicu> = {
  [J in T]: {
    id?: string;
    type: J;
    /** The type in older documents. */
    kind?: string;
  } & IsiPemicu[J];
}[T];

export type PemicuAksi = PemicuDari<JenisPemicu>;

/** What older and newer triggers have in common. */
type PemicuApaSaja = { type?: string; kind?: string; what?: unknown };

export const jenisPemicu = ({ type, kind }: PemicuApaSaja): string => type || kind || '';

/** What stands for the trigger in counters: its id, or its place in an old document that has none. */
export const idPemicu = (pemicu: PemicuAksi | null | undefined, ke: number): string => pemicu?.id || String(ke);

const pilihKunci = <T extends string, B>(tabel: Record<T, unknown>, nilai: unknown, bawaan: B): T | B =>
  ambilMilik(tabel, nilai) === undefined ? bawaan : (nilai as T);

export const jenisTarget = ({ what }: { what?: unknown }): JenisTarget => pilihKunci(JENIS_TARGET, what, 'like');

function bersihkanHitungGift(lama: PemicuDari<'gift'> & { combo?: unknown }) {
  const hitung = pilihKunci(MODE_HITUNG_GIFT, lama.hitung, undefined);
  if (hitung) return { hitung, n: angkaRentang(lama.n, 2, 9999, 5) };
  const combo = angkaRentang(lama.combo, 0, 9999, 0);
  return combo > 1 ? { hitung: 'n', n: combo } : { hitung: 'tiap', n: angkaRentang(lama.n, 2, 9999, 5) };
}

function medanBersih(pemicu: PemicuAksi): object {
  switch (pemicu.type) {
    case 'gift':
      return bersihkanHitungGift(pemicu);
    case 'komentar':
      return { izin: pilihKunci(IZIN_KOMENTAR, pemicu.izin, 'semua') };
    case 'timer':
      return { menit: angkaRentang(pemicu.menit, 1, 600, 10) };
    case 'target': {
      const nilai = angkaRentang(pemicu.nilai, 1, 1_000_000_000, 10_000);
      return { what: jenisTarget(pemicu), nilai, ulang: Boolean(pemicu.ulang) };
    }
    case 'langganan':
      return { once: pemicu.once !== false };
    default:
      return {};
  }
}

/** A stored trigger in today's form; the same object when it has it already. */
export function bersihkanPemicu(pemicu: PemicuAksi): PemicuAksi {
  const type = adalahRekam(pemicu) && jenisPemicu(pemicu);
  if (!type) return pemicu;
  const berjenis = { ...pemicu, type } as PemicuAksi;
  return gabungBerbagi(pemicu, { ...berjenis, ...medanBersih(berjenis) });
}

/** The gift of a gift trigger, from the gift list or as it was when the trigger was made. */
export function giftPemicu({ gift, giftName, coin }: PemicuDari<'gift'>): Pick<Gift, 'name' | 'coin'> | null {
  return cariGift(gift) ?? (giftName ? { name: giftName, coin: coin || 0 } : null);
}

export const likeTiapPemicu = ({ every }: PemicuDari<'like'>): number => Math.max(1, Number(every) || 100);

type AdaNamaGift = { name?: string; giftName?: string; gift?: string };

/** A gift's name as names are compared. */
export function namaGiftNormal(gift: string | AdaNamaGift | null | undefined): string {
  return normalkanTeks(adalahRekam(gift) ? gift.name || gift.giftName || gift.gift : gift);
}

// ---------------------------------------------------------------- paid or free

const PEMICU_BERBAYAR: readonly unknown[] = ['gift', 'donasi', 'langganan', 'tingkat'];
const TARGET_BERBAYAR: readonly unknown[] = ['koin', 'gift', 'donasi', 'langganan'];

/** Viewers pay for what this trigger starts. */
export function cekPemicuBerbayar(pemicu: PemicuApaSaja): boolean {
  const jenis = jenisPemicu(pemicu);
  return PEMICU_BERBAYAR.includes(jenis) || (jenis === 'target' && TARGET_BERBAYAR.includes(pemicu.what));
}

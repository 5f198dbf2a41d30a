import { koinDonasi } from '../../../sv-game/shared/aturan/papan-gift';
import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { koinDonasiMaks } from '../../aksi/cocok/donasi';
import { angkaAman, formatRupiah } from '../../inti/dasar/angka';
import { ubahDok } from '../../inti/dokumen';
import { angkaRentang } from '../../inti/overlay/dasar';

export const PLATFORM_DONASI = [
  { key: 'saweria', name: 'Saweria' },
  { key: 'trakteer', name: 'Trakteer' },
  { key: 'sociabuzz', name: 'SociaBuzz' },
] as const;
export type PlatformDonasi = (typeof PLATFORM_DONASI)[number]['key'];
export const NAMA_PLATFORM_DONASI: readonly string[] = PLATFORM_DONASI.map(({ name }) => name);

const MIN_EFEK_RP_BAWAAN = 1000;
export const RENTANG_DONASI_RP = { min: 1000, max: 10_000_000 } as const;
export const RENTANG_MAKS_JALAN = { min: 1, max: 1000 } as const;

export interface SetelanDonasi {
  /** Smaller donations are only read aloud. */
  minEffectRp: number;
  /** The most action runs of one donation. */
  maksJalan: number;
  alert: boolean;
  tts: boolean;
  filter: boolean;
  npc: boolean;
  /** Without its `token` a platform's donations count as unverified. */
  platforms: Record<PlatformDonasi, { on: boolean; token: string }>;
}

export function bersihkanSetelanDonasi(masuk: unknown): SetelanDonasi {
  const isi = keRekam(masuk);
  const bulat = (nilai: unknown, min: number, maks: number, bawaan: number) =>
    Math.round(angkaRentang(angkaAman(nilai) || undefined, min, maks, bawaan));
  function platform(key: PlatformDonasi) {
    const { on, token } = keRekam(keRekam(isi.platforms)[key]);
    return { on: on !== false, token: typeof token === 'string' ? token : '' };
  }
  return {
    minEffectRp: bulat(isi.minEffectRp, RENTANG_DONASI_RP.min, RENTANG_DONASI_RP.max, MIN_EFEK_RP_BAWAAN),
    maksJalan: bulat(isi.maksJalan, RENTANG_MAKS_JALAN.min, RENTANG_MAKS_JALAN.max, RENTANG_MAKS_JALAN.max),
    alert: isi.alert !== false,
    tts: isi.tts !== false,
    filter: isi.filter !== false,
    npc: isi.npc !== false,
    platforms: { saweria: platform('saweria'), trakteer: platform('trakteer'), sociabuzz: platform('sociabuzz') },
  };
}

/** Writes into the stored data, whose other keys stay as they are. */
export const ubahSetelanDonasi = <K extends keyof SetelanDonasi>(kunci: K, nilai: SetelanDonasi[K]): void =>
  ubahDok('donasi', (data) => ({ ...data, [kunci]: nilai }));

/** The rate of the streamer's own actions, which also have a cap. */
export const koinDariRupiah = (rp: unknown): number => Math.floor(Math.max(0, angkaAman(rp)) / 1000);
export const koinDonasiDibatasi = (rp: unknown): number => Math.min(koinDariRupiah(rp), koinDonasiMaks);

/** What a donation counts as in a game that has a rate of its own. */
export const koinDonasiGame = (rp: unknown, rpKoin: number | null): number =>
  rpKoin === null ? koinDonasiDibatasi(rp) : koinDonasi(rp, rpKoin);

/** A sample donation: Rp10.000, or as much as it takes to do something in the game. */
export const contohRp = ({ minEffectRp }: Pick<SetelanDonasi, 'minEffectRp'>, rpKoin: number): number =>
  Math.max(10_000, minEffectRp, rpKoin);

export const teksRp = (rp: unknown): string => formatRupiah(Math.max(0, Math.round(angkaAman(rp))));

export function denganTagar(kode: string): string {
  const teks = kode.trim();
  return !teks || teks.startsWith('#') ? teks : `#${teks}`;
}

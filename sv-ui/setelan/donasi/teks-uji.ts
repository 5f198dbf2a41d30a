/*
 * Puts a test donation into words: whether the amount can be sent, what it should do, and what
 * came of it. The functions are pure and take the settings, rate and tiers from the caller.
 * Forecast and result both count coins through koinDonasiGame, so they agree when given the same
 * rate.
 */
import { ambilMilik, keRekam } from '../../../sv-game/shared/bersih/saring';
import type { Jawaban } from '../../../sv-game/shared/live/jawaban';
import type { MasukMentah } from '../../../sv-game/shared/live/pesan';
import { TINGKAT_ROYALE_BAWAAN } from '../../../sv-game/shared/royale';
import { koinDonasiMaks } from '../../aksi/cocok/donasi';
import { angkaAman, formatAngka, formatRupiah } from '../../inti/dasar/angka';
import { batasTingkatKosong } from '../../inti/dokumen/tangga-koin';
import type { ProfilRoyale } from '../../inti/toko/keadaan';
import { koinDariRupiah, koinDonasiGame, RENTANG_DONASI_RP, type SetelanDonasi } from './setelan';

/**
 * Keyed by the `fx` of the answer; a value not listed here is shown as it came.
 */
const LABEL_EFEK_DONASI: Readonly<Record<string, string>> = {
  aksi: 'menjalankan aksi berpemicu Donasi',
  'alert saja': 'bacaan saja',
  'tanpa efek': 'tanpa efek di game',
};

const LABEL_EFEK_ROYALE: Readonly<Record<string, string>> = {
  medkit: 'Suntikan medis',
  armor: 'Kiriman rompi',
  weapon: 'Senjata legendaris',
  airdrop: 'Airdrop',
  heli: 'Helikopter serbu',
  nuke: 'Nuklir',
};

/**
 * `min` is in coins, not rupiah, and `tier` counts from 1.
 */
interface TierRoyale {
  tier: number;
  fx: string;
  min: number;
}

export function daftarTierRoyale(profil: ProfilRoyale | null | undefined): TierRoyale[] {
  // A missing or empty list of the streamer's own falls back to the default tiers.
  const milik = profil?.roblox?.royale?.tiers;
  const daftar: readonly unknown[] = Array.isArray(milik) && milik.length ? milik : TINGKAT_ROYALE_BAWAAN;
  // Tiers are numbered before the empty ones are filtered out, so if the second is empty the third
  // is still called Tier 3.
  return daftar
    .slice(0, 6)
    .map((baris, i) => {
      const { fx = '', min } = keRekam(baris);
      return { tier: i + 1, fx: ambilMilik(LABEL_EFEK_ROYALE, fx) ?? String(fx), min: angkaAman(min) };
    })
    .filter(({ min }) => min < batasTingkatKosong);
}

/** Why an amount cannot be sent; "" when it can. */
export function cekNominalUji(rp: number): string {
  // Both bounds are allowed themselves: 1000 passes and 999 does not.
  const { min, max } = RENTANG_DONASI_RP;
  if (rp < min) return `Nominal minimal ${formatRupiah(min)}.`;
  return rp > max ? `Nominal maksimal ${formatRupiah(max)}.` : '';
}

/** `rpKoin` is the game's own rate; null in a game that has none and runs the streamer's actions. */
export function ringkasNominalUji(
  rp: number,
  set: SetelanDonasi,
  tiers: readonly TierRoyale[],
  rpKoin: number | null = null,
): string {
  const koin = koinDonasiGame(rp, rpKoin);
  const teks = `${formatAngka(koin)} koin`;
  // Comes first, as the minimum also holds in a game with its own rate.
  if (rp < set.minEffectRp) return `${teks} · di bawah minimal efek, bacaan saja`;
  // A game's own rate has neither the cap nor the tiers that follow.
  if (rpKoin !== null) return teks;
  // Rp2.500.000 makes 2500 coins before the cap and 1000 after it, so the note is added; at
  // Rp50.000 both are 50 and it is not.
  const batas = koin < koinDariRupiah(rp) ? ` (efek paling banyak ${formatAngka(koinDonasiMaks)} koin per donasi)` : '';
  // Takes the last tier that is reached, so the list has to rise by `min`. Below the first tier
  // nothing is added.
  const tier = tiers.findLast(({ min }) => koin >= min);
  return teks + batas + (tier ? ` · Tier ${tier.tier} · ${tier.fx}` : '');
}

/** What the service made of a test donation: briefly for the toast, and in full for the dialog. */
export function hasilDonasiUji(
  { status, fx }: MasukMentah<Jawaban['ujiDonasi']>,
  rp: number,
  live: boolean,
  set: SetelanDonasi,
  rpKoin: number | null = null,
) {
  const awal = `Donasi uji ${formatRupiah(rp)}`;
  // Tested before the status, since out of live the text is the same whatever the service
  // answered.
  if (!live) {
    return {
      pendek: `${awal}: tanpa efek di luar live`,
      panjang: `${awal} terkirim. Di luar live donasi tanpa efek; mulai Live untuk bacaan dan efeknya.`,
    };
  }
  if (status === 'alert') {
    return {
      pendek: `${awal}: bacaan saja`,
      panjang: `${awal} di bawah minimal efek ${formatRupiah(set.minEffectRp)}: hanya bacaan.`,
    };
  }
  // An answer without `fx` reads "jalan". Rp25.000 then counts as 25 coins without a rate, or as
  // 250 at Rp100 a coin.
  const label = ambilMilik(LABEL_EFEK_DONASI, fx) ?? String(fx || 'jalan');
  return {
    pendek: `${awal}: ${label}`,
    panjang: `${awal} jalan seperti gift ${formatAngka(koinDonasiGame(rp, rpKoin))} koin. Hasil: ${label}.`,
  };
}

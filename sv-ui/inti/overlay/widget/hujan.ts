/*
 * Cleans the settings of the falling-pieces widget and translates between two formats of them.
 * Input in the first format is converted to a style, triggers and a density, then laid under the
 * input's own fields and run through HUJAN. The result also carries the first format's four
 * fields, worked out again from the cleaned settings, so both sets of readers see the same
 * choices. The exported factor tables supply the allowed keys as well as the numbers.
 */
import { bentuk, boolean, pilihan, rekamDari } from '../../../../sv-game/shared/bersih/bentuk';
import { ambilMilik, keRekam } from '../../../../sv-game/shared/bersih/saring';
import { kunciTemaOverlay } from '../dasar';
import { hitungan, kunciDari, perKunci, teks, warna } from './medan';

// The rain of hearts, gifts and confetti.

const HURUF_WIDGET = [
  'Chakra Petch',
  'Lilita One',
  'Plus Jakarta Sans',
  'Bebas Neue',
  'Poppins',
  'Press Start 2P',
  'Bangers',
  'Fira Code',
  'Orbitron',
  'Cinzel',
  'Baloo 2',
  'Comic Neue',
  'Caveat',
  'Courier Prime',
  'DotGothic16',
  'Oswald',
] as const;

const GAYA = ['hati', 'gift', 'konfeti', 'koin', 'neon', 'api', 'kelopak', 'gelembung', 'salju', 'campur'] as const;

/** What the choices stand for: a factor on the amount, the most pieces on screen, a factor on the falling time. */
const BANYAK_HUJAN = { sedikit: 0.55, sedang: 1, banyak: 1.7 };
const PADAT_HUJAN = { ringan: 40, sedang: 80, padat: 140 };
const LAJU_HUJAN = { pelan: 1.35, sedang: 1, cepat: 0.7 };

type Gaya = (typeof GAYA)[number];
type Banyak = keyof typeof BANYAK_HUJAN;

/**
 * Derived from the table, so a new amount there is accepted by the cleaner without a second list.
 */
const BANYAK = kunciDari(BANYAK_HUJAN);

const PEMICU_BAWAAN: Record<'like' | 'gift' | 'follow' | 'share', { on: boolean; gaya: Gaya | ''; banyak: Banyak }> = {
  like: { on: true, gaya: '', banyak: 'sedang' },
  gift: { on: true, gaya: 'gift', banyak: 'sedang' },
  follow: { on: false, gaya: '', banyak: 'sedang' },
  share: { on: false, gaya: '', banyak: 'sedikit' },
};

const HUJAN = bentuk({
  on: boolean(false),
  theme: (masuk) => kunciTemaOverlay(masuk, ''),
  accent: warna,
  font: pilihan(['', ...HURUF_WIDGET], ''),
  size: pilihan(['kecil', 'sedang', 'besar'], 'sedang'),
  gaya: pilihan(GAYA, 'hati'),
  pemicu: perKunci(kunciDari(PEMICU_BAWAAN), (jenis) => {
    // Each trigger falls back to its own row: a missing `share` becomes off with "sedikit", while
    // a missing `gift` becomes on with the style "gift".
    const { on, gaya, banyak } = PEMICU_BAWAAN[jenis];
    return rekamDari(bentuk({ on: boolean(on), gaya: pilihan(['', ...GAYA], gaya), banyak: pilihan(BANYAK, banyak) }));
  }),
  opsiGift: rekamDari(
    bentuk({ selip: boolean(true), tingkat: boolean(true), badai: boolean(true), badaiAt: hitungan(30, 2, 999) }),
  ),
  area: pilihan(['penuh', 'sisi', 'kanan', 'kiri'], 'penuh'),
  padat: pilihan(kunciDari(PADAT_HUJAN), 'sedang'),
  laju: pilihan(kunciDari(LAJU_HUJAN), 'sedang'),
  label: rekamDari(
    bentuk({ gift: boolean(true), minTier: hitungan(3, 0, 9), follow: boolean(false), share: boolean(false) }),
  ),
  teks: rekamDari(
    bentuk({
      gift: teks(40, '{nama} · {gift}'),
      badai: teks(40, '{nama} · {gift} ×{jumlah}'),
      follow: teks(40, '{nama} baru follow!'),
      share: teks(40, '{nama} membagikan live!'),
    }),
  ),
});

export type SetelanHujan = ReturnType<typeof HUJAN.bersihkan>;

const GAYA_LAMA: Readonly<Record<string, Gaya>> = {
  hati: 'hati',
  api: 'api',
  bintang: 'neon',
  koin: 'koin',
  campur: 'campur',
};
/**
 * The first format had one amount for everything, so it also decides how full the screen may get.
 */
const PADAT_LAMA = { sedikit: 'ringan', sedang: 'sedang', banyak: 'padat' } as const;

/** The settings that a widget of the first version stands for; null when it is none. */
function ubahHujanLama(masuk: unknown): Pick<SetelanHujan, 'gaya' | 'pemicu' | 'padat'> | null {
  const { pemicu, set, amount, like, gift } = keRekam(masuk);
  // A defined `pemicu` rules out the first format, and it must be checked because cleaned settings
  // carry `set`, `amount`, `like` and `gift` too. Without it, one of those four has to be present,
  // the last two as booleans.
  if (pemicu !== undefined || (!set && !amount && typeof like !== 'boolean' && typeof gift !== 'boolean')) return null;
  // Unknown amounts become "sedang" here, so the PADAT_LAMA lookup below finds an entry.
  const banyak = pilihan(BANYAK, 'sedang')(amount);
  // For example, set "bintang", amount "banyak" and gift false give the style "neon", the density
  // "padat", likes on and gifts off, while follow and share keep their defaults.
  return {
    gaya: ambilMilik(GAYA_LAMA, set) ?? 'hati',
    pemicu: {
      ...PEMICU_BAWAAN,
      like: { on: like !== false, gaya: '', banyak },
      gift: { on: gift !== false, gaya: '', banyak },
    },
    padat: PADAT_LAMA[banyak],
  };
}

/** The same settings as the first version's readers know them. */
function fieldHujanLama({ gaya, pemicu }: Pick<SetelanHujan, 'gaya' | 'pemicu'>) {
  // Looks the table up backwards: "neon" gives "bintang", while "konfeti" has no old name and
  // becomes "campur". The old format has room for one amount, and the gift trigger's is used.
  const set = Object.keys(GAYA_LAMA).find((nama) => GAYA_LAMA[nama] === gaya) ?? 'campur';
  return { like: pemicu.like.on, gift: pemicu.gift.on, set, amount: pemicu.gift.banyak };
}

export function bersihkanWidgetHujan(masuk: unknown) {
  // Fields present in the input override the converted ones. Spreading null adds nothing, so newer
  // settings pass straight through.
  const hujan = HUJAN.bersihkan({ ...ubahHujanLama(masuk), ...keRekam(masuk) });
  // The old fields come last and are computed from cleaned values. The raw input is not spread
  // into the result, unlike in the leaderboard's cleaner.
  return { ...hujan, ...fieldHujanLama(hujan) };
}

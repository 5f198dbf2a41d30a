/*
 * Builds the catalogue of melayang gift actions once at load and answers questions about it from
 * coins, team or kind. Place in the tables decides everything: gift() finds an id in
 * KIND_MELAYANG, takes the price at the same place of KOIN_TINGKAT_M and derives steps, duration
 * and flags from it. The lookups after the catalogue go the other way, from coins to tier to id,
 * or between melayang and classic kinds. Both tables and the small builders must stand above
 * AKSI_M, because its initializer uses them while the module loads.
 */
import { ambilMilik } from '../bersih/saring';
import type { Tim } from '../tim';
import {
  AKSI_TANGGA,
  type AksiTangga,
  type KindLike,
  type KindTangga,
  kindTanggaDariKoin,
  tanggaDariKoin,
  teksEfekTangga,
} from './aksi';
import { durDorong, koinSahM } from './dorong';
import { sisiDariTim } from './sisi';

// The catalogue of the melayang version: ten tiers a team, eight of them the classic actions under a new id.

export const KOIN_TINGKAT_M: readonly number[] = Object.freeze([1, 5, 10, 20, 30, 99, 199, 299, 499, 999]);
/**
 * Written out, not derived: the catalogue check compares both team lists with this number, so a
 * new tier means changing it together with the prices and both lists.
 */
export const JUMLAH_TINGKAT_M = 10;
/** The first tier that plays a cutscene, and the first that dominates. */
export const TINGKAT_SINEMA_M = 6;
export const TINGKAT_KUASAI_M = 7;
export const KOIN_SINEMA_M = KOIN_TINGKAT_M[TINGKAT_SINEMA_M - 1];
/**
 * Tiers count from 1 and places from 0, hence the minus one: tier 7 reads place 6, which is 199
 * coins, as tier 6 reads 99.
 */
export const KOIN_KUASAI_M = KOIN_TINGKAT_M[TINGKAT_KUASAI_M - 1];

// biome-ignore format: a table
export const KIND_MELAYANG = Object.freeze({
  maju: Object.freeze([
    'balonPeri', 'layanganTarik', 'sepatuPegas', 'elangBondol', 'jimatAngin',
    'roketLangit', 'becakTerbang', 'jembatanPelangi', 'keretaAwan', 'pinisiLangit',
  ] as const),
  mundur: Object.freeze([
    'kulitPisang', 'emberTumpah', 'serudukBadak', 'kerbauDuduk', 'jimatBayang',
    'nagaMerah', 'anginPuyuh', 'perosotanLicin', 'guritaAwan', 'butoIjo',
  ] as const),
});

/**
 * The union of the twenty ids, read off the `as const` lists. An id added there stops AKSI_M from
 * compiling until it has an entry.
 */
type IdGift = (typeof KIND_MELAYANG)[Tim][number];
export type IdMelayang = IdGift | KindLike;

export interface AksiMelayang extends AksiTangga {
  id: IdMelayang;
  /** Seconds and steps a second of one push at the tier's price. */
  dur: number;
  /**
   * Equals tangga / dur for a gift action and 0 for a like.
   */
  laju: number;
  /** It has no classic counterpart. */
  baru: boolean;
  /** The classic kind that it continues. */
  lama: KindTangga | null;
  /** Key of a new action's art. */
  seni: string | null;
  sinema: boolean;
  kuasai: boolean;
}

type Rupa = Pick<AksiMelayang, 'label' | 'pendek' | 'glyph' | 'aksen' | 'lama' | 'seni'>;

/**
 * Borrows the look of a classic action and remembers its kind, which later makes `baru` false and
 * gives the action the classic lane.
 */
function lama(kind: KindTangga): Rupa {
  const { label, pendek, glyph, aksen } = AKSI_TANGGA[kind];
  return { label, pendek, glyph, aksen, lama: kind, seni: null };
}

const baru = (label: string, pendek: string, glyph: string, seni: string): Rupa => ({
  ...{ label, pendek, glyph, aksen: null, lama: null, seni },
});

function gift(id: IdGift, rupa: Rupa, desk: string): Readonly<AksiMelayang> {
  const golongan = KIND_MELAYANG.maju.some((satu) => satu === id) ? 'maju' : 'mundur';
  // The widened element type lets indexOf accept an id of either team. The place found gives the
  // tier: roketLangit stands at place 5, so it is tier 6, costs 99 coins, has a cutscene and does
  // not dominate.
  const setim: readonly IdGift[] = KIND_MELAYANG[golongan];
  const tingkat = setim.indexOf(id) + 1;
  const koin = KOIN_TINGKAT_M[tingkat - 1];
  const tangga = tanggaDariKoin(koin);
  // The duration follows from the steps, and the steps from the price, so no entry of the table
  // states its own strength.
  const dur = durDorong(tangga);
  return Object.freeze({
    ...{ id, ...rupa, golongan, tingkat, koin, tangga, dur, laju: tangga / dur, desk },
    efek: teksEfekTangga(golongan, tangga),
    baru: rupa.lama === null,
    sinema: tingkat >= TINGKAT_SINEMA_M,
    kuasai: tingkat >= TINGKAT_KUASAI_M,
  });
}

/**
 * The second spread has to come last, so that its values win over the classic fields. With `lama`
 * set to its own id, a like keeps its classic lane and the reverse map finds it.
 */
const like = (id: KindLike): Readonly<AksiMelayang> =>
  Object.freeze({
    ...AKSI_TANGGA[id],
    ...{ id, dur: 0, laju: 0, baru: false, lama: id, seni: null, sinema: false, kuasai: false },
  });

// biome-ignore format: a table
export const AKSI_M: Readonly<Record<IdMelayang, Readonly<AksiMelayang>>> = Object.freeze({
  balonPeri: gift('balonPeri', lama('naik1'),
    'Peri balon mengangkat Si Kuali beberapa anak tangga.'),
  layanganTarik: gift('layanganTarik', baru('Layangan Tarik', 'Layangan', '🪁', 'naik-005-layangan-tarik'),
    'Layangan menarik Si Kuali melompat berantai dari batu ke batu.'),
  sepatuPegas: gift('sepatuPegas', lama('naik2'),
    'Kakek pegas melontarkan Si Kuali naik.'),
  elangBondol: gift('elangBondol', baru('Elang Bondol', 'Elang', '🦅', 'naik-020-elang-bondol'),
    'Elang bondol menyambar tutup Si Kuali dan membawanya terbang melewati batu.'),
  jimatAngin: gift('jimatAngin', lama('naik3'),
    'Jimat angin menerbangkan Si Kuali naik.'),
  roketLangit: gift('roketLangit', lama('naik4'),
    'Robot memasang roket di punggung Si Kuali: melesat ke atas.'),
  becakTerbang: gift('becakTerbang', baru('Becak Terbang', 'Becak', '🛺', 'naik-199-becak-terbang'),
    'Becak bersayap membonceng Si Kuali melintasi celah antarbatu.'),
  jembatanPelangi: gift('jembatanPelangi', baru('Jembatan Pelangi', 'Pelangi', '🌈', 'naik-299-jembatan-pelangi'),
    'Jembatan pelangi pastel menyambung batu, Si Kuali berlari di atasnya.'),
  keretaAwan: gift('keretaAwan', baru('Kereta Awan', 'Kereta', '🚂', 'naik-499-kereta-awan'),
    'Si Kuali di lokomotif, penonton Tim NAIK ikut di gerbong kereta awan.'),
  pinisiLangit: gift('pinisiLangit', baru('Pinisi Langit', 'Pinisi', '⛵', 'naik-999-pinisi-langit'),
    'Kapal pinisi mengangkut Si Kuali dan penonton Tim NAIK, bertahan di puncak.'),
  kulitPisang: gift('kulitPisang', lama('turun1'),
    'Monyet melempar kulit pisang: Si Kuali tergelincir turun.'),
  emberTumpah: gift('emberTumpah', baru('Ember Tumpah', 'Ember', '🪣', 'turun-005-ember-tumpah'),
    'Ember menumpahkan air di batu: Si Kuali meluncur turun.'),
  serudukBadak: gift('serudukBadak', lama('turun2'),
    'Badak menyeruduk Si Kuali jatuh bergulung.'),
  kerbauDuduk: gift('kerbauDuduk', baru('Kerbau Duduk', 'Kerbau', '🐃', 'turun-020-kerbau-duduk'),
    'Kerbau duduk di batu Si Kuali: batunya amblas.'),
  jimatBayang: gift('jimatBayang', lama('turun3'),
    'Jimat bayang menjerat kaki Si Kuali ke bawah.'),
  nagaMerah: gift('nagaMerah', lama('turun4'),
    'Naga merah mencengkeram Si Kuali dan menyeretnya turun.'),
  anginPuyuh: gift('anginPuyuh', baru('Angin Puyuh', 'Puyuh', '🌪', 'turun-199-angin-puyuh'),
    'Angin puyuh memutar Si Kuali jatuh melewati batu.'),
  perosotanLicin: gift('perosotanLicin', baru('Perosotan Licin', 'Perosotan', '🛝', 'turun-299-perosotan-licin'),
    'Batu-batu menyatu jadi perosotan licin, Si Kuali meluncur turun.'),
  guritaAwan: gift('guritaAwan', baru('Gurita Awan', 'Gurita', '🐙', 'turun-499-gurita-awan'),
    'Tentakel gurita awan melilit Si Kuali dan menariknya ke bawah.'),
  butoIjo: gift('butoIjo', baru('Buto Ijo Raksasa', 'Buto Ijo', '🧌', 'turun-999-buto-ijo'),
    'Raksasa Buto Ijo menekan tutup Si Kuali jauh ke bawah dan menahannya dekat tembok.'),
  likeNaik: like('likeNaik'),
  likeTurun: like('likeTurun'),
});

/**
 * Actions without a classic kind yield no pair, so naik1 leads to balonPeri and likeNaik to
 * itself. If two actions continued one kind, the later entry would win here, and the catalogue
 * check would report the other.
 */
export const KIND_LAMA_KE_MELAYANG: Readonly<Record<string, IdMelayang>> = Object.freeze(
  Object.fromEntries(Object.values(AKSI_M).flatMap((aksi) => (aksi.lama ? [[aksi.lama, aksi.id]] : []))),
);

/**
 * The empty string is falsy, so a caller can add its own default with ||, as the podium does with
 * 'maju'.
 */
export const timSahM = (nilai: unknown): Tim | '' => (nilai === 'maju' || nilai === 'mundur' ? nilai : '');

/** The highest tier whose price the coins reach. */
export function tingkatDariKoinM(koin: unknown): number {
  // Without valid coins the price counts as 1, which keeps the result at tier 1 instead of 0. For
  // 150 coins the last price reached is 99 at place 5, so the tier is 6.
  const sah = koinSahM(koin) || 1;
  return KOIN_TINGKAT_M.findLastIndex((harga) => harga <= sah) + 1;
}

/**
 * Goes by the coins actually paid, whereas the flag of the same meaning on an action goes by its
 * tier.
 */
export const sinemaKahM = (koin: unknown): boolean => koinSahM(koin) >= KOIN_SINEMA_M;
export const kuasaiKoinM = (koin: unknown): boolean => koinSahM(koin) >= KOIN_KUASAI_M;

/**
 * Asks for an own key, so inherited names such as 'toString' do not pass. The functions below rely
 * on this guard before they index AKSI_M.
 */
export const kindMelayangAda = (nilai: unknown): nilai is IdMelayang =>
  typeof nilai === 'string' && Object.hasOwn(AKSI_M, nilai);

/**
 * A team other than 'mundur' counts as maju, and the tier is at least 1, so the index does not
 * fall below 0.
 */
export const kindMelayangDariKoin = (koin: unknown, tim: string): IdMelayang =>
  KIND_MELAYANG[tim === 'mundur' ? 'mundur' : 'maju'][tingkatDariKoinM(koin) - 1];

export const kindMelayangDariLama = (kind: unknown): IdMelayang | '' => ambilMilik(KIND_LAMA_KE_MELAYANG, kind) ?? '';

/** A melayang action for a classic page: the kind that its coins select, which need not be the one it continues. */
export function kindTanggaDariMelayang(
  km: unknown,
  koin?: unknown,
): { kind: KindTangga; km: IdMelayang; koin?: number } | null {
  if (!kindMelayangAda(km)) return null;
  if (km === 'likeNaik' || km === 'likeTurun') return { kind: km, km };
  // Missing or invalid coins fall back on the price of the action's tier, so elangBondol without
  // coins is converted as a gift of 20. Likes have left before this point and carry no coins.
  const sah = koinSahM(koin) || AKSI_M[km].koin;
  return { kind: kindTanggaDariKoin(sah, AKSI_M[km].golongan), km, koin: sah };
}

/** The lane in which an action's pushes run: that of the classic kind it continues, else one of its own. */
export function lajurDariKindM(km: unknown): string {
  // For example, balonPeri shares the lane naik1, while becakTerbang gets 'naik.becakTerbang'. The
  // side prefix comes from the team.
  if (!kindMelayangAda(km)) return '';
  return AKSI_M[km].lama ?? `${sisiDariTim(AKSI_M[km].golongan)}.${km}`;
}

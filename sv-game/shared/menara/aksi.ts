/*
 * Turns tangga's melayang table into this game's catalogue of actions, and holds the lookups that
 * pick an action from it. Labels, prices, steps and seconds come from that table; the side,
 * description, picture path and model are added here. A side is naik or turun, but maju or mundur
 * as a team, so conversions both ways stand before the catalogue. The lookups form a chain: coins
 * give a tier, tier and side give an id, and the id gives the entry. The catalogue is built once,
 * when the module loads, and is frozen.
 */
import { fmtAngka } from '../angka';
import { saringReal } from '../bersih/saring';
import { alamatRoblox } from '../roblox/tempat';
import { AKSI_M as AKSI_MELAYANG, JUMLAH_TINGKAT_M, KIND_MELAYANG, tingkatDariKoinM } from '../tangga/melayang';
import { DAFTAR_SISI, type Sisi, sisiDariTim } from '../tangga/sisi';
import type { Tim } from '../tim';

export type { Sisi };

export const GAME = 'menara';
export const NAMA = 'Candi Awan';
export const { ROBLOX, linkMain, linkHalaman } = alamatRoblox(GAME);
/** Version of the overlay's ladder and of the Luau catalogue. */
export const VERSI_M = 2;

export const SISI_M = DAFTAR_SISI;
export const JENIS = {
  naik: { judul: 'NAIK', sub: 'mendorong host ke puncak', warna: '#2bb8a8' },
  turun: { judul: 'TURUN', sub: 'menarik host ke bawah & menjebol tembok', warna: '#9149c8' },
} as const;

export const WIDGET_NAMA = {
  sorot: 'Sorot pengirim',
  kuasai: 'Bar MENGUASAI',
  top: 'Top 3 tim',
  podium: 'Podium per tim',
  tangga: 'Tangga gift',
  ajakan: 'Ajakan gabung',
} as const;
/**
 * String keys keep the order they are written in, so moving a line in WIDGET_NAMA also moves it
 * here.
 */
export const WIDGET: readonly string[] = Object.keys(WIDGET_NAMA);

export const adalahSisi = (nilai: unknown): nilai is Sisi => nilai === 'naik' || nilai === 'turun';
/**
 * Anything but 'turun' counts as naik, even a missing value. Where an unknown side must stay
 * recognisable, use `adalahSisi` instead.
 */
export const sisiSah = (nilai: unknown): Sisi => (nilai === 'turun' ? 'turun' : 'naik');

/**
 * A known side surely gives a team, so the result can index a record such as `papan.gift` without
 * a check. Only an unchecked value can give "".
 */
export function sisiKeTim(sisi: Sisi): Tim;
export function sisiKeTim(sisi: unknown): Tim | '';
export function sisiKeTim(sisi: unknown): Tim | '' {
  if (!adalahSisi(sisi)) return '';
  return sisi === 'naik' ? 'maju' : 'mundur';
}

/**
 * The way back from `sisiKeTim`. Any other value gives "", which `putusanGiftM` passes on for a
 * gift that is not on the board.
 */
export const timKeSisi = (tim: unknown): Sisi | '' => (tim === 'maju' || tim === 'mundur' ? sisiDariTim(tim) : '');

/** "+1.978 tangga" */
export const teksTangga = (sisi: string, n: number): string => `${sisi === 'turun' ? '−' : '+'}${fmtAngka(n)} tangga`;

// ---------------------------------------------------------------- the catalogue

export type IdAksiMenara = (typeof KIND_MELAYANG)[Tim][number];

export interface AksiMenara {
  id: IdAksiMenara;
  label: string;
  pendek: string;
  sisi: Sisi;
  golongan: Tim;
  tingkat: number;
  /** The tier's default price, and the steps, seconds and steps a second of one run at it. */
  koin: number;
  tangga: number;
  dur: number;
  laju: number;
  /**
   * The steps as a signed text, for the default price only; `efekAksiM` words it for other prices
   * and for several runs.
   */
  efek: string;
  desk: string;
  /** An emoji. */
  ikon: string;
  gambar: string;
  /** How the Roblox game's model was made, and the name of a generated one. */
  aset: 'ai' | 'studio';
  /**
   * Null for an action without an entry in MODEL_AI_M, whose `aset` is then 'studio'.
   */
  model: string | null;
  /** The kind that older messages and documents call it by. */
  lama: string | null;
  /** It brings a camera moment; it dominates for its seconds. */
  sinema: boolean;
  kuasai: boolean;
}

/** Tangga tells these of its mascot; here the climber is the streamer's avatar. */
const DESKRIPSI: Readonly<Record<IdAksiMenara, string>> = {
  balonPeri: 'Peri balon mengikat balon ke tangan host lalu mengangkatnya melayang naik.',
  layanganTarik: 'Layangan besar menarik host melompat berantai dari batu ke batu.',
  sepatuPegas: 'Kakek memasang sepatu pegas: host memantul naik batu demi batu.',
  elangBondol: 'Elang bondol mencengkeram bahu host dan membawanya terbang melewati batu.',
  jimatAngin: 'Jimat angin menempel di dada host, pusaran angin menerbangkannya naik.',
  roketLangit: 'Roket dipasang di punggung host lalu melesat ke atas.',
  becakTerbang: 'Becak bersayap mendarat, host duduk di jok dan dibonceng terbang melintasi celah batu.',
  jembatanPelangi: 'Jembatan pelangi pastel menyambung batu-batu, host berlari di atasnya.',
  keretaAwan: 'Kereta awan berhenti di samping batu: host di lokomotif, penonton Tim NAIK di gerbong.',
  pinisiLangit:
    'Kapal pinisi merapat: host dan penonton Tim NAIK naik ke dek, kapal melesat ke puncak dan bersandar di dermaga.',
  kulitPisang: 'Monyet melempar kulit pisang ke kaki host: host tergelincir dan meluncur turun.',
  emberTumpah: 'Ember menumpahkan air di batu host: host terpeleset dan meluncur turun.',
  serudukBadak: 'Badak menyeruduk host jatuh bergulung beberapa batu.',
  kerbauDuduk: 'Kerbau duduk di batu tempat host berdiri: batunya amblas membawa host turun.',
  jimatBayang: 'Rantai bayang menjerat kaki host dan menariknya ke bawah.',
  nagaMerah: 'Naga merah mencengkeram host dan menyeretnya turun.',
  anginPuyuh: 'Angin puyuh memutar host dan menjatuhkannya melewati batu.',
  perosotanLicin: 'Batu-batu menyatu jadi perosotan licin, host meluncur turun.',
  guritaAwan: 'Tentakel gurita awan melilit host dan menariknya ke bawah.',
  butoIjo: 'Raksasa Buto Ijo menekan kepala host jauh ke bawah dan menahannya dekat tembok.',
};

/**
 * An id listed here gets `aset` 'ai' and this model name. The catalogue check expects six entries
 * with different names, so adding one means raising its count too.
 */
export const MODEL_AI_M: Readonly<Partial<Record<IdAksiMenara, string>>> = {
  kerbauDuduk: 'KerbauDuduk',
  becakTerbang: 'BecakTerbang',
  keretaAwan: 'KeretaAwan',
  guritaAwan: 'GuritaAwan',
  pinisiLangit: 'PinisiLangit',
  butoIjo: 'ButoIjo',
};

/**
 * `bacaPesanAksiM` looks up a message's `aksi` here when its `km` is no known id. The digit of an
 * old kind is not today's tier: turun4 leads to nagaMerah, which is in tier 6.
 */
export const LAMA_KE_M: Readonly<Record<string, IdAksiMenara>> = {
  naik1: 'balonPeri',
  naik2: 'sepatuPegas',
  naik3: 'jimatAngin',
  naik4: 'roketLangit',
  turun1: 'kulitPisang',
  turun2: 'serudukBadak',
  turun3: 'jimatBayang',
  turun4: 'nagaMerah',
};

function buatAksiMenara(id: IdAksiMenara): Readonly<AksiMenara> {
  const { label, pendek, golongan, tingkat, koin, tangga, dur, laju, glyph, lama, sinema, kuasai } = AKSI_MELAYANG[id];
  const sisi = sisiDariTim(golongan);
  // Null rather than undefined, so the field is there for every action and the Luau writer can put
  // it down as nil.
  const model = MODEL_AI_M[id] ?? null;
  // `efek` is made from the same `tangga` that the entry carries, so text and number cannot part.
  // Every field holds a plain value, so this shallow freeze covers the whole entry.
  return Object.freeze({
    ...{ id, label, pendek, sisi, golongan, tingkat, koin, tangga, dur, laju },
    efek: teksTangga(sisi, tangga),
    desk: DESKRIPSI[id],
    ikon: glyph,
    gambar: `menara-aksi/${id}.webp`,
    aset: model ? 'ai' : 'studio',
    ...{ model, lama, sinema, kuasai },
  });
}

/** A side's ids in tier order. */
export const AKSI_SISI_M: Readonly<Record<Sisi, readonly IdAksiMenara[]>> = {
  naik: KIND_MELAYANG.maju,
  turun: KIND_MELAYANG.mundur,
};
/**
 * All of naik by tier, then all of turun. The Luau catalogue writes its actions in this order.
 */
export const URUT_M: readonly IdAksiMenara[] = [...AKSI_SISI_M.naik, ...AKSI_SISI_M.turun];
/**
 * Only ids that a side lists get an entry. This freeze protects the record itself; the entries are
 * already frozen, so a caller who wants other figures has to copy.
 */
export const AKSI_M = Object.freeze(
  Object.fromEntries(URUT_M.map((id) => [id, buatAksiMenara(id)])) as Record<IdAksiMenara, Readonly<AksiMenara>>,
);

/**
 * Own keys only: with `in`, an inherited name such as "constructor" in a message would pass as an
 * id.
 */
export const aksiMSah = (nilai: unknown): nilai is IdAksiMenara =>
  typeof nilai === 'string' && Object.hasOwn(AKSI_M, nilai);
/**
 * The id is checked first, since indexing with an unknown one gives undefined and reading `kuasai`
 * from that would throw.
 */
export const kuasaiKahM = (id: unknown): boolean => aksiMSah(id) && AKSI_M[id].kuasai;
export const aksiJenis = (sisi: unknown): readonly IdAksiMenara[] => AKSI_SISI_M[sisiSah(sisi)];

/**
 * Tiers count from 1 and the list from 0, hence the last step: tier 3.7 is floored to 3 and reads
 * index 2. The bounds keep the index inside the side's list.
 */
export const aksiTingkatM = (sisi: unknown, tingkat: unknown): IdAksiMenara =>
  aksiJenis(sisi)[Math.floor(saringReal(tingkat, 1, JUMLAH_TINGKAT_M, 1)) - 1];

/** By the default prices. On a streamer's own board the tier comes from `putusanGiftM`. */
export const aksiKoinM = (koin: unknown, sisi: unknown): IdAksiMenara => aksiTingkatM(sisi, tingkatDariKoinM(koin));

/**
 * However large the amount, the list has one entry that runs once: more coins choose a higher
 * tier, not more runs.
 */
export const pecah = (koin: unknown, sisi: unknown = 'naik') => [{ id: aksiKoinM(koin, sisi), n: 1 }];

// Every Roblox game's module has these three; menara's messages say all that they would.
export const tanggaDunia = () => ({});
export const aksiUntuk = () => '';
export const nBawaan = () => 1;

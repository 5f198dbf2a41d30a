import { ambilMilik } from '../../../sv-game/shared/bersih/saring';

// The voices, styles and effects that a streamer can choose from.

/** The codes are those of the classic voices, the neural voices and the device's own. The first is the default. */
const BAHASA_SUARA = (
  [
    ['id', 'Indonesia', 'id', 'id-ID', 'id'],
    ['ms', 'Melayu', 'ms', 'ms-MY', 'ms'],
    ['jw', 'Jawa', 'jw', 'jv-ID', 'jv'],
    ['su', 'Sunda', 'su', 'su-ID', 'su'],
    ['en', 'English (US)', 'en', 'en-US', 'en'],
    ['ja', 'Jepang', 'ja', 'ja-JP', 'ja'],
    ['ko', 'Korea', 'ko', 'ko-KR', 'ko'],
    ['ar', 'Arab', 'ar', 'ar-SA', 'ar'],
  ] as const
).map(([id, label, klasik, neural, perangkat]) => ({ id, label, klasik, neural, perangkat }));

export type BahasaSuara = (typeof BAHASA_SUARA)[number];

/** The neural voices of each language: women and men by name. */
const SUARA_NEURAL = (
  [
    ['id', 'Gadis', 'wanita'],
    ['id', 'Ardi', 'pria'],
    ['ms', 'Yasmin', 'wanita'],
    ['ms', 'Osman', 'pria'],
    ['jw', 'Siti', 'wanita'],
    ['jw', 'Dimas', 'pria'],
    ['su', 'Tuti', 'wanita'],
    ['su', 'Jajang', 'pria'],
    ['en', 'Aria', 'wanita'],
    ['en', 'Jenny', 'wanita'],
    ['en', 'Guy', 'pria'],
    ['en', 'Andrew', 'pria'],
    ['ja', 'Nanami', 'wanita'],
    ['ja', 'Keita', 'pria'],
    ['ko', 'SunHi', 'wanita'],
    ['ko', 'InJoon', 'pria'],
    ['ar', 'Zariyah', 'wanita'],
    ['ar', 'Hamed', 'pria'],
  ] as const
).map(([bahasa, nama, jenis]) => ({ voice: `${cariBahasa(bahasa).neural}-${nama}Neural`, bahasa, nama, jenis }));

/** A voice of the speech service. `mesin` is the key under which the desktop host offers its engine. */
export interface SuaraLayanan {
  id: string;
  mesin: 'edge' | 'google';
  /** The voice's name at the service. */
  voice: string;
  bahasa: BahasaSuara['id'];
  nama: string;
  jenis: 'wanita' | 'pria';
}

/** One of the device's own voices. */
export interface SuaraPerangkat {
  id: string;
  mesin: 'perangkat';
  voice: string;
}

export const DAFTAR_SUARA: readonly SuaraLayanan[] = [
  ...SUARA_NEURAL.map((suara) => ({ id: `edge:${suara.voice}`, mesin: 'edge' as const, ...suara })),
  ...BAHASA_SUARA.map(({ id, klasik }) => ({
    id: `google:${id}`,
    mesin: 'google' as const,
    voice: klasik,
    bahasa: id,
    nama: 'Klasik',
    jenis: 'wanita' as const,
  })),
];

export const SUARA_BAWAAN = 'edge:id-ID-GadisNeural';

export const EFEK_SUARA = {
  none: 'Tanpa efek',
  gema: 'Gema',
  radio: 'Radio / HT',
  robot: 'Robot',
  megafon: 'Megafon',
};
export type EfekSuara = keyof typeof EFEK_SUARA;

export interface GayaSuara {
  label: string;
  /** Speed, 1 = as it is. */
  rate?: number;
  /** Semitones. */
  pitch?: number;
  efek?: EfekSuara;
}

/** Styles: "kustom" has no values of its own. */
export const GAYA_SUARA = {
  normal: { label: 'Normal', rate: 1, pitch: 0, efek: 'none' },
  tupai: { label: 'Tupai', rate: 1.15, pitch: 7, efek: 'none' },
  raksasa: { label: 'Raksasa', rate: 0.9, pitch: -6, efek: 'none' },
  anak: { label: 'Anak', rate: 1.1, pitch: 5, efek: 'none' },
  kakek: { label: 'Kakek', rate: 0.85, pitch: -4, efek: 'none' },
  robot: { label: 'Robot', rate: 1, pitch: -2, efek: 'robot' },
  radio: { label: 'Radio', rate: 1.05, pitch: 0, efek: 'radio' },
  gema: { label: 'Gema', rate: 1, pitch: 0, efek: 'gema' },
  kustom: { label: 'Kustom' },
} satisfies Record<string, GayaSuara>;
export type KunciGaya = keyof typeof GAYA_SUARA;

// ---------------------------------------------------------------- finding one

export function cariBahasa(id: unknown): BahasaSuara {
  return BAHASA_SUARA.find((bahasa) => bahasa.id === id) ?? BAHASA_SUARA[0];
}

/** A voice by its id; an id that the service does not have names a voice of the device. */
export const cariSuara = (id: string): SuaraLayanan | SuaraPerangkat =>
  DAFTAR_SUARA.find((suara) => suara.id === id) ?? { id, mesin: 'perangkat', voice: id };

const suaraDari = (bahasa: unknown): SuaraLayanan =>
  DAFTAR_SUARA.find((suara) => suara.bahasa === cariBahasa(bahasa).id)!;

export const suaraPertamaBahasa = (bahasa: unknown): string => suaraDari(bahasa).id;

/** The voice of the other engine that speaks when the service fails with this one; none for a device's voice. */
export function suaraCadangan(id: string): SuaraLayanan | null {
  const suara = cariSuara(id);
  if (suara.mesin === 'perangkat') return null;
  return DAFTAR_SUARA.find(({ mesin, bahasa }) => mesin !== suara.mesin && bahasa === suara.bahasa) ?? null;
}

/** The id of a voice, or of what may be one on this or another device. */
export function cekIdSuara(id: unknown): id is string {
  if (typeof id !== 'string' || !id) return false;
  return cariSuara(id).mesin !== 'perangkat' || (!/^(edge|google):/.test(id) && id.length <= 300);
}

/** The style that these values make, "kustom" when none does. */
export function gayaDariNilai(nilai: Pick<Required<GayaSuara>, 'rate' | 'pitch' | 'efek'>): KunciGaya {
  const semua = Object.entries(GAYA_SUARA) as [KunciGaya, GayaSuara][];
  const cocok = semua.find(
    ([, { rate, pitch, efek }]) => rate === nilai.rate && pitch === nilai.pitch && efek === nilai.efek,
  );
  return cocok?.[0] ?? 'kustom';
}

export const nilaiGaya = (gaya: unknown): GayaSuara | undefined => ambilMilik<GayaSuara>(GAYA_SUARA, gaya);

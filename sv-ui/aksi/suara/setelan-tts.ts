import { bentuk, boolean, type Medan, pecahan, pilihan, rekamDari } from '../../../sv-game/shared/bersih/bentuk';
import { ingatBersih } from '../../inti/model-aksi/ingat-bersih';
import type { LangkahDari } from '../../inti/model-aksi/langkah/katalog-langkah';
import { hitungan, kunciDari } from '../../inti/overlay/widget/medan';
import {
  type BahasaSuara,
  cariBahasa,
  cariSuara,
  cekIdSuara,
  EFEK_SUARA,
  type EfekSuara,
  GAYA_SUARA,
  gayaDariNilai,
  type KunciGaya,
  nilaiGaya,
  SUARA_BAWAAN,
} from './daftar-suara';

/** What is taken out of a text before it is spoken. */
export interface AmanBacaan {
  /** Bad words become "piip". */
  sensor: boolean;
  link: boolean;
  emoji: boolean;
  /** Letters that are held down: "haaaalo" becomes "halo". */
  ulang: boolean;
}

export interface SetelanTts {
  /** Texts are read aloud. */
  aktif: boolean;
  /** Voice id. */
  orang: string;
  mesin: 'edge' | 'google' | 'perangkat';
  bahasa: BahasaSuara['id'];
  gaya: KunciGaya;
  /** Speed, 0.5 to 2. */
  rate: number;
  /** Semitones, -12 to 12. */
  pitch: number;
  /** 0 to 100. */
  vol: number;
  efek: EfekSuara;
  aman: AmanBacaan;
  /** The most characters that are read. */
  maks: number;
  /** The device's voice as older versions named it. */
  voice: string;
}

const AMAN = bentuk({
  sensor: boolean(true),
  link: boolean(true),
  emoji: boolean(true),
  ulang: boolean(false),
});
export const AMAN_BAWAAN: AmanBacaan = Object.freeze(AMAN.bawaan());

/** Two decimals; null and blank texts take the default. */
const kecepatan: Medan<number> = (masuk) => {
  const adaAngka = typeof masuk === 'number' || (typeof masuk === 'string' && masuk.trim());
  return pecahan(1, { min: 0.5, maks: 2, desimal: 2 })(adaAngka ? masuk : undefined);
};

const NILAI = bentuk({
  aktif: (masuk) => masuk !== false,
  rate: kecepatan,
  pitch: hitungan(0, -12, 12),
  vol: hitungan(100, 0, 100),
  efek: pilihan(kunciDari(EFEK_SUARA), 'none'),
  aman: rekamDari(AMAN),
  maks: hitungan(300, 20, 500),
  voice: (masuk) => (typeof masuk === 'string' ? masuk : ''),
});

/** What an account starts with. */
export const setelanTtsBawaan: Readonly<Omit<SetelanTts, 'mesin'>> = Object.freeze({
  ...NILAI.bawaan(),
  orang: SUARA_BAWAAN,
  bahasa: 'id',
  gaya: 'normal',
  aman: AMAN_BAWAAN,
});

function pilihOrang(orang: unknown, voice: string): string {
  if (cekIdSuara(orang)) return orang;
  return cekIdSuara(voice) && cariSuara(voice).mesin === 'perangkat' ? voice : SUARA_BAWAAN;
}

export const bersihkanSetelanTts = ingatBersih((masuk): SetelanTts => {
  const nilai = NILAI.bersihkan(masuk);
  const suara = cariSuara(pilihOrang(masuk.orang, nilai.voice));
  return Object.freeze({
    ...nilai,
    aman: Object.freeze(nilai.aman),
    orang: suara.id,
    mesin: suara.mesin,
    bahasa: suara.mesin === 'perangkat' ? cariBahasa(masuk.bahasa).id : suara.bahasa,
    gaya: pilihan(kunciDari(GAYA_SUARA), gayaDariNilai(nilai))(masuk.gaya),
  });
});

/** The settings with which a speech step is read: a step may have a voice of its own. */
export function setelanTtsLangkah(masuk: unknown, langkah: Partial<LangkahDari<'suara.tts'>>): SetelanTts {
  const dasar = bersihkanSetelanTts(masuk);
  if (langkah.suara !== 'khusus') return dasar;
  const gaya = nilaiGaya(langkah.gaya);
  const { orang } = cekIdSuara(langkah.orang) ? langkah : dasar;
  return bersihkanSetelanTts({
    ...dasar,
    orang,
    gaya: gaya ? langkah.gaya : 'kustom',
    rate: langkah.rate ?? gaya?.rate,
    pitch: langkah.pitch ?? gaya?.pitch,
    efek: gaya?.efek,
  });
}

/*
 * Turns sound settings and default sound lists of unknown shape into typed values: what fails a
 * check is dropped or replaced by a default. Settings start from the default volumes, take over
 * valid levels, and then receive those replacements that pass their own check.
 */
import { adalahRekam, keRekam, rapikanTeks } from '../bersih/saring';
import {
  KATALOG_SUARA,
  KATEGORI_EKSTRA,
  KATEGORI_SUARA,
  type KategoriEkstra,
  type KategoriSuara,
  KUNCI_LOOP_SUARA,
  type LevelSuara,
  POLA_BERKAS_SUARA,
  POLA_KUNCI_BAWAAN,
  POLA_KUNCI_SUARA,
  VOLUME_BAWAAN,
} from './katalog';

/** One per-sound replacement. */
export interface GantiSuara {
  s: 'bawaan' | 'lain' | 'file';
  /** For "lain": the catalogue key of the sound to play. */
  k?: string;
  /** For "file": the stored file and its display name. */
  f?: string;
  n?: string;
  /** Override volume; absent means 2, the sound's own. */
  v?: 0 | 1 | 3;
}

export type SetelanSuara = Record<'utama' | KategoriSuara, LevelSuara> &
  Partial<Record<KategoriEkstra, LevelSuara>> & { ganti?: Record<string, GantiSuara> };

/** One default sound file of the service. */
export interface SuaraBawaan {
  f: string;
  n: string;
  /** Length in seconds, 0 when unknown. */
  d: number;
}

const GANTI_MAKS = 260;
const BAWAAN_MAKS = 220;

const levelSah = (nilai: unknown): nilai is LevelSuara => nilai === 0 || nilai === 1 || nilai === 2 || nilai === 3;
const berkasSah = (nilai: unknown): nilai is string => typeof nilai === 'string' && POLA_BERKAS_SUARA.test(nilai);

/**
 * Works on a copy of the defaults, so cleaning one user's settings leaves the shared ones
 * unchanged. `ganti` is present only when a replacement survives.
 */
export function cleanSetelanSuara(masuk: unknown): SetelanSuara {
  const rekam = keRekam(masuk);
  const hasil = { ...VOLUME_BAWAAN } as SetelanSuara;
  for (const kunci of ['utama', ...KATEGORI_SUARA, ...KATEGORI_EKSTRA] as const) {
    const level = rekam[kunci];
    if (levelSah(level)) hasil[kunci] = level;
  }
  const ganti = cleanGantiSuara(rekam.ganti);
  if (Object.keys(ganti).length > 0) hasil.ganti = ganti;
  return hasil;
}

function bersihkanGanti(kunci: string, masuk: Record<string, unknown>): GantiSuara | null {
  const dariKatalog = Object.hasOwn(KATALOG_SUARA, kunci);
  const { s, k, f, n, v } = masuk;
  // Volume 2 is dropped because absence already means it. Null spreads to nothing below.
  const keras = v === 0 || v === 1 || v === 3 ? { v: v as 0 | 1 | 3 } : null;
  // A sound cannot stand in for itself, and the own-key check refuses inherited names such as
  // "constructor".
  if (s === 'lain' && dariKatalog && typeof k === 'string' && k !== kunci && Object.hasOwn(KATALOG_SUARA, k)) {
    return { s, k, ...keras };
  }
  if (s === 'file' && (dariKatalog || POLA_KUNCI_SUARA.test(kunci)) && berkasSah(f)) {
    const nama = String(n ?? '').replace(/[\u0000-\u001f]/g, '');
    return { s, f, n: nama.slice(0, 60), ...keras };
  }
  // A refused replacement still keeps a valid volume: a bad file with `v: 1` leaves `{ s:
  // 'bawaan', v: 1 }`. Without a volume nothing remains and the entry is dropped.
  return keras && { s: 'bawaan', ...keras };
}

export function cleanGantiSuara(masuk: unknown): Record<string, GantiSuara> {
  const hasil: Record<string, GantiSuara> = {};
  // The limit counts incoming entries, valid or not.
  for (const [kunci, isi] of Object.entries(keRekam(masuk)).slice(0, GANTI_MAKS)) {
    const bisa =
      Object.hasOwn(KATALOG_SUARA, kunci) || POLA_KUNCI_SUARA.test(kunci) || KUNCI_LOOP_SUARA.includes(kunci);
    const ganti = bisa && adalahRekam(isi) ? bersihkanGanti(kunci, isi) : null;
    if (ganti) hasil[kunci] = ganti;
  }
  return hasil;
}

export function bersihkanSuaraBawaan(masuk: unknown): Record<string, SuaraBawaan> {
  const hasil: Record<string, SuaraBawaan> = {};
  let banyak = 0;
  for (const [kunci, isi] of Object.entries(keRekam(masuk))) {
    // Here only accepted entries count towards the limit.
    if (banyak === BAWAAN_MAKS) break;
    if (!POLA_KUNCI_BAWAAN.test(kunci) || !adalahRekam(isi) || !berkasSah(isi.f)) continue;
    // Unusable lengths become 0, meaning unknown; longer ones are cut to 300 s.
    const d = typeof isi.d === 'number' && Number.isFinite(isi.d) && isi.d > 0 ? Math.min(300, isi.d) : 0;
    hasil[kunci] = { f: isi.f, n: rapikanTeks(String(isi.n ?? '')) || 'suara', d: Math.round(d * 100) / 100 };
    banyak++;
  }
  return hasil;
}

import { adalahRekam } from '../../../sv-game/shared/bersih/saring';
import { salinDalam } from '../../inti/dasar/banding';
import {
  type AksiKustom,
  bersihkanLangkahAksi,
  type LangkahAksi,
  RANTAI_PICU_MAKS,
  ratakanLangkah,
} from '../../inti/model-aksi';
import type { JalurAksi } from '../../inti/toko/keadaan';

/** The kinds of devices that a run occupies while its steps run, with their labels. */
export const JALUR_AKSI: Readonly<Record<JalurAksi, string>> = {
  hp: 'HP',
  pc: 'PC',
  suara: 'Suara / OBS',
  game: 'Game',
};
export const DAFTAR_JALUR = Object.keys(JALUR_AKSI) as JalurAksi[];

function jalurLangkah({ t }: Pick<LangkahAksi, 't'>): JalurAksi | null {
  if (t === 'obs') return 'suara';
  return DAFTAR_JALUR.find((jalur) => jalur === t) ?? null;
}

const semuaLangkah = (aksi: AksiKustom): LangkahAksi[] => ratakanLangkah(bersihkanLangkahAksi(aksi));

const idPicu = (langkah: LangkahAksi): string =>
  langkah.t === 'alur' && langkah.k === 'picu' && typeof langkah.aksi === 'string' ? langkah.aksi : '';

/**
 * The actions that an action starts with `alur.picu` steps, directly or through others, at most so many levels down.
 * Null for one that no longer exists.
 */
function telusuriPicu(
  aksi: AksiKustom,
  semua: readonly AksiKustom[],
  dalamMaks: number,
): Map<string, AksiKustom | null> {
  const hasil = new Map<string, AksiKustom | null>();
  let lapis = [aksi];
  for (let dalam = 1; lapis.length && dalam <= dalamMaks; dalam++) {
    const berikut: AksiKustom[] = [];
    for (const id of lapis.flatMap(semuaLangkah).map(idPicu)) {
      if (!id || id === aksi.id || hasil.has(id)) continue;
      const terpicu = semua.find((isi) => adalahRekam(isi) && isi.id === id) ?? null;
      hasil.set(id, terpicu);
      if (terpicu) berikut.push(terpicu);
    }
    lapis = berikut;
  }
  return hasil;
}

/** Every step that a run of the action may come to, also in the actions that it starts. */
function langkahDijalankan(aksi: AksiKustom, semua: readonly AksiKustom[]): LangkahAksi[] {
  const terpicu = [...telusuriPicu(aksi, semua, RANTAI_PICU_MAKS).values()].filter((isi) => isi !== null);
  return [aksi, ...terpicu].flatMap(semuaLangkah);
}

/** The lanes that a run of the action occupies. */
export function jalurAksi(aksi: AksiKustom, semua: readonly AksiKustom[] = []): JalurAksi[] {
  const jalur = new Set(langkahDijalankan(aksi, semua).map(jalurLangkah));
  return DAFTAR_JALUR.filter((isi) => jalur.has(isi));
}

/** The step groups that it uses. */
export const targetAksi = (aksi: AksiKustom, semua: readonly AksiKustom[] = []): string[] => [
  ...new Set(langkahDijalankan(aksi, semua).map(({ t }) => t)),
];

/**
 * Copies of the actions that an action starts, null without any. They go one level beyond the longest chain, so that
 * the run can name the action that it refuses.
 */
export function salinAksiPicu(
  aksi: AksiKustom,
  semua: readonly AksiKustom[] = [],
): Record<string, AksiKustom | null> | null {
  const terpicu = telusuriPicu(aksi, semua, RANTAI_PICU_MAKS + 1);
  return terpicu.size ? salinDalam(Object.fromEntries(terpicu)) : null;
}

import { adalahRekam } from '../../../sv-game/shared/bersih/saring';
import type { JalurAksi } from '../../inti/keadaan';
import { type AksiKustom, bersihkanLangkahAksi, type LangkahAksi, RANTAI_PICU_MAKS, ratakanLangkah } from '../model';

/** The kinds of devices that a run occupies while its steps run, with their labels. */
export const JALUR_AKSI: Readonly<Record<JalurAksi, string>> = {
  hp: 'HP',
  pc: 'PC',
  suara: 'Suara / OBS',
  game: 'Game',
};
export const DAFTAR_JALUR = Object.keys(JALUR_AKSI) as JalurAksi[];

export function jalurLangkah({ t }: Pick<LangkahAksi, 't'>): JalurAksi | null {
  if (t === 'obs') return 'suara';
  return DAFTAR_JALUR.find((jalur) => jalur === t) ?? null;
}

/** An action that another one starts with an `alur.picu` step. */
export interface AksiTerpicu {
  id: string;
  /** Null for an action that no longer exists. */
  aksi: AksiKustom | null;
  /** Steps from action to action that lead to it. */
  dalam: number;
}

const semuaLangkah = (aksi: AksiKustom): LangkahAksi[] => ratakanLangkah(bersihkanLangkahAksi(aksi));

const idPicu = (langkah: LangkahAksi): string =>
  langkah.t === 'alur' && langkah.k === 'picu' && typeof langkah.aksi === 'string' ? langkah.aksi : '';

/**
 * The actions that an action starts, directly or through others, each once and the nearest first. One level beyond the
 * longest chain is looked at too, so that the run can name the action that it refuses.
 */
export function telusuriPicu(aksi: AksiKustom, semua: readonly AksiKustom[] = []): AksiTerpicu[] {
  const hasil: AksiTerpicu[] = [];
  const sudah = new Set(['', aksi.id]);
  let lapis = [aksi];
  for (let dalam = 1; lapis.length && dalam <= RANTAI_PICU_MAKS + 1; dalam++) {
    const berikut: AksiKustom[] = [];
    for (const id of lapis.flatMap(semuaLangkah).map(idPicu)) {
      if (sudah.has(id)) continue;
      sudah.add(id);
      const terpicu = semua.find((isi) => adalahRekam(isi) && isi.id === id) ?? null;
      hasil.push({ id, aksi: terpicu, dalam });
      if (terpicu) berikut.push(terpicu);
    }
    lapis = berikut;
  }
  return hasil;
}

/** The lanes and the step groups that a run of the action uses, also through the actions that it starts. */
export function pemakaianAksi(aksi: AksiKustom, terpicu: readonly AksiTerpicu[] = []) {
  const dijalankan = terpicu.flatMap((isi) => (isi.aksi && isi.dalam <= RANTAI_PICU_MAKS ? [isi.aksi] : []));
  const langkah = [aksi, ...dijalankan].flatMap(semuaLangkah);
  const jalur = new Set(langkah.map(jalurLangkah));
  return { lanes: DAFTAR_JALUR.filter((isi) => jalur.has(isi)), targets: [...new Set(langkah.map(({ t }) => t))] };
}

import { adalahRekam, ambilMilik, keRekam, type Rekam } from '../../../sv-game/shared/bersih/saring';
import { samaIsi } from './banding';

// Puts this device's changes of a JSON document on the one that another device has saved meanwhile.

export interface HasilGabung {
  isi: unknown;
  /** What both have changed, and this device's value where it is short: the other device's stands. */
  ditolak: string[];
}

/** Rows that can be told apart, by their id; texts are their own. Null for every other list. */
function petaBaris(daftar: unknown): Map<string, unknown> | null {
  if (!Array.isArray(daftar)) return daftar === undefined ? new Map() : null;
  const peta = new Map<string, unknown>();
  for (const isi of daftar) {
    const id = adalahRekam(isi) ? isi.id : isi;
    if (typeof id === 'string') peta.set(id, isi);
  }
  return peta.size === daftar.length ? peta : null;
}

/** A list of texts that keeps its length may be one of places, such as the keys one to five. */
const mungkinTempat = (daftar: unknown[]): boolean =>
  daftar.every((isi) => Array.isArray(isi) && isi.length === (daftar[0] as unknown[]).length) &&
  daftar.flat().some((isi) => typeof isi === 'string');

/** The ids of both lists, each new one behind the one that it followed. */
function susunId(utama: readonly string[], lain: readonly string[]): string[] {
  const hasil = [...utama];
  for (const [ke, id] of lain.entries()) {
    if (!hasil.includes(id)) hasil.splice(hasil.indexOf(lain[ke - 1]) + 1, 0, id);
  }
  return hasil;
}

export const namaMedan = (nama: string): string => nama.replace(/[A-Z]/g, (huruf) => ` ${huruf.toLowerCase()}`);

/**
 * `dasar` is the document that this device's changes began with, followed by what it has sent since without an answer:
 * the service may have any of these, and none of them is another device's change. `sebutan` is what the streamer calls a
 * field.
 */
export function gabungTiga(
  dasar: readonly unknown[],
  milik: unknown,
  baru: unknown,
  sebutan: (medan: string) => string = namaMedan,
): HasilGabung {
  const ditolak = new Set<string>();

  function gabungRekam(asal: readonly Rekam[], punya: Rekam, lain: Rekam, nama: (medan: string) => string): Rekam {
    const medan = new Set([...Object.keys(lain), ...Object.keys(punya)]);
    const hasil = [...medan].map((satu) => {
      const [a, b, ...c] = [punya, lain, ...asal].map((isi) => ambilMilik(isi, satu));
      return [satu, gabung(c, a, b, nama(satu))] as const;
    });
    return Object.fromEntries(hasil.filter(([, isi]) => isi !== undefined));
  }

  function gabungBaris(asal: readonly unknown[], punya: unknown, lain: unknown, nama: string): unknown[] | null {
    const peta = [punya, lain, ...asal].map(petaBaris);
    if (!peta.every((isi) => isi !== null) || mungkinTempat([punya, lain, asal[0]])) return null;
    const [a, b, ...c] = peta.map((isi) => Object.fromEntries(isi));
    const isi = gabungRekam(c, a, b, () => nama);
    const [petaMilik, petaLain, ...petaAsal] = peta;
    const [idMilik, idLain] = [petaMilik, petaLain].map((satu) => [...satu.keys()]);
    const seurut = (...dua: Map<string, unknown>[]) => {
      const [satu, lainnya] = dua.map((daftar) =>
        [...daftar.keys()].filter((id) => [petaMilik, petaLain, ...dua].every((isi) => isi.has(id))).join('\n'),
      );
      return satu === lainnya;
    };
    const dipindahLain = !petaAsal.some((satu) => seurut(satu, petaLain));
    const dipindahMilik = !petaAsal.every((satu) => seurut(satu, petaMilik));
    if (dipindahLain && dipindahMilik && !seurut(petaMilik, petaLain)) ditolak.add(nama);
    const urutan = dipindahLain ? susunId(idLain, idMilik) : susunId(idMilik, idLain);
    return urutan.filter((id) => Object.hasOwn(isi, id)).map((id) => isi[id]);
  }

  function gabung(asal: readonly unknown[], punya: unknown, lain: unknown, nama: string): unknown {
    if (samaIsi(punya, lain) || asal.some((isi) => samaIsi(isi, lain))) return punya;
    // Also what was changed and changed back is an edit, as the service may have the one without the other.
    if (asal.every((isi) => samaIsi(punya, isi))) return lain;
    if (adalahRekam(punya) && adalahRekam(lain)) {
      return gabungRekam(asal.map(keRekam), punya, lain, sebutan);
    }
    const baris = Array.isArray(punya) && Array.isArray(lain) ? gabungBaris(asal, punya, lain, nama) : null;
    if (!baris) ditolak.add(['string', 'number'].includes(typeof punya) ? `${nama} ${punya}`.slice(0, 60) : nama);
    return baris ?? lain;
  }

  return { isi: gabung(dasar, milik, baru, ''), ditolak: [...ditolak] };
}

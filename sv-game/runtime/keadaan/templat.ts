import { adalahRekam, keRekam, type Rekam } from '../../shared/bersih/saring';
import { buatPeta, NAMA_MAKS } from './jepit';

// How every stored state is read: by a template, which is mostly the state that a game begins with.

/** Whatever a game's state begins with is in its snapshot, so that no field can be forgotten. */
export const kunciDari = <T extends object>(awal: T) => Object.keys(awal) as (keyof T & string)[];

/** A deep copy of plain data. With thousands of senders the platform's own cloning would take most of a frame. */
export function salin<T>(nilai: T): T;
export function salin(nilai: unknown): unknown {
  if (Array.isArray(nilai)) return nilai.map((isi) => salin(isi));
  if (!adalahRekam(nilai)) return nilai;
  // A map by viewer stays without inherited keys, so that "__proto__" is a name like any other.
  const hasil: Rekam = Object.getPrototypeOf(nilai) ? { ...nilai } : buatPeta();
  for (const kunci in nilai) hasil[kunci] = salin(nilai[kunci]);
  return hasil;
}

/**
 * The template with what the stored record has in its places: numbers, texts and booleans of the same type, and records
 * field by field. Of a list, of a map by viewer, and where the template is still null, a copy comes back as it is.
 */
export function isiDari<T>(templat: T, tersimpan: unknown): T;
export function isiDari(templat: unknown, tersimpan: unknown): unknown {
  if (templat === null) return salin(tersimpan ?? null);
  // Without bounds: a sultan's gifts may be worth more than a billion metres.
  if (typeof templat === 'number') return Number.isFinite(tersimpan) ? tersimpan : templat;
  if (Array.isArray(templat)) return Array.isArray(tersimpan) ? salin(tersimpan) : templat;
  if (!adalahRekam(templat)) return typeof tersimpan === typeof templat ? tersimpan : templat;
  const isi = keRekam(tersimpan);
  if (!Object.getPrototypeOf(templat)) return Object.assign(buatPeta(), salin(isi));
  return Object.fromEntries(Object.entries(templat).map(([kunci, contoh]) => [kunci, isiDari(contoh, isi[kunci])]));
}

/** The stored record's plain values alone, where the template has one of the same type. */
export function gabungSejenis<T extends object>(data: unknown, templat: T): Partial<T> {
  const isi = keRekam(data);
  const sejenis = Object.entries(templat).flatMap(([kunci, contoh]) => {
    const nilai = isi[kunci];
    if (typeof contoh === 'object' || isiDari(contoh, nilai) !== nilai) return [];
    return [[kunci, typeof nilai === 'string' ? nilai.slice(0, NAMA_MAKS) : nilai]];
  });
  return Object.fromEntries(sejenis);
}

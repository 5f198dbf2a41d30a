/*
 * Turns loose data from outside into inputs of the core, or into null when they cannot be used.
 * Without a valid team nothing passes; other bad values are mostly replaced by defaults or left
 * out, so one wrong field does not cost the whole input. One function takes ready-made inputs of
 * three kinds, the other a viewer record that can only become a join.
 */
import { potongTeks } from '../../../runtime/keadaan/jepit';
import { adalahRekam, keRekam } from '../../../shared/bersih/saring';
import { JUMLAH_TINGKAT_DUAKUBU } from '../../../shared/dua-kubu';
import { type GabungDuaKubu, type MasukanDuaKubu, sisiSah } from '../../dua-kubu/inti';

const NAMA_MAKS = 48;
const FOTO_MAKS = 1000;

/**
 * Text, NaN, infinity, 0 and negative numbers give the default, and 3.9 gives 3. A fraction such
 * as 0.5 passes the test and comes out as 0.
 */
const utuh = (nilai: unknown, bawaan: number) =>
  typeof nilai === 'number' && Number.isFinite(nilai) && nilai > 0 ? Math.floor(nilai) : bawaan;

/** An input of the core from anything that a parent page may send; null when it is none. */
export function normalkanMasukanDuaKubu(masuk: unknown): MasukanDuaKubu | null {
  if (!adalahRekam(masuk) || !sisiSah(masuk.tim)) return null;
  const { jenis, tim, gratis } = masuk;
  const nama = potongTeks(masuk.nama, NAMA_MAKS);
  const foto = potongTeks(masuk.foto, FOTO_MAKS);
  // Raised to 1, since a fraction below 1 would otherwise count as no like or gift at all.
  const n = Math.max(1, utuh(masuk.n, 1));
  if (jenis === 'like') return { jenis, tim, nama, n };
  // The two flags lean opposite ways: komen holds unless it is exactly false, lama only if it is
  // exactly true.
  if (jenis === 'gabung') return { jenis, tim, nama, foto, komen: masuk.komen !== false, lama: masuk.lama === true };
  if (jenis !== 'gift') return null;
  const tingkat = utuh(masuk.tingkat, 0);
  const gift: MasukanDuaKubu = { jenis, tim, koin: utuh(masuk.koin, 1), n, nama, foto };
  // A tier out of range is left off and the gift still goes through with its coins.
  if (tingkat >= 1 && tingkat <= JUMLAH_TINGKAT_DUAKUBU) gift.tingkat = tingkat;
  if (gratis === 'follow' || gratis === 'share') gift.gratis = gratis;
  if (masuk.kg !== undefined) gift.kg = utuh(masuk.kg, 1);
  return gift;
}

/** A joiner as the service describes him. */
export function masukanGabung(penonton: unknown): GabungDuaKubu | null {
  // Here the photo comes under av, and a viewer who came by gift is marked as not having
  // commented. Unlike above, an empty name is refused.
  const { tim, av, cara, ...isi } = keRekam(penonton);
  const nama = potongTeks(isi.nama, NAMA_MAKS);
  return sisiSah(tim) && nama
    ? { jenis: 'gabung', tim, nama, foto: potongTeks(av, FOTO_MAKS), komen: cara !== 'gift' }
    : null;
}

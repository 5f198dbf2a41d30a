/*
 * Turns the running state into plain data and reads stored data back into a state that the race
 * can go on from. The way out copies everything; the way in trusts nothing: the required parts are
 * checked first, then the supporters and trimmed names are read, and last the rest is filled from
 * a fresh state and overlaid with the fields that need stricter reading.
 */
import { buatPeta, pilihDari } from '../../../runtime/keadaan/jepit';
import { isiDari } from '../../../runtime/keadaan/templat';
import { adalahRekam, keDaftar, keRekam, type Rekam } from '../../../shared/bersih/saring';
import { cleanAngkaDuaKubu, cleanTingkatDuaKubu } from '../../../shared/dua-kubu';
import { DAFTAR_TIM, perTim } from '../../../shared/tim';
import { bersihkanFoto, sisiSah } from './keadaan';
import { MAKS_PENDUKUNG_DUAKUBU } from './pendukung';
import {
  type AndilDuaKubu,
  FASE_DUAKUBU,
  type KeadaanDuaKubu,
  type PendukungDuaKubu,
  type SalinanDuaKubu,
} from './tipe';

/** The trimmed names go as lists: tens of thousands of them are copied and stored every second. */
export const salin = ({ terpangkas, ...lain }: KeadaanDuaKubu): SalinanDuaKubu => ({
  ...structuredClone(lain),
  terpangkas: perTim((tim) => [...terpangkas[tim]]),
});

const ARUS = { id: 0, tk: 0, m: 0, sisa: 0, laju: 0, n: 1, t0: 0, andil: [] as AndilDuaKubu[] };
const DORONG_TUNDA = { tk: 0, m: 0, dur: 0, n: 1, andil: [] as AndilDuaKubu[] };
const TAHAN_TUNDA = { dtk: 0, tingkat: 1, nama: '', adu: false };
const PENDUKUNG = { koin: 0, kt: 0, total: 0, t0: 0, tk: 0, seq: 0, komen: false, pindah: false };

function bacaTunda({ daftar, tahan }: Rekam): KeadaanDuaKubu['tunda'] {
  const { penahan } = keRekam(tahan);
  const tahanan = isiDari(TAHAN_TUNDA, tahan);
  return {
    daftar: keDaftar(daftar).flatMap((satu) => {
      const { tim } = keRekam(satu);
      const isi = isiDari(DORONG_TUNDA, satu);
      // A waiting push needs a side, metres and a duration, or it alone is dropped: of 5 m over 0
      // s and 8 m over 4 s, only the second stays.
      return sisiSah(tim) && isi.m > 0 && isi.dur > 0 ? [{ tim, ...isi }] : [];
    }),
    tahan: sisiSah(penahan) && tahanan.dtk > 0 ? { penahan, ...tahanan } : null,
  };
}

function bacaPendukung(nilai: unknown) {
  const peta = buatPeta<PendukungDuaKubu>();
  for (const [nama, isi] of Object.entries(keRekam(nilai))) {
    if (adalahRekam(isi)) peta[nama] = { ...isiDari(PENDUKUNG, isi), foto: bersihkanFoto(isi.foto) };
  }
  return peta;
}

/** The state that a snapshot holds, with a fresh one's values for what it lacks; null when it is no snapshot. */
export function bacaSalinan(catatan: unknown, segar: KeadaanDuaKubu): KeadaanDuaKubu | null {
  // Takes both a record that holds the state under `S` and the bare state.
  const isi = keRekam(keRekam(catatan).S ?? catatan);
  const fase = pilihDari(isi.fase, FASE_DUAKUBU, null);
  const arus = keRekam(isi.arus);
  const { pendukung, akun, tunda } = isi;
  if (!fase || !adalahRekam(pendukung) || !adalahRekam(akun) || !adalahRekam(tunda)) return null;
  // Empty lists pass, but each side must have one.
  if (!DAFTAR_TIM.every((tim) => Array.isArray(arus[tim]))) return null;

  const peta = perTim((tim) => bacaPendukung(pendukung[tim]));
  const terpangkas = perTim((tim) => {
    const nama = keDaftar(keRekam(isi.terpangkas)[tim]).filter((satu) => typeof satu === 'string');
    // A name that is still in the side's map is left out, so that nobody counts both as present
    // and as trimmed. The set comes after the cut, so repeated names can leave it smaller than the
    // limit.
    return new Set(nama.filter((satu) => !peta[tim][satu]).slice(0, MAKS_PENDUKUNG_DUAKUBU.terpangkas));
  });
  const S = isiDari(segar, isi);
  S.akun.gratis = Math.max(0, S.akun.gratis);
  // What follows `...S` must stay after it, since it replaces the loosely filled values. The
  // counts are taken anew from the entries that were kept, not from the stored numbers.
  return {
    ...S,
    fase,
    A: cleanAngkaDuaKubu(isi.A ?? segar.A),
    T: cleanTingkatDuaKubu(isi.T ?? segar.T),
    arus: perTim((tim) =>
      keDaftar(arus[tim])
        .map((satu) => isiDari(ARUS, satu))
        .filter(({ sisa, laju }) => sisa > 0 && laju > 0),
    ),
    tunda: bacaTunda(tunda),
    pemimpin: pilihDari(isi.pemimpin, DAFTAR_TIM, null),
    pendukung: peta,
    ukuran: perTim((tim) => Object.keys(peta[tim]).length),
    terpangkas,
    nTerpangkas: perTim((tim) => terpangkas[tim].size),
  };
}

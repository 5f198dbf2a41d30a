/*
 * Rebuilds the parts of a stored round from data of unknown shape. Each reader first checks the
 * fields that have no sensible default and gives null without them, then fills the rest from a
 * template. The list and map readers drop those nulls, so one bad entry costs only itself. Side,
 * action and melayang traits go through shared helpers, so flows, events and cutscenes follow the
 * same rules.
 */
import { buatPeta, type Peta, pilihDari } from '../../runtime/keadaan/jepit';
import { isiDari } from '../../runtime/keadaan/templat';
import { adalahRekam, keRekam, type Rekam } from '../../shared/bersih/saring';
import { kindMelayangAda } from '../../shared/tangga/melayang';
import { DAFTAR_SISI } from '../../shared/tangga/sisi';
import { POLA_LAJUR, sisiLajur } from '../lajur';
import { LANGKAH_DT } from '../tetapan';
import { ANTRE_MAKS, type AntreanLajur, antreanBaru, type EntriAntrean, jumlahEntri, tanggaEntri } from './antrean';
import { type Arus, buatArus } from './arus';
import { TANPA_NAMA } from './keadaan-awal';
import type { BedaVersi } from './ruang';
import type { AcaraInti, HopTangga, Pengirim, SinemaTangga, Sumbangan } from './tipe';

// The parts of a stored round. Each comes out whole or is dropped alone: one damaged field must not stop every tick.

export const hingga = (nilai: unknown): nilai is number => Number.isFinite(nilai);

/** A map by viewer; null from `baca` drops an entry. */
export function bacaPeta<T>(masuk: unknown, baca: (isi: Rekam) => T | null): Peta<T> {
  const peta = buatPeta<T>();
  for (const [nama, isi] of Object.entries(keRekam(masuk))) {
    const nilai = adalahRekam(isi) ? baca(isi) : null;
    if (nilai) peta[nama] = nilai;
  }
  return peta;
}

/**
 * Anything but an array gives an empty list, and entries that are no records are skipped before
 * `baca` sees them.
 */
export const bacaDaftar = <T>(masuk: unknown, baca: (isi: Rekam) => T | null): T[] =>
  (Array.isArray(masuk) ? masuk : []).filter(adalahRekam).flatMap((isi) => baca(isi) ?? []);

const bacaPengirim = (masuk: unknown): Peta<Pengirim> =>
  bacaPeta(masuk, (isi) => (hingga(isi.n) ? isiDari({ n: 0, ev: '', av: '' }, isi) : null));

/**
 * `t` joins the template only when a finite one is stored. Otherwise an entry without it would
 * come back with `t: 0` and differ from what was saved.
 */
export const bacaTop = (masuk: unknown): Peta<Sumbangan> =>
  bacaPeta(masuk, (isi) => isiDari({ koin: 0, tangga: 0, ...(hingga(isi.t) && { t: 0 }) }, isi));

function bacaEntri(isi: Rekam, akey: string, beda: BedaVersi): EntriAntrean | null {
  if (typeof isi.kind !== 'string' || !hingga(isi.unit) || !hingga(isi.n) || isi.n < 0) return null;
  const per = bacaPengirim(isi.per);
  // The entry's name falls back to the first sender in `per`. Further down, a name that is missing
  // from `per` gets a row with `n: 0`, so the named sender can always be looked up there.
  const nama = Object.keys(per)[0] ?? TANPA_NAMA;
  const entri = {
    ...isiDari({ koin: 0, unit: 0, tier: 1, like: false, gratis: false, nama }, isi),
    ...isiDari({ lain: 0, ekstraN: 0, ekstraTangga: 0, ekstraDur: 0 }, isi),
    kind: beda.kindTersimpan(akey, isi.kind),
    sinema: pilihDari(isi.sinema, ['penuh', 'singkat', 'gabung', 'lanjut'] as const, null),
    n: Math.floor(isi.n),
    per,
  };
  per[entri.nama] ??= { n: 0, ev: '', av: '' };
  // `n` was rounded down, so a stored 0.5 has become 0. An entry that counts nothing at all is
  // dropped.
  return jumlahEntri(entri) > 0 ? entri : null;
}

/** The queues of the lanes that the version has. Their totals are counted anew. */
export function bersihAntrean(masuk: unknown, beda: BedaVersi): Record<string, AntreanLajur> {
  const semua: Record<string, AntreanLajur> = {};
  for (const [akey, isi] of Object.entries(keRekam(masuk))) {
    const { daftar, cepat } = keRekam(isi);
    // The lane's key stands in for a kind here, only to ask whether this version has the lane.
    if (!POLA_LAJUR.test(akey) || !beda.kindTersimpan(akey, akey) || !Array.isArray(daftar)) continue;
    const antrean = { ...antreanBaru(), ...(hingga(cepat) && { cepat }) };
    // Cut before reading, so damaged entries among the first `ANTRE_MAKS` use up places and later
    // ones do not move up.
    for (const entri of bacaDaftar(daftar.slice(0, ANTRE_MAKS), (satu) => bacaEntri(satu, akey, beda))) {
      antrean.daftar.push(entri);
      // Summed from the entries that survived. The stored totals would still count dropped ones,
      // and the lane would owe steps that nothing can deliver.
      antrean.n += jumlahEntri(entri);
      antrean.tangga += tanggaEntri(entri);
    }
    semua[akey] = antrean;
  }
  return semua;
}

/** What every record of a push says of its action. */
function bacaAksi(isi: Rekam) {
  const aksi = isiDari({ id: 0, kind: '', akey: '', nama: TANPA_NAMA }, isi);
  // A missing or unknown side is derived from the lane's key.
  return { ...aksi, sisi: pilihDari(isi.sisi, DAFTAR_SISI, sisiLajur(aksi.akey)) };
}

/**
 * Null for an unknown `km`; spreading null adds nothing, so classic records simply come out
 * without these traits.
 */
const bacaCiri = <T extends object>(isi: Rekam, contoh: T) =>
  kindMelayangAda(isi.km) ? { km: isi.km, ...isiDari({ tingkat: 0, ...contoh }, isi) } : null;

export function bacaArus(isi: Rekam): Arus | null {
  if (!hingga(isi.sisa) || !hingga(isi.n) || !hingga(isi.k) || !hingga(isi.S) || isi.S <= 0) return null;
  const aksi = bacaAksi(isi);
  // A real flow serves as the template, so fields that the record lacks get the values of a new
  // flow. The cleaned action is spread after the stored fields and wins over them.
  const contoh = buatArus({ ...aksi, tier: 1, unit: 0, jumlah: isi.sisa, dur: LANGKAH_DT });
  return { ...isiDari(contoh, isi), ...aksi, ...bacaCiri(isi, { kuasai: false, lanjut: false, av: '' }) };
}

export function bacaAcara(isi: Rekam): AcaraInti | null {
  const { t, g } = isi;
  const jenis = pilihDari(isi.jenis, ['lepas', 'kena'] as const, null);
  // No `km` is fine, as in classic pushes, but an unknown one drops the event; `bacaCiri` alone
  // would keep it without its traits.
  if (!hingga(t) || !jenis || !adalahRekam(g) || (g.km && !kindMelayangAda(g.km))) return null;
  // Read ahead of the rest because other values rest on it: with `unit` 5, `n` 3 and no stored
  // `jumlah`, the push gets 15. Its `dur` is raised to at least `LANGKAH_DT`.
  const ukuran = isiDari({ tier: 1, koin: 0, unit: 0, tangga: 0, n: 1, pengirim: 1, dur: 0 }, g);
  const dorong = {
    ...{ ...bacaAksi(g), ...bacaCiri(g, { kuasai: false, lanjut: false }), ...ukuran },
    ...isiDari({ like: false, gratis: false, ev: '', av: '', t0: t, kenaDlm: 0 }, g),
    ...isiDari({ jumlah: ukuran.unit * ukuran.n }, g),
    ...{ dur: Math.max(LANGKAH_DT, ukuran.dur), per: bacaPengirim(g.per), sinema: null },
  };
  return { ...isiDari({ t, seq: 0 }, isi), jenis, g: dorong };
}

export function bacaSinema(isi: unknown): SinemaTangga | null {
  // Here the side itself must be stored; the lane's key is not accepted in its place.
  if (!adalahRekam(isi) || !hingga(isi.t) || !hingga(isi.dur) || !pilihDari(isi.sisi, DAFTAR_SISI, null)) return null;
  const waktu = isiDari({ n: 1, t: 0, dur: 0, kamera: false, mulai: 0 }, isi);
  // `jeda` is set whatever was stored, so a restored cutscene holds the round paused.
  return { ...bacaAksi(isi), ...bacaCiri(isi, {}), ...waktu, jeda: true };
}

export function bacaHop(isi: unknown): HopTangga | null {
  // Input that is no record leaves the template's zeros, which the next line turns into null.
  const hop = isiDari({ n: 0, k: 0, jalan: 0, dur: 0, belok: false, hx0: 0, hx1: 0, dari: 0 }, isi);
  return hop.n >= 1 && hop.dur > 0 ? hop : null;
}

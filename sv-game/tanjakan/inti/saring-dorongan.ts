/*
 * Turns untyped snapshot data about gifts into bounded records: pushes with their slots, gifts
 * that have yet to act, and notices about givers. Lists are cut to a maximum length, entries of a
 * kind that is not accepted are dropped, and the numbers of the rest go through the clamping
 * helpers. Slots refer to pushes by index, so saringPasangan cleans the pushes first and hands
 * saringSlot a table from old to new positions. The same checks run when a snapshot is made and
 * when it is restored.
 */
import {
  buatPeta,
  jepitNilai,
  jepitNilaiBulat,
  pilihDari,
  potongTeks,
  saringUrlHttps,
} from '../../runtime/keadaan/jepit';
import { adalahRekam, keDaftar, keRekam, type Rekam } from '../../shared/bersih/saring';
import { AKSI_TANJAKAN, GOLONGAN_TIM, pasangKoin } from '../../shared/tanjakan/tabel';
import { DAFTAR_TIM } from '../../shared/tim';
import type { Dorongan, EntriTertunda, KabarGift, PengirimDorong, SlotPendorong } from '../tipe';
import type { PotretDorongan } from './tipe-potret';

const MAKS_DORONGAN = 5000;
const MAKS_SLOT = 200;
const MAKS_SIAPA = 60;
const MAKS_TERTUNDA = 400;
const MAKS_PENGIRIM = 2000;
const MAKS_KABAR = 60;

export const jenisDikenal = (kind: unknown): kind is string =>
  typeof kind === 'string' && AKSI_TANJAKAN[kind] !== undefined;
const jenisDorong = (kind: unknown): kind is string => jenisDikenal(kind) && Boolean(AKSI_TANJAKAN[kind].dorong);

/**
 * Accepts kinds whose table entry has dorong set, and 'bonus', which is let through by name
 * without a look at the table.
 */
function saringDorongan(masuk: unknown): Dorongan | null {
  const d = keRekam(masuk);
  if (d.kind !== 'bonus' && !jenisDorong(d.kind)) return null;
  const hasil: Dorongan = {
    kind: d.kind,
    g: pilihDari(d.g, GOLONGAN_TIM, 'bantuan'),
    A: jepitNilai(d.A),
    n: jepitNilai(d.n, 1, 0, 1e9),
    sisa: jepitNilai(d.sisa, 0, 0, 1e6),
    rate: jepitNilai(d.rate),
    m: jepitNilai(d.m),
    v: jepitNilai(d.v, 0, -1e6, 1e6),
    by: potongTeks(d.by, 40),
  };
  // Optional fields are copied when present and otherwise stay absent instead of becoming 0 or
  // false.
  if (Number.isFinite(d.mT)) hasil.mT = jepitNilai(d.mT, 0, 0, 1e12);
  // Without it the duel would count a restored push a second time.
  if (Number.isFinite(d.aduM)) hasil.aduM = jepitNilai(d.aduM, 0, 0, 1e12);
  if (d.aduHitung) hasil.aduHitung = true;
  if (d.bonus) hasil.bonus = true;
  if (d.tahan) hasil.tahan = true;
  return hasil;
}

function saringSlot(masuk: unknown, indeksBaru: readonly number[], banyak: number): SlotPendorong | null {
  const s = keRekam(masuk);
  if (!jenisDorong(s.kind)) return null;
  // The cut is taken from the end, so of more than 60 givers the last 60 stay.
  const siapa = keDaftar(s.siapa)
    .filter((baris): baris is unknown[] => Array.isArray(baris) && typeof baris[0] === 'string' && baris[0] !== '')
    .slice(-MAKS_SIAPA);
  // Indices that are no integer, lie outside the table or belong to a dropped push all become -1,
  // which the filter below removes together with duplicates.
  const p = keDaftar(s.p).map((i) => (Number.isInteger(i) ? (indeksBaru[i as number] ?? -1) : -1));
  return {
    kind: s.kind,
    tim: pilihDari(s.tim, GOLONGAN_TIM, 'bantuan'),
    n: jepitNilaiBulat(s.n, 1, 0, 1e9),
    anon: jepitNilaiBulat(s.anon, 0, 0, 1e9),
    siapa: siapa.map(([nama, n, av]) => [potongTeks(nama, 40), jepitNilaiBulat(n, 1, 0, 1e9), saringUrlHttps(av)]),
    p: [...new Set(p)].filter((i) => i >= 0 && i < banyak),
  };
}

/** Pushes with the pushers that hold them; when a push is dropped, the indices behind it follow. */
export function saringPasangan({ pushes: daftar, slot }: Rekam): PotretDorongan {
  const pushes: Dorongan[] = [];
  // Maps each old position to the new one, or to -1 for a dropped push. If the second of three is
  // dropped, the table is [0, -1, 1], and a slot with p [0, 1, 2] ends up with [0, 1].
  const indeksBaru = keDaftar(daftar)
    .slice(0, MAKS_DORONGAN)
    .map((masuk) => {
      const bersih = saringDorongan(masuk);
      return bersih ? pushes.push(bersih) - 1 : -1;
    });
  return {
    pushes,
    slot: keDaftar(slot)
      .slice(0, MAKS_SLOT)
      .map((s) => saringSlot(s, indeksBaru, pushes.length))
      .filter((s) => s !== null),
  };
}

function saringSiapa(masuk: Rekam) {
  const hasil = buatPeta<PengirimDorong>();
  for (const [nama, isi] of Object.entries(masuk).slice(0, MAKS_PENGIRIM)) {
    const { n: unit, av } = keRekam(isi);
    const n = jepitNilaiBulat(unit, 0, 0, 1e9);
    // Senders without a name or with less than one unit are left out.
    if (nama && n >= 1) hasil[nama.slice(0, 40)] = { n, av: saringUrlHttps(av) };
  }
  return hasil;
}

function saringEntri(masuk: unknown): EntriTertunda | null {
  const e = keRekam(masuk);
  const n = jepitNilaiBulat(e.n, 0, 0, 1e9);
  if (!jenisDikenal(e.kind) || n < 1) return null;
  const names = keDaftar(e.names).filter((nama): nama is string => typeof nama === 'string' && nama !== '');
  const hasil: EntriTertunda = { kind: e.kind, n, names: names.slice(0, 3).map((nama) => nama.slice(0, 40)) };
  // A missing, non-numeric, NaN or larger value leaves the entry without a coin amount; the gift
  // itself is kept.
  if (typeof e.koin === 'number' && e.koin <= 1_000_000) pasangKoin(hasil, e.koin);
  // Without a sender record the field stays absent, and the restore then passes null to
  // effects.trigger.
  if (adalahRekam(e.siapa)) hasil.siapa = saringSiapa(e.siapa);
  return hasil;
}

/** Gifts that have not acted yet. */
export const saringTertunda = (masuk: unknown): EntriTertunda[] =>
  keDaftar(masuk)
    .slice(0, MAKS_TERTUNDA)
    .map(saringEntri)
    .filter((e) => e !== null);

/** Gifts whose givers are still to be named. */
export const saringKabar = (masuk: unknown): KabarGift[] =>
  keDaftar(masuk)
    .slice(0, MAKS_KABAR)
    .flatMap((satu) => {
      const { kind, n, by, sisi: tim, meter, ev, av } = keRekam(satu);
      const sisi = pilihDari(tim, DAFTAR_TIM, null);
      const nama = potongTeks(by, 40);
      // A notice needs a known kind, a side and a name; the empty array makes flatMap drop it.
      if (!jenisDikenal(kind) || !sisi || !nama) return [];
      const angka = { n: jepitNilaiBulat(n, 1, 1, 1e9), meter: jepitNilai(meter, 0, 0, 1e12) };
      return [{ kind, by: nama, sisi, ...angka, ev: potongTeks(ev, 40), av: saringUrlHttps(av) }];
    });

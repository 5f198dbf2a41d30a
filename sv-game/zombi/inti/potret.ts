/*
 * Turns the running state into plain data and back. Writing stores the name Maps as lists of
 * pairs, shortens the boards and leaves out pending events. Reading first rejects data whose
 * phase, pattern, result or course does not fit, then fills a fresh state from it. Only after that
 * are numbers clamped and gifts, queues and boards rebuilt, since both steps lean on the rules and
 * values already in that state.
 */
import {
  buatPeta,
  jepitNilai,
  jepitNilaiBulat,
  pilihDari,
  potongTeks,
  saringUrlHttps,
} from '../../runtime/keadaan/jepit';
import { isiDari } from '../../runtime/keadaan/templat';
import { adalahRekam, keDaftar, keRekam, type Rekam } from '../../shared/bersih/saring';
import {
  AKSI_ZOMBI,
  adalahKindZombi,
  bersihkanAturanMainZombi,
  bersihkanHasilZombi,
  JARAK_LARI_ZOMBI,
  type KindZombi,
} from '../../shared/zombi';
import { buatDorong } from './dorong';
import { keadaanAwal, lintasanRonde, perTim } from './keadaan';
import { POLA_ZOMBI } from './lintasan';
import type { EntriAntre, EntriTunggu, GiftMasuk, KeadaanZombi, PerTim, PetaNama } from './tipe';

/** Names are stored as pairs: JSON keeps their order only in a list. */
type Pasangan = [nama: string, nilai: number][];
type Tersimpan<T> = Omit<T, 'per'> & { per: Pasangan };
type Papan = 'mvp' | 'mvpM' | 'mvpLive';

/** The state as plain data. */
export type PotretInti = Omit<KeadaanZombi, Papan | 'antreJeda' | 'tundaDorong' | 'jedaTunggu'> &
  Record<Papan, PerTim<Pasangan>> &
  Record<'antreJeda' | 'tundaDorong', Tersimpan<EntriAntre>[]> & { jedaTunggu: Tersimpan<EntriTunggu>[] };

const HURUF_NAMA = 60;
const METER_MAKS = 1e7;

/** The highest of a tally, still in the order in which they first scored. */
function potongPapan(peta: PetaNama, batas: number): Pasangan {
  // The set holds the pair arrays themselves, so the filter finds them by identity. With a limit
  // of 2, a 3, b 1, c 5 gives a, c and not c, a: the order of arrival has to survive because it
  // settles ties later on. The sort is stable, so among equals at the cut the earlier name stays.
  const semua = [...peta];
  if (semua.length <= batas) return semua;
  const tetap = new Set(semua.toSorted((a, b) => b[1] - a[1]).slice(0, batas));
  return semua.filter((baris) => tetap.has(baris));
}

export function buatPotret(S: KeadaanZombi, batasNama: number): PotretInti {
  // The fields that hold Maps are taken out to be stored as pairs. The rest is cloned deeply, so
  // the snapshot does not change as the game runs on.
  const { mvp, mvpM, mvpLive, antreJeda, tundaDorong, jedaTunggu, ev: _, ...polos } = S;
  const simpan = <T extends { per: PetaNama }>(entri: T) => ({ ...entri, per: [...entri.per] });
  const ronde = perTim((tim) => potongPapan(mvp[tim], batasNama));
  // The metres follow the names kept in the round's board, in the same order, so the two boards
  // cannot name different people. A name without metres gets 0.
  return {
    ...structuredClone(polos),
    mvp: ronde,
    mvpM: perTim((tim) => ronde[tim].map(([nama]) => [nama, mvpM[tim].get(nama) ?? 0])),
    mvpLive: perTim((tim) => potongPapan(mvpLive[tim], batasNama)),
    antreJeda: antreJeda.map(simpan),
    tundaDorong: tundaDorong.map(simpan),
    jedaTunggu: jedaTunggu.map(simpan),
    ev: [],
  };
}

const cacah = (nilai: unknown, bawaan = 0) => jepitNilaiBulat(nilai, bawaan, 0);

/** The entries of a stored list that name a kind of this game. */
const berjenis = (nilai: unknown) =>
  keDaftar(nilai).filter((isi): isi is Rekam & { kind: KindZombi } => adalahRekam(isi) && adalahKindZombi(isi.kind));

function bacaNama(nilai: unknown, batas: number): PetaNama {
  // The limit counts unusable pairs too. A number stored as text is skipped, not converted. When
  // two names are the same after shortening, the later value replaces the earlier one.
  const peta: PetaNama = new Map();
  for (const [nama, angka] of keDaftar(nilai).slice(0, batas).map(keDaftar)) {
    if (typeof nama === 'string' && Number.isFinite(angka)) peta.set(potongTeks(nama, HURUF_NAMA), jepitNilai(angka));
  }
  return peta;
}

const bacaPapan = (nilai: unknown) => perTim((tim) => bacaNama(keRekam(nilai)[tim], 5000));

/**
 * Entries of an unknown kind are dropped. The field buru is set only when it is above 0, and is
 * otherwise absent rather than 0.
 */
const bacaAntrean = (nilai: unknown): EntriAntre[] =>
  berjenis(nilai).map(({ kind, m, tampil, n, buru, ikut, per }) => ({
    kind,
    m: jepitNilai(m, 0, 0, METER_MAKS),
    tampil: Boolean(tampil),
    n: cacah(n, 1),
    ikut: cacah(ikut),
    per: bacaNama(per, 50),
    ...(Number(buru) > 0 && { buru: jepitNilai(buru, 0, 0) }),
  }));

/**
 * The optional koin and kg stay absent when they are not finite numbers, so that missing does not
 * turn into 0.
 */
function bacaGift({ kind, n, names, per, ev, koin, kg }: Rekam & { kind: KindZombi }): GiftMasuk {
  const gift: GiftMasuk = { kind, n: cacah(n), names: [], per: buatPeta(), ev: potongTeks(ev, HURUF_NAMA) };
  if (Number.isFinite(koin)) gift.koin = jepitNilai(koin);
  if (Number.isFinite(kg)) gift.kg = jepitNilai(kg);
  gift.names = keDaftar(names)
    .slice(0, 3)
    .map((nama) => potongTeks(nama, HURUF_NAMA));
  for (const [nama, isi] of Object.entries(keRekam(per)).slice(0, 2000)) {
    const penonton = keRekam(isi);
    const av = saringUrlHttps(penonton.av);
    const bersih = { n: cacah(penonton.n), ev: potongTeks(penonton.ev, HURUF_NAMA), ...(av && { av }) };
    // A sender with a count below 1 is left out, though the gift's own n stays as it was stored.
    if (bersih.n >= 1) gift.per[potongTeks(nama, HURUF_NAMA)] = bersih;
  }
  return gift;
}

/** The numbers that have bounds. */
function jepitAngka(S: KeadaanZombi, data: Rekam) {
  for (const medan of ['terapan', 'mvpV', 'lolosBeruntun'] as const) S[medan] = cacah(data[medan]);
  S.pos = jepitNilai(data.pos, 0, 0, JARAK_LARI_ZOMBI);
  S.lambat = jepitNilai(data.lambat, 1, 0, 10);
  S.ronde = jepitNilaiBulat(data.ronde, 1, 1);
  S.win = jepitNilaiBulat(data.win, 0, -1e6, 1e6);
  // Each maximum is set before its current value, which takes it as both default and upper bound:
  // a stored maximum of 500 with 800 left gives 500. The rules must already be in S, as their hp
  // stands in for a missing maximum.
  S.hpPintuMax = jepitNilai(data.hpPintuMax, S.aturan.hp, 1);
  S.tenagaMax = jepitNilai(data.tenagaMax, S.aturan.hp, 1);
  S.hpPintu = jepitNilai(data.hpPintu, S.hpPintuMax, 0, S.hpPintuMax);
  S.tenaga = jepitNilai(data.tenaga, S.tenagaMax, 0, S.tenagaMax);
  S.ayoTahan = jepitNilai(data.ayoTahan, 0, 0, 10);
}

function isiGift(S: KeadaanZombi, data: Rekam) {
  // Pushes are built anew from kind, metres and buru under the current rules; those without metres
  // are dropped.
  S.dorong = berjenis(data.dorong)
    .map(({ kind, m, buru }) => buatDorong(S.aturan, kind, jepitNilai(m, 0, 0, METER_MAKS), jepitNilai(buru, 0, 0)))
    .filter(({ m }) => m > 0);
  S.tunda = berjenis(data.tunda)
    .map(bacaGift)
    .filter(({ n }) => n >= 1);
  S.tundaDorong = bacaAntrean(data.tundaDorong);
  S.antreJeda = bacaAntrean(data.antreJeda);
  // Waiting gifts share the reader of the other queues but carry a team instead of tampil. The
  // team is derived from the kind, so a stored one cannot contradict it.
  S.jedaTunggu = bacaAntrean(data.jedaTunggu).map(({ tampil: _, ...isi }) => ({
    ...isi,
    tim: AKSI_ZOMBI[isi.kind].tim,
  }));
  S.jedaKind = adalahKindZombi(data.jedaKind) ? data.jedaKind : '';
  S.jedaNama = potongTeks(data.jedaNama, HURUF_NAMA);
  // A pause that nothing can show ends in the next step, which releases its queue.
  if (S.jeda > 0 && !S.jedaKind) S.jeda = 1e-9;
  for (const medan of ['mvp', 'mvpM', 'mvpLive'] as const) S[medan] = bacaPapan(data[medan]);
}

/** The course is made anew; only what happened to it is taken over. False when it is not this pattern's. */
function isiLintasan(S: ReturnType<typeof lintasanRonde>, { rintangan, bonus }: Rekam): boolean {
  // Marks are matched to the course by index, so both lists must have the course's length. The
  // check comes before the first change.
  if (!Array.isArray(rintangan) || rintangan.length !== S.rintangan.length) return false;
  if (!Array.isArray(bonus) || bonus.length !== S.bonus.length) return false;
  for (const [i, r] of S.rintangan.entries()) {
    const { lewat, kena, tersapu, jalan, rx } = r;
    // Only these five fields come from the data. Position, kind and blocked spans stay those of
    // the pattern.
    Object.assign(r, isiDari({ lewat, kena, tersapu, jalan, rx }, rintangan[i]));
  }
  for (const [i, b] of S.bonus.entries()) Object.assign(b, isiDari({ diambil: false }, bonus[i]));
  return true;
}

/** A clean state out of a snapshot, or out of a record that holds one under `S`; null when it is unusable. */
export function bacaPotret(masuk: unknown): KeadaanZombi | null {
  const luar = keRekam(masuk);
  const data = adalahRekam(luar.S) ? luar.S : luar;
  const fase = pilihDari(data.fase, ['ayo', 'main', 'akhir', 'hasil'] as const, null);
  const pola = pilihDari(data.pola, POLA_ZOMBI, null);
  const hasil = bersihkanHasilZombi(data.hasil);
  if (!fase || !pola || !Array.isArray(data.dorong) || !adalahRekam(data.mvp)) return null;
  // The two closing phases need a result; a round still under way may lack one.
  if (!hasil && (fase === 'akhir' || fase === 'hasil')) return null;
  const aturan = bersihkanAturanMainZombi(data.aturan);
  const lintasan = lintasanRonde(pola);
  if (!isiLintasan(lintasan, data)) return null;
  // The checked values are spread last so that they win over whatever the raw data put under the
  // same names.
  const S = { ...isiDari(keadaanAwal(aturan), data), ...lintasan, aturan, fase, hasil };
  jepitAngka(S, data);
  isiGift(S, data);
  return S;
}

import { lebihDariSemua } from '../../runtime/terbesar';
import { AKSI_ZOMBI, type KindZombi, lamaJedaZombi } from '../../shared/zombi';
import { tambahDorong } from './dorong';
import { jatuh } from './gerak';
import { TANPA_JEDA } from './keadaan';
import { gabungNama, ringkasNama } from './nama';
import type { EntriAntre, GiftLepas, KeadaanZombi } from './tipe';

/** Seconds from the start of one pause to the earliest start of the next. */
const SELANG_JEDA = 12;
/** Kinds of big gifts that may wait for a pause of their own. */
const TUNGGU_MAKS = 2;
/** Fans who go on answering each other stop the race for so many seconds more than it runs, and then for half of the time. */
const LEBIH_MAKS = 18;

/** Gifts of one kind with their metres and senders. */
export type Kiriman = Omit<EntriAntre, 'tampil'>;

const jenuh = (S: KeadaanZombi) => S.jedaLebih > LEBIH_MAKS;
/** Whether a gift of so many metres gets a pause, if need be a little later. */
const pantasJeda = (S: KeadaanZombi, m: number) => !jenuh(S) || lebihDariSemua(m, S.jedaMeter);
export const bolehJeda = (S: KeadaanZombi, m: number) => pantasJeda(S, m) && S.jedaJam - S.jedaAwal >= SELANG_JEDA;

export const tanpaKartu = (kind: KindZombi, m: number, n: number): EntriAntre => ({
  kind,
  m,
  n,
  ikut: 0,
  tampil: false,
  per: new Map(),
});

export function gabungKiriman(tujuan: Kiriman, { m, n, ikut, per }: Kiriman) {
  tujuan.m += m;
  tujuan.n += n;
  tujuan.ikut += ikut;
  gabungNama(tujuan.per, per);
}

/** Queues gifts for a card. Those of one kind share it, so that a flood does not lengthen the queue. */
export function antreBerkartu(antrean: EntriAntre[], kiriman: Kiriman) {
  const sejenis = antrean.find(({ kind, tampil }) => tampil && kind === kiriman.kind);
  if (sejenis) gabungKiriman(sejenis, kiriman);
  else antrean.push({ ...kiriman, tampil: true, per: gabungNama(new Map(), kiriman.per) });
}

const giftLepas = ({ kind, n, ikut, per }: Kiriman): GiftLepas => ({
  kind,
  tim: AKSI_ZOMBI[kind].tim,
  n,
  ikut,
  ...ringkasNama(kind, per),
});

/** Tells of released gifts, one event a kind. */
export function kartuJalan(S: KeadaanZombi, antrean: readonly EntriAntre[]) {
  const kartu: EntriAntre[] = [];
  for (const entri of antrean) if (entri.tampil) antreBerkartu(kartu, entri);
  for (const entri of kartu) S.ev.push({ t: 'jalan', ...giftLepas(entri) });
}

/**
 * Lets a big gift wait for its pause, before the others when it outdoes them all. False when it can have none, or when two
 * other kinds wait.
 */
export function tungguJeda(S: KeadaanZombi, kiriman: Kiriman): boolean {
  const { kind, m } = kiriman;
  const lain = S.jedaTunggu.filter((entri) => entri.kind !== kind);
  const meterLain = lain.reduce((jumlah, entri) => jumlah + entri.m, 0);
  let entri = S.jedaTunggu.find((lama) => lama.kind === kind);
  if (entri) gabungKiriman(entri, kiriman);
  else {
    if (!pantasJeda(S, m) || (lain.length >= TUNGGU_MAKS && !lebihDariSemua(m, meterLain))) return false;
    entri = { ...kiriman, tim: AKSI_ZOMBI[kind].tim, per: gabungNama(new Map(), kiriman.per) };
    S.jedaTunggu.push(entri);
  }
  if (lebihDariSemua(entri.m, meterLain)) S.jedaTunggu = [entri, ...lain];
  return true;
}

/** Gives the pause to the gift's leading sender. What his card tells stands first in the queue. */
function namaiJeda(S: KeadaanZombi, kiriman: Kiriman): GiftLepas {
  const { kind, m, n } = kiriman;
  const lepas = giftLepas(kiriman);
  S.jedaNama = lepas.nama;
  S.jedaMeter += m;
  S.antreJeda.unshift(tanpaKartu(kind, m, lepas.per.get(lepas.nama) ?? n));
  return lepas;
}

/** Stops the race for a big gift, whose push starts when the pause ends. */
export function mulaiJeda(S: KeadaanZombi, kiriman: Kiriman): GiftLepas {
  const { kind } = kiriman;
  if (!jenuh(S)) S.jedaMeter = 0;
  S.jeda = S.jedaLama = lamaJedaZombi(AKSI_ZOMBI[kind].tingkat);
  S.jedaKind = kind;
  S.jedaAwal = S.jedaJam;
  return namaiJeda(S, kiriman);
}

/**
 * More of what the race stands still for. Its sender's own joins it, and who outdoes it has the rest of the pause; the
 * others' gifts wait for its end, as all do.
 */
export function ikutJeda(S: KeadaanZombi, kiriman: Kiriman): 'gabung' | 'rebut' | null {
  const { kind, m, per } = kiriman;
  if (S.jeda <= 0 || kind !== S.jedaKind) return null;
  const [isi] = S.antreJeda;
  if (isi?.kind !== kind || isi.tampil) return null;
  if ([...per.keys()].every((nama) => !nama || nama === S.jedaNama)) {
    isi.m += m;
    isi.n += per.get(S.jedaNama) ?? 0;
    S.jedaMeter += m;
    return 'gabung';
  }
  if (!lebihDariSemua(m, isi.m)) return null;
  namaiJeda(S, kiriman);
  return 'rebut';
}

function jalankan(S: KeadaanZombi, antrean: readonly EntriAntre[]) {
  for (const entri of antrean) tambahDorong(S, entri.kind, entri.m);
  kartuJalan(S, antrean);
}

function selesaiJeda(S: KeadaanZombi) {
  const { jedaKind: kind } = S;
  const antrean = S.antreJeda.splice(0);
  Object.assign(S, TANPA_JEDA);
  S.ev.push({ t: 'jedaSelesai', kind, tim: kind && AKSI_ZOMBI[kind].tim });
  jalankan(S, antrean);
}

/** Runs the pause, or starts that of a waiting gift; true when the race stands still in this step. */
export function langkahJeda(S: KeadaanZombi, dt: number): boolean {
  S.jedaJam += dt;
  S.jedaLebih = Math.max(0, S.jedaLebih + (S.jeda > 0 ? dt : -dt));
  if (S.jeda <= 0) {
    while (S.jedaTunggu.length > 0 && !pantasJeda(S, S.jedaTunggu[0].m)) {
      jalankan(S, [{ ...S.jedaTunggu.shift()!, tampil: true }]);
    }
    const giliran = S.jedaTunggu[0];
    if (!giliran || !bolehJeda(S, giliran.m)) return false;
    const lepas = mulaiJeda(S, S.jedaTunggu.shift()!);
    S.ev.push({ t: 'jeda', ...lepas, lama: S.jedaLama });
  }
  S.jeda -= dt;
  S.vMaju = 0;
  S.dorongLapar = S.dorongKebun = false;
  jatuh(S, dt);
  if (S.jeda <= 1e-9) selesaiJeda(S);
  return true;
}

import { AKSI_ZOMBI, type KindZombi, lamaJedaZombi } from '../../shared/zombi';
import { tambahDorong } from './dorong';
import { jatuh } from './gerak';
import { TANPA_JEDA } from './keadaan';
import { gabungNama, ringkasNama } from './nama';
import type { EntriAntre, GiftLepas, KeadaanZombi } from './tipe';

/** Seconds from the start of one pause to the earliest start of the next. */
const SELANG_JEDA = 12;
/** With fans who go on answering each other the race stands still for so many seconds more than it runs, not longer. */
const LEBIH_MAKS = 18;

/** Gifts of one kind with their metres and senders. */
export type Kiriman = Omit<EntriAntre, 'tampil'>;

const jenuh = (S: KeadaanZombi) => S.jedaLebih > LEBIH_MAKS;
export const bolehJeda = (S: KeadaanZombi) => !jenuh(S) && S.jedaJam - S.jedaAwal >= SELANG_JEDA;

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
  ...ringkasNama(per),
});

/** Tells of released gifts, one event a kind. */
export function kartuJalan(S: KeadaanZombi, antrean: readonly EntriAntre[]) {
  const kartu: EntriAntre[] = [];
  for (const entri of antrean) if (entri.tampil) antreBerkartu(kartu, entri);
  for (const entri of kartu) S.ev.push({ t: 'jalan', ...giftLepas(entri) });
}

/** Stops the race for a big gift, whose push starts when the pause ends. */
export function mulaiJeda(S: KeadaanZombi, kiriman: Kiriman): GiftLepas {
  const { kind, m, n } = kiriman;
  const lepas = giftLepas(kiriman);
  S.jeda = S.jedaLama = lamaJedaZombi(AKSI_ZOMBI[kind].tingkat);
  S.jedaKind = kind;
  S.jedaNama = lepas.nama;
  S.jedaAwal = S.jedaJam;
  S.antreJeda.push(tanpaKartu(kind, m, n));
  return lepas;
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
    if (jenuh(S)) for (const entri of S.jedaTunggu.splice(0)) jalankan(S, [{ ...entri, tampil: true }]);
    const giliran = bolehJeda(S) && S.jedaTunggu.shift();
    if (!giliran) return false;
    const lepas = mulaiJeda(S, giliran);
    S.ev.push({ t: 'jeda', ...lepas, lama: S.jedaLama });
  }
  S.jeda -= dt;
  S.vMaju = 0;
  S.dorongLapar = S.dorongKebun = false;
  jatuh(S, dt);
  if (S.jeda <= 1e-9) selesaiJeda(S);
  return true;
}

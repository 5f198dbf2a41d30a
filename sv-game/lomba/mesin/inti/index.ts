import { salin } from '../../../runtime/keadaan/templat';
import { keRekam, pilihMedan, saringReal } from '../../../shared/bersih/saring';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { TOLERANSI } from '../tetapan';
import type { IntiBerpindah } from '../titipan';
import { pemimpinDariGap } from './adu';
import { keSisa, paksaFase, rondeBaru } from './fase';
import { sepersepuluh } from './hasil';
import { bukuSesiBaru, nolPerTim, panjangLomba, sedangLomba } from './keadaan';
import { siram, tertunda } from './kena';
import { langkah } from './langkah';
import type { Dengar, MenurutNama, PeristiwaLomba } from './peristiwa';
import { sambut, titip, ulangiLomba } from './pindah';
import type { KaitInti, RuangInti } from './ruang';
import { bacaPotret } from './salinan';
import { type MasukanGift, type TandaTerimaGift, terimaGift } from './terima';
import type { AkunLomba, KeadaanInti, PerTim, StatusLomba } from './tipe';

export { sedangLomba } from './keadaan';
export type { PeristiwaLomba } from './peristiwa';
export type * from './tipe';

/** A running race. It has no clock: whoever holds it calls `langkah` sixty times a second of race time. */
export interface IntiLomba<K extends KeadaanInti = KeadaanInti> extends IntiBerpindah {
  /** Stays the same record for good, but a restore or a reset replaces the records inside it. */
  readonly S: K;
  readonly SISI: readonly Tim[];
  lawan(sisi: Tim): Tim;
  on: Dengar<MenurutNama<PeristiwaLomba>>;
  langkah(dt: number): void;
  /** Null for an unknown kind. */
  terimaGift(masukan: MasukanGift): TandaTerimaGift | null;
  /** Queues the streamer's press at a race time, by default now. */
  tekan(t?: number): void;
  /** Restarts the clock of a race or the count of the ready phase; after a finish, begins the next round. */
  rondeBaru(): void;
  /** Lays fields over the rules. A running race keeps its length. */
  atur(aturan: unknown): K['A'];
  status(): StatusLomba;
  /** A count of 0 lets the champion be crowned again. */
  setWin(n: unknown): void;
  /** Also starts the session's books again. */
  resetWin(): void;
  /** True when another session came before, whose books are then dropped. */
  setSesi(id: unknown): boolean;
  /** Holds the ready phase, as behind a loading screen. */
  tahanSiap(tahan: boolean): boolean;
  setGap(meter: unknown): void;
  /** Settles what is on its way and jumps ahead to the seconds left; false outside a race. */
  keSisa(detik: number): boolean;
  /** Lets every gift in flight hit and every stream pay, now. */
  siram(): void;
  /** "main" starts a race that is ready; "siap" begins the next round when none runs. */
  paksaFase(fase: string): void;
  /** Metres that are paid for and not yet in the gap. */
  tertunda(): PerTim<number>;
  akun(): AkunLomba & { tertunda: PerTim<number> };
  /** By how much the gap differs from the ledger: nothing but rounding. */
  selisihBuku(): number;
  /** A deep copy of the core's fields. */
  potret(): object;
  /** False, with nothing changed, for what is no snapshot. */
  dariPotret(potret: unknown): boolean;
  /** Back to round 1 under the rules that it was made with. */
  reset(): void;
}

export interface OpsiIntiLomba<K extends KeadaanInti> extends KaitInti {
  /** The record to work on; it already holds what `keadaanAwal` gives. */
  S: K;
  keadaanAwal(): K;
  /** The fields of a snapshot. */
  kunciPotret: readonly (keyof K & string)[];
  cleanAturan(masuk: unknown): K['A'];
  on: IntiLomba['on'];
  pancar(peristiwa: PeristiwaLomba): void;
  tekan: IntiLomba['tekan'];
}

const SESI_MAKS = 64;

const bacaAngka = (nilai: unknown) => saringReal(nilai, -Number.MAX_SAFE_INTEGER, Number.MAX_SAFE_INTEGER, 0);

const statusLomba = (S: KeadaanInti): StatusLomba => ({
  fase: S.fase,
  ronde: S.ronde,
  win: S.win,
  streak: S.streak,
  gap: sepersepuluh(S.gap),
  sisa: Math.max(0, Math.ceil(S.sisa - TOLERANSI)),
  rata: Math.round(S.rata),
  adu: S.adu.on ? 1 : 0,
  maju: sepersepuluh(S.lajuNom.maju),
  mundur: sepersepuluh(S.lajuNom.mundur),
  pialaMaju: S.piala.maju,
  pialaMundur: S.piala.mundur,
});

function resetBukuSesi({ S, game }: RuangInti) {
  Object.assign(S, bukuSesiBaru());
  S.rekor.live = 0;
  game.resetHitungan();
}

function setSesi(R: RuangInti, id: unknown): boolean {
  const lama = R.S.sesi;
  const sesi = typeof id === 'string' ? id.slice(0, SESI_MAKS) : '';
  if (sesi === '' || sesi === lama) return false;
  R.S.sesi = sesi;
  if (lama === '') return false;
  resetBukuSesi(R);
  R.pancar({ e: 'sesiBaru' });
  return true;
}

function setWin(S: KeadaanInti, n: unknown) {
  S.win = Math.round(bacaAngka(n)) || 0;
  if (S.win === 0) S.juaraSudah = false;
}

function setGap(S: KeadaanInti, meter: unknown) {
  const gap = bacaAngka(meter);
  S.akun.atur += gap - S.gap;
  S.gap = gap;
  S.pemimpin = pemimpinDariGap(gap) ?? S.pemimpin;
}

const selisihBuku = ({ gap, akun }: KeadaanInti) =>
  gap - (akun.alirMaju - akun.alirMundur + akun.host - akun.karet - akun.buang + akun.atur);

/** The one core of the races; a game's own factory binds it to its host model and its tally. */
export function buatIntiLomba<K extends KeadaanInti>(game: OpsiIntiLomba<K>): IntiLomba<K> {
  const { S, pancar, kunciPotret, cleanAturan } = game;
  const R: RuangInti = { S, game, pancar, lajuAdu: nolPerTim(), siapDitahan: false };
  return {
    S,
    SISI: DAFTAR_TIM,
    lawan: (sisi) => (sisi === 'maju' ? 'mundur' : 'maju'),
    on: game.on,
    tekan: game.tekan,
    langkah: (dt) => langkah(R, dt),
    terimaGift: (masukan) => terimaGift(R, masukan),
    rondeBaru: () => rondeBaru(R),
    status: () => statusLomba(S),
    setWin: (n) => setWin(S, n),
    setSesi: (id) => setSesi(R, id),
    setGap: (meter) => setGap(S, meter),
    keSisa: (detik) => keSisa(R, detik),
    siram: () => siram(R),
    paksaFase: (fase) => paksaFase(R, fase),
    tertunda: () => tertunda(S),
    akun: () => ({ ...S.akun, tertunda: tertunda(S) }),
    selisihBuku: () => selisihBuku(S),
    potret: () => salin(pilihMedan(S, ...kunciPotret)),
    atur(aturan) {
      S.A = cleanAturan({ ...S.A, ...keRekam(aturan) });
      if (!sedangLomba(S)) Object.assign(S, panjangLomba(S.A));
      return S.A;
    },
    resetWin() {
      setWin(S, 0);
      S.streak = 0;
      resetBukuSesi(R);
    },
    tahanSiap(tahan) {
      R.siapDitahan = tahan;
      return tahan;
    },
    dariPotret(potret) {
      const pulihan = bacaPotret(potret, game.keadaanAwal(), cleanAturan);
      if (pulihan) Object.assign(S, pulihan);
      return pulihan !== null;
    },
    titip: () => titip(S),
    sambut: (titipan) => sambut(R, titipan),
    ulangi: () => ulangiLomba(R),
    reset() {
      Object.assign(S, game.keadaanAwal());
      pancar({ e: 'reset' });
    },
  };
}

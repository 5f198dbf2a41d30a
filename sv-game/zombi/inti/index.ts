import type { EntriBusGift } from '../../runtime/bus-gift';
import { jepit, keRekam } from '../../shared/bersih/saring';
import { bersihkanAturanMainZombi, JARAK_LARI_ZOMBI } from '../../shared/zombi';
import { benturUjung, type HasilDorong, hitungUlangMeter, jalankanDorong } from './dorong';
import { berjalan, hitungDiam, hitungMundur, kemudikan, lompat } from './gerak';
import { terimaGift } from './gift';
import { langkahJeda } from './jeda';
import { keadaanAwal, LAMA_FASE_ZOMBI, perTim } from './keadaan';
import { pilotOtomatis } from './pilot';
import { bacaPotret, buatPotret, type PotretInti } from './potret';
import { jalankanRombongan, periksaBonus, periksaRintangan } from './rintangan';
import { akhiriRonde, lepasSisaDorong, mulaiMain, mulaiRonde, simpanSisaDorong } from './ronde';
import type { EventZombi, KeadaanZombi, MasukanZombi, PerTim, PetaNama, StatusZombi } from './tipe';

export { DIAM_MENOLEH, diPintu } from './gerak';
export { LAMA_FASE_ZOMBI } from './keadaan';
export { teratasZombi } from './nama';
export type { PotretInti } from './potret';
export type * from './tipe';

export interface OpsiIntiZombi {
  aturan?: unknown;
  /** The auto-pilot stays on whatever the streamer does. */
  otomatisPaksa?: boolean;
  pintar?: boolean;
}

export interface IntiZombi {
  /** One object for the page's life, also across a restore; the lists and maps in it are replaced. Only to be read. */
  readonly S: KeadaanZombi;
  langkah(dt: number, masukan: MasukanZombi): void;
  terima(entri: readonly EntriBusGift[] | null): void;
  /** Takes the events since the last call. */
  kuras(): EventZombi[] | null;
  status(): StatusZombi;
  /** The tallies that the boards show: the live's or the round's. */
  papan(): { mvp: PerTim<PetaNama>; koin: PerTim<number> };
  rondeBaru(): void;
  /** Merges rules over the current ones. */
  atur(aturan: unknown): void;
  /** Keeps a round from starting, until the streamer's rules have come. */
  tahanMulai(on: boolean): void;
  winManual(d: number): void;
  resetWin(): void;
  setOtomatis(on: boolean, pintar?: boolean): void;
  /** Actions that wait for the next main phase. */
  tertunda(): number;
  /** A copy for JSON, with at most the `batasNama` highest viewers of each tally. */
  potret(batasNama?: number): PotretInti;
  /** False, and nothing changes, when the data is unusable. */
  dariPotret(data: unknown): boolean;
}

/** The rounds of Hantu Bekal, without a page. Round 1 has begun when this returns. */
export function buatIntiZombi({ aturan, otomatisPaksa = false, pintar = false }: OpsiIntiZombi = {}): IntiZombi {
  const S = keadaanAwal(bersihkanAturanMainZombi(aturan));
  const dorongan: HasilDorong = perTim(() => ({ m: 0, koin: 0 }));
  let ditahan = false;
  mulaiRonde(S, 1, otomatisPaksa);

  function kendalikan(dt: number, masukan: MasukanZombi) {
    hitungDiam(S, dt, masukan.aktif, otomatisPaksa);
    kemudikan(S, dt, S.otomatis ? pilotOtomatis(S, pintar) : jepit(Number(masukan.geser) || 0, -1, 1));
    lompat(S, dt, !S.otomatis && masukan.lompat);
  }

  function majukan(dt: number) {
    const dari = S.pos;
    jalankanDorong(S, dt, dorongan);
    S.kipas = hitungMundur(S.kipas, dt);
    S.bantal = hitungMundur(S.bantal, dt);
    S.pos = benturUjung(S, dari + dorongan.lapar.m - dorongan.kebun.m + berjalan(S, dt) * dt, dorongan);
    S.vMaju = dt > 0 ? (S.pos - dari) / dt : 0;
    jalankanRombongan(S, dt);
    periksaRintangan(S, dari, S.pos);
    periksaBonus(S, dari, S.pos);
  }

  function langkahMain(dt: number, masukan: MasukanZombi) {
    lepasSisaDorong(S, dt);
    if (langkahJeda(S, dt)) return;
    S.waktu += dt;
    kendalikan(dt, masukan);
    majukan(dt);
    if (S.hpPintu <= 0) akhiriRonde(S, 'lapar');
    else if (S.tenaga <= 0) akhiriRonde(S, 'kebun');
  }

  function rondeBaru() {
    simpanSisaDorong(S);
    mulaiRonde(S, S.ronde + 1, otomatisPaksa);
  }

  function langkah(dt: number, masukan: MasukanZombi) {
    S.t += dt;
    if (S.fase === 'main') langkahMain(dt, masukan);
    else if (S.fase === 'ayo' && S.t >= LAMA_FASE_ZOMBI.ayo && !ditahan) mulaiMain(S);
    else if (S.fase === 'hasil' && S.t >= S.aturan.jedaHasil) rondeBaru();
    else if (S.fase === 'akhir' && S.t >= LAMA_FASE_ZOMBI.akhir) {
      S.fase = 'hasil';
      S.t = 0;
    }
  }

  function atur(baru: unknown) {
    const lama = S.aturan;
    S.aturan = bersihkanAturanMainZombi({ ...lama, ...keRekam(baru) });
    if (S.aturan.papanLive !== lama.papanLive) S.mvpV++;
    const hargaBerubah = `${S.aturan.koinTingkat}` !== `${lama.koinTingkat}`;
    if (S.aturan.mKoin !== lama.mKoin || hargaBerubah) hitungUlangMeter(S, lama);
    const utuh = S.hpPintu === S.hpPintuMax && S.tenaga === S.tenagaMax;
    if (S.aturan.hp !== lama.hp && utuh) S.hpPintu = S.hpPintuMax = S.tenaga = S.tenagaMax = S.aturan.hp;
  }

  return {
    S,
    langkah,
    rondeBaru,
    atur,
    tahanMulai(on) {
      ditahan = on;
    },
    terima(entri) {
      if (entri) terimaGift(S, entri);
    },
    kuras: () => (S.ev.length > 0 ? S.ev.splice(0) : null),
    status: () => ({
      fase: S.fase,
      ronde: S.ronde,
      win: S.win,
      jarak: Math.round(S.pos * 10) / 10,
      panjang: JARAK_LARI_ZOMBI,
      hp: Math.ceil(S.hpPintu),
      hpMax: S.hpPintuMax,
      tenaga: Math.ceil(S.tenaga),
      tenagaMax: S.tenagaMax,
      pola: S.pola,
      waktu: Math.floor(S.waktu),
    }),
    papan: () => (S.aturan.papanLive ? { mvp: S.mvpLive, koin: S.koinLive } : { mvp: S.mvp, koin: S.koinRonde }),
    winManual(d) {
      S.win += d;
    },
    resetWin() {
      S.win = 0;
    },
    setOtomatis(on, cerdas = false) {
      S.otomatis = otomatisPaksa = on;
      pintar = cerdas;
    },
    tertunda: () => S.tunda.reduce((jumlah, { n }) => jumlah + n, 0),
    potret: (batasNama = Number.POSITIVE_INFINITY) => buatPotret(S, batasNama),
    dariPotret(data) {
      const pulih = bacaPotret(data);
      if (pulih) Object.assign(S, pulih);
      return pulih !== null;
    },
  };
}

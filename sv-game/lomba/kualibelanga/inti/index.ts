/*
 * Builds the core of the sack race by plugging its own rules into the shared race core through
 * hooks. Presses and releases are only queued with their race time; the host's part of a step
 * works them off, sets his state and speed and tells the events. Gifts feed the parade count, and
 * the tug of war decides which side carries the runner, which the host's step reads. Hooks and
 * methods share the one state `S`, and some of its parts are replaced whole, so read them through
 * `S` each time.
 */
import { kunciDari } from '../../../runtime/keadaan/templat';
import { ATURAN_BAWAAN, type AturanKualibelanga, cleanAturan, meterDariKoin } from '../../../shared/kualibelanga';
import type { Tim } from '../../../shared/tim';
import {
  buatIntiLomba,
  type IntiLomba,
  type KeadaanInti,
  type PeristiwaLomba,
  type StatusLomba,
} from '../../mesin/inti';
import { keadaanIntiAwal, sedangLomba, sedangSprint } from '../../mesin/inti/keadaan';
import { buatPemancar, type Dengar, type MenurutNama } from '../../mesin/inti/peristiwa';
import { antrekanMasukan, catatRantai, waktuMasukan } from '../../mesin/inti/rantai';
import { TOLERANSI } from '../../mesin/tetapan';
import { GELAR_MULUS_LOMBA, NAMA_PELARI_KUALIBELANGA } from '../tetapan';
import {
  buatHostLoncat,
  type HostLoncat,
  type LangkahLoncat,
  mulaiHostLoncat,
  type PeristiwaLoncat,
  perbaruiHostLoncat,
  prosesLoncat,
} from './loncat';
import { buatPawai, hitungPawai, type PawaiLomba, type PeristiwaPawai } from './pawai';

export interface KeadaanIntiKualibelanga extends KeadaanInti {
  A: AturanKualibelanga;
  host: HostLoncat;
  /** The side whose big prop carries the runner. */
  bawa: Tim | null;
  pawai: PawaiLomba;
  /** Time of the last cheer. */
  sorakT: number;
}

/** Everything that the sack race tells. */
export type PeristiwaKualibelanga =
  | PeristiwaLomba
  | PeristiwaLoncat
  | PeristiwaPawai
  /** The host has come to a stand, or moves again. */
  | { e: 'diam'; on: boolean }
  | { e: 'sorak' }
  | { e: 'sprint' };

export interface IntiKualibelanga extends IntiLomba<KeadaanIntiKualibelanga> {
  on: Dengar<MenurutNama<PeristiwaKualibelanga>>;
  /** Queues the release of the hop control at a race time, by default now. */
  lepas(t?: number): void;
  /** False while the last cheer is too recent. */
  sorak(t?: number): boolean;
  status(): StatusLomba & { mulus: number };
}

/**
 * Object keys are strings, so the thresholds become numbers before chain lengths are held against
 * them.
 */
const AMBANG_GELAR = Object.keys(GELAR_MULUS_LOMBA).map(Number);
/** A dominant stream carries the runner from this tier on. */
const TIER_BAWA = 4;
/** Seconds between two cheers. */
const JEDA_SORAK = 3;

/** Round 1 in its ready phase. */
export function keadaanIntiKualibelanga(aturan: unknown): KeadaanIntiKualibelanga {
  const A = cleanAturan(aturan);
  // The -9 lets a cheer at time 0 pass, since 0 - (-9) is more than the pause of 3.
  return { A, ...keadaanIntiAwal(A), host: buatHostLoncat(), bawa: null, pawai: buatPawai(), sorakT: -9 };
}

const KUNCI_INTI_LOMBA = kunciDari(keadaanIntiKualibelanga(ATURAN_BAWAAN));

/** The hop model's share of a step. */
function buatLangkahHost(S: KeadaanIntiKualibelanga, pancar: (peristiwa: PeristiwaKualibelanga) => void) {
  const ruang = { S, pancar };
  const langkah: LangkahLoncat = {
    now: 0,
    santai: false,
    dibawa: null,
    main: false,
    tMulai: 0,
    kuat: 1,
    sprint: false,
    peristiwa: [],
  };
  return () => {
    langkah.now = S.now;
    langkah.santai = S.A.santai;
    langkah.main = sedangLomba(S);
    // Outside a race nobody is carried, so a press then makes an ordinary hop and no pump.
    langkah.dibawa = langkah.main ? S.bawa : null;
    langkah.tMulai = S.tMulai;
    langkah.kuat = S.A.hostKuat / 100;
    langkah.sprint = sedangSprint(S);
    prosesLoncat(S.host, langkah);
    for (const peristiwa of langkah.peristiwa) {
      // The chain is booked before the hop is told, so that a listener to `loncat` comes after the
      // bookkeeping. Hops outside a race are told but not booked.
      if (peristiwa.e === 'loncat' && langkah.main) catatRantai(ruang, AMBANG_GELAR);
      pancar(peristiwa);
    }
    // Must be read before the update, which overwrites the state. Only a change into or out of
    // DIAM is told: from DIAM to LONCAT gives `on: false`.
    const tadiDiam = S.host.keadaan === 'DIAM';
    perbaruiHostLoncat(S.host, langkah);
    if (tadiDiam !== (S.host.keadaan === 'DIAM')) pancar({ e: 'diam', on: !tadiDiam });
  };
}

/** The sack race. It writes its fields into `S`, beside whatever the page keeps there. */
export function buatIntiKualibelanga(opsi: { aturan?: unknown; S?: object } = {}): IntiKualibelanga {
  const aturanAwal = cleanAturan(opsi.aturan ?? ATURAN_BAWAAN);
  // A function, because each fresh state needs its own host, input queue and parade count; one
  // shared object would carry old input over.
  const keadaanAwal = () => keadaanIntiKualibelanga(aturanAwal);
  // The caller's object is filled in place, so its other fields stay and both sides keep looking
  // at the same state.
  const S: KeadaanIntiKualibelanga = opsi.S ? Object.assign(opsi.S, keadaanAwal()) : keadaanAwal();
  const { on, pancar } = buatPemancar<PeristiwaKualibelanga>();
  const waktu = (t?: number) => waktuMasukan(S, t);

  const inti = buatIntiLomba({
    S,
    keadaanAwal,
    kunciPotret: KUNCI_INTI_LOMBA,
    cleanAturan,
    on,
    pancar,
    namaBawaan: NAMA_PELARI_KUALIBELANGA,
    bedakanGratis: false,
    meterKoin: meterDariKoin,
    tekan: (t) => antrekanMasukan(S.host.antre, { t: waktu(t), j: 'tekan' }),
    langkahHost: buatLangkahHost(S, pancar),
    saatMulai: () => mulaiHostLoncat(S.host),
    saatSprint: () => pancar({ e: 'sprint' }),
    hitungGift(gift) {
      const pawai = hitungPawai(S.pawai, gift, S.A.pawaiKoin);
      if (pawai) pancar(pawai);
    },
    resetHitungan() {
      S.pawai = buatPawai();
    },
    sesudahAdu() {
      // During a clash nobody is carried, however strong one side is. Without one, a dominant
      // stream of tier 4 carries the runner and one of tier 3 does not.
      S.bawa = !S.adu.on && S.dominan && S.dominan.tier >= TIER_BAWA ? S.dominan.sisi : null;
    },
    saatFinis() {
      S.bawa = null;
    },
  });

  return {
    ...inti,
    on,
    lepas: (t) => antrekanMasukan(S.host.antre, { t: waktu(t), j: 'lepas' }),
    status: () => ({ ...inti.status(), mulus: S.host.rantai }),
    sorak(t) {
      // The time is kept only when a cheer passes, so refused ones do not lengthen the wait: after
      // a cheer at 0, one at 2.9 is refused and one at 3 passes.
      if (waktu(t) - S.sorakT < JEDA_SORAK - TOLERANSI) return false;
      S.sorakT = waktu(t);
      pancar({ e: 'sorak' });
      return true;
    },
  };
}

import { kunciDari } from '../../../runtime/keadaan/templat';
import { namaUji, type PodiumPendukung, podiumTimDariPeta } from '../../../shared/aturan/penonton';
import {
  type AturanPacu3,
  cleanAturan,
  JENDELA_KETUKAN,
  JOIN_BAWAAN,
  meterKoinAturan,
  NAMA_JALUR_PACU3,
} from '../../../shared/pacu3';
import { perTim } from '../../../shared/tim';
import {
  buatIntiLomba,
  type GiftLomba,
  type HasilLomba,
  type IntiLomba,
  type KeadaanInti,
  type PeristiwaLomba,
  type PerTim,
  type StatusLomba,
} from '../../mesin/inti';
import { keadaanIntiAwal, nolPerTim, sedangLomba, sedangSprint } from '../../mesin/inti/keadaan';
import { buatPemancar, type Dengar, type MenurutNama } from '../../mesin/inti/peristiwa';
import { antrekanMasukan, catatRantai, waktuMasukan } from '../../mesin/inti/rantai';
import {
  buatKayuhPacu3,
  GELAR_RANTAI_PACU3,
  hentiKayuhPacu3,
  type KayuhPacu3,
  type LangkahKayuh,
  mulaiKayuhPacu3,
  type PeristiwaKayuh,
  perbaruiHostPacu3,
  prosesKetukanPacu3,
} from './kayuh';

/** Likes towards the drum troupe's next call, and its calls so far. */
export interface KompangPacu3 {
  n: number;
  kali: number;
}

export interface HasilPacu3 extends HasilLomba {
  /** Each team's three best givers by coins. */
  podium: PerTim<PodiumPendukung[]>;
}

export interface KeadaanIntiPacu3 extends KeadaanInti {
  A: AturanPacu3;
  host: KayuhPacu3;
  hasil: HasilPacu3 | null;
  /** Metres a second of each side's paid streams: only these make a clash. */
  lajuGift: PerTim<number>;
  kompang: KompangPacu3;
}

/** Everything that the long-boat race tells. A result with its podium stands in the state's `hasil`. */
export type PeristiwaPacu3 =
  | PeristiwaLomba
  | PeristiwaKayuh
  /** The crew has tired, or paddles again. */
  | { e: 'capek'; on: boolean }
  /** The likes have called the drum troupe `n` times. */
  | { e: 'kompang'; n: number }
  /** The final sprint begins. */
  | { e: 'pacu' };

export interface IntiPacu3 extends IntiLomba<KeadaanIntiPacu3> {
  on: Dengar<MenurutNama<PeristiwaPacu3>>;
  status(): StatusLomba & { rantai: number };
  /** How many likes the service has counted for one push. Gives the number in force; no snapshot keeps it. */
  setLikeTiap(n: unknown): number;
}

const AMBANG_GELAR = Object.keys(GELAR_RANTAI_PACU3).map(Number);
const LIKE_TIAP_MAKS = 10_000;

/** Round 1 in its ready phase. */
export function keadaanIntiPacu3(aturan: unknown): KeadaanIntiPacu3 {
  const A = cleanAturan(aturan);
  const kompang = { n: 0, kali: 0 };
  return { A, ...keadaanIntiAwal(A), hasil: null, host: buatKayuhPacu3(), lajuGift: nolPerTim(), kompang };
}

const KUNCI_POTRET_INTI_PACU3 = kunciDari(keadaanIntiPacu3({}));

/** The paddle model's share of a step. */
function buatLangkahHost(S: KeadaanIntiPacu3, pancar: (peristiwa: PeristiwaPacu3) => void) {
  const ruang = { S, pancar };
  const langkah: LangkahKayuh = { now: 0, main: false, pacu: false, jendela: 0, tMulai: 0, kuat: 1, laju: 0 };

  function teruskanKetukanPacu3(peristiwa: PeristiwaKayuh) {
    if (peristiwa.e === 'serentak') catatRantai(ruang, AMBANG_GELAR);
    pancar(peristiwa);
  }

  return () => {
    langkah.now = S.now;
    langkah.main = sedangLomba(S);
    langkah.pacu = sedangSprint(S);
    langkah.jendela = JENDELA_KETUKAN[S.A.kesulitan];
    langkah.tMulai = S.tMulai;
    langkah.kuat = S.A.hostKuat / 100;
    langkah.laju = S.laju;
    prosesKetukanPacu3(S.host, langkah, teruskanKetukanPacu3);
    const tadiCapek = S.host.keadaan === 'CAPEK';
    perbaruiHostPacu3(S.host, langkah);
    if (tadiCapek !== (S.host.keadaan === 'CAPEK')) pancar({ e: 'capek', on: !tadiCapek });
  };
}

/** Counts a push's likes; gives how often they call the drum troupe. */
function hitungKompang({ A, kompang }: KeadaanIntiPacu3, gift: GiftLomba, likeTiap: number): number {
  if (!gift.like || A.kompangLike <= 0) return 0;
  kompang.n += gift.n * likeTiap;
  const kali = Math.floor(kompang.n / A.kompangLike);
  kompang.n -= kali * A.kompangLike;
  kompang.kali += kali;
  return kali;
}

const susunPodium = ({ top }: KeadaanIntiPacu3) =>
  podiumTimDariPeta(
    perTim((sisi) => Object.entries(top[sisi]).map(([nama, { koin, av }]) => ({ nama, koin, av, uji: namaUji(nama) }))),
  );

/** The long-boat race. It writes its fields into `S`, beside whatever the page keeps there. */
export function buatIntiPacu3(opsi: { aturan?: unknown; S?: object } = {}): IntiPacu3 {
  const aturanAwal = cleanAturan(opsi.aturan);
  const keadaanAwal = () => keadaanIntiPacu3(aturanAwal);
  const S: KeadaanIntiPacu3 = opsi.S ? Object.assign(opsi.S, keadaanAwal()) : keadaanAwal();
  const { on, pancar } = buatPemancar<PeristiwaPacu3>();
  let likeTiap = JOIN_BAWAAN.likeTiap;

  const inti = buatIntiLomba({
    S,
    keadaanAwal,
    kunciPotret: KUNCI_POTRET_INTI_PACU3,
    cleanAturan,
    on,
    pancar,
    namaBawaan: NAMA_JALUR_PACU3,
    bedakanGratis: true,
    meterKoin: (koin) => meterKoinAturan(S.A, koin),
    tekan: (t) => antrekanMasukan(S.host.antre, { t: waktuMasukan(S, t) }),
    langkahHost: buatLangkahHost(S, pancar),
    saatMulai: () => mulaiKayuhPacu3(S.host, S.now),
    saatSprint: () => pancar({ e: 'pacu' }),
    sesudahAdu: (lajuAdu) => Object.assign(S.lajuGift, lajuAdu),
    lengkapiHasil: (hasil): HasilPacu3 => ({ ...hasil, podium: susunPodium(S) }),
    hitungGift(gift) {
      const n = hitungKompang(S, gift, likeTiap);
      if (n > 0) pancar({ e: 'kompang', n });
    },
    resetHitungan() {
      S.kompang = { n: 0, kali: 0 };
    },
    saatFinis() {
      hentiKayuhPacu3(S.host);
      S.lajuGift = nolPerTim();
    },
  });

  return {
    ...inti,
    on,
    status: () => ({ ...inti.status(), rantai: S.host.rantai }),
    setLikeTiap(n) {
      if (Number(n) >= 1) likeTiap = Math.min(LIKE_TIAP_MAKS, Math.floor(Number(n)));
      return likeTiap;
    },
  };
}

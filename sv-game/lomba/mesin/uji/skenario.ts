import { ambilMilik } from '../../../shared/bersih/saring';
import { cabutJika } from '../cabut';
import type { GameDasarLomba } from '../halaman/tipe';
import { type KeadaanInti, sedangLomba } from '../inti';
import { TOLERANSI } from '../tetapan';
import { buatMomenLomba, type Jadwalkan, type MomenLomba, namaContoh } from './momen';

/** Plays a race without an audience. Once it has tapped, the page shows "DEMO" and stores its WIN counter no more. */
export interface SkenarioLomba extends MomenLomba {
  /** The demo runs. */
  readonly aktif: boolean;
  readonly pola: string | null;
  readonly daftarPola: readonly string[];
  readonly daftarAdegan: readonly string[];
  /** By default the pattern that keeps a chain; what is no pattern switches the tapper off. */
  ketukOtomatis(pola?: string | null): string | null;
  /** Lowers the chain record, and beats it. */
  rekor(): string | null;
  demo(mulai?: boolean): boolean;
  hentiDemo(): void;
  bersih(): void;
  /** Sets the stage for a still picture; false for an unknown scene. */
  adegan(nama: string): boolean;
  update(dt: number): void;
}

export type Lakon = (skenario: SkenarioLomba, keadaan: KeadaanInti) => unknown;
/** Seconds after the start of a race, and what happens then. */
export type BarisDemo = readonly [detik: number, lakon: Lakon];

/** A game's own share of its scenarios. */
export interface NaskahLomba {
  /** The tapper's patterns; the first keeps a chain. */
  pola: readonly string[];
  saatPola?(pola: string | null): void;
  /** Taps for the host, once a step. */
  ketuk(pola: string, dt: number): void;
  demo: readonly BarisDemo[];
  /** All scenes but "siap", in the order of their buttons. */
  adegan: Readonly<Record<string, Lakon>>;
}

/** The last seconds of a race belong to the demo's two closing gifts. */
const RUANG_PENUTUP = 12;
/** Sample viewers and their coins, so that a scene shows supporter levels. */
const KOIN_CONTOH = { 1: 120, 12: 40, 3: 6, 5: 300, 6: 15 };
const REKOR_RENDAH = 9;

const ganjil = ({ ronde }: KeadaanInti) => ronde % 2 === 1;
const penutupDemo = (durasi: number): BarisDemo[] => [
  [durasi - 7, (s, S) => (ganjil(S) ? s.beri('maju4', 7, 1, 60) : s.beri('mundur4', 10, 1, 60))],
  [durasi - 2, (s, S) => (ganjil(S) ? s.beri('mundur2', 8, 2) : s.beri('maju2', 3, 2))],
];

const sudahTiba = ({ t }: { t: number }, { now }: KeadaanInti) => t <= now + TOLERANSI;

export function buatSkenarioLomba(game: GameDasarLomba, naskah: NaskahLomba): SkenarioLomba {
  const { inti, S } = game;
  const jadwal: { t: number; tugas(): unknown }[] = [];
  const jadwalkan: Jadwalkan = (detik, tugas) => jadwal.push({ t: S.now + detik, tugas });
  const momen = buatMomenLomba(game, jadwalkan);
  let aktif = false;
  let pola: string | null = null;

  function tandaiDemo() {
    S.labelDemo = true;
    game.simpanWin = false;
  }

  function ketukOtomatis(diminta: string | null = naskah.pola[0]) {
    pola = naskah.pola.find((satu) => satu === diminta) ?? null;
    if (pola) tandaiDemo();
    naskah.saatPola?.(pola);
    return pola;
  }

  function rencanakanDemo() {
    const { durasi } = S.A;
    const baris = [...naskah.demo.filter(([detik]) => detik < durasi - RUANG_PENUTUP), ...penutupDemo(durasi)];
    for (const [detik, lakon] of baris) jadwalkan(detik, () => lakon(skenario, S));
  }

  function adegan(nama: string): boolean {
    jadwal.length = 0;
    game.atur({ aturan: { sinematik: 'penuh' } });
    tandaiDemo();
    if (nama === 'siap') {
      inti.paksaFase('siap');
      return S.fase === 'siap';
    }
    momen.jalankanLomba();
    ketukOtomatis();
    for (const [nomor, koin] of Object.entries(KOIN_CONTOH)) game.koinPenonton(namaContoh(Number(nomor)), koin);
    const lakon = ambilMilik(naskah.adegan, nama);
    lakon?.(skenario, S);
    return lakon !== undefined;
  }

  const skenario: SkenarioLomba = {
    ...momen,
    get aktif() {
      return aktif;
    },
    get pola() {
      return pola;
    },
    daftarPola: naskah.pola,
    daftarAdegan: ['siap', ...Object.keys(naskah.adegan)],
    ketukOtomatis,
    adegan,
    rekor() {
      S.rekor.semua = REKOR_RENDAH;
      momen.jalankanLomba();
      return ketukOtomatis();
    },
    demo(mulai = true) {
      aktif = true;
      ketukOtomatis();
      if (sedangLomba(S)) rencanakanDemo();
      return mulai;
    },
    hentiDemo() {
      aktif = false;
      jadwal.length = 0;
    },
    bersih() {
      jadwal.length = 0;
      pola = null;
      naskah.saatPola?.(null);
    },
    update(dt) {
      if (jadwal.length > 0) for (const { tugas } of cabutJika(jadwal, sudahTiba, S)) tugas();
      if (pola) naskah.ketuk(pola, dt);
    },
  };
  inti.on('mulai', () => aktif && rencanakanDemo());
  return skenario;
}

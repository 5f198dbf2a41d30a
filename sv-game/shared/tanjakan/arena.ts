/** Lengths in m, times in s, speed in km/h. */
export const DASAR_TANJAKAN = Object.freeze({
  panjang: 5000,
  /** Road beyond the finish line. */
  zonaFinish: 16,
  /** How long the car must stay past the finish line. */
  tahanFinish: 10,
  hpTembok: 1000,
  bensin: 100,
  lajuMaks: 60,
  /** Pause on the result before the next round. */
  jedaHasil: 9,
});

/** Final countdown of a hold: its length in s, and the share of real time at which the hold clock then runs. */
export const HITUNG_AKHIR = Object.freeze({ detik: 3, laju: 0.4 });

/** How gift and like pushes flow, s. */
export const ALIRAN_LIKE = Object.freeze({
  /** A team's gift pushes finish at most this far ahead. */
  maks: 30,
  /** Time to reach the target speed. */
  ramp: 0.35,
  /** A like push drains within this time. */
  like: 2,
});

/** The host car, in SI units. */
export const FISIKA_MOBIL = Object.freeze({
  massa: 900,
  inersia: 1500,
  /** Distance of each wheel from the body centre. */
  jarakRoda: 1.35,
  rodaR: 0.62,
  pegasPanjang: 0.75,
  pegasK: 26_000,
  pegasRedam: 2600,
  /** Height of the wheel mounts in body coordinates. */
  pasangY: -0.15,
  /** Force at full throttle; each wheel in contact drives with half of it. */
  dorongMesin: 8200,
  gesek: 1.15,
  gulir: 0.1,
  /** Drag force = `udara` × v × |v|. */
  udara: 4,
  /** Torque from throttle or brake while no wheel touches. */
  putarUdara: 3200,
  gravitasi: 11.5,
  /** Most upward speed, and most height above the resting height. */
  lompatMaks: 7,
  lompatTinggi: 2.5,
});

/** The car body's height over the road at rest, m. */
export const TINGGI_DIAM_HOST = FISIKA_MOBIL.rodaR + 0.75 * FISIKA_MOBIL.pegasPanjang - FISIKA_MOBIL.pasangY;

export interface TemaArena {
  kunci: 'rumput' | 'gurun' | 'salju' | 'bulan';
  nama: string;
  /** 24-bit colours: sky top and horizon, ground, road, fog, near to far hills, sun. */
  langit: readonly [number, number];
  tanah: number;
  tanahGelap: number;
  sisi: number;
  jalan: number;
  kabut: number;
  bukit: readonly [number, number, number];
  matahari: number;
}

/** Round r uses entry (r − 1) mod 4. */
export const TEMA_ARENA: readonly Readonly<TemaArena>[] = Object.freeze([
  {
    kunci: 'rumput',
    nama: 'Padang rumput',
    langit: [0x5fb6ff, 0xcfeeff],
    tanah: 0x5aa83c,
    tanahGelap: 0x3f7f2b,
    sisi: 0x7a5232,
    jalan: 0x8a6a45,
    kabut: 0xbfe2ff,
    bukit: [0x6fb85a, 0x8fc6a0, 0xa9c9de],
    matahari: 0xfff1c4,
  },
  {
    kunci: 'gurun',
    nama: 'Gurun',
    langit: [0xff9d4d, 0xffe0a8],
    tanah: 0xe2b061,
    tanahGelap: 0xc8934a,
    sisi: 0xb57a3c,
    jalan: 0xd29a55,
    kabut: 0xffd9a6,
    bukit: [0xd9a35a, 0xe8b97c, 0xf2cfa0],
    matahari: 0xfff4d6,
  },
  {
    kunci: 'salju',
    nama: 'Salju',
    langit: [0x8fb6e0, 0xeef6ff],
    tanah: 0xf2f6fb,
    tanahGelap: 0xd2deeb,
    sisi: 0x7e8ea3,
    jalan: 0xc9d4e0,
    kabut: 0xe6effa,
    bukit: [0xdfe9f4, 0xc9d8ea, 0xb8c9dd],
    matahari: 0xffffff,
  },
  {
    kunci: 'bulan',
    nama: 'Bulan',
    langit: [0x05081a, 0x1d2648],
    tanah: 0x8d93a3,
    tanahGelap: 0x6b7180,
    sisi: 0x4d5260,
    jalan: 0x9aa0ae,
    kabut: 0x10162e,
    bukit: [0x6e7484, 0x535969, 0x3c4152],
    matahari: 0xe8f0ff,
  },
]);

/** Finish gate styles in the order in which `ganti` takes them. */
export const FINISH_GAYA = ['klasik', 'balon', 'merdeka', 'neon', 'podium'] as const;
export type FinishGaya = (typeof FINISH_GAYA)[number];

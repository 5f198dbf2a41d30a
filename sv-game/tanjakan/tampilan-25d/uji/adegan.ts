/*
 * Holds the scripted situations that the test window can play, as plain data. A scene says where
 * the car stands, how far the countdown, start wall or finish hold has come, and which gifts
 * arrive when. The runner looks a scene up by its key, cleans the round, applies the state and
 * only then sends or schedules the gifts. Some captions take a vehicle's name from the shared role
 * table, so they follow it when it changes.
 */
import { PERAN_25 } from '../../kanvas';

/**
 * Seconds count from the moment the scene is set up, in game time; the self-playing demo uses the
 * same tuple with the page's clock. An entry at 0 is sent during the setup itself, a later one
 * just before the first frame that reaches its time. An event name beginning with "gratis-" is
 * also passed to the game's moments, beside the bus.
 */
export type GiftAdegan = readonly [detik: number, kind: string, n: number, nama: string, ev?: string];

export interface AdeganUji {
  ket: string;
  /**
   * With the throttle on, a car placed at 'jalan' starts with a speed argument of 6; at any other
   * position it gets 0.
   */
  posisi: 'start' | 'jalan' | 'finis' | number;
  /** The scene stays in the countdown, at `faseT`. */
  fase?: 'siap';
  /**
   * Read only together with `fase`, and 0 if left out. Without `fase` the countdown is skipped.
   */
  faseT?: number;
  /**
   * Presses the throttle key as the last step of the setup. It stays down until the next cleaning
   * or an explicit release.
   */
  gas?: boolean;
  /** The share that the start wall has left. */
  hp?: number;
  /** Seconds of the finish hold that have run; below 0, those that remain. */
  finishT?: number;
  /**
   * Order matters for entries at 0, which are sent as listed. The list may be empty, as when the
   * finish hold alone makes the scene.
   */
  gift: readonly GiftAdegan[];
}

/**
 * The keys are the names callers pass to the runner, and their order is the order of its scene
 * list. As an example of the finish hold, 4 in `finis` sets the time run to 4 s, while -0.5 in
 * `menang` leaves half a second to go, so the win follows almost at once. In `share`, the first
 * gift goes out during setup and the second 1.2 s of game time later.
 */
export const ADEGAN: Readonly<Record<string, AdeganUji>> = {
  start: {
    ket: 'Start: GAS! di depan portal',
    posisi: 'start',
    fase: 'siap',
    faseT: 2,
    gas: true,
    gift: [
      [0.1, 'gokartKawan', 1, 'Dewi'],
      [0.4, 'likeMaju', 6, 'Agus'],
    ],
  },
  maju1: { ket: 'Maju 1 · Ojol', posisi: 'jalan', gas: true, gift: [[0, 'gokartKawan', 1, 'Dewi']] },
  maju2: {
    ket: `Maju 2 · ${PERAN_25.trukKawan.nama}`,
    posisi: 'jalan',
    gas: true,
    gift: [[0, 'trukKawan', 1, 'Agus']],
  },
  maju3: { ket: 'Maju 3 · Bus Telolet', posisi: 'jalan', gas: true, gift: [[0, 'buldoserKawan', 1, 'Wulan']] },
  maju4: {
    ket: `Maju 4 · ${PERAN_25.roket.nama} (splash)`,
    posisi: 'jalan',
    gas: true,
    gift: [
      [0, 'roket', 1, 'Joko'],
      [0.15, 'gokartKawan', 1, 'Joko'],
    ],
  },
  maju5: {
    ket: 'Maju 5 · Pesawat Merah-Putih menarik',
    posisi: 'jalan',
    gas: true,
    gift: [[0, 'jetKawan', 1, 'Sari']],
  },
  mundur1: { ket: 'Mundur 1 · Angkot Ngetem', posisi: 'jalan', gas: true, gift: [[0, 'gokartLawan', 1, 'Dewi']] },
  mundur2: { ket: 'Mundur 2 · Truk Sawit', posisi: 'jalan', gas: true, gift: [[0, 'trukLawan', 1, 'Agus']] },
  mundur3: { ket: 'Mundur 3 · Ekskavator', posisi: 'jalan', gas: true, gift: [[0, 'buldoserLawan', 1, 'Wulan']] },
  mundur4: {
    ket: 'Mundur 4 · Sound Horeg (splash)',
    posisi: 'jalan',
    gas: true,
    gift: [
      [0, 'tnt', 1, 'Rina'],
      [0.15, 'gokartLawan', 1, 'Joko'],
    ],
  },
  mundur5: { ket: 'Mundur 5 · Banjir Rob (splash)', posisi: 'jalan', gas: true, gift: [[0, 'jet', 1, 'Rina']] },
  konvoi: {
    ket: 'Konvoi dua tim (adu dorong)',
    posisi: 'jalan',
    gas: true,
    gift: [
      [0, 'trukKawan', 1, 'Agus'],
      [0.1, 'gokartLawan', 2, 'Joko'],
      [0.2, 'gokartKawan', 2, 'Wulan'],
      [0.35, 'trukLawan', 1, 'Joko'],
      [0.5, 'sapi', 1, 'Sari'],
      [0.6, 'likeMaju', 8, 'Wulan'],
    ],
  },
  adu: {
    ket: 'ADU KUAT: Tanki vs Sound Horeg',
    posisi: 'jalan',
    gas: true,
    gift: [
      [0, 'roket', 1, 'Joko'],
      [0.3, 'tnt', 1, 'Dewi'],
      [0.5, 'trukKawan', 1, 'Dewi'],
      [0.6, 'trukLawan', 1, 'Joko'],
      [0.8, 'gokartKawan', 2, 'Sari'],
      [0.9, 'gokartLawan', 2, 'Agus'],
    ],
  },
  portal: {
    ket: 'Portal retak (tertahan di start)',
    posisi: 'start',
    hp: 0.32,
    gift: [
      [0, 'buldoserLawan', 1, 'Wulan'],
      [0.2, 'trukLawan', 1, 'Rina'],
    ],
  },
  jebol: {
    ket: 'Portal jebol (kalah)',
    posisi: 'start',
    hp: 0.03,
    gift: [
      [0, 'tnt', 1, 'Rina'],
      [0.1, 'trukLawan', 1, 'Rina'],
    ],
  },
  finis: { ket: 'Finis: isi BBM di pom', posisi: 'finis', finishT: 4, gift: [[0.2, 'likeMaju', 6, 'Sari']] },
  menang: { ket: 'Isi BBM penuh = WIN', posisi: 'finis', finishT: -0.5, gift: [] },
  podium: {
    ket: 'Layar hasil + MVP dua tim',
    posisi: 'finis',
    finishT: -0.2,
    gift: [
      [0, 'roket', 1, 'Joko'],
      [0, 'buldoserKawan', 2, 'Budi'],
      [0, 'trukLawan', 2, 'Dewi'],
      [0, 'gokartLawan', 3, 'Budi'],
      [0, 'sapi', 1, 'Sari'],
    ],
  },
  sapi: { ket: 'Sapi Lepas', posisi: 'jalan', gift: [[0, 'sapi', 1, 'Dewi']] },
  mogok: { ket: 'Mobil Mogok', posisi: 'jalan', gift: [[0, 'mobil', 1, 'Joko']] },
  badai: { ket: 'Hujan Badai', posisi: 'jalan', gas: true, gift: [[0, 'badai', 1, 'Joko']] },
  bensin: { ket: 'Jeriken Terjun (+bensin)', posisi: 'jalan', gas: true, gift: [[0, 'bensin', 1, 'Wulan']] },
  kuras: { ket: 'Tangki Bocor (−bensin)', posisi: 'jalan', gas: true, gift: [[0, 'kuras', 1, 'Joko']] },
  like: {
    ket: 'Like dua tim (tetes bensin / gumpal lumpur)',
    posisi: 'jalan',
    gift: [
      [0, 'likeMaju', 12, 'Sari'],
      [0.2, 'likeMundur', 9, 'Dewi'],
    ],
  },
  follow: {
    ket: 'Follow gratis: klakson telolet',
    posisi: 'jalan',
    gift: [[0, 'gokartKawan', 1, 'Dewi', 'gratis-maju-follow']],
  },
  share: {
    ket: 'Share gratis: tukang parkir',
    posisi: 'jalan',
    gift: [
      [0, 'gokartKawan', 1, 'Dewi', 'gratis-maju-share'],
      [1.2, 'gokartLawan', 1, 'Joko', 'gratis-mundur-share'],
    ],
  },
  win: { ket: 'Gift WIN +1 (piala)', posisi: 'jalan', gift: [[0, 'winTambah', 1, 'Agus']] },
  winKurang: { ket: 'Gift WIN −1 (piala retak)', posisi: 'jalan', gift: [[0, 'winKurang', 1, 'Agus']] },
};

// Stills and preview videos of the classic Undakan Langit.
import type { GameTangga } from '../tangga/game/tipe';
import { PALET } from '../tangga/gaya';
import { kanvasIkon } from './foto-tangga';
import type { GayaDatar } from './reel/datar';
import { type AdeganReel, buatPerekam, type MomenMedia } from './reel/perekam';

const [SARI, BUDI] = ['Sari', 'Budi'];

/** The length of one of the last counts at the summit; the tables' times rest on it. */
const DETIK_HITUNG = 1.6;

/**
 * `tingkat('naik')` gives naik1 to naik4: four kinds for a side, as many as there are places in
 * `letak`.
 */
const tingkat = (sisi: string) => [1, 2, 3, 4].map((nomor) => `${sisi}${nomor}`);

const GAYA: GayaDatar = {
  tabir: ['26,14,10', 0.36],
  geserLatar: 0.42,
  garis: PALET.garis,
  tim: [
    { kinds: tingkat('naik'), pendar: '14,143,176', pekat: [0.62, 0.2], panah: PALET.naikTerang, kilau: '95,219,250' },
    {
      kinds: tingkat('turun'),
      pendar: '224,64,58',
      pekat: [0.62, 0.2],
      panah: PALET.turunTerang,
      kilau: '255,138,128',
    },
  ],
  tegak: true,
  ikon: 0.3,
  // biome-ignore format: a table
  letak: [[0.4, 0.79], [0.64, 0.585], [0.36, 0.395], [0.62, 0.2]],
};

/**
 * Making the director already changes the game's rules, so each one made must end with `pulihkan`.
 */
function buatSutradara(game: GameTangga) {
  // A copy, so the old rules survive even if `atur` writes into the same object.
  const aturan = { ...game.S.A };
  game.atur({ aturan: { ...aturan, detikLambat: DETIK_HITUNG } });
  function pulihkan() {
    // The rules go back first, so that the fresh game starts under its own and not with the
    // recording's count length.
    game.atur({ aturan });
    game.resetPenuh();
  }
  // `maju` is called on this object and not on the game, so it must not need the game as `this`.
  return { game, maju: game.maju, pulihkan };
}

type Sutradara = ReturnType<typeof buatSutradara>;

/**
 * The demo label is put out after the staging, so that whatever the staging did to it does not
 * show.
 */
const adegan =
  (nama: string) =>
  ({ game }: Sutradara) => {
    game.skenario.adegan(nama);
    game.S.labelDemo = false;
  };

/**
 * Builds its own scene from a clean game. `ke(430)` comes before both gifts, so they act on the
 * state it leaves, and the gift to be shown goes last.
 */
const splash =
  (kind: string) =>
  ({ game }: Sutradara) => {
    game.resetPenuh();
    game.S.labelDemo = false;
    game.koinPenonton(SARI, 40);
    game.koinPenonton(BUDI, 6);
    game.ke(430);
    game.kirim('naik1', 1, BUDI);
    game.kirim(kind, 1, SARI);
  };

/**
 * `hitung` and `menang` stage the same scene and differ only in time, 0.9 against 5.45 seconds.
 * Both need a new look when `DETIK_HITUNG` changes, as does the last scene of the reel.
 */
export const MOMEN: readonly MomenMedia<Sutradara>[] = [
  { nama: 'memanjat', siap: adegan('memanjat'), t: 1, sorot: { naik1: 0.8, turun1: 0.5 } },
  { nama: 'splash', siap: splash('naik4'), t: 0.9, sorot: { naik4: 1 } },
  { nama: 'naga', siap: adegan('naga'), t: 0.85, sorot: { turun4: 1, naik2: 0.4 }, app: false },
  { nama: 'adu-kuat', siap: adegan('adu'), t: 1.45, sorot: { naik1: 0.8, turun4: 0.8 }, app: false },
  { nama: 'duel', siap: adegan('duel'), t: 1.4, sorot: { naik4: 1, turun4: 1 } },
  { nama: 'hitung', siap: adegan('puncak'), t: 0.9, sorot: { naik1: 0.5 }, app: false },
  { nama: 'menang', siap: adegan('puncak'), t: 5.45 },
  { nama: 'lembah', siap: adegan('lembah'), t: 0.65, sorot: { turun3: 1 }, app: false },
  { nama: 'jebol', siap: adegan('jebol'), t: 2.75, sorot: { turun2: 0.8 } },
  { nama: 'kalah', siap: adegan('kalah'), t: 2.45, sorot: { turun2: 0.6 }, app: false },
];

/**
 * The last scene ends 7.45 seconds after its set-up, two seconds past the point at which the
 * `menang` still is taken.
 */
const REEL: readonly AdeganReel<Sutradara>[] = [
  { siap: adegan('memanjat'), awal: 0.1, dur: 3 },
  { siap: splash('naik3'), awal: 0.3, dur: 2.6 },
  { siap: adegan('duel'), awal: 0.3, dur: 3.2 },
  { siap: adegan('puncak'), awal: 0.35, dur: 7.1 },
];

export const { gambarDatar, fotoMedia, rekamPratinjau } = buatPerekam({
  id: 'tangga',
  gaya: GAYA,
  ikon: kanvasIkon,
  buatSutradara,
  momen: MOMEN,
  reel: REEL,
});

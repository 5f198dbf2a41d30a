// Stills and preview videos of Kuali vs Belanga.
import type { GameKualibelanga } from '../lomba/kualibelanga/game';
import { resetVisualKualibelanga } from '../lomba/kualibelanga/keadaan';
import { PALET_KUALIBELANGA as PALET } from '../lomba/kualibelanga/palet';
import { ikonAksi } from './foto-kualibelanga';
import { adegan, buatSutradaraLomba, GAP_FOTO, gayaDatarLomba, resetLomba, type SutradaraLomba } from './reel/lomba';
import { type AdeganReel, buatPerekam, type MomenMedia } from './reel/perekam';

const [SARI, BUDI] = ['Sari', 'Budi'];

/**
 * With 20 as the record to beat, chains up to 20 pass without an announcement in the scenes.
 */
export const resetPenuh = (game: GameKualibelanga): void =>
  resetLomba(game, () => resetVisualKualibelanga(game.pentas), 20);

/**
 * Starts at the countdown instead of in a running race. With 1.2 seconds unseen, the reel's gifts
 * at 2.5 and 3.2 go out 3.7 and 4.4 seconds after this set-up.
 */
function pembuka({ game, dariAwal }: SutradaraLomba) {
  dariAwal();
  game.koinPenonton(SARI, 40);
  game.koinPenonton(BUDI, 25);
}

/**
 * The gifts follow `adegan`, since that resets the race and runs it for 1.2 seconds before staging
 * the scene.
 */
function menujuFinis(s: SutradaraLomba) {
  s.adegan('main');
  s.game.kirim('maju2', 1, SARI);
  s.game.kirim('mundur1', 2, BUDI);
}

/**
 * The 2.6 equals `t` of the moments that use it, so the finish is staged at the very end of `t`
 * and `t2` counts from there. Change the two numbers together.
 */
const FINIS: MomenMedia<SutradaraLomba>['jadwal'] = [[2.6, ({ game }) => game.skenario.fotoFinis(GAP_FOTO)]];

/**
 * The glows are set by hand, because stills do not track the gifts that are sent.
 */
export const MOMEN: readonly MomenMedia<SutradaraLomba>[] = [
  { nama: 'balapan', siap: adegan('main'), t: 0.8, sorot: { maju3: 0.8, mundur1: 0.5 } },
  { nama: 'kilat', siap: adegan('kilat'), t: 1, sorot: { maju5: 1 } },
  { nama: 'adu', siap: adegan('adu'), t: 1.4, sorot: { maju5: 1, mundur5: 1 } },
  { nama: 'oseng', siap: adegan('oseng'), t: 1, sorot: { mundur5: 1 }, app: false },
  { nama: 'foto', siap: menujuFinis, t: 2.6, jadwal: FINIS, t2: 0.4 },
  { nama: 'menang', siap: menujuFinis, t: 2.6, jadwal: FINIS, t2: 2.9, sorot: { maju2: 0.5 } },
  { nama: 'piala', siap: adegan('piala'), t: 3.4, app: false },
  { nama: 'kalah', siap: adegan('kalah'), t: 2.7, sorot: { mundur2: 0.6 }, app: false },
];

/**
 * In the last scene the finish is set after 2.6 unseen seconds, on the first recorded frame, so
 * the run to the line and what follows it are both in the film.
 */
const REEL: readonly AdeganReel<SutradaraLomba>[] = [
  {
    siap: pembuka,
    awal: 1.2,
    dur: 4.6,
    jadwal: [
      [2.5, ({ game }) => game.kirim('maju3', 1, SARI)],
      [3.2, ({ game }) => game.kirim('mundur3', 1, BUDI)],
    ],
  },
  { siap: adegan('kilat'), awal: 0.25, dur: 2.7 },
  { siap: adegan('adu'), awal: 0.3, dur: 3.3 },
  { siap: menujuFinis, awal: 2.6, dur: 6.3, jadwal: [[0, (s) => s.finisDalam(0.8)]] },
];

export const { gambarDatar, fotoMedia, rekamPratinjau } = buatPerekam({
  id: 'kualibelanga',
  gaya: gayaDatarLomba({
    tabir: '15,11,42',
    ikon: 0.245,
    garis: PALET.garis,
    panah: [PALET.kualiTerang, PALET.belangaTerang],
  }),
  ikon: (kind) => ikonAksi(kind, 320),
  buatSutradara: (game: GameKualibelanga) =>
    buatSutradaraLomba(game, {
      pola: 'mulus',
      reset: () => resetPenuh(game),
      lepasSaingan() {
        game.S.belanga.x = null;
      },
    }),
  momen: MOMEN,
  reel: REEL,
});

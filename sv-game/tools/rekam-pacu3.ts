// Stills and preview videos of the long-boat race on the canvas.
import { stikerAksiLomba } from '../lomba/pacu3/aksi';
import type { GamePacu3 } from '../lomba/pacu3/game';
import { visualPacu3Awal } from '../lomba/pacu3/keadaan';
import { PALET_PACU3 as PALET } from '../lomba/pacu3/palet';
import { DETIK_BINGKAI, jumlahBingkai } from './bersama/naskah';
import { adegan, buatSutradaraLomba, gayaDatarLomba, resetLomba, type SutradaraLomba } from './reel/lomba';
import { type AdeganReel, buatPerekam, type MomenMedia } from './reel/perekam';

/** A new visual state also lets go of the actions that cling to a boat. */
export const resetPenuh = (game: GamePacu3): void =>
  resetLomba(game, () => Object.assign(game.S, visualPacu3Awal()), 999);

/**
 * Only the outer `pulihkan` is replaced. `dariAwal` and `adegan` still use the shared reset
 * inside, so the record stays at 999 from scene to scene and drops to 0 when the run is over.
 */
function buatSutradara(game: GamePacu3): SutradaraLomba {
  const sutradara = buatSutradaraLomba(game, {
    pola: 'serentak',
    reset: () => resetPenuh(game),
    lepasSaingan() {
      // NaN equals nothing, not even itself, so a test for this value needs `Number.isNaN`.
      game.S.saingan.x = Number.NaN;
    },
  });
  return {
    ...sutradara,
    pulihkan() {
      sutradara.pulihkan();
      // Must come after the shared reset, which sets the record to 999.
      game.S.rekor.semua = 0;
      game.simpanWin = false;
    },
  };
}

/**
 * Resets nothing: it carries on from the scene before it, frame by frame, until the result phase
 * or for ten seconds at most. In the reel it must therefore stay right behind the finish.
 */
function sampaiHasil({ game, maju }: SutradaraLomba) {
  for (let i = 0; i < jumlahBingkai(10) && game.S.fase !== 'hasil'; i++) maju(DETIK_BINGKAI);
}

/**
 * Half a second of race is left when this runs. Slow motion stretches that in the video, as `maju`
 * scales each frame by the game's time scale.
 */
function finis(s: SutradaraLomba) {
  s.finisDalam(0.5);
}

/**
 * Where `adegan` gets 4.4, the race runs that long before the scene is staged, instead of the
 * usual 1.2 seconds.
 */
export const MOMEN: readonly MomenMedia<SutradaraLomba>[] = [
  { nama: 'balapan', siap: adegan('main', 4.4), t: 2, sorot: { maju3: 0.8, mundur1: 0.5 } },
  { nama: 'bono', siap: adegan('bono'), t: 1.6, sorot: { maju5: 1 } },
  { nama: 'buaya', siap: adegan('buaya'), t: 1.3, sorot: { mundur4: 1 } },
  { nama: 'adu', siap: adegan('duaRaja'), t: 1.5, sorot: { maju4: 1, mundur5: 1 } },
  { nama: 'foto', siap: adegan('main'), t: 1.6, jadwal: [[1.6, finis]], t2: 1.45 },
  { nama: 'menang', siap: adegan('main'), t: 1.6, jadwal: [[1.6, finis]], t2: 4, sorot: { maju3: 0.5 } },
];

const REEL: readonly AdeganReel<SutradaraLomba>[] = [
  { siap: adegan('main', 4.4), awal: 0.2, dur: 3 },
  { siap: adegan('bono'), awal: 0.35, dur: 2.3 },
  { siap: adegan('buaya'), awal: 0.3, dur: 2.5 },
  { siap: adegan('duaRaja'), awal: 0.35, dur: 2.5 },
  { siap: adegan('main'), awal: 1.6, dur: 2.3, jadwal: [[0, finis]] },
  { siap: sampaiHasil, awal: 0, dur: 1.7 },
];

export const { gambarDatar, fotoMedia, rekamPratinjau } = buatPerekam({
  id: 'pacu3',
  gaya: gayaDatarLomba({
    tabir: '8,32,31',
    ikon: 0.23,
    garis: PALET.garis,
    panah: [PALET.majuTerang, PALET.mundurTerang],
  }),
  // A sticker whose drawing fails comes back as far as it got.
  ikon: (kind) => stikerAksiLomba(kind, 300).c,
  ikonSegar: true,
  buatSutradara,
  momen: MOMEN,
  reel: REEL,
});

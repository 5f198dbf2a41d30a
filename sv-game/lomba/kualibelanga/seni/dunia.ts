// The scrolling layers of the night market: sky, stalls and the throng in front of the track.
import { luberan } from '../../../runtime/kanvas/panggung';
import type { Ctx } from '../../mesin/kanvas';
import { awalStripLomba, gambarLampuLomba, gambarStripLomba, ulangStripLomba } from '../../mesin/seni';
import { LEBAR_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import { LEBAR_LATAR_LOMBA, PARALAKS_LOMBA } from '../tetapan';
import type { PoseLapis, SeniKualibelanga } from '../tokoh/seni';
import { ATLAS_KUALIBELANGA, ambilSpriteLomba, tintSpriteLomba } from './aset';

/**
 * Takes the ground line from the picture's pivot and the lamps from its points, so a redrawn
 * picture brings its own values. The throng is not among the ids and has its ground line written
 * by hand below.
 */
const lapis = <Id extends `dunia.${'langit' | 'warung-a' | 'warung-b'}`>(id: Id) => ({
  garisDasar: ATLAS_KUALIBELANGA[id].pivot[1],
  lampu: ATLAS_KUALIBELANGA[id].titik.lampu,
});

/** A picture's ground line `garisDasar` is drawn at the stage's `tampilY`. Its lamps come with it. */
const LAPIS_DUNIA_KUALIBELANGA = {
  langit: { ...lapis('dunia.langit'), paralaks: PARALAKS_LOMBA.langit, tampilY: 408, tint: { alfa: 0.12, dariY: 240 } },
  'warung-a': { ...lapis('dunia.warung-a'), paralaks: PARALAKS_LOMBA.warung, tampilY: 448, periode: 2880 },
  'warung-b': lapis('dunia.warung-b'),
  'kerumunan-depan': {
    garisDasar: 200,
    paralaks: PARALAKS_LOMBA.depan,
    tampilY: 704,
    alfa: 0.92,
    skalaTampil: 0.621,
    barisBesar: { skala: 1.132, tampilY: 1280, tint: '#0C0610', tintAlfa: 0.62, paralaks: 1.6 },
  },
} as const;

const { langit: LANGIT, 'warung-a': WARUNG, 'warung-b': WARUNG_B, 'kerumunan-depan': DEPAN } = LAPIS_DUNIA_KUALIBELANGA;
/**
 * Joined once at load, since the colour does not change between frames.
 */
const KERUDUNG_LANGIT = `rgba(59,36,112,${LANGIT.tint.alfa})`;

export function buatSeniLangit(): SeniKualibelanga<'langit'> | null {
  const langit = ambilSpriteLomba('dunia.langit');
  if (!langit) return null;
  // The picture's top, set so that its ground line lands on 408 of the stage.
  const y = LANGIT.tampilY - LANGIT.garisDasar;
  return {
    gambar(ctx: Ctx, { gx, t = 0, pendar }: PoseLapis) {
      // The picture's width is both the period for the start and the step, so the copies meet
      // without gap or overlap.
      for (let x = awalStripLomba(gx * LANGIT.paralaks, langit.w); x < LEBAR_PANGGUNG_LOMBA; x += langit.w) {
        gambarStripLomba(ctx, langit, x, y);
        if (pendar) gambarLampuLomba(ctx, LANGIT.lampu, x, y, 1, t);
      }
      // The veil spans the stage and is painted once, after the copies and their lamps. Inside the
      // loop it would pile up: two passes at 0.12 already cover about 0.23.
      ctx.fillStyle = KERUDUNG_LANGIT;
      ctx.fillRect(0, y + LANGIT.tint.dariY, LEBAR_PANGGUNG_LOMBA, langit.h - LANGIT.tint.dariY);
    },
  };
}

/** The same stalls once more, near the viewer and in the dark, where the gift cards stand out against them. */
const WARUNG_DEKAT = { skala: 1.3, tampilY: 1150, paralaks: 1.45, tint: '#180D2A', tintAlfa: 0.6, lampu: 0.7 };

/**
 * Drawing and warm-up both go through here, so the tint made in idle time has the same colour and
 * strength as the one play asks for.
 */
export const warungGelap = (id: 'dunia.warung-a' | 'dunia.warung-b') =>
  tintSpriteLomba(id, WARUNG_DEKAT.tint, WARUNG_DEKAT.tintAlfa, 0.75);

/**
 * The far row starts with the other picture of the pair.
 */
const DERET_DEKAT = ['dunia.warung-b', 'dunia.warung-a'] as const;

function gambarWarungDekat(ctx: Ctx, { gx, t = 0, pendar }: PoseLapis) {
  const { skala, tampilY, paralaks, lampu } = WARUNG_DEKAT;
  const y = tampilY - WARUNG.garisDasar * skala;
  const lebar = LEBAR_LATAR_LOMBA * skala;
  // The pattern repeats after two pictures, so the start is found over twice the width while each
  // step is one width. With i = 0, 1, 2 the row reads b, a, b; a period of one width would make
  // the stalls trade places at each wrap.
  for (let x = awalStripLomba(gx * paralaks, 2 * lebar), i = 0; x < LEBAR_PANGGUNG_LOMBA; x += lebar, i++) {
    // No tint is asked for a copy that lies wholly left of the stage. A missing tint leaves a gap,
    // but x and i still move on, so the other copies keep their places.
    const gelap = x + lebar > 0 ? warungGelap(DERET_DEKAT[i % 2]) : null;
    if (!gelap) continue;
    gambarStripLomba(ctx, gelap, x, y, skala);
    if (pendar) gambarLampuLomba(ctx, WARUNG.lampu, x, y, skala, t, lampu);
  }
}

/** It draws both rows of stalls, one after the other. */
export function buatSeniWarung(): SeniKualibelanga<'warung-a'> | null {
  const pertama = ambilSpriteLomba('dunia.warung-a');
  const kedua = ambilSpriteLomba('dunia.warung-b');
  // The row needs both pictures by turns, so one alone gives no set.
  if (!pertama || !kedua) return null;
  // One top serves both pictures, so their ground lines have to lie at the same height within
  // them.
  const y = WARUNG.tampilY - WARUNG.garisDasar;
  return {
    gambar(ctx: Ctx, pose: PoseLapis) {
      if (pose.baris === 'besar') return gambarWarungDekat(ctx, pose);
      const { gx, t = 0, pendar } = pose;
      for (
        let x = awalStripLomba(gx * WARUNG.paralaks, WARUNG.periode);
        x < LEBAR_PANGGUNG_LOMBA;
        x += WARUNG.periode
      ) {
        // The second picture starts where the first ends, but the pair repeats at the fixed period
        // of 2880. The two widths must add up to that, or a seam shows.
        gambarStripLomba(ctx, pertama, x, y);
        gambarStripLomba(ctx, kedua, x + pertama.w, y);
        if (!pendar) continue;
        gambarLampuLomba(ctx, WARUNG.lampu, x, y, 1, t);
        // The second picture's lamps run one unit of time ahead, so the two sets do not flicker as
        // one.
        gambarLampuLomba(ctx, WARUNG_B.lampu, x + pertama.w, y, 1, t + 1);
      }
    },
  };
}

/** The row nearest the viewer is dark, so half its pixels do. */
export const kerumunanGelap = () =>
  tintSpriteLomba('dunia.kerumunan-depan', DEPAN.barisBesar.tint, DEPAN.barisBesar.tintAlfa, 0.5);

/** Below the stage the throng goes on, nearer still, and with other people before each other. */
const SKALA_TERDEPAN = 1.5;
const X_TERDEPAN = 430;

export function buatSeniKerumunanDepan(): SeniKualibelanga<'kerumunan-depan'> | null {
  const kerumunan = ambilSpriteLomba('dunia.kerumunan-depan');
  if (!kerumunan) return null;
  return {
    gambar(ctx: Ctx, { gx, baris }: PoseLapis) {
      if (baris === 'besar') {
        const { skala, tampilY, paralaks } = DEPAN.barisBesar;
        // Without the tint the row is drawn in its plain colours rather than left out.
        const gelap = kerumunanGelap() ?? kerumunan;
        ulangStripLomba(ctx, gelap, gx * paralaks, tampilY - DEPAN.garisDasar * skala, skala);
        // luberan is read at each draw, so a change in the room below the stage shows at once.
        if (luberan.bawah === 0) return;
        // The ground line goes to the bottom of the overflow: with 100 below, the top is 1280 +
        // 100 - 200 * 1.5 = 1080.
        const y = tampilY + luberan.bawah - DEPAN.garisDasar * SKALA_TERDEPAN;
        // The scroll grows with the scale, 1.6 * 1.5 / 1.132 or about 2.12, so the larger row also
        // passes faster.
        ulangStripLomba(ctx, gelap, gx * paralaks * (SKALA_TERDEPAN / skala) + X_TERDEPAN, y, SKALA_TERDEPAN);
        return;
      }
      const { skalaTampil, tampilY, paralaks } = DEPAN;
      const pekat = ctx.globalAlpha;
      // Multiplied into the caller's alpha, so a fade from outside still holds, and put back
      // afterwards so that later drawing is not thinned.
      ctx.globalAlpha = pekat * DEPAN.alfa;
      ulangStripLomba(ctx, kerumunan, gx * paralaks, tampilY - DEPAN.garisDasar * skalaTampil, skalaTampil);
      ctx.globalAlpha = pekat;
    },
  };
}

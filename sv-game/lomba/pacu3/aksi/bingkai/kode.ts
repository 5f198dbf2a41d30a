/*
 * Picks the path figure for a frame by its name. The table gives each frame one function, and
 * small wrappers adapt those that want other arguments, such as fixed colours or whether a
 * duckling swims. The caller wraps the call in save and restore, since some figures shift the
 * context.
 */
import type { Ctx } from '../../../mesin/kanvas';
import { PALET_PACU3 as PALET } from '../../palet';
import * as Kawan from './kode-kawan';
import * as Lawan from './kode-lawan';
import type { BingkaiAksi } from './tabel';

/**
 * The mapped type asks for an entry for every frame, so a new row in the frame table does not
 * compile until a figure is named here. It also checks that the function accepts that very frame.
 */
const FIGUR: { [B in BingkaiAksi]: (ctx: Ctx, bingkai: B, t: number) => void } = {
  'serindit-kepak-a': Kawan.gambarSerindit,
  'serindit-kepak-b': Kawan.gambarSerindit,
  'serindit-capek': Kawan.gambarSerindit,
  'onjai-gencet': Kawan.gambarOnjai,
  'onjai-lenting': Kawan.gambarOnjai,
  'onjai-salto': Kawan.gambarOnjaiSalto,
  'onjai-dadah': Kawan.gambarOnjai,
  pompong: Kawan.gambarPompong,
  'pompong-telolet': Kawan.gambarPompong,
  'bono-wajah-a': Kawan.gambarWajahBono,
  'bono-wajah-b': Kawan.gambarWajahBono,
  'bono-ikat': (ctx, _, t) => Kawan.gambarIkatBono(ctx, t),
  'gajah-tempel': Kawan.gambarGajah,
  'gajah-hirup': Kawan.gambarGajah,
  'gajah-bersin': Kawan.gambarGajah,
  'gajah-malu': Kawan.gambarGajah,
  'patin-a': Lawan.gambarPatin,
  'patin-b': Lawan.gambarPatin,
  'induk-bebek': Lawan.gambarIndukBebek,
  'anak-bebek-1': (ctx, _, t) => Lawan.gambarAnakBebek(ctx, false, t),
  'anak-bebek-2': (ctx, _, t) => Lawan.gambarAnakBebek(ctx, false, t),
  'anak-bebek-3': (ctx, _, t) => Lawan.gambarAnakBebek(ctx, false, t),
  'anak-bebek-renang': (ctx, _, t) => Lawan.gambarAnakBebek(ctx, true, t),
  jala: Lawan.gambarJala,
  'jala-nyangkut': Lawan.gambarJala,
  'ikan-a': (ctx) => Lawan.gambarIkan(ctx, '#9AAAC4', '#C9D3E0', -1.2),
  'ikan-b': (ctx) => Lawan.gambarIkan(ctx, PALET.emasTua, PALET.emas, 0),
  sandal: Lawan.gambarSandal,
  'buaya-apung': Lawan.gambarBuaya,
  'buaya-dorong': Lawan.gambarBuaya,
  'harimau-dorong-a': Lawan.gambarHarimau,
  'harimau-dorong-b': Lawan.gambarHarimau,
  'harimau-zapin': Lawan.gambarHarimau,
};

/** The stand-in for a frame whose picture is missing. It may leave the context moved. */
export function gambarBingkaiAksiKodePacu3<B extends BingkaiAksi>(ctx: Ctx, bingkai: B, t: number) {
  // The type parameter B ties the function to its argument. With a plain union the compiler could
  // not tell that the two belong to the same frame.
  FIGUR[bingkai](ctx, bingkai, t);
}

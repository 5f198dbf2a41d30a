/*
 * Turns the name of an action into its sticker: a box size and a function that draws into it.
 * `adeganStiker` first looks for installed splash art; without it, it walks a list of pieces and
 * draws them with the figures from `Tokoh`. The engine's `buatStikerLomba` receives that function
 * together with the art's version, and gives back the fetcher and the memory exported at the end.
 */
import { tabelKunci } from '../../../shared/bersih/saring';
import { type Ctx, taruhLomba } from '../../mesin/kanvas';
import { type AdeganStiker, buatStikerLomba } from '../../mesin/kanvas/stiker';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import * as Tokoh from '.';
import { cobaSeniKualibelanga, type NamaSeniSplash, seniTerpasangKualibelanga, versiSeniKualibelanga } from './seni';

// What each action's sticker shows. The four "besar" kinds are the big splashes.

const SENI_SPLASH_STIKER_KUALIBELANGA = tabelKunci<NamaSeniSplash | undefined>({
  maju4: 'splash-maju4',
  maju5: 'splash-maju5',
  mundur4: 'splash-mundur4',
  mundur5: 'splash-mundur5',
  besarMaju4: 'splash-maju4',
  besarMaju5: 'splash-maju5',
  besarMundur4: 'splash-mundur4',
  besarMundur5: 'splash-mundur5',
});

/**
 * Serves the kinds that have no entry below, such as `maju1`, `mundur2` and both likes, as well as
 * unknown kinds.
 */
const KOTAK_BAWAAN = [180, 140] as const;
/**
 * These sizes count only for drawn scenes; installed art brings its own `kotak`.
 */
const KOTAK_STIKER_KUALIBELANGA = tabelKunci<AdeganStiker['kotak'] | undefined>({
  maju3: [220, 180],
  maju4: [300, 220],
  maju5: [420, 260],
  mundur4: [380, 240],
  mundur5: [400, 230],
  besarMaju4: [360, 330],
  besarMaju5: [520, 330],
  besarMundur4: [560, 300],
  besarMundur5: [480, 470],
});

/** One piece of a scene: its place from the bottom centre of the box, its scale, and its drawing. */
type Unsur = readonly [x: number, y: number, skala: number, gambar: (ctx: Ctx) => void];

/**
 * The pose's `t` is fixed, so the figure is drawn in the same phase each time. `maju4` and
 * `besarMaju4` share it and differ only in scale, 0.62 against 0.9.
 */
const pelariTerbang = (ctx: Ctx) =>
  Tokoh.gambarPelariKualibelanga(ctx, { ekspresi: 'bangga', t: 0.3, tangan: 'buka', keadaan: 'terbang' });
const penunggang = (ctx: Ctx) => Tokoh.gambarPelariKualibelanga(ctx, { ekspresi: 'senang', t: 0.2, tangan: 'angkat' });
/**
 * `pose` is spread after `t`, so a pose that has its own `t` replaces the 0.2.
 */
const saingan = (pose: Tokoh.PoseSaingan) => (ctx: Ctx) => Tokoh.gambarSainganKualibelanga(ctx, { t: 0.2, ...pose });

/**
 * Both the scene of `maju1` and the fallback for a kind without a scene.
 */
const KERUPUK: readonly Unsur[] = [[0, -60, 1, (ctx) => Tokoh.gambarKerupukKualibelanga(ctx, 52, 0.2)]];

/**
 * Pieces are painted in list order, so a rider must come after its mount to lie on top. Negative y
 * goes up from the bottom edge.
 */
const ADEGAN_STIKER_KUALIBELANGA = tabelKunci<readonly Unsur[] | undefined>({
  maju1: KERUPUK,
  maju2: [[0, -30, 1.3, (ctx) => Tokoh.gambarBakiakKualibelanga(ctx, 130)]],
  maju3: [[0, -74, 1, (ctx) => Tokoh.gambarKipasKualibelanga(ctx, 96, 0.08)]],
  maju4: [
    [0, -24, 1, (ctx) => Tokoh.gambarTampahKualibelanga(ctx, 230)],
    [0, -32, 0.62, pelariTerbang],
  ],
  maju5: [
    [-10, 0, 1, (ctx) => Tokoh.gambarKomodoKualibelanga(ctx, 0.95, 0.12)],
    [-20, -86, 0.5, penunggang],
  ],
  likeMaju: [[0, -50, 1, (ctx) => Tokoh.gambarHatiLikeKualibelanga(ctx, 40, PALET.kuali)]],
  mundur1: [
    [0, -20, 1, (ctx) => Tokoh.gambarMinyakKualibelanga(ctx, 22, true)],
    [-20, -70, 1, (ctx) => Tokoh.gambarMinyakKualibelanga(ctx, 24)],
    [28, -60, 1, (ctx) => Tokoh.gambarMinyakKualibelanga(ctx, 16)],
  ],
  mundur2: [[0, -72, 1, (ctx) => Tokoh.gambarCabaiKualibelanga(ctx, 2.2, -0.35)]],
  mundur3: [[0, 0, 1, (ctx) => Tokoh.gambarSoangKualibelanga(ctx, 1.25, 0.1, 0.3, 0.5)]],
  mundur4: [
    [-20, 0, 1, (ctx) => Tokoh.gambarGerobakKualibelanga(ctx, 0.9, 0.1, 0.4)],
    [130, 0, 0.42, saingan({ ekspresi: 'tawa' })],
  ],
  mundur5: [
    [-10, 0, 1, (ctx) => Tokoh.gambarOsengKualibelanga(ctx, 0.8, 0.3)],
    [30, -110, 1, (ctx) => Tokoh.gambarSutilKualibelanga(ctx, 0, 0, 1.3, -0.5)],
  ],
  likeMundur: [[0, -50, 1, (ctx) => Tokoh.gambarHatiLikeKualibelanga(ctx, 40, PALET.belanga)]],
  besarMaju4: [
    [0, -30, 1, (ctx) => Tokoh.gambarTampahKualibelanga(ctx, 300)],
    [0, -40, 0.9, pelariTerbang],
  ],
  besarMaju5: [
    [0, 0, 1, (ctx) => Tokoh.gambarKomodoKualibelanga(ctx, 1.25, 0.12)],
    [0, -112, 0.72, penunggang],
  ],
  besarMundur4: [
    [-60, 0, 1, (ctx) => Tokoh.gambarGerobakKualibelanga(ctx, 1.1, 0.1, 0.4)],
    [130, 0, 0.82, saingan({ ekspresi: 'tawa', angkatSutil: 0.6 })],
  ],
  besarMundur5: [
    [-30, 0, 1, (ctx) => Tokoh.gambarOsengKualibelanga(ctx, 1.05, 0.3)],
    [50, -150, 1.05, saingan({ ekspresi: 'pamer', angkatSutil: 1, kilau: true, lap: 0 })],
  ],
});

/**
 * Art wins only if the kind has a splash name and that splash is installed. `besarMaju4` then
 * takes the box of `splash-maju4`; otherwise it gets [360, 330] and its two drawn pieces.
 */
function adeganStiker(kind: string): AdeganStiker {
  const splash = SENI_SPLASH_STIKER_KUALIBELANGA[kind];
  const set = splash && seniTerpasangKualibelanga[splash];
  if (splash && set) return { kotak: set.kotak, jadi: true, gambar: (ctx) => cobaSeniKualibelanga(splash, ctx, {}) };
  return {
    kotak: KOTAK_STIKER_KUALIBELANGA[kind] ?? KOTAK_BAWAAN,
    // Each piece is placed and restored by itself, so its offset and scale do not carry over into
    // the next one.
    gambar(ctx) {
      for (const [x, y, skala, gambar] of ADEGAN_STIKER_KUALIBELANGA[kind] ?? KERUPUK) {
        taruhLomba(ctx, x, y, skala);
        gambar(ctx);
        ctx.restore();
      }
    },
  };
}

export const { ambil: stikerAksiLomba, memori: memoriStikerLomba } = buatStikerLomba(
  adeganStiker,
  versiSeniKualibelanga,
);

/*
 * Keeps the thrown props as plain records in `keadaan.proyektil` and draws them on their way to
 * the runner. A launch stores the way of entry, the side and a duration with `t` at 0, and each
 * step moves the records on. Drawing works out the place anew from `t` and the runner's present
 * anchor, so a prop follows him if he moves and still arrives where he is.
 */
import { EASING } from '../../../runtime/kanvas/easing';
import { campur } from '../../../shared/kurva';
import type { KindLomba } from '../../../shared/lomba';
import {
  acakAntaraLomba,
  lamaTerbangLomba,
  majukanProyektilLomba,
  TERBANG_HATI_LOMBA,
  terbangkanLomba,
} from '../../mesin/efek';
import type { GiftLomba } from '../../mesin/inti';
import { type Ctx, taruhLomba } from '../../mesin/kanvas';
import type { Titik } from '../../mesin/pentas';
import type { ProyektilLomba } from '../keadaan';
import { PALET_KUALIBELANGA as PALET } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import { Y_TANAH_PELARI_LOMBA } from '../tetapan';
import * as Tokoh from '../tokoh';
import { jangkarPelariLomba } from './pelari';
import { TAMPIL_AKSI_KUALIBELANGA } from './tampil-aksi';

// Props in flight, from their team's edge of the stage to the runner.

/** The props that are seen to fly; actors make their entry at the hit. */
const GAMBAR: Partial<Record<KindLomba, (ctx: Ctx, now: number) => void>> = {
  // The painters get no position: the context has already been moved and turned for them.
  maju1: (ctx) => Tokoh.gambarKerupukKualibelanga(ctx, 24),
  maju2: (ctx, now) => Tokoh.gambarBakiakKualibelanga(ctx, 110, now),
  maju3: (ctx, now) => Tokoh.gambarKipasKualibelanga(ctx, 70, now),
  maju4: (ctx) => Tokoh.gambarTampahKualibelanga(ctx, 170),
  mundur1: (ctx) => Tokoh.gambarMinyakKualibelanga(ctx, 12),
  mundur2: (ctx) => Tokoh.gambarCabaiKualibelanga(ctx, 0.9),
  likeMaju: (ctx) => Tokoh.gambarHatiLikeKualibelanga(ctx, 12, PALET.kuali),
  likeMundur: (ctx) => Tokoh.gambarHatiLikeKualibelanga(ctx, 12, PALET.belanga),
};

/** Where a prop aims, from the runner's anchor, if not at the anchor itself. */
const BIDIKAN: Partial<Record<KindLomba, Titik>> = { maju3: { x: -100, y: -120 }, mundur2: { x: 40, y: -120 } };

type Lemparan = Pick<GiftLomba, 'akey' | 'tier' | 'sisi'>;

function terbangkan({ keadaan }: PentasKualibelanga, { akey, tier, sisi }: Lemparan, dur: number, rot: number) {
  // Needs a kind that is in the action table, since an unknown one would throw here.
  const { masuk, dari } = TAMPIL_AKSI_KUALIBELANGA[akey];
  terbangkanLomba(keadaan.proyektil, { akey, tier, sisi, t: 0, dur, masuk, dari, rot });
}

export function lemparGiftKualibelanga(pentas: PentasKualibelanga, gift: GiftLomba) {
  // A random starting tilt, up to 0.5 radians either way, keeps props of the same kind from
  // looking alike.
  terbangkan(pentas, gift, lamaTerbangLomba(gift), acakAntaraLomba(pentas, -0.5, 0.5));
}

/** The core throws no likes, so their hearts start when they arrive. */
export function lemparHatiLikeKualibelanga(pentas: PentasKualibelanga, like: Lemparan) {
  terbangkan(pentas, like, TERBANG_HATI_LOMBA, 0);
}

export function perbaruiProyektilKualibelanga({ keadaan }: PentasKualibelanga, dt: number) {
  majukanProyektilLomba(keadaan.proyektil, dt);
}

/** Saves the context and moves it to where the prop is now. */
function taruhProyektil(ctx: Ctx, { akey, masuk, dari, t, dur, rot }: ProyektilLomba, jangkar: Titik) {
  // Stops at 1, so a prop that has outlived its duration stays on the target.
  const maju = Math.min(1, t / dur);
  const luncur = EASING.outCubic(maju);
  const x = jangkar.x + (BIDIKAN[akey]?.x ?? 0);
  const y = jangkar.y + (BIDIKAN[akey]?.y ?? 0);
  const tepi = dari < 0 ? -60 : 780;
  // Props turn the way they travel: from the left `dari` is -1 and the angle grows by 6 radians,
  // clockwise on the canvas; from the right it shrinks.
  const putar = rot - 6 * dari * maju;
  // Slides at ground level and ignores the target's height. Hearts rise from below to 120 above
  // the aim, and the rest fly in a curve that adds 120 of height halfway and none at either end.
  if (masuk === 'geser') taruhLomba(ctx, campur(tepi, x, luncur), Y_TANAH_PELARI_LOMBA + 10, 1, putar);
  else if (masuk === 'hati') {
    taruhLomba(ctx, campur(dari < 0 ? 80 : 640, x, maju), campur(1000, y - 120, luncur), 1, putar);
  } else taruhLomba(ctx, campur(tepi, x, maju), campur(300, y, maju) - 120 * Math.sin(Math.PI * maju), 1, putar);
}

export function gambarProyektilKualibelanga(pentas: PentasKualibelanga) {
  const { ctx } = pentas.konteks;
  const jangkar = jangkarPelariLomba(pentas);
  for (const benda of pentas.keadaan.proyektil) {
    const gambar = GAMBAR[benda.akey];
    // Kinds without a picture are skipped before the context is saved, so each `restore` below has
    // its own save.
    if (!gambar) continue;
    taruhProyektil(ctx, benda, jangkar);
    gambar(ctx, pentas.keadaan.now);
    ctx.restore();
  }
}

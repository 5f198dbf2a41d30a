/*
 * Gives the clash its sound, splashes and drawing. `dengarAduPacu3` hooks the race events and
 * stores their times in a record kept per stage. `perbaruiAduPacu3` uses that record to space the
 * splashes, and `gambarAduPacu3` reads it for the entry and the pop at a change of level. The
 * level itself comes from the race state, held between 1 and 5, and sets the rate, strength and
 * colour of nearly everything shown.
 */
import { EASING } from '../../../runtime/kanvas/easing';
import { jalurGaris } from '../../../runtime/kanvas/jalur';
import { cincinLomba, type OpsiSemburLomba, semburPartikelLomba, tanpaJatahPartikelLomba } from '../../mesin/efek';
import { selebar } from '../../mesin/hud/teks';
import {
  type Ctx,
  gambarPelatLomba,
  isiGarisLomba,
  jalurApiLomba,
  jalurElipsLomba,
  PUTARAN,
  taruhLomba,
  tulisTeksLomba,
} from '../../mesin/kanvas';
import { bunyiLomba, jepitLomba, perPentas } from '../../mesin/pentas';
import { NAMA_ADU_LOMBA } from '../../mesin/tetapan';
import { cipratAirPacu3 } from '../dunia/semburan';
import { gerakPenariPacu3 } from '../jalur/kait';
import { PALET_PACU3 as PALET } from '../palet';
import type { PentasPacu3 } from '../pentas';
import { X_JALUR_TUAN_PACU3, X_PELAT_ADU_PACU3 } from '../tetapan';
import { konteksJalurPacu3 } from './konteks';
import type { KonteksJalur } from './tipe';
import { busur, tahapAksi } from './waktu';

// The clash: both teams push hard at once, and the boat is caught between them.

const LEVEL_MAKS = 5;
/** From this level on it is golden. */
const LEVEL_EMAS = 4;
const BINTANG: OpsiSemburLomba = { j: 'bintang', v0: 80, v1: 200, ay: 300, u0: 4, u1: 7 };
const BINTANG_EMAS = { ...BINTANG, w: [PALET.emas] };
const BINTANG_PUTIH = { ...BINTANG, w: [PALET.putih] };

/** Race times of its start, of its last change of level, and of its last splashes. */
const visualAduDari = perPentas(() => ({ t0: -9, lvT: -9, percikT: -9, percikN: 0 }));

/**
 * The limits matter to the drawing, which uses the level for the number of arrows and as an index
 * into the names.
 */
const levelAdu = ({ keadaan }: PentasPacu3) => jepitLomba(keadaan.adu.lv, 1, LEVEL_MAKS);

export function dengarAduPacu3(pentas: PentasPacu3) {
  const { keadaan } = pentas;
  const { on } = pentas.konteks.inti;
  const visual = visualAduDari(pentas);
  // A function, not a value, because the boat's offset changes between the hookup and the events.
  const tengah = () => X_JALUR_TUAN_PACU3 + keadaan.vis.dx;
  on('aduMulai', () => {
    // Setting `percikT` far back makes the first step of the clash splash at once. `percikN` is
    // left alone, so the star colours go on alternating.
    Object.assign(visual, { t0: keadaan.now, lvT: keadaan.now, percikT: -9 });
    bunyiLomba(pentas, 'lpWus', { kuat: 0.7 });
  });
  on('aduLevel', ({ level }) => {
    visual.lvT = keadaan.now;
    bunyiLomba(pentas, 'lpWus', { kuat: 0.6 + 0.08 * level });
    cincinLomba(pentas, tengah(), 648, level >= LEVEL_EMAS ? PALET.emas : PALET.putih, 30, 260 + 30 * level, 0.5, 10);
  });
  on('aduLepas', () => {
    // One object serves all calls of this somersault, which saves a new one in each frame; each
    // release makes its own.
    const salto = { dy: 0, putar: 0 };
    gerakPenariPacu3(pentas, 0.35, (maju) => {
      salto.dy = -72 * busur(maju);
      salto.putar = -PUTARAN * maju;
      return salto;
    });
    tanpaJatahPartikelLomba(pentas, () => cincinLomba(pentas, tengah(), 658, PALET.emasTerang, 40, 420, 0.55, 14));
  });
}

/** One step of a running clash: the water boils at both ends. */
export function perbaruiAduPacu3(pentas: PentasPacu3) {
  const visual = visualAduDari(pentas);
  const level = levelAdu(pentas);
  const k = konteksJalurPacu3(pentas);
  // The wait shrinks with the level, from 0.36 at level 1 to 0.12 at level 5.
  if (k.t - visual.percikT < 0.42 - 0.06 * level) return;
  visual.percikT = k.t;
  // The added 1 keeps at least one drop when the product rounds to 0. At level 5 with q at 1 there
  // are 7 drops at each end.
  const tetes = Math.round((1 + level) * k.q) + 1;
  const kuat = 0.5 + 0.12 * level;
  cipratAirPacu3(pentas, k.jangkar('buritanTempel').x - 10, 672, tetes, kuat, -0.6);
  cipratAirPacu3(pentas, k.jangkar('dasarLuan').x + 20, 672, tetes, kuat, 0.6);
  if (level < 3) return;
  // The counter goes up after it is read, so the first star is gold, the next white, and so on.
  semburPartikelLomba(pentas, k.jalur.x, k.jalur.y - 60, 1, visual.percikN++ % 2 ? BINTANG_PUTIH : BINTANG_EMAS);
}

/** An arrowhead that points right, or with a negative `arah` left. */
function gambarPanah(ctx: Ctx, x: number, y: number, besar: number, arah: number, warna: string) {
  // The sign goes into the width alone, so a negative `arah` mirrors the arrow and leaves its
  // height as it was.
  const lebar = besar * arah;
  jalurGaris(ctx, x - 0.5 * lebar, y - 0.55 * besar, x + 0.5 * lebar, y);
  ctx.lineTo(x - 0.5 * lebar, y + 0.55 * besar);
  ctx.lineTo(x - 0.15 * lebar, y);
  ctx.closePath();
  isiGarisLomba(ctx, warna, 3);
}

function gambarBarisanPanah({ ctx, jalur, jangkar, t }: KonteksJalur, level: number, muncul: number) {
  const besar = 20 + 2 * level;
  for (let i = 0; i <= level; i++) {
    // As the remainder grows the distance shrinks, so the arrows on both sides push towards the
    // boat. At level 3 the four arrows of a side are a quarter of a cycle apart.
    const jarak = 22 * i - 18 * ((3 * t + i / (1 + level)) % 1);
    const y = jalur.y - 14 + 10 * (i % 2);
    // `muncul` can overshoot 1, and a canvas ignores an alpha above 1 and keeps the last one set,
    // hence the limit.
    ctx.globalAlpha = Math.min(1, muncul * (0.55 + 0.45 * Math.sin(10 * t + i)));
    gambarPanah(ctx, jangkar('buritanTempel').x - 30 - jarak, y, besar, 1, PALET.maju);
    gambarPanah(ctx, jangkar('dasarLuan').x + 60 + jarak, y, besar, -1, PALET.mundur);
  }
}

function gambarTegangan({ ctx, jalur, t }: KonteksJalur, level: number) {
  ctx.globalAlpha = 0.5 + 0.5 * Math.sin(25 * t);
  for (let i = -1; i <= 1; i++) {
    const x = jalur.x + 90 * i;
    // The peak rises with the level, from 16 above the feet at level 2 to 22 at level 5.
    jalurGaris(ctx, x - 8, jalur.y - 64, x, jalur.y - 76 - 2 * level);
    ctx.lineTo(x + 8, jalur.y - 64);
    isiGarisLomba(ctx, null, 3, PALET.putih);
  }
}

function gambarPelatLevel({ ctx, jalur, t }: KonteksJalur, level: number, skala: number) {
  const emas = level >= LEVEL_EMAS;
  taruhLomba(ctx, X_PELAT_ADU_PACU3, jalur.y - 104, skala);
  ctx.globalAlpha = 1;
  gambarPelatLomba(ctx, -112, -22, 224, 44, 14, PALET.pelat, 3, emas ? PALET.emas : PALET.garis);
  for (let i = 0; i < LEVEL_MAKS; i++) {
    // At level 3 flames 0 to 2 are lit. Unlit ones are smaller, stand still and have no outline,
    // so the row keeps its full length.
    const nyala = i < level;
    const warna = i >= 3 ? PALET.emasTerang : PALET.emasTua;
    jalurApiLomba(ctx, -86 + 22 * i, 2 + (nyala ? 1.5 * Math.sin(12 * t + i) : 0), nyala ? 9.5 : 8);
    isiGarisLomba(ctx, nyala ? warna : 'rgba(255,255,255,.18)', nyala ? 2 : 0);
  }
  tulisTeksLomba(ctx, NAMA_ADU_LOMBA[level], 54, 2, 22, emas ? PALET.emasTerang : PALET.putih, selebar(96));
  ctx.restore();
}

export function gambarAduPacu3(k: KonteksJalur) {
  const { ctx, jalur, pentas, t } = k;
  const { t0, lvT } = visualAduDari(pentas);
  const level = levelAdu(pentas);
  const muncul = EASING.outBack(tahapAksi(t, t0, 0.3));
  // The glow comes first so that the arrows and the plate lie over it.
  if (level >= LEVEL_EMAS) {
    ctx.globalAlpha = 0.25 + 0.15 * Math.sin(9 * t);
    jalurElipsLomba(ctx, jalur.x, jalur.y - 30, 320, 70);
    isiGarisLomba(ctx, null, 10, level === LEVEL_MAKS ? PALET.emasTerang : PALET.emas);
  }
  gambarBarisanPanah(k, level, muncul);
  if (level >= 2) gambarTegangan(k, level);
  // A change of level throws the plate up to 1.25 times its size and lets it settle within 0.3 s.
  // At the start both times are equal, so this runs together with the entry.
  gambarPelatLevel(k, level, muncul * (1.25 - 0.25 * tahapAksi(t, lvT, 0.3)));
}

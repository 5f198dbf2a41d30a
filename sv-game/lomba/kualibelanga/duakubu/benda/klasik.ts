// The sack race's own props and animals, placed and dressed for a team.
import type { Tim } from '../../../../shared/tim';
import { type Ctx, gambarPelatLomba, type OpsiTeksLomba, taruhLomba, tulisTeksLomba } from '../../../mesin/kanvas';
import { PALET_KUALIBELANGA as PALET } from '../../palet';
import * as Tokoh from '../../tokoh';
import { gambarPita } from './efek';
import { ambilSeni } from './seni';

export function gambarKerupuk(ctx: Ctx, x: number, y: number, r: number, putar = 0, i = 0) {
  taruhLomba(ctx, x, y);
  Tokoh.gambarKerupukKualibelanga(ctx, r, putar, i);
  ctx.restore();
}

/** Three crackers that stretch from the ground to a hop's height. */
export function gambarPegas(ctx: Ctx, hop: number) {
  for (let k = 0; k < 3; k++) {
    taruhLomba(ctx, 0, -4 - ((Math.max(10, hop) - 6) * k) / 2.4 - 3 * k);
    ctx.scale(1, 0.34);
    Tokoh.gambarKerupukKualibelanga(ctx, 30, 0, k);
    ctx.restore();
  }
}

export function gambarCabai(ctx: Ctx, x: number, y: number, skala: number, putar: number, sempit = 1) {
  taruhLomba(ctx, x, y);
  ctx.scale(sempit, 1);
  ctx.rotate(putar);
  Tokoh.gambarCabaiKualibelanga(ctx, skala);
  ctx.restore();
}

/** It looks the way of `arah`: 1 is to the right. */
export function gambarSoang(
  ctx: Ctx,
  x: number,
  y: number,
  arah: number,
  skala: number,
  t: number,
  patuk = 0,
  sayap = 0,
) {
  taruhLomba(ctx, x, y);
  ctx.scale(-arah, 1);
  Tokoh.gambarSoangKualibelanga(ctx, skala, t, patuk, sayap);
  ctx.restore();
}

/** The goose in an attack, with its team's bow. */
export function gambarSoangGalak(ctx: Ctx, tim: Tim, x: number, y: number, arah: number, t: number, patuk: number) {
  gambarSoang(ctx, x, y, arah, 0.95, t, patuk, 1);
  gambarPita(ctx, tim, x + 26 * arah, y - 64, 0.9);
}

const PAPAN_NAMA: OpsiTeksLomba = { tebal: 0 };

/** Its handle is at the back already; mirrored, its lettering would be too. */
export function gambarGerobak(ctx: Ctx, tim: Tim, x: number, skala: number, t: number, gulir = 0) {
  taruhLomba(ctx, x, 0, skala);
  Tokoh.gambarGerobakKualibelanga(ctx, 1, t, -gulir);
  // The painted cart is the rival's, and says so.
  if (tim === 'maju' && Tokoh.adaSeniKualibelanga('aksi-mundur')) {
    gambarPelatLomba(ctx, -57, -63, 165, 23, 6, PALET.tendaB, 1.5);
    tulisTeksLomba(ctx, 'PAK KUALI', 25, -51, 19, PALET.kualiGelap, PAPAN_NAMA);
  }
  ctx.restore();
}

function syalBiru(id: string) {
  if (id === 'komodo.syal-simpul') return ambilSeni('rig-syal-simpul-mundur');
  return id === 'komodo.syal-ekor' ? ambilSeni('rig-syal-ekor-mundur') : null;
}

const komodo: Tokoh.PoseKomodo = {};

/** `lari` is how hard it runs, and `buka` opens its mouth. */
export function gambarKomodoDuaKubu(
  ctx: Ctx,
  x: number,
  skala: number,
  t: number,
  lari: number,
  buka: boolean,
  tim: Tim,
) {
  komodo.skala = skala;
  komodo.t = t;
  komodo.lari = lari;
  komodo.buka = buka;
  komodo.pengganti = tim === 'mundur' ? syalBiru : undefined;
  taruhLomba(ctx, x, 0);
  if (!Tokoh.cobaSeniKualibelanga('komodo', ctx, komodo)) Tokoh.gambarKomodoKualibelanga(ctx, skala, t, lari, buka);
  ctx.restore();
}

export const tinggiPelanaKomodoDuaKubu = (skala: number) => Tokoh.tinggiPelanaKualibelanga(skala);

/*
 * Paints the stair scene from back to front: the valley, the summit when it is near, then the
 * sorted entries of the visible part. Each entry is projected to the canvas and handed to the
 * painter of its kind. Nothing is sorted here, so what covers what depends on the order that
 * susunDunia returns.
 */
import { spriteDunia } from '../aset/pemuat';
import { proyeksiX, proyeksiY } from '../jalur';
import { konteksTangga, puncakTangga, keadaanTangga as S } from '../keadaan';
import type { Ctx } from '../seni/kanvas';
import { gambarBalok } from './balok';
import { gambarDekalTapak } from './dekal';
import { gambarAwalJalur } from './gerbang';
import { gambarLembah } from './lembah';
import { ukurPandangan } from './pandangan';
import { gambarBenderaRatusan } from './penanda';
import { type EntriDunia, susunDunia } from './susunan';
import { gambarTembok } from './tembok';

/**
 * One point reused for every wall; posTembok fills it and it is read at once.
 */
const titik = { x: 0, y: 0 };

function gambarEntri(ctx: Ctx, entri: EntriDunia, t: number) {
  const x = proyeksiX(entri.x0, entri.z0);
  const y = proyeksiY(entri.y, entri.z0);
  switch (entri.benda) {
    case 'balok':
      gambarBalok(ctx, entri, x, y);
      return gambarDekalTapak(ctx, entri, x, y, t);
    case 'bendera':
      return gambarBenderaRatusan(ctx, entri.n, x, y, t);
    case 'gerbang':
      return gambarAwalJalur(ctx);
    case 'tembok': {
      const nomor = entri.n === 1 ? 1 : 2;
      konteksTangga.J.posTembok(nomor, titik);
      return gambarTembok(ctx, nomor, S.tembok[nomor], t, titik.x, titik.y);
    }
  }
}

/** The stair and all that stands on it, under the camera's transform. The summit is painted behind it when near. */
export function gambarDunia(ctx: Ctx, t: number, gambarPuncak: (ctx: Ctx, t: number) => void) {
  const pandangan = ukurPandangan();
  gambarLembah(ctx, t, pandangan);
  // With the summit at 1000, it is painted once step 986 is in view.
  if (pandangan.tertinggi >= puncakTangga() - 14) gambarPuncak(ctx, t);
  // Without the island's picture, susunDunia lays golden blocks at the summit instead.
  const adaPulau = spriteDunia('dunia.puncak.pulau-puncak') !== null;
  for (const entri of susunDunia(pandangan, adaPulau)) gambarEntri(ctx, entri, t);
}

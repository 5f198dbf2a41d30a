import type { Ctx } from '../../runtime/kanvas/jalur';
import { ambilMilik } from '../../shared/bersih/saring';
import { SPLASH_KHUSUS_PENTOLDAKI as IKON_KHUSUS_PENTOLDAKI } from '../seni/manifes';
import { IKON_KANVAS_PENTOLDAKI, SISI_IKON } from './lukisan';

type Pelukis = (ctx: Ctx) => void;

const SISI_MIN = 16;

/** By drawing, so that the free kinds of both teams share an entry. */
const cacheUrlIkonPentoldaki = new Map<Pelukis, string>();

const pelukisKind = (kind: string): Pelukis =>
  ambilMilik(IKON_KANVAS_PENTOLDAKI, ambilMilik(IKON_KHUSUS_PENTOLDAKI, kind) ?? kind) ?? IKON_KANVAS_PENTOLDAKI.pentol;

/** A kind's icon on a new square canvas, made to be read back. */
export function gambarIkonAksiPentoldaki(kind: string, ukuran = SISI_IKON): HTMLCanvasElement {
  const kanvas = document.createElement('canvas');
  kanvas.width = kanvas.height = Math.max(SISI_MIN, Math.round(ukuran));
  const ctx = kanvas.getContext('2d', { willReadFrequently: true })!;
  ctx.scale(kanvas.width / SISI_IKON, kanvas.width / SISI_IKON);
  pelukisKind(kind)(ctx);
  return kanvas;
}

/** The drawn icon as a data URL: the picture that a card has even when no file loads. */
export function urlIkonKanvasPentoldaki(kind: string): string {
  const pelukis = pelukisKind(kind);
  const url = cacheUrlIkonPentoldaki.get(pelukis) ?? gambarIkonAksiPentoldaki(kind).toDataURL('image/png');
  cacheUrlIkonPentoldaki.set(pelukis, url);
  return url;
}

/** Draws and decodes the icons ahead of the first gift. */
export async function siapkanIkonPentoldaki(daftar: readonly string[]): Promise<void> {
  await Promise.allSettled(
    daftar.map(async (kind) => Object.assign(new Image(), { src: urlIkonKanvasPentoldaki(kind) }).decode?.()),
  );
}

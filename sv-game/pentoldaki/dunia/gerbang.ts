// The night market at the top of the slope.
import { SEPUTARAN } from '../../runtime/kanvas/jalur';
import { gambarSprite, type OpsiSprite, titikJangkar } from '../../runtime/kanvas/sprite/letak';
import type { Sprite } from '../../runtime/kanvas/sprite/tipe';
import { HURUF_JUDUL_PENTOLDAKI, pakaiHurufPentoldaki, tulisBertepiPentoldaki } from '../rupa';
import type { SifatSiKuali } from '../tokoh';
import { GAMBAR_TOKOH_PENTOLDAKI } from '../tokoh';
import { gambarGerbangVektor } from './gerbang-vektor';
import { type Kelip, type Lukisan, nyalakanLampu, skalaSprite, spriteMalamPentoldaki, taruh } from './lukisan';

/** How far the leaves stand open and Si Kuali's welcome has come, each 0 to 1. */
export interface KeadaanGerbangPentoldaki {
  buka: number;
  sambut: number;
}

/** Metres behind the gate; the wheel's and the cabins' sizes; radians a second. */
const BIANGLALA = { x: 5.4, besar: 1.35, besarKabin: 1.1, kabin: 6, laju: 0.22 };
/**
 * Used in turn. With an even number of cabins, no two neighbours on the wheel look alike.
 */
const KABIN = ['gerbang.kabin-1', 'gerbang.kabin-2'];
const kelip = (pekat: number, ayun: number): Kelip => ({ pekat, ayun, laju: 3, jari: 1 });
const KELIP_SIANG = { roda: kelip(0.25, 0), gapura: kelip(0.4, 0.25) };
const KELIP_MALAM = { roda: kelip(0.55, 0), gapura: kelip(0.7, 0.25) };

const kelipDari = ({ malam }: Lukisan) => (malam ? KELIP_MALAM : KELIP_SIANG);

/** Metres from the foot of the wheel's stand up to its axle. */
function tinggiPoros(kaki: Sprite | null): number {
  // Without a stand, or without its axle anchor, the wheel still needs a height to hang at.
  if (!kaki?.titik.poros) return 3.2;
  // Sprite y grows downwards, so pivot minus axle is positive. Scaling by the size in metres, not
  // in pixels, makes the result a height in the world.
  return (kaki.pivot[1] - titikJangkar(kaki, 'poros')[1]) * skalaSprite(kaki, BIANGLALA.besar);
}

function gambarRoda(lukisan: Lukisan, roda: Sprite, x: number, y: number) {
  const { ctx, kam, t } = lukisan;
  const meter = BIANGLALA.besar * kam.skala();
  const putar = BIANGLALA.laju * t;
  ctx.save();
  ctx.translate(x, y);
  ctx.rotate(putar);
  taruh(ctx, roda, 0, 0, meter);
  nyalakanLampu(lukisan, roda, 0, 0, meter, kelipDari(lukisan).roda);
  // The turned state ends before the cabins are drawn. They use the same angle for their place on
  // the rim but must not tilt with it.
  ctx.restore();
  // The cabins hang at 0.86 of the wheel's half width, a little inside the sprite's edge.
  const jari = 0.86 * (roda.w / 2) * skalaSprite(roda, meter);
  for (let i = 0; i < BIANGLALA.kabin; i++) {
    const arah = putar + (i * SEPUTARAN) / BIANGLALA.kabin;
    const kabin = spriteMalamPentoldaki(lukisan, KABIN[i % 2]);
    taruh(ctx, kabin, x + jari * Math.cos(arah), y + jari * Math.sin(arah), BIANGLALA.besarKabin * kam.skala());
  }
}

function gambarBianglala(lukisan: Lukisan) {
  const { ctx, kam, lereng } = lukisan;
  const x = kam.keX(lereng.P + BIANGLALA.x);
  const kaki = spriteMalamPentoldaki(lukisan, 'gerbang.bianglala-kaki');
  const roda = spriteMalamPentoldaki(lukisan, 'gerbang.bianglala-roda');
  // The axle's height comes from the stand's own anchor, so the two sprites meet. The stand is
  // drawn second and lies in front of the wheel.
  if (roda) gambarRoda(lukisan, roda, x, kam.keY(lereng.hP + tinggiPoros(kaki)));
  taruh(ctx, kaki, x, kam.keY(lereng.hP), BIANGLALA.besar * kam.skala());
}

/**
 * Shared by both leaves; gambarGapura sets `sx` before it draws them.
 */
const opsiDaun: OpsiSprite = { skala: 1, sx: 1 };

// The leaves and the name are drawn in the arch's own pixels, from its pivot.

function gambarDaun(lukisan: Lukisan, gapura: Sprite, id: string, engsel: string) {
  const [x, y] = titikJangkar(gapura, engsel);
  gambarSprite(lukisan.ctx, spriteMalamPentoldaki(lukisan, id), x - gapura.pivot[0], y - gapura.pivot[1], opsiDaun);
}

function tulisNamaGerbang({ ctx }: Lukisan, gapura: Sprite, skala: number) {
  const [x, y, lebar, tinggi] = titikJangkar(gapura, 'papan');
  // The context is already scaled, so 2 / skala is two pixels on the screen. At a scale of 0.2
  // that is 10, which wins over the 8 that a board 100 high would give.
  const tebal = Math.max(2 / skala, 0.08 * tinggi);
  pakaiHurufPentoldaki(ctx, HURUF_JUDUL_PENTOLDAKI, 400, tinggi / 2);
  tulisBertepiPentoldaki(ctx, 'PASAR MALAM', x - gapura.pivot[0], y - gapura.pivot[1], '#ffd35a', tebal, 0.9 * lebar);
}

function gambarGapura(lukisan: Lukisan, gapura: Sprite, buka: number) {
  const { ctx, kam, lereng } = lukisan;
  const skala = skalaSprite(gapura, kam.skala());
  const x = kam.keX(lereng.P);
  const y = kam.keY(lereng.hP);
  ctx.save();
  ctx.transform(skala, 0, 0, skala, x, y);
  // From 1.13 when shut to about 0.14 when fully open. The floor of 0.12 keeps a leaf from
  // vanishing or turning inside out if `buka` goes past 1.
  opsiDaun.sx = 1.13 * Math.max(0.12, 1 - 0.88 * buka);
  gambarDaun(lukisan, gapura, 'gerbang.daun-kiri', 'engselKiri');
  gambarDaun(lukisan, gapura, 'gerbang.daun-kanan', 'engselKanan');
  // The arch goes over the leaves, so that they swing behind its posts, and the name goes over the
  // arch.
  gambarSprite(ctx, gapura, 0, 0);
  tulisNamaGerbang(lukisan, gapura, skala);
  ctx.restore();
  // After the restore, because `x`, `y` and the scale given here are in screen pixels, not in the
  // arch's.
  nyalakanLampu(lukisan, gapura, x, y, kam.skala(), kelipDari(lukisan).gapura);
}

function gambarKios(lukisan: Lukisan, id: string, x: number) {
  const { ctx, kam, lereng } = lukisan;
  taruh(ctx, spriteMalamPentoldaki(lukisan, id), kam.keX(x), kam.keY(lereng.hP), 1.25 * kam.skala());
}

export function gambarGerbang(lukisan: Lukisan, buka: number) {
  const { P } = lukisan.lereng;
  // The market is skipped until the right edge of the view comes within 6 m of the gate, a margin
  // for what reaches out to its left.
  if (lukisan.kam.kanan() < P - 6) return;
  const gapura = spriteMalamPentoldaki(lukisan, 'gerbang.gapura');
  // The arch alone decides between sprites and vectors; the vector version replaces the whole
  // market, not just the gate.
  if (!gapura) return gambarGerbangVektor(lukisan, buka);
  gambarKios(lukisan, 'gerbang.kios-besar-1', P + 2.6);
  gambarKios(lukisan, 'gerbang.kios-besar-2', P + 8.2);
  gambarBianglala(lukisan);
  gambarGapura(lukisan, gapura, buka);
}

/**
 * One object used again for every frame, so gambarSiKuali must refresh each changing field before
 * it hands it over.
 */
const siKuali: SifatSiKuali = { s: 0, tv: 0, lambai: 1, lompat: 0, sinar: 0, takut: false };

/** He waits behind the gate, and hops towards the cart that comes in. */
export function gambarSiKuali({ ctx, kam, lereng, t }: Lukisan, sambut: number, takut: boolean) {
  if (kam.kanan() < lereng.P - 2) return;
  const meter = kam.skala();
  siKuali.s = meter;
  siKuali.tv = t;
  // The absolute sine makes hops that land on the ground about every half second, at most 0.25 m
  // high. Without a welcome he stands still.
  siKuali.lompat = Math.abs(Math.sin(6 * t)) * 0.25 * meter * sambut;
  siKuali.sinar = sambut;
  // Fear shows only before the welcome; as soon as `sambut` leaves 0 he is no longer afraid.
  siKuali.takut = takut && sambut === 0;
  // From 2 m behind the gate to 0.5 m behind it.
  const x = kam.keX(lereng.P + 2 - 1.5 * sambut);
  GAMBAR_TOKOH_PENTOLDAKI.siKuali(ctx, x, kam.keY(lereng.hP), 1.15 * meter, 0.045 * meter, siKuali);
}

/*
 * Paints the decoration of one stair block over the block itself, in a fixed order from base
 * stones to signpost. The exported function receives the block's entry and its corner on the
 * canvas, and hands both to helpers that each roll their own hashes. The time t only moves things
 * that sway, flicker or glow; it never decides what is there. Base stones, landing props and
 * signposts are drawn at any quality, while the small decoration depends on the quality preset.
 */
import { presetKualitas, puncakTangga } from '../keadaan';
import { hashAcak } from '../seni/acak';
import { pijar } from '../seni/cap';
import { type Ctx, isiJalur } from '../seni/kanvas';
import { LEBAR_ANAK_TANGGA } from '../tetapan';
import { JENIS, mukaKanan, mukaKiri } from './balok';
import { gambarTiangPenanda } from './penanda';
import type { EntriDunia } from './susunan';
import { pilih, taruh } from './taruh';
import { BALOK, tinggiNormal, zonaDekal } from './zona';

// What grows and hangs on the stair. Every choice is a hash of the step, each with a salt of its own, so that nothing
// is stored and a step looks the same whenever it comes into view. (x, y) is always the block's corner.

const DASAR_BATU = ['dunia.sampel.dasar-batu-a', 'dunia.sampel.dasar-batu-b', 'dunia.sampel.dasar-batu-c'];
const DASAR_UNGU = ['dunia.lembah.dasar-ungu-a', 'dunia.lembah.dasar-ungu-b'];
const SULUR = ['dunia.dekal.sulur-a', 'dunia.dekal.sulur-b'];
const RETAK = ['dunia.dekal.retak-a', 'dunia.dekal.retak-b'];
const LUMUT = ['dunia.dekal.lumut-a', 'dunia.dekal.lumut-b'];
const MELATI = ['dunia.dekal.melati-a', 'dunia.dekal.melati-b'];
const UMBUL = ['dunia.dekal.umbul-megamendung', 'dunia.dekal.umbul-kawung'];
const UKIRAN = 'dunia.dekal.ukiran-sudut';
const CAHAYA_KRISTAL = 'rgba(181,124,255,.9)';
/** By decoration zone: the share of treads with a vine. */
const PELUANG_SULUR = [0.16, 0.08, 0, 0, 0];
const TENGAH = LEBAR_ANAK_TANGGA / 2;

/**
 * An even choice, used here to mirror a picture so that few pictures look like more.
 */
const koin = (n: number, garam: number) => hashAcak(n, garam) < 0.5;

function gambarDasarBordes(ctx: Ctx, { n, zona, kab, jenis }: EntriDunia, x: number, y: number) {
  const ungu = zona === BALOK.ungu;
  // The row serves as the salt, so blocks of one landing in the same row get the same stone, and
  // the front and back rows can differ.
  const batu = pilih(ungu ? DASAR_UNGU : DASAR_BATU, hashAcak(n, kab));
  taruh(ctx, batu, x + TENGAH, y + mukaKiri(jenis) - 3, ungu ? 0.25 : 0.5, koin(n, 9));
}

/** What hangs from a tread's underside, and the cracks in its face. */
function gambarHiasanTapak(ctx: Ctx, { n, zona, jenis }: EntriDunia, x: number, y: number, t: number) {
  const ungu = zona === BALOK.ungu;
  // The underside slopes, so its height at the middle is the mean of both edges. A tread has one
  // long side of 1.85 rises and one short side of 0.85, which gives 1.35 rises.
  const bawah = y + (mukaKiri(jenis) + mukaKanan(jenis)) / 2;
  if (!ungu && hashAcak(n, 1) < 0.1)
    taruh(ctx, pilih(DASAR_BATU, hashAcak(n, 11)), x + TENGAH, bawah - 4, 0.3, koin(n, 12));
  if (hashAcak(n, 5) < PELUANG_SULUR[zonaDekal(n)]) {
    const pangkal = x + LEBAR_ANAK_TANGGA * (0.3 + 0.4 * hashAcak(n, 14));
    // Adding n to the phase keeps neighbouring vines from swinging in unison.
    taruh(ctx, pilih(SULUR, hashAcak(n, 13)), pangkal, bawah - 6, 0.36, false, 0.07 * Math.sin(1.6 * t + n));
  }
  if (zonaDekal(n) === 3 && hashAcak(n, 7) < 0.12) {
    const ada = taruh(ctx, 'dunia.dekal.lentera', x + TENGAH, bawah - 5, 0.42, false, 0.06 * Math.sin(1.3 * t + n));
    // The glow depends on the result of taruh, so no light hangs in the air without its lantern.
    if (ada) pijar(ctx, x + 30, bawah + 21, 22, 'rgba(255,214,120,.95)', 0.55 + 0.15 * Math.sin(5 * t + n));
  }
  if (hashAcak(n, 3) < (ungu ? 0.18 : 0.12)) {
    taruh(ctx, pilih(RETAK, hashAcak(n, 15)), x + 14 + 26 * hashAcak(n, 16), y + 17.6, 0.16, koin(n, 17));
  }
}

function gambarUkiran(ctx: Ctx, { n, kab }: EntriDunia, x: number, y: number) {
  // Carvings belong to the front row from a normal height of 900 up, on about three in ten steps.
  // They come as a pair, the right one mirrored.
  if (kab !== 0 || tinggiNormal(n) < 900 || hashAcak(n, 18) >= 0.3) return;
  taruh(ctx, UKIRAN, x + 3, y + 3, 0.2);
  taruh(ctx, UKIRAN, x + LEBAR_ANAK_TANGGA - 3, y + 3, 0.2, true);
}

/** What grows on the top: a crystal below ground, else moss or jasmine. */
function gambarTumbuhan(ctx: Ctx, { n, zona, jenis }: EntriDunia, x: number, y: number, t: number) {
  // The top recedes by 16.8 in balok.ts, so 7.56 is 45% of the way to its back edge.
  const tengahAtas = y - 7.56;
  if (zona === BALOK.ungu) {
    // This branch returns before the check for landings below, so crystals can grow on purple
    // landings too, while moss and jasmine keep to treads.
    if (hashAcak(n, 2) >= 0.2) return;
    const letak = x + 8 + 34 * hashAcak(n, 19);
    taruh(ctx, 'dunia.lembah.kristal-xs', letak, tengahAtas + 3, 0.3, koin(n, 20));
    pijar(ctx, letak, tengahAtas - 6, 16, CAHAYA_KRISTAL, 0.35 + 0.2 * Math.sin(3 * t + n));
    return;
  }
  if (jenis === JENIS.bordes) return;
  if (hashAcak(n, 2) < 0.26) {
    taruh(ctx, pilih(LUMUT, hashAcak(n, 21)), x + 10 + 30 * hashAcak(n, 22), tengahAtas + 4, 0.34, koin(n, 23));
  } else if (zonaDekal(n) === 0 && hashAcak(n, 4) < 0.14) {
    // Reached only where the moss roll failed, so about 0.74 * 0.14, or one tread in ten, of zone
    // 0 has jasmine.
    taruh(ctx, pilih(MELATI, hashAcak(n, 24)), x + 46, y - 2, 0.3, false, 0, 'alasTengah');
  }
}

/**
 * Traces a drop with its tip at (0, ujung) and a half circle of radius r under alas. The control
 * points lie straight above the ends of the half circle, so the sides run into it without a kink.
 */
function jalurLidahApi(ctx: Ctx, ujung: number, alas: number, r: number) {
  ctx.beginPath();
  ctx.moveTo(0, ujung);
  ctx.quadraticCurveTo(r, alas - r, r, alas);
  ctx.arc(0, alas, r, 0, Math.PI);
  ctx.quadraticCurveTo(-r, alas - r, 0, ujung);
  ctx.closePath();
}

function gambarApiObor(ctx: Ctx, x: number, y: number, besar: number, t: number, n: number) {
  pijar(ctx, x, y - 6 * besar, 26 * besar, 'rgba(255,170,80,.9)', 0.45);
  ctx.save();
  ctx.translate(x, y);
  // Only the height flickers, between 0.84 and 1.16 of its size, and it stretches from the base at
  // y 0, so the flame stays on its torch. The two sine rates differ to hide the repetition.
  ctx.scale(besar, besar * (1 + 0.1 * Math.sin(17 * t + 3.1 * n) + 0.06 * Math.sin(9.3 * t + n)));
  jalurLidahApi(ctx, -22, 0, 9);
  isiJalur(ctx, '#FF7A2F', 2.5);
  jalurLidahApi(ctx, -12, 1, 5);
  isiJalur(ctx, '#FFD25A');
  ctx.restore();
}

/** The prop on the outer back corner of a landing; here (x, y) is that spot. */
function gambarPropBordes(ctx: Ctx, { n, zona, x0 }: EntriDunia, x: number, y: number, t: number) {
  // One roll decides the whole prop, so the branches below share out its range. On purple ground
  // 0.1 gives the first stump, 0.3 the second, 0.6 a crystal and 0.9 nothing.
  const undian = hashAcak(n, 25);
  const daerah = zonaDekal(n);
  if (zona === BALOK.ungu) {
    if (undian < 0.45) taruh(ctx, undian < 0.22 ? 'dunia.lembah.tunggul-a' : 'dunia.lembah.tunggul-b', x, y, 0.34);
    else if (undian < 0.8) {
      taruh(ctx, 'dunia.lembah.kristal-s', x, y, 0.34);
      pijar(ctx, x, y - 18, 26, CAHAYA_KRISTAL, 0.4 + 0.2 * Math.sin(2.6 * t + n));
    }
  } else if (daerah >= 2 && undian < 0.6) {
    // In zone 2 a roll of 0.6 or more falls through to the banner below, so a landing there has
    // either a torch or a banner. From zone 3 up the same roll leaves the corner empty.
    if (taruh(ctx, 'dunia.dekal.obor-bambu', x, y, 0.4)) gambarApiObor(ctx, x, y - 43, 0.75, t, n);
  } else if ((daerah === 1 || daerah === 2) && undian > 0.45) {
    // The two patterns take turns from landing to landing: step 30 gives 3 % 2 and the second one,
    // step 40 the first.
    taruh(ctx, UMBUL[Math.floor(n / 10) % 2], x0 < 0 ? x : x - 8, y, 0.36, x0 < 0, 0.03 * Math.sin(2.2 * t + n));
  } else if (daerah === 0 && undian > 0.5) taruh(ctx, MELATI[0], x, y + 2, 0.34, false, 0, 'alasTengah');
}

export function gambarDekalTapak(ctx: Ctx, balok: EntriDunia, x: number, y: number, t: number) {
  const { n, kab } = balok;
  const bordes = balok.jenis === JENIS.bordes;
  const diKiri = balok.x0 < 0;
  if (bordes && kab !== 1) gambarDasarBordes(ctx, balok, x, y);
  if (presetKualitas().dekal) {
    if (!bordes) gambarHiasanTapak(ctx, balok, x, y, t);
    gambarUkiran(ctx, balok, x, y);
    gambarTumbuhan(ctx, balok, x, y, t);
  }
  // Neither the ground landing nor the summit gets a prop, and on the others only blocks of the
  // back row do.
  if (bordes && kab === 2 && n !== 0 && n < puncakTangga())
    gambarPropBordes(ctx, balok, x + (diKiri ? 12 : 54), y - 8.4, t);
  if (balok.ekstra) gambarTiangPenanda(ctx, n, x + (diKiri ? 10 : 46), y - 5.04, diKiri);
}

/*
 * Paints the start of the track: the gate with its vertical sign, then the drum in front of it.
 * Both are placed by projecting fixed spots on the ground, and details are pinned to named points
 * of the pictures.
 */
import { PALET } from '../gaya';
import { proyeksiX, proyeksiY } from '../jalur';
import { pijar } from '../seni/cap';
import type { Ctx } from '../seni/kanvas';
import { titikSpriteTangga } from '../seni/sprite';
import { teksGaris } from '../seni/teks';
import { LEBAR_ANAK_TANGGA } from '../tetapan';
import { sejakRondeBaru } from './pantau';
import { taruh } from './taruh';

const GERBANG = 'dunia.puncak.gerbang-mulai';
const KENTONGAN = 'dunia.puncak.kentongan';
/**
 * The picture and its named points must use the same scale and mirroring, or the letters would
 * miss the cloth.
 */
const OPSI_GERBANG = { skala: 0.48, cermin: true };
const OPSI_KENTONGAN = { skala: 0.44 };
const TULISAN = 'MULAI';
const JARAK_HURUF = 14.5;

/**
 * Shared by both painters and overwritten by each lookup, so it must be read before the next one.
 */
const titik: [number, number] = [0, 0];

function gambarGerbangMulai(ctx: Ctx, x: number, y: number) {
  if (!taruh(ctx, GERBANG, x, y, OPSI_GERBANG.skala, OPSI_GERBANG.cermin)) return;
  titikSpriteTangga(GERBANG, 'kainPusat', x, y, OPSI_GERBANG, titik);
  for (let i = 0; i < TULISAN.length; i++) {
    // The five letters stand at -29, -14.5, 0, 14.5 and 29 from the middle of the cloth.
    teksGaris(ctx, TULISAN[i], titik[0], titik[1] + JARAK_HURUF * (i - (TULISAN.length - 1) / 2), 15, PALET.emasTerang);
  }
}

/** The slit drum, which swings and flashes when a round begins. */
function gambarKentongan(ctx: Ctx, x: number, y: number) {
  const sejak = sejakRondeBaru();
  // By 1.6 the swing has decayed to about 0.004, so stopping it there causes no visible jump.
  const ayun = sejak < 1.6 ? 0.14 * Math.sin(14 * sejak) * Math.exp(-2.2 * sejak) : 0;
  titikSpriteTangga(KENTONGAN, 'gantung', x, y, OPSI_KENTONGAN, titik);
  if (!taruh(ctx, KENTONGAN, titik[0], titik[1], OPSI_KENTONGAN.skala, false, ayun, 'gantung') || sejak >= 0.5) return;
  titikSpriteTangga(KENTONGAN, 'titikPukul', x, y, OPSI_KENTONGAN, titik);
  // Over half a unit of time the flash shrinks from 30 to 15 and fades from 1 to 0.
  pijar(ctx, titik[0], titik[1], 30 * (1 - sejak), 'rgba(255,236,170,.95)', 1 - 2 * sejak);
}

/** The start gate and the drum that hangs from its arm. */
export function gambarAwalJalur(ctx: Ctx) {
  gambarGerbangMulai(ctx, proyeksiX(-2.5 * LEBAR_ANAK_TANGGA, 10), proyeksiY(0, 10));
  gambarKentongan(ctx, proyeksiX(-1.62 * LEBAR_ANAK_TANGGA, 4), proyeksiY(0, 4));
}

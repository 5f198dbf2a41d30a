import { campur, EASING, halusSatu, jepitSatu } from '../../runtime/kanvas/easing';
import type { BentukSprite } from '../../runtime/kanvas/sprite/tipe';
import { ambilSprite } from '../aset/pemuat';
import { gambarApiCadangan, gambarApiSeni, gambarEmoji, SPRITE_ROKET } from '../efek/lukis';
import { bunyiTangga, guncang, kilatLayarTangga } from '../efek-layar';
import { SKALA_HOST } from '../host/rig/ukuran';
import { titikBadanLayar } from '../kamera/layar';
import { faktorKualitas, keadaanTangga as S } from '../keadaan';
import { partikel } from '../partikel/kolam';
import { partikelCincin } from '../partikel/sembur';
import { acakAntara, acakVisual } from '../seni/acak';
import type { Ctx } from '../seni/kanvas';
import { gambarSpriteTangga, titikSpriteTangga } from '../seni/sprite';
import { LEBAR, TINGGI } from '../tetapan';
import { INTIP, type LetakTerbang, lengkung, PEKAT_MIN, sedangTerbang } from './terbang';

// Team NAIK's cutscene: the rocket comes up from the bottom left, docks on the host's back and is lit.

/** The shares of the camera phase at which it docks, and at which it is lit. */
const ROKET_TEMPEL = 0.45;
const ROKET_NYALA = 0.55;
const PANJANG_ROKET = 100;
const TEGAK = -Math.PI / 2;
/** Gives the nozzle a place while the picture is missing. */
const BENTUK_CADANGAN: BentukSprite = { w: 250, h: 160, pivot: [128, 80], titik: { nosel: [0, 80] } };

/** It serves as the sprite's options too. */
const roket: LetakTerbang = { x: 0, y: 0, sudut: 0, skala: 1 };
const nosel: [number, number] = [0, 0];

const jalurX = (t: number) =>
  lengkung(-0.06 * LEBAR, 0.12 * LEBAR, titikBadanLayar().x - 26 * SKALA_HOST * S.zoom * S.vis.arah, t);
const jalurY = (t: number) => lengkung(1.04 * TINGGI, 0.42 * TINGGI, titikBadanLayar().y - 4 * S.zoom, t);

/** Fills `roket` and `nosel`. It straightens over the last quarter of its way. */
function letakkan() {
  const bentuk = ambilSprite(SPRITE_ROKET) ?? BENTUK_CADANGAN;
  const jauh = EASING.inOutCubic(jepitSatu(S.sinemaV.u / ROKET_TEMPEL));
  const depan = Math.min(1, jauh + INTIP);
  roket.x = jalurX(jauh);
  roket.y = jalurY(jauh);
  const haluan = Math.atan2(jalurY(depan) - roket.y, jalurX(depan) - roket.x);
  roket.sudut = campur(haluan, TEGAK, halusSatu((jauh - 0.75) / 0.25));
  roket.skala = (PANJANG_ROKET / bentuk.w) * S.zoom * campur(1.6, 1, jauh);
  titikSpriteTangga(bentuk, 'nosel', roket.x, roket.y, roket, nosel);
}

const sejakNyala = () => jepitSatu((S.sinemaV.u - ROKET_NYALA) / (1 - ROKET_NYALA));

function jejakAsap() {
  // biome-ignore format: a line for each group
  partikel({
    j: 'asap', layar: true, w: acakVisual() < 0.5 ? '#FFB02E' : '#D8D0E0', umur: 0.5, u: 10, u1: 28,
    x: roket.x - 40 * Math.cos(roket.sudut), y: roket.y - 40 * Math.sin(roket.sudut),
    vx: acakAntara(-40, 40), vy: acakAntara(-40, 40),
  });
}

function asapBuang() {
  // biome-ignore format: a line for each group
  partikel({
    j: 'asap', layar: true, w: acakVisual() < 0.35 ? '#FFB02E' : '#E6DEEA', umur: acakAntara(0.5, 0.9), u: 14, u1: 48,
    x: nosel[0] + acakAntara(-8, 8), y: nosel[1] + 8, vx: acakAntara(-60, 60), vy: acakAntara(140, 320),
  });
}

function menempel() {
  const { x, y } = titikBadanLayar();
  S.sinemaV.tempel = true;
  partikelCincin(x, y, true, '#FFFFFF', 10, 160, 0.35, 10);
  guncang(0.3);
  bunyiTangga('pop', 0.8);
}

function menyala() {
  S.sinemaV.nyala = true;
  kilatLayarTangga(0.3, '#FFE27A', true);
  bunyiTangga('ledak', 0.6);
}

export function langkahRoket() {
  const { u, tempel, nyala } = S.sinemaV;
  const berasap = acakVisual() < faktorKualitas();
  letakkan();
  if (u < ROKET_TEMPEL && berasap) jejakAsap();
  if (u >= ROKET_TEMPEL && !tempel) menempel();
  if (u < ROKET_NYALA) return;
  if (!nyala) menyala();
  guncang(0.08 + 0.4 * sejakNyala());
  if (berasap) asapBuang();
}

function gambarApi(ctx: Ctx, besar: number, t: number) {
  if (gambarApiSeni(ctx, nosel[0], nosel[1], 70 * besar * S.zoom, roket.sudut, t)) return;
  gambarApiCadangan(ctx, nosel[0], nosel[1], 60 * besar * S.zoom, 24 * S.zoom, roket.sudut, t);
}

/** In screen units, behind the host. */
export function gambarRoketSinema(ctx: Ctx, t: number) {
  const { u } = S.sinemaV;
  const pekat = jepitSatu(u / 0.06) * (1 - jepitSatu((u - 0.95) / 0.05));
  if (!sedangTerbang('naik') || pekat < PEKAT_MIN) return;
  letakkan();
  ctx.save();
  ctx.globalAlpha = pekat;
  if (u < ROKET_TEMPEL) gambarApi(ctx, 0.6, t);
  else if (u >= ROKET_NYALA) gambarApi(ctx, campur(0.7, 2.1, EASING.outCubic(sejakNyala())), t);
  if (!gambarSpriteTangga(ctx, SPRITE_ROKET, roket.x, roket.y, roket)) {
    gambarEmoji(ctx, '🚀', 90, roket.x, roket.y, roket.sudut + Math.PI / 4);
  }
  ctx.restore();
}

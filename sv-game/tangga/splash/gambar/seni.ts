/*
 * Draws the picture of a card at the place and size that tataSplash gives: the hero's sprite with
 * its outline, or the gift's picture when there is no hero or no sprite. A golden ring goes down
 * first, so it lies behind either. The outline is asked for anew at each draw and not kept,
 * because its cache may close it to make room.
 */
import type { SpriteTangga } from '../../aset/atlas';
import { PALET } from '../../gaya';
import { masukKe } from '../../hud/pelat';
import { keadaanTangga as S } from '../../keadaan';
import { gambarDiTengah, pijar } from '../../seni/cap';
import { kartuGift } from '../../seni/ikon';
import { type Ctx, garisi, isiJalur, jalurBintang, jalurLingkaran } from '../../seni/kanvas';
import type { KartuSplash } from '../../tipe-visual';
import { type TataSplash, tataSplash } from '../tata';
import { EFEK_TIER_SPLASH } from '../tetapan';
import { titikWajah } from '../titik';
import { type GarisLuar, garisLuarPahlawan } from './garis-luar';

const wajah = { x: 0, y: 0 };

/** A turning halo; it flares while the card's golden flash lasts. */
function gambarCincinEmas(ctx: Ctx, x: number, y: number, r: number, alfa: number, kilau: number, waktu: number) {
  masukKe(ctx, x, y, 1 + 0.3 * kilau, alfa, 0.8 * waktu);
  pijar(ctx, 0, 0, 1.9 * r, PALET.emas, 0.55 + 0.45 * kilau);
  jalurBintang(ctx, 0, 0, 1.45 * r, 0, 14, 0.66);
  isiJalur(ctx, 'rgba(255,226,122,.5)');
  jalurLingkaran(ctx, 0, 0, r);
  garisi(ctx, 0.1 * r, PALET.emas);
  garisi(ctx, 0.035 * r, '#FFF6C2');
  ctx.restore();
}

function kilauLempar({ tier, ketukT }: KartuSplash): number {
  const { kilau, lamaKilau } = EFEK_TIER_SPLASH[tier];
  const lewat = (S.now - ketukT) / lamaKilau;
  // The flash starts at full strength and falls evenly: halfway through lamaKilau half of it is
  // left. A ketukT still ahead gives a negative share and so no flash.
  return lewat >= 0 && lewat < 1 ? kilau * (1 - lewat) : 0;
}

function gambarSpriteBergaris(
  ctx: Ctx,
  { w, h, bmp }: SpriteTangga,
  { x, y, jangkar, skala, sk, a, rot }: Readonly<TataSplash>,
  garis: GarisLuar | null,
  kilau: number,
) {
  masukKe(ctx, x, y, skala * sk, a, rot);
  // This puts the sprite's anchor on (x, y), so the card turns and grows around that point and not
  // around a corner.
  ctx.translate(-jangkar[0], -jangkar[1]);
  // The outline is sized in the sprite's units, whatever resolution it was made at: a width of 200
  // with a pad of 8 is drawn from -8, 216 wide.
  if (garis) ctx.drawImage(garis.kanvas, -garis.pad, -garis.pad, w + 2 * garis.pad, h + 2 * garis.pad);
  ctx.drawImage(bmp, 0, 0, w, h);
  if (garis && kilau > 0.01) {
    // Multiplying keeps the card's own fade in the white flash.
    ctx.globalAlpha *= Math.min(1, kilau);
    ctx.drawImage(garis.putih, 0, 0, w, h);
  }
  ctx.restore();
}

/** A card's hero in its outline, or its gift picture; with `cincin`, on a golden ring. */
export function gambarSeniSplash(ctx: Ctx, kartu: KartuSplash, cincin: boolean, waktu: number) {
  const tata = tataSplash(kartu);
  const { pahlawan, sprite, tinggi, sk, a } = tata;
  if (a < 0.02) return;
  const { x, y } = titikWajah(tata, wajah);
  if (pahlawan && sprite) {
    if (cincin) gambarCincinEmas(ctx, x, y, 0.32 * tinggi, a, kartu.kilauEmas, waktu);
    gambarSpriteBergaris(ctx, sprite, tata, garisLuarPahlawan(pahlawan, sprite, kartu.emas), kilauLempar(kartu));
    return;
  }
  if (cincin) gambarCincinEmas(ctx, x, y - 20, 0.42 * tinggi * sk, a, kartu.kilauEmas, waktu);
  const gambar = kartuGift(kartu.akey, kartu.emas);
  masukKe(ctx, x, y, sk, a, tata.rot);
  gambarDiTengah(ctx, gambar, 0, -30 * kartu.skalaTier, tinggi / gambar.height);
  ctx.restore();
}

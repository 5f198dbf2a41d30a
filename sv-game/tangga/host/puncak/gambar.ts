/*
 * Draws the summit in two passes: gambarPuncak for the island, gong and light behind the stair,
 * gambarMenang for the mallet and shock rings before the host. The effects after the strike are
 * computed from the seconds that sejakPukul returns, and the waiting glow comes from S.hitung, so
 * nothing is advanced here. tataPuncak supplies the places. If the island picture is absent,
 * gambarPuncakCadangan takes over the whole back scene with the same swing, whereas the mallet has
 * a fallback of its own.
 */
import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { keadaanTangga as S } from '../../keadaan';
import { bayanganBulat, pijar } from '../../seni/cap';
import { type Ctx, garisi, isiJalur, jalurElips, jalurPoligon, SEPUTARAN } from '../../seni/kanvas';
import { gambarSpriteAda } from '../../seni/sprite';
import { gambarPuncakCadangan, gambarTabuhCadangan } from './cadangan';
import { sejakPukul } from './menang';
import { adaPulauPuncak, SKALA_GONG, SPRITE_PULAU, tataPuncak } from './tata';

// All of this is drawn under the camera. `sejak` is the time since the strike, negative before it.

const EMAS_CAHAYA = '#FFD86A';
const JUMLAH_SINAR = 12;
// biome-ignore format: a list of points
const BENTUK_SINAR = [[0, 0], [-16, -260], [16, -260]];

const OPSI_PULAU = { skala: 0.5 };
const OPSI_PENYANGGA = { skala: SKALA_GONG };
/**
 * This record and the two below are reused from frame to frame, so their changing fields must be
 * set before each draw or the last values would remain.
 */
const opsiGong = { skala: SKALA_GONG, sudut: 0, jangkar: 'ayun' };
const opsiCincin = { skala: 1, alpha: 1 };
const opsiTabuh = { skala: 0.62, sudut: 0, cermin: false };

/**
 * A fading sine that starts at 0, so the gong leaves its rest without a jump. The first peak, near
 * 0.16 seconds, is about 0.14 radians.
 */
const ayunan = (sejak: number) => (sejak < 0 ? 0 : 0.17 * Math.exp(-sejak / 0.9) * Math.sin(10 * sejak));

function gambarLingkarCahaya(ctx: Ctx, kuat: number) {
  const { pulauX, pulauY } = tataPuncak();
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  ctx.globalAlpha = 0.75 * kuat;
  jalurElips(ctx, pulauX - 10, pulauY - 2, 160, 34);
  garisi(ctx, 7, EMAS_CAHAYA);
  ctx.restore();
}

function gambarSinar(ctx: Ctx, sejak: number) {
  const { bossX, bossY } = tataPuncak();
  // The rays brighten for 0.15 seconds and then fade evenly: half is left at 1.45 seconds and
  // nothing at 2.75, just before gambarPuncak stops drawing them at 2.8.
  const terang = sejak < 0.15 ? sejak / 0.15 : Math.max(0, 1 - (sejak - 0.15) / 2.6);
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  ctx.translate(bossX, bossY);
  ctx.rotate(0.35 * sejak);
  for (let i = 0; i < JUMLAH_SINAR; i++) {
    ctx.globalAlpha = terang * (i % 2 ? 0.16 : 0.26);
    jalurPoligon(ctx, BENTUK_SINAR);
    isiJalur(ctx, '#FFD26A');
    // The turns add up, so twelve rays stand 30 degrees apart, brighter and dimmer by turns.
    ctx.rotate(SEPUTARAN / JUMLAH_SINAR);
  }
  ctx.restore();
}

function gambarGong(ctx: Ctx, t: number, sejak: number) {
  const { standX, standY, gongX, gongY, bossX, bossY } = tataPuncak();
  const menunggu = sejak < 0 && S.hitung.aktif;
  ctx.drawImage(bayanganBulat(), standX - 110, standY - 14, 220, 30);
  gambarSpriteAda(ctx, 'dunia.puncak.penyangga-gong', standX, standY, OPSI_PENYANGGA);
  // During the countdown the gong trembles slightly; with neither countdown nor strike, ayunan
  // returns 0 and it hangs still.
  opsiGong.sudut = menunggu ? 0.012 * Math.sin(3 * t) : ayunan(sejak);
  // The blow makes the gong's size quiver by less than 5%, dying away within a fraction of a
  // second.
  opsiGong.skala = SKALA_GONG * (sejak < 0 ? 1 : 1 + 0.05 * Math.exp(-sejak / 0.25) * Math.sin(55 * sejak));
  gambarSpriteAda(ctx, 'dunia.puncak.gong', gongX, gongY, opsiGong);
  if (sejak >= 0) pijar(ctx, bossX, bossY, 70 * (1 + sejak), 'rgba(255,220,120,.95)', 0.9 - 0.5 * sejak);
  else if (menunggu) pijar(ctx, bossX, bossY, 40, 'rgba(255,220,120,.9)', 0.25 + 0.3 * S.hitung.pulsa);
}

function gambarCincinEmas(ctx: Ctx, sejak: number) {
  const { pulauX, pulauY } = tataPuncak();
  const naik = EASING.outCubic(jepitSatu(sejak / 1.2));
  const x = pulauX - 10;
  const y = pulauY - 6 - 170 * naik;
  // Before 2.4 seconds the value is above 1 and is held there; it then falls to 0.5 at 2.7 and to
  // 0 at 3, where gambarPuncak stops drawing the ring.
  opsiCincin.alpha = jepitSatu(1 - (sejak - 2.4) / 0.6);
  opsiCincin.skala = 0.42 + 0.1 * naik + 0.02 * Math.sin(6 * sejak);
  gambarSpriteAda(ctx, 'dunia.puncak.cincin-emas', x, y, opsiCincin);
  pijar(ctx, x, y, 150 * opsiCincin.skala, 'rgba(255,214,100,.9)', 0.5 * opsiCincin.alpha);
}

/** The island and its gong, which lie behind the stair. */
export function gambarPuncak(ctx: Ctx, t: number) {
  const sejak = sejakPukul();
  if (!adaPulauPuncak()) return gambarPuncakCadangan(ctx, t, ayunan(sejak));
  const { pulauX, pulauY } = tataPuncak();
  gambarSpriteAda(ctx, SPRITE_PULAU, pulauX, pulauY, OPSI_PULAU);
  if (sejak >= 0) gambarLingkarCahaya(ctx, 1);
  else if (S.hitung.aktif) gambarLingkarCahaya(ctx, 0.45 + 0.35 * S.hitung.pulsa);
  // The rays go under the gong and the golden ring over it, so the order of these calls matters.
  if (sejak >= 0 && sejak < 2.8) gambarSinar(ctx, sejak);
  gambarGong(ctx, t, sejak);
  if (sejak >= 0 && sejak < 3) gambarCincinEmas(ctx, sejak);
}

function gambarTabuh(ctx: Ctx) {
  const { tabuhSudut } = S.menangV;
  // A direction of 0 falls back on the summit's own side, since a 0 here would squash the drawn
  // mallet to nothing.
  const hadap = S.vis.arah || tataPuncak().s;
  const x = S.vis.x + 10 * hadap;
  const y = S.vis.y - 58;
  opsiTabuh.sudut = tabuhSudut * hadap;
  opsiTabuh.cermin = hadap < 0;
  if (!gambarSpriteAda(ctx, 'dunia.puncak.pemukul-gong', x, y, opsiTabuh)) {
    // The fallback gets the unsigned angle because it mirrors itself through hadap; the sprite
    // above needs the sign and the mirror flag separately.
    gambarTabuhCadangan(ctx, x, y, tabuhSudut, hadap);
  }
}

function gambarGelombang(ctx: Ctx, sejak: number) {
  const { bossX, bossY } = tataPuncak();
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  for (let i = 0; i < 3; i++) {
    // Rings start 0.12 seconds apart and last 0.75. At 0.3 seconds they are at 0.4, 0.24 and 0.08
    // of their course, and the last ends at 0.99, inside the 1.2 seconds allowed by gambarMenang.
    const lewat = (sejak - 0.12 * i) / 0.75;
    if (lewat <= 0 || lewat >= 1) continue;
    const jauh = EASING.outCubic(lewat);
    const jari = 30 + 300 * jauh;
    ctx.globalAlpha = 0.9 * (1 - lewat);
    jalurElips(ctx, bossX, bossY, jari, 0.62 * jari);
    // The line thins from 18 to 3 as the ring spreads, and the middle ring is white to stand out
    // from its neighbours.
    garisi(ctx, 18 - 15 * jauh, i === 1 ? '#FFFFFF' : EMAS_CAHAYA);
  }
  ctx.restore();
}

/** What lies in front of the host: the mallet, unless his pose brings its own, and the strike's shock rings. */
export function gambarMenang(ctx: Ctx) {
  const { aktif, fase } = S.menangV;
  // On the walk to the gong and back no mallet is drawn here.
  if (aktif && fase !== 'jalan' && fase !== 'kembali' && !S.vis.tabuhSendiri) gambarTabuh(ctx);
  const sejak = sejakPukul();
  if (sejak >= 0 && sejak < 1.2) gambarGelombang(ctx, sejak);
}

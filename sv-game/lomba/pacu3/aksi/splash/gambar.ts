/*
 * Draws a card's big picture as a sticker and dresses it for a duel. gambarSplashAksiPacu3 is the
 * base: it places the picture, covers a cut foot with water and returns where the foot stands, and
 * the crown and the drops are then placed from that point. lawanSplashPacu3 names the rival, which
 * decides the dress. The tiger's function hands over to the crowned one unless the rival is
 * `maju5`, so a card is drenched or crowned, never both.
 */
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { ingatUntuk } from '../../../../runtime/kanvas/hafalan';
import { jalurGaris } from '../../../../runtime/kanvas/jalur';
import {
  buatKanvasLomba,
  type Ctx,
  gambarElipsLomba,
  isiGarisLomba,
  jalurPoligonLomba,
  jalurTetesLomba,
  taruhLomba,
} from '../../../mesin/kanvas';
import { gambarStikerLomba, type StikerLomba } from '../../../mesin/kanvas/stiker';
import { STIKER_BESAR } from '../../../mesin/kartu/besar';
import { type LetakKartu, tierBesar } from '../../../mesin/kartu/gerak';
import type { KartuGiftLomba, Titik } from '../../../mesin/pentas';
import { LEBAR_PANGGUNG_LOMBA } from '../../../mesin/tetapan';
import { PALET_PACU3 as PALET } from '../../palet';
import type { PentasPacu3 } from '../../pentas';
import { seniSplashPacu3, stikerAksiLomba } from '../stiker';
import { gambarAirPotongPacu3, tataSplashBawahPacu3 } from './tepi';

// The big splash pictures, and what they wear when they meet in a duel.

// biome-ignore format: an outline
const MAHKOTA = [[-34, 16], [-38, -16], [-18, 0], [0, -26], [18, 0], [38, -16], [34, 16]];
const JUMLAH_TETES = 16;

/** The kind of the other team's splash in a duel. */
export function lawanSplashPacu3({ keadaan }: PentasPacu3, { duel, sisi }: KartuGiftLomba) {
  if (duel) for (const lain of keadaan.splash) if (lain.jenis === 'besar' && lain.sisi !== sisi) return lain.akey;
}

const basahkanSplashPacu3 = ingatUntuk((stiker: StikerLomba, _: null): StikerLomba => {
  const { width: w, height: h } = stiker.c;
  // The wet look goes on a canvas of its own, because the dry sticker may be drawn again for other
  // cards.
  const ctx = buatKanvasLomba(w, h);
  ctx.drawImage(stiker.c, 0, 0);
  // From here on paint lands only where the picture already has pixels, so neither the blue tint
  // nor the streaks spill past its outline.
  ctx.globalCompositeOperation = 'source-atop';
  ctx.fillStyle = 'rgba(70,150,235,.28)';
  ctx.fillRect(0, 0, w, h);
  for (let i = 0; i < 7; i++) {
    const x = (0.1 + 0.13 * i) * w;
    jalurGaris(ctx, x, 0.25 * h, x - 0.03 * w, 0.55 * h);
    isiGarisLomba(ctx, null, Math.max(3, 0.012 * w), 'rgba(255,255,255,.35)');
  }
  return { ...stiker, c: ctx.canvas };
});

const kaki: Titik = { x: 0, y: 0 };

/** Draws a card's picture, and gives where its foot came to stand. The record is reused. */
export function gambarSplashAksiPacu3(
  { konteks: { ctx }, keadaan: { now } }: PentasPacu3,
  kartu: KartuGiftLomba,
  letak: Readonly<LetakKartu>,
  basah = false,
): Readonly<Titik> {
  // The picture follows the card's side and tier, not its `akey`.
  const kind = STIKER_BESAR[kartu.sisi][tierBesar(kartu)];
  const { tinggi, dy, kanan, potong } = tataSplashBawahPacu3(kind, letak, kartu.duel > 0);
  const stiker = stikerAksiLomba(kind, tinggi, kartu.emas);
  const setengah = (stiker.w / 2) * letak.sk;
  // A picture cut on its right is pushed until that edge lies 4 beyond the stage. With a half
  // width of 200, a pad of 10 and scale 1, x is at least the stage width less 186, and the edge
  // without its pad falls at the width plus 4.
  const x = kanan ? Math.max(letak.x, LEBAR_PANGGUNG_LOMBA + 4 - setengah + stiker.padBawah * letak.sk) : letak.x;
  kaki.x = basah ? x + 2.5 * Math.sin(40 * now) : x;
  kaki.y = letak.y + dy;
  taruhLomba(ctx, kaki.x, kaki.y, letak.sk);
  gambarStikerLomba(ctx, basah ? basahkanSplashPacu3(stiker, null) : stiker);
  ctx.restore();
  // After the restore, so the water is laid in stage units, and over the picture, so it hides the
  // cut.
  if (potong) gambarAirPotongPacu3(ctx, kaki.y, now);
  return kaki;
}

function gambarMahkotaPacu3(ctx: Ctx, x: number, y: number, skala: number, t: number) {
  taruhLomba(ctx, x, y + 4 * Math.sin(4 * t), skala, 0.08 * Math.sin(3 * t));
  jalurPoligonLomba(ctx, MAHKOTA);
  isiGarisLomba(ctx, PALET.emas, 4);
  ctx.fillStyle = PALET.emasTua;
  ctx.fillRect(-32, 8, 64, 6);
  gambarElipsLomba(ctx, 0, -6, 4.5, 4.5, '#E8402F', 2);
  gambarElipsLomba(ctx, -20, 4, 4.5, 4.5, PALET.mundur, 2);
  gambarElipsLomba(ctx, 20, 4, 4.5, 4.5, PALET.air, 2);
  ctx.restore();
}

/** Elephant and tiger, the two kings, are crowned when they meet. */
export function gambarSplashRajaPacu3(pentas: PentasPacu3, kartu: KartuGiftLomba, letak: Readonly<LetakKartu>) {
  const gajah = kartu.sisi === 'maju';
  const { x, y } = gambarSplashAksiPacu3(pentas, kartu, letak);
  // Only the pair `maju4` and `mundur5` gets crowns. The answer is still true for other rivals,
  // since the picture is already drawn and false would bring a second one.
  if (lawanSplashPacu3(pentas, kartu) !== (gajah ? 'mundur5' : 'maju4')) return true;
  const seni = seniSplashPacu3(kartu.akey);
  const tinggi = letak.tinggi * letak.sk;
  // The face's offset is scaled from the art's box to the shown height: 30 in a box 300 high,
  // shown at 200, becomes 20. Without art the crown sits over the middle.
  const wajah = seni?.wajah ? (seni.wajah[0] * tinggi) / seni.kotak[1] : 0;
  // The half second keeps the two crowns from swaying in step.
  const t = pentas.keadaan.now + (gajah ? 0 : 0.5);
  gambarMahkotaPacu3(pentas.konteks.ctx, x + wajah, y - tinggi - (gajah ? 8 : 4), 1.4 * letak.sk, t);
  return true;
}

/**
 * Places come from the index and the time alone, so no drops are stored. For i = 1 at t = 1,
 * `jatuh` is (1.05 + 0.37) % 1 = 0.42, which puts the drop 0.472 of the height above the foot.
 * Each falls from 0.85 above to 0.05 below, fading to 0.3 of `alfa`, then starts over. The alpha
 * is left changed for the caller's restore.
 */
function gambarTetesSplashPacu3(ctx: Ctx, { x, y }: Titik, tinggi: number, t: number, alfa: number) {
  for (let i = 0; i < JUMLAH_TETES; i++) {
    const jatuh = ((0.9 + 0.15 * (i % 4)) * t + 0.37 * i) % 1;
    const samping = (((0.618 * i) % 1) - 0.5) * 0.8 * 0.9;
    ctx.globalAlpha = alfa * (1 - 0.7 * jatuh);
    jalurTetesLomba(ctx, x + samping * tinggi, y + (0.9 * jatuh - 0.85) * tinggi, 4 + 1.5 * (i % 3));
    isiGarisLomba(ctx, '#BFE9FF', 1.5, '#2E6FB0');
  }
}

/** The tiger is drenched when he meets the wave. */
export function gambarSplashHarimauPacu3(pentas: PentasPacu3, kartu: KartuGiftLomba, letak: Readonly<LetakKartu>) {
  if (lawanSplashPacu3(pentas, kartu) !== 'maju5') return gambarSplashRajaPacu3(pentas, kartu, letak);
  const tempat = gambarSplashAksiPacu3(pentas, kartu, letak, true);
  const alfa = jepitSatu(kartu.t / 0.3);
  gambarTetesSplashPacu3(pentas.konteks.ctx, tempat, letak.tinggi * letak.sk, pentas.keadaan.now, alfa);
  return true;
}

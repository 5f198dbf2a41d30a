/*
 * Draws what goes over the cards: a turning, star-shaped spark between two duelling cards, and the
 * titles in pills above the plates. The spark looks up its pair itself, while the titles get each
 * side's main card from the caller. One duel title replaces the sides' separate mega titles, and a
 * cutscene's title hides them all. Plate positions come from letakPapan, which refills one shared
 * record, so its numbers must be read before it is called again.
 */
import { halusSatu } from '../../../runtime/kanvas/easing';
import { ingat } from '../../../runtime/kanvas/hafalan';
import { PALET } from '../../gaya';
import { gambarPelat, masukKe } from '../../hud/pelat';
import { PUTIH } from '../../hud/teks';
import { pijar } from '../../seni/cap';
import { type Ctx, isiJalur, jalurLingkaran, SEPUTARAN } from '../../seni/kanvas';
import { teksHias, ukurTeksTangga } from '../../seni/teks';
import type { KartuSplash } from '../../tipe-visual';
import { pasanganDuel, titikDuel } from '../duel';
import { tataSplash } from '../tata';
import { masihTinggal } from '../tetapan';
import { letakPapan, pekatJudulSinema } from './papan';

const BINTANG_PERCIK = [
  { jari: 1.25, warna: '#FFF6C2', garis: 6, putar: 0.9 },
  { jari: 0.78, warna: PALET.emas, garis: 3, putar: -1.3 },
  { jari: 0.38, warna: PUTIH, garis: 0, putar: 2 },
];
/** Corners of a spark's star: a tip, a notch, a shorter tip, a notch, and so on round. */
const [SUDUT_PERCIK, JARAK_PERCIK] = [24, [1, 0.6, 0.82, 0.6]];

const alfaBersama = (a: KartuSplash, b: KartuSplash) => Math.min(tataSplash(a).a, tataSplash(b).a);

/** The spark between two cards that face each other. */
export function gambarPercikAdu(ctx: Ctx, waktu: number) {
  const pasangan = pasanganDuel();
  const alfa = pasangan ? alfaBersama(pasangan.naik, pasangan.turun) : 0;
  if (!pasangan || alfa < 0.05) return;
  const besar = Math.max(pasangan.naik.tier, pasangan.turun.tier) >= 3;
  // The beat swings r between 40 and 52; below tier 3 the factor brings that down to between 28.8
  // and about 37.4.
  const r = (40 + 12 * Math.abs(Math.sin(14 * waktu))) * (besar ? 1 : 0.72);
  const { x, y } = titikDuel(pasangan, r);
  masukKe(ctx, x, y, 1, alfa);
  pijar(ctx, 0, 0, 2.2 * r, PALET.emasTerang, 0.8);
  for (const { jari, warna, garis, putar } of BINTANG_PERCIK) {
    ctx.beginPath();
    for (let i = 0; i < SUDUT_PERCIK; i++) {
      const arah = putar * waktu + (i * SEPUTARAN) / SUDUT_PERCIK;
      // 24 corners are six rounds of the four factors, so the outline closes without a seam. With
      // r at 40 the widest star's corners lie at 50, 30, 41 and 30.
      const jarak = r * jari * JARAK_PERCIK[i % JARAK_PERCIK.length];
      ctx.lineTo(jarak * Math.cos(arah), jarak * Math.sin(arah));
    }
    ctx.closePath();
    isiJalur(ctx, warna, garis);
  }
  ctx.restore();
}

const mega = ({ tier, gratis }: KartuSplash) => tier === 4 && !gratis;
const teksMega = ingat((n: number) => (n > 1 ? `AKSI MEGA ×${n}` : 'AKSI MEGA'));

/** A pill above a card's plate: over its middle, or ending where it ends. */
function gambarJudulSplash(ctx: Ctx, kartu: KartuSplash, teks: string, diUjung: boolean, alfa: number, waktu: number) {
  const papan = letakPapan(kartu);
  const lebar = ukurTeksTangga(teks, 24) + 34;
  // Half the spare width makes both right ends meet: a plate of 600 and a pill of 260 give 170,
  // and 170 + 130 is half the plate.
  const x = papan.x + (diUjung ? (papan.lebar - lebar) / 2 : 0);
  masukKe(ctx, x, papan.y - papan.tinggi / 2 - 15, 1 + 0.06 * Math.abs(Math.sin(8 * waktu)), alfa, -0.03);
  gambarPelat(ctx, -lebar / 2, -18, lebar, 36, 18, PALET.emas, 5);
  teksHias(ctx, teks, 0, 0, 24, PUTIH);
  ctx.restore();
}

function gambarJudulDuel(ctx: Ctx, naik: KartuSplash, turun: KartuSplash, waktu: number) {
  const alfa = alfaBersama(naik, turun);
  gambarJudulSplash(ctx, naik, mega(naik) || mega(turun) ? 'AKSI MEGA · ADU KUAT!' : 'ADU KUAT!', true, alfa, waktu);
  // This height has to be copied out first, as the next letakPapan call overwrites the record it
  // came from.
  const yNaik = letakPapan(naik).y;
  const { x, y, lebar } = letakPapan(turun);
  masukKe(ctx, x + lebar / 2 - 6, (yNaik + y) / 2, 1 + 0.08 * Math.abs(Math.sin(9 * waktu)), alfa, 0.12);
  jalurLingkaran(ctx, 0, 0, 34);
  isiJalur(ctx, PALET.emas, 6);
  teksHias(ctx, 'VS', 0, 0, 30, PALET.turun);
  ctx.restore();
}

function gambarJudulMega(ctx: Ctx, kartu: KartuSplash | null, waktu: number) {
  if (!kartu || !masihTinggal(kartu) || !mega(kartu)) return;
  gambarJudulSplash(ctx, kartu, teksMega(kartu.dorongan), false, tataSplash(kartu).a, waktu);
}

const berduel = (kartu: KartuSplash) => masihTinggal(kartu) && halusSatu(kartu.duel) > 0.5;

/** The titles over the two sides' main cards. */
export function gambarJudul(ctx: Ctx, naik: KartuSplash | null, turun: KartuSplash | null, waktu: number) {
  if (pekatJudulSinema() > 0.5) return;
  // Both cards must be more than halfway into the duel; until then each side may still show its
  // own mega title.
  if (naik && turun && berduel(naik) && berduel(turun)) return gambarJudulDuel(ctx, naik, turun, waktu);
  gambarJudulMega(ctx, naik, waktu);
  gambarJudulMega(ctx, turun, waktu);
}

/*
 * Shows five crocodiles in a slanting line, with the numbers one to five popping up above their
 * backs while the dancer leaps from one to the next. The line is a sticker painted ahead by
 * siapkanBarisanBuayaPacu3; the numbers and the dancer are drawn live from the card's own time.
 * All three take their places from BARISAN, and the count and the leaps share HITUNG, so a change
 * to either table moves them together.
 */
import { EASING, jepitSatu } from '../../../../runtime/kanvas/easing';
import { campur } from '../../../../shared/kurva';
import { teksBulat } from '../../../mesin/hud/teks';
import { type Ctx, taruhLomba, tulisTeksLomba } from '../../../mesin/kanvas';
import { type AdeganStiker, buatStikerLomba, gambarStikerLomba } from '../../../mesin/kanvas/stiker';
import type { LetakKartu } from '../../../mesin/kartu/gerak';
import type { KartuGiftLomba } from '../../../mesin/pentas';
import { LEBAR_PANGGUNG_LOMBA as LEBAR, TINGGI_SPLASH_BESAR_LOMBA } from '../../../mesin/tetapan';
import { PALET_PACU3 } from '../../palet';
import type { PentasPacu3 } from '../../pentas';
import { type NamaPosePenari, versiSeniPacu3 } from '../../seni/daftar';
import { gambarPenariPacu3 } from '../../tokoh';
import { adaSeniBingkaiAksiPacu3, gambarBingkaiAksiDiPacu3 } from '../bingkai';
import { busur, tahapAksi } from '../waktu';
import { lawanSplashPacu3 } from './gambar';
import { gambarAirPotongPacu3 } from './tepi';

// The crocodiles' big splash: the line as a sticker, with the dancer counting her way over it.

/** The line is laid out for this height, from the near crocodile to the far one. */
const TINGGI_ACUAN = 260;
/**
 * The order matters: index 0 is the nearest and largest, carries the number 1, and is where the
 * dancer starts.
 */
const BARISAN = [
  { x: 70, y: -20, skala: 2.15 },
  { x: 0, y: -78, skala: 1.82 },
  { x: -62, y: -128, skala: 1.55 },
  { x: -116, y: -170, skala: 1.32 },
  { x: -162, y: -206, skala: 1.12 },
];
/** The middle of the sticker's foot in that layout. */
const KAKI = { x: -15, y: 16 };
/**
 * Number i starts at 0.35 + 0.3 * i, so the third comes at 0.95 and the fifth at 1.55.
 */
const HITUNG = { mulai: 0.35, sela: 0.3 };

const ADEGAN_BARISAN: AdeganStiker = {
  kotak: [450, 266],
  jadi: true,
  garis: [0.03, 0.02],
  gambar(ctx) {
    // Far ones first, so that a nearer crocodile covers the one behind it. toReversed makes a copy
    // and leaves the shared order alone.
    for (const { x, y, skala } of BARISAN.toReversed()) {
      // Subtracting KAKI puts the sticker's foot at the origin: the nearest goes to 70 + 15 = 85
      // and -20 - 16 = -36. gambarSplashBuayaPacu3 adds it back when it places the sticker.
      gambarBingkaiAksiDiPacu3({ ctx, t: 0 }, 'buaya-apung', null, x - KAKI.x, y - KAKI.y, skala);
    }
  },
};
const stikerBarisan = buatStikerLomba(() => ADEGAN_BARISAN, versiSeniPacu3);

/**
 * The box is 266 high for a layout of 260, so a splash height of 260 asks for 266. Without the
 * ratio the crocodiles would come out smaller than the numbers and leaps laid over them.
 */
const stikerBarisanBuayaPacu3 = (tinggi: number, emas: boolean) =>
  stikerBarisan.ambil('mundur4', (tinggi * ADEGAN_BARISAN.kotak[1]) / TINGGI_ACUAN, emas);

/** Paints both stickers ahead of the first gift; it costs nothing while they are fresh. */
export function siapkanBarisanBuayaPacu3() {
  if (!adaSeniBingkaiAksiPacu3('buaya-apung')) return;
  stikerBarisanBuayaPacu3(TINGGI_SPLASH_BESAR_LOMBA[4], false);
  stikerBarisanBuayaPacu3(TINGGI_SPLASH_BESAR_LOMBA[4], true);
}

const xPunggung = (i: number) => BARISAN[i].x - 2;
/**
 * The back rises with the crocodile's size: for the nearest, -20 - 22 * 2.15 = -67.3.
 */
const yPunggung = (i: number) => BARISAN[i].y - 22 * BARISAN[i].skala;

function gambarHitungan(ctx: Ctx, umur: number, skala: number) {
  for (let i = 0; i < BARISAN.length; i++) {
    const muncul = tahapAksi(umur, HITUNG.mulai + HITUNG.sela * i, 0.15);
    // The starts rise with i, so when one number is not due, the later ones are not either.
    if (muncul === 0) return;
    taruhLomba(
      ctx,
      (xPunggung(i) - 20 * BARISAN[i].skala) * skala,
      (yPunggung(i) - 40) * skala,
      EASING.outBack(muncul),
    );
    tulisTeksLomba(ctx, teksBulat(i + 1), 0, 0, Math.round(30.6 * skala), PALET_PACU3.mundurTerang);
    ctx.restore();
  }
}

const penari: { pose: NamaPosePenari; t: number } = { pose: 'loncat', t: 0 };

function gambarPenariMeloncat(ctx: Ctx, umur: number, skala: number) {
  // Time in counts, 0 when the first number starts. At an age of 1.1 it is 2.5: `ke` is 2, `dari`
  // is 1 and `maju` is 0.5 / 0.85, about 0.59, so she is in the air between the second and third
  // backs. She is first drawn half a count early.
  const hitungan = (umur - HITUNG.mulai) / HITUNG.sela;
  if (hitungan <= -0.5) return;
  const ke = Math.min(BARISAN.length - 1, Math.max(0, Math.floor(hitungan)));
  const dari = Math.max(0, ke - 1);
  // A leap takes 0.85 of a count, and for the rest she stands in the landing pose.
  const maju = jepitSatu((hitungan - ke) / 0.85);
  const tinggi = hitungan < 0 ? 20 * (hitungan + 0.5) : 40 * busur(maju);
  const x = campur(xPunggung(dari), xPunggung(ke), maju);
  const y = campur(yPunggung(dari), yPunggung(ke), maju) - tinggi;
  const mendarat = hitungan >= BARISAN.length ? 'tada' : 'zapin-1';
  penari.pose = maju < 1 ? 'loncat' : mendarat;
  penari.t = umur;
  taruhLomba(ctx, x * skala, y * skala, 0.46 * skala * campur(BARISAN[dari].skala, BARISAN[ke].skala, maju));
  gambarPenariPacu3(ctx, penari);
  ctx.restore();
}

/** False without the crocodiles' picture. Against the wave the line rides high and rocks. */
export function gambarSplashBuayaPacu3(pentas: PentasPacu3, kartu: KartuGiftLomba, letak: Readonly<LetakKartu>) {
  // This test stands before any drawing, so the caller can put its fallback on an untouched
  // canvas.
  if (!adaSeniBingkaiAksiPacu3('buaya-apung')) return false;
  const { ctx } = pentas.konteks;
  const { now } = pentas.keadaan;
  const tinggi = Math.round(letak.tinggi);
  const skala = (tinggi / TINGGI_ACUAN) * letak.sk;
  const x = Math.min(letak.x, LEBAR - 200 * skala);
  const kaki = letak.y - 6 * skala;
  // Neither branch undoes its transform here, so the caller must have saved the context.
  if (lawanSplashPacu3(pentas, kartu) === 'maju5') {
    ctx.translate(x, kaki - (60 + 12 * Math.sin(3 * now)) * jepitSatu(kartu.t / 0.4));
    ctx.rotate(-0.07 + 0.03 * Math.sin(2.2 * now));
  } else {
    // In a duel the other picture brings the water.
    if (!kartu.duel) gambarAirPotongPacu3(ctx, kaki - 10, now);
    ctx.translate(x, kaki);
  }
  // Only `letak.sk` is applied, because the sticker is already made for `tinggi`; the numbers and
  // the dancer are in layout units and need the full `skala`.
  taruhLomba(ctx, KAKI.x * skala, KAKI.y * skala, letak.sk);
  gambarStikerLomba(ctx, stikerBarisanBuayaPacu3(tinggi, kartu.emas));
  ctx.restore();
  gambarHitungan(ctx, kartu.t, skala);
  gambarPenariMeloncat(ctx, kartu.t, skala);
  return true;
}

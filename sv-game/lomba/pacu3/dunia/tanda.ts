/*
 * Puts the distance markers and the lanes' buoys on the water for one frame. Both kinds turn
 * metres into pixels with the depth factor of their own y, so that they pass as fast as the water
 * around them. The place goes into a pose object that is made once and overwritten for the next
 * sign, so whoever draws it must read it at once and not keep it. `gambarTandaJarakPacu3` then
 * takes the picture if there is one, or else draws the sign from paths.
 */
import { modulo } from '../../../runtime/kanvas/easing';
import { jalurGaris } from '../../../runtime/kanvas/jalur';
import { PANJANG } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import { ingat } from '../../mesin/hud/teks';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  isiGarisLomba,
  type OpsiTeksLomba,
  tulisTeksLomba,
} from '../../mesin/kanvas';
import { LEBAR_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import { xHidungPacu3 } from '../jalur/pose';
import { PALET_PACU3 as PALET, WARNA_TIM_PACU3 } from '../palet';
import type { PentasPacu3 } from '../pentas';
import { gambarSeniPacu3, type PoseTandaJarak } from '../seni/daftar';
import {
  MUNDUR_KAMERA_PACU3,
  PIKSEL_PER_METER_PACU3,
  SKALA_JALUR_PACU3,
  Y_PELAMPUNG_PACU3,
  Y_PENANDA_PACU3,
} from '../tetapan';
import { faktorKedalamanPacu3, meterDiHidung } from './geser';

// What passes on the water: the distance markers and the lanes' buoys.

/** Metres from one to the next. */
const JARAK = { penanda: 100, pelampung: 5 };
export const JARI_PELAMPUNG_PACU3 = 5;
export const TULISAN_PENANDA_PACU3 = {
  warna: '#6B3F2A',
  opsi: { huruf: 'teks', tebal: 0, bayang: false } satisfies OpsiTeksLomba,
};

export function gambarTandaJarakPacu3(ctx: Ctx, pose: PoseTandaJarak) {
  // A true result means that the picture has been drawn, and the paths below would cover it.
  if (gambarSeniPacu3('hias', ctx, pose)) return;
  const { jenis, x, y, teks = '', tim = 'maju', r = JARI_PELAMPUNG_PACU3 } = pose;
  if (jenis === 'penanda') {
    // The post's foot is at y, on its ring of foam; the board spans y - 52 to y - 30 and hides the
    // post's top.
    gambarElipsLomba(ctx, x, y, 8, 2.5, 'rgba(255,255,255,.5)');
    gambarPelatLomba(ctx, x - 2, y - 34, 4, 34, 0, '#7A4F2A', 0);
    gambarPelatLomba(ctx, x - 26, y - 52, 52, 22, 5, PALET.krem, 2.5);
    tulisTeksLomba(ctx, teks, x, y - 41, 13, TULISAN_PENANDA_PACU3.warna, TULISAN_PENANDA_PACU3.opsi);
    return;
  }
  // The float sits mostly above the waterline y: with r 5 it reaches from y - 7 to y + 1.
  gambarElipsLomba(ctx, x, y - 0.6 * r, r, 0.8 * r, WARNA_TIM_PACU3[tim].utama, 1.5);
  gambarElipsLomba(ctx, x - 0.3 * r, y - 0.9 * r, 0.3 * r, 0.22 * r, 'rgba(255,255,255,.7)');
}

const penanda: PoseTandaJarak = { jenis: 'penanda', x: 0, y: Y_PENANDA_PACU3 };
const teksPenanda = ingat((meter: number) => `${meter} m`);
/** A marker shows while its post is no further than this beyond the stage. */
const TEPI_PENANDA = 30 + MUNDUR_KAMERA_PACU3.tepi;

/** The marker of the distance that the race has reached stands at the host's nose. */
export function gambarPenandaPacu3(pentas: PentasPacu3) {
  const hidung = xHidungPacu3(pentas, 'maju');
  const semeter = PIKSEL_PER_METER_PACU3 * faktorKedalamanPacu3(Y_PENANDA_PACU3);
  // Starts at 100 m and stops short of `PANJANG`, so neither the start nor the finish gets a
  // marker here.
  for (let meter = JARAK.penanda; meter < PANJANG; meter += JARAK.penanda) {
    penanda.x = hidung + (meter - meterDiHidung(pentas.keadaan)) * semeter;
    if (penanda.x < -TEPI_PENANDA || penanda.x > LEBAR_PANGGUNG_LOMBA + TEPI_PENANDA) continue;
    penanda.teks = teksPenanda(meter);
    gambarTandaJarakPacu3(pentas.konteks.ctx, penanda);
  }
}

const pelampung: PoseTandaJarak = { jenis: 'pelampung', x: 0, y: 0 };

export function gambarPelampungJalurPacu3({ keadaan: { rata, now }, konteks: { ctx } }: PentasPacu3, tim: Tim) {
  const y = Y_PELAMPUNG_PACU3[tim];
  const skala = SKALA_JALUR_PACU3[tim];
  const semeter = PIKSEL_PER_METER_PACU3 * faktorKedalamanPacu3(y);
  const sela = JARAK.pelampung * semeter;
  const { tepi } = MUNDUR_KAMERA_PACU3;
  jalurGaris(ctx, -tepi, y - 2 * skala, LEBAR_PANGGUNG_LOMBA + tepi, y - 2 * skala);
  isiGarisLomba(ctx, null, 1.5 * skala, PALET.riak);
  pelampung.tim = tim;
  pelampung.r = JARI_PELAMPUNG_PACU3 * skala;
  // The row starts more than a gap to the left and slides with `rata`. With a gap of 50 and 120
  // pixels travelled it starts at -70; at 130 it starts at -80. At 150 it is back at -50, which
  // goes unseen, since the buoys are alike and one gap apart.
  for (let x = -modulo(rata * semeter, sela) - sela; x < LEBAR_PANGGUNG_LOMBA + tepi; x += sela) {
    pelampung.x = x;
    // The x in the phase keeps neighbouring buoys from bobbing in step.
    pelampung.y = y + 1.2 * Math.sin(2 * now + 0.05 * x);
    gambarTandaJarakPacu3(ctx, pelampung);
  }
}

/*
 * Shows the tiger at the bow, first pushing and then dancing. While he pushes, perbarui turns the
 * age and the remaining stream into rec.data.maju, and geserJalur turns that into the boat's
 * shift. The epilogue uses the same geserJalur but leaves the value alone, which is why the boat
 * keeps its place. The steps in the update and the pictures in the drawing both come from the age
 * and SELA_LANGKAH, so splash and paw change together.
 */
import { EASING } from '../../../../runtime/kanvas/easing';
import { campur } from '../../../../shared/kurva';
import { buihPacu3, cipratAirPacu3 } from '../../dunia/semburan';
import { reaksiPenariPacu3 } from '../../jalur/kait';
import type { AksiTempel } from '../../keadaan';
import { PALET_PACU3 } from '../../palet';
import { gambarBingkaiAksiDiPacu3, titikBingkaiAksiPacu3 } from '../bingkai';
import { menurutGandaPacu3, sisaArusAksiPacu3, titikKepalaPenariPacu3 } from '../konteks';
import { gambarSplashHarimauPacu3 } from '../splash/gambar';
import { gambarBuihPotong, gambarLencanaKaliPacu3, potongDiAir, teriakAksiPacu3, Y_AIR } from '../tanda';
import type { EntriAnimasiAksi, KonteksAksi, KonteksJalur } from '../tipe';
import { busur, ganjil, ketukanBaruPacu3, sekaliPadaPacu3, tahapAksi } from '../waktu';

// The tiger sets his paws on the bow and walks the boat backwards. Then he dances the zapin, and leaves.

const JANGKAR = 'ukiranLuan';
const Y_POTONG = Y_AIR + 26;
const SELA_LANGKAH = 0.45;
/** Seconds of a dance step, of the dance, and of his walk off the stage. */
const ZAPIN = { sela: 0.3, lama: 1.4, pergi: 0.6 };

const tempat = { x: 0, y: 0, skala: 1 };

/** He stands so that his paw lies on the carving. */
function tempatDari(k: KonteksJalur, bingkai: `harimau-dorong-${'a' | 'b'}`) {
  const luan = k.jangkar(JANGKAR);
  // Looked up for the picture in use, so the paw stays on the carving when the two alternate.
  const tapak = titikBingkaiAksiPacu3(bingkai, 'tapak');
  tempat.skala = menurutGandaPacu3(k, 0.9, 0.55);
  tempat.x = luan.x - tempat.skala * tapak.x;
  tempat.y = luan.y - tempat.skala * tapak.y;
  return tempat;
}

/** The boat gives way as his streams pay out, and stays there through his dance. */
const geserJalur = ({ data }: AksiTempel) => campur(-100, -150, data.maju);

function perbarui(rec: AksiTempel, k: KonteksAksi) {
  const sisa = sisaArusAksiPacu3(rec, k);
  // The share of the push that is done: at age 3 with 1 second left it is 0.75, which puts the
  // boat at -137.5. The test also avoids dividing 0 by 0 at the start.
  rec.data.maju = sisa > 0 ? k.umur / (k.umur + sisa) : 1;
  const langkah = ketukanBaruPacu3(rec, k, SELA_LANGKAH);
  if (langkah < 0) return;
  const { x } = k.jangkar('dasarLuan');
  cipratAirPacu3(k.pentas, x + 60, 680, Math.round(3 * k.q) + 1, 0.7, 0.5);
  if (langkah > 0 && !ganjil(langkah)) buihPacu3(k.pentas, x + 8, 674, 2, 1, 1.4);
}

function gambar(rec: AksiTempel, k: KonteksAksi) {
  const merapat = ganjil(k.umur / SELA_LANGKAH);
  const bingkai = merapat ? 'harimau-dorong-b' : 'harimau-dorong-a';
  const { x, y, skala } = tempatDari(k, bingkai);
  // He comes in from 220 to the right as k.u grows. The badge uses the plain x and does not slide
  // with him.
  const xKini = x + 220 * (1 - EASING.outCubic(k.u));
  k.ctx.save();
  potongDiAir(k.ctx, Y_POTONG);
  gambarBingkaiAksiDiPacu3(k, bingkai, null, xKini, y + (merapat ? 2 : 0), skala);
  // The cut has to end here, before the foam that is laid over its edge.
  k.ctx.restore();
  // With the bow pressed down he stands deeper than the foam of his picture.
  if (y > Y_POTONG + 4) gambarBuihPotong(k, xKini - 44 * skala, xKini + (merapat ? 44 : 76) * skala, Y_POTONG);
  gambarLencanaKaliPacu3(rec, k, x + 20, y - 310 * skala);
}

function perbaruiZapin(rec: AksiTempel, k: KonteksAksi) {
  if (sekaliPadaPacu3(rec, k, 'zapin', 0.05)) {
    const { x, y } = titikKepalaPenariPacu3(k);
    teriakAksiPacu3(k, x + 40, y - 30, 'ZAPIN!', PALET_PACU3.emasTerang, 40);
  }
  const langkah = ketukanBaruPacu3(rec, k, ZAPIN.sela);
  // Steps fall at 0, 0.3 and so on up to 1.2; from 1.4 he walks off and the dancer gets no more. A
  // step lasts 0.32, a little over the interval, so no gap opens before the next.
  if (langkah < 0 || k.umur >= ZAPIN.lama || k.pentas.keadaan.adu.on) return;
  reaksiPenariPacu3(k.pentas, ganjil(langkah) ? 'zapin-2' : 'zapin-1', 0.32);
}

function gambarZapin(_: AksiTempel, k: KonteksAksi) {
  const umur = Math.min(k.umur, ZAPIN.lama + ZAPIN.pergi);
  const pergi = tahapAksi(umur, ZAPIN.lama, ZAPIN.pergi);
  const x = k.jangkar(JANGKAR).x + 150 + 160 * pergi;
  // busur turns negative in every second step, so the absolute value makes each one a hop upwards.
  const y = 702 - 6 * Math.abs(busur(umur / ZAPIN.sela));
  // The cut rides with y, so a hop does not bare more of his picture.
  potongDiAir(k.ctx, y + 14);
  k.ctx.globalAlpha = (1 - k.keluar) * (1 - 0.8 * pergi) * tahapAksi(umur, 0, 0.15);
  gambarBingkaiAksiDiPacu3(k, 'harimau-zapin', null, x, y, 0.82, ganjil(umur / ZAPIN.sela) ? -0.05 : 0.05);
}

export const HARIMAU: EntriAnimasiAksi = {
  jangkar: JANGKAR,
  lapis: 'depan',
  kena: 'lpAum',
  ukuran: 136,
  geser: [6, 30],
  angguk: -6,
  reaksi: 'stop',
  seru: 'AUMM!',
  goyang: 0.6,
  kilat: [0.45, '#D8ECFF'],
  geserJalur,
  perbarui,
  gambar,
  proyektil(k, maju) {
    const { x, y, skala } = tempatDari(k, 'harimau-dorong-a');
    const masuk = EASING.outCubic(maju);
    gambarBingkaiAksiDiPacu3(
      k,
      'harimau-dorong-a',
      null,
      campur(980, x + 30, masuk),
      y + 10 - 40 * busur(masuk),
      skala,
    );
  },
  epilog: { dur: ZAPIN.lama + ZAPIN.pergi, geserJalur, perbarui: perbaruiZapin, gambar: gambarZapin },
  splash: gambarSplashHarimauPacu3,
};

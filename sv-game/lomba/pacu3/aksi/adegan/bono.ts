import { ingat } from '../../../../runtime/kanvas/hafalan';
import { type Ctx, gambarElipsLomba, gradienTetapLomba, isiGarisLomba } from '../../../mesin/kanvas';
import { bunyiLomba, EASING_LOMBA, lerpLomba, type Titik } from '../../../mesin/pentas';
import { buihPacu3 } from '../../dunia/semburan';
import { gerakPenariPacu3, lonjakJalurPacu3, poseAksiPendayungPacu3, reaksiPenariPacu3 } from '../../jalur/kait';
import type { AksiTempel } from '../../keadaan';
import { PALET_PACU3 as PALET } from '../../palet';
import { gambarBingkaiAksiDiPacu3 } from '../bingkai';
import { gambarLencanaKaliPacu3, teriakAksiPacu3, Y_AIR } from '../tanda';
import type { EntriAnimasiAksi, KonteksAksi, KonteksJalur } from '../tipe';
import { ketukanBaruPacu3, sekaliPadaPacu3, tahapAksi, tiapSelaPacu3 } from '../waktu';

// The Bono, the river's friendly tidal bore, rises behind the stern and carries the boat on its slope.

const Y_DASAR = 688;
const LAMA_NAIK = 0.75;
const AYUH = { mulai: 0.9, sela: 2.4, lama: 0.7 };
const SKALA_WAJAH = 0.78;
const LAMA_SELANCAR = 0.6;

const puncak: Titik = { x: 0, y: 0 };

/** The crest of the wave that has risen by the share `naik`. */
function puncakDari({ jalur, t }: KonteksJalur, naik: number): Readonly<Titik> {
  puncak.x = jalur.x - 318;
  puncak.y = lerpLomba(Y_DASAR, Math.min(jalur.y - 112, 513), naik) + 3 * naik * Math.sin(1.6 * t);
  return puncak;
}

/** By the crest's height in steps of eight, so that a frame makes none. */
const gradienDari = ingat((yPuncak: number) =>
  gradienTetapLomba(0, yPuncak - 20, 0, Y_DASAR + 40, ['#BFF6EE', '#62D6C8', PALET.air]),
);

/** The back of the wave, and its lip curling over. */
function jalurPunggung(ctx: Ctx, { x, y }: Titik, naik: number) {
  ctx.beginPath();
  ctx.moveTo(Math.min(-60, x - 170), Y_DASAR + 8);
  ctx.bezierCurveTo(x - 140, lerpLomba(Y_DASAR, y, 0.5), x - 110, y, x, y);
  ctx.bezierCurveTo(x + 34, y, x + 62, y + 8 * naik, x + 58, y + 26 * naik);
  ctx.quadraticCurveTo(x + 48, y + 18 * naik, x + 38, y + 28 * naik);
}

function gambarOmbakBonoPacu3(k: KonteksAksi, naik: number) {
  if (naik <= 0.01) return;
  const { ctx, jalur, t } = k;
  const { x, y } = puncakDari(k, naik);
  const yLunas = lerpLomba(Y_DASAR, jalur.y + 4, naik);
  jalurPunggung(ctx, puncak, naik);
  ctx.bezierCurveTo(x + 20, lerpLomba(y, yLunas, 0.9), x + 70, yLunas, jalur.x + 60, yLunas);
  ctx.bezierCurveTo(jalur.x + 300, yLunas, 700, lerpLomba(yLunas, Y_DASAR, 0.3), 780, Y_DASAR);
  ctx.lineTo(780, Y_DASAR + 60);
  ctx.lineTo(-60, Y_DASAR + 60);
  isiGarisLomba(ctx, gradienDari(8 * Math.round(y / 8))(ctx), 0);
  jalurPunggung(ctx, puncak, naik);
  isiGarisLomba(ctx, null, 5);
  ctx.beginPath();
  ctx.moveTo(x - 92, y + 50 * naik);
  ctx.bezierCurveTo(x - 64, y + 8, x - 10, y + 3, x + 44, y + 13 * naik);
  isiGarisLomba(ctx, null, 9, PALET.putih);
  for (let i = 0; i < 6; i++) {
    const dx = 22 * i - 70;
    const turun = (naik * dx ** 2) / 260;
    gambarElipsLomba(ctx, x + dx, y + turun + 2 * Math.sin(5 * t + 1.3 * i), 7 + 2 * (i % 3), 5, PALET.putih);
  }
}

function gambarWajah(k: KonteksAksi, naik: number, teriak: boolean) {
  const { x, y } = puncakDari(k, naik);
  const putar = -0.06 + 0.03 * Math.sin(1.6 * k.t);
  gambarBingkaiAksiDiPacu3(
    k,
    teriak ? 'bono-wajah-b' : 'bono-wajah-a',
    null,
    x - 34,
    y + 78,
    SKALA_WAJAH * naik,
    putar,
  );
}

function gambar(rec: AksiTempel, k: KonteksAksi) {
  const { umur, t } = k;
  const naik = EASING_LOMBA.outCubic(tahapAksi(umur, 0, LAMA_NAIK));
  const skala = SKALA_WAJAH * naik;
  gambarOmbakBonoPacu3(k, naik);
  const { x, y } = puncakDari(k, naik);
  if (skala > 0.05) {
    gambarWajah(k, naik, umur < 1.3 || (umur - AYUH.mulai) % AYUH.sela < AYUH.lama);
    const putar = -0.12 + 0.04 * Math.sin(2.2 * t);
    gambarBingkaiAksiDiPacu3(k, 'bono-ikat', 'simpul', x - 34 - 62 * skala, y + 78 - 70 * skala, 1.1 * skala, putar);
  }
  gambarLencanaKaliPacu3(rec, k, x + 20, y - 40);
}

function berselancar({ pentas, t }: KonteksAksi) {
  const ayunan = { dx: 0, putar: 0 };
  reaksiPenariPacu3(pentas, 'selancar', LAMA_SELANCAR);
  gerakPenariPacu3(pentas, LAMA_SELANCAR, (maju) => {
    const ayun = Math.sin(2.4 * (t + LAMA_SELANCAR * maju));
    ayunan.dx = 4 * ayun;
    ayunan.putar = 0.07 * ayun;
    return ayunan;
  });
}

function bersorak(rec: AksiTempel, k: KonteksAksi) {
  const { pentas, jalur } = k;
  if (sekaliPadaPacu3(rec, k, 'bono', 0.7)) {
    const { x, y } = puncakDari(k, 1);
    teriakAksiPacu3(k, x + 150, y - 60, 'BONO!', PALET.emasTerang, 70);
    bunyiLomba(pentas, 'lpKompang', { kuat: 1 });
    lonjakJalurPacu3(pentas, 1);
  }
  const sorakan = ketukanBaruPacu3(rec, k, AYUH.sela, AYUH.mulai);
  if (sorakan < 0) return;
  poseAksiPendayungPacu3(pentas, 'sorak', 0.9);
  teriakAksiPacu3(k, jalur.x + 40, jalur.y - 120, 'AYUH!', PALET.emasTerang, 46);
  if (sorakan === 0) bunyiLomba(pentas, 'lpSorak', { kuat: 0.8 });
}

function perbarui(rec: AksiTempel, k: KonteksAksi) {
  const { pentas, umur } = k;
  bersorak(rec, k);
  if (umur > 0.5 && !pentas.keadaan.adu.on && tiapSelaPacu3(rec, k, 'selancar', 0.5)) berselancar(k);
  if (tiapSelaPacu3(rec, k, 'puncak', 0.1)) {
    const { x, y } = puncakDari(k, tahapAksi(umur, 0, LAMA_NAIK));
    buihPacu3(pentas, x + 50, y + 8, 1, 1, 1.3 * k.q + 0.4);
  }
  if (umur > LAMA_NAIK && tiapSelaPacu3(rec, k, 'luan', 0.12)) {
    const { x, y } = k.jangkar('dasarLuan');
    buihPacu3(pentas, x + 20, Math.max(y, Y_AIR) + 10, 1, 1, 1.6);
  }
}

function gambarSurut(_: AksiTempel, k: KonteksAksi) {
  const surut = tahapAksi(k.umur, 0, 1);
  const naik = 1 - EASING_LOMBA.inCubic(surut);
  k.ctx.globalAlpha = 1 - k.keluar;
  gambarOmbakBonoPacu3(k, naik);
  k.ctx.globalAlpha = 1 - surut;
  gambarWajah(k, naik, false);
}

export const BONO: EntriAnimasiAksi = {
  jangkar: 'buritanTempel',
  lapis: 'belakang',
  kena: 'lpBono',
  ukuran: 136,
  geser: [16, 40],
  angkat: 80,
  kilat: [0.35, '#E8FFF8'],
  geserJalur: () => 70,
  perbarui,
  gambar,
  epilog: { dur: 1, gambar: gambarSurut },
};

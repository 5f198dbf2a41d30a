/*
 * Draws the net from the throw to the spill. proyektil and gambar both go through gambarBertali,
 * so the rope follows the net in flight and when caught. The epilogue leaves the rope out and lets
 * net, fish and sandal fall, while perbaruiLepas times sounds and a splash to them. The net hangs
 * on the ukiranLuan anchor, read afresh in each call, and so follows the bow. letak and pangkal
 * are reused records for the net's pose and the rope's end, filled again for each drawing.
 */
import { EASING } from '../../../../runtime/kanvas/easing';
import { jalurLengkung } from '../../../../runtime/kanvas/jalur';
import { campur } from '../../../../shared/kurva';
import { tanpaJatahPartikelLomba } from '../../../mesin/efek';
import { goresBatangLomba } from '../../../mesin/kanvas';
import { bunyiLomba } from '../../../mesin/pentas';
import { cipratAirPacu3, percikBesarPacu3 } from '../../dunia/semburan';
import { reaksiPenariPacu3 } from '../../jalur/kait';
import { type LetakJalur, poseJalurBaru, titikPadaPosePacu3 } from '../../jalur/pose';
import type { AksiTempel } from '../../keadaan';
import { gambarBingkaiAksiDiPacu3, titikBingkaiAksiPacu3 } from '../bingkai';
import { jumlahArusAksiPacu3, titikKepalaPenariPacu3 } from '../konteks';
import { gambarLencanaKaliPacu3, potongDiAir, Y_AIR } from '../tanda';
import type { EntriAnimasiAksi, KonteksAksi, KonteksJalur } from '../tipe';
import { busur, sekaliPadaPacu3, tahapAksi, tiapSelaPacu3 } from '../waktu';

// A fisherman's net catches on the bow and drags it back. When it drops, the catch spills.

const JANGKAR = 'ukiranLuan';
/** He stands beyond the edge of the stage. */
const NELAYAN = { x: 760, y: 498 };
const LAMA_JATUH = 0.5;
/** The ages at which the golden fish lands on the dancer's head, leaves it, and is gone. */
const IKAN_EMAS = { hinggap: 0.35, pergi: 1.15, hilang: 1.4 };

const letak = poseJalurBaru();
const pangkal = poseJalurBaru();

function aturLetak(x: number, y: number, rot: number): LetakJalur {
  letak.x = x;
  letak.y = y;
  letak.rot = rot;
  return letak;
}

/** A net at its pivot, on the rope that runs from it to the fisherman. */
function gambarBertali(k: KonteksJalur, bingkai: 'jala' | 'jala-nyangkut', jala: LetakJalur, skala: number) {
  const tali = titikBingkaiAksiPacu3(bingkai, 'tali');
  // Maps the knot through the net's own pose, so that the end of the rope turns and scales with
  // it.
  const { x, y } = titikPadaPosePacu3(jala, skala * tali.x, skala * tali.y, pangkal);
  const getar = bingkai === 'jala' ? 0 : 2 * Math.sin(30 * k.t);
  // The control point lies 18 below the lower of the two ends, before the tremble is added: a net
  // at y 560 puts it at 578, one at 450 puts it at 516.
  jalurLengkung(k.ctx, x, y, (x + NELAYAN.x) / 2, Math.max(y, NELAYAN.y) + 18 + getar, NELAYAN.x, NELAYAN.y);
  goresBatangLomba(k.ctx, '#C9A26B', 3, 1.5);
  gambarBingkaiAksiDiPacu3(k, bingkai, null, jala.x, jala.y, skala, jala.rot);
}

function gambar(rec: AksiTempel, k: KonteksAksi) {
  const { x, y, rot } = k.jangkar(JANGKAR);
  const putar = rot + 0.05 * Math.sin(3.2 * k.t);
  const muncul = EASING.outBack(tahapAksi(k.umur, 0, 0.25));
  // From two streams on, a second, smaller net hangs at the nose. It is drawn first and so lies
  // behind the main one.
  if (jumlahArusAksiPacu3(rec, k) >= 2) {
    const hidung = k.jangkar('hidung');
    gambarBingkaiAksiDiPacu3(k, 'jala-nyangkut', 'kait', hidung.x, hidung.y, 0.82 * muncul, 0.6 * putar + 0.12);
  }
  gambarBertali(k, 'jala-nyangkut', aturLetak(x, y, putar), muncul);
  gambarLencanaKaliPacu3(rec, k, x + 40, y - 30);
}

function gambarTumpahan(k: KonteksAksi, bingkai: 'ikan-a' | 'sandal', maju: number, dx: number, putar: number) {
  if (maju <= 0 || maju >= 1) return;
  const { x, y } = k.jangkar(JANGKAR);
  // Starts 40 below the anchor and at maju 1 comes to Y_AIR + 10, because the y terms cancel. The
  // catch therefore reaches the water however high the bow is.
  const jatuh = 40 - 40 * busur(maju) + maju ** 2 * (Y_AIR - y - 30);
  gambarBingkaiAksiDiPacu3(k, bingkai, null, x + dx, y + jatuh, 1, putar * maju);
}

function gambarIkanEmas(k: KonteksAksi) {
  const { umur } = k;
  const luan = k.jangkar(JANGKAR);
  const { x, y } = titikKepalaPenariPacu3(k);
  if (umur < IKAN_EMAS.hinggap) {
    // Both ends of the flight are read in each frame, so the fish still lands on her head if the
    // boat or the dancer moves meanwhile.
    const maju = umur / IKAN_EMAS.hinggap;
    const tinggi = campur(luan.y + 30, y, maju) - 60 * busur(maju);
    gambarBingkaiAksiDiPacu3(k, 'ikan-b', null, campur(luan.x, x, maju), tinggi, 1, 6 * maju);
  } else if (umur < IKAN_EMAS.pergi) {
    gambarBingkaiAksiDiPacu3(
      k,
      'ikan-b',
      null,
      x,
      y - 3 * Math.abs(Math.sin(14 * umur)),
      1,
      0.25 * Math.sin(18 * umur),
    );
  } else {
    const maju = tahapAksi(umur, IKAN_EMAS.pergi, IKAN_EMAS.hilang - IKAN_EMAS.pergi);
    k.ctx.globalAlpha = 1 - maju;
    gambarBingkaiAksiDiPacu3(k, 'ikan-b', null, x + 50 * maju, y - 40 * busur(maju) + 90 * maju ** 2, 1, 4 * maju);
  }
}

function gambarLepas(_: AksiTempel, k: KonteksAksi) {
  const { ctx, umur } = k;
  const { x, y } = k.jangkar(JANGKAR);
  const jatuh = tahapAksi(umur, 0, LAMA_JATUH);
  if (jatuh < 1) {
    // Confines the cut at the water and the fading to the net, so that the spilled catch is drawn
    // without either.
    ctx.save();
    potongDiAir(ctx, Y_AIR + 8);
    ctx.globalAlpha = 1 - jatuh;
    gambarBingkaiAksiDiPacu3(k, 'jala-nyangkut', 'kait', x + 14 * jatuh, y + 90 * jatuh ** 2, 1, 0.3 * jatuh);
    ctx.restore();
  }
  const ikan = tahapAksi(umur, 0.05, LAMA_JATUH);
  const sandal = tahapAksi(umur, 0.12, LAMA_JATUH);
  gambarTumpahan(k, 'ikan-a', ikan, 10 + 70 * ikan, 5);
  gambarTumpahan(k, 'sandal', sandal, 40 * sandal - 6, -6);
  // Comes last because its final phase lowers the alpha without restoring it.
  gambarIkanEmas(k);
}

function perbaruiLepas(rec: AksiTempel, k: KonteksAksi) {
  const { pentas, q } = k;
  // Has to come before the early return below, which leaves the method in all updates but the one
  // of the splash.
  if (sekaliPadaPacu3(rec, k, 'hinggap', IKAN_EMAS.hinggap)) {
    reaksiPenariPacu3(pentas, 'kaget', 0.9);
    bunyiLomba(pentas, 'lpBlup', { kuat: 0.7 });
  }
  if (!sekaliPadaPacu3(rec, k, 'tercebur', 0.45)) return;
  const x = k.jangkar(JANGKAR).x + 30;
  tanpaJatahPartikelLomba(pentas, () => percikBesarPacu3(pentas, x, 674, Math.round(8 * q) + 2, 0.7));
  bunyiLomba(pentas, 'lpPercik', { kuat: 0.8 });
}

export const JALA: EntriAnimasiAksi = {
  jangkar: JANGKAR,
  lapis: 'depan',
  kena: 'lpSrak',
  ukuran: 70,
  geser: [6, 30],
  reaksi: 'kaget',
  gambar,
  perbarui(rec, k) {
    // Renewed at each update, ahead of the early return, so the mark runs out by itself 0.15
    // seconds after the net lets go.
    k.pentas.keadaan.vis.macetDepan = k.t + 0.15;
    if (!tiapSelaPacu3(rec, k, 'seret', 0.22)) return;
    cipratAirPacu3(k.pentas, k.jangkar('dasarLuan').x + 20, 674, Math.round(2 * k.q) + 1, 0.6, 0.6);
  },
  proyektil(k, maju) {
    const luan = k.jangkar(JANGKAR);
    const x = campur(780, luan.x + 10, EASING.outCubic(maju));
    const y = luan.y + campur(-140, 30, maju) - 60 * busur(maju);
    gambarBertali(k, 'jala', aturLetak(x, y, -1.4 * maju), 0.7 + 0.3 * maju);
  },
  epilog: { dur: IKAN_EMAS.hilang, perbarui: perbaruiLepas, gambar: gambarLepas },
};

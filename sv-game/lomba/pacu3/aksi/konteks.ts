import { jepitSatu } from '../../../runtime/kanvas/easing';
import { ingat } from '../../../runtime/kanvas/hafalan';
import { campur } from '../../../shared/kurva';
import type { KindLomba } from '../../../shared/lomba';
import { faktorPartikelLomba, pergiTempelLomba, salinanTempelLomba } from '../../mesin/efek';
import { perPentas } from '../../mesin/pentas';
import { DETIK_LANGKAH_LOMBA } from '../../mesin/tetapan';
import { poseJalurBaru, poseJalurTuanPacu3, titikJalurTuanPacu3, titikPadaPosePacu3 } from '../jalur/pose';
import type { JangkarJalur } from '../jalur/titik';
import type { AksiTempel } from '../keadaan';
import type { PentasPacu3 } from '../pentas';
import { seniTerpasangPacu3 } from '../seni/daftar';
import type { KonteksAksi, KonteksJalur } from './tipe';

// What a scene knows of the boat and of its own streams.

const DURASI_MASUK = 0.3;
/** The top of the dancer's head from her feet, when she is drawn from paths. */
const KEPALA_PENARI = [-6, -93] as const;

const konteksDari = perPentas((pentas: PentasPacu3): KonteksAksi => {
  // A record for each anchor, so that a scene can hold several at once.
  const letakDari = ingat((_: JangkarJalur) => poseJalurBaru());
  const jangkar = (nama: JangkarJalur) => titikJalurTuanPacu3(pentas, nama, letakDari(nama));
  return {
    pentas,
    ctx: pentas.konteks.ctx,
    jalur: poseJalurBaru(),
    jangkar,
    t: 0,
    q: 1,
    umur: 0,
    u: 0,
    keluar: 0,
    n: 1,
  };
});

export function konteksJalurPacu3(pentas: PentasPacu3): KonteksJalur {
  const k = konteksDari(pentas);
  poseJalurTuanPacu3(pentas, k.jalur);
  k.t = pentas.keadaan.now;
  k.q = faktorPartikelLomba(pentas);
  return k;
}

export function konteksAksiPacu3(pentas: PentasPacu3, rec: AksiTempel): KonteksAksi {
  const { t } = konteksJalurPacu3(pentas);
  const k = konteksDari(pentas);
  k.umur = t - rec.t0;
  k.u = jepitSatu(k.umur / DURASI_MASUK);
  k.keluar = pergiTempelLomba(rec, t);
  k.n = salinanTempelLomba(rec);
  return k;
}

const kepala = poseJalurBaru();

/** Where something sits on the dancer's head. The record is reused. */
export function titikKepalaPenariPacu3(k: KonteksJalur) {
  const titik = seniTerpasangPacu3.penari?.titik(k.pentas.keadaan.penari.pose, 'kepala');
  const dek = k.jangkar('dekLuan');
  if (titik) return titikPadaPosePacu3(dek, titik[0], titik[1] + 4, kepala);
  return titikPadaPosePacu3(dek, KEPALA_PENARI[0], KEPALA_PENARI[1], kepala);
}

/** A size that moves to its second value while both teams move the boat; on the screen, when the camera steps back. */
export const menurutGandaPacu3 = ({ pentas: { keadaan } }: KonteksJalur, sendiri: number, ganda: number) =>
  campur(sendiri, ganda / Math.min(1, keadaan.cam.zoom), keadaan.vis.ganda);

const ringkasanDari = perPentas(() => ingat((_: KindLomba) => ({ now: Number.NaN, banyak: 0, sisa: 0, jumlah: 0 })));

/** A kind's unfinished streams, gone through once a step however many scenes ask. */
function ringkasArus(pentas: PentasPacu3, kind: KindLomba) {
  const { arus, now } = pentas.keadaan;
  const ringkasan = ringkasanDari(pentas)(kind);
  if (ringkasan.now === now && ringkasan.banyak === arus.length) return ringkasan;
  ringkasan.now = now;
  ringkasan.banyak = arus.length;
  ringkasan.sisa = 0;
  ringkasan.jumlah = 0;
  for (const { akey, n, k, mult } of arus) {
    if (akey !== kind || k >= n) continue;
    ringkasan.sisa = Math.max(ringkasan.sisa, (n - k) * DETIK_LANGKAH_LOMBA);
    ringkasan.jumlah += Math.max(1, mult);
  }
  return ringkasan;
}

/** Seconds for which the longest stream of the scene's kind still runs. */
export const sisaArusAksiPacu3 = (rec: AksiTempel, k: KonteksJalur) => ringkasArus(k.pentas, rec.akey).sisa;

/** The gifts in the scene's streams; during its exit, one. */
export const jumlahArusAksiPacu3 = (rec: AksiTempel, k: KonteksAksi) => ringkasArus(k.pentas, rec.akey).jumlah || k.n;

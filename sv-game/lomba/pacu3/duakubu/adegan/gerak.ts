import { DUR_KABAR_GABUNG } from '../../../../runtime/kanvas/dua-kubu';
import { dekati } from '../../../../runtime/kanvas/easing';
import { DAFTAR_TIM, type Tim } from '../../../../shared/tim';
import type { PeristiwaDuaKubu } from '../../../dua-kubu/inti';
import { sedangJeda } from '../../../dua-kubu/inti/keadaan';
import { titikJalur } from '../../jalur/titik';
import { KAKI_GAPURA_PACU3 } from '../../tetapan';
import { type KonteksDuaKubuPacu3 as Konteks, X_PERAHU } from '../konteks';
import { LAJUR_DUAKUBU_PACU3 as LAJUR, SKALA_PERAHU } from '../lajur';
import { potongNamaDuaKubuPacu3 } from '../teks';

// What the scene keeps up to date in each step.

const GIFT_RAMAI = 100;
/** Seconds over which the rate of gifts is smoothed. */
const HALUS_RAMAI = 0.5;
const MAKS_KABAR = 2;
const JEDA_KABAR_RAMAI = 0.6;

/** The boats show who leads, but no lead takes one off the stage. */
const xSasaranPerahuDuaKubuPacu3 = (tim: Tim, gap: number): number =>
  X_PERAHU + (tim === 'maju' ? 105 : -105) * Math.tanh((gap || 0) / 40);

export function gerakPerahuDuaKubuPacu3({ I, S, V }: Konteks, dt: number) {
  for (const tim of DAFTAR_TIM) {
    V.x[tim] = dekati(V.x[tim], xSasaranPerahuDuaKubuPacu3(tim, S.gap), 8, dt);
    const laju = S.fase === 'lomba' && !I.ditahan(tim) ? 1.5 + Math.min(0.9, I.lajuDorong(tim) / 25) : 0.25;
    V.kayuh[tim] = (V.kayuh[tim] + laju * dt) % 1;
    V.lentur[tim] = V.adu ? dekati(V.lentur[tim], 0.6, 6, dt) : dekati(V.lentur[tim], 0, 4, dt);
  }
}

/** The bow where the lead has it, whatever holds and pushes do to the boat. */
export const xHaluanAcuan = ({ V }: Konteks, tim: Tim): number => V.x[tim] + titikJalur('hidung')[0] * SKALA_PERAHU;

/** A gate's line meets the leader's bow; when the lead changes, the gates glide there. */
export function perbaruiAcuanDuaKubuPacu3(D: Konteks, dt: number) {
  const { S, V } = D;
  const { kakiDepanY, dxPerDy } = KAKI_GAPURA_PACU3;
  const tim = S.fase !== 'siap' && V.x.mundur > V.x.maju + 0.5 ? 'mundur' : 'maju';
  const acuan = xHaluanAcuan(D, tim) + (kakiDepanY - LAJUR[tim].air) * dxPerDy;
  if (V.timAcuan && V.timAcuan !== tim) V.geserAcuan = V.xAcuan - acuan;
  V.timAcuan = tim;
  V.geserAcuan = Math.abs(V.geserAcuan) < 0.01 ? 0 : dekati(V.geserAcuan, 0, 6, dt);
  V.xAcuan = acuan + V.geserAcuan;
}

/** A clash that follows another makes its banner last longer, and does not start it anew. */
export function ambilAduDuaKubuPacu3({ A, V }: Konteks) {
  if (A.adu && A.adu !== V.aduSumber) {
    if (V.adu && A.umur(V.adu) < V.adu.dur - 0.4) V.adu.dur = A.umur(V.adu) + A.adu.dur;
    else V.adu = { ...A.adu };
    V.aduSumber = A.adu;
  }
  if (V.adu && A.umur(V.adu) > V.adu.dur) V.adu = null;
}

/** Counts the gifts; the result, called in each step, decides whether they are a flood. */
export function buatUkurRamai(D: Konteks): (dt: number) => void {
  let banyak = 0;
  D.I.on('gift', ({ n }) => {
    banyak += n;
  });
  return (dt) => {
    D.lajuGift = dekati(D.lajuGift, banyak / dt, 1 / HALUS_RAMAI, dt);
    banyak = 0;
    D.ramai = D.lajuGift > GIFT_RAMAI;
  };
}

/** Collects the joins; the result, called in each step, lets them on the screen. */
export function antreKabarDuaKubuPacu3(D: Konteks): () => void {
  const { I, S, A, kabar } = D;
  const menunggu: Extract<PeristiwaDuaKubu, { e: 'gabung' }>[] = [];
  let kabarT = -JEDA_KABAR_RAMAI;
  I.on('gabung', (gabung) => {
    if (menunggu.push(gabung) > MAKS_KABAR) menunggu.shift();
  });
  return () => {
    if (menunggu.length && !sedangJeda(S) && (!D.ramai || S.now - kabarT >= JEDA_KABAR_RAMAI)) {
      kabarT = S.now;
      for (const { tim, nama, foto, komen } of menunggu.slice(D.ramai ? -1 : 0)) {
        if (kabar.push({ tim, nama: potongNamaDuaKubuPacu3(nama, 22), foto, komen, t0: S.now }) > MAKS_KABAR)
          kabar.shift();
      }
      menunggu.length = 0;
    }
    while (kabar.length && A.umur(kabar[0]) > DUR_KABAR_GABUNG) kabar.shift();
  };
}

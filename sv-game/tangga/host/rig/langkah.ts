import { jepit } from '../../../shared/bersih/saring';
import { bunyiTangga } from '../../efek-layar';
import { PALET } from '../../gaya';
import type { Arus } from '../../inti/arus';
import type { DorongTangga } from '../../inti/tipe';
import { keadaanTangga as S } from '../../keadaan';
import { type OpsiSembur, partikelCincin, semburPartikel } from '../../partikel/sembur';
import { bingkaiBaru, DAUR_MENANG, isiBingkai, LAMA_ANGKAT } from './bingkai';
import { adaSeniHost } from './gambar';
import { LAMA_PUDAR, segarkanTitikHost } from './letak';
import { KEADAAN_PROPERTI, pilihKeadaan } from './pilih';
import { keadaanRig } from './pose-rig';
import type { KeadaanHost, PoseHost, TitikJangkarHost } from './tipe';

/** Seconds for which one lane's state holds before another lane's may follow. */
const TAHAN_PROPERTI = 0.28;
const LAMA_BERBALIK = 0.15;
const JEDA_JUNGKAL = 0.9;

/** Seconds of two footsteps; walking backward, the cycle runs the other way. */
// biome-ignore format: a table
const PERIODE_JALAN: Partial<Record<KeadaanHost, number>> = {
  jalan: 0.5, jalanSemangat: 0.5, berjuang: 0.34, menangJalan: 0.36, mundur: -0.6,
};

const KEADAAN_MENANG: ReadonlySet<KeadaanHost> = new Set(['menangAngkat', 'menangPukul', 'menang']);

// biome-ignore format: one line
const BINTANG_GONG: OpsiSembur = {
  j: 'bintang', w: [PALET.emasTerang, '#FFFFFF', PALET.emas], v0: 140, v1: 360, ay: 260, u0: 6, u1: 11,
};

// biome-ignore format: a line for each group
const poseBaru = (): PoseHost => ({
  kunci: 'diam', sejak: S.now, bingkai: bingkaiBaru(), lama: null, tPudar: -9, tAkhir: S.now,
  hadapS: 1, hadapTuju: 1, arahCalon: 1, arahT: -9, fase: 0, langkahN: 0, tutupY: 0, tutupV: 0,
  jungkalSampai: -9, jungkalDur: 0.4, jungkalT: -9, tMenang: -9, pukulN: 0, pegasB: 0,
  rigDari: null, rigNow: { tb: 0, td: 0, kb: 0, kd: 0 },
});

/** `halus` is false where there is nothing to blend from. */
function ganti(hp: PoseHost, keadaan: KeadaanHost, halus: boolean) {
  const samaRig = keadaanRig(hp.kunci) && keadaanRig(keadaan);
  const samaMenang = KEADAAN_MENANG.has(hp.kunci) && KEADAAN_MENANG.has(keadaan);
  hp.lama = halus && !samaRig && !samaMenang ? hp.bingkai : null;
  if (hp.lama) hp.bingkai = bingkaiBaru();
  hp.rigDari = halus && samaRig ? { ...hp.rigNow } : null;
  hp.kunci = keadaan;
  hp.sejak = hp.tPudar = S.now;
  if (keadaan === 'menangPukul') S.vis.sq = 0.22;
  if (keadaan !== 'menang') return;
  hp.tMenang = S.now;
  hp.pukulN = 0;
}

const masihDitahan = ({ kunci, sejak }: PoseHost, keadaan: KeadaanHost) =>
  KEADAAN_PROPERTI.has(kunci) && KEADAAN_PROPERTI.has(keadaan) && S.now - sejak < TAHAN_PROPERTI;

/** He turns once the track has kept a direction for a moment, and not at all while he glides up its middle. */
function berbalik(hp: PoseHost, dt: number) {
  if (S.vis.arah !== hp.arahCalon) {
    hp.arahCalon = S.vis.arah;
    hp.arahT = S.now;
  }
  if (dt <= 0 || (S.ekspres < 0.3 && S.now - hp.arahT >= 0.08)) hp.hadapTuju = hp.arahCalon;
  const tuju = (S.menangV.aktif && S.menangV.hadap) || hp.hadapTuju;
  const jangkau = dt > 0 ? (2 * dt) / LAMA_BERBALIK : 2;
  hp.hadapS = jepit(tuju, hp.hadapS - jangkau, hp.hadapS + jangkau);
}

function melangkah(hp: PoseHost, dt: number) {
  const periode = PERIODE_JALAN[hp.kunci];
  if (!periode) return;
  hp.fase += (2 * Math.PI * dt) / periode;
  const langkah = Math.floor((hp.fase - Math.PI / 2) / Math.PI);
  if (langkah === hp.langkahN) return;
  hp.langkahN = langkah;
  if (hp.kunci !== 'mundur') bunyiTangga('langkah', hp.kunci === 'berjuang' ? 0.5 : 0.35);
}

function ayunTutup(hp: PoseHost, dt: number) {
  hp.tutupV += (-260 * hp.tutupY - 15 * hp.tutupV) * dt;
  hp.tutupY = jepit(hp.tutupY + hp.tutupV * dt, -10, 4);
}

/** His own strikes, where the summit scene has not struck the gong. */
function pukulGong(hp: PoseHost, titik: TitikJangkarHost) {
  const pukulan = Math.floor((S.now - hp.tMenang - LAMA_ANGKAT) / DAUR_MENANG) + 1;
  if (pukulan <= hp.pukulN) return;
  hp.pukulN = pukulan;
  S.vis.sq = 0.2;
  bunyiTangga('gong', pukulan === 1 ? 1 : 0.8);
  const { x, y } = titik.tabuh ?? titik.tangan1;
  semburPartikel(x, y, false, 10, BINTANG_GONG);
  partikelCincin(x, y, false, PALET.emasTerang, 8, 70, 0.35, 6);
}

/** One tick of the host's pose, after his place is known. With `dt` 0 everything snaps. */
export function langkahPoseHost(dt: number, terkuat: Arus | null, net: number) {
  const { vis } = S;
  const lalu = vis.hp;
  // A clock that went back means a reset or a restored round.
  const hp = lalu && S.now >= lalu.tAkhir - 1e-6 ? lalu : poseBaru();
  vis.hp = hp;
  hp.tAkhir = S.now;

  const keadaan = pilihKeadaan(hp.jungkalSampai, terkuat, net);
  if (keadaan !== hp.kunci && !(dt > 0 && masihDitahan(hp, keadaan))) ganti(hp, keadaan, dt > 0 && hp === lalu);
  berbalik(hp, dt);
  if (dt > 0) {
    melangkah(hp, dt);
    ayunTutup(hp, dt);
  }
  isiBingkai(hp, S.now);
  if (S.now - hp.tPudar >= LAMA_PUDAR) hp.lama = null;

  const titik = segarkanTitikHost();
  vis.pose = hp.kunci;
  vis.tabuhSendiri = KEADAAN_MENANG.has(hp.kunci) && adaSeniHost();
  if (titik && hp.kunci === 'menang' && dt > 0 && !S.menangV.dipukul) pukulGong(hp, titik);
}

/** A push from below stretches him and lifts his lid; a heavy one from above knocks him over. */
export function reaksiKenaHost({ sisi, tier }: Pick<DorongTangga, 'sisi' | 'tier'>) {
  const { vis } = S;
  const { hp } = vis;
  if (!hp) return;
  if (sisi === 'naik') {
    vis.sq = Math.min(vis.sq, -0.12);
    hp.tutupV = Math.min(hp.tutupV, -70);
  } else if (tier >= 2 && S.rayakan <= 0 && S.now - hp.jungkalT >= JEDA_JUNGKAL) {
    hp.jungkalDur = 0.15 + 0.1 * Math.min(4, tier);
    hp.jungkalSampai = S.now + hp.jungkalDur;
    hp.jungkalT = S.now;
    vis.sq = 0.24;
  }
}

/** Pops the lid, as he jumps. */
export function letupTutup() {
  if (S.vis.hp) S.vis.hp.tutupV = -110;
}

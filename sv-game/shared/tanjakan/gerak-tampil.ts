// How the canvas views show the car's motion: which display mode holds, and where the car is drawn.
import { jepit } from '../bersih/saring';
import { dekati } from '../kurva';

/** The comfortable and the fast limit of the shown speed, m/s. */
export const LAJU_NYAMAN_BAWAAN = 100 / 3.6;
export const LAJU_LURUS_BAWAAN = 180 / 3.6;
/** Time constant of the blend into and out of the fast mode, s. */
export const TETAPAN_DIAM = 0.14;
/** The shown car never trails the real one by more, m. */
export const TERTINGGAL_MAKS = 8;
export const AMBANG_PERANG_BESAR = 150;
/** A longer jump is another road, m. */
const LOMPATAN = 5000;

/** Normal, held above the comfortable limit, fast, duel. */
export type ModeGerak = 'A' | 'A2' | 'B' | 'C';

export interface KeadaanGerak {
  mode: ModeGerak;
  /** Seconds gathered towards entering and towards leaving the fast mode. */
  tKencang: number;
  tLemah: number;
  /** Sign of the last speed that was not 0. */
  arah: number;
  /** Smoothed absolute speed, m/s. */
  vR: number;
  tertahan: boolean;
}

export interface BatasLaju {
  batas1: number;
  /** 0 switches the fast mode off. */
  batas2: number;
}

export interface MasukanGerak extends Partial<BatasLaju> {
  /** Signed, m/s. */
  laju: number;
  adu?: boolean;
  warBesar?: boolean;
  /** False outside the round's main phase. */
  aktif?: boolean;
}

export interface PosisiHalus {
  /** Shown position and speed. */
  xt?: number;
  vT: number;
  /** The real speed, smoothed, and the real position at the last call. */
  vN?: number;
  xvL?: number;
}

export const buatKeadaanGerak = (): KeadaanGerak => ({
  mode: 'A',
  tKencang: 0,
  tLemah: 0,
  arah: 0,
  vR: 0,
  tertahan: false,
});

const positif = (nilai: number | undefined, bawaan: number) =>
  nilai !== undefined && Number.isFinite(nilai) && nilai > 0 ? nilai : bawaan;

/** The two limits, kept apart and below the rules' top speed. */
export function hitungBatasLaju(
  batas1?: number,
  batas2?: number,
  maks = 0,
  keluar: BatasLaju = { batas1: 0, batas2: 0 },
): BatasLaju {
  let b1 = positif(batas1, LAJU_NYAMAN_BAWAAN);
  let b2 = batas2 === 0 ? 0 : positif(batas2, LAJU_LURUS_BAWAAN);
  if (maks > 0) {
    if (b2 >= maks) b2 = 0.9 * maks;
    b1 = Math.min(b1, 0.9 * maks);
  }
  keluar.batas1 = b2 ? Math.min(b1, 0.85 * b2) : b1;
  keluar.batas2 = b2;
  return keluar;
}

export const adalahPerangBesar = (majuM: number, mundurM: number, ambang = AMBANG_PERANG_BESAR): boolean =>
  majuM >= ambang && mundurM >= ambang;

/** Once a frame. The fast mode is sticky: a duel shows only after it has been left. */
export function perbaruiModeGerak(keadaan: KeadaanGerak, masukan: MasukanGerak, dt: number): ModeGerak {
  const { laju, adu, warBesar = false, aktif = true, batas1, batas2 } = masukan;
  const nyaman = positif(batas1, LAJU_NYAMAN_BAWAAN);
  const lurus = batas2 === 0 ? 0 : Math.max(positif(batas2, LAJU_LURUS_BAWAAN), nyaman + 5);
  keadaan.vR = dekati(keadaan.vR, Math.abs(laju), 6, dt);
  if (laju) keadaan.arah = Math.sign(laju);
  keadaan.tertahan = keadaan.vR > (keadaan.tertahan ? 0.92 : 1) * nyaman;
  const dasar = adu ? 'C' : keadaan.tertahan ? 'A2' : 'A';

  if (aktif && keadaan.mode !== 'B') {
    const kencang = lurus > 0 && (warBesar || keadaan.vR >= lurus);
    keadaan.tKencang = kencang ? keadaan.tKencang + dt : Math.max(0, keadaan.tKencang - 2 * dt);
    keadaan.mode = keadaan.tKencang >= 0.3 ? 'B' : dasar;
    keadaan.tLemah = 0;
    return keadaan.mode;
  }
  if (aktif && lurus > 0) {
    keadaan.tLemah = !warBesar && keadaan.vR < 0.8 * lurus ? keadaan.tLemah + dt : 0;
    if (keadaan.tLemah < 0.5) return 'B';
  }
  keadaan.mode = dasar;
  keadaan.tKencang = keadaan.tLemah = 0;
  return dasar;
}

/** Moves the shown car after the real one at `x`, no faster than `dasar` until it falls behind; `cepat` hurries it. */
export function haluskanPosisi<T extends PosisiHalus>(
  keadaan: T,
  x: number,
  dt: number,
  cepat = false,
  dasar = LAJU_NYAMAN_BAWAAN,
): T {
  if (keadaan.xt === undefined || Math.abs(x - keadaan.xt) > LOMPATAN) {
    keadaan.xt = keadaan.xvL = x;
    keadaan.vT = keadaan.vN = 0;
    return keadaan;
  }
  if (!(dt > 0)) return keadaan;
  const vN = dekati(keadaan.vN ?? 0, keadaan.xvL === undefined ? 0 : (x - keadaan.xvL) / dt, 10, dt);
  keadaan.vN = vN;
  keadaan.xvL = x;

  const selisih = x - keadaan.xt;
  const nyaman = positif(dasar, LAJU_NYAMAN_BAWAAN);
  const jauh = jepit((2 * Math.abs(selisih)) / TERTINGGAL_MAKS - 1, 0, 1);
  const batas = cepat ? 200 : nyaman + Math.max(0, Math.abs(vN) + 6 - nyaman) * jauh * jauh * (3 - 2 * jauh);
  let langkah = jepit(9 * selisih, -batas, batas) * dt;
  if (Math.abs(langkah) > Math.abs(selisih)) langkah = selisih;
  if (Math.abs(selisih - langkah) > TERTINGGAL_MAKS) langkah = selisih - Math.sign(selisih) * TERTINGGAL_MAKS;
  keadaan.xt += langkah;
  keadaan.vT = dekati(keadaan.vT, langkah / dt, 12, dt);
  return keadaan;
}

/** Frames of a video in a second of game time. */
export const FPS = 30;
export const DETIK_BINGKAI = 1 / FPS;

export const jumlahBingkai = (detik: number): number => Math.round(detik * FPS);

export type Jadwal = readonly (readonly [detik: number, kerja: () => unknown])[];

/** The function that does, once each and in order, what is due at a time. Times are sums of thirtieths. */
export function mainkanJadwal(jadwal: Jadwal = [], toleransi = 1e-9): (t: number) => void {
  const sisa = [...jadwal].sort(([a], [b]) => a - b);
  return (t) => {
    while (sisa.length > 0 && sisa[0][0] <= t + toleransi) sisa.shift()?.[1]();
  };
}

/** A timed script that moves a page frame by frame. */
export function buatNaskah(majuHalaman: (detik: number) => unknown) {
  let jalankan = mainkanJadwal();
  const naskah = {
    t: 0,
    lama: 0,
    mulai(jadwal: Jadwal, lama: number) {
      jalankan = mainkanJadwal(jadwal);
      Object.assign(naskah, { t: 0, lama });
    },
    kosongkan() {
      jalankan = mainkanJadwal();
    },
    /** `sela` runs between what is due and the page's step. False once the script is over. */
    maju(dt: number, sela?: () => void): boolean {
      jalankan(naskah.t);
      sela?.();
      majuHalaman(dt);
      naskah.t += dt;
      return naskah.t < naskah.lama - 1e-9;
    },
    /** Steps outside the script, for so many seconds or until `cukup` holds. */
    lewatkan(detik: number, cukup?: () => boolean) {
      for (let t = 0; t < detik - 1e-9 && !cukup?.(); t += DETIK_BINGKAI) majuHalaman(DETIK_BINGKAI);
    },
  };
  return naskah;
}

import { TOLERANSI } from '../../mesin/tetapan';

/** A flood of test gifts. `kirim` sends the one of that number, which counts on from flood to flood. */
export function buatBanjir(kirim: (nomor: number) => void) {
  let sisa = 0;
  let laju = 0;
  let jatah = 0;
  let nomor = 0;
  return {
    /** Replaces a running flood; 0 seconds end it. */
    mulai(perDetik: number, detik: number) {
      laju = perDetik;
      sisa = detik;
    },
    langkah(dt: number) {
      if (sisa <= TOLERANSI) return;
      jatah += laju * Math.min(dt, sisa);
      sisa -= dt;
      for (; jatah >= 1 - TOLERANSI; jatah--) kirim(nomor++);
    },
  };
}

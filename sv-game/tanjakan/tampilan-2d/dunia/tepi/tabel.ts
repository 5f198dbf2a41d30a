/*
 * Says which props may stand beside the road in each zone, and how often. The weights are written
 * as small records and unrolled into flat lists once, when the module loads, so an even pick from
 * a list already follows the weights without summing them. Every zone has two such lists, one for
 * each row of props, and the flag `trotoar`.
 */
import type { PerZona } from '../tabel-zona';
import type { KunciProp } from './prop';

/** A key stands in the list as often as its weight says. */
const deret = (bobot: Partial<Record<KunciProp, number>>) =>
  Object.entries(bobot).flatMap(([kunci, n]) => Array<KunciProp>(n).fill(kunci as KunciProp));

interface TepiZona {
  /** The row at the road's edge, and the smaller one behind it. */
  a: readonly KunciProp[];
  /**
   * Weighted apart from `a`, so a prop can be common in one row and rare or absent in the other.
   */
  b: readonly KunciProp[];
  trotoar: boolean;
}

/**
 * A weight counts only against the sum of its own list: in pasar, lapak fills 3 of the 17 places
 * of `a` but 1 of the 9 of `b`. Adding a prop therefore makes the others in that list rarer.
 * Weights must be whole and not negative, since they become array lengths and `Array(1.5)` throws.
 * The zone named malam is a place, and has nothing to do with the night flag that painters get.
 */
export const TEPI_ZONA: PerZona<TepiZona> = {
  kampung: {
    a: deret({
      tiangListrik: 1,
      pisang: 2,
      pagarBambu: 2,
      gerobak: 2,
      motor: 2,
      pot: 2,
      pejalan: 2,
      jemuran: 1,
      sepeda: 1,
      bambu: 2,
      rumput: 2,
      semak: 1,
    }),
    b: deret({ pohon: 2, kelapa: 2, pisang: 2, bambu: 1, semak: 2, rumput: 1 }),
    trotoar: true,
  },
  pasar: {
    a: deret({
      tiangListrik: 1,
      lapak: 3,
      gerobak: 2,
      karungTandan: 1,
      pejalan: 3,
      motor: 2,
      pot: 2,
      reklame: 1,
      payungBesar: 2,
    }),
    b: deret({ payungBesar: 2, pohon: 3, reklame: 1, umbul: 2, lapak: 1 }),
    trotoar: true,
  },
  sawit: {
    a: deret({ sawitKecil: 3, karungTandan: 2, rambu: 1, patok: 2, gubuk: 1, drum: 1, semak: 2, rumput: 2 }),
    b: deret({ sawitKecil: 4, semak: 2, rumput: 2 }),
    trotoar: false,
  },
  kebakaran: {
    a: deret({ pohonHangus: 3, api: 3, rambuBahaya: 1, patok: 1, batangRoboh: 2, semakHangus: 2 }),
    b: deret({ pohonHangus: 3, api: 2, semakHangus: 1 }),
    trotoar: false,
  },
  sawah: {
    a: deret({
      tiangListrik: 1,
      gubuk: 1,
      orangSawah: 2,
      rumpunPadi: 4,
      kelapa: 2,
      petani: 2,
      rambu: 1,
      rumput: 2,
      pisang: 1,
    }),
    b: deret({ kelapa: 3, rumpunPadi: 2, pohon: 2, pisang: 1, bambu: 1 }),
    trotoar: false,
  },
  kota: {
    a: deret({
      tiangListrik: 1,
      barikade: 1,
      lampu: 3,
      rambu: 2,
      halte: 1,
      mobil: 3,
      motor: 2,
      pejalan: 3,
      lampuLalin: 1,
      pot: 3,
      pagarHijau: 2,
      semak: 2,
    }),
    b: deret({ reklame: 3, pohon: 4, lampu: 1, umbul: 1 }),
    trotoar: true,
  },
  tambang: {
    a: deret({ barikade: 1, kerucut: 3, tumpukBatu: 3, drum: 2, rambuBahaya: 1, patok: 2, rangka: 1, rumput: 1 }),
    b: deret({ tumpukBatu: 3, rangka: 1, kerucut: 1, semakHangus: 1 }),
    trotoar: false,
  },
  rob: {
    a: deret({
      tiangListrik: 1,
      genangan: 3,
      karungPasir: 3,
      rambuBahaya: 1,
      perahuKecil: 1,
      pagarBesi: 2,
      pejalan: 1,
      lampu: 1,
      rumput: 1,
    }),
    b: deret({ pohon: 2, reklame: 1, pagarBesi: 1, kelapa: 2, semak: 1 }),
    trotoar: false,
  },
  pantai: {
    a: deret({
      payungPantai: 3,
      kelapa: 2,
      perahuKecil: 2,
      pelampung: 2,
      bollard: 2,
      pejalan: 1,
      pandan: 2,
      cemara: 1,
      aren: 1,
    }),
    b: deret({ kelapa: 2, perahuKecil: 1, payungPantai: 1, cemara: 2, aren: 1, ketapangKecil: 2 }),
    trotoar: false,
  },
  malam: {
    a: deret({
      tiangListrik: 1,
      lapakLampu: 3,
      lampuHias: 2,
      gerobak: 2,
      pejalan: 3,
      motor: 1,
      lampu: 2,
      reklame: 1,
      pot: 1,
      semak: 1,
    }),
    b: deret({ bianglala: 1, tendaMalam: 3, lampuHias: 2, umbul: 1, pohon: 2 }),
    trotoar: true,
  },
};

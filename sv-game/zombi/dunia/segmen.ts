/*
 * Works out what stands along one stretch of the road. A generator seeded with the segment's
 * number picks places for houses, palms, fence posts and rice, and each list is then sorted and
 * flattened into typed arrays that can be copied straight into instanced meshes. Houses come
 * before palms and rice, which keep clear of them. All draws share the one generator, so adding,
 * dropping or moving a single draw changes everything drawn after it in the segment.
 */
import { Color, Object3D } from 'three';
import { type Acak, buatAcak } from '../../runtime/tiga-d/kit';
import { DUA_SISI } from '../kit';
import { SEGMEN_PEMANDANGAN, TEMA_SAWAH } from './tetapan';

/** The copies of one prop in a segment, the nearest to MULAI first, as the graphics card wants them. */
export interface Barisan {
  meter: Float32Array;
  /**
   * Sixteen numbers a copy, column by column: 12, 13 and 14 of each are its x, y and z.
   */
  matriks: Float32Array;
  warna: Float32Array;
}

export type Segmen = Record<'rumah' | 'kelapa' | 'padi' | 'tiang', Barisan>;

interface Tempat {
  x: number;
  meter: number;
  y?: number;
  arah?: number;
  skala?: number;
  /** Factor on the scale, upwards only. */
  jangkung?: number;
  warna?: Color;
}

export const JARAK_PAGAR = 3.22;

const { PI } = Math;
const PUTIH = new Color();
const CAT_RUMAH = ['#9fd6c8', '#f2c6d6', '#bfd8f2', '#f3e3a6', '#c8e6a8'].map((warna) => new Color(warna));
const CAT_PADI = TEMA_SAWAH.padi.map((warna) => new Color(warna));

const undiCat = (acak: Acak, cat: Color[]) => cat[Math.floor(acak() * cat.length)];

const dekatRumah = (rumah: Tempat[], x: number, meter: number, dx: number, dMeter: number) =>
  rumah.some((satu) => Math.abs(satu.x - x) < dx && Math.abs(satu.meter - meter) < dMeter);

function bariskan(semua: Tempat[]): Barisan {
  semua.sort((a, b) => a.meter - b.meter);
  const matriks = new Float32Array(16 * semua.length);
  const cat = new Float32Array(3 * semua.length);
  const letak = new Object3D();
  // One scratch object serves all copies, so each field is set anew, or a copy would keep the last
  // one's.
  for (const [i, { x, meter, y = 0, arah = 0, skala = 1, jangkung = 1, warna = PUTIH }] of semua.entries()) {
    letak.position.set(x, y, -meter);
    letak.rotation.y = arah;
    letak.scale.set(skala, skala * jangkung, skala);
    letak.updateMatrix();
    letak.matrix.toArray(matriks, 16 * i);
    warna.toArray(cat, 3 * i);
  }
  return { meter: Float32Array.from(semua, ({ meter }) => meter), matriks, warna: cat };
}

function tanamPadi(acak: Acak, awal: number, rumput: number, rumah: Tempat[]): Tempat[] {
  const padi: Tempat[] = [];
  for (const sisi of DUA_SISI) {
    // The last row is at 0.4 + 25 * 0.78 = 19.9 m and the jitter adds at most 0.15, while the next
    // segment's rice begins at 20.25: segments joined end to end stay in rising order.
    for (let baris = awal + 0.4; baris < awal + SEGMEN_PEMANDANGAN; baris += 0.78) {
      for (let jauh = 4.3; jauh < 6 + 16 * rumput; jauh += 0.82) {
        const x = sisi * jauh + 0.3 * (acak() - 0.5);
        const meter = baris + 0.3 * (acak() - 0.5);
        if (dekatRumah(rumah, x, meter, 3.6, 3.4)) continue;
        const [skala, jangkung] = [0.8 + 0.5 * acak(), 0.9 + 0.3 * acak()];
        padi.push({ x, meter, skala, jangkung, arah: 2 * PI * acak(), warna: undiCat(acak, CAT_PADI) });
      }
    }
  }
  return padi;
}

/** What stands beside the 20 m of segment k; the same on every pass. `rumput` sets how far out the rice grows. */
export function buatSegmen(k: number, rumput: number): Segmen {
  const acak = buatAcak(k * 977 + 13);
  const awal = k * SEGMEN_PEMANDANGAN;
  const rumah: Tempat[] = [];
  const kelapa: Tempat[] = [];
  const tiang: Tempat[] = [];
  for (const sisi of DUA_SISI) {
    // The draw comes before the test on awal, so it is used up even in segment 0, which gets no
    // house.
    if (acak() < 0.32 && awal > 10) {
      // Six to fourteen metres in, so the 4 m kept free round a house end inside its own segment.
      const [x, meter] = [sisi * (10 + 5 * acak()), awal + 6 + 8 * acak()];
      rumah.push({ x, meter, arah: (-sisi * PI) / 2, warna: undiCat(acak, CAT_RUMAH) });
    }
    if (acak() < 0.6) {
      const [x, meter] = [sisi * (5.4 + 9 * acak()), awal + SEGMEN_PEMANDANGAN * acak()];
      if (!dekatRumah(rumah, x, meter, 4, 4)) {
        kelapa.push({ x, meter, skala: 0.85 + 0.35 * acak(), arah: (sisi > 0 ? PI : 0) + 0.8 * (acak() - 0.5) });
      }
    }
    for (let meter = awal; meter < awal + SEGMEN_PEMANDANGAN; meter += 1.25) {
      tiang.push({ x: sisi * JARAK_PAGAR, y: 0.45, meter });
    }
  }
  const padi = tanamPadi(acak, awal, rumput, rumah);
  return { rumah: bariskan(rumah), kelapa: bariskan(kelapa), padi: bariskan(padi), tiang: bariskan(tiang) };
}

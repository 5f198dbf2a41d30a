// Bodies modelled like clay: lumps that melt into each other, skinned by a net over their distance field.
import { Box3, BufferGeometry, Float32BufferAttribute } from 'three';
import { type Bentuk, type Cat, type V, vek, warnai } from './bentuk';

/**
 * `jarak` is negative inside the lump and positive outside. `kotak` has to enclose the lump, since
 * the net reaches only as far as these boxes and a margin.
 */
export interface Gumpal {
  jarak(x: number, y: number, z: number): number;
  kotak: Box3;
}

const panjang = (x: number, y: number, z: number) => Math.sqrt(x * x + y * y + z * z);

/**
 * The sign is exact, but with unequal radii the distance is an estimate. With radii 1, 2, 1, a
 * point 4 above the middle gives (2 - 1) * 1 = 1, though the surface is 2 away.
 */
export function telur([px, py, pz]: V, jari: number | V): Gumpal {
  const [a, b, c] = typeof jari === 'number' ? [jari, jari, jari] : jari;
  const kecil = Math.min(a, b, c);
  return {
    jarak: (x, y, z) => (panjang((x - px) / a, (y - py) / b, (z - pz) / c) - 1) * kecil,
    kotak: new Box3(vek([px - a, py - b, pz - c]), vek([px + a, py + b, pz + c])),
  };
}

/**
 * Measures from the nearest point of the segment, with the radius blended along it. The ends must
 * differ, as their squared distance is a divisor.
 */
export function lengan(dari: V, ke: V, jariDari: number, jariKe = jariDari): Gumpal {
  const [ax, ay, az] = dari;
  const [dx, dy, dz] = vek(ke).sub(vek(dari)).toArray();
  const kuadrat = dx * dx + dy * dy + dz * dz;
  return {
    jarak(x, y, z) {
      const t = Math.max(0, Math.min(1, ((x - ax) * dx + (y - ay) * dy + (z - az) * dz) / kuadrat));
      return panjang(x - ax - dx * t, y - ay - dy * t, z - az - dz * t) - jariDari - (jariKe - jariDari) * t;
    },
    kotak: new Box3().setFromPoints([vek(dari), vek(ke)]).expandByScalar(Math.max(jariDari, jariKe)),
  };
}

const SUDUT = [0, 1, 2, 3, 4, 5, 6, 7].map((k) => [k & 1, (k >> 1) & 1, k >> 2]);

/** `sel` is the width of the net's cells, `lunak` how far two lumps melt. */
export function lebur(gumpal: readonly Gumpal[], cat: Cat, { sel, lunak }: { sel: number; lunak: number }): Bentuk {
  function jarak(x: number, y: number, z: number) {
    let d = 1e9;
    for (const satu of gumpal) {
      const e = satu.jarak(x, y, z);
      // Lumps whose distances differ by `lunak` or more do not affect each other. With `lunak` 0.4
      // and both distances 0.1, h is 1 and the result 0.1 - 0.1 = 0: the surface bulges out to
      // this point.
      const h = Math.max(lunak - Math.abs(d - e), 0) / lunak;
      d = Math.min(d, e) - (h * h * lunak) / 4;
    }
    return d;
  }
  const lereng = ({ x, y, z }: { x: number; y: number; z: number }, e = sel / 4) =>
    vek([
      jarak(x + e, y, z) - jarak(x - e, y, z),
      jarak(x, y + e, z) - jarak(x, y - e, z),
      jarak(x, y, z + e) - jarak(x, y, z - e),
    ]).divideScalar(2 * e);

  // The margin leaves room for that bulge and for samples outside the body. Border samples must be
  // outside, because index steps run on from the end of one row into the next.
  const { min, max } = gumpal
    .reduce((semua, { kotak }) => semua.union(kotak), new Box3())
    .expandByScalar(lunak + 2 * sel);
  const [nx, ny, nz] = max.clone().sub(min).divideScalar(sel).ceil().toArray();
  const langkah = [1, nx, nx * ny];
  const geser = SUDUT.map(([a, b, c]) => a + b * nx + c * nx * ny);
  const tempat = (i: number, k = 0) =>
    [
      min.x + ((i % nx) + k) * sel,
      min.y + ((Math.floor(i / nx) % ny) + k) * sel,
      min.z + (Math.floor(i / (nx * ny)) + k) * sel,
    ] as const;
  const dalam = Uint8Array.from({ length: nx * ny * nz }, (_, i) => Number(jarak(...tempat(i)) < 0));
  const nomor = new Int32Array(dalam.length);
  const [posisi, normal, indeks]: number[][] = [[], [], []];
  for (let i = 0; i < dalam.length - geser[7]; i++) {
    if (geser.every((g) => dalam[i + g] === dalam[i])) continue;
    const p = vek(tempat(i, 0.5));
    // Moves the vertex along the slope towards distance 0, at most one cell each time. Distance
    // 0.2 at slope 2 moves it by 0.1.
    for (let ulang = 0; ulang < 2; ulang++) {
      const arah = lereng(p);
      p.sub(arah.multiplyScalar(jarak(p.x, p.y, p.z) / arah.lengthSq()).clampLength(0, sel));
    }
    nomor[i] = posisi.length / 3;
    posisi.push(...p.toArray());
    normal.push(...lereng(p).normalize().toArray());
    // Each edge that the surface cuts is ringed by four cells, of which this one comes last.
    for (const [sumbu, maju] of langkah.entries()) {
      if (dalam[i] === dalam[i + maju]) continue;
      const [u, v] = [langkah[(sumbu + 1) % 3], langkah[(sumbu + 2) % 3]];
      // The order of the ring flips with the side that is inside, so that the triangles face
      // outward.
      const [a, b, c, d] = (dalam[i] ? [0, u, u + v, v] : [0, v, u + v, u]).map((g) => nomor[i - g]);
      indeks.push(a, b, c, a, c, d);
    }
  }
  const bentuk = new BufferGeometry().setIndex(indeks);
  bentuk.setAttribute('position', new Float32BufferAttribute(posisi, 3));
  bentuk.setAttribute('normal', new Float32BufferAttribute(normal, 3));
  return warnai(bentuk, cat);
}

/*
 * Looks for the brightest pixel in the first half of a sky picture's rows and turns its row into a
 * sun height and its column into a yaw. `arah` keeps its heading, comes back with length 1, and
 * its old heading is taken off the yaw.
 */
import { type DataTexture, DataUtils, type Vector3 } from 'three';

/** Gives `arah` the height of the sky's sun, and returns the yaw that turns the sky until its sun stands there. */
export function matahariDariLangit(langit: DataTexture, arah: Vector3): number {
  const { width, height } = langit.image;
  const data = langit.image.data!;
  const baca = data instanceof Uint16Array ? (i: number) => DataUtils.fromHalfFloat(data[i]) : (i: number) => data[i];
  let terbaik = { terang: -1, kolom: 0, baris: 0 };
  for (let baris = 0; baris < height / 2; baris += 2) {
    for (let kolom = 0; kolom < width; kolom += 2) {
      const i = 4 * (baris * width + kolom);
      const terang = 0.2126 * baca(i) + 0.7152 * baca(i + 1) + 0.0722 * baca(i + 2);
      if (terang > terbaik.terang) terbaik = { terang, kolom, baris };
    }
  }
  const v = (terbaik.baris + 0.5) / height;
  // Row 128 of 512 in a flipped picture gives v = 0.251 and a height of 0.249π = 0.78 rad. A lower
  // sun is raised to 0.3 rad.
  const tinggi = Math.max(0.3, ((langit.flipY ? 1 - v : v) - 0.5) * Math.PI);
  const azimut = Math.atan2(arah.z, arah.x);
  arah.set(Math.cos(tinggi) * Math.cos(azimut), Math.sin(tinggi), Math.cos(tinggi) * Math.sin(azimut));
  return ((terbaik.kolom + 0.5) / width - 0.5) * 2 * Math.PI - azimut;
}

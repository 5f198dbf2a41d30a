// Skies as Radiance pictures: a gradient, a layer of clouds and one sun, which is the brightest spot.
import { Color, MathUtils, Vector3 } from 'three';
import { buatDerau } from './derau';

const { smoothstep: landai } = MathUtils;
const LEBAR = 1024;
const TINGGI = 512;

interface Langit {
  warna: readonly [cakrawala: string, tengah: string, puncak: string, tanah: string];
  awan: readonly [terang: string, teduh: string];
  /** The part of the sky under clouds. */
  mendung: number;
  /**
   * Angles are in radians. `kuat` is the strength of the disc itself, `pendar` of the glow round
   * it.
   */
  matahari: { azimut: number; tinggi: number; warna: string; kuat: number; pendar: number };
}

export const LANGIT: Readonly<Record<string, Langit>> = {
  'langit-kloppenheim': {
    warna: ['#ffd092', '#b4c4d8', '#5088cc', '#b8a684'],
    awan: ['#ffe4b0', '#e0a090'],
    mendung: 0.42,
    matahari: { azimut: -2.07, tinggi: 0.36, warna: '#ffc270', kuat: 50, pendar: 0.8 },
  },
  'langit-kloofendal': {
    warna: ['#d8ecfa', '#72b8f6', '#2c78dc', '#9cb0a4'],
    awan: ['#ffffff', '#bccce4'],
    mendung: 0.42,
    matahari: { azimut: 0.9, tinggi: 0.84, warna: '#fff4dc', kuat: 60, pendar: 0.35 },
  },
  'langit-hutan': {
    warna: ['#8ea69c', '#aebfc6', '#b4c4d2', '#48543c'],
    awan: ['#d4dce2', '#7c8c9c'],
    mendung: 0.72,
    matahari: { azimut: 0.9, tinggi: 0.9, warna: '#f2f4ec', kuat: 2.5, pendar: 0.3 },
  },
};

/** One channel of a row, run-length coded as the format has it. */
function sandiBaris(nilai: Uint8Array, keluar: number[]) {
  // Whether three equal bytes start at i. A mere pair stays among the literals, as a run would
  // save nothing.
  const sama = (i: number) => i + 2 < nilai.length && nilai[i] === nilai[i + 1] && nilai[i] === nilai[i + 2];
  for (let i = 0; i < nilai.length; ) {
    const ulang = sama(i);
    let n = 1;
    // A run grows while the byte repeats, a literal stretch until the next run begins. The limit
    // of 127 lets 128 + n fit in a byte. For 5, 5, 5, 5, 7 the output is 132, 5, then 1, 7.
    while (n < 127 && i + n < nilai.length && (ulang ? nilai[i + n] === nilai[i] : !sama(i + n))) n++;
    if (ulang) keluar.push(128 + n, nilai[i]);
    else keluar.push(n, ...nilai.subarray(i, i + n));
    i += n;
  }
}

/**
 * For each pixel `hadap` sets `arah`, then `warnaDi` reads it and returns the shared `c`. That
 * colour must be used before the next call overwrites it.
 */
export function gambarLangit({ warna, awan, mendung, matahari }: Langit): Uint8Array {
  const derau = buatDerau(17);
  const [cakrawala, tengah, puncak, tanah, terang, teduh, sinar] = [...warna, ...awan, matahari.warna].map(
    (satu) => new Color(satu),
  );
  // Azimuth 0 points along +x and a quarter turn along +z; the sun and the pixels share this rule.
  const hadap = (ke: Vector3, azimut: number, tinggi: number) =>
    ke.set(Math.cos(tinggi) * Math.cos(azimut), Math.sin(tinggi), Math.cos(tinggi) * Math.sin(azimut));
  const surya = hadap(new Vector3(), matahari.azimut, matahari.tinggi);
  const [arah, c, bantu] = [new Vector3(), new Color(), new Color()];
  // More cover lowers the threshold: 0.42 gives 0.536 and 0.72 gives about 0.4.
  const ambang = 0.5 + (0.5 - mendung) * 0.45;

  function warnaDi() {
    const { x, y, z } = arah;
    // Below the horizon it ends here, so the ground gets neither clouds nor sun.
    if (y <= 0) return c.copy(cakrawala).lerp(tanah, landai(-y, 0, 0.3));
    c.copy(cakrawala)
      .lerp(tengah, landai(y, 0, 0.3))
      .lerp(puncak, landai(y, 0.15, 0.85));
    // The clouds lie on a ceiling, so they crowd toward the horizon; the side toward the zenith is lit.
    const jauh = 0.11 / (y + 0.28);
    const tebal = derau.awan(x * jauh, z * jauh, 18);
    // Compares the thickness with a sample 4% nearer the zenith: where it thins out that way, the
    // cloud is bright.
    const cahaya = 0.62 + (tebal - derau.awan(x * jauh * 0.96, z * jauh * 0.96, 18, 18, 3)) * 3.5;
    c.lerp(
      bantu
        .copy(teduh)
        .lerp(terang, landai(cahaya, 0, 1))
        .multiplyScalar(1.1),
      landai(tebal, ambang, ambang + 0.13) * landai(y, 0.01, 0.12),
    );
    const sudut = arah.angleTo(surya);
    // The disc falls to about a third at 0.022 radians, while the two slower terms spread the
    // glow.
    const kuat =
      matahari.kuat * Math.exp(-((sudut / 0.022) ** 2)) +
      matahari.pendar * (Math.exp(-sudut * 3.5) + 2 * Math.exp(-sudut * 14));
    return c.add(bantu.copy(sinar).multiplyScalar(kuat * landai(y, 0, 0.06)));
  }

  const keluar = [...Buffer.from(`#?RADIANCE\nFORMAT=32-bit_rle_rgbe\n\n-Y ${TINGGI} +X ${LEBAR}\n`)];
  const kanal = [0, 1, 2, 3].map(() => new Uint8Array(LEBAR));
  for (let baris = 0; baris < TINGGI; baris++) {
    for (let i = 0; i < LEBAR; i++) {
      // Takes the middle of each pixel, with the top row near the zenith and azimuth 0 halfway
      // across.
      hadap(arah, ((i + 0.5) / LEBAR - 0.5) * 2 * Math.PI, (0.5 - (baris + 0.5) / TINGGI) * Math.PI);
      const { r, g, b } = warnaDi();
      // One exponent serves three channels and puts the brightest in 128 to 255. A maximum of 0.75
      // gives exponent 0 and the byte 192; 1 gives exponent 1 and 128.
      const pangkat = Math.floor(Math.log2(Math.max(r, g, b))) + 1;
      const skala = 256 / 2 ** pangkat;
      kanal[0][i] = r * skala;
      kanal[1][i] = g * skala;
      kanal[2][i] = b * skala;
      kanal[3][i] = pangkat + 128;
    }
    keluar.push(2, 2, LEBAR >> 8, LEBAR & 255);
    // Channels are coded one after another, so a full row must be gathered first. Their bytes are
    // copied out, which frees the arrays for the next row.
    for (const satu of kanal) sandiBaris(satu, keluar);
  }
  return Uint8Array.from(keluar);
}

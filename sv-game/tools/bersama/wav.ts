/**
 * Interleaves two channels of float samples into one PCM file behind a 44-byte little-endian
 * header, and measures the peak in the same pass. The size comes from `kiri`, at 4 bytes a frame,
 * so `kanan` must be at least as long or the peak turns into NaN.
 */
const KEPALA = 44;

/** A 16-bit stereo WAV file, and the largest sample in it, 0 to 1. */
export function keWav(kiri: Float32Array, kanan: Float32Array, laju: number) {
  const panjang = 4 * kiri.length;
  const wav = new Uint8Array(KEPALA + panjang);
  const isi = new DataView(wav.buffer);
  const tulis = (letak: number, teks: string) => wav.set(new TextEncoder().encode(teks), letak);
  tulis(0, 'RIFF');
  isi.setUint32(4, 36 + panjang, true);
  tulis(8, 'WAVEfmt ');
  isi.setUint32(16, 16, true);
  isi.setUint16(20, 1, true);
  isi.setUint16(22, 2, true);
  isi.setUint32(24, laju, true);
  isi.setUint32(28, 4 * laju, true);
  isi.setUint16(32, 4, true);
  isi.setUint16(34, 16, true);
  tulis(36, 'data');
  isi.setUint32(40, panjang, true);

  let puncak = 0;
  for (let i = 0; i < 2 * kiri.length; i++) {
    // Even i reads left and odd i right, at frame i >> 1: i = 5 is right sample 2. The clamp keeps
    // a loud sample from wrapping round in 16 bits.
    const sampel = Math.max(-1, Math.min(1, (i % 2 ? kanan : kiri)[i >> 1]));
    puncak = Math.max(puncak, Math.abs(sampel));
    isi.setInt16(KEPALA + 2 * i, 32_767 * sampel, true);
  }
  return { wav, puncak };
}

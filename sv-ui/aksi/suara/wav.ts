const KEPALA = 44;

/** A WAV file of one channel, 16 bits a sample. */
export function kodekanWav(sampel: Float32Array, laju: number): Uint8Array<ArrayBuffer> {
  const berkas = new DataView(new ArrayBuffer(KEPALA + sampel.length * 2));
  const tulisTeks = (di: number, teks: string) => {
    for (let i = 0; i < teks.length; i++) berkas.setUint8(di + i, teks.charCodeAt(i));
  };
  tulisTeks(0, 'RIFF');
  berkas.setUint32(4, KEPALA - 8 + sampel.length * 2, true);
  tulisTeks(8, 'WAVEfmt ');
  berkas.setUint32(16, 16, true);
  berkas.setUint16(20, 1, true);
  berkas.setUint16(22, 1, true);
  berkas.setUint32(24, laju, true);
  berkas.setUint32(28, laju * 2, true);
  berkas.setUint16(32, 2, true);
  berkas.setUint16(34, 16, true);
  tulisTeks(36, 'data');
  berkas.setUint32(40, sampel.length * 2, true);
  for (let i = 0; i < sampel.length; i++) {
    berkas.setInt16(KEPALA + i * 2, Math.round(Math.min(1, Math.max(-1, sampel[i])) * 32_767), true);
  }
  return new Uint8Array(berkas.buffer);
}

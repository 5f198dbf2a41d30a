/** A sound file of silence: 8-bit at 8 kHz. */
export function buatWav(detik: number): Buffer {
  const banyak = 8000 * detik;
  // The header's 44 bytes are all overwritten below; 128 is the middle of unsigned 8-bit samples,
  // so the rest of the fill is silence.
  const isi = Buffer.alloc(44 + banyak, 128);
  const tulis = (di: number, nilai: number, byte: number) => isi.writeUIntLE(nilai, di, byte);
  isi.write('RIFF', 0);
  tulis(4, 36 + banyak, 4);
  isi.write('WAVEfmt ', 8);
  tulis(16, 16, 4);
  tulis(20, 1, 2);
  tulis(22, 1, 2);
  tulis(24, 8000, 4);
  tulis(28, 8000, 4);
  tulis(32, 1, 2);
  tulis(34, 8, 2);
  isi.write('data', 36);
  tulis(40, banyak, 4);
  return isi;
}

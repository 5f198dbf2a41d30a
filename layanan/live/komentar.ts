import { buatPenyaringKata } from '../../sv-game/shared/saring-kata';

/** Tells which comments may be shown on the broadcast: none with a word that the streamer or the built-in list bars. */
export function buatSaringKomentar() {
  let daftar = '';
  let penyaring = buatPenyaringKata();

  return (teks: string, kata: readonly string[]) => {
    const baru = kata.join('\n');
    if (baru !== daftar) {
      daftar = baru;
      penyaring = buatPenyaringKata(kata);
    }
    return !penyaring.ada(teks);
  };
}

import type { IntiPentoldaki } from '../inti';

/** No frame stands for more ms than this. */
const BINGKAI_MAKS = 250;

/**
 * Plays each of the host's presses at its own moment, whatever the frame rate: the steps of a frame play again what has passed
 * since the last one.
 */
export function buatPemutarTekanan(
  kendali: { ambil(): readonly number[] | null },
  { S, lompat }: Pick<IntiPentoldaki, 'S' | 'lompat'>,
) {
  const antre: number[] = [];
  let bingkaiBaru = true;
  /** Page times in ms: this frame's first step, and where the next step begins. */
  let kini = performance.now();
  let jam = kini;

  return {
    /** A frame has been drawn. */
    tergambar() {
      bingkaiBaru = true;
    },
    /** Comes before each step, of `dt` seconds. */
    langkah(dt: number) {
      if (bingkaiBaru) {
        bingkaiBaru = false;
        jam = kini;
        kini = performance.now();
        const tekanan = kendali.ambil();
        if (tekanan) for (const saat of tekanan) antre.push(Math.min(saat, jam + BINGKAI_MAKS));
      }
      const akhir = jam + 1000 * dt;
      for (; antre.length > 0 && antre[0] < akhir; antre.shift()) lompat(S.now + (antre[0] - jam) / 1000);
      jam = akhir;
    },
  };
}

/** The strongest input that is still told from a stronger one; a shaper's curve itself only covers -1 to 1. */
const RENTANG = 1.6;

/** Straight up to .6, then it bends towards .98, so that no heap of sounds reaches full scale. */
function buatKurva() {
  return Float32Array.from({ length: 1025 }, (_, i) => {
    const x = (i / 512 - 1) * RENTANG;
    return Math.abs(x) < 0.6 ? x : Math.sign(x) * (0.6 + 0.38 * Math.tanh((Math.abs(x) - 0.6) / 0.38));
  });
}

/** The soft clipper between a compressor, which lets the first milliseconds of a blow through, and the output. */
export function pasangPemangkas(sumber: AudioNode): AudioNode {
  const { context } = sumber;
  const kecilkan = new GainNode(context, { gain: 1 / RENTANG });
  return sumber.connect(kecilkan).connect(new WaveShaperNode(context, { curve: buatKurva() }));
}

interface Lengkung {
  /** The strongest input that is still told from a stronger one; a shaper's curve itself only covers -1 to 1. */
  rentang: number;
  /** Straight up to here, then it bends towards `batas`. */
  lurus: number;
  batas: number;
}

/** So that no heap of sounds reaches full scale. */
const MEJA: Lengkung = { rentang: 1.6, lurus: 0.6, batas: 0.98 };
/** Leaves a single desk as it is, but for its highest peaks. */
const HALAMAN: Lengkung = { rentang: 2.6, lurus: 0.9, batas: 0.99 };

function pangkas(sumber: AudioNode, { rentang, lurus, batas }: Lengkung): AudioNode {
  const { context } = sumber;
  const sisa = batas - lurus;
  const curve = Float32Array.from({ length: 1025 }, (_, i) => {
    const x = (i / 512 - 1) * rentang;
    return Math.abs(x) < lurus ? x : Math.sign(x) * (lurus + sisa * Math.tanh((Math.abs(x) - lurus) / sisa));
  });
  return sumber.connect(new GainNode(context, { gain: 1 / rentang })).connect(new WaveShaperNode(context, { curve }));
}

/** The soft clipper between a compressor, which lets the first milliseconds of a blow through, and the output. */
export const pasangPemangkas = (sumber: AudioNode): AudioNode => pangkas(sumber, MEJA);

const keluaran = new WeakMap<BaseAudioContext, AudioNode>();

/** Where all desks of a page end: each stays below full scale, but two together would pass it. */
export function keluaranHalaman(ctx: BaseAudioContext): AudioNode {
  const ada = keluaran.get(ctx);
  if (ada) return ada;
  const masuk = new GainNode(ctx);
  pangkas(masuk, HALAMAN).connect(ctx.destination);
  keluaran.set(ctx, masuk);
  return masuk;
}

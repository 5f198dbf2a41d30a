import type { EfekSuara } from './daftar-suara';

/** Hz of everything that is rendered from the speech service. */
export const LAJU_SAMPEL_TTS = 24_000;

/** Seconds that an effect sounds on after the voice. */
const EKOR_EFEK: Readonly<Record<EfekSuara, number>> = {
  none: 0.05,
  gema: 1.6,
  radio: 0.05,
  robot: 0.15,
  megafon: 0.05,
};

/** `k` stretches the delays of a clip that will be played at another rate. */
type Graf = (ctx: BaseAudioContext, sumber: AudioNode, k: number) => void;

const rantai = (...simpul: AudioNode[]): AudioNode => simpul.reduce((dari, ke) => dari.connect(ke));

function saring(ctx: BaseAudioContext, type: BiquadFilterType, frequency: number, Q = 0.7): BiquadFilterNode {
  return new BiquadFilterNode(ctx, { type, frequency, Q });
}

const kuat = (ctx: BaseAudioContext, gain: number): GainNode => new GainNode(ctx, { gain });

/** The louder, the flatter: an overdriven loudspeaker. */
function distorsi(ctx: BaseAudioContext, a: number): WaveShaperNode {
  const curve = Float32Array.from({ length: 1024 }, (_, i) => {
    const x = (i / 1023) * 2 - 1;
    return ((1 + a) * x) / (1 + a * Math.abs(x));
  });
  return new WaveShaperNode(ctx, { curve, oversample: '2x' });
}

const GRAF_EFEK: Readonly<Record<EfekSuara, Graf>> = {
  none(ctx, sumber) {
    sumber.connect(ctx.destination);
  },
  gema(ctx, sumber, k) {
    sumber.connect(ctx.destination);
    const tunda = new DelayNode(ctx, { maxDelayTime: 4, delayTime: Math.min(3.9, 0.22 * k) });
    rantai(sumber, tunda, saring(ctx, 'lowpass', 3200), kuat(ctx, 0.4), tunda);
    rantai(tunda, kuat(ctx, 0.5), ctx.destination);
  },
  radio(ctx, sumber) {
    const [bawah, atas] = [saring(ctx, 'highpass', 300), saring(ctx, 'lowpass', 3400)];
    rantai(sumber, bawah, atas, distorsi(ctx, 4), saring(ctx, 'peaking', 1800, 1), ctx.destination);
  },
  robot(ctx, sumber, k) {
    const cincin = kuat(ctx, 0);
    const nada = new OscillatorNode(ctx, { frequency: 55 });
    nada.connect(cincin.gain);
    nada.start();
    rantai(sumber, cincin, ctx.destination);
    const tunda = new DelayNode(ctx, { maxDelayTime: 1, delayTime: Math.min(0.9, 0.006 * k) });
    rantai(cincin, tunda, kuat(ctx, 0.45), tunda);
    rantai(tunda, kuat(ctx, 0.6), ctx.destination);
    rantai(sumber, kuat(ctx, 0.2), ctx.destination);
  },
  megafon(ctx, sumber) {
    const [bawah, atas] = [saring(ctx, 'highpass', 500), saring(ctx, 'lowpass', 3000)];
    rantai(sumber, bawah, atas, distorsi(ctx, 18), saring(ctx, 'highpass', 800), ctx.destination);
  },
};

/** Makes the loudest sample 0.9; near silence stays what it is. */
function ratakanKeras(sampel: Float32Array): void {
  let puncak = 0;
  for (const nilai of sampel) puncak = Math.max(puncak, Math.abs(nilai));
  if (puncak <= 0.001) return;
  for (let i = 0; i < sampel.length; i++) sampel[i] *= 0.9 / puncak;
}

/** Renders speech shifted by `pitch` semitones, which makes it faster or slower too, with an effect. */
export async function olahEfekSuara(
  suara: AudioBuffer,
  pitch: number,
  efek: EfekSuara,
  k: number,
): Promise<AudioBuffer> {
  const laju = 2 ** (pitch / 12);
  const detik = suara.duration / laju + EKOR_EFEK[efek] * k;
  const ctx = new OfflineAudioContext(1, Math.max(1, Math.ceil(detik * LAJU_SAMPEL_TTS)), LAJU_SAMPEL_TTS);
  const sumber = new AudioBufferSourceNode(ctx, { buffer: suara, playbackRate: laju });
  GRAF_EFEK[efek](ctx, sumber, k);
  sumber.start();
  const hasil = await ctx.startRendering();
  ratakanKeras(hasil.getChannelData(0));
  return hasil;
}

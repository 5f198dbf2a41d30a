/** A fixed frequency in Hz, or a glide from one to another. */
export type Frekuensi = number | readonly [dari: number, ke: number];

interface DasarSuara {
  f: Frekuensi;
  /** Start after the start of the play, and length, in seconds. */
  pada: number;
  lama: number;
  /** Peak gain. */
  puncak: number;
  /** Seconds of attack and of holding the peak. */
  serang?: number;
  tahan?: number;
}

export interface SuaraNada extends DasarSuara {
  jenis: OscillatorType;
  /** Low-pass in Hz. */
  lp?: number;
  /** Cents. */
  detune?: number;
  /** Further glides after the first: frequency and the time at which it is reached. */
  luncur?: readonly (readonly [f: number, pada: number])[];
  /** Vibrato: its rate and its depth, both in Hz. */
  getar?: readonly [laju: number, dalam: number];
}

export interface SuaraDesis extends DasarSuara {
  saring: 'lowpass' | 'highpass' | 'bandpass';
  Q?: number;
}

/** One voice of a recipe: a tone or filtered noise. */
export type Suara = SuaraNada | SuaraDesis;

type OpsiNada = Partial<Pick<SuaraNada, 'serang' | 'tahan' | 'lp' | 'detune' | 'luncur' | 'getar'>>;
type OpsiDesis = Partial<Pick<SuaraDesis, 'serang' | 'tahan' | 'Q'>>;

export const nada = (
  jenis: OscillatorType,
  f: Frekuensi,
  pada: number,
  lama: number,
  puncak: number,
  opsi?: OpsiNada,
): Suara => ({ jenis, f, pada, lama, puncak, ...opsi });

const buatDesis =
  (saring: SuaraDesis['saring']) =>
  (f: Frekuensi, pada: number, lama: number, puncak: number, opsi?: OpsiDesis): Suara => ({
    saring,
    f,
    pada,
    lama,
    puncak,
    ...opsi,
  });

/** Noise through a low-pass, a high-pass and a band-pass filter. */
export const rendah = buatDesis('lowpass');
export const tinggi = buatDesis('highpass');
export const tengah = buatDesis('bandpass');

/** `n` voices that differ by their number, from 0. */
export const ulang = (n: number, buat: (k: number) => Suara): Suara[] => Array.from({ length: n }, (_, k) => buat(k));

/** White noise, which every noise voice of a context plays. */
export function buatDerau(ctx: BaseAudioContext, detik = 2, acak = Math.random): AudioBuffer {
  const derau = ctx.createBuffer(1, detik * ctx.sampleRate, ctx.sampleRate);
  const isi = derau.getChannelData(0);
  for (let i = 0; i < isi.length; i++) isi[i] = acak() * 2 - 1;
  return derau;
}

/** Where voices sound: the context and its noise. */
export interface Panggung {
  ctx: BaseAudioContext;
  derau: AudioBuffer;
  /** Chooses where in the noise a voice starts. */
  acak?(): number;
  /** A voice's length counts from the end of its attack instead of from its start. */
  sesudahSerang?: boolean;
}

// Exponential ramps cannot reach zero.
const HENING = 1e-4;

function aturFrekuensi(param: AudioParam, f: Frekuensi, t: number, lama: number, terendah: number) {
  const [dari, ke] = typeof f === 'number' ? [f, f] : f;
  param.setValueAtTime(dari, t);
  if (ke !== dari) param.exponentialRampToValueAtTime(Math.max(terendah, ke), t + lama);
}

/** A gain that rises to the peak, may hold it, and falls off until the voice ends. */
function buatAmplop(panggung: Panggung, { lama, tahan }: Suara, t: number, puncak: number, serang: number) {
  const akhir = t + lama + (panggung.sesudahSerang ? serang : 0);
  const amplop = panggung.ctx.createGain();
  amplop.gain.setValueAtTime(HENING, t);
  amplop.gain.exponentialRampToValueAtTime(Math.max(2 * HENING, puncak), t + serang);
  if (tahan) amplop.gain.setValueAtTime(puncak, t + serang + tahan);
  amplop.gain.exponentialRampToValueAtTime(HENING, akhir);
  return { amplop, akhir };
}

function getarkan(nada: OscillatorNode, [laju, dalam]: readonly [number, number], mulai: number, akhir: number) {
  const getar = new OscillatorNode(nada.context, { frequency: laju });
  getar.connect(new GainNode(nada.context, { gain: dalam })).connect(nada.frequency);
  getar.start(mulai);
  getar.stop(akhir);
}

/** Schedules a tone at the time `t` of the audio clock; `skala` multiplies its peak. */
function bunyiNada(panggung: Panggung, bus: AudioNode, suara: SuaraNada, t: number, skala = 1): void {
  const { ctx } = panggung;
  const sumber = ctx.createOscillator();
  sumber.type = suara.jenis;
  sumber.detune.value = suara.detune ?? 0;
  aturFrekuensi(sumber.frequency, suara.f, t, suara.lama, 1);
  for (const [f, pada] of suara.luncur ?? []) sumber.frequency.exponentialRampToValueAtTime(f, t + pada);
  const { amplop, akhir } = buatAmplop(panggung, suara, t, suara.puncak * skala, suara.serang ?? 0.005);
  if (suara.getar) getarkan(sumber, suara.getar, t, akhir);
  sumber.connect(amplop);
  if (suara.lp) {
    const saring = ctx.createBiquadFilter();
    saring.frequency.value = suara.lp;
    amplop.connect(saring).connect(bus);
  } else amplop.connect(bus);
  sumber.start(t);
  sumber.stop(akhir + 0.05);
}

/** Schedules filtered noise, as `bunyiNada` does a tone. */
function bunyiDesis(panggung: Panggung, bus: AudioNode, suara: SuaraDesis, t: number, skala = 1): void {
  const { ctx, derau, acak = Math.random } = panggung;
  const sumber = ctx.createBufferSource();
  sumber.buffer = derau;
  sumber.loop = true;
  const saring = ctx.createBiquadFilter();
  saring.type = suara.saring;
  saring.Q.value = suara.Q ?? 1;
  aturFrekuensi(saring.frequency, suara.f, t, suara.lama, 20);
  const { amplop, akhir } = buatAmplop(panggung, suara, t, suara.puncak * skala, suara.serang ?? 0.004);
  sumber.connect(saring).connect(amplop).connect(bus);
  sumber.start(t, acak() * (derau.duration - 0.5));
  sumber.stop(akhir + 0.05);
}

/** Schedules all voices of a score whose play starts at `mulai`. */
export function mainkan(
  panggung: Panggung,
  isi: readonly Suara[],
  mulai: number,
  pilihBus: (suara: Suara) => AudioNode,
  skala = 1,
): void {
  for (const suara of isi) {
    const t = mulai + suara.pada;
    if ('jenis' in suara) bunyiNada(panggung, pilihBus(suara), suara, t, skala);
    else bunyiDesis(panggung, pilihBus(suara), suara, t, skala);
  }
}

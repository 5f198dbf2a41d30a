/*
 * Builds the fixed part of the synthesiser's audio graph and the helpers that the other parts use
 * to shape gains, filters and sources. Sound runs from a voice's gain into its bus, from the buses
 * into `utama`, and from there through a compressor to the destination. Three of the buses also
 * have an echo loop that feeds back into the same bus, and the music passes one more gain,
 * `redam`, before its bus. The graph is put together once by `susunGrafSuaraZb`; afterwards only
 * gain values change, and the short-lived voices hook themselves onto the buses.
 */
import type { Acak } from '../../acak';
import { GAIN_LEVEL } from '../../suara/katalog';
import { pasangPemangkas } from '../../suara/pemangkas';
import type { SetelanSuara } from '../../suara/setelan';

/**
 * Both the `BusZb` type and the loop in `terapkanLevelZb` come from this list, and each name is
 * also a key of the level settings. A name added here needs its gain in `susunGrafSuaraZb` as
 * well, or the record no longer matches its type.
 */
const DAFTAR_BUS = ['splash', 'benturan', 'akhir', 'mesin', 'musik'] as const;
export type BusZb = (typeof DAFTAR_BUS)[number];
export type GelombangZb = 'suling' | 'angklung' | 'organ' | 'klakson' | 'bas';

/** What all sounds are made from. */
interface BahanZb {
  readonly ctx: BaseAudioContext;
  readonly acak: Acak;
  readonly derau: AudioBuffer;
  readonly gelombang: Readonly<Record<GelombangZb, PeriodicWave>>;
}

/** A voice: where a sound is played. Every building block takes one, and then its start on the audio clock. */
export interface SaluranZb extends BahanZb {
  readonly g: GainNode;
  /** The send into the bus's echo. */
  readonly gema: GainNode | null;
  /** The sources that were started for it; the three fixed voices keep no list. */
  readonly src?: AudioScheduledSourceNode[];
}

export interface GrafZb {
  readonly ctx: BaseAudioContext;
  readonly bahan: BahanZb;
  readonly utama: GainNode;
  readonly bus: Readonly<Record<BusZb, GainNode>>;
  /** The inputs of the echoes. */
  readonly gema: Readonly<Partial<Record<BusZb, GainNode>>>;
  /**
   * Rests at 1 and is lowered for dips. Being a gain of its own, it keeps dips apart from the
   * fades on the music voice and from the level on the music bus.
   */
  readonly redam: GainNode;
  readonly musik: SaluranZb;
  readonly suasana: SaluranZb;
  readonly langkah: SaluranZb;
}

/** The opened synthesiser as its parts see it. */
export interface MesinZb {
  readonly graf: GrafZb;
  /** The context runs, or belongs to the caller. */
  bisaMain(): boolean;
  /**
   * False when the master level or the bus's own level is zero, so callers can skip sounds that
   * would be silent.
   */
  terdengar(bus: BusZb): boolean;
}

export function buatGain(ctx: BaseAudioContext, nilai: number, tujuan?: AudioNode): GainNode {
  const gain = ctx.createGain();
  gain.gain.value = nilai;
  if (tujuan) gain.connect(tujuan);
  return gain;
}

export function buatSaring(ctx: BaseAudioContext, jenis: BiquadFilterType, f: number, q: number): BiquadFilterNode {
  const saring = ctx.createBiquadFilter();
  saring.type = jenis;
  saring.frequency.value = f;
  saring.Q.value = q;
  return saring;
}

/** Drops what was planned for a gain and glides from where it stands. */
export function luncurkan({ gain, context }: GainNode, nilai: number, detik: number): void {
  const kini = context.currentTime;
  // Has to be read before the plan is dropped, while the running glide still decides the value.
  const sekarang = gain.value;
  gain.cancelScheduledValues(kini);
  // A ramp starts from the event before it, so this anchor makes the glide begin now and at the
  // present value.
  gain.setValueAtTime(sekarang, kini);
  gain.linearRampToValueAtTime(nilai, kini + detik);
}

export function hentikanSumber(sumber: AudioScheduledSourceNode, t: number): void {
  try {
    sumber.stop(t);
  } catch {
    // Some browsers refuse a second stop.
  }
}

function buatKeluaran(ctx: BaseAudioContext): AudioNode {
  const kompresor = ctx.createDynamicsCompressor();
  kompresor.threshold.value = -10;
  kompresor.knee.value = 4;
  kompresor.ratio.value = 12;
  kompresor.attack.value = 0.002;
  kompresor.release.value = 0.22;
  pasangPemangkas(kompresor).connect(ctx.destination);
  return kompresor;
}

/**
 * A delay with feedback: each pass goes through the low-pass again, so repeats get duller as well
 * as softer. With `tunda` 0.23 and `balik` 0.3, low tones come back after 0.23, 0.46 and 0.69 s at
 * about 1, 0.3 and 0.09 of what was sent. `balik` must stay well below 1, or the loop would never
 * die away.
 */
function buatGemaZb(bus: GainNode, tunda: number, balik: number, lp: number): GainNode {
  const ctx = bus.context;
  // The argument is the longest delay the node can hold, so `tunda` may not exceed 1 s.
  const jalur = ctx.createDelay(1);
  jalur.delayTime.value = tunda;
  const saring = jalur.connect(buatSaring(ctx, 'lowpass', lp, 0.7));
  saring.connect(bus);
  saring.connect(buatGain(ctx, balik, jalur));
  return buatGain(ctx, 1, jalur);
}

function buatBahan(ctx: BaseAudioContext, acak: Acak): BahanZb {
  // The strengths are sine terms, the first being the fundamental. Slot 0 is the constant offset
  // and stays 0, which is why both arrays are one longer than the list.
  const harmonik = (...kuat: number[]) =>
    ctx.createPeriodicWave(new Float32Array(kuat.length + 1), Float32Array.of(0, ...kuat));
  const derau = ctx.createBuffer(1, 2 * ctx.sampleRate, ctx.sampleRate);
  const isi = derau.getChannelData(0);
  // Stretches 0 to 1 into -1 to 1, so 0.25 becomes -0.5. This takes one draw per sample from the
  // generator that the voices share, 96000 at 48 kHz, so later random values depend on the sample
  // rate.
  for (let i = 0; i < isi.length; i++) isi[i] = 2 * acak() - 1;
  const gelombang = {
    suling: harmonik(1, 0.24, 0.08, 0.035, 0.015),
    angklung: harmonik(1, 0.6, 0.1, 0.28, 0.04, 0.05, 0, 0.06),
    organ: harmonik(1, 0.72, 0.48, 0.3, 0.08, 0.16, 0.04, 0.1),
    klakson: harmonik(1, 0.82, 0.62, 0.48, 0.36, 0.26, 0.18, 0.12, 0.08, 0.05),
    bas: harmonik(1, 0.38, 0.12, 0.04),
  };
  return { ctx, acak, derau, gelombang };
}

/**
 * Works from the output backwards, because `buatGain` connects a node at once and its target must
 * already exist.
 */
export function susunGrafSuaraZb(ctx: BaseAudioContext, acak: Acak, level: SetelanSuara): GrafZb {
  const bahan = buatBahan(ctx, acak);
  const utama = buatGain(ctx, GAIN_LEVEL[level.utama], buatKeluaran(ctx));
  const buatBus = (nama: BusZb) => buatGain(ctx, GAIN_LEVEL[level[nama]], utama);
  const bus = {
    splash: buatBus('splash'),
    benturan: buatBus('benturan'),
    akhir: buatBus('akhir'),
    mesin: buatBus('mesin'),
    musik: buatBus('musik'),
  };
  const gema = {
    splash: buatGemaZb(bus.splash, 0.23, 0.3, 2600),
    akhir: buatGemaZb(bus.akhir, 0.27, 0.28, 2400),
    musik: buatGemaZb(bus.musik, 0.4, 0.22, 2200),
  };
  const redam = buatGain(ctx, 1, bus.musik);
  // Music and ambience start at gain 0 and are heard only once something fades them in, while the
  // footstep voice is open from the start. The music's echo send reaches the bus without passing
  // `redam`.
  return {
    ctx,
    bahan,
    utama,
    bus,
    gema,
    redam,
    musik: { ...bahan, g: buatGain(ctx, 0, redam), gema: buatGain(ctx, 0.22, gema.musik) },
    suasana: { ...bahan, g: buatGain(ctx, 0, bus.mesin), gema: null },
    langkah: { ...bahan, g: buatGain(ctx, 2.8, bus.mesin), gema: null },
  };
}

/**
 * Glides with a time constant of 0.03 s, so about 95 percent of a change is done after 90 ms and
 * no jump is heard.
 */
export function terapkanLevelZb({ ctx, utama, bus }: GrafZb, level: SetelanSuara): void {
  utama.gain.setTargetAtTime(GAIN_LEVEL[level.utama], ctx.currentTime, 0.03);
  for (const nama of DAFTAR_BUS) bus[nama].gain.setTargetAtTime(GAIN_LEVEL[level[nama]], ctx.currentTime, 0.03);
}

// The building blocks of all sounds: a note or a burst of noise through a filter, a modulator and an envelope.
import { jepit } from '../../bersih/saring';
import { buatGain, buatSaring, type GelombangZb, type SaluranZb } from './graf';

export interface OpsiBlokZb {
  /** Attack, hold and decay, in seconds. */
  a?: number;
  h?: number;
  d?: number;
  tipe?: OscillatorType;
  gel?: GelombangZb;
  /** Seconds of the glide to the end pitch; the whole note when absent. */
  geser?: number;
  /** A vibrato, its delay and the seconds over which it is spread. */
  getar?: Float32Array;
  getarT?: number;
  getarL?: number;
  /** Band-pass, high-pass or low-pass in Hz, which sweeps to `f1` in `fL` seconds. */
  bp?: number;
  hp?: number;
  lp?: number;
  f1?: number;
  fL?: number;
  q?: number;
  am?: readonly [laju: number, dalam: number, tipe?: OscillatorType];
  /** Fed in place of the voice's gain. */
  ke?: AudioNode;
  gema?: boolean;
  /** Playback rate of the noise. */
  laju?: number;
}

/** A vibrato in cents, 200 values a second. */
function kurvaGetarZb(lama: number, laju: number, awal: number, akhir: number, masuk = 0): Float32Array {
  const banyak = Math.round(200 * lama);
  return Float32Array.from({ length: banyak }, (_, n) => {
    const t = n / 200;
    const dalam = awal + ((akhir - awal) * n) / (banyak - 1);
    return Math.sin(2 * Math.PI * laju * t) * (masuk > 0 ? Math.min(1, t / masuk) : 1) * dalam;
  });
}

export const GETAR_VOKAL_ZB = kurvaGetarZb(4, 5.2, 13, 17, 0.35);
export const GETAR_PEGAS_ZB = kurvaGetarZb(0.7, 15, 230, 0);
export const GETAR_TIUP_ZB = kurvaGetarZb(4, 6.2, 16, 20, 0.25);

export const frekuensiMidi = (midi: number): number => 440 * 2 ** ((midi - 69) / 12);

/** An oscillator that runs from t to `henti`. */
export function osilator(v: SaluranZb, t: number, henti: number, f: number, { gel, tipe }: OpsiBlokZb): OscillatorNode {
  const osc = v.ctx.createOscillator();
  if (gel) osc.setPeriodicWave(v.gelombang[gel]);
  else osc.type = tipe ?? 'sine';
  osc.frequency.value = f;
  osc.frequency.setValueAtTime(f, t);
  osc.start(t);
  osc.stop(henti);
  v.src?.push(osc);
  return osc;
}

/** The noise from a random place within its first `rentang` seconds. */
export function sumberDerau(v: SaluranZb, t: number, henti: number, rentang = 1.8): AudioBufferSourceNode {
  const sumber = v.ctx.createBufferSource();
  sumber.buffer = v.derau;
  sumber.loop = true;
  sumber.start(t, v.acak() * rentang);
  sumber.stop(henti);
  v.src?.push(sumber);
  return sumber;
}

/** A closed gain that feeds the voice, and its echo when asked. */
export function keluaran(v: SaluranZb, { ke, gema }: OpsiBlokZb): GainNode {
  const gain = buatGain(v.ctx, 0, ke ?? v.g);
  if (gema && v.gema) gain.connect(v.gema);
  return gain;
}

export function selubungZb(gain: GainNode, t: number, puncak: number, [a, h, d]: readonly number[]): GainNode {
  const atas = Math.max(2e-4, puncak);
  gain.gain.setValueAtTime(0, t);
  gain.gain.linearRampToValueAtTime(atas, t + Math.max(0.001, a));
  if (h > 0) gain.gain.setValueAtTime(atas, t + a + h);
  gain.gain.exponentialRampToValueAtTime(1e-4, t + a + h + d);
  return gain;
}

/** The node to feed for a place between left (-1) and right (1). */
export function arahStereoZb(v: SaluranZb, pan = 0): AudioNode {
  if (!pan || !v.ctx.createStereoPanner) return v.g;
  const arah = v.ctx.createStereoPanner();
  arah.pan.value = jepit(pan, -1, 1);
  arah.connect(v.g);
  return arah;
}

function saringZb(v: SaluranZb, t: number, lama: number, { bp, hp, lp, f1, fL = lama, q }: OpsiBlokZb) {
  const f = bp ?? hp ?? lp;
  if (!f) return null;
  const saring = buatSaring(v.ctx, bp ? 'bandpass' : hp ? 'highpass' : 'lowpass', f, q ?? (bp ? 1 : 0.7));
  if (f1) saring.frequency.setValueAtTime(f, t).exponentialRampToValueAtTime(f1, t + fL);
  return saring;
}

function modulasi(v: SaluranZb, t: number, lama: number, { am }: OpsiBlokZb) {
  if (!am) return null;
  const [laju, dalam, tipe = 'square'] = am;
  const tahap = buatGain(v.ctx, 1 - dalam / 2);
  osilator(v, t, t + lama + 0.03, laju, { tipe })
    .connect(buatGain(v.ctx, dalam / 2))
    .connect(tahap.gain);
  return tahap;
}

function rantaiSuaraZb(v: SaluranZb, t: number, sumber: AudioNode, selubung: GainNode, lama: number, opsi: OpsiBlokZb) {
  const saring = saringZb(v, t, lama, opsi);
  const tersaring = saring ? sumber.connect(saring) : sumber;
  const tahap = modulasi(v, t, lama, opsi);
  (tahap ? tersaring.connect(tahap) : tersaring).connect(selubung);
}

/** A note from f0 to f1 (0 for a steady one). The oscillator takes further changes of pitch. */
export function nadaZb(v: SaluranZb, t: number, f0: number, f1: number, puncak: number, opsi: OpsiBlokZb = {}) {
  const { a = 0.005, h = 0, d = 0.2, geser = a + h + d, getar, getarT = 0.1, getarL = 4 } = opsi;
  const lama = a + h + d;
  const osc = osilator(v, t, t + lama + 0.03, f0, opsi);
  if (f1 && f1 !== f0) osc.frequency.exponentialRampToValueAtTime(f1, t + geser);
  if (getar) osc.detune.setValueCurveAtTime(getar, t + getarT, getarL);
  rantaiSuaraZb(v, t, osc, selubungZb(keluaran(v, opsi), t, puncak, [a, h, d]), lama, opsi);
  return osc;
}

/** A burst of noise. */
export function desauZb(v: SaluranZb, t: number, puncak: number, opsi: OpsiBlokZb = {}): void {
  const { a = 0.004, h = 0, d = 0.12, laju = 1 } = opsi;
  const lama = a + h + d;
  const sumber = sumberDerau(v, t, t + lama + 0.03);
  sumber.playbackRate.value = laju;
  rantaiSuaraZb(v, t, sumber, selubungZb(keluaran(v, opsi), t, puncak, [a, h, d]), lama, opsi);
}

/** A rustle: noise in grains of changing strength. */
export function gemeresikZb(v: SaluranZb, t: number, lama: number, puncak: number, pusat = 3000, pan = 0): void {
  const butir = keluaran(v, { ke: arahStereoZb(v, pan) });
  butir.gain.setValueAtTime(0, t);
  for (let saat = t; saat < t + lama; saat += 0.018 + v.acak() * 0.03) {
    butir.gain.linearRampToValueAtTime(puncak * (0.15 + 0.85 * v.acak()), saat + 0.012);
  }
  butir.gain.linearRampToValueAtTime(0, t + lama + 0.06);
  sumberDerau(v, t, t + lama + 0.1)
    .connect(buatSaring(v.ctx, 'bandpass', pusat, 0.9))
    .connect(butir);
}

const FORMAN = { a: [800, 1250], e: [480, 1850], i: [320, 2300], o: [500, 880], u: [340, 760], m: [260, 1050] };

type SukuKata = readonly [mulai: number, f0: number, lama: number, f1?: number];

/** A voice that sings or shouts one vowel. */
export function suaraVokalZb(
  v: SaluranZb,
  t: number,
  vokal: keyof typeof FORMAN,
  suku: readonly SukuKata[],
  puncak: number,
  { lp = 3600, pan, gema }: { lp?: number; pan?: number; gema?: boolean } = {},
): void {
  const { ctx } = v;
  const akhir = Math.max(...suku.map(([mulai, , lama]) => mulai + lama));
  const osc = osilator(v, t, t + akhir + 0.05, suku[0][1], { tipe: 'sawtooth' });
  const mulut = keluaran(v, { ke: arahStereoZb(v, pan), gema });
  for (const [mulai, f0, lama, f1] of suku) {
    const saat = t + mulai;
    osc.frequency.setValueAtTime(f0, saat);
    if (f1) osc.frequency.exponentialRampToValueAtTime(f1, saat + lama);
    mulut.gain.setValueAtTime(0, saat).linearRampToValueAtTime(puncak, saat + Math.min(0.03, 0.3 * lama));
    mulut.gain.setValueAtTime(puncak, saat + 0.65 * lama).linearRampToValueAtTime(0, saat + lama);
  }
  if (akhir > 0.25) osc.detune.setValueCurveAtTime(GETAR_VOKAL_ZB, t + 0.08, 4);
  const [pertama, kedua] = FORMAN[vokal];
  const lembut = buatSaring(ctx, 'lowpass', lp, 0.7);
  osc.connect(buatSaring(ctx, 'bandpass', pertama, 5)).connect(lembut);
  osc.connect(buatSaring(ctx, 'bandpass', kedua, 7)).connect(buatGain(ctx, 0.55, lembut));
  lembut.connect(mulut);
}

/*
 * Plays a village ambience through one channel: looping noise makes wind and hiss, and short
 * sounds are laid over it at random intervals. Switching on starts the noise and sets the first
 * time of each short sound. After that the scheduler must be called repeatedly with the present
 * audio time and a horizon; it places what falls before the horizon and moves the times on. The
 * list of running sources doubles as the on and off state.
 */
import { arahStereoZb, nadaZb, suaraVokalZb } from './blok';
import { buatGain, buatSaring, hentikanSumber, luncurkan, type MesinZb, type SaluranZb } from './graf';

/** A bird's call of two to four chirps. */
export function kicauZb(v: SaluranZb, t: number, puncak: number, pan = 0): void {
  const ke = arahStereoZb(v, pan);
  // With acak() at 0.5 this is 2 + floor(1.5) = 3 chirps, which start at t, t + 0.11 and t + 0.22.
  const banyak = 2 + Math.floor(3 * v.acak());
  for (let i = 0; i < banyak; i++) {
    const opsi = { geser: 0.04, a: 0.004, d: 0.05, ke };
    nadaZb(v, t + 0.11 * i, 3500 + 600 * v.acak(), 4500 + 700 * v.acak(), puncak, opsi);
  }
}

/** Wind and hiss that swell slowly; gives the sources, not yet started. */
function buatAngin({ ctx, derau, g }: SaluranZb): AudioScheduledSourceNode[] {
  // Both filters share one looping source, so there is a single noise to start and stop.
  const sumber = ctx.createBufferSource();
  sumber.buffer = derau;
  sumber.loop = true;
  const saringAngin = buatSaring(ctx, 'bandpass', 480, 0.6);
  const angin = buatGain(ctx, 0.05, g);
  const desis = buatGain(ctx, 0.012, g);
  sumber.connect(saringAngin).connect(angin);
  sumber.connect(buatSaring(ctx, 'highpass', 3800, 0.7)).connect(desis);

  // A slow oscillator swings between -1 and 1; the gain scales that to `dalam`, and the result is
  // added to the parameter's own value.
  function ayun(laju: number, ...sasaran: [AudioParam, number][]) {
    const osc = ctx.createOscillator();
    osc.frequency.value = laju;
    for (const [param, dalam] of sasaran) osc.connect(buatGain(ctx, dalam)).connect(param);
    return osc;
  }
  // The band centre sweeps 480 ± 170 Hz. The gains stay above zero, as 0.05 - 0.03 = 0.02 and
  // 0.012 - 0.007 = 0.005.
  return [sumber, ayun(0.07, [saringAngin.frequency, 170]), ayun(0.13, [angin.gain, 0.03], [desis.gain, 0.007])];
}

export type SuasanaZb = ReturnType<typeof buatSuasanaZb>;

/** The village under the music: wind, birds, drips and a buffalo. */
export function buatSuasanaZb({ graf, terdengar }: MesinZb) {
  const { ctx, suasana: v } = graf;
  const { acak } = v;
  let simpul: AudioScheduledSourceNode[] = [];
  /** Audio times of the next of each. */
  let burung = 0;
  let tetes = 0;
  let kerbau = 0;

  const nyala = () => simpul.length > 0;
  const berbunyi = () => nyala() && terdengar('mesin');

  function nyalakanSuasanaZb() {
    if (nyala()) return;
    const kini = ctx.currentTime;
    simpul = buatAngin(v);
    for (const sumber of simpul) sumber.start(kini);
    luncurkan(v.g, 1.8, 2.5);
    burung = kini + 1 + 2 * acak();
    tetes = kini + 0.4;
    kerbau = kini + 18 + 10 * acak();
  }

  function matikanSuasanaZb() {
    if (!nyala()) return;
    luncurkan(v.g, 0, 1);
    // The later stop leaves time for the fade begun above.
    for (const sumber of simpul) hentikanSumber(sumber, ctx.currentTime + 1.2);
    // Web Audio sources start only once, so the next start needs new ones.
    simpul = [];
  }

  function jadwalSuasanaZb(kini: number, cakrawala: number) {
    if (!berbunyi()) return;
    // Times left behind by a pause are moved up, or the whole backlog would be placed at once.
    if (burung < kini) burung = kini + acak();
    if (tetes < kini) tetes = kini + 0.05;
    if (kerbau < kini) kerbau = kini + 20 + 20 * acak();
    for (let n = 0; n < 8 && burung < cakrawala; n++) {
      kicauZb(v, burung, 0.03 + 0.025 * acak(), 1.6 * acak() - 0.8);
      burung += 2.5 + 5 * acak();
    }
    for (let n = 0; n < 24 && tetes < cakrawala; n++) {
      const f = 900 + 900 * acak();
      nadaZb(v, tetes, f, 1.6 * f, 0.012 + 0.012 * acak(), { geser: 0.03, a: 0.002, d: 0.035 });
      tetes += 0.12 + 0.4 * acak();
    }
    while (kerbau < cakrawala) {
      suaraVokalZb(v, kerbau, 'o', [[0, 112, 1.3, 96]], 0.05, { lp: 600 });
      kerbau += 34 + 12 * acak();
    }
  }

  /** A distant cock crows when a round begins. */
  function kokok(t: number) {
    if (!berbunyi()) return;
    const suku = [
      [0, 560, 0.12, 600],
      [0.16, 620, 0.12],
      [0.32, 700, 0.14, 760],
      [0.5, 780, 0.75, 600],
    ] as const;
    suaraVokalZb(v, t, 'o', suku, 0.035, { lp: 2400 });
  }

  return { nyalakanSuasanaZb, matikanSuasanaZb, jadwalSuasanaZb, kokok, nyala };
}

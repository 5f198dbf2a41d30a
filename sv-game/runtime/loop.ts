import { jembatanAktif } from './jembatan/jembatan-aktif';

export interface OpsiLoop {
  /** Advances the game by `dt` seconds. */
  step(dt: number): void;
  /** Draws once a processed frame: frame time and time stamp in seconds, and the part of a step still to run. */
  render(dt: number, waktu: number, alpha: number): void;
  hz?: number;
  maxSteps?: number;
  /** Frame-rate cap, read every frame when it is a function. */
  batasFps?: number | (() => number);
}

export interface LoopGame {
  /** Factor on simulated time, for slow motion. */
  timeScale: number;
  readonly fps: number;
  start(): void;
  stop(): void;
}

/** The cap that the phone app asks for; 0 without one. */
function batasFpsHost(): number {
  const batas = jembatanAktif()?.batasFps ?? 0;
  return Math.max(0, batas);
}

/** Runs a game from animation frames: steps of a fixed length, then one drawing. */
export function buatLoop({ step, render, hz = 120, maxSteps = 30, batasFps = batasFpsHost }: OpsiLoop): LoopGame {
  const langkah = 1 / hz;
  let minta = 0;
  let sebelum = 0;
  let berikut = 0;
  let tampungan = 0;
  let detik = 0;
  let bingkai = 0;
  let fps = 0;

  /** True when the frame comes too early for the cap; otherwise the schedule moves on by one interval. */
  function terlaluDini(t: number) {
    const batas = typeof batasFps === 'function' ? batasFps() : batasFps;
    if (!(Number.isFinite(batas) && batas > 0)) {
      berikut = 0;
      return false;
    }
    if (t < berikut - 2) return true;
    const selang = 1000 / batas;
    berikut = berikut === 0 ? t + selang : Math.min(t + selang + 1, Math.max(berikut + selang, t - selang / 2));
    return false;
  }

  function satuBingkai(t: number) {
    // Asked for first, so that an error in the game costs one frame and not the loop.
    minta = requestAnimationFrame(satuBingkai);
    if (terlaluDini(t)) return;
    jembatanAktif()?.bingkai?.(t);
    const lewat = Math.max(0, (t - sebelum) / 1000);
    const dt = Math.min(0.25, lewat);
    sebelum = t;
    detik += lewat;
    bingkai++;
    if (detik >= 0.5) {
      fps = Math.round(bingkai / detik);
      detik = bingkai = 0;
    }
    tampungan += dt * loop.timeScale;
    let jalan = 0;
    // The tolerance keeps 60 Hz frames at an even number of steps in spite of rounding.
    while (tampungan + 1e-9 >= langkah && jalan < maxSteps) {
      step(langkah);
      tampungan = Math.max(0, tampungan - langkah);
      jalan++;
    }
    if (jalan === maxSteps) tampungan = 0;
    render(dt, t / 1000, tampungan / langkah);
  }

  const loop = {
    timeScale: 1,
    get fps() {
      return fps;
    },
    start() {
      sebelum = performance.now();
      berikut = 0;
      minta = requestAnimationFrame(satuBingkai);
    },
    stop: () => cancelAnimationFrame(minta),
  };
  return loop;
}

import { buatLoop, type LoopGame, type OpsiLoop } from '../loop';
import type { InfoHalaman } from './alamat';

export interface OpsiLoopHalaman extends OpsiLoop {
  /** Is told the frame rate twice a second. */
  saatFps?(fps: number): void;
}

export interface LoopHalaman extends LoopGame {
  /** One frame by hand: the steps that fit into so many seconds, then one drawing. What is left waits for the next. */
  maju(detik?: number): void;
  /** Slow motion for so many real seconds; a newer call replaces the running one. */
  gerakLambat(skala: number, detik: number): void;
}

const MAKS_LANGKAH_TANGAN = 120;
const SELANG_FPS_MS = 500;

/** On a page that is stepped by hand the HUD's animations follow that clock too. */
function majukanAnimasi(detik: number) {
  for (const animasi of document.getAnimations?.() ?? []) {
    animasi.pause();
    animasi.currentTime = Number(animasi.currentTime ?? 0) + 1000 * detik;
  }
}

/** The page's loop. With `langkah` starting it draws one frame, and from then on only `maju` moves the game. */
export function buatLoopHalaman({ langkah }: Pick<InfoHalaman, 'langkah'>, opsi: OpsiLoopHalaman): LoopHalaman {
  const { step, render, hz = 120, saatFps } = opsi;
  const loop = buatLoop(opsi);
  const dt = 1 / hz;
  let tampungan = 0;
  let waktu = 0;
  let pulihLaju: ReturnType<typeof setTimeout> | undefined;

  function maju(detik = 1 / 30) {
    tampungan += detik * loop.timeScale;
    for (let i = 0; i < MAKS_LANGKAH_TANGAN && tampungan + 1e-9 >= dt; i++) {
      step(dt);
      tampungan -= dt;
    }
    waktu += detik;
    render(detik, waktu, Math.min(1, Math.max(0, tampungan / dt)));
    if (langkah) majukanAnimasi(detik);
  }

  function gerakLambat(skala: number, detik: number) {
    loop.timeScale = skala;
    clearTimeout(pulihLaju);
    pulihLaju = setTimeout(() => {
      loop.timeScale = 1;
    }, 1000 * detik);
  }

  if (langkah) loop.start = () => render(0, waktu, 0);
  else if (saatFps) setInterval(() => saatFps(loop.fps), SELANG_FPS_MS);
  return Object.assign(loop, { maju, gerakLambat });
}

interface OpsiLoopOtomatis extends Pick<OpsiLoopHalaman, 'step' | 'render'> {
  G: { fps: number };
  /** The player's switch that hands the game over. */
  kendali: { readonly auto: boolean };
  /** The address has handed it over for good. */
  otomatis: boolean;
  setOtomatis(main: boolean, pintar: boolean): void;
}

/** The loop of a game that can play itself; in a demo, and by the player's switch, it plays well. */
export function buatLoopOtomatis(info: Pick<InfoHalaman, 'langkah' | 'demo'>, opsi: OpsiLoopOtomatis): LoopHalaman {
  const { step, render, G, kendali, otomatis, setOtomatis } = opsi;
  let autoLalu = kendali.auto;
  return buatLoopHalaman(info, {
    step(dt) {
      if (kendali.auto !== autoLalu) setOtomatis(kendali.auto || info.demo || otomatis, kendali.auto || info.demo);
      autoLalu = kendali.auto;
      step(dt);
    },
    render,
    hz: 60,
    maxSteps: 15,
    saatFps(fps) {
      G.fps = fps;
    },
  });
}

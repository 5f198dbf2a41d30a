// A clock that runs the game frame by frame, whatever the real time does.
import { jepit } from '../../../shared/bersih/saring';
import type { IntiTanjakan } from '../../tipe';

export const LANGKAH = 1 / 120;

/**
 * Kept at module level, so all clocks made by buatJamUji freeze and shift the same page time.
 */
let halaman: { beku: number | null; geser: number; nyata(): number } | undefined;

/** Takes the page's clock over, once. It can then stand still, and never runs backwards afterwards. */
export function pasangJamHalaman() {
  if (halaman) return halaman;
  // The real clock is bound before the swap below; read afterwards, nyata would call its own
  // replacement without end.
  const jam = { beku: null as number | null, geser: 0, nyata: performance.now.bind(performance) };
  Reflect.set(performance, 'now', () => jam.beku ?? jam.nyata() + jam.geser);
  halaman = jam;
  return jam;
}

export function buatJamUji(game: Pick<IntiTanjakan, 'G' | 'step' | 'render'>) {
  const { G } = game;
  const jam = pasangJamHalaman();
  let tampungan = 0;
  let skala = 1;
  let sisaLambat = 0;
  let asli: { gerakLambat: typeof G.gerakLambat } | null = null;

  function reset() {
    tampungan = sisaLambat = 0;
    skala = 1;
  }

  function majuHalaman(ms: number) {
    if (jam.beku !== null) jam.beku += ms;
  }

  return {
    reset,
    majuHalaman,
    get skala() {
      return skala;
    },
    pasang() {
      if (asli) return;
      asli = { gerakLambat: G.gerakLambat };
      G.gerakLambat = (lambat, detik) => {
        skala = jepit(lambat, 0.05, 1);
        sisaLambat = detik;
      };
      // Starts from the patched time, offset included, so freezing causes no jump.
      jam.beku = performance.now();
    },
    lepas() {
      if (!asli) return;
      G.gerakLambat = asli.gerakLambat;
      asli = null;
      reset();
      // Frozen at 5000 with the real clock at 3000, the offset becomes 2000 and time goes on from
      // 5000. If real time is ahead, the old offset stays.
      if (jam.beku !== null) jam.geser = Math.max(jam.geser, jam.beku - jam.nyata());
      jam.beku = null;
    },
    bingkai(dt = 1 / 30) {
      // The scale is read before the slow-down expires, so its last frame is still slowed. At
      // scale 0.5 a frame of 1/30 s gives two steps instead of four, while page time still moves
      // the full 33 ms.
      const waktu = dt * skala;
      sisaLambat -= dt;
      if (sisaLambat <= 0) skala = 1;
      majuHalaman(1000 * dt);
      // The small tolerance keeps rounding from delaying a step that is due; any remainder waits
      // for the next frame.
      for (tampungan += waktu; tampungan >= LANGKAH - 1e-9; tampungan -= LANGKAH) game.step(LANGKAH);
      game.render(waktu);
    },
  };
}

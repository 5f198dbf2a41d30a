/*
 * Films and photographs the 3D tanjakan page, whose tools run by themselves and set a global when
 * done. The arena stills come from one demo visit per theme, on which `jamDemo` replaces the clock
 * and skips the drawing of frames that no still needs. The cards play MAIN on an upright and on a
 * wide screen.
 */
import { FINISH_GAYA, TEMA_ARENA } from '../../../sv-game/shared/tanjakan/arena';
import { otomatis, SPANDUK } from '../kunjungan';
import { ambil, type MediaGame, MOMEN } from '../media-game';
import { adegan, berloop, DATAR, TEGAK } from '../panggung';
import type { Kunjungan } from '../sesi';

/** The demo follows the page's clock, which here moves a thirtieth of a second a frame; only its stills are drawn. */
function jamDemo() {
  const minta = requestAnimationFrame;
  let kini = 0;
  let terpasang = false;
  performance.now = () => kini;
  globalThis.requestAnimationFrame = (kerja) => minta(() => kerja(kini));
  minta(function detak() {
    // Asking first keeps `detak` ahead of the callbacks asked for later in the same frame, so that
    // they find the clock already moved on.
    minta(detak);
    kini += 1000 / 30;
    const G = (globalThis.SV?.game as { G?: { rend: { render(dt: number): void }; setelahGambar: unknown[] } })?.G;
    // The game may appear only some frames after loading. Once wrapped, `render` must not be
    // wrapped again.
    if (!G || terpasang) return;
    terpasang = true;
    const { render } = G.rend;
    let terlewat = 0;
    // Skipped time adds up: after three frames of 0.1 with `setelahGambar` empty, a fourth with
    // something in it draws once, with 0.4.
    G.rend.render = (dt) => {
      terlewat += dt;
      if (G.setelahGambar.length === 0) return;
      render(terlewat);
      terlewat = 0;
    };
  });
}

const demoTanjakan = (q: string): Kunjungan => ({
  ...otomatis(`tampilan=3d&rekam=1&video=0&suara=0&${q}`, '__demoSelesai', SPANDUK),
  awal: jamDemo,
});

const MAIN = `maju(5); kirim('trukKawan', 2); maju(7); kirim('trukKawan'); maju(2.3)`;

/**
 * The first arena gets `tema=1&awalan=tanjakan`, the next `tema=2` with its `kunci` behind a dash.
 * `layar === TEGAK` compares the array itself, not its numbers, so the cards must be mapped from
 * the imported constants.
 */
export const MEDIA: MediaGame = {
  // The film's run saves stills too, at whatever moment the machine has reached: `video` comes first.
  video: [otomatis('tampilan=3d&rekam=1&suara=0', '__demoSelesai', TEGAK)],
  foto: [
    ...['mobil', 'finish', 'aksi', 'win', 'bensin', 'logo'].map((foto) =>
      otomatis(`tampilan=3d&langkah=1&foto=${foto}`, '__fotoSelesai'),
    ),
    ...TEMA_ARENA.map(({ kunci }, i) => demoTanjakan(`tema=${i + 1}&awalan=tanjakan${i ? `-${kunci}` : ''}`)),
  ],
  kartu: [TEGAK, DATAR].map((layar) =>
    berloop('tampilan=3d', layar, adegan(`tanjakan/latar-${layar === TEGAK ? 'tegak' : 'datar'}`, layar, MAIN)),
  ),
  ambil: [
    ...ambil('tanjakan-mobil', [480, 320], ['jip', 'mbg', 'angkot', 'pikap', 'sport', 'kopdes']),
    ...ambil('tanjakan-finish', MOMEN, FINISH_GAYA),
  ],
};

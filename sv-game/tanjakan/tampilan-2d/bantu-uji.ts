import { vi } from 'vitest';
import { buatBusGift } from '../../runtime/bus-gift';
import { ADEGAN_25 } from '../kanvas';
import { buatKanvasUji, pasangSeniUji } from '../kanvas/bantu-uji';
import { buatGame2d, type OpsiGame2d } from './game';

/** For tests: a page without art and with an empty session, which the games of one test share. */
export async function pasangHalamanUji(cari?: (pemilih: string) => unknown) {
  await pasangSeniUji({}, cari);
  const isi = new Map<string, string>();
  vi.stubGlobal('sessionStorage', { getItem: (kunci: string) => isi.get(kunci) ?? null, setItem: isi.set.bind(isi) });
  vi.stubGlobal('Image', class {});
  vi.stubGlobal('Path2D', class {});
  ADEGAN_25.ovl = null;
}

/** A game on a recording canvas, with a clock that tests turn by hand. It draws once `V.siapGambar` is set. */
export function buatGameUji(opsi: Partial<OpsiGame2d> = {}) {
  const layar = buatKanvasUji();
  const kanvas = Object.assign(layar.ctx.canvas, {
    clientWidth: 720,
    clientHeight: 1280,
    getBoundingClientRect: () => ({ left: 0, top: 0, width: 720, height: 1280 }),
  });
  const bus = buatBusGift();
  const game = buatGame2d({ kanvas, bus, input: { gas: false, rem: false }, demo: true, ...opsi });

  function main(detik: number) {
    for (let bingkai = 0; bingkai < Math.round(20 * detik); bingkai++) {
      for (let i = 0; i < 6; i++) game.step(1 / 120);
      game.render(1 / 20);
    }
  }

  function taruh(x: number) {
    const { car, track } = game;
    if (car && track) Object.assign(car, { x, y: track.h(x) + 1.4, vx: 0, vy: 0 });
  }

  /** The texts of one more frame. */
  function teks() {
    const awal = layar.teks().length;
    game.render(0);
    return layar.teks().slice(awal);
  }

  return { game, bus, layar, main, taruh, teks, S: game.S, V: game.V };
}

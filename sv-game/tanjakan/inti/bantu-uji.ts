import { buatBusGift } from '../../runtime/bus-gift';
import type { KaitTampilan, OpsiInti } from '../tipe';
import { buatIntiTanjakan } from '.';

/** A core without a page, with a clock that tests turn by hand. */
export function buatInti(kait: KaitTampilan = {}, opsi: Partial<OpsiInti> = {}) {
  const bus = buatBusGift();
  const input = { gas: false, rem: false };
  const inti = buatIntiTanjakan({ bus, input, demo: true, ...opsi }, () => kait);

  /** Plays frames of two steps, as a page does at 60 Hz, until the time is over or the condition holds. */
  function main(detik: number, sampai: () => boolean = () => false) {
    for (let bingkai = 0; bingkai < detik * 60 && !sampai(); bingkai++) {
      inti.step(1 / 120);
      inti.step(1 / 120);
      inti.render(1 / 60);
    }
  }
  /** Skips the start countdown. */
  const mulai = () => main(4, () => inti.S.fase === 'main');
  return { inti, bus, input, main, mulai, G: inti.G, S: inti.S };
}

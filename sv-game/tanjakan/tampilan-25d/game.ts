/*
 * Builds the core with this view attached and returns that same core object, extended with the
 * view's parts. Its step and atur are wrapped. After each core step the car's last two positions
 * go into ADEGAN_25, where the camera blends them by the loop's alfa. After each rules message the
 * speed limits there are renewed if the message touches them.
 */
import { keRekam } from '../../shared/bersih/saring';
import { bersihkanBatasLaju, ubahKmjKeMs } from '../../shared/tanjakan/setelan-aturan';
import { buatIntiTanjakan } from '../inti';
import { ADEGAN_25, pasangKanvas25, RENDER_25, ukurKanvas25 } from '../kanvas';
import type { IntiTanjakan, OpsiInti } from '../tipe';
import type { Pendorong25 } from './baris';
import { buatKait25, type OpsiKait25 } from './kait';
import type { Bagian25 } from './penggambar';

/** A car that moves further in one step was put there, and is not slid to its place, m. */
const LOMPATAN = 25;
const KUNCI_LAJU = ['kmjNyaman', 'kmjLurus', 'kmjMaks', 'mobilDiamKencang'];

export interface OpsiGame25 extends Omit<OpsiInti, 'suara'>, OpsiKait25 {
  kanvas: HTMLCanvasElement;
  kualitas?: unknown;
}

export interface Game25 extends IntiTanjakan, Omit<Bagian25, 'pendorong'> {
  pendorong25: Pendorong25;
  ukur(): void;
  /** The loop's fraction between two steps. */
  alfa: number;
  R: typeof RENDER_25;
  V: typeof ADEGAN_25;
  fx: { count(): number };
}

/** The core, drawn from above at an angle. */
export function buatGame25(opsi: OpsiGame25): Game25 {
  pasangKanvas25(opsi.kanvas, opsi.kualitas);
  ADEGAN_25.demo = Boolean(opsi.demo);
  // Filled by the callback, which has to run before buatIntiTanjakan returns, because the parts
  // are unpacked right after it.
  let bagian!: Bagian25;
  const inti = buatIntiTanjakan(opsi, (konteks) => {
    const tampilan = buatKait25(konteks, opsi);
    bagian = tampilan;
    return tampilan.kait;
  });
  const { momen, partikel, host, dunia, pendorong } = bagian;
  // Taken out before the overrides below: game and inti are one object, so calling inti.step
  // inside the new step would call itself.
  const { step, atur } = inti;

  const game: Game25 = Object.assign(inti, {
    ...{ momen, partikel, host, dunia, pendorong25: pendorong },
    ukur: ukurKanvas25,
    alfa: 1,
    R: RENDER_25,
    V: ADEGAN_25,
    fx: { count: partikel.jumlah },
  });
  ADEGAN_25.ambilAlfa = () => game.alfa;

  game.step = (dt) => {
    step(dt);
    if (!game.car) return;
    const { x } = game.car;
    const lalu = ADEGAN_25.xb ?? x;
    // From 100 to 100.4 keeps both ends, so alfa 0.5 shows 100.2; from 100 to 130 both ends become
    // 130. After a camera reset xb is undefined, and the first step does not slide either.
    ADEGAN_25.xa = Math.abs(x - lalu) > LOMPATAN ? x : lalu;
    ADEGAN_25.xb = x;
  };
  game.atur = (pesan) => {
    atur(pesan);
    const aturan = keRekam(pesan.aturan);
    // A message without any speed key leaves the limits as they are.
    if (!KUNCI_LAJU.some((kunci) => kunci in aturan)) return;
    const { kmjNyaman, kmjLurus } = bersihkanBatasLaju(aturan);
    ADEGAN_25.batas1 = ubahKmjKeMs(kmjNyaman);
    ADEGAN_25.batas2 = ubahKmjKeMs(kmjLurus);
  };
  return game;
}

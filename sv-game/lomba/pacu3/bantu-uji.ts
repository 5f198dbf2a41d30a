import { buatBusGift } from '../../runtime/bus-gift';
import type { PesanHasilLomba } from '../mesin/halaman/laporan';
import { DETIK_LANGKAH_LOMBA } from '../mesin/tetapan';
import { buatGamePacu3 } from './game';

/** A whole game that draws nothing, with races of 60 s, and the results and sounds that it gives out. */
export function gameUji({ demo = false } = {}) {
  const kanvas = { getContext: () => ({}) } as unknown as HTMLCanvasElement;
  const bus = buatBusGift();
  const game = buatGamePacu3({ kanvas, bus, demo, simpanWin: false, aturan: { durasi: 60 } });
  const hasil: PesanHasilLomba[] = [];
  const bunyi: string[] = [];
  game.onHasil = (pesan) => hasil.push(pesan);
  game.pentas.konteks.suara = { bunyi: (kunci) => bunyi.push(kunci) > 0 };
  function jalan(detik = DETIK_LANGKAH_LOMBA) {
    for (let i = Math.round(detik / DETIK_LANGKAH_LOMBA); i > 0; i--) game.step(DETIK_LANGKAH_LOMBA);
  }
  return { game, bus, hasil, bunyi, jalan, S: game.S, pentas: game.pentas, skenario: game.skenario };
}

/*
 * Turns keys into strokes, passed on at once with the event's own time stamp, and into steering,
 * worked out anew from the set of held keys at each press, release and blur.
 */
import { tombolUntukGame } from '../../runtime/input';
import { ambilMilik } from '../../shared/bersih/saring';
import type { IntiPacu } from './inti';
import type { TombolIrama } from './inti/irama';

interface Pengayuh extends Pick<IntiPacu, 'kemudiTombol'> {
  tekanPada(tombol: TombolIrama, saat: number): void;
}

const DAYUNG: Readonly<Record<string, TombolIrama>> = {
  ArrowLeft: 'kiri',
  ArrowRight: 'kanan',
  Space: 'lain',
  ArrowUp: 'lain',
  ArrowDown: 'lain',
};

/** The arrows and the space bar paddle; A and D steer while they are held. */
export function pasangKendaliPacu({ tekanPada, kemudiTombol }: Pengayuh): void {
  const ditahan = new Set<string>();
  // D alone gives 1, A alone -1, both or neither 0.
  const kemudikan = () => kemudiTombol(Number(ditahan.has('KeyD')) - Number(ditahan.has('KeyA')));
  addEventListener('keydown', (e) => {
    if (e.repeat || !tombolUntukGame(e)) return;
    const tombol = ambilMilik(DAYUNG, e.code);
    if (tombol) return tekanPada(tombol, e.timeStamp);
    ditahan.add(e.code);
    kemudikan();
  });
  addEventListener('keyup', (e) => {
    ditahan.delete(e.code);
    kemudikan();
  });
  // A key let go in another window sends no keyup here and would steer on.
  addEventListener('blur', () => {
    ditahan.clear();
    kemudikan();
  });
}

import { tombolUntukGame } from '../../runtime/input';
import { ambilMilik } from '../../shared/bersih/saring';
import type { IntiPacu } from './inti';
import type { TombolIrama } from './inti/irama';

const DAYUNG: Readonly<Record<string, TombolIrama>> = {
  ArrowLeft: 'kiri',
  ArrowRight: 'kanan',
  Space: 'lain',
  ArrowUp: 'lain',
  ArrowDown: 'lain',
};

/** The arrows and the space bar paddle; A and D steer while they are held. */
export function pasangKendaliPacu({ tekan, kemudiTombol }: Pick<IntiPacu, 'tekan' | 'kemudiTombol'>): void {
  const ditahan = new Set<string>();
  const kemudikan = () => kemudiTombol(Number(ditahan.has('KeyD')) - Number(ditahan.has('KeyA')));
  addEventListener('keydown', (e) => {
    if (e.repeat || !tombolUntukGame(e)) return;
    const tombol = ambilMilik(DAYUNG, e.code);
    if (tombol) return tekan(tombol);
    ditahan.add(e.code);
    kemudikan();
  });
  addEventListener('keyup', (e) => {
    ditahan.delete(e.code);
    kemudikan();
  });
  addEventListener('blur', () => {
    ditahan.clear();
    kemudikan();
  });
}

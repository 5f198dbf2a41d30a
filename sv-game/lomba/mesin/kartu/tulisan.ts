import { teksMeter } from '../../../shared/lomba';
import type { KartuGiftLomba, KartuMiniLomba, PentasLomba } from '../pentas';

export const TEKS_TUNDA = '→ LOMBA BERIKUT';

export const meterKartu = ({ sisi, meter, n }: KartuGiftLomba | KartuMiniLomba): string => teksMeter(sisi, meter * n);

/** Keeps a card's two lines, and writes them anew only when its counts or the metre switch have changed. */
export function ingatTulisan<Kartu extends KartuGiftLomba | KartuMiniLomba>(
  susun: (pentas: PentasLomba, kartu: Kartu, ket: boolean) => { atas: string; bawah: string },
) {
  const sudah = new WeakMap<Kartu, { n: number; lain: number; ket: boolean; atas: string; bawah: string }>();
  return (pentas: PentasLomba, kartu: Kartu): { atas: string; bawah: string } => {
    const ket = pentas.konteks.ov.ket !== false;
    const lain = 'lain' in kartu ? kartu.lain : 0;
    const lama = sudah.get(kartu);
    if (lama?.n === kartu.n && lama.lain === lain && lama.ket === ket) return lama;
    const baru = { n: kartu.n, lain, ket, ...susun(pentas, kartu, ket) };
    sudah.set(kartu, baru);
    return baru;
  };
}

/** The colour of a caption's outline (`utama`) or of its metres (`terang`): the team's, or gold. */
export function warnaKartu({ rupa }: PentasLomba, { emas, sisi }: KartuGiftLomba, peran: 'utama' | 'terang'): string {
  if (!emas) return rupa.warnaTim[sisi][peran];
  return peran === 'utama' ? rupa.palet.emas : rupa.palet.emasTerang;
}

import { badanRig, dekalRig, JARI_RIG, kakiRig, type LenganRig, lenganRig, tutupRig } from '../../bentuk/rig-kuali';
import { type EkspresiRig, wajahRig } from '../../bentuk/wajah-kuali';
import { geser } from '../../kuas';
import { type Letak, taruh } from '../../lapis';
import { GARIS } from './gaya';

const GARIS_RIG = { warna: GARIS, tebal: 5 };

export interface Gerak {
  lengan?: readonly LenganRig[];
  /** The lid, from where it would sit. */
  tutup?: Letak;
  kaki?: 'berdiri' | 'duduk';
}

/** How far below its middle the standing pot's soles are. */
export const TELAPAK_KUALI = 150;

/** The pot put together round its middle, its parts where the game puts them. */
export function kualiUtuh(ekspresi: EkspresiRig, { lengan = [], tutup = { putar: -6 }, kaki }: Gerak = {}): string {
  const di = (x: number, y: number, isi: string) => geser(x * JARI_RIG, y * JARI_RIG, isi);
  const tungkai = (s: number) =>
    taruh(
      kaki === 'duduk'
        ? kakiRig([30, 16], [72, 12], GARIS_RIG, -60)
        : kakiRig([8, 30], [14, TELAPAK_KUALI - 84], GARIS_RIG),
      { x: s * 38, y: 84, cermin: s < 0 },
    );
  return (
    (kaki ? tungkai(-1) + tungkai(1) : '') +
    lengan.map((satu) => lenganRig(satu, GARIS_RIG)).join('') +
    badanRig(GARIS_RIG).gambar +
    di(0.04, 0.47, dekalRig(GARIS_RIG).gambar) +
    di(0.06, -0.36, wajahRig(ekspresi, GARIS_RIG).gambar) +
    di(-0.02, -0.8, taruh(tutupRig(GARIS_RIG).gambar, tutup))
  );
}

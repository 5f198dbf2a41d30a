import type { PenontonBus } from '../../runtime/bus-gift';
import type { Peta } from '../../runtime/keadaan/jepit';
import { ringkasPeringkat } from '../../runtime/keadaan/saring-potret';

/** What a viewer has moved in a round. */
export interface Sumbangan {
  m: number;
  av?: string;
}

export function catatSumbangan(peta: Peta<Sumbangan>, nama: string, { n, av }: PenontonBus, meterSatuan: number): void {
  peta[nama] ??= { m: 0, av: '' };
  peta[nama].m += meterSatuan * n;
  if (av) peta[nama].av = av;
}

/** The ranking of a snapshot. */
export function bersihkanPeringkat(masuk: unknown): Peta<Sumbangan> {
  const peta = ringkasPeringkat(masuk);
  for (const nama in peta) peta[nama].av ??= '';
  return peta;
}

/** The three names with the highest values, the earlier first among equals. It is asked ten times a second: no sorting. */
export function tigaTeratas<T>(peta: Peta<T>, nilai: (isi: T) => number): string[] {
  const atas: string[] = [];
  for (const nama in peta) {
    let i = atas.length;
    while (i > 0 && nilai(peta[nama]) > nilai(peta[atas[i - 1]])) i--;
    if (i === 3) continue;
    atas.splice(i, 0, nama);
    if (atas.length > 3) atas.pop();
  }
  return atas;
}

/** A team's best viewer as a round's result names it to the service. */
export const mvpHasil = ([terbaik]: readonly { nama: string; m: number }[]) =>
  terbaik ? { nama: terbaik.nama, m: Math.round(terbaik.m) } : null;

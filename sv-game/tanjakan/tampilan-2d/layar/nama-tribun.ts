import type { Tim } from '../../../shared/tim';
import type { PerTim } from '../../tipe';

type Orang = { nama?: unknown; av?: unknown } | readonly [nama: unknown, av?: unknown];

export type PendukungTribun = Partial<PerTim<{ n?: number; top?: readonly Orang[] }>> | null | undefined;
/** The newest member is the last of `akhir`. */
export type AnggotaTribun = Partial<PerTim<{ n?: number; akhir?: readonly Orang[] }>> | null | undefined;

export interface NamaTribun {
  tampil: { nama: string; av: string }[];
  /** The supporters who have no seat. */
  lain: number;
}

/** Who sits in a team's tribune: those who gave most, then those who joined last. */
export function namaPendukung(pendukung: PendukungTribun, timJoin: AnggotaTribun, tim: Tim, maks = 3): NamaTribun {
  const semua = new Map<string, NamaTribun['tampil'][number]>();
  for (const orang of [...(pendukung?.[tim]?.top ?? []), ...(timJoin?.[tim]?.akhir ?? []).toReversed()]) {
    const [mentah, av] = 'length' in orang ? orang : [orang.nama, orang.av];
    const nama = String(mentah ?? '')
      .replace(/^@/, '')
      .trim();
    const kunci = nama.toLowerCase();
    if (nama && !semua.has(kunci)) semua.set(kunci, { nama, av: typeof av === 'string' ? av : '' });
  }
  const tampil = [...semua.values()].slice(0, maks);
  return { tampil, lain: Math.max(semua.size, pendukung?.[tim]?.n ?? 0, timJoin?.[tim]?.n ?? 0) - tampil.length };
}

import type { KindLomba } from '../../../shared/lomba';
import type { ArusGift } from '../inti';
import type { KeadaanLomba, TempelLomba } from '../pentas';
import { MAKS_TEMPEL_LOMBA } from '../tetapan';

// The books of the props that stay with the runner for as long as streams of their kind run.

/** Seconds in which a prop leaves. */
const DURASI_PERGI = 0.45;

/** Counts a stream, once. True when its prop makes its entry with it. */
export function tempelkanArusLomba({ tempel, now }: KeadaanLomba, arus: ArusGift, nama: string, t0 = now): boolean {
  const { akey, sisi, tier, id } = arus;
  tempel[akey] ??= { akey, sisi, tier, n: 0, ids: new Set(), t0, akhir: null, nama };
  const benda = tempel[akey];
  if (benda.ids.has(id)) return false;
  benda.n = benda.ids.add(id).size;
  if (benda.n > 1) return false;
  benda.t0 = t0;
  benda.akhir = null;
  benda.nama = nama;
  return true;
}

/** Counts an ended stream out. True when it was its prop's last, which now leaves. */
export function lepaskanArusLomba({ tempel, now }: KeadaanLomba, { akey, id }: Pick<ArusGift, 'akey' | 'id'>): boolean {
  const benda = tempel[akey];
  if (!benda?.ids.delete(id)) return false;
  benda.n = benda.ids.size;
  if (benda.n === 0) benda.akhir = now;
  return benda.n === 0;
}

/** After a restore: the props of the running streams are there again, past their entry. */
export function pulihkanTempelLomba(keadaan: KeadaanLomba) {
  keadaan.tempel = {};
  for (const arus of keadaan.arus) tempelkanArusLomba(keadaan, arus, arus.nama, keadaan.now - 1);
}

/** Forgets the props that have left. */
export function rapikanTempelLomba({ tempel, now }: KeadaanLomba) {
  for (const kunci in tempel) if (now - (tempel[kunci]?.akhir ?? now) > DURASI_PERGI) delete tempel[kunci];
}

export const tempelAktifLomba = ({ tempel }: KeadaanLomba, kind: KindLomba): boolean => tempel[kind]?.akhir === null;

/** How far a prop has left, from 0 to 1. */
export const pergiTempelLomba = ({ akhir }: TempelLomba, now: number): number =>
  akhir === null ? 0 : Math.min(1, (now - akhir) / DURASI_PERGI);

/** A prop shows a copy for each stream, up to its tier's limit. */
export const salinanTempelLomba = ({ n, tier }: TempelLomba): number =>
  Math.max(1, Math.min(n, MAKS_TEMPEL_LOMBA[tier || 1]));

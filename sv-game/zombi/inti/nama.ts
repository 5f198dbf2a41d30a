import { AKSI_ZOMBI, aksiBesarZombi, type KindZombi } from '../../shared/zombi/aksi';
import type { GiftZombi, PetaNama } from './tipe';

const NAMA_MAKS = 8;
/** Senders of a small kind that get a card; of a big one all do who are known. */
const KARTU_MAKS = 3;

export const tambahAngka = (peta: PetaNama, nama: string, n: number) => peta.set(nama, (peta.get(nama) ?? 0) + n);

/** The `banyak` highest of a tally, highest first; of two equal ones, the one who came first. */
export function teratasZombi(peta: ReadonlyMap<string, number>, banyak: number): [nama: string, nilai: number][] {
  const hasil: [string, number][] = [];
  for (const [nama, nilai] of peta) {
    let i = hasil.length;
    while (i > 0 && hasil[i - 1][1] < nilai) i--;
    if (i >= banyak) continue;
    hasil.splice(i, 0, [nama, nilai]);
    if (hasil.length > banyak) hasil.pop();
  }
  return hasil;
}

/** Who sent how many of a gift. What nobody is known for stands under the empty name. */
export function pengirim({ n, names, per }: GiftZombi): PetaNama {
  const peta: PetaNama = new Map();
  let sisa = n;
  // `names` knows who came first; `per`, a record, does not.
  for (const nama of [...names, ...Object.keys(per)]) {
    if (peta.has(nama) || !Object.hasOwn(per, nama)) continue;
    peta.set(nama, per[nama].n);
    sisa -= per[nama].n;
  }
  if (sisa > 0) tambahAngka(peta, names[0] && !peta.has(names[0]) ? names[0] : '', sisa);
  return peta;
}

const bernama = (semua: PetaNama): PetaNama => new Map([...semua].filter(([nama]) => nama));

/** Adds counts to those of a waiting gift, which keeps the eight highest names and pools the others under the empty one. */
export function gabungNama(tujuan: PetaNama, tambahan: PetaNama): PetaNama {
  for (const [nama, n] of tambahan) tambahAngka(tujuan, nama, n);
  const tetap = new Map(teratasZombi(bernama(tujuan), NAMA_MAKS));
  for (const [nama, n] of tujuan) {
    if (!nama || tetap.has(nama)) continue;
    tujuan.delete(nama);
    tambahAngka(tujuan, '', n);
  }
  return tujuan;
}

/** The names that get a card, the rest under the empty name, and the name that leads. */
export function ringkasNama(kind: KindZombi, semua: PetaNama): { nama: string; per: PetaNama } {
  const teratas = teratasZombi(bernama(semua), aksiBesarZombi(AKSI_ZOMBI[kind]) ? NAMA_MAKS : KARTU_MAKS);
  const per = new Map(teratas);
  for (const [nama, n] of semua) {
    if (!nama || !per.has(nama)) tambahAngka(per, '', n);
  }
  return { nama: teratas[0]?.[0] ?? '', per };
}

import type { Sisi } from '../../../shared/tangga/sisi';
import { arahSisi } from '../../hud/teks';
import { posisiPenontonSah } from './tempat';
import type { AnggotaRegu, MasukanRegu } from './tipe';

/** Steps that stay empty between the host and the first seat. */
const JARAK_PENONTON_HOST = 3;
/** Steps from one seat to the next, at least. */
const JARAK_KURSI = 2;
const CARI_MAKS = 22;

/** By supporter: the step of his stone. */
export type Kursi = Map<string, number>;

/** The seats given so far in this choice, by rank. */
const diberikan: (number | null)[] = [];

function kursiSah(adegan: MasukanRegu, arah: number, n: number): boolean {
  if (n < adegan.nMin || n > adegan.nMax || (n - adegan.p) * arah < JARAK_PENONTON_HOST + 1) return false;
  for (const lain of diberikan) if (lain !== null && Math.abs(lain - n) < JARAK_KURSI) return false;
  const titik = adegan.titikBatu(n);
  return titik !== null && posisiPenontonSah(adegan, titik.x, titik.y);
}

function cariKursi(adegan: MasukanRegu, arah: number, mulai: number): number | null {
  for (let i = 0; i < CARI_MAKS; i++) if (kursiSah(adegan, arah, mulai + i * arah)) return mulai + i * arah;
  return null;
}

function termasuk(tampil: readonly AnggotaRegu[], nama: string): boolean {
  for (const anggota of tampil) if (anggota.nama === nama) return true;
  return false;
}

/** Seats a team on stones: NAIK ahead of the host, TURUN behind him. Who can keep his stone does. */
export function pilihKursiBatu(adegan: MasukanRegu, tim: Sisi, kursi: Kursi) {
  const { tampil } = adegan.tim[tim];
  const arah = arahSisi(tim);
  diberikan.length = 0;
  for (const { nama } of tampil) {
    const lama = kursi.get(nama);
    diberikan.push(lama !== undefined && kursiSah(adegan, arah, lama) ? lama : null);
  }
  let mulai = arah * (Math.floor(arah * adegan.p) + JARAK_PENONTON_HOST + 1);
  for (let i = 0; i < tampil.length; i++) {
    if (diberikan[i] !== null) continue;
    const n = cariKursi(adegan, arah, mulai);
    diberikan[i] = n;
    if (n === null) {
      kursi.delete(tampil[i].nama);
    } else {
      kursi.set(tampil[i].nama, n);
      mulai = n + JARAK_KURSI * arah;
    }
  }
  for (const nama of kursi.keys()) if (!termasuk(tampil, nama)) kursi.delete(nama);
}

/*
 * Builds a side's heading with its arrow, and an action's icon, which is null for an id that
 * `aksiMSah` refuses.
 */
import { aksiMSah, type Sisi } from '../../shared/menara/aksi';
import { gambar } from '../bersama/penonton';
import { el, type Simpul } from '../bersama/simpul';

/** "▲ TOP NAIK", "▼ TURUN" */
export const judulSisi = (sisi: Sisi, awalan = ''): Simpul =>
  el('b', 'judul', sisi === 'naik' ? `▲ ${awalan}NAIK` : `▼ ${awalan}TURUN`);

export const ikonAksi = (id: string): Simpul | null => (aksiMSah(id) ? gambar('ikon', `menara/aksi/${id}.webp`) : null);

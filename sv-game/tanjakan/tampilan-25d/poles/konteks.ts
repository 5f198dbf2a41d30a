import type { GayaTulisan, IngatanAvatar, PesanPanggung } from '../../kanvas';
import type { KeadaanRonde, RuangInti } from '../../tipe';
import type { Host25 } from '../klasik/host';

/** What the polish layer hands to each of its parts. */
export interface KonteksPoles {
  G: RuangInti;
  S: KeadaanRonde;
  host: Host25;
  panggung: PesanPanggung;
  avatar: IngatanAvatar;
  aktif(): boolean;
  bunyi(isyarat: string, opsi?: { kuat?: number; penting?: boolean }): void;
  /** The wall clock, s: the overlays know no slow motion. */
  kini(): number;
}

export const PUTIH = '#FFFFFF';
export const TANPA_NAMA = 'Penonton';
export const TEKS: GayaTulisan = { huruf: 'teks' };
export const TEKS_TIPIS: GayaTulisan = { huruf: 'teks', tebal: 3, terkecil: 12 };
export const TEKS_POLOS: GayaTulisan = { huruf: 'teks', tebal: 0 };
export const TEKS_KIRI: GayaTulisan = { huruf: 'teks', tebal: 3, align: 'left' };
export const ANGKA_KIRI: GayaTulisan = { ...TEKS_KIRI, langsung: true };
export const ANGKA_KANAN: GayaTulisan = { ...ANGKA_KIRI, align: 'right' };

/** Sets a key, and forgets the oldest one beyond 60. */
export function catatTerbatas<T>(peta: Map<string, T>, kunci: string, nilai: T): void {
  peta.set(kunci, nilai);
  if (peta.size > 60) peta.delete(peta.keys().next().value ?? '');
}

import { bentuk, pilihan } from '../../sv-game/shared/bersih/bentuk';
import { ambilMilik } from '../../sv-game/shared/bersih/saring';
import { bacaHp, simpanHp } from './simpanan-hp';

/** The phone's switches and whether they are on at first: game sound, comments on the game, face bubble. */
const SAKELAR_HP = { suara: true, komentar: true, wajah: false };

export function bacaSakelarHp(nama: string): boolean {
  const bawaan = ambilMilik(SAKELAR_HP, nama);
  const tersimpan = bawaan === undefined ? '' : bacaHp(nama);
  return tersimpan ? tersimpan === '1' : (bawaan ?? false);
}

export function simpanSakelarHp(nama: string, on: boolean): void {
  if (Object.hasOwn(SAKELAR_HP, nama)) simpanHp(nama, on ? '1' : '0');
}

// ---------------------------------------------------------------- developer lab

const LAB = bentuk({
  /** Where the game page is loaded from. */
  asalGame: pilihan(['otomatis', 'lokal', 'produksi'], 'otomatis'),
  /** Measurements of the game frame. */
  ukur: (masuk) => masuk === true,
  kualitasPaksa: pilihan(['', 'rendah', 'sedang', 'tinggi'], ''),
});

export type SetelanLab = ReturnType<typeof LAB.bersihkan>;

/** A setting of the build. */
export const cekLabAktif = (): boolean => import.meta.env?.VITE_LAB_HP === '1';

export function bacaSetelanLab(on = cekLabAktif()): SetelanLab {
  if (!on) return LAB.bawaan();
  try {
    return LAB.bersihkan(JSON.parse(bacaHp('lab') || '{}'));
  } catch {
    return LAB.bawaan();
  }
}

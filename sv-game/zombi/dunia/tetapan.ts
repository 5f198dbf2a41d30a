import type { Kualitas } from '../../runtime/jembatan/jembatan-aktif';

/** The door's plane lies this far beyond the finish. */
export const PINTU_MAJU = 0.6;

/** The kitchen steps begin `mulai` metres before the finish and rise to a floor `tinggi` above the road. */
export const TANGGA_DAPUR = { mulai: 2.2, tinggi: 0.6 } as const;

/** Where the boards stand, on the right of the road. */
export const METER_PAPAN: readonly number[] = [60, 210, 360, 510, 660, 810];

export const SEGMEN_PEMANDANGAN = 20;

/** From afar the house is drawn nearer than it is, so that it is in sight from the start. */
export const jarakTampakRumah = (jarak: number): number => (jarak <= 100 ? jarak : 100 + 0.15 * (jarak - 100));

/** Density of the rice, and the side of the sun's shadow map. */
export const PRESET_KUALITAS_ZOMBI: Readonly<Record<Kualitas, { rumput: number; bayang: number }>> = {
  rendah: { rumput: 0.45, bayang: 1024 },
  sedang: { rumput: 0.75, bayang: 2048 },
  tinggi: { rumput: 1, bayang: 2048 },
};

export const TEMA_SAWAH = {
  langitAtas: '#6fb8ea',
  langitBawah: '#dcefff',
  matahari: '#fff1d6',
  jalan: '#c99a68',
  jalanGelap: '#a87a4e',
  tepi: '#7fbf4a',
  padi: ['#6fbf3a', '#86cf46', '#5aa834'],
  padiTanah: '#5c9a32',
} as const;

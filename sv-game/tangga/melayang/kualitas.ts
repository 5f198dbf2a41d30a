import { keadaanTangga as S } from '../keadaan';

export interface PresetKualitasM {
  /** Shadows under the stones, clouds between their rows, and the wide glow of NAIK's marks. */
  bayang: boolean;
  awanAntara: boolean;
  kilauBatu: boolean;
  /** Trail badges on the screen. */
  maksLencana: number;
  /** For each team: ropes, spectators with a name tag, and splash cards. */
  tali: number;
  namaMaks: number;
  splashSisi: number;
}

// biome-ignore format: a table
const [HEMAT, PENUH]: readonly Readonly<PresetKualitasM>[] = [
  { bayang: false, awanAntara: false, kilauBatu: false, maksLencana: 5, tali: 0, namaMaks: 3, splashSisi: 1 },
  { bayang: true, awanAntara: true, kilauBatu: true, maksLencana: 6, tali: 2, namaMaks: 5, splashSisi: 3 },
];

/** What this version draws at the current quality. Only the lowest level saves anything. */
export const presetKualitasM = (): Readonly<PresetKualitasM> => (S.kualitas > 0 ? PENUH : HEMAT);

import type { Tim } from '../tim';

/** The engine speaks of sides, settings and catalogues of teams: team maju is side naik. */
export const DAFTAR_SISI = ['naik', 'turun'] as const;
export type Sisi = (typeof DAFTAR_SISI)[number];
export type PerSisi<T = number> = Record<Sisi, T>;

export const sisiDariTim = (tim: Tim): Sisi => (tim === 'mundur' ? 'turun' : 'naik');
export const timDariSisi = (sisi: Sisi): Tim => (sisi === 'turun' ? 'mundur' : 'maju');

/** The words with which a comment joins a team, until the streamer sets others. */
export const KATA_GABUNG_TANGGA = { maju: 'naik', mundur: 'turun' } as const;

import { simpananLokal } from '../dasar/simpanan-lokal';

export const TEMA = ['bara', 'samudra', 'neon', 'hutan', 'terang'] as const;
export type Tema = (typeof TEMA)[number];

/** The theme that this device remembers; undefined for none or an unknown one. */
export const temaTersimpan = (): Tema | undefined =>
  TEMA.find((tema) => tema === simpananLokal.get<unknown>('theme', ''));

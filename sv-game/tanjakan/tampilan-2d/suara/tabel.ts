import { type LevelSuara, VOLUME_BAWAAN, VOLUME_EKSTRA_BAWAAN } from '../../../shared/suara/katalog';

export const VOLUME_T2_BAWAAN = Object.freeze({ ...VOLUME_BAWAAN, ...VOLUME_EKSTRA_BAWAAN });
export type VolumeT2 = Readonly<Record<keyof typeof VOLUME_T2_BAWAAN, LevelSuara>>;

export const MAKS_SUARA_T2 = 8;

/** Least seconds between two starts of a cue. */
export const JEDA_BIASA_T2 = 0.12;
// biome-ignore format: a line a group
export const JEDA_SUARA_T2: Readonly<Record<string, number>> = {
  t2PenontonSorakbesar: 2.5, t2PenontonSorakkecil: 1.2, t2PenontonHuuu: 3, t2PenontonTepuk: 3,
  t2MesinGas: 0.8, t2MesinRem: 0.9, t2MesinSelip: 1.1, t2MesinSuspensi: 0.25,
  t2HudKartu: 0.08, t2HudMeter: 0.6, t2TembokKena: 0.3, t2TembokDetak: 0.2,
  t2MomenMenang: 3, t2MomenKalah: 3, t2MomenFinish: 3, t2MomenStart: 2, t2MomenAduKuat: 4, t2MomenRekor: 6,
};

/** Heard even when all voices are taken. */
// biome-ignore format: a list of names
export const SUARA_PRIORITAS_T2: ReadonlySet<string> = new Set([
  't2MomenStart', 't2MomenAduKuat', 't2MomenFinish', 't2MomenMenang', 't2MomenKalah', 't2MomenWinPlus',
  't2MomenWinMinus', 't2MomenRekor', 't2TembokDetak', 't2TembokRuntuh', 't2Tembok321', 't2TembokBel', 't2HudWinnaik',
]);

/** What the events of the core and of the kit sound like here. Names that are not listed go to the mixer. */
// biome-ignore format: a line an event
export const PERISTIWA_T2: Readonly<Record<string, readonly { k: string; kuat?: number; tunda?: number }[]>> = {
  hitung: [{ k: 't2TembokDetak', kuat: 0.9 }],
  gas: [{ k: 't2MomenStart' }, { k: 't2PenontonSorakkecil', tunda: 0.3 }],
  jebol: [{ k: 't2TembokRuntuh' }, { k: 't2MomenKalah', tunda: 0.4 }, { k: 't2PenontonHuuu', tunda: 0.9 }],
  kalah: [{ k: 't2MomenKalah' }, { k: 't2PenontonHuuu', tunda: 0.5 }],
  menang: [{ k: 't2MomenMenang' }, { k: 't2PenontonTepuk', tunda: 0.5 }],
  naikLv: [],
  benturan: [],
  tnTik: [{ k: 't2HudKartu', kuat: 0.5 }],
  tnTok: [{ k: 't2HudKartu', kuat: 0.5 }],
};

export const SUARA_PENONTON_T2: Readonly<Record<string, string>> = {
  besar: 't2PenontonSorakbesar',
  kecil: 't2PenontonSorakkecil',
  huu: 't2PenontonHuuu',
  tepuk: 't2PenontonTepuk',
};

/** The number in an impact cue's name, by strength. */
export const BOBOT_BENTURAN = [1, 5, 10, 30, 100] as const;

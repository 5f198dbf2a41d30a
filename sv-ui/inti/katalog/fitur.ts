// Keys of the features that are released step by step. A leaf: the catalogue and the documents both read them at load.

export const fiturTanjakan25 = 'fitur:tanjakan25';
/** A live started from the phone. */
export const fiturLiveHp = 'fitur:live_hp';
export const fiturDuaKubu = 'fitur:duakubu';
export const fiturTanggaMelayang = 'fitur:tangga_melayang';
export const fiturTanjakanPoles = 'fitur:tanjakan_poles';
export const fiturTanjakan2d = 'fitur:tanjakan_2d';

export const kunciFiturGame = (id: string): string => `game:${id}`;

/** Whom a release reaches. */
export const PENONTON_RILIS = ['admin', 'semua'] as const;

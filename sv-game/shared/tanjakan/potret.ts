/** Format of a stored snapshot; one of another format is not read. */
export const VERSI_POTRET = 1;

export const FASE_RONDE = ['siap', 'main', 'hasil'] as const;
export const HASIL_RONDE = ['', 'menang', 'kalah'] as const;

/** The numbers of the round state that a snapshot keeps: as reals, and as whole numbers. */
export const KOLOM_POTRET_RONDE = [
  'faseT',
  'bensin',
  'hp',
  'hpMax',
  'finishT',
  'nitroS',
  'kejutS',
  'lumpurS',
  'perisaiS',
  'jarakMaks',
  'vGeser',
] as const;
export const KOLOM_POTRET_HITUNG = ['ronde', 'win', 'diterapkan', 'masuk'] as const;

export const KOLOM_POTRET_ATURAN = [
  'hpTembok',
  'tahanFinish',
  'jedaHasil',
  'targetWin',
  'panjangArena',
  'meterKoin',
  'lajuMaks',
  'meterLike',
  'likeMaksKoin',
] as const;
export const KOLOM_POTRET_MOBIL = ['x', 'y', 'a', 'vx', 'vy', 'w', 'kontak', 'terbalikT', 'selipT'] as const;

export const GOLONGAN_TIM = ['bantuan', 'musuh'] as const;
/** Most board entries of a team in a snapshot. */
export const MAKS_PAPAN_POTRET = 200;

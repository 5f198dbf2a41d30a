/** The demos' invented viewers. Eight take turns at sending gifts; the ninth only stands on a podium. */
export const NAMA_DEMO = [
  'rara.senja',
  'bagas_07',
  'mbak_tini',
  'kang.ujang',
  'dewi_88',
  'putra.laut',
  'nisa_kecil',
  'om_jarwo21',
  'lala.manis',
] as const;

export const pengirimDemo = (ke: number) => ({ name: NAMA_DEMO[ke % 8], avatar: '' });

/** The sample viewer at a place of the list. */
export const penontonDemo = (i: number) => ({ nama: NAMA_DEMO[i], avatar: '' });

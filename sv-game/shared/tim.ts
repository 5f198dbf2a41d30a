/** The two teams of every game, in the order in which they are always walked. */
export const DAFTAR_TIM = ['maju', 'mundur'] as const;
export type Tim = (typeof DAFTAR_TIM)[number];
/** The same list under the control app's name. */
export { DAFTAR_TIM as SISI_TIM };

/** One value for each team. */
export const perTim = <T>(isi: (tim: Tim) => T): Record<Tim, T> => ({ maju: isi('maju'), mundur: isi('mundur') });

export const timLawan = (tim: Tim): Tim => (tim === 'maju' ? 'mundur' : 'maju');

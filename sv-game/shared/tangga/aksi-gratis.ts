import { buatAturanEvent, type SetelanJoin } from '../aturan/event';
import { ambilMilik, jepit, keRekam } from '../bersih/saring';
import { DAFTAR_TIM, type Tim } from '../tim';
import { AKSI_TANGGA, KIND_TINGKAT_TANGGA, KOIN_TINGKAT_TANGGA, LIKE_TANGGA } from './aksi';

// Likes, follows and shares run an action of the streamer's choice for the viewer's team.

export const PEMICU_AKSI_GRATIS = ['like', 'follow', 'share'] as const;
export type PemicuAksiGratis = (typeof PEMICU_AKSI_GRATIS)[number];

/** Per trigger and team the action's kind, "" for none. */
export type AksiGratisTangga = Record<PemicuAksiGratis, Record<Tim, string>>;

export interface JoinTangga extends SetelanJoin {
  aksiGratis: AksiGratisTangga;
}

/** What a trigger may run for a team. */
export const pilihanKindGratis = (pemicu: string, tim: Tim): string[] => [
  ...(pemicu === 'like' ? [LIKE_TANGGA[tim]] : []),
  ...KIND_TINGKAT_TANGGA[tim],
  '',
];

/** The action of a trigger for which none was chosen. */
export function kindGratisBawaan(join: unknown, pemicu: string, tim: Tim): string {
  if (pemicu === 'like') return LIKE_TANGGA[tim];
  const tingkat = Math.floor(Number(keRekam(keRekam(join)[pemicu]).tingkat)) || 0;
  return KIND_TINGKAT_TANGGA[tim][jepit(tingkat, 0, KIND_TINGKAT_TANGGA[tim].length - 1)];
}

/** The action that a trigger runs for a team. */
export function aksiGratisTangga(join: unknown, pemicu: string, tim: Tim): string {
  const dipilih = keRekam(keRekam(keRekam(join).aksiGratis)[pemicu])[tim];
  return pilihanKindGratis(pemicu, tim).find((kind) => kind === dipilih) ?? kindGratisBawaan(join, pemicu, tim);
}

const { cleanJoin } = buatAturanEvent({
  AKSI: AKSI_TANGGA,
  KIND_TINGKAT: KIND_TINGKAT_TANGGA,
  AKSI_TIM: KIND_TINGKAT_TANGGA,
  like: LIKE_TANGGA,
  joinBawaan: {
    kataMaju: 'naik',
    kataMundur: 'turun',
    tangga: [...KOIN_TINGKAT_TANGGA],
    follow: { on: true, tingkat: 0 },
    share: { on: true, tingkat: 0 },
  },
});

/** The join block; its ladder is fixed. */
export function bersihkanJoinTangga(masuk: unknown): JoinTangga {
  const join = cleanJoin(masuk);
  const hasil = {
    ...join,
    tangga: [...KOIN_TINGKAT_TANGGA],
    tanggaAksi: { maju: [...KIND_TINGKAT_TANGGA.maju], mundur: [...KIND_TINGKAT_TANGGA.mundur] },
    follow: { ...join.follow, tingkat: Math.min(3, join.follow.tingkat) },
    share: { ...join.share, tingkat: Math.min(3, join.share.tingkat) },
  };
  const pilihan = { ...hasil, aksiGratis: keRekam(masuk).aksiGratis };
  const perTim = (pemicu: PemicuAksiGratis) =>
    Object.fromEntries(DAFTAR_TIM.map((tim) => [tim, aksiGratisTangga(pilihan, pemicu, tim)])) as Record<Tim, string>;
  return { ...hasil, aksiGratis: { like: perTim('like'), follow: perTim('follow'), share: perTim('share') } };
}

/** Steps of a free action; a like push counts by the streamer's own rule. */
export function tanggaAksiGratis(kind: string, dokumen: unknown): number {
  const aksi = ambilMilik(AKSI_TANGGA, kind);
  if (!aksi?.khusus) return aksi?.tangga ?? 0;
  return Math.max(1, Number(keRekam(keRekam(dokumen).aturan).likeTangga) || 1);
}

import type { SetelanJoin } from '../aturan/event';
import { jepit, keRekam } from '../bersih/saring';
import type { Tim } from '../tim';
import { KIND_TINGKAT_TANGGA, KOIN_TINGKAT_TANGGA, LIKE_TANGGA } from './aksi';
import { aturanEventTangga } from './aturan-event';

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
function kindGratisBawaan(join: unknown, pemicu: string, tim: Tim): string {
  if (pemicu === 'like') return LIKE_TANGGA[tim];
  const tingkat = Math.floor(Number(keRekam(keRekam(join)[pemicu]).tingkat)) || 0;
  return KIND_TINGKAT_TANGGA[tim][jepit(tingkat, 0, KIND_TINGKAT_TANGGA[tim].length - 1)];
}

/** The streamer's choice for a trigger and a team. It is kept while the trigger is switched off. */
export function kindGratisTerpilih(join: unknown, pemicu: string, tim: Tim): string {
  const dipilih = keRekam(keRekam(keRekam(join).aksiGratis)[pemicu])[tim];
  return pilihanKindGratis(pemicu, tim).find((kind) => kind === dipilih) ?? kindGratisBawaan(join, pemicu, tim);
}

function pemicuNyala(join: unknown, pemicu: string): boolean {
  const isi = keRekam(join)[pemicu];
  if (pemicu === 'like') return isi !== false;
  return (pemicu === 'follow' || pemicu === 'share') && Boolean(keRekam(isi).on);
}

/** The action that a trigger really runs for a team: "" when it is off or has none. */
export const aksiGratisTangga = (join: unknown, pemicu: string, tim: Tim): string =>
  pemicuNyala(join, pemicu) ? kindGratisTerpilih(join, pemicu, tim) : '';

/** The join block; its ladder is fixed. */
export function bersihkanJoinTangga(masuk: unknown): JoinTangga {
  const join = aturanEventTangga.cleanJoin(masuk);
  const hasil = {
    ...join,
    tangga: [...KOIN_TINGKAT_TANGGA],
    tanggaAksi: { maju: [...KIND_TINGKAT_TANGGA.maju], mundur: [...KIND_TINGKAT_TANGGA.mundur] },
    follow: { ...join.follow, tingkat: Math.min(3, join.follow.tingkat) },
    share: { ...join.share, tingkat: Math.min(3, join.share.tingkat) },
  };
  const pilihan = { ...hasil, aksiGratis: keRekam(masuk).aksiGratis };
  const perTim = (pemicu: PemicuAksiGratis) => ({
    maju: kindGratisTerpilih(pilihan, pemicu, 'maju'),
    mundur: kindGratisTerpilih(pilihan, pemicu, 'mundur'),
  });
  return { ...hasil, aksiGratis: { like: perTim('like'), follow: perTim('follow'), share: perTim('share') } };
}

import type { KindZombi } from '../../shared/zombi';
import type { GiftZombi } from './tipe';

export type JenisSukaZombi = 'like' | 'follow' | 'share';

export const jenisDariKind = (kind: KindZombi): JenisSukaZombi => (kind.startsWith('bakiak') ? 'follow' : 'like');

/** Whether a viewer's share of a free gift was a like, a follow or a share. */
export function jenisGratisZombi(
  { kind, ev, per }: Pick<GiftZombi, 'kind' | 'ev' | 'per'>,
  nama: string,
): JenisSukaZombi {
  const id = (Object.hasOwn(per, nama) && per[nama].ev) || ev || '';
  return (['like', 'follow', 'share'] as const).find((jenis) => id.endsWith(`-${jenis}`)) ?? jenisDariKind(kind);
}

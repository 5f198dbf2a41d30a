import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import type { PesanGame } from '../../../sv-game/shared/live/pesan';
import type { Tim } from '../../../sv-game/shared/tim';
import { denganGambar } from '../../gift';
import type { BatasGratis, CaraGratis } from '../aturan-game';

/** Action kinds with their names and the side that each serves. */
export type Katalog = Readonly<Record<string, { label: string; golongan: string }>>;

/** Answers `aksi` from a game's catalogues; the first that knows the kind holds. */
export const aksiDari =
  (...katalog: Katalog[]) =>
  (kind: string): { label: string; tim: Tim } | undefined => {
    const info = katalog.map((satu) => ambilMilik(satu, kind)).find(Boolean);
    return info && { label: info.label, tim: info.golongan === 'mundur' ? 'mundur' : 'maju' };
  };

/** The limits that a game's rules name; what they don't name is unlimited. */
export const batasDari = (aturan: { followSekali: boolean; shareJeda: number; likeMaksDtk?: number }): BatasGratis => ({
  follow: aturan.followSekali ? 1 : Number.POSITIVE_INFINITY,
  share: Number.POSITIVE_INFINITY,
  per: 'live',
  shareJeda: aturan.shareJeda,
  likeMaksDtk: aturan.likeMaksDtk ?? Number.POSITIVE_INFINITY,
});

/** The guide row of a free action. Pages tell free pushes from paid ones by it. */
export const evGratis = (tim: Tim, cara: CaraGratis | 'like') => `gratis-${tim}-${cara}`;

/** The rules and the overlay with its gift guide, as most games take them. */
export const pesanDenganPanduan = (
  { aturan, overlay }: { aturan: unknown; overlay: unknown },
  panduan: readonly { gift: string; img: string }[],
): PesanGame[] => [
  { t: 'tn_atur', aturan },
  { t: 'tn_set', overlay, items: panduan.map(denganGambar) },
];

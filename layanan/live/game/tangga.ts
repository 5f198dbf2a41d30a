/*
 * Builds the rule object through which a live plays tangga. The versi in the settings picks one of
 * two builders, and the chosen one turns gifts, likes and free ways into lists of actions. The
 * settings message is added afterwards and is the same for both.
 */
import {
  AKSI_M,
  AKSI_TANGGA,
  aksiGratisTangga,
  aksiTanggaSesuaiKoin,
  aturanEventTangga,
  cleanTangga,
  KIND_MELAYANG,
  kindTanggaDariKoin,
  kindTanggaDariMelayang,
  LIKE_TANGGA,
  NAMA_TANGGA,
  panduanTangga,
  type SetelanTangga,
  setelanTanggaBawaan,
} from '../../../sv-game/shared/tangga';
import type { Tim } from '../../../sv-game/shared/tim';
import type { AturanGame, CaraGratis, CaraMain } from '../aturan-game';
import { giftMenurutBaris } from './baris';
import { mainPapan } from './papan';
import { aksiDari, batasDari, evGratis, pesanDenganPanduan } from './umum';

type Versi = (setelan: SetelanTangga) => Omit<CaraMain, 'pesanSetelan'>;

const klasik: Versi = ({ events, join, aturan }) => {
  /** The streamer chooses the action of each free way, or none. */
  function gratis(cara: CaraGratis | 'like', tim: Tim, n = 1) {
    const kind = aksiGratisTangga(join, cara, tim);
    // An empty list means that this free way does nothing for the team.
    return kind ? [{ kind, n, ev: evGratis(tim, cara) }] : [];
  }
  return {
    ...giftMenurutBaris(events, {
      kit: aturanEventTangga,
      ikutKoin: aksiTanggaSesuaiKoin,
      menurutKoin: (koin, tim) => [{ kind: kindTanggaDariKoin(koin, tim), koin }],
    }),
    gabung: join,
    batas: batasDari(aturan),
    // Likes hand on how many there were as n, while a follow or share falls back to 1.
    like: (n, tim) => gratis('like', tim, n),
    gratis: (cara, tim) => gratis(cara, tim),
  };
};

const melayang: Versi = (setelan) =>
  mainPapan(setelan, {
    LIKE: LIKE_TANGGA,
    dorong({ tingkat, koin, kg }, tim) {
      // Tiers start at 1 and the list at 0, so tier 3 reads index 2.
      const aksi = kindTanggaDariMelayang(KIND_MELAYANG[tim][tingkat - 1], koin);
      return aksi ? [{ ...aksi, kg }] : [];
    },
  });

export const ATURAN_TANGGA: AturanGame<SetelanTangga> = {
  nama: NAMA_TANGGA,
  bersihkan: cleanTangga,
  bawaan: setelanTanggaBawaan,
  // Any versi other than 'melayang' gets klasik.
  main: (setelan) => ({
    ...(setelan.aturan.versi === 'melayang' ? melayang : klasik)(setelan),
    pesanSetelan: () => pesanDenganPanduan(setelan, panduanTangga(setelan)),
  }),
  aksi: aksiDari(AKSI_TANGGA, AKSI_M),
  koinPenonton: 'sebelum',
  tolakUjiSaatLive: true,
};

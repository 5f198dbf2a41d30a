import { buatDokumenPapan, type DokumenPapan } from '../aturan/dokumen-papan';
import { buatAturanEvent, type SetelanJoin } from '../aturan/event';
import { bentuk, boolean, bulat, type IsiTabel } from '../bersih/bentuk';
import {
  AKSI_PENTOLDAKI,
  AKSI_TIM_PENTOLDAKI,
  KIND_TINGKAT_PENTOLDAKI,
  LIKE_PENTOLDAKI,
  teksAksiPentoldaki,
} from './aksi';
import { type AturanPentoldaki, bersihkanAturanPentoldaki } from './aturan';
import { KOIN_TINGKAT_PENTOLDAKI } from './koin';
import { BATAS_GRATIS_PENTOLDAKI, TIM_PENTOLDAKI } from './tetapan';

/** The shared rule kit with this game's tables. The guide tells the tiers' metres, whatever `mKoin` is. */
export const aturanEventPentoldaki = buatAturanEvent({
  AKSI: AKSI_PENTOLDAKI,
  KIND_TINGKAT: AKSI_TIM_PENTOLDAKI,
  AKSI_TIM: AKSI_TIM_PENTOLDAKI,
  like: LIKE_PENTOLDAKI,
  joinBawaan: {
    kataMaju: TIM_PENTOLDAKI.maju.kata,
    kataMundur: TIM_PENTOLDAKI.mundur.kata,
    likeTiap: BATAS_GRATIS_PENTOLDAKI.likeTiap,
    follow: { on: true, tingkat: 1 },
    share: { on: true, tingkat: 0 },
  },
  ketAksi: (kind, n) => teksAksiPentoldaki(kind, n),
  ketLike: (tim) => teksAksiPentoldaki(LIKE_PENTOLDAKI[tim]),
});

/** The join ladder, and the steps of it that follows and shares stand on, are not the streamer's to choose. */
function bersihkanJoinPentoldaki(masuk: unknown): SetelanJoin {
  const join = aturanEventPentoldaki.cleanJoin(masuk);
  const { follow, share } = aturanEventPentoldaki.JOIN_BAWAAN;
  return {
    ...join,
    tangga: [...KOIN_TINGKAT_PENTOLDAKI],
    tanggaAksi: { maju: [...AKSI_TIM_PENTOLDAKI.maju], mundur: [...AKSI_TIM_PENTOLDAKI.mundur] },
    follow: { ...follow, on: join.follow.on },
    share: { ...share, on: join.share.on },
  };
}

const OVERLAY = {
  /** The team panels. */
  papan: boolean(true),
  /** The strip with the join words. */
  ketik: boolean(true),
  kartu: boolean(true),
  /** Names over the figures. */
  label: boolean(true),
  komentar: boolean(true),
  /** The badge of automatic jumping. */
  otomatis: boolean(true),
  /** The touch button. */
  kendali: boolean(true),
  /** Percent of the screen's height. */
  ruangAtas: bulat(0, { min: 0, maks: 35 }),
};

export type OverlayPentoldaki = IsiTabel<typeof OVERLAY>;
export type SetelanPentoldaki = DokumenPapan<AturanPentoldaki, OverlayPentoldaki>;

export const bersihkanOverlayPentoldaki: (masuk?: unknown) => OverlayPentoldaki = bentuk(OVERLAY).bersihkan;

export const { bersihkan: bersihkanSetelanPentoldaki, bawaan: setelanBawaanPentoldaki } = buatDokumenPapan({
  AKSI: AKSI_PENTOLDAKI,
  KIND_TINGKAT: KIND_TINGKAT_PENTOLDAKI,
  timBaris: aturanEventPentoldaki.timBaris,
  aturan: bersihkanAturanPentoldaki,
  join: bersihkanJoinPentoldaki,
  overlay: bersihkanOverlayPentoldaki,
});

import { buatDokumenPapan, type DokumenPapan } from '../aturan/dokumen-papan';
import { buatAturanEvent, type SetelanJoin } from '../aturan/event';
import { bentuk, boolean, bulat, type IsiTabel } from '../bersih/bentuk';
import { AKSI_ZOMBI, KIND_TINGKAT_ZOMBI, KOIN_TINGKAT_ZOMBI, LIKE_ZOMBI } from './aksi';
import { type AturanZombi, bersihkanAturanZombi } from './aturan';
import { teksAksiZombi } from './meter';

/** The shared rule kit with this game's tables. The guide tells the tiers' metres, whatever `mKoin` is. */
export const aturanEventZombi = buatAturanEvent({
  AKSI: AKSI_ZOMBI,
  KIND_TINGKAT: KIND_TINGKAT_ZOMBI,
  AKSI_TIM: KIND_TINGKAT_ZOMBI,
  like: LIKE_ZOMBI,
  joinBawaan: {
    kataMaju: 'lapar',
    kataMundur: 'kebun',
    likeTiap: 5,
    follow: { on: true, tingkat: 1 },
    share: { on: true, tingkat: 0 },
  },
  ketAksi: (kind, n) => teksAksiZombi(kind, n),
  ketLike: (tim) => teksAksiZombi(LIKE_ZOMBI[tim]),
});

/** The join ladder is not the streamer's to choose: it is the ten tiers. */
const bersihkanJoinZombi = (masuk: unknown): SetelanJoin => ({
  ...aturanEventZombi.cleanJoin(masuk),
  tangga: [...KOIN_TINGKAT_ZOMBI],
  tanggaAksi: { maju: [...KIND_TINGKAT_ZOMBI.maju], mundur: [...KIND_TINGKAT_ZOMBI.mundur] },
});

const OVERLAY = {
  papan: boolean(true),
  kartu: boolean(true),
  ketik: boolean(true),
  kendali: boolean(true),
  /** Percent of the screen's height. */
  ruangAtas: bulat(0, { min: 0, maks: 35 }),
};

/** Kept for the control app; the game page does not read it. */
export type OverlayZombi = IsiTabel<typeof OVERLAY>;
export type SetelanZombi = DokumenPapan<AturanZombi, OverlayZombi>;

const bersihkanOverlayZombi = bentuk(OVERLAY).bersihkan;

export const { bersihkan: bersihkanSetelanZombi, bawaan: setelanBawaanZombi } = buatDokumenPapan({
  AKSI: AKSI_ZOMBI,
  KIND_TINGKAT: KIND_TINGKAT_ZOMBI,
  timBaris: aturanEventZombi.timBaris,
  aturan: bersihkanAturanZombi,
  join: bersihkanJoinZombi,
  overlay: bersihkanOverlayZombi,
});

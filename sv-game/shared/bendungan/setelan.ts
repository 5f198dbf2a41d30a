/*
 * Binds the dam's actions, rules and overlay to the shared board document, and words its guide.
 * The event rules are built first, because the document's cleaner takes its row teams and join
 * cleaning from them. The guide cleans its input again, lets the event rules make the rows, then
 * replaces the texts that depend on prices or on the worth of a follow or share.
 */
import { buatDokumenPapan, type DokumenPapan } from '../aturan/dokumen-papan';
import { type BarisPanduan, buatAturanEvent, type SetelanJoin } from '../aturan/event';
import { keRekam } from '../bersih/saring';
import { efekAksiBendungan } from './air';
import { AKSI_BENDUNGAN, EFEK_BENDUNGAN, KIND_TINGKAT_BENDUNGAN, LIKE_BENDUNGAN, TANGGA_KIND_BENDUNGAN } from './aksi';
import {
  type AturanBendungan,
  bersihkanAturanBendungan,
  bersihkanOverlayBendungan,
  type OverlayBendungan,
} from './aturan';

export type SetelanBendungan = DokumenPapan<AturanBendungan, OverlayBendungan>;

export const aturanEventBendungan = buatAturanEvent({
  AKSI: AKSI_BENDUNGAN,
  KIND_TINGKAT: KIND_TINGKAT_BENDUNGAN,
  AKSI_TIM: KIND_TINGKAT_BENDUNGAN,
  like: LIKE_BENDUNGAN,
  joinBawaan: { kataMaju: 'jaga', kataMundur: 'banjir' },
  // Passes on the kind and the count alone, so this text knows neither rules nor price;
  // panduanBendungan overwrites it for the board rows.
  ketAksi: (kind, n) => efekAksiBendungan(kind, n),
  ketLike: (tim) => `${tim === 'maju' ? '−' : '+'}1,5 cm`,
});

/** The join ladder is not the streamer's to choose: it is the five tiers. */
const bersihkanJoinBendungan = (masuk: unknown): SetelanJoin =>
  aturanEventBendungan.cleanJoin({ ...keRekam(masuk), tangga: undefined, tanggaAksi: undefined });

export const { bersihkan: bersihkanSetelanBendungan, bawaan: setelanBawaanBendungan } = buatDokumenPapan({
  AKSI: EFEK_BENDUNGAN,
  KIND_TINGKAT: TANGGA_KIND_BENDUNGAN,
  timBaris: aturanEventBendungan.timBaris,
  aturan: bersihkanAturanBendungan,
  join: bersihkanJoinBendungan,
  overlay: bersihkanOverlayBendungan,
});

/** The guide: a row of the board tells the water at its tier's price, a follow or a share that of its likes. */
export function panduanBendungan(
  dokumen: unknown,
  gambarGift?: (giftId: number, gift: string) => string | undefined,
): BarisPanduan[] {
  const setelan = bersihkanSetelanBendungan(dokumen);
  const { aturan, papan } = setelan;
  return aturanEventBendungan.panduan(setelan, gambarGift).map((baris) => {
    const tingkat = /^p-(?:maju|mundur)-(\d+)$/.exec(baris.id)?.[1];
    if (tingkat) {
      // Tiers count from 1 and prices from 0, so 'p-mundur-10' reads koin[9]. A row whose own
      // coins exceed the tier's price is told at its own coins.
      const koin = Math.max(papan.koin[Number(tingkat) - 1], baris.koin);
      return { ...baris, ket: efekAksiBendungan(baris.kind, 1, aturan, koin) };
    }
    // Like rows leave here with the fixed text of ketLike.
    if (baris.ikon !== 'follow' && baris.ikon !== 'share') return baris;
    const kind = LIKE_BENDUNGAN[baris.tim];
    // The key becomes followDorong or shareDorong: the default 7 likes of a follow give 10.5 cm,
    // shown as 11.
    return { ...baris, kind, ket: efekAksiBendungan(kind, aturan[`${baris.ikon}Dorong`]) };
  });
}

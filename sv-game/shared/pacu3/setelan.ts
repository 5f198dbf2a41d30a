import { buatDokumenPapan, type DokumenPapan } from '../aturan/dokumen-papan';
import type { BarisPanduan } from '../aturan/event';
import { giftUtama as giftUtamaPapan, type PapanGift } from '../aturan/papan-gift';
import { keRekam, saringReal } from '../bersih/saring';
import { KIND_TINGKAT, type KindTingkat, kindGift, LIKE, teksMeter } from '../lomba/aksi';
import { buatAturanEventLomba, EVENTS_KODE } from '../lomba/event';
import { FORMAT } from '../lomba/tetapan';
import { periksaDurasiDorong, periksaKatalog } from '../lomba/validasi';
import { perTim, type Tim } from '../tim';
import { AKSI } from './aksi';
import {
  type AturanPacu3,
  cleanAturan,
  cleanOverlay,
  efekGift,
  isiDorongGratisPacu3,
  JENDELA_KETUKAN,
  meterKoinAturan,
  type OverlayPacu3,
} from './aturan';

export type SetelanPacu3 = DokumenPapan<AturanPacu3, OverlayPacu3>;

export const VERSI_BAWAAN = 'v1';
export const EVENTS_BAWAAN = EVENTS_KODE;

/** The board has ten tiers and the race five actions a team: the index of each tier's action. */
export const IDX_PAPAN: readonly number[] = [0, 1, 2, 2, 3, 3, 4, 4, 4, 4];
export const KIND_PAPAN: Readonly<Record<Tim, readonly KindTingkat[]>> = {
  maju: IDX_PAPAN.map((i) => KIND_TINGKAT.maju[i]),
  mundur: IDX_PAPAN.map((i) => KIND_TINGKAT.mundur[i]),
};

/** The same for a board of other prices: the race shows a gift by its coins. */
export const kindPapanHarga = (harga: readonly number[]): Record<Tim, readonly KindTingkat[]> =>
  perTim((tim) => harga.map((koin) => kindGift(koin, tim)));

export const kindPapan = (tim: string, tingkat: unknown): KindTingkat =>
  KIND_PAPAN[tim === 'mundur' ? 'mundur' : 'maju'][Math.floor(saringReal(tingkat, 1, IDX_PAPAN.length, 1)) - 1];

/** The game's gift rules and join block, as one record for the settings cards. */
export const ATURAN_EVENT = buatAturanEventLomba<SetelanPacu3>({
  AKSI,
  kata: { maju: 'kawan', mundur: 'lawan' },
  meterKoin: (koin, dok) => meterKoinAturan(keRekam(dok).aturan, koin),
});
export const { JOIN_BAWAAN, cleanJoin, efekAksi, timBaris } = ATURAN_EVENT;

const DOKUMEN = buatDokumenPapan({
  AKSI,
  KIND_TINGKAT: KIND_PAPAN,
  timBaris,
  aturan: cleanAturan,
  join: cleanJoin,
  overlay: cleanOverlay,
});
export const { eventDariPapan: eventsDariPapanPacu3, bawaan: setelanBawaan } = DOKUMEN;

/** The board that a list of gift rules describes. */
export const papanDariEvents = (events: unknown): PapanGift => DOKUMEN.papanLama(ATURAN_EVENT.cleanEvents(events));

/** A document without a board gets the one of its gift rules, when those are of this format. */
export function cleanPacu3(masuk?: unknown): SetelanPacu3 {
  const dok = keRekam(masuk);
  const events = dok.format === FORMAT && Array.isArray(dok.events) ? ATURAN_EVENT.cleanEvents(dok.events) : null;
  return DOKUMEN.bersihkan({ ...dok, events, aturan: isiDorongGratisPacu3(dok) });
}

export const giftUtama = ({ papan }: SetelanPacu3, tim: Tim) => giftUtamaPapan(papan, tim);

/**
 * A board tier shows the action and the metres that its price brings, or its gift's when that costs more, as the race
 * does; a follow and a share show their like pushes.
 */
function lengkapiBaris({ papan, aturan }: SetelanPacu3, baris: BarisPanduan): BarisPanduan {
  const { id, tim } = baris;
  const tingkat = Number(id.match(/^p-(?:maju|mundur)-(\d+)$/)?.[1]);
  if (tingkat) {
    const koin = Math.max(papan.koin[tingkat - 1], baris.koin);
    const kind = kindGift(koin, tim);
    return { ...baris, kind, nama: AKSI[kind].label, ket: efekGift(aturan, tim, koin) };
  }
  const cara = (['follow', 'share'] as const).find((nama) => id === `gratis-${tim}-${nama}`);
  if (cara) return { ...baris, kind: LIKE[tim], ket: teksMeter(tim, aturan[`${cara}Dorong`] * aturan.likeMeter) };
  return baris;
}

/** The gift guide. */
export function panduanPacu3(
  masuk: unknown,
  gambar?: (giftId: number, gift: string) => string | undefined,
): BarisPanduan[] {
  const dok = cleanPacu3(masuk);
  return ATURAN_EVENT.panduan(dok, gambar).map((baris) => lengkapiBaris(dok, baris));
}

/** What is wrong with the game's tables; empty when they are sound. */
export function validasiKatalog(): string[] {
  const { mudah, sedang, sulit } = JENDELA_KETUKAN;
  const menyempit = mudah > sedang && sedang > sulit && sulit > 0;
  return [...periksaKatalog(AKSI), ...(menyempit ? [] : ['jendela ketukan tidak menyempit']), ...periksaDurasiDorong()];
}

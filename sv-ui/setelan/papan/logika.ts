import type { CSSProperties } from 'react';
import {
  buatTanggaGift,
  type GiftSel,
  type HasilTaruh,
  type LabelTingkat,
  type PapanGift,
} from '../../../sv-game/shared/aturan/papan-gift';
import type { Tim } from '../../../sv-game/shared/tim';
import { formatAngka } from '../../inti/dasar/angka';
import { giftDariPemicu } from '../../inti/model-game/baris-event';
import type { DefinisiGame } from '../../inti/model-game/definisi';
import type { Gift } from '../../inti/toko/keadaan';
import type { GiftTerpasang } from '../../kit/cari-gift';

/** The board of the web games: ten tiers, two teams. */
export const modulTanggaGift = Object.freeze({ ...buatTanggaGift(), buatTanggaGift });

/** The rules of a board whose sides are `S`, as far as its editor needs them. */
export interface LogikaPapan<S extends string = Tim> {
  readonly KOIN_MAKS: number;
  cleanPapan(papan: unknown): PapanGift<S>;
  barisPapan(
    papan: unknown,
    katalog?: Partial<Record<S, readonly LabelTingkat[]>>,
  ): { no: number; koin: number; kiri: Required<LabelTingkat>; kanan: Required<LabelTingkat> }[];
  cekKoin(koin: readonly number[], indeks: number, nilai: unknown): string;
  giftUtama(papan: unknown, sisi: S): { gift: string };
  taruhGift(papan: unknown, sisi: S, indeks: number, gift: unknown): HasilTaruh<S>;
  gantiGift(papan: unknown, sisi: S, indeks: number, gift: unknown): HasilTaruh<S>;
  hapusGift(papan: unknown, sisi: S, indeks: number): PapanGift<S>;
  tingkatTerdekat(koin: unknown, papan?: unknown): number;
}

export const giftDariPilihan = ({ id, name, img, coin }: Gift): GiftSel => ({
  gift: name,
  giftId: /^\d+$/.test(String(id)) ? Number(id) : 0,
  img: img || '',
  koin: coin || 0,
});

export const cariGiftSel: (gift: GiftSel) => Gift | null = giftDariPemicu;

/** Names the action that coins bring, in a game in which they choose it whatever tier a gift is in. */
export type AksiMenurutKoin<S extends string = Tim> = (sisi: S, koin: number) => string;

/** Says how a gift counts whose price belongs to another tier than its cell, or brings another action; "" when it fits. */
export function catatanGiftSel(
  gift: GiftSel,
  indeks: number,
  papan: { koin: readonly number[] },
  logika: Pick<LogikaPapan, 'tingkatTerdekat'> = modulTanggaGift,
  aksiKoin?: (koin: number) => string,
): string {
  const harga = cariGiftSel(gift)?.coin || gift.koin;
  const kotak = papan.koin[indeks];
  const awal = `Gift ini ${formatAngka(harga)} koin;`;
  if (aksiKoin && harga > kotak && aksiKoin(harga) !== aksiKoin(kotak)) return `${awal} aksinya ${aksiKoin(harga)}`;
  if (!harga || logika.tingkatTerdekat(harga, papan) === indeks + 1) return '';
  return `${awal} ${harga < kotak ? 'jalan sebagai tingkat ini' : 'koinnya dihitung penuh'}`;
}

/** Of such a game, on gifts that are not on its board. */
export function catatanMenurutKoin({ AKSI, AKSI_TIM }: Pick<DefinisiGame, 'AKSI' | 'AKSI_TIM'>): string {
  const harga = AKSI_TIM.maju.map((aksi) => AKSI[aksi].koin);
  return `Gift yang tidak ada di papan tetap jalan untuk tim pengirimnya. Aksinya mengikuti koinnya, bukan harga tingkat di papan: mulai ${harga.slice(1, -1).join(', ')}, dan ${harga.at(-1)} koin aksinya makin besar.`;
}

/** What the streamer is told after a pick; "" when it simply went in. */
export function pesanTaruh({ galat, dari }: Pick<HasilTaruh<string>, 'galat' | 'dari'>, gift: string): string {
  if (galat === 'sama') return `${gift} sudah ada di sini.`;
  if (galat === 'penuh') return 'Satu aksi satu gift: ganti atau hapus gift yang ada.';
  return !galat && dari ? `Satu gift hanya di satu kotak: ${gift} dipindah dari tingkat ${dari.tingkat}.` : '';
}

// ---------------------------------------------------------------- colours

/** Of the first and the second column: a red, green, blue triple, and the colour of its texts. */
export type WarnaPapan = Partial<Record<Tim, { rgb?: string; teks?: string }>>;

const WARNA_PAPAN_BAWAAN = {
  maju: { rgb: '255,138,43', teks: '#ffb27a' },
  mundur: { rgb: '79,174,70', teks: '#a6e27a' },
};

export const WARNA_PAPAN_BIRU: WarnaPapan = { ...WARNA_PAPAN_BAWAAN, mundur: { rgb: '47,132,216', teks: '#9fd0ff' } };

export function gayaWarnaPapan(warna?: WarnaPapan): CSSProperties {
  const variabel = (tim: Tim) => [
    [`--pt-${tim}`, warna?.[tim]?.rgb ?? WARNA_PAPAN_BAWAAN[tim].rgb],
    [`--pt-${tim}-t`, warna?.[tim]?.teks ?? WARNA_PAPAN_BAWAAN[tim].teks],
  ];
  return Object.fromEntries([...variabel('maju'), ...variabel('mundur')]);
}

/** One side's gifts with their tiers, for the gift picker. */
export const giftDiPapan = <S extends string>(papan: PapanGift<S>, sisi: S, nama: string): GiftTerpasang[] =>
  (papan.gift[sisi] ?? []).flatMap((sel, i) =>
    sel.map(({ gift }): GiftTerpasang => [gift, `${nama} tingkat ${i + 1}`]),
  );

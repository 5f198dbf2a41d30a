import type { DonasiAturan } from '../../../../sv-game/shared/aturan/event';
import type { BarisGiftRoblox, SetelanRoblox, SisiRoblox } from '../../../../sv-game/shared/roblox';
import { formatAngka } from '../../../inti/dasar/angka';
import { samaIsi } from '../../../inti/dasar/banding';
import type { Gift } from '../../../inti/toko/keadaan';
import type { ModulUmum } from '../ikat';

// The gift rows of a game without a board: each gift runs one action, so many times.

export interface BarisGift extends BarisGiftRoblox {
  donasi?: DonasiAturan;
}

export type DokumenBaris = Omit<SetelanRoblox, SisiRoblox> & Record<SisiRoblox, BarisGift[]>;

/** A module whose cleaner keeps the rows as they are edited. */
export interface ModulBaris extends ModulUmum {
  clean(masuk?: unknown): DokumenBaris;
  kodeDonasiAktif(setelan: DokumenBaris): readonly { kode: string; harga: number; aksi: string; n: number }[];
  /** The free triggers whose action can be chosen. */
  readonly GRATIS_AKSI?: readonly string[];
  /** The numbers of likes and shares cannot be set. */
  readonly GRATIS_TETAP?: boolean;
  readonly KHUSUS?: readonly { readonly id: string; readonly ket: string }[];
}

/** A column, and in it the row whose gift is replaced. */
export interface SasaranBaris {
  sisi: SisiRoblox;
  giftId?: string;
}

export const JUMLAH_MAKS = 1000;

export const adaTimGanggu = ({ JENIS_DAFTAR }: ModulUmum): boolean => JENIS_DAFTAR.includes('ganggu');
export const judulKolom = ({ JENIS }: ModulUmum, sisi: SisiRoblox): string => JENIS[sisi]?.judul ?? '';
export const namaGift = ({ gift, giftId }: BarisGift): string => gift || `Gift ${giftId}`;

/** "Semangat ×2" */
export const teksAksi = ({ AKSI }: ModulUmum, aksi: string, n: number): string =>
  (AKSI[aksi]?.label ?? 'Aksi') + (n > 1 ? ` ×${formatAngka(n)}` : '');

export const labelAksiJenis = ({ aksiJenis, AKSI }: ModulUmum, sisi: SisiRoblox): string =>
  aksiJenis(sisi)
    .map((id) => AKSI[id].label.toLowerCase())
    .join(', ');

/** A default gift that runs its action more than once, as an example in brackets; "" when there is none. */
export function contohKaliBawaan(K: ModulUmum): string {
  for (const { gift, koin, aksi, n = K.nBawaan(koin, aksi) } of [...K.GANGGU_BAWAAN, ...K.MAJU_BAWAAN]) {
    if (n > 1) return ` (${gift} ${formatAngka(koin)} koin = ${teksAksi(K, aksi, n)})`;
  }
  return '';
}

/** A coin amount as actions: "Roket Raksasa + Semangat ×2" */
export const teksPecahRoblox = (K: ModulUmum, koin: number, sisi: SisiRoblox): string =>
  K.pecah(koin, sisi)
    .map(({ id, n }) => teksAksi(K, id, n))
    .join(' + ') || 'belum cukup untuk tingkat 1';

export function samaBawaanRoblox(K: ModulUmum, setelan: SetelanRoblox): boolean {
  const banding = ({ maju, ganggu, donasi, gratis }: SetelanRoblox) => [maju, ganggu, donasi, gratis];
  return samaIsi(banding(setelan), banding(K.clean({ aturan: setelan.aturan })));
}

export const kembalikanBaris = (K: ModulUmum, { aturan }: SetelanRoblox) => ({
  maju: K.MAJU_BAWAAN,
  ganggu: K.GANGGU_BAWAAN,
  donasi: K.DONASI_BAWAAN,
  gratis: K.GRATIS_BAWAAN,
  aturan,
});

// ---------------------------------------------------------------- edits: each gives the new document

const tiapKolom = (dok: DokumenBaris, ubah: (baris: BarisGift[], sisi: SisiRoblox) => BarisGift[]): DokumenBaris => ({
  ...dok,
  maju: ubah(dok.maju, 'maju'),
  ganggu: ubah(dok.ganggu, 'ganggu'),
});

export const hapusBaris = (dok: DokumenBaris, giftId: string): DokumenBaris =>
  tiapKolom(dok, (kolom) => kolom.filter((baris) => baris.giftId !== giftId));

export const ubahBaris = (dok: DokumenBaris, giftId: string, isi: (baris: BarisGift) => Partial<BarisGift>) =>
  tiapKolom(dok, (kolom) => kolom.map((baris) => (baris.giftId === giftId ? { ...baris, ...isi(baris) } : baris)));

/** Puts the row at the end of a column; its gift leaves any other row. */
function tambahBaris(dok: DokumenBaris, sisi: SisiRoblox, baris: BarisGift): DokumenBaris {
  const sisa = hapusBaris(dok, baris.giftId);
  return { ...sisa, [sisi]: [...sisa[sisi], baris] };
}

export function pasangGift(
  K: ModulUmum,
  dok: DokumenBaris,
  sasaran: SasaranBaris,
  pilihan: Pick<Gift, 'id' | 'name' | 'coin'>,
) {
  const gift = { giftId: String(pilihan.id), gift: pilihan.name, koin: pilihan.coin || 0 };
  const untuk = (aksi: string) => ({ ...gift, aksi, n: Math.min(JUMLAH_MAKS, K.nBawaan(gift.koin, aksi)) });
  if (!sasaran.giftId) return tambahBaris(dok, sasaran.sisi, untuk(K.aksiUntuk(gift.koin, sasaran.sisi)));
  const sisa = gift.giftId === sasaran.giftId ? dok : hapusBaris(dok, gift.giftId);
  return ubahBaris(sisa, sasaran.giftId, ({ aksi }) => untuk(aksi));
}

/** In the other column the row takes the action of the same level. */
export function pindahKolom(K: ModulUmum, dok: DokumenBaris, baris: BarisGift, ke: SisiRoblox): DokumenBaris {
  const urut = K.aksiJenis(ke);
  return tambahBaris(dok, ke, { ...baris, aksi: urut[Math.min(K.AKSI[baris.aksi].tingkat, urut.length) - 1] });
}

/** Moves a row before or behind another one of its column. */
export const urutkanBaris = (dok: DokumenBaris, giftId: string, tujuan: string, sesudah: boolean): DokumenBaris =>
  tiapKolom(dok, (kolom) => {
    const baris = kolom.find((satu) => satu.giftId === giftId);
    const sisa = kolom.filter((satu) => satu !== baris);
    const tempat = sisa.findIndex((satu) => satu.giftId === tujuan);
    return baris && tempat >= 0 ? sisa.toSpliced(tempat + Number(sesudah), 0, baris) : kolom;
  });

/** A row without a code starts from a thousand rupiah for each coin of its gift. */
export const donasiBaris = ({ donasi, koin }: BarisGift): DonasiAturan =>
  donasi ?? { on: false, kode: '', harga: Math.max(1, koin) * 1000 };

import { angkaAman, formatAngka, normalkanTeks } from '../inti/dasar/angka';
import type { AksiKustom } from '../inti/model-aksi';
import { giftPemicu, jenisPemicu, namaGiftNormal, type PemicuAksi, type PemicuDari } from '../inti/model-aksi/pemicu';
import type { Gift } from '../inti/toko/keadaan';

// What the gift picker shows: which gifts, in which order, and which actions use them already.

export const PETUNJUK_CARI_GIFT = 'Cari nama gift, atau ketik harga koin (mis. 1 atau 100)…';

/** Gifts of different names, the cheapest first. */
export function giftUnikUrutHarga<T extends Pick<Gift, 'name' | 'coin'>>(daftar: readonly T[] | null | undefined): T[] {
  const unik = new Map<string, T>();
  for (const gift of Array.isArray(daftar) ? (daftar as readonly T[]) : []) {
    const kunci = namaGiftNormal(gift);
    if (kunci && !unik.has(kunci)) unik.set(kunci, gift);
  }
  return [...unik.values()].sort((a, b) => angkaAman(a.coin) - angkaAman(b.coin));
}

/** The scope of an action: a game's id or "global". */
const lingkupAksi = (scope: string | null | undefined): string => scope || 'global';

// ---------------------------------------------------------------- search

export interface HasilCariGift<T = Gift> {
  hasil: T[];
  /** The price that was searched for; null for a search by name. */
  angka: number | null;
  /** The prices next to it when no gift has it, rising. */
  terdekat: number[];
}

export function saringGift<T extends Pick<Gift, 'name' | 'coin'>>(
  daftar: readonly T[],
  cari: string,
): HasilCariGift<T> {
  const teks = normalkanTeks(cari);
  if (!teks) return { hasil: [...daftar], angka: null, terdekat: [] };
  const digit = teks.replace(/koin$/, '').replace(/[.,\s]/g, '');
  if (!/^\d+$/.test(digit)) {
    return { hasil: daftar.filter((gift) => namaGiftNormal(gift).includes(teks)), angka: null, terdekat: [] };
  }
  const angka = Number(digit);
  const jarak = (gift: T) => Math.abs(angkaAman(gift.coin) - angka);
  const terkecil = daftar.reduce((kecil, gift) => Math.min(kecil, jarak(gift)), Number.POSITIVE_INFINITY);
  const hasil = daftar.filter((gift) => jarak(gift) === terkecil);
  const harga = new Set(terkecil > 0 ? hasil.map((gift) => angkaAman(gift.coin)) : []);
  return { hasil, angka, terdekat: [...harga].sort((a, b) => a - b) };
}

export function labelHasilCariGift({ hasil, angka, terdekat }: HasilCariGift<unknown>, cari: string): string {
  const jumlah = formatAngka(hasil.length);
  const teks = cari.trim();
  if (angka === null) return teks ? `Hasil cari "${teks}" · ${jumlah} gift` : `Semua gift · ${jumlah}`;
  if (!terdekat.length) return `Gift ${formatAngka(angka)} koin · ${jumlah}`;
  return `Tidak ada gift ${formatAngka(angka)} koin · terdekat ${terdekat.map(formatAngka).join(' & ')} koin`;
}

// ---------------------------------------------------------------- use

export interface PetaAksiPemicu {
  /** By the gift's normalised name. */
  gift: Map<string, AksiKustom[]>;
  /** By the kind of every other trigger. */
  ev: Map<string, AksiKustom[]>;
}

/** A gift that has a place in a game's own settings, and the name of that place. */
export type GiftTerpasang = readonly [gift: string | undefined, tempat: string];

/** The game's own gift rules as actions of its scope, so that their gifts do not show as free. */
export const aksiGiftTerpasang = (daftar: readonly GiftTerpasang[], scope: string): AksiKustom[] =>
  daftar.flatMap(([giftName, name], i) =>
    giftName ? [{ id: `_game:${i}`, name, scope, triggers: [{ type: 'gift', giftName }] }] : [],
  );

const adalahPemicuGift = (pemicu: PemicuAksi): pemicu is PemicuDari<'gift'> => jenisPemicu(pemicu) === 'gift';

/** Which actions of a scope each gift and each other trigger starts. */
export function petakanAksiPemicu(
  daftar: readonly (AksiKustom | null)[] | null | undefined,
  scope: string,
): PetaAksiPemicu {
  const peta: PetaAksiPemicu = { gift: new Map(), ev: new Map() };
  const catat = (tujuan: Map<string, AksiKustom[]>, kunci: string, aksi: AksiKustom) => {
    if (!kunci) return;
    const isi = tujuan.get(kunci) ?? [];
    if (!isi.includes(aksi)) tujuan.set(kunci, [...isi, aksi]);
  };
  for (const aksi of daftar ?? []) {
    if (!aksi?.id || lingkupAksi(aksi.scope) !== lingkupAksi(scope)) continue;
    for (const pemicu of aksi.triggers ?? []) {
      if (adalahPemicuGift(pemicu)) catat(peta.gift, namaGiftNormal(giftPemicu(pemicu) ?? pemicu), aksi);
      else catat(peta.ev, jenisPemicu(pemicu), aksi);
    }
  }
  return peta;
}

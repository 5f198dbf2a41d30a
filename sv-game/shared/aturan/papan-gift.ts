import { angkaKetat, jepitKoinGift } from '../angka';
import { adalahRekam, jepit, keRekam, saringReal } from '../bersih/saring';
import { DAFTAR_TIM, type Tim } from '../tim';
import { cleanGift, type GiftSel, kunciNamaGift, samaGift, type TandaGift } from './gift';
import { giftBawaan as giftPapanBawaan } from './gift-bawaan';

export { type GiftSel, kunciNamaGift, type TandaGift } from './gift';

export type GiftPapan<T extends string = Tim> = Record<T, GiftSel[][]>;

/** The streamer's table of gifts: a price a tier, and in each tier one cell a team. */
export interface PapanGift<T extends string = Tim> {
  koin: number[];
  /** Per team its cells, lowest tier first. A cleaned board holds no gift twice. */
  gift: GiftPapan<T>;
}

export interface PutusanGift<T extends string = Tim> {
  /** Empty when the gift is not on the board: the caller decides its side. */
  tim: T | '';
  /** From 1. */
  tingkat: number;
  dariPapan: boolean;
  /** Whether the coins sent reach the tier's price. */
  lurus: boolean;
  koin: number;
}

export interface TempatGift<T extends string = Tim> {
  tim: T;
  tingkat: number;
}

export type GalatPapan = '' | 'tidak sah' | 'sama' | 'penuh';

export interface HasilTaruh<T extends string = Tim> {
  papan: PapanGift<T>;
  /** Where the gift stood before. */
  dari: TempatGift<T> | null;
  galat: GalatPapan;
}

export interface LabelTingkat {
  nama?: string;
  gambar?: string;
  ikon?: string;
}

export interface SelTampil<T extends string = Tim> extends Required<LabelTingkat> {
  tim: T | 'mundur';
  gift: GiftSel | null;
}

export interface BarisPapan<T extends string = Tim> {
  no: number;
  koin: number;
  kiri: SelTampil<T>;
  kanan: SelTampil<T>;
}

export interface OpsiTanggaGift<T extends string = Tim> {
  jumlah?: number;
  bawaan?: readonly number[];
  tim?: readonly T[];
  giftBawaan?: () => GiftPapan<T>;
}

/** A gift rule as `papanDariEvents` reads it. */
interface AturanBergift {
  on?: boolean;
  pemicu?: object;
  aksi?: { kind: string };
}

interface OpsiDariEvents<E, T extends string> {
  timDari?(aturan: E): T | '' | undefined;
  koinKind?(kind: string): number | undefined;
  koin?: unknown;
}

const HARGA_BAWAAN = [1, 5, 10, 20, 30, 99, 199, 299, 499, 999];
const KOIN_MAKS = 99_999;
const MAKS_GIFT_SEL = 1;
const GIFT_GABUNG: Readonly<Record<Tim, string>> = Object.freeze({ maju: 'Rose', mundur: 'TikTok' });

/** Builds the operations on boards of one size. They read any value as a board and change none: each returns a new one. */
export function buatTanggaGift<T extends string = Tim>(opsi: OpsiTanggaGift<T> = {}) {
  const JUMLAH_TINGKAT = opsi.jumlah ?? HARGA_BAWAAN.length;
  const TANGGA_BAWAAN: readonly number[] = Object.freeze([...(opsi.bawaan ?? HARGA_BAWAAN)]);
  const TIM = [...(opsi.tim ?? (DAFTAR_TIM as readonly string[] as readonly T[]))];

  const timSah = (tim: unknown): tim is T => TIM.includes(tim as T);
  const selSah = (indeks: number) => Number.isInteger(indeks) && indeks >= 0 && indeks < JUMLAH_TINGKAT;
  const perTim = <N>(isi: (tim: T) => N) => Object.fromEntries(TIM.map((tim) => [tim, isi(tim)])) as Record<T, N>;
  const giftKosong = (): GiftPapan<T> => perTim(() => Array.from({ length: JUMLAH_TINGKAT }, () => []));

  /** The tier prices when every one is a whole number above the one before it, else null. */
  function koinSah(nilai: unknown): number[] | null {
    if (!Array.isArray(nilai) || nilai.length !== JUMLAH_TINGKAT) return null;
    const koin = Array.from(nilai, angkaKetat);
    const naik = koin.every((n, i) => Number.isInteger(n) && n > (i ? koin[i - 1] : 0) && n <= KOIN_MAKS);
    return naik ? koin : null;
  }

  function giftBawaan(): GiftPapan<T> {
    if (opsi.giftBawaan) return opsi.giftBawaan();
    if (JUMLAH_TINGKAT === HARGA_BAWAAN.length && TIM.join() === DAFTAR_TIM.join()) {
      return giftPapanBawaan() as GiftPapan<string>;
    }
    const gift: GiftPapan<string> = giftKosong();
    for (const tim of DAFTAR_TIM) gift[tim]?.[0].push({ gift: GIFT_GABUNG[tim], giftId: 0, img: '', koin: 1 });
    return gift;
  }

  const bacaPapan = (papan: unknown) => (Array.isArray(papan) ? { koin: papan } : keRekam(papan));
  const bacaHarga = (papan: unknown) => koinSah(bacaPapan(papan).koin) ?? TANGGA_BAWAAN;

  /** The cells as they came, or the default ones when any team's column is missing or has another length. */
  function bacaGift(papan: unknown): Record<T, unknown[]> {
    const gift = keRekam(bacaPapan(papan).gift);
    const lengkap = TIM.every((tim) => {
      const kolom = Object.hasOwn(gift, tim) ? gift[tim] : null;
      return Array.isArray(kolom) && kolom.length === JUMLAH_TINGKAT;
    });
    return lengkap ? (gift as Record<T, unknown[]>) : giftBawaan();
  }

  /** Every entry that stands in a cell, tier by tier and in a tier team by team. */
  function* isiSel(papan: unknown): Generator<TempatGift<T> & { isi: unknown }> {
    const gift = bacaGift(papan);
    for (let i = 0; i < JUMLAH_TINGKAT; i++) {
      for (const tim of TIM) {
        const sel = gift[tim][i];
        if (Array.isArray(sel)) for (const isi of sel) yield { tim, tingkat: i + 1, isi };
      }
    }
  }

  function cleanPapan(papan?: unknown): PapanGift<T> {
    const gift = giftKosong();
    const terpakai = new Set<number | string>();
    for (const { tim, tingkat, isi } of isiSel(papan)) {
      const sel = gift[tim][tingkat - 1];
      const bersih = sel.length < MAKS_GIFT_SEL ? cleanGift(isi) : null;
      if (!bersih) continue;
      const tanda = [bersih.giftId, kunciNamaGift(bersih.gift)].filter(Boolean);
      if (tanda.some((t) => terpakai.has(t))) continue;
      for (const t of tanda) terpakai.add(t);
      sel.push(bersih);
    }
    return { koin: [...bacaHarga(papan)], gift };
  }

  const papanBawaan = () => cleanPapan();

  /** The highest tier that the coins reach. */
  function tingkatTerdekat(koin: unknown, papan?: unknown): number {
    const harga = bacaHarga(papan);
    const n = jepitKoinGift(koin);
    return Math.max(1, harga.findLastIndex((h) => h <= n) + 1);
  }

  /** Where a gift stands: the same id anywhere on the board goes before the same name. */
  function petaGift(papan: unknown, gift: TandaGift | null | undefined): TempatGift<T> | null {
    const dicari = cleanGift(gift);
    if (!dicari) return null;
    for (const tanda of [{ giftId: dicari.giftId }, { gift: dicari.gift }]) {
      for (const { tim, tingkat, isi } of isiSel(papan)) {
        if (adalahRekam(isi) && samaGift(tanda, isi)) return { tim, tingkat };
      }
    }
    return null;
  }

  function giftUtama(papan: unknown, tim: string): Omit<GiftSel, 'koin'> {
    for (const sel of isiSel(papan)) {
      const gift = sel.tim === tim ? cleanGift(sel.isi) : null;
      if (gift) return { gift: gift.gift, giftId: gift.giftId, img: gift.img };
    }
    return { gift: '', giftId: 0, img: '' };
  }

  function putuskanGift(papan: unknown, gift: TandaGift | null | undefined, koin: unknown): PutusanGift<T> {
    const n = jepitKoinGift(koin);
    const tempat = petaGift(papan, gift);
    if (!tempat) return { tim: '', tingkat: tingkatTerdekat(n, papan), dariPapan: false, lurus: true, koin: n };
    return { ...tempat, dariPapan: true, lurus: n >= bacaHarga(papan)[tempat.tingkat - 1], koin: n };
  }

  function koinDonasi(rupiah: unknown, rpKoin: unknown = 100): number {
    const uang = Math.floor(saringReal(rupiah, 0, Number.MAX_SAFE_INTEGER, 0));
    const perKoin = saringReal(rpKoin, Number.NEGATIVE_INFINITY, Number.MAX_SAFE_INTEGER, 0) || 100;
    return Math.floor(uang / Math.max(1, Math.floor(perKoin)));
  }

  function taruh(papan: unknown, tim: string, indeks: number, gift: unknown, ganti: boolean): HasilTaruh<T> {
    const bersih = cleanPapan(papan);
    const baru = cleanGift(gift);
    if (!timSah(tim) || !baru || !selSah(indeks)) return { papan: bersih, dari: null, galat: 'tidak sah' };
    const dari = petaGift(bersih, baru);
    if (dari?.tim === tim && dari.tingkat === indeks + 1) return { papan: bersih, dari, galat: 'sama' };
    if (!ganti && bersih.gift[tim][indeks].length >= MAKS_GIFT_SEL)
      return { papan: bersih, dari: null, galat: 'penuh' };
    // One cell can hold the gift's id and another its name. Either would push the new entry off the board.
    const lepas = perTim((t) => bersih.gift[t].map((sel) => sel.filter((isi) => !samaGift(isi, baru))));
    lepas[tim][indeks] = [baru];
    return { papan: { koin: bersih.koin, gift: lepas }, dari, galat: '' };
  }

  /** Puts a gift into a free cell; it leaves the cell where it stood. */
  const taruhGift = (papan: unknown, tim: string, indeks: number, gift: unknown) =>
    taruh(papan, tim, indeks, gift, false);
  /** As `taruhGift`, but a gift that stands in the cell makes way. */
  const gantiGift = (papan: unknown, tim: string, indeks: number, gift: unknown) =>
    taruh(papan, tim, indeks, gift, true);

  function hapusGift(papan: unknown, tim: string, indeks: number): PapanGift<T> {
    const bersih = cleanPapan(papan);
    if (timSah(tim) && selSah(indeks)) bersih.gift[tim][indeks] = [];
    return bersih;
  }

  const bolehTambah = (papan: unknown, tim: string, indeks: number): boolean =>
    timSah(tim) && selSah(indeks) && cleanPapan(papan).gift[tim][indeks].length < MAKS_GIFT_SEL;

  /** Empty when a tier's new price fits between its neighbours, else the message for the streamer. */
  function cekKoin(koin: readonly number[], indeks: number, nilai: unknown): string {
    const n = Number(nilai);
    const bawah = indeks > 0 ? koin[indeks - 1] : 0;
    const atas = indeks < JUMLAH_TINGKAT - 1 ? koin[indeks + 1] : KOIN_MAKS + 1;
    if (Number.isInteger(n) && n === jepit(n, 1, KOIN_MAKS) && n > bawah && n < atas) return '';
    return `${n} koin tidak disimpan. Harus lebih besar dari tingkat sebelumnya dan lebih kecil dari tingkat berikutnya.`;
  }

  /** The board of a game whose rules name gifts but that never saved one. */
  function papanDariEvents<E extends AturanBergift>(
    events: readonly E[] | null | undefined,
    { timDari, koinKind, koin }: OpsiDariEvents<E, T> = {},
  ): PapanGift<T> {
    const papan: PapanGift<T> = { koin: koinSah(koin) ?? [...TANGGA_BAWAAN], gift: giftKosong() };
    let terisi = false;
    for (const aturan of Array.isArray(events) ? (events as readonly E[]) : []) {
      const gift = cleanGift(aturan?.pemicu);
      if (!gift || aturan.on === false || !aturan.aksi) continue;
      const pilihan = timDari?.(aturan);
      const tim = timSah(pilihan) ? pilihan : ('maju' as T);
      const harga = gift.koin || koinKind?.(aturan.aksi.kind) || 1;
      const sel = papan.gift[tim]?.[tingkatTerdekat(harga, papan) - 1];
      if (!sel || sel.length >= MAKS_GIFT_SEL || petaGift(papan, gift)) continue;
      sel.push({ ...gift, koin: harga });
      terisi = true;
    }
    return cleanPapan(terisi ? papan : papan.koin);
  }

  /** The board as rows for a screen, with the caller's names and pictures of each team's tiers. */
  function barisPapan(papan: unknown, label?: Partial<Record<T, readonly LabelTingkat[]>>): BarisPapan<T>[] {
    const { koin, gift } = cleanPapan(papan);
    const sel = (tim: T | 'mundur', i: number): SelTampil<T> => {
      const { nama, gambar, ikon } = label?.[tim as T]?.[i] ?? {};
      const isi = timSah(tim) ? gift[tim][i][0] : undefined;
      return { tim, nama: nama || `Tingkat ${i + 1}`, gambar: gambar || '', ikon: ikon || '', gift: isi ?? null };
    };
    return koin.map((harga, i) => ({
      no: i + 1,
      koin: harga,
      kiri: sel(TIM[0], i),
      kanan: sel(TIM[1] ?? 'mundur', i),
    }));
  }

  return {
    JUMLAH_TINGKAT,
    TANGGA_BAWAAN,
    KOIN_MAKS,
    MAKS_GIFT_SEL,
    GIFT_GABUNG,
    TIM,
    koinSah,
    cleanGift,
    samaGift,
    giftBawaan,
    cleanPapan,
    papanBawaan,
    tingkatTerdekat,
    petaGift,
    giftUtama,
    putuskanGift,
    koinDonasi,
    taruhGift,
    gantiGift,
    hapusGift,
    bolehTambah,
    cekKoin,
    papanDariEvents,
    barisPapan,
  };
}

export type TanggaGift<T extends string = Tim> = ReturnType<typeof buatTanggaGift<T>>;

const papanUmum = buatTanggaGift();

export const {
  JUMLAH_TINGKAT,
  TANGGA_BAWAAN,
  barisPapan,
  bolehTambah,
  cekKoin,
  cleanPapan,
  gantiGift,
  giftBawaan,
  giftUtama,
  hapusGift,
  koinDonasi,
  koinSah,
  papanBawaan,
  papanDariEvents,
  petaGift,
  putuskanGift,
  taruhGift,
  tingkatTerdekat,
} = papanUmum;
export { cleanGift, GIFT_GABUNG, KOIN_MAKS, MAKS_GIFT_SEL, samaGift };

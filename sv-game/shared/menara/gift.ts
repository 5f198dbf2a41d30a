import { koinSah, putuskanGift, type TandaGift } from '../aturan/papan-gift';
import { adalahRekam, keDaftar, keRekam, keTeks, saringReal } from '../bersih/saring';
import { giftTangga } from '../roblox/sel';
import type { CariGambar, GiftTanggaRoblox, PutusanGiftRoblox } from '../roblox/tipe';
import { durDorong, KOIN_MAKS_M, koinSahM, tanggaGiftM, teksKuasaiM } from '../tangga/dorong';
import { KOIN_TINGKAT_M, TINGKAT_KUASAI_M, TINGKAT_SINEMA_M, tingkatDariKoinM } from '../tangga/melayang';
import {
  AKSI_M,
  AKSI_SISI_M,
  type AksiMenara,
  aksiKoinM,
  aksiMSah,
  SISI_M,
  type Sisi,
  sisiKeTim,
  teksTangga,
  timKeSisi,
  VERSI_M,
} from './aksi';
import { type AturanMenara, cleanMenaraM, type SetelanMenara } from './setelan';

// What a gift runs, and how that is told: in steps, seconds and texts.

export type AturanTangga = Pick<AturanMenara, 'tanggaKoin'> | null;

/** How often an action runs: whole, and at least once. */
export const jumlahM = (n: unknown, maks = KOIN_MAKS_M): number => Math.floor(saringReal(n, 1, maks, 1));

/** Steps of one run at so many coins. */
export const tanggaKoinMn = (aturan: AturanTangga | undefined, koin: unknown): number =>
  tanggaGiftM(aturan, koinSahM(koin) || 1);

/** Steps of n runs, at the action's own price when no coins are given. An unknown action has none. */
export const tanggaAksiM = (id: unknown, n: unknown = 1, koin: unknown = 0, aturan: AturanTangga = null): number =>
  aksiMSah(id) ? tanggaKoinMn(aturan, koinSahM(koin) || AKSI_M[id].koin) * jumlahM(n) : 0;

/** Seconds of one run. */
export const lamaAksiM = (id: unknown, koin: unknown = 0, aturan: AturanTangga = null): number =>
  durDorong(tanggaAksiM(id, 1, koin, aturan));

/** "+3.980 tangga · MENGUASAI 0:40" */
export function efekAksiM(id: unknown, n: unknown = 1, koin: unknown = 0, aturan: AturanTangga = null): string {
  if (!aksiMSah(id)) return '';
  const tangga = teksTangga(AKSI_M[id].sisi, tanggaAksiM(id, n, koin, aturan));
  return AKSI_M[id].kuasai ? `${tangga} · ${teksKuasaiM(lamaAksiM(id, koin, aturan) * jumlahM(n))}` : tangga;
}

// ---------------------------------------------------------------- the board

/** `sisi` is "" for a gift that is not on the board: the document's `lain` then decides. */
export function putusanGiftM(
  setelan: unknown,
  gift: TandaGift | null | undefined,
  koin: unknown,
): PutusanGiftRoblox & { sisi: Sisi | '' } {
  // A document with a board is a cleaned one.
  const { papan } = adalahRekam(keRekam(setelan).papan) ? (setelan as SetelanMenara) : cleanMenaraM(setelan);
  const { tim, ...tempat } = putuskanGift(papan, gift, koin);
  return { ...tempat, sisi: timKeSisi(tim), koinEfek: tempat.lurus ? tempat.koin : papan.koin[tempat.tingkat - 1] };
}

export const putusanKoinM = (setelan: unknown, koin: unknown) => putusanGiftM(setelan, null, koin);

const hargaSah = (harga: unknown): readonly number[] => koinSah(harga) ?? KOIN_TINGKAT_M;

/** From which price on a board's gifts bring a camera moment, and dominate. */
export const koinSinemaM = (papan: unknown): number => hargaSah(keRekam(papan).koin)[TINGKAT_SINEMA_M - 1];
export const koinKuasaiM = (papan: unknown): number => hargaSah(keRekam(papan).koin)[TINGKAT_KUASAI_M - 1];

export const tabelTingkatM = (aturan: AturanTangga = null, harga: unknown = null) =>
  hargaSah(harga).map((koin, i) => {
    const { id: naik, tingkat, sinema, kuasai } = AKSI_M[AKSI_SISI_M.naik[i]];
    const tangga = tanggaKoinMn(aturan, koin);
    return { tingkat, koin, naik, turun: AKSI_SISI_M.turun[i], tangga, dur: durDorong(tangga), sinema, kuasai };
  });

export interface BarisTanggaOverlay
  extends Pick<AksiMenara, 'id' | 'label' | 'ikon' | 'gambar' | 'koin' | 'tangga' | 'dur' | 'sinema' | 'kuasai'> {
  gifts: (GiftTanggaRoblox & { tangga: number })[];
}

/** `lr_tangga`. `maju` and `ganggu` are the two sides again, under the names of the other games' ladders. */
export interface TanggaOverlayMenara extends Record<Sisi | 'maju' | 'ganggu', BarisTanggaOverlay[]> {
  versi: typeof VERSI_M;
  kataIkut: string[];
  kataNaik: string;
  kataTurun: string;
}

export function tanggaOverlayM(setelan: unknown, gambarGift?: CariGambar): TanggaOverlayMenara {
  const { papan, aturan, gratis } = cleanMenaraM(setelan);
  const [naik, turun] = SISI_M.map((sisi) =>
    tabelTingkatM(aturan, papan.koin).map(({ koin, tangga, dur, sinema, kuasai, [sisi]: id }, i) => {
      const { label, ikon, gambar } = AKSI_M[id];
      const gifts = giftTangga(papan.gift[sisiKeTim(sisi)][i], koin, gambarGift).map((gift) => ({ ...gift, tangga }));
      const momen = sinema && aturan.sinematik !== 'mati';
      return { id, label, ikon, gambar, koin, tangga, dur, sinema: momen, kuasai, gifts };
    }),
  );
  const { kataIkut, kataNaik, kataTurun } = gratis;
  return { versi: VERSI_M, naik, turun, maju: naik, ganggu: turun, kataIkut, kataNaik, kataTurun };
}

// ---------------------------------------------------------------- rows of a column

type BarisMasuk = { aksi?: unknown; n?: unknown; koin?: unknown } | null | undefined;

const JALAN_BARIS_MAKS = 1000;

/** What a row runs. Its gift's own coins count only for a single run of the action of their tier. */
export function aksiGiftM(sisi: unknown, aksi: unknown, n: unknown, koinGift: unknown) {
  const koin = koinSahM(koinGift) || 1;
  if (!aksiMSah(aksi)) return { km: aksiKoinM(koin, sisi), koin, n: 1 };
  const jalan = jumlahM(n, JALAN_BARIS_MAKS);
  const ikut = jalan === 1 && tingkatDariKoinM(koin) === AKSI_M[aksi].tingkat;
  return { km: aksi, koin: ikut ? koin : AKSI_M[aksi].koin, n: jalan };
}

/** `kuasai` is the seconds for which the row dominates; `ikut` says that it goes by its gift's own coins. */
export function efekBarisM(baris: BarisMasuk, sisi: unknown = 'naik', aturan: AturanTangga = null) {
  const { km, koin, n } = aksiGiftM(sisi, baris?.aksi, baris?.n, baris?.koin);
  const dur = lamaAksiM(km, koin, aturan) * n;
  return {
    ...{ km, koin, n, dur },
    tangga: tanggaAksiM(km, n, koin, aturan),
    kuasai: AKSI_M[km].kuasai ? dur : 0,
    sinema: AKSI_M[km].sinema,
    ikut: n === 1 && koin === (koinSahM(baris?.koin) || 1),
    teks: efekAksiM(km, n, koin, aturan),
  };
}

export const tanggaBarisM = (baris: BarisMasuk, sisi: unknown = 'naik', aturan: AturanTangga = null): number =>
  efekBarisM(baris, sisi, aturan).tangga;

/** The gift's coins that one of a row's n runs carries; none when `sudahDihitung` is above 0. */
export const kgBarisM = (sudahDihitung: number, n: unknown, koin: unknown): number =>
  sudahDihitung > 0 ? 0 : Math.max(1, Math.round((koinSahM(koin) || 1) / jumlahM(n)));

/** Every row of a document's columns with its side and what it runs. */
const semuaBaris = (setelan: unknown) =>
  SISI_M.flatMap((jenis) =>
    keDaftar(keRekam(setelan)[jenis])
      .filter(adalahRekam)
      .map((baris) => ({ jenis, aksi: keTeks(baris.aksi), n: baris.aksi ? jumlahM(baris.n) : 1, baris })),
  );

export const jenisGiftM = (setelan: unknown, giftId: unknown) =>
  semuaBaris(setelan).find(({ baris }) => baris.giftId && baris.giftId === keTeks(giftId)) ?? { jenis: '' as const };

/** The donation keywords of an old document's rows; a cleaned document has none. */
export const kodeDonasiAktifM = (setelan: unknown) =>
  semuaBaris(setelan).flatMap(({ baris: { donasi, gift, koin }, ...jalan }) => {
    const { on, kode, harga } = keRekam(donasi);
    return on && kode ? [{ kode, harga, ...jalan, gift, koin }] : [];
  });

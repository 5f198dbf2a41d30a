import { bentuk, boolean, bulat, type Medan, type Rentang, rekamDari } from '../bersih/bentuk';
import { keRekam, saringInt } from '../bersih/saring';
import type { Tim } from '../tim';

/** Action kinds per team. */
export type KindTim = Readonly<Record<Tim, readonly string[]>>;

export interface GratisJoin {
  on: boolean;
  /** Index of the ladder step that it triggers. */
  tingkat: number;
}

/** How viewers join a team and act for it without a gift rule. */
export interface SetelanJoin {
  komentar: boolean;
  kataMaju: string;
  kataMundur: string;
  like: boolean;
  /** Likes per like effect. */
  likeTiap: number;
  /** Seconds after joining in which a comment doesn't move a viewer to the other team. */
  pindahJeda: number;
  /** The five coin steps of the join ladder, and per team the action kind of each. */
  tangga: number[];
  tanggaAksi: Record<Tim, string[]>;
  follow: GratisJoin;
  share: GratisJoin;
  /** Whether a join word in a donation message chooses the team. */
  donasiKata: boolean;
  rpKoin: number;
  /** Which of these ways the guide shows. */
  tampil: Record<'komentar' | 'like' | 'follow' | 'share' | 'tangga' | 'donasiLayar', boolean>;
}

export const joinBawaan = (kindTingkat: KindTim): SetelanJoin => ({
  komentar: true,
  kataMaju: 'maju',
  kataMundur: 'mundur',
  like: true,
  likeTiap: 1,
  pindahJeda: 60,
  tangga: [1, 5, 10, 30, 100],
  tanggaAksi: { maju: [...kindTingkat.maju], mundur: [...kindTingkat.mundur] },
  follow: { on: true, tingkat: 0 },
  share: { on: true, tingkat: 1 },
  donasiKata: true,
  rpKoin: 100,
  tampil: { komentar: true, like: true, follow: true, share: true, tangga: true, donasiLayar: false },
});

export const RENTANG_JOIN = {
  likeTiap: { min: 1, maks: 10_000 },
  pindahJeda: { min: 0, maks: 3600 },
  rpKoin: { min: 1, maks: 10_000_000 },
} as const satisfies Partial<Record<keyof SetelanJoin, Rentang>>;

/** The most coins that a step of the ladder may cost. */
export const KOIN_LANGKAH_MAKS = 100_000;

const kata =
  (bawaan: string): Medan<string> =>
  (masuk) =>
    (typeof masuk === 'string' && masuk.trim().toLowerCase().slice(0, 30)) || bawaan;

/** A ladder is taken whole or not at all: one bad step would shift what the others mean. */
const tangga =
  (bawaan: readonly number[]): Medan<number[]> =>
  (masuk) => {
    const langkah = Array.isArray(masuk)
      ? Array.from(masuk, (n) => saringInt(n, Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY, 0))
      : [];
    const naik = langkah.every((n, i) => n > (i ? langkah[i - 1] : 0) && n <= KOIN_LANGKAH_MAKS);
    return langkah.length === bawaan.length && naik ? langkah : [...bawaan];
  };

const gratis = (bawaan: GratisJoin) =>
  rekamDari(bentuk({ on: boolean(bawaan.on), tingkat: bulat(bawaan.tingkat, { min: 0, maks: 4 }) }));

/** The cleaner of a game's join block. */
export function pembersihJoin(bawaan: SetelanJoin, kindTingkat: KindTim, aksiTim: KindTim): Medan<SetelanJoin> {
  function tanggaAksi(masuk: unknown) {
    const isi = (tim: Tim) => {
      const daftar = keRekam(masuk)[tim];
      return kindTingkat[tim].map((kind, i) => {
        const pilih: unknown = Array.isArray(daftar) ? daftar[i] : undefined;
        return aksiTim[tim].find((k) => k === pilih) ?? kind;
      });
    };
    return { maju: isi('maju'), mundur: isi('mundur') };
  }
  const { tampil } = bawaan;
  return bentuk({
    komentar: boolean(bawaan.komentar),
    kataMaju: kata(bawaan.kataMaju),
    kataMundur: kata(bawaan.kataMundur),
    like: boolean(bawaan.like),
    likeTiap: bulat(bawaan.likeTiap, RENTANG_JOIN.likeTiap),
    pindahJeda: bulat(bawaan.pindahJeda, RENTANG_JOIN.pindahJeda),
    tangga: tangga(bawaan.tangga),
    tanggaAksi,
    follow: gratis(bawaan.follow),
    share: gratis(bawaan.share),
    donasiKata: boolean(bawaan.donasiKata),
    rpKoin: bulat(bawaan.rpKoin, RENTANG_JOIN.rpKoin),
    tampil: rekamDari(
      bentuk({
        komentar: boolean(tampil.komentar),
        like: boolean(tampil.like),
        follow: boolean(tampil.follow),
        share: boolean(tampil.share),
        tangga: boolean(tampil.tangga),
        donasiLayar: boolean(tampil.donasiLayar),
      }),
    ),
  }).bersihkan;
}

export const kataJoin = (join: SetelanJoin, tim: Tim): string => (tim === 'maju' ? join.kataMaju : join.kataMundur);

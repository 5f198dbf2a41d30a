import type { SetelanJoin } from '../../../sv-game/shared/aturan/event';
import { giftUtama, type PapanGift, putuskanGift } from '../../../sv-game/shared/aturan/papan-gift';
import { bulatkan } from '../../../sv-game/shared/bersih/saring';
import type { PesanGame } from '../../../sv-game/shared/live/pesan';
import type { Tim } from '../../../sv-game/shared/tim';
import type { Aksi, AturanGame, BatasGratis, CaraGratis, CaraMain, GiftMasuk } from '../aturan-game';
import { aksiDari, batasDari, evGratis, type Katalog } from './umum';

/** What a board game's settings document has at least. */
interface SetelanPapan {
  papan: PapanGift;
  join: SetelanJoin;
  aturan: { followSekali: boolean; shareJeda: number; followDorong: number; shareDorong: number; likeMaksDtk: number };
}

/** A gift as the board counts it, or coins that come without one. */
export interface GiftDihitung {
  /** Empty when the gift is not on the board: the sender's team counts. */
  tim: Tim | '';
  /** From 1. */
  tingkat: number;
  dariPapan: boolean;
  /** On the board at least the tier's price, as the gift's cell promises. */
  koin: number;
  /** What was paid, which every ranking keeps. */
  kg: number;
}

export function hitungGift(papan: PapanGift, gift: GiftMasuk | null, kg: number): GiftDihitung {
  const putusan = putuskanGift(papan, gift, kg);
  const { tim, tingkat, dariPapan, lurus, koin } = putusan;
  return { tim, tingkat, dariPapan, koin: lurus ? koin : papan.koin[tingkat - 1], kg: koin };
}

interface OpsiMainPapan {
  /** Each team's like push, of which follows and shares give a number too. */
  LIKE: Readonly<Record<Tim, string>>;
  /** The actions as which the game shows a follow and a share, where it has any for them. */
  GRATIS?: Readonly<Record<CaraGratis, Readonly<Record<Tim, string>>>>;
  /** What one gift does, by its tier and its coins. A donation comes as a gift that is not on the board. */
  dorong(gift: GiftDihitung, tim: Tim, papan: PapanGift): Omit<Aksi, 'ev'>[];
}

/** Gifts and donations by a board, which decides team and tier. */
export function giftMenurutPapan(
  papan: PapanGift,
  dorong: OpsiMainPapan['dorong'],
): Pick<CaraMain, 'timGift' | 'gift' | 'donasi' | 'giftUtama'> {
  /** Rankings go by what was paid, of which each of several actions has its share. */
  function jalankan(gift: GiftDihitung, tim: Tim, ev: string) {
    const daftar = dorong(gift, tim, papan).map((aksi) => ({ koin: gift.koin, ...aksi }));
    const nilai = daftar.reduce((jumlah, { koin, n = 1 }) => jumlah + koin * n, 0);
    return daftar.map((aksi) => ({
      ...(gift.kg < nilai && { kg: bulatkan((aksi.koin * gift.kg) / nilai, 3) }),
      ...aksi,
      ev,
    }));
  }
  return {
    timGift: (gift) => hitungGift(papan, gift, gift.koin).tim,
    gift(gift, tim) {
      const hitungan = hitungGift(papan, gift, gift.koin);
      return jalankan(hitungan, tim, hitungan.dariPapan ? `p-${tim}-${hitungan.tingkat}` : `tangga-${tim}`);
    },
    donasi: (koin, tim) => jalankan(hitungGift(papan, null, koin), tim, `donasi-${tim}`),
    giftUtama: (tim) => giftUtama(papan, tim),
  };
}

/** A game that is played by its gift board: all that is free is a number of like pushes, and teams are changed freely. */
export function mainPapan(
  { papan, join, aturan }: SetelanPapan,
  { LIKE, GRATIS, dorong }: OpsiMainPapan,
): Omit<CaraMain, 'pesanSetelan'> {
  return {
    ...giftMenurutPapan(papan, dorong),
    gabung: join,
    pindahBebas: true,
    batas: batasDari(aturan),
    like: (n, tim) => [{ kind: LIKE[tim], n, ev: evGratis(tim, 'like') }],
    gratis: (cara, tim) => [
      { kind: LIKE[tim], n: aturan[`${cara}Dorong`], sebagai: GRATIS?.[cara][tim] ?? cara, ev: evGratis(tim, cara) },
    ],
  };
}

interface OpsiGamePapan<S>
  extends OpsiMainPapan,
    Pick<AturanGame<S>, 'nama' | 'bersihkan' | 'bawaan' | 'komentar' | 'koinBesar'> {
  AKSI: Katalog;
  /** The game's own limits, beside those that its rules name. */
  batas?: Partial<Pick<BatasGratis, 'share' | 'per'>>;
  pesanSetelan(setelan: S): PesanGame[];
}

/** The rules of a game that is played by its board alone. */
export function buatAturanPapan<S extends SetelanPapan>(opsi: OpsiGamePapan<S>): AturanGame<S> {
  const { nama, bersihkan, bawaan, komentar, koinBesar } = opsi;
  function main(setelan: S): CaraMain {
    const dasar = mainPapan(setelan, opsi);
    return {
      ...dasar,
      batas: { ...dasar.batas, ...opsi.batas },
      pesanSetelan: () => opsi.pesanSetelan(setelan),
    };
  }
  return { nama, bersihkan, bawaan, komentar, koinBesar, main, aksi: aksiDari(opsi.AKSI) };
}

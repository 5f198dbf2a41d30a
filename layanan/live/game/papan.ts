import type { SetelanJoin } from '../../../sv-game/shared/aturan/event';
import { giftUtama, type PapanGift, type PutusanGift, putuskanGift } from '../../../sv-game/shared/aturan/papan-gift';
import type { PesanGame } from '../../../sv-game/shared/live/pesan';
import type { Tim } from '../../../sv-game/shared/tim';
import type { Aksi, AturanGame, BatasGratis, CaraMain } from '../aturan-game';
import { aksiDari, batasDari, evGratis, type Katalog } from './umum';

/** What a board game's settings document has at least. */
interface SetelanPapan {
  papan: PapanGift;
  join: SetelanJoin;
  aturan: { followSekali: boolean; shareJeda: number; followDorong: number; shareDorong: number; likeMaksDtk: number };
}

interface OpsiMainPapan {
  /** Each team's like push, of which follows and shares give a number too. */
  LIKE: Readonly<Record<Tim, string>>;
  /** What one gift does, by its tier and its coins. A donation comes as a gift that is not on the board. */
  dorong(gift: Omit<PutusanGift, 'tim'>, tim: Tim): Omit<Aksi, 'ev'>[];
}

/** Gifts and donations by a board, which decides team and tier. */
export function giftMenurutPapan(
  papan: PapanGift,
  dorong: OpsiMainPapan['dorong'],
): Pick<CaraMain, 'timGift' | 'gift' | 'donasi' | 'giftUtama'> {
  const denganEv = (gift: PutusanGift, tim: Tim, ev: string) => dorong(gift, tim).map((aksi) => ({ ...aksi, ev }));
  return {
    timGift: (gift) => putuskanGift(papan, gift, gift.koin).tim,
    gift(gift, tim) {
      const putusan = putuskanGift(papan, gift, gift.koin);
      return denganEv(putusan, tim, putusan.dariPapan ? `p-${tim}-${putusan.tingkat}` : `tangga-${tim}`);
    },
    donasi: (koin, tim) => denganEv(putuskanGift(papan, null, koin), tim, `donasi-${tim}`),
    giftUtama: (tim) => giftUtama(papan, tim),
  };
}

/** A game that is played by its gift board: all that is free is a number of like pushes, and teams are changed freely. */
export function mainPapan(
  { papan, join, aturan }: SetelanPapan,
  { LIKE, dorong }: OpsiMainPapan,
): Omit<CaraMain, 'pesanSetelan'> {
  return {
    ...giftMenurutPapan(papan, dorong),
    gabung: join,
    pindahBebas: true,
    batas: batasDari(aturan),
    like: (n, tim) => [{ kind: LIKE[tim], n, ev: evGratis(tim, 'like') }],
    gratis: (cara, tim) => [{ kind: LIKE[tim], n: aturan[`${cara}Dorong`], ev: evGratis(tim, cara) }],
  };
}

interface OpsiGamePapan<S> extends OpsiMainPapan, Pick<AturanGame<S>, 'nama' | 'bersihkan' | 'bawaan' | 'komentar'> {
  AKSI: Katalog;
  /** The game's own limits, beside those that its rules name. */
  batas?: Partial<Pick<BatasGratis, 'share' | 'per'>>;
  pesanSetelan(setelan: S): PesanGame[];
}

/** The rules of a game that is played by its board alone. */
export function buatAturanPapan<S extends SetelanPapan>(opsi: OpsiGamePapan<S>): AturanGame<S> {
  const { nama, bersihkan, bawaan, komentar } = opsi;
  function main(setelan: S): CaraMain {
    const dasar = mainPapan(setelan, opsi);
    return {
      ...dasar,
      batas: { ...dasar.batas, ...opsi.batas },
      pesanSetelan: () => opsi.pesanSetelan(setelan),
    };
  }
  return { nama, bersihkan, bawaan, komentar, main, aksi: aksiDari(opsi.AKSI) };
}

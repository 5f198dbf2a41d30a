/*
 * Plays a timed script of joins, gifts and likes into the race's core, so that a round runs
 * without a real audience. Most rows go straight to the core; a few steer the show instead, by
 * starting a flood of small gifts, raising a cut card or jumping the clock. The step is hooked
 * into the game here and moves the script first, then a flood that may have just begun.
 */
import type { Tim } from '../../../../shared/tim';
import { buatBanjir } from '../../../dua-kubu/uji/banjir';
import { type BarisNaskah, buatNaskahDuaKubu } from '../../../dua-kubu/uji/naskah';
import type { GameDuaKubuKualibelanga } from '../game';

type Isi =
  | { jenis: 'gabung' | 'gift' | 'like'; tim: Tim; nama: string; koin?: number; n?: number }
  | { jenis: 'banjir' | 'potong' | 'lompat'; n: number };
type Baris = BarisNaskah<Isi>;

const gabung = (detik: number, tim: Tim, nama: string): Baris => [detik, { jenis: 'gabung', tim, nama }];
const gift = (detik: number, tim: Tim, nama: string, koin: number, n = 1): Baris => [
  detik,
  { jenis: 'gift', tim, nama, koin, n },
];
const like = (detik: number, tim: Tim, n: number): Baris => [
  detik,
  { jenis: 'like', tim, nama: tim === 'maju' ? 'Intan' : 'Joko', n },
];

/**
 * Rows of a second and what happens then. The opening is shared by both scripts, and the chosen
 * ending is appended to it.
 */
const AWAL: readonly Baris[] = [
  gabung(-3.4, 'maju', 'Ayu'),
  gabung(-2.8, 'mundur', 'Bayu'),
  gift(0.6, 'maju', 'Citra', 1),
  gift(1.4, 'mundur', 'Dimas', 1),
  gabung(2, 'maju', 'Eka'),
  gabung(2.4, 'mundur', 'Fajar'),
  gift(3, 'maju', 'Gita', 10),
  gift(4.2, 'mundur', 'Hadi', 20),
  like(5.2, 'maju', 8),
  like(5.2, 'mundur', 6),
  gift(6, 'maju', 'Kiki', 30),
  gift(9.6, 'mundur', 'Lina', 99),
  gift(11, 'maju', 'Citra', 5, 3),
  gift(12.2, 'mundur', 'Dimas', 1, 5),
  [13.4, { jenis: 'banjir', n: 200 }],
  gift(15.2, 'maju', 'Maya', 199),
  gift(17, 'mundur', 'Nanda', 199),
  like(19, 'maju', 12),
  gift(22, 'maju', 'Citra', 999),
  gift(26.6, 'mundur', 'Dimas', 499),
];

const PANJANG: readonly Baris[] = [
  gift(31, 'maju', 'Gita', 20),
  gift(32, 'mundur', 'Hadi', 10),
  gabung(33, 'maju', 'Oki'),
  like(34, 'maju', 8),
  like(34, 'mundur', 8),
  gift(36, 'mundur', 'Lina', 299),
  gift(39, 'maju', 'Kiki', 299),
  gift(43, 'mundur', 'Hadi', 20, 2),
  gift(44, 'maju', 'Eka', 10),
  gift(46, 'mundur', 'Nanda', 999),
  gift(50, 'maju', 'Maya', 499),
  gift(53, 'mundur', 'Putri', 30),
  gift(54, 'mundur', 'Bayu', 5),
  gift(55.5, 'maju', 'Gita', 99),
];

/**
 * The card goes up at 30.4 and the clock jumps at 31, both with 11 s left, so the card already
 * covers the picture when the time changes.
 */
const PENDEK: readonly Baris[] = [
  [30.4, { jenis: 'potong', n: 11 }],
  [31, { jenis: 'lompat', n: 11 }],
  gift(33, 'mundur', 'Lina', 299),
  like(34, 'maju', 8),
  like(34, 'mundur', 8),
  gift(36.5, 'maju', 'Kiki', 299),
  gift(38, 'mundur', 'Bayu', 5),
];

/**
 * The number of names is even, so a name keeps its team in `giftBanjir`: i = 0, 12 and 24 all give
 * Rani to `maju`, and i = 1 and 13 give Sari to `mundur`.
 */
const NAMA_BANJIR = ['Rani', 'Sari', 'Tono', 'Umi', 'Vina', 'Wati', 'Yuda', 'Zaki', 'Asep', 'Budi', 'Dewi', 'Ucok'];

/** Plays an audience in every round. The short script skips to the finish behind a card. */
export function buatDemoDuaKubuKualibelanga(game: GameDuaKubuKualibelanga, { pendek = false } = {}) {
  const { inti, S, D } = game;
  let banjir: ReturnType<typeof buatBanjir> | null = null;

  const giftBanjir = (i: number) =>
    inti.terima({
      jenis: 'gift',
      tim: i % 2 ? 'mundur' : 'maju',
      koin: 1,
      n: 1,
      nama: NAMA_BANJIR[i % NAMA_BANJIR.length],
    });

  const naskah = buatNaskahDuaKubu(inti, [...AWAL, ...(pendek ? PENDEK : PANJANG)], (isi) => {
    if (isi.jenis === 'potong') D.V.potong = { t0: S.now, sisa: isi.n };
    else if (isi.jenis === 'lompat') inti.keSisa(isi.n);
    else if (isi.jenis === 'banjir') {
      banjir = buatBanjir(giftBanjir);
      // So many gifts a second for one second: the row at 13.4 asks for 200.
      banjir.mulai(isi.n, 1);
    } else inti.terima(isi);
  });

  function update(dt: number) {
    naskah.langkah();
    banjir?.langkah(dt);
  }

  // Drops a flood that is still running, so its remaining gifts do not spill into the next round.
  inti.on('siap', () => {
    banjir = null;
  });
  game.tambahKait(update);
  return { update };
}

import type { KindLomba } from '../../../shared/lomba';
import type { BarisDemo, Lakon } from './skenario';

// The demo's gifts and the scenes that every race has; a game lists its own among them.

export const DEMO_LOMBA: readonly BarisDemo[] = [
  [1.5, (s) => s.beri('maju1', 1, 3)],
  [3, (s) => s.beri('mundur1', 2)],
  [4.5, (s) => s.beri('likeMaju', 3, 20)],
  [5, (s) => s.beri('likeMundur', 8, 20)],
  [6.5, (s) => s.beri('maju2', 3)],
  [9, (s) => s.beri('mundur2', 4)],
  [12, (s) => s.beri('maju3', 5)],
  [16, (s) => s.beri('mundur3', 6)],
  [20, (s) => s.beri('maju4', 11)],
  [26, (s) => s.beri('mundur4', 12)],
  [32, (s) => s.ketukOtomatis('diam')],
  [37, (s) => s.beri('maju5', 1)],
  [50, (s) => s.beri('mundur5', 12)],
  [62, (s) => s.aduKuat100()],
  [76, (s) => s.hujan()],
];

/** A scene of one gift, from a sample viewer and at a gap. */
export const adeganGift =
  (gap: number, kind: KindLomba, nomor: number): Lakon =>
  (s) => {
    s.setGap(gap);
    s.beri(kind, nomor);
  };

/** A scene of the host under one of the tapper's patterns. */
export const adeganPola =
  (pola: string, gap: number): Lakon =>
  (s) => {
    s.ketukOtomatis(pola);
    s.setGap(gap);
  };

export const ADEGAN_AWAL_LOMBA: Readonly<Record<string, Lakon>> = {
  main(s, { A }) {
    s.keSisa(0.62 * A.durasi);
    s.setGap(37);
    s.beri('maju3', 5);
    s.beri('mundur1', 2, 2);
  },
  mini: (s) => s.hujan(),
  samping: (s) => s.duel('maju2', 3, 'mundur3', 6),
  adu(s) {
    s.setGap(12);
    s.aduKuat100();
  },
};

export const ADEGAN_AKHIR_LOMBA: Readonly<Record<string, Lakon>> = {
  akhir(s) {
    s.setGap(-14);
    s.keSisa(9.5);
  },
  foto: (s) => s.fotoFinis(0.4),
  menang(s) {
    s.beri('maju2', 5);
    s.beri('mundur1', 12, 2);
    s.fotoFinis(48);
  },
  kalah(s) {
    s.beri('maju1', 1, 2);
    s.beri('mundur2', 6);
    s.fotoFinis(-120);
  },
  seri: (s) => s.fotoFinis(0),
  piala: (s) => s.piala('maju'),
};

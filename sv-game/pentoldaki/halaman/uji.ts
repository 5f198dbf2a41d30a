/*
 * Gives tests a handle on a running game. Gifts enter through the bus, joins go to the game as
 * comments, and positions are set directly through the game's own test hooks.
 */
import type { BusGift } from '../../runtime/bus-gift';
import { adalahKindPentoldaki } from '../../shared/pentoldaki';
import type { Tim } from '../../shared/tim';
import type { GamePentoldaki } from '../game';

export interface BahanUji {
  bus: BusGift;
  game: GamePentoldaki;
}

export type UjiPentoldaki = ReturnType<typeof buatUji>;

declare global {
  /** Only with the demo, the test panel or stepping by hand. */
  var PD_UJI: UjiPentoldaki;
}

function buatUji({ bus, game }: BahanUji) {
  // `S` is taken once, so the later reads count on the game changing that object in place.
  const { S, uji } = game;
  // Runs on between calls: a second `gabung(10)` brings numbers 11 to 20, not the same viewers
  // again.
  let nomor = 0;

  function kirim(kind: string, n = 1, nama = 'Penguji', av = ''): boolean {
    // An unknown kind never reaches the bus.
    if (!adalahKindPentoldaki(kind)) return false;
    bus.ingest(kind, n, nama, '', av);
    return true;
  }

  return {
    kirim,
    status: game.status,
    interaksi: game.interaksi,
    akun: () => ({
      ...game.inti.akun(),
      busTotal: bus.total,
      busApplied: bus.applied,
      sama: bus.total === bus.applied,
    }),
    banjir: (perDetik: number) => uji.banjir(perDetik),
    // Four units short of the far end: with a length of 100, position 96.
    keGerbang: () => uji.setel({ pos: S.A.panjang - 4 }),
    keKolam: () => uji.setel({ pos: 4 }),
    /** The next push ends the round. */
    paksaAkhir(tim: Tim = 'maju') {
      // The state is set before the gift is sent, so that the push starts half a unit from its
      // goal with one health point left there.
      uji.setel(tim === 'maju' ? { pos: S.A.panjang - 0.5, hpGerbang: 1 } : { pos: 0.5, hpGerobak: 1 });
      kirim(tim === 'maju' ? 'mangkok' : 'benang', 1, tim === 'maju' ? 'Penutup' : 'Penutup_oy');
    },
    adu() {
      kirim('turbo', 1, 'Jagoan');
      kirim('rebahan', 1, 'Jagoan_oy');
    },
    gabung(n = 10) {
      // `n` counts for each team, so 10 makes twenty viewers. No team is passed along with these
      // comments.
      for (let i = 0; i < n; i++) {
        nomor++;
        game.interaksi({ jenis: 'komentar', nama: `Pembeli${nomor}`, teks: 'bakso' });
        game.interaksi({ jenis: 'komentar', nama: `Oyen${nomor}`, teks: 'oyen' });
      }
    },
  };
}

/** The test API, also published as `PD_UJI`. */
export function pasangUjiPentoldaki(bahan: BahanUji): UjiPentoldaki {
  globalThis.PD_UJI = buatUji(bahan);
  return PD_UJI;
}

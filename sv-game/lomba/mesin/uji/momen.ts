import { type KindLomba, LANGKAH_PER_DETIK } from '../../../shared/lomba';
import type { Tim } from '../../../shared/tim';
import type { GameDasarLomba } from '../halaman/tipe';
import { sedangLomba } from '../inti';
import { DETIK_LANGKAH_LOMBA } from '../tetapan';

// Made-up gifts and ready-made moments of a race. The gifts go through the bus like real ones.

const NAMA_CONTOH = ['Budi', 'Sari', 'Dewi', 'Agus', 'Rina', 'Joko', 'Putri', 'Wawan', 'Lina', 'Eko', 'Maya', 'Rudi'];

/** The sample viewers are told by their number, from 1 to 12. */
export const namaContoh = (nomor: number): string => NAMA_CONTOH[nomor - 1];

// biome-ignore format: a list of short words
const DAUR_BANJIR: readonly KindLomba[] = [
  'maju1', 'mundur1', 'maju2', 'mundur2', 'likeMaju', 'likeMundur', 'maju3', 'mundur3', 'maju1', 'mundur1',
  'maju4', 'mundur4', 'maju5', 'mundur5',
];

/** Sets a job for so many seconds of race time from now. */
export type Jadwalkan = (detik: number, tugas: () => unknown) => void;

const menurutSisi = (sisi: Tim, besar: number) => (sisi === 'mundur' ? -besar : besar);

export function buatMomenLomba(game: GameDasarLomba, jadwalkan: Jadwalkan) {
  const { inti, S } = game;

  /** A gift from a sample viewer. */
  const beri = (kind: KindLomba, nomor: number, n = 1, koin?: number) =>
    game.kirim(kind, n, namaContoh(nomor), '', '', koin);

  /** Starts a race at once, unless one runs. */
  function jalankanLomba() {
    if (sedangLomba(S)) return;
    if (S.fase !== 'siap') inti.paksaFase('siap');
    inti.paksaFase('main');
  }

  function berturut(banyak: number, selang: number, kirim: (i: number) => unknown): number {
    for (let i = 0; i < banyak; i++) jadwalkan(i * selang, () => kirim(i));
    return banyak;
  }

  function banjir(perDetik = 5000, detik = 10): number {
    let sisa = 0;
    let ke = 0;
    berturut(Math.round(detik * LANGKAH_PER_DETIK), DETIK_LANGKAH_LOMBA, () => {
      // Counted in sixtieths of a gift, so that no rounding loses the last one.
      for (sisa += perDetik; sisa >= LANGKAH_PER_DETIK; sisa -= LANGKAH_PER_DETIK, ke++) {
        const koin = ke % 11 === 0 ? 2 + (ke % 150) : undefined;
        game.kirim(DAUR_BANJIR[ke % DAUR_BANJIR.length], 1, `Penonton${ke % 97}`, '', '', koin);
      }
    });
    return perDetik * detik;
  }

  /** One gift for each team at the same moment. */
  function duel(maju: KindLomba, nomorMaju: number, mundur: KindLomba, nomorMundur: number): number {
    jalankanLomba();
    beri(maju, nomorMaju);
    beri(mundur, nomorMundur);
    return 2;
  }

  function keSisa(detik: number): boolean {
    jalankanLomba();
    return inti.keSisa(detik);
  }

  function setGap(meter: number): number {
    inti.setGap(meter);
    return S.gap;
  }

  /** The next step ends the race at this gap; the host still moves in it. */
  function fotoFinis(gap = 0.4): boolean {
    keSisa(DETIK_LANGKAH_LOMBA);
    setGap(gap - S.host.laju * DETIK_LANGKAH_LOMBA);
    return true;
  }

  return {
    beri,
    jalankanLomba,
    duel,
    banjir,
    keSisa,
    setGap,
    fotoFinis,
    hujan: () => berturut(40, 0.05, (i) => beri(i % 3 === 2 ? 'mundur1' : 'maju1', (i % 8) + 1)),
    combo: (kind = 'maju2', nama = namaContoh(1)) => berturut(10, 0.12, () => game.kirim(kind, 1, nama)),
    aduKuat100: () => duel('maju5', 1, 'mundur5', 12),
    splashBesarDuaKubu: () => duel('maju4', 11, 'mundur4', 6),
    salip() {
      jalankanLomba();
      // The first metres of a race count no overtake.
      if (S.rata < 90) keSisa(0.88 * S.A.durasi);
      setGap(-8);
      jadwalkan(0.2, () => beri('maju3', 5));
      return true;
    },
    piala(sisi: Tim = 'maju') {
      game.atur({ aturan: { seriPiala: 2 } });
      S.piala.seri = { maju: 0, mundur: 0, [sisi]: 1 };
      return fotoFinis(menurutSisi(sisi, 42));
    },
    juara() {
      game.atur({ aturan: { targetWin: Math.max(1, S.win + 1) } });
      S.juaraSudah = false;
      return fotoFinis(36);
    },
    beruntun(sisi: Tim = 'maju') {
      S.streak = menurutSisi(sisi, 2);
      return fotoFinis(menurutSisi(sisi, 30));
    },
  };
}

export type MomenLomba = ReturnType<typeof buatMomenLomba>;

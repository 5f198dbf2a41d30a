import type { Sisi } from '../../shared/tangga/sisi';
import type { GameTangga } from '../game/tipe';
import { TANPA_NAMA } from '../inti/keadaan-awal';
import { keadaanTangga as S } from '../keadaan';
import { NAMA_DEMO } from '../tetapan';

/** What a script plays on. */
export interface Pentas {
  readonly game: Pick<GameTangga, 'kirim' | 'ke' | 'inti' | 'koinPenonton' | 'rondeBaru' | 'resetPenuh' | 'banner'>;
  /** Calls a function after so many seconds of the engine's clock; after none, at once. */
  jadwal(detik: number, panggil: () => void): void;
}

/** A gift, its sender (a name, or the number of a sample name), and the seconds until it is sent. */
export type GiftNaskah = readonly [kind: string, pengirim: number | string, detik?: number];

/** Counted from 1; number 0 is a viewer without a name. */
export const namaDemo = (nomor: number): string => NAMA_DEMO[nomor - 1] ?? TANPA_NAMA;

export const deret = (banyak: number, gift: (i: number) => GiftNaskah): GiftNaskah[] =>
  Array.from({ length: banyak }, (_, i) => gift(i));

// biome-ignore format: a table
const BANJIR = [
  ['naik2', 0], ['turun1', 0.04], ['naik1', 0.09], ['turun3', 0.13], ['naik3', 0.18], ['turun2', 0.22],
  ['naik1', 0.27], ['turun1', 0.31], ['naik2', 0.36], ['turun2', 0.4], ['naik4', 0.45], ['turun4', 0.5],
] as const;
const SAAT_SPLASH = [0, 0.9, 1.8, 3.2];
const PENGIRIM_SPLASH = { naik: [1, 3, 5, 11], turun: [2, 6, 4, 12] };

/** Moments of a live as timed gifts, through the game's own entry. Each answers how many it sends. */
export function buatNaskah(pentas: Pentas) {
  function beri(...daftar: GiftNaskah[]): number {
    for (const [kind, pengirim, detik = 0] of daftar) {
      const nama = typeof pengirim === 'string' ? pengirim : namaDemo(pengirim);
      pentas.jadwal(detik, () => pentas.game.kirim(kind, 1, nama));
    }
    return daftar.length;
  }

  function dari(tangga: number, ...daftar: GiftNaskah[]): number {
    pentas.game.ke(tangga);
    return beri(...daftar);
  }

  /** Where a big gift has room in both directions. */
  const diTengah = (...daftar: GiftNaskah[]) => (S.pos < 300 || S.pos > 700 ? dari(500, ...daftar) : beri(...daftar));
  const duelBesar = () => diTengah(['naik4', 1], ['turun4', 12]);
  const sisiDari = (sisi?: string): Sisi => (sisi === 'turun' ? 'turun' : 'naik');

  return {
    beri,
    dari,
    banjir: () => beri(...BANJIR.map(([kind, detik], i): GiftNaskah => [kind, i + 1, detik])),
    hujanRose: () => beri(...deret(40, (i) => [i % 3 === 2 ? 'turun1' : 'naik1', (i % 8) + 1, 0.05 * i])),
    combo10: (kind = 'naik2', nama = namaDemo(1)) => beri(...deret(10, (i) => [kind, nama, 0.12 * i])),
    aduKuat100: duelBesar,
    splashBesarDuaKubu: duelBesar,
    aduBergantian: () =>
      dari(
        400,
        ['naik4', 11],
        ...deret(3, (i) => ['turun3', 6 - i, 8.5 + 2.5 * i]),
        ...deret(5, (i) => ['naik2', 3, 17 + 0.3 * i]),
      ),
    /** NAIK sends three of four in the first half, TURUN in the second. */
    perangRose() {
      const kind = (i: number) => (i < 50 === (i % 4 === 2) ? 'turun1' : 'naik1');
      return beri(...deret(100, (i) => [kind(i), ((5 * i) % 12) + 1, 0.1 * i]));
    },
    tahanPuncak: () => dari(S.A.puncak, ['naik3', 7], ['turun2', 8, 0.4], ['turun3', 6, 6]),
    splashBesar(diminta?: string) {
      const sisi = sisiDari(diminta);
      return beri(...deret(4, (i) => [sisi + (i + 1), PENGIRIM_SPLASH[sisi][i], SAAT_SPLASH[i]]));
    },
    cutscene: (sisi?: string) => diTengah(sisi === 'turun' ? ['turun4', 12] : ['naik4', 11]),
    cutsceneRuntun: () => diTengah(['naik4', 11], ['naik4', 11, 1.2], ['naik4', 1, 2.6], ['naik4', 11, 11.2]),
    jebolPelan() {
      pentas.game.ke(1);
      pentas.game.inti.setTembok(1, 400);
      return beri(['turun4', 10]);
    },
    gift99: (sisi?: string) =>
      pentas.game.kirim(`${sisiDari(sisi)}1`, 1, namaDemo(sisi === 'turun' ? 12 : 1), '', '', 99),
    panjat: (on: boolean) => pentas.game.inti.panjat(on),
    /** Sets the summit's countdown; false when none runs. */
    hitungKe(angka: number): boolean {
      if (S.hitung.aktif) Object.assign(S.hitung, { angka, t: 0, pulsa: 1 });
      return S.hitung.aktif;
    },
  };
}

export type Naskah = ReturnType<typeof buatNaskah>;

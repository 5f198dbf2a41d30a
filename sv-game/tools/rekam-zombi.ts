// The hook by which a program outside the page stages Hantu Bekal's scenes and plays its preview frame by frame.
import type { KirimAksi } from '../runtime/halaman';
import { ambilMilik } from '../shared/bersih/saring';
import { AKSI_ZOMBI, type KindZombi } from '../shared/zombi';
import type { GameZombi } from '../zombi/game';
import { buatNaskah, DETIK_BINGKAI } from './bersama/naskah';

declare global {
  // Undefined until pasangRekam has run; a later call puts a new hook in place of the old one.
  var ZB_REKAM: ReturnType<typeof buatRekam> | undefined;
}

interface BahanRekam {
  game: GameZombi;
  kirim: KirimAksi;
  maju(detik: number): unknown;
}

const NAMA = {
  lapar: ['Budi', 'Sari', 'Rizky', 'Dewi', 'Agus', 'Putri'],
  kebun: ['Wati', 'Joko', 'Intan', 'Bayu', 'Lina', 'Hendra'],
};

/** `nama` counts in the list of the gift's own team. */
type Gift = readonly [kind: KindZombi, n: number, nama: number];

const LAMA_PRATINJAU = 27;
/**
 * Each row is a second of the script and the gift sent then: kind, count, and the index of the
 * giver in the team's list. The last gift comes at 9.2, well before the script's 27 seconds are
 * over.
 */
const PRATINJAU: readonly (readonly [detik: number, ...Gift])[] = [
  [1.9, 'bakso', 2, 0],
  [2.5, 'cabai', 3, 0],
  [3.3, 'tahu', 4, 2],
  [3.9, 'pisang', 2, 1],
  [4.8, 'durian', 2, 2],
  [5.6, 'skuter', 1, 3],
  [6.4, 'nenek', 1, 1],
  [8, 'sandal', 3, 4],
  [9.2, 'mertua', 1, 3],
];

function buatRekam({ game, kirim, maju }: BahanRekam) {
  const { S, uji } = game;
  const naskah = buatNaskah(maju);
  const { lewatkan } = naskah;
  // The kind decides the team and so the list of names. Both lists hold six, so an index of 6 or
  // more would send undefined as the giver.
  const beri = (...[kind, n, nama]: Gift) => kirim(kind, n, NAMA[AKSI_ZOMBI[kind].tim][nama]);

  // The hp rule is set before the new round begins, and the jump to `meter` comes last. With
  // `tungguMain` false the jump follows a single frame step, whatever the phase is by then.
  function siapkan(meter: number, hp = 1000, tungguMain = true) {
    game.atur({ aturan: { hp } });
    game.resetWin();
    game.rondeBaru();
    uji.otomatis(true, true);
    maju(DETIK_BINGKAI);
    if (tungguMain) lewatkan(4, () => S.fase === 'main');
    uji.keMeter(meter);
  }

  function jebol() {
    siapkan(893);
    uji.hp(0.03);
    beri('skuter', 2, 4);
    lewatkan(10, () => S.fase === 'akhir');
    lewatkan(2.45);
  }

  const ADEGAN = {
    main() {
      siapkan(260);
      beri('bakso', 2, 0);
      beri('durian', 1, 0);
      beri('tahu', 3, 2);
      beri('pisang', 2, 1);
      lewatkan(1.6);
    },
    jeda() {
      siapkan(320);
      beri('bus', 1, 1);
      lewatkan(1.6);
    },
    jebol,
    menang() {
      jebol();
      lewatkan(10, () => S.fase === 'hasil');
      lewatkan(0.8);
    },
  };

  return {
    adegan(nama: string) {
      const tata = ambilMilik(ADEGAN, nama);
      if (!tata) return { galat: `adegan tidak dikenal: ${nama}` };
      // An empty script replaces a preview that may still be under way, before the staging moves
      // time through the same `naskah`.
      naskah.mulai([], 0);
      tata();
      return { fase: S.fase, ronde: S.ronde, pos: Math.round(S.pos), jeda: S.jeda };
    },
    /** Starts a script and gives its seconds; 0 when there is none of that name. */
    video(nama: string) {
      if (nama !== 'pratinjau') return 0;
      siapkan(560, 500, false);
      uji.hp(0.2);
      // Each row becomes a second and a callback, so a gift is sent when its callback runs and not
      // here: the first row turns into 1.9 and beri('bakso', 2, 0).
      naskah.mulai(
        PRATINJAU.map(([detik, ...gift]) => [detik, () => beri(...gift)]),
        LAMA_PRATINJAU,
      );
      return naskah.lama;
    },
    maju(dt = DETIK_BINGKAI) {
      // The step comes first, so that the time, phase and pause returned below describe the game
      // after it.
      const selesai = !naskah.maju(dt);
      return { t: naskah.t, selesai, fase: S.fase, jeda: S.jeda };
    },
    // Turns off the two switches that siapkan turned on. Neither adegan nor video does this, so a
    // caller has to end with it.
    selesai() {
      naskah.kosongkan();
      uji.otomatis(false, false);
    },
  };
}

export function pasangRekam(bahan: BahanRekam) {
  globalThis.ZB_REKAM = buatRekam(bahan);
  return globalThis.ZB_REKAM;
}

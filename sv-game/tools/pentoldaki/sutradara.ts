// The moves that Pentol Mendaki's scenes and scripts are made of.

import type { GamePentoldaki } from '../../pentoldaki/game';
import type { JembatanPentoldaki } from '../../pentoldaki/halaman/jembatan';
import { buatElemen } from '../../runtime/elemen';
import { AKSI_PENTOLDAKI, type KindPentoldaki, TEMA_PENTOLDAKI } from '../../shared/pentoldaki';
import { buatNaskah, DETIK_BINGKAI, jumlahBingkai } from '../bersama/naskah';

export interface BahanSutradara {
  game: GamePentoldaki;
  jembatan: JembatanPentoldaki;
  maju(detik: number): unknown;
}

/**
 * Viewer names for each team, 18 and 14 of them. Larger crowds start again from the first name.
 */
export const NAMA = {
  maju: 'Budi Sari Rizky Dewi Agus Putri Dimas Ayu Fajar Nia Eko Rina Yoga Tika Andi Maya Bagus Wulan'.split(' '),
  mundur: 'Wati Joko Intan Bayu Lina Hendra Citra Gilang Mega Rudi Vina Tono Sinta Arif'.split(' '),
};
/**
 * Ends the search for a theme even if no round brings it.
 */
const RONDE_MAKS = 12;
const HP_TIPIS = 18;
const GAYA_TEKS =
  'position:absolute;left:50%;bottom:3.2%;transform:translateX(-50%);z-index:99;box-sizing:border-box;' +
  'width:max-content;max-width:92%;padding:.4em .8em;border:.12em solid #ffd35a;border-radius:.5em;' +
  'background:rgba(20,12,8,.82);color:#fff;font-weight:800;font-size:calc(3.6*var(--u));line-height:1.25;' +
  'text-align:center;white-space:pre-line;pointer-events:none';

/**
 * Wraps a running game in the moves that scenes and scripts use. Gifts go through `jembatan`,
 * joins through `game.interaksi`, and direct changes of state through `inti.setel`. Time passes
 * only by way of `naskah`, which drives `maju`.
 */
export function buatSutradara({ game, jembatan, maju }: BahanSutradara) {
  const { S, inti } = game;
  const naskah = buatNaskah(maju);
  /** Each is done once, when its test first holds. */
  const bersyarat: [uji: () => boolean, kerja: () => void][] = [];
  const giliran = { maju: 0, mundur: 0 };

  const keterangan = buatElemen('div', 'pd-teks-rekam');
  keterangan.style.cssText = GAYA_TEKS;
  keterangan.hidden = true;
  document.getElementById('hud')?.append(keterangan);

  // Each team has its own counter, so givers take turns: the fifteenth gift for `mundur` gets
  // index 14 % 14 = 0, the first name again. A gift with an explicit name does not use up a turn.
  function penonton(kind: KindPentoldaki) {
    const { tim } = AKSI_PENTOLDAKI[kind];
    return NAMA[tim][giliran[tim]++ % NAMA[tim].length];
  }

  /** `besar` makes it a big gift of so many coins. */
  function gift(kind: KindPentoldaki, n = 1, besar?: number, nama = penonton(kind)) {
    jembatan.aksi({ kind, n, by: nama, ev: besar ? 'tangga' : '', besar });
  }

  return {
    ...{ game, naskah, bersyarat, gift },
    /** Several ordinary gifts, each kind so many times. */
    beri(daftar: Partial<Record<KindPentoldaki, number>>) {
      for (const [kind, n] of Object.entries(daftar)) gift(kind as KindPentoldaki, n);
    },
    // The default counts stay below the lengths of the name lists, so no name joins twice.
    gabung(pembeli = 16, oyen = 13) {
      const banyak = { maju: pembeli, mundur: oyen };
      for (const tim of ['maju', 'mundur'] as const) {
        for (let i = 0; i < banyak[tim]; i++)
          game.interaksi({ jenis: 'gabung', nama: NAMA[tim][i % NAMA[tim].length], tim });
      }
    },
    /** Themes follow the rounds. */
    tema(id: string) {
      // An unknown theme changes nothing; without this check the loop below would use up rounds to
      // the limit.
      if (!TEMA_PENTOLDAKI.some((tema) => tema.id === id)) return;
      while (S.tema !== id && S.ronde < RONDE_MAKS) game.rondeBaru();
    },
    // `langkah` counts frames, not seconds; it limits the wait if the phase never comes.
    tungguFase: (fase: typeof S.fase, langkah: number) =>
      naskah.lewatkan(langkah * DETIK_BINGKAI, () => S.fase === fase),
    // Turns the seconds into a whole number of frames first.
    jalan: (detik: number) => naskah.lewatkan(jumlahBingkai(detik) * DETIK_BINGKAI),
    taruh: (pos: number) => inti.setel({ pos }),
    /** The buyers' last push against a gate that is nearly through. */
    dobrak(hpGerbang = HP_TIPIS) {
      // Puts the meeting point 2 short of the end with a weak gate, so that one push may decide
      // the round.
      inti.setel({ pos: S.A.panjang - 2, hpGerbang });
      gift('turbo');
    },
    // The mirror of `dobrak`: 2 from the start, with a weak cart and a gift for the other team.
    ceburkan() {
      inti.setel({ pos: 2, hpGerobak: HP_TIPIS });
      gift('rebahan');
    },
    teks(isi: string) {
      keterangan.textContent = isi;
      // An empty text hides the box.
      keterangan.hidden = !isi;
    },
  };
}

export type Sutradara = ReturnType<typeof buatSutradara>;

// What the recorders of the two races share.
import { matikanPartikelLomba } from '../../lomba/mesin/efek/partikel';
import type { GameLomba } from '../../lomba/mesin/halaman/game';
import { DETIK_LANGKAH_LOMBA as LANGKAH, TOLERANSI } from '../../lomba/mesin/tetapan';
import { KIND_TINGKAT } from '../../shared/lomba';
import { DETIK_BINGKAI, jumlahBingkai } from '../bersama/naskah';
import type { GayaDatar } from './datar';

/** Metres between the two at the line of a scripted finish. */
export const GAP_FOTO = 0.4;

interface RupaDatarLomba {
  tabir: string;
  ikon: number;
  garis: string;
  panah: readonly [maju: string, mundur: string];
}

export const gayaDatarLomba = ({ tabir, ikon, garis, panah }: RupaDatarLomba): GayaDatar => ({
  ...{ ikon, garis, tabir: [tabir, 0.42], geserLatar: 0.3, tegak: false },
  tim: [
    { kinds: KIND_TINGKAT.maju, pendar: '255,122,26', pekat: [0.58, 0.22], panah: panah[0], kilau: '255,179,71' },
    { kinds: KIND_TINGKAT.mundur, pendar: '62,134,224', pekat: [0.62, 0.22], panah: panah[1], kilau: '142,201,255' },
  ],
  // biome-ignore format: a table
  letak: [[0.36, 0.83], [0.66, 0.665], [0.34, 0.5], [0.65, 0.335], [0.38, 0.165]],
});

/** Clears a race of all that was played in it. A chain is announced as a record only when it beats `rekor`. */
export function resetLomba({ skenario, serap, inti, pentas, S }: GameLomba, resetVisual: () => void, rekor: number) {
  skenario.hentiDemo();
  skenario.bersih();
  serap();
  inti.reset();
  resetVisual();
  matikanPartikelLomba(pentas);
  for (const nama of Object.keys(S.kt)) delete S.kt[nama];
  S.rekor.semua = rekor;
}

interface KaitSutradara {
  reset(): void;
  /** The pattern with which the host keeps a chain. */
  pola: string;
  /** Lets the rival be placed afresh instead of running to its place. */
  lepasSaingan(): void;
}

export function buatSutradaraLomba(game: GameLomba, kait: KaitSutradara) {
  const { S, inti, skenario } = game;
  /** Seconds of video that are not yet game steps. */
  let tampungan = 0;
  let gapFinis: number | null = null;

  /** Whatever the gifts did meanwhile, the race ends at the gap that the script asked for. */
  function pakuFinis() {
    if (gapFinis === null || S.fase !== 'akhir' || S.sisa > 2 * LANGKAH + TOLERANSI) return;
    inti.setGap(gapFinis - S.host.laju * S.sisa);
    gapFinis = null;
  }

  function maju(detik: number) {
    for (let i = 0; i < jumlahBingkai(detik); i++) {
      for (tampungan += DETIK_BINGKAI * (S.timeScale || 1); tampungan >= LANGKAH - TOLERANSI; tampungan -= LANGKAH) {
        pakuFinis();
        game.step(LANGKAH);
      }
      S.labelDemo = false;
      game.render();
    }
  }

  function reset() {
    kait.reset();
    tampungan = 0;
    gapFinis = null;
  }

  function rapikan() {
    S.labelDemo = false;
    kait.lepasSaingan();
  }

  /** A clean race, at its countdown. */
  function dariAwal() {
    reset();
    skenario.ketukOtomatis(kait.pola);
    rapikan();
  }

  return {
    ...{ game, maju, dariAwal, pulihkan: reset },
    /** One of the game's test scenes, after the race has run for `ancang` seconds. */
    adegan(nama: string, ancang = 1.2) {
      dariAwal();
      inti.paksaFase('main');
      maju(ancang);
      skenario.adegan(nama);
      rapikan();
    },
    /** A photo finish in so many seconds. */
    finisDalam(detik: number) {
      skenario.keSisa(detik);
      inti.setGap(GAP_FOTO - S.host.laju * detik * (S.A.sprintAkhir ? 2 : 1));
      gapFinis = GAP_FOTO;
    },
  };
}

export type SutradaraLomba = ReturnType<typeof buatSutradaraLomba>;

export const adegan = (nama: string, ancang?: number) => (s: SutradaraLomba) => s.adegan(nama, ancang);

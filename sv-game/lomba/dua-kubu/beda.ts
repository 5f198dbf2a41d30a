import { MULAI_ANGKA_SIAP } from '../../runtime/kanvas/dua-kubu';
import type { GameDuaKubu as IdGame } from '../../shared/dua-kubu';
import type { PerTim } from './inti';
import type { OpsiSutradara } from './sutradara';

/** All in which the two games' pages differ, apart from what they draw and play. */
export interface BedaDuaKubu {
  /** The root element's class, and the prefix of the page elements'. */
  awalan: string;
  /** The teams' names, which are also the join words until the settings bring others. */
  label: PerTim<string>;
  sutradara: Omit<OpsiSutradara, 'aksiNama'>;
  /** The runners already hop when the loading screen fades; the boats lie still until it is gone. */
  loopMenunggu: boolean;
  // What is outside this page has come to rely on the rest: parent pages on what each game takes from them, and
  // programs that film a page step by step on how far each call brings it.
  /** The parent's "atur" may itself be the rules; the parent may set the tiers by "tangga". */
  aturPolos: boolean;
  tanggaInduk: boolean;
  /** A page that is stepped by hand has sound effects to record. */
  suaraSaatLangkah: boolean;
  /** Every call takes a step, however short; otherwise whole steps only, and the rest is kept for the next call. */
  selaluMelangkah: boolean;
  /** Wins may be changed by hand. */
  winManual: boolean;
}

export const BEDA_DUAKUBU: Readonly<Record<IdGame, BedaDuaKubu>> = {
  kualibelanga: {
    awalan: 'kb',
    label: { maju: 'KUALI', mundur: 'BELANGA' },
    sutradara: {
      maksKartu: 2,
      jedaKartu: 0.4,
      prioritasBalas: true,
      bekuLuarLomba: true,
      bannerSiap: MULAI_ANGKA_SIAP,
      kartuTungguSplash: true,
    },
    loopMenunggu: false,
    aturPolos: true,
    tanggaInduk: false,
    suaraSaatLangkah: true,
    selaluMelangkah: true,
    winManual: true,
  },
  pacu3: {
    awalan: 'p3',
    label: { maju: 'KAWAN', mundur: 'LAWAN' },
    sutradara: { prioritasBalas: true, bekuLuarLomba: true },
    loopMenunggu: true,
    aturPolos: false,
    tanggaInduk: true,
    suaraSaatLangkah: false,
    selaluMelangkah: false,
    winManual: false,
  },
};

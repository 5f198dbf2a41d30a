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
  /** A page that is stepped by hand still has sound effects. */
  suaraSaatLangkah: boolean;
  /** The parent's "atur" may itself be the rules; the parent may set the tiers by "tangga". */
  aturPolos: boolean;
  tanggaInduk: boolean;
  /** Stepping by hand takes at least one step and draws; otherwise whole steps, and the rest is kept. */
  selaluMelangkah: boolean;
  winManual: boolean;
  /** The loop starts under the loading screen, and not after its fade. */
  mulaiDini: boolean;
}

export const BEDA_DUAKUBU: Readonly<Record<IdGame, BedaDuaKubu>> = {
  kualibelanga: {
    awalan: 'kb',
    label: { maju: 'KUALI', mundur: 'BELANGA' },
    sutradara: { maksKartu: 2, jedaKartu: 0.4, prioritasBalas: true, bekuLuarLomba: true, kartuTungguSplash: true },
    suaraSaatLangkah: true,
    aturPolos: true,
    tanggaInduk: false,
    selaluMelangkah: true,
    winManual: true,
    mulaiDini: true,
  },
  pacu3: {
    awalan: 'p3',
    label: { maju: 'KAWAN', mundur: 'LAWAN' },
    sutradara: { prioritasBalas: true, bekuLuarLomba: true },
    suaraSaatLangkah: false,
    aturPolos: false,
    tanggaInduk: true,
    selaluMelangkah: false,
    winManual: false,
    mulaiDini: false,
  },
};

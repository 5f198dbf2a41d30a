import type { SetelanJoin } from '../../../sv-game/shared/aturan/event';
import { tingkatTerdekat } from '../../../sv-game/shared/aturan/papan-gift';
import { keRekam, saringInt } from '../../../sv-game/shared/bersih/saring';
import {
  type AturanDuaKubu,
  bacaKindDuaKubu,
  type GameDuaKubu,
  kindDuaKubu,
  type ModeMain,
  NAMA_TINGKAT_DUAKUBU,
} from '../../../sv-game/shared/dua-kubu';
import type { HasilDuaKubu, MasukMentah } from '../../../sv-game/shared/live/pesan';
import type { Tim } from '../../../sv-game/shared/tim';
import type { CaraMain } from '../aturan-game';
import { bacaMvp } from '../hasil';
import type { IsiHasil } from '../keadaan';
import { giftMenurutPapan } from './papan';
import { batasDari, evGratis } from './umum';

/** What the two-camp mode reads of a race's settings. */
export interface SetelanDuaKubu {
  join: SetelanJoin;
  aturan: Parameters<typeof batasDari>[0] & { cara: ModeMain; duakubu: AturanDuaKubu };
}

/** A race in the two-camp mode, which has a board of its own. A follow or a share is a free push of a low tier. */
export const mainDuaKubu = ({ join, aturan }: SetelanDuaKubu): Omit<CaraMain, 'pesanSetelan'> => ({
  // The page gives a tier its price's metres, so a dear gift in a cheap cell runs as the tier that its coins reach.
  ...giftMenurutPapan(aturan.duakubu.tangga, ({ tingkat, kg }, tim) => [
    { kind: kindDuaKubu('gift', tim, Math.max(tingkat, tingkatTerdekat(kg, aturan.duakubu.tangga))), kg },
  ]),
  gabung: join,
  // The classic mode's limit on likes has no field on this mode's pages.
  batas: batasDari({ followSekali: aturan.followSekali, shareJeda: aturan.shareJeda }),
  like: (n, tim) => [{ kind: kindDuaKubu('like', tim), n, ev: evGratis(tim, 'like') }],
  gratis: (cara, tim) => [{ kind: kindDuaKubu(cara, tim, join[cara].tingkat + 1), ev: evGratis(tim, cara) }],
});

export function aksiDuaKubu(game: GameDuaKubu, kind: string): { label: string; tim: Tim } | undefined {
  const aksi = bacaKindDuaKubu(kind);
  if (!aksi) return undefined;
  return { label: aksi.jenis === 'like' ? 'Like' : NAMA_TINGKAT_DUAKUBU[game][aksi.tingkat - 1].nama, tim: aksi.tim };
}

/** The history counts a round of `maju` as the streamer's. Each mode counts its rounds from 1. */
export function bacaHasilDuaKubu({ menang, ronde, win, podiumTim }: MasukMentah<HasilDuaKubu>): IsiHasil {
  const jumlahWin = (tim: Tim) => saringInt(keRekam(win)[tim], 0, 1e9, 0);
  function terbaik(tim: Tim) {
    const podium = keRekam(podiumTim)[tim];
    return bacaMvp(Array.isArray(podium) ? podium[0] : null);
  }
  return {
    mode: 'duakubu',
    hasil: menang === 'maju' ? 'menang' : menang === 'mundur' ? 'kalah' : 'seri',
    ronde: saringInt(ronde, 0, 1e9, 0),
    win: `${jumlahWin('maju')}:${jumlahWin('mundur')}`,
    mvp: { maju: terbaik('maju'), mundur: terbaik('mundur') },
  };
}

import { gamePengendaliRoblox } from '../../inti/katalog/game-hp';
import type { TabAturGame } from '../../inti/rute';
import { tabAturTerkunci } from '../../inti/rute';
import { adaAturGratisHp } from '../../setelan/hp/model-gratis';
import { TEKS_HP } from '../../teks/teks-hp';

// How a game's settings are cut into tabs on the phone.

const TAB_ATUR_HP = [
  ['aksi', 'Aksi game'],
  ['aturan', 'Aturan'],
  ['suara', 'Suara'],
] as const;
export type TabAtasAtur = (typeof TAB_ATUR_HP)[number][0];

/** The parts of the tab "Aksi game", and the section of the desktop's page that each one shows. */
export const CIP_ATUR_HP = { gift: 'gift', lain: 'tangga', donasi: 'donasi', gratis: 'gratis' } as const;
export type CipAturHp = keyof typeof CIP_ATUR_HP;

export const LABEL_CIP_ATUR_HP: Readonly<Record<CipAturHp, string>> = {
  gift: 'Gift tim',
  lain: 'Gift lain',
  donasi: 'Donasi',
  gratis: 'Gratis',
};

const CIP = Object.keys(CIP_ATUR_HP) as CipAturHp[];

/** The games that have these parts. */
const GAME_CIP_LENGKAP: ReadonlySet<string> = new Set(['tangga', 'kualibelanga', 'pacu3', 'tanjakan']);

export const cipAturHp = (game: string): readonly CipAturHp[] => (GAME_CIP_LENGKAP.has(game) ? CIP : []);

/** The tabs that an address may name; `urut` is the gift list in its reorder mode. */
const tabRuteAturHp = (game: string): readonly TabAturGame[] =>
  GAME_CIP_LENGKAP.has(game)
    ? ['gift', 'lain', 'donasi', 'gratis', 'urut', 'aturan', 'suara']
    : ['gift', 'urut', 'aturan', 'suara'];

/** The top tab and the part of it that an address leads to. */
export function tabAturHp(game: string, rute: string): { atas: TabAtasAtur; cip: CipAturHp | '' } {
  const tab = tabRuteAturHp(game).find((satu) => satu === rute) ?? 'gift';
  // A game in Roblox has no sounds here; its music is among its rules.
  if (tab === 'suara' && gamePengendaliRoblox(game)) return { atas: 'aturan', cip: '' };
  if (tab === 'aturan' || tab === 'suara') return { atas: tab, cip: '' };
  return { atas: 'aksi', cip: CIP.find((cip) => cip === tab) ?? 'gift' };
}

/** The note under the tabs. `tanggaSaja`: the page under it is the gift ladder, without a part for other gifts. */
export function catatanAturHp(kunci: string, diTabAksi = true, tanggaSaja = false): string {
  const awal: Readonly<Record<string, string>> = {
    donasi: TEKS_HP.aturDonasiPc,
    lain: tanggaSaja ? TEKS_HP.aturLainTangga : '',
    gift: TEKS_HP.aturUrutDiTab,
  };
  return [diTabAksi && awal[kunci], TEKS_HP.aturCatatan].filter(Boolean).join(' ');
}

/** The tabs that the phone draws with a page of its own; "" = the desktop's page stands there. */
export function tabTerkunciHp(game: string, atas: string, cip: string): 'gratis' | 'suara' | '' {
  if (atas === 'aksi' && cip === 'gratis' && adaAturGratisHp(game)) return 'gratis';
  return atas === 'suara' && game !== 'tangga' ? 'suara' : '';
}

/** While a live of this phone runs, what its viewers count on stays closed. */
export const tabAturHpTerlihat = (sesiHp: boolean, game = ''): readonly (typeof TAB_ATUR_HP)[number][] =>
  TAB_ATUR_HP.filter(([tab]) => {
    if (tab === 'suara' && gamePengendaliRoblox(game)) return false;
    return !sesiHp || !tabAturTerkunci.includes(tab === 'aksi' ? 'gift' : tab);
  });

import { adalahRekam } from '../../../sv-game/shared/bersih/saring';
import { salinDalam } from '../../inti/dasar/banding';
import { dokBawaan } from '../../inti/dokumen';
import { entriGameDok } from '../../inti/dokumen/dok-game';
import type { AksiKustom } from '../../inti/model-aksi';
import type { DokKontrol, KeadaanAplikasi, Pengaman } from '../../inti/toko/keadaan';

/** The safety fields that a game sets for itself. */
const BIDANG_PENGAMAN_GAME = ['hpOn', 'hpApps', 'zones'] as const;

const PENGAMAN_KOSONG: Pengaman = {};
const gabungan = new WeakMap<Pengaman, { akun: Pengaman; hasil: Pengaman }>();

/** The phone safety that applies to a game. */
export function ambilPengamanGame({ docs }: Pick<KeadaanAplikasi, 'docs'>, game: string): Pengaman {
  const akun = docs.kontrol?.data?.pengaman ?? PENGAMAN_KOSONG;
  const milik = entriGameDok(docs.kontrol?.data, game)?.pengaman;
  if (!adalahRekam(milik)) return akun;
  const lama = gabungan.get(milik);
  if (lama?.akun === akun) return lama.hasil;
  const sendiri = BIDANG_PENGAMAN_GAME.filter((medan) => milik[medan] !== undefined);
  const hasil: Pengaman = { ...akun, ...Object.fromEntries(sendiri.map((medan) => [medan, milik[medan]])) };
  gabungan.set(milik, { akun, hasil });
  return hasil;
}

/** What a hotkey slot of the account means in a game: the game's copy of the action, or a global action itself. */
function slotGame(id: string, game: string, actions: AksiKustom[]): string {
  const milikGame = actions.filter(({ scope }) => scope === game);
  const milik =
    milikGame.find((aksi) => aksi.id === id) ??
    milikGame.find((aksi) => aksi.from === id) ??
    milikGame.find((aksi) => aksi.id === `${id}-${game}`);
  if (milik) return milik.id;
  return actions.some((aksi) => aksi.id === id && (!aksi.scope || aksi.scope === 'global')) ? id : '';
}

/** A game's own part of the `kontrol` document, made from the account's. */
export function buatKontrolGame(
  { pengaman, slots = [] }: Pick<DokKontrol, 'pengaman' | 'slots'>,
  game: string,
  actions: AksiKustom[] = [],
): { pengaman: Pengaman; slots: string[] } {
  const { hpOn, hpApps = [], zones = [] } = { ...dokBawaan('kontrol').pengaman, ...pengaman };
  const ada = actions.filter(adalahRekam);
  return {
    pengaman: salinDalam({ hpOn: Boolean(hpOn), hpApps, zones }),
    slots: Array.from({ length: 5 }, (_, i) => (slots[i] ? slotGame(slots[i], game, ada) : '')),
  };
}

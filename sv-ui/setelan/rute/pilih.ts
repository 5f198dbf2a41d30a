/*
 * Maps a game's id to the names of its action, window and rules pages. The action and window
 * pickers try the game's own entry first, then the general Roblox page, then the general web page,
 * and the first match wins. The rules picker reads the second half of the pair that the window
 * picker returns whole, and has a fallback instead of null.
 */
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { adaModulRoblox } from '../../../sv-game/shared/roblox';
import { adalahGameWeb } from '../../inti/model-game/definisi';
import type { NamaHalamanAksi, NamaHalamanGame } from './halaman';

// Which page a game gets. A game that is neither a web game nor one in Roblox has no document that the general
// pages could edit, and gets none.

const TABEL_AKSI: Readonly<Record<string, NamaHalamanAksi>> = {
  tanjakan: 'HalamanAksiGameTanjakan',
  tangga: 'HalamanAksiGameTangga',
  kualibelanga: 'HalamanAksiGameKualibelanga',
  pacu3: 'HalamanAksiGamePacu3',
  zombi: 'HalamanAksiGameZombi',
  bendungan: 'HalamanAksiGameBendungan',
  pentoldaki: 'HalamanAksiGamePentoldaki',
  menara: 'HalamanAksiGameMenara',
  gerobak: 'HalamanAksiGameGerobak',
  lari: 'HalamanAksiGameLari',
  sultanbola: 'HalamanAksiGameSultanbola',
  jelajah: 'HalamanAksiGameSultanbola',
};

export type BagianJendelaAturan = readonly [jendela: NamaHalamanGame, aturan: NamaHalamanGame];

/** The games whose page "Jendela & aturan" has a window part and a rules part. */
const TABEL_JENDELA_ATURAN: Readonly<Record<string, BagianJendelaAturan>> = {
  bendungan: ['JendelaGameUmum', 'HalamanAturanBendungan'],
  pacu: ['JendelaGameUmum', 'HalamanAturanPacu'],
  tangga: ['JendelaTangga', 'HalamanAturanTangga'],
  kualibelanga: ['JendelaKualibelanga', 'HalamanAturanKualibelanga'],
  pacu3: ['JendelaPacu3', 'HalamanAturanPacu3'],
  zombi: ['JendelaGameUmum', 'HalamanAturanZombi'],
  pentoldaki: ['JendelaGameUmum', 'HalamanAturanPentoldaki'],
};

export function pilihHalamanAksi(id: string): NamaHalamanAksi | null {
  // Has to come before the Roblox test, or menara would get HalamanAksiGameRoblox.
  const milik = ambilMilik(TABEL_AKSI, id);
  if (milik) return milik;
  if (adaModulRoblox(id)) return 'HalamanAksiGameRoblox';
  return adalahGameWeb(id) ? 'HalamanAksiGameDuaTim' : null;
}

export function pilihHalamanJendela(id: string): NamaHalamanGame | BagianJendelaAturan | null {
  if (id === 'tanjakan') return 'HalamanJendelaAturanTanjakan';
  const bagian = ambilMilik(TABEL_JENDELA_ATURAN, id);
  if (bagian) return bagian;
  // Caught here because the general Roblox answer below would take menara too.
  if (id === 'menara') return 'HalamanBukaGameMenara';
  if (adaModulRoblox(id)) return 'HalamanBukaGameRoblox';
  // pacu6 has no pair in the table and so gets one single page.
  return adalahGameWeb(id) ? 'HalamanJendelaGame' : null;
}

export function pilihHalamanAturan(id: string): NamaHalamanGame {
  if (id === 'tanjakan') return 'HalamanJendelaAturanTanjakan';
  // pacu gives its pair's second name, HalamanAturanPacu; without a pair the lookup is undefined
  // and the fallback applies.
  return ambilMilik(TABEL_JENDELA_ATURAN, id)?.[1] ?? 'HalamanAturanRoyale';
}

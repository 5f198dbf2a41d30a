import type { ComponentType } from 'react';
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { adaModulRoblox } from '../../../sv-game/shared/roblox';
import { halamanAtur } from './halaman-nanti';

// The page "Jendela & aturan" of each game: how its window is opened, and its rules.

/** Window part and rules part of the games whose page has both. */
export const TABEL_JENDELA_ATURAN: Readonly<Record<string, readonly [jendela: string, aturan: string]>> = {
  bendungan: ['JendelaGameUmum', 'HalamanAturanBendungan'],
  pacu: ['JendelaGameUmum', 'HalamanAturanPacu'],
  tangga: ['JendelaTangga', 'HalamanAturanTangga'],
  kualibelanga: ['JendelaKualibelanga', 'HalamanAturanKualibelanga'],
  pacu3: ['JendelaPacu3', 'HalamanAturanPacu3'],
  zombi: ['JendelaGameUmum', 'HalamanAturanZombi'],
  pentoldaki: ['JendelaGameUmum', 'HalamanAturanPentoldaki'],
};

interface PropsJendelaDanAturan {
  game: string;
  Jendela: ComponentType<{ game: string }>;
  Aturan: ComponentType<{ game: string }>;
}

/** The page's name for games without an entry in the table. */
export function namaHalamanJendela(game: string): string {
  if (game === 'tanjakan') return 'HalamanJendelaAturanTanjakan';
  if (game === 'menara') return 'HalamanBukaGameMenara';
  return adaModulRoblox(game) ? 'HalamanBukaGameRoblox' : 'HalamanJendelaGame';
}

export function RuteJendelaAturan({ game }: { game: string }) {
  const bagian = ambilMilik(TABEL_JENDELA_ATURAN, game);
  if (!bagian) {
    const Halaman = halamanAtur(namaHalamanJendela(game));
    return <Halaman game={game} />;
  }
  const [Jendela, Aturan] = bagian.map((nama) => halamanAtur(nama));
  const Halaman = halamanAtur<PropsJendelaDanAturan>('HalamanJendelaDanAturan');
  return <Halaman game={game} Jendela={Jendela} Aturan={Aturan} />;
}

/** The desktop's sound page, for games without one of the phone's own. */
export function AturanGameHp(props: { game: string; route: unknown }) {
  const Halaman = halamanAtur<typeof props>('HalamanSuaraGame');
  return <Halaman {...props} />;
}

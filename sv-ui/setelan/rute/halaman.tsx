import type { ComponentType } from 'react';
import { nanti } from '../../hp/bersama/nanti';
import type { InfoGame } from '../../inti/katalog/katalog-game';
import type { RuteDesktop } from '../../inti/toko/keadaan';

// Every settings page, each downloaded when it first shows: one game's settings bring no other game's pages.

export interface PropsGame {
  game: InfoGame;
}

/** `route.sub` names the section to open at. */
export interface PropsGameRute extends PropsGame {
  route: RuteDesktop;
}

export interface PropsJendelaDanAturan extends PropsGame {
  Jendela: ComponentType<PropsGame>;
  Aturan: ComponentType<PropsGame>;
}

// A page's props follow from its name.
export type NamaHalamanAksi = Extract<keyof typeof HALAMAN, `HalamanAksiGame${string}`>;
export type NamaHalamanGame = Exclude<keyof typeof HALAMAN, NamaHalamanAksi | keyof PropsLain>;

interface PropsLain {
  HalamanJendelaDanAturan: PropsJendelaDanAturan;
  HalamanSuaraGame: PropsGameRute;
  // The phone's own panels.
  GiftTimHp: { id: string; urut: boolean; onUrut: (on: boolean) => void; logo?: string };
  AksiGratisHp: { id: string };
  SuaraGameHp: PropsGame;
}

interface PropsHalaman extends PropsLain, Record<NamaHalamanAksi, PropsGameRute>, Record<NamaHalamanGame, PropsGame> {}

type NamaHalaman = keyof PropsHalaman;
type TabelHalaman = { readonly [N in NamaHalaman]: () => Promise<ComponentType<PropsHalaman[N]>> };

const HALAMAN = {
  // The game window
  HalamanJendelaGame: async () => (await import('../jendela/halaman')).HalamanJendelaGame,
  HalamanJendelaDanAturan: async () => (await import('../jendela/halaman')).HalamanJendelaDanAturan,
  JendelaGameUmum: async () => (await import('../jendela/umum')).JendelaGameUmum,
  // Tanjakan
  HalamanJendelaAturanTanjakan: async () => (await import('../tanjakan/aturan')).HalamanJendelaAturanTanjakan,
  HalamanAksiGameTanjakan: async () => (await import('../tanjakan/aksi')).HalamanAksiGameTanjakan,
  // Zombi, bendungan, pentoldaki and pacu
  HalamanAksiGameZombi: async () => (await import('../zombi/aksi')).HalamanAksiGameZombi,
  HalamanAturanZombi: async () => (await import('../zombi/aturan')).HalamanAturanZombi,
  HalamanAksiGameBendungan: async () => (await import('../bendungan/aksi')).HalamanAksiGameBendungan,
  HalamanAturanBendungan: async () => (await import('../bendungan/aturan')).HalamanAturanBendungan,
  HalamanAksiGamePentoldaki: async () => (await import('../pentoldaki/aksi')).HalamanAksiGamePentoldaki,
  HalamanAturanPentoldaki: async () => (await import('../pentoldaki/aturan')).HalamanAturanPentoldaki,
  HalamanAksiGameDuaTim: async () => (await import('../pacu/aksi')).HalamanAksiGameDuaTim,
  HalamanAturanPacu: async () => (await import('../pacu/aturan')).HalamanAturanPacu,
  // Tangga
  HalamanAksiGameTangga: async () => (await import('../tangga/aksi')).HalamanAksiGameTangga,
  HalamanAturanTangga: async () => (await import('../tangga/aturan')).HalamanAturanTangga,
  JendelaTangga: async () => (await import('../tangga/jendela')).JendelaTangga,
  // The two races
  HalamanAksiGameKualibelanga: async () => (await import('../kualibelanga/pilih-aksi')).HalamanAksiGameKualibelanga,
  HalamanAturanKualibelanga: async () => (await import('../kualibelanga/aturan')).HalamanAturanKualibelanga,
  JendelaKualibelanga: async () => (await import('../kualibelanga/jendela')).JendelaKualibelanga,
  HalamanAksiGamePacu3: async () => (await import('../pacu3/aksi')).HalamanAksiGamePacu3,
  HalamanAturanPacu3: async () => (await import('../pacu3/aturan')).HalamanAturanPacu3,
  JendelaPacu3: async () => (await import('../pacu3/jendela')).JendelaPacu3,
  // Games in Roblox
  HalamanBukaGameRoblox: async () => (await import('../roblox/buka')).HalamanBukaGameRoblox,
  HalamanAksiGameSultanbola: async () => (await import('../roblox/aksi/sultanbola')).HalamanAksiGameSultanbola,
  HalamanAksiGameLari: async () => (await import('../roblox/aksi/lari')).HalamanAksiGameLari,
  HalamanAksiGameGerobak: async () => (await import('../roblox/aksi/gerobak')).HalamanAksiGameGerobak,
  HalamanAksiGameRoblox: async () => (await import('../roblox/baris')).HalamanAksiGameRoblox,
  HalamanBukaGameMenara: async () => (await import('../roblox/menara/buka')).HalamanBukaGameMenara,
  HalamanAksiGameMenara: async () => (await import('../roblox/menara/aksi')).HalamanAksiGameMenara,
  HalamanAturanRoyale: async () => (await import('../roblox/royale/aturan')).HalamanAturanRoyale,
  // Sounds
  HalamanSuaraGame: async () => (await import('../suara/halaman')).HalamanSuaraGame,
  SuaraGameHp: async () => (await import('../suara/halaman-hp')).SuaraGameHp,
  // The phone's panels
  GiftTimHp: async () => (await import('../hp/gift-tim')).GiftTimHp,
  AksiGratisHp: async () => (await import('../hp/gratis')).AksiGratisHp,
};

const dibuat: { [N in NamaHalaman]?: unknown } = {};

/** A page as a component; the same one each time, so that a redraw keeps its state. */
export function halaman<N extends NamaHalaman>(nama: N): ComponentType<PropsHalaman[N]> {
  const tabel: TabelHalaman = HALAMAN;
  dibuat[nama] ??= nanti<PropsHalaman[N]>(tabel[nama]);
  return dibuat[nama] as ComponentType<PropsHalaman[N]>;
}

import type { FunctionComponent } from 'react';
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { adaModulRoblox, type IdGameRoblox } from '../../../sv-game/shared/roblox';
import type { InfoGame } from '../../inti/katalog/katalog-game';
import type { IdGameWeb } from '../../inti/model-game/definisi';
import type { RuteDesktop } from '../../inti/toko/keadaan';
import { nanti } from '../../kit/nanti';

// Every settings page, each downloaded when it first shows: one game's settings bring no other game's pages.

export interface PropsGame {
  game: InfoGame;
}

/** `route.sub` names the section to open at. */
export interface PropsGameRute extends PropsGame {
  route: RuteDesktop;
}

export interface PropsJendelaDanAturan extends PropsGame {
  Jendela: FunctionComponent<PropsGame>;
  Aturan: FunctionComponent<PropsGame>;
}

interface HalamanGame {
  Aksi: FunctionComponent<PropsGameRute>;
  /** The game's window, or the way into Roblox. */
  Jendela: FunctionComponent<PropsGame>;
  /** The rules, which also stand below the window. */
  Aturan?: FunctionComponent<PropsGame>;
}

const JendelaGameUmum = nanti(async () => (await import('../jendela/umum')).JendelaGameUmum);
const HalamanAksiGameDuaTim = nanti(async () => (await import('../pacu/aksi')).HalamanAksiGameDuaTim);
const HalamanAksiGameSultanbola = nanti(
  async () => (await import('../roblox/aksi/sultanbola')).HalamanAksiGameSultanbola,
);

/** The games that are pages of ours. A new game is entered here. */
const HALAMAN_WEB: Readonly<Record<IdGameWeb, HalamanGame>> = {
  tanjakan: {
    Aksi: nanti(async () => (await import('../tanjakan/aksi')).HalamanAksiGameTanjakan),
    // With its rules.
    Jendela: nanti(async () => (await import('../tanjakan/aturan')).HalamanJendelaAturanTanjakan),
  },
  tangga: {
    Aksi: nanti(async () => (await import('../tangga/aksi')).HalamanAksiGameTangga),
    Jendela: nanti(async () => (await import('../tangga/jendela')).JendelaTangga),
    Aturan: nanti(async () => (await import('../tangga/aturan')).HalamanAturanTangga),
  },
  kualibelanga: {
    Aksi: nanti(async () => (await import('../kualibelanga/pilih-aksi')).HalamanAksiGameKualibelanga),
    Jendela: nanti(async () => (await import('../kualibelanga/jendela')).JendelaKualibelanga),
    Aturan: nanti(async () => (await import('../kualibelanga/aturan')).HalamanAturanKualibelanga),
  },
  pacu3: {
    Aksi: nanti(async () => (await import('../pacu3/aksi')).HalamanAksiGamePacu3),
    Jendela: nanti(async () => (await import('../pacu3/jendela')).JendelaPacu3),
    Aturan: nanti(async () => (await import('../pacu3/aturan')).HalamanAturanPacu3),
  },
  zombi: {
    Aksi: nanti(async () => (await import('../zombi/aksi')).HalamanAksiGameZombi),
    Jendela: JendelaGameUmum,
    Aturan: nanti(async () => (await import('../zombi/aturan')).HalamanAturanZombi),
  },
  pentoldaki: {
    Aksi: nanti(async () => (await import('../pentoldaki/aksi')).HalamanAksiGamePentoldaki),
    Jendela: JendelaGameUmum,
    Aturan: nanti(async () => (await import('../pentoldaki/aturan')).HalamanAturanPentoldaki),
  },
  bendungan: {
    Aksi: nanti(async () => (await import('../bendungan/aksi')).HalamanAksiGameBendungan),
    Jendela: JendelaGameUmum,
    Aturan: nanti(async () => (await import('../bendungan/aturan')).HalamanAturanBendungan),
  },
  pacu: {
    Aksi: HalamanAksiGameDuaTim,
    Jendela: JendelaGameUmum,
    Aturan: nanti(async () => (await import('../pacu/aturan')).HalamanAturanPacu),
  },
  pacu6: {
    Aksi: HalamanAksiGameDuaTim,
    Jendela: nanti(async () => (await import('../jendela/halaman')).HalamanJendelaGame),
  },
};

const ROBLOX: HalamanGame = {
  Aksi: nanti(async () => (await import('../roblox/baris')).HalamanAksiGameRoblox),
  Jendela: nanti(async () => (await import('../roblox/buka')).HalamanBukaGameRoblox),
};

/** What a game in Roblox has of its own. */
const HALAMAN_ROBLOX: Readonly<Partial<Record<IdGameRoblox, Partial<HalamanGame>>>> = {
  menara: {
    Aksi: nanti(async () => (await import('../roblox/menara/aksi')).HalamanAksiGameMenara),
    Jendela: nanti(async () => (await import('../roblox/menara/buka')).HalamanBukaGameMenara),
  },
  gerobak: { Aksi: nanti(async () => (await import('../roblox/aksi/gerobak')).HalamanAksiGameGerobak) },
  lari: { Aksi: nanti(async () => (await import('../roblox/aksi/lari')).HalamanAksiGameLari) },
  sultanbola: { Aksi: HalamanAksiGameSultanbola },
  jelajah: { Aksi: HalamanAksiGameSultanbola },
};

/** A game that is neither a page of ours nor in Roblox has no document that a page could edit, and gets none. */
export const cariHalaman = (id: string): HalamanGame | null =>
  ambilMilik(HALAMAN_WEB, id) ?? (adaModulRoblox(id) ? { ...ROBLOX, ...HALAMAN_ROBLOX[id] } : null);

/** The window and the rules on one page. */
export const HalamanJendelaDanAturan = nanti(async () => (await import('../jendela/halaman')).HalamanJendelaDanAturan);
export const HalamanAturanRoyale = nanti(async () => (await import('../roblox/royale/aturan')).HalamanAturanRoyale);
export const HalamanSuaraGame = nanti(async () => (await import('../suara/halaman')).HalamanSuaraGame);

// The phone's own panels.
export const SuaraGameHp = nanti(async () => (await import('../suara/halaman-hp')).SuaraGameHp);
export const GiftTimHp = nanti(async () => (await import('../hp/gift-tim')).GiftTimHp);
export const AksiGratisHp = nanti(async () => (await import('../hp/gratis')).AksiGratisHp);

import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { tautanMulai } from '../../../sv-game/shared/roblox/tempat';
import type { SetelanLab } from '../../host/sakelar-hp';
import { bacaHp, simpanHp } from '../../host/simpanan-hp';
import { simpananLokal } from '../dasar/simpanan-lokal';
import { ambilKeadaan } from '../toko';
import type { AkunSaya, KeadaanAplikasi } from '../toko/keadaan';
import { GAME_WEB } from './baris-game';
import { fiturLiveHp } from './fitur';
import { cekFiturBoleh, daftarGame, type InfoGame } from './katalog-game';
import {
  DESKRIPSI_GAME_HP,
  KARTU_GAME_HP,
  KUALITAS_HP,
  type KualitasHp,
  PENGENDALI_ROBLOX,
  type PengendaliRoblox,
  PROFIL_HP,
  type ProfilHp,
} from './tabel-game-hp';

export * from './bingkai-game';
export * from './tabel-game-hp';

// ---------------------------------------------------------------- one game

export const ambilProfilHp = (id: string): ProfilHp | null => ambilMilik(PROFIL_HP, id) ?? null;

const ambilPengendaliRoblox = (id: string): PengendaliRoblox | null => ambilMilik(PENGENDALI_ROBLOX, id) ?? null;

export const gamePengendaliRoblox = (id: string): boolean => Object.hasOwn(PENGENDALI_ROBLOX, id);

/** Roblox's page that starts the game; "" for a game that is not played there. */
export function tautanMulaiRoblox(id: string): string {
  return tautanMulai(ambilPengendaliRoblox(id)?.placeId ?? '');
}

/** The game's settings have a part for donations; so has the picker's next game, while none is chosen. */
export const adaSetelanDonasi = (id: string): boolean => !ambilMilik(GAME_WEB, id)?.tanpaDonasi;

export const deskripsiGameHp = ({ id, desc }: Pick<InfoGame, 'id' | 'desc'>): string =>
  ambilMilik(DESKRIPSI_GAME_HP, id) ?? desc ?? '';

/** The game's card picture, "" when it has none. */
export const kartuGameHp = ({ id }: Pick<InfoGame, 'id'>): string => ambilMilik(KARTU_GAME_HP, id) ?? '';

// ---------------------------------------------------------------- what the account may play

/** The service offers the phone to this account. */
export const layananHpAda = (akun: AkunSaya | null | undefined): boolean => Array.isArray(akun?.hp?.games);

/** The account may start a live from the phone. */
export function bolehLiveHp(keadaan: Pick<KeadaanAplikasi, 'me'>): boolean {
  const boleh = keadaan.me?.hp?.boleh;
  return typeof boleh === 'boolean' ? boleh : cekFiturBoleh(keadaan, fiturLiveHp);
}

type BahanDaftar = Parameters<typeof daftarGame>[0];

/** Light games first, then heavy ones, then those that are played in Roblox. */
const kelompok = ({ id }: InfoGame): number => (gamePengendaliRoblox(id) ? 2 : ambilProfilHp(id)?.berat ? 1 : 0);

let dasar: readonly unknown[] = [];
let daftar: readonly InfoGame[] = [];

/** The games that the phone offers to the account. The same list until something changes. */
export function daftarGameHp(keadaan: BahanDaftar = ambilKeadaan()): readonly InfoGame[] {
  const semua = daftarGame(keadaan);
  const boleh = keadaan.me?.hp?.games;
  if (semua === dasar[0] && boleh === dasar[1]) return daftar;
  const ditawarkan = ({ id, web, roblox }: InfoGame) =>
    web
      ? ambilProfilHp(id) !== null && (!Array.isArray(boleh) || boleh.some((game) => game?.id === id))
      : roblox === true && gamePengendaliRoblox(id);
  dasar = [semua, boleh];
  daftar = semua.filter(ditawarkan).toSorted((a, b) => kelompok(a) - kelompok(b));
  return daftar;
}

/** The chosen game, "" when the phone does not offer it. */
export const gameHpTerpilih = (
  keadaan?: BahanDaftar,
  id: unknown = simpananLokal.get<unknown>('liveGame', ''),
): string => daftarGameHp(keadaan).find((game) => game.id === id)?.id ?? '';

// ---------------------------------------------------------------- quality

const sahKualitas = (nilai: unknown): KualitasHp | undefined => KUALITAS_HP.find((satu) => satu === nilai);

/** The quality to start with: the lab's, the streamer's choice for the game, else the game's own. */
export const kualitasHp = (id: string, lab?: Partial<SetelanLab>): KualitasHp =>
  sahKualitas(lab?.kualitasPaksa) ?? sahKualitas(bacaHp(`kualitas_${id}`)) ?? ambilProfilHp(id)?.kualitas ?? 'sedang';

export function simpanKualitasHp(id: string, kualitas: string): void {
  if (sahKualitas(kualitas)) simpanHp(`kualitas_${id}`, kualitas);
}

/** What missing pictures say about the phone's memory: start in "rendah", or do not load the game at all. */
export function aturanHematGambar(
  id: string,
  hilang?: { jumlah?: unknown; game?: string } | null,
): { hemat: boolean; tahan: boolean } {
  const kena = hilang && (!hilang.game || hilang.game === id);
  const jumlah = kena ? Math.max(0, Number(hilang.jumlah) || 0) : 0;
  return { hemat: jumlah >= 2, tahan: jumlah >= (ambilProfilHp(id)?.berat ? 2 : 3) };
}

export const fpsHp = (id: string, kualitas: string): 30 | 60 =>
  kualitas === 'rendah' ? 30 : (ambilProfilHp(id)?.fps ?? 60);

import { TEMPAT_ROBLOX } from '../../../sv-game/shared/roblox/tempat';
import { GAME_ROBLOX, GAME_WEB, type KualitasHp, type ProfilHp } from './baris-game';

export type { KualitasHp, ProfilHp };

/** A Roblox game that the streamer plays in Roblox while the phone runs the live. */
export interface PengendaliRoblox {
  readonly roblox: true;
  readonly placeId: string;
}

export const KUALITAS_HP = ['rendah', 'sedang', 'tinggi'] as const satisfies KualitasHp[];

export const LABEL_KUALITAS: Readonly<Record<KualitasHp, string>> = {
  rendah: 'Hemat',
  sedang: 'Sedang',
  tinggi: 'Tinggi',
};

/** The web games that the phone offers. */
const GAME_HP = Object.entries(GAME_WEB).flatMap(([id, { hp }]) => (hp ? [{ id, ...hp }] : []));

export const PROFIL_HP: Readonly<Record<string, ProfilHp>> = Object.fromEntries(
  GAME_HP.map(({ id, profil }) => [id, profil]),
);

export const PENGENDALI_ROBLOX: Readonly<Record<string, PengendaliRoblox>> = Object.fromEntries(
  Object.entries(TEMPAT_ROBLOX).map(([id, placeId]) => [id, { roblox: true, placeId }]),
);

/** The card picture of each web game, 16:9. */
export const KARTU_GAME_HP: Readonly<Record<string, string>> = Object.fromEntries(
  GAME_HP.map(({ id, kartu }) => [id, kartu]),
);

/** What the streamer and the two teams do, for the game's own screen. */
export const DESKRIPSI_GAME_HP: Readonly<Record<string, string>> = Object.fromEntries([
  ...GAME_HP.map(({ id, cerita }) => [id, cerita]),
  ...Object.entries(GAME_ROBLOX).map(([id, { cerita }]) => [id, cerita]),
]);

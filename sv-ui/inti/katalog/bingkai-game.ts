import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import type { SetelanLab } from '../../host/sakelar-hp';
import { alamatApi } from '../api';
import { KUALITAS_HP, PROFIL_HP } from './tabel-game-hp';

// The address of the game frame on the live page, and whose messages that page believes.

const tanpaGarisAkhir = (alamat: string): string => alamat.replace(/\/+$/, '');

/** The service's own game pages. */
const ASAL_GAME_API = `${alamatApi}/game`;

/**
 * A second place that serves the games whose pictures the phone app may load from elsewhere: test builds use it, and a
 * live page whose game does not answer. Without one (VITE_GAME_HP) there is nothing to fall back to.
 */
export const ASAL_GAME_HP: string = tanpaGarisAkhir(import.meta.env?.VITE_GAME_HP || ASAL_GAME_API);

const asalGameDariApi = (api: string): string => (api ? `${tanpaGarisAkhir(api)}/game` : ASAL_GAME_API);

export interface OpsiAsalGame {
  /** The phone host is there. */
  jembatan?: boolean;
  /** The configured game location, used without the phone host. */
  envGame?: string;
  api: string;
  /** A test build of the phone app. */
  uji?: boolean;
  lab?: Partial<SetelanLab>;
  /** The live page has switched to the fallback. */
  cadangan?: boolean;
}

/** Where the game page of a frame is. */
export function asalGameUntuk(id: string, { jembatan, envGame, api, uji, lab, cadangan }: OpsiAsalGame): string {
  const dariApi = asalGameDariApi(api);
  if (!jembatan) return tanpaGarisAkhir(envGame || dariApi);
  if (ambilMilik(PROFIL_HP, id)?.aset !== 'lokal') return dariApi;
  const diHp = uji ? lab?.asalGame !== 'produksi' : cadangan;
  return diHp ? ASAL_GAME_HP : dariApi;
}

export const bolehAsalCadangan = (id: string, asal: string): boolean =>
  ambilMilik(PROFIL_HP, id)?.aset === 'lokal' && asal !== ASAL_GAME_HP;

export interface OpsiUrlFrame {
  asal: string;
  api?: string;
  kualitas?: string;
  fps?: number;
  tiket?: string;
  tampak?: boolean;
  ukur?: boolean;
  suara?: boolean;
  komentar?: boolean;
  demo?: boolean;
  /** Further fields, which say what of the game the page loads. */
  alamat?: Readonly<Record<string, string>>;
}

/** A frame address made by `buatUrlFrameGame`. */
export type UrlFrameGame = string;

export function buatUrlFrameGame(id: string, opsi: OpsiUrlFrame): UrlFrameGame {
  const { asal, api = '', kualitas, fps, tiket, tampak, ukur, suara, komentar, demo, alamat } = opsi;
  const isi = new URLSearchParams({
    game: id,
    srv: api,
    kualitas: KUALITAS_HP.find((satu) => satu === kualitas) ?? 'sedang',
    fps: fps === 30 ? '30' : '60',
    hp: '1',
    ...(tampak === false && { tampak: '0' }),
    ...(ukur && { ukur: '1' }),
    ...(suara === false && { suara: '0' }),
    ...(komentar === false && { komentar: '0' }),
    ...(demo && !tiket && { demo: '1' }),
    ...alamat,
  });
  const tanda = ambilMilik(PROFIL_HP, id)?.token === 'query' ? '&t=' : '#t=';
  return `${tanpaGarisAkhir(asal)}/index.html?${isi}${tiket ? tanda + encodeURIComponent(tiket) : ''}`;
}

/** The origin of an address, "" when it is none. */
export function asalDariUrl(alamat: string): string {
  if (!URL.canParse(alamat)) return '';
  const { origin } = new URL(alamat);
  return origin === 'null' ? '' : origin;
}

/** The origins from which the live page takes the game's messages. */
export function asalFrameDiizinkan(api: string, envGame: string): string[] {
  const alamat = [ASAL_GAME_HP, alamatApi, 'http://localhost:5207', 'http://127.0.0.1:5207', api, envGame];
  return [...new Set(alamat.map(asalDariUrl).filter(Boolean))];
}

/** True only for a message that the given frame sent from an allowed place. */
export const pesanDariFrame = (
  kejadian: Pick<MessageEvent, 'source' | 'origin'> | null | undefined,
  frame: Window | null | undefined,
  boleh: readonly string[],
): boolean => Boolean(kejadian && frame) && kejadian!.source === frame && boleh.includes(kejadian!.origin);

import './gambar-game.css';
import { useState } from 'react';
import { ambilMilik } from '../../sv-game/shared/bersih/saring';
import { SISI_TIM, type Tim } from '../../sv-game/shared/tim';
import { GAME_ROBLOX, GAME_WEB } from '../inti/katalog/baris-game';
import { kartuGameHp } from '../inti/katalog/game-hp';
import type { InfoGame } from '../inti/katalog/katalog-game';

// How the phone shows a game: its teams and its pictures.

/** The two teams in display order. */
export const TIM_DUA = SISI_TIM;

export interface NamaTimGame extends Readonly<Record<Tim, string>> {
  readonly pendek: Readonly<Record<Tim, string>>;
}

/** Of a game that we don't know. */
const TIM_UMUM: Readonly<Record<Tim, string>> = { maju: 'Tim Kawan', mundur: 'Tim Lawan' };
const KATA_TIM = /^(?:tim|jalur)\s+/i;

/** Every viewer plays for himself. */
export function gameTanpaTim(gameId: string): boolean {
  const game = ambilMilik(GAME_ROBLOX, gameId);
  return game !== undefined && !game.tim;
}

export function namaTimGame(gameId: string): NamaTimGame {
  const game = (ambilMilik(GAME_WEB, gameId) ?? ambilMilik(GAME_ROBLOX, gameId))?.tim;
  const penuh = (tim: Tim): string => (game?.judul ?? TIM_UMUM)[tim];
  const pendek = (tim: Tim): string => game?.judulPanel?.[tim] || penuh(tim).replace(KATA_TIM, '');
  return {
    maju: penuh('maju'),
    mundur: penuh('mundur'),
    pendek: { maju: pendek('maju'), mundur: pendek('mundur') },
  };
}

/** Picture addresses that failed to load, so that no redraw asks for them again. */
const gagal = new Set<string>();

/** The address while its picture can be shown, else "". */
function pakaiGambar(alamat = ''): [ada: string, onError: () => void] {
  const [, gambarUlang] = useState(0);
  const rusak = () => {
    gagal.add(alamat);
    gambarUlang((n) => n + 1);
  };
  return [gagal.has(alamat) ? '' : alamat, rusak];
}

export interface PropsLogoGameHp {
  g: InfoGame;
  /** Side in pixels. */
  size?: number;
  /** The full-size icon instead of the small one. */
  besar?: boolean;
}

/** The game's icon; its two-letter code where it has none. */
export function LogoGameHp({ g, size = 56, besar = false }: PropsLogoGameHp) {
  const [gambar, onError] = pakaiGambar((besar && g.logoBesar) || g.logo);
  if (gambar) {
    return (
      <img
        className="hp-logo-game"
        src={gambar}
        width={size}
        height={size}
        alt=""
        loading="lazy"
        decoding="async"
        onError={onError}
      />
    );
  }
  const rupa = { width: size, height: size, fontSize: Math.round(0.38 * size), background: g.color, color: g.ink };
  return (
    <span className="hp-logo-game teks" aria-hidden="true" style={rupa}>
      {g.short}
    </span>
  );
}

/** The game's card picture, 16:9; its icon on its own colour where it has none. */
export function GambarGameHp({ g }: { g: InfoGame }) {
  const [gambar, onError] = pakaiGambar(kartuGameHp(g));
  if (gambar) {
    return (
      <img className="hp-gambar-game" src={gambar} width={960} height={540} alt="" decoding="async" onError={onError} />
    );
  }
  return (
    <span className="hp-gambar-game teks" aria-hidden="true" style={{ backgroundColor: g.color || undefined }}>
      <LogoGameHp g={g} size={56} besar />
    </span>
  );
}

/*
 * Mounts the game hook in a bare page and hands its latest result and the visibility setter out
 * through module exports, renewed on every render, so that a test can read and steer it from
 * outside React.
 */
import { useState } from 'react';
import { createRoot } from 'react-dom/client';
import { simpanToken } from '../../inti/api/token';
import { type GameLive, pakaiGameLive } from './game-live';

// What the browser test of the game frame looks at.

export let live: GameLive;
export let aturTampak: (tampak: boolean) => void;

function Uji({ game }: { game: string }) {
  const [tampak, atur] = useState(false);
  aturTampak = atur;
  live = pakaiGameLive('s1', game, tampak);
  // A new key gives a new iframe element instead of another page in the old one.
  return live.url && <iframe key={live.kunci} ref={live.bingkai} title="Game" src={live.url} />;
}

export function mulai(game: string): void {
  simpanToken({ access: 'a' });
  createRoot(document.body.appendChild(document.createElement('div'))).render(<Uji game={game} />);
}

/*
 * Turns a game into the settings page to draw. The action and window routes ask cariHalaman for
 * the game's set of pages and show a short note when it has none. The rules route falls back to
 * HalamanAturanRoyale instead, and the sound route draws one page for whichever game it gets.
 */
import { useEffect } from 'react';
import { Catatan, KepalaHalaman } from '../../kit';
import {
  cariHalaman,
  HalamanAturanRoyale,
  HalamanJendelaDanAturan,
  HalamanSuaraGame,
  type PropsGame,
  type PropsGameRute,
} from './halaman';

// Pages are keyed by game: where two games share one, no open dialog or typed text passes from one to the other.

export { AksiGratisHp, GiftTimHp, SuaraGameHp } from './halaman';

const TanpaSetelan = ({ game, judul }: PropsGame & { judul: string }) => (
  <div className="tumpuk">
    <KepalaHalaman crumb={`${game.name} › ${judul}`} title={judul} />
    <Catatan>{game.name} tidak punya pengaturan di bagian ini.</Catatan>
  </div>
);

export function RuteAksiGame({ game, route }: PropsGameRute) {
  const milik = cariHalaman(game.id);
  if (!milik) return <TanpaSetelan game={game} judul="Aksi game" />;
  return <milik.Aksi key={game.id} game={game} route={route} />;
}

export function RuteJendelaAturan({ game }: PropsGame) {
  const milik = cariHalaman(game.id);
  if (!milik) return <TanpaSetelan game={game} judul="Jendela & aturan" />;
  const { Jendela, Aturan } = milik;
  if (!Aturan) return <Jendela key={game.id} game={game} />;
  return <HalamanJendelaDanAturan key={game.id} game={game} Jendela={Jendela} Aturan={Aturan} />;
}

export function RuteAturanMain({ game }: PropsGame) {
  const milik = cariHalaman(game.id);
  // Its rules and its window are one page.
  const satu = game.id === 'tanjakan' ? milik?.Jendela : undefined;
  useEffect(() => {
    // Replacing the history entry keeps Back from landing on this address and being sent on again.
    if (satu) location.replace('#/game/tanjakan/jendela');
  }, [satu]);
  // For tanjakan the window page is already drawn while the address changes; pacu6 has no Aturan
  // and gets HalamanAturanRoyale.
  const Halaman = milik?.Aturan ?? satu ?? HalamanAturanRoyale;
  return <Halaman key={game.id} game={game} />;
}

export const RuteSuaraGame = ({ game, route }: PropsGameRute) => (
  <HalamanSuaraGame key={game.id} game={game} route={route} />
);

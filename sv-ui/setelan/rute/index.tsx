import { useEffect } from 'react';
import { Catatan, KepalaHalaman } from '../../kit';
import { halaman, type PropsGame, type PropsGameRute } from './halaman';
import { pilihHalamanAksi, pilihHalamanAturan, pilihHalamanJendela } from './pilih';

// Pages are keyed by game: where two games share one, no open dialog or typed text passes from one to the other.

export { halaman } from './halaman';

const TanpaSetelan = ({ game, judul }: PropsGame & { judul: string }) => (
  <div className="tumpuk">
    <KepalaHalaman crumb={`${game.name} › ${judul}`} title={judul} />
    <Catatan>{game.name} tidak punya pengaturan di bagian ini.</Catatan>
  </div>
);

export function RuteAksiGame({ game, route }: PropsGameRute) {
  const nama = pilihHalamanAksi(game.id);
  if (!nama) return <TanpaSetelan game={game} judul="Aksi game" />;
  const Halaman = halaman(nama);
  return <Halaman key={game.id} game={game} route={route} />;
}

export function RuteJendelaAturan({ game }: PropsGame) {
  const pilihan = pilihHalamanJendela(game.id);
  if (!pilihan) return <TanpaSetelan game={game} judul="Jendela & aturan" />;
  if (typeof pilihan === 'string') {
    const Halaman = halaman(pilihan);
    return <Halaman key={game.id} game={game} />;
  }
  const Halaman = halaman('HalamanJendelaDanAturan');
  return <Halaman key={game.id} game={game} Jendela={halaman(pilihan[0])} Aturan={halaman(pilihan[1])} />;
}

export function RuteAturanMain({ game }: PropsGame) {
  useEffect(() => {
    // Its rules and its window are one page.
    if (game.id === 'tanjakan') location.replace('#/game/tanjakan/jendela');
  }, [game.id]);
  const Halaman = halaman(pilihHalamanAturan(game.id));
  return <Halaman key={game.id} game={game} />;
}

export function RuteSuaraGame({ game, route }: PropsGameRute) {
  const Halaman = halaman('HalamanSuaraGame');
  return <Halaman key={game.id} game={game} route={route} />;
}

/*
 * Draws the desktop control page: a gate until the user is signed in, then the menu, the live
 * controls and the page that the address names. Navigation runs through the address: pakaiHalaman
 * reads the route, sends an address that is no page on to another one and keeps the last page
 * drawn meanwhile. Ruang passes the resulting route to the menu and to Halaman, which picks the
 * content.
 */
import './bingkai.css';
import { type ReactNode, Suspense, useEffect, useRef, useState } from 'react';
import { DaftarToastHp } from '../hp/cangkang/daftar-toast';
import { Ikon } from '../icons';
import { ambilGameAktif } from '../inti/katalog/game-aktif';
import { daftarGame, type InfoGame } from '../inti/katalog/katalog-game';
import { pakaiKeadaan, tampilkanToast } from '../inti/toko';
import type { RuteDesktop } from '../inti/toko/keadaan';
import { KepalaHalaman, KotakGalat } from '../kit';
import { KelolaChannel } from '../kit/channel-tiktok';
import { LogoGameHp } from '../kit/gambar-game';
import { cobaMasukLagi } from '../sambungan/akun/masuk';
import { RuteAksiGame, RuteAturanMain, RuteJendelaAturan, RuteSuaraGame } from '../setelan/rute';
import { HalamanOverlay } from './halaman-overlay';
import { HalamanPapan } from './halaman-papan';
import { KendaliLive } from './kendali-live';
import { ALAMAT_CHANNEL, ALAMAT_PAPAN, alamatAwalGame, gameAwal, jenisRute, tautanGame } from './tujuan';

/** Whoever opened the page asked for no game. The core writes one into the address as it starts, which is later. */
const TANPA_ALAMAT = location.hash === '';

/** The page that shows: an address without one keeps the page before it. */
function pakaiHalaman(daftar: readonly InfoGame[]): RuteDesktop | null {
  const route = pakaiKeadaan((keadaan) => keadaan.route);
  const jenis = jenisRute(route, daftar);
  const [tampil, aturTampil] = useState<RuteDesktop | null>(null);
  const alamat = useRef('');
  const bawaan = useRef('');
  useEffect(() => {
    if (jenis === 'halaman') {
      // Kept in a ref because it is needed only when a later address turns out to be unknown, and
      // writing it must not draw again.
      alamat.current = location.hash;
      aturTampil(route);
      return;
    }
    // An empty jenis is an address that nobody knows, which earns a message. Any other kind that
    // is no page is led on silently.
    if (!jenis) tampilkanToast('Bagian itu tidak ada di halaman ini.');
    const game = gameAwal(daftar, route.game ?? ambilGameAktif());
    // An unknown address goes back to the last page that showed. Without one, or for a known
    // address that is no page, the game's first page is next, and the channel page if there is no
    // game.
    const tujuan = (!jenis && alamat.current) || (game ? alamatAwalGame(game) : ALAMAT_CHANNEL);
    // Remembers the page that was chosen without anyone asking for it, since only that one may
    // give way to the game of a live.
    if (TANPA_ALAMAT && !alamat.current) bawaan.current = tujuan;
    // Replacing leaves no history entry, so the Back button does not return to the dead address
    // and bounce off it again.
    location.replace(tujuan);
  }, [route, jenis, daftar]);
  // The page hears of a live only after it has chosen a game to begin with. Whoever has touched it since stays there.
  const gameLive = pakaiKeadaan(({ live }) => (live.on ? live.game : ''));
  useEffect(() => {
    const game = gameAwal(daftar, gameLive);
    // gameAwal may answer with a game other than the one asked for, so the ids are compared. With
    // no live, gameLive is empty and bawaan stays ready for the first one.
    if (!game || game.id !== gameLive) return;
    if (location.hash === bawaan.current) location.replace(alamatAwalGame(game));
    bawaan.current = '';
  }, [gameLive, daftar]);
  useEffect(() => {
    const henti = new AbortController();
    const lupakan = () => {
      bawaan.current = '';
    };
    // Any press or key counts, even one that leaves the address as it is: from then on a live no
    // longer moves the page. One abort signal removes both listeners.
    for (const sentuhan of ['pointerdown', 'keydown']) addEventListener(sentuhan, lupakan, { signal: henti.signal });
    return () => henti.abort();
  }, []);
  // A valid route is returned at once, without waiting for the effect to store it. Before the
  // first valid one the result is null.
  return jenis === 'halaman' ? route : tampil;
}

/**
 * The order of the checks matters: the board page needs no game and comes first, and the lines
 * after the channel page rely on game being there.
 */
function Halaman({ route, game }: { route: RuteDesktop; game?: InfoGame }) {
  if (route.page === 'papan') return <HalamanPapan />;
  if (!game) {
    return (
      <div className="tumpuk">
        <KepalaHalaman crumb="Akun › Sambungan" title="Channel TikTok" />
        <KelolaChannel />
      </div>
    );
  }
  // Shows just its heading, whichever page the route names.
  if (game.kind === 'luar') return <KepalaHalaman crumb="Game luar" title={game.name} sub={game.desc} />;
  if (route.page === 'aksigame') return <RuteAksiGame game={game} route={route} />;
  if (route.page === 'overlaygame') return <HalamanOverlay game={game} />;
  if (route.page === 'suaragame') return <RuteSuaraGame game={game} route={route} />;
  // Every page not caught above ends in RuteJendelaAturan, so a new kind of page needs its own
  // line before this one.
  return route.page === 'aturan' ? <RuteAturanMain game={game} /> : <RuteJendelaAturan game={game} />;
}

/**
 * The entries are plain links, so a click changes the address just as typing it would. Only the
 * game of the route unfolds its pages.
 */
const Menu = ({ daftar, route }: { daftar: readonly InfoGame[]; route: RuteDesktop }) => (
  <nav className="pc-menu" aria-label="Game">
    <p className="pc-merek">
      <img src="./logo.svg" width={32} height={32} alt="" />
      Sorvani
    </p>
    {daftar.map((game) => (
      <div key={game.id} className={game.id === route.game ? 'pc-game on' : 'pc-game'}>
        <a href={alamatAwalGame(game)} title={game.desc}>
          <LogoGameHp g={game} size={34} />
          <b>{game.name}</b>
        </a>
        {game.id === route.game &&
          tautanGame(game).map(({ page, label, ikon }) => (
            <a key={page} href={`#/game/${game.id}/${page}`} aria-current={page === route.page ? 'page' : undefined}>
              <Ikon name={ikon} size={18} />
              {label}
            </a>
          ))}
      </div>
    ))}
    <a href={ALAMAT_CHANNEL} aria-current={route.page === 'perangkat' ? 'page' : undefined}>
      <Ikon name="user" size={18} />
      Channel TikTok
    </a>
    <a href={ALAMAT_PAPAN} aria-current={route.page === 'papan' ? 'page' : undefined}>
      <Ikon name="sembunyikan" size={18} />
      Jangan tampilkan di papan
    </a>
  </nav>
);

function Ruang() {
  const daftar = pakaiKeadaan(daftarGame);
  const route = pakaiHalaman(daftar);
  if (!route) return null;
  const game = daftar.find(({ id }) => id === route.game);
  // The key on main joins game and page: going from aksigame to suaragame mounts a fresh main and
  // drops the old page's local state. Suspense sits inside it, so the menu and the live controls
  // stay while a page loads.
  return (
    <div className="pc-app">
      <Menu daftar={daftar} route={route} />
      <KendaliLive game={game} daftar={daftar} />
      <main key={`${route.game}/${route.page}`} className="main">
        <Suspense>
          <Halaman route={route} game={game} />
        </Suspense>
      </main>
    </div>
  );
}

const Gerbang = ({ children }: { children: ReactNode }) => (
  <main className="pc-gerbang">
    <img src="./hp/pembuka.webp" width={168} height={168} alt="" />
    <h1>Sorvani</h1>
    {children}
  </main>
);

function Isi() {
  const { auth, galat } = pakaiKeadaan(({ auth, bootError }) => ({ auth, galat: bootError }));
  // Ruang, with its redirects and listeners, exists only while signed in. Signing out unmounts it,
  // and the remembered address goes with it.
  if (auth === 'in') return <Ruang />;
  return (
    <Gerbang>
      {auth === 'checking' && <p role="status">Memuat…</p>}
      {auth === 'offline' && <KotakGalat text={galat} onRetry={() => void cobaMasukLagi()} />}
      {auth === 'out' && (
        <>
          <p>Masuk dulu, lalu buka halaman ini lagi.</p>
          <a className="btn utama besar" href="./hp.html">
            Masuk
          </a>
        </>
      )}
    </Gerbang>
  );
}

/**
 * The toasts sit beside Isi, so they also show at the gate and outlast the change from gate to
 * page.
 */
export const BingkaiPc = () => (
  <>
    <Isi />
    <DaftarToastHp pc />
  </>
);

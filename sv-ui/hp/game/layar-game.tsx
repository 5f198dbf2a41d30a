/*
 * Draws the game pages: a list with the chosen game on top, a detail page, and for wide tablets
 * both side by side. All three take their data from `pakaiPilihanGame`, which joins the app state
 * with the stored choice, and a pick goes back through its `pilih`. A running live disables the
 * pick buttons wherever it was started; one started from this phone also closes the ways to the
 * actions and rules.
 */
import './layar-game.css';
import { useEffect, useRef, useState } from 'react';
import { Ikon } from '../../icons';
import { kunciFiturGame } from '../../inti/katalog/fitur';
import { simpanGameLive } from '../../inti/katalog/game-aktif';
import {
  ambilProfilHp,
  daftarGameHp,
  deskripsiGameHp,
  gameHpTerpilih,
  gamePengendaliRoblox,
  tautanMulaiRoblox,
} from '../../inti/katalog/game-hp';
import { type InfoGame, keadaanFitur } from '../../inti/katalog/katalog-game';
import { buatRuteHp } from '../../inti/rute';
import { pakaiKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { GambarGameHp, LogoGameHp } from '../../kit/gambar-game';
import { BarisHp, KartuHp, KepalaHp, KosongHp, PilHp } from '../../kit/hp';
import { CatatanKecil, KotakPesan } from '../../kit/hp/catatan-kecil';
import { TEKS_HP } from '../../teks/teks-hp';
import { bukaTautanLuar } from '../host/jembatan-ponsel';
import { asalSesi, cekSesiJalan } from '../host/live-ponsel';
import { subjudulBannerGame } from '../kabar/banner';
import { susunBannerGame } from '../kabar/banner-game';

// The games that the phone offers: what each is like, which one the next live plays, and the way to its settings.

const ruteAtur = (id: string, tab: 'gift' | 'aturan' | 'suara') => buatRuteHp('game', id, 'atur', tab);

/**
 * Games that control Roblox share one fixed line; the others get the subtitle of their banner.
 */
const teksSubGame = (game: Pick<InfoGame, 'id'>): string =>
  gamePengendaliRoblox(game.id) ? TEKS_HP.robloxSub : subjudulBannerGame(game);

// ---------------------------------------------------------------- the choice

const pilihGame = (keadaan: KeadaanAplikasi) => {
  // `sesiHp` can be true only while a live runs, and `gameLive` is empty without one, so that the
  // stored choice can take its place below.
  const siaran = cekSesiJalan(keadaan);
  return {
    games: daftarGameHp(keadaan),
    gameBaru: keadaan.gameBaru,
    siaran,
    /** The live was started from this phone. */
    sesiHp: siaran && asalSesi(keadaan) === 'hp',
    gameLive: siaran ? keadaan.live.game : '',
  };
};

/** The offered games, the one of the next live, and the one of the running live in its place. */
function pakaiPilihanGame() {
  const { gameBaru, gameLive, ...isi } = pakaiKeadaan(pilihGame);
  // Read from storage once for each mount and changed afterwards only through `pilih`.
  const [tersimpan, aturTersimpan] = useState(() => gameHpTerpilih());
  // Both steps are needed: storing alone would leave this screen showing the old choice, and the
  // state alone would be gone after leaving the screen.
  const pilih = (id: string) => {
    simpanGameLive(id);
    aturTersimpan(id);
  };
  // At most one game gets the "new" badge: the first one marked `baru` in the banner's order.
  // Without any, the id is empty.
  const baru = susunBannerGame(isi.games, Date.now(), gameBaru).find((game) => game.baru)?.id ?? '';
  // The running live's game goes before the stored one. With `lari` live and `tanjakan` stored,
  // `terpilih` is `lari` while `tersimpan` stays `tanjakan`.
  return { ...isi, baru, tersimpan, terpilih: gameLive || tersimpan, pilih };
}

// ---------------------------------------------------------------- parts

export interface PropsPilGame {
  g: InfoGame;
  dipilih?: boolean;
  baru?: boolean;
}

/** A preview that the service has opened to everybody is no test any more. */
function PilUjiAdmin({ id }: { id: string }) {
  // Being a component of its own lets this hook run only for games flagged `uji`; inside `PilGame`
  // it could not stand behind that condition.
  const hanyaAdmin = pakaiKeadaan((keadaan) => keadaanFitur(keadaan, kunciFiturGame(id)) === 'admin');
  return hanyaAdmin && <PilHp nada="info">{TEKS_HP.gameUjiAdmin}</PilHp>;
}

/**
 * Exactly one of the three middle badges is drawn. Roblox is asked first, so such a game is not
 * called heavy here even if its profile says so, and a game without a profile counts as light.
 */
const PilGame = ({ g, dipilih = false, baru = false }: PropsPilGame) => (
  <span className="hp-pil-game">
    {baru && <PilHp nada="info">{TEKS_HP.baru}</PilHp>}
    {gamePengendaliRoblox(g.id) ? (
      <PilHp nada="info">{TEKS_HP.gameRoblox}</PilHp>
    ) : ambilProfilHp(g.id)?.berat ? (
      <PilHp nada="awas">{TEKS_HP.gameBerat}</PilHp>
    ) : (
      <PilHp nada="ok">{TEKS_HP.gameRingan}</PilHp>
    )}
    {dipilih && <PilHp kelas="penuh">{TEKS_HP.gameDipilihPil}</PilHp>}
    {g.uji && <PilUjiAdmin id={g.id} />}
  </span>
);

const CatatanTerkunci = () => <small className="hp-game-terkunci">{TEKS_HP.gameTerkunciLive}</small>;

/**
 * Both list layouts end here when the phone offers no game, so what follows their check can count
 * on at least one.
 */
const TanpaGame = () => (
  <>
    <KepalaHp judul={TEKS_HP.gameJudul} />
    <main className="hp-isi">
      <KosongHp pose="tidur" judul={TEKS_HP.gameKosong} />
    </main>
  </>
);

/**
 * The lock follows `sesiHp` and not any running live, so a live started elsewhere leaves these
 * rows open. The sound row is never locked, and games that control Roblox do not have it.
 */
function AturGame({ g, sesiHp }: { g: InfoGame; sesiHp: boolean }) {
  // What the viewers of a running live count on does not change under them.
  const terkunci = (judul: string) => <BarisHp ikon="terkunci" judul={judul} isi={TEKS_HP.dikunciSaatLive} />;
  return (
    <KartuHp judul="Atur game" kelas="hp-atur-game">
      {sesiHp ? (
        terkunci('Aksi game')
      ) : (
        <BarisHp ikon="gift" judul="Aksi game" isi="Gift dan aksi gratis" ke={ruteAtur(g.id, 'gift')} />
      )}
      {sesiHp ? terkunci('Aturan main') : <BarisHp ikon="aturan" judul="Aturan main" ke={ruteAtur(g.id, 'aturan')} />}
      {!gamePengendaliRoblox(g.id) && <BarisHp ikon="suara" judul="Suara game" ke={ruteAtur(g.id, 'suara')} />}
    </KartuHp>
  );
}

export interface PropsKartuGamePilih {
  g: InfoGame;
  /**
   * Decided by the caller, since the two users compare with different ids: the detail page with
   * the stored choice, the tablet panel with the running live's game when there is one.
   */
  dipilih: boolean;
  /** A live runs; it was started from this phone. */
  siaran: boolean;
  sesiHp: boolean;
  onPilih: () => void;
}

/** One game in full, with the button that makes it the next live's. */
function KartuGamePilih({ g, dipilih, siaran, sesiHp, onPilih }: PropsKartuGamePilih) {
  // The main button is off for the game that is already chosen and during any live; only the live
  // adds the note that explains the lock. The Roblox button is off when the game has no start
  // link, as a press would have nothing to open.
  return (
    <>
      <section className={`hp-kartu hp-game-pilih ${dipilih ? 'aksen' : ''}`} aria-label={g.name}>
        <GambarGameHp g={g} />
        <div className="hp-game-isi">
          <h2>{g.name}</h2>
          <PilGame g={g} dipilih={dipilih} />
          <p>{deskripsiGameHp(g)}</p>
          {ambilProfilHp(g.id)?.berat && (
            <KotakPesan nada="awas">
              <b>{TEKS_HP.gameBerat}.</b> {TEKS_HP.gameBeratIsi}
            </KotakPesan>
          )}
          {gamePengendaliRoblox(g.id) && (
            <>
              <KotakPesan nada="info">
                <b>{TEKS_HP.gameRoblox}.</b> {TEKS_HP.robloxCatatan}
              </KotakPesan>
              <button
                type="button"
                className="btn"
                disabled={!tautanMulaiRoblox(g.id)}
                onClick={() => void bukaTautanLuar(tautanMulaiRoblox(g.id))}
              >
                <Ikon name="permainan" size={20} />
                {TEKS_HP.bukaRoblox}
              </button>
            </>
          )}
          <button
            type="button"
            className={`btn besar ${dipilih ? '' : 'utama'}`}
            disabled={dipilih || siaran}
            onClick={onPilih}
          >
            <Ikon name={dipilih ? 'cek' : 'siaran'} size={20} />
            {dipilih ? 'Dipilih untuk live' : 'Pilih untuk live'}
          </button>
          {siaran && <CatatanTerkunci />}
        </div>
      </section>
      <AturGame g={g} sesiHp={sesiHp} />
    </>
  );
}

// ---------------------------------------------------------------- narrow screens

interface PropsGameTerpilih {
  g: InfoGame;
  siaran: boolean;
  sesiHp: boolean;
}

/**
 * The buttons depend on where a live was started. Without a live both are there, a live from
 * elsewhere leaves only the rules, and a live of this phone removes both.
 */
const GameTerpilih = ({ g, siaran, sesiHp }: PropsGameTerpilih) => (
  <section className="hp-kartu aksen hp-game-pilih ringkas" aria-label={TEKS_HP.gameDipilihTeks(g.name)}>
    <div className="hp-game-layar">
      <GambarGameHp g={g} />
      <PilHp nada="aksen">{TEKS_HP.gameDipilihPil}</PilHp>
    </div>
    <div className="hp-game-isi">
      <h2>{g.name}</h2>
      <p>{teksSubGame(g)}</p>
      {!sesiHp && (
        <div className="hp-game-tombol">
          {!siaran && (
            <a className="btn kecil" href={ruteAtur(g.id, 'gift')}>
              <Ikon name="aksi" size={18} />
              Atur aksi
            </a>
          )}
          <a className="btn kecil" href={ruteAtur(g.id, 'aturan')}>
            <Ikon name="aturan" size={18} />
            Aturan main
          </a>
        </div>
      )}
    </div>
  </section>
);

/**
 * The list for narrow screens. The chosen game stands on top as a card; each other game is a row
 * with a link to its detail page and a button that picks it at once.
 */
export function LayarGameHp() {
  const { games, baru, terpilih, siaran, sesiHp, pilih } = pakaiPilihanGame();
  if (games.length === 0) return <TanpaGame />;
  // Undefined when nothing has been chosen or the chosen game is not among those offered. A hint
  // then takes the place of the card.
  const game = games.find(({ id }) => id === terpilih);
  // Compared as objects, so with `game` undefined nothing is filtered out and the list holds every
  // game.
  const lain = games.filter((satu) => satu !== game);
  // The picked game moves out of its row into the card at the top, which can be out of view from a
  // row further down, so the page scrolls up to it.
  const pilihDanNaik = (id: string) => {
    pilih(id);
    scrollTo({ top: 0, behavior: 'smooth' });
  };
  return (
    <>
      <KepalaHp judul={TEKS_HP.gameJudul} />
      <main className="hp-isi">
        {game ? (
          <GameTerpilih g={game} siaran={siaran} sesiHp={sesiHp} />
        ) : (
          <p className="redup">{TEKS_HP.pilihGameIsi}</p>
        )}
        {lain.length > 0 && (
          <section className="hp-game-lain" aria-label={game ? TEKS_HP.gameLain : TEKS_HP.gameJudul}>
            <div className="hp-game-kepala">
              <h2>{game ? TEKS_HP.gameLain : TEKS_HP.gameJudul}</h2>
              <small className="redup">{TEKS_HP.jumlahGame(lain.length)}</small>
            </div>
            <CatatanKecil>{TEKS_HP.gameBeratCatatan}</CatatanKecil>
            <ul className="hp-kartu hp-daftar">
              {lain.map((g) => (
                <li key={g.id}>
                  <a className="hp-baris" href={buatRuteHp('game', g.id)}>
                    <LogoGameHp g={g} size={56} />
                    <span className="hp-baris-teks">
                      <b>{g.name}</b>
                      <PilGame g={g} baru={g.id === baru} />
                    </span>
                  </a>
                  <button
                    type="button"
                    className="btn kecil"
                    aria-label={TEKS_HP.gamePilihLabel(g.name)}
                    disabled={siaran}
                    onClick={() => pilihDanNaik(g.id)}
                  >
                    Pilih
                  </button>
                </li>
              ))}
            </ul>
          </section>
        )}
        {siaran && <CatatanTerkunci />}
      </main>
    </>
  );
}

export function LayarRincianGame({ id }: { id: string }) {
  // Uses `tersimpan` and not `terpilih`, so during a live of another game this page still marks
  // the one that is stored as the choice.
  const { games, tersimpan, siaran, sesiHp, pilih } = pakaiPilihanGame();
  const g = games.find((game) => game.id === id);
  const kembali = buatRuteHp('game');
  // The id comes from the route and may name a game that this phone does not offer. The page then
  // says so and keeps the way back to the list.
  if (!g) {
    return (
      <>
        <KepalaHp judul={TEKS_HP.gameJudul} kembali={kembali} />
        <main className="hp-isi">
          <KosongHp gambar="./hp/galat.webp" judul={TEKS_HP.gameTidakUntukHp} />
        </main>
      </>
    );
  }
  return (
    <>
      <KepalaHp judul={g.name} ikon={g.logo} kembali={kembali} />
      <main className="hp-isi hp-game-rincian">
        <KartuGamePilih {...{ g, siaran, sesiHp }} dipilih={tersimpan === id} onPilih={() => pilih(id)} />
      </main>
    </>
  );
}

// ---------------------------------------------------------------- wide tablets

export function LayarGameDuaPanel({ id = '' }: { id?: string }) {
  // `terpilih` is used here for the badges and the panel, so during a live the running game is the
  // one marked as chosen.
  const { games, baru, terpilih, siaran, sesiHp, pilih } = pakaiPilihanGame();
  const cari = (dicari: string) => games.find((game) => game.id === dicari);
  // The game in the route goes first, then the chosen one, then the first of the list. An empty id
  // with `lari` chosen opens `lari`; an unknown id does the same. The result is undefined only
  // when no game is offered.
  const g = cari(id) ?? cari(terpilih) ?? games[0];
  const daftar = useRef<HTMLUListElement>(null);
  // Brings the open game's row into view once, after the first drawing. Later taps do not move the
  // list, and `nearest` leaves it alone when the row is already visible.
  useEffect(() => {
    daftar.current?.querySelector('[aria-current]')?.scrollIntoView({ block: 'nearest' });
  }, []);
  // Has to stay below the hooks: returning before them would change their number between two
  // drawings as soon as games appear, which React does not allow.
  if (!g) return <TanpaGame />;
  // The list marks two things that can differ: `aria-current` is the game open in the panel, the
  // badge is the chosen one. A tap on a row changes only the address; choosing takes the button in
  // the panel.
  return (
    <>
      <KepalaHp judul={TEKS_HP.gameJudul} />
      <main className="hp-dua">
        <section className="hp-game-pilihan" aria-label={TEKS_HP.gameJudul}>
          <CatatanKecil>{TEKS_HP.gameBeratCatatan}</CatatanKecil>
          <ul className="hp-daftar" ref={daftar}>
            {games.map((game) => (
              <li key={game.id}>
                <a href={buatRuteHp('game', game.id)} aria-current={game === g ? 'page' : undefined}>
                  <GambarGameHp g={game} />
                  <span>
                    <b>{game.name}</b>
                    <PilGame g={game} dipilih={game.id === terpilih} baru={game.id === baru} />
                  </span>
                </a>
              </li>
            ))}
          </ul>
        </section>
        <section className="hp-game-panel" aria-label={g.name}>
          <KartuGamePilih {...{ g, siaran, sesiHp }} dipilih={g.id === terpilih} onPilih={() => pilih(g.id)} />
        </section>
      </main>
    </>
  );
}

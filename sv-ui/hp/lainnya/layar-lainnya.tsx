/*
 * Shows the feature menu as a sheet, by group or as search results. `MenuLainnya` picks the
 * context from the store and hands it to each tile, which asks `ruteMenuHp` for its destination
 * and acts on the answer: a route to follow, or one of the words `lembar` and `segera`. A tile
 * that opens a sheet reports its id upwards, and the sheet is then drawn in place of the menu. The
 * search text is kept in `MenuLainnya`, so it is still there when the sheet closes.
 */
import './layar-lainnya.css';
import { useState } from 'react';
import { Ikon } from '../../icons';
import { adaSetelanDonasi, gameHpTerpilih, gamePengendaliRoblox } from '../../inti/katalog/game-hp';
import { buatRuteHp, jagaRuteHp, uraiRuteHp } from '../../inti/rute';
import { pakaiKeadaan } from '../../inti/toko';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { LembarHp, type NadaHp, UbinFiturHp } from '../../kit/hp';
import { bukaRute, gantiRute } from '../../kit/hp/navigasi';
import { nanti } from '../../kit/nanti';
import { TEKS_HP } from '../../teks/teks-hp';
import { asalSesi, cekSesiJalan } from '../host/live-ponsel';
import { pakaiTata } from '../host/tata-letak';
import { kirimPerintahLive } from '../live/perintah';
import { type EntriMenuHp, menuFiturHp, menuSegeraHp } from './fitur-hp';
import { LembarKualitas, LembarWajahKomentar } from './lembar-live';

const LembarOverlayHp = nanti(
  async () => (await import('../beranda/kisi-fitur')).LembarOverlayHp,
  () => null,
);

const LABEL_GRUP_FITUR = {
  live: TEKS_HP.grupLive,
  permainan: TEKS_HP.grupPermainan,
  penonton: TEKS_HP.grupPenonton,
  laporan: TEKS_HP.grupLaporan,
  akun: TEKS_HP.grupAkun,
};

/**
 * Built once on loading, since the feature list is fixed. The labels also serve as React keys, so
 * no two groups may share one.
 */
const GRUP_MENU_HP = menuFiturHp().map(([grup, entri]) => [LABEL_GRUP_FITUR[grup], entri] as const);
const MENU_SEGERA = menuSegeraHp();

/** Entries that open a sheet. */
const MENU_LEMBAR = ['kualitas', 'wajah', 'komentar', 'overlay'];

const LIVE = buatRuteHp('live');

export interface KonteksMenu {
  /** The live's game, else the chosen one, else "". */
  gameId: string;
  /** A live runs; it was started from this phone. */
  siaran: boolean;
  sesiHp: boolean;
}

/** Where an entry leads: a route, "lembar" for a sheet, "segera" for nothing yet. */
export function ruteMenuHp(menu: string, { gameId, siaran, sesiHp }: KonteksMenu): string {
  // Comes before the test for sheets, so an entry that is not ready opens nothing even if it is
  // listed in `MENU_LEMBAR`.
  if (MENU_SEGERA.has(menu)) return 'segera';
  if (MENU_LEMBAR.includes(menu)) return 'lembar';
  switch (menu) {
    case 'mulai':
      // A live of this phone leads back to its screen. With a live from elsewhere the second part
      // is empty and the route is plain `#/hp/beranda`; with none it is `#/hp/beranda/mulai`.
      return sesiHp ? LIVE : buatRuteHp('beranda', siaran ? '' : 'mulai');
    case 'panduan':
    case 'bantuan':
      return buatRuteHp('bantuan');
    case 'aksi':
      // The settings page for `aksi` is called `gift`, unlike the three entries below, whose pages
      // bear their own names. Without a game the streamer is sent to choose one.
      return gameId ? buatRuteHp('game', gameId, 'atur', 'gift') : buatRuteHp('game');
    case 'aturan':
    case 'suara':
    case 'donasi':
      return gameId ? buatRuteHp('game', gameId, 'atur', menu) : buatRuteHp('game');
    case 'game':
    case 'riwayat':
    case 'peringkat':
    case 'statistik':
    case 'moderasi':
    case 'bacaan':
    case 'kabar':
      return buatRuteHp(menu);
    default:
      return buatRuteHp('beranda');
  }
}

/** The guard would send the streamer back from the route. */
export const ruteTerkunci = (ke: string, { siaran, sesiHp }: KonteksMenu): boolean =>
  jagaRuteHp(uraiRuteHp(ke), { masuk: true, sesi: siaran, sesiHp }) !== '';

/**
 * Hidden for games that run in Roblox. `donasi` is decided separately, by whether the game has
 * donation settings.
 */
const MENU_LAYAR_GAME = ['suara', 'kualitas', 'wajah', 'komentar'];

/** A game in Roblox has no screen on the phone, and makes its own sounds. */
export const adaUntukGame = (menu: string, gameId: string): boolean =>
  menu === 'donasi' ? adaSetelanDonasi(gameId) : !gamePengendaliRoblox(gameId) || !MENU_LAYAR_GAME.includes(menu);

/** The entries for the game whose name or search words contain the text. */
export function cariMenuHp(cari: string, gameId: string): EntriMenuHp[] {
  // The text is matched as one piece, not word by word: `wajah kamera` finds the face bubble,
  // `kamera wajah` does not.
  const kata = cari.trim().toLowerCase();
  if (!kata) return [];
  return GRUP_MENU_HP.flatMap(([, entri]) =>
    entri.filter(
      ([menu, nama, , , lain]) => adaUntukGame(menu, gameId) && `${nama} ${lain}`.toLowerCase().includes(kata),
    ),
  );
}

const pilihKonteks = (keadaan: KeadaanAplikasi): KonteksMenu => {
  const siaran = cekSesiJalan(keadaan);
  // The running live's game goes before the chosen one, so the menu fits what is on air. If the
  // live names no game, the chosen one is used.
  const gameId = (siaran && keadaan.live.game) || gameHpTerpilih(keadaan);
  return { gameId, siaran, sesiHp: siaran && asalSesi(keadaan) === 'hp' };
};

interface PropsUbin {
  entri: EntriMenuHp;
  konteks: KonteksMenu;
  onLembar: (menu: string) => void;
  onSegera: (nama: string) => void;
}

function UbinMenu({ entri: [menu, nama, ikon, nada], konteks, onLembar, onSegera }: PropsUbin) {
  const { sesiHp } = konteks;
  // The two words that are not routes must be dealt with before the last return, which passes `ke`
  // on as a route.
  const ke = ruteMenuHp(menu, konteks);
  const rupa = { ikon, nada: nada as NadaHp, tanpa3d: true };
  if (ke === 'segera') {
    return <UbinFiturHp {...rupa} label={nama} lencana={TEKS_HP.segera} onClick={() => onSegera(nama)} />;
  }
  if (ke === 'lembar') {
    const buka = () => {
      // During a live of this phone only the overlay still opens as a sheet from here; the others
      // lead to the live screen.
      if (!sesiHp || menu === 'overlay') return onLembar(menu);
      // What a running live shows is changed in its own drawer.
      kirimPerintahLive({ laci: true });
      bukaRute(LIVE);
    };
    return <UbinFiturHp {...rupa} label={nama} onClick={buka} />;
  }
  // While this phone's live runs, the start entry leads back to it and is labelled accordingly.
  const label = menu === 'mulai' && sesiHp ? TEKS_HP.tabKembaliLive : nama;
  return <UbinFiturHp {...rupa} label={label} ke={ke} kunci={ruteTerkunci(ke, konteks)} />;
}

/** Every further feature of the phone, with a search, as a sheet over the home screen. */
export function MenuLainnya() {
  // All hooks stand above the early returns for sheets, because React needs the same hooks in the
  // same order at each render.
  const konteks = pakaiKeadaan(pilihKonteks);
  const lebar = pakaiTata() !== 'hp';
  const [cari, aturCari] = useState('');
  const [lembar, aturLembar] = useState('');
  const [segera, aturSegera] = useState('');
  const tutupLembar = () => aturLembar('');

  const { gameId } = konteks;
  if (lembar === 'overlay') {
    return <LembarOverlayHp gameId={gameId} onTutup={tutupLembar} />;
  }
  if (lembar === 'kualitas') return <LembarKualitas gameId={gameId} onTutup={tutupLembar} />;
  // What remains is `wajah` or `komentar`, which share one sheet and are told apart by `id`.
  if (lembar) return <LembarWajahKomentar id={lembar} gameId={gameId} onTutup={tutupLembar} />;

  // `GRUP_MENU_HP` covers all games, so the groups are filtered here. Search results have already
  // been filtered and pass unchanged.
  const kisi = (entri: readonly EntriMenuHp[]) => (
    <div className="hp-menu-kisi">
      {entri
        .filter(([menu]) => adaUntukGame(menu, gameId))
        .map((satu) => (
          <UbinMenu key={satu[0]} entri={satu} konteks={konteks} onLembar={aturLembar} onSegera={aturSegera} />
        ))}
    </div>
  );
  // Also empty for a blank search, which is why the markup tests for blank text first and shows
  // the groups instead of the line for no results.
  const hasil = cariMenuHp(cari, gameId);
  return (
    <LembarHp
      judul={lebar ? TEKS_HP.tabFiturLain : TEKS_HP.semuaFitur}
      penuh
      samping={lebar}
      onTutup={() => gantiRute(buatRuteHp('beranda'))}
    >
      {/* Takes the focus, so that the keyboard does not cover the menu at once. */}
      <div className="hp-menu" tabIndex={-1} data-autofocus>
        <label className="hp-menu-cari">
          <Ikon name="cari" size={18} />
          <input
            type="search"
            className="input"
            inputMode="search"
            enterKeyHint="search"
            autoComplete="off"
            placeholder={TEKS_HP.cariFitur}
            aria-label={TEKS_HP.cariFitur}
            value={cari}
            onChange={(e) => aturCari(e.target.value)}
          />
        </label>
        {segera && (
          <p className="redup" role="status">
            {segera} · {TEKS_HP.fiturSegera}
          </p>
        )}
        {cari.trim() === '' ? (
          GRUP_MENU_HP.map(([label, entri]) => (
            <section key={label} className="hp-menu-grup" aria-label={label}>
              <h3>{label}</h3>
              {kisi(entri)}
            </section>
          ))
        ) : hasil.length > 0 ? (
          kisi(hasil)
        ) : (
          <p className="redup">{TEKS_HP.cariKosong(cari.trim())}</p>
        )}
      </div>
    </LembarHp>
  );
}

/*
 * Draws the home screen's grid of feature tiles and the sheet that one of them opens. A fixed
 * table gives each tile its look and, where it has one, its route; the grid drops the tiles that
 * the game shown has no use for, then works out lock, route and caption for each tile left. The
 * grid learns of a live from its props, while the sheet reads the store itself.
 */
import { useState } from 'react';
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { adaSetelanDonasi, gamePengendaliRoblox } from '../../inti/katalog/game-hp';
import { buatRuteHp, type TabAturGame } from '../../inti/rute';
import { pakaiKeadaan } from '../../inti/toko';
import { LembarHp, type NadaHp, UbinFiturHp } from '../../kit/hp';
import { CatatanKecil } from '../../kit/hp/catatan-kecil';
import { TEKS_HP } from '../../teks/teks-hp';
import { asalSesi, cekSesiJalan } from '../host/live-ponsel';
import { menuFiturHp } from '../lainnya/fitur-hp';

/**
 * The label is also the key by which a tile is filtered, locked, captioned and told apart by
 * React, so it must stay unique, and renaming one means changing those lookups too.
 */
interface FiturBeranda {
  label: string;
  ikon: string;
  nada: NadaHp;
  /** Its route, from the id of the game shown; without one the tile opens the overlay sheet. */
  ke?: (game: string) => string;
}

/** A game's settings; without a game the streamer picks one first. */
const ruteAtur = (game: string, tab: TabAturGame): string =>
  game ? buatRuteHp('game', game, 'atur', tab) : buatRuteHp('game');

/**
 * Tiles appear in this order. With game "x" the Aksi tile leads to buatRuteHp('game', 'x', 'atur',
 * 'gift'); with "" it leads to buatRuteHp('game').
 */
const FITUR_BERANDA: readonly FiturBeranda[] = [
  { label: 'Game', ikon: 'permainan', nada: 'aksen', ke: () => buatRuteHp('game') },
  { label: 'Aksi', ikon: 'aksi', nada: 'kuning', ke: (game) => ruteAtur(game, 'gift') },
  { label: 'Overlay', ikon: 'overlay', nada: 'biru' },
  { label: 'Suara', ikon: 'suara', nada: 'hijau', ke: (game) => ruteAtur(game, 'suara') },
  { label: 'Donasi', ikon: 'donasi', nada: 'pink', ke: (game) => ruteAtur(game, 'donasi') },
  { label: 'Riwayat', ikon: 'riwayat', nada: 'biru', ke: () => buatRuteHp('riwayat') },
  { label: 'Peringkat', ikon: 'peringkat', nada: 'kuning', ke: () => buatRuteHp('peringkat') },
  { label: 'Panduan', ikon: 'panduan', nada: 'hijau', ke: () => buatRuteHp('bantuan') },
  { label: 'Lainnya', ikon: 'lainnya', nada: 'abu', ke: () => buatRuteHp('lainnya') },
];

/** Private lists are closed while any live runs; settings of the game only while this phone shows it. */
const fiturDikunciSaatLive = (label: string, siaran: boolean, sesiHp: boolean): boolean =>
  siaran && (label === 'Riwayat' || (sesiHp && ['Aksi', 'Donasi'].includes(label)));

function keteranganFitur(label: string, siaran: boolean): string {
  // Sums the entries over all groups of the menu, so groups of 3 and 4 entries give 7.
  if (label === 'Lainnya') return TEKS_HP.lainnyaIsi(menuFiturHp().reduce((n, [, entri]) => n + entri.length, 0));
  // The text for a live wins; where a label has none, the ordinary text is used, and then "".
  return (siaran && ambilMilik(TEKS_HP.fiturKetLive, label)) || ambilMilik(TEKS_HP.fiturKet, label) || '';
}

/**
 * The sheet keeps no open state of its own: its parent mounts it and takes it away in onTutup,
 * which both links call as well as following their address.
 */
export interface PropsLembarOverlayHp {
  gameId: string;
  onTutup: () => void;
}

/** Where the overlay is on a phone, and what it follows. */
export function LembarOverlayHp({ gameId, onTutup }: PropsLembarOverlayHp) {
  // A live started elsewhere leaves the links in place; only one started from this phone swaps
  // them for the note.
  const terkunci = pakaiKeadaan((keadaan) => cekSesiJalan(keadaan) && asalSesi(keadaan) === 'hp');
  return (
    <LembarHp judul={TEKS_HP.overlayJudul} onTutup={onTutup}>
      <p>{TEKS_HP.overlayIsi}</p>
      {terkunci ? (
        <CatatanKecil ikon="terkunci">{TEKS_HP.aturTerkunci}</CatatanKecil>
      ) : (
        <div className="hp-dua-tombol">
          <a className="btn" href={ruteAtur(gameId, 'gift')} onClick={onTutup}>
            Aksi
          </a>
          <a className="btn" href={ruteAtur(gameId, 'aturan')} onClick={onTutup}>
            Aturan main
          </a>
        </div>
      )}
    </LembarHp>
  );
}

export interface PropsBagianFiturHp {
  /** The game shown, "" for none. */
  gameId: string;
  /** A live runs; it was started from this phone. */
  siaran: boolean;
  sesiHp: boolean;
  /**
   * Captions and the tile count are shown only when this is set.
   */
  pad: boolean;
}

export function BagianFiturHp({ gameId, siaran, sesiHp, pad }: PropsBagianFiturHp) {
  const [overlay, aturOverlay] = useState(false);
  // A game in Roblox makes its own sounds.
  const tanpa = [gamePengendaliRoblox(gameId) && 'Suara', !adaSetelanDonasi(gameId) && 'Donasi'];
  // A condition that does not hold leaves false in the list, which matches no label. A Roblox game
  // without donation settings drops two of the nine tiles and leaves seven.
  const fitur = FITUR_BERANDA.filter(({ label }) => !tanpa.includes(label));
  // Lainnya is never filtered out, so one is taken off to count the others: seven tiles give 6.
  const jumlah = pad ? TEKS_HP.fiturUtama(fitur.length - 1) : '';
  return (
    <section className="hp-bagian" aria-label={TEKS_HP.semuaFitur}>
      <div className="hp-bagian-kepala">
        <h2>{TEKS_HP.semuaFitur}</h2>
        <small>{siaran ? TEKS_HP.fiturSaatLive : jumlah}</small>
      </div>
      <div className="hp-kisi-fitur">
        {fitur.map(({ label, ikon, nada, ke }) => {
          // During a live from elsewhere only Riwayat is locked; during one from this phone Aksi
          // and Donasi are too.
          const kunci = fiturDikunciSaatLive(label, siaran, sesiHp);
          return (
            <UbinFiturHp
              key={label}
              {...{ label, ikon, nada, kunci }}
              ke={ke?.(gameId)}
              onClick={ke ? undefined : () => aturOverlay(true)}
              keterangan={pad && (kunci ? TEKS_HP.dikunciSaatLive : keteranganFitur(label, siaran))}
            />
          );
        })}
      </div>
      {overlay && <LembarOverlayHp gameId={gameId} onTutup={() => aturOverlay(false)} />}
    </section>
  );
}

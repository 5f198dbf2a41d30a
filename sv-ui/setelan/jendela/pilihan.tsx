/*
 * Holds one panel's choice of layout and quality and compares it with the window the host reports.
 * The hook's result goes as `p` to both buttons, which take from it their label, whether they are
 * disabled and whether a second click is needed. Opening and applying a changed choice are the
 * same call; its outcome returns through the app state, not through the hook's own state.
 */
import './jendela.css';
import { useState } from 'react';
import { Ikon } from '../../icons';
import { simpananLokal } from '../../inti/dasar/simpanan-lokal';
import type { DefinisiGame } from '../../inti/model-game/definisi';
import { pakaiKeadaan } from '../../inti/toko';
import { TombolYakin } from '../../kit';
import { teksMemuatJendela } from '../../sambungan/live/jendela-game';
import {
  bukaJendelaGame,
  type Kualitas,
  kualitasGamePc,
  type Layar,
  layarGame,
  pakaiKesiapanJendela,
  tutupJendelaGame,
} from './kendali';

/** A panel's choice of layout and quality, and how the open window stands to it. */
export function pakaiPilihanJendela({ id, prefLayar, prefKualitas }: DefinisiGame) {
  const jendela = pakaiKeadaan(({ jendelaGame }) => jendelaGame);
  // Empty while no live runs, which `isiLive` below takes as "nothing to protect".
  const gameLive = pakaiKeadaan(({ live }) => (live.on ? live.game : ''));
  const siap = pakaiKesiapanJendela(id);
  // The initialisers run once per mount, so a component that switches to another game must be
  // remounted.
  const [layar, aturLayar] = useState(() => layarGame(id));
  const [kualitas, aturKualitas] = useState(() => kualitasGamePc(id));
  const [sibuk, aturSibuk] = useState(false);
  // `usang` means the open window differs from the choice. With 'datar' and 'tinggi' in the window
  // and 'rendah' chosen it is true, and so it is while another game is shown; with no window open
  // it is false.
  return {
    ...siap,
    jendela,
    /** The window shows the game of the running live, which the streamer captures. */
    isiLive: siap.terbuka && gameLive !== '' && jendela?.game === gameLive,
    layar,
    kualitas,
    sibuk,
    usang: siap.terbuka && (!siap.ini || jendela?.layar !== layar || jendela.kualitas !== kualitas),
    pilihLayar(baru: Layar) {
      simpananLokal.set(prefLayar, baru);
      aturLayar(baru);
    },
    pilihKualitas(baru: Kualitas) {
      simpananLokal.set(prefKualitas, baru);
      aturKualitas(baru);
    },
    async buka() {
      aturSibuk(true);
      // Stores the quality even if the user never picked a card, so the default that was shown
      // becomes the saved choice.
      simpananLokal.set(prefKualitas, kualitas);
      // Failures end in a toast and a false result, not in an exception, so the line that frees
      // the button is still reached.
      await bukaJendelaGame({ game: id, layar, kualitas });
      aturSibuk(false);
    },
  };
}

export type PilihanJendela = ReturnType<typeof pakaiPilihanJendela>;

/** `lain` is its label while another game's window is open. */
export function TombolBuka({ p, lain }: { p: PilihanJendela; lain?: string }) {
  // Tested from the most pressing state down: loading and opening hide the rest, and `usang` is
  // asked last because it is also true for another game's window, which has its own label when
  // `lain` is given.
  function label() {
    if (p.memuat) return teksMemuatJendela;
    if (p.sibuk) return 'Membuka…';
    if (!p.terbuka) return 'Buka jendela game';
    if (!p.ini && lain) return lain;
    return p.usang ? 'Terapkan ke jendela game' : 'Tampilkan jendela game';
  }
  const isi = (
    <>
      <Ikon name="play" size={18} />
      {label()}
    </>
  );
  const sifat = { disabled: p.sibuk || p.memuat, children: isi };
  // A second click is asked only where opening would replace the running live's game with another
  // one. Applying new choices to this game's own window goes through at once.
  if (p.ini || !p.isiLive)
    return <button type="button" className="btn utama besar" onClick={() => void p.buka()} {...sifat} />;
  return (
    <TombolYakin
      class="btn utama besar"
      confirmText="Klik lagi: game live di jendela itu diganti"
      onConfirm={() => void p.buka()}
      {...sifat}
    />
  );
}

export function TombolTutup({ p, kelas = 'btn', label }: { p: PilihanJendela; kelas?: string; label: string }) {
  const tutup = () => void tutupJendelaGame();
  if (!p.terbuka) return null;
  // Closing the window that feeds the live needs a confirmation; any other window closes on the
  // first click.
  if (p.isiLive)
    return (
      <TombolYakin class={kelas} confirmText="Klik lagi: game live ditutup" onConfirm={tutup}>
        {label}
      </TombolYakin>
    );
  return (
    <button type="button" className={kelas} onClick={tutup}>
      {label}
    </button>
  );
}

/*
 * Holds the choices of range and game that the report screens share, together with the controls
 * for them. A choice lives in local storage under a key the caller names, with a copy in React
 * state for drawing. `pakaiPilihanGame` checks the stored id against the offered games, and
 * `CipGame` takes its result almost as it is.
 */
import './pilihan.css';
import { useEffect, useRef, useState } from 'react';
import { simpananLokal } from '../../inti/dasar/simpanan-lokal';
import { daftarGameHp } from '../../inti/katalog/game-hp';
import { pakaiKeadaan } from '../../inti/toko';
import { SegmenHp } from '../../kit/hp';
import { TEKS_HP } from '../../teks/teks-hp';
import type { PilihanRentang } from './rekap';

/** A choice that this phone remembers, "" at first. */
export function pakaiPilihanTersimpan(kunci: string): [nilai: string, atur: (nilai: string) => void] {
  // Storage is read once, at mount, and whatever type lies there becomes text. A second component
  // with the same key does not notice a change until it mounts again.
  const [nilai, aturNilai] = useState(() => String(simpananLokal.get<unknown>(kunci, '')));
  const atur = (baru: string) => {
    simpananLokal.set(kunci, baru);
    aturNilai(baru);
  };
  return [nilai, atur];
}

/** The games offered, and the remembered one of them ("" = all games). */
export function pakaiPilihanGame(kunci: string) {
  const games = pakaiKeadaan(daftarGameHp);
  const [tersimpan, atur] = pakaiPilihanTersimpan(kunci);
  // A stored id that is no longer offered counts as all games. It is not erased, so the choice
  // returns once the game does.
  const game = games.find(({ id }) => id === tersimpan) ?? null;
  return { games, game, id: game?.id ?? '', atur };
}

export interface PropsPilihRentang {
  pilihan: PilihanRentang;
  nilai: string;
  onPilih: (rentang: string) => void;
  /** Less high, above further choices. */
  kecil?: boolean;
}

/**
 * `kecil` is taken out because it only selects the class; the other props go on to the segment
 * control unchanged.
 */
export const PilihRentang = ({ kecil = false, ...pilihan }: PropsPilihRentang) => (
  <SegmenHp {...pilihan} label={TEKS_HP.rentangLabel} kelas={kecil ? 'aksen kecil' : 'aksen'} />
);

export interface PropsCipPilihan {
  label: string;
  pilihan: readonly (readonly [nilai: string, nama: string])[];
  nilai: string;
  onPilih: (nilai: string) => void;
}

/** One choice out of a row that scrolls sideways. */
export function CipPilihan({ label, pilihan, nilai, onPilih }: PropsCipPilihan) {
  const baris = useRef<HTMLFieldSetElement>(null);
  // Runs once, after the first drawing, to bring a remembered chip into view; later taps do not
  // move the row. 'nearest' avoids scrolling the page up or down when the row is already visible.
  useEffect(() => {
    baris.current?.querySelector('[aria-pressed=true]')?.scrollIntoView({ inline: 'center', block: 'nearest' });
  }, []);
  return (
    <fieldset className="hp-cip-pilihan" aria-label={label} ref={baris}>
      {pilihan.map(([id, nama]) => (
        <button key={id} type="button" aria-pressed={id === nilai} onClick={() => onPilih(id)}>
          {nama}
        </button>
      ))}
    </fieldset>
  );
}

/** Chips of the offered games; nothing where there is no choice. */
export function CipGame({ games, id, atur }: Omit<ReturnType<typeof pakaiPilihanGame>, 'game'>) {
  if (games.length < 2) return null;
  // The chip for all games has the id '', the same value `pakaiPilihanGame` gives when no game is
  // chosen, so it then appears pressed.
  const pilihan = [['', TEKS_HP.semuaGame] as const, ...games.map((game) => [game.id, game.name] as const)];
  return <CipPilihan label={TEKS_HP.peringkatPilihGame} pilihan={pilihan} nilai={id} onPilih={atur} />;
}

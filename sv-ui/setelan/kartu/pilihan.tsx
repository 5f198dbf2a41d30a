/*
 * Draws settings as picture cards: a radio group of which one card is chosen, and a switch that is
 * on or off. The chosen value lives with the caller; a click only reports the new one, and the
 * cards change when it comes back through the props. `PilihanKartu` works out which card is
 * checked and which one Tab reaches, and leaves key presses to `geserRadio`. Both grids set their
 * card width through the same style variable.
 */
import type { CSSProperties, ReactNode } from 'react';
import { Ikon } from '../../icons';
import { geserRadio } from '../../kit/radio';
import { GambarKartu, type NilaiGambar } from './gambar';

interface RupaKartu {
  gambar?: NilaiGambar;
  nama: ReactNode;
  /** Tooltip, and what a screen reader adds. */
  ket?: string;
}

export interface OpsiKartu<T extends string | number = string> extends RupaKartu {
  id: T;
  sub?: ReactNode;
}

export interface PropsKartuPilihan extends RupaKartu {
  on: boolean;
  sub?: ReactNode;
  contain?: boolean;
  /**
   * 0 on one card of a group and -1 on the rest, so Tab enters the group once instead of stopping
   * at each card.
   */
  tabIndex?: number;
  onClick: () => void;
}

/**
 * The cast is needed because the style type does not know custom properties. The stylesheet reads
 * the width from this one.
 */
const kolomSelebar = (lebar: number) => ({ '--sk-lebar': `${lebar}px` }) as CSSProperties;

const KartuPilihan = ({ on, gambar, nama, ket, sub, contain, tabIndex, onClick }: PropsKartuPilihan) => (
  // biome-ignore lint/a11y/useSemanticElements: a native radio cannot hold a picture.
  <button
    type="button"
    role="radio"
    className="sk-kartu"
    aria-checked={on}
    title={ket}
    tabIndex={tabIndex}
    onClick={onClick}
  >
    <GambarKartu gambar={gambar} contain={contain} />
    <b className="sk-nama">{nama}</b>
    {sub ? <small className="sk-sub">{sub}</small> : null}
    {ket && <span className="sr-only">{ket}</span>}
    {on && (
      <span className="sk-centang" aria-hidden="true">
        <Ikon name="check" size={13} />
      </span>
    )}
  </button>
);

export interface PropsPilihanKartu<T extends string | number> {
  label: string;
  /**
   * Null, undefined or a value without a matching card leaves the whole group unchecked.
   */
  nilai: string | number | null | undefined;
  pilihan: readonly OpsiKartu<T>[];
  onPilih: (id: T) => void;
  /** The least width of a card, in pixels. */
  lebar?: number;
  contain?: boolean;
}

export function PilihanKartu<T extends string | number>(props: PropsPilihanKartu<T>) {
  const { label, nilai, pilihan, onPilih, lebar = 150, contain = false } = props;
  // Compared as text, so a stored '3' finds the card with id 3. Without a match this is -1: no
  // card is checked, but `Math.max(0, -1)` still gives the first one the tab stop, or the keyboard
  // could not get into the group.
  const terpilih = pilihan.findIndex(({ id }) => String(id) === String(nilai));
  return (
    <div className="sk-kisi" role="radiogroup" aria-label={label} style={kolomSelebar(lebar)} onKeyDown={geserRadio}>
      {pilihan.map(({ id, ...rupa }, i) => (
        <KartuPilihan
          key={id}
          {...rupa}
          on={i === terpilih}
          contain={contain}
          tabIndex={i === Math.max(0, terpilih) ? 0 : -1}
          onClick={() => onPilih(id)}
        />
      ))}
    </div>
  );
}

export interface PropsSaklarKartu extends RupaKartu {
  /**
   * Shown in the picture's place when there is no `gambar`.
   */
  ikon?: string;
  /** Accessible name, where it is not the name. */
  label?: string;
  on: boolean;
  contain?: boolean;
  onChange: (on: boolean) => void;
}

/**
 * `onChange` gets the opposite of `on`. A `nama` that is not plain text cannot serve as the
 * accessible name, so without `label` the button is named by its content.
 */
export const SaklarKartu = ({ gambar, ikon, nama, label, ket, on, contain, onChange }: PropsSaklarKartu) => (
  <button
    type="button"
    role="switch"
    className="sk-kartu sk-saklar"
    aria-checked={on}
    aria-label={label ?? (typeof nama === 'string' ? nama : undefined)}
    title={ket}
    onClick={() => onChange(!on)}
  >
    <GambarKartu gambar={gambar || (ikon ? { ikon } : null)} contain={contain} />
    <span className="sk-nama">
      <i className="sk-kenop" aria-hidden="true" />
      <b>{nama}</b>
    </span>
    {ket && <span className="sr-only">{ket}</span>}
  </button>
);

export const GridSaklar = ({ lebar = 170, children }: { lebar?: number; children: ReactNode }) => (
  <div className="sk-kisi" style={kolomSelebar(lebar)}>
    {children}
  </div>
);

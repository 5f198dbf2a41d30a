/*
 * Holds the small controls that the sound pages build on: a volume picker, a row's picture and two
 * buttons, with the stylesheet they need loaded as a side effect. The values and callbacks come
 * from the parent; only the picture keeps state of its own.
 */
import './suara.css';
import { useState } from 'react';
import { Ikon } from '../../icons';
import { LABEL_VOLUME } from '../../inti/dokumen/suara-ganti';
import { geserRadio } from '../../kit/radio';
import type { BarisSuara } from './katalog/bentuk';

interface PropsPilihVolume {
  /** 0 to 3 */
  value: number;
  onChange: (level: number) => void;
  label: string;
}

/**
 * The index of a label is its level. Only the chosen button can be reached by Tab, as a radio
 * group expects; with a value outside the labels, level 0 takes that place, or the keyboard could
 * not enter the group.
 */
export const PilihVolume = ({ value, onChange, label }: PropsPilihVolume) => (
  <div className="ts-seg segmen" role="radiogroup" aria-label={label} onKeyDown={geserRadio}>
    {LABEL_VOLUME.map((nama, level) => {
      const dipilih = level === value;
      return (
        // biome-ignore lint/a11y/useSemanticElements: a native radio cannot hold the segment's look.
        <button
          key={nama}
          type="button"
          role="radio"
          className={dipilih ? `on ${level === 0 ? 'mati' : ''}` : undefined}
          aria-checked={dipilih}
          tabIndex={dipilih || (!(value in LABEL_VOLUME) && level === 0) ? 0 : -1}
          onClick={() => onChange(level)}
        >
          {nama}
        </button>
      );
    })}
  </div>
);

/** A row's picture; its icon where it has none, or the picture does not come. */
export function GambarSuara({ baris: [, , , tanda, gambar] }: { baris: BarisSuara }) {
  // Remembers the address that failed, not a mere flag, so a row that gets another picture tries
  // to load it.
  const [gagal, aturGagal] = useState('');
  return (
    <span className="sg-gambar">
      {gambar && gambar !== gagal ? (
        <img src={gambar} alt="" width={40} height={40} loading="lazy" onError={() => aturGagal(gambar)} />
      ) : (
        <Ikon name={tanda === 'Terus' ? 'refresh' : 'speaker'} />
      )}
    </span>
  );
}

interface PropsTombolIkon {
  ikon: string;
  label: string;
  disabled?: boolean;
  onClick(): void;
}

/**
 * The button shows only an icon, so the label is its sole accessible name.
 */
export const TombolIkon = ({ ikon, label, ...lain }: PropsTombolIkon) => (
  <button type="button" className="btn ikon" aria-label={label} {...lain}>
    <Ikon name={ikon} />
  </button>
);

export const TombolDengar = ({ onClick }: { onClick(): void }) => (
  <button type="button" className="btn kecil" onClick={onClick}>
    <Ikon name="play" /> Dengar
  </button>
);

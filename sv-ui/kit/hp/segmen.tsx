/*
 * Draws a row of choices with the current one marked, in one of two forms. With `href` it is a
 * navigation of links, and `onPilih` is not called; without it, a radio group that reports clicks
 * through `onPilih` and leaves key presses to `geserRadio`.
 */
import type { ReactNode } from 'react';
import { geserRadio } from '../radio';

export interface PropsSegmenHp<T extends string | number> {
  pilihan: readonly (readonly [nilai: T, label: ReactNode])[];
  nilai: T;
  onPilih?: (nilai: T) => void;
  /** Makes the segments links to the routes of their values. */
  href?: (nilai: T) => string;
  label: string;
  kelas?: string;
}

export function SegmenHp<T extends string | number>(props: PropsSegmenHp<T>) {
  const { pilihan, nilai, onPilih, href, label, kelas = '' } = props;
  if (href) {
    return (
      <nav className={`hp-segmen ${kelas}`} aria-label={label}>
        {pilihan.map(([id, isi]) => (
          <a key={id} href={href(id)} aria-current={id === nilai ? 'page' : undefined}>
            {isi}
          </a>
        ))}
      </nav>
    );
  }
  // A radio group needs a tab stop. With values 1, 2, 3 and `nilai` 2, the second button gets it;
  // with `nilai` 9 nothing matches, so the first does, or Tab could not enter.
  const adaPilihan = pilihan.some(([id]) => id === nilai);
  return (
    <div className={`hp-segmen ${kelas}`} role="radiogroup" aria-label={label} onKeyDown={geserRadio}>
      {pilihan.map(([id, isi], i) => (
        // biome-ignore lint/a11y/useSemanticElements: a native radio cannot hold the segment's look.
        <button
          key={id}
          type="button"
          role="radio"
          aria-checked={id === nilai}
          tabIndex={id === nilai || (!adaPilihan && i === 0) ? 0 : -1}
          onClick={() => onPilih?.(id)}
        >
          {isi}
        </button>
      ))}
    </div>
  );
}

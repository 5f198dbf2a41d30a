/*
 * A text field that holds typing as a draft and hands it over when the edit ends: on blur, or on
 * Enter in the single-line form. The caller's `value` shows whenever there is no draft.
 */
import { type CSSProperties, useRef } from 'react';
import { pakaiDraf, pakaiUbahAsli } from './draf';

export interface PropsInputTeks {
  id?: string;
  value: string | null | undefined;
  maxLength?: number;
  /** Receives the trimmed text of a finished edit when it differs from `value`. */
  onCommit: (teks: string) => void;
  multiline?: boolean;
  rows?: number;
  placeholder?: string;
  /** Accessible name. */
  label?: string;
  describedBy?: string;
  autoComplete?: string;
  spellcheck?: boolean;
  class?: string;
  style?: CSSProperties;
}

export function InputTeks({
  value,
  maxLength,
  onCommit,
  multiline = false,
  rows = 3,
  label,
  describedBy,
  spellcheck,
  class: kelas = 'input',
  style,
  ...sisa
}: PropsInputTeks) {
  const draf = pakaiDraf<string>();
  const field = useRef<HTMLInputElement>(null);
  const selesai = () => {
    // Trimming comes before cutting, so leading blanks do not use up the limit: with `maxLength`
    // 3, "  abcd" gives "abc". Blanks typed over a null `value` end as "", which counts as
    // unchanged.
    const teks = draf.ambil()?.trim().slice(0, maxLength);
    if (teks !== undefined && teks !== (value ?? '')) onCommit(teks);
  };
  pakaiUbahAsli(field, selesai);

  // In `value`, an empty draft still wins over the old text, so a cleared field stays clear while
  // editing.
  const bersama = {
    ...sisa,
    maxLength,
    className: kelas,
    'aria-label': label,
    'aria-describedby': describedBy,
    spellCheck: spellcheck,
    value: draf.isi ?? value ?? '',
    onBlur: selesai,
  };
  // Enter stays a line break here.
  if (multiline) {
    return (
      <textarea
        {...bersama}
        rows={rows}
        style={{ resize: 'vertical', ...style }}
        onChange={({ target }) => draf.ketik(target.value)}
      />
    );
  }
  return (
    <input
      {...bersama}
      ref={field}
      type="text"
      style={style}
      onChange={({ target }) => draf.ketik(target.value)}
      onKeyDown={(e) => e.key === 'Enter' && selesai()}
    />
  );
}

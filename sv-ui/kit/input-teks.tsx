import { type CSSProperties, useRef, useState } from 'react';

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
  // Read by events that follow each other before the next drawing, such as Enter and leaving the field.
  const ketikan = useRef<string | null>(null);
  const [draf, aturDraf] = useState<string | null>(null);

  const selesai = () => {
    if (ketikan.current === null) return;
    const teks = ketikan.current.trim().slice(0, maxLength);
    ketikan.current = null;
    aturDraf(null);
    if (teks !== (value ?? '')) onCommit(teks);
  };
  const ketik = (teks: string) => {
    ketikan.current = teks;
    aturDraf(teks);
  };

  const bersama = {
    ...sisa,
    maxLength,
    className: kelas,
    'aria-label': label,
    'aria-describedby': describedBy,
    spellCheck: spellcheck,
    value: draf ?? value ?? '',
    onBlur: selesai,
  };
  if (multiline) {
    return (
      <textarea
        {...bersama}
        rows={rows}
        style={{ resize: 'vertical', ...style }}
        onChange={(e) => ketik(e.target.value)}
      />
    );
  }
  return (
    <input
      {...bersama}
      type="text"
      style={style}
      onChange={(e) => ketik(e.target.value)}
      onKeyDown={(e) => e.key === 'Enter' && selesai()}
    />
  );
}

import { type CSSProperties, type ReactNode, useEffect, useRef, useState } from 'react';
import { pakaiLewatKlikGanda } from './kait';

export interface PropsTombolYakin {
  onConfirm: () => void;
  children?: ReactNode;
  /** What the button says before the second click. */
  confirmText?: string;
  /** ms after which the first click is forgotten; 0 = never. */
  timeout?: number;
  class?: string;
  /** Added while the second click is awaited. */
  armedClass?: string;
  disabled?: boolean;
  title?: string;
  style?: CSSProperties;
  /** Accessible name. */
  label?: string;
  armedLabel?: string;
  onArmedChange?: (siap: boolean) => void;
}

/** A button for what cannot be undone: only a second click acts, after the time to read what it does. */
export function TombolYakin({
  onConfirm,
  children,
  confirmText = 'Klik lagi untuk yakin',
  timeout = 4000,
  class: kelas = 'btn',
  armedClass = '',
  disabled = false,
  title,
  style,
  label,
  armedLabel = label && `${label}: ${confirmText}`,
  onArmedChange,
}: PropsTombolYakin) {
  const [siap, aturSiap] = useState(false);
  const kini = useRef(false);
  const terbaca = pakaiLewatKlikGanda(siap);
  const atur = (baru: boolean) => {
    if (kini.current === baru) return;
    kini.current = baru;
    aturSiap(baru);
    onArmedChange?.(baru);
  };
  const aturTerbaru = useRef(atur);
  useEffect(() => {
    aturTerbaru.current = atur;
  });

  useEffect(() => {
    if (!siap || !timeout) return;
    const habis = setTimeout(() => aturTerbaru.current(false), timeout);
    return () => clearTimeout(habis);
  }, [siap, timeout]);

  useEffect(() => {
    if (disabled) aturTerbaru.current(false);
  }, [disabled]);

  const klik = () => {
    if (!kini.current) return atur(true);
    if (!terbaca) return;
    atur(false);
    onConfirm();
  };
  return (
    <button
      type="button"
      className={siap ? `${kelas} yakin ${armedClass}`.trim() : kelas}
      disabled={disabled}
      aria-disabled={(siap && !terbaca) || undefined}
      title={title}
      style={style}
      aria-label={siap ? armedLabel : label}
      onClick={klik}
      onBlur={() => atur(false)}
    >
      {siap ? confirmText : children}
    </button>
  );
}

import { type CSSProperties, type KeyboardEvent, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { bacaKetikan, beriTitik, posisiKursor } from './angka-titik';
import { bacaAngka, bacaAngkaTerjepit, jepitAngka } from './baca-angka';

interface PropsBersama {
  id?: string;
  value: number | null | undefined;
  min?: number;
  max?: number;
  /** Receives a finished value that differs from `value`. */
  onCommit: (nilai: number) => void;
  /** Receives the parsed value while typing, and null when the edit ends. */
  onDraft?: (nilai: number | null) => void;
  /** Accessible name. */
  label?: string;
  describedBy?: string;
  invalid?: boolean;
  placeholder?: string;
  disabled?: boolean;
  class?: string;
  style?: CSSProperties;
}

export interface PropsInputAngkaPolos extends PropsBersama {
  step?: number;
  /** Whole numbers only. */
  int?: boolean;
}

export interface PropsInputAngkaSatuan extends PropsBersama {
  /** Unit before the number. */
  depan?: string;
  /** Unit behind the number. */
  belakang?: string;
}

export type PropsInputAngka = PropsInputAngkaPolos & PropsInputAngkaSatuan;

const terhingga = (batas: number): number | undefined => (Number.isFinite(batas) ? batas : undefined);

/** A number field; with a unit it also groups the digits. */
export function InputAngka({ depan, belakang, step, int, ...sisa }: PropsInputAngka) {
  if (depan || belakang) return <InputAngkaSatuan {...sisa} depan={depan} belakang={belakang} />;
  return <InputAngkaPolos {...sisa} step={step} int={int} />;
}

export function InputAngkaPolos({
  value,
  min = Number.NEGATIVE_INFINITY,
  max = Number.POSITIVE_INFINITY,
  step = 1,
  int = true,
  onCommit,
  onDraft,
  label,
  describedBy,
  invalid,
  class: kelas = 'input',
  ...sisa
}: PropsInputAngkaPolos) {
  // Read by events that follow each other before the next drawing, such as Enter and leaving the field.
  const ketikan = useRef<string | null>(null);
  const [draf, aturDraf] = useState<string | null>(null);
  const field = useRef<HTMLInputElement>(null);

  const selesai = () => {
    const teks = ketikan.current;
    if (teks === null) return;
    ketikan.current = null;
    aturDraf(null);
    onDraft?.(null);
    const angka = bacaAngka(teks);
    // The browser keeps a text that is no number on show, although the field's value is empty all along.
    if (angka === null && field.current) field.current.value = String(value ?? '');
    const nilai = angka === null ? null : jepitAngka(angka, min, max, int);
    if (nilai !== null && nilai !== value) onCommit(nilai);
  };
  // React's onChange means every keystroke; the field's own change event means a finished edit.
  const selesaiTerbaru = useRef(selesai);
  useEffect(() => {
    selesaiTerbaru.current = selesai;
  });
  useEffect(() => {
    const elemen = field.current;
    const ubah = () => selesaiTerbaru.current();
    elemen?.addEventListener('change', ubah);
    return () => elemen?.removeEventListener('change', ubah);
  }, []);

  return (
    <input
      {...sisa}
      ref={field}
      type="number"
      inputMode={int ? 'numeric' : 'decimal'}
      className={kelas}
      min={terhingga(min)}
      max={terhingga(max)}
      step={step}
      aria-label={label}
      aria-describedby={describedBy}
      aria-invalid={invalid || undefined}
      value={draf ?? value ?? ''}
      onChange={(e) => {
        ketikan.current = e.target.value;
        aturDraf(e.target.value);
        onDraft?.(bacaAngkaTerjepit(e.target.value, min, max, int));
      }}
      onBlur={selesai}
      onKeyDown={(e) => e.key === 'Enter' && selesai()}
    />
  );
}

const digitNilai = (value: number | null | undefined): string =>
  typeof value === 'number' && Number.isFinite(value) ? String(Math.round(value)) : '';

/** Wide enough for the shown text: digits at full width, dots at a third of it. */
function lebarTeks(teks: string): string {
  const titik = teks.split('.').length - 1;
  return `calc(${teks.length - titik}ch + ${(titik * 0.35).toFixed(2)}ch + 2px)`;
}

export function InputAngkaSatuan({
  value,
  min = Number.NEGATIVE_INFINITY,
  max = Number.POSITIVE_INFINITY,
  onCommit,
  onDraft,
  label = '',
  describedBy,
  invalid = false,
  placeholder,
  disabled = false,
  class: kelas = 'input',
  style,
  id,
  depan = '',
  belakang = '',
}: PropsInputAngkaSatuan) {
  const ketikan = useRef<string | null>(null);
  const [draf, aturDraf] = useState<string | null>(null);
  const field = useRef<HTMLInputElement>(null);
  const kursor = useRef<number | null>(null);

  const teks = beriTitik(draf ?? digitNilai(value));

  useLayoutEffect(() => {
    if (kursor.current === null || !field.current) return;
    const posisi = posisiKursor(field.current.value, kursor.current);
    kursor.current = null;
    field.current.setSelectionRange(posisi, posisi);
  });

  const selesai = () => {
    const digit = ketikan.current;
    if (digit === null) return;
    ketikan.current = null;
    aturDraf(null);
    onDraft?.(null);
    const nilai = bacaAngkaTerjepit(digit, min, max);
    if (nilai !== null && Number.isFinite(nilai) && nilai !== value) onCommit(nilai);
  };

  const satuan = belakang || depan;
  const rupa = [kelas, 'angka-satuan', disabled && 'mati', invalid && 'salah'].filter(Boolean).join(' ');
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: only widens the field's reach for the mouse.
    <span
      className={rupa}
      style={style}
      onMouseDown={(e) => {
        if (disabled || e.target === field.current) return;
        e.preventDefault();
        field.current?.focus();
      }}
    >
      {depan && <span aria-hidden="true">{depan}</span>}
      <input
        ref={field}
        id={id}
        type="text"
        inputMode="numeric"
        autoComplete="off"
        placeholder={placeholder}
        disabled={disabled}
        aria-label={label && satuan ? `${label} (${satuan})` : label || undefined}
        aria-describedby={describedBy}
        aria-invalid={invalid || undefined}
        style={{ width: lebarTeks(teks || placeholder || '0') }}
        value={teks}
        onChange={(e) => {
          const baru = bacaKetikan(e.target.value, e.target.selectionStart ?? e.target.value.length);
          kursor.current = baru.kursor;
          ketikan.current = baru.digit;
          aturDraf(baru.digit);
          onDraft?.(bacaAngkaTerjepit(baru.digit, min, max));
        }}
        onBlur={selesai}
        onKeyDown={(e: KeyboardEvent) => e.key === 'Enter' && selesai()}
      />
      {belakang && <span aria-hidden="true">{belakang}</span>}
    </span>
  );
}

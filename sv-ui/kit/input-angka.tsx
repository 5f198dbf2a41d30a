import { type CSSProperties, type KeyboardEvent, useLayoutEffect, useRef } from 'react';
import { bacaKetikan, beriTitik, posisiKursor } from './angka-titik';
import { bacaAngka, bacaAngkaTerjepit, jepitAngka } from './baca-angka';
import { pakaiDraf, pakaiUbahAsli } from './draf';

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
  /** How far an arrow key goes. */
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

/** A number field; with a unit it also groups the digits. */
export function InputAngka({ depan, belakang, step, int, ...sisa }: PropsInputAngka) {
  if (depan || belakang) return <InputAngkaSatuan {...sisa} depan={depan} belakang={belakang} />;
  return <InputAngkaPolos {...sisa} step={step} int={int} />;
}

const ARAH_PANAH: Partial<Record<string, number>> = { ArrowUp: 1, ArrowDown: -1 };

const terhingga = (batas: number): number | undefined => (Number.isFinite(batas) ? batas : undefined);

/**
 * A text field that acts as a number field: the browser's own drops the comma of "1,5" unless the phone itself speaks
 * Indonesian, and takes it for 15.
 */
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
  const draf = pakaiDraf<string>();
  const field = useRef<HTMLInputElement>(null);

  const akhiri = (teks: string | null, geser = 0) => {
    if (teks === null && !geser) return;
    onDraft?.(null);
    const angka = teks === null ? (value ?? 0) : bacaAngka(teks, int, max);
    if (angka === null) return;
    // Ten decimals, so that steps of 0.1 do not add up to 0.30000000000000004.
    const nilai = jepitAngka(geser ? Number((angka + geser).toFixed(10)) : angka, min, max, int);
    if (nilai !== value) onCommit(nilai);
  };
  const selesai = () => akhiri(draf.ambil());
  pakaiUbahAsli(field, selesai);

  const tekan = (e: KeyboardEvent) => {
    const arah = ARAH_PANAH[e.key];
    if (e.key === 'Enter') selesai();
    else if (arah) {
      e.preventDefault();
      akhiri(draf.ambil(), arah * step);
    }
  };

  return (
    <input
      {...sisa}
      ref={field}
      type="text"
      role="spinbutton"
      inputMode={int ? 'numeric' : 'decimal'}
      autoComplete="off"
      className={kelas}
      aria-valuenow={value ?? undefined}
      aria-valuemin={terhingga(min)}
      aria-valuemax={terhingga(max)}
      aria-label={label}
      aria-describedby={describedBy}
      aria-invalid={invalid || undefined}
      value={draf.isi ?? String(value ?? '').replace('.', ',')}
      onChange={({ target }) => {
        draf.ketik(target.value);
        onDraft?.(bacaAngkaTerjepit(target.value, min, max, int));
      }}
      onBlur={selesai}
      onKeyDown={tekan}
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
  const draf = pakaiDraf<string>();
  const field = useRef<HTMLInputElement>(null);
  /** Characters before the caret, to be restored after the dots have moved. */
  const kursor = useRef<number | null>(null);

  const teks = beriTitik(draf.isi ?? digitNilai(value));

  useLayoutEffect(() => {
    if (kursor.current === null || !field.current) return;
    const posisi = posisiKursor(field.current.value, kursor.current);
    kursor.current = null;
    field.current.setSelectionRange(posisi, posisi);
  });

  const selesai = () => {
    const isi = draf.ambil();
    if (isi === null) return;
    onDraft?.(null);
    const nilai = bacaAngkaTerjepit(isi, min, max);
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
        onChange={({ target, nativeEvent }) => {
          const posisi = target.selectionStart ?? target.value.length;
          // Many phones have only a point. The field's own points part thousands; one just typed may begin decimals.
          const ketikan =
            (nativeEvent as InputEvent).data === '.'
              ? `${target.value.slice(0, posisi - 1)},${target.value.slice(posisi)}`
              : target.value;
          const baru = bacaKetikan(ketikan, posisi);
          kursor.current = baru.kursor;
          draf.ketik(baru.isi);
          onDraft?.(bacaAngkaTerjepit(baru.isi, min, max));
        }}
        onBlur={selesai}
        onKeyDown={(e) => e.key === 'Enter' && selesai()}
      />
      {belakang && <span aria-hidden="true">{belakang}</span>}
    </span>
  );
}

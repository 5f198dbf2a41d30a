/*
 * Small boxes and labels that tell the user how something stands. They keep no state and draw from
 * their props alone, so the owner has to pass new ones after a retry. Errors carry the role
 * `alert`, which screen readers announce at once; the saving state and a success carry `status`,
 * which waits for a pause.
 */
import type { CSSProperties, ReactNode } from 'react';
import { Ikon } from '../icons';

export interface PropsKotakGalat {
  text: ReactNode;
  onRetry?: () => void;
  compact?: boolean;
  busy?: boolean;
}

/**
 * While `busy` the button is disabled, so a running retry can't be started again from here.
 * Without `onRetry` there is no button.
 */
export const KotakGalat = ({ text, onRetry, compact = false, busy = false }: PropsKotakGalat) => (
  <div className={`kotak-galat ${compact ? 'ringkas' : ''}`} role="alert">
    <Ikon name="galat" size={compact ? 16 : 20} />
    <span>{text}</span>
    {onRetry && (
      <button type="button" className="btn kecil" disabled={busy} aria-busy={busy || undefined} onClick={onRetry}>
        {!busy && <Ikon name="refresh" size={14} />}
        {busy ? 'Memuat…' : 'Coba lagi'}
      </button>
    )}
  </div>
);

export interface PropsStatusSimpan {
  /** "menyimpan", "memuat", "gagal"; any other text counts as saved, none shows nothing. */
  state?: string | null;
  error?: string;
  onRetry?: () => void;
  note?: string;
  savedText?: string;
}

function isiStatus({ state, error, note, savedText }: PropsStatusSimpan): [rupa: string, teks: string] {
  switch (state) {
    case 'menyimpan':
      return ['sibuk', 'Menyimpan…'];
    case 'memuat':
      return ['sibuk', 'Memuat…'];
    case 'gagal':
      // Empty parts drop out before the join: with the error "x" this reads "Belum tersimpan: x",
      // without one there is no stray colon.
      return ['gagal', ['Belum tersimpan', error].filter(Boolean).join(': ')];
    default:
      // `savedText` replaces the usual text, while `note` is added after it.
      return ['ok', [savedText || 'Tersimpan otomatis', note].filter(Boolean).join(' · ')];
  }
}

export function StatusSimpan(props: PropsStatusSimpan) {
  const { state, onRetry } = props;
  // Compares with null and undefined only: an empty text goes on and counts as saved.
  if (state === undefined || state === null) return null;
  const [rupa, teks] = isiStatus(props);
  return (
    <span className={`status-simpan ${rupa}`} role="status" aria-live="polite">
      <i className="titik" aria-hidden="true" />
      {teks}
      {state === 'gagal' && onRetry && (
        <button type="button" className="btn-tautan" onClick={onRetry}>
          Coba simpan lagi
        </button>
      )}
    </span>
  );
}

const IKON_CATATAN = { info: 'help', warn: 'alert', danger: 'alert', ok: 'check', soon: 'clock' };

/**
 * Follows the keys of the table above, so a new tone starts with an icon there.
 */
export type NadaCatatan = keyof typeof IKON_CATATAN;

export interface PropsCatatan {
  tone?: NadaCatatan;
  /** Same as `tone`, which wins. */
  kind?: NadaCatatan;
  icon?: string;
  role?: string;
  style?: CSSProperties;
  /**
   * A reserved word can't name a variable, so the component takes this in as `kelas`.
   */
  class?: string;
  children?: ReactNode;
}

export function Catatan({ tone, kind, icon, role, style, class: kelas = '', children }: PropsCatatan) {
  // With neither given the note is an `info`. An `icon` or `role` that was passed wins over what
  // the tone implies, and of the tones only `warn` implies a role.
  const nada = tone ?? kind ?? 'info';
  return (
    <div className={`note ${nada} ${kelas}`.trim()} role={role ?? (nada === 'warn' ? 'note' : undefined)} style={style}>
      <Ikon name={icon ?? IKON_CATATAN[nada] ?? 'help'} size={18} />
      <div>{children}</div>
    </div>
  );
}

/** The error of a field, which names `id` in its `aria-describedby`. */
export const GalatIsian = ({ id, children, style }: { id?: string; children?: ReactNode; style?: CSSProperties }) =>
  children ? (
    <small id={id} className="galat-isian" role="alert" style={style}>
      {children}
    </small>
  ) : null;

/**
 * Has two looks only: whatever is not `ok` appears as a warning.
 */
export const PilStatus = ({ ok, text }: { ok: boolean; text: ReactNode }) => (
  <span className={`pil-status ${ok ? 'ok' : 'warn'}`}>
    <i className="titik" aria-hidden="true" />
    {text}
  </span>
);

export const KotakBerhasil = ({ children }: { children?: ReactNode }) => (
  <div className="kotak-berhasil" role="status">
    <span className="kotak-berhasil-tanda">
      <Ikon name="check" size={18} />
    </span>
    <div>{children}</div>
  </div>
);

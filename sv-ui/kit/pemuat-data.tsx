/*
 * Decides from one set of props whether to show the content, a loading notice or an error box.
 * `bacaSumber` first brings both kinds of source, a loader's result in `q` or loose props, to one
 * shape, from which `PemuatData` draws. Data wins over an error: a failed refresh leaves the
 * content in place and puts the error above it.
 */
import { type ReactNode, useState } from 'react';
import { Ikon } from '../icons';
import type { HasilMuat } from '../inti/toko/muat-data';
import { hurufBesarAwal } from './huruf';
import { pakaiMasihTerpasang } from './kait';
import { KotakGalat } from './status';

type Isi<T> = ReactNode | ((data: T) => ReactNode);

interface PropsRupa<T> {
  /** What is loaded: a noun for the texts. */
  what?: string;
  /** Space around the boxes, in pixels. */
  inset?: number;
  compact?: boolean;
  children?: Isi<T>;
}

interface SumberLonggar<T> {
  q?: undefined;
  data?: T | null;
  /** "siap", "gagal" or another word while loading. */
  state?: string;
  loading?: boolean;
  error?: string | null;
  onRetry?: () => unknown;
}

interface SumberPemuat<T> {
  /** What `pakaiMuatData` returns. */
  q: Omit<HasilMuat<T>, 'loading'> & { reload: () => unknown };
}

export type PropsPemuatData<T> = PropsRupa<T> & (SumberLonggar<T> | SumberPemuat<T>);

function bacaSumber<T>(props: SumberLonggar<T> | SumberPemuat<T>) {
  if (props.q) {
    const { data, error, reload } = props.q;
    // Values such as 0 or an empty list count as loaded; only null and undefined do not.
    return { data, error, ulang: reload, siap: data !== null && data !== undefined };
  }
  const { data, state, loading, onRetry: ulang } = props;
  const error = props.error || (state === 'gagal' ? 'Coba lagi sebentar lagi.' : '');
  const ada = data !== null && data !== undefined;
  // Asks whether the prop was passed at all: `data={undefined}` means not loaded yet, while
  // leaving `data` out lets `state` decide, or without it `loading` and `error`.
  if ('data' in props) return { data, error, ulang, siap: ada };
  return { data, error, ulang, siap: state === undefined ? !loading && !error : state === 'siap' };
}

/** Shows its children once there is data; until then that it loads, or why it could not. */
export function PemuatData<T>(props: PropsPemuatData<T>) {
  const { what = 'data', inset = 0, compact = false, children } = props;
  const { data, error, ulang, siap } = bacaSumber(props);
  const [mengulang, aturMengulang] = useState(false);
  const masihTerpasang = pakaiMasihTerpasang();

  // Stays undefined without a retry function, and the error box then has no button.
  const cobaLagi =
    ulang &&
    (async () => {
      aturMengulang(true);
      try {
        await ulang();
      } catch {
        // The owner shows the new failure.
      } finally {
        // The component may have been removed while the retry was running.
        if (masihTerpasang()) aturMengulang(false);
      }
    });

  const jarak = inset ? { margin: inset } : undefined;
  if (siap) {
    if (children === undefined || children === null) return null;
    return (
      <>
        {error && (
          <div style={jarak}>
            <KotakGalat compact text={`Gagal memperbarui ${what}. ${error}`} onRetry={cobaLagi} busy={mengulang} />
          </div>
        )}
        {typeof children === 'function' ? children(data as T) : children}
      </>
    );
  }
  // During a retry the loading notice takes the place of this box; the box above existing content
  // stays and shows `busy`.
  if (error && !mengulang) {
    return (
      <div style={jarak}>
        <KotakGalat compact={compact} text={`${hurufBesarAwal(what)} belum bisa dimuat. ${error}`} onRetry={cobaLagi} />
      </div>
    );
  }
  if (compact) {
    return (
      <small className="memuat-ringkas" role="status" aria-busy="true" style={jarak}>
        Memuat {what}…
      </small>
    );
  }
  return (
    <div className="memuat" role="status" aria-busy="true" style={jarak}>
      <Ikon name="memuat" size={22} />
      <span>Memuat {what}…</span>
    </div>
  );
}

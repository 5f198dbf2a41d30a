/*
 * Draws the rows of the phone's lists: rows that lead somewhere or do something, rows with a
 * control at the right, and items of a readiness list. The first two kinds share the same icon and
 * text parts, while a readiness item brings its own mark.
 */
import type { ReactNode } from 'react';
import { Ikon } from '../../icons';

const IkonBaris = ({ name, size = 20 }: { name: string; size?: number }) => (
  <span className="hp-baris-ikon">
    <Ikon name={name} size={size} />
  </span>
);

const Teks = ({ judul, isi }: { judul: ReactNode; isi?: ReactNode }) => (
  <span className="hp-baris-teks">
    <b>{judul}</b>
    {isi ? <span className="hp-baris-isi">{isi}</span> : null}
  </span>
);

export interface PropsBarisHp {
  ikon?: string;
  judul: ReactNode;
  isi?: ReactNode;
  /** Route. */
  ke?: string;
  onClick?: () => void;
  /** At the right, in place of the chevron of a row that leads somewhere. */
  kanan?: ReactNode;
  /**
   * Turns a route row into one without a link, and disables the button of a row with `onClick`.
   */
  nonaktif?: boolean;
}

/** A row of a list: a link, a button, or plain. */
export function BarisHp(props: PropsBarisHp) {
  // The props stay whole because a given `kanan`, even null or undefined, removes the chevron; a
  // default value could not tell that from a missing one.
  const { ikon, judul, isi, ke, onClick, kanan, nonaktif = false } = props;
  const tautan = ke && !nonaktif;
  const isiBaris = (
    <>
      {ikon && <IkonBaris name={ikon} />}
      <Teks judul={judul} isi={isi} />
      {'kanan' in props ? kanan : (tautan || onClick) && <Ikon name="kanan" size={18} class="hp-baris-panah" />}
    </>
  );
  // The route wins: with both `ke` and `onClick`, an enabled row is a link and the handler is not
  // attached.
  if (tautan) {
    return (
      <a className="hp-baris" href={ke}>
        {isiBaris}
      </a>
    );
  }
  // Also reached by a disabled row that has both, which then becomes a disabled button.
  if (onClick) {
    return (
      <button type="button" className="hp-baris" disabled={nonaktif} onClick={onClick}>
        {isiBaris}
      </button>
    );
  }
  // A disabled route without `onClick` ends here, as plain text without a chevron unless `kanan`
  // is given.
  return <div className="hp-baris">{isiBaris}</div>;
}

export interface PropsBarisAturHp {
  ikon?: string;
  judul: ReactNode;
  isi?: ReactNode;
  /** The control at the right. */
  children?: ReactNode;
  kelas?: string;
  ukuranIkon?: number;
}

export const BarisAturHp = ({ ikon, ukuranIkon, judul, isi, children, kelas = '' }: PropsBarisAturHp) => (
  <div className={`hp-baris hp-baris-atur ${kelas}`}>
    {ikon && <IkonBaris name={ikon} size={ukuranIkon} />}
    <Teks judul={judul} isi={isi} />
    {children}
  </div>
);

export interface PropsBarisKesiapanHp {
  ok: boolean;
  judul: ReactNode;
  isi?: ReactNode;
  /**
   * `mati` disables the button but leaves it visible.
   */
  aksi?: { label: string; onClick: () => void; mati?: boolean };
}

/** One item of a readiness list; belongs in a list element. */
export const BarisKesiapanHp = ({ ok, judul, isi, aksi }: PropsBarisKesiapanHp) => (
  <li className={`hp-siap ${ok ? 'ok' : 'awas'}`}>
    <span className="hp-siap-tanda" aria-hidden="true">
      {ok ? <Ikon name="cek" size={16} /> : <b>!</b>}
    </span>
    <span className="hp-baris-teks">
      <b>
        {judul}
        <span className="sr-only">{ok ? ', siap' : ', belum siap'}</span>
      </b>
      {isi ? <span className="hp-baris-isi">{isi}</span> : null}
    </span>
    {aksi && (
      <button type="button" className="btn kecil" disabled={aksi.mati} onClick={aksi.onClick}>
        {aksi.label}
      </button>
    )}
  </li>
);

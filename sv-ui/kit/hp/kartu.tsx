/*
 * Provides the cards and pills of the phone screens; a tone picks the colour class, and the team
 * pill builds on the general one.
 */
import type { ReactNode } from 'react';
import type { NadaHp } from './nada';

export interface PropsKartuHp {
  judul?: ReactNode;
  children?: ReactNode;
  kelas?: string;
  aksen?: boolean;
}

/**
 * Only a plain text title can also label the section, since an attribute can't hold elements; with
 * any other title the section has no label.
 */
export const KartuHp = ({ judul, children, kelas = '', aksen = false }: PropsKartuHp) => (
  <section
    className={`hp-kartu ${aksen ? 'aksen' : ''} ${kelas}`}
    aria-label={typeof judul === 'string' ? judul : undefined}
  >
    {judul ? <h2>{judul}</h2> : null}
    {children}
  </section>
);

export interface PropsPilHp {
  nada?: NadaHp;
  /** A dot before the text. */
  titik?: boolean;
  children?: ReactNode;
  kelas?: string;
}

/**
 * The dot is decoration and hidden from screen readers, so the text must carry the meaning by
 * itself.
 */
export const PilHp = ({ nada = 'redup', titik = false, children, kelas = '' }: PropsPilHp) => (
  <span className={`hp-pil nada-${nada} ${kelas}`}>
    {titik && <i className="hp-titik" aria-hidden="true" />}
    {children}
  </span>
);

/** A pill that screen readers hear when it changes. */
export const CipStatusHp = ({ nada = 'redup', children }: { nada?: NadaHp; children?: ReactNode }) => (
  <span className={`hp-cip nada-${nada}`} role="status">
    <i className="hp-titik" aria-hidden="true" />
    {children}
  </span>
);

/** The name of a viewer's team. */
export const PilTimHp = ({ tim, nama }: { tim: string; nama: ReactNode }) => (
  <PilHp nada={tim === 'mundur' ? 'biru' : 'aksen'}>{nama}</PilHp>
);

/*
 * Draws a feature tile as a link or a button. Lock, badge and disabled flag are first settled into
 * picture, accessible name and class; both forms then share that content and those attributes.
 */
import type { ReactNode } from 'react';
import { gambarIkon3d, Ikon } from '../../icons';
import { TEKS_HP } from '../../teks/teks-hp';
import type { NadaHp } from './nada';

export interface PropsUbinFiturHp {
  ikon: string;
  nada?: NadaHp;
  label: string;
  /** Route. */
  ke?: string;
  onClick?: () => void;
  /** A word on the tile, such as "Baru". */
  lencana?: string;
  /** Closed while a live runs. */
  kunci?: boolean;
  nonaktif?: boolean;
  keterangan?: ReactNode;
  /** The line icon even where there is a 3D picture. */
  tanpa3d?: boolean;
}

export function UbinFiturHp({
  ikon,
  nada = 'aksen',
  label,
  ke,
  onClick,
  lencana,
  kunci = false,
  nonaktif = false,
  keterangan,
  tanpa3d = false,
}: PropsUbinFiturHp) {
  // Empty means the line icon: a lock or a badge rules out the 3D picture.
  const gambar = kunci || lencana || tanpa3d ? '' : gambarIkon3d(ikon);
  // The lock's text wins over the badge. With neither, `aria-label` is left out and the tile's
  // content names it.
  const tambahan = kunci ? TEKS_HP.dikunciSaatLive : lencana;
  const mati = nonaktif || kunci;
  const rupa = {
    className: `hp-ubin nada-${nada}${mati ? ' nonaktif' : ''}`,
    'aria-label': tambahan ? `${label}, ${tambahan}` : undefined,
  };
  const isi = (
    <>
      <span className={`hp-ubin-ikon${gambar ? ' ada-3d' : ''}`}>
        {gambar ? (
          <img src={gambar} width={40} height={40} alt="" loading="lazy" decoding="async" />
        ) : (
          <Ikon name={kunci ? 'terkunci' : ikon} size={24} />
        )}
        {lencana && <span className="hp-ubin-lencana">{lencana}</span>}
      </span>
      <span className="hp-ubin-label">{label}</span>
      {keterangan && <small>{keterangan}</small>}
    </>
  );
  // HTML links have no disabled state, so a closed tile becomes a disabled button even when it has
  // a route. An open tile with `ke` ignores `onClick`.
  if (ke && !mati) {
    return (
      <a href={ke} {...rupa}>
        {isi}
      </a>
    );
  }
  return (
    <button type="button" disabled={mati} onClick={onClick} {...rupa}>
      {isi}
    </button>
  );
}

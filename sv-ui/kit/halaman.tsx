import { type CSSProperties, createContext, type ReactNode, useContext } from 'react';
import { modeHp } from '../host/info-hp';

/**
 * What a page does to the crumbs of the page heads inside it: a text takes the place of a leading "Global", a function
 * rewrites the whole crumb.
 */
export const KonteksRemah = createContext<string | ((remah: string) => ReactNode)>('');

/** True around pages that are shown as sections of another page. */
export const KonteksTertanam = createContext(false);

export interface PropsKepalaHalaman {
  /** Where the page stands, such as "Tanjakan › Permainan › Aksi game". */
  crumb?: ReactNode;
  title: ReactNode;
  sub?: ReactNode;
  /** The phone's own live leaves this page open. */
  terbukaSaatLive?: boolean;
  /** Action buttons. */
  children?: ReactNode;
}

const GLOBAL = 'Global › ';

/** The pages are the desktop's. A live of the phone locks most of them, as the phone says right above the head. */
const subDiSini = (sub: ReactNode): ReactNode =>
  modeHp && typeof sub === 'string' ? sub.replace('juga saat live.', 'juga saat live dari PC.') : sub;

export function KepalaHalaman({ crumb, title, sub, terbukaSaatLive, children }: PropsKepalaHalaman) {
  const ubah = useContext(KonteksRemah);
  const tertanam = useContext(KonteksTertanam);
  const Judul = tertanam ? 'h2' : 'h1';
  let remah = crumb;
  if (typeof crumb === 'string' && ubah) {
    if (typeof ubah === 'function') remah = ubah(crumb);
    else if (crumb.startsWith(GLOBAL)) remah = `${ubah} › ${crumb.slice(GLOBAL.length)}`;
  }
  return (
    <header className={tertanam ? 'page-head bagian' : 'page-head'}>
      <div>
        {!tertanam && remah ? <p className="crumb">{remah}</p> : null}
        <Judul>{title}</Judul>
        {sub ? <p className="sub">{terbukaSaatLive ? sub : subDiSini(sub)}</p> : null}
      </div>
      {children ? <div className="page-aksi">{children}</div> : null}
    </header>
  );
}

export interface PropsKartu {
  title?: ReactNode;
  /** Dim text beside the title. */
  extra?: ReactNode;
  children?: ReactNode;
  pad?: boolean;
  /** Highlighted. */
  hl?: boolean;
  /** Sunken. */
  sunk?: boolean;
  class?: string;
  style?: CSSProperties;
}

export const Kartu = ({ title, extra, children, pad = true, hl, sunk, class: kelas, style }: PropsKartu) => (
  <section
    className={['kartu', pad && 'pad', hl && 'hl', sunk && 'sunk', kelas].filter(Boolean).join(' ')}
    aria-label={typeof title === 'string' ? title : undefined}
    style={style}
  >
    {title || extra ? (
      <div className="kartu-judul">
        {title ? <h2>{title}</h2> : null}
        {extra ? <small>{extra}</small> : null}
      </div>
    ) : null}
    {children}
  </section>
);

import { type ComponentType, createContext, type ReactNode, useContext } from 'react';
import { Ikon } from '../../icons';
import { TEKS_HP } from '../../teks/teks-hp';
import { bukaRute } from './navigasi';

/** The logo as a square picture. */
export const LogoHp = ({ size = 30 }: { size?: number }) => (
  <img className="hp-logo" src="./logo.svg" width={size} height={size} alt="" />
);

export const TombolBantuanHp = () => (
  <a className="hp-bulat" href="#/hp/bantuan" aria-label={TEKS_HP.bantuanLabel}>
    <Ikon name="bantuan" size={20} />
  </a>
);

/**
 * The bell that every header shows. The shell provides it: it knows the news, and the news screens are built from this
 * kit, so that the kit cannot import it.
 */
export const KonteksTombolKabar = createContext<ComponentType | null>(null);

export interface PropsKepalaHp {
  judul?: ReactNode;
  /** A route, or what "back" does. */
  kembali?: string | (() => void);
  /** The button says "Batal" and calls this. */
  tutup?: () => void;
  /** Picture address. */
  ikon?: string;
  gaya?: 'sub' | 'utama' | 'merek';
  /** Behind the title, or in its place. */
  kanan?: ReactNode;
  bantuan?: boolean;
  kabar?: boolean;
  logo?: boolean;
}

export function KepalaHp({
  judul,
  kembali,
  tutup,
  ikon,
  gaya = kembali || tutup ? 'sub' : 'utama',
  kanan,
  bantuan = true,
  kabar = bantuan,
  logo = false,
}: PropsKepalaHp) {
  const TombolKabar = useContext(KonteksTombolKabar);
  const pulang = () => (typeof kembali === 'string' ? bukaRute(kembali) : kembali?.());
  return (
    <header className={`hp-kepala hp-kepala-${gaya}`}>
      {(tutup || kembali) && (
        <button
          type="button"
          className="hp-kotak"
          aria-label={tutup ? 'Batal' : TEKS_HP.kembaliLabel}
          onClick={tutup ?? pulang}
        >
          <Ikon name={tutup ? 'tutup' : 'kembali'} size={22} />
        </button>
      )}
      {(gaya === 'merek' || logo) && <LogoHp />}
      {ikon && <img className="hp-kepala-ikon" src={ikon} width={30} height={30} alt="" />}
      {judul ? <h1>{judul}</h1> : null}
      {kanan || !judul ? <div className={judul ? 'hp-kepala-kanan' : 'hp-kepala-isi'}>{kanan}</div> : null}
      {kabar && TombolKabar && <TombolKabar />}
      {bantuan && <TombolBantuanHp />}
    </header>
  );
}

/*
 * Draws the main navigation of the phone interface, as a bar at the bottom or a rail at the side.
 * Both read the live status, from which come the look and target of the middle entry and the locks
 * on other entries. While a broadcast runs, a tap on a locked entry raises a short message instead
 * of changing the page.
 */
import { Ikon } from '../../icons';
import { tabTerkunci } from '../../inti/rute';
import { TEKS_HP } from '../../teks/teks-hp';
import { LogoHp } from './kepala';
import { pakaiKonfirmasiSingkat, pakaiStatusLiveHp, type TabTengahHp, tabTengahHp } from './status-live';

type BarisTab = readonly [id: string, label: string, ikon: string];

/** The entry that follows the live instead of its own label and icon. */
const TENGAH = 'live';

/**
 * The order here is the order on screen. The label and icon of the middle entry are only
 * placeholders for the tuple, since the live status supplies the ones that are drawn.
 */
export const TAB_BAWAH_HP: readonly BarisTab[] = [
  ['beranda', TEKS_HP.tabBeranda, 'beranda'],
  ['game', TEKS_HP.tabGame, 'game'],
  [TENGAH, TEKS_HP.tabMulai, 'mulai-live'],
  ['riwayat', TEKS_HP.tabRiwayat, 'riwayat'],
  ['akun', TEKS_HP.tabAkun, 'akun'],
];

/**
 * Takes the first four entries of the bar, up to "riwayat". The account is left out because the
 * rail draws it separately, below the line.
 */
export const TAB_REL_HP: readonly BarisTab[] = [
  ...TAB_BAWAH_HP.slice(0, 4),
  ['peringkat', TEKS_HP.tabPeringkat, 'peringkat'],
  ['lainnya', TEKS_HP.tabFiturLain, 'lainnya'],
];

/**
 * The cast lets `includes` take any string, which a list of narrower literal types would refuse.
 */
const terkunci = (id: string): boolean => (tabTerkunci as readonly string[]).includes(id);

export interface PropsTabRelHp {
  id: string;
  nama: string;
  ikon: string;
  /** The id of the current entry. */
  aktif?: string;
  kunci?: boolean;
  onKunci?: () => void;
  /** Side of the icon in pixels. */
  ukuran?: number;
}

/** One entry of the navigations: a link, or a locked button that explains itself. */
export function TabRelHp({ id, nama, ikon, aktif, kunci = false, onKunci, ukuran = 22 }: PropsTabRelHp) {
  // `aria-disabled` announces the lock but, unlike `disabled`, still lets the click through, which
  // `onKunci` needs to show the message.
  if (kunci) {
    return (
      <button
        type="button"
        className="hp-tab terkunci"
        aria-disabled="true"
        aria-label={TEKS_HP.tabTerkunciLabel(nama)}
        onClick={onKunci}
      >
        <span className="hp-tab-ikon">
          <Ikon name="terkunci" size={ukuran} />
        </span>
        <span className="hp-tab-nama">{nama}</span>
      </button>
    );
  }
  // The id serves both as the route and as the mark of the current entry, so `aktif` must use the
  // same ids as the tables.
  const kini = aktif === id;
  return (
    <a className="hp-tab" href={`#/hp/${id}`} aria-current={kini ? 'page' : undefined}>
      <span className="hp-tab-ikon">
        <Ikon name={ikon} size={ukuran} aktif={kini} />
      </span>
      <span className="hp-tab-nama">{nama}</span>
    </a>
  );
}

/**
 * Has no locked form: the entry of the live stays a link during a broadcast, with the target that
 * the status gives it.
 */
function TabTengah({ tab, aktif, ukuran }: { tab: TabTengahHp; aktif?: string; ukuran: number }) {
  return (
    <a
      className={`hp-tab hp-tab-tengah ${tab.nada}`}
      href={tab.href}
      aria-current={aktif === TENGAH ? 'page' : undefined}
    >
      <span className="hp-tab-ikon">
        <Ikon name={tab.ikon} size={ukuran} />
      </span>
      <span className="hp-tab-nama">{tab.label}</span>
    </a>
  );
}

const PesanKunci = () => (
  <p className="hp-pesan-kunci" role="status">
    <Ikon name="terkunci" size={16} />
    {TEKS_HP.tabTerkunci}
  </p>
);

export interface PropsNavigasiHp {
  /** Id of the current entry, "" for none. */
  aktif?: string;
}

/** The bottom navigation of phones. */
export function BilahBawahHp({ aktif }: PropsNavigasiHp) {
  const status = pakaiStatusLiveHp();
  const tengah = tabTengahHp(status);
  // The message is tied to the broadcast state through the argument; the locked entries raise it
  // with `aturPesan(true)`.
  const [pesan, aturPesan] = pakaiKonfirmasiSingkat(status.siaran);
  return (
    <nav className={`hp-bilah ${tengah.nada}`} aria-label="Menu utama">
      {pesan && <PesanKunci />}
      {TAB_BAWAH_HP.map(([id, nama, ikon]) =>
        id === TENGAH ? (
          <TabTengah key={id} tab={tengah} aktif={aktif} ukuran={26} />
        ) : (
          <TabRelHp
            key={id}
            {...{ id, nama, ikon, aktif }}
            kunci={status.siaran && terkunci(id)}
            onKunci={() => aturPesan(true)}
          />
        ),
      )}
    </nav>
  );
}

/** The side navigation of tablets. */
export function RelSampingHp({ aktif }: PropsNavigasiHp) {
  const status = pakaiStatusLiveHp();
  const tengah = tabTengahHp(status);
  const [pesan, aturPesan] = pakaiKonfirmasiSingkat(status.siaran);
  // Shared by the entries of the table and the account entry below the line, so that both follow
  // the same lock rule.
  const tab = ([id, nama, ikon]: BarisTab) => (
    <TabRelHp
      key={id}
      {...{ id, nama, ikon, aktif }}
      kunci={status.siaran && terkunci(id)}
      onKunci={() => aturPesan(true)}
    />
  );
  return (
    <nav className={`hp-rel ${tengah.nada}`} aria-label="Menu utama">
      <LogoHp size={32} />
      {TAB_REL_HP.map((baris) =>
        baris[0] === TENGAH ? <TabTengah key={TENGAH} tab={tengah} aktif={aktif} ukuran={24} /> : tab(baris),
      )}
      <hr />
      {tab(['akun', TEKS_HP.tabAkun, 'akun'])}
      {pesan && <PesanKunci />}
    </nav>
  );
}

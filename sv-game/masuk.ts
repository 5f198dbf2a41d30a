import { laporkan } from './runtime/coba';
import { jembatanAktif } from './runtime/jembatan/jembatan-aktif';
import { pasangJembatanHp } from './runtime/jembatan/jembatan-hp';
import { type NamaHalaman, pilihHalaman } from './runtime/pilih-game';
import { pilihTampilan } from './runtime/tampilan';
import { muatUlangBilaUsang } from './shared/halaman-usang';

type Muat = () => Promise<unknown>;

async function muatTangga() {
  const { pilihVersi } = await import('./tangga/versi');
  return pilihVersi(location.search) === 'melayang'
    ? import('./tangga/melayang/mulai')
    : import('./tangga/klasik/mulai');
}

/** A race has a page for each play mode, and downloads nothing of the other. */
const muatLomba =
  (game: string, lama: Muat, duakubu: Muat): Muat =>
  async () => {
    const { pilihCara } = await import('./runtime/mode-main');
    return pilihCara(location.search, game) === 'duakubu' ? duakubu() : lama();
  };

/** Each page is a part of its own that loads alone; loading it starts it. A new game is plugged in here. */
const HALAMAN: Readonly<Record<NamaHalaman, Muat>> = {
  tanjakan3d: () => import('./tanjakan/tampilan-3d/mulai'),
  tanjakan25d: () => import('./tanjakan/tampilan-25d/mulai'),
  tanjakan2d: () => import('./tanjakan/tampilan-2d/mulai'),
  overlayTanjakan: () => import('./tanjakan/mulai-hud'),
  overlayMenara: () => import('./roblox/menara/mulai'),
  overlayRoblox: () => import('./roblox/umum/mulai'),
  tangga: muatTangga,
  kualibelanga: muatLomba(
    'kualibelanga',
    () => import('./lomba/kualibelanga/mulai'),
    () => import('./lomba/kualibelanga/duakubu/mulai'),
  ),
  pacu: () => import('./sungai/pacu/mulai'),
  pacu3: muatLomba(
    'pacu3',
    () => import('./lomba/pacu3/mulai'),
    () => import('./lomba/pacu3/duakubu/mulai'),
  ),
  pacu6: () => import('./sungai/pacu6/mulai'),
  zombi: () => import('./zombi/mulai'),
  pentoldaki: () => import('./pentoldaki/mulai'),
  bendungan: () => import('./sungai/bendungan/mulai'),
};

const JEDA_ULANG_MS = 2000;

/** Viewers look at this page: a game whose code did not come is fetched until it is there. */
async function mulai(muat: Muat, pertama = true): Promise<void> {
  try {
    await muat();
  } catch (galat) {
    if (pertama) laporkan(galat);
    // The bridge has told the phone that the page is there; it must not take an empty page for the game.
    jembatanAktif()?.kirimUi({ sv: 'gagal' });
    await muatUlangBilaUsang();
    setTimeout(mulai, JEDA_ULANG_MS, muat, false);
  }
}

const query = new URLSearchParams(location.search);
// Before the game loads, so that the bridge sees the parent's messages first.
if (query.get('hp') === '1') pasangJembatanHp(query);
void mulai(HALAMAN[pilihHalaman(query, () => pilihTampilan(query))]);

import { HALAMAN, pilihHalaman } from './halaman';
import { laporkan } from './runtime/coba';
import { bisa3d } from './runtime/halaman/bisa-3d';
import { warisiJendela } from './runtime/halaman/warisan';
import { cariAsalUi, dalamBingkai } from './runtime/jembatan/induk';
import { jembatanAktif } from './runtime/jembatan/jembatan-aktif';
import { pasangJembatanHp } from './runtime/jembatan/jembatan-hp';
import { pilihTampilan } from './runtime/tampilan';
import { ambilMilik } from './shared/bersih/saring';
import { muatUlangBilaUsang } from './shared/halaman-usang';
import { LETAK_KOMENTAR_GAME } from './shared/letak-komentar';
import { muatUlangDemiSuara } from './shared/suara/konteks';

const JEDA_ULANG_MS = 2000;

/** Viewers look at this page: a game whose code did not come is fetched until it is there. */
async function mulai(muat: () => Promise<unknown>, pertama = true, tanpa3d = false): Promise<void> {
  // Code that came but found no 3D never runs again in this page.
  if (tanpa3d && bisa3d()) return location.reload();
  try {
    await muat();
  } catch (galat) {
    if (pertama) laporkan(galat);
    // The bridge has told the phone that the page is there; it must not take an empty page for the game.
    jembatanAktif()?.kirimUi({ sv: 'gagal' });
    await muatUlangBilaUsang();
    setTimeout(mulai, JEDA_ULANG_MS, muat, false, !bisa3d());
  }
}

const query = new URLSearchParams(location.search);
const nama = pilihHalaman(query, () => pilihTampilan(query));
// Before the game loads, so that the bridge sees the parent's messages first. Any web page can lead a tab to such an
// address; the phone's own storage is for the control app's frame alone.
if (query.get('hp') === '1' && dalamBingkai() && cariAsalUi())
  pasangJembatanHp(query, ambilMilik(LETAK_KOMENTAR_GAME, nama));
if (!muatUlangDemiSuara())
  void warisiJendela(query)
    .catch(laporkan)
    .then(() => mulai(HALAMAN[nama]));

/*
 * Turns a parsed route into the screen that draws it. The route's `layar` picks the case; within
 * the game and history cases the tab, the id and the tablet layout choose between a list, a detail
 * and a two-panel screen. The menu is drawn next to that result, not in place of it.
 */
import type { RuteHp } from '../../inti/rute';
import { MemuatHp } from '../../kit/hp';
import type { TataLayar } from '../host/tata-letak';
import * as Layar from './daftar-layar';

interface PropsPilihLayar {
  rute: RuteHp;
  tata: TataLayar['tata'];
}

function LayarRute({ rute: { layar, id = '', tab, rinci, fokus }, tata }: PropsPilihLayar) {
  // Only the value `pad-lebar` puts list and detail side by side. With any other layout the id
  // decides: empty shows the list, set shows the detail.
  const duaPanel = tata === 'pad-lebar';
  switch (layar) {
    case 'masuk':
      return <Layar.LayarMasukHp />;
    case 'kode':
      return <Layar.LayarKodeHp />;
    case 'tiktok':
      return <Layar.LayarTiktokHp />;
    case 'siap':
      return <Layar.LayarSiapHp />;
    case 'game':
      // A settings tab goes before the layout, so it opens the same screen on a wide tablet. The
      // tab `live` is let through to the game's own page.
      if (tab && tab !== 'live') return <Layar.LayarAturAksiHp id={id} tab={tab} />;
      if (duaPanel) return <Layar.LayarGameDuaPanel id={id} />;
      return id ? <Layar.LayarRincianGame id={id} /> : <Layar.LayarGameHp />;
    case 'live':
      // The live page lies above every screen and is the shell's own.
      return null;
    case 'sedang':
      return <Layar.LayarSedangLive />;
    case 'kabar':
      return <Layar.LayarKabar />;
    case 'selesai':
      return <Layar.RuteSelesai id={id} rinci={rinci} />;
    case 'riwayat':
      if (duaPanel) return <Layar.LayarRiwayat id={id} duaPanel />;
      return id ? <Layar.LayarRincianLive id={id} /> : <Layar.LayarRiwayat />;
    case 'peringkat':
      return <Layar.LayarPeringkat />;
    case 'statistik':
      return <Layar.LayarStatistik />;
    case 'moderasi':
      return <Layar.LayarModerasi />;
    case 'bacaan':
      return <Layar.LayarBacaan />;
    case 'akun':
      return <Layar.LayarAkun />;
    case 'bantuan':
      return <Layar.LayarBantuan />;
    case 'lab':
      return <MemuatHp />;
    // `lainnya` has no case and lands here like `beranda`, so opening the menu over the home
    // screen keeps the same component in place.
    default:
      return <Layar.LayarBerandaHp fokus={fokus ?? ''} />;
  }
}

/** The screen of a route. The feature menu lies over the home screen, which stays as it is. */
export const PilihLayar = (props: PropsPilihLayar) => (
  <>
    <LayarRute {...props} />
    {props.rute.layar === 'lainnya' && <Layar.MenuLainnya />}
  </>
);

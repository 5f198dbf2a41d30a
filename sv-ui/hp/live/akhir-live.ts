import { buatRuteHp } from '../../inti/rute';
import { gantiRute } from '../../kit/hp/navigasi';
import { bacaSesiHp, cekGameMain, simpanGameMain, simpanSesiHp } from '../../sambungan/live/sesi-hp';
import { cobaPanggilPonsel } from '../host/jembatan-ponsel';

/** This phone no longer remembers the live as its own. */
export function lupakanLiveHp(id: string): void {
  if (bacaSesiHp() === id) simpanSesiHp('');
  if (cekGameMain(id)) simpanGameMain('');
}

/** The phone host leaves its live mode: no heartbeats, no full screen, and the screen may go dark again. */
export function lepasLiveHost(): void {
  void cobaPanggilPonsel('selesaiLive', { kabar: true });
  void cobaPanggilPonsel('penuh', { on: false });
  void cobaPanggilPonsel('layarMenyala', { on: false });
}

/** A live of this phone has ended: its results come up. */
export function akhiriLiveHp(id: string): void {
  lepasLiveHost();
  lupakanLiveHp(id);
  gantiRute(buatRuteHp('selesai', id));
}

import { wajibHost } from '../../host/desktop';
import { kiniMaju } from '../../inti/dasar/jam';
import { ambilKeadaan } from '../../inti/toko';
import type { TitikLayar } from '../../inti/toko/keadaan';
import { ambilPengamanGame } from '../per-game/pengaman-game';
import { gameLive } from './game-live';

const BACA_LAGI_MS = 2000;

/** The app in front on the phone, as it was last read. Steps that run side by side share one question. */
const aplikasiDepanHp: { at: number; pkg: Promise<string> } = { at: 0, pkg: Promise.resolve('') };

/** After a step that brings another app to the front. */
export const lupakanAplikasiDepan = (): void => {
  aplikasiDepanHp.at = 0;
};

function bacaAplikasiDepan(): Promise<string> {
  const kini = kiniMaju();
  if (kini - aplikasiDepanHp.at <= BACA_LAGI_MS) return aplikasiDepanHp.pkg;
  const pkg = wajibHost('hp').foreground();
  Object.assign(aplikasiDepanHp, { at: kini, pkg });
  pkg.catch(() => aplikasiDepanHp.pkg === pkg && lupakanAplikasiDepan());
  return pkg;
}

/** Fails when the streamer's safety settings keep steps away from what the phone shows, or from this point. */
export async function jagaHp(titik?: Pick<TitikLayar, 'name' | 'x' | 'y'>): Promise<void> {
  const { hpOn, hpApps = [], zones = [] } = ambilPengamanGame(ambilKeadaan(), gameLive());
  if (hpOn !== true) return;
  if (hpApps.length) {
    const paket = await bacaAplikasiDepan();
    if (paket && !hpApps.includes(paket)) {
      throw new Error('Pengaman HP: aplikasi lain sedang terbuka di HP (tidak diizinkan), aksi HP dilewati');
    }
  }
  const diZona = zones.some(
    ({ x, y, w, h }) => titik && titik.x >= x && titik.x <= x + w && titik.y >= y && titik.y <= y + h,
  );
  if (titik && diZona) throw new Error(`Pengaman HP: titik "${titik.name}" ada di zona terlarang`);
}

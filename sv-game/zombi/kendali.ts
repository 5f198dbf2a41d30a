import { saatPanggungDitekan, tombolUntukGame } from '../runtime/input';
import type { MasukanZombi } from './inti';

export interface KendaliZombi {
  /** The test panel's switch for the smart auto-pilot. */
  auto: boolean;
  /** What the streamer holds, and has pressed since the last call. The record is reused. */
  ambil(): MasukanZombi;
  /** "kiri" and "kanan" are held until they are let go; anything else is a jump. */
  tekanSentuh(tombol: string): void;
  lepasSentuh(tombol: string): void;
}

const KIRI = ['KeyA', 'ArrowLeft', 'kiri'];
const KANAN = ['KeyD', 'ArrowRight', 'kanan'];
const LOMPAT = ['Space', 'KeyW', 'ArrowUp'];

/** Keys, taps on the stage and the touch buttons; it listens for the page's life. `onTekan` hears every press. */
export function buatKendaliZombi({ panggung, onTekan }: { panggung: HTMLElement; onTekan?(): void }): KendaliZombi {
  const ditahan = new Set<string>();
  const masukan: MasukanZombi = { geser: 0, lompat: false, aktif: false };
  let lompat = false;
  let aktif = false;

  const menggeser = (kode: string) => KIRI.includes(kode) || KANAN.includes(kode);
  const tertahan = (kode: string) => ditahan.has(kode);

  function tekan(kode: string, berulang = false) {
    if (menggeser(kode)) ditahan.add(kode);
    else if (!berulang) lompat = true;
    aktif = true;
    onTekan?.();
  }

  addEventListener('keydown', (e) => {
    if (!tombolUntukGame(e)) return;
    if (!menggeser(e.code) && !LOMPAT.includes(e.code)) return;
    e.preventDefault();
    tekan(e.code, e.repeat);
  });
  addEventListener('keyup', (e) => ditahan.delete(e.code));
  addEventListener('blur', () => ditahan.clear());
  saatPanggungDitekan(panggung, '.zb-sentuh, .zb-kredit', () => tekan('lompat'));

  return {
    auto: false,
    tekanSentuh: (tombol) => tekan(tombol),
    lepasSentuh: (tombol) => void ditahan.delete(tombol),
    ambil() {
      masukan.geser = Number(KANAN.some(tertahan)) - Number(KIRI.some(tertahan));
      masukan.lompat = lompat;
      masukan.aktif = aktif || masukan.geser !== 0;
      lompat = aktif = false;
      return masukan;
    },
  };
}

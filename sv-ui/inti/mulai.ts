import { mulaiAksi } from '../aksi/mulai';
import { diDesktop } from '../host/deteksi';
import { modeHp } from '../host/info-hp';
import { pantauGameLuar } from './ikuti-sesi';
import { pantauHash } from './navigasi';
import { mulaiPanduan } from './panduan';
import { urusPesanSoket } from './pesan-soket';
import { mulaiRelaiTiktok } from './relai-tiktok';
import { mulaiSesiDesktop } from './sesi';
import { mulaiSoket } from './soket';
import { ambilKeadaan } from './toko';

/** Starts the listeners and clocks of the core, once, from the page's entry. The sign-in check follows it. */
export function mulaiInti(): void {
  document.documentElement.setAttribute('data-theme', ambilKeadaan().theme);
  pantauHash();
  pantauGameLuar();
  mulaiPanduan();
  mulaiSoket(urusPesanSoket);
  mulaiRelaiTiktok();
  mulaiSesiDesktop();
  if (!modeHp) mulaiAksi();
  if (diDesktop) void import('../hp/roblox/musik-pc').then(({ pantauMusikPc }) => pantauMusikPc());
}

import { mulaiAksi } from '../aksi/mulai';
import { diDesktop } from '../host/deteksi';
import { modeHp } from '../host/info-hp';
import { simpanSaatDitinggalkan } from './dasar/tunda-simpan';
import { pantauGameLuar } from './live/ikuti-sesi';
import { mulaiSesiDesktop } from './live/sesi';
import { mulaiPanduan } from './overlay/panel/panduan';
import { pantauHash } from './rute/pindah-desktop';
import { mulaiSoket } from './soket';
import { mulaiRelaiTiktok } from './soket/relai-tiktok';
import { ulangGambarGagal } from './soket/ulang-gambar';
import { urusPesanSoket } from './soket/urus-pesan';
import { ambilKeadaan, pantauKeadaan } from './toko';

/** Downloaded with the first profile: the sign-in screen has no use for it. */
function mulaiTingkatRoyale(): void {
  const lepas = pantauKeadaan(({ royale }) => {
    if (!royale) return;
    lepas();
    void import('../setelan/roblox/royale/selaras').then(({ pantauTingkatRoyale }) => pantauTingkatRoyale());
  });
}

/** Starts the listeners and clocks of the core, once, from the page's entry. The sign-in check follows it. */
export function mulaiInti(): void {
  document.documentElement.setAttribute('data-theme', ambilKeadaan().theme);
  simpanSaatDitinggalkan();
  pantauHash();
  pantauGameLuar();
  mulaiPanduan();
  mulaiSoket(urusPesanSoket);
  ulangGambarGagal();
  mulaiRelaiTiktok();
  mulaiSesiDesktop();
  mulaiTingkatRoyale();
  if (!modeHp) mulaiAksi();
  if (diDesktop) void import('../setelan/jendela/kendali').then(({ pantauJendelaGame }) => pantauJendelaGame());
  if (diDesktop) void import('../hp/roblox/musik-pc').then(({ pantauMusikPc }) => pantauMusikPc());
}

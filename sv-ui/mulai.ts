/*
 * Brings the core to life in one synchronous pass: mulaiInti puts the theme from the state on the
 * root element, then calls the starters one after another. What comes through import() begins
 * later, when its module has loaded, and nothing here waits for it.
 */
import { mulaiAksi } from './aksi/mulai';
import { diDesktop } from './host/deteksi';
import { modeHp } from './host/info-hp';
import { simpanSaatDitinggalkan } from './inti/dasar/tunda-simpan';
import { mulaiPanduan } from './inti/overlay/panel/panduan';
import { pantauHash } from './inti/rute/pindah-desktop';
import { ambilKeadaan, pantauKeadaan } from './inti/toko';
import { pantauGameLuar } from './sambungan/live/ikuti-sesi';
import { mulaiSesiDesktop } from './sambungan/live/sesi';
import { mulaiSoket } from './sambungan/soket';
import { mulaiRelaiTiktok } from './sambungan/soket/relai-tiktok';
import { ulangGambarGagal } from './sambungan/soket/ulang-gambar';
import { urusPesanSoket } from './sambungan/soket/urus-pesan';

/** Downloaded with the first profile: the sign-in screen has no use for it. */
function mulaiTingkatRoyale(): void {
  const lepas = pantauKeadaan(({ royale }) => {
    if (!royale) return;
    // Unsubscribing comes before the import, so a state change while the module still loads cannot
    // start pantauTingkatRoyale a second time.
    lepas();
    void import('./setelan/roblox/royale/selaras').then(({ pantauTingkatRoyale }) => pantauTingkatRoyale());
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
  // With modeHp set the action engine stays off, while everything above runs in both modes.
  if (!modeHp) mulaiAksi();
  if (diDesktop) void import('./setelan/jendela/kendali').then(({ pantauJendelaGame }) => pantauJendelaGame());
  if (diDesktop) void import('./setelan/roblox/musik-pc').then(({ pantauMusikPc }) => pantauMusikPc());
}

/*
 * Builds the four parts that show passing messages and joins their methods into one object,
 * keeping no state of its own. Most calls go straight to one part; refreshing and updating fan out
 * to two.
 */
import type { HudTanjakan, KeadaanHud } from '../tipe';
import type { AksiTampil } from './kartu-aksi';
import type { KonteksHud } from './konteks';
import { buatLabelOrang } from './label-orang';
import { buatSplash } from './splash';
import { buatTengah } from './tengah';
import { buatToast } from './toast';

/** What shows up for a moment: notices, cards and ribbons, the announcement in the middle, the pushers' names. */
export function buatPengumuman(k: KonteksHud, jalurAdu: (aksi: AksiTampil) => void) {
  const toast = buatToast(k);
  const splash = buatSplash(k, jalurAdu);
  const tengah = buatTengah(k);
  const label = buatLabelOrang(k);
  // Typed as a slice of HudTanjakan, so these methods have to match the signatures the HUD
  // promises.
  const operasi: Pick<
    HudTanjakan,
    'toast' | 'splash' | 'belumDibaca' | 'susulkan' | 'orang' | 'orangSelesai' | 'segarkan'
  > = {
    toast: toast.toast,
    splash: splash.splash,
    belumDibaca: splash.belumDibaca,
    susulkan: splash.susulkan,
    orang: label.orang,
    orangSelesai: label.selesai,
    segarkan() {
      toast.segarkan();
      splash.segarkan();
    },
  };
  return {
    ...operasi,
    kartu: { hidup: splash.hidup, susun: splash.susun },
    updateKartu: splash.update,
    winGift: splash.winGift,
    // The splash part is not advanced here; its own update is handed out as updateKartu.
    update(s: KeadaanHud, dt: number) {
      tengah.update(s);
      toast.update(dt);
    },
    segarkanTema() {
      tengah.segarkanTema();
      splash.segarkanItem();
    },
  };
}

import { daftarPanduanGift } from '../shared/tanjakan/panduan';
import { buatSetelanBawaan } from '../shared/tanjakan/setelan';

const setelan = buatSetelanBawaan();

/** What a page shows until the service has sent the streamer's own settings. */
export const BAWAAN = {
  panduan: daftarPanduanGift(setelan),
  mobil: setelan.aturan.mobil,
};

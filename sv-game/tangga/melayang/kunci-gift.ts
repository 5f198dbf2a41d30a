import { bulatkan } from '../../shared/bersih/saring';
import { bersihAksiM } from '../../shared/tangga/aksi-masuk';
import { kindMelayangAda, timSahM } from '../../shared/tangga/melayang';
import type { BedaGame } from '../game/tipe';

// The bus adds up what has one key. This version's is "km|kg|tp", so that neither a gift's real worth nor its sender's
// team is lost; the bus itself keeps different prices apart.

export const masukkanAksi: BedaGame['masukkan'] = (bus, masuk) => {
  const aksi = bersihAksiM(masuk);
  if (!aksi) return false;
  const { km, tp, n, by, ev, av, like, koin, koinGift } = aksi;
  const kg = masuk.kg === undefined ? '' : bulatkan(koinGift, 2);
  bus.ingest(`${km}|${kg}|${tp}`, n, by, ev, av, like ? undefined : koin);
  return true;
};

export const bacaKunciGiftMelayang: BedaGame['bacaKunci'] = ({ kind, koin }) => {
  const [km, kg, tp] = kind.split('|');
  return kindMelayangAda(km) ? { km, koin, kg: kg ? Number(kg) : undefined, tp: timSahM(tp) } : null;
};

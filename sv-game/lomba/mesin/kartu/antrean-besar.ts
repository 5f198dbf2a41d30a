import { lebihDariSemua, sudahLama } from '../../../runtime/terbesar';
import type { PentasLomba, PermintaanKartuLomba } from '../pentas';
import { gabungKartuSplashLomba, jenisKartu, tambahGift, tambahPemberi } from './buat';
import { meterSemua } from './gerak';

/** So many big gifts of a team wait for a card at most. The last of them then has it within some twenty seconds. */
const MAKS_MENUNGGU = 8;

/**
 * Lets a big gift wait for its card, together with what its giver has waiting. Who outdoes his waiting team mates is next, after
 * those who have waited long.
 */
export function antrekanBesar(pentas: PentasLomba, minta: PermintaanKartuLomba) {
  const { splashAntre, now } = pentas.keadaan;
  const setim = splashAntre.filter((satu) => jenisKartu(satu) === 'besar' && satu.sisi === minta.sisi);
  let kini = setim.find(({ nama, akey, tunda }) => nama === minta.nama && akey === minta.akey && tunda === minta.tunda);
  if (kini) tambahGift(kini, minta);
  else {
    kini = minta;
    setim.push(minta);
    splashAntre.push(minta);
  }
  const lain = setim.filter((satu) => satu !== kini);
  const meterLain = lain.reduce((jumlah, satu) => jumlah + meterSemua(satu), 0);
  if (lain.length > 0 && lebihDariSemua(meterSemua(kini), meterLain)) {
    for (const satu of setim) satu.utama = satu === kini || sudahLama(now - satu.tAntre);
  }
  if (setim.length <= MAKS_MENUNGGU) return;
  const terkecil = setim.reduce((ini, itu) => (meterSemua(itu) <= meterSemua(ini) ? itu : ini));
  splashAntre.splice(splashAntre.indexOf(terkecil), 1);
  let tempat: Parameters<typeof tambahPemberi>[0] | null = gabungKartuSplashLomba(pentas, terkecil);
  if (!tempat) {
    tempat = setim[setim[0] === terkecil ? 1 : 0];
    tambahPemberi(tempat, terkecil.nama);
  }
  tempat.lain += terkecil.lain;
}

// The actions that only the races' two-camp mode has, from the frames that the mode shows when one is sent.

import { isiBingkai } from '../atlas/bingkai';
import type { Bingkai } from '../atlas/tipe';
import { gambarTingkat } from '../game/kualibelanga/duakubu/tingkat';
import { BAHAN } from '../game/lomba/gaya';
import { AKSI_DUAKUBU, SPLASH_DUAKUBU } from '../game/pacu3/duakubu.aset';
import { produkPotongan, UKURAN_AKSI } from './potongan';

/**
 * The frames are looked up while the module loads, so a wrong key stops it at once, with the
 * card's name in the message. The drawing itself waits in the callback.
 */
function kartu(folder: string, semua: readonly Bingkai[], kunciBingkai: Readonly<Record<string, string>>) {
  return Object.entries(kunciBingkai).map(([nama, kunci]) => {
    const satu = semua.find((bingkai) => bingkai.kunci === kunci);
    if (!satu) throw new Error(`there is no frame ${kunci} for ${folder}/${nama}`);
    return produkPotongan(`${folder}/${nama}`, UKURAN_AKSI, () => ({
      kotak: [0, 0, ...satu.size],
      isi: isiBingkai(satu),
    }));
  });
}

/**
 * Left is the card's file name, right the frame's key: 'dk7-tampah' takes the frame 'splash7-maju'
 * and lands in kualibelanga-aksi/dk7-tampah.webp. The frames of both pacu3 lists are searched as
 * one, and the first match counts.
 */
export const PRODUK = [
  ...kartu('pacu3-aksi', [...AKSI_DUAKUBU.bingkai, ...SPLASH_DUAKUBU], {
    pompong: 'pompong',
    berang: 'splash-berang',
    tapir: 'splash-tapir',
    harimau: 'splash-harimau',
  }),
  ...kartu('kualibelanga-aksi', gambarTingkat('maju', BAHAN.jingga, 'PAK KUALI'), {
    'dk5-gelembung': 'splash5-maju',
    'dk7-tampah': 'splash7-maju',
    'dk8-gerobak': 'splash8-maju',
    'dk9-komodo': 'splash9-maju',
    'dk10-kapal': 'splash10-maju',
  }),
];

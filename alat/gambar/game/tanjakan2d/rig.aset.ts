/*
 * Turns vehicle drawings into webp products and a `rig` JSON, which says for each vehicle what
 * files it consists of, their sizes and where the parts sit. Pictures for the rig go through
 * `simpan`, which queues the product and returns its path, so the table and the files can't
 * disagree. The JSON is made last, when the table is complete.
 */
import type { EntriRig } from '../../../../sv-game/tanjakan/tampilan-2d/kuas/manifes';
import type { Produk } from '../../../aset/produk';
import { geser } from '../../kuas';
import { garisi, type Lukisan, lukisan } from './gaya';
import { HELI, MOTOR, MUATAN_SAWIT, PENGENDARA, PESAWAT } from './kendaraan/lain';
import { MOBIL } from './kendaraan/mobil';
import { roda } from './kendaraan/suku';
import { TRUK_HOREG } from './kendaraan/utuh';
import { produkJson, produkLukisan } from './manifes';

function produkRig(): Produk[] {
  const produk: Produk[] = [];
  const rig: Record<string, EntriRig> = {};
  function simpan(nama: string, gambar: Lukisan) {
    const berkas = `rig/${nama}.webp`;
    produk.push(produkLukisan(berkas, gambar));
    return berkas;
  }
  // The cars are drawn with their outline.
  const badan = (nama: string, bodi: Lukisan) => ({
    bodi: simpan(nama, nama in MOBIL ? bodi : garisi(bodi)),
    w: bodi.w,
    h: bodi.h,
  });
  // Takes the drawing out of the part; what is left, its placement, goes into the table unchanged.
  const bagian = <T>(nama: string, { gambar, ...letak }: T & { gambar: Lukisan }) => ({
    berkas: simpan(nama, garisi(gambar)),
    w: gambar.w,
    h: gambar.h,
    ...letak,
  });

  for (const [nama, { bodi, rodaPos, rodaR: r, gayaRoda }] of Object.entries({ ...MOBIL, ojol: MOTOR })) {
    // The wheel is drawn around its own centre, so it is moved by `r` into a square of 2r.
    rig[nama] = {
      ...badan(nama, bodi),
      rodaPos,
      rodaR: r,
      roda: simpan(`${nama}-roda`, lukisan(2 * r, 2 * r, geser(r, r, roda(r, gayaRoda)))),
    };
  }
  // Has to follow the loop, which creates the entries `truk` and `ojol` that get a part added
  // here.
  rig.truk.muatan = bagian('truk-muatan', MUATAN_SAWIT);
  rig.ojol.pengendara = bagian('ojol-pengendara', PENGENDARA);
  rig.heli = { ...badan('heli', HELI.bodi), ...HELI.titik };
  rig.pesawat = { ...badan('pesawat', PESAWAT.bodi), ...PESAWAT.titik };
  return [...produk, produkJson('rig', rig)];
}

export const PRODUK = [...produkRig(), produkLukisan('kendaraan/sound-horeg-truk.webp', garisi(TRUK_HOREG))];

// The actions' icons: one thing on the disc of its team, round the origin.
import type { KindPentoldaki } from '../../../../../sv-game/shared/pentoldaki';
import { taruh } from '../../../lapis';
import { BAHAN, type Bahan, gores, kuasPada } from '../gaya';
import {
  baksoRaksasa,
  DESAIN_KUCING,
  gerobakUtuh,
  kepalaKucing,
  kepalaPembeli,
  kucing,
  mahkota,
  POSE_KUCING,
  RAJA_OYEN,
  RAUT,
} from '../tokoh/sosok';
import * as benda from './benda';
import { api, hati, kucingKardus } from './splash';

/**
 * This one brush serves the icons that ask for a brush, whatever skala the thing is then placed
 * at. Unlike the di helper of the splashes, nothing here corrects the outline for the scale.
 */
const kuas = kuasPada(170);

/**
 * The white trail comes first in the string, so the ball is painted over it. Both pantul kinds
 * share this drawing, and only the disc put behind it tells the two teams apart.
 */
const pantul = () =>
  gores('M-70 -20Q-44 -10 -34 62Q-24 30 -10 18', '#FFFFFF', 9) +
  taruh(benda.pentol(kuas), { x: 24, y: -18, putar: 16 });

/**
 * Binding the ribbon's material here yields the argumentless function that IKON needs. The beater
 * follows the drum and so lies on top where they cross.
 */
const tabuh = (pita: Bahan) => () =>
  taruh(benda.kentongan(kuas, pita), { x: 4, y: -92, putar: 14, skala: 0.95 }) +
  taruh(benda.pemukul(kuas), { x: 84, y: 62, putar: -135, skala: 0.8 });

/**
 * The Record type makes a kind without an icon a compile error. The disc is not part of these
 * drawings, so whoever calls them must lay it underneath.
 */
export const IKON: Record<KindPentoldaki, () => string> = {
  pentol: () => taruh(benda.pentol(kuas), { skala: 1.36 }),
  mangkok: () => taruh(benda.mangkokTerbang(kuas, 14), { skala: 1.36, y: -4 }),
  // The middle head comes last because it stands lowest and must overlap the two behind it.
  rombongan: () =>
    [
      [2, -46, -24],
      [5, 46, -24],
      [0, 0, 36],
    ]
      .map(([nomor, x, y]) => taruh(kepalaPembeli(nomor, RAUT.girang), { x, y, skala: 0.8 }))
      .join(''),
  // The flame is 200 long and blows left, so at 0.42 it reaches 84 from x -26 to about -110, just
  // past the disc's radius of 104. The cart is painted over its root.
  turbo: () =>
    taruh(api(), { x: -26, y: 52, skala: 0.42 }) + taruh(gerobakUtuh(), { x: 78, y: 70, skala: 0.3, putar: -7 }),
  baksoRaksasa: () => taruh(baksoRaksasa(), { skala: 0.88, y: 4 }),
  meong: () =>
    taruh(kepalaKucing(kuas, DESAIN_KUCING[0], RAUT.girang), { y: 14, skala: 1.2, putar: -10 }) +
    hati(66, -62, 1.2, 16),
  benang: () =>
    taruh(benda.benangLepas(kuas), { x: 30, y: 70, skala: 0.8 }) +
    taruh(benda.benang(kuas, BAHAN.ungu), { y: -6, skala: 1.25 }),
  // The box stands on its own origin with the head 152 above it. Lowering the pair by 86 brings
  // the head to 86 - 152 * 0.84, about y -42, and so centres them on the disc.
  kardus: () => taruh(kucingKardus(0)(kuas), { y: 86, skala: 0.84 }),
  rebahan: () =>
    taruh(kucing(DESAIN_KUCING[0], POSE_KUCING.rebahan, 150), { y: 36, skala: 1.25 }) +
    taruh(benda.awanEmpuk(kuas, 98, 28), { y: 50 }),
  rajaRaksasa: () =>
    taruh(kepalaKucing(kuas, RAJA_OYEN, RAUT.sombong), { y: 22, skala: 1.25 }) +
    taruh(mahkota(kuas), { y: -34, skala: 1.7 }),
  pantulMaju: pantul,
  pantulMundur: pantul,
  kentonganMaju: tabuh(BAHAN.toska),
  kentonganMundur: tabuh(BAHAN.merah),
};

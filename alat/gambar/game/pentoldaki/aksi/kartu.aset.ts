/*
 * Turns the drawings of the splashes and the action icons into square picture products of one
 * layer each, with paths under sv-game/pentoldaki. A splash is already laid out in the coordinates
 * of its finished picture and goes in unchanged. An icon is drawn round the origin, so it is first
 * laid on its team's disc and then moved to the middle of its picture.
 */
import {
  berkasIkonPentoldaki,
  SISI_IKON_PENTOLDAKI,
  SISI_SPLASH_PENTOLDAKI,
} from '../../../../../sv-game/pentoldaki/seni/manifes';
import { AKSI_PENTOLDAKI, DAFTAR_KIND_PENTOLDAKI } from '../../../../../sv-game/shared/pentoldaki';
import { taruh } from '../../../lapis';
import { produkGambar } from '../../../produk';
import { BAHAN } from '../gaya';
import { IKON } from './ikon';
import { cakram } from './lembar-ui';
import { SPLASH } from './splash';

const DASAR_TIM = { maju: BAHAN.toska, mundur: BAHAN.jingga };

const gambar = (berkas: string, sisi: number, isi: string) =>
  produkGambar({ path: `sv-game/pentoldaki/${berkas}`, size: [sisi, sisi], layers: [isi] });

export const PRODUK = [
  ...Object.entries(SPLASH).map(([nama, lukis]) => gambar(`splash/${nama}.webp`, SISI_SPLASH_PENTOLDAKI, lukis())),
  ...DAFTAR_KIND_PENTOLDAKI.map((kind) => {
    const isi = cakram(DASAR_TIM[AKSI_PENTOLDAKI[kind].tim]) + IKON[kind]();
    const tengah = SISI_IKON_PENTOLDAKI / 2;
    // Disc and icon are enlarged together, so they keep their fit. The disc's radius of 104
    // becomes 114.4, which needs a side of at least 229 to stay uncut.
    return gambar(berkasIkonPentoldaki(kind), SISI_IKON_PENTOLDAKI, taruh(isi, { x: tengah, y: tengah, skala: 1.1 }));
  }),
];

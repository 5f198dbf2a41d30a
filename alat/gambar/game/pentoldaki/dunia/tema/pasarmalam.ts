// The stalls of a night market, in centimetres. They are drawn as they look after dark.
import { WARNA_KILAU_PENTOLDAKI } from '../../../../../../sv-game/pentoldaki/rupa/palet';
import type { Rancangan } from '../../../../atlas/bingkai';
import type { Bingkai } from '../../../../atlas/tipe';
import { BAHAN, type Bahan, bulat, gores, pendar, persegi, pulas, rona, ulang } from '../../gaya';
import { balok, bohlam, CAHAYA, LAMPU_LAPAK, type Lampu, lampion, lapak, tenda } from '../bangunan';
import { DAGANGAN } from '../dagangan';
import { berdiri, KUAS_LATAR as kuas, lembarTema } from '../lembar';

/**
 * The sheet and the string of bulbs share this scale. The string is measured in pixels, so its 665
 * mean about 4.43 metres here, and another scale would change its real size.
 */
const PXM_PASAR = 150;

/** Dims a drawing, and lets its own lamp at (0, y) warm it and the ground again. */
const malam = (isi: string, y: number, lebar: number) =>
  pendar(0, 0, lebar, '#FFC860', 0.6, 12) +
  rona(isi, '#2A2060', 0.08) +
  pendar(0, y, lebar * 0.8, '#FFE08A', 0.5, lebar * 0.45);

const lapakMalam = (kunci: string, nama: string, bahan: Bahan, dagangan: () => string): Rancangan =>
  berdiri(kunci, 300, 304, () => malam(lapak(kuas, { nama, bahan, dagangan: dagangan() }), -130, 148));

/**
 * Returns a copy whose titik is replaced as a whole, so any other point that the design had there
 * would be dropped.
 */
const berlampu = (rancangan: Rancangan): Rancangan => ({ ...rancangan, titik: { lampu: [LAMPU_LAPAK] } });

/**
 * The stripes spread with the wall: their step grows from 60 at the top to 66.6 at the ground, as
 * the wall widens from 224 to 248.
 */
const tendaBelang = () =>
  kuas.padat('M-112 -130H112L124 0H-124Z', BAHAN.ungu, {
    corak: gores(
      ulang(4, (i) => `M${-90 + 60 * i} -130L${-100 + 66.6 * i} 0`),
      BAHAN.krem[0],
      26,
    ),
  }) +
  kuas.keping('M0 -124Q-10 -50 -52 0H52Q10 -50 0 -124Z', CAHAYA) +
  kuas.batang('M0 -220v-52', BAHAN.emas, 5) +
  kuas.padat('M3 -274l50 14l-50 16Z', BAHAN.kuning, { bulat: 4 }) +
  tenda(kuas, [-134, -230, 268, 88], 128, BAHAN.merah) +
  lampion(kuas, -84, -84, 15, BAHAN.jingga) +
  lampion(kuas, 84, -84, 15, BAHAN.jingga);

/**
 * The spokes end on the tyre's centre line and are drawn first, so the tyre covers their ends.
 */
const rodaGerobak = (x: number) =>
  gores(`M${x - 22} -26h44M${x} -48v44`, BAHAN.baja[1], 3) + kuas.batang(bulat(x, -26, 22), BAHAN.karet, 6, 0.7);

/**
 * The snacks alternate between -92 and -105. The cart's body is drawn after them and hides the
 * foot of the lower row.
 */
const gerobakJajan = () =>
  kuas.batang('M-70 -70l-34 -12', BAHAN.kayu, 6) +
  kuas.keping(persegi(-62, -134, 128, 54), CAHAYA) +
  pulas(
    ulang(7, (i) => bulat(-42 + 15 * i, -92 - (i % 2) * 13, 10)),
    BAHAN.kayu[1],
  ) +
  kuas.batang('M-64 -136v54M68 -136v54', BAHAN.kayu, 6) +
  balok(kuas, [-72, -84, 148, 50], BAHAN.toska, gores('M-72 -60H76', '#FFFFFF', 9)) +
  tenda(kuas, [-84, -166, 172, 18], 16, BAHAN.jingga) +
  rodaGerobak(-38) +
  rodaGerobak(44);

// The string of bulbs is drawn in its frame's pixels.
const KAIT = { kiri: [2.3, 9.6], kanan: [661.7, 9] } as const;
/**
 * Height of the cord at a share from 0 to 1 of its length across. It is the curve drawn in UNTAI
 * written out: 2 * (199.3 - 9.3) = 380, which gives 104.3 in the middle. Change both together.
 */
const lendut = (bagian: number) => 9.3 + 380 * bagian * (1 - bagian);
/**
 * Eight bulbs split the cord into nine equal parts, each hanging 30 below it. The first is at x
 * 75.3 and y 46.8 + 30 = 76.8.
 */
const BOHLAM = Array.from({ length: 8 }, (_, i): Lampu => [2 + (660 * (i + 1)) / 9, lendut((i + 1) / 9) + 30, 18.4]);

const UNTAI: Bingkai = {
  kunci: 'untai-bohlam',
  size: [665, 158],
  pivot: [332, 9.3],
  titik: { kaitKiri: KAIT.kiri, kaitKanan: KAIT.kanan, lampu: BOHLAM },
  ciri: { pxm: PXM_PASAR },
  // A hook's pair turns into "2.3,9.6" inside the path, which is valid there. Colours repeat after
  // five bulbs, so the palette needs at least five entries.
  gambar: () =>
    gores(`M${KAIT.kiri}Q332 199.3 ${KAIT.kanan}`, '#B8A8D8', 5) +
    BOHLAM.map(
      ([x, y, jari], i) =>
        gores(`M${x} ${y - 29}v14`, '#B8A8D8', 11) + bohlam(kuas, [x, y, jari], WARNA_KILAU_PENTOLDAKI[i % 5]),
    ).join(''),
};

const LAPAK = lembarTema('pasarmalam', 740, PXM_PASAR, [
  berlampu(lapakMalam('lapak-1', 'SATE', BAHAN.merah, DAGANGAN.sate)),
  berlampu(lapakMalam('lapak-2', 'SERABI', BAHAN.toska, DAGANGAN.serabi)),
  lapakMalam('lapak-3', 'BALON', BAHAN.jingga, DAGANGAN.balon),
  berdiri('gerobak-jajan', 224, 184, () => malam(gerobakJajan(), -104, 108)),
  berdiri('tenda-belang-kecil', 284, 294, () => malam(tendaBelang(), -60, 140)),
]);

/**
 * The string joins after the sheet is made, since its frame is already in pixels and the stalls
 * are in centimetres.
 */
export const LEMBAR_PASARMALAM = { ...LAPAK, bingkai: [...LAPAK.bingkai, UNTAI] };

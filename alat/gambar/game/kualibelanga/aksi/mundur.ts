// The props that throw the hero back.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai } from '../../../atlas/bingkai';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { gradasi } from '../../../cat';
import { type Bahan, bulat, diDalam, gores, persegi, pulas, ulang } from '../../../kuas';
import { taruh, teks } from '../../../lapis';
import { BAHAN, buatKuas, kutub, LOGIS, pendar, sapuan, seputarPivot, tabung } from '../../lomba/gaya';
import { bakso, cabai, mangkokAyam, sutil } from './dapur';

const kuas = buatKuas(3.8);
/** For what is shown at about a third of its size. */
const kuasTebal = buatKuas(6);
const { padat, batang, keping } = kuas;

/**
 * `cabai` expects the fruit from tip to shoulder and the stalk from the shoulder outwards, because
 * it builds the sepals between the fruit's last entry and the stalk's first. `ujung` repeats the
 * tip of the spine, so the two must move together.
 */
export const CABAI_LURUS: Bingkai = {
  kunci: 'cabai-1',
  size: [134, 206],
  pivot: [66.8, 102.8],
  titik: { ujung: [11.2, 192.9] },
  // biome-ignore format: two spines
  gambar: () => cabai(kuasTebal, [[11, 193, 3], [48, 166, 16], [76, 122, 26], [88, 74, 28]], [[92, 50, 8], [100, 24, 6], [120, 14, 6]]),
};

export const CABAI_LENGKUNG: Bingkai = {
  kunci: 'cabai-2',
  size: [153, 206],
  pivot: [76.4, 102.6],
  titik: { ujung: [9.5, 143.9] },
  // biome-ignore format: two spines
  gambar: () => cabai(kuasTebal, [[10, 144, 3], [42, 178, 13], [92, 162, 23], [114, 116, 28], [110, 76, 27]], [[108, 52, 8], [104, 26, 6], [84, 14, 6]]),
};

const tetesMinyak = () =>
  kuasTebal.padat(
    'M4 -66C10 -38 40 -20 40 6A40 38 0 0 1 -40 6C-40 -22 -10 -34 4 -66Z',
    ['#FFF6C0', '#FFCB45', '#D98A1E'],
    {
      bulat: 10,
      corak: pendar(8, 22, 26, '#FFF6C0', 0.9, 16),
    },
  ) + sapuan([-26, 14], [-24, -8], [-8, -28], 9, '#fff');

/** The cart's glass case, with noodles, meatballs and bowls behind it. */
function etalase(): string {
  const kaca = persegi(132, 44, 168, 80, 4);
  // The strands rise by 3 each and alternate in colour, with every odd one shifted by 3, so that
  // neighbours stay apart to the eye.
  const mi = ulang(7, (i) =>
    gores(`M${238 + (i % 2) * 3} ${76 - i * 3}q7 -7 13 0t13 0t13 0t10 0`, i % 2 ? '#E0A526' : '#FFE27A', 4),
  );
  // Balls of radius 9 stand 17 apart and so overlap by 1, leaving no gaps. The upper three sit 13
  // higher, almost straight above the middle three of the lower five.
  const tumpukan =
    ulang(5, (i) => bakso(kuas, 150 + i * 17, 72, 9)) + ulang(3, (i) => bakso(kuas, 166 + i * 17, 59, 9));
  const isi =
    pulas(kaca, gradasi(0, '#FFF3C8', '#BFE8EA')) +
    tumpukan +
    mi +
    gores('M130 83H302', BAHAN.kayu[1], 4) +
    teks('BAKSO', { tinggi: 27, isi: BAHAN.merah[1], renggang: 2, tepi: [[2.5, '#fff']] }, { x: 216, y: 117 }) +
    gores('M140 110L190 40M158 116L210 40M270 126L306 74', '#fff', 7, 0.35);
  // Contents are clipped to the glass, and the frame is stroked along the same outline afterwards,
  // which covers the cut edge.
  return diDalam(kaca, isi) + batang(kaca, BAHAN.biru, 7, 0.8);
}

function atapGerobak(kain: Bahan): string {
  const rumbai = Array.from({ length: 10 }, (_, i) => bulat(122 + i * 31, 28, 15.5, 12));
  // Each stripe ends exactly on one scallop: the first spans 106.5 to 137.5 at the bottom, as does
  // the scallop of radius 15.5 round 122. Stripes step by 62, two scallops of 31, so every other
  // scallop is white. At the top they step by just 53, which makes them spread with the roof.
  const belang = ulang(5, (i) => pulas(`M${130 + i * 53} 0h26.5L${137.5 + i * 62} 28v14h-31V28Z`, BAHAN.putih[1]));
  return padat(['M134 7H390L417 28H106Z', ...rumbai], kain, { bulat: 5, corak: belang });
}

function bakGerobak(pemilik: string): string {
  const papan = ulang(12, (i) => gores(`M${126 + i * 24} 130v80`, BAHAN.toska[2], 2, 0.5));
  // The name is placed at x 261, the middle of the panel (138 + 246 / 2). Its letter height is
  // fixed, so the name has to be short enough for the panel.
  const panel =
    padat(persegi(138, 143, 246, 34, 9), BAHAN.kuning, { bulat: 4, garis: 0.6 }) +
    teks(pemilik, { tinggi: 19, isi: '#123A6B', renggang: 1 }, { x: 261, y: 169 });
  return (
    padat('M118 130H404L396 204H126Z', BAHAN.toska, { bulat: 10, corak: papan }) +
    panel +
    padat(persegi(108, 122, 318, 13, 5), BAHAN.kayuMuda, { bulat: 4 })
  );
}

function gerobak(kain: Bahan = BAHAN.biru, pemilik = 'PAK BELANGA'): string {
  const botol = (x: number, warna: string) =>
    keping(`M${x - 6} 122V98l4 -8V78h4V90l4 8V122Z`, warna) + pulas(persegi(x - 6, 103, 12, 10), '#FFF8EC');
  const kentongan =
    gores('M420 34v16', '#42170E', 2.4) +
    padat(persegi(412, 50, 17, 48, 8), BAHAN.bambu, { bulat: 4, corak: gores('M421 62v24', '#42170E', 4) });
  // The parts are listed from back to front: the box comes last and covers the lower ends of legs
  // and posts. The bowls start at y 122, the top of the counter, and rise by 11 each, less than a
  // bowl's height of about 23, so they look nested.
  return (
    batang('M384 200l6 30', BAHAN.kayu, 8) +
    batang('M394 30V124M126 30V124', BAHAN.kayu, 8) +
    kentongan +
    botol(368, '#D8362B') +
    botol(382, '#3A2018') +
    ulang(3, (i) => taruh(mangkokAyam(kuas), { x: 333, y: 122 - i * 11, skala: 0.82 })) +
    etalase() +
    atapGerobak(kain) +
    bakGerobak(pemilik)
  );
}

/**
 * Ten spokes at steps of 36 degrees reach 22 out, and the rim and tyre painted over them hide
 * their ends.
 */
const rodaGerobak = () =>
  ulang(10, (i) => gores(`M0 0L${kutub(i * 36, 22).join(' ')}`, '#E8ECF5', 2.2)) +
  gores(bulat(0, 0, 19.5), BAHAN.merah[1], 4) +
  batang(bulat(0, 0, 24), BAHAN.karet, 6, 0.6) +
  keping(bulat(0, 0, 5), BAHAN.emas[1]);

/** The steaming pot on the cart's roof, standing on the origin. */
function panciBakso(): string {
  const uap = (x: number) => sapuan([x, -58], [x + 7, -70], [x, -84], 7, '#fff', 0.75);
  const kuping = batang('M-44 -30c-20 -6 -18 16 0 12M44 -30c20 -6 18 16 0 12', BAHAN.karet, 4, 0.8);
  // The pot is painted after the meatballs, so they peep over its rim at y -38. The two outer
  // ones, first in the list, sit at -43 and the two inner ones at -48, which gives a heap.
  return (
    [-20, 2, 22].map(uap).join('') +
    kuping +
    [-26, 26, -8, 11].map((x, i) => bakso(kuas, x, i > 1 ? -48 : -43, 12)).join('') +
    padat('M-44 -38H44V-8Q44 6 30 6H-30Q-44 6 -44 -8Z', BAHAN.baja, { corak: gores('M-26 -34V2', '#fff', 7, 0.8) }) +
    batang('M-46 -38H46', BAHAN.baja, 6)
  );
}

/**
 * These points are in the pixels of the cart body's frame. Both the frame's `titik` and
 * `gerobakUtuh` use them, so the loose parts and the assembled cart agree on where wheels and pot
 * go.
 */
const RODA_KIRI: Titik = [170.6, 210.7];
const RODA_KANAN: Titik = [315.3, 210.7];
const ATAP: Titik = [254.8, 3.3];

const BADAN_GEROBAK: Bingkai = {
  kunci: 'gerobak-badan',
  size: [444, 240],
  pivot: [222.9, 237.7],
  titik: { rodaKiri: RODA_KIRI, rodaKanan: RODA_KANAN, kuali: ATAP },
  // The handle is added here and not in `gerobak`, which lets `gerobakUtuh` draw the cart without
  // it. It comes first so that the cart covers its inner ends.
  gambar: () =>
    batang('M130 168L56 132L14 128', BAHAN.kayu, 10) + batang('M38 130L14 128', BAHAN.karet, 14) + gerobak(),
};

/** The cart with its wheels and pot but no handle, in the pixels of its body's frame. */
export const gerobakUtuh = (kain?: Bahan, pemilik?: string) =>
  gerobak(kain, pemilik) +
  [RODA_KIRI, RODA_KANAN].map(([x, y]) => taruh(rodaGerobak(), { x, y, skala: 1.3 })).join('') +
  taruh(panciBakso(), { x: ATAP[0], y: ATAP[1] });

/** The giant wok, with a stir-fry in it. */
function wajanOseng(): string {
  // The mouth spans 242.4 ± 189, so its ends match `bibirKiri` and `bibirKanan` of the frame to
  // within a pixel.
  const mulut = bulat(242.4, 31, 189, 21);
  // Multiples taken modulo the width and height scatter the pieces the same way on every run. For
  // i = 10, x is 104 + 670 % 276 = 222, y is 26 + 70 % 22 = 30, and the colour is the first of the
  // five.
  const sayur = ulang(30, (i) => {
    const [x, y] = [104 + ((i * 67) % 276), 26 + ((i * 7) % 22)];
    const warna = [BAHAN.daun[1], BAHAN.merah[1], BAHAN.kuning[1], BAHAN.jingga[1], BAHAN.daun[0]][i % 5];
    return keping(tabung([x - 9, y + (i % 3) * 3, 3], [x, y - 2, 5], [x + 10, y + 1, 2]), warna);
  });
  const tempaan = ulang(24, (i) =>
    gores(`M${90 + ((i * 97) % 300)} ${66 + ((i * i * 13) % 62)}q6 5 13 0`, BAHAN.besi[0], 2.2, 0.35),
  );
  // The glow is centred at y 166, below the wok's lowest point at 153, and clipped to the wok, so
  // it lights the underside as if from a fire beneath.
  const bara = pendar(242, 166, 190, '#FF6A1A', 0.95, 70);
  return (
    batang('M66 36C10 4 -6 66 72 70M419 36C475 4 491 66 413 70', BAHAN.besi, 11) +
    padat('M53 31C60 108 140 153 242 153S425 108 432 31Z', BAHAN.besi, { bulat: 18, corak: tempaan }) +
    diDalam('M53 31C60 108 140 153 242 153S425 108 432 31Z', bara) +
    sapuan([82, 68], [108, 102], [154, 126], 10, '#fff', 0.5) +
    diDalam(mulut, pulas(mulut, '#23232E') + pulas(bulat(242, 42, 156, 20), '#C9741E') + sayur) +
    batang(mulut, BAHAN.baja, 8)
  );
}

/**
 * `ujungDaun` depends on the spatula's turn: it lies 188.1 right of the pivot and 250.8 above it,
 * which is a lean of 36.9 degrees. Another angle needs another point, and probably another size.
 */
export const LEMBAR_MUNDUR: Lembar = {
  berkas: 'aksi/aksi-mundur.webp',
  awalan: 'mundur.',
  ciri: { logis: LOGIS, grup: 'aksi' },
  bingkai: [
    CABAI_LURUS,
    CABAI_LENGKUNG,
    bingkai({ kunci: 'minyak-tetes', kotak: [-48, -74, 48, 52], gambar: tetesMinyak }),
    BADAN_GEROBAK,
    seputarPivot('gerobak-roda', [60, 60], [30, 30], rodaGerobak),
    bingkai({ kunci: 'gerobak-kuali', kotak: [-66, -88, 66, 12], gambar: panciBakso }),
    {
      kunci: 'oseng-belanga',
      size: [485, 159],
      pivot: [242.1, 156.2],
      titik: { bibirKiri: [52.9, 29.9], bibirKanan: [431.9, 29.9] },
      gambar: wajanOseng,
    },
    {
      ...seputarPivot('oseng-sutil', [253, 304], [29.4, 280.2], () => taruh(sutil(buatKuas(5)), { putar: 36.9 })),
      titik: { ujungDaun: [217.5, 29.4] },
    },
  ],
};

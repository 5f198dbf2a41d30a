// The sheets of the props. Each frame's outline is chosen for the width at which the scenes show it.
import { bingkai, type Rancangan } from '../../../atlas/bingkai';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { stiker, taruh } from '../../../lapis';
import { BAHAN, type Bahan, geser, type Kuas, kuasPada } from '../gaya';
import { DESAIN_KUCING, kucing, POSE_KUCING } from '../tokoh/sosok';
import * as benda from './benda';

/**
 * The shape of a frame without its key and drawing. Several props share one such value, and a prop
 * with another box or other points spreads it and overrides those fields.
 */
type Bentuk = Pick<Rancangan, 'skala' | 'titik'> & {
  kotak: Rancangan['kotak'];
  /**
   * The width of the box in metres as the scenes show it. It only serves to choose the brush, and
   * properti takes it out before the rest goes to bingkai.
   */
  meter: number;
  /** A pale rim, for what flies across the scenery. */
  terbang?: true;
};

/**
 * A box centred on the origin, given by its half width and half height. With one argument it is
 * square, so 61 gives a box 122 wide and high.
 */
const seputar = (rx: number, ry = rx) => [-rx, -ry, rx, ry] as const;

/**
 * The drawing shrinks by a tenth before it gets its rim, so that the rim has room inside the
 * unchanged box. Art that reaches 61 from the origin ends at 54.9 and leaves 6.1.
 */
const bertepi = (isi: string) => stiker(taruh(isi, { skala: 0.9 }), [6, '#FFFBEA']);

/**
 * The rest pattern keeps meter and terbang out of what bingkai receives. The drawing itself is
 * wrapped in a function and is made only when the frame is asked for it.
 */
function properti(kunci: string, { meter, terbang, ...bentuk }: Bentuk, gambar: (kuas: Kuas) => string): Bingkai {
  const [kiri, , kanan] = bentuk.kotak;
  // The brush gets the box's units per metre, capped at 300. A box 220 wide shown at 0.9 m gives
  // about 244, while the ball's 125 at 0.34 m would give 368 and is held at 300.
  const isi = () => gambar(kuasPada(Math.min(300, (kanan - kiri) / meter)));
  return bingkai({ kunci, ...bentuk, gambar: () => (terbang ? bertepi(isi()) : isi()) });
}

/** A prop and its golden twin. */
function kembar(kunci: string, bentuk: Bentuk, gambar: (kuas: Kuas) => string): Bingkai[] {
  const [kiri, atas, kanan, bawah] = bentuk.kotak;
  const [w, h] = [kanan - kiri, bawah - atas];
  // The glitter is centred on the box and not on the origin, because some boxes lie to one side of
  // it: the cardboard box runs from -166 to 4, so its middle is at y -81. It is added after the
  // gilding and keeps its own colours.
  const kilau = () => geser(kiri + w / 2, atas + h / 2, benda.taburKilau(2, w * 0.3, h * 0.3, Math.min(w, h) * 0.16));
  return [
    properti(kunci, bentuk, gambar),
    properti(`${kunci}-emas`, bentuk, (kuas) => benda.sepuhEmas(gambar(kuas)) + kilau()),
  ];
}

const PENTOL: Bentuk = { kotak: [-63.7, -61.9, 61.3, 62.1], meter: 0.34, terbang: true, titik: { jari: [58.1, 0] } };
/**
 * Both frames of the flying bowl use this shape, so the box and the steam point stay put when one
 * frame replaces the other.
 */
const MANGKOK: Bentuk = { kotak: [-68, -44, 68, 54], skala: 1.45, meter: 0.9, terbang: true, titik: { uap: [0, -38] } };
const BENANG: Bentuk = {
  kotak: seputar(61),
  skala: 1.3,
  meter: 0.68,
  terbang: true,
  titik: { jari: [benda.JARI_BOLA, 0] },
};
/**
 * The box stands on the origin, with 4 units left below its foot. The open one adds a point at its
 * mouth, taken from the height that benda exports.
 */
const KARDUS: Bentuk = { kotak: [-110, -166, 110, 4], meter: 0.9 };
const TABURAN: Bentuk = { kotak: seputar(31), meter: 0.28 };
const MI: Bentuk = { kotak: seputar(56, 40), meter: 0.4 };
/**
 * The cushions are drawn 30 above the origin, which is the middle of this box from -74 to 14. A
 * change to one needs the same change to the other.
 */
const BANTAL: Bentuk = { kotak: [-112, -74, 112, 14], meter: 1.2 };
/**
 * The order fixes the keys: the first colour becomes benang-1 and the third benang-3, each with a
 * golden twin. New colours belong at the end, or existing keys change their colour.
 */
const WARNA_BENANG: Bahan[] = [BAHAN.jambon, BAHAN.ungu, BAHAN.merah];

/**
 * The team's name gives both the file and the prefix of the keys, so the two cannot drift apart.
 * The width is fixed, and the caller picks a height for the frames it lists.
 */
const lembarAksi = (tim: string, tinggi: number, isi: Bingkai[]): Lembar => ({
  berkas: `aksi/${tim}.webp`,
  awalan: `${tim}.`,
  size: [1024, tinggi],
  ciri: { grup: 'aksi', pxm: 200 },
  bingkai: isi,
});

/**
 * Two clouds lie behind the cat and the wide one in front covers its underside, so the order of
 * the terms matters. It takes no brush: the densities are fixed here, and the one properti offers
 * is ignored.
 */
const awanKucing = () =>
  geser(-70, 10, benda.awanEmpuk(kuasPada(70), 110, 56)) +
  geser(80, 16, benda.awanEmpuk(kuasPada(70), 110, 52)) +
  taruh(kucing(DESAIN_KUCING[0], POSE_KUCING.rebahan, 60), { y: 22, skala: 1.9 }) +
  geser(0, 52, benda.awanEmpuk(kuasPada(70), 190, 40));

/**
 * Props made with kembar get a golden twin and are spread because it returns two frames. The
 * steam, the scraps and the cushions go through properti and have a single frame.
 */
export const LEMBAR_AKSI = [
  lembarAksi('maju', 512, [
    ...kembar('pentol-1', PENTOL, (kuas) => benda.pentol(kuas)),
    ...kembar('pentol-2', { ...PENTOL, kotak: seputar(70, 54), titik: { jari: [62, 0] } }, (kuas) =>
      benda.pentol(kuas, 'penyet'),
    ),
    ...kembar('mangkok-terbang-1', MANGKOK, (kuas) => benda.mangkokTerbang(kuas, 54)),
    ...kembar('mangkok-terbang-2', MANGKOK, (kuas) => benda.mangkokTerbang(kuas, 34)),
    ...kembar(
      'sendok-sayur',
      { kotak: [-32, -50, 178, 36], meter: 0.7, titik: { kepala: [130, 0] } },
      benda.sendokSayur,
    ),
    ...kembar('kentongan', { kotak: [-38, -12, 38, 202], meter: 0.2, titik: { pukul: [0, 112] } }, (kuas) =>
      benda.kentongan(kuas),
    ),
    ...kembar('pemukul', { kotak: [-15, -23, 103, 23], meter: 0.24, titik: { ujung: [78, 0] } }, benda.pemukul),
    properti('uap-mangkok', { kotak: seputar(56, 66), meter: 0.4 }, benda.uap),
    properti('daun-bawang-1', TABURAN, benda.irisanBawang),
    properti('daun-bawang-2', TABURAN, benda.batangBawang),
    properti('daun-bawang-3', TABURAN, benda.seledri),
    properti('mi-1', MI, (kuas) => benda.mi(kuas, false)),
    properti('mi-2', MI, (kuas) => benda.mi(kuas, true)),
  ]),
  lembarAksi('mundur', 1024, [
    ...WARNA_BENANG.flatMap((bahan, i) => kembar(`benang-${i + 1}`, BENANG, (kuas) => benda.benang(kuas, bahan))),
    ...kembar('kardus-terbuka', { ...KARDUS, titik: { mulut: [0, -benda.TINGGI_KARDUS] } }, benda.kardusTerbuka),
    ...kembar('kardus-tutup', KARDUS, benda.kardusTutup),
    properti('benang-lepas', { kotak: seputar(84, 40), meter: 0.55 }, benda.benangLepas),
    properti('awan-kucing', { kotak: [-200, -142, 200, 102], skala: 1.3, meter: 4.4 }, awanKucing),
    properti('tutup-kardus', { kotak: seputar(95, 24), meter: 0.6 }, benda.tutupKardus),
    properti('bantal-awan-1', BANTAL, (kuas) => geser(0, -30, benda.awanEmpuk(kuas, 104, 37))),
    properti('bantal-awan-2', BANTAL, (kuas) =>
      geser(0, -30, benda.awanEmpuk(kuas, 104, 37, ['#FFFFFF', '#FFE4EE', '#E8A4C8'])),
    ),
  ]),
];

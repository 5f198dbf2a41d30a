// The side view's cars, drivers, pushers and buildings for the settings, put together as the view does.
import { KENDARAAN_TINGKAT } from '../../../sv-game/shared/tanjakan/kendaraan';
import { MOBIL_TANJAKAN_LAIN, MOBIL_TANJAKAN_UTAMA } from '../../../sv-game/shared/tanjakan/pilihan';
import { DAFTAR_TIM } from '../../../sv-game/shared/tim';
import { GEDUNG_GERBANG } from '../../../sv-game/tanjakan/tampilan-2d/dunia/gedung/tabel';
import { GAMBAR_SOPIR_PILIHAN } from '../../../sv-game/tanjakan/tampilan-2d/kendaraan/bodi-host';
import { KENDARAAN_2D, rigHost } from '../../../sv-game/tanjakan/tampilan-2d/kendaraan/tabel';
import { SUDUT_KACA, TATA_LETAK_LIVERY } from '../../../sv-game/tanjakan/tampilan-2d/kendaraan/tata-livery';
import { gradasi } from '../cat';
import { awan } from '../game/tanjakan2d/awan';
import { gambarGedung } from '../game/tanjakan2d/dunia/gedung';
import { WILAYAH } from '../game/tanjakan2d/efek/wilayah';
import { cermin, KUNING, type Lukisan, lukisan, noktah, PX_METER, pejal } from '../game/tanjakan2d/gaya';
import {
  HELI,
  MOLEN,
  MOTOR,
  MUATAN_SAWIT,
  PENGENDARA,
  PESAWAT,
  REAL_KENDARAAN,
} from '../game/tanjakan2d/kendaraan/lain';
import { MOBIL, type Mobil } from '../game/tanjakan2d/kendaraan/mobil';
import { roda } from '../game/tanjakan2d/kendaraan/suku';
import { TRUK_HOREG, UTUH } from '../game/tanjakan2d/kendaraan/utuh';
import { ORANG_P2 } from '../game/tanjakan2d/p2/warga';
import { diDalam, geser, gores, persegi, pulas, ulang } from '../kuas';
import { pendar, rona } from '../kuas-padat';
import { taruh } from '../lapis';
import { produkPotongan, type Sosok, UKURAN_AKSI, UKURAN_MOBIL } from './potongan';

/** Loads and riders reach above a body's picture. */
const RUANG_ATAS = 90;
/** Pushers stand on a slope, degrees: a long one then fills more of its square. */
const TANJAKAN = 16;

/**
 * For pictures that stay level: the box is the whole picture.
 */
const utuh = ({ w, h, isi }: Lukisan): Sosok => ({ kotak: [0, 0, w, h], isi });

/**
 * Turns the picture about its upper left corner, which raises the right end, and works out the box
 * that holds the result. At 300 by 100 the upper right corner rises to y -82.7, the lower left
 * reaches y 96.1 and the lower right x 315.9.
 */
function menanjak({ w, h, isi }: Lukisan): Sosok {
  const [cos, sin] = [Math.cos((TANJAKAN * Math.PI) / 180), Math.sin((TANJAKAN * Math.PI) / 180)];
  return { kotak: [0, -w * sin, w * cos + h * sin, h * cos], isi: taruh(isi, { putar: -TANJAKAN }) };
}

/**
 * Moves the picture so that its middle falls on the point.
 */
const diTengah = ({ w, h, isi }: Lukisan, [x, y]: readonly number[]) => geser(x - w / 2, y - h / 2, isi);

/** A body on its wheels, with what stands behind it and on it. */
function rakit({ bodi, rodaPos, rodaR, gayaRoda }: Mobil, atas = '', balik = ''): Lukisan {
  const ban = rodaPos.map(([x, y]) => geser(x, y, roda(rodaR, gayaRoda))).join('');
  // The order is the stacking: what stands behind, body, load, wheels. All are given in the body's
  // own coordinates and shifted down together, so a load may reach up to y -90 before it leaves
  // the picture.
  return lukisan(bodi.w, bodi.h + RUANG_ATAS, geser(0, RUANG_ATAS, balik + bodi.isi + atas + ban));
}

function mobilHost(id: string): Lukisan {
  const mobil = MOBIL[rigHost(id)];
  // The window is stored as shares of the body: left, top, right, bottom. Odd places are heights,
  // even ones widths, so on a body of 400 by 200 the shares .5 .1 .8 .5 become 200, 20, 320, 100.
  const [x0, y0, x1, y1] = TATA_LETAK_LIVERY[rigHost(id)].kaca.map((n, i) => n * (i % 2 ? mobil.bodi.h : mobil.bodi.w));
  const [w, h] = [x1 - x0, y1 - y0];
  // The same driver sits in each car, whichever `id` is given.
  const sopir = ORANG_P2[GAMBAR_SOPIR_PILIHAN.s1];
  const skala = (1.18 * h) / sopir.h;
  // The figure is taller than the window on purpose. In one 80 high it is 94.4 tall and starts 4.8
  // down, so the lowest 19.2 are cut off, as is the 8% of its width past the right edge.
  const duduk = taruh(sopir.isi, { x: x1 - 0.92 * sopir.w * skala, y: y0 + 0.06 * h, skala });
  return rakit(mobil, diDalam(persegi(x0, y0, w, h, SUDUT_KACA * Math.min(w, h)), duduk));
}

/**
 * The passengers go in as `balik`, so the body hides their lower parts. `letak` is the share of
 * the body's width where each is centred, and both are scaled to 1.7 metres whatever their
 * pictures' size.
 */
function pikapBerpenumpang(): Lukisan {
  const { bodi, rodaPos } = MOBIL.pikap;
  const berdiri = ({ w, h, isi }: Lukisan, letak: number) => {
    const skala = (1.7 * PX_METER) / h;
    return taruh(isi, { x: letak * bodi.w - (w * skala) / 2, y: rodaPos[0][1] - 60 - h * skala, skala });
  };
  return rakit(MOBIL.pikap, '', berdiri(ORANG_P2['pn-sekolah'], 0.2) + berdiri(ORANG_P2['pn-gadis'], 0.42));
}

function trukMolen(): Lukisan {
  const { bodi, rodaPos } = MOBIL.truk;
  const [x, y] = rodaPos[0];
  // Starts from the middle between the wheels and moves left by atasX of the body's width. With
  // wheels at 80 and 380 that middle is 230; an atasX of 0.1 on a body 500 wide makes it 180.
  const tengah = x + (KENDARAAN_2D.molen.atasX ?? 0) * -bodi.w + (rodaPos[1][0] - x) / 2;
  return rakit(MOBIL.truk, geser(tengah - MOLEN.w / 2, y - 0.62 * PX_METER - MOLEN.h, MOLEN.isi));
}

/** The members of a column, overlapping like cards in a hand: in one line they would be too small to tell. */
function deret(jenis: string, hias: (mobil: Lukisan) => string = () => ''): Lukisan {
  // Reversed so that the first name is painted last, on top and lowest to the right.
  const anggota = (KENDARAAN_2D[jenis].deret ?? []).map((nama) => rakit(MOBIL[nama])).reverse();
  // Aligned by the lower edge, so heights may differ: three members end at 300, 425 and 550,
  // inside the 560 of the picture. A longer column needs a larger one.
  const lapis = anggota.map((mobil, i) => geser(110 * i, 300 + 125 * i - mobil.h, mobil.isi + hias(mobil)));
  return lukisan(700, 560, ...lapis);
}

/**
 * Heights count from the lower edge, because rakit adds its room at the top.
 */
const lampuBahaya = ({ w, h }: Lukisan) =>
  [14, w - 14].map((x) => pendar(x, h - 84, 46, '#FFA01E', 0.95) + noktah(x, h - 84, 11, '#FFE9A0')).join('');

function helikopter(): Lukisan {
  const { bodi, titik } = HELI;
  const [x, y] = titik.tali;
  // Rope and bucket come before the body, which covers the rope's upper end. The sling's ends and
  // the bucket's rim meet at y + 125, so move them together.
  const ember =
    gores(`M${x} ${y}v90m-50 35l50 -35l50 35`, '#8A7A70', 7) +
    pejal(`M${x - 50} ${y + 125}h100l-14 68h-72Z`, '#E8761E');
  const rotor = diTengah(REAL_KENDARAAN.rotorHeli[0], titik.rotor[0]);
  return lukisan(720, 480, geser(0, 30, ember + bodi.isi + rotor));
}

const pesawat = () =>
  lukisan(
    PESAWAT.bodi.w + 10,
    PESAWAT.bodi.h,
    PESAWAT.bodi.isi,
    diTengah(REAL_KENDARAAN.baling[0], PESAWAT.titik.baling),
  );

// The view paints flood and storm by code; these follow its shapes and colours.

function banjir(): Lukisan {
  // Used twice, as the upper edge of the water and as the white line on it. The fill goes on from
  // its last point, 496 116.
  const puncak = 'M10 300Q150 270 250 140Q330 30 420 30Q500 34 496 116';
  return lukisan(
    520,
    380,
    pulas(`${puncak}Q430 84 400 170Q380 290 470 370H10Z`, gradasi(0, '#78A8A8', '#6C5634')),
    gores(
      'M70 320q90 -16 150 -70M190 330q80 -20 130 -110M270 180q30 -60 80 -84M310 340q40 -10 60 -50',
      '#E1F0EB',
      9,
      0.45,
    ),
    gores(puncak, '#F4FBFA', 16),
    [
      [490, 120, 19],
      [484, 78, 24],
      [446, 44, 28],
      [396, 38, 25],
      [348, 56, 22],
      [308, 84, 18],
      [274, 116, 14],
    ]
      .map(([x, y, r]) => noktah(x, y, r, '#F4FBFA'))
      .join(''),
  );
}

function badai(): Lukisan {
  // One cloud shape per seed, tinted dark; the three overlap and are painted last, so they hide
  // the tops of the rain and the bolt.
  const gelap = (benih: number, x: number, y: number, kuat: number) =>
    geser(x, y, rona(awan(400, 210, benih).isi, '#3A3F58', kuat));
  // The remainder scatters the drops' heights, 0, 67, 134, 51 and so on, without chance. Random
  // numbers would change the card's recipe on each run.
  return lukisan(
    580,
    520,
    ulang(14, (i) => gores(`M${60 + 34 * i} ${280 + ((i * 67) % 150)}l30 66`, '#8FB8FF', 9)),
    pejal('M270 240H350L312 340H366L246 514L280 384H226Z', KUNING, 5),
    gelap(2, 0, 70, 0.72) + gelap(4, 180, 56, 0.66) + gelap(1, 90, 0, 0.5),
  );
}

const ojol = () => rakit(MOTOR, geser(PENGENDARA.x, PENGENDARA.y, PENGENDARA.gambar.isi));
const trukSawit = () => rakit(MOBIL.truk, geser(MUATAN_SAWIT.x, MUATAN_SAWIT.y, MUATAN_SAWIT.gambar.isi));
const naik = (gambar: () => Lukisan) => () => menanjak(gambar());
/**
 * Mirrored first and tilted after, so the right end is the higher one here as in `naik`, but the
 * figure faces the other way.
 */
const turun = (gambar: () => Lukisan) => () => menanjak(cermin(gambar()));

/**
 * Keyed by the ids of KENDARAAN_TINGKAT. Columns, weather, the helicopter and `ondelOndel` stay
 * level; the rest are tilted.
 */
const PENDORONG: Readonly<Record<string, () => Sosok>> = {
  ojol: naik(ojol),
  pikapSayur: naik(pikapBerpenumpang),
  bajaj: naik(() => UTUH.bajaj),
  busTelolet: naik(() => UTUH.bus),
  trukTangki: naik(() => UTUH.tanki),
  keretaKelinci: naik(() => UTUH.kereta),
  heliDerek: () => utuh(helikopter()),
  barongsai: naik(() => UTUH.barongsai),
  konvoiMudik: () => utuh(deret('konvoi')),
  pesawatPenarik: naik(pesawat),
  angkotNgetem: turun(() => rakit(MOBIL.angkot)),
  sapiLepas: turun(() => UTUH.sapi),
  trukSawit: turun(trukSawit),
  ekskavator: turun(() => UTUH.ekskavator),
  soundHajatan: () => menanjak(TRUK_HOREG),
  banjirRob: () => utuh(cermin(banjir())),
  mogokBeruntun: () => utuh(cermin(deret('mogok', lampuBahaya))),
  hujanBadai: () => utuh(cermin(badai())),
  trukMolen: turun(trukMolen),
  ondelOndel: () => utuh(cermin(UTUH.ondel)),
};

const kartu: typeof produkPotongan = (nama, ukuran, sosok) => produkPotongan(`tanjakan-2d/${nama}`, ukuran, sosok);

/**
 * The callbacks put off the drawing, but the lists of ids are walked at load and fix which files
 * there are.
 */
export const PRODUK = [
  ...[...MOBIL_TANJAKAN_UTAMA, ...MOBIL_TANJAKAN_LAIN].map(([id]) =>
    kartu(`mobil/${id}`, UKURAN_MOBIL, () => utuh(mobilHost(id))),
  ),
  ...Object.entries(GAMBAR_SOPIR_PILIHAN).map(([id, gambar]) =>
    kartu(`sopir/${id}`, UKURAN_AKSI, () => utuh(ORANG_P2[gambar])),
  ),
  ...Object.values(KENDARAAN_TINGKAT).map(({ id, ikon }) => kartu(`aksi/${ikon}`, UKURAN_AKSI, PENDORONG[id])),
  ...DAFTAR_TIM.map((tim) => kartu(`aksi/wilayah-${tim}`, UKURAN_AKSI, () => utuh(WILAYAH[`${tim}-jurus`]))),
  ...Object.values(GEDUNG_GERBANG).map(({ kunci }) =>
    kartu(`gedung/g-${kunci}`, UKURAN_AKSI, () => {
      // Of the footing, which reaches down a slope, only a step shows.
      const { utuh: gambar, by } = gambarGedung(kunci);
      // Only the box gets shorter; the drawing goes in whole and ends at the box's edge. A height
      // of 300 with `by` 80 leaves 232.
      return utuh({ ...gambar, h: gambar.h - by + 12 });
    }),
  ),
];

// The bucket that tips itself out over the host. It looks to the left.
import { type Letak, taruh } from '../../../../lapis';
import { BAHAN, type Bahan, batang, bulat, gores, kilau, luwes, ulang } from '../../gaya';
import { dari, di, sulur, type Titik } from '../../tokoh/bentuk';
import { hiasan, padat, tangan } from '../../tokoh/pahlawan/anggota';
import { type Aksi, ASAL, bagian, bagianKecil, ikon, pahlawan } from '../baris';
import { type NamaRaut, raut } from '../raut';
import { AIR, barisTetes, cair, tetes } from '../unsur';

const CAT = BAHAN.turun;
const SENG: Bahan = ['#FFFFFF', '#CBD2E2', '#8890AC'];
const SKALA = 0.46;
const BIBIR: Titik = [-128, -128];
const MENUANG = { putar: -52 };

function anggotaBadan(): string {
  const sepatu = (letak: Letak) =>
    taruh(padat(sulur([4, 0, 20], [-34, 8, 21]), BAHAN.ungu, gores('M-56 24H26', '#FFFFFF', 10), 6), letak);
  return (
    batang(
      'M-40 130Q-66 160 -58 200M44 130Q76 150 92 186M116 0Q176 6 192 -50M-112 10Q-150 40 -160 76',
      BAHAN.besi,
      17,
      4.5,
    ) +
    sepatu(di([-60, 208])) +
    sepatu(di([98, 196], -36)) +
    taruh(tangan('buka', BAHAN.gading), di([196, -66], 14, 1.15)) +
    taruh(tangan('kepal', BAHAN.gading), di([-162, 86], 200, 1.1))
  );
}

function wadah(nama: NamaRaut, berisi: boolean): string {
  const corak = batang('M-120 92Q0 140 120 92', SENG, 15, 3) + gores('M-104 -70L-90 40', '#FFFFFF', 13, 0.55);
  const isi = berisi
    ? cair(bulat(0, -124, 116, 26), gores('M-70 -124q24 -12 50 0M20 -120q24 -12 50 -2', '#FFFFFF', 5))
    : '';
  return (
    batang('M-126 -116C-110 -270 130 -270 128 -116', SENG, 11, 4.5) +
    padat('M-132 -126H132L100 124Q0 168 -100 124Z', CAT, corak, 16) +
    padat(bulat(0, -128, 132, 36), [CAT[2], '#6E1618', '#4E1014']) +
    isi +
    batang(bulat(0, -128, 132, 36), SENG, 15, 4.5) +
    hiasan(bulat(122, -84, 12), BAHAN.emas) +
    raut(nama, { x: -8, y: -4, skala: 1.22, cermin: true }, BAHAN.ungu)
  );
}

const ember = (nama: NamaRaut, berisi = true) => anggotaBadan() + wadah(nama, berisi);

/** The gush over the lip of the tipped bucket, down to this height. */
function curahan(dasar: number): string {
  const arus = sulur([-84, -104, 22], [-150, -40, 44], [-226, 30, 40], [-262, dasar * 0.6, 32], [-270, dasar, 22]);
  const kilap = gores(
    `M-130 -66Q-230 -10 -262 ${dasar * 0.4}M-250 ${dasar * 0.55}L-266 ${dasar * 0.9}`,
    '#FFFFFF',
    8,
    0.9,
  );
  return cair(arus, kilap, 11) + tetes(15, di([-304, 10], 30)) + tetes(11, di([-250, -62], 60));
}

const menuang = (dasar: number) => taruh(ember('jahil'), MENUANG) + curahan(dasar);

function cipratan(): string {
  const lidah = (i: number) => {
    const [putar, panjang] = [26 * (i - 2.5), i % 3 === 1 ? 124 : 96];
    return sulur(
      [12 * (i - 2.5), -18, 18],
      [...dari({ putar }, [0, -panjang * 0.65]), 9],
      [...dari({ putar: putar * 1.15 }, [0, -panjang]), 13],
    );
  };
  const percik = ulang(3, (i) => tetes(8, di(dari({ putar: 58 * (i - 1) }, [0, -146]), 180 + 58 * (i - 1))));
  return cair(ulang(6, lidah) + bulat(0, -10, 76, 16), gores('M-44 -14q44 12 88 0', '#FFFFFF', 5), 5) + percik;
}

function genangan(): string {
  const tepi = luwes([
    [-122, -4],
    [-70, -22],
    [-20, -14],
    [40, -26],
    [126, -10],
    [96, 12],
    [50, 10],
    [10, 28],
    [-50, 14],
    [-96, 18],
  ]);
  return cair(tepi, gores('M-76 -4h44M-16 -2h14M20 8q30 2 56 -10', AIR[0], 5), 4) + kilau(62, -14, 14);
}

const mengguyur = () => menuang(290) + taruh(genangan() + cipratan(), di([-262, 330], 0, 1.1));

export const EMBER: Aksi = {
  bagian: [
    bagianKecil('ember', [-211, -253, 265, 259], SKALA, () => ember('jahil'), { bawah: [0, 150] }),
    bagianKecil('ember-miring', [-334, -268, 259, 367], SKALA, () => menuang(330), { mulut: dari(MENUANG, BIBIR) }),
    bagianKecil('ember-terbalik', [-280, -271, 232, 244], SKALA, () => taruh(ember('tawa', false), { putar: -160 }), {
      bawah: [0, 150],
    }),
    bagian('genangan', [-120, -30, 123, 33], genangan, { pusat: ASAL }),
    bagian('cipratan', [-138, -162, 138, 15], cipratan, { bawah: ASAL }),
    ...barisTetes('tetes'),
  ],
  ikon: ikon([-246, -252, 153, 168], () => taruh(wadah('jahil', true), { putar: -20 }) + tetes(30, di([-200, 40], 10))),
  pahlawan: pahlawan([-414, -261, 252, 366], mengguyur, { wajah: ASAL, lempar: dari(MENUANG, BIBIR) }, 0.42),
};

// The red dragon's poses, and the claws that hold the host.
import { bingkai } from '../../../../atlas/bingkai';
import { type Letak, taruh } from '../../../../lapis';
import { kartuWajah, pahlawan, pertebal, properti, type Sosok, samping, type Tokoh } from '../baris';
import { antara, arahKe, di, type Simpul, type Titik } from '../bentuk';
import { BOLA_API_KECIL, bolaApi } from '../properti/api';
import { bawa, menyatu, tumpuk } from './anggota';
import { jumbai, kepalaNaga, MULUT, tubuhNaga, tungkaiNaga } from './naga-bagian';

type Tungkai = readonly [pangkal: Titik, siku: Titik, cakar: Titik];

interface SikapNaga {
  /** The head is turned and sized so that the eye and the mouth come to these two points. */
  wajah: Titik;
  mulut: Titik;
  nganga: number;
  tulang: readonly Simpul[];
  /** The legs behind the body and those before it; the first of these is the one that strikes. */
  jauh: readonly Tungkai[];
  dekat: readonly Tungkai[];
  /** The size of a fireball between his jaws. */
  api?: number;
}

function letakKepala({ wajah, mulut }: SikapNaga): Letak {
  const skala = Math.hypot(mulut[0] - wajah[0], mulut[1] - wajah[1]) / Math.hypot(...MULUT);
  return di(wajah, arahKe(wajah, mulut) - arahKe([0, 0], MULUT), skala);
}

function tungkai([pangkal, siku, cakar]: Tungkai): string {
  const bulu = taruh(jumbai(76, 17), di(siku, arahKe(cakar, siku) + 34));
  // biome-ignore format: one line
  const kaki = tungkaiNaga([[...pangkal, 40], [...siku, 25]], di(cakar, arahKe(siku, cakar)), 'buka');
  return menyatu(bulu + kaki, antara(pangkal, siku, -0.24), 56);
}

function naga(sikap: SikapNaga): Sosok {
  const { wajah, mulut, tulang, jauh, dekat, api } = sikap;
  const gambar = () =>
    tumpuk(
      jauh.map(tungkai).join(''),
      tubuhNaga(tulang),
      dekat.map(tungkai).join(''),
      taruh(kepalaNaga(sikap.nganga), letakKepala(sikap)),
      api ? bawa((garis) => bolaApi(garis * 0.7), di(mulut, 0, api)) : '',
    );
  return { gambar, titik: { wajah, api: mulut, cakar: dekat[0][2], massa: [tulang[2][0], tulang[2][1]] } };
}

// biome-ignore format: a line for the head, the spine, and each side's legs
const MENYEMBUR = naga({
  wajah: [230, 170], mulut: [52, 285], nganga: 24, api: 2.5,
  tulang: [[270, 180, 56], [390, 236, 62], [392, 370, 68], [300, 500, 72], [340, 648, 70], [510, 672, 62], [620, 560, 52], [590, 410, 40], [620, 280, 27], [668, 190, 12]],
  jauh: [[[310, 440], [206, 462], [112, 432]], [[590, 560], [684, 590], [672, 672]]],
  dekat: [[[312, 540], [232, 626], [124, 596]]],
});

// biome-ignore format: as above
const MENYAMBAR = naga({
  wajah: [196, 420], mulut: [62, 536], nganga: 26,
  tulang: [[226, 420, 46], [330, 462, 52], [446, 470, 54], [516, 376, 52], [440, 270, 46], [290, 230, 40], [240, 140, 32], [330, 84, 24], [430, 116, 17], [506, 100, 9]],
  jauh: [[[430, 490], [450, 600], [400, 668]], [[510, 400], [560, 490], [544, 556]]],
  dekat: [[[374, 462], [336, 590], [236, 650]]],
});

// biome-ignore format: as above
const melingkar = (mulut: Titik, nganga: number, api?: number) => naga({
  wajah: [-70, -430], mulut, nganga, api,
  tulang: [[-40, -424, 46], [54, -376, 52], [44, -270, 56], [-26, -176, 58], [20, -72, 54], [150, -70, 46], [222, -170, 34], [206, -280, 22], [236, -360, 10]],
  jauh: [[[-10, -230], [-100, -240], [-160, -220]]],
  dekat: [[[-10, -160], [-86, -100], [-160, -110]]],
});

/** The diving dragon is drawn this much larger than its frame, whose pixels the game counts on for claws and mouth. */
const BESAR_TUKIK = 1.7;
const dariBingkai = (x: number, y: number): Titik => [x * BESAR_TUKIK, y * BESAR_TUKIK];

// biome-ignore format: as above
const MENUKIK = naga({
  wajah: [142, 460], mulut: dariBingkai(18, 318), nganga: 20,
  tulang: [[160, 444, 40], [236, 362, 48], [362, 398, 54], [486, 360, 50], [492, 250, 44], [420, 160, 36], [470, 84, 26], [570, 110, 17], [630, 96, 9]],
  jauh: [[[470, 370], [540, 440], [510, 510]]],
  dekat: [[[376, 384], [356, 510], dariBingkai(150, 330)]],
});

/** A claw on a stump of its leg, in canvas units. */
const cakarLepas = (bentuk: 'buka' | 'genggam', putar: number) =>
  taruh(pertebal(tungkaiNaga([[0, 60, 21]], {}, bentuk), 3), { putar, skala: 0.27 });

export const CAKAR_NAGA = [
  properti('cakar-naga-genggam', 0.25, [-20, -17, 18, 25], () => cakarLepas('genggam', 29), { genggam: [0, 0] }),
  properti('cakar-naga-buka', 0.25, [-27, -21, 25, 24], () => cakarLepas('buka', -120), { telapak: [0, 0] }),
];

export const NAGA: Tokoh = {
  utuh: {
    'pahlawan-turun4': pahlawan('turun4.naga-pahlawan', [755, 768], MENYEMBUR),
    'pahlawan-turun4-utuh': pahlawan('turun4.naga-pahlawan-utuh', [628, 768], MENYAMBAR),
  },
  aksi: [
    samping('turun4.naga-samping-A', [-260, -600, 320, 30], 0.5, melingkar([-236, -356], 8)),
    samping('turun4.naga-samping-B', [-310, -600, 320, 30], 0.5, melingkar([-240, -366], 28, 3)),
    bingkai({
      ...{ kunci: 'turun4.naga-tukik', kotak: [0, 0, 748, 656], skala: 1 / BESAR_TUKIK, pivot: [374, 328] },
      titik: MENUKIK.titik,
      gambar: () => pertebal(MENUKIK.gambar(), 4),
      ciri: { jenis: 'world' },
    }),
    { ...BOLA_API_KECIL, ciri: { ...BOLA_API_KECIL.ciri, jenis: 'prop' } },
  ],
  kartu: kartuWajah('turun4', () => kepalaNaga(16), [-6, 4], 0.36),
};

// The robot who brings the rocket.
import { taruh } from '../../../../lapis';
import { BAHAN, type Bahan, batang, bulat, gores, persegi, pulas, ulang } from '../../gaya';
import { kartuWajah, pahlawan, type Sosok, samping, type Tokoh } from '../baris';
import { antara, dari, di, irisan, sulur, type Titik } from '../bentuk';
import { NOSEL, PUTIH_LOGAM, roket, semburan } from '../properti/api';
import * as anggota from './anggota';
import { hiasan, KANAN, KIRI, padat, type Raut, type Sikap } from './anggota';

/**
 * Draws a robot with a screen for a face, ribbed hoses for joints and a rocket in his hands.
 * Shapes such as `bulat` and `sulur` give path data that can be joined with a plus, and helpers
 * such as `padat` and `pulas` turn it into painted markup. `robot` places the parts on a pose and
 * stacks them; the pose's expression decides both the face and whether boots and rocket burn. The
 * rocket and the flames come from the props, and `ROBOT` gathers the finished poses.
 */
const MERAH: Bahan = ['#FF8FA0', '#F5365C', '#B81C48'];
const LAYAR: Bahan = ['#4A3F86', '#2A2256', '#1A1438'];
const CAHAYA = '#5FEBFF';
const SKALA_ROKET = 3;

/**
 * Light on the screen is one path painted twice: a stroke 12 wide at a quarter strength for the
 * halo, then the solid shape over it.
 */
const menyala = (d: string) => gores(d, CAHAYA, 12, 0.25) + pulas(d, CAHAYA);

function wajah(raut: Raut): string {
  const kiri = 'M-58 -34L-12 -20Q-8 14 -32 14T-58 -34Z';
  // When not 'seru', the right eye becomes a curved line, a wink, while the left one stays open.
  // Both forms are path data, so `menyala` can light either.
  const kanan = raut === 'seru' ? 'M78 -34L34 -20Q30 14 54 14T78 -34Z' : sulur([34, -2, 5], [56, -14, 7], [78, -4, 5]);
  const mulut = raut === 'seru' ? 'M-18 26H42Q38 54 12 54T-18 26Z' : sulur([-14, 32, 4], [14, 42, 6], [42, 28, 4]);
  // Both glints are in one path. The right one gets radius 0 during the wink and so disappears
  // without a separate case.
  return (
    menyala(kiri) +
    menyala(kanan) +
    menyala(mulut) +
    pulas(bulat(-42, -14, 7) + bulat(62, -14, raut === 'seru' ? 7 : 0), '#FFFFFF')
  );
}

/**
 * `condong` moves the top sideways and leaves the foot at `x`. The ball covers the rod's upper end
 * and the ear block its lower one.
 */
function antena(x: number, condong: number): string {
  const kilap = pulas(bulat(x + condong - 5, -137, 5, 4), '#FFFFFF', 0.9);
  return (
    batang(`M${x} -30L${x + condong} -124`, BAHAN.besi, 8, 4) +
    padat(bulat(x + condong, -132, 16), MERAH, kilap, 5) +
    padat(persegi(x - 19, -42, 38, 88, 17), MERAH, '', 6)
  );
}

function kepala(raut: Raut): string {
  const pantulan = pulas('M-40 -70H4L-60 70H-104ZM18 -70H30L-34 70H-46Z', '#FFFFFF', 0.09);
  const baut = ulang(2, (i) => pulas(bulat(-92 + 188 * i, 68, 5), PUTIH_LOGAM[2]));
  // The antennas go first, so the head covers the inner part of each ear block. The screen is laid
  // on the finished head, and the face comes last because its halos have to shine over the
  // reflection.
  return (
    antena(-118, -16) +
    antena(116, 6) +
    padat(persegi(-44, -116, 96, 40, 16), BAHAN.emas, gores('M-18 -112v20M4 -112v20M26 -112v20', BAHAN.emas[2], 4), 5) +
    padat(
      'M-112 -44Q-110 -92 -56 -95Q2 -100 60 -95Q112 -92 114 -44Q119 2 114 46Q110 90 60 93Q2 98 -56 93Q-108 90 -112 46Q-117 2 -112 -44Z',
      PUTIH_LOGAM,
      baut,
      13,
    ) +
    padat(persegi(-80, -62, 178, 128, 44), LAYAR, pantulan, 5) +
    wajah(raut)
  );
}

function badan(): string {
  const dada = 'M-84 -66Q0 -92 84 -66Q100 10 56 62H-56Q-100 10 -84 -66Z';
  const corak =
    hiasan('M-100 22Q0 54 100 22V80H-100Z', BAHAN.naik) + gores('M-66 -34h22M-64 -20h20M-61 -6h17', PUTIH_LOGAM[2], 5);
  // Neck, waist and hips are painted before the chest plate, which overlaps the neck's lower end
  // and the waist's upper end. The emblem is a gold ring made of two discs, 35 and 25, with the
  // same glow as the face.
  return (
    padat(persegi(-34, -104, 68, 50, 14), BAHAN.besi, '', 5) +
    padat(persegi(-46, 44, 92, 44, 14), BAHAN.besi, gores('M-46 74H46', BAHAN.besi[2], 4), 5) +
    padat('M-60 84Q0 72 60 84Q56 126 0 134Q-56 126 -60 84Z', MERAH, '', 7) +
    padat(dada, PUTIH_LOGAM, corak, 13) +
    hiasan(bulat(14, -12, 35), BAHAN.emas) +
    hiasan(bulat(14, -12, 25), LAYAR, menyala('M14 -31L31 -9H21V5H7V-9H-3Z'))
  );
}

/** A ribbed hose from a socket to a joint. */
function selang(pangkal: Titik, ujung: Titik, r: number): string {
  // `irisan` cuts the tube into slices, and each slice's two opposite edge points become one short
  // line across it. The ribs thus follow the hose in whatever direction it runs.
  const rusuk = irisan(
    [
      [...pangkal, r],
      [...ujung, r],
    ],
    15,
  ).map(({ tepi }) => `M${tepi(1).join(' ')}L${tepi(-1).join(' ')}`);
  return padat(sulur([...pangkal, r], [...ujung, r]), BAHAN.besi, gores(rusuk.join(''), BAHAN.besi[2], 4), 5);
}

function lengan(sikap: Sikap, sisi: number): string {
  const [siku, tangan] = sikap.lengan[sisi];
  const bahu = anggota.sendi(sikap, [92, -42], sisi);
  // The hose covers just the upper arm. The shoulder ball hides its start and the forearm, which
  // begins at the elbow, its end. The hand is left out, since it has to come after the rocket.
  return (
    selang(bahu, siku, 19) +
    padat(bulat(...bahu, 35), MERAH, pulas(bulat(bahu[0] - 11, bahu[1] - 14, 10, 6), '#FFFFFF', 0.7)) +
    padat(sulur([...siku, 25], [...antara(siku, tangan, 0.55), 32]), PUTIH_LOGAM) +
    taruh(hiasan(persegi(-35, -11, 70, 22, 9), BAHAN.naik), anggota.diTungkai(sikap.lengan[sisi], 0.7))
  );
}

function kaki(sikap: Sikap, sisi: number, jet: boolean): string {
  const [lutut, tumit, putar] = sikap.kaki[sisi];
  // `semburan` blows to the left, so a turn of -90 makes it blow down out of the sole. The side
  // doubles as the flicker's moment, which gives the two boots different flames.
  const api = jet ? anggota.bawa((garis) => semburan(sisi, garis * 0.7), di([6, 34], -90, 2.7)) : '';
  const sol = hiasan(persegi(-44, 22, 114, 18, 8), BAHAN.besi);
  const sepatu =
    padat('M-40 -12Q0 -28 34 -12Q66 -4 68 26H-42Z', MERAH, gores('M30 -2q18 4 24 14', '#FFFFFF', 5, 0.7), 7) + sol;
  // Flame and boot are placed as one piece, so the jet follows the foot's turn. The flame comes
  // first and starts at y 34, behind the sole that spans 22 to 40.
  return (
    selang(anggota.sendi(sikap, [34, 104], sisi), lutut, 22) +
    padat(sulur([...lutut, 28], [...antara(lutut, tumit, 0.8), 36]), PUTIH_LOGAM) +
    hiasan(bulat(...lutut, 17), BAHAN.emas) +
    taruh(api + sepatu, di(tumit, putar))
  );
}

/** The rocket's middle is at `muatan`, turned by `arah`; in flight his boots and the rocket burn. */
function robot(sikap: Sikap, muatan: Titik, arah: number, lempar = muatan): Sosok {
  // The expression is also the switch for flight: a pose with 'seru' burns, so a standing pose
  // needs another one.
  const terbang = sikap.raut === 'seru';
  // One placement serves the rocket and the search for its nozzle, which keeps the flame attached
  // when `muatan` or `arah` changes. In `MELESAT` the nozzle lies 42 times 3, or 126 units, behind
  // the middle; with a turn of -91 that is about [686, 312], below [684, 186].
  const letakRoket = di(muatan, arah, SKALA_ROKET);
  // The rocket's flame lies behind everything. The right arm is painted before the body and the
  // left one after it, which sets the body at an angle. The rocket passes in front of the head,
  // and the hands come last so that they grip it.
  const gambar = () =>
    anggota.tumpuk(
      terbang ? anggota.bawa((garis) => semburan(2, garis * 0.7), di(dari(letakRoket, NOSEL), arah, 2.4)) : '',
      kaki(sikap, KIRI, terbang),
      kaki(sikap, KANAN, terbang),
      lengan(sikap, KANAN),
      taruh(badan(), anggota.letakBadan(sikap)),
      lengan(sikap, KIRI),
      taruh(kepala(sikap.raut), anggota.letakKepala(sikap)),
      anggota.bawa((garis) => roket(BAHAN.turun, garis), letakRoket),
      anggota.tanganDi(sikap.lengan[KIRI], KIRI, BAHAN.emas, 1.4),
      anggota.tanganDi(sikap.lengan[KANAN], KANAN, BAHAN.emas, 1.4),
    );
  // `lempar` falls back to the rocket's middle; `MELESAT` passes its own point, [699, 238],
  // instead.
  return { gambar, titik: anggota.titikSikap(sikap, lempar) };
}

// biome-ignore format: a line for the body, one for the arms, one for the legs
const MELESAT = robot({
  kepala: [[461, 284], 4], badan: [[396, 452], 26], raut: 'seru',
  lengan: [[[226, 356], [160, 268], 'kepal'], [[616, 400], [656, 262], 'kepal']],
  kaki: [[[232, 548], [158, 600], 50], [[400, 626], [310, 640], 64]],
}, [684, 186], -91, [699, 238]);

// biome-ignore format: as above
const SIAP = robot({
  kepala: [[0, -470], -5], badan: [[0, -286], 0], raut: 'ancang',
  lengan: [[[-176, -290], [-128, -206], 'kepal'], [[180, -270], [236, -356], 'kepal']],
  kaki: [[[-62, -124], [-72, -46], 0], [[64, -124], [72, -46], 0]],
}, [240, -440], -80);

// biome-ignore format: as above
const MELONTAR = robot({
  kepala: [[50, -500], 8], badan: [[0, -324], 20], raut: 'seru',
  lengan: [[[-164, -400], [-222, -322], 'kepal'], [[190, -330], [280, -384], 'buka']],
  kaki: [[[-130, -206], [-194, -160], 52], [[16, -158], [-58, -130], 60]],
}, [350, -560], -62);

/**
 * `SIAP` stands with its heels at y -46 and no fire, while `MELONTAR` is in the air with its heels
 * at -160 and -130. Its frame therefore reaches higher, to -692, and further left, to -366, which
 * leaves room for the boots' flames.
 */
export const ROBOT: Tokoh = {
  utuh: { 'pahlawan-naik4': pahlawan('naik4-roket-langit.pahlawan', [768, 768], MELESAT) },
  aksi: [
    samping('naik4-roket-langit.samping-A', [-220, -640, 330, 8], 0.48, SIAP),
    samping('naik4-roket-langit.samping-B', [-366, -692, 436, 8], 0.48, MELONTAR),
  ],
  kartu: kartuWajah('naik4', () => kepala('seru'), [-6, -16], 0.42),
};

// Puts Si Kuali's parts together in a pose. The body's radius is 45 pixels, shown at two thirds.
import { bingkai } from '../../../../atlas/bingkai';
import type { Bingkai } from '../../../../atlas/tipe';
import { badanRig, dekalRig, JARI_RIG, kakiRig, lenganRig, tutupRig } from '../../../../bentuk/rig-kuali';
import { wajahRig } from '../../../../bentuk/wajah-kuali';
import { type Letak, taruh } from '../../../../lapis';
import { BAHAN, bidang, bulat, GARIS, gores } from '../../gaya';
import type { Kotak } from '../baris';
import { antara, arahKe, dari, di, sulur, type Titik } from '../bentuk';
import { balon } from '../properti/balon';
import { POSE_KUALI, type PoseKuali } from './pose';
import { GARIS_KUALI, PANJANG_TABUH, SATUAN_KANVAS, tabuh } from './rig';

/**
 * Turns the poses of `POSE_KUALI` into atlas frames that face right or left. `semuaPose` hands
 * each pose to `barisPose`, which works out the points and the box at once and passes the drawing
 * on as a function. Drawing, box and points share the small placing helpers, so a change to one of
 * those moves all that hangs on it. The drawing is composed facing right and mirrored as a whole
 * at the end, while box and points are mirrored number by number.
 */
const BELAKANG = 0;
const DEPAN = 1;
const TINGGI_TALI = 150;
const KENOP = tutupRig(GARIS_KUALI).titik!.kenop as Titik;

const letakBadan = ({ badan, miring }: PoseKuali) => di(badan, miring);
const diBadan = (pose: PoseKuali, x: number, y: number) => dari(letakBadan(pose), [x, y]);
/**
 * The body's tilt does not touch the hands, only its middle is added: in `roket` the front hand is
 * [0 + 172, -150 + 92] = [172, -58], though the body leans 60 degrees.
 */
const tanganDi = (pose: PoseKuali, i: number) => dari(di(pose.badan), pose.lengan[i][1]);
const balonDi = (pose: PoseKuali, i: number) => dari(di(tanganDi(pose, i)), [0, -TINGGI_TALI]);

/**
 * The lid rises along the body's own axis, and its turn adds to the body's. `jalan` gives no
 * `tutup`, so its lid is turned 5 - 6 = -1 degrees.
 */
function letakTutup(pose: PoseKuali): Letak {
  const [naik, putar] = pose.tutup ?? [0, -6];
  return di(diBadan(pose, -2, -86 - naik), pose.miring + putar);
}

function lengan(pose: PoseKuali, i: number): string {
  const [siku, , telapak] = pose.lengan[i];
  // The shoulder tilts with the body but elbow and hand do not, so changing `miring` alone alters
  // the upper arm's length.
  const sendi = { bahu: diBadan(pose, i ? 98 : -98, 18), siku: dari(di(pose.badan), siku), tangan: tanganDi(pose, i) };
  return lenganRig({ ...sendi, telapak, cermin: i === BELAKANG }, GARIS_KUALI);
}

function kaki(pose: PoseKuali, i: number): string {
  const [lutut, telapak, putar] = pose.kaki[i];
  const [x, y] = diBadan(pose, i ? 31 : -33, 88);
  // `kakiRig` takes the hip as its origin. In `diam` the front hip is [31, -75], so the knee [34,
  // -40] becomes [3, 35].
  const dariPinggul = (titik: Titik) => dari({ x: -x, y: -y }, titik);
  return taruh(kakiRig(dariPinggul(lutut), dariPinggul(telapak), GARIS_KUALI, putar), { x, y });
}

function tabuhDiTangan(pose: PoseKuali, kepala: Titik): string {
  const putar = arahKe(tanganDi(pose, DEPAN), kepala);
  // The head must land exactly on `kepala`, so the grip is found by going back along the handle. A
  // pose should keep hand and head about `PANJANG_TABUH` apart: in `menang-angkat` they are 108.5
  // apart, which leaves the grip half a unit from the hand.
  return taruh(tabuh(), di(dari(di(kepala, putar), [0, PANJANG_TABUH]), putar));
}

function balonDiTangan(pose: PoseKuali, i: number): string {
  const [tangan, pusat] = [tanganDi(pose, i), balonDi(pose, i)];
  const rupa = balon(i ? 'emas' : 'toska', false);
  return gores(`M${tangan.join(' ')}L${pusat.join(' ')}`, GARIS, 6) + taruh(rupa, di(pusat, 0, SATUAN_KANVAS));
}

function kuah(): string {
  const percik = sulur([20, -92, 14], [58, -122, 11], [96, -120, 13]) + bulat(122, -98, 8) + bulat(70, -152, 7);
  return bidang(percik, BAHAN.emas, { garis: 5, bayang: 4 });
}

/** The badge bears a letter: in a pose that will be mirrored it is mirrored beforehand. */
function badan(pose: PoseKuali, keKiri: boolean): string {
  return (
    badanRig(GARIS_KUALI).gambar +
    taruh(dekalRig(GARIS_KUALI).gambar, { x: 4, y: 52, cermin: keKiri }) +
    taruh(wajahRig(pose.wajah, GARIS_KUALI).gambar, { x: 7, y: -40 })
  );
}

function gambarPose(pose: PoseKuali, keKiri: boolean): string {
  // Undermost first: the body hides the roots of the back limbs and the foot of the splash, and
  // the front hand closes over the mallet.
  const lapisan = [
    pose.balon ? balonDiTangan(pose, BELAKANG) + balonDiTangan(pose, DEPAN) : '',
    lengan(pose, BELAKANG),
    kaki(pose, BELAKANG),
    taruh((pose.tumpah ? kuah() : '') + badan(pose, keKiri), letakBadan(pose)),
    kaki(pose, DEPAN),
    taruh(tutupRig(GARIS_KUALI).gambar, letakTutup(pose)),
    pose.tabuh ? tabuhDiTangan(pose, pose.tabuh) : '',
    lengan(pose, DEPAN),
  ];
  return taruh(lapisan.join(''), { cermin: keKiri });
}

/** The box round all that sticks out: each part counts as a circle. */
function kotakPose(pose: PoseKuali, arah: number): Kotak {
  const kenop = dari(letakTutup(pose), KENOP);
  // Absent props fall back on the knob with a radius no larger than its own 18, so they cannot
  // widen the box.
  const bagian: (readonly [Titik, number])[] = [
    [pose.badan, 116],
    [kenop, 18],
    ...[BELAKANG, DEPAN].flatMap((i): [Titik, number][] => [
      [diBadan(pose, i ? 112 : -112, -44), 30],
      [tanganDi(pose, i), 46],
      [dari(di(pose.badan, 0, 0.85), pose.lengan[i][0]), 16],
      [antara(pose.kaki[i][1], pose.kaki[i][0], 0.15), 42],
      [dari(letakTutup(pose), [i ? 66 : -70, -6]), 24],
      [pose.balon ? balonDi(pose, i) : kenop, pose.balon ? 84 : 0],
    ]),
    [pose.tumpah ? diBadan(pose, 70, -152) : kenop, 16],
    [pose.tabuh ?? kenop, pose.tabuh ? 42 : 0],
  ];
  // For `sisi` -1 this yields the least of coordinate minus radius, for 1 the greatest of
  // coordinate plus radius. In `diam` the back hand at x -130 with radius 46 reaches -176. Only x
  // is multiplied by `arah`.
  const tepi = (sumbu: number, sisi: number) =>
    sisi * Math.max(...bagian.map(([titik, r]) => sisi * titik[sumbu] * (sumbu ? 1 : arah) + r));
  return [tepi(0, -1), tepi(1, -1), tepi(0, 1), tepi(1, 1)];
}

/**
 * The key does not tell the facing, so both versions of a pose bear the same one.
 */
function barisPose(kunci: string, pose: PoseKuali, arah: number): Bingkai {
  const hadap = ([x, y]: Titik): Titik => [x * arah, y];
  const titik = {
    kenop: hadap(dari(letakTutup(pose), KENOP)),
    kaki: pose.kaki.map(([, telapak]) => hadap(telapak)),
    tangan: [BELAKANG, DEPAN].map((i) => hadap(tanganDi(pose, i))),
    badan: [...hadap(pose.badan), JARI_RIG],
    dada: hadap(pose.badan),
    perut: hadap(diBadan(pose, 4, 52)),
    pinggang: hadap(diBadan(pose, 0, 60)),
    punggung: hadap(diBadan(pose, -86, -6)),
    label: hadap(dari(di(pose.badan), [0, -2.4 * JARI_RIG])),
    ...(pose.tabuh && { kepala_tabuh: hadap(pose.tabuh) }),
  };
  return bingkai({
    ...{ kunci, titik, kotak: kotakPose(pose, arah), skala: 45 / JARI_RIG, luar: ['label', 'pivot'] },
    gambar: () => gambarPose(pose, arah < 0),
    ciri: { hadap: arah < 0 ? 'kiri' : 'kanan', rBadan: 45, miring: pose.miring * arah },
  });
}

/** Every pose, facing right (1) or left (-1). */
export const semuaPose = (arah: 1 | -1) =>
  Object.entries(POSE_KUALI).map(([kunci, pose]) => barisPose(kunci, pose, arah));

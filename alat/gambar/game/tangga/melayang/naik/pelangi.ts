// The pastel rainbow. The host runs on its upper edge, where all its points lie.
import { taruh } from '../../../../lapis';
import { BAHAN, type Bahan, bidang, GARIS, gores, pulas, segi, ulang } from '../../gaya';
import { dari, di, type Titik } from '../../tokoh/bentuk';
import { coret, GARIS_TOKOH, padat, tangan } from '../../tokoh/pahlawan/anggota';
import { type Aksi, ASAL, bagian, ikon, pahlawan } from '../baris';
import { raut } from '../raut';
import { AWAN, mega } from '../unsur';

/**
 * The bands run from the upper edge downwards, each as light, base and dark tone. Sun rays and one
 * of the glints borrow entries by index, so a new order recolours them too.
 */
const PITA: readonly Bahan[] = [
  ['#FFC2CC', '#FF8A9E', '#E86A86'],
  ['#FFDDB0', '#FFB46E', '#EE9450'],
  ['#FFF8C4', '#FFE670', '#EEC84E'],
  ['#D2F8C4', '#96E690', '#68C67A'],
  ['#C6F0FF', '#7CCEFA', '#58A8E6'],
  ['#E4D2FF', '#BC9CF6', '#9674DA'],
];
const TEBAL = 120;
/** Degrees at which the bridge's arch leaves the stones. */
const SUDUT_UJUNG = 24;
/**
 * For Math.sin and Math.cos, which take radians; the turns given to dari stay in degrees.
 */
const DERAJAT = Math.PI / 180;

/** The six bands along a line, which is given for each depth below the upper edge. Their ends are cut square. */
function pita(garis: (dalam: number) => Titik[], tebal = TEBAL): string {
  // The lower edge is walked backwards, so that the outline closes without crossing itself.
  // Reversing in place does no harm, as both line functions build a new array on each call.
  const jalur = (atas: number, bawah: number) => segi([...garis(atas), ...garis(bawah).reverse()]);
  const lebar = tebal / PITA.length;
  // Each tone is filled down to the full depth and the next one painted over it, which leaves no
  // seams. With bands of 20, the second starts light at 20, base at 25 and dark at 36.4; the third
  // then covers everything from 40.
  const warna = ([terang, dasar, gelap]: Bahan, i: number) =>
    pulas(jalur(i * lebar, tebal), terang) +
    pulas(jalur((i + 0.25) * lebar, tebal), dasar) +
    pulas(jalur((i + 0.82) * lebar, tebal), gelap);
  // The dark shape is larger only above and below, not at the ends, so pieces laid end to end show
  // no line at the joint.
  return pulas(jalur(-GARIS_TOKOH, tebal + GARIS_TOKOH), GARIS) + PITA.map(warna).join('');
}

/** An arch with its crown on the origin, that reaches so many degrees to either side. */
const busur = (jari: number, sudut: number, tebal = TEBAL) =>
  pita(
    (dalam) => Array.from({ length: 49 }, (_, i) => dari({ y: jari, putar: sudut * (i / 24 - 1) }, [0, dalam - jari])),
    tebal,
  );

const lurus = (kiri: number, kanan: number) =>
  pita((dalam) => [
    [kiri, dalam],
    [kanan, dalam],
  ]);

function jembatan(bentang: number) {
  // Half the span is the radius times the sine of the end angle. A span of 760 gives 380 / 0.4067,
  // about 934.
  const jari = bentang / 2 / Math.sin(SUDUT_UJUNG * DERAJAT);
  // How far the ends lie below the crown: about 81 for a span of 760 and 119 for 1120. The joints
  // use it, so they sit on the upper edge where the arch stops.
  const kaki = jari * (1 - Math.cos(SUDUT_UJUNG * DERAJAT));
  const titik = { puncak: ASAL, sambungKiri: [-bentang / 2, kaki], sambungKanan: [bentang / 2, kaki] };
  // The order matches the arguments of bagian after the box; `as const` keeps it a tuple, which
  // the spread in PELANGI needs.
  return [() => busur(jari, SUDUT_UJUNG), titik, { sudutUjung: SUDUT_UJUNG }] as const;
}

/** The end of the bridge on the right: its bands run on into a cloud. */
const ujung = () => lurus(-3, 24) + mega(56, 66, 310) + raut('tawa', { x: 60, y: 60, skala: 0.7 });

/**
 * From the top point, each quarter curves in towards the middle and out to the next point. For r =
 * 44 the curve is pulled to 6.16 from both axes, which gives the thin waist.
 */
function bintang(r: number, bahan: Bahan): string {
  const pinggang = r * 0.14;
  const sisi = ulang(
    4,
    (i) => `Q${dari({ putar: 90 * i }, [pinggang, -pinggang]).join(' ')} ${dari({ putar: 90 * i }, [r, 0]).join(' ')}`,
  );
  return bidang(`M0 ${-r}${sisi}Z`, bahan, { garis: 3.5, bayang: 3 });
}

/**
 * The rays stand 30 degrees apart and start at 96, inside the disc's radius of 108, so the disc
 * drawn later hides their feet.
 */
function surya(): string {
  const sinar = ulang(12, (i) =>
    taruh(padat('M-26 -96Q-14 -136 0 -154Q14 -136 26 -96Z', PITA[1], '', 5), { putar: 30 * i }),
  );
  return (
    sinar +
    padat(
      'M-108 0a108 108 0 1 1 216 0a108 108 0 1 1 -216 0Z',
      BAHAN.emas,
      gores('M-76 -44q16 -36 50 -44', '#FFFFFF', 9, 0.8),
      12,
    )
  );
}

/**
 * The origin is the open hand, with the arm running down and inwards. The 21 wide stroke over the
 * 30 wide one leaves a rim of 4.5 on either side.
 */
const lambai = (x: number, putar: number) =>
  taruh(coret('M0 0Q0 70 -44 110', 30) + gores('M0 0Q0 70 -44 110', BAHAN.emas[1], 21) + tangan('buka', BAHAN.emas), {
    x,
    y: -124,
    putar,
    cermin: x < 0,
    skala: 1.15,
  });

/**
 * At 92 degrees the ends reach just past the half circle, near y = 259, and the two clouds cover
 * the cut edges.
 */
const lengkungan = () => busur(250, 92, 126) + mega(-190, 260, 260) + mega(190, 260, 260);

const pelangiDanSurya = () =>
  lambai(-186, -28) +
  lambai(186, 28) +
  taruh(surya() + raut('riang', { skala: 1.1, y: -8 }), { y: -84 }) +
  lengkungan() +
  raut('tawa', { x: -190, y: 252, skala: 0.7 }) +
  raut('riang', { x: 186, y: 256, skala: 0.66 }, BAHAN.naik) +
  taruh(bintang(34, AWAN), di([-130, 90], 12)) +
  taruh(bintang(26, BAHAN.emas), di([176, 120], -10));

/**
 * The tile's width of 112 appears both in its drawing and in its right joint; change them
 * together, or copies in a row will gap or overlap. The first piece is the last one mirrored,
 * which leaves the joint on the origin in place.
 */
export const PELANGI: Aksi = {
  bagian: [
    bagian('pelangi-busur-pendek', [-387, -9, 387, 198], ...jembatan(760)),
    bagian('pelangi-busur', [-567, -9, 567, 237], ...jembatan(1120)),
    bagian('pelangi-awal', [-219, -30, 108, 150], () => taruh(ujung(), { cermin: true }), { sambung: ASAL }),
    bagian('pelangi-akhir', [-108, -30, 219, 150], ujung, { sambung: ASAL }),
    bagian('pelangi-ubin', [-3, -9, 117, 129], () => lurus(0, 112), { sambungKiri: ASAL, sambungKanan: [112, 0] }),
    ...[BAHAN.emas, AWAN, PITA[0]].map((bahan, i) =>
      bagian(`kilau-${i + 1}`, [-50, -50, 50, 50], () => bintang(44, bahan)),
    ),
  ],
  ikon: ikon([-347, -26, 347, 350], lengkungan),
  pahlawan: pahlawan([-330, -246, 330, 333], pelangiDanSurya, { wajah: [0, -84], lempar: [200, -120] }),
};

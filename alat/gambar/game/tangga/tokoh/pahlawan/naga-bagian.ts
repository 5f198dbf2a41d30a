// The red dragon's head, claws and body.
import { type Letak, taruh } from '../../../../lapis';
import { pilin } from '../../dunia/ragam';
import { BAHAN, type Bahan, batang, bulat, gores, pulas, segi, ulang } from '../../gaya';
import { antara, dari, di, irisan, jalurPita, type Simpul, sulur, type Titik } from '../bentuk';
import { hiasan, LIDAH, mata, padat, RONGGA } from './anggota';

/**
 * Builds the parts from which a dragon pose is assembled: a head whose jaw swings, a leg ending in
 * a claw, and a tapering body. The head is drawn round its eye and left for the caller to place,
 * whereas legs and body are drawn directly along the caller's knots. Those knots are cut into
 * slices that carry a radius, a direction and points across the width, and the scales, crest and
 * belly plates are set on them. Parts return strings whose order decides what covers what.
 */
const SISIK: Bahan = ['#FF8A6A', '#E8322A', '#A3161F'];
const SURAI: Bahan = ['#FFE58A', '#FFA51F', '#E2611A'];
const PERUT: Bahan = ['#FFF6CC', '#FFD873', '#E09A32'];
/**
 * The point about which the jaw turns, in head coordinates. It is also a corner of the mouth
 * cavity.
 */
const ENGSEL: Titik = [34, 44];
/** Between the jaws, in the head's own coordinates. */
export const MULUT: Titik = [-165, 80];

/**
 * The tip lies at y + `panjang`, so a negative length makes a tooth that points up: y = 58 with
 * -28 ends at 30.
 */
const taring = (x: number, y: number, panjang: number) =>
  hiasan(
    `M${x - 9} ${y}Q${x - 7} ${y + panjang * 0.7} ${x + 1} ${y + panjang}Q${x + 8} ${y + panjang * 0.5} ${x + 9} ${y}Z`,
    BAHAN.gading,
  );

/** A lock like a flame that grows up from the origin. */
export const jumbai = (panjang: number, r: number) =>
  padat(
    sulur([0, 0, r], [-r * 0.4, -panjang * 0.4, r * 0.95], [r * 0.3, -panjang * 0.75, r * 0.45], [0, -panjang, 1]),
    SURAI,
    '',
    6,
  );

/**
 * Long and short locks alternate, turned from 158 degrees at i = 0 down to 33 at i = 5, a fan
 * round the back of a head that faces left.
 */
const surai = () => ulang(6, (i) => taruh(jumbai(i % 2 ? 112 : 132, 27), { x: 34, y: 6, putar: 158 - 25 * i }));

function tanduk(x: number, y: number, putar: number): string {
  const dahan =
    sulur([0, 0, 14], [24, -36, 12], [66, -58, 9], [108, -62, 2]) + sulur([28, -38, 9], [32, -64, 6], [46, -84, 2]);
  return taruh(padat(dahan, BAHAN.gading, gores('M0 -22l20 12M12 -36l16 14', BAHAN.gading[2], 3), 5), { x, y, putar });
}

/**
 * The jawbone is painted last and covers the roots of beard and teeth.
 */
function rahang(): string {
  const tulang = 'M56 20C64 68 30 92 -20 90C-60 90 -108 92 -130 78C-144 68 -140 52 -124 52C-80 58 -30 52 0 30Z';
  const janggut = ulang(3, (i) => taruh(jumbai(58 - 6 * i, 14), { x: -96 + 34 * i, y: 78, putar: 160 - 10 * i }));
  const gigi = taring(-118, 58, -28) + taring(-88, 60, -18) + taring(-60, 58, -16);
  return janggut + gigi + padat(tulang, SISIK, pulas(bulat(-40, 100, 110, 22), PERUT[1]), 7);
}

/** Facing left, the origin at the eye; `nganga` is how many degrees the jaw has dropped. */
export function kepalaNaga(nganga: number): string {
  // Turns the jaw about ENGSEL instead of the origin. The inner `dari` finds where the origin
  // lands after that turn, and the outer `di` places the jaw there at the same angle, so the hinge
  // itself stays still. At 20 degrees the point [-112, 62] comes to about [-97, 111].
  const letakRahang = di(dari(di(ENGSEL, -nganga), [-ENGSEL[0], -ENGSEL[1]]), -nganga);
  // Some corners are fixed to the skull and two are carried by the jaw's placement, so the dark
  // cavity stretches as the mouth opens.
  const rongga = segi([
    [-128, 24],
    [30, 20],
    ENGSEL,
    dari(letakRahang, [-20, 64]),
    dari(letakRahang, [-112, 62]),
    [-96, 56],
  ]);
  const lidah = hiasan(sulur([-6, 52, 12], [-52, 50, 11], [-88, 40, 8], [-116, 44, 2]), ['#FFB0B8', LIDAH, '#C93A58']);
  const tengkorak =
    'M78 10C84 -44 44 -78 -4 -74C-34 -72 -52 -54 -66 -36C-84 -28 -102 -30 -114 -40C-136 -56 -168 -42 -170 -12C-172 14 -160 32 -136 34C-96 40 -50 32 -18 40C4 46 14 56 30 58C58 58 76 40 78 10Z';
  const kerut =
    gores('M-72 -28q8 12 2 22M-90 -26q7 10 2 18', SISIK[2], 4) +
    gores(pilin(44, 20, 22), SISIK[2], 4) +
    gores('M-156 -28q8 -12 22 -10', '#FFFFFF', 6, 0.6) +
    batang('M-168 14Q-158 32 -136 32C-96 38 -50 30 -18 38Q4 44 14 52', PERUT, 9, 0);
  const alis = sulur([-48, -26, 5], [-14, -46, 12], [24, -60, 10], [58, -86, 1]);
  const sungut = sulur([-116, 6, 5], [-78, 12, 5], [-40, 44, 4.4], [-6, 104, 4], [40, 128, 3], [66, 112, 1]);
  // The skull covers the roots of the upper teeth, and the horns go one before it and one after,
  // so that one stands behind the head. The tongue shares the jaw's placement and drops with it.
  return (
    surai() +
    tanduk(-18, -55, 12) +
    pulas(rongga, RONGGA) +
    taruh(lidah + rahang(), letakRahang) +
    taring(-138, 28, 40) +
    ulang(3, (i) => taring(-104 + 28 * i, 32, 22 - 2 * i)) +
    padat(tengkorak, SISIK, kerut, 10) +
    tanduk(34, -50, 26) +
    mata([-8, -18], [27, 23], {
      iris: SURAI,
      lirik: [-0.3, 0.1],
      besar: 0.62,
      kelopak: [-0.1, -1.05],
      putih: '#FFFBE0',
    }) +
    hiasan(alis, SURAI) +
    taruh(pulas(bulat(0, 0, 12, 7), RONGGA), { x: -140, y: -14, putar: 34 }) +
    hiasan(sungut, BAHAN.emas)
  );
}

/** Knuckle, fingertip and the talon's point of each finger, round the palm and pointing up. */
// biome-ignore format: a finger a line
const JARI: Record<'buka' | 'genggam', readonly (readonly [Titik, Titik, Titik])[]> = {
  buka: [
    [[-34, 12], [-52, -8], [-46, -48]],
    [[-16, -18], [-22, -44], [-2, -80]],
    [[14, -18], [24, -42], [50, -70]],
    [[34, 14], [54, 2], [72, -30]],
  ],
  genggam: [
    [[-32, 8], [-34, -14], [-6, -44]],
    [[0, 0], [0, -16], [3, -50]],
    [[32, 8], [34, -14], [10, -42]],
  ],
};

/** A leg along these knots, ending in a claw whose palm is placed so. */
export function tungkaiNaga(tulang: readonly Simpul[], letak: Letak, bentuk: keyof typeof JARI): string {
  // Carries a point from claw coordinates to those of the leg. The radius passes through
  // unchanged, so `letak` moves the knots without thickening them.
  const simpul = (titik: Titik, r: number): Simpul => [...dari(letak, titik), r];
  const jari = JARI[bentuk].map(([buku, ujung]) => sulur(simpul([0, 16], 20), simpul(buku, 14), simpul(ujung, 12)));
  const kuku = JARI[bentuk].map(([buku, ujung, runcing]) => {
    // A factor above 1 runs past the fingertip, which bows the talon outwards. For the first open
    // finger 1.7 gives [-64.6, -22], and going 0.3 of the way to the point gives about [-59,
    // -29.8].
    const lengkung = antara(antara(buku, ujung, 1.7), runcing, 0.3);
    return hiasan(
      sulur(simpul(antara(buku, ujung, 1.15), 10), simpul(lengkung, 7.5), simpul(runcing, 0.6)),
      BAHAN.gading,
    );
  });
  const ruas = [...tulang, simpul([0, 24], 20)];
  // Takes four slices near the wrist and leaves out the last one, which lies in the palm. A short
  // leg with fewer slices just gets fewer creases.
  const gelang = irisan(ruas, 15)
    .slice(-5, -1)
    .map(({ arah, tepi }) => taruh(gores('M-14 3Q0 -8 14 3', SISIK[2], 3.4, 0.7), di(tepi(0), arah)));
  return kuku.join('') + padat(sulur(...ruas) + jari.join(''), SISIK, gelang.join(''), 8);
}

/** The serpent's body from the neck to the tail. Its belly is on the right hand of that way, its crest on the left. */
export function tubuhNaga(tulang: readonly Simpul[]): string {
  const ruas = irisan(tulang, 6);
  const tiap = (jarak: number) => ruas.filter((_, i) => i % jarak === 0);
  // The spikes shrink with the body: a radius of 50 gives a length of 61 and a root of 20.
  const sirip = tiap(8).map(({ r, arah, tepi }) =>
    taruh(jumbai(30 + r * 0.62, 8 + r * 0.24), di(tepi(0.8), arah - 62)),
  );
  const lempeng = tiap(4).map(({ tepi }) => `M${tepi(-0.34).join(' ')}L${tepi(-1).join(' ')}`);
  // Rows alternate between one scale at 0.32 and two at 0.02 and 0.62, on either side of it, which
  // staggers them like tiles.
  const sisik = tiap(4).flatMap(({ r, arah, tepi }, i) =>
    (i % 2 ? [0.02, 0.62] : [0.32]).map((sisi) =>
      taruh(gores('M-13 4Q0 -16 13 4', SISIK[2], 3.4, 0.7), di(tepi(sisi), arah, r / 52)),
    ),
  );
  // The belly runs to -1.1, a little past the body's edge at -1, so no strip of red is left along
  // it.
  const perut = hiasan(jalurPita(ruas, -0.34, -1.1), PERUT, gores(lempeng.join(''), PERUT[2], 3.6));
  // Needs at least one slice, as destructuring a missing entry throws.
  const { tepi, arah } = ruas[ruas.length - 1];
  // The middle plume has angle 0, which selects the longer 100, and it comes last to lie over the
  // side ones.
  const ekor = [-38, 38, 0].map((kipas) => taruh(jumbai(kipas ? 72 : 100, 19), di(tepi(0), arah + kipas)));
  return ekor.join('') + sirip.join('') + padat(sulur(...tulang), SISIK, sisik.join('') + perut, 13);
}

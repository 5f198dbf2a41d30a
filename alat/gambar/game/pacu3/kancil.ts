// Si Kancil, the dancing mouse-deer: one jointed figure, in pixels from between her feet. She faces right.
import type { Titik } from '../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, diDalam, gores, kilau, pulas, ulang } from '../../kuas';
import { taruh } from '../../lapis';
import { BAHAN, buatKuas, kutub, sapuan, tabung, WARNA_GARIS } from '../lomba/gaya';
import { daun, pucukRebung, SONGKET, tenunEmas } from './ukiran';

const { padat, batang, keping } = buatKuas(3.2);
const bidang = (d: string | string[], bahan: Bahan, corak?: string) => padat(d, bahan, { bulat: 5, corak });

const BULU: Bahan = ['#F5B878', '#D2884A', '#9A5528'];
const KUKU: Bahan = ['#8A624A', '#4E3020', '#2A1810'];
const BAJU: Bahan = ['#FFFFFF', '#FFF3DA', '#DDBF9A'];
const PERUT = '#FBE8C6';
/**
 * Pixels along her skeleton: hip height above the ground, hip to neck, neck to the middle of the
 * skull, then one segment of an arm and of a leg. `tungkai` takes 4 off its leg segments.
 */
const UKURAN = { pinggul: 62, punggung: 48, leher: 30, lengan: 29, tungkai: 32 };

export interface SikapKancil {
  /** Her hip, from where it is when she stands; the lean of back and head in degrees towards the front. */
  pinggul?: Titik;
  condong?: number;
  /**
   * Measured from upright, not from the back, so the two leans don't add up: with `condong` 42 and
   * `tunduk` 28 the head leans 28.
   */
  tunduk?: number;
  /** Upper arm and forearm, in degrees from hanging down towards the front. */
  depan: readonly [number, number];
  /**
   * Same convention as `depan`, so an arm stretched out behind her has negative angles; -95 points
   * back and just above level.
   */
  belakang: readonly [number, number];
  /**
   * Soles, measured from the origin on the ground and not from the hip. Moving `pinggul` therefore
   * leaves the feet planted, and a negative y lifts a foot.
   */
  kaki: readonly [depan: Titik, belakang: Titik];
  wajah: keyof typeof WAJAH | 'membelakangi';
  /** How far a spin or a leap flares her skirt. */
  kembang?: number;
  tanpaTanjak?: boolean;
  jempol?: boolean;
  /** The front arm lies over her face. */
  menutupi?: boolean;
}

// ---------------------------------------------------------------- head

const MATA = [-3, 23];
/**
 * `pupil` shrinks the iris and its highlights but not the white, which is what makes the startled
 * stare at 0.5. The sign of `x` picks the brow, so the rear eye needs a negative x and the front
 * one a positive x.
 */
const mataBuka = (x: number, pupil = 1) =>
  keping(bulat(x, -3, 7.4, 9.4), '#fff') +
  pulas(bulat(x + 1.4, -2.6, 5.4 * pupil, 7.2 * pupil), '#3A1A0E') +
  pulas(bulat(x - 0.4, -2.6 - 3 * pupil, 2.4 * pupil) + bulat(x + 3.4, 0.6, 1.1 * pupil), '#fff') +
  gores(x < 0 ? `M${x - 6} -9l-5 -3` : `M${x + 6} -9l4 -3`, WARNA_GARIS, 2.4);
const mataTawa = (x: number) => gores(`M${x - 7} 0q7 -12 14 0`, WARNA_GARIS, 3.6);
/**
 * The arrow round `satu` matters: handed straight to `map`, `mataBuka` would take the index as
 * `pupil`, and the first eye would get an iris of size 0.
 */
const keduaMata = (satu: (x: number) => string) => MATA.map((x) => satu(x)).join('');
/**
 * The tongue has one fixed place for every mouth. In the small round one it reaches y 34 while the
 * mouth ends at 29.6, hence the mouth's own path goes to `diDalam` with it.
 */
const mulut = (d: string) => keping(d, '#7A1024') + diDalam(d, pulas(bulat(17, 29, 7, 5), '#FF6F7D'));
const TAWA = 'M7 16Q18 21 29 17Q27 29 17 28Q9 26 7 16Z';
const garis = (d: string) => gores(d, WARNA_GARIS, 2.8);

/**
 * Drawn round the middle of the skull. The keys also form the type of `wajah`, so a face added
 * here can be used in a pose at once.
 */
const WAJAH = {
  senyum: () => keduaMata(mataBuka) + garis('M8 16Q18 25 30 18'),
  riang: () => keduaMata(mataBuka) + mulut(TAWA),
  tawa: () => keduaMata(mataTawa) + mulut(TAWA),
  kedip: () => mataBuka(MATA[0]) + mataTawa(MATA[1]) + mulut(TAWA),
  tekad: () =>
    keduaMata(mataBuka) +
    gores('M-12 -16l16 6M31 -16l-13 6', WARNA_GARIS, 4) +
    keping('M8 17Q18 20 29 18Q26 26 17 25T8 17Z', '#fff'),
  kaget: () => keduaMata((x) => mataBuka(x, 0.5)) + mulut(bulat(18, 23, 6, 6.6)),
  ngeri: () => gores('M-10 -9l12 6l-12 6M30 -9l-11 6l11 6', WARNA_GARIS, 3.4) + garis('M8 21q3 -4 6 0t6 0t6 0'),
};

/** Her folded headdress, round the middle of its band. */
export const tanjak = () =>
  bidang('M-22 0C-24 -14 -18 -26 -20 -39C0 -35 19 -22 23 -2Z', BAHAN.toska, tenunEmas(44, 10)) +
  bidang(
    'M-25 6L-26 -6Q0 -8 19 -21Q27 -9 26 4Q0 -2 -25 6Z',
    BAHAN.toska,
    gores('M-25 -1Q2 -5 22 -14', BAHAN.toska[0], 2),
  ) +
  batang('M-24 5Q0 -3 25 3', BAHAN.emas, 5, 0.6) +
  keping(bulat(10, -2, 4.2), BAHAN.merah[1]) +
  kilau(9, -3, 2.8);
/**
 * The band sits 24 above the middle of the skull. The `tanjak` joint in `sendiKancil` is set
 * separately, at 34, so a change here has to be matched there.
 */
const LETAK_TANJAK = { x: 1, y: -24, putar: -5 };

function telinga(x: number, putar: number, berlubang: boolean): string {
  const lubang = berlubang ? taruh(pulas(daun(28, 10), '#FFB5A6'), { x: 7 }) : '';
  return taruh(bidang(daun(40, 18), BULU, lubang), { x, y: -13, putar });
}

/** Round the middle of her skull. */
export function kepalaKancil({ wajah, tanpaTanjak }: Pick<SikapKancil, 'wajah' | 'tanpaTanjak'>): string {
  const takut = wajah === 'ngeri';
  const tampak = wajah !== 'membelakangi';
  // The ears turn about their roots. At -148 the rear one points up and back; fright turns it to
  // -190, just below level, and lowers the front one from -46 to -24.
  const kuping = telinga(-22, takut ? -190 : -148, tampak) + telinga(20, takut ? -24 : -46, tampak);
  const tutup = tanpaTanjak ? bidang('M-8 -27L-7 -39L1 -32L8 -40L10 -27Z', BULU) : taruh(tanjak(), LETAK_TANJAK);
  // The back view must leave before the lookup in `WAJAH`, which has no entry for 'membelakangi'.
  if (!tampak)
    return kuping + bidang(bulat(0, 0, 34, 30), BULU, sapuan([0, -26], [0, 2], [0, 30], 12, BULU[2], 0.6)) + tutup;
  const bentuk = 'M-33 2C-35 -36 30 -40 34 -6Q36 1 43 5C50 12 42 24 28 28C4 35 -31 30 -33 2Z';
  const corak =
    pulas('M-26 30Q-14 12 4 11Q20 12 30 4L52 8V36Z', PERUT) +
    sapuan([10, -28], [13, -6], [36, 7], 7, BULU[2], 0.55) +
    pulas(bulat(-14, 11, 7, 4.4), '#FF6F6F', 0.55) +
    pulas(bulat(-24, -6, 2.2) + bulat(-19, -13, 1.8) + bulat(-27, 2, 1.6), PERUT);
  const hidung =
    keping('M35 4Q43 0 47 6Q45 13 40 12Q35 10 35 4Z', KUKU[2]) + pulas(bulat(40, 5, 2.2, 1.3), '#fff', 0.8);
  // Later parts cover earlier ones: the ears go behind the skull, and the headdress or tuft goes
  // over the brow.
  return kuping + bidang(bentuk, BULU, corak) + hidung + WAJAH[wajah]() + tutup;
}

// ---------------------------------------------------------------- body

/** Where a pose puts her joints. */
export function sendiKancil(sikap: SikapKancil) {
  const { pinggul: [dx, dy] = [0, 0], condong = 0, tunduk = 0 } = sikap;
  // y grows downwards, so a positive `dy` is a crouch: 26 puts the hip at -36 instead of -62.
  const pinggul: Titik = [dx, dy - UKURAN.pinggul];
  const leher = kutub(condong - 90, UKURAN.punggung, pinggul);
  const kepala = kutub(tunduk - 90, UKURAN.leher, leher);
  // `sisi` sets the shoulder 13 to the front or back of the spine, square to the lean and 9 short
  // of the neck. Both arm angles are absolute: [85, 145] sends the upper arm forward, 5 degrees
  // below level, and the forearm 55 degrees above it.
  const lengan = (sisi: number, [atas, bawah]: SikapKancil['depan']) => {
    const bahu = kutub(condong, 13 * sisi, kutub(condong - 90, UKURAN.punggung - 9, pinggul));
    const siku = kutub(90 - atas, UKURAN.lengan, bahu);
    return { bahu, siku, tangan: kutub(90 - bawah, UKURAN.lengan, siku), arah: 90 - bawah };
  };
  // These points share the figure's own coordinates. The drawing, the crop box and the anchors in
  // penari.ts read them, so a changed joint moves all three.
  return {
    pinggul,
    kepala,
    depan: lengan(1, sikap.depan),
    belakang: lengan(-1, sikap.belakang),
    tanjak: kutub(tunduk - 90, 34, kepala),
    puncak: kutub(tunduk - 90, sikap.tanpaTanjak ? 36 : 58, kepala),
  };
}

function lengan({ bahu, siku, tangan, arah }: ReturnType<typeof sendiKancil>['depan'], jempol = false): string {
  const manset = kutub(arah, UKURAN.lengan * 0.4, siku);
  // The thumb points straight up from the hand whatever the forearm's angle.
  const ibuJari = jempol ? [tabung([tangan[0] - 1, tangan[1], 4.4], [tangan[0] - 2, tangan[1] - 15, 3.6])] : [];
  const ujung = taruh(pulas(bulat(7, 0, 5, 9), KUKU[1]), { x: tangan[0], y: tangan[1], putar: arah });
  return (
    bidang([tabung([...siku, 4.6], [...tangan, 4.6]), bulat(...tangan, 7.4), ...ibuJari], BULU, ujung) +
    bidang(tabung([...bahu, 7.4], [...siku, 6.6], [...manset, 6.8]), BAJU) +
    taruh(batang('M4 -6V6', BAHAN.emas, 4, 0.5), { x: manset[0], y: manset[1], putar: arah })
  );
}

/** The knee bends to the front as far as the foot's nearness asks. */
function tungkai(pangkal: Titik, [x, y]: Titik): string {
  const tumit: Titik = [x, y - 9];
  const [dx, dy] = [tumit[0] - pangkal[0], tumit[1] - pangkal[1]];
  // Thigh and shin are 28 each, so hip, knee and heel form an isosceles triangle and this is the
  // angle at the hip. A heel 51 straight below gives acos(51 / 56), about 24 degrees, and a knee
  // some 12 in front. The cap at 1 avoids NaN for a foot out of reach; the leg is then straight
  // and its shin stretches.
  const tekuk = (Math.acos(Math.min(1, Math.hypot(dx, dy) / (2 * UKURAN.tungkai - 8))) * 180) / Math.PI;
  const lutut = kutub((Math.atan2(dy, dx) * 180) / Math.PI - tekuk, UKURAN.tungkai - 4, pangkal);
  return (
    bidang(tabung([...pangkal, 9], [...lutut, 5.6], [...tumit, 4.2]), BULU) +
    taruh(bidang('M-6 -2L-5 -11H5Q11 -7 11 -2Z', KUKU) + batang('M-5 -13H5', BAHAN.emas, 3.4, 0.5), { x, y })
  );
}

/** Shirt, sash and skirt, upright round the hip. */
function badan({ kembang = 0, wajah }: SikapKancil): string {
  // A flare widens the hem and lifts it: 19 gives a half width of 46 and a hem at about 16 instead
  // of 25.
  const [lebar, bawah] = [27 + kembang, 25 - kembang * 0.45];
  const kain = `M-17 -12H17Q${lebar - 5} 4 ${lebar} ${bawah}Q0 ${bawah + 12} ${-lebar} ${bawah}Q${5 - lebar} 4 -17 -12Z`;
  const tepi = gores(`M${-lebar} ${bawah - 1}Q0 ${bawah + 11} ${lebar} ${bawah - 1}`, BAHAN.emas[1], 8);
  const kancing = gores('M4 -46V-14', BAJU[2], 2) + ulang(3, (i) => pulas(bulat(4, i * 8 - 37, 2.6), BAHAN.emas[2]));
  const selendang = [
    tabung([-14, -10, 4], [-32, -8 - kembang * 0.5, 7], [-50, -16 - kembang, 2]),
    tabung([-14, -8, 4], [-28, 4, 6], [-44, 6 - kembang, 2]),
  ];
  return (
    bidang(selendang, BAHAN.jingga) +
    bidang('M-13 -50H13Q22 -36 18 -10H-18Q-22 -36 -13 -50Z', BAJU, wajah === 'membelakangi' ? '' : kancing) +
    bidang(kain, SONGKET, tenunEmas(50, 10) + pucukRebung(-45, bawah + 2, 9, 10, 11, BAHAN.emas[1]) + tepi) +
    batang('M-17 -11Q0 -7 17 -11', BAHAN.jingga, 7, 0.7)
  );
}

/**
 * Paints from back to front. The front arm normally goes behind the body and the back arm over it;
 * `menutupi` moves the front arm to the very end, over the face. The trunk turns by 0.85 of
 * `condong`, though the joints use the full lean.
 */
export function kancil(sikap: SikapKancil): string {
  const { pinggul, kepala, depan, belakang } = sendiKancil(sikap);
  const [x, y] = pinggul;
  const lenganDepan = lengan(depan, sikap.jempol);
  const wajah = taruh(kepalaKancil(sikap), { x: kepala[0], y: kepala[1], putar: sikap.tunduk });
  return (
    tungkai([x - 7, y + 2], sikap.kaki[1]) +
    tungkai([x + 7, y + 2], sikap.kaki[0]) +
    (sikap.menutupi ? '' : lenganDepan) +
    taruh(badan(sikap), { x, y, putar: (sikap.condong ?? 0) * 0.85 }) +
    lengan(belakang) +
    wajah +
    (sikap.menutupi ? lenganDepan : '')
  );
}

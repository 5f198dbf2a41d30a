// The pompong engine: a rattling block with a face, and three brass horns.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { type Bahan, bulat, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { BAHAN, type Kuas, kutub, sapuan, tabung } from '../../lomba/gaya';
import { bingkaiAksi, coretan, dari, KUAS_KECIL, mata, mataSenang, pipi, rongga } from './dasar';

/**
 * Assembles an engine from a block drawn round its own origin and from parts that reach for points
 * given by the frame. Propeller shaft, horns and exhaust are drawn first, so that the block,
 * shifted to `jepit`, covers their inner ends. The optional `klakson` point switches both the
 * horns and the face, so one function serves both frames.
 */
const BLOK: Bahan = ['#E2F2F6', '#9DB7C2', '#557088'];

export interface TitikPompong {
  /**
   * Origin of the block; the height of the shaft and the foot of the exhaust are measured from it
   * too.
   */
  jepit: Titik;
  /**
   * Centre of the exhaust's upper opening. Its x also places the foot of the pipe, so it has to
   * stay above the block for the foot to remain hidden.
   */
  pipa: Titik;
  baling: Titik;
  /** It honks when it has a horn. */
  klakson?: Titik;
}

function poros({ padat, batang }: Kuas, [x0, y0]: Titik, baling: Titik): string {
  // Three blades stand 120 degrees apart. Each bends by 22 degrees between radius 8 and 12, so the
  // first runs from 20 to 42 degrees.
  const bilah = [20, 140, 260].map((sudut) =>
    tabung([...baling, 2], [...kutub(sudut, 8, baling), 5.4], [...kutub(sudut + 22, 12, baling), 3.4]),
  );
  return (
    batang(`M${x0 + 18} ${y0}L${baling.join(' ')}`, BAHAN.besi, 8) +
    padat(bilah, BAHAN.emas, { bulat: 2.5, garis: 0.8 }) +
    padat(bulat(...baling, 3.6), BAHAN.merah, { bulat: 1.5, garis: 0.6 })
  );
}

/** A horn whose bell opens to the right at the origin. */
const terompet = ({ padat, keping }: Kuas, panjang: number) =>
  padat(`M${-panjang} -2.5Q-10 -2 0 -10V10Q-10 2 ${-panjang} 2.5Z`, BAHAN.emas, { bulat: 2.5, garis: 0.8 }) +
  keping(bulat(0, 0, 3.4, 10), '#9A4A10');

function wajah(kuas: Kuas, riang: boolean): string {
  if (riang) {
    return (
      mataSenang([-4, -21], 6.5) +
      mataSenang([16, -21], 6.5) +
      rongga(kuas, 'M-4 -14H17Q16 -2 6 -2T-4 -14Z', [6, -2, 7]) +
      pipi([-13, -12], 4.6) +
      pipi([26, -12], 4.6)
    );
  }
  // Three grooves at x = 1, 7 and 13 split the plate, which spans -5 to 18, into four teeth.
  const gigi = kuas.keping(persegi(-5, -10, 23, 8, 3.5), '#fff') + kuas.rinci('M1 -10v8m6 -8v8m6 -8v8', 0.6);
  return (
    mata(kuas, [-3, -21], 7, { lirik: [0.3, 0.1] }) +
    mata(kuas, [15, -21], 7, { lirik: [0.3, 0.1] }) +
    coretan([-12, -32], [-4, -30], [4, -26], 3.6) +
    coretan([9, -26], [16, -30], [24, -32], 3.6) +
    gigi
  );
}

/** The block round its clamp: tank, cooling fins, flywheel and face. */
function blok(kuas: Kuas, riang: boolean): string {
  const { padat, batang } = kuas;
  // Fins start at x = 33 and end at 47, exactly the right edge of the block.
  const sirip = ulang(4, (i) => gores(`M33 ${-27 + 6 * i}h14`, BLOK[2], 2.6));
  // The tank is one unit wider than the block on each side and reaches down to -32, past the
  // block's top at -38, so no gap shows between them.
  const tutup = 'M-24 -32Q-24 -48 -6 -48H26Q46 -48 48 -32Z';
  return [
    batang('M20 6H52V18', BAHAN.besi, 6),
    padat(persegi(-8, -55, 13, 9, 3), BAHAN.besi, { bulat: 2, garis: 0.8 }),
    padat(persegi(-23, -38, 70, 46, 11), BLOK, {
      bulat: 6,
      corak: sirip + pulas(persegi(-24, 2, 72, 8), BLOK[2], 0.7),
    }),
    padat(tutup, BAHAN.jingga, {
      bulat: 4,
      garis: 0.85,
      corak:
        sapuan([-16, -39], [-6, -44], [12, -44], 3.2, '#fff', 0.8) + gores('M24 -50l-7 20m16 -20l-7 20', '#fff', 3.4),
    }),
    padat(bulat(-17, 5, 10), BAHAN.merah, { bulat: 3, garis: 0.8 }) +
      padat(bulat(-17, 5, 3.6), BAHAN.baja, { bulat: 1.4, garis: 0.5 }),
    wajah(kuas, riang),
  ].join('');
}

export function pompong(kuas: Kuas, { jepit, pipa, baling, klakson }: TitikPompong): string {
  const knalpot =
    kuas.batang(
      `M${pipa[0] - 5} ${jepit[1] - 36}Q${pipa[0]} ${jepit[1] - 40} ${pipa[0]} ${pipa[1] + 3}`,
      BAHAN.baja,
      8,
    ) + kuas.keping(bulat(pipa[0], pipa[1], 6, 2.6), BAHAN.besi[2]);
  // Horns turn about the bell, so `letak` is where the sound comes out and the tube trails back
  // from there.
  const corong = (letak: Titik, putar: number, panjang: number) =>
    taruh(terompet(kuas, panjang), { x: letak[0], y: letak[1], putar });
  // Angles and lengths are matched so that the tubes gather at the engine: measured from
  // `klakson`, they end near (-72, 41), (-61, 40) and (-53, 39). Change one value and that horn
  // leaves the bundle.
  const klaksonnya = klakson
    ? corong(dari(klakson, -82, 0), -104, 42) + corong(dari(klakson, -52, -9), -80, 50) + corong(klakson, -36, 66)
    : '';
  return poros(kuas, jepit, baling) + klaksonnya + knalpot + geser(...jepit, blok(kuas, !!klakson));
}

/**
 * The callbacks are identical; the frames differ through the points they supply, above all
 * `klakson`.
 */
export const BINGKAI_POMPONG = [
  bingkaiAksi('pompong', (titik) => pompong(KUAS_KECIL, titik)),
  bingkaiAksi('pompong-telolet', (titik) => pompong(KUAS_KECIL, titik)),
];

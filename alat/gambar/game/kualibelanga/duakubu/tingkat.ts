// The pictures of the tiers 5 to 10 beside a splash. Each stands on the origin, within 345 by 195.
import type { Titik } from '../../../../../sv-game/runtime/kanvas/sprite/tipe';
import { bingkai, type Rancangan } from '../../../atlas/bingkai';
import type { Bingkai } from '../../../atlas/tipe';
import { gradasiBulat, saring } from '../../../cat';
import { type Bahan, bulat, diDalam, geser, gores, kilau, pulas, ulang } from '../../../kuas';
import { taruh } from '../../../lapis';
import { tampah } from '../../lomba/anyaman';
import { BAHAN, buatKuas, kutub, type Ruas, sapuan, tabung, WARNA_GARIS } from '../../lomba/gaya';
import { bakso, mangkokAyam } from '../aksi/dapur';
import { BADAN_KOMODO } from '../aksi/komodo';
import { gerobakUtuh } from '../aksi/mundur';
import { soangMenyerbu } from '../aksi/soang';
import { kapalUtuh, kerupuk } from './kapal';
import { komodoMelesat } from './komodo';

/**
 * Kept whole as well as taken apart, because `bakso`, `tampah` and `mangkokAyam` want the brush
 * itself as their first argument.
 */
const kuas = buatKuas(4.5);
const { padat, batang } = kuas;
const AWAN: Bahan = ['#FFFFFF', '#F2F8FF', '#A9C4F0'];
const DEBU: Bahan = ['#FFF6DC', '#F3D9A4', '#C99A5C'];

/** Gives a figure that is drawn small the outline of the others. */
const bertepi = (isi: string) =>
  taruh(isi, {
    saring: saring(
      '<feMorphology in="SourceAlpha" operator="dilate" radius="1.6" result="tebal"/>' +
        `<feFlood flood-color="${WARNA_GARIS}"/><feComposite operator="in" in2="tebal"/><feComposite in="SourceGraphic" operator="over"/>`,
      0.1,
    ),
  });

/**
 * Each `Ruas` is x, y and the thickness there. The speed lines begin at 1 on the far left and
 * swell towards the figure, so it seems to rush to the right.
 */
const lesatan = (bahan: Bahan, ...ruas: Ruas[]) => padat(tabung(...ruas), bahan, { bulat: 3, garis: 0.7 });
const kepulan = (bahan: Bahan, ...gumpal: Ruas[]) =>
  padat(
    gumpal.map(([x, y, jari]) => bulat(x, y, jari)),
    bahan,
    { bulat: 7, garis: 0.8 },
  );

/**
 * Drawn round the origin and then moved. Nearly every measure is a share of `jari`, so one recipe
 * serves radii from 10 to 88.
 */
function gelembung(x: number, y: number, jari: number, warna: Bahan): string {
  const bola = bulat(0, 0, jari);
  // A brush stroke through three points on a circle: both ends and the angle halfway. `jauh` and
  // `tebal` are shares of the radius; the white gleam at 0.72 and 0.17 lies 63 from the middle of
  // the largest bubble and is 15 thick.
  const busur = (dari: number, ke: number, jauh: number, tebal: number, cat: string, pekat: number) =>
    sapuan(
      kutub(dari, jari * jauh),
      kutub((dari + ke) / 2, jari * jauh),
      kutub(ke, jari * jauh),
      jari * tebal,
      cat,
      pekat,
    );
  const pelangi =
    busur(-10, 70, 0.82, 0.16, '#FF9ED2', 0.85) +
    busur(50, 130, 0.8, 0.13, '#9CFFE0', 0.85) +
    busur(10, 80, 0.64, 0.08, '#FFF4A8', 0.8);
  // Each stop is a colour, its place and its opacity. The film is thinnest in the middle, at 0.7,
  // and takes the team's colour only near the rim.
  const selaput = pulas(
    bola,
    gradasiBulat(
      0.45,
      0.42,
      0.58,
      ['#8FD8FF', 0, 0.7],
      ['#C4ECFF', 0.6, 0.85],
      [warna[0], 0.86, 0.95],
      [warna[1], 1, 1],
    ),
  );
  // The rim has a floor of 2.5. Radius 88 gives 6.2, but radius 27 would give just 1.9, so all the
  // small bubbles share the minimum.
  return geser(
    x,
    y,
    diDalam(bola, selaput + pelangi) +
      batang(bola, warna, Math.max(2.5, jari * 0.07), 0.55) +
      busur(185, 255, 0.72, 0.17, '#fff', 1) +
      pulas(bulat(...kutub(272, jari * 0.72), jari * 0.07), '#fff'),
  );
}

function gelembungRaksasa(warna: Bahan): string {
  const tongkat =
    batang('M-128 -58L-156 -12', BAHAN.bambu, 9, 0.8) +
    taruh(batang(bulat(0, 0, 17, 32), warna, 8, 0.8), { x: -112, y: -88, putar: 24 });
  // biome-ignore format: a table
  const kecil = [[-74, -150, 22], [-76, -34, 17], [132, -146, 27], [138, -44, 21], [-126, -164, 11], [154, -94, 10]];
  return (
    tongkat +
    gelembung(22, -97, 88, warna) +
    kecil.map(([x, y, jari]) => gelembung(x, y, jari, warna)).join('') +
    kilau(62, -132, 17) +
    kilau(-8, -62, 10)
  );
}

function soangGalak(warna: Bahan): string {
  const bulu = (x: number, y: number, putar: number) =>
    taruh(lesatan(AWAN, [-16, 0, 1], [0, -3, 7], [17, 0, 2]) + gores('M-20 1L10 -2', AWAN[2], 2), { x, y, putar });
  // The goose is drawn facing left, so `cermin` turns it to the right, away from its speed lines
  // and dust. The shift first brings (84, 164) of its frame to the origin, the point it is then
  // scaled and mirrored about.
  return [
    lesatan(warna, [-166, -96, 1], [-130, -94, 6], [-70, -92, 9]),
    lesatan(AWAN, [-158, -66, 1], [-120, -66, 5], [-70, -66, 7]),
    kepulan(DEBU, [-140, -17, 11], [-116, -24, 18], [-86, -28, 22], [-58, -19, 13]),
    bertepi(taruh(geser(-84, -164, soangMenyerbu(warna)), { x: -4, y: -6, skala: 0.76, cermin: true })),
    bulu(-128, -150, -30),
    bulu(126, -48, 30),
    batang('M148 -166l12 -12M156 -142l11 -2', BAHAN.merah, 5, 0.6),
  ].join('');
}

/**
 * Where a figure stands on the tray. The tray is placed from this point and the frame exports it
 * too, so moving it moves both.
 */
const PIJAK: Titik = [0, -120];

function tampahTerbang(warna: Bahan): string {
  const pusaran = ulang(3, (i) => {
    // The rings widen as they rise: radii 30, 63 and 96 at heights -15, -42 and -69, each pushed a
    // little sideways.
    const [jari, x, y] = [30 + i * 33, [14, -10, 4][i], -15 - i * 27];
    // Nine points, 38 degrees apart, cover 304 degrees, so a ring stays open. Multiplying `dy` by
    // 0.2 flattens it into a view from the side. The sine takes the thickness from 1 over 5.5 in
    // the middle back to 1; its 8 is the number of steps and has to follow the number of points.
    const putaran = Array.from({ length: 9 }, (_, j): Ruas => {
      const [dx, dy] = kutub(i * 30 - 50 + j * 38, jari - j * 1.5);
      return [x + dx, y + dy * 0.2, 1 + 4.5 * Math.sin((j * Math.PI) / 8)];
    });
    return lesatan(i === 1 ? warna : AWAN, ...putaran);
  });
  return (
    pusaran +
    kepulan(AWAN, [-150, -52, 13], [-128, -58, 18], [-108, -48, 11]) +
    kepulan(AWAN, [112, -32, 11], [132, -40, 17], [152, -33, 11]) +
    taruh(tampah(kuas, 142, 30, warna), { y: PIJAK[1] - 6, putar: -4 }) +
    kilau(-152, -168, 14, '#FFE27A') +
    kilau(152, -174, 11, '#FFE27A')
  );
}

function gerobakBakso(warna: Bahan, pemilik: string): string {
  // The cart is cut down to 0.54, so it goes through `bertepi` for a stronger outline. The
  // meatballs and the bowl are added outside that filter.
  return [
    lesatan(warna, [-164, -108, 1], [-130, -106, 6], [-60, -104, 9]),
    lesatan(AWAN, [-160, -78, 1], [-120, -78, 5], [-60, -78, 7]),
    kepulan(DEBU, [-142, -16, 10], [-118, -23, 17], [-88, -28, 22], [-58, -20, 14]),
    bertepi(taruh(geser(-262, -248, gerobakUtuh(warna, pemilik)), { x: 36, y: -9, putar: -5, skala: 0.54 })),
    bakso(kuas, -96, -160, 15),
    bakso(kuas, -134, -142, 11),
    bakso(kuas, -60, -174, 10),
    taruh(mangkokAyam(kuas), { x: 142, y: -34, putar: 20, skala: 0.66 }),
  ].join('');
}

/**
 * Used both to place the komodo and to work out the saddle, so the two stay together.
 */
const KOMODO = { x: -82, y: -128, skala: 0.5 };
/**
 * The saddle's point on the body, scaled and then shifted as the drawing is. This holds only while
 * `KOMODO` has no turn or mirroring; either would need adding here as well.
 */
const PELANA: Titik = [
  KOMODO.x + BADAN_KOMODO.titik.punggung[0] * KOMODO.skala,
  KOMODO.y + BADAN_KOMODO.titik.punggung[1] * KOMODO.skala,
];

function komodoKilat(warna: Bahan): string {
  const kilat = (x: number, y: number, putar: number, skala: number) =>
    taruh(padat('M6 -34L-16 4H-3L-9 34L17 -8H4L16 -34Z', BAHAN.emas, { bulat: 4, garis: 0.8 }), { x, y, putar, skala });
  return [
    lesatan(warna, [-164, -62, 1], [-130, -62, 6], [-70, -64, 9]),
    kepulan(DEBU, [-148, -16, 10], [-124, -24, 18], [-94, -26, 20], [-64, -18, 12]),
    bertepi(taruh(komodoMelesat(warna), KOMODO)),
    kilat(-76, -154, 16, 0.85),
    kilat(132, -34, 30, 0.72),
  ].join('');
}

/**
 * The first argument of `kerupuk` picks the kind as well as the turn: 0 gives the curly cracker
 * and 1 the other. They stay outside `bertepi`, as they already allow for their own scale.
 */
const kapalKerupuk = (warna: Bahan) =>
  kepulan(AWAN, [-152, -38, 13], [-126, -46, 21], [-98, -36, 14]) +
  kepulan(AWAN, [108, -22, 12], [132, -30, 19], [154, -21, 11]) +
  bertepi(taruh(kapalUtuh(warna), { y: -4, skala: 0.56 })) +
  kerupuk(0, -62, -24, 15) +
  kerupuk(1, 66, -38, 16) +
  kilau(148, -160, 15, '#FFE27A') +
  kilau(-152, -104, 11, '#FFE27A');

export function gambarTingkat(tim: string, warna: Bahan, pemilik: string): Bingkai[] {
  // All tiers share one box of 345 by 195 with the origin near the middle of its lower edge, so
  // one can take another's place. Only tiers 7 and 9 pass a point; for the rest `titik` stays
  // undefined.
  const satu = (tingkat: number, gambar: () => string, titik?: Rancangan['titik']) =>
    bingkai({ kunci: `splash${tingkat}-${tim}`, kotak: [-172, -194, 173, 1], gambar, titik });
  return [
    satu(5, () => gelembungRaksasa(warna)),
    satu(6, () => soangGalak(warna)),
    satu(7, () => tampahTerbang(warna), { pijak: PIJAK }),
    satu(8, () => gerobakBakso(warna, pemilik)),
    satu(9, () => komodoKilat(warna), { pelana: PELANA }),
    satu(10, () => kapalKerupuk(warna)),
  ];
}

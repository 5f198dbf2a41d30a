// The pieces of the cards and panels.
import { SKALA_LEMBAR_PACU3 } from '../../../../sv-game/lomba/pacu3/seni/tata';
import { bingkai } from '../../atlas/bingkai';
import type { Lembar } from '../../atlas/tipe';
import { gradasiBulat } from '../../cat';
import { type Bahan, bulat, gores, kilau, persegi, pulas, ulang } from '../../kuas';
import { stiker, taruh, teks } from '../../lapis';
import { BAHAN, buatKuas, kutub, sapuan, seputarPivot } from '../lomba/gaya';
import { bertopeng, bingkaiFoto, bintang, bunting, medali, pitaMedali } from '../lomba/hiasan';
import { kepalaPendayung } from './jalur/pendayung';
import { kepalaKancil } from './kancil';
import { bunga, daun, pilin, pucukRebung } from './ukiran';

const { padat, batang, keping } = buatKuas(4.5);
const { emas } = BAHAN;
const PERUNGGU: Bahan = ['#FFD0A0', '#D4834A', '#8E4A24'];
/**
 * Used both to paint the drum's skin and for its `tepiKulit` anchor, so the anchor stays on the
 * edge.
 */
const JARI_KULIT = 82.7;

/** A golden long boat under two crossed paddles, riding a wave. It stands on the origin. */
function piala(): string {
  const lambung = 'M-128 -236C-108 -190 -60 -184 0 -184S108 -188 132 -222C126 -150 76 -122 0 -122S-128 -152 -128 -236Z';
  // The flowers follow the curved band: the middle one is at y -164 and the outer two, 3 steps
  // away, are 10.8 higher.
  const ukiran =
    gores('M-124 -192Q-90 -164 0 -164T126 -188', BAHAN.merah[1], 17) +
    ulang(7, (i) => bunga(i * 30 - 90, -164 - (i - 3) ** 2 * 1.2, 8, emas[0], emas[2])) +
    pucukRebung(-90, -120, 9, 20, 22, emas[2]);
  const dayung =
    batang('M0 -150V-236', emas, 8) +
    padat('M0 -222C22 -234 20 -276 0 -300C-20 -276 -22 -234 0 -222Z', emas, {
      corak: gores('M-20 -252l20 -10l20 10', BAHAN.merah[1], 8),
    });
  // The paddle is drawn upright. Shifting it down by 190 brings the crossing point to the origin,
  // where it is turned, and the outer call puts it back at y -190.
  const silang = (putar: number) => taruh(taruh(dayung, { y: 190 }), { y: -190, putar });
  const ombak = 'M-52 -58C-20 -70 -34 -104 -22 -130H22C34 -104 20 -70 52 -58Z';
  // The hull comes after the paddles and the wave because it hides their ends: the shafts stop
  // behind it, and the wave's top at -130 lies above the hull's lowest edge at -122.
  return (
    silang(-36) +
    silang(36) +
    padat(ombak, BAHAN.biru, { corak: gores(pilin([0, -90], 17, 120, 560), '#F2FFFB', 5) }) +
    batang(pilin([-116, -252], 21, 130, 470), emas, 11) +
    batang(pilin([128, -238], 16, 70, -450), emas, 10) +
    padat(lambung, emas, { bulat: 12, corak: ukiran }) +
    sapuan([-112, -180], [-92, -152], [-58, -138], 8, '#fff', 0.8) +
    padat('M-70 -62H70L78 -20H-78Z', BAHAN.kayu) +
    padat(persegi(-92, -22, 184, 17, 6), BAHAN.rotan, { bulat: 4, corak: pucukRebung(-90, -7, 12, 15, 11, emas[1]) }) +
    padat(persegi(-54, -55, 108, 27, 5), emas, { bulat: 3, garis: 0.5 }) +
    teks('JUARA', { tinggi: 18, isi: '#7A3A0C', renggang: 1.5 }, { y: -32.5 }) +
    kilau(92, -278, 13, emas[0])
  );
}

/** A drum from above: a painted hoop with its pegs round the skin. */
function kendang(jari: number, kulit: number, kayu: Bahan, paku: number): string {
  // The pegs sit midway between hoop and skin and scale with that gap. For 101 and 82.7 they lie
  // at 91.85, with a radius of about 3.1.
  const pasak = ulang(paku, (i) =>
    keping(bulat(...kutub((i * 360) / paku, (jari + kulit) / 2), (jari - kulit) * 0.17), emas[1]),
  );
  const kelopak = ulang(8, (i) => taruh(pulas(daun(kulit * 0.42, kulit * 0.15), '#D9A05A', 0.55), { putar: i * 45 }));
  return (
    padat(bulat(0, 0, jari), kayu, { bulat: jari * 0.07 }) +
    pasak +
    keping(bulat(0, 0, kulit), gradasiBulat(0.4, 0.35, 0.7, '#FFF9E8', '#F6E2B8', '#DDB87E')) +
    gores(bulat(0, 0, kulit * 0.84), '#C98E52', kulit * 0.035, 0.6) +
    kelopak +
    pulas(bulat(0, 0, kulit * 0.1), kayu[1]) +
    sapuan(kutub(190, kulit * 0.7), kutub(220, kulit * 0.7), kutub(252, kulit * 0.7), kulit * 0.09, '#fff', 0.8)
  );
}

/** A pennant that hangs from a rod; the pivot is the rod's left end. */
function panji() {
  // One path serves as the shape given to `bertopeng` and as the painted cloth, so they cannot
  // drift apart. Its lower tip is repeated by hand as the anchor `ujung`.
  const kain = 'M12 10H84Q80 70 48 122Q16 70 12 10Z';
  return bertopeng(
    { kunci: 'panji', size: [96, 130], pivot: [6, 10], titik: { ikatKanan: [90, 10], ujung: [48, 122] } },
    kain,
    () => [
      padat(kain, BAHAN.netral),
      pucukRebung(16, 14, 4, 16, -14, emas[1]) + pulas(bintang(48, 56, 17), '#FFF8EC') + batang('M10 10H86', emas, 6),
    ],
  );
}

/**
 * `skala` evens out the heads: whatever `jari` is, half the width comes to 60. A head cropped at
 * 50 is enlarged by 1.2, one cropped at 66 reduced to about 0.91. `tengah` moves the box and the
 * pivot together.
 */
const ikonKepala = (kunci: string, jari: number, tengah: number, gambar: () => string) =>
  bingkai({
    kunci: `kepala-${kunci}`,
    kotak: [-jari, tengah - jari * 0.88, jari, tengah + jari * 0.88],
    pivot: [0, tengah],
    skala: 60 / jari,
    // The rim is a share of `jari`, so after scaling it is 3 wide on each of the icons.
    gambar: () => stiker(gambar(), [jari * 0.05, BAHAN.putih[1]]),
  });

/**
 * Helpers that return several frames are spread into the list, while those that return one stand
 * alone. Where a helper's object is spread into a new one, the `titik` written after it replaces a
 * `titik` of the helper's own.
 */
export const LEMBAR_UI: Lembar = {
  berkas: 'ui/ui.webp',
  awalan: 'ui.',
  ciri: { k: SKALA_LEMBAR_PACU3.ui, grup: 'ui' },
  bingkai: [
    {
      ...seputarPivot('piala', [317, 305], [158.3, 301.9], piala),
      titik: { pegang: [158.5, 206.5], kilau: [94.6, 59.9] },
    },
    ...Object.entries({ emas, perak: BAHAN.baja, perunggu: PERUNGGU }).map(([nama, logam]) => ({
      ...medali(`medali-${nama}`, logam),
      titik: { tengah: [52, 64] },
    })),
    ...pitaMedali('pita-medali'),
    ...panji(),
    bunting([BAHAN.jingga, BAHAN.toska, BAHAN.kuning, BAHAN.ungu, BAHAN.putih]),
    bingkai({
      kunci: 'gendang',
      kotak: [-107.5, -107, 107.5, 107],
      titik: { tepiKulit: [JARI_KULIT, 0] },
      // A radius of 101 in a box that reaches 107.5 to the side leaves 6.5 for the outline.
      gambar: () => kendang(101, JARI_KULIT, BAHAN.merah, 16),
    }),
    bingkai({
      kunci: 'kompang',
      kotak: [-46, -46, 46, 46],
      titik: { kulit: [0, 0] },
      // The bright rim lifts it off the crowd.
      gambar: () => stiker(kendang(33, 22, BAHAN.merah, 8), [7, '#FFF7B8']),
    }),
    ikonKepala('kawan', 50, -10, () => taruh(kepalaPendayung(BAHAN.jingga, 'girang'), { x: 8 })),
    ikonKepala('lawan', 50, -10, () => taruh(kepalaPendayung(BAHAN.biru, 'ngotot'), { x: -8, cermin: true })),
    ikonKepala('kancil', 66, -16, () => kepalaKancil({ wajah: 'riang' })),
    ...bingkaiFoto(),
  ],
};

// The named viewers at the fence, and the throng in front of the track, which is seen from behind.
import { type Acak, buatAcak } from '../../../../../sv-game/shared/acak';
import { bingkai } from '../../../atlas/bingkai';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import { gradasi } from '../../../cat';
import { type Bahan, bulat, geser, gores, persegi, pulas, ulang } from '../../../kuas';
import { bekukan, taruh } from '../../../lapis';
import { BAHAN, buatKuas, kutub, LOGIS, pendar, rona, tabung } from '../../lomba/gaya';
import { gambarOrang, KULIT, ORANG, type Orang, type PoseOrang, RAMBUT, topengOrang } from '../../lomba/orang';
import { berulang, LEBAR_LATAR, lapisDunia } from './latar';

/**
 * Left, top, right and bottom round the feet, for each pose. Pose b reaches 14 units higher.
 */
const KOTAK_ORANG = { a: [-38, -146, 50, 2], b: [-42, -160, 56, 2] } as const;
/** The first figure's frame is the measure of the others. */
const KOTAK_PERTAMA = [-23.6, -136.4, 32.4, 1.6] as const;

/**
 * Gives two frames for one pose: the figure, and the part topengOrang draws, under the same key
 * with a suffix so that the two can be paired.
 */
function bingkaiOrang(orang: Orang, i: number, pose: PoseOrang): Bingkai[] {
  // Keys count from 1 while the list counts from 0, so the first person in pose a is orang-1a, the
  // key that the test for KOTAK_PERTAMA expects.
  const kunci = `orang-${i + 1}${pose}`;
  // The flag's point rises with the person's size. At skala 1 it is at -168, above both boxes,
  // which is why it is listed in luar.
  return [
    bingkai({
      kunci,
      kotak: kunci === 'orang-1a' ? KOTAK_PERTAMA : KOTAK_ORANG[pose],
      titik: { bendera: [0.5, -168 * orang.skala] },
      luar: ['bendera'],
      gambar: () => gambarOrang(orang, pose),
    }),
    bingkai({
      kunci: `${kunci}-topeng`,
      kotak: [-31, -95, 32, -32],
      luar: ['pivot'],
      // This box ends at -32, above the feet at 0, so here the pivot itself is the point outside.
      gambar: () => topengOrang(orang, pose),
    }),
  ];
}

/**
 * Four frames for each person, in the order a, its topeng, b, its topeng.
 */
export const LEMBAR_ORANG: Lembar = {
  berkas: 'dunia/kerumunan.webp',
  awalan: 'orang.',
  ciri: { logis: LOGIS, grup: 'orang' },
  bingkai: ORANG.flatMap((orang, i) => [...bingkaiOrang(orang, i, 'a'), ...bingkaiOrang(orang, i, 'b')]),
};

const { padat, batang } = buatKuas(2, '#1E0F26');
const BAJU = [
  BAHAN.jingga,
  BAHAN.biru,
  BAHAN.toska,
  BAHAN.merah,
  BAHAN.jingga,
  BAHAN.ungu,
  BAHAN.biru,
  BAHAN.kuning,
  BAHAN.putih,
];
const JILBAB = [BAHAN.jambon, BAHAN.toska, BAHAN.putih, BAHAN.ungu, BAHAN.kuning];

/**
 * Takes one number from the sequence and expects it to be at least 0 and below 1. An empty list
 * would give undefined.
 */
const pilih = <T>(acak: Acak, daftar: readonly T[]) => daftar[Math.floor(acak() * daftar.length)];

/** The lamps of the track light everybody's edge. */
const tersorot = (d: string | string[], [, dasar, gelap]: Bahan, corak?: string) =>
  padat(d, ['#FFC98A', dasar, gelap], { bulat: 7, corak });

const tengkuk = (kulit: Bahan) =>
  tersorot([bulat(0, 4, 19, 21), bulat(-20, 5, 4.5, 6), bulat(20, 5, 4.5, 6), persegi(-8, 16, 16, 16)], kulit);
const rambut = (...lain: string[]) =>
  tersorot(
    ['M-20 2C-26 -30 26 -30 20 2Q16 18 0 19Q-16 18 -20 2Z', ...lain],
    RAMBUT,
    gores('M-8 -12q-4 10 -1 20M4 -14q4 10 2 22', RAMBUT[0], 1.4, 0.6),
  );

/**
 * Heads from behind, round the middle of the head, each built from the nape outwards. URUT_KEPALA
 * refers to them by position, so a new one belongs at the end. Some take a number from acak and
 * some don't, so a change of head also shifts the choices for the figures after it.
 */
const KEPALA: readonly ((kulit: Bahan, acak: Acak) => string)[] = [
  (kulit) => tengkuk(kulit) + rambut('M-8 -18l4 -11l5 7l7 -7l2 11Z'),
  (_, acak) =>
    tersorot(
      'M0 -23C28 -23 25 10 20 20Q32 34 0 58Q-32 34 -20 20C-25 10 -28 -23 0 -23Z',
      pilih(acak, JILBAB),
      gores('M-14 20q14 10 28 0M-10 32q10 8 20 0', '#1E0F26', 1.6, 0.4),
    ),
  (kulit) =>
    tengkuk(kulit) +
    rambut() +
    tersorot('M-21 -4L-18 -28Q0 -32 18 -28L21 -4Q0 1 -21 -4Z', RAMBUT, gores('M-21 -9Q0 -4 21 -9', '#FFC93C', 2)),
  (kulit) => tengkuk(kulit) + rambut() + tersorot(bulat(0, 8, 12, 10), RAMBUT) + pulas(bulat(12, 2, 4), '#FFF8EC'),
  (kulit, acak) =>
    tengkuk(kulit) +
    rambut() +
    tersorot(
      ['M-22 0C-24 -32 24 -32 22 0Q0 4 -22 0Z', 'M12 -10L36 -8Q36 -1 16 0Z'],
      pilih(acak, BAJU),
      pulas('M-6 3v-6q6 -7 12 0v6Z', RAMBUT[1]),
    ),
  (kulit) =>
    tengkuk(kulit) +
    tersorot(
      [bulat(0, -4, 21), ...Array.from({ length: 9 }, (_, i) => bulat(...kutub(i * 40, 18, [0, -6]), 9))],
      RAMBUT,
    ),
  (kulit, acak) =>
    tengkuk(kulit) +
    rambut(tabung([0, 2, 8], [5, 26, 9], [-1, 48, 2])) +
    pulas(persegi(-7, 6, 15, 5, 2), pilih(acak, BAJU)[1]),
  (kulit) =>
    tengkuk(kulit) +
    rambut() +
    tersorot('M0 -34L38 -2Q0 8 -38 -2Z', BAHAN.bambu, gores('M0 -34L-18 6M0 -34V6M0 -34L18 6', BAHAN.bambu[2], 1.4)),
];

/** Bare heads and scarves are common, the farmer's hat rare, and no two neighbours are alike. */
const URUT_KEPALA = [0, 1, 4, 6, 2, 1, 0, 3, 4, 7, 1, 5, 6];

/** What a raised hand holds, round the hand. */
const ACUNGAN: readonly ((acak: Acak) => string)[] = [
  () => '',
  () =>
    pendar(0, -14, 34, '#9EF0FF', 0.4) +
    padat(persegi(-9, -30, 18, 30, 3), BAHAN.karet) +
    pulas(persegi(-7, -28, 14, 22, 1), gradasi(0, '#8F7BE8', '#FFD9A0')) +
    pulas(bulat(0, -15, 3.4), BAHAN.jingga[1]),
  () =>
    batang('M0 4V-38', BAHAN.bambu, 2.4) +
    padat('M2 -38q9 -4 16 0t15 0v21q-8 4 -15 0t-16 0Z', BAHAN.putih, {
      bulat: 2,
      corak: pulas('M0 -46H36v18q-10 4 -18 0t-18 0Z', BAHAN.merah[1]),
    }),
  (acak) =>
    batang('M0 4V-38', BAHAN.bambu, 2.4) +
    padat('M2 -39q16 2 34 11q-18 8 -34 11Z', pilih(acak, [BAHAN.jingga, BAHAN.biru]), { bulat: 3 }),
];

/**
 * The order of the calls to acak is part of the picture: an added or moved call changes this
 * figure and those that follow. Only the head depends on i.
 */
function penonton(acak: Acak, i: number): string {
  const kulit = pilih(acak, Object.values(KULIT));
  const baju = pilih(acak, BAJU);
  // Raised arms, -1 for left and 1 for right. Half of the cases raise none; a draw of 0.7 gives
  // place 4, the left arm alone.
  const sisi = [[], [], [], [1], [-1], [-1, 1]][Math.floor(acak() * 6)];
  // Only the first raised arm may hold something, and it is drawn before the arm so that the hand
  // closes over it. The inner i counts arms, not viewers.
  const lengan = sisi.map(
    (arah, i) =>
      (i ? '' : taruh(pilih(acak, ACUNGAN)(acak), { x: arah * 36, y: -16, putar: arah * 8 })) +
      tersorot(
        [tabung([arah * 26, 40, 7], [arah * 38, 14, 6], [arah * 36, -10, 5]), bulat(arah * 36, -14, 7.5)],
        kulit,
      ),
  );
  // The sleeves of raised arms join the back in one list, so they get the same cloth and shading.
  const punggung = [
    'M-34 120V50Q-32 28 -10 27H10Q32 28 34 50V120Z',
    ...sisi.map((arah) => tabung([arah * 22, 44, 11], [arah * 33, 26, 9])),
  ];
  const corak = acak() < 0.4 ? gores('M-36 52H36M-36 66H36', '#fff', 5, 0.5) : '';
  // The arms go behind the back and the head over the collar, tilted by up to 8 degrees either
  // way.
  return (
    lengan.join('') +
    tersorot(punggung, baju, corak) +
    taruh(KEPALA[URUT_KEPALA[i % URUT_KEPALA.length]](kulit, acak), { putar: acak() * 16 - 8 })
  );
}

/** The rows from the farthest: how many, where their heads are, their size and how much night lies on them. */
const BARIS = [
  { jumlah: 30, y: 62, skala: 0.86, malam: 0.24 },
  { jumlah: 26, y: 104, skala: 1, malam: 0.42 },
  { jumlah: 21, y: 152, skala: 1.18, malam: 0.6 },
];

/**
 * How far a figure may reach to either side of its middle. The same number goes to berulang and
 * decides which figures pass through jadi, so the two must agree.
 */
const JANGKAU = 90;

/** Shading takes the picture's edge for the figure's own, so one that crosses it is finished beforehand. */
const jadi = (sosok: string) => geser(-128, -96, bekukan(geser(128, 96, sosok)));

/**
 * The seed is fixed, so each run draws the same crowd.
 */
function kerumunanDepan(): string {
  const acak = buatAcak(31);
  const baris = BARIS.map(({ jumlah, y, skala, malam }, larik) =>
    ulang(jumlah, (i) => {
      // The height varies from -6 to +10 and the size by 8 percent either way, so that the heads
      // don't form a line.
      const letak = { y: y + acak() * 16 - 6, skala: skala * (0.92 + acak() * 0.16) };
      // Each figure keeps to its own slot. With 30 in a row a slot is 48 wide and the shift below
      // 19.2, so the last one stays under 29.4 * 48 = 1411.2.
      const x = ((i + acak() * 0.4) * LEBAR_LATAR) / jumlah;
      // Each row starts five places further on in URUT_KEPALA, so the rows don't repeat each
      // other's heads. The tint lies on the finished figure, skin and held things included.
      const sosok = taruh(rona(penonton(acak, i + 5 * larik), '#24123E', malam), { skala: letak.skala });
      return berulang(x, JANGKAU, geser(0, letak.y, x < JANGKAU || x > LEBAR_LATAR - JANGKAU ? jadi(sosok) : sosok));
    }),
  );
  const gelap = pulas(persegi(0, 140, LEBAR_LATAR, 60), gradasi(0, ['#1A0F2A', 0, 0], ['#1A0F2A', 0.92, 1]));
  // The plain panel behind the rows closes the gaps between the figures, and the gradient on top
  // lets their lower parts sink into the dark.
  return pulas(persegi(0, 84, LEBAR_LATAR, 116), '#24123E') + baris.join('') + gelap;
}

export const LEMBAR_KERUMUNAN_DEPAN = lapisDunia('kerumunan-depan', [LEBAR_LATAR, 200], [0, 200], kerumunanDepan);

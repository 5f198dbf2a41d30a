// The whirlwind. The origin is the hollow in which the host spins; its face glares down over him.
import { taruh } from '../../../../lapis';
import { pilin } from '../../dunia/ragam';
import { BAHAN, type Bahan, bidang, gores, luwes, ulang } from '../../gaya';
import { di, type Simpul, sulur } from '../../tokoh/bentuk';
import { bawa, hiasan, padat, tangan } from '../../tokoh/pahlawan/anggota';
import { daunTerbang } from '../../tokoh/properti/jimat';
import { type Aksi, ASAL, bagian, ikon, pahlawan } from '../baris';
import { raut } from '../raut';
import { MENDUNG, mega } from '../unsur';

const ANGIN: Bahan = ['#F4F0FF', '#C6BCE6', '#8C7EBA'];
const ANGIN_TUA: Bahan = ['#D8D0F2', '#A79AD2', '#74669E'];
const DAUN = [BAHAN.daun, BAHAN.perunggu, BAHAN.turun];
const JUMLAH_LILITAN = 8;

/** One turn of the funnel, the lowest first; `fase` is how far the whole has spun, in turns. */
function lilitan(i: number, fase: number): string {
  const [y, r] = [170 - 62 * i, 30 + 24 * i + 0.5 * i * i];
  const x = Math.sin(i * 0.9 + fase * 2 * Math.PI) * (26 - 3 * i);
  const d = `M${-r} -34Q0 -10 ${r} -34Q${r + 14} -6 ${r * 0.84} 22Q0 ${40 + r * 0.16} ${-r * 0.84} 22Q${-r - 14} -6 ${-r} -34Z`;
  const awal = r * (((fase + i * 0.37) % 1) * 1.2 - 0.9);
  const desir =
    gores(`M${awal} 12q${r * 0.3} 10 ${r * 0.6} 0`, '#FFFFFF', 7, 0.9) +
    gores(`M${-awal - r * 0.4} -6q${r * 0.2} 7 ${r * 0.4} 0`, ANGIN[2], 4);
  return taruh(padat(d, i % 2 ? ANGIN : ANGIN_TUA, desir, 10), di([x, y], -4));
}

const kilat = (x: number, y: number, putar: number) =>
  taruh(hiasan('M-6 -40H22L8 -8H26L-14 48L-4 8H-22Z', BAHAN.emas), { x, y, putar });

const corong = (fase: number) =>
  padat(sulur([0, 180, 20], [14 - 30 * fase, 216, 11], [40 - 70 * fase, 240, 2]), ANGIN, '', 5) +
  ulang(JUMLAH_LILITAN, (i) => lilitan(i, fase)) +
  kilat(fase < 0.5 ? 206 : -206, -236, fase < 0.5 ? -20 : 20) +
  mega(-130, -318, 240, MENDUNG) +
  mega(130, -326, 240, MENDUNG) +
  mega(0, -340, 280, MENDUNG) +
  raut('melolong', { y: -204, skala: 1.4, cermin: true }, BAHAN.turun);

const hembusan = (d: string) => bidang(d, ANGIN, { garis: 3, warnaGaris: ANGIN_TUA[2], bayang: 3 });

/** Half of a ring of wind round the host, 1 the near half and -1 the far; it is thickest at `puncak`, 0 to 1. */
function cincin(sisi: number, puncak: number): string {
  const busur = (rx: number, ry: number, tebal: number) =>
    Array.from({ length: 9 }, (_, i): Simpul => {
      const sudut = (Math.PI * i) / 8;
      return [
        rx * Math.cos(sudut),
        sisi * ry * Math.sin(sudut),
        2 + tebal * Math.max(0, 1 - Math.abs(i / 8 - puncak) * 1.8),
      ];
    });
  const daun = taruh(helaiDaun(sisi > 0 ? 0 : 1), di([(puncak - 0.5) * 300, sisi * 40], 200 * puncak, 0.7));
  return taruh(
    hembusan(sulur(...busur(160, 44, 10))) + taruh(hembusan(sulur(...busur(122, 32, 6))), { y: 34 }) + daun,
    { putar: -6 },
  );
}

const helaiDaun = (i: number) => bawa((garis) => daunTerbang(DAUN[i], garis * 0.7), { skala: 2.6 });
const kerikil = () =>
  hiasan(
    luwes([
      [-18, -8],
      [-2, -18],
      [18, -10],
      [20, 10],
      [-12, 16],
    ]),
    BAHAN.batu,
  );
const pusaran = (r: number) => gores(pilin(0, 0, r), ANGIN_TUA[2], 12) + gores(pilin(0, 0, r), ANGIN[0], 6);

const lenganAngin = (cermin: boolean) =>
  taruh(
    padat(
      sulur([110, -120, 30], [206, -90, 27], [270, -140, 22]),
      ANGIN,
      gores('M160 -130q-12 24 0 52M210 -118q0 28 14 50', ANGIN[2], 4),
    ) + taruh(tangan(cermin ? 'buka' : 'kepal', ANGIN), di([282, -164], 24, 1.6)),
    { cermin },
  );

const mengamuk = () =>
  taruh(cincin(-1, 0.3), { y: 20 }) +
  lenganAngin(true) +
  lenganAngin(false) +
  corong(0) +
  taruh(cincin(1, 0.7), { y: 20 }) +
  ulang(3, (i) => taruh(helaiDaun(i), di([(i % 2 ? 1 : -1) * (200 - 40 * i), -20 + 90 * i], 70 * i, 1.2))) +
  taruh(kerikil(), di([120, 170]));

const barisCincin = (nomor: number, puncak: number) => [
  bagian(`cincin-${nomor}-belakang`, [-174, -72, 174, 56], () => cincin(-1, puncak), { pusat: ASAL }),
  bagian(`cincin-${nomor}-depan`, [-174, -30, 174, 82], () => cincin(1, 1 - puncak), { pusat: ASAL }),
];

export const PUYUH: Aksi = {
  bagian: [
    ...[0, 1, 2].map((i) => bagian(`corong-${i + 1}`, [-258, -426, 258, 250], () => corong(i / 3), { rongga: ASAL })),
    ...barisCincin(1, 0.3),
    ...barisCincin(2, 0.7),
    ...[0, 1, 2].map((i) => bagian(`daun-${i + 1}`, [-30, -22, 30, 22], () => helaiDaun(i))),
    ...[1, 2, 3].map((i) => bagian(`pusaran-${i}`, [-42, -42, 42, 42], () => pusaran(16 + 6 * i))),
    bagian('kerikil', [-24, -24, 27, 21], kerikil),
  ],
  ikon: ikon([-276, -444, 276, 270], () => corong(0)),
  pahlawan: pahlawan([-369, -426, 342, 252], mengamuk, { wajah: [0, -200], lempar: [-282, -164] }),
};

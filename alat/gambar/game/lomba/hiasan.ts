// Festive pieces of both races: medal, flags, lantern, bunting and the bamboo picture frame. What is drawn in
// `BAHAN.netral` has a mask beside it, through which the page gives it a team's colour.
import type { Titik } from '../../../../sv-game/runtime/kanvas/sprite/tipe';
import type { Bingkai } from '../../atlas/tipe';
import { type Bahan, bulat, gores, kilau, persegi, pulas, segi, ulang } from '../../kuas';
import { taruh } from '../../lapis';
import { BAHAN, buatKuas, diRuas, hapus, type Kuas, kutub, pendar, type Ruas, sapuan } from './gaya';

const { padat, batang, bambu, keping } = buatKuas(4);

/** Path data of a five-pointed star. */
export const bintang = (x: number, y: number, jari: number) =>
  segi(Array.from({ length: 10 }, (_, i) => kutub(i * 36 - 90, i % 2 ? jari * 0.48 : jari, [x, y])));

/** A medal's disc round the origin. */
export const cakram = (kuas: Kuas, jari: number, logam: Bahan) =>
  kuas.padat(bulat(0, 0, jari), logam, { bulat: jari * 0.2 }) +
  gores(bulat(0, 0, jari * 0.74), logam[2], jari * 0.08) +
  pulas(bintang(jari * 0.04, jari * 0.09, jari * 0.58), logam[2]) +
  pulas(bintang(0, 0, jari * 0.56), logam[0]) +
  kilau(-jari * 0.55, -jari * 0.55, jari * 0.32);

export const medali = (kunci: string, logam: Bahan): Bingkai => ({
  kunci,
  size: [104, 116],
  pivot: [52, 6],
  gambar: () => batang(bulat(52, 14, 7), logam, 5, 0.8) + taruh(cakram(buatKuas(4.5), 46, logam), { x: 52, y: 64 }),
});

/** A frame and its mask: the cloth, less what is drawn over it. */
export function bertopeng(
  dasar: Omit<Bingkai, 'gambar'>,
  kain: string,
  lapis: () => readonly [bawah: string, atas: string],
) {
  const gambar = () => lapis().join('');
  const topeng = () => hapus(pulas(kain, '#fff'), lapis()[1]);
  return [
    { ...dasar, gambar },
    { ...dasar, kunci: `${dasar.kunci}-topeng`, gambar: topeng },
  ] satisfies Bingkai[];
}

export function pitaMedali(kunci = 'medali-pita'): Bingkai[] {
  const [kiri, kanan] = ['M6 6H36L58 76H36Z', 'M56 6H86L57 76H35Z'];
  const helai = (d: string, lajur: string) => padat(d, BAHAN.netral, { bulat: 5, corak: gores(lajur, '#fff', 7) });
  return bertopeng({ kunci, size: [91, 87], pivot: [46.1, 1.4], titik: { medali: [46.1, 86.3] } }, kiri + kanan, () => [
    helai(kanan, 'M72 2L45 78') + helai(kiri, 'M20 2L47 78'),
    padat(persegi(32, 70, 28, 12, 4), BAHAN.emas, { bulat: 3 }),
  ]);
}

/** A swallow-tailed flag flying to the right of a pole that is `tinggi` high; the pivot is the pole's foot. */
export function bendera(kunci: string, tinggi: number): Bingkai[] {
  const kain = 'M14 20C40 8 58 34 98 20L82 48L100 74C62 88 42 62 14 76Z';
  const lipatan = sapuan([52, 16], [58, 48], [54, 84], 16, BAHAN.netral[2], 0.45);
  return bertopeng({ kunci, size: [106, tinggi], pivot: [12, tinggi - 6] }, kain, () => [
    padat(kain, BAHAN.netral, { bulat: 6, corak: lipatan }),
    pulas(bintang(44, 46, 17), '#FFF8EC') +
      bambu([12, 14], [12, tinggi - 9], 7, 30) +
      padat(bulat(12, 11, 6.5), BAHAN.emas, { bulat: 3 }),
  ]);
}

/** A paper lantern round the origin, 2 × `jari` wide: its paper, and the caps and tassel over that. */
export function lampion(kuas: Kuas, jari: number, kertas: Bahan): [kertas: string, tutup: string] {
  const tinggi = jari * 0.9;
  const rusuk = [0.35, 0.72].map((bagian) => gores(bulat(0, 0, jari * bagian, tinggi), kertas[2], jari * 0.06, 0.6));
  const tutup = (y: number) =>
    kuas.keping(persegi(-jari * 0.4, y - jari * 0.11, jari * 0.8, jari * 0.22, 1), '#FFC93C');
  const corak = pendar(0, 0, jari * 0.95, '#FFF6C8', 0.95) + rusuk.join('');
  return [
    kuas.padat(bulat(0, 0, jari, tinggi), kertas, { bulat: jari * 0.16, corak }),
    kuas.keping(`M0 ${tinggi}l${jari * 0.2} ${jari * 0.7}h${-jari * 0.4}Z`, '#FFC93C') + tutup(-tinggi) + tutup(tinggi),
  ];
}

/** A lantern that hangs from a bent pole, carried to the left; the pivot is the pole's foot. */
export const lampionTongkat = (): Bingkai[] =>
  bertopeng({ kunci: 'lampion', size: [104, 176], pivot: [92, 170] }, bulat(38, 58, 32, 28.8), () => {
    const [kertas, tutup] = lampion(buatKuas(4), 32, BAHAN.netral).map((isi) => taruh(isi, { x: 38, y: 58 }));
    const tongkat = batang('M92 167C94 90 96 8 38 10', BAHAN.bambu, 6) + gores('M38 12v16', '#42170E', 3);
    return [tongkat + kertas, tutup];
  });

/** Pennants on a cord that hangs through three points. */
export function untaian(kuas: Kuas, tali: readonly Titik[], warna: readonly Bahan[], lebar: number, tinggi: number) {
  const ruas = tali.map(([x, y]): Ruas => [x, y, 1]);
  const helai = ulang(warna.length, (i) => {
    const t = (i + 0.5) / warna.length;
    const [[x, y], depan] = [diRuas(ruas, t), diRuas(ruas, t + 0.01)];
    const kain = `M${-lebar / 2} 0H${lebar / 2}Q${lebar * 0.3} ${tinggi * 0.55} ${i % 2 ? 2 : -2} ${tinggi}Q${-lebar * 0.3} ${tinggi * 0.5} ${-lebar / 2} 0Z`;
    const corak = gores(`M${-lebar} ${tinggi * 0.2}H${lebar}`, warna[i][0], tinggi * 0.07);
    const putar = (Math.atan2(depan[1] - y, depan[0] - x) * 180) / Math.PI;
    return taruh(kuas.padat(kain, warna[i], { bulat: lebar * 0.13, corak }), { x, y, putar: putar * 0.8 });
  });
  const garis = `M${Array.from({ length: 25 }, (_, i) =>
    diRuas(ruas, i / 24)
      .slice(0, 2)
      .join(' '),
  ).join('L')}`;
  return helai + kuas.batang(garis, BAHAN.tali, lebar * 0.07, 0.6);
}

/** One swag of bunting; copies join where `ikatKanan` meets the next pivot. */
export function bunting(warna: readonly Bahan[]): Bingkai {
  const pivot: Titik = [3.3, 3.9];
  const ikatKanan: Titik = [301.5, 4.5];
  const gambar = () => untaian(buatKuas(3.5), [pivot, [78, 34], [152, 44], [226, 34], ikatKanan], warna, 50, 74);
  return { kunci: 'bunting', size: [305, 126], pivot, titik: { ikatKanan }, gambar };
}

const SUDUT = 96;
const TEPI = { panjang: 144, lebar: 48, ruas: 72 };
const LEBAR_BAMBU = 30;

/** A corner whose poles lie `x` and `y` from its upper left: they cross, end in a cut and are lashed with rope. */
function sudutBingkai(x: number, y: number): string {
  const ujung = (letak: number) => (letak < SUDUT / 2 ? [20, SUDUT + 40] : [-40, SUDUT - 20]);
  const [[kiri, kanan], [atas, bawah]] = [ujung(x), ujung(y)];
  const ikat = (putar: number) =>
    taruh(
      ulang(3, (i) => batang(`M-18 ${(i - 1) * 7}H18`, BAHAN.merah, 5, 0.5)),
      { x, y, putar },
    );
  return (
    bambu([x, atas], [x, bawah], LEBAR_BAMBU, 200) +
    bambu([kiri, y], [kanan, y], LEBAR_BAMBU, 200) +
    ikat(45) +
    ikat(-45) +
    keping(bulat(x, y, 7), '#FFC93C')
  );
}

/** The eight pieces of the photo's frame. The page lays them by their rectangles, so every pivot is a corner. */
export function bingkaiFoto(): Bingkai[] {
  const [dekat, jauh] = [TEPI.lebar / 2, SUDUT - TEPI.lebar / 2];
  const { panjang, lebar, ruas } = TEPI;
  const bagian = (nama: string, size: Bingkai['size'], gambar: () => string): Bingkai => ({
    kunci: `bingkai-${nama}`,
    size,
    pivot: [0, 0],
    gambar,
  });
  const sudut = (nama: string, x: number, y: number) =>
    bagian(`sudut-${nama}`, [SUDUT, SUDUT], () => sudutBingkai(x, y));
  const datar = (nama: string) =>
    bagian(`tepi-${nama}`, [panjang, lebar], () => bambu([-ruas, dekat], [panjang + ruas, dekat], LEBAR_BAMBU, ruas));
  const tegak = (nama: string) =>
    bagian(`tepi-${nama}`, [lebar, panjang], () => bambu([dekat, -ruas], [dekat, panjang + ruas], LEBAR_BAMBU, ruas));
  return [
    sudut('ki', dekat, dekat),
    sudut('ka', jauh, dekat),
    sudut('kib', dekat, jauh),
    sudut('kb', jauh, jauh),
    datar('atas'),
    datar('bawah'),
    tegak('kiri'),
    tegak('kanan'),
  ];
}

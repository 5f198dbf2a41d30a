import { jepitSatu } from '../../../runtime/kanvas/easing';
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import { campurWarna, warnaAlfa } from '../../../shared/warna';
import { puncakTangga } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { TINGGI } from '../../tetapan';
import { type Bobot, bobotZona, LANGIT } from './bobot';

/** By sky: the colours at the top, in the middle and at the bottom. */
const WARNA_LANGIT = [
  ['#7FC8F0', '#BFE6F7', '#FFE9C2'],
  ['#F7A84A', '#FDC87C', '#FFF0C8'],
  ['#F05D42', '#F9A357', '#FDE9C6'],
  ['#4A2A6E', '#B0508A', '#F6A07A'],
  ['#1B0F33', '#3A1F62', '#6A3A7A'],
];
/** What the abyss darkens towards, far below ground. */
const WARNA_JURANG = ['#0C0620', '#1E1240', '#3C2256'];

/** The sun in the four skies that have one; its height is a share of the screen's. */
const MATAHARI_ZONA = [
  { tinggi: 0.34, jari: 60, isi: '#FFFCEB', tepi: '#FFE7A6', halo: '#FFF4CE', sinar: 0.35 },
  { tinggi: 0.5, jari: 84, isi: '#FFEBB0', tepi: '#FFC45A', halo: '#FFD68C', sinar: 0.75 },
  { tinggi: 0.66, jari: 124, isi: '#FFD9A0', tepi: '#FFAA66', halo: '#FFBA76', sinar: 1 },
  { tinggi: 0.9, jari: 140, isi: '#FFB98E', tepi: '#FF8A6A', halo: '#FF9678', sinar: 0.1 },
];

export const X_MATAHARI = 150;
export const JANGKAU_HALO = 2.6;
export const ATAS_KABUT = 0.35 * TINGGI;

/** The weighted mean of the first skies' colours, as many as are given. */
function rataWarna(warna: readonly string[], bobot: Bobot): string {
  let jumlah = 0;
  return warna.reduce((hasil, satu, zona) => {
    jumlah += bobot[zona];
    return bobot[zona] ? campurWarna(hasil, satu, bobot[zona] / jumlah) : hasil;
  }, warna[0]);
}

function warnaLangit(pos: number, bobot: Bobot): string[] {
  const dalam = 0.65 * jepitSatu((-pos - 300) / 500);
  return WARNA_JURANG.map((gelap, i) => {
    const warna = WARNA_LANGIT.map((langit) => langit[i]);
    return campurWarna(rataWarna(warna, bobot), gelap, dalam);
  });
}

function buatMatahari(ctx: Ctx, bobot: Bobot) {
  const kuat = 1 - bobot[LANGIT.jurang];
  const angka = (nama: 'tinggi' | 'jari' | 'sinar') =>
    MATAHARI_ZONA.reduce((jumlah, satu, zona) => jumlah + satu[nama] * bobot[zona], 0) / (kuat || 1);
  const warna = (nama: 'isi' | 'tepi' | 'halo') =>
    rataWarna(
      MATAHARI_ZONA.map((satu) => satu[nama]),
      bobot,
    );
  const [y, jari, cahaya] = [TINGGI * angka('tinggi'), angka('jari'), warna('halo')];
  const halo = ctx.createRadialGradient(X_MATAHARI, y, 0.6 * jari, X_MATAHARI, y, JANGKAU_HALO * jari);
  halo.addColorStop(0, warnaAlfa(cahaya, 0.42 * kuat));
  halo.addColorStop(1, warnaAlfa(cahaya, 0));
  return { kuat, y, jari, halo, sinar: angka('sinar') * kuat, isi: warna('isi'), tepi: warna('tepi') };
}

export type Matahari = ReturnType<typeof buatMatahari>;

/** The summit is an argument only because another summit means other colours at the same step. */
const suasana = hafalkan((ctx: Ctx, pos: number, _puncak: number) => {
  const bobot = bobotZona(pos);
  const [atas, tengah, bawah] = warnaLangit(pos, bobot);
  const langit = ctx.createLinearGradient(0, 0, 0, TINGGI);
  langit.addColorStop(0, atas);
  langit.addColorStop(0.55, tengah);
  langit.addColorStop(1, bawah);
  const kabut = ctx.createLinearGradient(0, ATAS_KABUT, 0, TINGGI);
  kabut.addColorStop(0, warnaAlfa(bawah, 0));
  kabut.addColorStop(1, warnaAlfa(bawah, 0.3 * (1 - 0.5 * bobot[LANGIT.senja])));
  return { langit, kabut, bukit: campurWarna(bawah, '#9C86B8', 0.38), matahari: buatMatahari(ctx, bobot) };
}, 64);

/** The colours and the sun at a step. They are mixed anew only at every half step, which no eye tells apart. */
export const suasanaLangit = (ctx: Ctx, pos: number) => suasana(ctx, Math.round(2 * pos) / 2, puncakTangga());

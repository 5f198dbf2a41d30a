// What the heroes are built of. They are drawn about 600 units high, one unit to a pixel of the largest cards.
import { bayangan, gradasiBulat, saring, simpan } from '../../../../cat';
import { type Letak, taruh } from '../../../../lapis';
import { type Bahan, bidang, bulat, diDalam, GARIS, gores, pulas, ulang } from '../../gaya';
import { antara, arahKe, dari, di, sulur, type Titik } from '../bentuk';

export const GARIS_TOKOH = 4.5;
export const LIDAH = '#FF6F7D';
export const RONGGA = '#7A1024';

export const padat = (d: string, bahan: Bahan, corak = '', bayang = 9) =>
  bidang(d, bahan, { garis: GARIS_TOKOH, bayang, corak });

/** A small part that lies on a larger one. */
export const hiasan = (d: string, bahan: Bahan, corak = '') => bidang(d, bahan, { garis: 3, bayang: 4, corak });

export const coret = (d: string, tebal = 4) => gores(d, GARIS, tebal);

/** A prop at a hero's size, with the hero's outline. */
export const bawa = (properti: (garis: number) => string, letak: Letak) =>
  taruh(properti(GARIS_TOKOH / (letak.skala ?? 1)), letak);

const LUAS = 'x="-1000" y="-1000" width="2000" height="2000"';

/** Shows a drawing as far as the mask is white. */
function bertopeng(isi: string, topeng: string): string {
  const nama = simpan((id) => `<mask id="${id}" maskUnits="userSpaceOnUse" ${LUAS}>${topeng}</mask>`);
  return `<g mask="${nama}">${isi}</g>`;
}

/** A figure's parts, the undermost first. Each casts a shadow on those below it, and none beside the figure. */
export function tumpuk(...lapisan: string[]): string {
  const putih = saring('<feFlood flood-color="#fff"/><feComposite operator="in" in2="SourceAlpha"/>', 0.1);
  const bayang = bayangan(12, 2.5, 0.3, '#3A0F30', 4);
  const berbayang = lapisan.filter(Boolean).map((satu) => taruh(satu, { saring: bayang }));
  return bertopeng(berbayang.join(''), taruh(lapisan.join(''), { saring: putih }));
}

/** Lets a limb that lies on the body grow out of it: round its root it fades, outline and all. */
export function menyatu(tungkai: string, [x, y]: Titik, r: number): string {
  const lubang = gradasiBulat(0.5, 0.5, 0.5, ['#000', 0.72], ['#000', 1, 0]);
  return bertopeng(tungkai, `<rect ${LUAS} fill="#fff"/>${pulas(bulat(x, y, r), lubang)}`);
}

export interface GayaMata {
  iris: Bahan;
  /** Where it looks, in shares of its radii. */
  lirik?: Titik;
  /** The upper lid's edge at the left and the right corner: -1 is the eye's top, 0 its middle. */
  kelopak?: Titik;
  /** The iris's share of the eye. */
  besar?: number;
  putih?: string;
}

export function mata([x, y]: Titik, [rx, ry]: Titik, gaya: GayaMata): string {
  const { iris, lirik = [0.2, 0], kelopak = [-1.3, -1.3], besar = 0.7, putih = '#FFFFFF' } = gaya;
  const bola = bulat(0, 0, rx, ry);
  const [lebar, tinggi] = [rx * besar, ry * besar];
  const manik =
    pulas(bulat(0, 0, lebar, tinggi), iris[2]) +
    pulas(bulat(0, tinggi * 0.22, lebar * 0.8, tinggi * 0.68), iris[1]) +
    pulas(bulat(0, tinggi * 0.58, lebar * 0.5, tinggi * 0.26), iris[0]) +
    pulas(bulat(0, -tinggi * 0.05, lebar * 0.52, tinggi * 0.54), '#24100C') +
    pulas(
      bulat(-lebar * 0.36, -tinggi * 0.3, lebar * 0.34) + bulat(lebar * 0.42, tinggi * 0.3, lebar * 0.15),
      '#FFFFFF',
    );
  const tepi = `M${-rx - 6} ${kelopak[0] * ry}L${rx + 6} ${kelopak[1] * ry}`;
  const isi =
    pulas(bola, '#D9CBE6') +
    pulas(bulat(0, ry * 0.2, rx, ry), putih) +
    taruh(manik, { x: lirik[0] * rx, y: lirik[1] * ry }) +
    coret(tepi, 9);
  const bingkai = pulas(bulat(0, -1.5, rx + 3, ry + 4), GARIS);
  return taruh(diDalam(`${tepi}V${ry + 6}H${-rx - 6}Z`, bingkai + diDalam(bola, isi)), { x, y });
}

/** An eye screwed shut with laughter. */
export const mataTerpejam = ([x, y]: Titik, rx: number) =>
  pulas(sulur([x - rx, y + 6, 2.4], [x, y - 6, 4.4], [x + rx, y + 6, 2.4]), GARIS);

/** An open mouth; the tongue lies at a point of it, and `gigi` is the path data of its teeth. */
export const mulut = (d: string, [x, y, r]: readonly number[], gigi = '') =>
  coret(d, 7) + pulas(d, RONGGA) + diDalam(d, pulas(bulat(x, y, r, r * 0.7), LIDAH) + pulas(gigi, '#FFFFFF'));

export const pipi = (x: number, y: number, r: number) => pulas(bulat(x, y, r, r * 0.62), '#FF7A70', 0.45);

export type Telapak = 'buka' | 'kepal';

/** A hand round its middle, fingers up and thumb to the left. */
export function tangan(telapak: Telapak, bahan: Bahan): string {
  if (telapak === 'kepal') {
    const buku = ulang(4, (i) => bulat(-16 + 11.4 * i, -13 + Math.abs(i - 1.4) * 2, 8.4, 11));
    const lipatan = coret('M-10 -20v14M1 -22v17M12 -19v15', 2.6);
    return (
      padat(bulat(0, 0, 24, 21) + buku, bahan, lipatan, 5) + hiasan(sulur([-19, 8, 8], [-10, 1, 8], [4, 2, 6.4]), bahan)
    );
  }
  const jari = (i: number) => {
    const arah = { x: -12 + 8.6 * i, putar: -16 + 17 * i };
    return sulur(
      [...dari(arah, [0, -4]), 7.6],
      [...dari(arah, [0, -24]), 6.8],
      [...dari(arah, [2, i === 3 ? -33 : -41]), 6],
    );
  };
  const jempol = sulur([-10, 10, 10], [-26, 2, 7.6], [-36, -9, 6.4]);
  return padat(bulat(0, 3, 21, 20) + ulang(4, jari) + jempol, bahan, gores('M-9 2q10 2 10 13', bahan[2], 2.6), 5);
}

export type Lengan = readonly [siku: Titik, tangan: Titik, telapak: Telapak];
/** Knee, ankle, and the foot's turn in degrees. */
export type Kaki = readonly [lutut: Titik, tumit: Titik, putar: number];

/** How a hero on two legs stands. Of each pair of limbs the first is the one on the picture's left. */
export interface Sikap {
  /** The middle of the face, and of the chest, each with its tilt in degrees. */
  kepala: readonly [Titik, number];
  badan: readonly [Titik, number];
  lengan: readonly [Lengan, Lengan];
  kaki: readonly [Kaki, Kaki];
  /** Before the throw he gathers himself; with it he shouts. */
  raut: Raut;
}

export type Raut = 'ancang' | 'seru';

export const KIRI = 0;
export const KANAN = 1;

export const letakBadan = ({ badan }: Sikap) => di(...badan);
export const letakKepala = ({ kepala }: Sikap, skala = 1) => di(...kepala, skala);

/** A shoulder or a hip: the right one is given, in the torso's own coordinates. */
export const sendi = (sikap: Sikap, [x, y]: Titik, sisi: number) => dari(letakBadan(sikap), [sisi ? x : -x, y]);

type TigaJari = readonly [pangkal: number, tengah: number, ujung: number];

/** Path data of a limb from its socket over its joint, with its three radii. */
export const tungkai = (pangkal: Titik, [tengah, ujung]: Lengan | Kaki, jari: TigaJari) =>
  sulur([...pangkal, jari[0]], [...tengah, jari[1]], [...ujung, jari[2]]);

/** Where something worn lies on the lower half of a limb, pointing along it: 1 is at its end. */
export const diTungkai = ([tengah, ujung]: Lengan | Kaki, bagian: number, skala = 1) =>
  di(antara(tengah, ujung, bagian), arahKe(tengah, ujung), skala);

export const tanganDi = (lengan: Lengan, sisi: number, bahan: Bahan, skala = 1) =>
  taruh(tangan(lengan[2], bahan), { ...diTungkai(lengan, 1, skala), cermin: sisi === KIRI });

/** The points that every hero's frames carry. */
export const titikSikap = (sikap: Sikap, tanganLempar: Titik) => ({
  wajah: sikap.kepala[0],
  massa: sikap.badan[0],
  tanganLempar,
});

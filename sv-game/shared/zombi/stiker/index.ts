// The stickers of the action cards. The page builds them itself, and the asset build makes their picture files.
import { ambilMilik } from '../../bersih/saring';
import type { KindZombi } from '../aksi';
import { type Bentuk, jalur, type Seni, TEBAL_GARIS, TINTA } from './bentuk';
import { bakiak, kerupuk } from './gratis';
import { SENI_KEBUN } from './kebun';
import { HIJAU, JINGGA } from './keping';
import { SENI_LAPAR } from './lapar';

const SENI_STIKER_ZOMBI: Readonly<Record<KindZombi, () => Seni>> = {
  ...SENI_LAPAR,
  ...SENI_KEBUN,
  kerupukLapar: () => kerupuk(JINGGA),
  kerupukKebun: () => kerupuk(HIJAU),
  bakiakLapar: () => bakiak(JINGGA),
  bakiakKebun: () => bakiak(HIJAU),
};

/** The art's 100 units with a margin of 12 for the rim. */
export const SISI_STIKER = 124;

function siluet(bentuk: Bentuk, tebal: number): string {
  if (bentuk.jenis === 'grup') {
    return `<g transform="${bentuk.ubah}">${bentuk.isi.map((anak) => siluet(anak, tebal)).join('')}</g>`;
  }
  if (bentuk.jenis !== 'garis') return `<path d="${bentuk.d}"/>`;
  // A thick line gets as broad a halo as a solid does.
  return `<path d="${bentuk.d}" fill="none" stroke-width="${jalur`${tebal + Math.max(0, bentuk.lebar - TEBAL_GARIS)}`}"/>`;
}

const lapisTepi = (seni: Seni, warna: string, tebal: number) =>
  `<g fill="${warna}" stroke="${warna}" stroke-width="${tebal}">${seni.map((bentuk) => siluet(bentuk, tebal)).join('')}</g>`;

/** All but the shape itself, moved a little: cut at the shape's edge, a crescent is left. */
const sabit = (d: string, warna: string, geser: number) =>
  `<path d="M-200-200H200V200H-200Z${d}" fill-rule="evenodd" fill="${warna}" transform="${jalur`translate(${0.8 * geser} ${geser})`}"/>`;

function lukis(seni: Seni): string {
  let banyakKlip = 0;
  function satu(bentuk: Bentuk): string {
    if (bentuk.jenis === 'grup') return `<g transform="${bentuk.ubah}">${bentuk.isi.map(satu).join('')}</g>`;
    const { d } = bentuk;
    if (bentuk.jenis === 'garis') {
      return `<path d="${d}" fill="none" stroke="${bentuk.warna}" stroke-width="${bentuk.lebar}"/>`;
    }
    const tepi = `stroke="${TINTA}" stroke-width="${bentuk.tepi}"`;
    if (bentuk.jenis === 'datar')
      return `<path d="${d}" fill="${bentuk.warna}" fill-opacity="${bentuk.pekat}" ${tepi}/>`;
    const [terang, badan, gelap] = bentuk.warna;
    const id = `klip${banyakKlip++}`;
    const cahaya = sabit(d, terang, 1 + 0.4 * bentuk.volume) + sabit(d, gelap, -0.8 - bentuk.volume);
    return (
      `<clipPath id="${id}"><path d="${d}"/></clipPath>` +
      `<g clip-path="url(#${id})"><path d="${d}" fill="${badan}"/>${cahaya}${bentuk.dalam.map(satu).join('')}</g>` +
      `<path d="${d}" fill="none" ${tepi}/>`
    );
  }
  return seni.map(satu).join('');
}

/**
 * A kind's sticker as SVG in a square of `SISI_STIKER`: dark rim, cream halo, art. Each clip path is followed by the
 * one element that uses it.
 */
export function gambarStikerZombi(kind: string): string {
  const seni = (ambilMilik(SENI_STIKER_ZOMBI, kind) ?? SENI_STIKER_ZOMBI.kerupukLapar)();
  const isi = lapisTepi(seni, TINTA, 19) + lapisTepi(seni, '#fff1d6', 12.5) + lukis(seni);
  return `<g transform="translate(12 12)" stroke-linejoin="round" stroke-linecap="round">${isi}</g>`;
}

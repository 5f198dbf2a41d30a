import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import type { Arus } from '../../inti/arus';
import { keadaanTangga as S } from '../../keadaan';
import { dayaSisi } from '../daya';
import type { KeadaanHost } from '../rig/tipe';
import { berproperti } from './tabel';
import type { LajurProperti, Properti } from './tipe';

const BATAS_PROPERTI = 3;
const BATAS_PROPERTI_T1 = 2;

/** How many flows of a lane get a prop. */
export const batasProperti = (tierSatu: boolean): number => (tierSatu ? BATAS_PROPERTI_T1 : BATAS_PROPERTI);

/** A prop's size: it pops in over a sixth of a second. */
export const popArus = ({ t0 }: Arus): number => EASING.outBack(jepitSatu(6 * (S.now - t0)));

/** Whether the flow at this place in the list is the first of its lane. */
export function pertamaDiLajur(indeks: number): boolean {
  for (let i = 0; i < indeks; i++) if (S.arus[i].akey === S.arus[indeks].akey) return false;
  return true;
}

const kolam: Properti[] = [];
const tampil: Properti[] = [];
let jumlah = 0;

function tampilkan(lajur: LajurProperti, arus: Arus, k: number) {
  kolam[jumlah] ??= { lajur, arus, k, pop: 0, daya: 0 };
  const properti = kolam[jumlah];
  properti.lajur = lajur;
  properti.arus = arus;
  properti.k = k;
  properti.pop = popArus(arus);
  properti.daya = dayaSisi(arus.sisi);
  tampil[jumlah++] = properti;
}

function tampilkanLajur(lajur: LajurProperti) {
  let k = 0;
  for (const arus of S.arus) {
    if (arus.akey !== lajur) continue;
    if (k < batasProperti(arus.tier === 1)) tampilkan(lajur, arus, k);
    k++;
  }
}

/** The props that show now, lane by lane. The list and its records are refilled by the next call. */
export function kelompokProperti(): readonly Readonly<Properti>[] {
  jumlah = 0;
  for (let i = 0; i < S.arus.length; i++) {
    const lajur = S.arus[i].akey;
    if (berproperti(lajur) && pertamaDiLajur(i)) tampilkanLajur(lajur);
  }
  tampil.length = jumlah;
  return tampil;
}

export function lajurBerjalan(lajur: LajurProperti): boolean {
  for (const { akey } of S.arus) if (akey === lajur) return true;
  return false;
}

/** In these states his hands are up and hold the balloons; in all others they are tied to the knob. */
export const tanganTerangkat = (keadaan: KeadaanHost): boolean => keadaan === 'balon' || keadaan === 'tegang';

/** The dragon or the balloons have hold of his lid. */
export const tutupTertutup = (): boolean =>
  lajurBerjalan('turun4') || (lajurBerjalan('naik1') && !tanganTerangkat(S.vis.pose));

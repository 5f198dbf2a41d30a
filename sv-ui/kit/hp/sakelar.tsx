/*
 * A settings row with a switch for masking names. It holds no state: the caller passes `on` and
 * must store what `onChange` reports. One text both titles the row and names the switch.
 */
import type { ReactNode } from 'react';
import { TEKS_HP } from '../../teks/teks-hp';
import { Sakelar as SakelarHp } from '../sakelar';
import { BarisAturHp } from './baris';

export { Sakelar as SakelarHp } from '../sakelar';

export interface PropsSakelarSamarNama {
  on: boolean;
  onChange: (on: boolean) => void;
  isi?: ReactNode;
}

export const SakelarSamarNama = ({ on, onChange, isi }: PropsSakelarSamarNama) => (
  <BarisAturHp ikon="perisai" ukuranIkon={18} judul={TEKS_HP.samarJudul} isi={isi}>
    <SakelarHp on={on} onChange={onChange} label={TEKS_HP.samarJudul} />
  </BarisAturHp>
);

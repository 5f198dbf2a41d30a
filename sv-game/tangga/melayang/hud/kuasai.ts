import { jenisAduM } from '../../../shared/tangga/pendukung';
import type { Sisi } from '../../../shared/tangga/sisi';
import { hitungKuasai, kuasaiKosong } from '../../inti/kuasai';
import { keadaanTangga as S } from '../../keadaan';
import { type AksiLajurM, KATALOG_M } from '../../lajur';
import { type KeadaanKuasai, keadaanMelayang } from '../keadaan';

const kuasai: KeadaanKuasai = { ...kuasaiKosong(), aktif: { naik: false, turun: false }, jenis: '', net: 0 };
const adu = { lajuNaik: 0, lajuTurun: 0, kuasaiNaik: false, kuasaiTurun: false };

/** Who dominates now. It refills one record: to notice a change of `jenis`, read the old one first. */
export function keadaanKuasai(): KeadaanKuasai {
  hitungKuasai(S, kuasai);
  adu.kuasaiNaik = kuasai.aktif.naik = kuasai.utama.naik !== null;
  adu.kuasaiTurun = kuasai.aktif.turun = kuasai.utama.turun !== null;
  adu.lajuNaik = S.laju.naik;
  adu.lajuTurun = S.laju.turun;
  return Object.assign(kuasai, jenisAduM(adu));
}

export const kuasaiKini = (): Readonly<KeadaanKuasai> => keadaanMelayang.kuasaiM ?? keadaanKuasai();

/** The action with which a side dominates. */
export function aksiKuasai(sisi: Sisi): Readonly<AksiLajurM> | undefined {
  const km = kuasaiKini().utama[sisi]?.km;
  return km && KATALOG_M[km];
}

export { buatBarisanPentoldaki } from './barisan';
export type { AkhirInfo, BarisanPentoldaki, KuatEfekBarisan, PinNama } from './tipe';

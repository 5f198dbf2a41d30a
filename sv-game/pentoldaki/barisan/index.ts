export { buatBarisanPentoldaki } from './barisan';
export type { AkhirInfo, BarisanPentoldaki, PinNama } from './tipe';

export { buatPendar, jalurWajik, kilauEmpat } from './hiasan';
export * from './pelukis';
export { PENEMPATAN_PENTOLDAKI } from './penempatan';
export { tinggiLabelKucing } from './sprite/kucing';
export { tinggiLabelPembeli } from './sprite/pembeli';
export type * from './tipe';
export { JARI_RODA } from './vektor/gerobak';
export { gambarKucingVektor } from './vektor/kucing';

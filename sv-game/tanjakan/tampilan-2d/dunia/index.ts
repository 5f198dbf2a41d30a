// The world of the side view: zones, camera, backdrop, road, roadside, markers and buildings. It loads without a page.
export * from './gedung/gambar';
export {
  buatKeadaanGedung,
  guncangGedung,
  type KeadaanGedung,
  ledakkanGedung,
  perbaruiGedung,
  pulihkanGedung,
  rayakanGedung,
} from './gedung/keadaan';
export * from './gedung/tabel';
export * from './jalan/debu';
export { buatJalurJalan, type InfoJalan, perbaruiJalurJalan } from './jalan/jalur';
export * from './jalan/pagar';
export * from './jalan/tanah';
export * from './kamera';
export * from './latar';
export * from './marka/lintasan';
export * from './marka/perayaan';
export { tandaiTekanTembok } from './marka/tembok';
export type { KonteksMarka } from './marka/tipe';
export * from './muat';
export { ZONA_AWAL_2D } from './tabel-zona';
export * from './tepi';
export * from './zona';

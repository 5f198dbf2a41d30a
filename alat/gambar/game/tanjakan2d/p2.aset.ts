/*
 * Gathers the p2 drawings into one map by name, then turns them into picture files and a single
 * manifest. The loops add the vehicles and the effect strips while the module loads. `semua` is
 * taken after them and feeds both the files and the sizes in the manifest, so the two list the
 * same names; a drawing added to `gambar` later would miss both.
 */
import { hadapSprite } from '../../../../sv-game/tanjakan/tampilan-2d/kendaraan/tabel';
import type { EfekP2, ManifesP2 } from '../../../../sv-game/tanjakan/tampilan-2d/kuas/manifes';
import { cermin, garisi, type Lukisan, lukisan, petak } from './gaya';
import { MOLEN, TUMPUKAN_SPEAKER } from './kendaraan/lain';
import { TANAH, UTUH } from './kendaraan/utuh';
import { produkJson, produkLukisan } from './manifes';
import { FX, FX_CAHAYA } from './p2/fx';
import { LIVERY } from './p2/livery';
import { MASSA } from './p2/massa';
import { DIAL, PAPAN } from './p2/papan';
import { PODIUM } from './p2/podium';
import { TRIBUN } from './p2/tribun';
import { ORANG_P2 } from './p2/warga';

const gambar: Record<string, Lukisan> = {
  ...PAPAN,
  ...TRIBUN,
  ...MASSA,
  ...PODIUM,
  ...ORANG_P2,
  ...LIVERY,
  'k-speaker': TUMPUKAN_SPEAKER,
  'k-molen': garisi(MOLEN),
};
const kendaraan: Record<string, { dasar: number }> = { 'k-speaker': { dasar: 1 }, 'k-molen': { dasar: 1 } };
const efek: Record<string, EfekP2> = {};

for (const [jenis, utuh] of Object.entries(UTUH)) {
  const nama = `k-${jenis}`;
  // `UTUH` is drawn facing right, so a sprite whose direction is -1 gets mirrored here.
  gambar[nama] = garisi(hadapSprite(nama) === -1 ? cermin(utuh) : utuh);
  kendaraan[nama] = { dasar: TANAH };
}
for (const [nama, [jalur, sel]] of Object.entries(FX)) {
  const cahaya = FX_CAHAYA.includes(nama);
  gambar[`fx-${nama}`] = cahaya ? lukisan(jalur.w, jalur.h, petak(0, 0, jalur.w, jalur.h, '#000'), jalur.isi) : jalur;
  // With 'lighter' the black backing adds nothing, so only the glow shows.
  efek[nama] = { ...sel, blend: cahaya ? 'lighter' : undefined };
}

const semua = Object.entries(gambar);
const manifes: ManifesP2 = {
  gambar: Object.fromEntries(semua.map(([nama, { w, h }]) => [nama, { w, h }])),
  efek,
  kendaraan,
  dial: DIAL,
};

export const PRODUK = [
  ...semua.map(([nama, satu]) => produkLukisan(`p2/${nama}.webp`, satu)),
  produkJson('p2', manifes),
];

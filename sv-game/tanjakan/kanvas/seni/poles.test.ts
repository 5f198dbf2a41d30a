/*
 * Checks the polish sprites against the measures and names used elsewhere: anchors, the cast's
 * files and seats, lengths along the road, and the heights of the zones' props. Everything is read
 * from the registered `GAMBAR` and `BERKAS`, so registration comes first. Pixel distances times
 * `k` are compared with metres through the road's projection.
 */
import { expect, test } from 'vitest';
import { PERAN_25 } from '../../../shared/tanjakan/kanvas-25d';
import { daftarkanSeni25 } from '../daftar-25d';
import { UKURAN_POLES } from '../pemeran-poles';
import { DUNIA } from './dunia';
import { BERKAS, GAMBAR } from './gambar';
import { PROPERTI_ZONA } from './zona';

daftarkanSeni25();

const DARAT = 'bemperBelakang bemperDepan tanah';
/**
 * Expands to ten ids, five poses for each team, joined into one row of the table.
 */
const TIM = ['maju', 'mundur'];

// The views skip an anchor that is not there without a word.
test.each([
  ['maju.kelinci', `${DARAT} kaitBelakang lencanaN telinga`],
  ['maju.bajaj', `${DARAT} kaitBelakang kaitDepan kursi-2 knalpot`],
  ['maju.mudik', `${DARAT} atap`],
  ['maju.barongsai', `${DARAT} kontak kepala ekor`],
  ['maju.heli', 'ekor hidung rotor kaitTali kaitBawah'],
  ['maju.pesawat', 'ekor hidung kaitBelakang taliUjung'],
  ['mundur.ondel', `${DARAT} tanganJauh tanganDekat kepala mahkota`],
  ['mundur.mogok2', `${DARAT} uap hazard roda-1`],
  ['mundur.molen', `${DARAT} drum corong`],
  ['t2.tangkiraya', `${DARAT} atapTangki label panelTangki panelPintu`],
  ['t2.kopdes', `${DARAT} label panelBak panelPintu`],
  ['t2.mbg', `${DARAT} kaitDepan label atap tangki sopir jendelaSopir panelSamping panelBelakang`],
  ['t2.horeg', `${DARAT} label spanduk speaker-9`],
  ['t2.gerbang-start t2.gerbang-finish', 'kakiJauh kakiDekat papan plat'],
  ['t2.terowongan-masuk', 'mulutJauh mulutDekat'],
  ['t2.terowongan-keluar', 'kakiKiri kakiKanan mulut'],
  ['t2.jembatan', 'dekatKiri dekatKanan jauhKiri jauhKanan rangkaDepan'],
  ['podium.1 podium.2 podium.3', 'panel atas'],
  [
    TIM.flatMap((tim) => ['sorak', 'lompat', 'panji', 'tepuk', 'duduk'].map((pose) => `pendukung.${tim}-${pose}`)).join(
      ' ',
    ),
    'kepala kaki mahkota',
  ],
])('%s has its anchors', (ids, nama) => {
  for (const id of ids.split(' '))
    expect(Object.keys(GAMBAR[`poles.${id}`].titik ?? {})).toEqual(expect.arrayContaining(nama.split(' ')));
});

test('every tiered vehicle has its sprite, its file and its seats', () => {
  const pemeran = Object.values(PERAN_25).filter(({ km }) => km);
  // A fixed count keeps the loop below from passing on an empty or shortened cast; change it along
  // with the tiers.
  expect(pemeran).toHaveLength(20);
  for (const { peran = '', bak = [] } of pemeran) {
    const { b, titik = {} } = GAMBAR[peran];
    expect(BERKAS[b], peran).toBeDefined();
    expect(Object.keys(titik), peran).toEqual(expect.arrayContaining([...bak]));
  }
});

test.each([
  ...Object.entries(UKURAN_POLES).map(
    ([id, [panjang]]) => [id, 'bemperBelakang', 'bemperDepan', /mundur|horeg/.test(id) ? -panjang : panjang] as const,
  ),
  ['poles.t2.jembatan', 'dekatKiri', 'dekatKanan', 26] as const,
])('%s reaches from %s to %s over %d m of road', (id, dari, ke, meter) => {
  const { titik, k } = GAMBAR[id];
  const [a, b] = [dari, ke].map((nama) => titik?.[nama].flat() ?? []);
  // For the bridge, 26 m means about 697.7 pixels across and -348.8 down the screen, each within
  // 0.05.
  for (const sumbu of [0, 1]) expect((b[sumbu] - a[sumbu]) * k).toBeCloseTo(meter * DUNIA.proyeksi.A[sumbu], 1);
});

test("the props' group holds the zones' props, each as tall as its row says", () => {
  // `jalan` is set aside because its rows are checked by id but not by height.
  const { jalan, ...zona } = PROPERTI_ZONA;
  const benda = Object.values(zona).flat();
  const segrup = Object.keys(GAMBAR).filter((id) => GAMBAR[id].grup === 'polesT2benda');
  // Both lists are sorted and compared whole, so a prop without a row, a row without a prop and a
  // repeated row all fail.
  expect(segrup.sort()).toEqual([...benda, ...jalan].map(({ id }) => id).sort());
  // 27 is the pixels of one metre of height, as in `DUNIA.proyeksi.Z`; a prop 2 m tall must
  // measure about 54 after `k`.
  for (const { id, tinggi } of benda) expect((GAMBAR[id].h * GAMBAR[id].k) / 27, id).toBeCloseTo(tinggi, 1);
});

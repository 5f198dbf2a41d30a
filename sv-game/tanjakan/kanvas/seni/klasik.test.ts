/*
 * Checks the art tables against the names that the cast, the world and the views rely on, and the
 * portal's state against its HP limits. Registration fills the shared `GAMBAR` first; the tests
 * then look up sprites by id and compare anchors, existence and bumper distances. A wrong name
 * would otherwise show only as something not drawn.
 */
import { expect, test } from 'vitest';
import { AUDIO, PERAN_25 } from '../../../shared/tanjakan/kanvas-25d';
import { daftarkanSeni25 } from '../daftar-25d';
import { DUNIA, hitungStatusPortal } from './dunia';
import { GAMBAR } from './gambar';
import { BINGKAI } from './klasik.buatan';
import { UKURAN_M, ukuranKendaraan } from './ukuran';

// Must run before the tests: until then `GAMBAR` holds just the big pictures, and reading `titik`
// of an id that is not registered throws.
daftarkanSeni25();

const DARAT = 'bemperBelakang bemperDepan label tanah';
/**
 * Names are separated by exactly one space, since the test splits on it; a double space would ask
 * for an anchor with an empty name.
 */
const BERODA = `${DARAT} roda-1 roda-2`;

// The views skip an anchor that is not there without a word.
test.each([
  [
    'host.host-van host.varian-jip host.varian-angkot host.varian-pikap host.varian-sport maju.kopdes',
    `${BERODA} jendelaSopir sopir tangki kaitDepan atap stiker`,
  ],
  ['maju.ojol', `${BERODA} kepala`],
  ['maju.bus', `${BERODA} stiker klakson knalpot`],
  ['maju.tanki', `${BERODA} roda-3 stiker stikerSisi knalpot`],
  ['mundur.angkot', `${BERODA} tanganSopir lampuAtap kepala`],
  ['mundur.sawit', `${BERODA} muatan`],
  ['mundur.mogok', `${BERODA} hazard kepala`],
  ['mundur.ekskavator-jalan mundur.ekskavator-dorong', `${DARAT} rantai`],
  ['mundur.horeg', `${BERODA} speaker-1 speaker-9 neon`],
  ['udara.pesawat', 'kaitEkor mesinKiri mesinKanan label ekor'],
  ['udara.banjir-a udara.banjir-b', 'depan buih barang-1 barang-2 barang-3 kakiKiri kakiKanan'],
  ['portal.gantry-utuh portal.gantry-miring', 'kakiJauh kakiDekat papan lampu-1 lampu-2'],
  ['pom.pom', 'sudutDepan sudutKanan sudutKiri papanNama tiangNama'],
  ['pom.pompa', 'tanah nosel layar'],
  ['ui.meteran-bbm', 'poros sudutKosong sudutPenuh'],
  ['ui.piala ui.piala-retak', 'pegang kilau'],
  ['properti.jeriken-tumpah', 'mulut'],
  ['properti.klakson-telolet', 'corong corong2'],
  ['properti.awan-badai', 'mulut angin hujan'],
  ['tokoh.tukang-tiup tokoh.tukang-terus tokoh.tukang-stop tokoh.tukang-jempol', 'kaki mulut tangan label'],
  ['tokoh.sapi-lari tokoh.sapi-dorong', 'kaki kepala label'],
  ['momen.menang', 'wajah kuali kakiKuali nosel layarPompa stiker'],
  ['momen.kalah', 'wajah kuali bintang'],
  ['momen.podium', 'puncakJuara1 puncakJuara2 puncakJuara3 mukaJuara1 mukaJuara2 mukaJuara3 bunting'],
])('%s has its anchors', (ids, nama) => {
  // Only missing anchors fail; a sprite may have more than its row lists.
  for (const id of ids.split(' '))
    expect(Object.keys(GAMBAR[id].titik ?? {})).toEqual(expect.arrayContaining(nama.split(' ')));
});

test('every sprite and cue that the cast and the world name exists', () => {
  const pemeran = Object.values(PERAN_25);
  // Puts the family back in front of the world's short names: `pohon-1` in `sawit` becomes
  // `sawit.pohon-1`.
  const keluarga = (awalan: string, nama: readonly string[]) => nama.map((satu) => `${awalan}.${satu}`);
  const ids = [
    ...pemeran.flatMap(({ peran, dorong, surut, velg, besar }) => [
      peran,
      dorong,
      surut,
      velg,
      besar && `splash.${besar}`,
    ]),
    ...Object.keys(UKURAN_M),
    ...keluarga('sawit', [...DUNIA.sawit.bingkai, ...DUNIA.sawit.hias.bingkai]),
    ...keluarga(
      'portal',
      Object.values(DUNIA.portal.status)
        .flat()
        .map(([nama]) => nama),
    ),
    ...keluarga(
      'pom',
      Object.values(DUNIA.pom.tema)
        .flat()
        .map(([nama]) => nama),
    ),
  ];
  // Cast members may leave optional sprites out, so undefined ids are skipped. Comparing with an
  // empty list makes a failure print the ids that are missing.
  expect(ids.filter((id) => id && !GAMBAR[id])).toEqual([]);
  expect(pemeran.flatMap(({ splash, tiba }) => [splash, tiba]).filter((kunci) => kunci && !AUDIO[kunci])).toEqual([]);
});

test('a road vehicle is drawn at its length, along the road and facing its way', () => {
  for (const id of Object.keys(BINGKAI).filter((satu) => GAMBAR[satu].titik?.bemperDepan)) {
    const { titik, k } = GAMBAR[id];
    const [depan, belakang] = [titik?.bemperDepan, titik?.bemperBelakang].map((p) => p?.flat() ?? []);
    // Vehicles of `mundur` face down the road, so their front minus rear is negative. A length of
    // 4 m must give about (107.3, -53.7) after `k`, and (-107.3, 53.7) for `mundur`.
    const panjang = (ukuranKendaraan(id)?.[0] ?? 0) * (id.startsWith('mundur.') ? -1 : 1);
    for (const sumbu of [0, 1])
      expect((depan[sumbu] - belakang[sumbu]) * k, id).toBeCloseTo(panjang * DUNIA.proyeksi.A[sumbu], 1);
  }
});

// Exactly half of the HP already counts as cracked, a broken wall wins over 80 HP left, and a full
// HP of 0 skips the division and stays whole.
test.each([
  [51, 100, false, 'utuh'],
  [50, 100, false, 'retak'],
  [0, 100, false, 'jebol'],
  [80, 100, true, 'jebol'],
  [5, 0, false, 'utuh'],
])('the portal at %d of %d HP, broken %s, is %s', (hp, maks, jebol, status) => {
  expect(hitungStatusPortal(hp, maks, jebol)).toBe(status);
});

/*
 * Checks which drawn version follows from the stored view, the chosen version and the account's
 * features, and what a change of version does to the settings. The HUD test passes one document
 * through several switches, so each step there builds on the one before, while the table-driven
 * tests start from fresh input.
 */
import { expect, it } from 'vitest';
import { bersihkanSetelanTanjakan, buatSetelanBawaan } from '../../../sv-game/shared/tanjakan/setelan';
import { fiturTanjakan2d, fiturTanjakan25, fiturTanjakanPoles } from '../../inti/katalog/fitur';
import type { KeadaanAplikasi } from '../../inti/toko/keadaan';
import { daftarKendaraanVersi } from './katalog';
import { TAMPILAN_TANJAKAN } from './tampilan';
import { denganTampilan, splashBesar, type VersiTampilan, versiTampilan } from './versi';

/**
 * The order matters, because a case grants the first so many: with 2 the side view still lacks its
 * own feature and gives '25'.
 */
const FITUR = [fiturTanjakan25, fiturTanjakanPoles, fiturTanjakan2d];

it.each([
  ['2.5d', '2d', 0, '3d'],
  ['3d', '2d', 3, '3d'],
  ['2.5d', 'klasik', 1, '25'],
  ['2.5d', 'klasik', 2, 'klasik'],
  ['2.5d', '2d', 2, '25'],
  ['2.5d', '2d', 3, '2d'],
])('view %s, version %s and the first %i features give %s', (tampilan, versiPilih, jumlah, versi) => {
  const boleh = Object.fromEntries(FITUR.map((kunci, i) => [kunci, i < jumlah]));
  const keadaan = { me: { rilis: { boleh } }, tanjakan: { data: { aturan: { tampilan, versiPilih } } } };
  expect(versiTampilan(keadaan as unknown as KeadaanAplikasi)).toBe(versi);
});

// With cinemas on, tier 6 passes and tier 5 does not; the side view ignores the switch.
it.each([
  ['25', 6, true, true],
  ['25', 6, false, false],
  ['25', 5, true, false],
  ['2d', 10, false, true],
] as const)('promises a big splash: %s, tier %i, cinemas %s', (versi, tingkat, sinematik, besar) => {
  expect(splashBesar(versi, { sinematik }, tingkat)).toBe(besar);
});

it('gives each drawn version its own HUD back, also by way of 3D', () => {
  let dokumen = buatSetelanBawaan();
  function pilih(versi: VersiTampilan) {
    dokumen = bersihkanSetelanTanjakan(denganTampilan(dokumen, versi, true));
    return dokumen.overlay.ph.kiri;
  }
  pilih('25');
  dokumen.overlay.ph.kiri = 'BARU';
  pilih('klasik');
  dokumen.overlay.ph.kiri = 'LAMA';
  // For 3D `denganTampilan` returns before it swaps the overlay, so the HUD text of 'klasik' and
  // `versiPilih` both stay as they were.
  expect(pilih('3d')).toBe('LAMA');
  expect(dokumen.aturan).toMatchObject({ tampilan: '3d', versiPilih: 'klasik' });
  expect([pilih('25'), pilih('klasik')]).toEqual(['BARU', 'LAMA']);
  expect(dokumen.aturan.tampilan).toBe('2.5d');
});

it.each(['2d', '3d', 'klasik'] as const)('knows what %s shows for every vehicle', (versi) => {
  const semua = [...daftarKendaraanVersi(versi, 'maju'), ...daftarKendaraanVersi(versi, 'mundur')];
  // A missing table entry would show up as the word undefined inside the joined text.
  expect(semua.filter(({ model, gambar }) => (model + gambar).includes('undefined'))).toEqual([]);
});

it.each([
  ['keduanya', ['jebol = KALAH', 'bertahan = MENANG']],
  ['dinding', ['jebol = KALAH', 'temboknya jebol = MENANG']],
  ['timer', ['tertahan di sini = KALAH', 'bertahan = MENANG']],
] as const)('says at both gates how a round ends: %s', (menang, teks) => {
  for (const versi of ['3d', 'klasik'] as const) {
    expect(TAMPILAN_TANJAKAN[versi].gerbang({ menang }).map(({ sub }) => sub)).toEqual(teks);
  }
});

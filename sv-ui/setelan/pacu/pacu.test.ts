/*
 * Checks the Indonesian wording the settings pages build: race duration, the tiers a gift price
 * buys, and the list of free ways to take part. The expected texts rest on the definitions'
 * default settings, so changing a default can break them.
 */
import { expect, it } from 'vitest';
import { ambilDefinisiGame } from '../../inti/model-game/definisi';
import { teksCaraGratis, teksMasukTim, uraiBaris } from './aksi/efek';
import { teksLamaLomba } from './teks';

// 2000 / 6.5 is 307.69, rounded to 308: 5 minutes and 8 seconds. The second pair lands just under
// a full minute.
it.each([
  [2000, 6.5, '5 menit 8 detik'],
  [1949, 6.5, '5 menit 0 detik'],
])('%i m at %d m/s last %s', (panjang, laju, teks) => {
  expect(teksLamaLomba({ panjang, laju })).toBe(teks);
});

it('shows a gift of a locked column as the tiers that its price buys', () => {
  const def = ambilDefinisiGame('zombi' as string)!;
  const dokumen = def.setelanBawaan();
  const [satu, lima] = def.AKSI_TIM.maju;
  // Only the price varies; the stored action stays `satu`, so a different result comes from the
  // price.
  const baris = (koin: number) =>
    uraiBaris(
      { def, dokumen },
      {
        id: 'e',
        on: true,
        pemicu: { jenis: 'hadiah', gift: 'Baru', giftId: 0, img: '', koin, dari: 1, sampai: 0 },
        aksi: { kind: satu, n: 1 },
      },
    );
  expect(baris(1).nama).toBe(def.AKSI[satu].label);
  expect(baris(7)).toMatchObject({
    nama: `${def.AKSI[lima].label} + ${def.AKSI[satu].label} ×2`,
    efek: `maju ${def.meter(lima) + 6} m`,
  });
});

it.each([
  [
    {},
    'Like, follow & share mendorong untuk tim penonton. Ketik kata tim = gabung.',
    'gift lain, like, follow, atau share',
  ],
  [
    { like: false },
    'Follow & share mendorong untuk tim penonton. Ketik kata tim = gabung.',
    'gift lain, follow, atau share',
  ],
  [
    { like: false, follow: { on: false, tingkat: 0 }, komentar: false },
    'Share mendorong untuk tim penonton.',
    'gift lain atau share',
  ],
])('names the free ways that are on: %j', (ubah, gratis, masuk) => {
  const def = ambilDefinisiGame('pacu');
  // The spread is shallow: an override of `follow` replaces the whole object, so it has to list
  // every field.
  const join = { ...def.setelanBawaan().join, ...ubah };
  expect(teksCaraGratis(join)).toBe(gratis);
  expect(teksMasukTim(def, join)).toContain(`mengirim ${masuk} otomatis`);
});

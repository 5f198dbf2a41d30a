/*
 * Checks the shows for free actions: how many may stand at once, what they write and sound over
 * time, and when a like is heard. Events go in through aksiMasuk or, for likes, through the bus
 * and the core; time then runs and the painted texts are compared.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { buatPanggungUji, jalankan, kumpulkanUji, lukisUji } from '../bantu-uji';
import { buatAksiGratis } from '.';

afterEach(() => vi.unstubAllGlobals());

// Seven follows leave six horns and four shares three attendants. A like makes neither, and the
// suffix "-2" fails the exact pattern.
test.each([
  ['gratis-maju-follow', 7, { klakson: 6, tukang: [] }],
  ['gratis-mundur-share', 4, { klakson: 0, tukang: ['mundur', 'mundur', 'mundur'] }],
  ['gratis-maju-like', 1, { klakson: 0, tukang: [] }],
  ['gratis-maju-follow-2', 1, { klakson: 0, tukang: [] }],
])('%s, %i times', async (ev, kali, keadaan) => {
  const gratis = buatAksiGratis(await buatPanggungUji({ seni: false }));
  for (let i = 0; i < kali; i++) gratis.aksiMasuk('gokartKawan', 1, 'Ani', ev);
  expect(gratis.keadaan()).toEqual(keadaan);
});

test.each([true, false])('horn and attendant play their shows and go (art: %s)', async (seni) => {
  const k = await buatPanggungUji({ seni });
  const gratis = buatAksiGratis(k);
  const setelah = (detik: number) => {
    jalankan(gratis.perbarui, detik);
    const kanvas = lukisUji((ctx) => {
      // Attendants are not painted directly in the upright layer but handed over with a depth, so
      // they are collected first.
      for (const satu of kumpulkanUji((kumpul) => gratis.gambar(ctx, 'tegak', kumpul))) satu.gambar(ctx);
      gratis.gambar(ctx, 'udara');
    });
    expect(kanvas.bersih()).toBe(true);
    return kanvas.teks();
  };
  gratis.aksiMasuk('gokartKawan', 1, 'Ani', 'gratis-maju-follow');
  gratis.aksiMasuk('gokartKawan', 1, 'Budi', 'gratis-maju-share');
  // The readings fall at 0.5, 1, 2.5 and 3.5 s; by the last, both lives of 2.6 and 3.4 s are over.
  expect([0.5, 0.5, 1.5, 1].map(setelah)).toEqual([['TELOLET!'], ['TERUS… TERUS…', 'TELOLET!'], ['MANTAP!'], []]);
  expect(k.isyarat).toEqual(['tnTelolet', 'tnPeluit', 'tnTerus']);
});

test('a like is heard once, when it arrives, and shows the gauge except during the finish hold', async () => {
  const k = await buatPanggungUji();
  const gratis = buatAksiGratis(k);
  const teks = () => lukisUji((ctx) => gratis.gambar(ctx, 'udara')).teks();
  k.bus.ingest('likeMaju', 10, 'Ani');
  k.main(0.1);
  gratis.perbarui(0.1);
  // The like is still on its way, and its sound waits until the pusher pushes.
  expect(k.isyarat).toEqual([]);
  k.main(3, () => k.inti.antre.aktor[0]?.fase === 'dorong');
  jalankan(gratis.perbarui, 0.3);
  expect([k.isyarat, teks()]).toEqual([
    ['tnPop', 'tnGlug'],
    ['E', 'F'],
  ]);
  k.S.finishT = 1;
  expect(teks()).toEqual([]);
});

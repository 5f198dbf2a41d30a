/*
 * Takes a state through `potretData`, JSON text and `bukaKeadaan`, and checks that nothing is lost
 * on the way, also from rows in the older form.
 */
import { expect, test } from 'vitest';
import { siapkan } from '../inti/bantu-uji';
import { bukaKeadaan, potretData } from './potret';

/**
 * Both states are compared as JSON can hold them.
 */
const lewatTeks = (nilai: unknown) => JSON.parse(JSON.stringify(nilai));

test('members and givers come back from their rows as they were', () => {
  const { inti, S, bus, jalan } = siapkan();
  const av = (nama: string) => `https://contoh.id/${nama}.webp`;
  // `__proto__` is a name that a plain object would not store as a key of its own.
  for (const nama of ['Sari', 'Budi', '__proto__', 'Dewi']) bus.ingest('mangkok', 2, nama, '', av(nama));
  jalan(1);
  // One changes his avatar after his gift, one leaves the team, and each free action has a member who used only that.
  inti.interaksi({ jenis: 'gabung', nama: 'Sari', tim: 'maju', av: av('baru') });
  inti.interaksi({ jenis: 'gabung', nama: 'Budi', tim: 'mundur' });
  for (const jenis of ['like', 'follow', 'share', 'komentar'] as const) {
    inti.interaksi({ jenis, nama: jenis, tim: 'mundur', n: 7 });
  }
  const teks = JSON.stringify(potretData(S).S);

  const lain = siapkan();
  expect(lain.inti.dariPotret(bukaKeadaan(JSON.parse(teks)))).toBe(true);
  expect(lewatTeks(lain.S)).toEqual(lewatTeks(S));
  // Two pieces mean that the address occurs once: Dewi's member row stands for her giver row too.
  expect(teks.split(av('Dewi'))).toHaveLength(2);
  // A row that is no array makes the whole state unreadable.
  expect(bukaKeadaan({ ...JSON.parse(teks), anggota: { maju: [7], mundur: [] } })).toBeNull();
});

test('a giver in a snapshot from before the rows were joined has the avatar of his member record', () => {
  const lama = { anggota: { maju: [['Ani', 'foto', 1, 0, 2, 2, 3, 0]], mundur: [] } };
  // The giver's row ends before its avatar, so 'foto' has to come from the member's row.
  const keadaan = bukaKeadaan({ ...lama, koinTim: { maju: [['Ani', 2, 3, 1]], mundur: [] } });
  expect(keadaan?.koinTim).toEqual({ maju: { Ani: { koin: 2, m: 3, av: 'foto', ord: 1 } }, mundur: {} });
});

import { expect, it } from 'vitest';
import { buatIntiMelayang } from '../inti/melayang';
import { resetVisual, keadaanTangga as S } from '../keadaan';
import { tanpaKameraSinema } from '../melayang/sinema';
import { pasangSinema } from '.';
import { sedangTerbang } from './terbang';

it('names in its title who has given most, with his own action and how many of those came, and counts the others', () => {
  resetVisual();
  const inti = buatIntiMelayang({ S });
  pasangSinema(inti);
  const judul: string[] = [];
  for (const [by, km, koin] of [
    ['Budi', 'roketLangit', 99],
    ['Ani', 'roketLangit', 99],
    ['Ani', 'roketLangit', 99],
    ['Ani', 'roketLangit', 99],
    ['Sultan', 'pinisiLangit', 44_999],
    ['Budi', 'pinisiLangit', 999],
  ] as const) {
    inti.terimaGift({ km, by, koin });
    const { akey = '', nama, kali, per } = S.sinemaV.info ?? {};
    judul.push(`${akey} ×${kali?.get(akey)} ${nama} +${per!.size - 1}`);
  }
  expect(judul).toEqual([
    'naik4 ×1 Budi +0',
    'naik4 ×2 Budi +1',
    'naik4 ×3 Budi +1',
    'naik4 ×4 Ani +1',
    'naik.pinisiLangit ×1 Sultan +2',
    'naik.pinisiLangit ×2 Sultan +2',
  ]);
});

it.each([
  ['nagaMerah', 'butoIjo', false],
  ['butoIjo', 'nagaMerah', true],
])('opens with %s, and lets the dragon fly only when its title tells of him: %s', (pembuka, terbesar, terbang) => {
  resetVisual();
  const inti = buatIntiMelayang({ S });
  pasangSinema(inti);
  inti.terimaGift({ km: pembuka, by: 'Budi', koin: 299 });
  inti.terimaGift({ km: terbesar, by: 'Ani', koin: 2999 });
  Object.assign(S.sinema!, { kamera: true });
  const kini = { terbang: false };
  tanpaKameraSinema((isi) => void Object.assign(isi, { terbang: sedangTerbang('turun') }), kini, undefined);
  expect([S.sinemaV.info?.nama, kini.terbang]).toEqual(['Ani', terbang]);
});

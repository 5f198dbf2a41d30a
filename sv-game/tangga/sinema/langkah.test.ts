/*
 * Plays gifts into a real melayang core with the cutscene listeners attached, then reads the title
 * from `S.sinemaV.info`. The first test follows name and counts gift by gift; the second checks
 * that the title and the figure on screen belong together when a larger gift comes early or late.
 * Each run begins with `resetVisual`, because the state is shared by the module.
 */
import { expect, it } from 'vitest';
import { jalankan } from '../inti/bantu-uji';
import { buatIntiMelayang } from '../inti/melayang';
import { resetVisual, keadaanTangga as S } from '../keadaan';
import { lacakAksi } from '../melayang/aksi/lacak';
import { keadaanMelayang } from '../melayang/keadaan';
import { tanpaKameraSinema } from '../melayang/sinema';
import { pasangSinema } from '.';
import { sedangTerbang } from './terbang';

// Ani is not yet named with two gifts to Budi's one, but is with her third. The fifth gift brings
// a new action, so its count starts at 1 while the senders stay counted.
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

// After 1 s the larger gift takes over title and figure. After 4 s the figure is already on its
// way, so Budi keeps the title, except in the last row, where both gave the same action.
it.each([
  ['nagaMerah', 'butoIjo', 1, 'Ani', 'butoIjo'],
  ['butoIjo', 'nagaMerah', 1, 'Ani', 'nagaMerah'],
  ['butoIjo', 'guritaAwan', 1, 'Ani', 'guritaAwan'],
  ['nagaMerah', 'butoIjo', 4, 'Budi', 'nagaMerah'],
  ['butoIjo', 'nagaMerah', 4, 'Budi', 'butoIjo'],
  ['nagaMerah', 'nagaMerah', 4, 'Ani', 'nagaMerah'],
])('%s, outdone by %s after %i s: the title of %s over %s', (pembuka, besar, saat, nama, km) => {
  resetVisual();
  const inti = buatIntiMelayang({ S });
  pasangSinema(inti);
  inti.terimaGift({ km: pembuka, by: 'Budi', koin: 299 });
  jalankan(inti, saat);
  inti.terimaGift({ km: besar, by: 'Ani', koin: 2999 });
  // Both cases are looked at 5 s in, whenever the second gift came.
  jalankan(inti, 5 - saat);
  lacakAksi(0);
  const tokoh: (string | undefined)[] = [keadaanMelayang.aksiM.datang?.km];
  tanpaKameraSinema((isi) => sedangTerbang('turun') && isi.push('nagaMerah'), tokoh, undefined);
  // A list of exactly one figure: two on stage at once would fail as well.
  expect([S.sinemaV.info?.nama, tokoh.filter(Boolean)]).toEqual([nama, [km]]);
});

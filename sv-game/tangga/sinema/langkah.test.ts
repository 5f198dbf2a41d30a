import { expect, it } from 'vitest';
import { buatIntiTangga } from '../inti/klasik';
import { resetVisual, keadaanTangga as S } from '../keadaan';
import { pasangSinema } from '.';

it('names in its title who has given more than all before him, and counts the others', () => {
  resetVisual();
  const inti = buatIntiTangga({ S });
  pasangSinema(inti);
  const judul: string[] = [];
  for (const [by, koin] of [
    ['Budi', 100],
    ['Ani', 100],
    ['Sultan', 44_999],
    ['Budi', 999],
  ] as const) {
    inti.terimaGift({ kind: 'naik4', by, koin });
    judul.push(`${S.sinemaV.info?.nama} +${S.sinemaV.info?.lain.size}`);
  }
  expect(judul).toEqual(['Budi +0', 'Budi +1', 'Sultan +2', 'Sultan +2']);
});

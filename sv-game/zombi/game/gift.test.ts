import { expect, it } from 'vitest';
import { bersihkanAturanZombi } from '../../shared/zombi/aturan';
import type { EventGift } from '../inti';
import { tampilkanGiftZombi } from './gift';
import type { PentasZombi } from './tipe';

it('shows follows by their number and the likes beside them by theirs', () => {
  const adegan: [string, number][] = [];
  const kelola = { mulai: (kind: string, { n }: { n: number }) => void adegan.push([kind, n]) };
  const pentas = {
    S: { aturan: bersihkanAturanZombi({ followDorong: 5 }) },
    aksi: { lapar: kelola, kebun: kelola },
    splash: { kartuLike() {} },
    avatar: { ingat() {}, dari: () => '' },
    kamera: { getar() {} },
  };
  const gift = {
    kind: 'kerupukLapar',
    tim: 'lapar',
    n: 13,
    ikut: 10,
    ditunda: false,
    names: ['Ani'],
    per: { Ani: { n: 13 } },
  };
  tampilkanGiftZombi(pentas as unknown as PentasZombi, gift as unknown as EventGift);
  expect(adegan).toEqual([
    ['bakiakLapar', 2],
    ['kerupukLapar', 3],
  ]);
});

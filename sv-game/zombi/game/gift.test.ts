import { expect, it, vi } from 'vitest';
import { bersihkanAturanZombi } from '../../shared/zombi/aturan';
import type { EventGift } from '../inti';
import { tampilkanGiftZombi, tampilkanJalanZombi } from './gift';
import type { PentasZombi } from './tipe';

it('shows follows by their number and the likes beside them by theirs', () => {
  const adegan: [string, number][] = [];
  // May return nothing, because without a pause the scene's camera is not read.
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
  // Of 13 pushes, 10 come from follows at 5 each, which makes 10 / 5 = 2 follows; the other 13 -
  // 10 = 3 are likes.
  expect(adegan).toEqual([
    ['bakiakLapar', 2],
    ['kerupukLapar', 3],
  ]);
});

it.each([
  ['begins', 10, true],
  ['has changed hands', 4, false],
])('starts a scene anew when its pause %s: %s s, %s', (_, jeda, awal) => {
  // With a pause running the camera is read from this result, so it must be an object.
  const mulai = vi.fn(() => ({ lama: 13, kamera: null }));
  const pentas = {
    S: { aturan: bersihkanAturanZombi() },
    aksi: { lapar: { mulai } },
    splash: { tampil() {} },
    avatar: { dari: () => '' },
    kamera: { mulaiAksi() {} },
    pendukung: { sorak() {} },
  };
  const lepas = { kind: 'nenek', tim: 'lapar', n: 1, ikut: 0, nama: 'Ani', per: new Map([['Ani', 1]]) } as const;
  tampilkanJalanZombi(pentas as unknown as PentasZombi, lepas, jeda);
  expect(mulai).toHaveBeenCalledWith('nenek', expect.objectContaining({ awal }));
});

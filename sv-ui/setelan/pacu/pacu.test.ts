import { expect, it } from 'vitest';
import { ambilDefinisiGame } from '../../inti/model-game/definisi';
import { uraiBaris } from './aksi/efek';
import { teksLamaLomba } from './teks';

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

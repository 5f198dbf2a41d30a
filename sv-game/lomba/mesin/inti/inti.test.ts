/*
 * Checks the payout of single streams, then a small core built with idle host and tally hooks, and
 * last the event emitter alone. Streams are advanced by hand, one payment a step, so that their
 * sums and shape can be compared. The core test drives real steps after forcing the race to start.
 */
import { expect, it, vi } from 'vitest';
import { bentuk } from '../../../shared/bersih/bentuk';
import { MEDAN_ATURAN_LOMBA } from '../../../shared/lomba';
import { buatIntiLomba, type KeadaanInti, type PeristiwaLomba } from '.';
import { alirkanArusLomba, buatArusLomba, type OpsiArus, tambahArusLomba } from './arus';
import { keadaanIntiAwal } from './keadaan';
import { buatPemancar } from './peristiwa';

const arus16 = (opsi: Partial<OpsiArus> = {}) =>
  buatArusLomba({
    ...{ id: 1, sisi: 'maju', kind: 'maju2', akey: 'maju2', tier: 2, nama: 'Ani', koin: 5, unit: 16, now: 0, kAwal: 0 },
    ...opsi,
  });
/**
 * Each call moves the stream itself on, so a second call on the same stream continues where the
 * first stopped.
 */
const bayaran = (arus: ReturnType<typeof arus16>, langkah = arus.n) =>
  Array.from({ length: langkah }, () => alirkanArusLomba(arus));
const jumlah = (daftar: number[]) => daftar.reduce((total, nilai) => total + nilai, 0);

it('lets a stream rise, sway against the other team and ebb, and pay exactly its metres', () => {
  const [maju, mundur] = [bayaran(arus16()), bayaran(arus16({ sisi: 'mundur' }))];
  expect([maju.length, jumlah(maju)]).toEqual([120, expect.closeTo(16, 12)]);
  expect(Math.max(maju[0], maju[119])).toBeLessThan(0.002);
  // The sway is opposite for the two sides: where maju pays 1.15 of its middle rate, mundur pays
  // 0.85, and the reverse later on.
  expect(maju[27] / maju[81]).toBeCloseTo(1.15 / 0.85, 2);
  expect(mundur[27] / mundur[81]).toBeCloseTo(0.85 / 1.15, 2);
  expect(arus16({ mult: 5 })).toMatchObject({ dur: 2, delta: 80, laju: 40 });
  // With room for only two steps, the 16 metres still arrive in full, as 8 and 8.
  expect(bayaran(arus16({ nMaks: 2 }))).toEqual([8, 8]);
});

it('catches up on a gift that joins a stream half-way', () => {
  const arus = arus16();
  const separuh = jumlah(bayaran(arus, 60));
  tambahArusLomba(arus, 1);
  const sisanya = bayaran(arus, 60);
  // The first payment after joining also makes up what the second gift missed, so it alone exceeds
  // the first half's total, and both together reach 2 × 16 = 32 metres.
  expect(sisanya[0]).toBeGreaterThan(separuh);
  expect(separuh + jumlah(sisanya)).toBeCloseTo(32, 12);
  // A stream that has run out takes no further gift.
  expect(tambahArusLomba(arus, 1)).toBe(false);
});

it.each([
  ['gratis-maju-follow', false],
  ['p-maju-3', true],
])('in a game of own prices that tells free pushes apart, "%s" starts a clash: %s', (ev, adu) => {
  const cleanAturan = bentuk({ ...MEDAN_ATURAN_LOMBA, durasi: () => 60 }).bersihkan;
  const A = cleanAturan({});
  const host = { keadaan: '', laju: 0, rantai: 0, rantaiMaks: 0 };
  const keadaanAwal = (): KeadaanInti => ({ A, host, ...keadaanIntiAwal(A) });
  const diam = () => {};
  const inti = buatIntiLomba({
    ...buatPemancar<PeristiwaLomba>(),
    ...{ S: keadaanAwal(), keadaanAwal, kunciPotret: [], cleanAturan, namaBawaan: { maju: 'A', mundur: 'B' } },
    ...{ tekan: diam, hitungGift: diam, resetHitungan: diam, langkahHost: diam },
    ...{ saatMulai: diam, sesudahAdu: diam, saatSprint: diam, saatFinis: diam },
    bedakanGratis: true,
    meterKoin: (koin) => koin * 10,
  });
  // Skips the ready count, so both gifts meet a running race.
  inti.paksaFase('main');
  // The push is worth 100 metres whether free or paid; only its part in starting a clash differs.
  expect(inti.terimaGift({ kind: 'maju3', ev })?.meter).toBe(100);
  inti.terimaGift({ kind: 'mundur3' });
  // One second of race time, far short of the 60-second finish.
  for (let i = 0; i < 60; i++) inti.langkah(1 / 60);
  expect(inti.S.adu.on).toBe(adu);
});

it('reports a result although an effect that heard of it first has failed', () => {
  const laporan = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { on, pancar } = buatPemancar<{ e: 'finis'; ronde: number }>();
  const hasil: number[] = [];
  on('finis', () => {
    throw new Error('no picture');
  });
  // Registered after the failing listener on purpose, since listeners are called in order.
  on('finis', ({ ronde }) => void hasil.push(ronde));
  pancar({ e: 'finis', ronde: 3 });
  expect([hasil, laporan.mock.calls.length]).toEqual([[3], 1]);
  laporan.mockRestore();
});

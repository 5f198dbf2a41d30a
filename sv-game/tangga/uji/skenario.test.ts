/*
 * Drives the scenario player against a real core, with gifts noted as text and the banner and
 * viewer coins mocked. Core time moves forward through main, while the pause before a repeated
 * demo runs on fake timers, so a test moves each clock by itself.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { rekam } from '../inti/bantu-uji';
import { buatIntiTangga } from '../inti/klasik';
import { keadaanTangga as S } from '../keadaan';
import { LANGKAH_DT } from '../tetapan';
import { buatSkenario, type Skenario } from './skenario';

afterEach(() => vi.useRealTimers());

/** The player on a bare core. */
function buatPentas() {
  const inti = buatIntiTangga({ S });
  const terkirim: string[] = [];
  const skenario: Skenario = buatSkenario(() => ({
    ...{ inti, ke: inti.ke, rondeBaru: inti.rondeBaru, koinPenonton: vi.fn(), banner: vi.fn() },
    kirim(kind, n, by, _ev, _av, koin) {
      terkirim.push(`${kind} ${by}`);
      return inti.terimaGift({ kind, n, by, koin }) !== null;
    },
    // Waiting calls go before the core resets, or a gift timed for the old round would fire in the
    // new one.
    resetPenuh() {
      skenario.bersih();
      inti.resetPenuh();
    },
  }));
  function main(detik: number) {
    for (let tick = 0; tick < detik * 60; tick++) {
      skenario.update();
      inti.langkah(LANGKAH_DT);
    }
  }
  return { inti, skenario, terkirim, main };
}

it('shows in the demo all that its banner promises, and begins again only when it repeats', () => {
  vi.useFakeTimers();
  const { inti, skenario, main } = buatPentas();
  const peristiwa = rekam(inti, 'sinemaMulai', 'aduMulai', 'batal', 'menang', 'jebol', 'kalah');
  expect(skenario.demo(true)).toBe(20);
  main(128.1);
  expect(new Set(peristiwa.map((satu) => satu.split(' ')[0])).size, peristiwa.join()).toBe(6);
  expect([skenario.aktif, S.labelDemo]).toEqual([false, true]);
  vi.advanceTimersByTime(2500);
  expect([skenario.aktif, S.now]).toEqual([true, 0]);

  // Without a repeat, stopping the demo clears the label and sets no timer, so five more seconds
  // start nothing.
  skenario.demo();
  skenario.adegan('duel');
  vi.advanceTimersByTime(5000);
  expect([skenario.aktif, S.labelDemo]).toEqual([false, false]);
});

it.each([
  ['menang', 'menang'],
  ['kalah', 'kalah'],
  ['jebol', 'jebol'],
  ['batal', 'batal'],
  ['adu', 'aduMulai'],
  ['sinemaTurun', 'sinemaMulai'],
] as const)('the scene %s comes to "%s"', (nama, akhir) => {
  const { inti, skenario, main } = buatPentas();
  const peristiwa = rekam(inti, akhir);
  skenario.adegan(nama);
  main(12);
  expect(peristiwa).not.toEqual([]);
});

it('sends timed gifts in the order of their times, and none of them after a scene has reset the game', () => {
  const { skenario, terkirim, main } = buatPentas();
  // The first two fall due within one tick of 1/60 s, so their order comes from the sorted queue,
  // not from the ticks.
  skenario.beri(['naik1', 2, 0.012], ['turun1', 1, 0.005], ['naik4', 3, 1]);
  // An inherited property name counts as unknown: the list of names comes back and the waiting
  // gifts stay.
  expect(skenario.adegan('constructor')).toHaveLength(18);
  expect(skenario.hitungKe(2)).toBe(false);
  main(0.1);
  skenario.adegan('ronde');
  main(2);
  expect(terkirim).toEqual(['turun1 Budi', 'naik1 Sari']);
});

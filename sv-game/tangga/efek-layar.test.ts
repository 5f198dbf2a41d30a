/*
 * Checks the queue of delayed events, and how flashes and shakes are weakened, on the shared state
 * that is reset before each test.
 */
import { beforeEach, expect, it } from 'vitest';
import { guncang, jadwalVisual, jalankanAcaraVisual, kilatLayarTangga } from './efek-layar';
import { konteksTangga, resetVisual, keadaanTangga as S } from './keadaan';

beforeEach(() => {
  resetVisual();
  konteksTangga.kurangGerak = false;
});

it('runs due events by their times, and what they schedule a step later', () => {
  const urutan: string[] = [];
  jadwalVisual(0.2, () => jadwalVisual(0, () => urutan.push('susulan')));
  for (const [tunda, nama] of [
    [0.2, 'b'],
    [0.1, 'a'],
    [0.2, 'c'],
    [9, 'nanti'],
  ] as const) {
    jadwalVisual(tunda, () => urutan.push(nama));
  }
  S.now += 0.2;
  jalankanAcaraVisual();
  expect(urutan).toEqual(['a', 'b', 'c']);
  jalankanAcaraVisual();
  expect(urutan).toEqual(['a', 'b', 'c', 'susulan']);
});

it('damps a weak flash that follows another, and leaves a running one its whole screen', () => {
  kilatLayarTangga(0.15);
  // Both flashes fall on the same instant, so the second is damped to 0.5 * 0.35 = 0.175, still
  // above 0.15. As the first is at least 0.1, the wish for the bottom band is refused. The later
  // 0.8 is too strong to be damped.
  kilatLayarTangga(0.5, '#F00', true);
  expect(S).toMatchObject({ kilat: 0.175, kilatBawah: false, kilatWarna: '#F00' });
  kilatLayarTangga(0.8);
  expect(S.kilat).toBe(0.8);
});

it('spares a viewer who asks for reduced motion', () => {
  konteksTangga.kurangGerak = true;
  kilatLayarTangga(1);
  guncang(1);
  expect(S).toMatchObject({ kilat: 0.15, kilatWarna: '#FFC93C', getar: 0.5 });
});

/*
 * Runs the seats, the crew, the dancer and the race's lines on a stage whose canvas context is an
 * empty object, so a test that called a drawing method would fail. `sungai` builds a fresh stage,
 * and its helpers move time on in steps of DT: first the core, then the visual events, then the
 * crew, whose poses the tests read.
 */
import { describe, expect, it } from 'vitest';
import { jalankanAcaraVisualLomba } from '../../mesin/pentas';
import { DETIK_LANGKAH_LOMBA as DT } from '../../mesin/tetapan';
import { daftarGapuraPacu3, xGarisGapuraPacu3 } from '../dunia';
import { buatPentasPacu3 } from '../pentas';
import { Y_AIR_PACU3 } from '../tetapan';
import { dengarReaksiAwakPacu3, dudukkanPendayungPacu3, perbaruiAwakPacu3 } from '.';
import { reaksiPenariPacu3 } from './kait';
import { xHidungPacu3 } from './pose';

function sungai() {
  const kanvas = { getContext: () => ({}) } as unknown as HTMLCanvasElement;
  const pentas = buatPentasPacu3({ kanvas, aturan: { durasi: 60 } });
  const { keadaan } = pentas;
  const { inti } = pentas.konteks;
  dengarReaksiAwakPacu3(pentas);

  function langkah() {
    inti.langkah(DT);
    jalankanAcaraVisualLomba(pentas);
    perbaruiAwakPacu3(pentas, DT);
  }
  function jalan(detik: number) {
    for (let i = Math.round(detik / DT); i > 0; i--) langkah();
  }
  /** Waits for each of so many beats and taps on it. */
  function kayuh(ketukan: number) {
    for (let i = 0; i < ketukan; i++) {
      // The beat number is read once, before the first step. The loop ends only when the core
      // counts another beat, so the tap falls on the very step that brought it.
      for (const { ketukN } = keadaan.host; keadaan.host.ketukN === ketukN; ) langkah();
      inti.tekan(keadaan.now);
      langkah();
    }
  }
  return { pentas, keadaan, inti, jalan, kayuh };
}

describe('seats', () => {
  it('go round from the stern; a viewer who returns keeps his place and his gold', () => {
    const { pentas, keadaan } = sungai();
    // An empty name is turned away before the counter moves, so 'a' still gets seat 0.
    dudukkanPendayungPacu3(pentas, '', 'maju');
    for (const nama of 'abcdefgh') dudukkanPendayungPacu3(pentas, nama, 'maju', { emas: nama === 'b' });
    dudukkanPendayungPacu3(pentas, 'a', 'maju');
    dudukkanPendayungPacu3(pentas, 'b', 'maju');
    dudukkanPendayungPacu3(pentas, 'b', 'mundur');
    // The returns of 'a' and 'b' left the counter at 8, so 'i' gets seat 8 % 8 = 0 and 'a' loses
    // it.
    dudukkanPendayungPacu3(pentas, 'i', 'maju');
    expect(keadaan.kursi.maju.map(({ nama, emas }) => (emas ? nama.toUpperCase() : nama)).join('')).toBe('iBcdefgh');
    expect(keadaan.kursi.mundur).toHaveLength(1);
  });

  it.each([
    [0, 1],
    [1, 2],
    [14, 2],
    [15, 3],
    [99, 3],
    [100, 4],
  ])('dress a follower with %i coins in level %i, and cut no letter of his name in half', (koin, lv) => {
    const { pentas, keadaan } = sungai();
    // Cut after 16 code points, the name keeps 15 letters and spaces and one whole flower, which
    // is 17 UTF-16 units. The coins are looked up under the uncut name.
    const nama = 'Siti Nurhaliza 🌸🌸🌸';
    keadaan.kt[nama] = koin;
    keadaan.follower.add(nama);
    dudukkanPendayungPacu3(pentas, nama, 'maju');
    expect(keadaan.kursi.maju).toMatchObject([{ nama: 'Siti Nurhaliza 🌸', lv, emas: true }]);
  });
});

it('shows in crew and dancer how the streamer taps', () => {
  const { keadaan, inti, jalan, kayuh } = sungai();
  const tampak = () => [keadaan.vis.pose, keadaan.penari.pose];
  inti.paksaFase('main');
  kayuh(9);
  jalan(0.3);
  expect(keadaan.vis.pose).toBe('kayuh');
  expect(keadaan.vis.kayuh).toBeCloseTo(0.53, 1);
  kayuh(1);
  expect([keadaan.vis.pose, keadaan.penari.putar]).toEqual(['sorak', null]);
  kayuh(10);
  // A quarter of a second into the spin, floor(0.25 / 0.2) = 1 picks its second pose.
  jalan(0.25);
  expect(tampak()).toEqual(['sorak', 'putar-depan']);
  // This outlasts the spin's 4 × 0.2 = 0.8 seconds, so the next pose comes from the host's state.
  jalan(0.6);
  inti.tekan(keadaan.now);
  jalan(0.1);
  expect(tampak()).toEqual(['kacau', expect.stringMatching(/^kincir/)]);
  jalan(2);
  expect([...tampak(), keadaan.vis.ayo]).toEqual(['capek', 'zapin-1', false]);
  jalan(3);
  expect(keadaan.vis.ayo).toBe(true);
});

it('arches the hull in a clash, and is straight again after the dancer has leapt', () => {
  const { pentas, keadaan, inti, jalan } = sungai();
  inti.paksaFase('main');
  for (const kind of ['maju5', 'mundur5'] as const) inti.terimaGift({ kind, n: 1, by: kind });
  jalan(2);
  expect(keadaan.vis.lentur).toBeGreaterThan(0.5);
  reaksiPenariPacu3(pentas, 'kaget', 0.1);
  // A set keeps the order of first appearance, so the list below checks the sequence and ignores
  // repeats.
  const tarian = new Set<string>();
  for (let i = 0; i < 20 / DT; i++) {
    jalan(DT);
    tarian.add(keadaan.penari.pose);
  }
  expect([...tarian]).toEqual(['kaget', 'peluk', 'loncat', 'tada', 'zapin-1']);
  expect(keadaan.vis.lentur).toBe(0);
});

it.each([
  { gap: 0, fase: 'siap', label: 'START', tim: 'maju' },
  { gap: 80, fase: 'finis', label: 'FINIS', tim: 'maju' },
  { gap: -2, fase: 'finis', label: 'FINIS', tim: 'maju' },
  { gap: -80, fase: 'finis', label: 'FINIS', tim: 'mundur' },
] as const)('lays the $label line at the nose of $tim when the gap is $gap', ({ gap, fase, label, tim }) => {
  const { pentas, keadaan } = sungai();
  Object.assign(keadaan, { gap, fase, rata: 1000 });
  // No step runs here to move the rival. Without a finite x he is placed straight from the gap.
  keadaan.saingan.x = Number.NaN;
  const gapura = daftarGapuraPacu3(pentas);
  expect(gapura).toMatchObject([{ label }]);
  expect(xGarisGapuraPacu3(gapura[0].x, Y_AIR_PACU3[tim])).toBeCloseTo(xHidungPacu3(pentas, tim));
});

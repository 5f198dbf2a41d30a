/*
 * Runs whole simulations and judges movement by the recorded events and by S: the courses, the
 * auto-pilot, the handover after idling, knock-backs, pushes and the timing of jumps. Most tests
 * wait for a state with sampai instead of counting steps, and some write S directly to reach a
 * rare situation.
 */
import { expect, test } from 'vitest';
import { siapkan } from './bantu-uji';
import { diPintu } from './gerak';
import { buatLintasanZombi, hindarPolosZombi } from './lintasan';

test.each([
  ['A', 'palang', 'jemuran', 806, [115, 220, 342.5, 460, 565, 680, 795]],
  ['B', 'jemuran', 'lumpur', 786.3, [112.5, 227.5, 350, 495, 577.5, 692.5, 800]],
  ['C', 'palang', 'lumpur', 808.3, [107.5, 240, 342.5, 467.5, 575, 680, 795]],
] as const)('course %s is the one that stored rounds were run on', (pola, pertama, terakhir, z, tempatBonus) => {
  const { rintangan, bonus } = buatLintasanZombi(pola);
  expect([rintangan[0], rintangan[27]]).toMatchObject([
    { jenis: pertama, z: 44 },
    { jenis: terakhir, z },
  ]);
  expect(bonus.map((b) => b.z)).toEqual(tempatBonus);
});

test.each([0, 1, 2])('on course %i the auto-pilot hits nothing that it means to avoid', (lewati) => {
  for (const pintar of [true, false]) {
    const { inti, S, sampai, kejadian } = siapkan({ otomatisPaksa: true, pintar });
    for (let i = 0; i < lewati; i++) inti.rondeBaru();
    sampai(() => diPintu(S));
    const kena = S.rintangan.filter((r) => r.kena);
    // With pintar no hit at all is allowed. The plain pilot answers only for the obstacles that
    // hindarPolosZombi names, and runs into 8 or 9 others.
    expect(kena.filter(({ i }) => pintar || hindarPolosZombi(S.pola, i))).toEqual([]);
    if (pintar) expect(kejadian('bonus').length).toBeGreaterThan(4);
    else expect([8, 9]).toContain(kena.length);
  }
});

test('left alone the zombie looks back, then drives itself until the first touch', () => {
  const { S, jalan, langkah, kejadian } = siapkan();
  jalan(9.9, { aktif: false });
  // The look back came once, at 5 s; the takeover must fall between 9.9 and 10.1 s under the
  // default rules.
  expect([kejadian('menoleh').length, S.otomatis]).toEqual([1, false]);
  jalan(0.2, { aktif: false });
  expect(S.otomatis).toBe(true);
  langkah();
  expect([S.otomatis, S.menoleh]).toEqual([false, false]);
});

test('a bar knocks the zombie back, is met again after a push back, and can be jumped', () => {
  const { S, jalan, sampai, langkah, kirim, kejadian } = siapkan();
  sampai(() => kejadian('kena').length > 0);
  const tempat = S.pos;
  jalan(0.9);
  expect(tempat - S.pos).toBeCloseTo(0.6, 1);
  kirim('pisang');
  sampai(() => S.dorong.length === 0);
  // The push back has cleared both marks, so the same bar counts as not yet met.
  expect(S.rintangan[0]).toMatchObject({ lewat: false, kena: false });
  // The first bar of this course stands at 44, so the jump starts within the last metre before it.
  sampai(() => S.pos > 43);
  langkah({ lompat: true });
  jalan(1);
  expect(kejadian('lolos')).toEqual([{ t: 'lolos', jenis: 'palang', i: 0, beruntun: 1 }]);
});

test('a push sweeps obstacles aside, and the pillow takes exactly one hit', () => {
  const { S, sampai, kirim, kejadian } = siapkan();
  kirim('bakso');
  sampai(() => S.dorong.length === 0);
  expect([kejadian('sapu').length, kejadian('kena').length]).toEqual([2, 0]);
  // Long enough that the pillow can only end by a hit, not by its clock.
  S.bantal = 600;
  sampai(() => kejadian('kena').length > 0);
  expect([kejadian('mental').length, S.bantal]).toEqual([1, 0]);
});

test.each([
  ['in the landing lock is remembered', false, 2],
  ['just before the landing runs out', true, 1],
])('a jump press %s', (_, diUdara, lompatan) => {
  const { S, sampai, langkah, jalan, kejadian } = siapkan();
  langkah({ lompat: true });
  // Falling below 0.15 m leaves about 0.03 s of flight. The press is then remembered for some 0.12
  // s after landing, less than the landing lock of 0.15 s, so it is lost.
  sampai(() => (diUdara ? S.vy < 0 && S.y < 0.15 : !S.diUdara));
  langkah({ lompat: true });
  jalan(0.5);
  expect(kejadian('lompat')).toHaveLength(lompatan);
});

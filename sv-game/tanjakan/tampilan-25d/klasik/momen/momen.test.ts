/*
 * Plays the war, finish and duel moments on a test stage: each test changes the game state, runs
 * the updaters for some seconds with jalankan, then reads the texts or shapes that one drawing
 * produced. ADEGAN_25 is shared between the moments, and the tests set its flags by hand to stand
 * for other scenes. Times add up within a test, so the order of the steps is part of what is
 * checked.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ADEGAN_25 } from '../../../kanvas';
import type { Dorongan, MomenAdu } from '../../../tipe';
import { buatPanggungUji, jalankan, lukisUji } from '../bantu-uji';
import { buatMomenAdu } from './adu';
import { buatMomenFinis } from './finis';
import { buatMomenWar } from './war';

afterEach(() => vi.unstubAllGlobals());

/**
 * The sign of m picks the side, and lain is spread last so that a case can override any field.
 */
const dorongan = (m: number, by: string, lain: Partial<Dorongan> = {}) =>
  ({ kind: 'sapi', g: m > 0 ? 'bantuan' : 'musuh', m, by, ...lain }) as Dorongan;
/**
 * The largest push, 90, has no sender, so the name expected for the team is Budi with 50 and not
 * Ani with 5.
 */
const perang = () => [dorongan(5, 'Ani'), dorongan(50, 'Budi'), dorongan(90, ''), dorongan(-8, 'Cici')];

test('a war names its rivals, outlasts a short pause, and waits 20 s for the next title even in a new round', async () => {
  const k = await buatPanggungUji();
  const war = buatMomenWar(k);
  const teks = () => lukisUji(war.gambar).teks();
  k.S.pushes = perang();
  for (const tempat of ['adaSinema', 'adaPitaGift', 'adaHitung'] as const) {
    ADEGAN_25[tempat] = true;
    jalankan(war.perbarui, 1);
    expect(teks()).toEqual([]);
    ADEGAN_25[tempat] = false;
  }
  jalankan(war.perbarui, 1);
  expect(teks()).toEqual(['TIM MAJU', 'Budi', 'TIM MUNDUR', 'Cici', 'WAR!']);
  k.S.pushes = [];
  // 1.1 s is within the 1.2 s of grace, so the strength still grows; the second 1.1 s passes it
  // and leaves about a second of fading.
  jalankan(war.perbarui, 1.1);
  expect(war.W).toBeGreaterThan(0.95);
  jalankan(war.perbarui, 1.1);
  expect(war.W).toBeLessThan(0.3);
  // The title came at about 3 s and reset does not clear that time. After the next second only
  // some 4 s have passed; 17 more make 21, so a new title is up and 1.2 s old.
  war.reset();
  k.S.pushes = perang();
  jalankan(war.perbarui, 1);
  expect(teks()).toEqual([]);
  jalankan(war.perbarui, 17);
  expect(teks()).toContain('WAR!');
});

// Each row spoils one condition of a war: the foe's push is blocked, is of a kind that does not
// count, or is a bonus, or the camera is not cinematic.
test.each([
  ['against a shield', {}, true, true],
  ['against likes', { kind: 'likeMundur' }, false, true],
  ['against a bonus', { bonus: true }, false, true],
  ['without the cinematic camera', {}, false, false],
])('there is no war %s', async (_, lawan, perisai, sinematik) => {
  const k = await buatPanggungUji({ seni: false });
  const war = buatMomenWar(k);
  k.S.pushes = [dorongan(5, 'Ani'), dorongan(-8, 'Cici', lawan)];
  k.G.perisai = perisai;
  ADEGAN_25.sinematik = sinematik;
  jalankan(war.perbarui, 1);
  expect([war.W, lukisUji(war.gambar).teks()]).toEqual([0, []]);
});

test('the title of a war waits for the finish, whose own title leaves its place to a cinema', async () => {
  const k = await buatPanggungUji();
  const [war, finis] = [buatMomenWar(k), buatMomenFinis(k)];
  const pada = (keadaan: object, detik: number) => {
    Object.assign(k.S, keadaan);
    // The finish goes first because the war reads the adaFinis it has just written.
    jalankan((dt) => [finis.perbarui(dt), war.perbarui(dt)], detik);
    return [war, finis].flatMap(({ gambar }) => lukisUji(gambar).teks()).filter((teks) => String(teks).endsWith('!'));
  };
  expect(pada({ pushes: perang(), finishT: 0 }, 1)).toEqual(['WAR!']);
  expect(pada({ finishT: 0.1 }, 0.1)).toEqual(['FINISH!']);
  ADEGAN_25.adaSinema = true;
  expect(pada({}, 0.1)).toEqual([]);
  ADEGAN_25.adaSinema = false;
  // Holding goes on for these 20 s, so adaFinis stays set long after the finish title itself has
  // ended and keeps the war title back.
  expect(pada({}, 20)).toEqual([]);
  expect(pada({ finishT: 0 }, 0.1)).toEqual(['WAR!']);
});

test('the finish fills the tank, counts down and celebrates; coming back at once gets no second fanfare', async () => {
  const k = await buatPanggungUji();
  const finis = buatMomenFinis(k);
  const pada = (keadaan: object, detik: number) => {
    Object.assign(k.S, keadaan);
    jalankan(finis.perbarui, detik);
    return lukisUji(finis.gambar).teks();
  };
  k.S.aturan.tahanFinish = 10;
  expect(pada({ finishT: 0.1 }, 0.1)).toContain('FINISH!');
  pada({ finishT: 0 }, 2);
  pada({ finishT: 0.1 }, 0.1);
  // Two arrivals throw 7 colours of 8 pieces each, 56 apiece. The one extra is a drop: each hold
  // of 0.1 s saves up 0.7, and the rest of the first is kept for the second.
  expect([k.isyarat, k.partikel.jumlah()]).toEqual([['tnFinis'], 2 * 56 + 1]);
  // 2.4 s remain, rounded up to 3, and the arrival title has run out.
  expect(pada({ finishT: 7.6 }, 2)).toEqual(['E', 'F', 'ISI BENSIN', '3']);
  ADEGAN_25.hitungSeragam = true;
  expect(pada({}, 0.1)).not.toContain('3');
  expect(pada({ fase: 'hasil', hasil: 'menang', faseT: 1 }, 1)).toEqual(['FINISH!', 'E', 'F', 'PENUH!']);
  // The gauge is shown only while faseT is below 1.8, and the win title is now 2 s old, past its
  // 1.9.
  expect(pada({ faseT: 1.8 }, 1)).toEqual([]);
});

test("a duel's sparks follow the stronger team, and its result bursts at the loser's end", async () => {
  const pop = vi.fn();
  const k = await buatPanggungUji({ hud: { pop } });
  const adu = buatMomenAdu(k, { aduVS: () => true });
  const [pancar, sembur] = [vi.spyOn(k.partikel, 'pancarDi'), vi.spyOn(k.partikel, 'sembur')];
  Object.assign(k.inti.adu.st, { I: 1, fmHalus: 1 });
  jalankan(adu.perbarui, 0.51);
  expect(pancar.mock.calls.map(([, , u]) => u)).toEqual(Array(13).fill(k.host.belakangU()));

  const momen = { menang: 'mundur' } as MomenAdu;
  adu.kait.ledak(momen);
  adu.kait.bonus(momen, 2500);
  expect(sembur.mock.calls[0][2]).toMatchObject({ u: k.host.belakangU(), du: -4 });
  expect(pop.mock.calls[0]).toMatchObject({ 0: 'BONUS −2.500 m', 4: 'musuh' });
  // The ellipse is still there in the drawing right after this and has to be gone after one more
  // second of updates.
  k.inti.adu.st.I = 0;
  expect(lukisUji(adu.gambar).isiDari('ellipse')).toHaveLength(1);
  jalankan(adu.perbarui, 1);
  expect(lukisUji(adu.gambar).isiDari('ellipse')).toHaveLength(0);
});

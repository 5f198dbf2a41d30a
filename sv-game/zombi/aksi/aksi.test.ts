import { Group } from 'three';
import { expect, test } from 'vitest';
import { KIND_TINGKAT_ZOMBI } from '../../shared/zombi';
import { buatIntiZombi } from '../inti';
import { buatJalurKamera, buatKolamAktorZombi, KURVA_ZOMBI, teksEfekZombi } from '.';

/** A pool of actors that show for ten seconds of its clock. */
function siapkan() {
  const scene = new Group();
  const kolam = buatKolamAktorZombi({
    scene,
    buat(kind, ditunda) {
      const obj = new Group();
      // The tilde tells a deferred actor from the ordinary one of the same kind.
      obj.name = kind + (ditunda ? '~' : '');
      return {
        obj,
        mulai() {
          obj.visible = true;
          return { lama: 10 };
        },
        gabung: () => ({ lama: 1 }),
        update: (_, t) => t < 10,
        diam() {
          obj.visible = false;
        },
      };
    },
  });
  const tampak = () => scene.children.filter((obj) => obj.visible).map((obj) => obj.name);
  return { kolam, scene, tampak };
}

test('in a full pool only a dearer scene gets in, and the one that gave way stays away for a while', () => {
  const { kolam, scene, tampak } = siapkan();
  for (const kind of KIND_TINGKAT_ZOMBI.maju.slice(0, 6)) kolam.mulai(kind);
  // Tahu is already running, so the gift joins it. The actor's own answer is 1 second, yet the
  // pool gives 3.
  expect(kolam.mulai('tahu')).toEqual({ lama: 3, kamera: null });
  // The pool is full and this scene does not displace another: it gets the same 3 seconds but
  // never shows up among the visible names.
  expect(kolam.mulai('kerupukLapar').lama).toBe(3);
  kolam.update(0, 9);
  kolam.mulai('bakiakLapar');
  kolam.mulai('nenek');
  // Still six: the two dearer scenes have taken the places of two that were running.
  expect(tampak()).toEqual(['tahu', 'bakso', 'skuter', 'layangan', 'bakiakLapar', 'nenek']);
  kolam.update(0, 10);
  // At 10 the actors report their end, so nothing is visible, yet esteh is still held back and
  // gets only a duration. Half a second later it plays again.
  expect([kolam.mulai('esteh').lama, tampak()]).toEqual([3.2, []]);
  kolam.update(0, 10.5);
  // Eight objects are the six first scenes and the two that came later, so hidden actors stay in
  // the scene until bersih.
  expect([kolam.mulai('esteh').lama, tampak(), scene.children.length]).toEqual([10, ['esteh'], 8]);
  kolam.bersih();
  expect([kolam.jumlah(), scene.children]).toEqual([0, []]);
});

test('deferred scenes are actors of their own, two at most', () => {
  const { kolam, tampak } = siapkan();
  kolam.mulai('bus');
  for (const kind of ['bus', 'tahu', 'nenek']) kolam.mulai(kind, { ditunda: true });
  // The deferred bus runs beside the ordinary one; nenek, the third deferred scene, is turned
  // away.
  expect(tampak()).toEqual(['bus', 'bus~', 'tahu~']);
});

test('a gift joins the scene of its kind that still runs, but starts it anew when the race stops for it', () => {
  const { kolam } = siapkan();
  // The first call starts the scene, the second joins it for 3 seconds, and the third, with
  // `awal`, gets the full 10 again. There is still one actor at the end.
  expect([false, false, true].map((awal) => kolam.mulai('nenek', { awal }).lama)).toEqual([10, 3, 10]);
  expect(kolam.jumlah()).toBe(1);
});

test('a camera ride follows the zombie through its shots, and ends', () => {
  const { S } = buatIntiZombi();
  const jalur = buatJalurKamera({ S, dunia: null }, [
    { t0: 0, t1: 2, orbit: { a0: 0, a1: Math.PI, r: 4, y: 1 }, lihat0: [0, 1, 0], samping: 0.2 },
    { t0: 2, t1: 6, kurva: KURVA_ZOMBI.masuk, acuan: 'pintu', pos0: [0, 2, 0], pos1: [8, 2, 0], lihat0: [0, 0, -3] },
  ]);
  // Set after the ride was built, so the ride must read the position when it is called. A position
  // of 100 is -100 on the z axis.
  S.pos = 100;
  // Halfway through the first shot the angle is a quarter turn, which puts the camera 4 to the
  // side and 0 along z from the zombie.
  expect(jalur(1)).toEqual({ pos: [4, 1, -100], lihat: [0, 1, -100], samping: 0.2 });
  // Halfway in time, the camera has gone 2 of the 8 units, so the curve gives a quarter there and
  // not a half.
  expect(jalur(4)).toEqual({ pos: [2, 2, -100], lihat: [0, 0, -103], samping: 0 });
  // The last shot's end is already outside the ride, as are times before the start and NaN.
  expect([-1, 6, Number.NaN].map(jalur)).toEqual([null, null, null]);
});

// The name "constructor" exists on every plain object, so an empty text shows that inherited
// properties are not taken for actions. A given distance replaces nenek's usual text.
test.each([
  ['sandal', 'maju sedikit'],
  ['durian', 'mundur jauh'],
  ['bus', 'maju sangat jauh'],
  ['padi', 'kembali ke MULAI!'],
  ['nenek', 'sampai Pintu Dapur!'],
  ['constructor', ''],
  // At half a metre a coin.
  ['nenek', 'maju jauh', 249.5],
])('the card of %s says "%s"', (kind, teks, meter?: number) => {
  expect(teksEfekZombi(kind, meter)).toBe(teks);
});

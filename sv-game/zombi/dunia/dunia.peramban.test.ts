/*
 * Checks the zombie world inside a browser page, where the canvas and the WebGL renderer are
 * available. One setup function runs in the page, builds scene, world, zombie, game core and
 * renderer, and hands back helpers that move the zombie and read the outcome. Each test builds its
 * own world and steers it through those helpers. What comes back is plain numbers and flags, taken
 * from instance matrices, visibility and renderer counters rather than from pixels, and the
 * expectations run outside the page.
 */
import { expect, test } from 'vitest';
import { bukaHalaman } from '../../../uji/peramban';

/** Puts the world, the zombie and a round on the page; nothing is drawn until asked. */
async function bangun() {
  // The imports sit inside the function because it runs in the page, where the imports at the top
  // of the test module do not exist.
  const { buatDuniaZombi, buatTokohZombi } = await import('/game/zombi/dunia/index.ts');
  const { buatIntiZombi } = await import('/game/zombi/inti/index.ts');
  const { buatPengolah3d } = await import('/game/runtime/tiga-d/penggambar.ts');
  const three: typeof import('three') = await import('/game/@id/three' as string);
  const scene = new three.Scene();
  const camera = new three.PerspectiveCamera(50, 9 / 16, 0.1, 4000);
  const rend = buatPengolah3d(document.createElement('canvas'), 'rendah');
  const dunia = buatDuniaZombi(scene, { kualitas: 'rendah' });
  const zombi = buatTokohZombi();
  const inti = buatIntiZombi();
  scene.add(zombi.obj);
  dunia.siapkan(inti.S.rintangan, inti.S.bonus);
  rend.setup(scene, camera);

  function ke(pos: number, dt = 1 / 60) {
    // World z is minus the metre, so at metre 450 the zombie stands at z -450 and the camera 7 m
    // behind it at -443.
    zombi.obj.position.z = -pos;
    camera.position.set(0, 3.2, 7 - pos);
    dunia.update(dt, 1, { pos, camera, zombi: zombi.obj.position });
  }
  /** The metres at which the drawn copies of a roadside prop stand. */
  function meter(nama: string) {
    const mesh = dunia.akar.getObjectByName(nama) as import('three').InstancedMesh;
    // Each matrix takes 16 numbers, column by column, so offsets 12, 13 and 14 hold x, y and z.
    return Array.from({ length: mesh.count }, (_, i) => -mesh.instanceMatrix.array[16 * i + 14]);
  }
  function tampak(akar: import('three').Object3D) {
    let banyak = 0;
    // An invisible parent hides its whole subtree from this count, so switching one group changes
    // it by several.
    akar.traverseVisible(() => banyak++);
    return banyak;
  }
  return { dunia, zombi, inti, rend, ke, meter, tampak };
}

/**
 * A handle keeps the world alive in the page; its functions and scene objects could not be sent
 * across as plain data.
 */
const buka = async () => (await bukaHalaman('/kosong')).evaluateHandle(bangun);

test('the roadside is the same on every pass and ends before the kitchen, which is in sight from the start', async () => {
  const hasil = await (await buka()).evaluate(({ dunia, ke, meter }) => {
    const lewat = (pos: number) => {
      ke(pos);
      return { rumah: -dunia.titikPintu().z - pos, padi: meter('padi'), tiang: meter('tiang') };
    };
    // The third visit repeats the first, so anything left over from metre 850 would show as a
    // difference.
    return [0, 850, 0].map(lewat);
  });
  const [awal, dekat, lagi] = hasil;
  expect(lagi).toEqual(awal);
  expect(awal.rumah).toBeCloseTo(220.6, 0);
  expect(dekat.rumah).toBeCloseTo(50.6, 0);
  expect([Math.min(...awal.tiang), Math.max(...awal.tiang)]).toEqual([-40, 160]);
  expect(Math.max(...dekat.padi)).toBeLessThanOrEqual(887);
  expect(Math.max(...dekat.padi)).toBeGreaterThan(886);
});

test('palms make way for a camera beside the road, and come back after it', async () => {
  const hasil = await (await buka()).evaluate(({ dunia, zombi, ke }) => {
    const batang = dunia.akar.getObjectByName('batang') as import('three').InstancedMesh;
    const semua = (i: number) =>
      Array.from({ length: batang.count }, (_, k) => batang.instanceMatrix.array[16 * k + i]);
    ke(450);
    // Picks a trunk near the road and past metre 440, close to where the camera now is.
    const i = semua(12).findIndex((x, k) => Math.abs(x) < 9 && semua(14)[k] < -440);
    const [x, z] = [semua(12)[i], semua(14)[i]];
    // The eye goes 2 m outside the trunk, then to the mirrored side of the road, then to its
    // middle. The palm should sink by 20 for the first and stand at 0 again for the others.
    const tinggi = [x + 2 * Math.sign(x), -x, 0].map((mata) => {
      const position = zombi.obj.position.clone().set(mata, 3, z);
      dunia.update(0, 1, { pos: 450, camera: { position } as import('three').Camera, zombi: zombi.obj.position });
      return semua(13)[i];
    });
    return tinggi;
  });
  expect(hasil).toEqual([-20, 0, 0]);
});

test('a frame stays within its draw calls, and later rounds add nothing on the graphics card', async () => {
  const [pertama, kedua] = await (await buka()).evaluate(({ dunia, inti, rend, ke }) => {
    rend.renderer.setSize(36, 64);
    const tigaRonde = () => {
      let panggilan = 0;
      for (let ronde = 0; ronde < 3; ronde++) {
        inti.rondeBaru();
        dunia.siapkan(inti.S.rintangan, inti.S.bonus);
        for (const pos of [30, 400]) {
          ke(pos);
          rend.render(0);
          panggilan = Math.max(panggilan, rend.renderer.info.render.calls);
        }
      }
      // The spread copies the counters now; the renderer goes on changing its own memory object,
      // and both results would otherwise share it.
      return { panggilan, ...rend.renderer.info.memory, program: rend.renderer.info.programs?.length };
    };
    return [tigaRonde(), tigaRonde()];
  });
  expect(pertama.panggilan).toBeLessThan(90);
  expect(kedua).toEqual(pertama);
});

test('a new round mends the door, and a taken bonus stays away when the zombie is pushed back', async () => {
  const hasil = await (await buka()).evaluate(({ dunia, inti, ke, tampak }) => {
    const { pintu, rumah, akar } = dunia;
    const utuh = tampak(rumah);
    pintu.jebol();
    pintu.tampilKuali(true);
    const jebol = [pintu.keadaan, tampak(rumah) !== utuh];
    pintu.reset();
    const [bonus] = inti.S.bonus;
    const model = akar.children.find(({ position }) => position.x === bonus.x && position.z === -bonus.z);
    bonus.diambil = true;
    dunia.ambil(bonus.i);
    // Steps of 0.3 s against a shrink of 0.5 s: visible at 0.3, gone at 0.6, and still gone when
    // the zombie is 30 m short of it again.
    const terlihat = [0, 0, -30].map((geser) => {
      ke(bonus.z + geser, 0.3);
      return model?.visible;
    });
    return { jebol, pulih: [pintu.keadaan, tampak(rumah) === utuh], terlihat };
  });
  expect(hasil).toEqual({ jebol: [3, true], pulih: [0, true], terlihat: [true, false, false] });
});

test('the zombie faints under stars and gets up again, also across a stalled frame', async () => {
  const hasil = await (await buka()).evaluate(({ zombi, tampak }) => {
    const biasa = tampak(zombi.obj);
    // The short step should reach half the fall, 0.675 of 1.35, without stars; the 9 s step must
    // stop at 1.35 instead of turning further.
    const pose = (dt: number, mode: 'pingsan' | 'diam') => {
      zombi.update(dt, { laju: 0, vx: 0, y: 0, mode, capek: 0, menoleh: false });
      return [zombi.obj.rotation.x, tampak(zombi.obj) - biasa];
    };
    return [pose(0.125, 'pingsan'), pose(9, 'pingsan'), pose(9, 'diam')];
  });
  expect(hasil).toEqual([
    [0.675, 0],
    [1.35, 1],
    [0, 0],
  ]);
});

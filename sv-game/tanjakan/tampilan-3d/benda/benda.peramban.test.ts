/*
 * Runs the models in a real browser page, shared by all tests here, and checks what they do there.
 * Each test passes a callback to `hal.evaluate`, which imports the modules inside the page, drives
 * them and returns plain numbers, strings and flags; the expectations then run outside on that
 * result. Objects of three therefore stay in the page, and a callback can use only what it imports
 * or makes itself. Two tests also render, to read back pixels or to count what the renderer still
 * holds.
 */
import type { Group, InstancedMesh, Mesh, MeshStandardMaterial, Object3D } from 'three';
import { beforeAll, expect, it } from 'vitest';
import { bukaHalaman, type HalamanUji } from '../../../../uji/peramban';

let hal: HalamanUji;
beforeAll(async () => {
  hal = await bukaHalaman();
});

it('breaks the start wall brick by brick, and repairs it', async () => {
  const hasil = await hal.evaluate(async () => {
    // The cast to `string` keeps the type checker from resolving a path that only the page's
    // server knows; the annotation gives the types back.
    const { Scene }: typeof import('three') = await import('/game/@id/three' as string);
    const { buatTembokStart3d } = await import('/game/tanjakan/tampilan-3d/benda/tembok.ts');
    const puing: number[][] = [];
    let debu = 0;
    const fx = {
      debris: { emit: (...[x, y]: number[]) => void puing.push([x, y]) },
      dust: { emit: () => void debu++ },
    };
    const tembok = buatTembokStart3d(new Scene(), fx, { h: () => 0 });
    // Moving the group away from the origin shows whether debris starts where the wall stands or
    // in the wall's own coordinates.
    tembok.group.position.x = 100;
    const bata = tembok.group.children[0] as InstancedMesh;
    const catat: Record<string, unknown> = {};
    // Lets the wall settle for `detik` seconds at 60 steps each, notes the state under `nama`,
    // then empties both counters, so that each entry holds only what happened since the previous
    // one.
    const lihat = (nama: string, detik = 3) => {
      for (let i = 0; i < 60 * detik; i++) tembok.update(1 / 60, i / 60);
      let utuh = 0;
      // The first number of a 4 by 4 instance matrix is above 0 while the brick has its size and 0
      // once it has shrunk away. Three instances make up a cell, hence the division by 3 below.
      for (let i = 0; i < bata.count; i++) utuh += bata.instanceMatrix.array[16 * i] > 0 ? 1 : 0;
      catat[nama] = [utuh / 3, puing.length, debu];
      puing.length = debu = 0;
    };
    tembok.set(990, 1000);
    lihat('tergores');
    // With 35 cells, 971 of 1000 is worth 33.985 of them and 34 must stand; 990 is worth 34.65 and
    // must still leave all 35.
    tembok.set(971, 1000);
    // Read before any update, so `set` itself has to throw the debris; `lihat` would empty the
    // list.
    const pertama = [...puing[0]];
    // The same value again must break nothing more: the entry below still expects 3 pieces and 1
    // puff.
    tembok.set(971, 1000);
    lihat('retak');
    tembok.set(1000, 1000);
    lihat('diperbaiki');
    tembok.set(0, 1000);
    lihat('habis');
    tembok.set(0, 1000, true);
    // The reset follows a wall that is already down and brings a new maximum; all 35 cells must be
    // back without debris or dust.
    tembok.reset(500);
    // 0.02 seconds make two steps (i = 0 and 1, both below 1.2), so the new wall has to stand
    // almost at once.
    lihat('ronde baru', 0.02);
    // With the third argument the whole wall goes in one blow: 70 pieces, two per cell, where the
    // plain `set` to 0 above threw 105, three per cell.
    tembok.set(0, 500, true);
    lihat('jebol');
    return { ...catat, pertama };
  });
  // Cells that stand, pieces of debris, puffs of dust.
  expect(hasil).toMatchObject({
    tergores: [35, 0, 0],
    retak: [34, 3, 1],
    diperbaiki: [35, 0, 0],
    habis: [0, 105, 35],
    'ronde baru': [35, 0, 0],
    jebol: [0, 70, 35],
  });
  // The first to go is in the top row, where the shifted wall stands.
  const [x, y] = (hasil as { pertama: number[] }).pertama;
  expect(Math.abs(x - 100)).toBeLessThan(1);
  expect(y).toBeCloseTo(4.05);
});

it('builds every pusher on the ground, centred, with its pushing face where the row of pushers expects it', async () => {
  const ukuran = await hal.evaluate(async () => {
    const { Box3 }: typeof import('three') = await import('/game/@id/three' as string);
    const { PEMBANGUN_PENDORONG } = await import('/game/tanjakan/tampilan-3d/benda/pendorong.ts');
    return Object.entries(PEMBANGUN_PENDORONG).map(([kind, buat]) => {
      const model = buat();
      for (const api of model.api ?? []) api.visible = false;
      // Pushers face -x, so the front is the negated `min.x`. `min.z + max.z` is twice the offset
      // of the middle, and its limit of 0.25 allows 0.125 to either side.
      const { min, max } = new Box3().setFromObject(model);
      return { kind, depan: -min.x, bawah: min.y, miring: min.z + max.z };
    });
  });
  const depan: Record<string, number> = {
    ...{ roket: 2.05, sapi: 1.45, mobil: 2.45, tnt: 2.05, jet: 3.35, jetKawan: 3.35 },
    ...{ like: 0.62, likeMaju: 0.62, likeMundur: 0.62, gokartKawan: 2.2, trukKawan: 2.55, buldoserKawan: 3.3 },
    ...{ gokartLawan: 2.2, trukLawan: 2.85, buldoserLawan: 3.22 },
  };
  // Compares order as well as names, so a new pusher needs its entry here at the same place as in
  // `PEMBANGUN_PENDORONG`.
  expect(ukuran.map(({ kind }) => kind)).toEqual(Object.keys(depan));
  for (const { kind, ...ada } of ukuran) {
    expect(Math.abs(ada.depan - depan[kind]), `front of ${kind}`).toBeLessThan(0.15);
    expect(ada.bawah, `foot of ${kind}`).toBeGreaterThan(-0.05);
    expect(Math.abs(ada.miring), `middle of ${kind}`).toBeLessThan(0.25);
  }
});

it('turns the wheels of one vehicle and not those of its copy, and blinks its lights in turns', async () => {
  const hasil = await hal.evaluate(async () => {
    const { PEMBANGUN_PENDORONG: buat } = await import('/game/tanjakan/tampilan-3d/benda/pendorong.ts');
    const { buatLampuSirene } = await import('/game/tanjakan/tampilan-3d/benda/kendaraan.ts');
    const { Group }: typeof import('three') = await import('/game/@id/three' as string);
    const molen = [buat.buldoserLawan(), buat.buldoserLawan()];
    // Both copies are turned before either is read: if they shared wheels, the first would show
    // the second's angle. The drum follows at 0.35 of the wheel angle, 0.7 for 2.
    molen[0].putar?.(2);
    molen[1].putar?.(1);
    const sudut = molen.map((m: Group) => [
      m.getObjectByName('roda')!.rotation.z,
      m.getObjectByName('drum')!.rotation.x,
    ]);
    const atap = new Group();
    const kedip = buatLampuSirene(atap, 0, 0, 0xff0000, 0x0000ff);
    // The first child is the dark bar under the lamps; the two lamps follow it.
    const lampu = atap.children.slice(1) as Mesh<never, MeshStandardMaterial>[];
    // The lamps swap 7 times a second. The tiny addition keeps 7 * t from rounding to just below
    // 1, which would still count as the first phase.
    const terang = [0, 1 / 7 + 1e-9].map((t) => {
      kedip(t);
      return lampu.map(({ material }) => material.emissiveIntensity);
    });
    const sapi = buat.sapi();
    const kepala = sapi.getObjectByName('kepala')!;
    // Samples one stride at 40 points; the head's angle has to stay between -0.331 and -0.169
    // throughout.
    const tunduk = Array.from({ length: 40 }, (_, i) => {
      sapi.lari?.(i / 40);
      return kepala.rotation.z;
    });
    const roket = buat.roket();
    const diam = roket.children.map(({ position }: Object3D) => position.y);
    // After swaying through other times, time 0 must restore the exact heights, which fails if the
    // sway adds to positions instead of setting them from rest.
    for (let t = 0; t < 9; t++) roket.goyang?.(t);
    roket.goyang?.(0);
    return {
      sudut,
      terang,
      tunduk: [Math.min(...tunduk), Math.max(...tunduk)],
      hanyut: roket.children.some(({ position }: Object3D, i: number) => position.y !== diam[i]),
      taksi: 'goyang' in buat.gokartLawan(),
      sumbu: [roket.sumbu, buat.tnt().sumbu?.y],
    };
  });
  expect(hasil.sudut).toEqual([
    [2, 0.7],
    [1, 0.35],
  ]);
  expect(hasil.terang).toEqual([
    [4, 0.25],
    [0.25, 4],
  ]);
  expect(hasil.tunduk[0]).toBeGreaterThan(-0.331);
  expect(hasil.tunduk[1]).toBeLessThan(-0.169);
  expect(hasil).toMatchObject({ hanyut: false, taksi: false, sumbu: [undefined, 2.25] });
});

it('draws the moving parts and changing lights of a merged model where their owner puts them', async () => {
  const hasil = await hal.evaluate(async () => {
    const T: typeof import('three') = await import('/game/@id/three' as string);
    const { hidup, padatkan, salinPadat } = await import('/game/runtime/tiga-d/padat/index.ts');
    const renderer = new T.WebGLRenderer();
    renderer.setSize(90, 30);
    // Nine units across 90 pixels make 10 pixels a unit, so boxes at x = -3, 0 and 3 are centred
    // on pixels 15, 45 and 75, the ones read below.
    const camera = new T.OrthographicCamera(-4.5, 4.5, 1.5, -1.5, -9, 9);
    const scene = new T.Scene();
    const sasaran = new T.WebGLRenderTarget(90, 30);
    renderer.setRenderTarget(sasaran);
    /** Red and green in the middle of each of the three thirds. */
    const gambar = () => {
      renderer.render(scene, camera);
      return [15, 45, 75].map((x) => {
        const titik = new Uint8Array(4);
        renderer.readRenderTargetPixels(sasaran, x, 15, 1, 1, titik);
        return [titik[0] > 100, titik[1] > 100].map(Number).join('');
      });
    };
    // The scene has no lights, so only the emissive red of this lamp and the unlit green of the
    // other box can show.
    const lampu = hidup(new T.MeshStandardMaterial({ color: 0, emissive: 0xff0000, emissiveIntensity: 1 }));
    const model = new T.Group();
    const bagian = hidup(new T.Group());
    bagian.position.x = -3;
    bagian.add(new T.Mesh(new T.BoxGeometry(2, 2, 2), lampu));
    const diam = new T.Mesh(new T.BoxGeometry(2, 2, 2), new T.MeshBasicMaterial({ color: 0x00ff00 }));
    diam.position.x = 3;
    model.add(bagian, diam);
    scene.add(padatkan(model));
    const awal = gambar();
    bagian.position.x = 0;
    const pindah = gambar();
    // Holds the draw calls of the last render only; both boxes are expected in a single one.
    const panggilan = renderer.info.render.calls;
    lampu.emissiveIntensity = 0;
    const padam = gambar();
    lampu.emissiveIntensity = 1;
    // Copied while the moving part is in the middle. The original's part is moved back afterwards,
    // and the copy must not follow.
    const salinan = salinPadat(model);
    scene.remove(model);
    scene.add(salinan);
    bagian.position.x = -3;
    return { awal, panggilan, pindah, padam, salinan: gambar() };
  });
  expect(hasil).toEqual({
    awal: ['10', '00', '01'],
    panggilan: 1,
    pindah: ['00', '10', '01'],
    padam: ['00', '00', '01'],
    salinan: ['00', '10', '01'],
  });
});

it('wakes the finish gates while the finish is held, and leaves nothing of them behind', async () => {
  const hasil = await hal.evaluate(async () => {
    const T: typeof import('three') = await import('/game/@id/three' as string);
    const { createFinish, FINISH_GAYA } = await import('/game/tanjakan/tampilan-3d/benda/finish.ts');
    const renderer = new T.WebGLRenderer();
    const scene = new T.Scene();
    scene.add(new T.HemisphereLight());
    const camera = new T.PerspectiveCamera(60, 1, 0.1, 200);
    camera.position.set(10, 5, 40);
    const zona = { finish: 0, ujung: 16, level: 0 };
    const tampil = (gaya: string) => {
      const gerbang = createFinish(scene, zona, gaya);
      gerbang.update(0.1, 1);
      const tidur = gerbang.group.children.filter((anak: Object3D) => anak.visible).length;
      // The slightest hold must wake the gate; the difference in visible children is 1 for the
      // podium and 0 for the rest.
      gerbang.update(0.1, 1, 0.01);
      const bangun = gerbang.group.children.filter((anak: Object3D) => anak.visible).length;
      // Geometries and textures reach the renderer's counts only once drawn, so without this the
      // memory check would prove nothing.
      renderer.render(scene, camera);
      gerbang.dispose();
      return { gaya: gerbang.gaya, konfeti: bangun - tidur };
    };
    // Spread into a new object because the renderer keeps changing its own.
    const ingatan = () => ({ ...renderer.info.memory });
    const semua = [...FINISH_GAYA, 'entah'];
    const pertama = semua.map(tampil);
    const sesudah = ingatan();
    // Whatever is shared may stay after the first round; a second round must add nothing to it.
    semua.forEach(tampil);
    return { pertama, sama: JSON.stringify(sesudah) === JSON.stringify(ingatan()), sisa: scene.children.length };
  });
  expect(hasil.pertama.map(({ gaya }) => gaya)).toEqual(['klasik', 'balon', 'merdeka', 'neon', 'podium', 'entah']);
  expect(hasil.pertama.map(({ konfeti }) => konfeti)).toEqual([0, 0, 0, 0, 1, 0]);
  expect(hasil).toMatchObject({ sama: true, sisa: 1 });
});

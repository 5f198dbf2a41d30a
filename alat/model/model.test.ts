// What the games take for granted in the files, checked on what their loaders make of them.
import {
  AnimationMixer,
  Box3,
  type DataTextureLoaderTexData,
  FloatType,
  type Material,
  Mesh,
  type Object3D,
  SkinnedMesh,
  Vector3,
} from 'three';
import { type GLTF, GLTFLoader } from 'three/addons/loaders/GLTFLoader.js';
import { HDRLoader } from 'three/addons/loaders/HDRLoader.js';
import { expect, test } from 'vitest';
import { PUSTAKA_ASET } from '../../sv-game/sungai/aset/katalog';
import { berkasAset } from '../../sv-game/sungai/aset/pustaka';
import { eksporModel } from './bahan/ekspor';
import { MODEL } from './daftar';
import { PRODUK } from './model.aset';
import { gambarLangit, LANGIT } from './permukaan/langit';
import { PRODUK as PERMUKAAN } from './permukaan/permukaan.aset';
import { PRODUK as SPLASH } from './splash/splash.aset';

/**
 * Takes a model the whole way that a game does: built, exported as binary, parsed again. The world
 * matrices are brought up to date here because the tests read places without rendering a frame.
 */
async function muat(id: string): Promise<GLTF> {
  const isi = (await eksporModel(MODEL[PUSTAKA_ASET[id].berkas](), true)) as Uint8Array<ArrayBuffer>;
  const gltf = await new GLTFLoader().parseAsync(isi.buffer, '');
  gltf.scene.updateMatrixWorld(true);
  return gltf;
}

/**
 * Skinned meshes count too, being a subclass of Mesh. The order is that of the scene tree, and
 * some tests compare it.
 */
function jalaDi(akar: Object3D) {
  const semua: Mesh<Mesh['geometry'], Material>[] = [];
  akar.traverse((satu) => satu instanceof Mesh && semua.push(satu));
  return semua;
}

const titik = (jala: Mesh) => jala.geometry.attributes.position.count;
/**
 * The second argument makes the box measure the vertices themselves, with the bones' pose applied,
 * and not the turned boxes of the geometries.
 */
const kotak = (akar: Object3D) => new Box3().setFromObject(akar, true);
/**
 * A name that is not in the scene throws and so fails the test. The vector is new on each call, so
 * callers may change it.
 */
const tempat = ({ scene }: GLTF, nama: string) => scene.getObjectByName(nama)!.getWorldPosition(new Vector3());

/**
 * Puts the scene into the pose of one clip at one moment. The clips may come from another file,
 * since tracks find their nodes by name. The mixer changes only local transforms, hence the update
 * of the world matrices after it.
 */
function berpose({ scene, animations }: GLTF, klip: string, detik: number, semua = animations) {
  const pemutar = new AnimationMixer(scene);
  pemutar.clipAction(semua.find(({ name }) => name === klip)!).play();
  pemutar.setTime(detik);
  scene.updateMatrixWorld(true);
}

test('every entry of the catalogue has its file, but for the five that nothing loads', () => {
  const dibuat = [...PRODUK, ...PERMUKAAN, ...SPLASH].flatMap(({ berkas }) => berkas);
  // The catalogue gives paths that start with './', the products ones from the root of the
  // project, so the start is swapped before the two are compared.
  const kurang = Object.keys(PUSTAKA_ASET).filter(
    (id) => !dibuat.includes(berkasAset(id, 'normal').replace('./', 'sv-game/public/')),
  );
  // An exact list: a further gap fails, and so does a file that now exists but is still named
  // here.
  expect(kurang).toEqual(['pesut', 'wau-bulan', 'meriam-bambu', 'gendang-melayu', 'ranting-kering']);
});

// This runs over the builders' own geometry, before any export. One NaN, say from a fractional
// power of a negative number, is enough to fail.
test.each(Object.keys(MODEL))('%s holds only finite numbers', (jalur) => {
  for (const { geometry } of jalaDi(MODEL[jalur]())) {
    for (const { array } of Object.values(geometry.attributes)) expect(array.every(Number.isFinite)).toBe(true);
  }
});

test.each(['kelapa', 'pisang', 'tanaman-tropis', 'rumah-panggung', 'pohon-pulau', 'semak-a', 'semak-b', 'pakis'])(
  '%s is one draw of under 2000 triangles',
  async (id) => {
    const semua = jalaDi((await muat(id)).scene);
    // The loader makes one mesh for each part with its own material, so a single mesh means a
    // single draw.
    expect(semua).toHaveLength(1);
    expect(semua[0].geometry.index!.count / 3).toBeLessThan(2000);
  },
);

test('the pines carry the nodes that the valley cuts out, and the far spruce is small', async () => {
  const [norway, spruce, scots] = await Promise.all(
    ['norway', 'spruce', 'scots'].map(async (jenis) => jalaDi((await muat(`pinus-${jenis}`)).scene)),
  );
  // Names are compared with their order, so moving a mesh within its group fails as well. The next
  // check relies on that: the first of the spruce's is the tree itself.
  expect([norway, spruce, scots].map((semua) => semua.map(({ name }) => name))).toEqual([
    ['pohon_1'],
    ['pohon_1', 'semak_1', 'semak_2'],
    [1, 2, 3, 4, 5, 6, 7, 9].map((n) => `pohon_${n}`),
  ]);
  expect(spruce[0].geometry.index!.count / 3).toBeLessThan(100);
});

test('the elephant looks along −z and sprays from above its head', async () => {
  const gajah = await muat('gajah');
  const arah = tempat(gajah, 'proboscis09_end_049').sub(tempat(gajah, 'tail1_Joint4_end_052'));
  // The direction runs from tail to trunk. Its angle is 0 toward +z and π or −π toward −z,
  // depending on a tiny x; the absolute value makes the two one.
  expect(Math.abs(Math.atan2(arah.x, arah.z))).toBeCloseTo(Math.PI);
  // The height is taken before any clip plays, since a raised trunk would lift the box and spoil
  // the comparison below.
  const tinggi = kotak(gajah.scene).max.y;
  expect(tinggi).toBeCloseTo(3.4, 1);
  for (const [klip, detik] of [
    ['angkat', 0.79],
    ['semprot', 0.5],
  ] as const) {
    berpose(gajah, klip, detik);
    expect(tempat(gajah, 'proboscis09_end_049').y).toBeGreaterThan(tinggi);
  }
});

test('the dragon keeps its hue, shows its direction by its smallest mesh and rears up', async () => {
  const naga = await muat('naga-cina');
  // Sorted by vertex count, the smallest mesh comes first and stands for the head from here on; a
  // smaller part added to the model would take its place.
  const [mata, ...lain] = jalaDi(naga.scene).sort((a, b) => titik(a) - titik(b));
  expect(Math.max(...lain.map(titik))).toBeLessThanOrEqual(5000);
  // Follows one vertex through the skeleton and into the world, so it has to be called anew after
  // each pose.
  const kepala = () => mata.localToWorld(mata.getVertexPosition(0, new Vector3()));
  berpose(naga, 'bangkit', 0);
  const rendah = kepala().y;
  berpose(naga, 'meliuk', 0);
  // Both clips are taken at their first moment, and the head must lie more than 3 higher in the
  // second.
  expect(kepala().y - rendah).toBeGreaterThan(3);
  const arah = kepala().sub(kotak(naga.scene).getCenter(new Vector3()));
  // An angle near 0 means that the head lies toward +z from the middle of the box, measured in the
  // pose set last.
  expect(Math.abs(Math.atan2(arah.x, arah.z))).toBeLessThan(0.2);
});

test.each([
  ['pria', 5000],
  ['wanita', 5000],
  ['penari', 5000],
  ['pendayung', 1024],
  ['penonton-pria', 450],
  ['penonton-wanita', 450],
])('%s fits the shared rig, and no triangle of the body has two dyes', async (jenis, batas) => {
  const [sosok, { animations }] = await Promise.all([muat(`karakter-${jenis}`), muat('animasi-dasar')]);
  const semua = jalaDi(sosok.scene).sort((a, b) => titik(b) - titik(a));
  // The limit holds for the vertices of all the figure's meshes together, not for the body alone.
  expect(semua.reduce((jumlah, satu) => jumlah + titik(satu), 0)).toBeLessThan(batas);
  expect(Math.abs(kotak(sosok.scene).max.y - 1.8)).toBeLessThan(0.12);
  const tangan = tempat(sosok, 'hand_r');
  // With the right hand at −x the figure faces +z. The distance to the upper arm then demands an
  // arm held out nearly straight.
  expect(tangan.x).toBeLessThan(0);
  expect(tangan.distanceTo(tempat(sosok, 'upperarm_r'))).toBeGreaterThan(0.55);

  // The meshes are sorted by falling size, so the body must stay the largest one.
  const [tubuh] = semua;
  if (!(tubuh instanceof SkinnedMesh)) throw new Error('the body has no skeleton');
  expect(tubuh.skeleton.bones).toHaveLength(18);
  const { skinIndex, skinWeight } = tubuh.geometry.attributes;
  // For each corner of each triangle, the bone with the greatest weight picks a dye: 0 for head
  // and hands, 1 for spine and arms, 2 for pelvis and legs. On equal weights the first counts. A
  // bone that fits no pattern gives −1, which the next check rejects.
  const celup = Array.from(tubuh.geometry.index!.array, (i) => {
    const bobot = [0, 1, 2, 3].map((k) => skinWeight.getComponent(i, k));
    const { name } = tubuh.skeleton.bones[skinIndex.getComponent(i, bobot.indexOf(Math.max(...bobot)))];
    return [/Head|hand/, /spine|arm/, /pelvis|thigh|calf/].findIndex((pola) => pola.test(name));
  });
  expect(new Set(celup)).toEqual(new Set([0, 1, 2]));
  // i - (i % 3) is the first corner of the same triangle: corners 6, 7 and 8 are all held against
  // 6.
  expect(celup.every((kode, i) => kode === celup[i - (i % 3)])).toBe(true);

  // The clip comes from the shared file and moves this figure only if the bones' names agree.
  berpose(sosok, 'setir', 0, animations);
  expect(tempat(sosok, 'pelvis').y).toBeCloseTo(0.539, 3);
});

test('the five clips of the people loop without a jump', async () => {
  const { animations } = await muat('animasi-dasar');
  expect(animations.map(({ name }) => name).sort()).toEqual(['diam', 'lompat', 'ngobrol', 'setir', 'tari']);
  for (const lajur of animations.flatMap(({ tracks }) => tracks)) {
    const n = lajur.getValueSize();
    // Compares the last key with the first, number by number: with four values per key, k 0 sets
    // the fourth from the end against the first. A rotation whose signs are all flipped would
    // fail, though it is the same turn.
    for (let k = 0; k < n; k++) expect(lajur.values.at(k - n)).toBeCloseTo(lajur.values[k], 4);
  }
});

test('boat, gate and flag have the parts that the showcase looks for', async () => {
  const [jalur, gapura, umbul] = await Promise.all(['perahu-jalur', 'gapura-melayu', 'umbul-umbul'].map(muat));
  const semua = [jalur, gapura, umbul].flatMap(({ scene }) => jalaDi(scene));
  expect(semua.map(({ material }) => material.name)).toEqual(expect.arrayContaining(['bibir', 'tiang']));
  // Only these three may carry texture coordinates, listed in the order of boat, gate and flag.
  expect(semua.filter(({ geometry }) => geometry.attributes.uv).map(({ material }) => material.name)).toEqual([
    'lambung',
    'spanduk',
    'kain',
  ]);
  // Even seats lie on the +x side and odd ones on −x, for all 22.
  for (let i = 0; i < 22; i++) expect(Math.sign(tempat(jalur, `duduk${i}`).x)).toBe(i % 2 ? -1 : 1);
  expect(tempat(jalur, 'penari').z).toBeLessThan(tempat(jalur, 'duduk0').z);
  expect(kotak(umbul.scene.getObjectByName('kain')!).max.y).toBeCloseTo(9.2);
});

test('the race’s camera, 14.5 above the water, passes under all that hangs from its gate', () => {
  const dalam: number[] = [];
  for (const { geometry } of jalaDi(MODEL['pacu/model/gapura.glb']() as Object3D)) {
    const { position } = geometry.attributes;
    // Only what stands within 15.5 of the middle counts, which leaves the gate's outer parts out.
    // The heights are the geometry's own, so a shift given to a node would not show here.
    for (let i = 0; i < position.count; i++) if (Math.abs(position.getX(i)) < 15.5) dalam.push(position.getY(i));
  }
  expect(Math.min(...dalam)).toBeGreaterThan(14.5);
});

test.each(Object.entries(LANGIT))('the sky %s can be read, and is brightest at its sun', (_, langit) => {
  const berkas = gambarLangit(langit).buffer as ArrayBuffer;
  const { data, width, height } = new HDRLoader()
    .setDataType(FloatType)
    .parse(berkas) as Required<DataTextureLoaderTexData>;
  // Four numbers make a pixel, and the search compares the second of each, green. terang keeps the
  // index of the number, and terang >> 2 is its pixel: in a picture 8 wide, 45 gives pixel 11,
  // column 3 of row 1.
  let terang = 1;
  for (let i = 1; i < data.length; i += 4) if (data[i] > data[terang]) terang = i;
  // The middle column is azimuth 0 and the full width one turn; in the next line the top edge is a
  // quarter turn up. Both must agree within 0.05 radians.
  expect((((terang >> 2) % width) / width - 0.5) * 2 * Math.PI).toBeCloseTo(langit.matahari.azimut, 1);
  expect((0.5 - (terang >> 2) / width / height) * Math.PI).toBeCloseTo(langit.matahari.tinggi, 1);
});

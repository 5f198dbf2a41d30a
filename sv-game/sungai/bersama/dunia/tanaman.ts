// Houses, tents and plants of the banks.
import {
  Box3,
  Color,
  DoubleSide,
  InstancedMesh,
  Matrix4,
  type MeshStandardMaterial,
  type Object3D,
  Vector3,
} from 'three';
import { muatModel } from '../../aset/pemuat';
import { LEBAR_SUNGAI_PACU } from '../../pacu/tetapan';
import { daftarMesh } from './alat';
import { buatTendaPacu } from './lintasan';
import { AWAL_DUNIA, JARAK_TAMPAK_PACU, type Lahan, PITA, perPita, SISI, tinggiTepiSungai } from './medan';

const NAMA_MODEL = ['kelapa', 'pisang', 'tropis', 'rumah', 'pohon', 'semak-a', 'semak-b', 'pakis'] as const;
type NamaModel = (typeof NAMA_MODEL)[number];
type Kategori = 'detail' | 'pohon';
type Rentang = readonly [number, number];

/** The model's parts, placed so that it stands on its origin. */
function normalkanModelPacu(model: Object3D) {
  // setFromObject also brings the world matrices up to date while it walks the model, and the
  // parts below rely on them.
  const kotak = new Box3().setFromObject(model);
  const pusat = kotak.getCenter(new Vector3());
  // Centres the model in x and z and puts its lowest point at y = 0, so a placement's y is where
  // it touches the ground.
  const geser = new Matrix4().makeTranslation(-pusat.x, -kotak.min.y, -pusat.z);
  const bagian = daftarMesh<MeshStandardMaterial>(model).map(({ geometry, material, matrixWorld }) => {
    // Cut-out textures such as leaves still write depth. The low alphaTest drops nearly clear
    // pixels, which would otherwise hide what stands behind them.
    if (material.map && (material.transparent || material.alphaTest > 0))
      material.setValues({ transparent: true, depthWrite: true, alphaTest: 0.05, side: DoubleSide });
    material.metalness = 0;
    // The part's own world matrix applies first, then the shift. The clone is needed because
    // multiply changes the matrix it is called on.
    return { geometry, material, matriks: geser.clone().multiply(matrixWorld) };
  });
  return { bagian, tinggi: kotak.max.y - kotak.min.y };
}

type Model = ReturnType<typeof normalkanModelPacu>;
export type ModelTepi = Record<NamaModel, Model>;

export async function muatModelTepi(): Promise<ModelTepi> {
  const muat = async (nama: NamaModel) => [
    nama,
    normalkanModelPacu((await muatModel(`./pacu/model/${nama}.glb`)).scene),
  ];
  // The models load side by side, and one that fails rejects the whole promise.
  return Object.fromEntries(await Promise.all(NAMA_MODEL.map(muat)));
}

/**
 * One planted copy: z also selects its band, tinggi is the height wanted in the world, putar is in
 * radians and terang scales the colour.
 */
interface Tempat {
  x: number;
  y: number;
  z: number;
  tinggi: number;
  putar: number;
  terang: number;
}

function tanamModelPacu(
  { pasang }: Lahan,
  model: Model,
  tempat: Tempat[],
  bayangan = false,
  kategori: Kategori = 'pohon',
) {
  const [m, skala, warna] = [new Matrix4(), new Vector3(), new Color()];
  for (const [pita, isi] of perPita(tempat)) {
    for (const { geometry, material, matriks } of model.bagian) {
      // Each part of the model gets its own instanced mesh per band, with the same placements, so
      // the parts stay together and a band can be hidden as a unit.
      const mesh = new InstancedMesh(geometry, material, isi.length);
      for (const [i, { x, y, z, tinggi, putar, terang }] of isi.entries()) {
        // Read from the right: the part is set on the model's origin, scaled, turned and moved. A
        // model 2 high with tinggi 10 is scaled by 5.
        mesh.setMatrixAt(
          i,
          m
            .makeRotationY(putar)
            .scale(skala.setScalar(tinggi / model.tinggi))
            .setPosition(x, y, z)
            .multiply(matriks),
        );
        mesh.setColorAt(i, warna.setScalar(terang));
      }
      mesh.receiveShadow = true;
      mesh.castShadow = bayangan;
      pasang(mesh, pita, JARAK_TAMPAK_PACU[kategori]);
    }
  }
}

type Tanaman = readonly [
  model: NamaModel,
  /** On each bank, in a row along each bank, or on either. */
  sebar: 'tiap' | 'deret' | 'acak',
  perKm: number,
  dariTepi: Rentang,
  jari: number,
  tinggi: Rentang,
  benam: number,
  terang: Rentang,
  kategori: Kategori,
];

/**
 * For 'tiap' perKm counts plants on each bank, for 'acak' on both together. 'deret' spaces its
 * plants by distance instead and never reads it, hence the 0.
 */
const TANAMAN: readonly Tanaman[] = [
  ['kelapa', 'tiap', 150, [5, 95], 1.5, [9, 17], 0.1, [0.8, 1], 'pohon'],
  ['pisang', 'tiap', 90, [6, 40], 1, [3, 5], 0.05, [0.85, 1], 'detail'],
  ['tropis', 'deret', 0, [1.2, 2.6], 2, [2.6, 4.2], 0.2, [0.85, 1], 'detail'],
  ['tropis', 'tiap', 14, [22, 90], 3, [5, 9], 0.3, [0.75, 0.95], 'pohon'],
  ['pohon', 'tiap', 9, [30, 110], 4, [14, 22], 0.2, [0.8, 1], 'pohon'],
  ['semak-a', 'acak', 22, [0.2, 9], 0.6, [0.8, 1.6], 0.05, [0.8, 1], 'detail'],
  ['semak-b', 'acak', 16, [0.2, 9], 0.6, [0.7, 1.4], 0.05, [0.8, 1], 'detail'],
  ['pakis', 'acak', 110, [0.2, 9], 0.6, [0.5, 1], 0.05, [0.8, 1], 'detail'],
];

export function tanamiTepi(lahan: Lahan, model: ModelTepi): void {
  const { panjang, ujung, partikel, acak, antara } = lahan;
  // Circles that plants must keep clear of. Houses and tents have to be entered before the
  // planting loop runs, since a plant is tested only against what is already here.
  const halangan: { x: number; z: number; jari: number }[] = [];

  const rumah: Tempat[] = [];
  function dirikan(sisi: number, dariTepi: number, z: number) {
    const x = sisi * (LEBAR_SUNGAI_PACU + dariTepi);
    rumah.push({
      x,
      y: tinggiTepiSungai(x, z) - 0.2,
      z,
      tinggi: antara(6.5, 8),
      putar: (-sisi * Math.PI) / 2 + antara(-0.15, 0.15),
      terang: antara(0.85, 1),
    });
    halangan.push({ x, z, jari: 7 });
  }
  for (let z = 120; z > -(panjang + 260); z -= antara(26, 42)) {
    dirikan(1, antara(13, 18), z);
    // The positive bank gets a house at each step, the other one at fewer than half of them,
    // shifted along the river so that the two do not face each other exactly.
    if (acak() < 0.45) dirikan(-1, antara(15, 20), z + antara(-8, 8));
  }
  // Their shadows fall on the banks, and cost a twentieth of all triangles.
  tanamModelPacu(lahan, model.rumah, rumah, partikel >= 0.6);

  const tenda = [
    [-25, 20, '#d7261e'],
    [25, -6, '#1e6fd9'],
    [-25, 12 - panjang, '#2e9e4f'],
    [25, -10 - panjang, '#d7261e'],
  ] as const;
  for (const [x, z, warna] of tenda) {
    // The band formula must agree with perPita: a tent at z = 20 belongs to band -1, one at z = -6
    // to band 0.
    lahan.pasang(buatTendaPacu(x, z, warna), Math.floor(-z / PITA), JARAK_TAMPAK_PACU.pohon);
    halangan.push({ x, z, jari: 4 });
  }

  for (const [nama, sebar, perKm, dariTepi, jari, tinggi, benam, terang, kategori] of TANAMAN) {
    const tempat: Tempat[] = [];
    const tanam = (sisi: number, z = antara(ujung + 60, 140)) => {
      const x = sisi * (LEBAR_SUNGAI_PACU + antara(...dariTepi));
      // A blocked plant is dropped, not moved, so the counts are upper limits. The radii add up to
      // at most 4 + 7 = 11, so the quick test at 30 loses no collision. Plants are not tested
      // against one another.
      if (halangan.some((h) => Math.abs(h.z - z) < 30 && Math.hypot(h.x - x, h.z - z) < jari + h.jari)) return;
      tempat.push({
        x,
        y: tinggiTepiSungai(x, z) - benam,
        z,
        tinggi: antara(...tinggi),
        putar: antara(0, 6.3),
        terang: antara(...terang),
      });
    };
    // Over a world 1000 long, 150 per km at partikel 0.5 gives 75 plants.
    const banyak = Math.round(((perKm * (AWAL_DUNIA - ujung)) / 1000) * partikel);
    if (sebar === 'acak') for (let i = 0; i < banyak; i++) tanam(acak() < 0.5 ? -1 : 1);
    for (const sisi of SISI) {
      if (sebar === 'tiap') for (let i = 0; i < banyak; i++) tanam(sisi);
      // Dividing by partikel widens the gaps: at 0.5 they run from 60 to 92 instead of 30 to 46.
      if (sebar === 'deret') for (let z = 140; z > ujung + 60; z -= antara(30, 46) / partikel) tanam(sisi, z);
    }
    tanamModelPacu(lahan, model[nama], tempat, false, kategori);
  }
}

// From shapes to what a model file holds: meshes, skeletons, clips.
import {
  AnimationClip,
  Bone,
  DoubleSide,
  Float32BufferAttribute,
  FrontSide,
  Group,
  Mesh,
  MeshStandardMaterial,
  type Object3D,
  QuaternionKeyframeTrack,
  Skeleton,
  SkinnedMesh,
  Uint8BufferAttribute,
  Vector3,
  VectorKeyframeTrack,
} from 'three';
import { mergeGeometries } from 'three/addons/utils/BufferGeometryUtils.js';
import { type Bentuk, deret, ratakan, type Susunan, type V, vek } from './bentuk';

export interface OpsiJala {
  /** The material's name, where a game looks for it. */
  bahan?: string;
  /** One colour in place of the painted vertices, for a material that a game dyes or replaces. */
  warna?: string;
  uv?: boolean;
  duaSisi?: boolean;
  kasar?: number;
}

function satukan(nama: string, susunan: Susunan, { bahan = nama, warna, uv, duaSisi, kasar = 0.8 }: OpsiJala) {
  const bagian = ratakan(susunan);
  for (const bentuk of bagian) {
    if (!uv) bentuk.deleteAttribute('uv');
    if (warna) bentuk.deleteAttribute('color');
  }
  const material = new MeshStandardMaterial({
    name: bahan,
    color: warna ?? '#fff',
    vertexColors: !warna,
    roughness: kasar,
    side: duaSisi ? DoubleSide : FrontSide,
  });
  return [mergeGeometries(bagian), material] as const;
}

/** Shapes as one mesh, and so one draw. */
export const jala = (nama: string, susunan: Susunan, opsi: OpsiJala = {}) =>
  Object.assign(new Mesh(...satukan(nama, susunan, opsi)), { name: nama });

export const kelompok = (...isi: Object3D[]) => new Group().add(...isi);

/** Each bone's parent, listed before it, and its place in the model. At rest no bone is turned. */
export type TabelTulang = Readonly<Record<string, readonly [induk: string | null, di: V]>>;
/** Up to four bones with their shares of a vertex. */
export type Bobot = Readonly<Record<string, number>>;

export function buatKerangka(tabel: TabelTulang) {
  const akar = new Group();
  const tulang: Record<string, Bone> = {};
  for (const [name, [induk, di]] of Object.entries(tabel)) {
    tulang[name] = Object.assign(new Bone(), { name });
    tulang[name].position.copy(vek(di).sub(vek(induk ? tabel[induk][1] : [0, 0, 0])));
    (induk ? tulang[induk] : akar).add(tulang[name]);
  }
  akar.updateMatrixWorld(true);
  const semua = Object.values(tulang);
  const urutan = Object.keys(tabel);
  const kerangka = new Skeleton(semua);
  const diam = semua.map(({ position }) => position.clone());

  function istirahat() {
    for (const [i, satu] of semua.entries()) {
      satu.position.copy(diam[i]);
      satu.quaternion.identity();
    }
  }

  return {
    akar,
    tulang,

    /** Ties shapes to one bone, or each vertex to the bones that its place tells. */
    ikat(susunan: Susunan, ke: string | ((p: Vector3) => Bobot)): Bentuk[] {
      return ratakan(susunan).map((bentuk) => {
        const { position } = bentuk.attributes;
        const bobot = deret(position.count, (i) =>
          Object.entries(
            typeof ke === 'string' ? { [ke]: 1 } : ke(new Vector3().fromBufferAttribute(position, i)),
          ).filter(([, berat]) => berat > 0),
        );
        bentuk.setAttribute(
          'skinIndex',
          new Uint8BufferAttribute(
            bobot.flatMap((b) => deret(4, (k) => (b[k] ? urutan.indexOf(b[k][0]) : 0))),
            4,
          ),
        );
        return bentuk.setAttribute(
          'skinWeight',
          new Float32BufferAttribute(
            bobot.flatMap((b) => deret(4, (k) => b[k]?.[1] ?? 0)),
            4,
          ),
        );
      });
    },

    kulit(nama: string, susunan: Susunan, opsi: OpsiJala = {}) {
      const kulit = Object.assign(new SkinnedMesh(...satukan(nama, susunan, opsi)), { name: nama });
      akar.add(kulit);
      kulit.bind(kerangka, kulit.matrixWorld);
      kulit.normalizeSkinWeights();
    },

    /** Records a clip: `pose` sets the resting bones for t in 0..1. The places of the bones in `pindah` are kept too. */
    rekam(nama: string, detik: number, pindah: readonly string[], pose: (t: number) => void) {
      const waktu = deret(Math.ceil(detik * 16) + 1, (_, t) => t * detik);
      const bingkai = waktu.map((saat) => {
        pose(saat / detik);
        const hasil = semua.map(({ position, quaternion }) => ({ p: position.toArray(), q: quaternion.toArray() }));
        istirahat();
        return hasil;
      });
      const lajur = urutan.flatMap((satu, i) => [
        new QuaternionKeyframeTrack(
          `${satu}.quaternion`,
          waktu,
          bingkai.flatMap((b) => b[i].q),
        ),
        ...(pindah.includes(satu)
          ? [
              new VectorKeyframeTrack(
                `${satu}.position`,
                waktu,
                bingkai.flatMap((b) => b[i].p),
              ),
            ]
          : []),
      ]);
      akar.animations.push(new AnimationClip(nama, detik, lajur).optimize());
    },
  };
}

export type Kerangka = ReturnType<typeof buatKerangka>;

/** Shares between the two neighbours in a chain of bones, at a place counted in bones. */
export function diRantai(nama: readonly string[], tempat: number): Bobot {
  const x = Math.max(0, Math.min(nama.length - 1.0001, tempat));
  const i = Math.floor(x);
  return { [nama[i]]: 1 - (x - i), [nama[i + 1]]: x - i };
}

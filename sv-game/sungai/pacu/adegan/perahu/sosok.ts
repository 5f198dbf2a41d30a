// The figures in a boat. Their meshes only carry pose, shape and material: `buatRombongan` draws them.
import {
  type BufferGeometry,
  CapsuleGeometry,
  Color,
  CylinderGeometry,
  DynamicDrawUsage,
  Group,
  InstancedMesh,
  type Material,
  type Mesh,
  type Object3D,
  SphereGeometry,
  TorusGeometry,
} from 'three';
import { bahanStandar, buatTeksturKanvas } from '../../../../runtime/tiga-d/kit';
import { daftarMesh, pasangGrup, pasangMesh, sekali } from '../../../bersama/dunia/alat';
import { SISI } from '../../../bersama/dunia/medan';
import { WARNA_KULIT } from '../../../bersama/dunia/penonton';

const PI = Math.PI;

const teksturWajah = (kulit: number) =>
  buatTeksturKanvas(512, 256, (ctx, lebar, tinggi) => {
    ctx.fillStyle = new Color(kulit).getStyle();
    ctx.fillRect(0, 0, lebar, tinggi);
    // Three quarters round a sphere is the side that looks to -z.
    ctx.translate(0.75 * lebar, 0.52 * tinggi);
    function bulat(warna: string, x: number, y: number, rx: number, ry: number) {
      ctx.fillStyle = warna;
      ctx.beginPath();
      ctx.ellipse(x, y, rx, ry, 0, 0, 2 * PI);
      ctx.fill();
    }
    for (const s of SISI) {
      bulat('rgba(255,120,120,.45)', 44 * s, 24, 15, 9);
      bulat('#15100c', 22 * s, 0, 8, 11);
      bulat('#fff', 22 * s + 3, -4, 3, 3);
    }
    Object.assign(ctx, { strokeStyle: '#15100c', lineWidth: 4, lineCap: 'round' });
    ctx.beginPath();
    ctx.arc(0, 18, 12, 0.15 * PI, 0.85 * PI);
    ctx.stroke();
  });

const bagian = sekali(() => ({
  badan: new CapsuleGeometry(0.2, 0.26, 3, 10),
  kepala: new SphereGeometry(0.23, 12, 8),
  rambut: new SphereGeometry(0.24, 12, 4, 0, 2 * PI, 0, 0.42 * PI),
  ikat: new TorusGeometry(0.232, 0.055, 4, 12),
  lengan: new CapsuleGeometry(0.06, 0.3, 2, 5).translate(0, -0.2, 0),
  kakiDuduk: new CapsuleGeometry(0.075, 0.22, 2, 5),
  kakiBerdiri: new CapsuleGeometry(0.075, 0.3, 2, 5),
  // Slender paddles would be lost on a phone.
  gagang: new CylinderGeometry(0.038, 0.038, 1.75, 5).translate(0, -0.7, 0),
  bilah: new CylinderGeometry(0.15, 0.27, 0.85, 8).scale(0.3, 1, 1),
  rambutM: bahanStandar('#2E1C12', { roughness: 0.4 }),
  kakiM: bahanStandar('#2B2B38', { roughness: 0.8 }),
  gagangM: bahanStandar('#8A5A2B', { roughness: 0.7 }),
  kulitM: WARNA_KULIT.map((kulit) => bahanStandar('#fff', { roughness: 0.65, map: teksturWajah(kulit) })),
}));

interface OpsiPendayung {
  bajuM: Material;
  ikatM: Material;
  kulit?: number;
  duduk?: boolean;
}

export function buatPendayungPacu({ bajuM, ikatM, kulit = 0, duduk = true }: OpsiPendayung) {
  const b = bagian();
  const g = new Group();
  const pinggul = pasangGrup(g);
  const badan = pasangMesh(pinggul, b.badan, bajuM, [0, 0.3, 0]);
  badan.scale.z = 0.85;
  const kepala = pasangGrup(pinggul, [0, 0.72, 0]);
  badan.castShadow = pasangMesh(kepala, b.kepala, b.kulitM[kulit]).castShadow = true;
  pasangMesh(kepala, b.rambut, b.rambutM, [0, 0, 0], [0.25, 0, 0]);
  // High at the brow, or it would be a blindfold.
  const ikat = pasangMesh(kepala, b.ikat, ikatM, [0, 0.08, 0], [PI / 2 + 0.2, 0, 0]);
  const lengan = SISI.map((s) => pasangGrup(pinggul, [0.21 * s, 0.48, 0]));
  const baju = [badan, ...lengan.map((bahu) => pasangMesh(bahu, b.lengan, bajuM))];
  const kaki = pasangGrup(g);
  for (const s of SISI) {
    if (duduk) pasangMesh(kaki, b.kakiDuduk, b.kakiM, [0.1 * s, 0.05, -0.2], [PI / 2, 0, 0]);
    else pasangMesh(kaki, b.kakiBerdiri, b.kakiM, [0.1 * s, -0.22, 0]);
  }
  return { g, pinggul, kepala, lengan, kaki, badan, ikat, baju };
}

export type PendayungPacu = ReturnType<typeof buatPendayungPacu>;

/** Puts a paddle into the holder and returns its blade, whose face is seen from above as well as from behind. */
export function pasangDayung(pegangan: Object3D, bilahM: Material, sisi: number): Mesh {
  const b = bagian();
  pasangMesh(pegangan, b.gagang, b.gagangM);
  return pasangMesh(pegangan, b.bilah, bilahM, [0, -1.75, 0], [0, (sisi * PI) / 4, 0]);
}

/** Draws many figures with one call for each pair of shape and material. It must be added after the figures. */
export function buatRombongan(kapasitas: number) {
  const g = new Group();
  const anggota: Mesh<BufferGeometry, Material>[] = [];
  const peta = new Map<BufferGeometry, Map<Material, InstancedMesh>>();
  const semua: InstancedMesh[] = [];

  function buatKelompok({ geometry, material, castShadow }: Mesh<BufferGeometry, Material>) {
    const mesh = Object.assign(new InstancedMesh(geometry, material, kapasitas), {
      castShadow,
      frustumCulled: false,
      count: 0,
    });
    mesh.instanceMatrix.setUsage(DynamicDrawUsage);
    peta.set(geometry, (peta.get(geometry) ?? new Map()).set(material, mesh));
    semua.push(mesh);
    g.add(mesh);
    return mesh;
  }

  // The instances hold world matrices, so their meshes stay at the origin.
  g.updateMatrixWorld = () => {
    for (const mesh of semua) mesh.count = 0;
    for (const satu of anggota) {
      if (!satu.visible) continue;
      const mesh = peta.get(satu.geometry)?.get(satu.material) ?? buatKelompok(satu);
      mesh.setMatrixAt(mesh.count++, satu.matrixWorld);
    }
    for (const mesh of semua) mesh.instanceMatrix.needsUpdate = mesh.visible = mesh.count > 0;
  };

  function ikutkan(benda: Object3D) {
    for (const mesh of daftarMesh(benda)) {
      mesh.layers.disableAll();
      anggota.push(mesh);
    }
  }

  return { g, ikutkan };
}

export type Rombongan = ReturnType<typeof buatRombongan>;

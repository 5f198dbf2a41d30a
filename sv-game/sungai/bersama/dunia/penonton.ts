/*
 * Scatters spectators over both banks, draws them as instanced meshes grouped by band, and makes
 * their hands wave. Positions, colours and moods are drawn once; perPita then groups the people,
 * and each band's meshes go to lahan.pasang. The returned function shares those lists and rewrites
 * hand matrices alone, so bodies, heads and hair stay as built.
 */
import {
  CapsuleGeometry,
  CylinderGeometry,
  DynamicDrawUsage,
  type InstancedMesh,
  Matrix4,
  SphereGeometry,
} from 'three';
import { buatInstans3d } from '../../../runtime/tiga-d/instans';
import { bahanStandar } from '../../../runtime/tiga-d/kit';
import { LEBAR_SUNGAI_PACU } from '../../pacu/tetapan';
import { JARAK_TAMPAK_PACU, type Lahan, perPita, SISI, tinggiTepiSungai } from './medan';

export const BAJU_PENONTON = [
  0xe53935, 0xffd23f, 0x2e9e4f, 0x1e6fd9, 0xffffff, 0xff7a1a, 0x8e44ad, 0xf06292, 0x26c6da, 0x795548,
];
export const WARNA_KULIT = [0xf1c9a0, 0xe0ac7e, 0xc98f60, 0xa66b3f];

type Penonton = Record<'x' | 'y' | 'z' | 'ry' | 'baju' | 'kulit' | 'fase' | 'semangat', number>;

function sebarPenonton({ panjang, partikel, acak, antara }: Lahan): Penonton[] {
  const pilih = (daftar: number[]) => daftar[Math.floor(acak() * daftar.length)];
  const orang: Penonton[] = [];
  for (const sisi of SISI) {
    for (let baris = 140; baris > -(panjang + 80); baris -= 0.9) {
      // Rows are full around the start and the finish and thinner between them. A draw of 4.5
      // gives floor(4.5 + 0.6) = 5 people deep at full density, but floor(2.025 + 0.6) = 2 at
      // 0.45.
      const padat = baris > -140 || baris < 160 - panjang ? 1 : 0.45;
      const lapis = Math.floor(antara(1, 4.5) * padat + 0.6);
      for (let k = 0; k < lapis; k++) {
        // With partikel 1 about three in four places are filled, with 0 one in ten. A skipped
        // place draws no further random numbers, so changing partikel also changes everyone after
        // it.
        if (acak() > 0.65 * partikel + 0.1) continue;
        const x = sisi * (LEBAR_SUNGAI_PACU + 3.6 + 0.9 * k + antara(-0.3, 0.3));
        const z = baris + antara(-0.3, 0.3);
        const rupa = { baju: pilih(BAJU_PENONTON), kulit: pilih(WARNA_KULIT), fase: antara(0, 6.28), semangat: acak() };
        // Turns the local +z axis towards the river: on the positive bank -π/2 points it along -x.
        orang.push({ x, y: tinggiTepiSungai(x, z), z, ry: (-sisi * Math.PI) / 2, ...rupa });
      }
    }
  }
  return orang;
}

/** The crowd of both banks. Returns what poses the hands of the visible bands, by time and cheer level. */
export function buatPenontonPacu(lahan: Lahan): (t: number, tingkat: number) => void {
  // A thousand of them are in sight, each a few pixels high.
  const halus = lahan.partikel < 0.6 ? 0 : 1;
  const badan = new CapsuleGeometry(0.22, 0.45, 1 + halus, 5 + 2 * halus);
  const kepala = new SphereGeometry(0.24, 6 + 2 * halus, 4 + 2 * halus);
  const rambut = new SphereGeometry(0.25, 6 + 2 * halus, 2 + halus, 0, 2 * Math.PI, 0, 0.45 * Math.PI).scale(
    1.04,
    1.04,
    1.04,
  );
  const lengan = halus ? new CapsuleGeometry(0.06, 0.35, 1, 4) : new CylinderGeometry(0.07, 0.07, 0.47, 3, 1, true);
  const [cat, hitam] = [bahanStandar('#fff'), bahanStandar('#15100C')];
  const regu: { tangan: InstancedMesh; orang: Penonton[] }[] = [];

  for (const [pita, orang] of perPita(sebarPenonton(lahan))) {
    const pada = (tinggi: number, warna: 'baju' | 'kulit') =>
      orang.map((o) => ({ x: o.x, y: o.y + tinggi, z: o.z, ry: o.ry, c: o[warna] }));
    const opsi = { bayangan: false, warna: true };
    // Each person owns two neighbouring instances, 2i and 2i + 1. The doubling here must match the
    // indices in soraiPenonton, or hands take another person's shirt colour.
    const tangan = buatInstans3d(
      lengan,
      cat,
      pada(1, 'baju').flatMap((isi) => [isi, isi]),
      opsi,
    );
    tangan.instanceMatrix.setUsage(DynamicDrawUsage);
    const tubuh = [
      buatInstans3d(badan, cat, pada(0.55, 'baju'), opsi),
      buatInstans3d(kepala, cat, pada(1.18, 'kulit'), opsi),
      buatInstans3d(rambut, hitam, pada(1.18, 'kulit'), { bayangan: false }),
    ];
    for (const mesh of [...tubuh, tangan]) lahan.pasang(mesh, pita, JARAK_TAMPAK_PACU.penonton);
    regu.push({ tangan, orang });
  }

  const m = new Matrix4();
  function soraiPenonton(t: number, tingkat: number) {
    for (const { tangan, orang } of regu) {
      // A hidden band keeps its last pose and costs no matrix upload; its hands catch up on the
      // first call after it shows.
      if (!tangan.visible) continue;
      for (let i = 0; i < orang.length; i++) {
        const { x, y, z, fase, semangat } = orang[i];
        // At level 0.2 those with semangat below 0.47 cheer, at level 1 those below 0.95. The
        // first test keeps everybody still at level 0.
        const sorai = tingkat > 0 && semangat < 0.35 + 0.6 * tingkat;
        const miring = sorai ? 0.35 + 0.35 * tingkat * Math.sin(7 * t + fase) : -0.15;
        const tinggi = y + (sorai ? 1.25 : 0.6);
        // People face along x, so their hands sit 0.27 to either side in z and tilt by opposite
        // angles. makeRotationX overwrites the whole matrix, which lets all instances share m.
        tangan.setMatrixAt(2 * i, m.makeRotationX(-miring).setPosition(x, tinggi, z - 0.27));
        tangan.setMatrixAt(2 * i + 1, m.makeRotationX(miring).setPosition(x, tinggi, z + 0.27));
      }
      tangan.instanceMatrix.needsUpdate = true;
    }
  }
  soraiPenonton(0, 0.2);
  return soraiPenonton;
}

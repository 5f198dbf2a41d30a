import { BoxGeometry, CylinderGeometry, type Material, type Object3D, PlaneGeometry, SphereGeometry } from 'three';
import { bahanStandar, pasangBayangan } from '../../runtime/tiga-d/kit';
import { padatkan } from '../../runtime/tiga-d/padat';
import { ALAMAT_WEB } from '../../shared/alamat-web';
import { LEBAR_JALAN_ZOMBI } from '../../shared/zombi/aksi';
import { bahanDasar, bahanZombi, DUA_SISI, gabungKeping, pasangMesh, pasangPoros } from '../kit';
import { diulang, teksturJalan, teksturPapan, teksturSawah, teksturTutupPanci } from './tekstur';
import { METER_PAPAN, TEMA_SAWAH } from './tetapan';

const { PI } = Math;
const PANJANG_TANAH = 2400;
const TENGAH_TANAH = -300;
/** World z at which the road begins, behind MULAI. */
const PANGKAL_JALAN = 40;
const UBIN_JALAN = 7;

/** A strip of the ground. Cut into lengths, because layers a centimetre apart flicker on triangles a mile long. */
const jalur = (lebar: number, x: number, y: number) =>
  new PlaneGeometry(lebar, PANJANG_TANAH, 1, 48).rotateX(-PI / 2).translate(x, y, TENGAH_TANAH);

function hamparkan(akar: Object3D, bidang: PlaneGeometry[], bahan: Material) {
  const mesh = pasangMesh(akar, gabungKeping(bidang), bahan);
  mesh.receiveShadow = true;
  return mesh;
}

/** Fields, verges and road. Gives the function that lets the road end at a world z. */
export function buatTanah(akar: Object3D): (ujung: number) => void {
  const sawah = bahanStandar('#ffffff', { map: diulang(teksturSawah(), 140, 480), roughness: 0.95 });
  const petak = DUA_SISI.map((sisi) => jalur(700, sisi * (3.9 + 350), -0.02));
  const tepi = [...DUA_SISI.map((sisi) => jalur(1, sisi * 3.45, -0.01)), jalur(8, 0, -0.03)];
  hamparkan(akar, petak, sawah);
  hamparkan(akar, tepi, bahanStandar(TEMA_SAWAH.tepi, { roughness: 0.8 }));

  // The plane and its picture both start at the road's fixed end, so stretching it moves no pebble.
  const map = diulang(teksturJalan(), 1, 1);
  const bidang = new PlaneGeometry(LEBAR_JALAN_ZOMBI, 1, 1, 20).rotateX(-PI / 2).translate(0, 0, -0.5);
  const jalan = hamparkan(akar, [bidang], bahanStandar('#ffffff', { map, roughness: 0.92 }));
  jalan.position.z = PANGKAL_JALAN;
  return (ujung) => {
    jalan.scale.z = Math.max(1, PANGKAL_JALAN - ujung);
    map.repeat.y = jalan.scale.z / UBIN_JALAN;
  };
}

/** The boards with the web address, one every 150 m. */
export function buatPapanJalan(akar: Object3D): Object3D[] {
  const daun = new BoxGeometry(1.6, 0.6, 0.08);
  const tiang = new CylinderGeometry(0.06, 0.06, 1.4, 8);
  const tulisan = bahanStandar('#ffffff', { map: teksturPapan(ALAMAT_WEB), roughness: 0.8 });
  return METER_PAPAN.map((meter) => {
    const papan = pasangPoros(akar, 4.4, 0, -meter);
    papan.rotation.y = -0.45;
    pasangMesh(papan, daun, tulisan, 0, 1.35);
    // Behind the board, not through its text.
    pasangMesh(papan, tiang, bahanZombi('#7a5230', { roughness: 0.8 }), 0, 0.7, -0.09);
    return pasangBayangan(papan);
  });
}

/** A dome over most of the plate. */
const KUBAH = { jari: 1.9, sudut: 0.65 };

/** The start marker: the lid of a huge pot beside the line, facing the road, with its name on top. */
export function buatGerbang(akar: Object3D) {
  const gerbang = pasangPoros(akar, 3.9, 0, 0.7);
  const logam = bahanZombi('#e9e2d2', { metalness: 0.55, roughness: 0.3 });
  const kenop = bahanZombi('#3a3a3a', { roughness: 0.4 });
  const email = bahanZombi('#ffffff', { map: teksturTutupPanci(), roughness: 0.35 });
  const { jari, sudut } = KUBAH;
  pasangMesh(gerbang, new CylinderGeometry(1.25, 1.25, 0.1, 40).rotateX(PI / 2), logam, 0, 1.45);
  for (const sisi of DUA_SISI) {
    const tutup = new SphereGeometry(jari, 36, 8, 0, 2 * PI, 0, sudut).rotateX((sisi * PI) / 2);
    pasangMesh(gerbang, tutup, email, 0, 1.45, (0.05 - jari * Math.cos(sudut)) * sisi);
    pasangMesh(gerbang, new SphereGeometry(0.16, 14, 10), kenop, 0, 1.45, 0.62 * sisi);
  }
  pasangMesh(gerbang, new CylinderGeometry(0.08, 0.1, 0.4, 10), bahanZombi('#6b6b6b', { roughness: 0.8 }), 0, 0.2);
  gerbang.rotation.y = -1.5;
  const jadi = padatkan(gerbang);
  // Unlit, as it faces away from the sun.
  const tulisan = bahanDasar('#ffffff', { map: teksturPapan('MULAI', 2.2) });
  pasangMesh(jadi, new BoxGeometry(1.6, 0.6, 0.16), tulisan, 0, 2.98);
  return jadi;
}

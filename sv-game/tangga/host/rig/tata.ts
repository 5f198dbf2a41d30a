/*
 * Places the eight parts of the rig and the named points for one pose, in coordinates with the
 * feet at the origin and y downward. `tataRig` fixes the body's middle first, because limbs, face,
 * lid and the other points are all measured from it. The limbs follow, then the body with its
 * decal, face and lid. Everything is written into the layout passed in, so a caller can reuse one
 * from frame to frame.
 */
import { DERAJAT } from '../../../runtime/kanvas/jalur';
import type { BentukSprite } from '../../../runtime/kanvas/sprite/tipe';
import { ATLAS_TANGGA } from '../../aset/atlas';
import type { TitikGambar } from '../../jalur';
import { titikJangkar } from '../../seni/sprite';
import { putarDari, setelTitik, titikBaru } from '../geometri';
import type { BagianTata, NamaTitik, PoseRig, TataRig, TitikHost } from './tipe';
import { idRig, idWajah, R_BADAN_HOST as R, SKALA_RIG } from './ukuran';

// Lays the rig's parts out for a pose. Offsets are shares of the body's radius.

// biome-ignore format: a list
export const NAMA_TITIK: readonly NamaTitik[] = [
  'kaki0', 'kaki1', 'tangan0', 'tangan1', 'badan', 'dada', 'perut', 'pinggang', 'punggung', 'label', 'kenop',
];

/** The lid sits a little askew. */
const MIRING_TUTUP = -6 * DERAJAT;

// biome-ignore format: a line for the limbs, two for the body
export const titikHostBaru = (): TitikHost => ({
  kaki0: titikBaru(), kaki1: titikBaru(), tangan0: titikBaru(), tangan1: titikBaru(),
  badan: titikBaru(), dada: titikBaru(), perut: titikBaru(), pinggang: titikBaru(), punggung: titikBaru(),
  label: titikBaru(), kenop: titikBaru(), tabuh: null,
});

const bagianBaru = (): BagianTata => ({ id: '', x: 0, y: 0, sudut: 0, balik: false });

/**
 * The slots are addressed by index: 0 back arm, 1 back leg, 2 body, 3 decal, 4 face, 5 front leg,
 * 6 front arm, 7 lid. Changing the order changes what covers what, and the destructurings below
 * must change with it.
 */
export const tataBaru = (): TataRig => ({ bagian: Array.from({ length: 8 }, bagianBaru), titik: titikHostBaru() });

/** From a part's pivot to one of its points, along x (0) or y (1). */
const jarakKe = (entri: BentukSprite, titik: string, sumbu: 0 | 1) =>
  (titikJangkar(entri, titik)[sumbu] - entri.pivot[sumbu]) * SKALA_RIG;

/**
 * From the hip pivot to just above the picture's lower edge, in drawing units.
 */
function panjangKaki(nama: string): number {
  const { h, pivot } = ATLAS_TANGGA[idRig(nama)];
  return (h - pivot[1] - 1.5) * SKALA_RIG;
}

/**
 * How far down the leg reaches once swung: at 28 degrees, about 0.88 of its length.
 */
const tinggiKaki = ({ nama, sudut }: PoseRig['kb']) => panjangKaki(nama) * Math.cos(sudut);

/**
 * Leaves x and y to the caller and returns the same part, so that the call can stand inside
 * another.
 */
function pasang(bagian: BagianTata, id: string, sudut: number): BagianTata {
  bagian.id = id;
  bagian.sudut = sudut;
  return bagian;
}

/** Turns an arm's picture so that its hand points the pose's way. */
function pasangLengan(bagian: BagianTata, { nama, sudut }: PoseRig['tb'], tangan: TitikGambar) {
  const entri = ATLAS_TANGGA[idRig(nama)];
  const dx = jarakKe(entri, 'ujung', 0);
  const dy = jarakKe(entri, 'ujung', 1);
  // The atan2 is where the hand points in the unturned picture. If that is 90 degrees and the pose
  // asks for 0, the picture turns by -90. The shoulder must be in place by now, as the hand is
  // measured from it.
  pasang(bagian, idRig(nama), sudut - Math.atan2(dy, dx));
  putarDari(tangan, bagian, dx, dy, bagian.sudut);
}

function pasangKaki(bagian: BagianTata, { nama, sudut }: PoseRig['kb'], telapak: TitikGambar) {
  putarDari(telapak, pasang(bagian, idRig(nama), sudut), 0, panjangKaki(nama), sudut);
}

function tataAnggota({ bagian, titik }: TataRig, pose: PoseRig) {
  const { 0: lenganBelakang, 1: kakiBelakang, 5: kakiDepan, 6: lenganDepan } = bagian;
  const { x, y } = titik.badan;
  if (pose.sembunyi) {
    // An empty id hides a part. The points are still filled: the feet stay on the ground, and the
    // hands ride on the body's rim as it rolls.
    lenganBelakang.id = kakiBelakang.id = kakiDepan.id = lenganDepan.id = '';
    setelTitik(titik.kaki0, x - 0.3 * R, 0);
    setelTitik(titik.kaki1, x + 0.3 * R, 0);
    putarDari(titik.tangan0, titik.badan, -0.95 * R, 0, pose.rot);
    putarDari(titik.tangan1, titik.badan, 0.95 * R, 0, pose.rot);
    return;
  }
  // Shoulders and hips come before the calls below, which reckon hands and soles from them.
  setelTitik(lenganBelakang, x - 0.93 * R, y + 0.16 * R);
  setelTitik(lenganDepan, x + 0.93 * R, y + 0.16 * R);
  setelTitik(kakiBelakang, x - 0.3 * R, y + 0.8 * R);
  setelTitik(kakiDepan, x + 0.28 * R, y + 0.8 * R);
  pasangLengan(lenganBelakang, pose.tb, titik.tangan0);
  pasangLengan(lenganDepan, pose.td, titik.tangan1);
  pasangKaki(kakiBelakang, pose.kb, titik.kaki0);
  pasangKaki(kakiDepan, pose.kd, titik.kaki1);
}

function tataBadan({ bagian, titik }: TataRig, pose: PoseRig, pegasTutup: number) {
  const { 2: badan, 3: dekal, 4: wajah, 7: tutup } = bagian;
  const { rot } = pose;
  const pusat = titik.badan;
  setelTitik(pasang(badan, idRig('badan'), rot), pusat.x, pusat.y);
  putarDari(pasang(dekal, idRig('dekal-perut'), rot), pusat, 0.04 * R, 0.47 * R, rot);
  dekal.balik = true;
  putarDari(pasang(wajah, idWajah(pose.wajah), rot), pusat, 0.06 * R, -0.36 * R, rot);
  pasang(tutup, idRig('tutup'), MIRING_TUTUP + pose.tutupA + rot);
  // The lid's lift is added before the turn, so it rises along the body's own axis even when he is
  // rolled over.
  putarDari(tutup, pusat, -0.02 * R, -0.8 * R + pose.tutupY + pegasTutup, rot);

  const entri = ATLAS_TANGGA[tutup.id];
  // The knob hangs on the lid, so the lid's place and angle must be final here.
  putarDari(titik.kenop, tutup, jarakKe(entri, 'kenop', 0), jarakKe(entri, 'kenop', 1), tutup.sudut);
  setelTitik(titik.dada, pusat.x, pusat.y);
  setelTitik(titik.perut, dekal.x, dekal.y);
  putarDari(titik.pinggang, pusat, 0, 0.55 * R, rot);
  putarDari(titik.punggung, pusat, -0.78 * R, -0.05 * R, rot);
  // Not turned with the body: the label stays straight above him in a roll.
  setelTitik(titik.label, pusat.x, pusat.y - 2.4 * R);
}

/** Fills a layout. The body stands as high as the leg that reaches furthest down. */
export function tataRig(tata: TataRig, pose: PoseRig, pegasTutup: number): TataRig {
  // The hips are 0.8 R below the middle, so that plus the longer reach puts one sole near the
  // ground and leaves the other in the air. Drawn in, he rests on his radius.
  const tinggi = pose.sembunyi ? R : 0.8 * R + Math.max(tinggiKaki(pose.kb), tinggiKaki(pose.kd)) - 1;
  setelTitik(tata.titik.badan, 0, -tinggi - pose.angkat);
  tataAnggota(tata, pose);
  tataBadan(tata, pose, pegasTutup);
  return tata;
}

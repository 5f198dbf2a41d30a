/*
 * Plants and furnishes the valley: forest on the hills, bushes and trees on its floor, mushroom
 * houses, stones and branches. Placing comes first and drawing last: tanamHutan gathers places in
 * two lists for each kind of tree, then hands the lists to sebar, which draws many copies at once.
 * Ground heights come from tinggiTanah, so the planting follows the hills of lembah.ts. Places are
 * drawn from one random sequence in each function, where an extra draw shifts those after it.
 */
import { Color, type Object3D } from 'three';
import type { ItemInstans } from '../../../runtime/tiga-d/instans';
import { buatAcakBendungan } from '../tetapan';
import { tinggiTanah } from './lembah';
import { paskan, sebar, ukuranBenda } from './model';

/** x, z, height, turn. */
const RUMAH = [
  [-6.6, 10.4, 5.2, 0.3],
  [6.4, 10.8, 4.6, -0.55],
  [-0.4, 15, 4.2, 0.05],
  [13, 8.6, 4.8, -0.7],
  [-13.5, 13.5, 4.4, 0.6],
] as const;
const POHON_DEKAT = [
  [-22, 14],
  [-17, 19],
  [19, 15],
  [24, 11],
  [-27, 8],
  [15, 21],
] as const;
const PUTARAN = 2 * Math.PI;

interface JenisPohon {
  benda: Object3D;
  tinggi: number;
  /** Only the trees of the valley floor cast shadows. */
  dekat: ItemInstans[];
  jauh: ItemInstans[];
}

/**
 * Takes the named parts out of a loaded model, and so changes that model. Each part is moved to
 * the origin and measured on its own, since tanam divides by that height; a name that the model
 * lacks gives no entry.
 */
const potong = (model: Object3D, ...nama: string[]): JenisPohon[] =>
  nama.flatMap((satu) => {
    const benda = model.getObjectByName(satu)?.removeFromParent();
    benda?.position.set(0, 0, 0);
    return benda ? { benda, tinggi: ukuranBenda(benda).y, dekat: [], jauh: [] } : [];
  });

export function tanamHutan(
  induk: Object3D,
  model: Record<'norway' | 'spruce' | 'scots', Object3D>,
  partikel: number,
): void {
  const { acak, ac } = buatAcakBendungan(3);
  const rapat = partikel >= 0.75 ? 1 : 0.5;
  const norway = potong(model.norway, 'pohon_1');
  const spruce = potong(model.spruce, 'pohon_1');
  const semak = potong(model.spruce, 'semak_1', 'semak_2');
  const scots = potong(model.scots, ...[1, 2, 3, 4, 5, 6, 7, 9].map((i) => `pohon_${i}`));

  function tanam(pilihan: JenisPohon[], tempat: 'dekat' | 'jauh', x: number, z: number, tinggi: number, terang = 1) {
    const jenis = pilihan[Math.floor(acak() * pilihan.length)];
    const c = new Color().setScalar(terang).getHex();
    // The scale brings a model to the wanted height: 12 m from a model 8 high gives 1.5. The 0.2
    // sinks the foot into sloping ground, and an empty `pilihan` plants nothing.
    jenis?.[tempat].push({ x, y: tinggiTanah(x, z) - 0.2, z, ry: ac(0, PUTARAN), s: tinggi / jenis.tinggi, c });
  }

  // Only a tree on ground of 6 or more counts, so the far hills get their full 900 or 450. If no
  // hill there reached 6, this loop would not end.
  for (let sisa = 900 * rapat; sisa > 0; ) {
    const [x, z] = [ac(-200, 200), ac(-260, -120)];
    if (tinggiTanah(x, z) < 6) continue;
    tanam(spruce, 'jauh', x, z, ac(9, 16), ac(0.7, 1));
    sisa--;
  }
  for (const sisi of [-1, 1]) {
    // Here a skipped place is not made up for, so 240 or 120 is the most that a side can get.
    for (let i = 0; i < 240 * rapat; i++) {
      const [x, z] = [sisi * ac(19, 65), ac(-60, 10)];
      // That place lies in the reservoir.
      if (z < 0 && tinggiTanah(x, z) === 0) continue;
      if (acak() < 0.65) tanam(norway, 'jauh', x, z, ac(8, 14), ac(0.75, 1));
      else tanam(scots, 'jauh', x, z, ac(10, 16), ac(0.8, 1));
    }
  }
  for (const [x, z] of POHON_DEKAT) {
    if (acak() < 0.5) tanam(norway, 'dekat', x, z, ac(6, 9));
    else tanam(scots, 'dekat', x, z, ac(8, 11));
  }
  for (const jenis of semak) {
    for (let i = 0; i < 18; i++) {
      const [x, z] = [ac(-26, 26), ac(5, 22)];
      if (RUMAH.every(([rx, rz]) => Math.hypot(x - rx, z - rz) >= 4)) tanam([jenis], 'dekat', x, z, ac(0.8, 1.6));
    }
  }
  // Undergrowth and saplings for the two slopes that frame the wall.
  for (let i = 0; i < 150; i++) {
    const [x, z] = [(i % 2 ? 1 : -1) * ac(14, 30), ac(3, 18)];
    if (tinggiTanah(x, z) === 0) continue;
    if (i % 5 === 0 && Math.abs(x) > 18) tanam(norway, 'jauh', x, z, ac(3, 5.5), ac(0.8, 1));
    else tanam(semak, 'jauh', x, z, ac(0.9, 1.8), ac(0.55, 1));
  }
  // Shadows are chosen for a whole draw, hence two lists for each kind.
  for (const { benda, dekat, jauh } of [...norway, ...spruce, ...semak, ...scots]) {
    sebar(induk, benda, dekat, true);
    sebar(induk, benda, jauh, false);
  }
}

/**
 * paskan makes the mushroom 1 high, so `s` is the height of the house in metres.
 */
export function bangunRumah(induk: Object3D, jamur: Object3D): void {
  sebar(
    induk,
    paskan(jamur, 1, 'tinggi'),
    RUMAH.map(([x, z, s, ry]) => ({ x, y: 0, z, s, ry })),
    true,
  );
}

/** The branches in the middle go into `utuh`, which the breach takes away. */
export function taburBatuRanting(
  induk: Object3D,
  utuh: Object3D,
  batu: Object3D | null,
  ranting: Object3D | null,
): void {
  const { ac } = buatAcakBendungan(5);
  // Drawn even when `batu` is null, so that the branches keep their places with or without stones.
  const tiapBatu = Array.from({ length: 12 }, () => ({
    s: ac(0.5, 1.2),
    x: ac(-16, 16),
    y: 0,
    z: ac(3.6, 6.5),
    ry: ac(0, PUTARAN),
  }));
  if (batu) sebar(induk, batu, tiapBatu, true);
  if (!ranting) return;
  // Odd ones lie along the crest at 9.8, even ones on the face between 1 and 9.
  const tiapRanting = Array.from({ length: 40 }, (_, i) => ({
    ...{ s: ac(2.2, 4), x: ac(-15, 15), rx: ac(-0.3, 0.3), ry: ac(0, PUTARAN), rz: ac(-0.3, 0.3) },
    ...(i % 2 ? { y: 9.8, z: ac(-0.4, 0.8) } : { y: ac(1, 9), z: 3.4 - ac(0, 2.6) }),
  }));
  sebar(
    utuh,
    ranting,
    tiapRanting.filter(({ x }) => Math.abs(x) < 5.5),
    true,
  );
  sebar(
    induk,
    ranting,
    tiapRanting.filter(({ x }) => Math.abs(x) >= 5.5),
    true,
  );
}

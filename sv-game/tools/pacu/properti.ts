// What stands for each of the boat race's actions, posed for its picture. Boats and animals face -z.
import { Group, type Object3D } from 'three';
import { bahanStandar } from '../../runtime/tiga-d/kit';
import { tunggu } from '../../shared/tunggu';
import { buatOmbakBonoPacu } from '../../sungai/pacu/adegan/aksi/ombak-bono';
import {
  buatGendangPacu,
  buatJaringPacu,
  buatLayanganPacu,
  buatMeriamBambuPacu,
} from '../../sungai/pacu/adegan/aksi/properti';
import {
  buatGajahPacu,
  buatNagaPacu,
  muatModelBuayaPacu,
  muatModelSatwaPacu,
} from '../../sungai/pacu/adegan/aksi/satwa';
import {
  buatGajahSederhanaPacu,
  buatNagaSederhanaPacu,
  gerakkanNagaSederhanaPacu,
} from '../../sungai/pacu/adegan/aksi/satwa-sederhana';
import { buatPerahuPacu, gerakkanPerahuPacu } from '../../sungai/pacu/adegan/perahu';
import { buatPendayungPacu } from '../../sungai/pacu/adegan/perahu/sosok';
import { TINGGI_OMBAK_BONO } from '../../sungai/pacu/profil-bono';
import { WARNA_PERAHU_KAWAN, WARNA_PERAHU_LAWAN, type WarnaPerahuPacu } from '../../sungai/pacu/tetapan';

const { PI, sin } = Math;

/**
 * Replaces the rotation rather than adding to it, and hands back the same object so that calls can
 * be nested.
 */
function putar(benda: Object3D, x: number, y: number, z = 0) {
  benda.rotation.set(x, y, z);
  return benda;
}

/** The host's boat in mid-stroke, without its wake. */
export function perahuMendayung(pendayung: number): Object3D {
  const perahu = buatPerahuPacu(WARNA_PERAHU_KAWAN, pendayung);
  gerakkanPerahuPacu(perahu, { fase: 1.2, tenaga: 1, gaya: 'dayung', laju: 0, naik: 0 });
  perahu.jejak.visible = false;
  return perahu.g;
}

/**
 * The arms turn by opposite angles, about 149 degrees each, so the pose is mirrored. The figure
 * faces -z by itself; `PI - 0.45` turns it round towards +z and a little aside.
 */
function penyorak({ baju, ikat }: WarnaPerahuPacu) {
  const bajuM = bahanStandar(baju, { roughness: 0.7 });
  const { g, lengan, pinggul } = buatPendayungPacu({ bajuM, ikatM: bahanStandar(ikat), kulit: 1, duduk: false });
  lengan[0].rotation.z = -2.6;
  lengan[1].rotation.z = 2.6;
  pinggul.rotation.z = 0.12;
  g.scale.setScalar(2);
  return putar(g, 0, PI - 0.45);
}

/**
 * Without a loaded model `satwa` stays empty, the pose is skipped and the simple elephant takes
 * its place, at the same angle.
 */
async function gajah() {
  const { gajah: model } = await muatModelSatwaPacu();
  const satwa = model && buatGajahPacu(model);
  satwa?.pose('semprot', 1.2);
  return putar(satwa?.obj ?? buatGajahSederhanaPacu(), 0, PI + 0.75);
}

/**
 * The loaded dragon is posed and turned as one object. The simple one is laid along a curve
 * instead.
 */
async function nagaHadang() {
  const { naga: model } = await muatModelSatwaPacu();
  if (model) {
    const naga = buatNagaPacu(model);
    naga.pose('bangkit', 1.45);
    return putar(naga.obj, 0, 0.35);
  }
  const naga = buatNagaSederhanaPacu();
  // The callback gives the point of the body at `s`: at 0 it is (0, 1.6, 0), at 1 about (1.13,
  // 1.32, -4), so the body winds sideways and up and down as it runs towards -z.
  gerakkanNagaSederhanaPacu(naga, (s, titik) => titik.set(2.2 * sin(2.6 * s), 1.6 + 1.1 * sin(3.4 * s), -4 * s), 1.5);
  // Body, fins and head are separate objects, and the caller expects a single one.
  return new Group().add(naga.badan, naga.sirip, naga.kepala);
}

async function bono() {
  const { grup, bentuk } = buatOmbakBonoPacu({ partikel: 1 });
  // Shapes the wave before a child is taken out. The removal below goes by index, so it depends on
  // the order in which `buatOmbakBonoPacu` adds its children.
  bentuk({ H: TINGGI_OMBAK_BONO, gulung: 1, busa: 0, t: 0.6, x: 0, z: 0, xKiri: -8, xKanan: 8, belakang: 0.3 });
  // The sheet of foam on the river ahead of it.
  grup.children[1].removeFromParent();
  const perahu = putar(perahuMendayung(10), -0.1, 0, 0.04);
  perahu.scale.setScalar(0.5);
  // The half-size boat rides ahead of the wave on its -z side. Both go into one group, so the
  // final turn keeps them in place relative to each other.
  perahu.position.set(0.5, 0.7, -7.5);
  await tunggu(500);
  return putar(new Group().add(grup, perahu), 0, PI - 1.2);
}

/**
 * Keys are action kinds. Some entries return a promise, so a caller has to await the result. Each
 * call builds its prop anew.
 */
export const PROPERTI: Readonly<Record<string, () => Object3D | Promise<Object3D>>> = {
  sorak: () => penyorak(WARNA_PERAHU_KAWAN),
  layang: () => putar(buatLayanganPacu(), 0.15, 0.35, 0.12),
  meriam: () => putar(buatMeriamBambuPacu(), 0, 0.9),
  gajah,
  bono,
  sorakLawan: () => penyorak(WARNA_PERAHU_LAWAN),
  gendangPerang: () => putar(buatGendangPacu(), 0.35, 0, 0.2),
  jaring: () => putar(buatJaringPacu(), 0.9, 0.4),
  // If the model did not load, an empty group still gives the caller a valid object, though there
  // is nothing in it to see.
  buayaGigit: async () => putar((await muatModelBuayaPacu())?.wadah ?? new Group(), 0, 0.8),
  nagaHadang,
};

/*
 * Stacks rows of lying logs with beams and lumps of mud, and merges the pile into one group.
 * `pasangKayu` adds a single log as an open tube and two discs; `bangunTembok` feeds it from one
 * random generator, so a changed order or number of draws alters everything after it.
 */
import { BoxGeometry, CircleGeometry, CylinderGeometry, Group, type Object3D, SphereGeometry } from 'three';
import { pasangBayangan } from '../../../runtime/tiga-d/kit';
import { LEBAR_BENDUNGAN, PUNCAK_BENDUNGAN } from '../../../shared/bendungan';
import { pasangMesh, satukan, type Tiga } from '../../bersama/dunia/alat';
import { buatAcakBendungan } from '../tetapan';
import { type BahanKayu, ulangUv } from './bahan';

const TEPI = LEBAR_BENDUNGAN / 2;

interface Kayu {
  panjang: number;
  jari: number;
  jariUjung?: number;
  rona?: number;
  letak?: Tiga;
  putar?: Tiga;
}

/** An upright log with both its cut ends. */
export function pasangKayu(induk: Object3D, bahan: BahanKayu, kayu: Kayu): void {
  const { panjang, jari, jariUjung = jari, rona = 0, letak, putar } = kayu;
  const batang = ulangUv(new CylinderGeometry(jariUjung, jari, panjang, 16, 1, true), 2, panjang / 9);
  pasangMesh(induk, batang, bahan.kulit[rona], letak, putar);
  for (const arah of [1, -1]) {
    // A circle faces +z; a quarter turn back or forth makes the upper disc face up and the lower
    // one down.
    const ujung = new CircleGeometry(arah > 0 ? jariUjung : jari, 16).rotateX((-arah * Math.PI) / 2);
    pasangMesh(induk, ujung.translate(0, (arah * panjang) / 2, 0), bahan.ujung, letak, putar);
  }
}

/** The wall in one mesh a material. What a gap of half-width `celah` leaves out still draws its numbers: the rest stays put. */
export function bangunTembok(bahan: BahanKayu, celah = 0): Group {
  const { ac } = buatAcakBendungan(11);
  const tembok = new Group();
  for (let m = 0.45; m < PUNCAK_BENDUNGAN; m += ac(0.62, 0.78)) {
    // The wall leans back as it rises: row 2 lies at z 2.6, row 8 at 0.8.
    const f = 3.2 - 0.3 * m;
    for (let x = -TEPI - ac(0, 3); x < TEPI; x += ac(-0.6, 0.2)) {
      const [panjang, jari] = [ac(3.5, 7.5), ac(0.32, 0.5)];
      const tengah = x + panjang / 2;
      const kayu: Kayu = {
        ...{ panjang, jari, jariUjung: jari * ac(0.9, 1.05), rona: Math.floor(ac(0, 3)) },
        putar: [0, ac(-0.18, 0.18), Math.PI / 2 + ac(-0.12, 0.12)],
        letak: [tengah, m + ac(-0.05, 0.05), f + ac(-0.25, 0.25)],
      };
      // The log's centre decides: with `celah` 3, one of length 6 centred at 3.5 stays and reaches
      // in to 0.5. Rows from 9.8 up close over the gap.
      if (Math.abs(tengah) >= celah || m >= 9.8) pasangKayu(tembok, bahan, kayu);
      x += panjang;
    }
    if (!celah && m + 0.8 < PUNCAK_BENDUNGAN)
      pasangMesh(tembok, new BoxGeometry(34, 0.35, 1.2), bahan.balok, [0, m + 0.35, f - 0.45]);
    for (let i = 0; i < 4; i++) {
      const gumpal = new SphereGeometry(ac(0.22, 0.45), 10, 7).scale(ac(1, 1.8), ac(0.35, 0.55), ac(0.35, 0.6));
      const letak: Tiga = [ac(-TEPI, TEPI), m + ac(0, 0.3), f + ac(0.1, 0.5)];
      if (!celah || Math.abs(letak[0]) >= celah + 1) pasangMesh(tembok, gumpal, bahan.lumpur, letak);
    }
  }
  return pasangBayangan(satukan(tembok));
}

/*
 * Draws the open leaks of the wall from the list that the rules keep, without changing it. Shapes
 * and materials are built once and shared by a fixed set of groups, one for each leak slot. Each
 * frame hides all groups, then shows and places those whose leak is still in the list, and
 * releases new drops from them into one common cloud.
 */
import {
  BufferAttribute,
  BufferGeometry,
  CircleGeometry,
  CylinderGeometry,
  DoubleSide,
  MeshBasicMaterial,
  Points,
  PointsMaterial,
} from 'three';
import { acakAntara } from '../../../shared/acak';
import { pasangGrup, pasangMesh } from '../../bersama/dunia/alat';
import type { DuniaBendungan } from '../dunia';
import { salinPeta } from '../dunia/bahan';
import { SKALA_TITIK, teksturTitik, UMUR_TITIK } from '../dunia/titik';
import { type BocorAktif, type BocorBendungan, SLOT_BOCOR } from '../inti/bocor';
import { GRAVITASI, MIRING_MUKA } from '../tetapan';

const TITIK_KABUT = 60;
/** Seconds that the water of the highest leak falls. */
const LAMA_PANCUR = 1.4;

/** The jet at full strength: a widening tube along the path of its middle drop. */
function bentukPancur(): BufferGeometry {
  // The cylinder's height serves as time: its top is t = 0 and its bottom t = 1.4, where the
  // radius has grown from 0.2 to 0.648 and the path has come 7 * 1.4 = 9.8 forward.
  const geometri = new CylinderGeometry(1, 1, 1, 10, 24, true);
  const { position } = geometri.attributes;
  for (let i = 0; i < position.count; i++) {
    const t = (0.5 - position.getY(i)) * LAMA_PANCUR;
    const jari = 0.2 + 0.32 * t;
    // Slope of the path at this time. Each ring is tilted by it to stand square to the flow, or
    // the tube would flatten where the water falls steeply.
    const miring = Math.atan2(GRAVITASI * t - 1.2, 7);
    const tegak = position.getZ(i) * jari;
    const y = 1.2 * t - (GRAVITASI * t * t) / 2;
    position.setXYZ(i, position.getX(i) * jari, y + tegak * Math.cos(miring), 7 * t + tegak * Math.sin(miring));
  }
  return geometri;
}

/** The mist where a jet lands, round its own middle. */
function bentukKabut(): BufferGeometry {
  const titik = new Float32Array(3 * TITIK_KABUT);
  for (let j = 0; j < TITIK_KABUT; j++) {
    // A fixed turn per point and seven radii from 0.6 to 2.7 scatter the mist the same way on
    // every run.
    const [a, jari] = [2.399 * j, 0.6 + 0.35 * (j % 7)];
    titik.set([jari * Math.cos(a), 0.6 * Math.sin(1.7 * a), 3.6 + 0.6 * jari * Math.sin(a)], 3 * j);
  }
  return new BufferGeometry().setAttribute('position', new BufferAttribute(titik, 3));
}

/** Draws each open leak: its hole, jet, drops and mist. */
export function buatGambarBocor(dunia: DuniaBendungan, bocor: BocorBendungan, partikel: number) {
  // With `partikel` 1 a slot gets 520 drops, with 0.1 the floor of 120. The cloud holds twice that
  // per slot, which at the rate in `gambar` is 1.25 seconds of drops.
  const perSlot = Math.max(120, Math.round(520 * partikel));
  const tetes = dunia.awanTitik(2 * SLOT_BOCOR * perSlot, '#CFE6FA', 0.13, 0.75);
  const arus = salinPeta(dunia.alur, 0.25, 1.5);
  const tembus = { transparent: true, depthWrite: false };
  const bentuk = { lubang: new CircleGeometry(0.42, 18), pancur: bentukPancur(), kabut: bentukKabut() };
  const bahan = {
    lubang: new MeshBasicMaterial({ ...tembus, color: '#0A0705', opacity: 0.85 }),
    pancur: new MeshBasicMaterial({
      ...tembus,
      color: '#BFE6FF',
      alphaMap: arus,
      side: DoubleSide,
      forceSinglePass: true,
    }),
    kabut: new PointsMaterial({ ...tembus, map: teksturTitik(), size: 1.1 * SKALA_TITIK, opacity: 0.09 }),
  };
  const slot = Array.from({ length: SLOT_BOCOR }, () => {
    const grup = pasangGrup(dunia.dunia);
    pasangMesh(grup, bentuk.lubang, bahan.lubang, [0, 0, 0.1], [MIRING_MUKA, 0, 0]);
    const pancur = Object.assign(pasangMesh(grup, bentuk.pancur, bahan.pancur), { renderOrder: 2 });
    const kabut = new Points(bentuk.kabut, bahan.kabut);
    return { grup: grup.add(kabut), pancur, kabut };
  });

  // A new leak starts at 0.4 of its strength and is full after one second; at half a second it has
  // 0.7.
  function gambar({ x, y, z, umur, slot: i }: BocorAktif, dt: number, jam: number) {
    const { grup, pancur, kabut } = slot[i];
    const kuat = Math.min(1, 0.4 + 0.6 * umur);
    grup.visible = true;
    grup.position.set(x, y, z);
    // Only width and reach grow with the strength. The height stays unscaled, so a weak jet falls
    // as far as a strong one.
    pancur.scale.set(kuat, 1, kuat * (1 + 0.02 * Math.sin(11 * jam + i)));
    // The group already sits at `y`, hence the subtraction. A leak at 9 has its mist at 5.6, one
    // at 2 has it at the lower limit of 0.5.
    kabut.position.y = Math.max(0.5, y - 3.4) - y;
    for (let n = Math.round(1.6 * dt * perSlot); n > 0; n--) {
      const vx = acakAntara(-0.5, 0.5) * kuat;
      tetes.lepas(
        x + acakAntara(-0.125, 0.125),
        y + acakAntara(-0.1, 0.1),
        z,
        vx,
        acakAntara(0.6, 1.8) * kuat,
        acakAntara(5.5, 8.5) * kuat,
        UMUR_TITIK,
      );
    }
  }

  return (dt: number, jam: number) => {
    arus.offset.y = (2.2 * jam) % 1;
    for (const { grup } of slot) grup.visible = false;
    // Runs with no leak open too, so that drops in the air can finish their fall.
    tetes.step(dt);
    for (const satu of bocor.aktif) gambar(satu, dt, jam);
  };
}

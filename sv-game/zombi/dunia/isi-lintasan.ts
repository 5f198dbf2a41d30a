/*
 * Shows the course of a round and animates it from the simulation's live records. A new course
 * replaces the old models; after that each frame first decides from the metre whether a model is
 * in range, and then lets the movement code narrow that visibility further. Wobble and pick-up
 * times are kept here, beside the records, and are set by calls from outside.
 */
import type { Group, Object3D } from 'three';
import type { BonusRonde, RintanganRonde } from '../inti';
import { ROMBONGAN_ZOMBI } from '../inti/lintasan';
import { buatModelBonus } from './model-bonus';
import { buatModelRintangan } from './model-rintangan';

interface RintanganTampil {
  /** The simulation's own record, which it goes on changing. */
  data: RintanganRonde;
  model: Group;
  /**
   * Wobble strength; it fades by 1.5 a second, so 1 is gone after two thirds of a second.
   */
  goyang: number;
}

interface BonusTampil {
  data: BonusRonde;
  model: Group;
  benda: Object3D;
  /** Seconds since it was picked up, when that was seen. */
  diambil: number | null;
}

const TAMPAK_HEWAN = ROMBONGAN_ZOMBI.mulai + 2.6;
const LAMA_AMBIL = 0.5;
/** Metres a second at full wobble: a swept obstacle settles about 0.4 m deep. */
const LAJU_AMBLAS = 1.2;

function gerakkanRintangan(satu: RintanganTampil, dt: number, t: number) {
  const { data, model } = satu;
  satu.goyang = Math.max(0, satu.goyang - 1.5 * dt);
  model.rotation.z = Math.sin(22 * t) * 0.05 * satu.goyang;
  // An obstacle that the zombie is to meet again stands up again.
  model.position.y = data.tersapu ? model.position.y - LAJU_AMBLAS * satu.goyang * dt : 0;
  if (data.jenis !== 'rombongan' || !model.visible) return;
  model.position.x = data.rx;
  // Runs only for a model already in range, so it can hide animals at the side but never bring
  // back a distant line.
  model.visible = Math.abs(data.rx) < TAMPAK_HEWAN;
  for (let k = 0; k < model.children.length; k++) model.children[k].position.y = Math.abs(Math.sin(9 * t + k)) * 0.05;
}

function gerakkanBonus(satu: BonusTampil, dt: number, t: number) {
  const { data, model, benda } = satu;
  if (satu.diambil !== null) satu.diambil += dt;
  // A bonus that is taken but has no pick-up time, as after a restore, counts as fully shrunk and
  // is hidden at once.
  model.visible &&= !data.diambil || (satu.diambil ?? LAMA_AMBIL) < LAMA_AMBIL;
  model.scale.setScalar(Math.max(0.01, 1 - (satu.diambil ?? 0) / LAMA_AMBIL));
  if (data.jenis === 'pegas') return;
  benda.rotation.y = 1.2 * t;
  benda.position.y = 0.95 + 0.06 * Math.sin(2.5 * t + data.i);
}

/** The obstacles and bonuses of the round's course. */
export function buatIsiLintasan(akar: Object3D) {
  let rintangan: RintanganTampil[] = [];
  let bonus: BonusTampil[] = [];

  function siapkan(semuaRintangan: readonly RintanganRonde[], semuaBonus: readonly BonusRonde[]) {
    for (const { model } of [...rintangan, ...bonus]) akar.remove(model);
    rintangan = semuaRintangan.map((data) => ({ data, model: buatModelRintangan(data), goyang: 0 }));
    bonus = semuaBonus.map((data) => ({ data, ...buatModelBonus(data), diambil: null }));
    for (const { model } of [...rintangan, ...bonus]) akar.add(model);
  }

  function goyang(i: number, kuat = 1) {
    // Obstacles are found by their place in the array, bonuses by their own number. A weaker shake
    // does not cut short a stronger one.
    if (rintangan[i]) rintangan[i].goyang = Math.max(rintangan[i].goyang, kuat);
  }

  function ambil(i: number) {
    const satu = bonus.find(({ data }) => data.i === i);
    if (satu) satu.diambil = 0;
  }

  function update(dt: number, t: number, pos: number, jauh: number) {
    for (const satu of rintangan) {
      // Must come before the movement call, which reads this flag.
      satu.model.visible = satu.data.z > pos - 30 && satu.data.z < jauh;
      gerakkanRintangan(satu, dt, t);
    }
    for (const satu of bonus) {
      satu.model.visible = satu.data.z > pos - 10 && satu.data.z < jauh;
      gerakkanBonus(satu, dt, t);
    }
  }

  return { siapkan, goyang, ambil, update };
}

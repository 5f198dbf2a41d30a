import { type Group, MeshBasicMaterial } from 'three';
import type { Warna3 } from '../../../runtime/tiga-d/partikel';
import { bahanDasar, DUA_SISI, pasangMesh, WARNA_PARTIKEL_ZOMBI, warnaPartikel } from '../../kit';
import * as model from './model';
import { BAHAN_LAPAR, pasangModel, WARNA } from './model';

/** What stands by the roadside for a gift that has to wait. */
export interface PropKecilLapar {
  skala?: number;
  ry?: number;
  /** The colour of its steam, and the height that it rises from before scaling. */
  uap?: Warna3;
  tinggiUap?: number;
  gerak?(t: number): void;
  /**
   * Only for what a builder made for this one prop. Materials from BAHAN_LAPAR are used by other
   * props too and must not be freed here.
   */
  buang?(): void;
}

const { sin, cos, PI } = Math;
const { uap } = WARNA_PARTIKEL_ZOMBI;

/** Each fills the group with its kind's prop. */
export const PROP_KECIL_LAPAR = {
  esteh(grup) {
    pasangMesh(grup, model.teh(), BAHAN_LAPAR.teh(), 0, 0.06).scale.y = 0.75;
    pasangMesh(grup, model.gelas(), BAHAN_LAPAR.kaca()).renderOrder = 3;
    const sedotan = pasangMesh(grup, model.sedotan(), BAHAN_LAPAR.sedotan(), 0.12, 0.35);
    sedotan.scale.y = 1.7;
    sedotan.rotation.z = 0.15;
    return {};
  },
  sandal(grup) {
    // The shift has to come before the turn, since `translateX` moves along the object's own axis,
    // which the turn would have swung round.
    for (const sisi of DUA_SISI)
      pasangModel(grup, model.sandal())
        .translateX(0.17 * sisi)
        .rotateY(-0.12 * sisi);
    return { skala: 0.95 };
  },
  tahu(grup) {
    pasangModel(grup, model.tahu(), BAHAN_LAPAR.tahu()).position.y = 0.45;
    return { skala: 0.62, uap };
  },
  bakso(grup) {
    pasangModel(grup, model.gerobak());
    pasangMesh(grup, model.etalase(), BAHAN_LAPAR.etalase());
    pasangMesh(grup, model.rodaGerobak(), BAHAN_LAPAR.cat(), 0, 0.27, 0.15);
    return { skala: 0.42, uap, tinggiUap: 1.4 };
  },
  skuter(grup) {
    pasangModel(grup, model.skuter());
    pasangMesh(grup, model.rodaSkuterDiam(), BAHAN_LAPAR.cat());
    return { skala: 0.38 };
  },
  layangan(grup) {
    const layangan = pasangModel(grup, model.layangan(), BAHAN_LAPAR.dua());
    layangan.position.y = 1.4;
    return { skala: 0.36, ry: 0.2, gerak: (t) => layangan.rotation.set(-0.25, 0, 0.5 + 0.08 * sin(9 * t)) };
  },
  odong(grup) {
    // One material for all four bulbs, so that one change of colour pulses them together. It is
    // made here because `gerak` writes to it, which would show on anything else that wore it.
    const pijar = new MeshBasicMaterial({ color: '#ffd98a' });
    pasangModel(grup, model.loko());
    for (const [warna, z] of [
      [WARNA.merahMuda, 1.55],
      [WARNA.ungu, 2.73],
    ] as const) {
      pasangModel(grup, model.gerbong(), model.bahanCerah({ color: warna })).position.z = z;
      for (const sisi of DUA_SISI) pasangMesh(grup, model.bohlam(), pijar, 0.5 * sisi, 1.63, z);
    }
    return {
      skala: 0.42,
      ry: 0.9,
      // `setRGB` starts afresh each time, or the factors would multiply up. The brightness swings
      // between 0.3 and 0.8, once in 1.25 s.
      gerak: (t) => pijar.color.setRGB(1, 0.85, 0.54).multiplyScalar(0.55 + 0.25 * cos(2 * PI * 0.8 * t)),
      buang: () => pijar.dispose(),
    };
  },
  bus(grup) {
    pasangModel(grup, model.bus(), BAHAN_LAPAR.bus());
    pasangMesh(grup, model.lampuBus(), bahanDasar('#c9a86a'));
    pasangMesh(grup, model.rodaBusDiam(), BAHAN_LAPAR.cat());
    return { skala: 0.2, ry: 0.9 };
  },
  meteor(grup) {
    for (const putar of [0, PI])
      pasangModel(grup, model.baksoBelah(), BAHAN_LAPAR.bakso()).translateY(1).rotateY(putar);
    return { skala: 0.36, uap, tinggiUap: 2.2 };
  },
  nenek(grup) {
    pasangModel(grup, model.mangkukBesar(), BAHAN_LAPAR.dua());
    return { skala: 0.33, uap: warnaPartikel('#ffa060', 1.25), tinggiUap: 1.2 };
  },
  kerupukLapar(grup) {
    pasangModel(grup, model.gantungan());
    const kerupuk = pasangMesh(grup, model.kerupuk(), BAHAN_LAPAR.kerupuk(), 0, 2.25);
    return { skala: 0.4, ry: 0.1, gerak: (t) => kerupuk.rotation.set(0, 0, 0.25 * sin(3.4 * t)) };
  },
  // A clog is 2.4 long, so the tilt puts its lower end 1.2 * sin(1.15), about 1.095, below the
  // middle. The lift of 1.1 brings that end to the ground; a new tilt needs a new lift.
  bakiakLapar(grup) {
    // Lifted so that they stand on their heels.
    for (const sisi of DUA_SISI)
      pasangModel(grup, model.bakiak())
        .translateX(0.13 * sisi)
        .translateY(1.1)
        .rotateX(-1.15);
    return { skala: 0.6, ry: 1.2 };
  },
} satisfies Record<string, (grup: Group) => PropKecilLapar>;

/**
 * Taken from the object's keys, so a new builder adds its kind here by itself.
 */
export type KindLapar = keyof typeof PROP_KECIL_LAPAR;

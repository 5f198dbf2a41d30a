import { type Camera, type Group, type Object3D, Vector3 } from 'three';
import type { EfekPartikel } from '../../runtime/tiga-d/partikel';
import { JARAK_LARI_ZOMBI } from '../../shared/zombi/aksi';
import type { BonusRonde, RintanganRonde } from '../inti';
import { bersihkanKualitasZombi, pasangPoros } from '../kit';
import { buatDapur, type PintuDapur } from './dapur';
import { buatIsiLintasan } from './isi-lintasan';
import { buatLangit } from './langit';
import { buatPemandangan } from './pemandangan';
import { buatGerbang, buatPapanJalan, buatTanah } from './tanah';
import { jarakTampakRumah, PINTU_MAJU, PRESET_KUALITAS_ZOMBI, TANGGA_DAPUR } from './tetapan';

export { PUNCAK_CEROBONG } from './dapur';
export { PINTU_MAJU, TANGGA_DAPUR } from './tetapan';
export * from './tokoh';

export interface PandanganDunia {
  /** The zombie's metre, and its place in the world. */
  pos: number;
  zombi: Vector3;
  camera: Camera;
}

export interface DuniaZombi {
  readonly akar: Group;
  /** The kitchen. While it is far away it moves with the zombie. */
  readonly rumah: Group;
  readonly pintu: PintuDapur;
  /** The start marker. */
  readonly gerbang: Group;
  /** Shows a course. It keeps reading these records, so a new round and a restore must hand it the new ones. */
  siapkan(rintangan: readonly RintanganRonde[], bonus: readonly BonusRonde[]): void;
  goyang(i: number, kuat?: number): void;
  /** Lets a bonus shrink away. */
  ambil(i: number): void;
  update(dt: number, t: number, pandangan: PandanganDunia): void;
  /** The middle of the door, and of the start marker: in the given vector, else in a new one. */
  titikPintu(hasil?: Vector3): Vector3;
  titikGerbang(hasil?: Vector3): Vector3;
}

export interface OpsiDuniaZombi {
  kualitas?: string;
  /** Without it there is neither smoke nor dust. */
  fx?: EfekPartikel | null;
}

/** Nothing is drawn further ahead of the zombie. */
const JARAK_PANDANG = 165;

/** The village road from MULAI to the kitchen. World z is minus the metre. */
export function buatDuniaZombi(scene: Object3D, { kualitas, fx = null }: OpsiDuniaZombi = {}): DuniaZombi {
  const { rumput, bayang } = PRESET_KUALITAS_ZOMBI[bersihkanKualitasZombi(kualitas)];
  const akar = pasangPoros(scene);
  const ikutkanLangit = buatLangit(scene, bayang);
  const akhiriJalan = buatTanah(akar);
  const pemandangan = buatPemandangan(akar, rumput);
  const papan = buatPapanJalan(akar);
  const gerbang = buatGerbang(akar);
  const lintasan = buatIsiLintasan(akar);
  const dapur = buatDapur(fx);
  const { rumah } = dapur;
  akar.add(rumah);

  /** Places what depends on the zombie's metre; gives the far limit. */
  function tempatkan(pos: number): number {
    const meterRumah = pos + jarakTampakRumah(JARAK_LARI_ZOMBI - pos);
    const jauh = Math.min(pos + JARAK_PANDANG, meterRumah - 9);
    rumah.position.z = -meterRumah - PINTU_MAJU;
    akhiriJalan(rumah.position.z + 2);
    pemandangan.geser(pos, jauh);
    for (const satu of papan) satu.visible = -satu.position.z > pos - 40 && -satu.position.z < jauh;
    return jauh;
  }

  tempatkan(0);
  return {
    akar,
    rumah,
    gerbang,
    pintu: dapur.pintu,
    siapkan: lintasan.siapkan,
    goyang: lintasan.goyang,
    ambil: lintasan.ambil,
    update(dt, t, { pos, camera, zombi }) {
      lintasan.update(dt, t, pos, tempatkan(pos));
      pemandangan.sibakkan(camera.position);
      dapur.update(dt, t, JARAK_LARI_ZOMBI - pos);
      ikutkanLangit(t, camera, zombi);
    },
    titikPintu: (hasil = new Vector3()) => hasil.set(0, TANGGA_DAPUR.tinggi + 1.1, 0.04).add(rumah.position),
    titikGerbang: (hasil = new Vector3()) => hasil.set(0, 1.4, 0).add(gerbang.position),
  };
}

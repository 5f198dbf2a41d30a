import type { Object3D } from 'three';
import type { KindZombi } from '../../../shared/zombi/aksi';
import { masihDidorong } from '../bantu';
import { INFO_AKSI_ZOMBI, lamaAksiZombi, perpanjangLama } from '../info';
import { KURVA_ZOMBI, kemajuan } from '../kurva';
import type { AktorAksiZombi, JalurKameraZombi, OpsiAksiZombi } from '../tipe';
import type { AlatAksiKebun } from './alat';

/** The clock of one scene, in seconds since its start. */
export interface KeadaanAktorKebun {
  t: number;
  /** Its planned length, and the length of a single gift. */
  lama: number;
  dasar: number;
  /**
   * The time that the exit is staged against. It is `lama`, except round a hold: `lama` then stays only half a second
   * ahead, where a longer exit would stand frozen half-way.
   */
  akhir: number;
  /** What holds have added to `lama`; a rhythm that counts from the end keeps going by it. */
  ditahan: number;
  /** Gifts in all, and how often some have joined. */
  n: number;
  g: number;
  tingkat: number;
}

export interface AdeganKebun {
  /** Seconds that its exit takes, when that is more than half a second. */
  ekor?: number;
  /** The length after a join, in place of the common rule. */
  perpanjang?(j: KeadaanAktorKebun): number;
  /** A peak scene gives its camera ride. */
  mulai(opsi: OpsiAksiZombi, j: KeadaanAktorKebun): JalurKameraZombi | undefined;
  gabung?(opsi: OpsiAksiZombi, j: KeadaanAktorKebun): void;
  /** `jam` is the game's clock. */
  update(dt: number, j: KeadaanAktorKebun, jam: number): void;
  diam?(): void;
  buang?(): void;
}

export interface AktorKebun extends AktorAksiZombi {
  readonly obj: Object3D;
  readonly j: KeadaanAktorKebun;
}

/** How far a running push keeps the end ahead of the clock. */
const TAHAN = 0.5;

/** 0 until `dari` seconds before the end, 1 from `sampai` seconds before it. */
export const menjelang = (j: KeadaanAktorKebun, dari: number, sampai: number): number =>
  kemajuan(j.t, j.akhir - dari, j.akhir - sampai);

/** 1 until the last seconds, then falling to 0: what a scene shrinks away by. */
export const tutup = (j: KeadaanAktorKebun, detik = 0.4): number => 1 - KURVA_ZOMBI.masuk(menjelang(j, detik, 0));

/** Grows from nothing between two times, with an overshoot. */
export const muncul = (t: number, dari: number, sampai: number): number =>
  KURVA_ZOMBI.mantul(kemajuan(t, dari, sampai));

/** Rises to 1 between the first two times and falls back between the last two. */
export const selama = (t: number, naik0: number, naik1: number, turun0: number, turun1: number): number =>
  kemajuan(t, naik0, naik1) * (1 - kemajuan(t, turun0, turun1));

/** For a mesh's scale: at 0 its normals could not be worked out. */
export const takNol = (skala: number): number => Math.max(0.001, skala);

const hitung = (opsi: OpsiAksiZombi) => Math.max(1, Number(opsi.n) || 1);

function majukan(j: KeadaanAktorKebun, dt: number, didorong: boolean, ekor: number) {
  const maks = 2 * j.dasar;
  j.t += dt;
  if (didorong) {
    const lama = Math.max(j.lama, Math.min(maks, j.t + TAHAN));
    j.ditahan += lama - j.lama;
    j.lama = lama;
    j.akhir = Math.max(lama, Math.min(maks, j.t + ekor));
    return;
  }
  const sisa = j.lama - j.t;
  // An exit that a hold has put off plays faster, in the time that is left.
  j.akhir = j.akhir > j.lama && sisa > 0 ? j.t + ((j.akhir - j.t + dt) * sisa) / (sisa + dt) : j.lama;
}

/** Gives a scene its clock: joins lengthen it, and it stays while its push runs, up to twice its base length. */
export function buatAktorKebun(
  alat: Pick<AlatAksiKebun, 'S'>,
  kind: KindZombi,
  obj: Object3D,
  adegan: AdeganKebun,
  ditunda = false,
): AktorKebun {
  const { tingkat, khusus } = INFO_AKSI_ZOMBI[kind];
  const dasar = lamaAksiZombi(tingkat, khusus, ditunda);
  const j: KeadaanAktorKebun = { t: 0, lama: dasar, dasar, akhir: dasar, ditahan: 0, n: 1, g: 0, tingkat };
  obj.name = ditunda ? `${kind}~` : kind;
  obj.visible = false;

  return {
    obj,
    j,
    mulai(opsi) {
      j.t = j.g = j.ditahan = 0;
      j.lama = j.akhir = dasar;
      j.n = hitung(opsi);
      obj.visible = true;
      const kamera = adegan.mulai(opsi, j);
      return { lama: j.lama, kamera: ditunda ? null : (kamera ?? null) };
    },
    gabung(opsi) {
      j.n += hitung(opsi);
      j.g++;
      j.lama = adegan.perpanjang?.(j) ?? perpanjangLama(j.t, j.lama, dasar);
      adegan.gabung?.(opsi, j);
      return { lama: j.lama - j.t, kamera: null };
    },
    update(dt, jam) {
      majukan(j, dt, !ditunda && masihDidorong(alat.S, kind), adegan.ekor ?? TAHAN);
      if (j.t >= j.lama) return false;
      adegan.update(dt, j, jam);
      return true;
    },
    diam() {
      obj.visible = false;
      adegan.diam?.();
    },
    buang: () => adegan.buang?.(),
  };
}

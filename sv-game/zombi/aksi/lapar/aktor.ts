import { campur } from '../../../shared/kurva';
import type { KindZombi } from '../../../shared/zombi/aksi';
import { masihDidorong } from '../bantu';
import { INFO_AKSI_ZOMBI, lamaAksiZombi, skalaJumlah } from '../info';
import { kemajuan } from '../kurva';
import type { AktorAksiZombi, KonteksAksiZombi } from '../tipe';
import type { AdeganLapar, KeadaanAktorLapar } from './tipe';

/** Seconds in which a scene shrinks away. */
export const LAMA_PUDAR = 0.4;

export const jumlahGift = (n: number): number => Math.max(1, Math.round(n) || 1);

/** The length after a join: the newcomer gets at least a moment of it. */
export const lamaGabung = (t: number, lama: number, tambah: number, maks: number): number =>
  Math.min(maks, Math.max(lama, t + 1.5) + tambah);

export interface WaktuAdegan {
  /** Seconds that a join adds. */
  tambah: number;
  /** The last seconds, in which the scene leaves; they wait for the end of its push. */
  ekor: number;
}

/** Plays a scene: keeps its clock and length, takes joins, holds it while its push runs, and sounds it. */
export function buatAktorLapar(
  ctx: KonteksAksiZombi,
  kind: KindZombi,
  adegan: AdeganLapar,
  { tambah, ekor }: WaktuAdegan,
): AktorAksiZombi {
  const { S } = ctx;
  const info = INFO_AKSI_ZOMBI[kind];
  const dasar = lamaAksiZombi(info.tingkat, info.khusus);
  const { obj, maks = 2 * dasar, ukuran = { pangkat: 0, laju: 0 } } = adegan;
  const keadaan: KeadaanAktorLapar = {
    t: 0,
    lama: dasar,
    n: 1,
    g: 0,
    f: 0,
    tutup: 0,
    ada: 1,
    sz: 1,
    x: 0,
    z: 0,
    akum: {},
  };
  let { tingkat } = info;
  obj.visible = false;

  const ukuranPenuh = () => skalaJumlah(keadaan.n) ** ukuran.pangkat;

  function bunyikan() {
    // Likes come by the hundred.
    if (kind !== 'kerupukLapar') ctx.suara?.aksi(kind, tingkat);
  }

  return {
    obj,
    mulai(opsi) {
      Object.assign(keadaan, { t: 0, lama: dasar, n: jumlahGift(opsi.n), g: 0, f: 0, tutup: 0, ada: 1, akum: {} });
      Object.assign(keadaan, { sz: ukuranPenuh(), x: S.x, z: -S.pos });
      tingkat = opsi.tingkat;
      obj.visible = true;
      adegan.mulai?.(keadaan);
      bunyikan();
      return { lama: dasar, kamera: adegan.kamera?.() };
    },
    gabung(opsi) {
      keadaan.n += jumlahGift(opsi.n);
      keadaan.g++;
      keadaan.lama = lamaGabung(keadaan.t, keadaan.lama, tambah, maks);
      bunyikan();
      return { lama: keadaan.lama - keadaan.t };
    },
    update(dt) {
      keadaan.t += dt;
      const { t } = keadaan;
      if (t > keadaan.lama - ekor && masihDidorong(S, kind)) keadaan.lama = Math.min(maks, t + ekor);
      if (t >= keadaan.lama) return false;
      keadaan.tutup = kemajuan(t, keadaan.lama - LAMA_PUDAR, keadaan.lama);
      keadaan.ada = 1 - keadaan.tutup ** 2;
      keadaan.sz = campur(keadaan.sz, ukuranPenuh(), Math.min(1, ukuran.laju * dt));
      keadaan.x = S.x;
      keadaan.z = -S.pos;
      adegan.gerak(keadaan, dt);
      return true;
    },
    diam() {
      obj.visible = false;
    },
    buang: adegan.buang,
  };
}

/*
 * Joins twelve scenes to an actor pool and hands that pool's interface to the caller. The table
 * gives each kind its builder and timing, and the pool asks `buat` for either a waiting prop or a
 * full scene. All actors of one manager work with the same tools, so they share the places for
 * small props. Kinds outside the table are answered here and do not reach the pool's start.
 */
import { buatSemburan } from '../../kit';
import { LAMA_AKSI_MIN } from '../info';
import { buatKolamAktorZombi } from '../kolam';
import type { KonteksAksiZombi, PengelolaAksiZombi } from '../tipe';
import { buatBakiak } from './adegan/bakiak';
import { buatBakso } from './adegan/bakso';
import { buatBus } from './adegan/bus';
import { buatEsteh } from './adegan/esteh';
import { buatKerupuk } from './adegan/kerupuk';
import { buatLayangan } from './adegan/layangan';
import { buatMeteor } from './adegan/meteor';
import { buatNenek } from './adegan/nenek';
import { buatOdong } from './adegan/odong';
import { buatSandal } from './adegan/sandal';
import { buatSkuter } from './adegan/skuter';
import { buatTahu } from './adegan/tahu';
import { buatAktorLapar, type WaktuAdegan } from './aktor';
import { buatAktorTundaLapar } from './aktor-tunda';
import type { KindLapar } from './prop-kecil';
import type { AlatAksiLapar, PembuatAdegan } from './tipe';

/**
 * Each `ekor` is longer than the fade of 0.4 seconds, so a scene that its push holds back does not
 * start to shrink until its limit is near.
 */
const ADEGAN_LAPAR: Readonly<Record<KindLapar, WaktuAdegan & { buat: PembuatAdegan }>> = {
  esteh: { buat: buatEsteh, tambah: 0.5, ekor: 0.45 },
  sandal: { buat: buatSandal, tambah: 0.4, ekor: 0.85 },
  tahu: { buat: buatTahu, tambah: 0.5, ekor: 0.65 },
  bakso: { buat: buatBakso, tambah: 0.5, ekor: 0.65 },
  skuter: { buat: buatSkuter, tambah: 0.5, ekor: 0.75 },
  layangan: { buat: buatLayangan, tambah: 1, ekor: 0.65 },
  odong: { buat: buatOdong, tambah: 1, ekor: 1.55 },
  bus: { buat: buatBus, tambah: 1, ekor: 0.65 },
  meteor: { buat: buatMeteor, tambah: 1, ekor: 0.45 },
  nenek: { buat: buatNenek, tambah: 1, ekor: 1.55 },
  kerupukLapar: { buat: buatKerupuk, tambah: 0.3, ekor: 0.45 },
  bakiakLapar: { buat: buatBakiak, tambah: 0.5, ekor: 0.55 },
};

/**
 * An `in` test would also accept inherited names such as toString.
 */
const adalahKindLapar = (kind: string): kind is KindLapar => Object.hasOwn(ADEGAN_LAPAR, kind);

/** The warm-up builds every scene at once. */
const BATAS_PEMANASAN = { batas: 99, kecilMaks: 99 };

function buatAlat(ctx: KonteksAksiZombi): AlatAksiLapar {
  const sembur = buatSemburan(ctx, { jatahFrame: 60 });
  return {
    sembur,
    slotKecil: Array.from({ length: 6 }, () => null),
    laju({ akum }, kunci, dt, perDetik, faktor = sembur.kali) {
      // The fraction is carried over: 24 a second at steps of 0.02 and a factor of 1 gives debts
      // of 0.48, 0.96 and 1.44, so the third frame emits one and keeps 0.44.
      const hutang = (akum[kunci] ?? 0) + dt * perDetik * faktor;
      akum[kunci] = hutang % 1;
      return Math.floor(hutang);
    },
  };
}

/** Tim Lapar's scenes. They only show what the simulation does: the push is not theirs. */
export function buatAksiLapar(ctx: KonteksAksiZombi): PengelolaAksiZombi {
  const alat = buatAlat(ctx);
  const kolam = buatKolamAktorZombi({
    scene: ctx.scene,
    ...(ctx.pemanasan && BATAS_PEMANASAN),
    buat(kind, ditunda) {
      if (!adalahKindLapar(kind)) return null;
      if (ditunda) return buatAktorTundaLapar(ctx, kind, alat);
      return buatAktorLapar(ctx, kind, ADEGAN_LAPAR[kind].buat(ctx, alat), ADEGAN_LAPAR[kind]);
    },
  });

  return {
    ...kolam,
    mulai: (kind, opsi) => (adalahKindLapar(kind) ? kolam.mulai(kind, opsi) : { lama: LAMA_AKSI_MIN, kamera: null }),
    update(dt, t) {
      // This comes before the pool, whose actors do the frame's spraying through the same
      // `sembur`.
      alat.sembur.awalFrame();
      kolam.update(dt, t);
    },
  };
}

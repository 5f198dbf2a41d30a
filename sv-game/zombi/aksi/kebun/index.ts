import { INFO_AKSI_ZOMBI, LAMA_AKSI_MIN } from '../info';
import { buatKolamAktorZombi } from '../kolam';
import type { KonteksAksiZombi, PengelolaAksiZombi } from '../tipe';
import { buatAlatKebun } from './alat';
import { AKTOR_KEBUN, adalahKindKebun } from './daftar';
import { mulaiPrabangun } from './prabangun';
import { buatAktorTundaKebun } from './tunda';

/** Tim Kebun's scenes. Its models are built and its shaders compiled in the page's idle moments. */
export function buatAksiKebun(ctx: KonteksAksiZombi): PengelolaAksiZombi {
  const bersama = buatAlatKebun(ctx);
  const kolam = buatKolamAktorZombi({
    scene: ctx.scene,
    ...(ctx.pemanasan && { batas: 99, kecilMaks: 99 }),
    buat(kind, ditunda) {
      if (!adalahKindKebun(kind)) return null;
      return ditunda ? buatAktorTundaKebun(bersama.alat, kind) : AKTOR_KEBUN[kind](bersama.alat);
    },
  });
  const hentikanPrabangun = mulaiPrabangun(ctx);

  return {
    mulai(kind, opsi = {}) {
      if (!adalahKindKebun(kind)) return { lama: LAMA_AKSI_MIN, kamera: null };
      const hasil = kolam.mulai(kind, opsi);
      // A gift that finds no room is still heard. Likes come too thick for a sound.
      if (!opsi.ditunda && kind !== 'kerupukKebun') ctx.suara?.aksi(kind, INFO_AKSI_ZOMBI[kind].tingkat);
      return hasil;
    },
    update(dt, t) {
      bersama.awalFrame();
      kolam.update(dt, t);
      bersama.update(dt);
    },
    jumlah: kolam.jumlah,
    bersih() {
      hentikanPrabangun();
      kolam.bersih();
      bersama.bersih();
    },
  };
}

/*
 * Runs a pool of four logs: a timer puts an idle one ahead of the Kawan boat, the boat's own
 * progress brings it past, and a single judgement there either charges a collision or lets it go.
 * Everything moves through step, which reads the shared race state, and the snapshot carries the
 * timer along with the logs.
 */
import { isiDari } from '../../../runtime/keadaan/templat';
import type { Acak } from '../../../shared/acak';
import { JARAK_LAJUR_PACU } from '../tetapan';
import { BATAS_KEMUDI } from './balap';
import { xPerahu } from './keadaan';
import type { KonteksLomba } from './tipe';

export interface Kayu {
  aktif: boolean;
  x: number;
  z: number;
}

/** The logs that drift into the streamer's lane on the hardest level. */
export function buatKayu(K: KonteksLomba, acak: Acak) {
  const { S, irama } = K;
  const daftar: readonly Kayu[] = Array.from({ length: 4 }, () => ({ aktif: false, x: 0, z: 0 }));
  let berikut = 6;

  function hanyutkan() {
    berikut = 5 + 4 * acak();
    const kayu = daftar.find(({ aktif }) => !aktif);
    // With posK at 200 the log lies at z -270, 70 metres ahead. If all four are out none is added,
    // yet the wait has already begun anew.
    if (kayu)
      Object.assign(kayu, { aktif: true, x: (2 * acak() - 1) * BATAS_KEMUDI - JARAK_LAJUR_PACU, z: -S.posK - 70 });
  }

  function tabrak({ x, z }: Kayu) {
    irama.I.combo = 0;
    irama.I.tenaga = Math.max(0, irama.I.tenaga - 0.3);
    S.tabrakT = 0.6;
    S.guncang = Math.max(S.guncang, 0.5);
    K.hud.nilai('meleset', 0, Math.round(100 * irama.bonus()));
    K.bunyi('benturan', { T: 2 });
    K.pentas.tabrak(x, z);
  }

  function step(dt: number) {
    const jalan = S.fase === 'main' && irama.k.kemudi;
    if (jalan) berikut -= dt;
    if (berikut <= 0) hanyutkan();
    for (const kayu of daftar) {
      if (!kayu.aktif) continue;
      const lewat = S.posK + kayu.z;
      const dinilai = jalan && lewat >= 0.5 && lewat <= 2;
      if (dinilai && Math.abs(xPerahu(S, 'kawan') - kayu.x) <= 1.6) tabrak(kayu);
      // The first step inside the window settles it, hit or miss, so one log cannot cost energy
      // twice.
      if (dinilai || !jalan || lewat > 50) kayu.aktif = false;
    }
  }

  return {
    daftar,
    step,
    potret: () => ({ berikut, daftar }),
    /** The list and its logs stay the same ones: the view holds them. */
    pulihkan(potret: unknown) {
      const isi = isiDari({ berikut, daftar }, potret);
      berikut = isi.berikut;
      for (const [i, kayu] of daftar.entries()) Object.assign(kayu, isi.daftar[i]);
    },
  };
}

/*
 * Runs the clock, place and size of a small prop while its gift waits, with a puff of dust at its
 * entry and exit. The props of all kinds share the list `slotKecil`: a start gives back the old
 * place and takes the first free one, and that number sets where the prop stands. Stopping or
 * freeing the actor must give the place back, or it would stay taken.
 */
import { Group } from 'three';
import { WARNA_PARTIKEL_ZOMBI } from '../../kit';
import { sekali } from '../bantu';
import { LAMA_AKSI_MIN, skalaJumlah } from '../info';
import type { AktorAksiZombi, KonteksAksiZombi } from '../tipe';
import { jumlahGift, LAMA_PUDAR, lamaGabung } from './aktor';
import { loncat, mantul, masuk, takNol } from './gerak';
import { type KindLapar, PROP_KECIL_LAPAR, type PropKecilLapar } from './prop-kecil';
import type { AlatAksiLapar } from './tipe';

const LAMA_TUNDA_MAKS = 6;

/** A kind's small prop, which hops along on the zombie's left while the gift waits. It is silent. */
export function buatAktorTundaLapar({ S }: KonteksAksiZombi, kind: KindLapar, alat: AlatAksiLapar): AktorAksiZombi {
  const { sembur, slotKecil } = alat;
  const obj = new Group();
  const prop: PropKecilLapar = PROP_KECIL_LAPAR[kind](obj);
  const { skala = 0.45, ry = 0.5, tinggiUap = 1 } = prop;
  const keadaan = { t: 0, lama: LAMA_AKSI_MIN, n: 1, f: 0, akum: {} };
  let slot = 0;
  obj.visible = false;

  function lepasSlot() {
    // With all six places taken a newcomer writes over place 0, so the earlier owner must not
    // clear it.
    if (slotKecil[slot] === kind) slotKecil[slot] = null;
  }

  function semburkan(dt: number) {
    const { x, z } = obj.position;
    if (sekali(keadaan, 1, true) || sekali(keadaan, 2, keadaan.t > keadaan.lama - LAMA_PUDAR)) {
      sembur.debu(x, 0.1, z, 4, 0, WARNA_PARTIKEL_ZOMBI.debu, 0.45);
    }
    for (let i = prop.uap ? alat.laju(keadaan, 'uap', dt, 2.5) : 0; i > 0; i--) {
      sembur.uap(x, tinggiUap * obj.scale.y, z, 1, prop.uap, 0.55, 0.6, 0.35);
    }
  }

  return {
    obj,
    mulai({ n }) {
      Object.assign(keadaan, { t: 0, lama: LAMA_AKSI_MIN, n: jumlahGift(n), f: 0, akum: {} });
      obj.visible = true;
      lepasSlot();
      slot = Math.max(0, slotKecil.indexOf(null));
      slotKecil[slot] = kind;
      return { lama: LAMA_AKSI_MIN };
    },
    gabung({ n }) {
      keadaan.n += jumlahGift(n);
      // At `t` 4 with a length of 4.5, a join gives 5.8 in all, and so 1.8 still to go.
      keadaan.lama = lamaGabung(keadaan.t, keadaan.lama, 0.3, LAMA_TUNDA_MAKS);
      return { lama: keadaan.lama - keadaan.t };
    },
    update(dt) {
      keadaan.t += dt;
      const { t, lama, n } = keadaan;
      if (t >= lama) return false;
      // Odd places stand half a metre further left and each place 1.35 further ahead, which makes
      // a zigzag; the limit of -4 applies before that shift.
      const x = Math.max(-4, 0.7 * S.x - 1.9) - 0.5 * (slot % 2);
      const hadir = mantul(t, 0, 0.4) * (1 - masuk(t, lama - LAMA_PUDAR, lama));
      obj.position.set(x, 0.04 * loncat(4.2 * t), -S.pos - 2.4 - 1.35 * slot);
      obj.rotation.set(0, ry, 0.07 * Math.sin(3.1 * t));
      obj.scale.setScalar(takNol(skala * hadir * Math.sqrt(skalaJumlah(n))));
      prop.gerak?.(t);
      semburkan(dt);
      return true;
    },
    diam() {
      obj.visible = false;
      lepasSlot();
    },
    buang() {
      lepasSlot();
      prop.buang?.();
    },
  };
}

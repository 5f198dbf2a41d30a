/*
 * Runs the waiting scene of a gift: a miniature that keeps pace with the camera while it sways and
 * hops over a ring on the ground. Starting takes a slot, and each update works out the place again
 * from the camera and the distance run. A further gift of the same kind only restarts the nudge, a
 * short swell in size.
 */
import { Group } from 'three';
import { geometriCincinTanah, pasangMesh, pasangPoros, WARNA_PARTIKEL_ZOMBI } from '../../kit';
import { KURVA_ZOMBI, kemajuan } from '../kurva';
import { type AdeganKebun, type AktorKebun, buatAktorKebun, muncul, takNol, tutup } from './aktor';
import type { AlatAksiKebun } from './alat';
import type { KindKebun } from './daftar';
import { bahanCincinTunda, URUTAN_CAHAYA } from './model/bahan';
import { propKecilKebun } from './prop-kecil';
import { sudutAcak } from './undi';

/** To the right of the camera's line, and ahead of the zombie. */
const SLOT_TUNDA_KEBUN = [
  { x: 1.55, z: -3 },
  { x: 1.15, z: -4.3 },
  { x: 1.95, z: -5.5 },
] as const;

const { sin, abs } = Math;

/** The small prop that travels beside the road while a gift waits. */
export function buatAktorTundaKebun(alat: AlatAksiKebun, kind: KindKebun): AktorKebun {
  const grup = new Group();
  const tempat = grup.position;
  // The sway, hop and size go to this inner pivot, so the ring beside it stays flat on the ground.
  const dalam = pasangPoros(grup);
  const buang = propKecilKebun(kind, dalam);
  const cincin = pasangMesh(grup, geometriCincinTanah(), bahanCincinTunda());
  cincin.renderOrder = URUTAN_CAHAYA;
  const fase = sudutAcak();
  let slot = 0;
  let saatSenggol = 0;

  function taruh() {
    const { x, z } = SLOT_TUNDA_KEBUN[slot];
    tempat.set(alat.kamX() + x, 0, z - alat.S.pos);
  }

  const adegan: AdeganKebun = {
    mulai() {
      slot = alat.ambilSlot();
      saatSenggol = 0;
      taruh();
      alat.sembur.tanah(tempat.x, tempat.z, 3);
    },
    gabung(_, j) {
      saatSenggol = j.t;
    },
    update(_, j, jam) {
      taruh();
      // The nudge lasts 0.3 seconds and swells the prop by up to 15 percent.
      const senggol = KURVA_ZOMBI.bukit(kemajuan(j.t, saatSenggol, saatSenggol + 0.3));
      const besar = takNol(1.25 * muncul(j.t, 0, 0.4) * tutup(j) * (1 + 0.15 * senggol));
      dalam.scale.setScalar(besar);
      // This must follow setScalar, which resets the width; the factor swings between 0.4 and 1.
      if (kind === 'putrimalu') dalam.scale.x *= 0.7 - 0.3 * sin(2.5 * jam);
      dalam.rotation.set(0, 0.25 * sin(1.3 * jam + fase), 0.1 * sin(5 * jam + fase));
      dalam.position.y = 0.04 * abs(sin(4 * jam + fase));
      const lebar = 0.5 * besar * (1 + 0.06 * sin(4 * jam));
      cincin.scale.set(lebar, 1, lebar);
      const sisa = j.lama - j.t;
      // The window is 0.05 seconds wide, so at 60 frames a second about three frames puff dust.
      if (sisa > 0.35 && sisa < 0.4) alat.sembur.debu(tempat.x, 0.1, tempat.z, 2, 0, WARNA_PARTIKEL_ZOMBI.debu, 0.4);
    },
    buang,
  };
  return buatAktorKebun(alat, kind, grup, adegan, true);
}

/*
 * Swings two brooms half a stroke apart, both driven by one running count of strokes. When a
 * broom's phase passes the point of contact, it throws leaf flakes from its lower end, as long as
 * the flake allowance lasts. Joins shorten the stroke and raise that allowance. The swing fades in
 * after the brooms begin to rise and fades out before they sink.
 */
import { Color, Group, type Mesh, Vector3 } from 'three';
import { campur } from '../../../../shared/kurva';
import { DUA_SISI, WARNA_PARTIKEL_ZOMBI } from '../../../kit';
import { taruhDiJalur } from '../../bantu';
import { kemajuan, kemajuanKurva } from '../../kurva';
import { type AktorKebun, buatAktorKebun, menjelang, muncul, tutup } from '../aktor';
import type { AlatAksiKebun } from '../alat';
import { bahanKusam } from '../model/bahan';
import { pasangProp } from '../model/pahat';
import { geometriSapu, PANJANG_SAPU } from '../model/perabot';
import { antara, kurangLebih, salahSatu } from '../undi';

const { jerami } = WARNA_PARTIKEL_ZOMBI;
const WARNA_DAUN = ['#8a5a2a', '#c98a3a', '#a6e36a', '#9a6a30', '#d9a040'].map((warna) => new Color(warna));
const PERIODE_AWAL = 0.85;
/** The part of a stroke at which the sticks meet the road. */
const FASE_KENA = 0.22;

/** The broom's pitch: a quick stroke towards the camera, and a slower way back. */
const ayunan = (fase: number) => campur(0.62, -0.55, kemajuanKurva(fase, 0, 0.42) - kemajuanKurva(fase, 0.42, 1));

/** Two giant brooms rise at the edges of the view and sweep the road towards the camera. */
export function buatSapu(alat: AlatAksiKebun): AktorKebun {
  const { S, sembur } = alat;
  const grup = new Group();
  const semua = DUA_SISI.map((sisi) => ({ sisi, mesh: pasangProp(grup, geometriSapu(), bahanKusam()), fase: 0 }));
  const ujung = new Vector3();
  const debu = { a: 0 };
  let periode = PERIODE_AWAL;
  /** Strokes so far; summed, so that a join quickens the brooms without a jump. */
  let sapuan = 0;
  // The allowance is three flakes for each unit of this, shared by both brooms: 60 at the start,
  // and 180 at most after joins.
  let jatahDaun = 0;
  let terlempar = 0;

  function lemparDaun(mesh: Mesh, sisi: number) {
    // Finds the broom's lower end in the world by turning and shifting its local point. The group
    // adds just its position, so a turned or scaled group would need more here. The vector is
    // reused at the next call.
    const { x, z } = ujung.set(0, -PANJANG_SAPU, 0).applyEuler(mesh.rotation).add(mesh.position).add(grup.position);
    // With 20 units and a factor of 1, a stroke throws 4 flakes. What is left of the allowance
    // caps it, so terlempar cannot pass the total.
    const banyak = Math.min(3 * jatahDaun - terlempar, Math.max(2, Math.round((jatahDaun / 6) * alat.kali + 1)));
    for (let i = 0; i < banyak; i++) {
      const vx = -sisi * antara(0.5, 2);
      const warna = salahSatu(WARNA_DAUN);
      alat.daun.emit(x + kurangLebih(0.4), 0.25, z, vx, antara(2, 4.5), antara(2.5, 5), antara(0.14, 0.22), 1.3, warna);
    }
    terlempar += banyak;
    sembur.hembus(x, 0.3, z, 4, 1, jerami, 5, 1);
    alat.riak(x, z, 0.8, 0.45);
  }

  return buatAktorKebun(alat, 'sapu', grup, {
    ekor: 0.8,
    mulai() {
      periode = PERIODE_AWAL;
      jatahDaun = 20;
      sapuan = terlempar = debu.a = 0;
      for (const sisi of DUA_SISI) {
        sembur.tanah(alat.kamX() + 1.7 * sisi, -S.pos - 1.3, 6);
        alat.riak(alat.kamX() + 1.7 * sisi, -S.pos - 1.3, 1.2, 0.7);
      }
    },
    gabung(_, j) {
      // The first join brings the stroke to about 0.72 s, and from the fourth on the floor of 0.5
      // s holds.
      periode = Math.max(0.5, PERIODE_AWAL * 0.85 ** j.g);
      jatahDaun = Math.min(60, jatahDaun + 10);
    },
    update(dt, j) {
      taruhDiJalur(grup, S);
      const naik = muncul(j.t, 0, 0.7) * tutup(j, 0.5);
      // The swing is gone 0.5 s before the end, just when tutup starts to sink the brooms.
      const kuat = kemajuan(j.t, 0.6, 0.8) * (1 - menjelang(j, 0.8, 0.5));
      if (j.t > 0.7) sapuan += dt / periode;
      for (const sapu of semua) {
        const { sisi, mesh } = sapu;
        // With 2.3 strokes done, one broom is at 0.3 and the other at 0.8.
        const fase = (sapuan + (sisi > 0 ? 0.5 : 0)) % 1;
        mesh.position.set(alat.kamX() - S.x + 1.65 * sisi, campur(-0.4, 3.6, naik), -1.15);
        mesh.rotation.set(ayunan(fase) * kuat, 0, -0.2 * sisi * (0.4 + 0.6 * naik));
        // Compares the last frame's phase with this one, so a step from 0.20 to 0.24 throws once
        // and the rest of the stroke does not.
        if (kuat > 0.5 && sapu.fase < FASE_KENA && fase >= FASE_KENA && terlempar < 3 * jatahDaun)
          lemparDaun(mesh, sisi);
        // Stored even while the brooms stand still, so a phase left from an earlier play is gone
        // before a throw is possible.
        sapu.fase = fase;
      }
      for (let i = kuat > 0.5 ? alat.laju(debu, 8, dt) : 0; i > 0; i--) {
        sembur.hembus(S.x + kurangLebih(1), 0.2, -S.pos - 0.5, 1, 1, jerami, 6, 1.5);
      }
    },
  });
}

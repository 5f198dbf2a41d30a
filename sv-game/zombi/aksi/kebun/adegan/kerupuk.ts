/*
 * Hangs crackers on three strings of a rack and bursts each at its own planned time. The start
 * hangs one; a join hangs another if enough time is left, and perpanjang lets the rack stay longer
 * for it. Each hanger keeps its burst time in pecah, and pecahTerakhir holds the latest of them,
 * which spaces the next one. update swings the strings, grows the crackers and calls pecahkan on
 * those that are due.
 */
import { Color, Group, type Mesh, Vector3 } from 'three';
import { pasangMesh, pasangPoros, WARNA_PARTIKEL_ZOMBI } from '../../../kit';
import { taruhDiJalur } from '../../bantu';
import { type AktorKebun, buatAktorKebun, muncul, takNol, tutup } from '../aktor';
import type { AlatAksiKebun } from '../alat';
import { bahanKerupuk, bahanKusam } from '../model/bahan';
import { pasangProp } from '../model/pahat';
import { geometriKerupuk, geometriRak, geometriTali } from '../model/perabot';
import { antara, kurangLebih, salahSatu, sudutAcak } from '../undi';

const WARNA_REMAH = [new Color('#f3d9a0'), new Color('#e2bf7c')];
const PECAH_PERTAMA = 0.9;
/** Likes alone keep the rack up no longer. */
const LAMA_MAKS = 5;
const DI_BELAKANG = 0.85;

/** A rack of hanging crackers behind the zombie; they swing and burst into crumbs one after another. */
export function buatKerupuk(alat: AlatAksiKebun): AktorKebun {
  const grup = new Group();
  pasangProp(grup, geometriRak(), bahanKusam());
  const semua = [0.32, -0.36, 0].map((x) => {
    const poros = pasangPoros(grup, x, 2.06);
    pasangMesh(poros, geometriTali(), bahanKusam());
    return {
      poros,
      kerupuk: pasangMesh(poros, geometriKerupuk(), bahanKerupuk(), 0, -0.66),
      pecah: 0,
      fase: sudutAcak(),
    };
  });
  const titik = new Vector3();
  let pecahTerakhir = 0;

  function gantungkan(pecah: number) {
    // An unused string is taken first, then one whose cracker has burst, since a burst hides the
    // cracker and leaves the string. With three whole crackers up, nothing is added.
    const gantungan = semua.find(({ poros }) => !poros.visible) ?? semua.find(({ kerupuk }) => !kerupuk.visible);
    if (!gantungan) return;
    gantungan.poros.visible = gantungan.kerupuk.visible = true;
    gantungan.pecah = pecah;
    pecahTerakhir = Math.max(pecahTerakhir, pecah);
  }

  function pecahkan(kerupuk: Mesh) {
    // Hidden at once, so that the test in update can't burst it again in the next frame.
    kerupuk.visible = false;
    const { x, y, z } = kerupuk.getWorldPosition(titik);
    for (let i = 0; i < 6; i++) {
      const warna = salahSatu(WARNA_REMAH);
      alat.gumpal.emit(x, y, z, kurangLebih(1.25), antara(1, 3), kurangLebih(1.25), antara(0.07, 0.12), 1.2, warna);
    }
    alat.sembur.kilau(x, y, z, 4, WARNA_PARTIKEL_ZOMBI.kebunTerang, 1.6, 0.1);
  }

  return buatAktorKebun(alat, 'kerupukKebun', grup, {
    // Never shortens the stay. At t 1.9 and lama 2 it gives 2.5; at t 3 and lama 4.9 it would give
    // 5.2 and stops at LAMA_MAKS.
    perpanjang: ({ t, lama }) => Math.max(lama, Math.min(LAMA_MAKS, Math.max(t + 0.6, lama + 0.3))),
    mulai() {
      for (const { poros } of semua) poros.visible = false;
      pecahTerakhir = 0;
      gantungkan(PECAH_PERTAMA);
      alat.riak(alat.S.x, DI_BELAKANG - alat.S.pos, 1.1, 0.6);
    },
    gabung(_, { t, lama }) {
      // At t 1, lama 3 and a last burst at 0.9 the new one comes at 1.5. The test leaves over a
      // second, so even the cap of lama - 0.7 lies more than 0.3 s ahead.
      if (t < lama - 1) gantungkan(Math.min(lama - 0.7, Math.max(t + 0.5, pecahTerakhir + 0.55)));
    },
    update(_, j, jam) {
      taruhDiJalur(grup, alat.S, 0, DI_BELAKANG);
      grup.scale.setScalar(takNol(muncul(j.t, 0, 0.4) * tutup(j)));
      for (const { poros, kerupuk, pecah, fase } of semua) {
        poros.rotation.set(0.12 * Math.sin(3.1 * jam + fase), 0, 0.22 * Math.sin(4 * jam + fase));
        kerupuk.scale.setScalar(takNol(muncul(j.t, pecah - 0.9, pecah - 0.6)));
        if (poros.visible && kerupuk.visible && j.t >= pecah) pecahkan(kerupuk);
      }
    },
  });
}

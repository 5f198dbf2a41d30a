/*
 * Plays the banana peel in three phases chosen from the scene's clock: a fall until 0.5 s, a skid
 * until the exit window opens, and a throw in the last 0.4 s. The phases pose the same peel and
 * share one running spin angle, so a change of phase does not restart the spin. Joins bring in up
 * to three spare peels, which circle overhead on ages of their own. The group is placed on the
 * road first in a frame, because the particle bursts read its position.
 */
import { Group } from 'three';
import { jepit } from '../../../../runtime/tiga-d/kit';
import { campur } from '../../../../shared/kurva';
import { DUA_SISI, deret, pasangMesh, WARNA_PARTIKEL_ZOMBI, warnaPartikel } from '../../../kit';
import { taruhDiJalur } from '../../bantu';
import { skalaJumlah } from '../../info';
import { KURVA_ZOMBI, kemajuan } from '../../kurva';
import { type AktorKebun, buatAktorKebun, type KeadaanAktorKebun, menjelang, muncul, takNol, tutup } from '../aktor';
import type { AlatAksiKebun } from '../alat';
import { bahanKusam, buatBahanCahaya, URUTAN_CAHAYA } from '../model/bahan';
import { geometriGaris, geometriPisang } from '../model/buah';
import { pasangProp } from '../model/pahat';
import { salahSatu, sudutAcak } from '../undi';

const { sin, cos } = Math;
const MENDARAT = 0.5;
const KUNING = warnaPartikel('#f2d04a', 1.4);

/** A peel drops under the zombie, which skids back on it; then it is flung away. */
export function buatPisang(alat: AlatAksiKebun): AktorKebun {
  const { S, sembur } = alat;
  const grup = new Group();
  const pusat = grup.position;
  const kulit = pasangProp(grup, geometriPisang(), bahanKusam());
  const cadangan = deret(3, () => ({ mesh: pasangMesh(grup, geometriPisang(), bahanKusam()), lahir: 0, arah: 0 }));
  const garis = pasangMesh(grup, geometriGaris(), buatBahanCahaya('#e8e040', 0), 0, 0, 0.6);
  garis.renderOrder = URUTAN_CAHAYA;
  const kilau = { a: 0 };
  let mendarat = false;
  let putaran = 0;

  function jatuh(t: number, dt: number, besar: number) {
    // Falls from 1 to 0 and scales both the height and the wobble, so the peel is level when it
    // lands.
    const sisa = 1 - KURVA_ZOMBI.masuk(t / MENDARAT);
    putaran += 11 * dt;
    kulit.position.set(0, campur(0.02, 2.7, sisa), -0.45);
    kulit.rotation.set(0.9 * sin(14 * t) * sisa, putaran, 0.6 * cos(11 * t) * sisa);
    kulit.scale.setScalar(takNol(besar * muncul(t, 0, 0.25)));
  }

  function meluncur(t: number, dt: number, besar: number) {
    // The flag keeps the landing burst to the first skid frame; mulai clears it for the next play.
    if (!mendarat) {
      mendarat = true;
      sembur.debu(pusat.x, 0.08, pusat.z - 0.4, 6, 0, WARNA_PARTIKEL_ZOMBI.debu, 0.6);
      alat.riak(pusat.x, pusat.z - 0.4, 1.2, 0.6);
      sembur.kilau(pusat.x, 0.2, pusat.z - 0.4, 5, KUNING, 2.5, 0.13);
    }
    putaran += dt * (t < 1.2 ? 9 * kemajuan(t, 0.5, 0.7) : 1.2);
    kulit.position.set(0, 0.02, campur(-0.45, -0.12, kemajuan(t, 1.2, 1.4)));
    kulit.rotation.set(0, putaran, 0);
    kulit.scale.set(besar, besar * (1 - 0.25 * KURVA_ZOMBI.bukit(kemajuan(t, 0.5, 0.75))), besar);
    // The streak grows 6 units a second from 1.15 s: at 1.65 s it is 3 long, and it stops at 7.
    // The floor of 0.01 keeps its scale above zero.
    garis.scale.z = jepit(6 * (t - 1.15), 0.01, 7);
    garis.material.opacity = 0.75 * kemajuan(t, 1.15, 1.35);
    // laju changes the accumulator, so it is asked once, in the initialiser, and the loop counts
    // its answer down.
    for (let i = t >= 1.2 ? alat.laju(kilau, 14, dt) : 0; i > 0; i--) {
      const z = pusat.z + 0.4 - Math.random() * garis.scale.z;
      sembur.kilau(pusat.x + 0.6 * salahSatu(DUA_SISI), 0.12, z, 1, KUNING, 1.6, 0.15);
    }
  }

  function terlempar(bagian: number, dt: number, besar: number) {
    putaran += 14 * dt;
    // The second term is a parabola that is 0 at both ends and 1.4 at half-way, where y comes to
    // 1.46.
    const y = campur(0.02, 0.1, bagian) + 4 * 1.4 * bagian * (1 - bagian);
    kulit.position.set((alat.kamX() + 1.9 - S.x) * bagian, y, campur(-0.12, -1.8, bagian));
    kulit.rotation.set(0.7 * putaran, putaran, 0);
    kulit.scale.setScalar(besar * (1 - 0.8 * bagian));
    garis.material.opacity = 0.7 * (1 - bagian);
  }

  function edarkan(j: KeadaanAktorKebun) {
    for (let i = 0; i < cadangan.length; i++) {
      const { mesh, lahir, arah } = cadangan[i];
      const umur = j.t - lahir;
      const sudut = arah + 2.2 * umur;
      mesh.position.set(0.75 * cos(sudut), 2.35 + 0.25 * sin(3 * umur + i), 0.45 * sin(sudut) - 0.2);
      mesh.rotation.set(5 * umur + i, 7 * umur, 3 * umur);
      mesh.scale.setScalar(takNol(0.55 * muncul(umur, 0, 0.35) * tutup(j)));
    }
  }

  return buatAktorKebun(alat, 'pisang', grup, {
    mulai() {
      mendarat = false;
      putaran = kilau.a = garis.material.opacity = 0;
      for (const { mesh } of cadangan) mesh.visible = false;
    },
    gabung(_, { t }) {
      // An invisible mesh marks a free spare. With three already up, a further join adds no peel,
      // though the larger j.n still feeds the size.
      const baru = cadangan.find(({ mesh }) => !mesh.visible);
      if (!baru) return;
      baru.mesh.visible = true;
      baru.lahir = t;
      baru.arah = sudutAcak();
    },
    update(dt, j) {
      taruhDiJalur(grup, S);
      const besar = 1.45 * skalaJumlah(j.n);
      const lempar = menjelang(j, 0.4, 0);
      if (j.t < MENDARAT) jatuh(j.t, dt, besar);
      else if (lempar === 0) meluncur(j.t, dt, besar);
      else terlempar(lempar, dt, besar);
      edarkan(j);
    },
    buang: () => garis.material.dispose(),
  });
}

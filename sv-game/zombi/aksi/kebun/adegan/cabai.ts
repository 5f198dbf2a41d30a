/*
 * Grows up to three plants in front of the zombie and plays a schedule of sneezes against scene
 * time. A start plants the first and books its sneeze; a join may add a plant and a sneeze. Each
 * update places the group and reads the head position before anything is sprayed, because the
 * powder and the sneeze are aimed with both. Plants are reused by visibility, and a running index
 * marks how far the schedule has been played.
 */
import { Color, Group, Vector3 } from 'three';
import { WARNA_PARTIKEL_ZOMBI, warnaPartikel } from '../../../kit';
import { posisiKepala, taruhDiJalur } from '../../bantu';
import { skalaJumlah } from '../../info';
import { type AktorKebun, buatAktorKebun, type KeadaanAktorKebun, muncul, selama, takNol, tutup } from '../aktor';
import type { AlatAksiKebun } from '../alat';
import { bahanProp } from '../model/bahan';
import { geometriCabai } from '../model/buah';
import { pasangProp } from '../model/pahat';
import { antara, kurangLebih } from '../undi';

const TEMPAT = [
  [0.8, -1.2],
  [-0.85, -1.05],
  [1.45, -2.5],
] as const;
const BERSIN_PERTAMA = 1.15;
const BERSIN_MAKS = 4;
const HIJAU = new Color('#3db54a');
const INGUS = warnaPartikel('#ffc4a0');

/** Chili plants spring up, puff their powder at the zombie's nose, and it sneezes. */
export function buatCabai(alat: AlatAksiKebun): AktorKebun {
  const { S, sembur, PS } = alat;
  const grup = new Group();
  const tanaman = TEMPAT.map(([x, z]) => {
    const mesh = pasangProp(grup, geometriCabai(), bahanProp());
    mesh.position.set(x, 0, z);
    return { mesh, lahir: 0 };
  });
  const kepala = new Vector3();
  const kaki = new Vector3();
  const bubuk = { a: 0 };
  const jadwalBersin: number[] = [];
  let sudahBersin = 0;

  // The result is a shared vector that the next call overwrites, so callers take its numbers out
  // at once.
  const cariKaki = (i: number) => kaki.copy(tanaman[i].mesh.position).add(grup.position);

  function tumbuhkan(t: number) {
    // A hidden plant is a free place. After two joins all three stand, and a third join adds a
    // sneeze but no plant.
    const i = tanaman.findIndex(({ mesh }) => !mesh.visible);
    if (i < 0) return;
    tanaman[i].lahir = t;
    tanaman[i].mesh.visible = true;
    tanaman[i].mesh.scale.setScalar(takNol(0));
    const { x, z } = cariKaki(i);
    sembur.tanah(x, z, 8);
    alat.riak(x, z, 1.1, 0.7);
  }

  function goyangkan(j: KeadaanAktorKebun) {
    const { t } = j;
    for (const { mesh, lahir } of tanaman) {
      const umur = t - lahir;
      // With two gifts the full size is 1.3 * 1.22, about 1.59.
      const besar = takNol(muncul(umur, 0, 0.5) * tutup(j) * 1.3 * skalaJumlah(j.n));
      mesh.scale.set(besar, besar * (1 + 0.07 * Math.sin(9 * umur)), besar);
      const getar = 0.11 * Math.sin(17 * umur) * selama(umur, 0.4, 0.6, 1.3, 1.7);
      // The sneeze blows it back.
      mesh.rotation.set(-0.15 * selama(t, 1.15, 1.35, 1.8, 2.6), 0, getar + 0.12 * selama(t, 1.15, 1.4, 2.2, 2.8));
    }
  }

  function taburkan(n: number, tinggi: number) {
    const { x, y, z } = cariKaki(0).setY(tinggi);
    // Speed is 1.7 times the distance on each axis, so the powder heads for the nose wherever the
    // head is; the extra 0.4 gives it lift.
    alat.semprot('smoke', n, x, y, z, 1.7 * (kepala.x - x), 1.7 * (kepala.y - y) + 0.4, 1.7 * (kepala.z - z), PS.bubuk);
  }

  function bersin(kuat: number) {
    const { x, y, z } = kepala;
    alat.semprot('smoke', Math.max(4, alat.jml(10 * kuat)), x, y - 0.05, z - 0.3, 0, 0.4, -3, PS.bersin);
    alat.semprot('smoke', Math.max(2, alat.jml(4 * kuat)), x, y + 0.1, z - 0.3, 0, 0.8, -1.2, PS.bersin);
    sembur.kilau(x, y, z - 0.3, 8, INGUS, 2.6, 0.12);
    for (let i = 0; i < 4; i++) {
      alat.daun.emit(
        x + kurangLebih(0.5),
        1,
        z - 0.6,
        kurangLebih(1.5),
        antara(2, 4),
        antara(1.5, 3.5),
        0.16,
        1.4,
        HIJAU,
      );
    }
  }

  return buatAktorKebun(alat, 'cabai', grup, {
    mulai() {
      taruhDiJalur(grup, S);
      for (const { mesh } of tanaman) mesh.visible = false;
      tumbuhkan(0);
      // Setting the length to 0 empties the schedule in place, and the first sneeze is then
      // booked. The list is therefore not empty when a join takes its maximum.
      jadwalBersin.length = sudahBersin = bubuk.a = 0;
      jadwalBersin.push(BERSIN_PERTAMA);
    },
    gabung(_, { t }) {
      tumbuhkan(t);
      // Sneezes keep at least 0.55 s apart. A join at 1 s gives the later of 1.6 and 1.7, so 1.7;
      // a second one at that moment gives 2.25.
      if (jadwalBersin.length < BERSIN_MAKS) jadwalBersin.push(Math.max(t + 0.6, Math.max(...jadwalBersin) + 0.55));
    },
    update(dt, j) {
      taruhDiJalur(grup, S);
      posisiKepala(alat.ctx.zombi, kepala);
      goyangkan(j);
      if (j.t >= 0.5 && j.t < BERSIN_PERTAMA) taburkan(alat.laju(bubuk, 18, dt), 0.95 * skalaJumlah(j.n));
      // The loop catches up on sneezes that fell due in one long frame. The first has full
      // strength, the later ones 0.7.
      while (sudahBersin < jadwalBersin.length && j.t >= jadwalBersin[sudahBersin]) bersin(sudahBersin++ ? 0.7 : 1);
      // This narrow band is passed just as the plants begin to shrink, so the dust marks their
      // leaving.
      if (tutup(j) > 0.9 && tutup(j) < 1) {
        const { x, z } = cariKaki(0);
        sembur.debu(x, 0.1, z, 2, 0, WARNA_PARTIKEL_ZOMBI.tanah, 0.5);
      }
    },
  });
}

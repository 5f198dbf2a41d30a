// The small effects that all scenes draw on: sparkles, ripples, hearts and drops.
import {
  AdditiveBlending,
  type Group,
  MeshBasicMaterial,
  PlaneGeometry,
  Sprite,
  SpriteMaterial,
  type Vector3Like,
} from 'three';
import { buatTeksturKanvas } from '../../../../runtime/tiga-d/kit';
import type { SisiPacu } from '../../../../shared/pacu';
import { pasangMesh } from '../../../bersama/dunia/alat';
import { buatKolamTitik } from '../../../bersama/titik';
import { LEBAR_SUNGAI_PACU } from '../../tetapan';

const r = Math.random;
/** A random number within ±`lebar`/2. */
export const sebar = (lebar: number) => lebar * (r() - 0.5);

/**
 * The last stop should be clear: it also fills the corners of the square, which lie outside the
 * circle.
 */
const teksturBulat = (ukuran: number, ...henti: [bagian: number, warna: string][]) =>
  buatTeksturKanvas(ukuran, ukuran, (ctx) => {
    const jari = ukuran / 2;
    const gradien = ctx.createRadialGradient(jari, jari, 0, jari, jari, jari);
    for (const [bagian, warna] of henti) gradien.addColorStop(bagian, warna);
    Object.assign(ctx, { fillStyle: gradien }).fillRect(0, 0, ukuran, ukuran);
  });

/** A white dot that has the opacity `alfa` at a part of its radius. */
export const teksturTitik = (bagian: number, alfa: number) =>
  teksturBulat(64, [0, '#fff'], [bagian, `rgba(255,255,255,${alfa})`], [1, '#fff0']);

export function buatKilau(grup: Group, partikel: number) {
  const map = teksturBulat(64, [0, 'rgba(255,255,220,1)'], [0.35, 'rgba(255,214,90,.8)'], [1, 'rgba(255,180,40,0)']);
  const kolam = buatKolamTitik({
    banyak: Math.max(1, Math.round(700 * partikel)),
    gravitasi: 0,
    lantai: -50,
    bahan: { map, size: 0.45, blending: AdditiveBlending },
  });
  grup.add(kolam.points);
  return {
    step: kolam.step,
    // The scatter is wider along z than across, ±1.5 against ±0.6 metres for a `lebar` of 1, to
    // follow the length of a boat.
    tabur({ x, y, z }: Vector3Like, banyak: number, lebar = 1) {
      for (let i = 0; i < banyak; i++)
        kolam.lepas(
          x + sebar(1.2 * lebar),
          y + 0.6 * r(),
          z + sebar(3 * lebar),
          sebar(0.8),
          0.8 + 1.6 * r(),
          sebar(0.8),
          0.8 + 0.7 * r(),
        );
    },
  };
}

export function buatRiak(grup: Group) {
  const map = teksturBulat(256, [0.6, '#fff0'], [0.9, 'rgba(255,255,255,.75)'], [1, '#fff0']);
  const petak = new PlaneGeometry().rotateX(-Math.PI / 2);
  // Rings share a plane and a texture, but each has its own material, since opacity differs from
  // ring to ring. A `maju` of 1 or more marks a ring as free.
  const kolam = Array.from({ length: 10 }, () => {
    const bahan = new MeshBasicMaterial({ map, transparent: true, depthWrite: false, opacity: 0 });
    return { mesh: pasangMesh(grup, petak, bahan), bahan, maju: 1, lama: 1, ukuran: 1 };
  });
  return {
    mulai({ x, z }: Vector3Like, ukuran = 6, lama = 1.2) {
      let cincin = kolam[0];
      // Takes the ring that is furthest on. `maju` goes on growing after a ring has faded, so idle
      // rings come first; when all ten are running, the one nearest its end is cut short.
      for (const lain of kolam) if (lain.maju > cincin.maju) cincin = lain;
      // Scale, opacity and visibility are left to the next `step`; until then the ring shows its
      // old state at the new place.
      Object.assign(cincin, { maju: 0, lama, ukuran }).mesh.position.set(x, 0.06, z);
    },
    step(dt: number) {
      for (const cincin of kolam) {
        cincin.maju += dt / cincin.lama;
        cincin.mesh.visible = cincin.maju < 1;
        if (!cincin.mesh.visible) continue;
        // Halfway through, a ring with `ukuran` 6 is 1 + 6 * 0.5 = 4 metres wide and has an
        // opacity of 0.35.
        cincin.mesh.scale.setScalar(1 + cincin.ukuran * cincin.maju);
        cincin.bahan.opacity = 0.7 * (1 - cincin.maju);
      }
    },
  };
}

const WARNA_HATI = { kawan: 0xff8a2a, lawan: 0x4aa3ff };

/** Hearts that fly from the banks to a boat. */
export function buatHati(grup: Group, perahu: Record<SisiPacu, { x: number; tengah: number }>) {
  const map = buatTeksturKanvas(64, 64, (ctx) => {
    Object.assign(ctx, { fillStyle: '#fff', shadowColor: '#fff', shadowBlur: 10 }).fill(
      new Path2D('M32 52C4 34 10 12 23 14Q29 15 32 22Q35 15 41 14C54 12 60 34 32 52z'),
    );
  });
  const kolam = Array.from({ length: 36 }, () => {
    const sprite = new Sprite(
      new SpriteMaterial({
        map,
        blending: AdditiveBlending,
        depthWrite: false,
        fog: false,
        toneMapped: false,
        opacity: 0,
      }),
    );
    sprite.scale.setScalar(1.5);
    grup.add(sprite);
    return { sprite, q: 1, tepi: 0, geser: 0, tujuan: perahu.kawan };
  });
  let giliran = 0;

  return {
    kirim(tim: SisiPacu, n: number) {
      // Grows with the logarithm, so that a large gift doesn't use up the pool: 1 gives one heart,
      // 10 gives four, and 128 or more gives eight. A zero counts as 1.
      const banyak = Math.min(8, 1 + Math.floor(Math.log2(Math.max(1, n))));
      for (let k = 0; k < banyak; k++) {
        // Goes round the pool, so the heart sent longest ago is reused, even in mid-flight. A
        // negative `q` is a wait: each heart of a volley starts 0.08 * 1.4 = 0.11 seconds after
        // the one before it.
        const hati = kolam[giliran++ % kolam.length];
        Object.assign(hati, {
          q: -0.08 * k,
          tepi: (r() < 0.5 ? -1 : 1) * (LEBAR_SUNGAI_PACU + 3),
          geser: sebar(20),
          tujuan: perahu[tim],
        });
        hati.sprite.material.color.set(WARNA_HATI[tim]);
      }
    },
    step(dt: number) {
      for (const hati of kolam) {
        hati.q += dt / 1.4;
        const { sprite, q, tepi, geser, tujuan } = hati;
        sprite.visible = q >= 0 && q < 1;
        if (!sprite.visible) continue;
        // `tujuan` is the boat's own record, read anew each frame, so a heart follows a boat that
        // moves; change that record in place rather than replace it. The arc starts at height 2,
        // passes 7.25 halfway and ends at 2.5, while the offset along z shrinks to nothing.
        sprite.position.set(
          tepi + (tujuan.x - tepi) * q,
          2 + 5 * Math.sin(Math.PI * q) + 0.5 * q,
          tujuan.tengah + geser * (1 - q),
        );
        // Fades in over the first fifth of the flight and out over the last quarter.
        sprite.material.opacity = Math.min(1, 4 * (1 - q), 5 * q);
      }
    },
  };
}

/** Drops that are thrown so that they land on a target. */
export function buatSemburanPacu(banyak = 500) {
  const map = teksturBulat(32, [0, '#fff'], [0.4, 'rgba(230,245,255,.75)'], [1, 'rgba(230,245,255,0)']);
  const kolam = buatKolamTitik({
    banyak,
    gravitasi: 9.8,
    lantai: -0.3,
    bahan: { map, size: 0.32, opacity: 0.9, color: '#EEF8FF' },
  });
  return {
    p: kolam.points,
    langkah: kolam.step,
    // Picks the flight time first and solves for the speed that covers the way in it. The 4.9 is
    // half the pool's gravity of 9.8, so the two must change together. For a target at the same
    // height and T = 0.7 the upward speed is 4.9 * 0.7 = 3.43. The spread is added to the target,
    // not to the speed, so a long flight scatters no wider. `terbang` must be above zero.
    pancar(dari: Vector3Like, ke: Vector3Like, n: number, terbang = 0.7, lebar = 0.5) {
      for (let i = 0; i < n; i++) {
        const T = terbang * (0.85 + 0.3 * r());
        kolam.lepas(
          dari.x,
          dari.y,
          dari.z,
          (ke.x - dari.x + sebar(lebar)) / T,
          (ke.y - dari.y + 4.9 * T * T) / T,
          (ke.z - dari.z + sebar(lebar)) / T,
          T + 0.15,
        );
      }
    },
  };
}

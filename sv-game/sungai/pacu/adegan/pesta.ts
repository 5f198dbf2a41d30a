/*
 * Runs the confetti and fireworks from fixed pools, so a throw or burst creates no new meshes. A
 * counter walks round each pool and takes the next slot, even one still in use, and every live
 * piece is moved by `update` until its remaining seconds run out. Firework bursts wait in a queue
 * first. Nothing moves or fires unless the caller keeps calling `update` with the seconds passed.
 */
import {
  BufferAttribute,
  BufferGeometry,
  Color,
  DoubleSide,
  DynamicDrawUsage,
  InstancedMesh,
  MeshBasicMaterial,
  Object3D,
  PlaneGeometry,
  Points,
  PointsMaterial,
  Vector3,
  type Vector3Like,
} from 'three';
import { sebar, teksturTitik } from './aksi/percikan';

const r = Math.random;
const PUTIH = new Color('#fff');
const PARKIR = -500;

function buatKonfeti(scene: Object3D, partikel: number) {
  // At least one piece, so that the remainder by `length` stays a valid index when `partikel` is
  // 0.
  const length = Math.max(1, Math.round(700 * partikel));
  const mesh = new InstancedMesh(
    new PlaneGeometry(0.22, 0.14),
    new MeshBasicMaterial({ side: DoubleSide, toneMapped: false }),
    length,
  );
  mesh.instanceMatrix.setUsage(DynamicDrawUsage);
  // Creates the colour buffer before the first draw. `lempar` counts on it even when its loop runs
  // zero times.
  mesh.setColorAt(0, PUTIH);
  scene.add(Object.assign(mesh, { frustumCulled: false, count: 0 }));
  const keping = Array.from({ length }, () => ({
    letak: new Vector3(),
    laju: new Vector3(),
    sudut: new Vector3(),
    putar: new Vector3(),
    sisa: 0,
  }));
  const pose = new Object3D();
  const cat = new Color();
  let giliran = 0;

  function lempar({ x, y, z }: Vector3Like, warna: readonly string[], banyak = 220) {
    for (let k = 0; k < Math.round(banyak * partikel); k++) {
      // With 700 slots and 220 pieces a throw, the fourth throw fills slots 660 to 699 and then
      // takes over 0 to 179 from the first.
      const i = giliran++ % length;
      keping[i].letak.set(x + sebar(16), y + 3 * r(), z + sebar(8));
      keping[i].laju.set(sebar(3), -1 - 1.5 * r(), sebar(3));
      keping[i].sudut.set(6 * r(), 6 * r(), 6 * r());
      keping[i].putar.set(sebar(9), sebar(9), sebar(9));
      keping[i].sisa = 5 + 3 * r();
      mesh.setColorAt(i, cat.set(warna[k % warna.length]));
    }
    mesh.instanceColor!.needsUpdate = true;
    mesh.count = length;
  }

  function update(dt: number) {
    if (!mesh.count) return;
    let hidup = false;
    for (let i = 0; i < length; i++) {
      const satu = keping[i];
      const { letak, laju, sudut, putar } = satu;
      // Spent pieces are shrunk to nothing, because the mesh draws all its slots while any piece
      // lives.
      pose.scale.setScalar(satu.sisa > 0 ? 1 : 0);
      if (satu.sisa > 0) {
        hidup = true;
        satu.sisa -= dt;
        laju.x += 2 * dt * Math.sin(3 * satu.sisa + i);
        // Gravity pulls until the fall reaches 2.2 a second, as paper would drift.
        laju.y = Math.max(-2.2, laju.y - 1.5 * dt);
        pose.position.copy(letak.addScaledVector(laju, dt));
        pose.rotation.setFromVector3(sudut.addScaledVector(putar, dt));
      }
      pose.updateMatrix();
      mesh.setMatrixAt(i, pose.matrix);
    }
    mesh.instanceMatrix.needsUpdate = true;
    // Reached one pass after the last piece dies. That pass has given all slots zero scale, so the
    // next throw does not bring old pieces back.
    if (!hidup) mesh.count = 0;
  }

  return { lempar, update };
}

function buatBungaApi(scene: Object3D, partikel: number) {
  const length = Math.max(1, Math.round(2400 * partikel));
  const letak = new BufferAttribute(new Float32Array(3 * length).fill(PARKIR), 3).setUsage(DynamicDrawUsage);
  // The fourth component is alpha, which lets each spark fade on its own.
  const warna = new BufferAttribute(new Float32Array(4 * length), 4).setUsage(DynamicDrawUsage);
  // Painted, not added: light added to a daytime sky is white whatever its colour.
  const bahan = new PointsMaterial({
    map: teksturTitik(0.3, 0.7),
    size: 1.3,
    vertexColors: true,
    transparent: true,
    depthWrite: false,
    toneMapped: false,
    fog: false,
  });
  const points = new Points(new BufferGeometry().setAttribute('position', letak).setAttribute('color', warna), bahan);
  scene.add(Object.assign(points, { frustumCulled: false }));
  const bunga = Array.from({ length }, () => ({
    letak: new Vector3(),
    laju: new Vector3(),
    warna: new Color(),
    sisa: 0,
  }));
  let giliran = 0;

  function ledakkan(titik: Vector3, cat: string) {
    for (let k = Math.round(220 * partikel); k > 0; k--) {
      const satu = bunga[giliran++ % length];
      satu.letak.copy(titik);
      // Random directions at speeds of 9 to 12 make the burst a hollow ball that keeps a little
      // thickness.
      satu.laju.randomDirection().multiplyScalar(9 + 3 * r());
      satu.warna.set(cat).lerp(PUTIH, 0.3 * r() ** 3);
      satu.sisa = 1.6 + 0.6 * r();
    }
    points.visible = true;
  }

  function update(dt: number) {
    if (!points.visible) return;
    // Hidden unless a spark was alive when this step began. A spark that dies in this step still
    // counts, so its parked position is uploaded before the points are hidden.
    points.visible = false;
    for (let i = 0; i < length; i++) {
      const satu = bunga[i];
      if (satu.sisa <= 0) continue;
      satu.sisa -= dt;
      // Drag first, then gravity: a step of 1/60 s keeps about 97% of the speed.
      satu.laju.multiplyScalar(1 - 1.6 * dt).y -= 4 * dt;
      const { x, y, z } = satu.letak.addScaledVector(satu.laju, dt);
      letak.setXYZ(i, x, satu.sisa > 0 ? y : PARKIR, z);
      // Opaque until the last 0.8 s, then fading evenly: 0.4 s left gives an alpha of 0.5.
      warna.setXYZW(i, satu.warna.r, satu.warna.g, satu.warna.b, Math.min(1, satu.sisa / 0.8));
      points.visible = true;
    }
    letak.needsUpdate = warna.needsUpdate = true;
  }

  return { ledakkan, update };
}

/** Confetti and fireworks for the end of a race. */
export function buatPestaPacu(scene: Object3D, { partikel = 1 } = {}) {
  const konfeti = buatKonfeti(scene, partikel);
  const api = buatBungaApi(scene, partikel);
  const antre: { sisa: number; titik: Vector3; warna: string }[] = [];

  return {
    konfeti: konfeti.lempar,
    kembangApi({ x, y, z }: Vector3Like, warna: readonly string[], banyak = 3, selang = 0.45) {
      // Place and colour are settled now, only the burst waits: by default after 0, 0.45 and 0.9
      // s.
      for (let k = 0; k < banyak; k++)
        antre.push({
          sisa: k * selang,
          titik: new Vector3(x + sebar(18), y + 6 * r(), z + sebar(8)),
          warna: warna[k % warna.length],
        });
    },
    update(dt: number) {
      // Goes backwards because `splice` shifts the later entries. Bursts come before `api.update`,
      // so new sparks already move in this step.
      for (let i = antre.length - 1; i >= 0; i--) {
        const letusan = antre[i];
        letusan.sisa -= dt;
        if (letusan.sisa > 0) continue;
        antre.splice(i, 1);
        api.ledakkan(letusan.titik, letusan.warna);
      }
      konfeti.update(dt);
      api.update(dt);
    },
  };
}

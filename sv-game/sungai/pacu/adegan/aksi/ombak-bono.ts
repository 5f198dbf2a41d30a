/*
 * Draws a tidal wave as a surface that changes shape, with a flat foam sheet ahead of it and two
 * pools of drops. A caller hands new wave values to `bentuk`, which merges them into the shared
 * state `st`, reshapes the surface and shifts the sheet and the textures. `langkah` then reads
 * `st`, the surface's vertices and its column heights to throw new drops, and moves both pools on.
 * Call `bentuk` before `langkah` in a frame, or the drops leave from the crest of the frame
 * before.
 */
import {
  Color,
  DoubleSide,
  Group,
  MeshBasicMaterial,
  MeshStandardMaterial,
  PlaneGeometry,
  Vector2,
  Vector3,
} from 'three';
import { buatTeksturKanvas } from '../../../../runtime/tiga-d/kit';
import { buatAcakParkMiller } from '../../../../shared/acak';
import { PENDAR_AIR, petaJala } from '../../../bersama/dunia/air';
import { pasangMesh, sekali } from '../../../bersama/dunia/alat';
import { buatPetaNormalAir } from '../../../bersama/normal-air';
import { buatKolamTitik } from '../../../bersama/titik';
import { TINGGI_OMBAK_BONO } from '../../profil-bono';
import { sebar, teksturTitik } from './percikan';
import { type BentukBono, buatPermukaanBono, KISI, SKALA_MUKA } from './permukaan-bono';

const r = Math.random;
/**
 * Rows run from the back slope to the foot. Row 47 lies at profile point 22 * 47 / 71 = 14.6, the
 * front edge of the curling lip, and row 37 at point 11.5, the crest. Both hold for a KISI of 72.
 */
const BARIS_SEMBUR = 47;
const BARIS_KABUT = 37;

function lukisBusa(ctx: CanvasRenderingContext2D, sisi: number) {
  const acak = buatAcakParkMiller(7);
  const noda = ctx.createRadialGradient(0, 0, 0, 0, 0, 2);
  for (const [bagian, alfa] of [
    [0, 0.9],
    [0.5, 0.45],
    [1, 0],
  ])
    noda.addColorStop(bagian, `rgba(255,255,255,${alfa})`);
  ctx.fillStyle = noda;
  for (let i = 0; i < 420; i++) {
    const [x, y] = [acak() * sisi, acak() * sisi];
    const [jari, pipih] = i < 120 ? [2 + 10 * acak(), 0.28] : [2 + 4 * acak(), 0.7];
    // Nine copies, one tile apart each way, bring a blot that crosses an edge back in on the
    // opposite one, so the repeat shows no seam. The gradient scales with the transform, so one of
    // radius 2 serves all sizes.
    for (let salin = 0; salin < 9; salin++) {
      ctx.setTransform(jari, 0, 0, jari * pipih, x + sisi * ((salin % 3) - 1), y + sisi * (Math.floor(salin / 3) - 1));
      ctx.fillRect(-2, -2, 4, 4);
    }
  }
}

const teksturOmbakBono = sekali(() => {
  const air = buatPetaNormalAir(256);
  // The shader's foam and net lookups start from `vNormalMapUv`, so this repeat, and the offset
  // set in `bentuk`, steer them too. The foam texture's own repeat acts on the flat sheet alone.
  air.repeat.set(5, 3);
  return {
    air,
    busa: buatTeksturKanvas(256, 256, lukisBusa, { repeat: [12, 4.5] }),
    titik: teksturTitik(0.35, 0.55),
    kabut: teksturTitik(0.2, 0.55),
  };
});

// `vPendar` is glow and foam. Foam is matt and torn into flecks: blended evenly over dark water it would look like steel.
const BERBUSA = /* glsl */ `$&
float serpih = texture2D(petaBusa, vNormalMapUv * vec2(0.7, 1.3)).a;
float busa = smoothstep(0.2, 0.6, vPendar.y * (0.6 + 1.8 * serpih) + 0.28 * serpih);
float jala = texture2D(petaJala, vNormalMapUv * vec2(0.45, 0.6)).r;
diffuseColor.rgb = mix(diffuseColor.rgb, warnaBusa, max(busa, jala * jala * min(1.0, 0.14 + 1.2 * vPendar.y)));
roughnessFactor = mix(roughnessFactor, 1.0, busa);`;

function buatBahanOmbakBono() {
  const bahan = new MeshStandardMaterial({
    vertexColors: true,
    roughness: 0.5,
    side: DoubleSide,
    normalMap: teksturOmbakBono().air,
    normalScale: new Vector2(0.2, 0.2),
  });
  // `$&` puts the matched include back, so each snippet runs after its chunk. `busa` is declared
  // at the roughness chunk and read again at the emissive one, where full foam cuts the water's
  // glow to a fifth.
  bahan.onBeforeCompile = (shader) => {
    Object.assign(shader.uniforms, {
      petaBusa: { value: teksturOmbakBono().busa },
      petaJala: { value: petaJala() },
      warnaBusa: { value: new Color('#CADDE6') },
    });
    shader.vertexShader = `attribute vec2 pendar;\nvarying vec2 vPendar;\n${shader.vertexShader}`.replace(
      '#include <begin_vertex>',
      '$&\nvPendar = pendar;',
    );
    shader.fragmentShader =
      `uniform sampler2D petaBusa, petaJala;\nuniform vec3 warnaBusa;\nvarying vec2 vPendar;\n${shader.fragmentShader}`
        .replace('#include <roughnessmap_fragment>', BERBUSA)
        .replace(
          '#include <emissivemap_fragment>',
          `$&\ntotalEmissiveRadiance += diffuseColor.rgb * (${PENDAR_AIR} * (1.0 - 0.8 * busa) + vPendar.x);`,
        );
  };
  return bahan;
}

/** The tidal bore. `grup` moves with the wave; `partikel` stays at the world's origin. */
export function buatOmbakBonoPacu({ partikel: padat = 1 } = {}) {
  const tekstur = teksturOmbakBono();
  const permukaan = buatPermukaanBono();
  const st: BentukBono = { H: 0, gulung: 0, busa: 0, t: 0, x: 0, z: 0, xKiri: -99, xKanan: 99, belakang: 1 };
  const grup = new Group();
  // Culling is off because three works out a bounding sphere once, and the vertices move after
  // that; the wave would vanish while still in view.
  Object.assign(pasangMesh(grup, permukaan.geometri, buatBahanOmbakBono()), {
    receiveShadow: true,
    frustumCulled: false,
  });
  const buih = new MeshBasicMaterial({
    map: tekstur.busa,
    color: '#E9F0EA',
    transparent: true,
    depthWrite: false,
    opacity: 0,
  });
  const lembar = pasangMesh(grup, new PlaneGeometry(26, 10).rotateX(-Math.PI / 2), buih);
  lembar.renderOrder = 1;

  const color = '#F6FBFF';
  const sembur = buatKolamTitik({
    banyak: Math.max(200, Math.round(2200 * padat)),
    gravitasi: 9.8,
    lantai: -0.2,
    bahan: { color, map: tekstur.titik, size: 0.4, opacity: 0.85 },
  });
  const kabut = buatKolamTitik({
    banyak: Math.max(30, Math.round(170 * padat)),
    gravitasi: -0.15,
    lantai: -0.2,
    bahan: { color, map: tekstur.kabut, size: 2.6, opacity: 0.1 },
  });
  const partikel = new Group().add(sembur.points, kabut.points);
  const p = new Vector3();

  function bentuk(ubah: Partial<BentukBono>) {
    const { H, gulung, busa, t, x, z } = Object.assign(st, ubah);
    grup.position.set(x, -0.06, z);
    permukaan.bentuk(st);
    // The floor of 1.5 matches the one that scales the wave's face, so the sheet keeps its place
    // before a low wave. With H at 1.5 or less and no `busa` its centre is at -4.5; a `busa` of 1
    // moves it to -6.5 and stretches it from 10 to 18 metres.
    lembar.position.set(0, 0.1, -SKALA_MUKA * Math.max(H, 1.5) * 2.6 - 3.5 - 2 * busa);
    lembar.scale.z = 1 + 0.8 * busa;
    buih.opacity = Math.min(0.45, ((0.4 * H) / TINGGI_OMBAK_BONO) * Math.min(1, gulung + 0.3) + 0.35 * busa);
    tekstur.busa.offset.set(0.03 * t, -0.12 * t);
    tekstur.air.offset.set(0.02 * t, -0.09 * t);
  }

  /** Puts `p` on a row of a column, high ones rather than low ones; -1 when it found only flat water. */
  function pilihKolom(baris: number): number {
    let a = 0;
    // The bar is drawn anew between 0.35 and 0.85, so a full column passes at once and a half-high
    // one now and then. After six misses the last column stands, and is turned down only below
    // 0.2.
    for (let coba = 0; coba < 6; coba++) {
      a = Math.floor(r() * KISI);
      if (permukaan.tinggiKolom[a] > 0.35 + 0.5 * r()) break;
    }
    // Adding the position is enough to reach world coordinates while `grup` is neither turned nor
    // scaled.
    p.fromBufferAttribute(permukaan.letak, baris * KISI + a).add(grup.position).x += sebar(0.6);
    return permukaan.tinggiKolom[a] < 0.2 ? -1 : a;
  }

  function pancarkan(dt: number, c: number) {
    for (let n = Math.round(dt * (600 + 1300 * st.gulung + 800 * st.busa) * c * padat); n > 0; n--) {
      const a = pilihKolom(BARIS_SEMBUR);
      if (a >= 0)
        sembur.lepas(
          p.x,
          p.y,
          p.z,
          sebar(1.6),
          1.5 + 4.5 * c * r(),
          -2.5 - 5 * r() * (0.4 + permukaan.gulungKolom[a]),
          1.1 * (0.7 + 0.6 * r()),
        );
    }
    // Random rounding keeps the mean rate at any frame rate: 38 / 60 = 0.63 a frame gives one puff
    // in about 63 of 100 frames, where plain rounding down would give none.
    for (let n = Math.floor(dt * 38 * c * padat + r()); n > 0; n--) {
      if (pilihKolom(BARIS_KABUT) >= 0)
        kabut.lepas(p.x, p.y, p.z, sebar(0.8), 0.9 + 1.2 * r(), 2 * r() - 0.5, 2.1 * (0.7 + 0.6 * r()));
    }
  }

  function langkah(dt: number) {
    const c = st.H / TINGGI_OMBAK_BONO;
    if (c > 0.15) pancarkan(dt, c);
    // Both pools step even when the wave is too low to throw, so that drops in the air finish
    // their flight.
    sembur.step(dt);
    kabut.step(dt);
  }

  function buang() {
    grup.removeFromParent();
    partikel.removeFromParent();
  }

  return { grup, partikel, st, bentuk, langkah, buang };
}

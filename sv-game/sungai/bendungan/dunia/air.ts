import { Color, DoubleSide, Mesh, type Object3D, PlaneGeometry, type Texture, Vector3 } from 'three';
import { Water } from 'three/addons/objects/Water.js';
import { bahanStandar } from '../../../runtime/tiga-d/kit';
import type { PresetGambar } from '../../../runtime/tiga-d/penggambar';
import { PUNCAK_BENDUNGAN } from '../../../shared/bendungan';
import { pasangMesh } from '../../bersama/dunia/alat';
import { mukaBendungan } from '../tetapan';
import { buatLembarAir, salinPeta } from './bahan';

const RIAK = 3.2;
const WARNA = { badai: new Color('#1D4A63'), cerah: new Color('#2B6C8A') };
const KILAP = { badai: new Color('#9FB0C0'), cerah: new Color('#fff') };

interface OpsiPermukaan {
  ukuran: readonly [lebar: number, panjang: number];
  warna: string | Color;
  /** Side of the reflection in pixels; 0 makes plain water. */
  cermin: number;
  normal: Texture;
}

export const sisiCermin = ({ px }: PresetGambar, besar: number): number =>
  px[1] < 1920 ? 0 : px[1] < 2560 ? 512 : besar;

/** A water surface. `alirkan` takes the clock of the reflecting kind and the map's shift of the plain one. */
export function buatPermukaan({ ukuran: [lebar, panjang], warna, cermin, normal }: OpsiPermukaan) {
  const geometri = new PlaneGeometry(lebar, panjang);
  if (cermin > 0) {
    const mesh = new Water(geometri, {
      ...{ textureWidth: cermin, textureHeight: cermin, waterNormals: normal, waterColor: warna },
      ...{ sunDirection: new Vector3(0.4, 0.6, -0.7).normalize(), sunColor: '#fff', distortionScale: RIAK, fog: true },
    });
    const { uniforms } = mesh.material;
    mesh.rotation.x = -Math.PI / 2;
    uniforms.size.value = 4;
    // The stock shader adds the sun as grey and, seen this flat, mirrors nearly all: the lake would pass for more forest.
    mesh.material.fragmentShader = mesh.material.fragmentShader
      .replace('diffuseLight * 0.3', 'waterColor * (1.8 + 3.0 * diffuseLight)')
      .replace('0.02 + 0.98 *', '0.02 + 0.55 *');
    return {
      mesh,
      warna: uniforms.waterColor.value as Color,
      kilap: uniforms.sunColor.value as Color,
      alirkan(jam: number, _u: number, _v: number, riak = RIAK) {
        uniforms.time.value = jam;
        uniforms.distortionScale.value = riak;
      },
    };
  }
  const normalMap = salinPeta(normal, lebar / 20, panjang / 20);
  const bahan = bahanStandar(warna, { roughness: 0.18, metalness: 0.2, normalMap });
  bahan.normalScale.setScalar(0.6);
  // Seen this flat, water mirrors only the grey sky; its own colour has to shine through.
  Object.assign(bahan, { emissive: bahan.color, emissiveIntensity: 0.9, metalness: 0.55 });
  const mesh = new Mesh(geometri, bahan);
  mesh.rotation.x = -Math.PI / 2;
  return {
    mesh,
    warna: bahan.color,
    kilap: null,
    alirkan: (_jam: number, u: number, v: number) => void normalMap.offset.set(u, v),
  };
}

function buatLimpasan(alphaMap: Texture) {
  const geometri = buatLembarAir([31, 30, 40], '#3A7088', (titik, d) => {
    const lengkung = Math.sin(Math.PI * d);
    titik.y = 10.45 - 10.3 * d - 0.2 * lengkung;
    titik.z = mukaBendungan(titik.y) + 0.25 + 0.35 * lengkung;
    return Math.max((1 - d) ** 8, d ** 5, (0.25 * (Math.sin(3.1 * titik.x + 17 * d) + 1)) / 2);
  });
  const setelan = {
    emissive: '#4A8DB5',
    vertexColors: true,
    roughness: 0.2,
    alphaMap,
    transparent: true,
    depthWrite: false,
    side: DoubleSide,
  };
  return Object.assign(new Mesh(geometri, bahanStandar('#fff', { ...setelan, forceSinglePass: true })), {
    renderOrder: 2,
  });
}

/** The bulge, one metre high, in which water above the crest bends down to it. */
function buatPunuk(normalMap: Texture) {
  const geometri = buatLembarAir([60, 90, 12], '#2B6C8A', (titik, d) => {
    titik.y = Math.cos((d * Math.PI) / 2);
    titik.z = -0.5 + 1.45 * Math.sin((d * Math.PI) / 2);
    return d ** 5 * (0.75 + 0.25 * Math.sin(4.3 * titik.x)) + 0.1 * d * (1 + Math.sin(2.9 * titik.x));
  });
  return new Mesh(
    geometri,
    bahanStandar('#fff', { vertexColors: true, roughness: 0.2, normalMap, emissive: '#123A52' }),
  );
}

/** The reservoir, and what spills of it over the crest. */
export function buatWadukAir(induk: Object3D, q: PresetGambar, normal: Texture, alur: Texture) {
  const muka = buatPermukaan({ ukuran: [600, 600], warna: WARNA.badai, cermin: sisiCermin(q, 1024), normal });
  muka.mesh.position.set(0, 5, -300.5);
  const limpasan = buatLimpasan(alur);
  const arus = salinPeta(normal, 12, 0.3);
  const punuk = buatPunuk(arus);
  punuk.position.y = PUNCAK_BENDUNGAN;
  induk.add(muka.mesh, limpasan, punuk);
  // Seen between the logs and through the breach, where the surface alone would show nothing beneath it.
  const badan = pasangMesh(induk, new PlaneGeometry(60, 1).translate(0, 0.5, 0), bahanStandar('#1D4A63'), [0, 0, -0.5]);
  let luap = 0;

  return {
    update(dt: number, jam: number, air: number, jebol: boolean) {
      const lebih = air - PUNCAK_BENDUNGAN;
      luap += ((lebih > 0 ? Math.min(1, lebih / 1.5 + 0.25) : 0) - luap) * Math.min(1, 3 * dt);
      muka.mesh.position.y = badan.scale.y = air;
      muka.alirkan(jam, 0.01 * jam, 0.013 * jam, RIAK + 4 * luap);
      limpasan.visible = luap > 0.01 && !jebol;
      limpasan.material.opacity = Math.min(0.9, luap);
      alur.offset.y = (1.1 * jam) % 1;
      arus.offset.y = (0.5 * jam) % 1;
      punuk.visible = lebih > 0.01;
      punuk.scale.y = Math.max(0.01, lebih);
    },
    warnai(cerah: number) {
      muka.warna.lerpColors(WARNA.badai, WARNA.cerah, cerah);
      muka.kilap?.lerpColors(KILAP.badai, KILAP.cerah, cerah);
    },
  };
}

/*
 * Builds the pieces of the 3D sky: a gradient dome, sun, stars, a planet, clouds and birds. Each
 * builder only creates and returns its objects; adding them to a scene and moving them is up to
 * the caller. Nothing here writes depth, so layering rests on renderOrder: the dome at -10, then
 * sun, stars and planet at -9, with clouds and birds left at the default. Layouts come from seeded
 * number sources, so the order of the draws is part of the result.
 */
import {
  BackSide,
  BufferGeometry,
  Color,
  Float32BufferAttribute,
  Mesh,
  Points,
  PointsMaterial,
  ShaderMaterial,
  SphereGeometry,
  Sprite,
  SpriteMaterial,
  type SpriteMaterialParameters,
} from 'three';
import { buatAcak, buatTeksturKanvas } from '../../../runtime/tiga-d/kit';

/**
 * Both colours are the very objects held by the shader's uniforms. Change them in place to
 * recolour the sky; a new Color put here would not reach the shader.
 */
export interface KubahLangit3d extends Mesh<SphereGeometry, ShaderMaterial> {
  readonly atas: Color;
  readonly bawah: Color;
}

/** The sky around the camera: mostly the lower colour at the horizon, the upper one from 32° on. */
export function buatKubahLangit3d(warnaAtas: number, warnaBawah: number): KubahLangit3d {
  const atas = new Color(warnaAtas);
  const bawah = new Color(warnaBawah);
  // The blend follows the height of the view direction: at the horizon t is 0.15, which gives
  // about 22% of the upper colour, and it reaches 1 at a height of 0.53, or 32°.
  const bahan = new ShaderMaterial({
    uniforms: { atas: { value: atas }, bawah: { value: bawah } },
    side: BackSide,
    depthWrite: false,
    vertexShader: /* glsl */ `
varying vec3 vArah;
void main() {
  vArah = position;
  gl_Position = projectionMatrix * modelViewMatrix * vec4(position, 1.0);
}`,
    fragmentShader: /* glsl */ `
uniform vec3 atas;
uniform vec3 bawah;
varying vec3 vArah;
void main() {
  float t = clamp(1.6 * normalize(vArah).y + 0.15, 0.0, 1.0);
  gl_FragColor = vec4(mix(bawah, atas, pow(t, 0.8)), 1.0);
  #include <tonemapping_fragment>
  #include <colorspace_fragment>
}`,
  });
  const kubah = new Mesh(new SphereGeometry(620, 32, 16), bahan);
  // Must come before the stars: they write no depth, so a dome drawn after them would paint over
  // them.
  kubah.renderOrder = -10;
  return Object.assign(kubah, { atas, bawah });
}

/** Sprites of the sky hide nothing and do not fade in the fog. */
const bahanLangit = (setelan: SpriteMaterialParameters) =>
  new SpriteMaterial({ fog: false, depthWrite: false, transparent: true, ...setelan });

export function buatMatahari3d(warna: number): Sprite {
  const map = buatTeksturKanvas(128, 128, (ctx) => {
    const sinar = ctx.createRadialGradient(64, 64, 0, 64, 64, 64);
    sinar.addColorStop(0, 'rgba(255,255,255,1)');
    sinar.addColorStop(0.32, 'rgba(255,250,230,1)');
    sinar.addColorStop(0.42, 'rgba(255,240,200,0.45)');
    // The glow fades out softly: on a dark sky its edge would show.
    sinar.addColorStop(0.56, 'rgba(255,240,200,0.14)');
    sinar.addColorStop(0.7, 'rgba(255,240,200,0.03)');
    // Clear well before the edge. The corners lie beyond the last stop and take its colour, so any
    // alpha there would show the square.
    sinar.addColorStop(0.78, 'rgba(255,240,200,0)');
    sinar.addColorStop(1, 'rgba(255,240,200,0)');
    ctx.fillStyle = sinar;
    ctx.fillRect(0, 0, 128, 128);
  });
  const matahari = new Sprite(bahanLangit({ map, color: warna }));
  matahari.scale.setScalar(95);
  matahari.renderOrder = -9;
  return matahari;
}

export function buatBintang3d(): Points {
  const r = buatAcak(9);
  const titik: number[] = [];
  for (let i = 0; i < 900; i++) {
    const a = 2 * Math.PI * r();
    // Elevation in radians, 0.05 to 1.35 (about 3° to 77°), so no star falls below the horizon.
    const e = 0.05 + 1.3 * r();
    // Radius 560 keeps the stars inside the dome of 620.
    titik.push(560 * Math.cos(a) * Math.cos(e), 560 * Math.sin(e), 560 * Math.sin(a) * Math.cos(e));
  }
  const geometri = new BufferGeometry().setAttribute('position', new Float32BufferAttribute(titik, 3));
  const bintang = new Points(
    geometri,
    new PointsMaterial({ size: 2.2, sizeAttenuation: false, fog: false, depthWrite: false }),
  );
  bintang.renderOrder = -9;
  return bintang;
}

export function buatBumi3d(): Sprite {
  const sisi = 128;
  const map = buatTeksturKanvas(sisi, sisi, (ctx) => {
    const r = buatAcak(21);
    // Each pair is a base and a spread, not a minimum and maximum: [8, 14] gives a radius of 8 to
    // 22.
    const noda = (dari: number, rentang: number, rx: readonly [number, number], ry: readonly [number, number]) => {
      ctx.beginPath();
      ctx.ellipse(
        sisi * (dari + rentang * r()),
        sisi * (dari + rentang * r()),
        rx[0] + rx[1] * r(),
        ry[0] + ry[1] * r(),
        3 * r(),
        0,
        2 * Math.PI,
      );
      ctx.fill();
    };
    const laut = ctx.createRadialGradient(0.42 * sisi, 0.4 * sisi, 4, 64, 64, 62);
    laut.addColorStop(0, '#9fd8ff');
    laut.addColorStop(0.55, '#2f7fd6');
    laut.addColorStop(0.95, '#123f7a');
    laut.addColorStop(1, 'rgba(18,63,122,0)');
    ctx.fillStyle = laut;
    ctx.beginPath();
    ctx.arc(64, 64, 62, 0, 2 * Math.PI);
    ctx.fill();
    ctx.fillStyle = 'rgba(90,170,90,0.9)';
    // Land stays on the disc: a centre is at most 36 px off the middle, plus a radius of 22,
    // against 62.
    for (let i = 0; i < 6; i++) noda(0.3, 0.4, [8, 14], [6, 10]);
    ctx.fillStyle = 'rgba(255,255,255,0.55)';
    for (let i = 0; i < 8; i++) noda(0.25, 0.5, [10, 12], [3, 4]);
  });
  const bumi = new Sprite(bahanLangit({ map }));
  bumi.scale.setScalar(70);
  bumi.renderOrder = -9;
  return bumi;
}

/** A sprite that drifts through the sky; it comes back on the other side of the camera. */
export interface BendaTerbang {
  sprite: Sprite;
  ox: number;
  oy: number;
  z: number;
  /** m/s */
  v: number;
}

export interface Burung extends BendaTerbang {
  ph: number;
  /**
   * Only recorded here: the sprite itself keeps scale 1 until the caller applies it.
   */
  ukuran: number;
}

function teksturBurung() {
  return buatTeksturKanvas(64, 32, (ctx) => {
    ctx.strokeStyle = '#1d2530';
    ctx.lineWidth = 3;
    ctx.lineCap = 'round';
    ctx.beginPath();
    ctx.moveTo(4, 10);
    ctx.quadraticCurveTo(16, 2, 32, 20);
    ctx.quadraticCurveTo(48, 2, 60, 10);
    ctx.stroke();
  });
}

/** A heap of round puffs on a level base: white where the sun reaches, bluish below. */
function teksturGumpalan() {
  return buatTeksturKanvas(512, 224, (ctx) => {
    const puf = [
      [86, 158, 46],
      [146, 122, 62],
      [226, 92, 78],
      [312, 104, 70],
      [382, 132, 56],
      [436, 164, 38],
    ];
    const isi = (geser: number, kecil: number) => {
      ctx.beginPath();
      for (const [x, y, jari] of puf) {
        // Starts a new subpath, or a line would join each puff to the one before.
        ctx.moveTo(x - geser + jari, y - geser);
        ctx.arc(x - geser, y - geser, jari - kecil, 0, 2 * Math.PI);
      }
      ctx.fill();
    };
    ctx.fillStyle = '#c4dcf6';
    ctx.beginPath();
    ctx.roundRect(48, 140, 420, 62, 31);
    ctx.fill();
    isi(0, 0);
    // Paints only where the heap already is, so the blurred light cannot spill past its outline.
    ctx.globalCompositeOperation = 'source-atop';
    // The light has a soft edge: it is the shadow of a heap beside the canvas, as Safari has no canvas filters.
    ctx.save();
    ctx.translate(-1000, 0);
    // Shadow offsets ignore the transform, so this exactly undoes the shift of -1000.
    ctx.shadowOffsetX = 1000;
    ctx.shadowBlur = 10;
    ctx.shadowColor = '#ffffff';
    // Moved up and left and shrunk: the puff of radius 78 gets a light of 73, which leaves a
    // bluish rim at the lower right.
    isi(9, 5);
    ctx.restore();
    ctx.globalCompositeOperation = 'destination-out';
    // Cuts the base level: the first puff reaches down to 204, past the slab's end at 202.
    ctx.fillRect(0, 202, 512, 22);
  });
}

/** Nine clouds and five birds; each kind shares one material. */
export function buatIsiLangit(benih: number) {
  const r = buatAcak(benih);
  const bahanAwan = bahanLangit({ map: teksturGumpalan(), opacity: 0.95 });
  const awan: BendaTerbang[] = Array.from({ length: 9 }, (_, i) => {
    const sprite = new Sprite(bahanAwan);
    const lebar = 42 + 40 * r();
    // 0.44 is close to the canvas ratio of 224 to 512, so the puffs stay round.
    sprite.scale.set(lebar, 0.44 * lebar, 1);
    // Slots of 100 m with up to 60 m of jitter keep neighbouring starting points at least 40 m
    // apart.
    return { sprite, ox: (900 * i) / 9 + 60 * r(), oy: 34 + 50 * r(), z: -540 - 40 * r(), v: 1 + 2 * r() };
  });
  const bahanBurung = bahanLangit({ map: teksturBurung(), opacity: 0.85 });
  const burung: Burung[] = Array.from({ length: 5 }, (_, i) => ({
    sprite: new Sprite(bahanBurung),
    ox: 700 * r(),
    oy: 16 + 22 * r() + 4 * (i % 2),
    z: -230 - 60 * r(),
    v: 6 + 5 * r(),
    ph: 6 * r(),
    ukuran: 7 + 3 * r(),
  }));
  return { awan, bahanAwan, burung, bahanBurung };
}

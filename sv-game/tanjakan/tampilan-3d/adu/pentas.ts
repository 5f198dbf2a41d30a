/*
 * Builds the sprites, crack plane, sign and lamps of the duel once and adds them to the scene
 * unlit. The drawing code then changes their place, size, opacity and intensity in each frame, and
 * `padamkan` puts all of them out again without removing anything.
 */
import {
  AdditiveBlending,
  Mesh,
  MeshBasicMaterial,
  NormalBlending,
  PlaneGeometry,
  PointLight,
  type Scene,
  Sprite,
  SpriteMaterial,
  type Texture,
} from 'three';
import { buatLabelTeks3d } from '../benda/label';
import { teksturGaris, teksturInti, teksturLembut, teksturPanas, teksturRetak, teksturSinar } from './tekstur';

/**
 * Sprites of this order are drawn late and skip the depth test, so that the car and the road can't
 * cover them.
 */
const URUT_ATAS = 28;

/**
 * Each sprite has a material of its own, as opacity and rotation are set there and must not spill
 * over to another. Textures may be shared.
 */
function buatSprite(map: Texture, urut = 0): Sprite {
  const bahan = new SpriteMaterial({
    map,
    transparent: true,
    opacity: 0,
    depthWrite: false,
    depthTest: urut !== URUT_ATAS,
    fog: false,
    blending: AdditiveBlending,
  });
  const sprite = new Sprite(bahan);
  sprite.renderOrder = urut;
  sprite.visible = false;
  return sprite;
}

/** Everything that a duel lights up, dark until it begins. */
export function buatPentasAdu(scene: Scene) {
  const panas = buatSprite(teksturPanas(), 4);
  // Heat colours what lies behind it; added to a bright sky it would only turn white.
  panas.material.blending = NormalBlending;
  const inti = buatSprite(teksturInti(), 6);
  const sinarA = buatSprite(teksturSinar(26, 0.035, 0.3), 5);
  const sinarB = buatSprite(teksturSinar(40, 0.02, 1.1), 5);
  // One white glow for both teams; the colour of each material tints it.
  const lembut = teksturLembut();
  const pendarMaju = buatSprite(lembut);
  pendarMaju.material.color.setRGB(0.25, 1.4, 0.6);
  const pendarMundur = buatSprite(lembut);
  pendarMundur.material.color.setRGB(1.5, 0.35, 0.25);
  const garis = buatSprite(teksturGaris(), URUT_ATAS);
  const bintang = buatSprite(teksturSinar(4, 0.05, 0), URUT_ATAS);

  // A mesh, as a sprite always turns to the camera and could not lie along the slope of the road.
  const retak = new Mesh(
    new PlaneGeometry(16, 4),
    new MeshBasicMaterial({
      map: teksturRetak(),
      transparent: true,
      opacity: 0,
      depthWrite: false,
      fog: false,
      blending: AdditiveBlending,
    }),
  );
  retak.renderOrder = 4;
  retak.visible = false;
  const papan = buatLabelTeks3d(0.8);
  papan.visible = false;

  // They stay lit at 0: a change in the number of lights would recompile every material.
  const lampu = (warna: number, jauh: number) => new PointLight(warna, 0, jauh, 1.6);
  const lampuTengah = lampu(0xffb060, 26);
  const lampuMaju = lampu(0x4dff8a, 18);
  const lampuMundur = lampu(0xff5a40, 18);

  // `padamkan` goes through these two lists, so a new part has to be entered here to be added and
  // put out.
  const gambar = [panas, inti, sinarA, sinarB, pendarMaju, pendarMundur, garis, bintang, retak, papan];
  const semuaLampu = [lampuTengah, lampuMaju, lampuMundur];
  scene.add(...gambar, ...semuaLampu);

  return {
    panas,
    inti,
    sinarA,
    sinarB,
    pendarMaju,
    pendarMundur,
    garis,
    bintang,
    retak,
    papan,
    lampuTengah,
    lampuMaju,
    lampuMundur,
    // Uses no `this`, so it can be handed on as a bare function. Lamps are dimmed to 0 and stay
    // visible.
    padamkan() {
      for (const satu of gambar) satu.visible = false;
      for (const satu of semuaLampu) satu.intensity = 0;
    },
  };
}

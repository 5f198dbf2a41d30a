/*
 * Puts up a sky dome, a ring of hills, clouds and the sun, and returns one function that moves
 * them every frame. Sky, hills and clouds follow the camera, so they never come nearer, while the
 * sun follows the zombie to keep the shadows where the action is. The order of drawing runs from
 * the dome to the hills.
 */
import {
  BackSide,
  type Camera,
  ClampToEdgeWrapping,
  Color,
  CylinderGeometry,
  DirectionalLight,
  HemisphereLight,
  MeshBasicMaterial,
  type Object3D,
  ShaderMaterial,
  SphereGeometry,
  Sprite,
  SpriteMaterial,
  type Vector3,
} from 'three';
import { warnaiPantulan } from '../../runtime/tiga-d/pantulan';
import { deret, pasangMesh } from '../kit';
import { diulang, teksturAwanZombi, teksturPanorama } from './tekstur';
import { TEMA_SAWAH } from './tetapan';

const VERTEKS = /* glsl */ `
varying vec3 vArah;
void main() {
  vArah = position;
  gl_Position = projectionMatrix * modelViewMatrix * vec4(position, 1.0);
}`;

/**
 * The height of the view direction picks the colour: at or below the horizon it is uBawah, and
 * from a height of about 0.45 upwards, where 2.2 times it reaches 1, it is uAtas. The two includes
 * apply the renderer's tone mapping and colour space, which a ShaderMaterial does not get by
 * itself.
 */
const FRAGMEN = /* glsl */ `
uniform vec3 uAtas;
uniform vec3 uBawah;
varying vec3 vArah;
void main() {
  gl_FragColor = vec4(mix(uBawah, uAtas, pow(clamp(2.2 * normalize(vArah).y, 0.0, 1.0), 0.7)), 1.0);
  #include <tonemapping_fragment>
  #include <colorspace_fragment>
}`;

function pasangKubah(scene: Object3D) {
  const bahan = new ShaderMaterial({
    uniforms: {
      uAtas: { value: new Color(TEMA_SAWAH.langitAtas) },
      uBawah: { value: new Color(TEMA_SAWAH.langitBawah) },
    },
    vertexShader: VERTEKS,
    fragmentShader: FRAGMEN,
    side: BackSide,
    depthWrite: false,
  });
  const kubah = pasangMesh(scene, new SphereGeometry(1600, 24, 12), bahan);
  // It leaves no depth behind, so what is drawn later can cover it at any distance.
  kubah.renderOrder = -2;
  return kubah;
}

function pasangCakrawala(scene: Object3D) {
  const map = diulang(teksturPanorama(), 3, 1);
  const bahan = new MeshBasicMaterial({ map, side: BackSide, transparent: true, depthWrite: false, fog: false });
  // Repeated upwards too, the hills' foot would show as a line in the sky.
  map.wrapT = ClampToEdgeWrapping;
  // An open tube 220 high; centred at height 70 it reaches from -40 to 180, which hides its lower
  // rim below the ground.
  const cakrawala = pasangMesh(scene, new CylinderGeometry(1100, 1100, 220, 64, 1, true), bahan);
  cakrawala.renderOrder = -1;
  return cakrawala;
}

function pasangAwan(scene: Object3D) {
  const bahan = new SpriteMaterial({ map: teksturAwanZombi(), depthWrite: false, fog: false });
  return deret(7, (i) => {
    const gambar = new Sprite(bahan);
    const lebar = 120 + 60 * (i % 3);
    gambar.scale.set(lebar, lebar / 2, 1);
    scene.add(gambar);
    // Offsets from the camera, not places in the world.
    return { gambar, dx: -420 + 140 * i + 40 * (i % 2), y: 150 + 45 * (i % 3), dz: -900 - 120 * (i % 4) };
  });
}

function pasangMatahari(scene: Object3D, sisiBayangan: number) {
  const matahari = new DirectionalLight(TEMA_SAWAH.matahari, 2.3);
  const { shadow } = matahari;
  matahari.castShadow = true;
  shadow.mapSize.set(sisiBayangan, sisiBayangan);
  // The shadow map covers just this box, 44 by 52 m; a larger one would spread the same texels
  // thinner.
  Object.assign(shadow.camera, { left: -22, right: 22, top: 26, bottom: -26, near: 1, far: 90 });
  shadow.bias = -0.0004;
  shadow.normalBias = 0.03;
  // The target has to be in the scene too, or its world matrix would not follow when it is moved.
  scene.add(matahari, matahari.target, new HemisphereLight('#d8eeff', '#6f9440', 1.15));
  return matahari;
}

/** Sky, hills and light. Gives the function that takes them along with the camera and the zombie. */
export function buatLangit(scene: Object3D, sisiBayangan: number): (t: number, camera: Camera, zombi: Vector3) => void {
  const kubah = pasangKubah(scene);
  const cakrawala = pasangCakrawala(scene);
  const awan = pasangAwan(scene);
  const matahari = pasangMatahari(scene, sisiBayangan);
  warnaiPantulan({ langit: [TEMA_SAWAH.langitAtas, TEMA_SAWAH.langitBawah], tanah: TEMA_SAWAH.jalan });

  return (t, { position: mata }, zombi) => {
    kubah.position.copy(mata);
    cakrawala.position.set(mata.x, 70, mata.z);
    for (const { gambar, dx, y, dz } of awan) {
      gambar.position.set(mata.x + dx + 20 * Math.sin(0.01 * t + dx), y, mata.z + dz);
    }
    // Sun and target shift together, so the light keeps its direction. They stay about 30 m apart,
    // well within the shadow camera's range of 1 to 90.
    matahari.target.position.set(zombi.x, 0, zombi.z - 6);
    matahari.position.set(zombi.x - 9, 20, zombi.z + 14);
  };
}

import {
  BackSide,
  type BufferGeometry,
  Color,
  CubicBezierCurve3,
  DoubleSide,
  Mesh,
  PlaneGeometry,
  ShaderMaterial,
  SphereGeometry,
  type Vector3,
} from 'three';
import type { Kualitas } from '../../../../runtime/jembatan/jembatan-aktif';
import { nilaiKualitas } from '../../../kit';
import { WARNA } from '../model';

// The two effects of grandmother's call that have shaders of their own.

const KE_LAYAR = /* glsl */ `
  #include <tonemapping_fragment>
  #include <colorspace_fragment>`;

/** A vertex holds only its part along the ribbon (x) and round it (y), both from 0 to 1. */
const TITIK_PITA = /* glsl */ `
uniform vec3 uP0, uP1, uP2, uP3;
uniform float uPanjang, uTebal, uWaktu;
varying float vS;
varying vec3 vNormal, vKeKamera;
void main() {
  float s = position.x * uPanjang, r = 1.0 - s, sudut = position.y * 6.2831853;
  vec3 tengah = r * r * r * uP0 + 3.0 * r * r * s * uP1 + 3.0 * r * s * s * uP2 + s * s * s * uP3;
  vec3 arah = normalize(3.0 * r * r * (uP1 - uP0) + 6.0 * r * s * (uP2 - uP1) + 3.0 * s * s * (uP3 - uP2) + 1e-5);
  vec3 sisiA = normalize(cross(arah, abs(arah.y) < 0.92 ? vec3(0.0, 1.0, 0.0) : vec3(1.0, 0.0, 0.0)));
  vec3 sisiB = cross(arah, sisiA);
  float jari = uTebal * (0.45 + 0.55 * smoothstep(0.0, 0.1, s)) * (0.2 + 0.8 * smoothstep(0.0, 0.05, uPanjang - s))
    * (1.0 + 0.18 * sin(46.0 * s - 7.0 * uWaktu));
  tengah += sisiA * 0.9 * uTebal * sin(14.0 * s - 2.4 * uWaktu) * (1.0 - smoothstep(0.82, 1.0, s));
  vNormal = sisiA * cos(sudut) + sisiB * sin(sudut);
  vec4 dunia = modelMatrix * vec4(tengah + vNormal * jari, 1.0);
  vS = s;
  vKeKamera = cameraPosition - dunia.xyz;
  gl_Position = projectionMatrix * viewMatrix * dunia;
}`;

const WARNA_PITA = /* glsl */ `
uniform vec3 uA, uB;
uniform float uAlfa, uWaktu;
varying float vS;
varying vec3 vNormal, vKeKamera;
void main() {
  vec3 warna = mix(uA, uB, smoothstep(0.05, 0.95, vS)) * (1.05 + 0.5 * (0.5 + 0.5 * sin(90.0 * vS - 9.0 * uWaktu)));
  // It thins out round a camera that flies through it.
  float alfa = uAlfa * smoothstep(0.5, 4.5, length(vKeKamera));
  gl_FragColor = vec4(warna, alfa * (0.3 + 0.7 * abs(dot(normalize(vNormal), normalize(vKeKamera)))));
  ${KE_LAYAR}
}`;

const TITIK_LANGIT = /* glsl */ `
varying vec3 vArah;
void main() {
  vArah = position;
  gl_Position = projectionMatrix * modelViewMatrix * vec4(position, 1.0);
}`;

const WARNA_LANGIT = /* glsl */ `
uniform vec3 uBawah, uAtas;
uniform float uKuat;
varying vec3 vArah;
void main() {
  float h = normalize(vArah).y;
  float alfa = uKuat * (0.55 + 0.45 * (1.0 - smoothstep(0.0, 0.7, abs(h))));
  gl_FragColor = vec4(mix(uBawah, uAtas, smoothstep(0.0, 0.5, h)), alfa);
  ${KE_LAYAR}
}`;

function buatSelubung(geometri: BufferGeometry, bahan: ShaderMaterial) {
  bahan.transparent = true;
  bahan.depthWrite = false;
  const mesh = new Mesh(geometri, bahan);
  mesh.frustumCulled = false;
  return {
    mesh,
    buang() {
      geometri.dispose();
      bahan.dispose();
    },
  };
}

/** A wriggling tube along `kurva`. Its shader shapes it, so moving the curve's points costs nothing. */
export function buatPitaAroma(kualitas: Kualitas) {
  const kurva = new CubicBezierCurve3();
  const uniforms = {
    uP0: { value: kurva.v0 },
    uP1: { value: kurva.v1 },
    uP2: { value: kurva.v2 },
    uP3: { value: kurva.v3 },
    /** The part of the curve that is drawn. */
    uPanjang: { value: 0 },
    uTebal: { value: 0.6 },
    uWaktu: { value: 0 },
    uAlfa: { value: 0 },
    uA: { value: new Color(WARNA.utama) },
    uB: { value: new Color(WARNA.merahMuda) },
  };
  const kisi = new PlaneGeometry(1, 1, nilaiKualitas(kualitas, [56, 90, 120]), 10).translate(0.5, 0.5, 0);
  const bahan = new ShaderMaterial({
    uniforms,
    vertexShader: TITIK_PITA,
    fragmentShader: WARNA_PITA,
    side: DoubleSide,
  });
  const selubung = buatSelubung(kisi, bahan);
  selubung.mesh.renderOrder = 4;
  /** The curve's point at s, without the wriggle. */
  const titik = (s: number, hasil: Vector3) => kurva.getPoint(Math.min(1, s), hasil);
  return { ...selubung, kurva, uniforms, titik };
}

/** An evening glow over the sky; it is to be kept centred on the camera. */
export function buatLangitHangat() {
  const uniforms = {
    uKuat: { value: 0 },
    uBawah: { value: new Color('#ff9a50') },
    uAtas: { value: new Color('#c0609a') },
  };
  const bahan = new ShaderMaterial({
    uniforms,
    vertexShader: TITIK_LANGIT,
    fragmentShader: WARNA_LANGIT,
    side: BackSide,
  });
  const selubung = buatSelubung(new SphereGeometry(1000, 32, 16), bahan);
  // It lies behind all else that is see-through, though its centre is nearest.
  selubung.mesh.renderOrder = -1;
  return { ...selubung, uniforms };
}

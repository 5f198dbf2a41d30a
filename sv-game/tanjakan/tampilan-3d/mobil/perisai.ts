import { AdditiveBlending, ShaderMaterial } from 'three';

/**
 * The shield on a unit sphere: a glowing rim, a sparse lattice of bright spots that slides, bands that rise, and a white
 * flash where a pusher struck. `uT` is the time in seconds, `uA` the strength, `uHit` the flash.
 */
export const buatBahanPerisai3d = () =>
  new ShaderMaterial({
    uniforms: { uT: { value: 0 }, uA: { value: 0 }, uHit: { value: 0 } },
    transparent: true,
    depthWrite: false,
    blending: AdditiveBlending,
    vertexShader: /* glsl */ `
varying vec3 vTitik;
varying vec3 vArah;
varying vec3 vMata;
void main() {
  vTitik = position;
  vArah = normalMatrix * normal;
  vec4 tempat = modelViewMatrix * vec4(position, 1.0);
  vMata = -tempat.xyz;
  gl_Position = projectionMatrix * tempat;
}`,
    fragmentShader: /* glsl */ `
uniform float uT;
uniform float uA;
uniform float uHit;
varying vec3 vTitik;
varying vec3 vArah;
varying vec3 vMata;
void main() {
  float tepi = pow(1.0 - abs(dot(normalize(vArah), normalize(vMata))), 2.2);
  float sel = step(0.93, abs(sin(7.0 * vTitik.x + 0.6 * uT)) * abs(sin(7.0 * vTitik.y - 0.4 * uT)));
  float pita = 0.15 * smoothstep(0.0, 0.15, 0.5 * sin(3.0 * vTitik.y - 4.0 * uT) + 0.5);
  float kena = uHit * smoothstep(0.0, 1.0, (vTitik.x + 3.0) / 6.0);
  vec3 warna = mix(vec3(0.25, 0.75, 1.0), vec3(1.0), 0.7 * kena) * (1.4 + 2.0 * kena);
  gl_FragColor = vec4(warna, uA * (0.95 * tepi + 0.35 * sel + pita + 0.5 * kena));
  #include <tonemapping_fragment>
  #include <colorspace_fragment>
}`,
  });

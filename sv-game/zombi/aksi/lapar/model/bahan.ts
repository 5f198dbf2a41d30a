import { AdditiveBlending, DoubleSide } from 'three';
import { bahanDasar, bahanWarnaVerteks, bahanZombi, teksturBintik } from '../../../kit';
import { WARNA } from './bentuk';

const TEMBUS = { transparent: true, depthWrite: false } as const;
const PENDAR = { ...TEMBUS, blending: AdditiveBlending } as const;

/** Where plain and instanced meshes wear one material, the latter ask with this name: it would swap shaders at each draw. */
export const INSTANS = 'instans';

export const BAHAN_LAPAR = {
  cat: (name = '') => bahanWarnaVerteks({ name }),
  dua: (name = '') => bahanWarnaVerteks({ side: DoubleSide, name }),
  kaca: () =>
    bahanZombi('#f7dcae', {
      ...TEMBUS,
      opacity: 0.3,
      roughness: 0.06,
      side: DoubleSide,
      forceSinglePass: true,
      vertexColors: true,
    }),
  teh: () => bahanZombi('#c8741e', { roughness: 0.25, transparent: true, opacity: 0.93 }),
  es: () => bahanZombi('#fff0cf', { transparent: true, opacity: 0.82, roughness: 0.1 }),
  sedotan: () => bahanZombi(WARNA.utama, { roughness: 0.4 }),
  garis: () => bahanDasar('#ffb347', { ...PENDAR, opacity: 0.7 }),
  tahu: (name = '') =>
    bahanWarnaVerteks({
      map: teksturBintik('tahu', '#f2b33d', '#c8862a', 220),
      roughness: 0.55,
      emissive: '#2a1500',
      name,
    }),
  etalase: () => bahanZombi('#d8eef5', { ...TEMBUS, opacity: 0.35, roughness: 0.05 }),
  logam: () => bahanZombi(WARNA.abu, { metalness: 0.6, roughness: 0.35 }),
  ekor: () => bahanZombi(WARNA.putih, { side: DoubleSide, roughness: 0.7 }),
  tali: (name = '') => bahanZombi(WARNA.krem, { roughness: 0.8, name }),
  cincin: () => bahanDasar(WARNA.putih, { ...PENDAR, toneMapped: false }),
  bakso: (name = '') =>
    bahanWarnaVerteks({ map: teksturBintik('lapar:bakso', '#a07048', '#7d5233', 420, 128, 2.2), roughness: 0.6, name }),
  bus: () => bahanWarnaVerteks({ roughness: 0.55, emissive: '#2a1608' }),
  kerupuk: (name = '') =>
    bahanWarnaVerteks({ map: teksturBintik('kerupuk', '#f3d9a0', '#d8b46a', 140, 128, 5), roughness: 0.75, name }),
  serpihKerupuk: () => bahanZombi('#f3d9a0', { roughness: 0.8 }),
};

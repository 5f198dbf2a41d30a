import { MathUtils } from 'three';

const { smoothstep } = MathUtils;

export const TINGGI_OMBAK_BONO = 5.2;

const profil = { jarak: 0, H: 0, gulung: 0, busa: 0, tangkap: 0 };

/**
 * The bono at an age in seconds: metres behind the stern, height, curl, foam, and how much it carries the boat. The record
 * is the same one at every call.
 */
export function profilOmbakBono(t: number): Readonly<typeof profil> {
  const runtuh = smoothstep(t, 4.2, 5.2);
  profil.jarak = 26 - 22.6 * smoothstep(t, 0, 1.6) - 2.2 * runtuh;
  profil.H = TINGGI_OMBAK_BONO * smoothstep(t, 0, 1.1) * (1 - runtuh);
  profil.gulung = smoothstep(t, 0.5, 1.5) * (1 - smoothstep(t, 3.8, 4.6));
  profil.busa = runtuh * (1 - smoothstep(t, 5, 5.4));
  profil.tangkap = smoothstep(t, 0.9, 1.7) * (1 - smoothstep(t, 4.3, 5.1));
  return profil;
}

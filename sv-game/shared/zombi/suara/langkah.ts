import { jepit } from '../../bersih/saring';
import { desauZb, nadaZb } from './blok';
import type { MesinZb } from './graf';

/** Standing, the next step is already this near. */
const FASE_DIAM = 0.7;

/** Footsteps paced by the walking speed in m/s; the result is called every frame. */
export function buatBunyiLangkah({ graf, bisaMain, terdengar }: MesinZb) {
  const v = graf.langkah;
  let fase = FASE_DIAM;
  let terakhir = 0;
  let kakiPertama = false;

  return (laju: number): void => {
    const kini = graf.ctx.currentTime;
    const dt = jepit(kini - terakhir, 0, 0.1);
    terakhir = kini;
    const cepat = Math.abs(laju) || 0;
    if (cepat < 0.3 || !bisaMain() || !terdengar('mesin')) {
      fase = FASE_DIAM;
      return;
    }
    fase += Math.min(8, (cepat * 2.6) / 3) * dt;
    if (fase < 1) return;
    fase %= 1;
    kakiPertama = !kakiPertama;
    const keras = 0.22 * Math.min(1, 0.6 + cepat / 10);
    const t = kini + 0.01;
    desauZb(v, t, keras, { bp: kakiPertama ? 950 : 1050, q: 1.1, d: 0.035 });
    nadaZb(v, t, kakiPertama ? 150 : 165, 110, 0.6 * keras, { a: 0.002, d: 0.045 });
    desauZb(v, t + 0.06, 0.55 * keras, { bp: 2700, q: 1.4, d: 0.022 });
  };
}

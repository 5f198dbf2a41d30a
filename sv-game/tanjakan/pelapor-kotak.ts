/*
 * Polls the HUD on a timer and posts the boxes to the framing page when their JSON differs from
 * the last report.
 */
import { dalamBingkai, kirimKeInduk } from '../runtime/jembatan';
import type { HudTanjakan } from './tipe';

const AWAL_MS = 60;
const SELANG_MS = 330;

/** Tells the control app's layout editor where the widgets are, whenever that changes. */
export function buatPelaporKotak(hud: HudTanjakan) {
  let jam: ReturnType<typeof setTimeout> | undefined;
  let terakhir = '';

  function lapor() {
    jam = setTimeout(lapor, SELANG_MS);
    const { arah, kotak } = hud.kotakWidget();
    const teks = JSON.stringify([arah, kotak]);
    if (teks === terakhir) return;
    terakhir = teks;
    kirimKeInduk({ sv: 'tn-kotak', arah, kotak });
  }

  return function nyalakan(on: boolean) {
    clearTimeout(jam);
    jam = undefined;
    // Forgotten at each switch, so that turning it on again reports even unchanged boxes.
    terakhir = '';
    if (on && dalamBingkai()) jam = setTimeout(lapor, AWAL_MS);
  };
}

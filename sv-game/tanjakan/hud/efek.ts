/*
 * Reduces the state to five whole numbers and rewrites the row of chips when one of them differs
 * from the last update, so frames within the same second leave the DOM alone. segarkan skips that
 * comparison, because the word for the wall can change while the numbers stay the same.
 */
import type { KeadaanHud } from '../tipe';
import type { KonteksHud } from './konteks';

const BANYAK = 5;

/** The chips that name what acts on the car right now. */
export function buatEfek(k: KonteksHud) {
  const el = k.el('h-chips');
  const lama = new Array<number>(BANYAK).fill(0);
  const kini = new Array<number>(BANYAK).fill(0);

  function tulis() {
    const [nitro, perisai, lumpur, ditembok, ditahan] = kini;
    const chip = (kelas: string, emoji: string, isi: string) =>
      `<span class="c ${kelas}"><i class="em">${emoji}</i> ${isi}</span>`;
    el.innerHTML = [
      nitro && chip('biru', '⚡', `Nitro ${nitro}s`),
      perisai && chip('biru', '🛡️', `Perisai ${perisai}s`),
      lumpur && chip('coklat', '🟤', `Lumpur ${lumpur}s`),
      ditembok && chip('merah', '🧱', `Terhimpit ${k.kataTembok().toLowerCase()}!`),
      ditahan && chip('merah tahan', '⛔', 'Gas ditahan tim mundur!'),
    ]
      .filter(Boolean)
      .join('');
  }

  return {
    update(s: KeadaanHud) {
      // Rounded up, so 0.2 s still reads 1s; at 0 the value is falsy and its chip drops out.
      kini[0] = Math.ceil(s.nitroS);
      kini[1] = Math.ceil(s.perisaiS);
      kini[2] = Math.ceil(s.lumpurS);
      kini[3] = Number(s.ditembok && s.fase !== 'hasil');
      kini[4] = Number(s.ditahan && s.fase === 'main');
      let sama = true;
      for (let i = 0; i < BANYAK; i++) {
        // No early exit here, as lama must take over each value for the next comparison.
        if (kini[i] !== lama[i]) sama = false;
        lama[i] = kini[i];
      }
      if (!sama) tulis();
    },
    /** Writes the chips again, in the words of the look in use. */
    segarkan: tulis,
  };
}

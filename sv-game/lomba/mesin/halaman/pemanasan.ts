import { type Ctx, tanpaCacheTeksLomba, tulisTeksLomba } from '../kanvas';
import { LEBAR_PANGGUNG_LOMBA } from '../tetapan';

export type TugasPemanasan = () => unknown;

/** Jobs run for so long, and then leave the page to its frames for so long. */
const IRISAN_MS = 12;
const JEDA_MS = 20;
const UKURAN_ANGKA = [16, 18, 20, 22, 24, 26, 28, 34, 36, 40, 44, 52, 58];

/** Has the browser shape the glyphs of the floating numbers, which are never cached as pictures. */
export function panaskanHurufLomba(ctx: Ctx) {
  tanpaCacheTeksLomba(() => {
    for (const px of UKURAN_ANGKA) tulisTeksLomba(ctx, '+0123456789−× m', -999, -999, px, '#FFFFFF');
  });
}

function jalankanSamar(ctx: Ctx, tugas: TugasPemanasan) {
  const skala = ctx.canvas.width / LEBAR_PANGGUNG_LOMBA;
  ctx.save();
  ctx.setTransform(skala, 0, 0, skala, 0, 0);
  ctx.globalAlpha = 0.01;
  try {
    tugas();
  } catch {
    // What it would have prepared is made when it is first shown.
  }
  ctx.restore();
}

/** Runs the jobs in order and in slices; what they draw cannot be seen. */
export async function jalankanPemanasanLomba(ctx: Ctx, daftar: readonly TugasPemanasan[]): Promise<void> {
  let mulai = performance.now();
  for (const tugas of daftar) {
    if (performance.now() - mulai >= IRISAN_MS) {
      await new Promise((lanjut) => setTimeout(lanjut, JEDA_MS));
      mulai = performance.now();
    }
    jalankanSamar(ctx, tugas);
  }
}

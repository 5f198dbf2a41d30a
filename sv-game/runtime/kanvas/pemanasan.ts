export type TugasPemanasan = () => unknown;

/** Jobs run for so long, and then leave the page to its frames for so long. */
const IRISAN_MS = 12;
const JEDA_MS = 20;

function jalankanSamar(ctx: CanvasRenderingContext2D, lebar: number, tugas: TugasPemanasan) {
  const skala = ctx.canvas.width / lebar;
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

/** Runs the jobs in order and in slices, on a stage of `lebar` units; what they draw cannot be seen. */
export async function jalankanPemanasan(
  ctx: CanvasRenderingContext2D,
  lebar: number,
  daftar: readonly TugasPemanasan[],
): Promise<void> {
  let mulai = performance.now();
  for (const tugas of daftar) {
    if (performance.now() - mulai >= IRISAN_MS) {
      await new Promise((lanjut) => setTimeout(lanjut, JEDA_MS));
      mulai = performance.now();
    }
    jalankanSamar(ctx, lebar, tugas);
  }
}

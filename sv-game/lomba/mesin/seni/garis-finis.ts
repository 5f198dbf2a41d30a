import type { Ctx } from '../kanvas';

/** The chequered line from a gate's far foot to its near one: `jumlah` rows of two cells, each `petak` wide. */
export function gambarGarisFinisLomba(
  ctx: Ctx,
  jauhX: number,
  jauhY: number,
  dekatX: number,
  dekatY: number,
  jumlah: number,
  petak: number,
) {
  const dx = (dekatX - jauhX) / jumlah;
  const dy = (dekatY - jauhY) / jumlah;
  for (let ruas = 0; ruas < jumlah; ruas++) {
    const y = jauhY + ruas * dy;
    for (let lajur = 0; lajur < 2; lajur++) {
      const x = jauhX + ruas * dx + (lajur - 1) * petak;
      ctx.beginPath();
      ctx.moveTo(x, y);
      ctx.lineTo(x + petak, y);
      ctx.lineTo(x + petak + dx, y + dy);
      ctx.lineTo(x + dx, y + dy);
      ctx.fillStyle = (ruas + lajur) % 2 ? '#F2EEE9' : '#2A1A10';
      ctx.fill();
    }
  }
}

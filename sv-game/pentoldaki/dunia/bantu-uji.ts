import type { Ctx } from '../../runtime/kanvas/jalur';

/** For tests: a context that draws nothing, and keeps the arguments of its last call of each name. */
export function buatPerekamKanvas() {
  const terakhir = new Map<string | symbol, number[]>();
  const rekam =
    (_: Ctx, nama: string | symbol) =>
    (...isi: number[]) =>
      terakhir.set(nama, isi);
  return { ctx: new Proxy<Ctx>(Object.create(null), { get: rekam }), terakhir };
}

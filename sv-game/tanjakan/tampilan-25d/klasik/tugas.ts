import type { Ctx } from '../../../runtime/kanvas/jalur';

/** Takes an upright thing into the frame's depth order. */
export type Kumpul = (kunci: number, gambar: (ctx: Ctx) => void) => void;

/** Records with their drawing calls, made once and lent to the depth list frame after frame. */
export function buatTugasGambar<T>(buat: () => T, lukis: (ctx: Ctx, isi: T) => void) {
  const tugas: { isi: T; gambar(ctx: Ctx): void }[] = [];
  let dipakai = 0;
  const baru = (isi: T) => ({ isi, gambar: (ctx: Ctx) => lukis(ctx, isi) });
  return {
    /** At the start of a frame's collecting. */
    ulang() {
      dipakai = 0;
    },
    /** Enters a record, which still holds what an earlier frame wrote: fill all of it. */
    tambah(kumpul: Kumpul, kunci: number): T {
      tugas[dipakai] ??= baru(buat());
      const { isi, gambar } = tugas[dipakai++];
      kumpul(kunci, gambar);
      return isi;
    },
  };
}

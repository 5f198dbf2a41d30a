import { gambarTugas, keWebp, type Piksel } from '../gambar';
import type { Tugas } from '../susun';

/** All that decides the pixels of a sheet. */
export interface ResepLembar {
  w: number;
  h: number;
  bingkai: { x: number; y: number; tugas: Tugas }[];
}

function kosong({ data }: Piksel): boolean {
  for (let i = 3; i < data.length; i += 4) if (data[i]) return false;
  return true;
}

/** Each frame is drawn on its own, so that none can reach into another. */
export async function lukisLembar({ w, h, bingkai }: ResepLembar): Promise<Buffer> {
  const data = Buffer.alloc(w * h * 4);
  const galat: string[] = [];
  for (const { x, y, tugas } of bingkai) {
    try {
      const piksel = await gambarTugas(tugas);
      if (kosong(piksel)) galat.push(`${tugas.path} is empty`);
      const sebaris = piksel.w * 4;
      for (let i = 0; i < piksel.h; i++) piksel.data.copy(data, ((y + i) * w + x) * 4, i * sebaris, (i + 1) * sebaris);
    } catch (sebab) {
      galat.push(`${tugas.path} cannot be drawn: ${sebab instanceof Error ? sebab.message.trim() : sebab}`);
    }
  }
  if (galat.length) throw new Error(galat.join('\n    '));
  return keWebp({ data, w, h });
}

import { LANGKAH_DT } from '../tetapan';
import type { NamaPeristiwa } from './peristiwa';
import type { InputKendali, IntiTangga } from './tipe';

export function jalankan(inti: Pick<IntiTangga, 'langkah'>, detik: number, input?: Partial<InputKendali>) {
  for (let tick = Math.round(detik / LANGKAH_DT); tick > 0; tick--) inti.langkah(LANGKAH_DT, input);
}

/** Fills a list with the named events as they come: "kena 0.55", then what they carry if that is a word or a number. */
export function rekam(inti: IntiTangga, ...daftar: NamaPeristiwa[]): string[] {
  const catatan: string[] = [];
  for (const nama of daftar) {
    inti.on(nama, (...isi) => {
      const sederhana = isi.filter((satu) => typeof satu !== 'object');
      catatan.push([nama, inti.S.now.toFixed(2), ...sederhana].join(' '));
    });
  }
  return catatan;
}

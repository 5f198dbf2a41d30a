import type { BarisAudio } from '../../sv-game/shared/suara/tabel-audio';
import type { Produk } from '../aset/produk';
import { buatBerkasSuara, PEMBUAT_SUARA } from './berkas';
import type { Resep } from './lapis';
import type { Cue } from './rekam';

export interface ProdukSuara extends Produk {
  kunci: string;
  cue: Cue;
}

type Baris = BarisAudio & { ogg: string; mp3?: string };

/** Seconds of work for a second of sound. */
const BIAYA = 0.08;

/** A game's sound table as products of the asset build: every row has its recipe, under the same key. */
export function produkSuara<Kunci extends string>(
  folder: string,
  tabel: Readonly<Record<Kunci, Baris>>,
  resep: Readonly<Record<NoInfer<Kunci>, Resep>>,
): ProdukSuara[] {
  const menurutKunci = new Map(Object.entries<Resep>(resep));
  return Object.entries<Baris>(tabel).map(([kunci, { ogg, mp3, grup, durasi, db, sinkron, loop }]) => {
    const isi = menurutKunci.get(kunci);
    if (!isi) throw new Error(`${kunci} has no recipe`);
    const cue = { baris: { grup, durasi, db, sinkron, loop }, resep: isi };
    return {
      kunci,
      cue,
      berkas: (mp3 ? [ogg, mp3] : [ogg]).map((berkas) => `sv-game/public/${folder}/${berkas}`),
      pembuat: PEMBUAT_SUARA,
      resep: () => cue,
      buat: () => buatBerkasSuara(cue, mp3 !== undefined),
      detik: BIAYA * durasi,
    };
  });
}

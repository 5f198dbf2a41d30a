import { ambilMilik } from '../bersih/saring';
import { GAIN_GANTI, GAIN_LEVEL, KATEGORI_SUARA, type KategoriSuara } from './katalog';
import { keluaranHalaman, pasangPemangkas } from './pemangkas';
import { buatDerau, type Panggung } from './resep';
import type { GantiSuara, SetelanSuara } from './setelan';

/** The fixed part of the engine's audio graph: a master gain with a compressor and a gain for each category. */
export interface GrafikSuara extends Panggung {
  ctx: AudioContext;
  /** Where a sound or a loop plays: a gain of its own, with the streamer's factor, into its category. */
  saluran(kunci: string, kategori: KategoriSuara | 'utama'): GainNode;
  aturLevel(volume: SetelanSuara): void;
}

/** Factor of the streamer's volume for a single sound or loop. */
export const faktorGanti = (ganti: Record<string, GantiSuara> | undefined, kunci: string) =>
  GAIN_GANTI[ambilMilik(ganti ?? {}, kunci)?.v ?? 2];

export function buatGrafik(ctx: AudioContext, volume: SetelanSuara, keluaran = 1): GrafikSuara {
  const utama = ctx.createGain();
  const kompresor = ctx.createDynamicsCompressor();
  kompresor.threshold.value = -14;
  kompresor.ratio.value = 6;
  utama.connect(kompresor);
  const tujuan = keluaranHalaman(ctx);
  pasangPemangkas(kompresor).connect(keluaran === 1 ? tujuan : buatGain(tujuan, keluaran));
  const saluran = new Map<string, { kunci: string; gain: GainNode }>();

  function buatGain(tujuan: AudioNode, nilai = 1) {
    const gain = ctx.createGain();
    gain.gain.value = nilai;
    gain.connect(tujuan);
    return gain;
  }
  const kategori = { utama } as Record<KategoriSuara | 'utama', GainNode>;
  for (const k of KATEGORI_SUARA) kategori[k] = buatGain(utama);

  const grafik: GrafikSuara = {
    ctx,
    derau: buatDerau(ctx),
    saluran(kunci, dalam) {
      const alamat = `${dalam}/${kunci}`;
      const ada = saluran.get(alamat);
      if (ada) return ada.gain;
      const gain = buatGain(kategori[dalam], faktorGanti(volume.ganti, kunci));
      saluran.set(alamat, { kunci, gain });
      return gain;
    },
    aturLevel(baru) {
      volume = baru;
      utama.gain.value = GAIN_LEVEL[volume.utama];
      for (const k of KATEGORI_SUARA) kategori[k].gain.value = GAIN_LEVEL[volume[k]];
      for (const { kunci, gain } of saluran.values()) gain.gain.value = faktorGanti(volume.ganti, kunci);
    },
  };
  grafik.aturLevel(volume);
  return grafik;
}

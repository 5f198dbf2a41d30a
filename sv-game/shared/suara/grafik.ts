import { ambilMilik } from '../bersih/saring';
import { GAIN_GANTI, GAIN_LEVEL, KATEGORI_SUARA, type KategoriSuara } from './katalog';
import { pasangPemangkas } from './pemangkas';
import { type BusSet, buatDerau, type Panggung } from './resep';
import type { GantiSuara, SetelanSuara } from './setelan';

/** The fixed part of the engine's audio graph: a master gain with a compressor and a gain for each category. */
export interface GrafikSuara extends Panggung {
  ctx: AudioContext;
  /** The gain of a loop, made when it is first asked for. */
  gainLoop(kunci: string, kategori: KategoriSuara): GainNode;
  /** Where the one-shot `kunci` plays: the category gains, or gains of its own when its volume is overridden. */
  busSekali(kunci: string): BusSet;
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
  pasangPemangkas(kompresor).connect(keluaran === 1 ? ctx.destination : buatGain(ctx.destination, keluaran));
  const loop = new Map<string, GainNode>();
  const sendiri = new Map<string, BusSet & Record<KategoriSuara, GainNode>>();

  function buatGain(tujuan: AudioNode, nilai = 1) {
    const gain = ctx.createGain();
    gain.gain.value = nilai;
    gain.connect(tujuan);
    return gain;
  }
  const buatSet = (tujuan: (k: KategoriSuara) => AudioNode, nilai?: number) =>
    Object.fromEntries(KATEGORI_SUARA.map((k) => [k, buatGain(tujuan(k), nilai)])) as Record<KategoriSuara, GainNode>;
  const kategori = buatSet(() => utama);

  const grafik: GrafikSuara = {
    ctx,
    derau: buatDerau(ctx),
    gainLoop(kunci, dalam) {
      let gain = loop.get(kunci);
      if (!gain) {
        gain = buatGain(kategori[dalam], faktorGanti(volume.ganti, kunci));
        loop.set(kunci, gain);
      }
      return gain;
    },
    busSekali(kunci) {
      const ada = sendiri.get(kunci);
      if (ada) return ada;
      const faktor = faktorGanti(volume.ganti, kunci);
      if (faktor === 1) return kategori;
      const baru = buatSet((k) => kategori[k], faktor);
      sendiri.set(kunci, baru);
      return baru;
    },
    aturLevel(baru) {
      volume = baru;
      utama.gain.value = GAIN_LEVEL[volume.utama];
      for (const k of KATEGORI_SUARA) kategori[k].gain.value = GAIN_LEVEL[volume[k]];
      for (const [kunci, gain] of loop) gain.gain.value = faktorGanti(volume.ganti, kunci);
      for (const [kunci, set] of sendiri) {
        for (const k of KATEGORI_SUARA) set[k].gain.value = faktorGanti(volume.ganti, kunci);
      }
    },
  };
  grafik.aturLevel(volume);
  return grafik;
}

import { GAIN_LEVEL } from '../katalog';
import { keluaranHalaman, pasangPemangkas } from '../pemangkas';

// The mixing desk of a game with recorded sounds: named buses into a master gain and a compressor.

/** Levels from 0 to 3 by bus; `utama` is the master's. */
export type LevelBus = Readonly<Partial<Record<string, number>>>;

/** What holds until the streamer's settings arrive. */
export const LEVEL_AWAL = { utama: 2, benturan: 2, splash: 2, adu: 2, akhir: 2, musik: 1 } as const;

/** The level at which a bus leaves its sounds as they are, and which a missing one counts as. */
const LEVEL_BIASA = 2;
const KOMPRESOR: DynamicsCompressorOptions = { threshold: -10, ratio: 12, attack: 0.003, release: 0.2 };

export interface OpsiMeja<Bus extends string> {
  bus: readonly Bus[];
  /** The master's gain at its highest level. */
  induk?: number;
  kompresor?: DynamicsCompressorOptions;
}

export interface Meja<Bus extends string> {
  readonly ctx: BaseAudioContext;
  readonly bus: Readonly<Record<Bus, GainNode>>;
  /** What is heard, before its peaks are rounded off. */
  readonly kompresor: DynamicsCompressorNode;
  atur(level: LevelBus): void;
  /** Puts a further gain behind a bus, by which it can be ducked whatever its level. */
  sisipkan(bus: Bus): GainNode;
}

/** A refusal means that the browser still waits for a gesture, which will ask again. */
export function bangunkan(ctx: AudioContext) {
  if (ctx.state === 'suspended') ctx.resume().catch(() => {});
}

export function buatGain(ctx: BaseAudioContext, tujuan: AudioNode, nilai = 1): GainNode {
  const gain = ctx.createGain();
  gain.gain.value = nilai;
  gain.connect(tujuan);
  return gain;
}

const langkahVolume = (level: LevelBus, bus: string): number =>
  GAIN_LEVEL[level[bus] ?? LEVEL_BIASA] ?? GAIN_LEVEL[LEVEL_BIASA];

export const busTerdengar = (level: LevelBus, bus: string): boolean => level.utama !== 0 && level[bus] !== 0;

export function buatMeja<Bus extends string>(ctx: BaseAudioContext, opsi: OpsiMeja<Bus>): Meja<Bus> {
  const kompresor = new DynamicsCompressorNode(ctx, opsi.kompresor ?? KOMPRESOR);
  pasangPemangkas(kompresor).connect(keluaranHalaman(ctx));
  const induk = buatGain(ctx, kompresor);
  const bus = Object.fromEntries(opsi.bus.map((nama) => [nama, buatGain(ctx, induk)])) as Record<Bus, GainNode>;
  return {
    ctx,
    bus,
    kompresor,
    atur(level) {
      induk.gain.value = (opsi.induk ?? 0.55) * langkahVolume(level, 'utama');
      for (const nama of opsi.bus) {
        if (nama !== 'utama') bus[nama].gain.value = langkahVolume(level, nama) / GAIN_LEVEL[LEVEL_BIASA];
      }
    },
    sisipkan(nama) {
      const gain = buatGain(ctx, induk);
      bus[nama].disconnect();
      bus[nama].connect(gain);
      return gain;
    },
  };
}

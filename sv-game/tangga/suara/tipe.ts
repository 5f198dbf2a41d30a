import type { SumberAudio } from '../../runtime/kanvas/audio';
import type { LEVEL_AWAL, Meja } from '../../shared/suara/pemutar/meja';
import type { Panggung } from '../../shared/suara/resep/suara';
import type { IntiTangga, KeadaanInti } from '../inti/tipe';
import type { KeadaanVisual } from '../keadaan-visual';

export type BusTangga = keyof typeof LEVEL_AWAL;
export type LevelTangga = Record<BusTangga, number>;

export interface GrafikTangga extends Meja<BusTangga> {
  /** The gains through which synthesized voices reach their bus. */
  pra: Readonly<Record<BusTangga, GainNode>>;
  /** The gain by which the music is ducked. */
  peredam: GainNode;
  panggung: Panggung;
}

/** What the sound engine watches of the game. */
export type KeadaanSuara = KeadaanInti & Pick<KeadaanVisual, 'splash' | 'banner'>;

/** Times are seconds. */
export interface OpsiSfx {
  /** The least gap since the cue last started, in place of its own. */
  jeda?: number;
  /** Passes the gap and the limits on a crowd of cues; `prio` passes only those, `rendah` gives way to them sooner. */
  paksa?: boolean;
  prio?: boolean;
  rendah?: boolean;
  /** A cue that is not decoded is neither asked for nor replaced by its recipe. */
  tanpaCadangan?: boolean;
  gain?: number;
  db?: number;
  /** A negative delay starts at once, so far into the clip. */
  tunda?: number;
  offset?: number;
  laju?: number;
  /** Lowers the music by so many decibels for `tahan`, else for the cue's length. */
  redam?: number;
  tahan?: number;
}

/** Plays a key of `AUDIO_ASET`; null when it did not start. */
export type Sfx = (cue: string, opsi?: OpsiSfx) => SumberAudio | null;

export type ModeMusik = 'utama' | 'tegang';

export interface StatusSuara {
  konteks: AudioContextState | 'tidak ada';
  /** The recorded cues have taken over from the synthesized sounds. */
  berkasAktif: boolean;
  /** Cues that are decoded, and all cues. */
  siap: number;
  total: number;
  musik: ModeMusik | 'mati' | 'menunggu';
  sampelJalan: number;
  vol: LevelTangga;
  putar: Record<string, number>;
}

export interface SuaraTangga {
  readonly ctx: AudioContext | null;
  readonly nyala: boolean;
  /** Makes the audio context, or wakes it. */
  siap(): void;
  /** Takes some levels, or the whole sound settings with the streamer's own files. */
  atur(setelan: Partial<LevelTangga> & { ganti?: unknown }): void;
  /** A cue by its key, or a recipe by its name; recipes sound only until the cues have taken over. */
  bunyi(nama: string, gain?: number): void;
  sfx: Sfx;
  /** Plays a cue whatever else sounds; true when its recording started. */
  coba(cue: string): boolean;
  /** The duel's tension, 0 to 1. Call it every tick. */
  tegang(level: number): void;
  musik(on: boolean): void;
  redam(db?: number, tahan?: number): void;
  pasang(inti: IntiTangga, keadaan: KeadaanSuara): void;
  /** The last thing in every tick. */
  perbarui(dt: number): void;
  /** Ends the tension's sounds. */
  diam(): void;
  /** Checks anew whether the cues can take over. */
  sampelSiap(): boolean;
  status(): StatusSuara;
  /** The last node before the output, for a recorder. */
  ketuk(): DynamicsCompressorNode | null;
}

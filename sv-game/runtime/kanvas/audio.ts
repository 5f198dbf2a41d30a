import { ambilMilik } from '../../shared/bersih/saring';
import { ambilBufferSuara, berkasSuaraKah, daftarkanKonteksAudio, dekodeAudio } from '../../shared/suara/berkas';
import { alamatAset, BATAS_MUAT_MS, berbatas } from './aset';

/** One recorded sound of a game. */
export interface EntriAudio {
  /** Paths in the game's asset folder. */
  ogg: string;
  mp3: string;
  /** Level in decibels. */
  db: number;
  /** Loop points in seconds. */
  loop?: { mulai: number; akhir: number };
}

export interface GagalAudio {
  kunci: string;
  berkas: string;
  alasan: string;
}

export interface OpsiAudioAset {
  /** The game's asset folder, relative to the page. */
  folder: string;
  tabel: Readonly<Record<string, EntriAudio>>;
  /** Told when a sound could not be loaded. */
  gagal?(data: GagalAudio): void;
}

export interface OpsiPutar {
  /** Leaves out the level of the sound's entry. */
  mentah?: boolean;
  /** Further level in decibels, and a factor on top. */
  db?: number;
  gain?: number;
  /** Playback rate. */
  laju?: number;
  loop?: boolean;
  /** Seconds into the sound. */
  offset?: number;
  /** Start on the audio clock; 0 is now. */
  kapan?: number;
}

export interface SumberAudio {
  sumber: AudioBufferSourceNode;
  gain: GainNode;
  berhenti(kapan?: number): void;
}

export interface AudioAset {
  /** Loads a sound once for a context; null when that fails. */
  muatBufferAudio(ctx: AudioContext | null, kunci: string): Promise<AudioBuffer | null>;
  /** Plays a sound that is loaded; null while it is not. */
  putarSumberAudio(ctx: AudioContext, kunci: string, tujuan?: AudioNode | null, opsi?: OpsiPutar): SumberAudio | null;
  /** The sounds whose last load failed. */
  readonly gagalAudio: ReadonlySet<string>;
}

type Format = 'ogg' | 'mp3';
let formatHalaman: Format | undefined;

/** The format that the page plays: Ogg with Opus where the browser knows it. */
export function formatAudio(): Format {
  if (!formatHalaman) {
    try {
      formatHalaman = new Audio().canPlayType('audio/ogg; codecs=opus') ? 'ogg' : 'mp3';
    } catch {
      formatHalaman = 'mp3';
    }
  }
  return formatHalaman;
}

/** The recorded sounds of a game, each with the file that the streamer or the service has put in its place. */
export function buatAudioAset({ folder, tabel, gagal }: OpsiAudioAset): AudioAset {
  const cache = new WeakMap<AudioContext, Map<string, AudioBuffer | Promise<AudioBuffer | null>>>();
  const gagalAudio = new Set<string>();

  async function unduh(ctx: AudioContext, entri: EntriAudio): Promise<AudioBuffer> {
    let terakhir: unknown;
    for (const format of formatAudio() === 'ogg' ? (['ogg', 'mp3'] as const) : (['mp3'] as const)) {
      try {
        const jawab = await berbatas(fetch(alamatAset(folder, entri[format])), BATAS_MUAT_MS, 'waktu habis');
        if (!jawab.ok) throw new Error(`HTTP ${jawab.status}`);
        return await dekodeAudio(ctx, await jawab.arrayBuffer());
      } catch (galat) {
        terakhir = galat;
      }
    }
    throw terakhir;
  }

  async function muatBufferAudio(ctx: AudioContext | null, kunci: string): Promise<AudioBuffer | null> {
    const entri = ambilMilik(tabel, kunci);
    if (!ctx || !entri) return null;
    daftarkanKonteksAudio(ctx);
    const isi = cache.get(ctx) ?? new Map<string, AudioBuffer | Promise<AudioBuffer | null>>();
    cache.set(ctx, isi);
    const ada = isi.get(kunci);
    if (ada) return ada;
    const muat = unduh(ctx, entri).then(
      (buffer) => {
        isi.set(kunci, buffer);
        gagalAudio.delete(kunci);
        return buffer;
      },
      (galat: unknown) => {
        isi.delete(kunci);
        gagalAudio.add(kunci);
        const alasan = galat instanceof Error && galat.message ? galat.message : 'audio';
        gagal?.({ kunci, berkas: entri[formatAudio()], alasan });
        return null;
      },
    );
    isi.set(kunci, muat);
    return muat;
  }

  function cariBuffer(ctx: AudioContext, kunci: string): AudioBuffer | null {
    const isi = ambilBufferSuara(ctx, kunci) ?? cache.get(ctx)?.get(kunci);
    return isi && 'duration' in isi ? isi : null;
  }

  /** Level and loop of a sound; a replacement plays at its natural level and loops as a whole. */
  function setelan(kunci: string, buffer: AudioBuffer): Pick<EntriAudio, 'db' | 'loop'> {
    const entri = ambilMilik(tabel, kunci);
    if (!berkasSuaraKah(buffer)) return entri ?? { db: 0 };
    return { db: 0, loop: entri?.loop && { mulai: 0, akhir: buffer.duration } };
  }

  function putarSumberAudio(
    ctx: AudioContext,
    kunci: string,
    tujuan?: AudioNode | null,
    opsi: OpsiPutar = {},
  ): SumberAudio | null {
    const buffer = cariBuffer(ctx, kunci);
    if (!buffer) return null;
    const { db, loop } = setelan(kunci, buffer);
    const sumber = ctx.createBufferSource();
    sumber.buffer = buffer;
    if (opsi.laju !== undefined) sumber.playbackRate.value = opsi.laju;
    const gain = ctx.createGain();
    gain.gain.value = 10 ** (((opsi.mentah ? 0 : db) + (opsi.db ?? 0)) / 20) * (opsi.gain ?? 1);
    sumber.connect(gain).connect(tujuan ?? ctx.destination);

    sumber.loop = opsi.loop ?? loop !== undefined;
    const { kapan = 0, offset = 0 } = opsi;
    if (loop) {
      const mulai = offset + loop.mulai;
      sumber.loopStart = loop.mulai;
      sumber.loopEnd = Math.min(loop.akhir, buffer.duration);
      if (sumber.loop) sumber.start(kapan, mulai);
      else sumber.start(kapan, mulai, Math.max(0, sumber.loopEnd - mulai));
    } else sumber.start(kapan, offset);

    return {
      sumber,
      gain,
      berhenti(saat = 0) {
        try {
          sumber.stop(saat);
        } catch {
          // It has ended by itself.
        }
      },
    };
  }

  return { muatBufferAudio, putarSumberAudio, gagalAudio };
}

import { ambilMilik } from '../../shared/bersih/saring';
import {
  ambilBufferSuara,
  ambilByteSuara,
  berkasSuaraKah,
  daftarkanKonteksAudio,
  dekodeAudio,
  giliranSuara,
} from '../../shared/suara/berkas';
import type { EntriAudio } from '../../shared/suara/tabel-audio';
import { berbatas } from '../../shared/tunggu';
import { alamatAset, BATAS_MUAT_MS, type FolderAset } from './aset';

/** What the loader needs to know of a sound. */
type BerkasAudio = Pick<EntriAudio, 'ogg' | 'mp3' | 'db' | 'loop'> & Partial<Pick<EntriAudio, 'grup' | 'byte'>>;

export interface GagalAudio {
  kunci: string;
  berkas: string;
  alasan: string;
}

export interface OpsiAudioAset {
  /** The game's asset folder, relative to the page. */
  folder: FolderAset;
  /** Read at every use, so sounds may be added to it later. */
  tabel: Readonly<Record<string, BerkasAudio>>;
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

/** A sound that a load pass has yet to fetch. */
export interface TugasAudio {
  kunci: string;
  /** Its path in the format that the page plays, and its weight on a progress bar. */
  berkas: string;
  byte: number;
}

export interface AudioAset {
  /** Loads a sound once for a context; null when that fails. */
  muatBufferAudio(ctx: BaseAudioContext | null, kunci: string): Promise<AudioBuffer | null>;
  /** Loads every sound, the music only when asked; settles when all have been tried. */
  muatSemuaAudio(ctx: BaseAudioContext | null, opsi?: { musik?: boolean }): Promise<void>;
  /** The sounds without a buffer, in the table's order; the music only when asked. */
  audioBelumSiap(ctx: BaseAudioContext | null, opsi?: { musik?: boolean }): TugasAudio[];
  /** The buffer to play: a decoded replacement, else the game's own file; null while that is on its way. */
  ambilBuffer(ctx: BaseAudioContext | null, kunci: string): AudioBuffer | null;
  /** Plays a sound that is loaded; null while it is not. */
  putarSumberAudio(
    ctx: BaseAudioContext,
    kunci: string,
    tujuan?: AudioNode | null,
    opsi?: OpsiPutar,
  ): SumberAudio | null;
  /** The sounds whose last load failed. */
  readonly gagalAudio: ReadonlySet<string>;
}

type Format = 'ogg' | 'mp3';
let formatHalaman: Format | undefined;

/** The format that the page tries first. A browser that knows Opus in Ogg knows our Vorbis too, or gets the MP3. */
export function formatAudio(): Format {
  if (!formatHalaman) {
    try {
      formatHalaman = new Audio().canPlayType('audio/ogg; codecs="opus"') ? 'ogg' : 'mp3';
    } catch {
      formatHalaman = 'mp3';
    }
  }
  return formatHalaman;
}

/**
 * The first of the files that can be fetched and decoded; rejects with the last one's error. A file that takes too long
 * is given up, so that nobody waits for it, but it goes on loading: `terlambat` gets it when it comes after all.
 */
export async function unduhAudio(
  ctx: BaseAudioContext,
  folder: FolderAset,
  berkas: readonly string[],
  terlambat: (buffer: AudioBuffer) => void,
) {
  let terakhir: unknown;
  for (const satu of berkas) {
    const byte = ambilByteSuara(alamatAset(folder, satu));
    try {
      // With its body: a connection that stalls halfway would hold up every later load.
      return await dekodeAudio(ctx, await berbatas(byte, BATAS_MUAT_MS, 'waktu habis'));
    } catch (galat) {
      terakhir = galat;
      byte.then((isi) => dekodeAudio(ctx, isi)).then(terlambat, () => {});
    }
  }
  throw terakhir;
}

/** The recorded sounds of a game, each with the file that the streamer or the service has put in its place. */
export function buatAudioAset({ folder, tabel, gagal }: OpsiAudioAset): AudioAset {
  const cache = new WeakMap<BaseAudioContext, Map<string, AudioBuffer | Promise<AudioBuffer | null>>>();
  const gagalAudio = new Set<string>();

  async function muatBufferAudio(ctx: BaseAudioContext | null, kunci: string): Promise<AudioBuffer | null> {
    const entri = ambilMilik(tabel, kunci);
    if (!ctx || !entri) return null;
    daftarkanKonteksAudio(ctx);
    const isi = cache.get(ctx) ?? new Map<string, AudioBuffer | Promise<AudioBuffer | null>>();
    cache.set(ctx, isi);
    const ada = isi.get(kunci);
    if (ada) return ada;
    const tersimpan = () => {
      const kini = isi.get(kunci);
      return kini && 'duration' in kini ? kini : null;
    };
    const simpan = (buffer: AudioBuffer) => {
      // The first that came stays: it may be playing.
      const lebihDulu = tersimpan();
      if (lebihDulu) return lebihDulu;
      isi.set(kunci, buffer);
      gagalAudio.delete(kunci);
      return buffer;
    };
    const berkas = formatAudio() === 'ogg' ? [entri.ogg, entri.mp3] : [entri.mp3];
    const unduhan = giliranSuara().then(() => unduhAudio(ctx, folder, berkas, simpan));
    const muat = unduhan.then(simpan, (galat: unknown) => {
      const terlambat = tersimpan();
      if (terlambat) return terlambat;
      isi.delete(kunci);
      gagalAudio.add(kunci);
      const alasan = galat instanceof Error && galat.message ? galat.message : 'audio';
      gagal?.({ kunci, berkas: entri[formatAudio()], alasan });
      return null;
    });
    isi.set(kunci, muat);
    return muat;
  }

  const pilihEntri = (musik: boolean) => Object.entries(tabel).filter(([, { grup }]) => musik || grup !== 'musik');

  async function muatSemuaAudio(ctx: BaseAudioContext | null, { musik = false } = {}): Promise<void> {
    await Promise.all(pilihEntri(musik).map(([kunci]) => muatBufferAudio(ctx, kunci)));
  }

  function audioBelumSiap(ctx: BaseAudioContext | null, { musik = false } = {}): TugasAudio[] {
    if (!ctx) return [];
    const format = formatAudio();
    return pilihEntri(musik)
      .filter(([kunci]) => !ambilBuffer(ctx, kunci))
      .map(([kunci, entri]) => ({ kunci, berkas: entri[format], byte: entri.byte?.[format] ?? 1 }));
  }

  function ambilBuffer(ctx: BaseAudioContext | null, kunci: string): AudioBuffer | null {
    if (!ctx) return null;
    const isi = ambilBufferSuara(ctx, kunci) ?? cache.get(ctx)?.get(kunci);
    return isi && 'duration' in isi ? isi : null;
  }

  /** Level and loop of a sound; a replacement plays at its natural level and loops as a whole. */
  function setelan(kunci: string, buffer: AudioBuffer): Pick<BerkasAudio, 'db' | 'loop'> {
    const entri = ambilMilik(tabel, kunci);
    if (!berkasSuaraKah(buffer)) return entri ?? { db: 0 };
    return { db: 0, loop: entri?.loop && { mulai: 0, akhir: buffer.duration } };
  }

  function putarSumberAudio(
    ctx: BaseAudioContext,
    kunci: string,
    tujuan?: AudioNode | null,
    opsi: OpsiPutar = {},
  ): SumberAudio | null {
    const buffer = ambilBuffer(ctx, kunci);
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

  return { muatBufferAudio, muatSemuaAudio, audioBelumSiap, ambilBuffer, putarSumberAudio, gagalAudio };
}

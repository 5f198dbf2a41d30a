import { saringReal } from '../../../sv-game/shared/bersih/saring';
import { saatGestur } from '../../../sv-game/shared/suara/gestur';
import type { SinyalJeda } from './jeda';

export interface OpsiPutar {
  /** 0 to 100. */
  vol?: number;
  /** Cancels. */
  signal?: AbortSignal | null;
  jeda?: SinyalJeda | null;
}

/** The volume of an audio element. */
export const kerasElemen = (vol: unknown): number => saringReal(vol, 0, 100, 0) / 100;

interface OpsiElemen extends OpsiPutar {
  /** What the failure says. */
  gagal: string;
  /** Playback rate; the pitch stays. */
  laju?: number;
  /** Part of the length that has been played. */
  onProgress?: (bagian: number) => void;
}

/** So many sounds at once may begin without a click. */
const ELEMEN_TERBUKA = 4;
const terbuka: HTMLAudioElement[] = [];

/** Some browsers let an element sound by itself only after a gesture has loaded it: these are kept and used again. */
export function bukaElemenSaatGestur(): void {
  terbuka.push(...Array.from({ length: ELEMEN_TERBUKA }, () => new Audio()));
  saatGestur(() => {
    for (const audio of terbuka) audio.load();
  });
}

/** Plays a sound; ends with it, or at once when cancelled. */
export async function mainkanElemen(
  url: string,
  { vol = 100, signal, jeda, gagal, laju = 1, onProgress }: OpsiElemen,
): Promise<void> {
  if (signal?.aborted) return;
  const milik = terbuka.pop();
  const audio = milik ?? new Audio();
  audio.src = url;
  audio.preservesPitch = true;
  audio.defaultPlaybackRate = laju;
  audio.volume = kerasElemen(vol);
  const selesai = new AbortController();
  const sekali = { signal: selesai.signal };
  let lepasJeda: (() => void) | undefined;

  try {
    await new Promise<void>((habis, tolak) => {
      const tolakDenganTeks = () => tolak(new Error(gagal));
      const putar = () => {
        audio.playbackRate = laju;
        audio.play().catch((galat: unknown) => {
          // A pause right after the start refuses that start; the sound goes on when the run does.
          if (galat instanceof DOMException && galat.name === 'AbortError') return;
          console.error(gagal, galat);
          tolakDenganTeks();
        });
      };
      audio.addEventListener('ended', () => habis(), sekali);
      audio.addEventListener('error', tolakDenganTeks, sekali);
      audio.addEventListener(
        'timeupdate',
        () => {
          if (audio.duration > 0) onProgress?.(Math.min(1, audio.currentTime / audio.duration));
        },
        sekali,
      );
      signal?.addEventListener('abort', () => habis(), sekali);
      lepasJeda = jeda?.on((paused) => (paused ? audio.pause() : putar()));
      if (!jeda?.paused) putar();
    });
    if (!signal?.aborted) onProgress?.(1);
  } finally {
    selesai.abort();
    lepasJeda?.();
    audio.pause();
    audio.removeAttribute('src');
    audio.load();
    if (milik) terbuka.push(milik);
  }
}

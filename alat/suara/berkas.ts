import { type Cue, rekamCue } from './rekam';
import { sandikan } from './sandi';

export const PEMBUAT_SUARA = import.meta.filename;

/** The contents of a cue's `.ogg` and `.mp3`. */
export async function buatBerkasSuara(cue: Cue, denganMp3: boolean): Promise<Uint8Array[]> {
  return sandikan(await rekamCue(cue), denganMp3);
}

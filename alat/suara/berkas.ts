import { type Cue, rekamCue } from './rekam';
import { sandikan } from './sandi';

export const PEMBUAT_SUARA = import.meta.filename;

/** The contents of a cue's `.ogg` and `.mp3`. */
export async function buatBerkasSuara(cue: Cue): Promise<Uint8Array[]> {
  const { ogg, mp3 } = await sandikan(await rekamCue(cue));
  return [ogg, mp3];
}

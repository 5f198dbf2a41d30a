import { tampilkanToast } from '../../../inti/toko';

let kini: { audio: HTMLAudioElement; lepas: string } | undefined;
/** Counts the stops and the wishes to listen. */
let giliran = 0;

export function hentikanPratinjau(): void {
  giliran++;
  kini?.audio.pause();
  if (kini?.lepas) URL.revokeObjectURL(kini.lepas);
  kini = undefined;
}

/** Plays a file, by its address or its bytes, in place of the one that still plays. */
export function putarPratinjau(berkas: string | Blob, gagal = 'Berkas suara tidak bisa diputar.'): void {
  if (!berkas) return;
  hentikanPratinjau();
  const url = typeof berkas === 'string' ? berkas : URL.createObjectURL(berkas);
  const ini = { audio: new Audio(url), lepas: url === berkas ? '' : url };
  kini = ini;
  // It is also refused when another file takes over before it has begun.
  ini.audio.play().catch(() => kini === ini && tampilkanToast(gagal));
}

/** Plays a file when it has come, unless the preview was stopped or another sound was asked for meanwhile. */
export async function putarUnduhan(unduhan: Promise<Blob>, gagal: string): Promise<void> {
  const ini = ++giliran;
  const berkas = await unduhan;
  if (ini === giliran) putarPratinjau(berkas, gagal);
}

import { tampilkanToast } from '../../../inti/toko';

let kini: { audio: HTMLAudioElement; lepas: string } | undefined;

export function hentikanPratinjau(): void {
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

import { urlGambarAman } from '../overlay/dasar';

/** A picture address that every page may load: "" for anything but https. */
export function urlAvatar(nilai: unknown): string {
  const url = urlGambarAman(nilai);
  return url.startsWith('https:') ? url : '';
}

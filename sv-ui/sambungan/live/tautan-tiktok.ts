import type { SesiLive } from '../../inti/toko/keadaan';

/** The TikTok connection of a live: by the service or by the desktop app. A side that was switched off is no error. */
export function ringkasTautanTiktok(links: SesiLive['links']): { ok: boolean; err: string } {
  const sisi = [links?.cloud, links?.local];
  return {
    ok: sisi.some((tautan) => tautan?.connected),
    err: sisi.map((tautan) => tautan?.error ?? '').find((teks) => teks && !teks.includes('dimatikan')) ?? '',
  };
}

/*
 * Gives a refusal one shape: code throws it with a short code, and the constructor looks up the
 * HTTP status that goes with it. The code doubles as the error's message, and `lain` carries
 * further fields beside it.
 */
import type { ContentfulStatusCode } from 'hono/utils/http-status';

const STATUS: Record<string, ContentfulStatusCode> = {
  perlu_masuk: 401,
  akun_diblokir: 403,
  bukan_sesi_hp: 403,
  bukan_admin: 403,
  asal_ditolak: 403,
  hanya_komputer_ini: 403,
  jalur_tidak_ada: 404,
  kode_tidak_dikenal: 404,
  sesi_tidak_ada: 404,
  channel_tidak_ada: 404,
  media_tidak_ada: 404,
  sudah_live: 409,
  versi_bentrok: 409,
  sedang_live: 409,
  jendela_game_tertutup: 409,
  uji_saat_live: 409,
  roblox_belum_live: 409,
  overlay_tidak_ada: 409,
  draf_tidak_ada: 409,
  rilis_tidak_ada: 409,
  suara_luar_tidak_ada: 404,
  media_terlalu_besar: 413,
  terlalu_besar: 413,
  dokumen_terlalu_besar: 413,
  di_luar_berkas: 416,
  tunggu_sebentar: 429,
  terlalu_banyak_percobaan: 429,
  kesalahan_server: 500,
};

/** An answer that the pages tell apart by its code. */
export class GalatLayanan extends Error {
  readonly status: ContentfulStatusCode;
  constructor(
    readonly kode: string,
    readonly lain: Record<string, unknown> = {},
  ) {
    super(kode);
    // A code without a row above becomes 400, as `username_tidak_valid` and
    // `channel_terlalu_banyak` do, so only a refusal that needs another status must be listed.
    this.status = STATUS[kode] ?? 400;
  }
}

/*
 * Turns failures of service calls into one error type whose message can be shown to the streamer
 * as it stands. An answer's status and body go through galatDariJawaban, which picks the code and
 * hands the remaining fields to GalatApi; its constructor then has the text chosen. A call that
 * got no answer builds the error directly with a code of our own. Screens pass whatever they
 * caught to pesanGalat and get a text in every case.
 */
import { ambilMilik, keRekam } from '../../../sv-game/shared/bersih/saring';
import { modeHp } from '../../host/info-hp';
import { pilihSapaan } from '../../teks/sapaan';
import { TEKS_HP } from '../../teks/teks-hp';

/** Texts by the service's error code, in the desktop's voice. */
const TEKS_GALAT_API: Readonly<Record<string, string>> = {
  perlu_masuk: 'Sesi masuk berakhir. Silakan masuk lagi.',
  perlu_masuk_lagi: 'Sesi masuk berakhir. Silakan masuk lagi.',
  akun_diblokir: 'Akun ini diblokir. Hubungi dukungan Sorvani.',
  email_tidak_valid: 'Tulis alamat email yang benar dulu.',
  kode_salah: 'Kode masuk salah. Cek lagi 6 angkanya.',
  kode_kedaluwarsa: 'Kode masuk sudah kedaluwarsa. Minta kode baru.',
  terlalu_banyak_percobaan: 'Terlalu banyak percobaan. Minta kode baru.',
  tunggu_sebentar: 'Kode baru saja dikirim. Tunggu sebentar sebelum minta lagi, dan cek folder Spam.',
  email_gagal_terkirim: 'Email kode masuk gagal terkirim. Coba lagi sebentar lagi.',
  email_belum_siap: 'Pengiriman kode masuk sedang disiapkan. Coba lagi nanti.',
  username_tidak_valid: 'Username TikTok hanya boleh huruf, angka, titik, dan garis bawah.',
  tiktok_belum_terhubung: 'Hubungkan akun TikTok dulu di Akun › Sambungan.',
  tiktok_belum_terverifikasi: 'Pilih channel TikTok dulu di Akun › Sambungan.',
  tiktok_tidak_bisa_dibuka: 'Profil TikTok tidak bisa dibuka sekarang. Coba lagi sebentar lagi.',
  akun_tiktok_tidak_ada:
    'Akun TikTok itu tidak ditemukan. Cek ejaan username. Kalau baru ganti username di TikTok, tulis username yang baru. Akun yang dibanned atau dihapus tidak bisa dipakai.',
  channel_sedang_dipakai: 'Channel ini sedang dipakai. Pakai channel lain dulu, baru hapus.',
  channel_akun_lain: 'Itu akun TikTok lain. Pakai Tambah channel.',
  tiktok_sedang_live: 'Akhiri live dulu sebelum mengganti channel TikTok.',
  channel_terlalu_banyak:
    'Terlalu banyak channel baru hari ini. Pakai channel yang sudah tersimpan, atau coba lagi besok.',
  channel_tidak_ada: 'Channel itu tidak ada di daftarmu.',
  roblox_belum_terhubung: 'Hubungkan akun Roblox dulu di Akun › Sambungan.',
  sudah_live: 'Live sudah berjalan.',
  sesi_tidak_ada: 'Live ini sudah selesai.',
  media_tidak_ada: 'Media itu sudah dihapus dari pustaka.',
  media_terlalu_besar: 'Berkas terlalu besar (paling besar 25 MB).',
  jenis_media: 'Jenis berkas belum didukung. Pakai PNG, JPG, WebP, GIF, MP4, atau WebM.',
  media_penuh: 'Pustaka media sudah penuh (300 berkas). Hapus yang tidak dipakai dulu.',
  berkas_kosong: 'Berkasnya kosong.',
  game_tidak_dikenal: 'Game ini belum tersedia di server.',
  aksi_tidak_dikenal: 'Aksi itu tidak dikenal.',
  jendela_game_tertutup: 'Buka jendela game dulu.',
  event_tidak_dikenal: 'Jenis event uji tidak dikenal.',
  pilihan_tidak_dikenal: 'Pilihan tidak dikenal.',
  json_rusak: 'Permintaan rusak.',
  kesalahan_server: 'Server sedang bermasalah. Coba lagi sebentar lagi.',
  jaringan: 'Server Sorvani tidak bisa dihubungi. Periksa internet Anda.',
  game_tidak_untuk_hp: 'Game ini belum bisa dimainkan dari HP.',
  perlu_masuk_perangkat: 'Keluar lalu masuk lagi di aplikasi ini, ya.',
  perbarui_aplikasi: 'Aplikasi perlu diperbarui dulu sebelum bisa Mulai Live.',
  bukan_sesi_hp: 'Live ini dimulai dari PC. Lanjutkan dari PC, ya.',
};

/** The phone's own words for failures that a streamer meets there most. */
const teksGalatHp = (code: string): string | undefined =>
  ambilMilik({ jaringan: TEKS_HP.galatJaringan, kesalahan_server: TEKS_HP.galatUmum }, code);

/**
 * Takes the first text that exists: the service's own words, the phone's words when on the phone,
 * the shared table, then a general sentence. For kode_salah, a pesan of " Salah! " gives "Salah!",
 * while a blank one falls through to the table.
 */
function teksGalat(code: string, pesan: unknown): string {
  if (typeof pesan === 'string' && pesan.trim()) return pilihSapaan(pesan.trim());
  // Off the phone this is false, so the desktop goes straight on to the shared table.
  const teksHp = modeHp && teksGalatHp(code);
  if (teksHp) return teksHp;
  // Only the table's own keys may match: a code such as "constructor" must end at the general
  // sentence, not at something that every object inherits.
  const teks = ambilMilik(TEKS_GALAT_API, code);
  if (teks) return pilihSapaan(teks);
  return modeHp ? TEKS_HP.galatUmum : 'Ada kendala di server. Coba lagi sebentar lagi.';
}

/** Every failure of a service call; its message is the text to show. */
export class GalatApi extends Error {
  override name = 'GalatApi';
  /** The service's code, or our own `jaringan`, `kesalahan_server`, `perlu_masuk_lagi`. */
  readonly code: string;
  /** HTTP status; 0 when no answer came. */
  readonly status: number;
  /** The other fields of the error body. */
  readonly extra: Record<string, unknown>;

  /**
   * The text is fixed here, when the error is made. The field pesan is read for it but also stays
   * in extra.
   */
  constructor(code: string, status = 0, extra: Record<string, unknown> = {}) {
    super(teksGalat(code, extra.pesan));
    this.code = code;
    this.status = status;
    this.extra = extra;
  }
}

/** The failure that an error answer of the service stands for. */
export function galatDariJawaban(status: number, isi: unknown): GalatApi {
  // The body may be any JSON value, so it is made a record before its fields are read. Taking
  // error out leaves extra with the other fields only.
  const { error, ...extra } = keRekam(isi);
  // A missing, empty or non-text code becomes kesalahan_server, but the status stays: an HTML page
  // sent with 400 gives kesalahan_server and 400. An unknown code is kept as it came, so callers
  // can still compare it.
  return new GalatApi(typeof error === 'string' && error ? error : 'kesalahan_server', status, extra);
}

/**
 * Anything that is not a GalatApi gets the text for a network failure; its own message is not
 * shown, since it was not written for the streamer.
 */
export const pesanGalat = (galat: unknown): string =>
  galat instanceof GalatApi ? galat.message : teksGalat('jaringan', undefined);

import { bentuk, boolean, pilihan, rekamDari } from '../../../sv-game/shared/bersih/bentuk';
import { teksSaja } from '../../../sv-game/shared/bersih/saring';
import { ingatBersih } from '../../inti/model-aksi/ingat-bersih';
import { hitungan, perKunci, tanpaUlang, teks } from '../../inti/overlay/widget/medan';

// Which comments are read aloud.

/** Key, label and hint. */
export const modeBacaKomentar = [
  ['mati', 'Mati', 'Komentar tidak dibacakan.'],
  ['perintah', 'Pakai perintah', 'Hanya komentar yang diawali perintah. Paling aman.'],
  ['semua', 'Semua komentar', 'Setiap komentar yang lolos aturan dibacakan.'],
] as const;

/** The rules by which a viewer is read: key, label, hint, and the setting that holds the rule's minimum. */
export const AUDIENS_BACAAN = [
  ['semua', 'Semua penonton', 'Siapa saja (aturan lain jadi tidak berpengaruh).'],
  ['follower', 'Follower', 'Penonton yang mengikuti akun Anda.'],
  ['sub', 'Subscriber', 'Penonton yang berlangganan.'],
  ['mod', 'Moderator', 'Moderator live Anda.'],
  ['top', 'Top gifter', 'Tiga besar pengirim gift di live ini.'],
  ['fans', 'Anggota klub fans', 'Level klub fans minimal…', 'fansMin'],
  ['level', 'Level gifter TikTok', 'Lencana level gifter minimal…', 'lvMin'],
  ['gifter', 'Sudah kirim gift di live ini', 'Total gift penonton itu di live ini minimal…', 'koinMin'],
  ['vip', 'Daftar VIP', 'Username yang selalu dibacakan.'],
] as const;

/** Groups of viewers that may have a voice of their own. */
const KELOMPOK_BACAAN = { mod: 'Moderator', top: 'Top gifter', lain: 'Penonton lain' };
export type KelompokBacaan = keyof typeof KELOMPOK_BACAAN;

const NAMA_MAKS = 500;

/** The form in which viewers' names are compared. */
export const namaBacaan = (nama: unknown): string =>
  String(nama ?? '')
    .trim()
    .replace(/^@/, '')
    .toLowerCase();

const daftarNamaBacaan = (masuk: unknown): string[] =>
  tanpaUlang((Array.isArray(masuk) ? masuk : []).map(namaBacaan).filter(Boolean)).slice(0, NAMA_MAKS);

const SETELAN = bentuk({
  mode: pilihan(
    modeBacaKomentar.map(([mode]) => mode),
    'perintah',
  ),
  /** What a comment begins with in the mode "perintah". */
  awalan: teks(20, '!tts'),
  siapa: rekamDari(
    bentuk({
      semua: boolean(false),
      follower: boolean(true),
      sub: boolean(true),
      mod: boolean(true),
      top: boolean(true),
      fans: boolean(false),
      level: boolean(false),
      gifter: boolean(true),
      vip: boolean(true),
    }),
  ),
  fansMin: hitungan(5, 1, 99),
  lvMin: hitungan(10, 1, 100),
  koinMin: hitungan(10, 1, 1_000_000),
  vip: daftarNamaBacaan,
  blokir: daftarNamaBacaan,
  /** Seconds between two readings of one viewer. */
  jeda: hitungan(30, 0, 3600),
  /** The most readings that may wait. */
  antre: hitungan(5, 1, 50),
  format: teks(120, '{nama} bilang: {komentar}'),
  /** Every `koin` coins buy `bacaan` readings, which are good for `menit` minutes. */
  tiket: rekamDari(
    bentuk({
      on: boolean(true),
      koin: hitungan(1, 1, 100_000),
      bacaan: hitungan(1, 1, 100),
      menit: hitungan(10, 1, 240),
    }),
  ),
  /** Voice id and style, "" for the usual ones. */
  kelompok: perKunci(Object.keys(KELOMPOK_BACAAN) as KelompokBacaan[], () =>
    rekamDari(bentuk({ orang: teksSaja, gaya: teksSaja })),
  ),
  /** Moderators and top gifters are read first. */
  prioritas: boolean(true),
});

export type SetelanBacaan = ReturnType<typeof SETELAN.bersihkan>;

export const bersihkanSetelanBacaan = ingatBersih(SETELAN.bersihkan);

/*
 * Holds the wording for going live from a phone: the start guide, the status chips, the live
 * drawer and the end of a live. Texts with a changing part are functions, and the caller supplies
 * counts and seconds. The app's own name is the exception: the guide looks it up through
 * judulAplikasi unless a caller passes another.
 */
import { judulAplikasi } from '../../host/info-hp';

export const LIVE = {
  // Live page and start guide
  gameBelumTermuat: 'Game belum termuat. Kami coba lagi…',
  gameTerlaluBerat: 'Game ini terlalu berat untuk HP-mu. Ketuk Coba lagi, atau ganti game setelah live.',
  izinKameraDitolak: 'Izin kamera belum diberikan. Buka pengaturan HP untuk mengizinkan.',
  panduanJudul: 'Mulai siaran di TikTok',
  langkah1Judul: 'Buka TikTok, ketuk + lalu LIVE',
  langkah1Isi: 'Pilih jenis siaran Game seluler, tampilan tegak.',
  langkah2Judul: 'Ketuk Mulai LIVE, lalu Izinkan',
  // A default argument is worked out at each call, so the app's name is read when the guide is
  // drawn and not when this module loads. It has to match the name in the phone's list of apps,
  // because the user is told to pick it there.
  langkah2Isi: (aplikasi: string = judulAplikasi()) =>
    `HP akan meminta izin merekam layar. Pilih Satu aplikasi, lalu ${aplikasi}: notifikasi dan aplikasi lain tidak ikut tersiar. Tidak ada pilihan itu? Pilih Seluruh layar dan nyalakan Jangan Ganggu.`,
  // Uses the same default as the step before it. A caller that passes its own name should pass it
  // to both, or the guide would name two different apps.
  langkah3Judul: (aplikasi: string = judulAplikasi()) => `Kembali ke ${aplikasi}`,
  langkah3Isi: 'Game terbuka penuh dan langsung siap dimainkan.',
  panduanJanganGanggu: 'Nyalakan Jangan Ganggu supaya pesan masuk tidak ikut tersiar.',
  panduanMenunggu: 'Menunggu siaranmu…',
  panduanMenungguIsi: 'Begitu siaran TikTok-mu terbaca, tombol Mulai main menyala.',
  panduanTerbacaJudul: 'Siaranmu sudah terbaca!',
  panduanTerbacaIsi: 'Ketuk Mulai main untuk membuka game.',
  panduanLewati: 'Lewati, aku sudah live',
  panduanBatalTanya: 'Batalkan live ini?',
  putarJudul: 'Putar tablet ke posisi tegak untuk live',
  putarIsi: 'Penonton TikTok melihat layar tegak. Kalau tablet rebah, game-nya jadi kecil di HP mereka.',
  putarTetap: 'Tetap rebah',
  putarCatatan: 'Kartu ini hilang sendiri setelah tablet diputar.',

  // Live drawer, status chips and the end of the TikTok live
  cipEfekJalan: 'Efek jalan',
  cipMenungguTiktok: 'Menunggu siaran TikTok…',
  cipPutus: 'Sambungan putus sebentar, kami sambungkan lagi…',
  // One wording serves every count, since Indonesian nouns do not change after a number. There is
  // no special text for 0, so the caller should show this only when something was missed.
  cipTundaLewat: (jumlah: number) => `${jumlah} gift atau donasi terlewat dan tidak sempat diputar.`,
  cipPanas: 'HP-mu mulai panas. Kami pindah ke mode Hemat supaya live tetap lancar.',
  cipTunda: 'Ada efek gift atau donasi menunggu. Efeknya diputar begitu kamu kembali ke game.',
  // The default of 30 seconds is also written by hand in the help answer about delayed gifts. A
  // caller with another limit passes it here, but the help answer does not follow.
  laciTunda: (detik = 30) =>
    `Kalau kamu ke TikTok lebih dari ${detik} detik, efek gift dan donasi ditunda lalu diputar saat kamu kembali.`,
  // The count arrives as text, already formatted by the caller. The separator appears only along
  // with a game name: "12" and "Hantu Bekal" give "12 gift · Hantu Bekal", while "12" and an empty
  // name give just "12 gift".
  laciGift: (jumlah: string, game: string) => `${jumlah} gift${game && ` · ${game}`}`,
  laciKembali: 'Kembali ke game',
  laciBeranda: 'Ke Beranda',
  wajahIsi: 'Kamera depan di pojok layar, tanpa suara. Bisa digeser.',
  akhiriTanya: 'Akhiri live sekarang?',
  akhiriYa: 'Ya, akhiri',
  masukLagiNanti: 'Masuk lagi setelah live selesai.',
  // The seconds go into the text as they are, so a countdown calls this again with each new value
  // and should pass whole seconds.
  akhirOtomatisHitung: (detik: number) => `Live TikTok selesai. Live di sini berakhir sendiri dalam ${detik} dtk.`,
  akhirOtomatisTetap: 'Live TikTok sudah berakhir. Live di sini tetap jalan sampai kamu menekan Akhiri Live.',
  tetapLanjutOk: 'Oke, live tetap jalan sampai kamu menekan Akhiri Live.',
  sambungMulai: 'Menyambung lagi ke live TikTok…',
  sambungSudah: 'Live TikTok sudah tersambung.',
  sambungSedang: 'Sedang menyambung ke live TikTok…',
  // The waiting time is named only when it is above 0. With 15 the text ends in "Dicoba lagi
  // otomatis dalam 15 dtk.", and with 0 it ends right after "otomatis", so a finished or unknown
  // wait never reads as "dalam 0 dtk".
  sambungDibatasi: (detik: number) =>
    `TikTok sedang membatasi sambungan. Dicoba lagi otomatis${detik > 0 ? ` dalam ${detik} dtk` : ''}.`,
  sambungMati: 'Sambung ulang belum bisa dipakai sekarang. Kami tetap mencoba sendiri.',
  sambungCobaLagi: 'Sambungan ke live TikTok dicoba lagi.',
};

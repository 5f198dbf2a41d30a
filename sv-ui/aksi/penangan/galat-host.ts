/*
 * Turns the error codes of the desktop host into the Indonesian sentences that the streamer reads,
 * most of them with a hint on what to do next. Codes that call for the same remedy share one
 * constant, so their wording can't drift apart, while a code with its own remedy has its text in
 * the table. The table is built once, when the module loads, which is why the constants have to
 * stand above it. The keys must match the host's codes letter for letter; changing a sentence
 * affects only what is shown, but changing a key cuts the link to its code.
 */
import { tabelKunci } from '../../../sv-game/shared/bersih/saring';

/**
 * Serves `adb_tidak_ditemukan` and `scrcpy_belum_terpasang`: whichever of the two tools is
 * lacking, the streamer installs the phone components in the same place. The menu path is written
 * out again in `scrcpy_tidak_bisa_jalan`, and its first part in several texts about the link to
 * the phone, so a renamed menu has to be changed in all of them.
 */
const KOMPONEN_HP = 'Komponen HP belum terpasang. Pasang dulu di Akun › Sambungan › HP Android (satu klik).';
/**
 * Serves `hp_belum_diizinkan` and `hp_tidak_diizinkan`, where the phone itself has yet to accept
 * this PC and the answer is given on the phone's screen. The similar `hp_belum_diizinkan_aksi` is
 * another permission, given in the app through Uji, and must keep its own text, or the streamer
 * would look for a message that the phone doesn't show.
 */
const IZINKAN_PC = 'HP belum mengizinkan PC ini. Buka layar HP, lalu ketuk "Izinkan" pada pesan Debugging USB.';
/**
 * Serves `hp_tidak_menjawab` and also the bare `tidak_menjawab`, so a silence reported without
 * saying whose it is gets read as the phone's. Another part that can fall silent needs a code of
 * its own, as the PC key helper has with `pembantu_pc_tidak_menjawab`; otherwise the streamer is
 * sent to check a cable that has nothing to do with it.
 */
const HP_DIAM = 'HP tidak menjawab. Coba cabut-colok kabel atau sambungkan ulang.';
/**
 * Serves the three codes `alamat_salah`, `alamat_tidak_valid` and `alamat_tidak_sah`, which all
 * mean that the address can't be used as written. The example shows the port too, because an
 * address without one is incomplete here. An address that is well formed but doesn't lead to a
 * connection belongs to `sambung_gagal`, and `alamat_unduhan_salah` is about a download, not about
 * the phone.
 */
const ALAMAT_HP = 'Alamat HP tidak sah. Tulis alamat IPv4 beserta portnya, mis. 192.168.1.10:5555.';
/**
 * Serves `kode_salah` and `kode_pasangan_salah`, for a code that was refused; since it may just
 * have run out, the advice is to get a new one instead of typing the same one again. A code of the
 * wrong form has `kode_pasangan_tidak_sah`, which asks for 6 digits, and `pasangan_gagal` covers
 * the case where either the address or the code may be at fault.
 */
const KODE_PASANGAN = 'Kode pasangan salah atau sudah kedaluwarsa. Minta kode baru di HP.';
/**
 * Serves `berkas_tidak_ada` and `berkas_tidak_ditemukan`. It speaks of this PC because an action
 * can refer to a file that has since been moved or deleted there. The other file codes concern a
 * file that was found but can't be used, for its kind, size or content, and they ask for a
 * different file instead.
 */
const BERKAS_HILANG = 'Berkas tidak ditemukan di PC ini. Mungkin sudah dipindah atau dihapus.';

/** What the streamer reads for an error code of the desktop host. */
export const TEKS_GALAT_HOST = tabelKunci({
  // The phone components: finding, loading, installing.
  adb_tidak_ditemukan: KOMPONEN_HP,
  scrcpy_belum_terpasang: KOMPONEN_HP,
  sedang_live: 'Tidak bisa saat live. Akhiri live dulu.',
  sedang_mencari: 'Komponen HP sedang dicari di PC ini. Tunggu sampai selesai.',
  cermin_masih_terbuka: 'Cermin HP masih terbuka. Tutup semua jendela cermin dulu, lalu coba lagi.',
  sedang_memasang: 'Komponen HP sedang dipasang. Tunggu sampai selesai.',
  github_batas: 'Server unduhan sedang membatasi permintaan dari jaringan ini. Coba lagi beberapa menit lagi.',
  github_gagal: 'Server unduhan sedang bermasalah. Coba lagi beberapa menit lagi.',
  github_tidak_terjangkau: 'Server unduhan tidak terjangkau. Periksa internet PC ini, lalu coba lagi.',
  rilis_tidak_ditemukan: 'Versi komponen HP untuk PC ini tidak ditemukan di server unduhan. Coba lagi nanti.',
  sidik_tidak_ada: 'Tanda keaslian berkas tidak tersedia, jadi pemasangan dibatalkan demi keamanan.',
  alamat_unduhan_salah: 'Alamat unduhan komponen HP tidak dikenal, jadi pemasangan dibatalkan demi keamanan.',
  unduhan_gagal: 'Unduhan komponen HP terputus. Periksa internet PC ini, lalu coba lagi.',
  unduhan_terlalu_besar: 'Berkas unduhan jauh lebih besar dari seharusnya, jadi tidak dipasang. Coba lagi nanti.',
  unduhan_rusak: 'Berkas unduhan rusak atau sudah diubah, jadi tidak dipasang. Coba lagi.',
  ekstrak_gagal: 'Berkas unduhan tidak bisa dibuka. Pastikan ruang disk PC cukup, lalu coba lagi.',
  isi_unduhan_salah: 'Isi berkas unduhan tidak lengkap, jadi tidak dipasang. Coba lagi.',
  alat_tidak_bisa_jalan: 'Komponen HP tidak bisa dijalankan di PC ini (mungkin diblokir antivirus).',
  folder_bukan_scrcpy: 'Folder itu tidak berisi komponen HP. Pilih folder yang berisi berkas scrcpy.',
  impor_gagal: 'Komponen HP dari folder itu gagal disalin. Pastikan foldernya bisa dibuka, lalu coba lagi.',
  tidak_ada_versi_sebelumnya: 'Belum ada versi komponen HP sebelumnya di PC ini untuk dikembalikan.',

  // The phone mirror.
  scrcpy_tidak_bisa_jalan:
    'Cermin HP tidak bisa dijalankan di PC ini. Pasang ulang komponennya di Akun › Sambungan › HP Android.',
  adb_bentrok:
    'Ada aplikasi lain di PC ini yang sedang memakai sambungan HP. Tutup aplikasi itu, lalu buka cermin lagi.',
  adb_gagal_jalan: 'Sambungan HP tidak bisa dinyalakan di PC ini. Tutup lalu buka lagi aplikasi Sorvani.',
  cermin_video_gagal: 'HP tidak bisa mengirim gambar ke PC. Coba Resolusi maks 720, atau buka ulang cermin.',
  cermin_berhenti: 'Cermin HP berhenti sendiri. Periksa kabel atau Wi-Fi HP, lalu buka cermin lagi.',
  cermin_ditutup: 'Jendela cermin HP sudah ditutup. Buka lagi kalau masih dibutuhkan.',
  judul_jendela_kembar: 'Sudah ada jendela cermin terbuka dengan nama yang sama. Beri nama lain.',

  // The link to the phone.
  hp_tidak_tersambung: 'HP belum tersambung. Sambungkan lewat kabel USB atau Wi-Fi di Akun › Sambungan.',
  hp_tidak_dipilih: 'Ada beberapa HP yang tersambung. Pilih HP yang dipakai di Akun › Sambungan.',
  hp_belum_diizinkan: IZINKAN_PC,
  hp_tidak_diizinkan: IZINKAN_PC,
  hp_menolak_input: 'HP menolak ketukan dari PC. Nyalakan "Debugging USB (Setelan keamanan)" di Opsi pengembang.',
  hp_tidak_terjangkau: 'HP tidak terjangkau lewat Wi-Fi. Pastikan HP & PC memakai Wi-Fi yang sama.',
  hp_gagal_tersambung: 'HP gagal tersambung. Buka kunci layar HP, lalu sambungkan ulang di Akun › Sambungan.',
  hp_tidak_menjawab: HP_DIAM,
  tidak_menjawab: HP_DIAM,
  hp_perintah_gagal: 'HP menolak perintah ini. Buka kunci layar HP, lalu coba lagi.',
  shell_mati: 'Sambungan ke HP terputus. Sambungkan ulang di Akun › Sambungan.',
  shell_sibuk: 'HP masih mengerjakan perintah sebelumnya. Coba lagi sebentar lagi.',
  keluaran_terlalu_besar: 'Jawaban dari HP terlalu besar untuk dibaca. Coba lagi.',
  tangkapan_layar_gagal: 'Tangkapan layar HP gagal diambil. Buka kunci layar HP, lalu coba lagi.',
  ukuran_layar_tidak_terbaca: 'Ukuran layar HP tidak terbaca. Buka kunci layar HP, lalu sambungkan ulang.',
  aplikasi_tidak_ada: 'Aplikasi itu tidak terpasang di HP.',

  // Wireless pairing.
  alamat_salah: ALAMAT_HP,
  alamat_tidak_valid: ALAMAT_HP,
  alamat_tidak_sah: ALAMAT_HP,
  kode_salah: KODE_PASANGAN,
  kode_pasangan_salah: KODE_PASANGAN,
  kode_pasangan_tidak_sah: 'Kode pasangan berisi 6 angka.',
  pasangan_gagal: 'Belum berhasil berpasangan. Periksa alamat & kode (kode hanya berlaku sebentar).',
  sambung_gagal: 'HP belum bisa disambungkan lewat Wi-Fi. Periksa alamatnya di Akun › Sambungan, lalu coba lagi.',

  // Values and targets of steps.
  koordinat_tidak_sah: 'Titik ketuk di luar layar HP. Pilih ulang titiknya.',
  angka_tidak_sah: 'Ada angka di langkah ini yang tidak bisa dipakai. Periksa isi langkahnya.',
  durasi_tidak_sah: 'Lama waktu di langkah ini di luar batas. Periksa isi langkahnya.',
  paket_tidak_sah: 'Aplikasi HP di langkah ini tidak dikenal. Pilih ulang dari daftar aplikasi HP.',
  jendela_tidak_ditemukan: 'Jendela tujuan tidak ditemukan. Buka dulu aplikasinya di PC ini.',
  jendela_tidak_bisa_difokuskan: 'Jendela tujuan tidak bisa dibawa ke depan. Klik jendelanya sekali, lalu coba lagi.',
  jendela_tidak_bisa_diklik: 'Jendela tujuan sedang diperkecil, jadi tidak bisa diklik. Tampilkan jendelanya dulu.',
  jendela_tidak_dipilih: 'Jendela tujuan belum dipilih di langkah ini. Pilih dulu jendelanya.',
  titik_tertutup_jendela_lain: 'Titik klik tertutup jendela lain (mis. mode mini). Klik dibatalkan.',
  tombol_tidak_dikenal: 'Ada tombol di langkah ini yang tidak dikenal. Pilih ulang dari gambar keyboard.',
  hp_kombinasi_lama:
    'HP ini belum bisa menerima tombol bersama Ctrl/Alt/Shift atau kombinasi tombol (butuh Android 13 ke atas).',
  reboot_terlalu_cepat: 'Restart HP dilewati: HP baru saja dimulai ulang (masih dalam batas jeda).',
  teks_kosong: 'Teks langkah ini masih kosong (atau hanya berisi huruf yang tidak bisa diketik ke HP).',
  sabotase_tidak_dikenal: 'Jenis sabotase di langkah ini tidak dikenal. Pilih ulang jenisnya.',
  tombol_mouse_tidak_dikenal: 'Tombol mouse di langkah ini tidak dikenal. Pilih kiri, kanan, atau tengah.',
  input_ditolak_windows:
    'Windows menolak tombol atau klik ke jendela itu. Kalau game dijalankan sebagai administrator, jalankan Sorvani sebagai administrator juga.',

  // Permissions.
  jendela_belum_diizinkan:
    'Jendela tujuan belum diizinkan menerima tombol & klik dari aksi di PC ini. Tekan Uji pada aksinya, lalu pilih Izinkan.',
  tombol_sistem_diblokir:
    'Tombol sistem (Win, Alt+F4, Alt+Tab, …) diblokir untuk jendela ini. Ctrl+Alt+Del selalu diblokir.',
  jendela_tidak_boleh:
    'Jendela itu tidak boleh dikendalikan aksi (aplikasi Sorvani sendiri atau layar keamanan Windows).',
  hp_belum_diizinkan_aksi:
    'HP ini belum diizinkan menerima aksi dari PC ini. Tekan Uji pada aksi HP, lalu pilih Izinkan.',
  hp_aplikasi_belum_diizinkan:
    'Aplikasi yang terbuka di HP belum diizinkan menerima aksi dari PC ini. Tekan Uji pada aksinya, lalu pilih Izinkan.',

  // The helper program that presses PC keys.
  pembantu_pc_gagal_jalan: 'Pembantu tombol PC gagal dinyalakan (mungkin diblokir antivirus). Buka ulang aplikasinya.',
  pembantu_pc_tidak_ada: 'Pembantu tombol PC tidak ada. Pasang ulang aplikasi Sorvani.',
  pembantu_pc_mati: 'Pembantu tombol PC berhenti. Coba lagi, aplikasi menyalakannya ulang sendiri.',
  pembantu_pc_tidak_menjawab: 'Pembantu tombol PC tidak menjawab. Coba lagi sebentar lagi.',
  galat_pembantu: 'Pembantu tombol PC mengalami kendala. Coba lagi.',

  // The host itself.
  perintah_tidak_dikenal: 'Perintah ini belum dikenal aplikasi desktop. Perbarui aplikasi Sorvani.',
  hanya_windows: 'Langkah ini hanya jalan di Windows.',
  aplikasi_ditutup: 'Aplikasi Sorvani sedang ditutup, jadi perintah ini dibatalkan.',
  pengirim_tidak_sah: 'Perintah ditolak (bukan dari aplikasi Sorvani).',
  galat_tak_terduga: 'Ada kendala dengan HP/PC. Coba lagi.',

  // Files.
  berkas_tidak_ada: BERKAS_HILANG,
  berkas_tidak_ditemukan: BERKAS_HILANG,
  berkas_bukan_audio: 'Berkas itu bukan suara. Pilih berkas seperti MP3, WAV, atau OGG.',
  berkas_terlalu_besar: 'Berkas itu terlalu besar. Pilih berkas yang lebih kecil.',
  berkas_tidak_cocok: 'Isi berkas tidak cocok dengan jenisnya. Pilih berkas lain.',

  // The speech service.
  tts_offline: 'Internet tidak terjangkau',
  tts_ditolak: 'Layanan suara sedang menolak permintaan',
  tts_timeout: 'Layanan suara terlalu lama menjawab',
  tts_kosong: 'Layanan suara tidak mengirim bunyi',
  tts_teks_kosong: 'Tidak ada teks yang bisa dibacakan.',
  tts_suara_salah: 'Orang suara itu tidak dikenal. Pilih yang lain.',
  tts_tidak_tersedia: 'Suara bacaan ini belum ada di versi aplikasi Anda.',
});

/**
 * Holds the wording for the news screen and for notices on the phone. Entries are plain strings
 * except the two that must name a game or a version, which are functions filled in by the caller.
 * The long notification texts state behaviour, such as a check about once an hour without sound,
 * so they have to be kept in step with what the app does.
 */
export const KABAR = {
  // News, notices and phone notifications
  kabarLabel: 'Kabar',
  kabarLabelBaru: 'Kabar, ada kabar baru',
  kabarJudul: 'Kabar',
  kabarKosong: 'Belum ada kabar baru.',
  kabarKosongIsi: 'Game baru, pengumuman, dan versi baru muncul di sini.',
  kabarTiktokBelum: 'Sambungkan akun TikTok-mu supaya bisa live.',
  kabarNotif: 'Izinkan notifikasi supaya kami bisa mengingatkan saat live masih jalan.',
  // The name is followed directly by a full stop, so it should come without closing punctuation of
  // its own.
  kabarGameBaru: (game: string) => `Game baru: ${game}. Sudah bisa dimainkan dari HP.`,
  // Takes the bare version number: 3.21.1 gives "Yang baru di Sorvani 3.21.1", the same wording as
  // the titles in the release list.
  kabarRilis: (versi: string) => `Yang baru di Sorvani ${versi}`,
  gameBaru: 'Game baru',
  cobaJuga: 'Coba juga',
  versiBaru: 'Versi baru aplikasi sudah siap. Unduh di situs Sorvani, halaman /hp.',
  bukaHalamanUnduh: 'Buka halaman unduh',
  kabarHpJudul: 'Pemberitahuan di HP',
  kabarHpSakelar: 'Kabar Sorvani',
  kabarHpIsi:
    'Pengumuman, game baru, dan versi aplikasi baru muncul di bilah notifikasi HP walau aplikasi ditutup. Diperiksa kira-kira tiap jam, tanpa suara.',
  kabarHpPerbarui:
    'Perbarui aplikasi dulu supaya kabar bisa muncul di bilah notifikasi HP. Unduh di situs Sorvani, halaman /hp.',
  kabarHpIzinDitolak: 'Notifikasi untuk Sorvani masih mati. Izinkan di pengaturan HP, lalu coba lagi.',
  kabarHpUji: 'Coba pemberitahuan',
  kabarHpUjiJudul: 'Pemberitahuan Sorvani menyala',
  kabarHpUjiIsi: 'Kabar pengumuman, game baru, dan versi baru akan muncul seperti ini.',
  kabarHpUjiTerkirim: 'Terkirim. Lihat bilah notifikasi HP-mu.',
};

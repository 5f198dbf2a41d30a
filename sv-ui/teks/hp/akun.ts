/** A question and its answer, or a phone maker and the way through its settings. */
type Pasangan = readonly [judul: string, isi: string];

/**
 * Each pair is a question and then its answer, told apart by position alone, so swapping the two
 * would still compile. The answer about delayed gifts has its 30 seconds written into the text.
 * The live drawer states the same limit through the default of laciTunda, so the two must be
 * changed together.
 */
const FAQ: readonly Pasangan[] = [
  [
    'Menu Game Seluler tidak ada',
    'Menu itu dibuka TikTok per akun, bukan dari Sorvani. Perbarui TikTok-mu dulu. Kalau masih belum ada, kamu tetap bisa live dari PC.',
  ],
  [
    'Suara game tidak terdengar penonton',
    'Saat memulai siaran, izinkan TikTok merekam suara HP. Lalu naikkan volume media HP-mu.',
  ],
  [
    'HP panas',
    'Pilih kualitas Hemat di laci live, lepas casing, dan jangan isi daya cepat sambil live. Game 3D paling berat untuk HP.',
  ],
  [
    'Efek gift tertunda',
    'Kalau kamu keluar dari game lebih dari 30 detik, efek gift menunggu dulu. Begitu kamu kembali, semuanya diputar berurutan.',
  ],
  [
    'Komentar di dalam game mengganggu',
    'Matikan di laci live, yang terbuka lewat tombol logo Sorvani di layar game. Kolom komentar TikTok sendiri hanya bisa diatur di TikTok.',
  ],
];

/** How each maker's settings let the app run on in the background. */
const baterai = (aplikasi: string): readonly Pasangan[] => [
  [
    'Xiaomi / POCO / Redmi',
    `Pengaturan › Aplikasi › ${aplikasi} › Penghemat baterai › Tanpa batasan. Nyalakan juga Mulai otomatis.`,
  ],
  ['OPPO / realme', `Pengaturan › Aplikasi › ${aplikasi} › Penggunaan baterai › Izinkan aktivitas latar belakang.`],
  ['vivo', `Pengaturan › Baterai › Manajemen daya latar belakang › ${aplikasi} › Jangan batasi.`],
  ['Samsung', `Pengaturan › Aplikasi › ${aplikasi} › Baterai › Tidak dibatasi.`],
  ['Infinix / Tecno', `Pengaturan › Aplikasi › ${aplikasi} › Baterai › Tidak dibatasi. Nyalakan juga Mulai otomatis.`],
];

/**
 * Collects the texts for the account and help screens in one object. Most entries are fixed
 * strings, but baterai is a function and has to be called with the app's name, which it puts into
 * the settings path of each phone maker; faq is the finished list and needs no call. The texts
 * akunPesanHapus and bantuanHubungi differ from the rest in voice: they are messages that the user
 * sends to support, so they speak as "saya", while the other texts speak to the user as "kamu" or
 * "-mu". Keep that difference when rewording them.
 */
export const AKUN = {
  akunBeginiTampil: 'Begini kamu tampil',
  akunTiktok: 'Akun TikTok',
  akunTiktokGanti: 'Ganti akun TikTok',
  akunTersambung: 'Tersambung',
  akunBelumVerif: 'Belum ada channel',
  akunBelumSambung: 'Belum tersambung',
  tampilSedangLive: 'Tampilkan saya di Sedang live',
  tampilSedangLiveIsi: 'Streamer lain melihat foto, nama, game, dan lama live-mu.',
  tampilWebDiscord: 'Tampilkan saya di website & Discord saat live',
  tampilWebDiscordIsi:
    'Siapa pun bisa melihat foto, nama, game, dan lama live-mu di website Sorvani. Kabar live-mu juga masuk ke Discord komunitas. Kalau dimatikan, kabarnya dihapus.',
  tampilGagal: 'Pilihan belum tersimpan. Coba lagi, ya.',
  akunPengaturan: 'Pengaturan',
  akunNotifikasi: 'Notifikasi',
  akunNyala: 'Nyala',
  akunMati: 'Mati',
  akunTema: 'Tema',
  akunTemaJudul: 'Tema aplikasi',
  akunTemaIsi: 'Tersimpan di HP ini.',
  akunPerangkat: 'Perangkat ini',
  akunKeluarTanya: 'Keluar dari akun ini di HP ini?',
  akunHapusIsi: 'Minta hapus akun lewat WhatsApp. Kami bantu prosesnya.',
  akunPesanHapus: 'Halo Sorvani, saya mau minta hapus akun Sorvani saya.',
  tidakBerafiliasi: 'Sorvani tidak berafiliasi dengan TikTok.',
  bantuanJudul: 'Bantuan',
  bantuanHubungi: 'Halo Sorvani, saya butuh bantuan dengan aplikasi HP.',
  faq: FAQ,
  bateraiJudul: 'Supaya live tidak berhenti sendiri',
  baterai,
};

/** A showcase card of a major release. Paths are relative to the control app's page. */
export interface KartuRilis {
  /**
   * The heading of the card and one of its two required fields, the other being isi. On a card
   * about a game it is the game's name as viewers know it, not its id. One card covers two games
   * and joins both names with "&". The cards that gather smaller changes are headed "Lainnya di"
   * and the version, so that number must be kept equal to the versi of the entry around it.
   */
  judul: string;
  /**
   * A short badge, such as "Game baru" or "Tampilan baru". It is free text with no fixed set of
   * values, so nothing should be decided by comparing it. The "Lainnya" cards go without one,
   * which is why the field is optional and a missing badge has to be handled.
   */
  lencana?: string;
  /** Id of the game that the card is about. */
  game?: string;
  /**
   * The cards with a logo are the ones that name a game, and the path follows that game's id:
   * zombi has its logo in the folder zombi-logo. The id is not checked against the path, so a
   * copied card needs both changed. As a relative path it depends on the page that shows it, so a
   * page in another folder has to resolve it first.
   */
  logo?: string;
  /** A line icon, on cards without a logo. */
  ikon?: string;
  /**
   * The large picture of a game card, taken from the game's own folder, which is the id without
   * "-logo". Cards with an icon have no poster, so the layout must also work with text alone.
   * Wherever a poster is given, alt is given with it.
   */
  poster?: string;
  video?: string;
  /**
   * Describes the poster in words for those who cannot see it, telling what happens in the scene
   * and not just naming the game. The type does not demand it next to a poster, so a new card with
   * a picture and no alt would still compile. The second picture has a text of its own and does
   * not use this one.
   */
  alt?: string;
  /**
   * A second picture for a card that presents two games. Path and description sit together in one
   * object and both are required, so this picture cannot be added without its text. In the joint
   * card of 3.4.0 it shows Undakan Langit, while the logo, the poster, the game id and the button
   * all belong to Kuali vs Belanga.
   */
  gambar2?: { src: string; alt: string };
  /**
   * Paragraphs in reading order, one string for each. The cards below have one or two. Bold words
   * work here, but both pairs of asterisks must stand in the same string, since each paragraph is
   * a separate text. The field is required, so a card without pictures or points still has
   * something to say.
   */
  isi: string[];
  /**
   * Short phrases for a list below the paragraphs, without bold words and without a closing full
   * stop. A card with nothing to list leaves the field out instead of giving an empty array, so
   * readers must allow for undefined. Numbers in these phrases, such as the 20 gift actions of
   * Candi Awan, are typed by hand and tell how things stood at that release.
   */
  poin?: string[];
  /**
   * The words on the card's button. In the list below it appears exactly on the cards that have a
   * game id, which gives the button a game to lead to. A label without an id would have no target
   * named in the card, so the two should be added or removed together.
   */
  tombol?: string;
}

/** One release. Texts may hold bold words between double asterisks. */
export interface EntriKabarRilis {
  /** Three numbers joined by points; the oldest entry names a series. */
  versi: string;
  /** ISO date; absent on the series. */
  tanggal?: string;
  /**
   * A readable name for an entry that stands for more than one release. The series uses "3.2.x dan
   * sebelumnya", while its versi stays the plain 3.2, so that sorting by number still puts it
   * last. Single releases leave it out, as their version number is already a proper name.
   */
  label?: string;
  /**
   * A span of months written as ready text, given on the series in place of tanggal. It is not an
   * ISO date, so it must be shown as it is and never parsed or compared. Code that reads tanggal
   * has to allow for an entry that has only this field.
   */
  periode?: string;
  /**
   * A full title for the larger releases, always "Yang baru di Sorvani" and the version. The
   * version is typed a second time here and nothing compares it with versi, so a copied entry
   * needs both changed. Every entry with showcase cards has a title, but a title does not mean
   * that there are cards: 3.7.0 has one and no splash.
   */
  judul?: string;
  /**
   * The release in one or two plain sentences, without bold words, so it can also be used where
   * asterisks would be shown as they are. It is required, and on the oldest entry it is the only
   * account of what changed, because that entry has no items in baru.
   */
  ringkas: string;
  /**
   * The changes, one string for each. Many begin with a bold name, then a dash and the
   * explanation; smaller ones are ordinary sentences. The array is required but may be empty, as
   * on the series, so it can be looped over without a check, while a heading above it should
   * depend on its length. Asterisks must be closed within the same string.
   */
  baru: string[];
  /**
   * Showcase cards in their order of appearance, with the main news first and the "Lainnya" card
   * last where there is one. It is left out on releases without a showcase, so a reader must test
   * for the field before taking a first card. The entries that have it are releases ending in .0,
   * but not each of those has it: 3.12.0, for example, brings a new game and has no cards.
   */
  splash?: KartuRilis[];
}

/** Newest first. The first entry is the app's own version and the phone's release notice. */
export const KABAR_RILIS: readonly EntriKabarRilis[] = [
  {
    versi: '3.21.1',
    tanggal: '2026-11-04',
    ringkas:
      'Aplikasi HP: pemberitahuan kabar di HP, suara bacaan saat live dari HP, game Roblox bisa dikendalikan dari HP, dan Lereng Berani 2D / 2.5D di HP.',
    baru: [
      '**Lereng Berani 2D dan 2.5D di HP** — pilihan tampilan di HP sama dengan PC, dengan tombol sentuh GAS / REM',
      '**Pemberitahuan kabar di HP** — pengumuman, game baru, dan versi baru muncul di bilah notifikasi walau aplikasi ditutup. Bisa dimatikan di layar Kabar.',
      '**Suara bacaan saat live dari HP** — HP membacakan gift, aksi, dan komentar dengan aturan yang sama seperti di PC',
      '**Game Roblox dikendalikan dari HP** — mulai live di sini, masukkan kode sambung 6 angka, lalu main di aplikasi Roblox',
    ],
  },
  {
    versi: '3.21.0',
    tanggal: '2026-11-04',
    ringkas:
      'Aplikasi HP: moderasi penonton dan kata terlarang, daftar streamer yang sedang live, tata letak khusus tablet, dan lima tema warna. Tab Riwayat dan Akun dikunci selama live supaya data pribadimu tidak ikut tersiar ke penonton.',
    baru: [
      '**Moderasi dari HP** — kata terlarang, penonton diblokir, dan batas aksi gratis langsung berlaku di live yang sedang berjalan',
      '**Sedang live** — lihat siapa saja yang sedang main, lalu tonton live-nya di TikTok dengan satu ketukan. Kamu sendiri yang memilih mau tampil atau tidak.',
      '**Tata letak tablet** — menu pindah ke samping, sedangkan Game dan Riwayat tampil dua panel',
      '**Lima tema warna** — Bara, Samudra, Neon, Hutan, dan Terang',
      'Tab **Riwayat** dan **Akun** dikunci selama live dan terbuka lagi setelah live selesai.',
    ],
  },
  {
    versi: '3.20.1',
    tanggal: '2026-11-03',
    ringkas: 'Perbaikan aplikasi HP: sambungan yang putus sebentar pulih sendiri tanpa memuat ulang game.',
    baru: [
      'Sambungan yang putus sebentar pulih sendiri. Game tidak dimuat ulang, dan gift tidak dihitung dua kali.',
      'Tombol **Sambungkan sekarang** di laci live menampilkan sisa waktu tunggunya.',
    ],
  },
  {
    versi: '3.20.0',
    tanggal: '2026-11-03',
    ringkas:
      'Riwayat, peringkat gifter, dan statistik live sekarang ada di HP, lengkap dengan kartu MVP yang siap dibagikan.',
    baru: [
      '**Rincian live** — gift per tim, lima gifter teratas, dan aksi yang paling sering jalan di tiap live',
      '**Kartu MVP** — tiga gifter teratas jadi satu gambar siap dibagikan, dengan warna tema aplikasimu',
      '**Peringkat dan Statistik** — pilih rentang waktu, untuk semua game atau satu game saja',
      '**Samarkan nama penonton** — satu sakelar menyamarkan semua nama di layar laporan',
    ],
  },
  {
    versi: '3.19.2',
    tanggal: '2026-11-03',
    ringkas: 'Perbaikan: HP yang mulai panas pindah sendiri ke kualitas Hemat tanpa memutus live.',
    baru: [
      'Saat HP mulai panas, game pindah ke kualitas **Hemat** dan live tetap jalan.',
      'Game 3D di HP dibatasi 30 gambar per detik supaya baterai lebih awet.',
    ],
  },
  {
    versi: '3.19.1',
    tanggal: '2026-11-03',
    ringkas: 'Perbaikan urutan gift di HP dan tombol kembali saat live.',
    baru: [
      'Gift yang diseret di mode **Ubah urutan** tetap berada di timnya sendiri.',
      'Tombol kembali di HP membuka laci live, tidak lagi meninggalkan game.',
    ],
  },
  {
    versi: '3.19.0',
    tanggal: '2026-11-03',
    ringkas: 'Aksi gift, aturan main, dan suara game bisa diatur langsung dari HP, tanpa membuka PC.',
    baru: [
      '**Gift tim di HP** — ganti gift, matikan baris, atau seret untuk mengubah urutan. Gift teratas jadi gift utama tim.',
      '**Aksi gratis** — tentukan apa yang terjadi saat penonton like, follow, share, atau mengetik kata gabung',
      '**Tersimpan otomatis** — perubahan di HP langsung sama di PC. Selama live dari HP, pengaturan dikunci dulu.',
    ],
  },
  {
    versi: '3.18.0',
    tanggal: '2026-11-03',
    ringkas: 'Halaman Suara game: dengar tiap suara, atur volumenya, dan ganti dengan suaramu sendiri.',
    baru: [
      '**Dengar contoh 1 lomba** — satu lomba penuh diputar langkah demi langkah, jadi kamu tahu bunyinya sebelum live',
      '**Ganti suara** — pakai suara lain dari game yang sama atau berkasmu sendiri',
      '**Volume per kelompok** — Mati, Pelan, Sedang, atau Keras untuk musik, efek gift, dan penonton',
    ],
  },
  {
    versi: '3.17.0',
    tanggal: '2026-11-03',
    ringkas: 'Simpan beberapa channel TikTok di satu akun, lalu pilih mau live ke channel yang mana.',
    baru: [
      '**Beberapa channel TikTok** — tambah channel cukup dengan username, tanpa sandi',
      '**Live ke channel ini?** — channel ditanyakan dulu sebelum live, jadi gift tidak terbaca dari akun yang salah',
      'Channel tidak bisa diganti selama live berjalan. Akhiri live dulu, baru pindah channel.',
    ],
  },
  {
    versi: '3.16.1',
    tanggal: '2026-11-03',
    ringkas: 'Perbaikan: username TikTok yang berubah bisa diperbarui tanpa menghapus channel.',
    baru: [
      'Baru ganti username di TikTok? Tulis username barunya di channel yang sama, tidak perlu menambah channel lagi.',
      'Live yang terbaca dari akun TikTok lain langsung diakhiri, lengkap dengan alasannya.',
    ],
  },
  {
    versi: '3.16.0',
    tanggal: '2026-11-03',
    ringkas: 'Live dari HP mulai diuji: game jalan di HP-mu dan disiarkan lewat Game Seluler TikTok.',
    baru: [
      '**Live dari HP** — pilih game, ketuk Mulai Live, lalu ikuti tiga langkah memulai siaran di TikTok',
      '**Mode aman** — selama live, beranda menyembunyikan email, data akun, dan live terakhirmu',
      '**Gelembung wajah** — kamera depan tampil di pojok game dan bisa digeser',
      '**Efek gift tidak hilang** — gift yang masuk saat kamu membuka TikTok diputar begitu kamu kembali ke game',
    ],
  },
  {
    versi: '3.15.1',
    tanggal: '2026-11-03',
    ringkas: 'Perbaikan letak overlay di tampilan baru Lereng Berani.',
    baru: [
      'Letak overlay 2D, 2.5D, dan 3D disimpan terpisah, jadi ganti tampilan tidak mengacak susunanmu.',
      'Nama pengirim gift yang panjang tidak lagi menutupi kendaraan di sebelahnya.',
    ],
  },
  {
    versi: '3.15.0',
    tanggal: '2026-11-03',
    judul: 'Yang baru di Sorvani 3.15.0',
    ringkas:
      'Lereng Berani punya tampilan 2.5D dan 2D dengan seninya sendiri. Gift, aturan main, dan jarak dorongnya tetap sama.',
    baru: [
      '**Tampilan 2.5D** — lintasan melewati 6 zona dari pagi sampai malam, dan pengirim gift naik di kendaraannya',
      '**Tampilan 2D** — tampak samping, 12 mobil, dan 10 zona lintasan',
      '**Uji gift dari aplikasi** — kirim gift percobaan ke jendela game sebelum live',
    ],
    splash: [
      {
        judul: 'Lereng Berani',
        lencana: 'Tampilan baru',
        game: 'tanjakan',
        logo: './sv-games/tanjakan-logo/ikon-128.webp',
        poster: './sv-games/tanjakan/adu-dorong.webp',
        alt: 'Mobil streamer didorong bus dari belakang dan ditahan truk sawit dari depan',
        isi: [
          'Tanjakan yang sama, sekarang dengan tiga cara melihatnya: **3D**, **2.5D**, dan **2D** tampak samping.',
          'Pilih tampilannya di Aturan main. Gift dan aturanmu tidak berubah.',
        ],
        poin: ['6 zona dari pagi sampai malam di 2.5D', '12 mobil di 2D', 'Letak overlay sendiri untuk tiap tampilan'],
        tombol: 'Coba Lereng Berani',
      },
      {
        judul: 'Lainnya di 3.15.0',
        ikon: 'lainnya',
        isi: [
          '**Uji gift dari aplikasi** mengirim gift percobaan ke jendela game, jadi kamu bisa mencoba aksi sebelum live.',
        ],
      },
    ],
  },
  {
    versi: '3.14.0',
    tanggal: '2026-11-02',
    judul: 'Yang baru di Sorvani 3.14.0',
    ringkas:
      'Candi Awan hadir di Roblox, dan Undakan Langit punya versi Tangga melayang dengan 10 tingkat aksi tiap tim.',
    baru: [
      '**Candi Awan** — avatar Roblox-mu memanjat batu melayang sampai tangga 1.000. Tim NAIK mendorong, Tim TURUN menarik.',
      '**Tangga melayang** — versi baru Undakan Langit dengan 10 tingkat aksi tiap tim dan podium di akhir ronde',
      '**Kode sambung Roblox** — masukkan 6 angka dari layar game, dan game Roblox langsung ikut live-mu',
    ],
    splash: [
      {
        judul: 'Candi Awan',
        lencana: 'Game Roblox baru',
        game: 'menara',
        logo: './sv-games/menara-logo/ikon-128.webp',
        poster: './sv-games/menara/raksasa.webp',
        alt: 'Avatar Roblox melompat di atas awan, dikejar raksasa merah bertanduk',
        isi: ['Panjat batu-batu melayang dengan avatar Roblox-mu, lalu bertahan di puncak sampai hitungan habis.'],
        poin: ['Tim NAIK lawan Tim TURUN', '20 aksi gift', 'Sambung cukup dengan kode 6 angka'],
        tombol: 'Coba Candi Awan',
      },
      {
        judul: 'Undakan Langit',
        lencana: 'Versi Baru',
        game: 'tangga',
        logo: './sv-games/tangga-logo/ikon-128.webp',
        poster: './sv-games/tangga/duel.webp',
        alt: 'Pemanjat di tengah tangga langit, diperebutkan dua tim di atas awan',
        isi: [
          'Di **Tangga melayang**, tiap tim punya 10 tingkat aksi dan penontonnya ikut tampil di layar.',
          'Versi klasik tetap ada. Dorongan yang sedang jalan ikut terbawa saat versi diganti.',
        ],
        tombol: 'Coba Undakan Langit',
      },
      {
        judul: 'Lainnya di 3.14.0',
        ikon: 'lainnya',
        isi: ['Daftar kesiapan live sekarang menunjukkan apakah game Roblox-mu sudah tersambung.'],
      },
    ],
  },
  {
    versi: '3.13.0',
    tanggal: '2026-10-31',
    judul: 'Yang baru di Sorvani 3.13.0',
    ringkas: 'Tiga game baru sekaligus: Hantu Bekal, Pentol Mendaki, dan Sultan Bola di Roblox.',
    baru: [
      '**Hantu Bekal** — Tim Lapar mendorong zombimu ke pintu dapur, Tim Kebun menahannya',
      '**Pentol Mendaki** — pembeli mendorong gerobak pentol ke pasar malam, Geng Oyen menariknya ke kolam',
      '**Sultan Bola** — penonton menendang penalti, kamu kipernya',
      '**Musik sendiri di Sultan Bola** — pilih berkas musik di PC, dan lagunya berganti mengikuti jalannya babak',
    ],
    splash: [
      {
        judul: 'Hantu Bekal',
        lencana: 'Game baru',
        game: 'zombi',
        logo: './sv-games/zombi-logo/ikon-128.webp',
        poster: './sv-games/zombi/jebol.webp',
        alt: 'Zombi membawa kotak bekal menjebol pintu dapur',
        isi: ['Zombimu lapar dan pintu dapur tinggal 900 meter lagi. Tim Lapar mendorong, Tim Kebun menghadang.'],
        poin: ['10 tingkat aksi tiap tim', 'Pintu dapur yang bisa jebol'],
        tombol: 'Coba Hantu Bekal',
      },
      {
        judul: 'Pentol Mendaki',
        lencana: 'Game baru',
        game: 'pentoldaki',
        logo: './sv-games/pentoldaki-logo/ikon-128.webp',
        poster: './sv-games/pentoldaki/adu.webp',
        alt: 'Gerobak pentol di tanjakan berhadapan dengan kucing oranye yang cemberut',
        isi: ['Bawa gerobak pentol ke pasar malam di puncak bukit. Kamu melompati rintangan, penonton yang mendorong.'],
        poin: ['Tim Pembeli lawan Geng Oyen', 'Lintasan berganti tiap ronde'],
        tombol: 'Coba Pentol Mendaki',
      },
      {
        judul: 'Sultan Bola',
        lencana: 'Kini terbuka',
        game: 'sultanbola',
        logo: './sv-games/sultanbola-logo/ikon-128.webp',
        poster: './sv-games/sultanbola/hujan.webp',
        alt: 'Pemain bermahkota berlari di lapangan di bawah hujan koin',
        isi: ['Gol jadi poin penonton, tepisan jadi poinmu. Makin besar gift-nya, makin istimewa tendangannya.'],
        tombol: 'Coba Sultan Bola',
      },
      {
        judul: 'Lainnya di 3.13.0',
        ikon: 'lainnya',
        isi: ['Sultan Bola bisa memakai musikmu sendiri dari PC. Pakai musik yang boleh kamu putar di live, ya.'],
      },
    ],
  },
  {
    versi: '3.12.0',
    tanggal: '2026-10-31',
    ringkas: 'Game baru Waduk Bocor: Tim Penjaga menambal bendungan, Tim Banjir berusaha menjebolnya.',
    baru: [
      '**Waduk Bocor** — gift menaikkan atau menurunkan air, dan gift besar bisa meretakkan temboknya',
      '**Derek di tanganmu** — geser derek, lalu jatuhkan karung tepat di titik yang bocor',
    ],
  },
  {
    versi: '3.11.1',
    tanggal: '2026-10-30',
    ringkas: 'Perbaikan: cara menang yang diganti di tengah ronde baru berlaku di ronde berikutnya.',
    baru: [
      'Cara menang **Lereng Berani** dikunci saat ronde mulai, jadi hasil ronde yang sedang jalan tidak berubah.',
      'Hitungan WIN tetap tersimpan saat jendela game dimuat ulang.',
    ],
  },
  {
    versi: '3.11.0',
    tanggal: '2026-10-30',
    ringkas: 'Pilih sendiri cara menang Lereng Berani: bertahan di garis finis, menjebol tembok, atau keduanya.',
    baru: [
      '**Cara menang** — bertahan melewati garis sampai waktunya habis, menjebol tembok lawan, atau dua-duanya berlaku',
      '**Gift WIN +1 dan WIN −1** — satu gift pilihanmu langsung menambah atau mengurangi hitungan menang',
    ],
  },
  {
    versi: '3.10.0',
    tanggal: '2026-10-30',
    ringkas: 'Donasi dari Saweria, Trakteer, dan SociaBuzz sekarang ikut menjalankan aksi game.',
    baru: [
      '**Donasi jadi koin** — tentukan berapa rupiah dihitung satu koin, lengkap dengan contoh hasilnya',
      '**Teks bio** — cara main lewat donasi sudah ditulis rapi, tinggal disalin ke bio TikTok-mu',
      '**Donasi uji** — coba efeknya dulu sebelum live',
    ],
  },
  {
    versi: '3.9.0',
    tanggal: '2026-10-30',
    ringkas: 'Susun sendiri overlay Lereng Berani: geser, ubah ukurannya, dan pilih satu dari lima gaya.',
    baru: [
      '**Editor letak** — seret tiap bagian overlay. Garis bantu menjaganya tetap lurus dan tidak tertutup tampilan TikTok.',
      '**Lima gaya overlay** — dari balap bercahaya sampai arcade berpiksel',
    ],
  },
  {
    versi: '3.8.1',
    tanggal: '2026-10-27',
    ringkas: 'Perbaikan: kata kasar yang ditulis dengan angka, spasi, atau huruf unik ikut tersaring.',
    baru: [
      'Kata kasar yang disamarkan dengan angka, spasi, atau huruf unik dibacakan sebagai "piip".',
      'Gift beruntun dibacakan sekali di akhir, tidak satu per satu.',
    ],
  },
  {
    versi: '3.8.0',
    tanggal: '2026-10-27',
    ringkas: 'Gift, donasi, dan komentar penonton bisa dibacakan otomatis saat live.',
    baru: [
      '**Suara bacaan** — atur kecepatan dan nadanya, lalu dengar contohnya',
      '**Baca komentar** — semua komentar, hanya yang memakai perintah, atau mati',
      '**Gift memberi giliran** — pengirim gift bisa mendapat hak supaya komentarnya dibacakan',
    ],
  },
  {
    versi: '3.7.2',
    tanggal: '2026-10-27',
    ringkas: 'Perbaikan: gift tidak terhitung dua kali setelah sambungan PC putus.',
    baru: [
      'Gift yang masuk saat sambungan putus dikirim ulang begitu tersambung, dan tiap gift dihitung tepat sekali.',
      'Aplikasi memberi tahu kalau ada event live yang terlewat.',
    ],
  },
  {
    versi: '3.7.1',
    tanggal: '2026-10-27',
    ringkas: 'Perbaikan kecil untuk cara main Dua Kubu dan papan giftnya.',
    baru: [
      'Penonton yang mengirim gift dari kolom tim lain langsung pindah ke tim itu.',
      'Gift yang sudah dipakai di satu tingkat tidak bisa terpasang dua kali di tim yang sama.',
    ],
  },
  {
    versi: '3.7.0',
    tanggal: '2026-10-26',
    judul: 'Yang baru di Sorvani 3.7.0',
    ringkas:
      'Cara main Dua Kubu untuk Kuali vs Belanga dan Lomba Perahu: dua tim berlomba otomatis, kamu jadi komentatornya.',
    baru: [
      '**Dua Kubu** — dua tim penonton berlomba di jalur masing-masing, lomba demi lomba tanpa henti',
      '**Papan gift 10 tingkat** — satu gift per tim di tiap tingkat, dengan harga koin yang kamu atur sendiri',
      '**Tahan lawan** — gift di tingkat pilihanmu menghentikan tim lawan beberapa detik',
    ],
  },
  {
    versi: '3.6.0',
    tanggal: '2026-10-21',
    judul: 'Yang baru di Sorvani 3.6.0',
    ringkas: 'Panel aksi baru: penonton melihat gift mana menjalankan aksi apa, langsung di siaranmu.',
    baru: [
      '**Panel aksi** — isinya ikut berubah sendiri saat kamu mengganti gift sebuah aksi',
      '**Aksi yang sedang jalan** — penonton melihat aksinya menyala dan sisa waktunya',
    ],
    splash: [
      {
        judul: 'Panel aksi',
        lencana: 'Untuk semua game',
        ikon: 'overlay',
        isi: ['Tampilkan daftar gift dan aksinya di siaran. Penonton tidak perlu bertanya lagi gift apa untuk apa.'],
        poin: ['Ikut berubah otomatis', 'Banyak pilihan gaya', 'Satu URL overlay untuk OBS dan LIVE Studio'],
      },
    ],
  },
  {
    versi: '3.5.0',
    tanggal: '2026-10-21',
    judul: 'Yang baru di Sorvani 3.5.0',
    ringkas: 'Buat aksimu sendiri: satu gift bisa memutar suara, menekan tombol di PC, atau mengetuk layar HP.',
    baru: [
      '**Aksi buatan sendiri** — susun langkahnya: suara, bacaan, tombol PC, ketukan di HP, atau jeda',
      '**Game luar** — pakai aksi itu di game lain yang kamu mainkan, tidak hanya di game Sorvani',
      '**Izin dulu** — aksi yang menekan tombol atau mengeklik baru jalan setelah kamu setujui di PC itu',
    ],
    splash: [
      {
        judul: 'Aksi buatan sendiri',
        lencana: 'Baru',
        ikon: 'aksi',
        isi: [
          'Pilih gift-nya, susun langkahnya, selesai. Aksi jalan berurutan saat banyak gift masuk bersamaan.',
          'Aksi yang berubah harus disetujui lagi, jadi tidak ada yang bisa menggerakkan PC-mu diam-diam.',
        ],
      },
    ],
  },
  {
    versi: '3.4.6',
    tanggal: '2026-10-21',
    ringkas: 'Perbaikan: pengaturan yang diubah di dua perangkat tidak lagi saling menimpa.',
    baru: ['Kalau pengaturan baru diubah dari perangkat lain, versi terbarunya dimuat dan kamu diberi tahu.'],
  },
  {
    versi: '3.4.5',
    tanggal: '2026-10-20',
    ringkas: 'Perbaikan sambungan ke live TikTok yang baru dimulai.',
    baru: [
      'Live TikTok yang baru mulai terbaca lebih cepat, tanpa menekan sambung ulang.',
      'Live di Sorvani ikut berakhir saat live TikTok-mu selesai. Ada hitungan mundurnya, dan bisa dibatalkan.',
    ],
  },
  {
    versi: '3.4.4',
    tanggal: '2026-10-20',
    ringkas: 'Perbaikan: ronde yang sedang jalan kembali setelah jendela game dimuat ulang.',
    baru: ['Jendela game yang tertutup atau dimuat ulang melanjutkan ronde terakhir di live yang sama.'],
  },
  {
    versi: '3.4.3',
    tanggal: '2026-10-19',
    ringkas: 'Perbaikan gambar gift yang kosong di papan gift dan daftar aksi.',
    baru: ['Gift tanpa gambar sekarang tampil dengan huruf awal namanya, tidak lagi kotak kosong.'],
  },
  {
    versi: '3.4.2',
    tanggal: '2026-10-19',
    ringkas: 'Perbaikan irama gendang Lomba Perahu di PC yang lambat.',
    baru: ['Kayuhan yang tepat di ketukan gendang tetap terhitung **SERENTAK** walau gambar tersendat.'],
  },
  {
    versi: '3.4.1',
    tanggal: '2026-10-19',
    ringkas: 'Perbaikan ukuran jendela game yang tegak dan mendatar.',
    baru: ['Pilihan layar **Tegak 9:16** dan **Mendatar 16:9** sekarang diingat untuk tiap game.'],
  },
  {
    versi: '3.4.0',
    tanggal: '2026-10-19',
    judul: 'Yang baru di Sorvani 3.4.0',
    ringkas: 'Tiga game baru: Kuali vs Belanga, Undakan Langit, dan Lomba Perahu.',
    baru: [
      '**Kuali vs Belanga** — balap karung di pasar malam. Ketuk tepat saat mendarat supaya loncatanmu MULUS.',
      '**Undakan Langit** — panjat 1.000 anak tangga. Tim NAIK mendorongmu, Tim TURUN menjatuhkanmu.',
      '**Lomba Perahu** — kayuh perahu panjang mengikuti tabuhan gendang dan kalahkan perahu saingan',
      '**Kata gabung** — penonton masuk tim cukup dengan mengetik kata timnya di komentar',
    ],
    splash: [
      {
        judul: 'Kuali vs Belanga & Undakan Langit',
        lencana: '2 game baru minggu ini',
        game: 'kualibelanga',
        logo: './sv-games/kualibelanga-logo/ikon-128.webp',
        poster: './sv-games/kualibelanga/splash.webp',
        alt: 'Si Kuali dan Belanga balap karung di pasar malam',
        gambar2: {
          src: './sv-games/tangga/splash.webp',
          alt: 'Pemanjat berlari menaiki tangga di atas awan menuju mahkota',
        },
        isi: [
          '**Kuali vs Belanga**: loncat di dalam karung, sementara penonton mendorong atau menarikmu.',
          '**Undakan Langit**: naik terus sampai puncak, lalu bertahan di sana.',
        ],
        tombol: 'Coba Kuali vs Belanga',
      },
      {
        judul: 'Lomba Perahu',
        lencana: 'Game baru',
        game: 'pacu3',
        logo: './sv-games/pacu3-logo/ikon-128.webp',
        poster: './sv-games/pacu3/splash.webp',
        alt: 'Dua perahu panjang beradu di sungai, dengan gendang di pojok layar',
        isi: ['Kayuh tepat di ketukan gendang. Kalau anak pacumu SERENTAK, perahumu melaju lebih kencang.'],
        poin: ['Lomba 1.000 meter', 'Penonton ikut jadi anak pacu', 'Foto finis di garis akhir'],
        tombol: 'Coba Lomba Perahu',
      },
      {
        judul: 'Lainnya di 3.4.0',
        ikon: 'lainnya',
        isi: ['Dengan **kata gabung**, penonton bisa memilih tim tanpa mengirim gift.'],
      },
    ],
  },
  {
    versi: '3.3.0',
    tanggal: '2026-10-08',
    ringkas: 'Papan juara, raja live, dan target live untuk overlay siaranmu.',
    baru: [
      '**Papan juara dan raja live** — pengirim gift teratas tampil di siaran, dan juara baru diumumkan',
      '**Target live** — pasang target like, koin, atau follower, dan penonton melihat kemajuannya',
      'Nama yang tidak ingin tampil di papan bisa disembunyikan.',
    ],
  },
  {
    versi: '3.2',
    label: '3.2.x dan sebelumnya',
    periode: 'September–Oktober 2026',
    ringkas: 'Aplikasi per game, Lereng Berani, overlay & OBS satu link.',
    baru: [],
  },
];

/*
 * Holds the showcase: for each game its texts, colours and the paths of its pictures and videos.
 * Small helpers turn a folder and a file name into a path, so an entry names just the file, and
 * two of them build whole lists of captioned pictures. The list is built once, when the module
 * loads, which is why the helpers have to be declared above it. Other code finds a card through
 * cariEtalase, which compares ids and returns the first match. The freeze covers the outer list;
 * the cards inside are kept read-only by their types.
 */
import type { InfoGame } from '../../inti/katalog/katalog-game';

/** A picture with its caption. */
export interface MomenEtalase {
  /**
   * Shown text, not a key. In a Dua Kubu block it already carries its prefix, as in "Dua Kubu:
   * hasil akhir", so a screen must not add it again.
   */
  nama: string;
  /**
   * The complete path, such as ./sv-games/zombi/lari.webp, not the bare file name that the entries
   * below use as a key.
   */
  img: string;
}

/** A game in the showcase. Paths are relative to the page. */
export interface KartuEtalase {
  /** "" for a game that is only announced. */
  id: InfoGame['id'];
  /**
   * Not unique: pacu and pacu3 are both called "Lomba Perahu". Tell cards apart by id, also when
   * one is needed as a key in a list.
   */
  nama: string;
  /**
   * Says little about which optional fields are filled. The one "terpasang" card, royale, has no
   * picture, video or feature list, and neither has the one "segera" card, while "baru" covers
   * both full cards and the two without pictures, lari and jelajah.
   */
  status: 'baru' | 'terpasang' | 'segera';
  /** Still being tested. */
  uji?: boolean;
  /**
   * Free text in two parts around a "·": the kind of game, then the two sides or, for a Roblox
   * game, the word Roblox. No field of the card holds the platform, so this wording and the
   * tagline are where a reader learns it.
   */
  jenis: string;
  /**
   * Missing for royale and for the announced game, so a screen has to do without it.
   */
  tagline?: string;
  /**
   * Required, unlike the tagline, so even a card without pictures has a text to show.
   */
  desk: string;
  /**
   * Independent of the lettering in the next field: pacu3 takes the logo alone out of what merek
   * returns. Cards that have no brand folder, such as lari, leave out both.
   */
  logo?: string;
  /**
   * The name of the game as a picture. Where it is missing, as for pacu3, the plain name is the
   * one thing left to show.
   */
  tulisan?: string;
  /**
   * A poster does not imply a video: gerobak has pictures and no video. Check this field by itself
   * before building a player.
   */
  video?: string;
  /**
   * May be the same file as the card picture; pacu3 uses its splash for both.
   */
  poster?: string;
  /**
   * Missing for lari, jelajah, royale and the announced game. These four do have colours, and the
   * cards without colours (tanjakan, bendungan and pacu) do have this picture, so each card in the
   * list offers at least one of the two. Keep that when adding an entry, or a screen has neither
   * to draw with.
   */
  kartu?: string;
  /**
   * An extra picture that gerobak alone sets, so nothing may count on it.
   */
  seni?: string;
  /** Dark base, darker shade, accent. */
  warna?: readonly [string, string, string];
  /**
   * Short lines of four or five per card, without a full stop. Royale and the announced game have
   * none, and there the field is missing rather than empty.
   */
  fitur?: readonly string[];
  /**
   * Set for tanjakan alone. Its themes lie in folders of their own, such as tanjakan-gurun, so the
   * entry calls gambar for each one; momen could not build this list, since it takes one folder
   * for all its pictures.
   */
  tema?: readonly MomenEtalase[];
  /**
   * Shown in the order in which the entry writes its keys, because Object.entries keeps that order
   * for names like these. A key made of digits alone would jump to the front, so give files names
   * with letters. A card can lack this list and still have a Dua Kubu block, as pacu3 does.
   */
  momen?: readonly MomenEtalase[];
  /**
   * All or nothing: once the block is there, its two videos, poster and moments are all required.
   * Its moments stay apart from those of the card, so a screen that wants both has to join the two
   * lists itself. Set for kualibelanga and pacu3.
   */
  duakubu?: { video: string; videoTegak: string; poster: string; momen: readonly MomenEtalase[] };
}

/**
 * The folder is often the id of the game but need not be: gambar('tanjakan-gurun', 'adu-dorong')
 * gives ./sv-games/tanjakan-gurun/adu-dorong.webp. Both parts are plain strings that go in as they
 * are, so a misspelt one still compiles and shows up only as a picture that does not load.
 */
const gambar = (folder: string, nama: string): string => `./sv-games/${folder}/${nama}.webp`;
/**
 * The default name fits most games: video('zombi') gives ./sv-games/zombi/pratinjau-datar.webm.
 * The entries of tanjakan, bendungan and pacu pass "pratinjau" because they use a file of that
 * name. Leaving the argument out there would point to another file.
 */
const video = (folder: string, nama = 'pratinjau-datar'): string => `./sv-games/${folder}/${nama}.webm`;
/**
 * Meant to be spread into a card, so its two keys must be named like the fields of KartuEtalase.
 * The files lie in a folder beside that of the game: merek('zombi') gives
 * ./sv-games/zombi-logo/ikon-128.webp as the logo. It sets both fields without checking that the
 * files exist, so an entry with only an icon has to pick the logo out, as pacu3 does.
 */
const merek = (id: string) => ({
  logo: gambar(`${id}-logo`, 'ikon-128'),
  tulisan: gambar(`${id}-logo`, 'tulisan'),
});

/** Moments of one folder: file name to caption. */
const momen = (folder: string, isi: Readonly<Record<string, string>>): MomenEtalase[] =>
  Object.entries(isi).map(([berkas, nama]) => ({ nama, img: gambar(folder, berkas) }));

/**
 * Works on the folder of the game itself, which also holds its other pictures; hence the "duakubu"
 * in each file name. The captions pass through momen first and then get their prefix, so entries
 * write them in lower case: for pacu3, the key "duakubu-hasil" with "hasil akhir" becomes the
 * caption "Dua Kubu: hasil akhir" with the picture ./sv-games/pacu3/duakubu-hasil.webp. The wide
 * and the upright video have fixed names, so a game needs both files before it can use this.
 */
const duakubu = (id: string, isi: Readonly<Record<string, string>>): KartuEtalase['duakubu'] => ({
  video: video(id, 'pratinjau-duakubu-datar'),
  videoTegak: video(id, 'pratinjau-duakubu'),
  poster: gambar(id, 'duakubu'),
  momen: momen(id, isi).map(({ nama, img }) => ({ nama: `Dua Kubu: ${nama}`, img })),
});

/** The showcase of the games, in its order. */
export const ETALASE_GAME = Object.freeze<readonly KartuEtalase[]>([
  {
    id: 'tanjakan',
    nama: 'Lereng Berani',
    status: 'baru',
    jenis: 'Adu dorong mobil · Tim maju lawan Tim mundur',
    tagline: 'Game web 3D · Anda menyetir mobilnya',
    desk: 'Mobil Anda menanjak di lereng curam. Gift satu tim mendorongnya sampai finis, gift tim lawan menyeretnya turun kembali ke start.',
    ...merek('tanjakan'),
    video: video('tanjakan', 'pratinjau'),
    poster: gambar('tanjakan', 'roket-terbang'),
    kartu: gambar('tanjakan', 'ledakan'),
    fitur: [
      'Sepuluh tingkat kendaraan untuk tiap tim',
      'Adu kuat saat dua tim bertemu di bemper',
      'Pengirim gift tampil dengan nama dan foto',
      'Papan gift dan aturan menang bisa Anda atur',
    ],
    tema: [
      { nama: 'Lereng hijau', img: gambar('tanjakan', 'adu-dorong') },
      { nama: 'Gurun', img: gambar('tanjakan-gurun', 'adu-dorong') },
      { nama: 'Gunung salju', img: gambar('tanjakan-salju', 'adu-dorong') },
      { nama: 'Bulan', img: gambar('tanjakan-bulan', 'roket-terbang') },
    ],
    momen: momen('tanjakan', {
      'adu-dorong': 'Dua tim saling dorong',
      'roket-terbang': 'Roket menyembur dari belakang',
      ledakan: 'Truk TNT menghantam bemper',
      menang: 'Mobil masuk finis',
    }),
  },
  {
    id: 'zombi',
    nama: 'Hantu Bekal',
    status: 'baru',
    uji: true,
    jenis: 'Lari rintangan · Tim Lapar lawan Tim Kebun',
    tagline: 'Game web 3D · Anda memimpin zombi ke dapur',
    desk: 'Zombi lapar berlari menuju Pintu Dapur. Tim Lapar menyemangatinya sampai pintu jebol, Tim Kebun menghadangnya sampai pingsan di garis mulai.',
    ...merek('zombi'),
    video: video('zombi'),
    poster: gambar('zombi', 'jebol'),
    kartu: gambar('zombi', 'kartu'),
    warna: ['#3A2416', '#21140C', '#9FE0C4'],
    fitur: [
      'Sepuluh tingkat aksi untuk tiap tim',
      'Zombi jalan sendiri kalau Anda sedang menyapa',
      'Pendukung berjajar di pinggir jalan',
      'Aksi puncak dengan adegan sinematik',
    ],
    momen: momen('zombi', {
      lari: 'Zombi mencium bau dapur',
      kebun: 'Tim Kebun menghadang',
      jebol: 'Pintu Dapur jebol',
      pingsan: 'Zombi pingsan',
      menang: 'Pesta bekal',
    }),
  },
  {
    id: 'pentoldaki',
    nama: 'Pentol Mendaki',
    status: 'baru',
    uji: true,
    jenis: 'Gerobak menanjak · Tim Pembeli lawan Geng Oyen',
    tagline: 'Game web · Anda melompati rintangan',
    desk: 'Gerobak pentol Anda mendaki bukit menuju pasar malam. Tim Pembeli mendorongnya naik, Geng Oyen mendorongnya turun sampai nyebur ke kolam.',
    ...merek('pentoldaki'),
    video: video('pentoldaki'),
    poster: gambar('pentoldaki', 'adu'),
    kartu: gambar('pentoldaki', 'kartu'),
    warna: ['#12324A', '#0B1F2E', '#FFB85A'],
    fitur: [
      'Ringan, lancar juga di HP',
      'Satu tombol: lompat',
      'Adu dorong pembeli lawan kucing',
      'Gerbang pasar malam terbuka saat menang',
    ],
    momen: momen('pentoldaki', {
      adu: 'Adu dorong di tanjakan',
      lompat: 'Gerobak melompati batu',
      'geng-oyen': 'Geng Oyen datang',
      kolam: 'Nyebur ke kolam',
      menang: 'Pasar malam terbuka',
    }),
  },
  {
    id: 'bendungan',
    nama: 'Waduk Bocor',
    status: 'baru',
    uji: true,
    jenis: 'Bertahan · Tim Penjaga lawan Tim Banjir',
    tagline: 'Game web 3D · Anda menjatuhkan karung pasir',
    desk: 'Waduk hampir jebol dan Anda memegang dereknya. Tim Penjaga menurunkan air dan menambal dinding, Tim Banjir menaikkan air dan menghantamnya.',
    ...merek('bendungan'),
    video: video('bendungan', 'pratinjau'),
    poster: gambar('bendungan', 'adu-kuat'),
    kartu: gambar('bendungan', 'jebol'),
    fitur: [
      'Bocor muncul di tempat yang dihantam gift',
      'Derek karung pasir di tangan Anda',
      'Air naik dan turun mengikuti dua tim',
      'Lembah ikut banjir saat bendungan jebol',
    ],
    momen: momen('bendungan', {
      aksi: 'Karung pasir dijatuhkan',
      'adu-kuat': 'Dua tim adu kuat',
      tambal: 'Bocor tertambal',
      jebol: 'Bendungan jebol',
      selamat: 'Lembah selamat',
    }),
  },
  {
    id: 'pacu',
    nama: 'Lomba Perahu',
    status: 'baru',
    uji: true,
    jenis: 'Balap perahu · Jalur Kawan lawan Jalur Lawan',
    tagline: 'Game web 3D · Anda menjaga irama dayung',
    desk: 'Perahu panjang Anda berpacu melawan satu perahu lain. Jalur Kawan mendorong perahu Anda dan menjebak lawan, Jalur Lawan melakukan sebaliknya.',
    ...merek('pacu'),
    video: video('pacu', 'pratinjau'),
    poster: gambar('pacu', 'naga'),
    kartu: gambar('pacu', 'aksi'),
    fitur: [
      'Ketukan gendang menentukan laju',
      'Ombak besar, buaya, dan perahu naga',
      'Pendayung mengikuti gift penonton',
      'Sungai dengan penonton di tepinya',
    ],
    momen: momen('pacu', {
      aksi: 'Dua perahu sejajar',
      naga: 'Naga sungai muncul',
      ombak: 'Ombak besar lewat',
      turbo: 'Dayung turbo',
      juara: 'Juara di garis finis',
    }),
  },
  {
    id: 'tangga',
    nama: 'Undakan Langit',
    status: 'baru',
    jenis: 'Panjat menara · Tim NAIK lawan Tim TURUN',
    tagline: 'Game web · Anda memanjat seribu anak tangga',
    desk: 'Anda memanjat seribu anak tangga ke langit. Tim NAIK mendorong Anda ke puncak, Tim TURUN menarik Anda ke bawah dan menjebol temboknya.',
    ...merek('tangga'),
    video: video('tangga'),
    poster: gambar('tangga', 'menang'),
    kartu: gambar('tangga', 'duel'),
    warna: ['#22123C', '#140A26', '#FFC93C'],
    fitur: [
      'Dua versi: klasik dan melayang',
      'Ringan, lancar juga di HP',
      'Tembok bertahan sampai jebol',
      'Kartu besar untuk gift besar',
      'Aksi gratis bisa dipilih untuk tiap tim',
    ],
    momen: momen('tangga', {
      splash: 'Menara di atas awan',
      memanjat: 'Naik terus',
      duel: 'Dua tim berebut',
      jebol: 'Tembok jebol',
      menang: 'Sampai di puncak',
    }),
  },
  {
    id: 'kualibelanga',
    nama: 'Kuali vs Belanga',
    status: 'baru',
    jenis: 'Balap karung · Tim KUALI lawan Tim BELANGA',
    tagline: 'Game web · Anda meloncat mengikuti irama',
    desk: 'Si Kuali ikut balap karung di pasar malam dan Anda yang meloncat. Tim KUALI mendorongnya ke finis, Tim BELANGA menjegal dan menariknya mundur.',
    ...merek('kualibelanga'),
    video: video('kualibelanga'),
    poster: gambar('kualibelanga', 'adu'),
    kartu: gambar('kualibelanga', 'splash'),
    warna: ['#1B1446', '#0F0B2A', '#FFB347'],
    fitur: [
      'Loncat tepat irama jadi lebih jauh',
      'Foto finis saat selisihnya tipis',
      'Piala dan pawai untuk pemenang',
      'Ringan, lancar juga di HP',
      'Mode Dua Kubu untuk adu gift murni',
    ],
    momen: momen('kualibelanga', {
      balapan: 'Balapan di pasar malam',
      adu: 'Saling kejar',
      kilat: 'Loncatan kilat',
      foto: 'Foto finis',
      menang: 'Si Kuali juara',
    }),
    duakubu: duakubu('kualibelanga', {
      duakubu: 'dua tim berhadapan',
      'duakubu-sinema': 'serangan besar',
      'duakubu-hasil': 'hasil akhir',
    }),
  },
  {
    id: 'pacu3',
    nama: 'Lomba Perahu',
    status: 'baru',
    jenis: 'Perahu panjang · Tim KAWAN lawan Tim LAWAN',
    tagline: 'Game web · Anda menabuh gendang',
    desk: 'Anda menabuh gendang di perahu panjang yang sedang berlomba. Tim KAWAN mendorong jalur Anda dari buritan, Tim LAWAN menahannya dari luan.',
    logo: merek('pacu3').logo,
    video: video('pacu3'),
    poster: gambar('pacu3', 'splash'),
    kartu: gambar('pacu3', 'splash'),
    warna: ['#0F3A3A', '#08201F', '#FFB347'],
    fitur: [
      'Tabuhan tepat membuat kayuhan serentak',
      'Penonton jadi anak pacu bernama',
      'Tiga tingkat kesulitan irama',
      'Ringan, lancar juga di HP',
      'Mode Dua Kubu untuk adu gift murni',
    ],
    duakubu: duakubu('pacu3', {
      duakubu: 'dua perahu berhadapan',
      'duakubu-sinema': 'satwa sungai datang',
      'duakubu-hasil': 'hasil akhir',
    }),
  },
  {
    id: 'lari',
    nama: 'Adu Sprint',
    status: 'baru',
    jenis: 'Lomba lari · Roblox',
    tagline: 'Game Roblox · Anda berlari bersama penonton',
    desk: 'Penonton ikut lomba lari dengan avatar Roblox-nya. Gift mempercepat pelari si pengirim atau menghambat pelari di depannya, dan Anda berlari di lintasan yang sama.',
    warna: ['#173A5E', '#0E2236', '#FFD23F'],
    fitur: [
      'Sampai 100 pelari dalam satu lomba',
      'Lima aksi membantu, lima aksi mengganggu',
      'Empat tema lintasan bergantian',
      'Cukup komentar untuk ikut',
    ],
  },
  {
    id: 'jelajah',
    nama: 'Jelajah Jauh',
    status: 'baru',
    jenis: 'Lari jauh · Roblox',
    tagline: 'Game Roblox · Anda menjelajah bersama penonton',
    desk: 'Lomba lari jauh mengelilingi lima zona, dari stadion sampai pantai. Gift membuat pelari si pengirim melesat, dan juara bertahan menjaga win streak-nya.',
    warna: ['#0F4D3A', '#082A20', '#FFE45C'],
    fitur: [
      'Lima zona dalam satu putaran',
      'Sampai 300 pelari',
      'Win streak pelari disorot kamera',
      'Musik bisa dari file di PC Anda',
    ],
  },
  {
    id: 'sultanbola',
    nama: 'Sultan Bola',
    status: 'baru',
    uji: true,
    jenis: 'Adu penalti · Roblox',
    tagline: 'Game Roblox · Anda menjaga gawang',
    desk: 'Penonton antre menendang penalti dan Anda kipernya. Makin besar gift, makin sulit tendangannya ditepis.',
    ...merek('sultanbola'),
    video: video('sultanbola'),
    poster: gambar('sultanbola', 'hujan'),
    kartu: gambar('sultanbola', 'kartu'),
    warna: ['#0D1F3C', '#081326', '#FFD23F'],
    fitur: [
      'Lima jenis tendangan',
      'Win streak kiper tersimpan',
      'Empat arena, dari stadion sampai kampung',
      'Cukup komentar untuk ikut menendang',
    ],
    momen: momen('sultanbola', {
      tendang: 'Tendangan penonton',
      hujan: 'Hujan Bola',
      adu: 'Kiper lawan penendang',
      gol: 'Gol',
      juara: 'Juara babak',
    }),
  },
  {
    id: 'menara',
    nama: 'Candi Awan',
    status: 'baru',
    uji: true,
    jenis: 'Panjat awan · Roblox',
    tagline: 'Game Roblox · Anda memanjat batu melayang',
    desk: 'Anda melompati batu-batu melayang sampai puncak. Tim NAIK menerbangkan Anda, Tim TURUN menjatuhkan Anda dan menjebol temboknya.',
    ...merek('menara'),
    video: video('menara'),
    poster: gambar('menara', 'raksasa'),
    kartu: gambar('menara', 'kartu'),
    warna: ['#22123C', '#140A26', '#FFC93C'],
    fitur: [
      'Dua puluh aksi, sepuluh untuk tiap tim',
      'Gift besar menguasai layar',
      'Bertahan sepuluh hitungan di puncak untuk menang',
      'Penonton ikut dengan avatar Roblox-nya',
    ],
    momen: momen('menara', {
      memanjat: 'Melompat dari batu ke batu',
      raksasa: 'Buto Ijo menghadang',
      badai: 'Angin puyuh',
      puncak: 'Sampai di puncak',
    }),
  },
  {
    id: 'gerobak',
    nama: 'Pedati Ngebut',
    status: 'baru',
    uji: true,
    jenis: 'Balap pedati · Roblox',
    tagline: 'Game Roblox · Anda memimpin lomba pedati',
    desk: 'Penonton naik pedati dan berlomba di jalan desa. Setiap gift mendorong pedati si pengirim, gift besar juga menahan pedati terdepan.',
    ...merek('gerobak'),
    poster: gambar('gerobak', 'senja'),
    kartu: gambar('gerobak', 'balapan'),
    seni: gambar('gerobak', 'seni'),
    warna: ['#3A1C0E', '#21100A', '#FFB547'],
    fitur: [
      'Penonton duduk bersama di satu pedati',
      'Lima tingkat dorongan',
      'Kuda bantuan dan balon pawai',
      'Duel PK dengan streamer lain',
    ],
    momen: momen('gerobak', {
      balapan: 'Balapan di jalan desa',
      senja: 'Menjelang senja',
      lumpur: 'Terjebak lumpur',
      turbo: 'Dorongan turbo',
      tabrak: 'Saling senggol',
      juara: 'Pedati juara',
    }),
  },
  {
    id: 'royale',
    nama: 'Arena Terakhir',
    status: 'terpasang',
    jenis: 'Bertahan hidup · Roblox',
    desk: 'Penonton masuk arena dan bertahan sampai tinggal satu pemenang.',
    warna: ['#1E3A2A', '#0F2419', '#B6F2CF'],
  },
  {
    id: '',
    nama: 'Serbu Pagar',
    status: 'segera',
    jenis: 'Serbu benteng · Roblox',
    desk: 'Penonton menyerbu pagar yang Anda jaga. Sedang kami siapkan.',
    warna: ['#3A1520', '#1A2340', '#FFC8D2'],
  },
]);

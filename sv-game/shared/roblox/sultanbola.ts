/*
 * Describes a penalty-kick game to the shared module builder and adds the logic of its rounds.
 * Coins become a kick and a multiple in `putusan`, while likes, follows and shares become a number
 * of kicks in `gratisPesan`. A round's two scores go through `pemenangBabak`, whose answer
 * `streakSesudah` needs to carry the keeper's streak on. `bersihPapan` turns what the game reports
 * into a board of known shape and bounded numbers for the overlay. All of these functions return
 * new values and keep no state.
 */
import { bentuk, bulat, pilihan, rekamDari } from '../bersih/bentuk';
import { adalahRekam, bulatkan, jepit, keDaftar, keRekam, pilihMedan } from '../bersih/saring';
import { buatModulRoblox, kakiLuarPapan, katalogAksi } from './buat-modul';
import {
  cacah,
  daftarLagu,
  donasi,
  gratisDasar,
  ID_AUDIO,
  KALI_MAKS,
  musik,
  musikDunia,
  namaPendek,
  teksAngka,
} from './medan';
import type { CariGambar } from './tipe';

/**
 * Each row gives id, price in coins, label, icon and description. The ids are also the values that
 * settings and board accept, so renaming one makes stored choices fall back to their defaults.
 */
const AKSI = katalogAksi('maju', [
  ['biasa', 1, 'Tendangan Biasa', '⚽', 'lurus & pelan, tanda bidikan 0,8 dtk'],
  ['keras', 5, 'Tendangan Keras', '💨', 'lebih cepat, jejak putih'],
  ['pisang', 10, 'Tendangan Pisang', '🍌', 'melengkung di detik terakhir'],
  ['api', 30, 'Bola Api', '🔥', 'sangat cepat & menyala'],
  ['hujan', 100, 'Hujan Bola', '🌧️', 'tiga bola sekaligus ke satu baris'],
]);

const TENDANGAN = Object.keys(AKSI);
const GRATIS_N_MAKS = 50;
/**
 * One field serves `likeN`, `followN` and `shareN`, so the three share their range and default.
 */
const kaliGratis = bulat(1, { min: 1, maks: GRATIS_N_MAKS });
/**
 * Serves twice: as the default of the `perBabak` rule, and as the board's `per` when the game
 * reports none or 0.
 */
const PER_BABAK = 20;

/**
 * The keys are the permitted values of the `tema` rule, whose default names `malam` literally.
 */
const TEMA = {
  malam: { nama: 'Stadion Malam', ket: 'lampu sorot, tribun penuh, kembang api saat gol' },
  siang: { nama: 'Stadion Siang', ket: 'stadion yang sama di siang cerah' },
  kampung: { nama: 'Lapangan Kampung', ket: 'tarkam: gawang bambu, tembok bata, rumah warga, pohon kelapa' },
  pantai: { nama: 'Stadion Pantai', ket: 'senja di tepi laut, payung pantai, mercusuar' },
};

/**
 * The first track of a list is its default, so no list may be empty. The part names become fields
 * beside `nyala`, `vol`, `sumber` and `file` in the music settings and must differ from those.
 */
const MUSIK = {
  main: daftarLagu(
    ['1845259586', 'Indie Sports'],
    ['1845249356', 'Full Throttle'],
    ['1840441790', 'Action Hero'],
    ['1837556950', 'Thruster'],
    ['1839904271', 'Play the Part'],
  ),
  akhir: daftarLagu(
    ['1848366549', 'Winners Ahead'],
    ['1842291712', 'Award for Achievement'],
    ['1836383465', 'Final Achievement'],
    ['1840974256', 'Winning'],
  ),
};

/**
 * The first entry of a row is a part's key in `MUSIK`; the others are its title and explanation.
 */
const MUSIK_BAGIAN = [
  ['main', 'Babak berjalan', 'Selama penonton menendang dan Anda menjaga gawang.'],
  ['akhir', 'Juara babak & win streak', 'Layar juara babak dan sinema WIN STREAK kiper.'],
] as const;

const MUSIK_KET =
  'Musik berganti sendiri mengikuti babak: saat babak berjalan, lalu juara babak & sinema win streak. Berlaku langsung, juga saat live.';

/**
 * Entries that are functions take a join word, a number or a phrase and set it into the sentence;
 * the others are finished strings.
 */
const TEKS = {
  subHalaman:
    'Apa yang terjadi di babak saat penonton kirim gift, donasi, like, follow, share, atau komentar. Berlaku langsung, juga saat live.',
  giftPilihan:
    'Kalau penonton kirim gift di kolom ini → tendangan itu untuk si pengirim. Pengirim otomatis masuk antrean penendang.',
  majuInfo: 'Si pengirim menendang:',
  giftOtomatis: 'Pengirim gift ini otomatis masuk antrean penendang',
  giftLain:
    'Kalau penonton kirim gift yang tidak ada di kolom → tetap jadi tendangan, makin besar koinnya makin tinggi tingkatnya. Tidak ada gift yang sia-sia.',
  donasi:
    'Kalau penonton donasi lewat Saweria / Trakteer / SociaBuzz → donatur masuk antrean dan nominalnya jadi tendangan.',
  donasiNominal: 'Nominal donasi dihitung jadi koin, lalu jadi tendangan untuk donatur (dipecah seperti Gift lain)',
  gratis: 'Kalau penonton komentar → masuk antrean. Like, follow, dan share lalu memberinya tendangan, tanpa koin.',
  komentarIkut: (kata: string) =>
    `Ketik kata ini = masuk antrean (1 Tendangan Biasa gratis per babak). "${kata} @namaRoblox" = memakai avatar Roblox-nya`,
  labelIkut: 'Kata komentar untuk ikut menendang (pisahkan dengan koma)',
  usernameSaja:
    'Komentar username Roblox saja (mis. @Rara_Main12, tanpa kata ikut) = masuk antrean dengan avatarnya. Nama dicek dulu, obrolan biasa diabaikan',
  like: (n: number) => `Tiap ${n} like dari penendang = 1 tendangan pilihan Anda (paling banyak 3 per babak)`,
  follow: 'Sekali per penonton: 1 tendangan pilihan Anda',
  share: (n: number) => `1 tendangan pilihan Anda untuk penendang yang membagikan live, jeda ${n} dtk per penonton`,
  catatanGratis: (cara: string) =>
    `Like, follow, dan share hanya untuk penonton yang sudah masuk antrean (${cara}). Tendangan dari like / follow / share ikut urutan antrean (Hujan Bola darinya tidak menyalip gift). Ganti avatar: tulis "@usernameBaru".`,
  pickerSub: 'Gift ini jadi tendangan untuk si pengirim',
};

// ---------------------------------------------------------------- a babak and its board

export type PemenangBabak = 'host' | 'penonton' | 'seri';

/** Babaks that the keeper has won: in a row, in his longest row, and in all. */
export interface StreakKiper {
  /**
   * Survives a draw and returns to 0 when the viewers win.
   */
  s: number;
  /**
   * Raised when `s` passes it and not lowered by a lost round.
   */
  r: number;
  /**
   * Grows by one with each round the host wins, whether or not the wins are consecutive.
   */
  m: number;
}

/**
 * Upper limit for the scores, goals and streak numbers that arrive from the game.
 */
const SKOR_MAKS = 1_000_000;

function pemenangBabak(skorHost: unknown, skorPenonton: unknown): PemenangBabak {
  // Both scores become whole numbers from 0 up before they are compared, so 8.9 against 8 is a
  // draw, and so are two unreadable scores.
  const selisih = cacah(skorHost) - cacah(skorPenonton);
  if (selisih === 0) return 'seri';
  return selisih > 0 ? 'host' : 'penonton';
}

function streakSesudah(streak: Partial<StreakKiper> | null | undefined, pemenang: PemenangBabak): StreakKiper {
  // A missing streak starts from zeros, which makes the first round work without a stored one.
  const { s = 0, r = 0, m = 0 } = streak ?? {};
  // The record is compared with the new run, not the old one: 6, 6, 11 becomes 7, 7, 12, whereas a
  // run of 2 under a record of 6 becomes 3 and leaves the 6.
  if (pemenang === 'host') return { s: s + 1, r: Math.max(r, s + 1), m: m + 1 };
  // Record and total pass through unchanged; a draw also keeps the run.
  return { s: pemenang === 'penonton' ? 0 : s, r, m };
}

/**
 * Null tells "nothing reported" apart from a streak of zeros.
 */
const streakKiper = (masuk: unknown): StreakKiper | null =>
  adalahRekam(masuk)
    ? { s: cacah(masuk.s, SKOR_MAKS), r: cacah(masuk.r, SKOR_MAKS), m: cacah(masuk.m, SKOR_MAKS) }
    : null;

/** The board as the overlay draws it. The game sends its kickers as short lists that begin with the name. */
function bersihPapan(masuk: unknown, avatar: CariGambar) {
  const papan = keRekam(masuk);
  // An unknown kick is shown as "biasa" instead of dropping its kicker.
  const tendangan = pilihan(TENDANGAN, 'biasa');
  // Cuts the list before reading its rows, so an overlong report costs no extra work. Each row is
  // made a list too, so a malformed one ends as an empty name and zeros and does not break the
  // destructuring below.
  const baris = (daftar: unknown, maks: number) => keDaftar(daftar).slice(0, maks).map(keDaftar);
  // The picture is looked up by the shortened name, the same one that is shown; without a picture
  // the field is "".
  const orang = (nama: unknown) => ({ nama: namaPendek(nama), avatar: avatar(namaPendek(nama)) || '' });
  const penendang = ([nama, jenis]: readonly unknown[]) => ({ ...orang(nama), jenis: tendangan(jenis) });
  // Built field by field, so anything else in the report stays out of the overlay. Rows keep the
  // order in which the game sent them, and the cuts keep the first six in the queue and the first
  // five scorers.
  return {
    ke: cacah(papan.ke, 1000),
    per: cacah(papan.per, 1000) || PER_BABAK,
    skorHost: cacah(papan.skorHost, SKOR_MAKS),
    skorPenonton: cacah(papan.skorPenonton, SKOR_MAKS),
    tunda: cacah(papan.tunda, SKOR_MAKS),
    antre: baris(papan.antre, 6).map((isi) => ({ ...penendang(isi), n: cacah(isi[2], 100_000) })),
    raja: baris(papan.raja, 5).map(([nama, gol]) => ({ ...orang(nama), gol: cacah(gol, SKOR_MAKS) })),
    giliran: Array.isArray(papan.giliran) ? penendang(papan.giliran) : null,
    streakKiper: streakKiper(papan.streakKiper),
  };
}
/**
 * Derived from the function, so a field added there also enters the overlay's message type that
 * extends this one.
 */
export type PapanSultanbola = ReturnType<typeof bersihPapan>;

// ---------------------------------------------------------------- the module

const dasar = buatModulRoblox({
  GAME: 'sultanbola',
  NAMA: 'Sultan Bola',
  AKSI,
  TEKS,
  ISTILAH: { pemain: 'penendang', ikut: 'jadi penendang', aksi: 'tendangan', lomba: 'babak' },
  KALI_BULAT: true,
  M_PER_STUD: 0.28,
  WIDGET_NAMA: {
    skor: 'Papan skor babak',
    antrean: 'Antrean penendang',
    raja: 'Sultan Bola',
    maju: 'Tangga tendangan',
    aksi: 'Aksi gift',
    juara: 'Juara babak',
    ajakan: 'Ajakan ikut',
  },
  MUSIK_FASE: { main: 'main', akhir: 'akhir' },
  JENIS: { maju: { judul: 'TENDANGAN', sub: 'tendangan untuk si pengirim', warna: '#5be37d' } },
  kolom: {
    maju: [
      ['5655', 'Rose', 1, 'biasa'],
      ['5487', 'Finger Heart', 5, 'keras'],
      ['8913', 'Rosa', 10, 'pisang'],
      ['5879', 'Doughnut', 30, 'api'],
      ['5660', 'Hand Heart', 100, 'hujan'],
    ],
  },
  donasi: donasi(''),
  gratis: bentuk({
    ...gratisDasar(['ikut', 'join', 'gas']),
    likeN: kaliGratis,
    followN: kaliGratis,
    shareN: kaliGratis,
  }),
  aturan: bentuk({
    tema: pilihan(Object.keys(TEMA), 'malam'),
    /** Kicks in one round. */
    perBabak: bulat(PER_BABAK, { min: 5, maks: 50 }),
    likeTiap: bulat(30, { min: 1, maks: 500 }),
    shareJeda: bulat(60, { min: 0, maks: 600 }),
    sorotStreak: bulat(3, { min: 1, maks: 1000 }),
    /** The kick that each free trigger gives. */
    gratisAksi: rekamDari(
      bentuk({
        like: pilihan(TENDANGAN, 'biasa'),
        follow: pilihan(TENDANGAN, 'keras'),
        share: pilihan(TENDANGAN, 'biasa'),
      }),
    ),
    musik: musik(MUSIK),
    likeMaksBabak: bulat(3, { min: 1, maks: 1000 }),
    likeMaksDtk: bulat(30, { min: 1, maks: 10_000 }),
  }),
  // 36 coins at a price of 30 give 1.2. The lower bound of 1 means that coins below the price
  // still make one full kick.
  putusan: (papan, { aksi, harga }) => ({
    ...papan,
    aksi,
    kali: bulatkan(jepit(papan.koinEfek / harga, 1, KALI_MAKS), 2),
  }),
  // The note speaks of whole kicks: 19 coins at a price of 8 give 2.38 and read "2 Bola Api",
  // while 1.2 is written without a number.
  kaki: ({ koin, aksi, kali }) => kakiLuarPapan(koin, (kali >= 2 ? `${Math.floor(kali)} ` : '') + AKSI[aksi].label),
  // Limits such as `likeTiap` and `shareJeda` are not passed on. Music goes through `musikDunia`,
  // which switches it off when the source is files.
  aturanDunia: (aturan) => ({
    ...pilihMedan(aturan, 'tema', 'perBabak', 'sorotStreak', 'gratisAksi', 'likeMaksBabak'),
    musik: musikDunia(aturan.musik),
  }),
});

/** The kicks of a free trigger; only likes come in several bunches at once. */
function gratisPesan(gratis: typeof dasar.GRATIS_BAWAAN | null | undefined, jenis: string, jumlah = 1) {
  // Null settings take the module's defaults, so callers need not clean first.
  const { likeN, followN, shareN } = gratis ?? dasar.GRATIS_BAWAAN;
  // The bunches are rounded down and then multiplied: 2.5 bunches at 3 kicks each give 6. Even 0
  // bunches give one kick.
  if (jenis === 'like') return { n: Math.max(1, cacah(jumlah) * (likeN || 1)) };
  // Any kind other than like and follow is treated as a share. `jumlah` has no effect here, and a
  // stored 0 counts as 1.
  return { n: (jenis === 'follow' ? followN : shareN) || 1 };
}

/** Penalty kicks: gifts give their sender a kick, and the streamer keeps goal. */
export const modulSultanbola = Object.freeze({
  ...dasar,
  TEMA,
  MUSIK,
  MUSIK_BAGIAN,
  MUSIK_KET,
  ID_AUDIO,
  GRATIS_AKSI: ['like', 'follow', 'share'] as const,
  GRATIS_N_MAKS,
  papanDariMaju: dasar.papanDari,
  gratisPesan,
  pemenangBabak,
  streakSesudah,
  streakKiper,
  bersihPapan,
  teksAngka,
});

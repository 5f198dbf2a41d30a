/*
 * Builds the how-to-play list of one game as marked-up strings, from the streamer's settings or
 * from null. `caraMainLomba` picks a builder by game id; the builder passes the data through its
 * module's `clean`, so that rules, prices and triggers can be read without checks, and then mixes
 * fixed sentences with those from the shared helpers. A helper that has nothing to tell returns an
 * empty list, so its line vanishes instead of showing blank. No state is kept between calls.
 */
import {
  modulGerobak,
  modulJelajah,
  modulLari,
  modulSultanbola,
  type SetelanRoblox,
} from '../../../../sv-game/shared/roblox';
import { formatAngka } from '../../../inti/dasar/angka';
import { hurufBesarAwal } from '../../../kit/huruf';
import { teksAmbangLevel } from '../../bersama/teks-level';
import { teksAturanBabakSultanbola } from '../game';
import type { ModulUmum } from '../ikat';

// How each game is played, in the streamer's own words and prices; without a document, in the game's own.
// The marks in these sentences are those of `Kalimat`.

type Data = SetelanRoblox | null;

/**
 * With id `lari`, page `aksigame` and label `Aksi game` this gives `[Aksi
 * game](#/game/lari/aksigame)`.
 */
const tautan = (id: string, halaman: string, label: string) => `[${label}](#/game/${id}/${halaman})`;
const aturDi = ({ GAME }: ModulUmum) => `atur di ${tautan(GAME, 'aksigame', 'Aksi game')}`;
/**
 * Reads the data as given, not the cleaned document, so without a document the only word is
 * `ikut`. The list must not be empty, because callers also print its first word alone.
 */
const kataIkut = (data: Data) => data?.gratis.kataIkut ?? ['ikut'];
/**
 * The leading space and the trailing comma belong to the phrase: it slots in between two other
 * keys and leaves no gap when sprinting is off.
 */
const sprint = ({ hostSprint }: { hostSprint: boolean }) => (hostSprint ? ' **Shift** sprint,' : '');
/**
 * `['ayo', 'gas']` becomes `**ayo / gas**`.
 */
const tebal = (kata: readonly string[]) => `**${kata.join(' / ')}**`;

/** The free triggers that are on. */
const pemicuNyala = ({ gratis }: SetelanRoblox) =>
  (['like', 'follow', 'share'] as const).filter((pemicu) => gratis[pemicu]);

/** A line on them, or none when all are off. */
function butirGratis(dok: SetelanRoblox, isi: string): string[] {
  // With every trigger off the joined names are an empty string, which is falsy, so the caller
  // spreads an empty list and the line disappears.
  const nama = pemicuNyala(dok).join(', ');
  return nama ? [`${hurufBesarAwal(nama)}: ${isi}`] : [];
}

/** How a viewer joins with his avatar, and what he does then. */
function butirIkut({ gratis }: SetelanRoblox, jadi: string): string {
  const kata = tebal(gratis.kataIkut);
  // When joining by name is on, the username alone is enough and the word is an alternative. When
  // it is off, the word has to come first and the username after it.
  const tulis = gratis.ikutNama ? `**@username Roblox**-nya (atau ${kata})` : `${kata}, lalu **@username Roblox**-nya`;
  // The full stop is added here, so `jadi` is passed without one.
  return `Penonton menulis ${tulis}: ${jadi}.${gratis.ingat ? ' Diingat untuk live berikutnya.' : ''}`;
}

/**
 * Prices belong to actions by position: `papan.koin[i]` is the price of `URUT_AKSI[i]`, so both
 * must keep the same order. A leading "Tendangan " is cut from the label, so "Tendangan Keras" at
 * 5 coins reads "Keras 5".
 */
const daftarTingkat = ({ URUT_AKSI, AKSI }: ModulUmum, { papan }: SetelanRoblox) =>
  URUT_AKSI.map((id, i) => `${AKSI[id].label.replace(/^Tendangan /, '')} ${papan.koin[i]}`).join(' · ');

/**
 * Ends without a full stop, because one caller goes on with a colon and more text while the others
 * add the stop themselves.
 */
const tangkap = ({ GAME }: ModulUmum) =>
  `Di OBS / TikTok LIVE Studio: tangkap jendela Roblox (Window Capture), lalu tambahkan overlay dari ${tautan(GAME, 'overlaygame', 'Overlay game')} di atasnya`;

/**
 * The lines that both running games share. `lama` opens the last sentence, so it must come with a
 * capital or a number and its unit already in it.
 */
const butirLomba = ({ NAMA }: ModulUmum, dok: SetelanRoblox, lama: string, pelari: number) => [
  ...butirGratis(dok, 'dorongan kecil untuk penonton yang sudah ikut.'),
  `Level penonton naik dari total gift di ${NAMA}: ${teksAmbangLevel()}.`,
  `${lama}, selesai begitu juara 1 melewati garis finis; ${pelari} pelari per lomba.`,
];

function caraMainLari(data: Data): string[] {
  const K = modulLari;
  // `clean` is also given null here and must then yield a full document, since `aturan` is read
  // from it straight away.
  const dok = K.clean(data);
  const { lamaLomba, maksPelari } = dok.aturan;
  const kata = kataIkut(data);
  return [
    `Komentar ${tebal(kata)}: jadi pelari dengan karakter warna cerah. **${kata[0]} @namaRoblox**: pelari memakai avatar Roblox milik penonton itu.`,
    `Gift: pengirim otomatis ikut lomba. Gift MAJU mendorong pelarinya, gift GANGGU menghambat pelari di depannya / pemimpin (${aturDi(K)}).`,
    ...butirLomba(K, dok, `Lomba ±${Math.round(lamaLomba / 60)} menit`, maksPelari),
    `Anda (host) bermain dengan keyboard di jendela Roblox: **← →** pindah lajur, **Spasi** lompat,${sprint(dok.aturan)} **C** ganti kamera.`,
    `${tangkap(K)}.`,
  ];
}

function caraMainJelajah(data: Data): string[] {
  const K = modulJelajah;
  const dok = K.clean(data);
  const { lap, lama, maksPelari, sorotStreak } = dok.aturan;
  const kata = kataIkut(data);
  // A bare username counts as a join only when `ikutNama` is on; otherwise the example has to
  // start with the first join word.
  const nama = dok.gratis.ikutNama ? 'Komentar **@username Roblox**' : `**${kata[0]} @namaRoblox**`;
  // Minutes are rounded for one lap and then multiplied: `lap` 3 and `lama` 240 give 3 × 4 = ±12.
  // Without a document the text names 100 runners, and the limit of the cleaned document is used
  // only when there is data.
  return [
    `Komentar ${tebal(kata)}: jadi pelari dengan karakter Roblox. ${nama}: pelari memakai avatar Roblox milik penonton itu, lengkap dengan gerakan lari, menyapa kamera di lobi & menari di podium.`,
    `Gift: pengirim otomatis ikut lomba (kalau lomba berjalan, mulai dari belakang rombongan) & kamera menyorotnya. Gift yang masuk saat lobi / hitung mundur / podium ditahan & dilepas begitu lomba mulai. ${daftarTingkat(K, dok)} koin (${aturDi(K)}).`,
    ...butirLomba(K, dok, `${lap} putaran (±${lap * Math.round(lama / 60)} menit)`, data ? maksPelari : 100),
    `Anda (host) bermain dengan keyboard di jendela Roblox: **← →** pindah lajur (ambil botol minum),${sprint(dok.aturan)} **C** ganti kamera. Klik nama di daftar kiri layar game untuk menonton pelari itu, **AUTO** kembali ke kamera siaran, **HIDE** menyembunyikan daftar.`,
    `Papan **WIN STREAK** di tiap gapura zona: 3 juara beruntun teratas. Pelari dengan win streak lebih dari ${sorotStreak} disorot kamera sinematik saat melewati gapura.`,
    `${tangkap(K)}.`,
  ];
}

function caraMainSultanbola(data: Data): string[] {
  const K = modulSultanbola;
  const dok = K.clean(data);
  const { gratis, aturan, papan } = dok;
  // The number of extra kicks sits under the trigger's name plus `N`, as in `followN`. With follow
  // and share on at 1 each, the text reads "follow 1, share 1". If none is on this is empty, but
  // `butirGratis` then drops the whole line.
  const banyak = pemicuNyala(dok).map((pemicu) => `${pemicu} ${gratis[`${pemicu}N`]}`);
  // The last price in `papan.koin` is taken as that of Hujan Bola, so with 1, 5, 10, 30, 99 it
  // costs 99 coins. The limits of 2 in a row and 12 seconds are plain text here, not read from the
  // settings, and do not follow a change made elsewhere.
  return [
    butirIkut(dok, 'masuk antrean penendang dengan avatar Roblox-nya, 1 tendangan gratis per babak'),
    `Gift = jenis tendangan untuk si pengirim: ${daftarTingkat(K, dok)} koin (${aturDi(K)}). Gift lain jalan di tingkat tertinggi yang koinnya cukup; tiap kelipatan koin tingkat = 1 tendangan tambahan.`,
    ...butirGratis(
      dok,
      `tendangan tambahan untuk penonton yang sudah antre (${banyak.join(', ')} tendangan; ${aturDi(K)}).`,
    ),
    'Anda (host) jadi **kiper** di jendela Roblox: **← →** geser, **Spasi** terkam ke arah gerak (diam = lompat), **C** ganti kamera. Lingkaran merah di gawang menandai arah bola sesaat sebelum ditendang.',
    `Tiap gift, pengirimnya **disorot kamera** di samping kotak penalti dan memeragakan jurus tingkatnya (Juggling Emas, Tendangan Geledek, Putaran Pisang, Aura Api, Badai Bola), lalu masuk antrean dengan aura tingkatnya. Hujan Bola (${papan.koin.at(-1)} koin) = sinema badai di stadion; tendangan lain menunggu sampai sinema selesai, tidak ada yang hilang. Bila penonton lain sedang menunggu, Hujan Bola dari satu penonton paling banyak 2 kali beruntun, lalu satu tendangan penonton lain diselipkan.`,
    `1 babak = ${aturan.perBabak} tendangan. Gol = poin penonton, tepisan = poin Anda; lalu juara babak & papan Sultan Bola.`,
    `**WIN STREAK KIPER** di layar LED stadion: ${teksAturanBabakSultanbola(aturan.sorotStreak)}`,
    'Klik nama penonton (di atas kepala atau daftar kiri layar game) untuk menontonnya; **X** / **AUTO** kembali. Tendangan berikutnya menunggu selama Anda menonton, paling lama 12 detik per giliran (lalu kamera kembali sendiri).',
    `${tangkap(K)}.`,
  ];
}

function caraMainGerobak(data: Data): string[] {
  const K = modulGerobak;
  const dok = K.clean(data);
  // Studs of the streamer's own take the place of the windmill and the ribbon.
  const bawaan = pemicuNyala(dok).filter((pemicu) => dok.gratis[`${pemicu}Stud`] === 0);
  // A trigger that is on pushes the cart once its stud value is not 0. With like at 3, follow at 2
  // and share at 0, like and follow push while share still cuts the ribbon.
  const dorong = pemicuNyala(dok).filter((pemicu) => !bawaan.includes(pemicu));
  // Like has the windmill as its own effect, so only follow and share can be left for the ribbon.
  const pita = bawaan.filter((pemicu) => pemicu !== 'like');
  // Fragments without capital or full stop, since they are joined by commas into one sentence
  // below. If nothing is on, that sentence is left out.
  const bantuan = [
    ...(bawaan.includes('like') ? ['like memutar kitiran (gerobak sedikit lebih cepat)'] : []),
    ...(pita.length > 0 ? [`${pita.join(' & ')} memutus pita`] : []),
    ...(dorong.length > 0 ? [`${dorong.join(' & ')} mendorong gerobak`] : []),
    ...(dok.gratis.go ? ['komentar GO bersama-sama menerbangkan gerobak dengan balon'] : []),
  ];
  // `papan.koin[3]` is the fourth price, which is why the sentence calls it level 4; the two must
  // change together.
  return [
    'Anda berlari menarik gerobak di jendela Roblox melawan 5 gerobak pemimpin. Ronde berikutnya, 5 pengirim gift terbanyak jadi pemimpin.',
    butirIkut(dok, 'naik gerobak dengan avatar Roblox-nya'),
    `Gift mendorong gerobak si pengirim: ${daftarTingkat(K, dok)} koin (${aturDi(K)}). Gift ${formatAngka(dok.papan.koin[3])} koin ke atas (tingkat 4) juga menahan gerobak terdepan.`,
    ...(bantuan.length > 0 ? [`${hurufBesarAwal(bantuan.join(', '))}.`] : []),
    `${tangkap(K)}: peringkat dengan nama TikTok & username Roblox penonton, gambar gift, kartu gift, dan juara.`,
  ];
}

/**
 * An id that matches none of the named games falls through to the text for `lari`.
 */
export function caraMainLomba(game: string, data: Data): string[] {
  if (game === 'sultanbola') return caraMainSultanbola(data);
  if (game === 'gerobak') return caraMainGerobak(data);
  return game === 'jelajah' ? caraMainJelajah(data) : caraMainLari(data);
}

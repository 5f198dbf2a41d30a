import { bentuk, bulat, pilihan, rekamDari } from '../bersih/bentuk';
import { bulatkan, jepit } from '../bersih/saring';
import { buatModulRoblox, KALI_MAKS, katalogAksi } from './buat-modul';
import { donasi, gratisDasar, musik } from './medan';

const AKSI = katalogAksi('maju', [
  ['biasa', 1, 'Tendangan Biasa', '⚽', 'lurus & pelan, tanda bidikan 0,8 dtk'],
  ['keras', 5, 'Tendangan Keras', '💨', 'lebih cepat, jejak putih'],
  ['pisang', 10, 'Tendangan Pisang', '🍌', 'melengkung di detik terakhir'],
  ['api', 30, 'Bola Api', '🔥', 'sangat cepat & menyala'],
  ['hujan', 100, 'Hujan Bola', '🌧️', 'tiga bola sekaligus ke satu baris'],
]);

const TENDANGAN = Object.keys(AKSI);
const kaliGratis = bulat(1, { min: 1, maks: 50 });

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
  gratis: 'Kalau penonton komentar, like, follow, atau share → masuk antrean dan dapat tendangan, tanpa koin.',
  komentarIkut: (kata: string) =>
    `Ketik kata ini = masuk antrean (1 Tendangan Biasa gratis per babak). "${kata} namaRoblox" = memakai avatar Roblox-nya`,
  labelIkut: 'Kata komentar untuk ikut menendang (pisahkan dengan koma)',
  usernameSaja:
    'Komentar username Roblox saja (mis. Rara_Main12, tanpa kata ikut) = masuk antrean dengan avatarnya. Nama dicek dulu, obrolan biasa diabaikan',
  like: (n: number) => `Tiap ${n} like dari penendang = 1 tendangan pilihan Anda (paling banyak 3 per babak)`,
  follow: 'Sekali per penonton: 1 tendangan pilihan Anda',
  share: (n: number) => `1 tendangan pilihan Anda untuk penendang yang membagikan live, jeda ${n} dtk per penonton`,
  catatanGratis:
    'Like, follow, dan share hanya untuk penonton yang sudah masuk antrean (ketik kata ikut, tulis username Roblox, atau kirim gift). Tendangan dari like / follow / share ikut urutan antrean (Hujan Bola darinya tidak menyalip gift). Ganti avatar: tulis "@usernameBaru".',
  pickerSub: 'Gift ini jadi tendangan untuk si pengirim',
};

/** Penalty kicks: gifts give their sender a kick, and the streamer keeps goal. */
export const modulSultanbola = buatModulRoblox({
  GAME: 'sultanbola',
  NAMA: 'Sultan Bola',
  AKSI,
  TEKS,
  ISTILAH: { pemain: 'penendang', ikut: 'jadi penendang', aksi: 'tendangan', lomba: 'babak' },
  KALI_BULAT: true,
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
    tema: pilihan(['malam', 'siang', 'kampung', 'pantai'], 'malam'),
    /** Kicks in one round. */
    perBabak: bulat(20, { min: 5, maks: 50 }),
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
    musik: musik({ main: '900000000000111', akhir: '900000000000112' }),
    likeMaksBabak: bulat(3, { min: 1, maks: 1000 }),
    likeMaksDtk: bulat(30, { min: 1, maks: 10_000 }),
  }),
  kali: (_aturan, _aksi, koin, hargaTingkat) => bulatkan(jepit(koin / Math.max(1, hargaTingkat), 1, KALI_MAKS), 2),
});

/*
 * Fills the common page for modulLari, whose board has two sides: MAJU helps the sender's runner
 * and GANGGU hinders others. The cards take data from the page and describe the effect of the
 * current numbers. For the free triggers a stud value of 0 falls back to the module's
 * GRATIS_JARAK, and the texts then mark the number as "(bawaan)". The extra row on the donation
 * card sets the word that turns a donation into a GANGGU action.
 */
import { modulLari } from '../../../../sv-game/shared/roblox';
import { formatAngka } from '../../../inti/dasar/angka';
import type { PropsGameRute } from '../../rute/halaman';
import { ikatBagian, type PropsKartuRoblox } from '../ikat';
import { HalamanAksiPapan, SEMUA_GIFT } from './bingkai';
import {
  BanjirLike,
  BarisPemicu,
  catatanSinematik,
  gantiAvatar,
  IsianStud,
  JedaShare,
  KartuGratis,
  type Pemicu,
  TiapLike,
} from './gratis';
import { BarisKataGanggu, KartuDonasi, KartuStudKoin } from './kartu';
import {
  cobaAksiLari,
  contohStudLari,
  kembalikanBawaanLari,
  kolomAksiLari,
  samaBawaanLari,
  TEKS_GIFT_LUAR_PAPAN_LARI,
  teksAngkaRoblox,
  teksDuaDesimal,
  teksTingkatLari,
  urutAksiLari,
} from './teks';

type Props = PropsKartuRoblox<typeof modulLari>;

/**
 * The note opens with a space and a bracket because it continues the sentence in KartuStudKoin.
 * The examples assume a MAJU gift on a five-minute track, as the lead text tells the user.
 */
const KekuatanKoinLari = (props: Props) => (
  <KartuStudKoin
    {...props}
    ket=" (untuk dorongan MAJU dan lemparan mundur GANGGU tingkat 4-5). 0 = bawaan: aksi sebanding koin tingkatnya"
    awalContoh="Contoh sekarang (gift MAJU, lintasan 5 menit)"
    contoh={contohStudLari(props.data)}
    tambahan="Tahan GANGGU tingkat 1-3 (detik) tetap sebanding koin."
  />
);

function DonasiLari(props: Props) {
  function hasil(koin: number): string {
    // The side is fixed to "maju", so the example shows a donation whose message lacks the
    // hindering word.
    const { aksi, tingkat } = modulLari.putusanKoin(props.data, koin, 'maju');
    // tingkat counts from 1 and the price list from 0, hence the subtraction. If tier 3 costs 100
    // coins, 250 coins give a factor of 2.5.
    const kali = koin / props.data.papan.koin[tingkat - 1];
    // The factor is added only above 1. Exactly the price of the tier, or fewer coins than that,
    // shows the plain label.
    return modulLari.AKSI[aksi].label + (kali > 1 ? ` ×${teksDuaDesimal(kali)}` : '');
  }
  return (
    <KartuDonasi {...props} jadi="aksi untuk pelari donatur di tingkat tertinggi yang koinnya cukup" hasil={hasil}>
      <BarisKataGanggu
        {...props}
        judul="Kata untuk menghambat"
        ket="Bila pesan donasi berisi kata ini, nominalnya jadi aksi GANGGU (bukan MAJU)"
        labelSakelar="Kata ganggu menyala"
        labelKata="Kata untuk donasi GANGGU"
      />
    </KartuDonasi>
  );
}

function GratisLari(props: Props) {
  const { data } = props;
  // Two bindings, because likeTiap and shareJeda belong to "aturan" while the stud amounts belong
  // to "gratis".
  const [aturan, gratis] = [ikatBagian(props, 'aturan'), ikatBagian(props, 'gratis')];
  // The user's own studs for a trigger, where 0 means none set. The other helpers test this value
  // to choose the wording.
  const sendiri = (pemicu: Pemicu) => data.gratis[`${pemicu}Stud`];
  // The || makes 0 fall back to the built-in distance, so the sentence always names a push. An own
  // value of 12 is printed as 12.
  const dorongan = (pemicu: Pemicu) =>
    `${teksAngkaRoblox(sendiri(pemicu) || modulLari.GRATIS_JARAK[pemicu])} stud dorongan`;
  // Adds the mark to the built-in number, so a user can tell it from one entered by hand. The like
  // row does without this helper, as its sentence opens with "Bawaan:" instead.
  const dapat = (pemicu: Pemicu) => dorongan(pemicu) + (sendiri(pemicu) ? '' : ' (bawaan)');
  // The field shows the stored number, so it reads 0 while the sentence beside it names the
  // built-in distance.
  const isian = (pemicu: Pemicu) => <IsianStud pemicu={pemicu} {...gratis.angka(`${pemicu}Stud`)} />;
  // Has no leading "Tiap" because the row puts it in with different capitals: "Tiap ..." for an
  // own value and "Bawaan: tiap ..." for the built-in one.
  const like = `${formatAngka(data.aturan.likeTiap)} like dari satu pelari = ${dorongan('like')}`;
  // The note is composed here from gantiAvatar and does not go through catatanGratis. BanjirLike
  // needs no satu, since likes here give a push even at 0 studs.
  return (
    <KartuGratis
      {...props}
      contohNama={false}
      catatan={`${catatanSinematik(formatAngka(data.papan.koin[4]))} Hanya untuk ${gantiAvatar(data)}`}
    >
      <BarisPemicu
        {...props}
        pemicu="like"
        ket={sendiri('like') ? `Tiap ${like}` : `Bawaan: tiap ${like}. Isi stud untuk angka sendiri`}
      >
        <TiapLike {...aturan.angka('likeTiap')} />
        {isian('like')}
      </BarisPemicu>
      <BarisPemicu {...props} pemicu="follow" ket={`Sekali per pelari: lencana FANS + ${dapat('follow')}`}>
        {isian('follow')}
      </BarisPemicu>
      <BarisPemicu
        {...props}
        pemicu="share"
        ket={`Sekali per ${formatAngka(data.aturan.shareJeda)} dtk per pelari: ${dapat('share')}`}
      >
        <JedaShare {...aturan.angka('shareJeda')} />
        {isian('share')}
      </BarisPemicu>
      <BanjirLike {...props} apa="Dorongan" seluruh="lomba" />
    </KartuGratis>
  );
}

/**
 * teksTingkatLari is passed as efek without a wrapper, so its parameters must stay in the order
 * data, side, index.
 */
export const HalamanAksiGameLari = (props: PropsGameRute) => (
  <HalamanAksiPapan
    {...props}
    K={modulLari}
    samaBawaan={samaBawaanLari}
    kembalikan={kembalikanBawaanLari}
    teks={{
      gift: 'Kiri MAJU (membantu pelari si pengirim), kanan GANGGU (menghambat pelari lain, sasaran pasti). Satu aksi satu gift. Pengirim otomatis ikut lomba.',
      tangga: `Seberapa jauh aksi mendorong atau melempar untuk tiap koin. ${SEMUA_GIFT}`,
      donasi:
        'Donasi lewat Saweria / Trakteer / SociaBuzz: donatur jadi pelari dan nominalnya jadi aksi di tingkat tertinggi yang koinnya cukup.',
      gratis: 'Komentar: ikut lomba. Like, follow, dan share lalu mendorong pelarinya, tanpa koin.',
    }}
    papan={{
      katalog: kolomAksiLari(),
      namaTim: { maju: 'MAJU · membantu', ganggu: 'GANGGU · menghambat' },
      catatan: TEKS_GIFT_LUAR_PAPAN_LARI,
      subPilih: 'Gift ini menjalankan aksi tingkat ini untuk pengirimnya',
      // The index counts within one side, so the list for that side has to be fetched first. The
      // same index on the other side is looked up in that side's list.
      onCoba: (sisi, i) => cobaAksiLari(urutAksiLari(sisi)[i]),
    }}
    efek={teksTingkatLari}
    Kekuatan={KekuatanKoinLari}
    Donasi={DonasiLari}
    Gratis={GratisLari}
  />
);

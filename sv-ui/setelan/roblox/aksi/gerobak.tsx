/*
 * Fills the common page with the module, texts, board and cards of modulGerobak. The page passes
 * data and simpan to the three cards, which turn the current numbers into sentences, so an edit
 * changes the explanation beside the field. In the stud fields 0 means that the game's built-in
 * behaviour applies, and the texts here switch between the two cases.
 */
import { modulGerobak } from '../../../../sv-game/shared/roblox';
import { formatAngka } from '../../../inti/dasar/angka';
import type { PropsGameRute } from '../../rute/halaman';
import { teksModulRoblox } from '../../toko/coba';
import { ikatBagian, type PropsKartuRoblox } from '../ikat';
import { HalamanAksiPapan, SEMUA_GIFT, teksBagianGratis, teksGiftPilihan } from './bingkai';
import {
  BanjirLike,
  BarisPemicu,
  catatanGratis,
  catatanSinematik,
  IsianStud,
  KartuGratis,
  KetikGo,
  type Pemicu,
  TiapLike,
} from './gratis';
import { KartuDonasi, KartuStudKoin } from './kartu';
import {
  cobaAksiGerobak,
  contohStudGerobak,
  kembalikanBawaanGerobak,
  kolomAksiGerobak,
  STUD_100_KOIN_GEROBAK,
  samaBawaanGerobak,
  teksAngkaRoblox,
  teksTingkatGerobak,
} from './teks';

type Props = PropsKartuRoblox<typeof modulGerobak>;

/**
 * The note starts with a full stop because KartuStudKoin glues it straight onto the end of its own
 * sentence.
 */
const KekuatanKoinGerobak = (props: Props) => (
  <KartuStudKoin
    {...props}
    ket={`. 0 = bawaan (gift kecil sedikit lebih hemat, 100 koin = ${formatAngka(STUD_100_KOIN_GEROBAK)} stud)`}
    contoh={contohStudGerobak(props.data)}
  />
);

function DonasiGerobak(props: Props) {
  // KartuDonasi calls this with the whole coins of its example donation and prints the result in
  // bold.
  function hasil(koin: number): string {
    // Deciding from the current document keeps the example in step with the settings shown on the
    // page.
    const { tier, dorong } = modulGerobak.putusanKoin(props.data, koin);
    return `${modulGerobak.AKSI[tier].label} (${teksAngkaRoblox(dorong)} stud)`;
  }
  return (
    <KartuDonasi
      {...props}
      jadi="dorongan untuk gerobak donatur di tingkat tertinggi yang koinnya cukup"
      hasil={hasil}
    />
  );
}

function GratisGerobak(props: Props) {
  const { K, data } = props;
  // Binds fields of the "gratis" part: angka('likePer') gives the props that connect an input to
  // that field.
  const { angka } = ikatBagian(props, 'gratis');
  // Returns an empty string at 0, and callers rely on that being falsy to fall back to the
  // built-in text. A followStud of 50 gives "50 stud dorongan", while 0 lets the pita text take
  // over.
  const dorongan = (pemicu: Pemicu) => {
    // The field name is built from the trigger, so "share" reads shareStud. The names in the
    // document have to follow this pattern.
    const stud = data.gratis[`${pemicu}Stud`];
    return stud > 0 ? `${formatAngka(stud)} stud dorongan` : '';
  };
  const isian = (pemicu: Pemicu) => <IsianStud pemicu={pemicu} {...angka(`${pemicu}Stud`)} />;
  // Shown for follow and share alike when no studs of their own are set.
  const pita = `pita pelangi diputus, ${K.PITA.dorong} stud (bawaan)`;
  const per = `${formatAngka(data.gratis.likePer)} like`;
  // The windmill keeps the game's own count.
  const like = dorongan('like')
    ? `Tiap ${per} dari satu penonton = ${dorongan('like')}`
    : `Bawaan: tiap ${K.LIKE.per} like gerobaknya lebih cepat sesaat (Kitiran Kursi). Isi stud untuk dorongan tetap per ${per}`;
  // koin[4] is the price of the fifth tier, as the list counts from 0. BanjirLike gets undefined
  // for satu while likes give a fixed push, which selects its default wording; at 0 studs the
  // limit is worded in plain likes instead.
  return (
    <KartuGratis
      {...props}
      ikut="naik gerobak"
      catatan={`${catatanSinematik(formatAngka(data.papan.koin[4]))} ${catatanGratis(props)}`}
    >
      <BarisPemicu {...props} pemicu="like" ket={like}>
        <TiapLike {...angka('likePer')} />
        {isian('like')}
      </BarisPemicu>
      <BarisPemicu {...props} pemicu="follow" ket={`Sekali per penonton per lomba: ${dorongan('follow') || pita}`}>
        {isian('follow')}
      </BarisPemicu>
      <BarisPemicu
        {...props}
        pemicu="share"
        ket={`Sekali per ${formatAngka(data.aturan.shareJeda)} dtk per penonton: ${dorongan('share') || pita}`}
      >
        {isian('share')}
      </BarisPemicu>
      <BanjirLike {...props} apa="Dorongan" satu={dorongan('like') ? undefined : 'like'} seluruh="gerobak" />
      <KetikGo {...props} />
    </KartuGratis>
  );
}

/**
 * This board names just one side, so both onCoba and efek ignore the side they are given.
 */
export const HalamanAksiGameGerobak = (props: PropsGameRute) => (
  <HalamanAksiPapan
    {...props}
    K={modulGerobak}
    samaBawaan={samaBawaanGerobak}
    kembalikan={kembalikanBawaanGerobak}
    teks={{
      gift: teksGiftPilihan('gerobak', 'naik gerobak'),
      tangga: `Seberapa jauh gerobak terdorong untuk tiap koin. ${SEMUA_GIFT}`,
      donasi: teksModulRoblox(modulGerobak, 'donasi', ''),
      gratis: teksBagianGratis(modulGerobak),
    }}
    papan={{
      katalog: kolomAksiGerobak(),
      namaTim: { maju: 'Aksi gerobak' },
      // The index of the board column picks the tier to try from URUT_TINGKAT, so the columns and
      // that list must keep the same order.
      onCoba: (_, i) => cobaAksiGerobak(modulGerobak.URUT_TINGKAT[i]),
    }}
    efek={(data, _, i) => teksTingkatGerobak(data, i)}
    Kekuatan={KekuatanKoinGerobak}
    Donasi={DonasiGerobak}
    Gratis={GratisGerobak}
  />
);

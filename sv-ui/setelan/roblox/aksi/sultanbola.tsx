/*
 * Builds the page for more than one game, choosing the module by the id of the game in the route.
 * KALI_BULAT on the module separates two kinds of effect: whole kicks, where the board prices
 * decide, and a push in studs, where a number per coin can be set. The strength and donation cards
 * and the headings branch on that flag, while the free card uses milik to choose the rows for the
 * module at hand. istilah supplies the nouns and verbs that the shared sentences are filled with.
 */
import { type DefinisiGameRoblox, modulJelajah, modulSultanbola } from '../../../../sv-game/shared/roblox';
import { angkaAman, formatAngka } from '../../../inti/dasar/angka';
import { InputAngka } from '../../../kit';
import type { PropsGameRute } from '../../rute/halaman';
import { cobaAksiRoblox, teksModulRoblox } from '../../toko/coba';
import { Baris } from '../bagian';
import { modulRobloxUntuk } from '../game';
import { ikatBagian, milik, type PropsKartuRoblox } from '../ikat';
import { HalamanAksiPapan, SEMUA_GIFT, teksBagianGratis, teksGiftPilihan } from './bingkai';
import {
  BanjirLike,
  BarisPemicu,
  catatanGratis,
  IsianStud,
  JedaShare,
  KartuAksiGratis,
  KartuGratis,
  type Pemicu,
  PilihAksiGratis,
  TiapLike,
} from './gratis';
import { ContohSekarang, KartuAksi, KartuDonasi, KartuStudKoin } from './kartu';
import {
  contohKoinRoblox,
  kembalikanBawaanRoblox,
  kolomAksiRoblox,
  samaBawaanRobloxLain,
  teksAngkaRoblox,
  teksTendangan,
  teksTingkatRoblox,
} from './teks';

// One page for two kinds of game: in sultanbola a gift becomes whole kicks, in jelajah a push in studs.

type Props = PropsKartuRoblox<DefinisiGameRoblox>;

/**
 * The fallback replaces the whole set and not single words, so a module that defines ISTILAH has
 * to bring all the words used here.
 */
const istilah = ({ ISTILAH }: DefinisiGameRoblox) =>
  ISTILAH ?? { pemain: 'pelari', ikut: 'ikut lomba', aksi: 'aksi', lomba: 'lomba' };

/**
 * The examples are worked out before the branch because both kinds of card show them.
 */
function KekuatanKoinRoblox(props: Props) {
  const contoh = contohKoinRoblox(props.K, props.data);
  // A stud factor makes sense only where the push can be divided, so the input for it is limited
  // to this case.
  if (!props.K.KALI_BULAT) {
    return (
      <KartuStudKoin {...props} contoh={contoh} ket={`. 0 = bawaan (${modulJelajah.STUD_KOIN_BAWAAN} stud per koin)`} />
    );
  }
  // Explains without offering an input, since the prices are set on the board. By the rule in the
  // text, with a tier of 50 coins a gift of 100 is 2 kicks, and one of 120 is 2 kicks with 20
  // coins carried over.
  return (
    <KartuAksi>
      <Baris
        judul="Koin per tendangan"
        ket="Tendangan tidak bisa dipecah, jadi koin tingkat di papan yang menentukan: gift senilai satu tingkat = 1 tendangan, dua kali lipatnya = 2 tendangan. Sisa yang belum cukup satu tendangan terbawa ke gift berikutnya penonton itu."
      />
      <ContohSekarang contoh={contoh} akhir="Tidak ada koin yang hilang." />
    </KartuAksi>
  );
}

function DonasiRoblox(props: Props) {
  const { K, data } = props;
  // Words the result for the example on the donation card, in kicks or in studs depending on the
  // module.
  function hasil(koin: number): string {
    // Leaves early because kicks are counted by teksTendangan, and the stud calculation below does
    // not apply to them.
    if (K.KALI_BULAT) return teksTendangan(data, koin);
    // The push below is computed from koinEfek, the amount returned by the decision, and not from
    // the coins passed in.
    const { tingkat, koinEfek } = K.putusanKoin(data, koin);
    // tingkat counts from 1 and URUT_AKSI from 0, so tier 1 is the entry at index 0.
    const { label } = K.AKSI[K.URUT_AKSI[tingkat - 1]];
    // studGift is optional on a module, so the call can yield undefined. The result goes through
    // angkaAman before it is formatted.
    return `${label} (${teksAngkaRoblox(angkaAman(K.studGift?.(data.aturan, koinEfek)))} stud)`;
  }
  return <KartuDonasi {...props} jadi="aksi untuk donatur di tingkat tertinggi yang koinnya cukup" hasil={hasil} />;
}

/**
 * The narrower props type gives access to fields such as likeMaksBabak and likeN, which is why
 * GratisRoblox calls this only after milik has confirmed the module.
 */
function GratisBulat(props: PropsKartuRoblox<typeof modulSultanbola>) {
  const { K, data } = props;
  const { aksi, lomba } = istilah(K);
  const [aturan, gratis] = [ikatBagian(props, 'aturan'), ikatBagian(props, 'gratis')];
  // likeMaksBabak is mentioned in the like row, but its input sits in the last row, so both texts
  // change together.
  const { likeTiap, likeMaksBabak, shareJeda } = data.aturan;
  // Combines the stored count with the module's word. A followN of 2 with the word "aksi" gives "2
  // aksi pilihan Anda".
  const dapat = (pemicu: Pemicu) => `${formatAngka(data.gratis[`${pemicu}N`])} ${aksi} pilihan Anda`;
  // One trigger has two settings in different places: the count is stored under "gratis", and the
  // chosen action under gratisAksi in "aturan".
  const isian = (pemicu: Pemicu) => (
    <>
      <InputAngka
        label={`Jumlah ${aksi} ${pemicu === 'like' ? 'per kumpulan' : 'dari'} ${pemicu}`}
        belakang={aksi}
        {...gratis.angka(`${pemicu}N`)}
      />
      <PilihAksiGratis {...props} pemicu={pemicu} />
    </>
  );
  // Returns a fragment because the rows are list items inside the list that KartuGratis opens. A
  // wrapping element would come between the list and its items.
  return (
    <>
      <BarisPemicu
        {...props}
        pemicu="like"
        ket={`Tiap ${formatAngka(likeTiap)} like dari satu penonton = ${dapat('like')} (paling banyak ${formatAngka(likeMaksBabak)} per ${lomba})`}
      >
        <TiapLike untuk="kumpulan" {...aturan.angka('likeTiap')} />
        {isian('like')}
      </BarisPemicu>
      <BarisPemicu {...props} pemicu="follow" ket={`Sekali per penonton: ${dapat('follow')}`}>
        {isian('follow')}
      </BarisPemicu>
      <BarisPemicu
        {...props}
        pemicu="share"
        ket={`${dapat('share')} untuk penendang yang membagikan live, jeda ${formatAngka(shareJeda)} dtk per penonton`}
      >
        <JedaShare antar="share" {...aturan.angka('shareJeda')} />
        {isian('share')}
      </BarisPemicu>
      <KartuAksiGratis
        ikon="alert"
        judul={`Batas like per ${lomba}`}
        ket={`Satu penonton paling banyak ${formatAngka(likeMaksBabak)} ${aksi} dari like dalam satu ${lomba}, supaya like tidak menguasai antrean`}
      >
        <InputAngka label={`Batas like per ${lomba}`} belakang={`/ ${lomba}`} {...aturan.angka('likeMaksBabak')} />
      </KartuAksiGratis>
    </>
  );
}

function GratisStud(props: PropsKartuRoblox<typeof modulJelajah>) {
  const [aturan, gratis] = [ikatBagian(props, 'aturan'), ikatBagian(props, 'gratis')];
  const { likeTiap, shareJeda } = props.data.aturan;
  // A 0 is printed as 0 here, with no built-in distance to take its place.
  const dapat = (pemicu: Pemicu) => `${teksAngkaRoblox(props.data.gratis[`${pemicu}Stud`])} stud dorongan`;
  // Sets desimal, so the stud field gets a step of 1, while the fields on the other pages leave it
  // undefined.
  const isian = (pemicu: Pemicu) => <IsianStud desimal pemicu={pemicu} {...gratis.angka(`${pemicu}Stud`)} />;
  return (
    <>
      <BarisPemicu
        {...props}
        pemicu="like"
        ket={`Tiap ${formatAngka(likeTiap)} like dari satu pelari = ${dapat('like')}`}
      >
        <TiapLike untuk="kumpulan" {...aturan.angka('likeTiap')} />
        {isian('like')}
      </BarisPemicu>
      <BarisPemicu {...props} pemicu="follow" ket={`Sekali per penonton: ${dapat('follow')} untuk pelarinya`}>
        {isian('follow')}
      </BarisPemicu>
      <BarisPemicu
        {...props}
        pemicu="share"
        ket={`${dapat('share')} untuk pelari yang membagikan live, jeda ${formatAngka(shareJeda)} dtk per penonton`}
      >
        <JedaShare antar="share" {...aturan.angka('shareJeda')} />
        {isian('share')}
      </BarisPemicu>
    </>
  );
}

/**
 * milik tests the module and narrows the props, so each set of rows receives its own document
 * type. The two tests stand apart, and a module that matches neither still gets the joining rows
 * and the like limit.
 */
const GratisRoblox = (props: Props) => (
  <KartuGratis
    {...props}
    catatan={`Like, follow, share, dan komentar tidak pernah memicu sinema; sinema hanya dari gift berbayar di tingkat teratas. ${catatanGratis(props)}`}
  >
    {milik(props, modulSultanbola) && <GratisBulat {...props} />}
    {milik(props, modulJelajah) && <GratisStud {...props} />}
    <BanjirLike {...props} apa="Kumpulan" seluruh="penonton" />
  </KartuGratis>
);

export function HalamanAksiGameSultanbola(props: PropsGameRute) {
  // Looked up from the route on each render, so the same component serves another game as soon as
  // the id changes.
  const K = modulRobloxUntuk(props.game.id);
  const { pemain, ikut } = istilah(K);
  // SEMUA_GIFT is added after this sentence further down, so both versions end with a full stop.
  const kekuatan = K.KALI_BULAT
    ? 'Berapa tendangan dari satu gift.'
    : `Seberapa jauh ${pemain} terdorong untuk tiap koin.`;
  // samaBawaan and kembalikan are wrapped to put K first, since the helpers serve several modules.
  // An undefined judulKekuatan selects the default title of HalamanAksiPapan for the games that
  // push in studs.
  return (
    <HalamanAksiPapan
      {...props}
      K={K}
      samaBawaan={(data) => samaBawaanRobloxLain(K, data)}
      kembalikan={(data) => kembalikanBawaanRoblox(K, data)}
      judulKekuatan={K.KALI_BULAT ? 'Koin per tendangan' : undefined}
      teks={{
        gift: teksGiftPilihan(pemain, ikut),
        tangga: `${kekuatan} ${SEMUA_GIFT}`,
        donasi: teksModulRoblox(
          K,
          'donasi',
          'Kalau penonton donasi lewat Saweria / Trakteer / SociaBuzz → donatur jadi pelari dan nominalnya jadi aksi.',
        ),
        gratis: teksBagianGratis(K),
      }}
      papan={{
        katalog: kolomAksiRoblox(K),
        namaTim: { maju: `Aksi ${K.NAMA}` },
        // The side is ignored because one list holds the actions, and void discards what the call
        // returns. The columns must follow the order of URUT_AKSI for the right action to be
        // tried.
        onCoba: (_, i) => void cobaAksiRoblox(K, K.URUT_AKSI[i]),
      }}
      efek={(data, _, i) => teksTingkatRoblox(K, data, i)}
      Kekuatan={KekuatanKoinRoblox}
      Donasi={DonasiRoblox}
      Gratis={GratisRoblox}
    />
  );
}

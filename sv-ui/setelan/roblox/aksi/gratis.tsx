/*
 * Provides the rows and small inputs from which a game assembles its card of free actions.
 * KartuGratis draws three rows on joining, then the rows the game passes as children, then a note.
 * The rows end in KartuAksiGratis, which shows either a switch or the word "selalu". Switches
 * write to the "gratis" part of the document, while the like limit and the chosen action per
 * trigger live in "aturan". PilihAksiGratis and KetikGo draw nothing when the document has no
 * matching setting, so they can be placed without a check by the caller.
 */
import type { ReactNode } from 'react';
import { keRekam } from '../../../../sv-game/shared/bersih/saring';
import { Ikon } from '../../../icons';
import { InputAngka, InputTeks, Sakelar } from '../../../kit';
import { pilihSapaan } from '../../../teks/sapaan';
import { IsianTim, type PropsIsianTim } from '../../aturan';
import { teksModulRoblox } from '../../toko/coba';
import { Keterangan, NAMA_ROBLOX_CONTOH, PilihTurun } from '../bagian';
import { ikatBagian, type PropsKartuRoblox, pecahKata } from '../ikat';
import { KartuAksi } from './kartu';

// The rows from which each game builds its card of free actions.

interface PropsKartuAksiGratis {
  ikon: string;
  judul: string;
  ket: string;
  /** Without these the row is always on. */
  on?: boolean;
  /**
   * Its presence alone decides between a switch and the word "selalu". It normally arrives
   * together with on, spread in from saklar.
   */
  onChange?: (on: boolean) => void;
  children?: ReactNode;
}

/**
 * The default of true keeps a row without a switch from getting the class "mati". The text passes
 * through pilihSapaan here, so callers hand it over as it is.
 */
export const KartuAksiGratis = ({ ikon, judul, ket, on = true, onChange, children }: PropsKartuAksiGratis) => (
  <li className={on ? undefined : 'mati'}>
    <span className="sk-lambang ikon" aria-hidden="true">
      <Ikon name={ikon} size={20} />
    </span>
    <b>{judul}</b>
    <small>{pilihSapaan(ket)}</small>
    {children ? <div className="jajar">{children}</div> : null}
    {onChange ? <Sakelar label={`${judul} menyala`} on={on} onChange={onChange} /> : <i>selalu</i>}
  </li>
);

type DataGratis = PropsKartuRoblox['data'];

/** The ways into a race that are on. */
const caraIkut = ({ gratis }: DataGratis): string =>
  gratis.ikutNama ? 'ketik kata ikut, tulis @username Roblox, atau kirim gift' : 'ketik kata ikut atau kirim gift';

/**
 * Starts in lower case and ends with a full stop, because it completes a sentence such as "Hanya
 * untuk ...". The ways to join in it change with the ikutNama switch.
 */
export const gantiAvatar = (data: DataGratis): string =>
  `penonton yang sudah jadi pelari (${caraIkut(data)}). Ganti avatar: tulis "@usernameBaru".`;

/**
 * The ways to join go along a second time as a separate argument, next to the finished sentence
 * that already contains them.
 */
export const catatanGratis = ({ K, data }: Pick<PropsKartuRoblox, 'K' | 'data'>): string =>
  teksModulRoblox(K, 'catatanGratis', `Like, follow, dan share hanya untuk ${gantiAvatar(data)}`, caraIkut(data));

interface PropsKartuGratis extends PropsKartuRoblox {
  /** Names a username in the row on usernames. */
  contohNama?: boolean;
  /** What a remembered viewer does at once. */
  ikut?: string;
  catatan: string;
  /** The rows after the three on joining. */
  children: ReactNode;
}

export function KartuGratis(props: PropsKartuGratis) {
  // The word in ikut follows "langsung" in the row on remembered avatars, so it must be a verb
  // phrase such as "naik gerobak".
  const { K, data, contohNama = true, ikut = 'ikut', catatan, children } = props;
  // saklar gives the on and onChange pair for a field, and tulis takes just the fields that
  // change.
  const { saklar, tulis } = ikatBagian(props, 'gratis');
  const { kataIkut } = data.gratis;
  // The first word serves as the example, and the default covers an empty list. With "ikut" and
  // "main" the text shows "ikut", while the input shows "ikut, main".
  const [kata = 'ikut'] = kataIkut;
  // Carries its own comma and space, so the sentence still reads properly when the example is left
  // out.
  const mis = contohNama ? `mis. ${NAMA_ROBLOX_CONTOH}, ` : '';
  // The word list is joined with commas for the input and split again by pecahKata on commit, so
  // the document keeps a list and never the raw text.
  return (
    <KartuAksi>
      <ul className="ag-gratis">
        <KartuAksiGratis
          ikon="users"
          judul="Komentar ikut"
          ket={teksModulRoblox(
            K,
            'komentarIkut',
            `Ketik kata ini = jadi pelari. "${kata} @namaRoblox" = memakai avatar Roblox-nya`,
            kata,
          )}
        >
          <InputTeks
            class="input rb-daftar-kata"
            label={teksModulRoblox(K, 'labelIkut', 'Kata komentar untuk ikut lomba (pisahkan dengan koma)')}
            maxLength={80}
            value={kataIkut.join(', ')}
            onCommit={(teks) => tulis({ kataIkut: pecahKata(teks) })}
          />
        </KartuAksiGratis>
        <KartuAksiGratis
          ikon="edit"
          judul="Tulis username Roblox"
          ket={teksModulRoblox(
            K,
            'usernameSaja',
            `Komentar username Roblox saja (${mis}tanpa kata ikut) = jadi pelari dengan avatarnya. Nama dicek dulu, obrolan biasa diabaikan`,
          )}
          {...saklar('ikutNama')}
        />
        <KartuAksiGratis
          ikon="star"
          judul="Ingat avatar penonton"
          ket={`Akun TikTok yang pernah memakai avatar Roblox diingat: lain kali komentar apa saja langsung ${ikut} dengan avatarnya, juga saat kirim gift`}
          {...saklar('ingat')}
        />
        {children}
      </ul>
      <Keterangan teks={catatan} />
    </KartuAksi>
  );
}

/**
 * The keys are also field names: BarisPemicu uses them for the switch in "gratis", and the games'
 * cards add "Stud" or "N" to them for the amounts. Renaming one here would break those lookups.
 */
const PEMICU = {
  like: { ikon: 'heart', judul: 'Like', labelStud: 'Stud dorongan per kumpulan like' },
  follow: { ikon: 'user', judul: 'Follow', labelStud: 'Stud dorongan follow' },
  share: { ikon: 'link', judul: 'Share', labelStud: 'Stud dorongan share' },
};
export type Pemicu = keyof typeof PEMICU;

/**
 * Takes the whole card props because ikatBagian needs them to bind the switch. The games place
 * their inputs as children, beside that switch.
 */
export function BarisPemicu(props: PropsKartuRoblox & { pemicu: Pemicu; ket: string; children?: ReactNode }) {
  const { pemicu, ket, children } = props;
  const { ikon, judul } = PEMICU[pemicu];
  return (
    <KartuAksiGratis {...{ ikon, judul, ket }} {...ikatBagian(props, 'gratis').saklar(pemicu)}>
      {children}
    </KartuAksiGratis>
  );
}

/**
 * The props that callers spread in from angka(...), so an input gets its value, limits and commit
 * handler in one go.
 */
type Angka = Pick<PropsIsianTim, 'value' | 'min' | 'max' | 'onCommit'>;

/** `untuk` is what a bunch of likes gives: "dorongan" or "kumpulan". */
export const TiapLike = ({ untuk = 'dorongan', ...angka }: Angka & { untuk?: string }) => (
  <span className="jajar" title={`Berapa like dari satu penonton untuk satu ${untuk}`}>
    tiap <InputAngka label={`Like per ${untuk}`} belakang="like" {...angka} />
  </span>
);

/**
 * The words in antar follow "antar" in the tooltip. The number is in seconds, as the label and the
 * "dtk" behind it say.
 */
export const JedaShare = ({ antar = 'dorongan share', ...angka }: Angka & { antar?: string }) => (
  <span className="jajar" title={`Jeda minimal antar ${antar} dari satu penonton`}>
    jeda <InputAngka label="Jeda share (detik)" class="input ag-jeda" {...angka} /> dtk
  </span>
);

export const IsianStud = ({ pemicu, desimal, ...angka }: Angka & { pemicu: Pemicu; desimal?: boolean }) => (
  <span className="jajar">
    <IsianTim label={PEMICU[pemicu].labelStud} satuan="stud" lebar={124} step={desimal ? 1 : undefined} {...angka} />
  </span>
);

/** The action that a free trigger gives, in a game whose rules name one. */
export function PilihAksiGratis({ K, data, simpan, pemicu }: PropsKartuRoblox & { pemicu: Pemicu }) {
  // Reads the record by way of keRekam because the common document type does not promise
  // gratisAksi. It serves both the display, from data, and the save, from the document passed to
  // the updater.
  const pilihanDari = (aturan: object) => keRekam(keRekam(aturan).gratisAksi);
  const aksi = pilihanDari(data.aturan)[pemicu];
  // A game whose rules name no action for this trigger gets no picker, and this check also narrows
  // the value to a string for the list.
  if (typeof aksi !== 'string') return null;
  // Rebuilds gratisAksi from the document being saved and replaces one key. Changing the action
  // for follow therefore leaves those for like and share, and the other rules, untouched.
  const pilih = (id: string) =>
    simpan(({ aturan, ...dok }) => ({
      ...dok,
      aturan: { ...aturan, gratisAksi: { ...pilihanDari(aturan), [pemicu]: id } },
    }));
  // Pairs of id and visible text, in the module's own order. The id is what gets saved, so labels
  // can change without touching stored settings.
  const pilihan = K.URUT_AKSI.map((id) => [id, `${K.AKSI[id].ikon} ${K.AKSI[id].label}`] as const);
  return <PilihTurun label={`Tendangan untuk ${pemicu}`} value={aksi} pilihan={pilihan} onChange={pilih} />;
}

interface PropsBanjirLike extends PropsKartuRoblox {
  /** What is counted. */
  apa: 'Kumpulan' | 'Dorongan';
  /** What one of them is just now, where that is less. */
  satu?: string;
  /** Over whom. */
  seluruh: string;
}

/**
 * Without satu the wording comes from apa: "Kumpulan" gives "Paling banyak sekian kumpulan like
 * per detik". The limit is likeMaksDtk in "aturan", one number over all viewers and not per
 * viewer.
 */
export const BanjirLike = ({ apa, satu = `${apa.toLowerCase()} like`, ...props }: PropsBanjirLike) => (
  <KartuAksiGratis
    ikon="bolt"
    judul="Batas banjir like"
    ket={`Paling banyak sekian ${satu} per detik untuk seluruh ${props.seluruh}; kelebihannya dibuang supaya satu ledakan like tidak merusak lomba`}
  >
    <InputAngka
      label={`${apa} like paling banyak per detik`}
      belakang="/ dtk"
      {...ikatBagian(props, 'aturan').angka('likeMaksDtk')}
    />
  </KartuAksiGratis>
);

/**
 * KHUSUS is optional so that KetikGo also takes modules without such a list.
 */
export interface ModulKhusus {
  readonly KHUSUS?: readonly { readonly id: string; readonly ket: string }[];
}

export function KetikGo({ K, data, simpan }: PropsKartuRoblox & { K: ModulKhusus }) {
  // Not part of the common document type, so it arrives untyped and is checked below.
  const { go } = keRekam(data.gratis);
  const ket = K.KHUSUS?.find(({ id }) => id === 'go')?.ket;
  // The row needs both a stored boolean and a description from the module. A stored false still
  // shows the row, switched off, because the test is on the type and not on the value.
  if (typeof go !== 'boolean' || !ket) return null;
  // Spreads kini.gratis as well, otherwise saving this switch would drop the other free settings.
  const atur = (on: boolean) => simpan((kini) => ({ ...kini, gratis: { ...kini.gratis, go: on } }));
  return <KartuAksiGratis ikon="star" judul="Ketik GO" ket={ket} on={go} onChange={atur} />;
}

/** For the games whose fifth tier brings a scene. */
export const catatanSinematik = (koin: string): string =>
  `Like, follow, share, dan komentar tidak pernah memicu sinematik; sinematik hanya dari gift ${koin} koin ke atas (tingkat 5).`;

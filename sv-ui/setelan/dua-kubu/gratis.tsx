/*
 * Draws the grid of cards for everything that moves a team outside the gift ladder: other gifts,
 * comments, likes, follows, shares, donations and switching teams. BagianGratisDuaKubu passes the
 * same props to each card, and the card picks out the part it shows. Three stores of values are
 * involved, each with its own writer: ubahJoin for the join settings, ubahAturan for the game's
 * general rules and ubahDuaKubu for the race rules. Several cards also carry one test button per
 * team, which sends a trial event through ujiDuaKubu.
 */
import '../baris/baris.css';
import type { ReactNode } from 'react';
import type { SetelanJoin } from '../../../sv-game/shared/aturan/event';
import { rpSingkat } from '../../../sv-game/shared/donasi';
import {
  type AturanDuaKubu,
  meterKoinDuaKubu,
  RENTANG_ATURAN_DUAKUBU,
  tingkatDuaKubu,
} from '../../../sv-game/shared/dua-kubu';
import { KIND_TINGKAT, LIKE, RENTANG_LOMBA } from '../../../sv-game/shared/lomba';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { Ikon } from '../../icons';
import { formatAngka } from '../../inti/dasar/angka';
import type { SetelanDari } from '../../inti/model-game/definisi';
import type { IdLomba } from '../../inti/model-game/lomba';
import { InputAngka, Sakelar } from '../../kit';
import { pilihSapaan } from '../../teks/sapaan';
import { angkaJoin, batasIsian, ikatAturan, isianKata } from '../aturan/ikat';
import { InputKata } from '../aturan/input-kata';
import { BatasEfekDonasi } from '../donasi/batas-efek';
import { BagianKartu, type PropsBagianKartu } from '../kartu';
import { gayaWarnaPapan, WARNA_PAPAN_BIRU } from '../papan/logika';
import { ubahAturan, ubahJoin } from '../toko';
import {
  ambilNamaTimDuaKubu,
  barisTingkatDuaKubu,
  type PropsLomba,
  teksJarakMeter,
  teksTimDuaKubu,
  ubahDuaKubu,
} from './model';
import { ujiDuaKubu } from './uji';

interface Props extends PropsLomba {
  /**
   * The complete settings document. It has an aturan of its own, holding general rules such as
   * followSekali and shareJeda, which is not the same object as the prop below.
   */
  dokumen: SetelanDari<IdLomba>;
  /**
   * The race rules alone: ladder, strength per coin and metres per like push.
   */
  aturan: AturanDuaKubu;
}

/**
 * Returns a change handler for one join key. The type parameter ties the value to the key, so a
 * switch cannot be wired to a numeric setting. Unlike the callbacks of ubahDuaKubu, which return a
 * patch, this one writes into the join object it receives.
 */
const tulisJoin =
  <K extends keyof SetelanJoin>(gameId: IdLomba, kunci: K) =>
  (nilai: SetelanJoin[K]) =>
    ubahJoin((join) => Object.assign(join, { [kunci]: nilai }), gameId);

/**
 * Takes ket out of the props and shows it as a paragraph in the card body; what remains goes to
 * BagianKartu unchanged.
 */
const KartuDuaKubu = ({ ket, children, ...kepala }: PropsBagianKartu & { ket: string }) => (
  <BagianKartu {...kepala}>
    <p className="dk-ket">{ket}</p>
    {children}
  </BagianKartu>
);

/**
 * The buttons follow the order of DAFTAR_TIM and pass their team to onCoba. Its result is typed
 * unknown and dropped, so a handler may return a promise, but nobody here waits for it or catches
 * its failure.
 */
const TombolCobaDuaKubu = ({ gameId, label, onCoba }: PropsLomba & { label: string; onCoba(sisi: Tim): unknown }) => (
  <div className="jajar dk-coba hanya-pc">
    <small className="sk-sub">{label}</small>
    {DAFTAR_TIM.map((sisi) => (
      <button
        key={sisi}
        type="button"
        className={`btn kecil br-${sisi}`}
        aria-label={`${label} ${teksTimDuaKubu(gameId, sisi)}`}
        onClick={() => onCoba(sisi)}
      >
        <Ikon name="putar" size={14} /> {ambilNamaTimDuaKubu(gameId)[sisi]}
      </button>
    ))}
  </div>
);

function KartuGiftLain({ gameId, aturan: { tangga, mKoin } }: Props) {
  // Skips the first two tiers, because the sample below is built from the prices of the third and
  // fourth.
  const [, , ketiga, keempat] = tangga.koin;
  // Picks a price between the two tiers, to show that a gift need not hit a tier exactly. Prices
  // of 10 and 30 give 20, which still counts as the lower tier. Neighbours such as 10 and 11 round
  // down to 10. Should the fourth be cheaper than the third, say 50 and 20, the midpoint 35 would
  // fall short of the third tier's price, so the maximum keeps it at 50.
  const koin = Math.max(ketiga, Math.floor((ketiga + keempat) / 2));
  // The tier is looked up rather than assumed to be the third, so the sample agrees with the
  // lookup whatever prices the user has entered. The lookup counts from 1 and the rows from 0.
  const { no, nama } = barisTingkatDuaKubu(gameId, tangga, mKoin)[tingkatDuaKubu(koin, tangga) - 1];
  // The distance is worked out from the sample's own coins, not from the price of the tier it
  // lands in.
  const meter = teksJarakMeter(meterKoinDuaKubu(koin, mKoin));
  return (
    <KartuDuaKubu
      ikon="koin"
      judul="Gift lain"
      ket={pilihSapaan(
        'Gift yang tidak ada di tangga jalan sesuai koinnya untuk tim pengirim (tingkat tertinggi yang koinnya terpenuhi). Penonton yang belum punya tim masuk tim yang lebih sedikit.',
      )}
    >
      <p className="dk-contoh">{`Contoh: gift ${formatAngka(koin)} koin = tingkat ${no} (${nama}) dengan dorongan +${meter}.`}</p>
    </KartuDuaKubu>
  );
}

/**
 * The test buttons get gabung as a bare function, detached from the object ujiDuaKubu returns. It
 * must therefore work without this, and take the team as its first argument.
 */
const KartuKomentar = ({ gameId, dokumen: { join } }: Props) => (
  <KartuDuaKubu
    ikon="gabung"
    judul="Gabung gratis lewat komentar"
    ket="Ketik kata ini = masuk tim itu (tanpa mendorong). Gift di kolom tim juga memasukkan pengirimnya ke tim itu."
    kanan={<Sakelar label="Komentar gabung menyala" on={join.komentar} onChange={tulisJoin(gameId, 'komentar')} />}
  >
    <div className="dk-kata">
      {DAFTAR_TIM.map((sisi) => (
        <div key={sisi} className={`br-${sisi}`}>
          <b>{ambilNamaTimDuaKubu(gameId)[sisi]}</b>
          <InputKata label={`Kata gabung ${teksTimDuaKubu(gameId, sisi)}`} {...isianKata(join, gameId, sisi)} />
        </div>
      ))}
    </div>
    <TombolCobaDuaKubu gameId={gameId} label="Coba gabung" onCoba={ujiDuaKubu(gameId).gabung} />
  </KartuDuaKubu>
);

/**
 * The two numbers of the sentence live in different places: the like count belongs to the join
 * settings, the metres to the race rules. That is why the inputs use different helpers. The metres
 * can also be edited on the rules page, where the same key is written.
 */
const KartuLike = ({ gameId, dokumen: { join }, aturan }: Props) => (
  <KartuDuaKubu
    ikon="suka"
    judul="Like"
    ket={`Tiap ${formatAngka(join.likeTiap)} like dari satu penonton = +${teksJarakMeter(aturan.likeMeter)} untuk timnya`}
    kanan={<Sakelar label="Like menyala" on={join.like} onChange={tulisJoin(gameId, 'like')} />}
  >
    <div className="jajar dk-isian">
      tiap
      <InputAngka id={`dkLikeTiap_${gameId}`} label="Like per dorongan" {...angkaJoin(join, gameId, 'likeTiap')} />
      like =
      <InputAngka
        id={`dkLikeMeter_${gameId}`}
        label="Meter tiap dorongan like"
        {...batasIsian(RENTANG_ATURAN_DUAKUBU.likeMeter)}
        value={aturan.likeMeter}
        onCommit={(likeMeter) => ubahDuaKubu(gameId, () => ({ likeMeter }))}
      />
      m
    </div>
    <TombolCobaDuaKubu
      gameId={gameId}
      label="Coba like"
      onCoba={(sisi) => ujiDuaKubu(gameId).aksi(LIKE[sisi], 1, 0, 'like')}
    />
  </KartuDuaKubu>
);

const RUPA_PEMICU = { follow: { ikon: 'ikuti', judul: 'Follow' }, share: { ikon: 'bagikan-live', judul: 'Share' } };

/** A follow or a share: one of the ladder's lower tiers, for nothing. `kapan` says how often it counts. */
function KartuPemicu(props: Props & { jenis: 'follow' | 'share'; kapan: string; children: ReactNode }) {
  const { gameId, dokumen, aturan, jenis, kapan, children } = props;
  // The stored tier is a zero-based position, used both as the option value and as the index into
  // KIND_TINGKAT. Position 0 is the first row of the ladder, while the visible text shows that
  // row's own number. A select reports strings, so the handler turns the value back into a number
  // before saving.
  const { on, tingkat } = dokumen.join[jenis];
  // Merges into the follow or share entry alone, so flipping the switch leaves the chosen tier as
  // it was. The type is borrowed from follow for both, which holds as long as the two entries have
  // the same fields.
  const ubah = (isi: Partial<SetelanJoin['follow']>) => ubahJoin((join) => Object.assign(join[jenis], isi), gameId);
  // Cuts the ladder to as many rows as there are action kinds, so no tier without a kind can be
  // picked. The length is taken from maju but applied to both teams; the lists in KIND_TINGKAT
  // have to stay equally long, or a test for mundur would find no kind.
  const pilihan = barisTingkatDuaKubu(gameId, aturan.tangga, aturan.mKoin).slice(0, KIND_TINGKAT.maju.length);
  return (
    <KartuDuaKubu
      {...RUPA_PEMICU[jenis]}
      ket={`${kapan} · aksi gratis untuk tim penonton, tanpa tahan`}
      kanan={<Sakelar label={`${RUPA_PEMICU[jenis].judul} menyala`} on={on} onChange={(on) => ubah({ on })} />}
    >
      <select
        className="input"
        aria-label={`Aksi ${jenis}`}
        value={tingkat}
        onChange={({ target }) => ubah({ tingkat: Number(target.value) })}
      >
        {pilihan.map(({ no, nama, meter }, i) => (
          <option key={no} value={i}>{`Tingkat ${no} · ${nama} · +${teksJarakMeter(meter)}`}</option>
        ))}
      </select>
      <div className="jajar dk-isian">{children}</div>
      <TombolCobaDuaKubu
        gameId={gameId}
        label={`Coba ${jenis}`}
        onCoba={(sisi) => ujiDuaKubu(gameId).aksi(KIND_TINGKAT[sisi][tingkat], 1, 0, jenis)}
      />
    </KartuDuaKubu>
  );
}

/**
 * The closing paragraph follows the switch: the two team words are quoted only while they can
 * choose a team. The rate is the amount that makes one coin, so raising it makes the same donation
 * worth fewer coins. The id is a jump target listed in aksi.tsx.
 */
const KartuDonasi = ({ gameId, dokumen: { join } }: Props) => (
  <KartuDuaKubu
    id="dk-donasi"
    ikon="donasi"
    judul="Donasi"
    ket={`Donasi ${rpSingkat(join.rpKoin)} = 1 koin, jalan seperti gift lain sesuai koinnya.`}
    kanan={
      <Sakelar
        label="Kata tim di pesan donasi memilih tim"
        on={join.donasiKata}
        onChange={tulisJoin(gameId, 'donasiKata')}
      />
    }
  >
    <div className="jajar dk-isian">
      <InputAngka
        id={`dkRpKoin_${gameId}`}
        label="Rupiah per koin donasi"
        depan="Rp"
        {...angkaJoin(join, gameId, 'rpKoin')}
      />
      = 1 koin
    </div>
    <BatasEfekDonasi />
    <p className="dk-ket">
      {join.donasiKata
        ? `Kata tim di pesan donasi ("${join.kataMaju}" / "${join.kataMundur}") memilih tim. Tanpa kata: tim donatur, atau tim yang lebih sedikit.`
        : 'Donasi masuk tim donatur, atau tim yang lebih sedikit.'}
    </p>
  </KartuDuaKubu>
);

/**
 * The wait applies to switching by comment, counted from the moment of joining; a gift from the
 * other team's column moves its sender at once. With 60 stored, a viewer who joined 20 seconds ago
 * has 40 left.
 */
const KartuPindah = ({ gameId, dokumen: { join } }: Props) => (
  <KartuDuaKubu
    ikon="gabung"
    judul="Pindah tim"
    ket="Gift di kolom tim lain selalu langsung memindahkan. Pindah lewat komentar baru bisa setelah jeda ini sejak gabung. 0 = bebas pindah."
  >
    <div className="jajar dk-isian">
      <InputAngka
        id={`dkPindah_${gameId}`}
        label="Jeda pindah tim lewat komentar"
        belakang="detik"
        {...angkaJoin(join, gameId, 'pindahJeda')}
      />
    </div>
  </KartuDuaKubu>
);

/** All that moves a camp besides the gifts on the ladder. */
export function BagianGratisDuaKubu(props: Props) {
  const { gameId } = props;
  // Read from the document's general rules, not from the race rules in props.aturan. The matching
  // inputs write back through ubahAturan and ikatAturan, so the two sets must not be mixed up when
  // a field is added.
  const { followSekali, shareJeda } = props.dokumen.aturan;
  return (
    <div id="dk-gratis" className="dk-kisi" style={gayaWarnaPapan(WARNA_PAPAN_BIRU)}>
      <KartuGiftLain {...props} />
      <KartuKomentar {...props} />
      <KartuLike {...props} />
      <KartuPemicu {...props} jenis="follow" kapan={followSekali ? 'Sekali per penonton' : 'Tiap follow'}>
        <Sakelar
          label="Follow sekali per penonton"
          on={followSekali}
          onChange={(on) => ubahAturan({ followSekali: on }, gameId)}
        />
        sekali per penonton
      </KartuPemicu>
      <KartuPemicu {...props} jenis="share" kapan={`Jeda ${formatAngka(shareJeda)} dtk per penonton`}>
        <InputAngka
          id={`dkShareJeda_${gameId}`}
          label="Jeda share per penonton"
          belakang="dtk jeda"
          {...ikatAturan(props.dokumen.aturan, gameId, RENTANG_LOMBA).angka('shareJeda')}
        />
      </KartuPemicu>
      <KartuDonasi {...props} />
      <KartuPindah {...props} />
    </div>
  );
}

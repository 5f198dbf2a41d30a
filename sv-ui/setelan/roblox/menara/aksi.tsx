/*
 * Draws the page on which a streamer sets what gifts, free triggers and donations do in menara,
 * and tries the actions out. The page reads the settings once and hands the same data and simpan
 * to every card; the cards keep no state of their own. A control does not send a finished document
 * but a function that makes the new one from the current one, so a change to one field leaves the
 * others as they are by then. The texts on the cards are worked out from the same data, so they
 * follow each edit.
 */
import type { ReactNode } from 'react';
import { RENTANG_JOIN } from '../../../../sv-game/shared/aturan/join';
import { papanBawaan } from '../../../../sv-game/shared/aturan/papan-gift';
import {
  AKSI_M,
  AKSI_SISI_M,
  fmtJam,
  GRATIS_BAWAAN,
  type IdAksiMenara,
  JENIS,
  type JenisGratisM,
  koinKuasaiM,
  koinSinemaM,
  type SetelanMenara,
  SISI_M,
  TINGKAT_GRATIS_MAKS_M,
  teksTangga,
} from '../../../../sv-game/shared/menara';
import { GAME_ROBLOX } from '../../../../sv-game/shared/roblox';
import { sisiDariTim } from '../../../../sv-game/shared/tangga/sisi';
import type { Tim } from '../../../../sv-game/shared/tim';
import { formatAngka } from '../../../inti/dasar/angka';
import { InputAngka, InputTeks, KepalaHalaman, Sakelar, Segmen } from '../../../kit';
import { pilihSapaan } from '../../../teks/sapaan';
import { batasIsian } from '../../aturan/ikat';
import { InputKata } from '../../aturan/input-kata';
import { pakaiLompatBagian } from '../../bersama/lompat';
import { BatasEfekDonasi } from '../../donasi/batas-efek';
import { BagianKartu } from '../../kartu';
import { EditorPapanGift } from '../../papan';
import type { PropsGameRute } from '../../rute/halaman';
import { pengujiAksi } from '../../toko/coba';
import {
  Baris,
  BarisAngka,
  BarisStatusSimpan,
  BelumAda,
  Keterangan,
  NAMA_ROBLOX_CONTOH,
  PilihTurun,
  TombolBawaan,
} from '../bagian';
import { ikatBagian, pecahKata } from '../ikat';
import {
  GambarAksiMenara,
  ikatPemicu,
  LencanaMenara,
  type PropsMenara,
  pakaiSetelanMenara,
  TabelKoinMenara,
} from './bersama';
import {
  barisGiftLainMenara,
  efekTingkatMenara,
  judulSisi,
  katalogPapanMenara,
  koinGiftLainMenara,
  labelTingkat,
  teksAksiGratisMenara,
} from './teks';

/**
 * Shared by the tiles and the gift board, so trying an action from either place sends the same
 * kind of id.
 */
const cobaAksiMenara = pengujiAksi(GAME_ROBLOX.menara);

/**
 * Pairs of stored value and label, used both for gifts outside the board and for the free
 * triggers. "tim" leaves the side to the viewer's own team; the other two fix it for everyone.
 */
const PILIHAN_SISI_MENARA = [
  ['tim', 'Tim penonton'],
  ['naik', 'NAIK'],
  ['turun', 'TURUN'],
] as const;

function UbinAksiMenara({ km, data }: { km: IdAksiMenara; data: SetelanMenara }) {
  const { label, desk, sisi, tingkat, sinema, kuasai } = AKSI_M[km];
  // Tiers count from 1 and the list from 0, so tier 1 reads koin[0]. The price belongs to the
  // tier, not the side: the NAIK and the TURUN action of one tier show the same coins.
  const koin = data.papan.koin[tingkat - 1];
  // Worked out for a gift of exactly this price under the current rules, so the tile changes when
  // either the board or the rules do.
  const { tangga, detik } = barisGiftLainMenara(koin, data.aturan, data.papan);
  return (
    <button
      type="button"
      className="mn-ubin"
      title={`${desk} Klik untuk mencoba di game (saat live).`}
      onClick={() => cobaAksiMenara(km)}
    >
      <GambarAksiMenara km={km} />
      <span>
        <b>{label}</b>
        <small className="mn-teks">
          {teksTangga(sisi, tangga)} · {fmtJam(detik)}
        </small>
        <small className="redup">
          {formatAngka(koin)} koin <LencanaMenara sinema={sinema} kuasai={kuasai} sinematik={data.aturan.sinematik} />
        </small>
      </span>
    </button>
  );
}

/**
 * The sides and their tiles come from the lists of the game, but the 20 in the title is plain text
 * and has to be changed by hand with them. The coin limits in the note are computed from the
 * board. Its first sentence drops out when the cinematics are "mati", while the one about
 * MENGUASAI stays.
 */
const KartuSemuaAksi = ({ data }: PropsMenara) => (
  <BagianKartu
    ikon="bolt"
    judul="20 aksi di game"
    kanan={<small className="redup">Klik untuk mencoba saat live</small>}
  >
    {SISI_M.map((sisi) => (
      <section key={sisi} className={`mn-sisi mn-${sisi}`} aria-label={`Aksi ${JENIS[sisi].judul}`}>
        <h4 className="mn-teks">
          {judulSisi(sisi)} · {JENIS[sisi].sub}
        </h4>
        <div className="mn-kisi">
          {AKSI_SISI_M[sisi].map((km) => (
            <UbinAksiMenara key={km} km={km} data={data} />
          ))}
        </div>
      </section>
    ))}
    <Keterangan
      teks={`${data.aturan.sinematik === 'mati' ? '' : `MOMEN KAMERA = gift ${formatAngka(koinSinemaM(data.papan))} koin ke atas (Aturan main › Sinematik). `}MENGUASAI = gift ${formatAngka(koinKuasaiM(data.papan))} koin ke atas: bar MENGUASAI tampil sampai jamnya habis, gift lawan saat itu = ADU KUAT, dua MENGUASAI bertemu = ADU KUAT RAKSASA.`}
    />
  </BagianKartu>
);

/**
 * Keyed by the team names of the shared board, where maju stands for NAIK and mundur for TURUN.
 * The rgb value is the bare three numbers, without the function around them; teks is a complete
 * colour.
 */
const WARNA_PAPAN = { maju: { rgb: '43,184,168', teks: '#6fe3d5' }, mundur: { rgb: '145,73,200', teks: '#d2a8f5' } };

/**
 * The board editor speaks of maju and mundur and of positions from 0, so a try-out turns the team
 * into a side and takes the action at that position. The order of AKSI_SISI_M must therefore match
 * the tiers of the board. Mind the names: the editor's simpan prop receives the save status, and
 * changes come back through onUbah.
 */
function KartuPapan({ data, simpan, status }: PropsMenara & { status: string }) {
  // Replaces the board alone and keeps the rest of the document. Resetting passes a function that
  // ignores the old board, so the choices for other gifts, free triggers and donations survive it.
  const ubahPapan = (ubah: (papan: unknown) => object) => simpan((kini) => ({ ...kini, papan: ubah(kini.papan) }));
  return (
    <BagianKartu
      ikon="gift"
      judul="Gift pilihan"
      kanan={<TombolBawaan apa="papan" onConfirm={() => ubahPapan(() => papanBawaan())} />}
    >
      <EditorPapanGift
        diRoblox
        gid="menara"
        papan={data.papan}
        katalog={katalogPapanMenara()}
        namaTim={{ maju: 'Tim NAIK', mundur: 'Tim TURUN' }}
        warna={WARNA_PAPAN}
        efek={(tim, i) => efekTingkatMenara(data, tim, i)}
        simpan={status}
        onUbah={ubahPapan}
        onCoba={(tim, i) => cobaAksiMenara(AKSI_SISI_M[sisiDariTim(tim)][i])}
        catatan="Gift yang tidak ada di papan tetap jalan di tingkat tertinggi yang koinnya cukup untuk tim pengirimnya, atau tim sesuai setelan Gift lain di bawah."
      />
    </BagianKartu>
  );
}

/** Whom a gift that is not on the board serves, as a donation without a team word does. */
const timLain = ({ lain }: SetelanMenara, siapa: string) =>
  lain === 'tim' ? `tim ${siapa}` : `Tim ${JENIS[lain].judul}`;

/**
 * The side chosen here also appears in the text of the donation card, through timLain. As the card
 * words it, a gift gets one action at the highest tier it can pay: if tier 1 cost 10 coins and
 * tier 2 cost 100, a gift of 50 would run tier 1 once.
 */
const KartuGiftLain = ({ data, simpan }: PropsMenara) => (
  <BagianKartu ikon="trophy" judul="Gift lain">
    <Baris
      judul="Gift di luar papan"
      ket={`Satu aksi di tingkat tertinggi yang koinnya cukup (koin tingkat papan di atas) untuk ${timLain(data, 'pengirim')}. Tim penonton: penonton yang belum bertim masuk ke tim yang lebih sedikit (seri = TURUN).`}
    >
      <Segmen
        label="Sisi gift lain"
        options={PILIHAN_SISI_MENARA}
        value={data.lain}
        onChange={(lain) => simpan((kini) => ({ ...kini, lain }))}
      />
    </Baris>
    <TabelKoinMenara jenis="gift" data={data} koin={koinGiftLainMenara(data.papan)} />
  </BagianKartu>
);

/**
 * Starts at 1, like the stored tier, and ends at the highest one allowed for free actions, so this
 * page offers nothing above it.
 */
const TINGKAT_GRATIS = Array.from({ length: TINGKAT_GRATIS_MAKS_M }, (_, i) => [i + 1, labelTingkat(i + 1)] as const);

/**
 * The part that like, follow and share have in common; the control that only one of them has comes
 * in as children. Switching a trigger off hides its details but writes just the switch, so the
 * chosen side and tier are back when it is switched on again.
 */
function BarisGratisMenara(
  props: PropsMenara & { jenis: JenisGratisM; judul: string; ket: string; children: ReactNode },
) {
  // The props are kept whole as well, because ikatPemicu takes them together with the name of the
  // trigger.
  const { jenis, judul, ket, children } = props;
  const pemicu = props.data.gratis[jenis];
  // The tier goes through tulis instead of a ready binding, since its value is first turned into a
  // number.
  const { saklar, pilihan, tulis } = ikatPemicu(props, jenis);
  return (
    <div className="mn-pemicu">
      <Baris
        judul={judul}
        ket={`${ket} Aksi: ${teksAksiGratisMenara(pemicu)} per dorongan (angka tangga diatur di ${pilihSapaan('Buka game & aturan', 'tab Aturan')} › Penonton, tim & podium). Tanpa momen kamera.`}
      >
        <Sakelar label={judul} {...saklar('on')} />
      </Baris>
      {pemicu.on && (
        <div className="jajar">
          <Segmen label={`Sisi ${judul}`} options={PILIHAN_SISI_MENARA} {...pilihan('sisi')} />
          <PilihTurun
            label={`Benda aksi ${judul}`}
            value={pemicu.tingkat}
            pilihan={TINGKAT_GRATIS}
            onChange={(tingkat) => tulis({ tingkat: Number(tingkat) })}
          />
          {children}
        </div>
      )}
    </div>
  );
}

function KartuGratis(props: PropsMenara) {
  // The avatar words are a list but are edited as one text: "ikut, main" becomes two words, split
  // at commas and spaces, and an empty text becomes an empty list. The example in the hint then
  // falls back to "ikut".
  const { kataIkut, kataNaik, kataTurun, like, follow, share } = props.data.gratis;
  // Only for fields directly in this block. The write merges one level deep, so sending a new like
  // object through it would drop the fields of like that were left out; the nested triggers use
  // ikatPemicu for that reason.
  const { saklar, tulis } = ikatBagian(props, 'gratis');
  const kata = {
    gameId: 'menara',
    maxLength: 20,
    kata: { maju: kataNaik, mundur: kataTurun },
    bawaan: (tim: Tim) => (tim === 'maju' ? GRATIS_BAWAAN.kataNaik : GRATIS_BAWAAN.kataTurun),
    // Both words go out in one write. Two writes would pass through a state in which, during a
    // swap, both teams have the same word.
    onSimpan: ({ maju, mundur }: Record<Tim, string>) => tulis({ kataNaik: maju, kataTurun: mundur }),
  };
  return (
    <BagianKartu ikon="heart" judul="Gratis">
      <div>
        <Baris
          judul="Kata tim"
          ket='Komentar yang isinya PERSIS kata ini = gabung tim itu (tanpa mendorong). Huruf besar/kecil bebas, boleh tanda seru. Komentar lain seperti "naik dong" tidak dihitung.'
        >
          <div className="jajar">
            <b className="mn-naik mn-teks">▲</b>
            <InputKata class="input rb-kata" label="Kata Tim NAIK" tim="maju" {...kata} />
            <b className="mn-turun mn-teks">▼</b>
            <InputKata class="input rb-kata" label="Kata Tim TURUN" tim="mundur" {...kata} />
          </div>
        </Baris>
        <Baris
          judul="Pakai avatar Roblox"
          ket={`Komentar kata ini diikuti username Roblox (mis. "${kataIkut[0] ?? 'ikut'} ${NAMA_ROBLOX_CONTOH}") = penonton tampil dengan avatar Roblox-nya. Tidak memilih tim.`}
        >
          <InputTeks
            label="Kata avatar Roblox"
            maxLength={80}
            value={kataIkut.join(', ')}
            onCommit={(baru) => tulis({ kataIkut: pecahKata(baru) })}
          />
        </Baris>
        <Baris
          judul="Username Roblox saja"
          ket="Komentar satu kata berupa @username Roblox = avatar Roblox-nya dipakai."
        >
          <Sakelar label="Username Roblox saja" {...saklar('ikutNama')} />
        </Baris>
        <Baris
          judul="Ingat avatar Roblox"
          ket="Penonton yang pernah memakai avatar Roblox otomatis memakainya lagi di live berikutnya."
        >
          <Sakelar label="Ingat avatar Roblox" {...saklar('ingat')} />
        </Baris>
        <BarisGratisMenara
          {...props}
          jenis="like"
          judul="Like"
          ket={`Tiap ${formatAngka(like.tiap)} like dari satu penonton = satu aksi. Penonton tanpa tim masuk ke tim yang lebih sedikit.`}
        >
          <InputAngka label="Like per aksi" belakang="like" {...ikatPemicu(props, 'like').angka('tiap')} />
        </BarisGratisMenara>
        <BarisGratisMenara
          {...props}
          jenis="follow"
          judul="Follow"
          ket={follow.sekali ? 'Sekali per penonton per live.' : 'Setiap follow.'}
        >
          <span className="jajar">
            Sekali <Sakelar label="Follow sekali per penonton" {...ikatPemicu(props, 'follow').saklar('sekali')} />
          </span>
        </BarisGratisMenara>
        <BarisGratisMenara
          {...props}
          jenis="share"
          judul="Share"
          ket={`Paling sering tiap ${share.jeda} detik per penonton.`}
        >
          <InputAngka label="Jeda share" belakang="dtk" {...ikatPemicu(props, 'share').angka('jeda')} />
        </BarisGratisMenara>
      </div>
    </BagianKartu>
  );
}

/** Element ids of the sections, by the key that an address names. */
const BAGIAN = { donasi: 'mn-donasi' };

/**
 * A donation is first turned into coins and then treated like a gift outside the board: at 100
 * rupiah per coin, 5,000 rupiah count as 50 coins, which pick the highest tier they can pay.
 */
function KartuDonasi(props: PropsMenara) {
  // The free settings are only read here, to quote the team words in the hint; they are edited in
  // the card above.
  const { donasi, gratis } = props.data;
  // The page passes no K, so ikatBagian finds no limits and angka returns none. That is why the
  // row for rupiah per coin spreads its range separately.
  const { angka, teks, saklar } = ikatBagian(props, 'donasi');
  return (
    <BagianKartu id={BAGIAN.donasi} ikon="coin" judul="Donasi">
      <Keterangan
        teks={`Nominal donasi jadi koin, lalu satu aksi di tingkat papan tertinggi yang koinnya cukup untuk ${timLain(props.data, 'donatur')}. Kata tim di pesan donasi memasukkan donatur ke tim itu.`}
      />
      <div>
        <BarisAngka
          judul="Rupiah per koin"
          ket="Nominal donasi ÷ angka ini = koin, lalu tingkat tertinggi yang koinnya cukup di papan, seperti gift."
          depan="Rp"
          {...batasIsian(RENTANG_JOIN.rpKoin)}
          {...angka('rpKoin')}
        />
        <Baris
          judul="Kata TURUN di pesan"
          ket={`Pesan donasi berisi "${donasi.kata}" = donatur masuk Tim TURUN dan aksinya TURUN. Kata tim "${gratis.kataNaik}" / "${gratis.kataTurun}" di pesan juga dipakai.`}
        >
          <div className="jajar">
            <Sakelar label="Kata TURUN di pesan donasi" {...saklar('kataTurun')} />
            {donasi.kataTurun && (
              <InputTeks class="input rb-kata" label="Kata TURUN donasi" maxLength={20} {...teks('kata')} />
            )}
          </div>
        </Baris>
      </div>
      <BatasEfekDonasi />
    </BagianKartu>
  );
}

const SUB =
  'Atur gift mana yang mendorong Anda NAIK dan mana yang menarik TURUN. Setiap aksi adalah benda 3D yang bekerja pada avatar Anda. Berlaku langsung, juga saat live.';

export function HalamanAksiGameMenara({ game, route }: PropsGameRute) {
  // Stands before the check for data because hooks have to run on every render. The element it
  // names, mn-donasi, exists only once the cards are drawn.
  pakaiLompatBagian(route.sub, BAGIAN);
  // Until data is there, BelumAda takes the place of the cards and shows the load error if there
  // is one. The cards can therefore read the blocks of the document without checking for null.
  const { data, galat, status, simpan } = pakaiSetelanMenara();
  return (
    <div className="sk-halaman rb-halaman">
      <KepalaHalaman
        crumb={`${game.name} › Permainan › Aksi game`}
        title="Aksi game"
        sub={data && pilihSapaan(SUB)}
        terbukaSaatLive
      />
      {data ? (
        <>
          <BarisStatusSimpan status={status} />
          <KartuSemuaAksi {...{ data, simpan }} />
          <KartuPapan {...{ data, simpan, status }} />
          <KartuGiftLain {...{ data, simpan }} />
          <KartuGratis {...{ data, simpan }} />
          <KartuDonasi {...{ data, simpan }} />
        </>
      ) : (
        <BelumAda galat={galat} />
      )}
    </div>
  );
}

/*
 * Builds the rules page of bendungan from three parts: water and damage, the host's play with the
 * round, and the teams. BingkaiAturan hands over the loaded document, and each part draws cards
 * from it. Most cards take their value and their saving from ikatAturan by the name of a rule, so
 * a card states only its looks, step, unit and help text. The exception is the natural rise, which
 * is shown in another unit than it is stored in and therefore converts and saves by itself.
 */
import {
  ATURAN_BENDUNGAN_BAWAAN,
  type AturanBendungan,
  RENTANG_ATURAN_BENDUNGAN,
  setelanBawaanBendungan,
} from '../../../sv-game/shared/bendungan';
import { formatDesimal } from '../../inti/dasar/angka';
import { DEFINISI_BENDUNGAN } from '../../inti/model-game/sungai';
import { pilihSapaan } from '../../teks/sapaan';
import { BingkaiAturan, gambarGame, ikatAturan } from '../aturan';
import { BagianKartu, GridAngka, GridSaklar, KartuAngka, SaklarKartu } from '../kartu';
import type { PropsGame } from '../rute/halaman';
import { ubahAturan } from '../toko';
import { BagianTimBendungan } from './tim';

/**
 * Both are bound to the game once, so the cards below name just the picture.
 */
const { foto, fotoAksi } = gambarGame('bendungan');

/** The rise is stored in metres a second and shown in centimetres a minute. */
const KE_CM_PER_MENIT = 6000;

/**
 * The water part and the play part get the rules alone; the team part takes the whole document,
 * because it also reads settings outside the rules.
 */
interface PropsBagian {
  aturan: AturanBendungan;
}

/**
 * The natural rise is the one card here that is not filled by angka. A stored 0.001 m/s times 6000
 * shows as 6 cm/mnt, which is also one step of the card, and a commit of 6 divides back to 0.001.
 * Value, maximum and commit must use the same factor, or an edit would store another speed than
 * the one shown. The shown value is rounded to a whole number: 0.00105 gives 6.3 and shows 6,
 * while the stored value stays as it is until someone commits.
 */
function BagianAir({ aturan }: PropsBagian) {
  // The limits come from this one table. Cards filled by angka state no min or max of their own,
  // and the rise card scales its maximum from the same table.
  const { angka } = ikatAturan(aturan, 'bendungan', RENTANG_ATURAN_BENDUNGAN);
  // Some help texts follow the settings, such as the default for airAwal and the damage in
  // bocorLebih, which has no card in this part. The 10 m crest and the 7 m mark are written out in
  // the text and do not follow any rule.
  return (
    <>
      <BagianKartu
        gambar={fotoAksi('hujan')}
        judul="Musim hujan & air"
        info="Yang menyangkut awal ronde berlaku di ronde berikutnya."
      >
        <GridAngka>
          <KartuAngka
            {...angka('durasi')}
            ikon="clock"
            nama="Lama musim hujan"
            step={30}
            satuan="dtk"
            ket="Bendungan bertahan sampai musim hujan habis = Tim Penjaga menang (WIN +1)."
          />
          <KartuAngka
            {...angka('airAwal')}
            gambar={fotoAksi('ombak')}
            nama="Air saat mulai"
            step={0.5}
            satuan="m"
            desimal
            ket={`Puncak bendungan 10 m. Air di atas puncak meluap dan menguras HP. Bawaan ${formatDesimal(ATURAN_BENDUNGAN_BAWAAN.airAwal)} m.`}
          />
          <KartuAngka
            value={Math.round(aturan.naikAlami * KE_CM_PER_MENIT)}
            min={0}
            max={RENTANG_ATURAN_BENDUNGAN.naikAlami.maks * KE_CM_PER_MENIT}
            onCommit={(cm) => ubahAturan({ naikAlami: cm / KE_CM_PER_MENIT }, 'bendungan')}
            gambar={fotoAksi('hujanDeras')}
            nama="Air naik sendiri"
            step={6}
            satuan="cm/mnt"
            ket="Tanpa gift sama sekali, air tetap naik pelan-pelan supaya Tim Penjaga harus bekerja. 0 = air diam."
          />
        </GridAngka>
      </BagianKartu>

      <BagianKartu gambar={foto('jebol')} judul="Kerusakan bendungan">
        <GridAngka>
          <KartuAngka
            {...angka('luapRusak')}
            gambar={foto('tsunami')}
            nama="Rusak karena meluap"
            step={0.5}
            satuan="%/dtk"
            desimal
            ket="% HP per detik untuk tiap meter air di atas puncak."
          />
          <KartuAngka
            {...angka('bocorRusak')}
            gambar={fotoAksi('pompa')}
            nama="Rusak tiap bocor"
            step={0.05}
            satuan="%/dtk"
            desimal
            ket="% HP per detik untuk tiap bocor yang belum ditambal."
          />
          <KartuAngka
            {...angka('bocorAlami')}
            ikon="clock"
            nama="Bocor muncul tiap"
            step={5}
            satuan="dtk"
            ket="Saat air di atas 7 m, bocor baru muncul tiap sekian detik (tugas derek host). 0 = mati."
          />
          <KartuAngka
            {...angka('bocorMaks')}
            ikon="alert"
            nama="Bocor paling banyak"
            ket={`Batas untuk bocor dari gift; bocor yang muncul sendiri tetap bertambah. Bocor tambahan saat sudah penuh jadi kerusakan langsung ${formatDesimal(aturan.bocorLebih, 3)}% HP per bocor.`}
          />
        </GridAngka>
      </BagianKartu>
    </>
  );
}

/**
 * The bonus card is drawn only while aduKuat is on. Switching that off just takes the card away;
 * nothing here writes bonusAdu, so hiding the card does not reset the number. The 6 and 8 seconds
 * in the ADU KUAT texts are plain words, not read from the rules, so they have to be edited by
 * hand if those times change.
 */
function BagianMain({ aturan }: PropsBagian) {
  // Numbers and switches come from the same binding, so both kinds of card edit the one set of
  // rules that was passed in.
  const { angka, saklar } = ikatAturan(aturan, 'bendungan', RENTANG_ATURAN_BENDUNGAN);
  return (
    <>
      <BagianKartu
        gambar={fotoAksi('karung')}
        judul="Derek host"
        info={pilihSapaan(
          DEFINISI_BENDUNGAN.kendali,
          'Kamu memainkan derek: ◀ ▶ geser, JATUHKAN melepas karung tepat di bocor.',
        )}
      >
        <GridAngka>
          <KartuAngka
            {...angka('slotKarung')}
            gambar={fotoAksi('karung')}
            nama="Karung siap"
            ket="Karung siap di derek; terisi ulang sendiri satu per satu."
          />
          <KartuAngka
            {...angka('isiKarung')}
            ikon="refresh"
            nama="Isi ulang karung"
            step={0.2}
            satuan="dtk"
            desimal
            ket="Waktu isi ulang satu karung (detik)."
          />
          <KartuAngka
            {...angka('lajuDerek')}
            ikon="bolt"
            nama="Kecepatan derek"
            step={0.5}
            satuan="m/dtk"
            desimal
            ket="Kecepatan derek (m/detik)."
          />
        </GridAngka>
      </BagianKartu>

      <BagianKartu
        gambar={foto('adu-kuat')}
        judul="ADU KUAT"
        info="Saat dua tim sama-sama gencar (dorongan air seimbang dalam 6 detik), terjadi ADU KUAT 8 detik. Tim dengan dorongan lebih besar selama adu mendapat bonus air."
      >
        <GridSaklar lebar={220}>
          <SaklarKartu
            {...saklar('aduKuat')}
            gambar={foto('adu-kuat')}
            nama="ADU KUAT"
            ket="Momen ADU KUAT 8 detik saat dua tim seimbang."
          />
        </GridSaklar>
        {aturan.aduKuat && (
          <GridAngka>
            <KartuAngka
              {...angka('bonusAdu')}
              ikon="star"
              nama="Bonus pemenang"
              step={5}
              satuan="%"
              ket="Bonus air untuk tim pemenang ADU KUAT."
            />
          </GridAngka>
        )}
      </BagianKartu>

      <BagianKartu gambar={foto('selamat')} judul="Ronde & WIN">
        <GridAngka>
          <KartuAngka
            {...angka('targetWin')}
            ikon="trophy"
            nama="Target WIN"
            ket="Jumlah WIN yang dikejar host; tampil di layar game."
          />
          <KartuAngka
            {...angka('jedaHasil')}
            gambar={foto('jebol')}
            nama="Layar hasil"
            satuan="dtk"
            ket="Layar hasil sebelum ronde baru. Gift yang masuk selama layar hasil tidak hilang: efeknya berlaku di awal ronde berikutnya."
          />
          <KartuAngka
            {...angka('shareJeda')}
            gambar={fotoAksi('like')}
            nama="Jeda share"
            step={5}
            satuan="dtk"
            ket="Jeda share per penonton (detik)."
          />
        </GridAngka>
        <GridSaklar lebar={220}>
          <SaklarKartu
            {...saklar('followSekali')}
            gambar={fotoAksi('like')}
            contain
            nama="Follow sekali"
            ket="Follow menjalankan aksinya sekali saja untuk tiap penonton selama live."
          />
        </GridSaklar>
      </BagianKartu>
    </>
  );
}

/**
 * The default for likeTiap is handed over apart from the other defaults, because it belongs to the
 * join settings and not to the rules. The parts are drawn inside the callback, so they can count
 * on a document being there.
 */
export const HalamanAturanBendungan = ({ game }: PropsGame) => (
  <BingkaiAturan
    id="bendungan"
    game={game}
    bawaan={ATURAN_BENDUNGAN_BAWAAN}
    likeTiap={setelanBawaanBendungan().join.likeTiap}
    statusSimpan
  >
    {(dokumen) => (
      <>
        <BagianAir aturan={dokumen.aturan} />
        <BagianMain aturan={dokumen.aturan} />
        <BagianTimBendungan dokumen={dokumen} />
      </>
    )}
  </BingkaiAturan>
);

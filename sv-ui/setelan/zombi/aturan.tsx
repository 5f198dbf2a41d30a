/*
 * Draws the page of rules for the zombi game. The frame hands over the settings document; its
 * rules go to the cards here, while the whole document goes to the team section, which also needs
 * the join settings and the board. Each card is tied to one rule by its field name through
 * ikatAturan, and the sentences on the cards are built from the current rules and the game's
 * constants, so a changed switch also changes the words beside it.
 */
import {
  ATURAN_ZOMBI_BAWAAN,
  type AturanZombi,
  JARAK_LARI_ZOMBI,
  LAJU_ZOMBI,
  PILIHAN_HP_ZOMBI,
  PILIHAN_JALAN_OTOMATIS_ZOMBI,
  RENTANG_ATURAN_ZOMBI,
  SHARE_MAKS_ZOMBI,
  setelanBawaanZombi,
} from '../../../sv-game/shared/zombi';
import { formatAngka } from '../../inti/dasar/angka';
import { BingkaiAturan, gambarGame, ikatAturan, pilihanBerikon, pilihanOtomatis } from '../aturan';
import { BagianKartu, GridAngka, GridSaklar, KartuAngka, PilihanKartu, SaklarKartu } from '../kartu';
import type { PropsGame } from '../rute/halaman';
import { BagianTimZombi } from './tim';

/**
 * Both helpers are bound to the game once, at load, so the cards below name only the picture: foto
 * for scenes of the game, fotoAksi for pictures of its actions.
 */
const { foto, fotoAksi } = gambarGame('zombi');

/**
 * Two of the explanations depend on the rules passed in. The follow card and the board card each
 * describe only the state that is in force, so they must be drawn again from the new rules after a
 * switch is flipped.
 */
function IsiAturan({ aturan }: { aturan: AturanZombi }) {
  // Each of the three binders takes the name of a rule and gives the props that tie a card to it.
  // The cards spread these props first and add their own afterwards, so a prop written on the
  // card, such as the step of 5 on the share pause, wins over a bound one of the same name. A
  // wrong field name would tie the card to the wrong rule.
  const { angka, saklar, pilihan } = ikatAturan(aturan, 'zombi', RENTANG_ATURAN_ZOMBI);
  // The running time in the first card is distance divided by speed, then by 60 to turn seconds
  // into minutes: 900 m at 1.5 m per second would read as 10 minutes. That figure and the limit on
  // shares follow the constants. Other promises are plain text, such as 1 coin taking 1 HP, or the
  // WIN count going up or down by one, so a change to those game rules has to be made in these
  // sentences too.
  return (
    <>
      <BagianKartu
        gambar={foto('jebol')}
        judul="HP Pintu Dapur & Tenaga Zombi"
        info={`Zombi berlari sendiri ${formatAngka(JARAK_LARI_ZOMBI)} m (±${formatAngka(JARAK_LARI_ZOMBI / LAJU_ZOMBI / 60)} menit tanpa gift). HP hanya berkurang di ujung: koin Tim Lapar mengurangi Pintu Dapur saat zombi sudah di depan pintu, koin Tim Kebun mengurangi Tenaga Zombi saat zombi di MULAI. 1 koin = 1 HP. Like, follow, share dan host tidak pernah mengurangi HP. Sama untuk dua ujung, jadi dua kubu seimbang. Kalau HP sudah berkurang, pilihan baru berlaku mulai ronde berikutnya.`}
      >
        <PilihanKartu
          {...pilihan('hp')}
          label="HP tiap ujung"
          lebar={130}
          pilihan={pilihanBerikon(PILIHAN_HP_ZOMBI, 'HP tiap ujung', 'shield', formatAngka)}
        />
      </BagianKartu>

      <BagianKartu
        gambar={fotoAksi('nenek')}
        judul="Jalan otomatis host"
        info="Bila host tidak menekan tombol selama waktu ini, zombi kembali ke tengah dan menghindari sebagian rintangan sendiri. Tidak pernah lebih baik dari host yang aktif; tombol apa pun mengembalikan kendali."
      >
        <PilihanKartu
          {...pilihan('jalanOtomatis')}
          label="Jalan otomatis"
          lebar={130}
          pilihan={pilihanOtomatis(PILIHAN_JALAN_OTOMATIS_ZOMBI)}
        />
        <GridSaklar lebar={200}>
          <SaklarKartu
            {...saklar('tandaOtomatis')}
            gambar={foto('kebun')}
            nama="Tanda “otomatis”"
            ket="Label kecil di bawah Tenaga Zombi saat jalan otomatis menyala."
          />
        </GridSaklar>
      </BagianKartu>

      <BagianKartu gambar={foto('menang')} judul="Ronde & aksi gratis">
        <GridAngka>
          <KartuAngka
            {...angka('winTarget')}
            ikon="trophy"
            nama="Target WIN"
            ket="Tim Lapar menjebol pintu = WIN +1, Tim Kebun membuat zombi pingsan = WIN −1."
          />
          <KartuAngka
            {...angka('jedaHasil')}
            gambar={foto('kartu')}
            nama="Layar hasil"
            satuan="dtk"
            ket="Layar hasil sebelum ronde baru. Gift yang masuk sejak pukulan terakhir sampai “AYO!” ronde berikut tidak hilang: kartunya tampil, efeknya berjalan sesudah AYO!."
          />
          <KartuAngka
            {...angka('shareJeda')}
            gambar={fotoAksi('kerupukLapar')}
            nama="Jeda share"
            step={5}
            satuan="dtk"
            ket={`Share menjalankan Kerupuk Gantung untuk kubu penonton itu, maks ${SHARE_MAKS_ZOMBI}× per penonton tiap live.`}
          />
        </GridAngka>
        <GridSaklar lebar={200}>
          <SaklarKartu
            {...saklar('followSekali')}
            gambar={fotoAksi('bakiakLapar')}
            contain
            nama="Follow sekali"
            ket={`Follow menjalankan Bakiak Barengan untuk kubu penonton itu. ${aturan.followSekali ? 'Nyala: sekali per penonton tiap live.' : 'Mati: setiap follow menjalankannya.'}`}
          />
          <SaklarKartu
            {...saklar('tampilKoin')}
            gambar={{ ikon: 'coin', teks: '1.250' }}
            nama="Angka koin di panel"
            ket="Mati = panel tim hanya menampilkan urutan pemberi gift (tanpa angka koin)."
          />
          <SaklarKartu
            {...saklar('papanLive')}
            gambar={foto('kartu')}
            nama="Papan sepanjang live"
            ket={
              aturan.papanLive
                ? 'Nyala: panel tim & pendukung di arena menjumlah gift sejak live dimulai. Juara di layar hasil tetap dari ronde itu.'
                : 'Mati: panel tim & pendukung mulai dari nol tiap ronde.'
            }
          />
        </GridSaklar>
      </BagianKartu>
    </>
  );
}

/**
 * The content is a function of the document, so the frame decides when there is a document to draw
 * and both sections see the same one. The default rules are passed as a ready constant, while the
 * default like interval is read from a full set of default settings, because it belongs to the
 * join settings and not to the rules.
 */
export const HalamanAturanZombi = ({ game }: PropsGame) => (
  <BingkaiAturan id="zombi" game={game} bawaan={ATURAN_ZOMBI_BAWAAN} likeTiap={setelanBawaanZombi().join.likeTiap}>
    {(dokumen) => (
      <>
        <IsiAturan aturan={dokumen.aturan} />
        <BagianTimZombi dokumen={dokumen} />
      </>
    )}
  </BingkaiAturan>
);

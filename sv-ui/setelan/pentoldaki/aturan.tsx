/*
 * Builds the rules page of one game out of shared cards. BingkaiAturan calls its child with the
 * settings document, IsiAturan binds the rules to inputs by field name, and the section on teams
 * at the end gets the same document and binds its own fields. Many numbers in the explanations are
 * read from constants or the document, but some, such as the 99 coins of the cinematic, stand in
 * the text itself and do not follow a change in the rules.
 */
import { AKSI_PENTOLDAKI } from '../../../sv-game/shared/pentoldaki/aksi';
import {
  ATURAN_PENTOLDAKI_BAWAAN,
  PILIHAN_DURASI_PENTOLDAKI,
  PILIHAN_HP_PENTOLDAKI,
  PILIHAN_OTOMATIS_PENTOLDAKI,
  PILIHAN_TOKOH_PENTOLDAKI,
  RENTANG_ATURAN_PENTOLDAKI,
} from '../../../sv-game/shared/pentoldaki/aturan';
import { type SetelanPentoldaki, setelanBawaanPentoldaki } from '../../../sv-game/shared/pentoldaki/setelan';
import { PANJANG_PENTOLDAKI } from '../../../sv-game/shared/pentoldaki/tetapan';
import { formatAngka } from '../../inti/dasar/angka';
import { pilihSapaan } from '../../teks/sapaan';
import { BingkaiAturan, gambarGame, ikatAturan, pilihanBerikon, pilihanOtomatis, teksGratisMati } from '../aturan';
import {
  BagianKartu,
  GridAngka,
  GridSaklar,
  InfoTanya,
  KartuAngka,
  type OpsiKartu,
  PilihanKartu,
  SaklarKartu,
} from '../kartu';
import type { PropsGame } from '../rute/halaman';
import { BagianTimPentoldaki } from './tim';

/**
 * Also passed straight to map below, which hands it the index as a second argument; a second
 * parameter added to it would receive that index.
 */
const { fotoAksi } = gambarGame('pentoldaki');

/**
 * The ids are the values the cards offer for the rule sinematik, so they must stay in step with
 * what that rule accepts; nama and sub are just shown. The list needs no settings, so it is built
 * once and not on each render.
 */
const SINEMATIK_PENTOLDAKI: readonly OpsiKartu[] = [
  { id: 'penuh', nama: 'Penuh', sub: 'lomba dijeda sebentar', gambar: ['baksoRaksasa', 'rajaRaksasa'].map(fotoAksi) },
  { id: 'singkat', nama: 'Singkat', gambar: fotoAksi('baksoRaksasa') },
  { id: 'mati', nama: 'Mati', gambar: { ikon: 'stop', teks: 'Mati' } },
];

/** A phone has no such key. */
const TAHAN_RONDE = pilihSapaan(
  ' Tekan H di jendela game untuk menahan ronde berikut di layar hasil; tekan H lagi untuk melanjutkan.',
  '',
);

/**
 * Heads one setting inside a card that holds several, where the card's own title and info cannot
 * explain each of them.
 */
const JudulKecil = ({ teks, info }: { teks: string; info: string }) => (
  <div className="sk-kepala">
    <b>{teks}</b>
    <InfoTanya teks={info} />
  </div>
);

function IsiAturan({ dokumen }: { dokumen: SetelanPentoldaki }) {
  // join serves only the explanations here. The follow and share numbers quoted from aturan are
  // read-only in these cards as well, and have their inputs in the section on teams.
  const { aturan, join } = dokumen;
  // Each binder takes a field's name and returns props that are spread into a card. They are
  // spread first, so a prop written after them, such as label, wins over one of the same name.
  const { angka, saklar, pilihan } = ikatAturan(aturan, 'pentoldaki', RENTANG_ATURAN_PENTOLDAKI);
  // Durations are stored in seconds and shown in minutes: 300 reads "5 menit", while 90 would read
  // "1.5 menit", so options should be whole minutes. TAHAN_RONDE follows a full stop directly and
  // therefore brings its own leading space.
  return (
    <>
      <BagianKartu
        gambar={fotoAksi('kentonganMaju')}
        judul="HP Gerbang & Gerobak"
        info="HP hanya berkurang di ujung: koin Tim Pembeli mengurangi HP Gerbang Pasar Malam saat gerobak sudah di gerbang, koin Geng Oyen mengurangi HP Gerobak saat gerobak di kolam. 1 koin = 1 HP. Like, follow, share dan host tidak pernah mengurangi HP. Sama untuk dua ujung, jadi dua kubu seimbang. Kalau HP sudah berkurang, pilihan baru berlaku mulai ronde berikutnya."
      >
        <PilihanKartu
          {...pilihan('hp')}
          label="HP tiap ujung"
          lebar={130}
          pilihan={pilihanBerikon(PILIHAN_HP_PENTOLDAKI, 'HP tiap ujung', 'shield', formatAngka)}
        />
      </BagianKartu>

      <BagianKartu
        gambar={fotoAksi('turbo')}
        judul="Tanjakan & ronde"
        info={`Satu tanjakan ${formatAngka(PANJANG_PENTOLDAKI)} m dari kolam di bawah sampai gerbang Pasar Malam. Gerobak naik sendiri sampai gerbang dalam lama ronde ini bila tidak ada gift; gift mempercepat atau menahan.`}
      >
        <PilihanKartu
          {...pilihan('durasi')}
          label="Lama ronde tanpa gift"
          lebar={130}
          pilihan={pilihanBerikon(PILIHAN_DURASI_PENTOLDAKI, 'Lama ronde', 'clock', (detik) => `${detik / 60} menit`)}
        />
        <GridAngka>
          <KartuAngka
            {...angka('winTarget')}
            ikon="trophy"
            nama="Target WIN"
            ket="Tim Pembeli membuka gerbang = WIN +1, Geng Oyen membuat gerobak nyebur = WIN −1."
          />
          <KartuAngka
            {...angka('jedaHasil')}
            ikon="flag"
            nama="Layar hasil"
            satuan="dtk"
            ket="Layar hasil sebelum ronde baru. Gift yang masuk sejak pukulan terakhir sampai “AYO!” ronde berikut tidak hilang: kartunya tampil, efeknya berjalan sesudah AYO!."
          />
        </GridAngka>
      </BagianKartu>

      <BagianKartu
        gambar={fotoAksi('pantulMaju')}
        judul="Lompat otomatis host"
        info={`Host tidak menekan LOMPAT selama waktu ini = Mang Bakso melompati sebagian rintangan sendiri. Tidak pernah lebih baik dari host yang aktif; tombol apa pun mengembalikan kendali.${TAHAN_RONDE}`}
      >
        <PilihanKartu
          {...pilihan('lompatOtomatis')}
          label="Lompat otomatis"
          lebar={130}
          pilihan={pilihanOtomatis(PILIHAN_OTOMATIS_PENTOLDAKI)}
        />
      </BagianKartu>

      <BagianKartu
        gambar={fotoAksi('rombongan')}
        judul="Barisan & momen"
        info={`Like (tiap ${formatAngka(join.likeTiap)}), follow (${formatAngka(aturan.followDorong)} dorongan) dan share (${formatAngka(aturan.shareDorong)} dorongan) adalah dorongan ${AKSI_PENTOLDAKI.pantulMaju.label} untuk kubu penonton itu; angkanya diatur di kartu Penonton, tim & podium. Follow dihitung sekali per penonton tiap ronde.${teksGratisMati(join)}`}
      >
        <JudulKecil
          teks="Batas barisan"
          info="Tokoh penonton yang tampil per kubu. Sisanya ditulis “+N” di ujung barisan, dorongannya tetap dihitung."
        />
        <PilihanKartu
          {...pilihan('barisanMaks')}
          label="Batas barisan"
          lebar={130}
          pilihan={pilihanBerikon(PILIHAN_TOKOH_PENTOLDAKI, 'tokoh per kubu', 'users', formatAngka)}
        />
        <JudulKecil
          teks="Sinematik 99 koin"
          info="Gift 99 koin ke atas (Bakso Raksasa / Raja Oyen Raksasa) memutar momen besar dengan foto & nama pengirim. Penuh: lomba dijeda sebentar untuk dua kubu, gift yang masuk tetap dihitung lalu berjalan sesudahnya. Singkat: tanpa jeda. Mati: splash biasa."
        />
        <PilihanKartu
          {...pilihan('sinematik')}
          label="Sinematik 99 koin"
          lebar={170}
          contain
          pilihan={SINEMATIK_PENTOLDAKI}
        />
        <GridSaklar lebar={200}>
          <SaklarKartu
            {...saklar('aduDorong')}
            gambar={['pantulMaju', 'pantulMundur'].map(fotoAksi)}
            nama="ADU DORONG!"
            label="ADU DORONG"
            ket="Tulisan & gerak dorong-dorongan saat gift dua kubu berjalan bersamaan. Tampilan saja, tanpa bonus."
          />
        </GridSaklar>
      </BagianKartu>

      <BagianTimPentoldaki dokumen={dokumen} />
    </>
  );
}

/**
 * The default likeTiap is passed apart because it lives in join, not among the rules in bawaan.
 * The child is a function, since IsiAturan reads the document's fields at once and cannot be
 * rendered without one. The cards above bind no field named suara, which is listed in kecuali.
 */
export const HalamanAturanPentoldaki = ({ game }: PropsGame) => (
  <BingkaiAturan
    id="pentoldaki"
    game={game}
    bawaan={ATURAN_PENTOLDAKI_BAWAAN}
    kecuali={['suara']}
    likeTiap={setelanBawaanPentoldaki().join.likeTiap}
  >
    {(dokumen) => <IsiAturan dokumen={dokumen} />}
  </BingkaiAturan>
);

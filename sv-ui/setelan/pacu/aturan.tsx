/*
 * Builds the rules page of the game 'pacu' from three sections: host difficulty and track, moments
 * and viewers, and rounds. The page frame hands the current rules to each section, which binds
 * them with `ikatAturan` and spreads the bound props into cards by rule name. Many explanations
 * are computed from the same rules, so a changed number also rewrites the text around it. The
 * sections share no state beyond the rules object they are given.
 */
import {
  ATURAN_PACU_BAWAAN,
  type AturanPacu,
  RENTANG_ATURAN_PACU,
  TINGKAT_SULIT_PACU,
} from '../../../sv-game/shared/pacu';
import { formatDesimal } from '../../inti/dasar/angka';
import { pilihSapaan } from '../../teks/sapaan';
import { BingkaiAturan, gambarGame, ikatAturan } from '../aturan';
import { teksAmbangLevel } from '../bersama/teks-level';
import { BagianKartu, GridAngka, GridSaklar, KartuAngka, type OpsiKartu, PilihanKartu, SaklarKartu } from '../kartu';
import type { PropsGame } from '../rute/halaman';
import { teksLamaLomba } from './teks';

/**
 * Must stay above the tables below: `SINEMATIK_PACU` calls both helpers while the module loads,
 * and a `const` read before its line has run throws.
 */
const { foto, fotoAksi } = gambarGame('pacu');

/**
 * Each row is a difficulty id, its description and the action whose picture it borrows. `as const`
 * keeps the ids as literals, so they can index `TINGKAT_SULIT_PACU`, which supplies the name and
 * numbers. `pilihSapaan` runs once, at load, so the key names in the first text don't change while
 * the page stays open. The row order is the order of the cards.
 */
const KESULITAN_PACU = [
  [
    'mudah',
    `Tombol apa saja (${pilihSapaan('Spasi / ← / →', '← / →')}) tepat di ketukan. Meleset tidak memutus combo.`,
    'sorak',
  ],
  ['sedang', '← dan → bergantian tepat di ketukan. Ketukan pas beruntun = combo.', 'gendangPerang'],
  ['sulit', 'Irama ← → dengan jendela sempit, plus kemudi A / D menghindari rintangan alam di sungai.', 'buayaGigit'],
] as const;

/**
 * The ids are compared with the stored `aturan.sinematik`, so renaming one here alone would break
 * the match. The first entry is also the fallback in `BagianRonde`, which makes the order matter
 * beyond display.
 */
const SINEMATIK_PACU: readonly OpsiKartu[] = [
  {
    id: 'penuh',
    nama: 'Penuh',
    gambar: foto('naga'),
    ket: 'Gift tingkat 4 tampil sebagai gambar besar yang melintas. Gift tingkat 5 & panggilan tim tampil sebagai cutscene: lomba dijeda sebentar untuk dua tim, gift selama jeda tetap dihitung. Paling sering satu cutscene berjeda tiap 12 detik.',
  },
  {
    id: 'singkat',
    nama: 'Singkat',
    gambar: fotoAksi('bono'),
    ket: 'Gift tingkat 4 & 5 tampil sebagai gambar besar yang melintas (1,5 detik), lomba tidak pernah dijeda.',
  },
  {
    id: 'mati',
    nama: 'Mati',
    gambar: { ikon: 'eyeoff' },
    ket: 'Tanpa cutscene: gift besar hanya tampil sebagai efek di sungai.',
  },
];

interface PropsBagian {
  aturan: AturanPacu;
}

function BagianLomba({ aturan }: PropsBagian) {
  // The getters take a rule name and return props for its card. In the JSX below they are spread
  // first, so a prop written after the spread wins over a bound one of the same name.
  const { angka, pilihan } = ikatAturan(aturan, 'pacu', RENTANG_ATURAN_PACU);
  // The lookup has no fallback: a stored difficulty that is not in the table would make the reads
  // of `tingkat.bonus` and `tingkat.nama` below throw.
  const tingkat = TINGKAT_SULIT_PACU[aturan.kesulitan];
  // Used twice below, in the section text and under the track length. At 2000 m and 6.5 m/s it
  // reads "5 menit 8 detik", and it follows either number as it is edited.
  const lama = teksLamaLomba(aturan);
  // Joins the local texts with the shared table by id, so name, tap window and bonus are shown as
  // the game's shared module defines them and can't drift from a copy kept here.
  const kesulitan = KESULITAN_PACU.map(([id, ket, kind]) => {
    const { nama, jendela, bonus } = TINGKAT_SULIT_PACU[id];
    // `bonus` is a fraction: 0.3 is shown as +30%. Rounding hides floating point remainders, as in
    // 0.29 * 100, which gives 28.999999999999996.
    const sub = `Ketukan ±${formatDesimal(jendela, 3)} dtk · host +${Math.round(bonus * 100)}%`;
    return { id, nama, ket, sub, gambar: fotoAksi(kind) };
  });
  // In the text for "Kekuatan lawan" the bonus is a fraction but `lawanAuto` is already a
  // percentage, so their product is a percentage without another factor of 100: a bonus of 0.3
  // with `lawanAuto` at 80 reads +24%. It uses the chosen difficulty, so switching difficulty
  // changes this text too.
  return (
    <>
      <BagianKartu
        gambar={fotoAksi('gendangPerang')}
        judul="Tingkat kesulitan host"
        info="Hanya mengubah bagian host. Kekuatan gift kedua tim sama di semua tingkat; rintangan kiriman gift selalu berlaku penuh."
      >
        <PilihanKartu
          {...pilihan('kesulitan')}
          label="Tingkat kesulitan host"
          lebar={190}
          contain
          pilihan={kesulitan}
        />
      </BagianKartu>

      <BagianKartu
        gambar={foto('aksi')}
        judul="Lintasan & laju"
        info={`Dua perahu melaju dengan laju rata-rata yang sama, jadi satu lomba selalu sekitar ${lama}, berapa pun banyaknya gift. Gift menggeser selisih (tarik ulur).`}
      >
        <GridAngka>
          <KartuAngka
            {...angka('panjang')}
            gambar={foto('finis')}
            nama="Panjang lintasan"
            step={100}
            satuan="m"
            sub={`± ${lama}`}
            ket="Panjang lintasan lomba. Lomba yang sedang berjalan tetap selesai di panjang lamanya."
          />
          <KartuAngka
            {...angka('laju')}
            ikon="bolt"
            nama="Laju perahu"
            step={0.5}
            satuan="m/dtk"
            desimal
            ket="Laju rata-rata perahu (m/detik). Menentukan lama lomba bersama panjang lintasan."
          />
          <KartuAngka
            {...angka('arusBalik')}
            gambar={fotoAksi('bono')}
            nama="Arus balik"
            step={0.5}
            satuan="%/dtk"
            desimal
            ket={`Keunggulan memudar ${formatDesimal(aturan.arusBalik, 3)}% per detik (makin kuat di atas 300 m), jadi kubu yang tertinggal selalu bisa membalik dan kubu unggul harus terus didukung. 0 = selisih tidak memudar.`}
          />
          <KartuAngka
            {...angka('lawanAuto')}
            gambar={fotoAksi('nagaHadang')}
            nama="Kekuatan lawan"
            step={5}
            satuan="%"
            ket={`Pendayung lawan selalu kompak: selisih bergeser ke Lawan seperti host berirama +${Math.round(tingkat.bonus * aturan.lawanAuto)}% di tingkat ${tingkat.nama} (${aturan.lawanAuto}% dari bonus maksimum host). Host perlu irama bagus atau dukungan gift untuk unggul.`}
          />
          <KartuAngka
            {...angka('bpm')}
            gambar={fotoAksi('gendangPerang')}
            nama="Tempo gendang"
            step={5}
            satuan="bpm"
            ket="Ketukan per menit. Makin cepat makin sulit."
          />
        </GridAngka>
      </BagianKartu>
    </>
  );
}

function BagianMomen({ aturan }: PropsBagian) {
  // Binds the same rules and ranges as the other sections, but takes the switch getter: the first
  // grid holds on/off rules, and their numbers follow in a second grid.
  const { angka, saklar } = ikatAturan(aturan, 'pacu', RENTANG_ATURAN_PACU);
  // A number card shows only while the switch it depends on is on: `bonusAdu` with `aduKuat`,
  // `panggilTarget` and `panggilBonus` with `panggil`. The outer check drops the whole grid when
  // both are off, so no empty grid is left. Hiding a card does not reset its number; nothing here
  // writes to the rule.
  return (
    <BagianKartu gambar={foto('adu-kuat')} judul="Momen & penonton">
      <GridSaklar lebar={200}>
        <SaklarKartu
          {...saklar('aduKuat')}
          gambar={foto('adu-kuat')}
          nama="ADU KUAT"
          ket="Saat dua perahu berdekatan dan dua jalur sama-sama gencar (dorongan seimbang dalam 6 detik), terjadi ADU KUAT 8 detik dengan gendang lebih cepat. Jalur dengan dorongan lebih besar mendapat bonus jarak."
        />
        <SaklarKartu
          {...saklar('panggil')}
          gambar={foto('naga')}
          nama="Meter panggil tim"
          ket="Harga koin semua aksi satu tim mengisi meternya di papan skor, juga aksi gratis dari follow & share (tim terdepan di tiap pos pemeriksaan juga dapat isi). Meter penuh = Ombak Bono (Jalur Kawan) atau Naga Sungai (Jalur Lawan) datang dan selisih bergeser ke tim itu. Aturannya sama untuk dua tim, sisa koin dibawa ke meter berikutnya."
        />
        <SaklarKartu
          {...saklar('namaPendayung')}
          gambar={foto('juara')}
          nama="Penonton jadi pendayung"
          ket={`Penonton yang gabung atau mengirim gift duduk sebagai pendayung bernama di perahu timnya. Level naik dari harga koin semua aksi penonton itu, juga dari follow & share: ${teksAmbangLevel()}. Makin tinggi level, makin keren pakaiannya (ikat kepala, dayung emas, cahaya, mahkota Lv10).`}
        />
        <SaklarKartu
          {...saklar('followSekali')}
          gambar={fotoAksi('like')}
          contain
          nama="Follow sekali"
          ket="Follow menjalankan aksinya sekali saja untuk tiap penonton selama live."
        />
      </GridSaklar>
      {(aturan.aduKuat || aturan.panggil) && (
        <GridAngka>
          {aturan.aduKuat && (
            <KartuAngka
              {...angka('bonusAdu')}
              ikon="star"
              nama="Bonus ADU KUAT"
              step={5}
              satuan="%"
              ket="Bonus jarak untuk jalur pemenang ADU KUAT."
            />
          )}
          {aturan.panggil && (
            <>
              <KartuAngka
                {...angka('panggilTarget')}
                ikon="coin"
                nama="Koin meter penuh"
                step={10}
                satuan="koin"
                ket="Koin untuk memenuhi meter panggil tim."
              />
              <KartuAngka
                {...angka('panggilBonus')}
                gambar={fotoAksi('bono')}
                nama="Bonus tiap panggilan"
                step={10}
                satuan="m"
                ket="Bonus jarak tiap panggilan tim."
              />
            </>
          )}
        </GridAngka>
      )}
    </BagianKartu>
  );
}

function BagianRonde({ aturan }: PropsBagian) {
  const { angka, pilihan } = ikatAturan(aturan, 'pacu', RENTANG_ATURAN_PACU);
  // A stored id that matches no option falls back to the first entry, so `ket` can be read for the
  // section text. The fallback touches that text only; the choice cards still get the stored value
  // from `pilihan`.
  const sinematik = SINEMATIK_PACU.find(({ id }) => id === aturan.sinematik) ?? SINEMATIK_PACU[0];
  return (
    <>
      <BagianKartu gambar={foto('naga')} judul="Sinematik gift besar" info={sinematik.ket}>
        <PilihanKartu
          {...pilihan('sinematik')}
          label="Sinematik gift besar"
          lebar={170}
          contain
          pilihan={SINEMATIK_PACU}
        />
      </BagianKartu>

      <BagianKartu
        gambar={foto('juara')}
        judul="Lomba & WIN"
        info="Gift yang masuk selama hitung mundur & layar hasil tidak hilang: efeknya berlaku saat lomba berikutnya mulai."
      >
        <GridAngka>
          <KartuAngka {...angka('targetWin')} ikon="trophy" nama="Target WIN" ket="Jumlah WIN yang dikejar host." />
          <KartuAngka
            {...angka('hitungMulai')}
            ikon="clock"
            nama="Hitung mundur"
            satuan="dtk"
            ket="Hitung mundur sebelum lomba."
          />
          <KartuAngka
            {...angka('jedaHasil')}
            gambar={foto('finis')}
            nama="Layar hasil"
            satuan="dtk"
            ket="Layar hasil sebelum lomba baru."
          />
          <KartuAngka
            {...angka('shareJeda')}
            gambar={fotoAksi('sorak')}
            nama="Jeda share"
            step={5}
            satuan="dtk"
            ket="Jeda share per penonton (detik)."
          />
        </GridAngka>
      </BagianKartu>
    </>
  );
}

/**
 * The frame owns the rules and passes them through the child function. The three sections get the
 * same object in a render, so durations, switches and dependent cards agree with each other.
 */
export const HalamanAturanPacu = ({ game }: PropsGame) => (
  <BingkaiAturan id="pacu" game={game} bawaan={ATURAN_PACU_BAWAAN} kecuali={['suara']} statusSimpan>
    {({ aturan }) => (
      <>
        <BagianLomba aturan={aturan} />
        <BagianMomen aturan={aturan} />
        <BagianRonde aturan={aturan} />
      </>
    )}
  </BingkaiAturan>
);

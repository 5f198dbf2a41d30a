/*
 * Lets the host set how a round is won, how long the track is, how the duel moments run and a few
 * rarer rules. Most controls get their value and handler by spreading what `ikatAturan` returns
 * for a key of the rules, so a section mainly decides which cards to show and how to word them.
 * The win mode drives much of this: it selects the picture in the first section, and in the track
 * section it decides which numbers appear and what they are said to mean.
 */
import { MODE_MENANG } from '../../../../sv-game/shared/tanjakan/pilihan';
import { RENTANG_ATURAN_TANJAKAN } from '../../../../sv-game/shared/tanjakan/setelan';
import { formatAngka } from '../../../inti/dasar/angka';
import { hpTembokTanjakan, LABEL_MODE_MENANG, TEKS_MODE_MENANG } from '../../../inti/model-game/tanjakan';
import { BarisSetelan, Catatan, InputAngka, Sakelar, Segmen } from '../../../kit';
import { ikatAturan } from '../../aturan/ikat';
import { teksPemicuMati } from '../../hp/model-gratis';
import {
  BagianKartu,
  BagianLanjut,
  GridAngka,
  GridSaklar,
  InfoTanya,
  KartuAngka,
  PilihanKartu,
  SaklarKartu,
} from '../../kartu';
import { ubahAturan } from '../../toko';
import { kataTembok } from '../versi';
import type { PropsBagian } from './bersama';
import { GAMBAR_MENANG_TANJAKAN as GAMBAR } from './gambar-menang';

// The sections on how a round runs and is won.

export const BagianMenang = ({ dokumen: { aturan } }: PropsBagian) => (
  <BagianKartu
    bagian="menang"
    gambar={GAMBAR[aturan.menang]}
    judul="Cara menang"
    info={`${TEKS_MODE_MENANG[aturan.menang]} Perubahan berlaku mulai ronde berikutnya.`}
  >
    <PilihanKartu
      {...ikatAturan(aturan, 'tanjakan').pilihan('menang')}
      label="Cara menang"
      lebar={190}
      contain
      pilihan={MODE_MENANG.map((id) => ({
        id,
        nama: LABEL_MODE_MENANG[id],
        gambar: GAMBAR[id],
        ket: TEKS_MODE_MENANG[id],
      }))}
    />
  </BagianKartu>
);

/**
 * Shows only the numbers that the win mode uses. With `timer` there is no wall, so the HP card is
 * left out; with `dinding` there is nothing to hold, so both countdown cards are left out; with
 * `keduanya` all of them appear. A hidden card doesn't clear its rule, so the number is still
 * there when the host switches back.
 */
export function BagianLintasan({ dokumen: { aturan }, versi, tampilan }: PropsBagian) {
  // Props written after a spread of `angka(...)` win over it. The HP card relies on this to put
  // its own `value` in place of the stored one.
  const { angka } = ikatAturan(aturan, 'tanjakan', RENTANG_ATURAN_TANJAKAN);
  const { menang, hpManual } = aturan;
  // The pair is always start first, then finish. Its pictures depend on the view, and in 2D on the
  // chosen car too.
  const [start, finis] = tampilan.gerbang(aturan);
  // In `dinding` both ends are walls whatever the view, so the word is fixed. Otherwise the view
  // decides what the barrier is called. The heading, the card name and the hint share this word.
  const tembok = menang === 'dinding' ? 'tembok' : kataTembok(versi);
  // Passing `hpManual: 0` asks for the calculated HP even while the host has set a figure, so the
  // hint can tell what 0 would bring back. If the calculation gives 3,000 and the host entered
  // 5,000, the card shows 5,000 marked "diisi host" and the hint names 3,000; with 0 stored it
  // shows 3,000 marked "bawaan".
  const hpBawaan = Math.round(hpTembokTanjakan({ ...aturan, hpManual: 0 }));
  // Two wordings are enough for three modes: the card isn't drawn for `timer`, so the second one
  // is read only in `keduanya`, where just the start has a wall.
  const ketHp =
    menang === 'dinding'
      ? 'Satu angka untuk tembok start dan tembok finis: dorongan (m) yang ditahan sebelum jebol.'
      : `Dorongan Tim Mundur (m) yang ditahan ${tembok} start sebelum jebol.`;
  // The same holds here: the card is absent in `dinding`, which leaves the second wording to
  // `keduanya`, where only the finish is held.
  const ketTahan =
    menang === 'timer'
      ? 'Satu angka untuk zona start dan zona finis: detik bertahan sampai habis (start = KALAH, finis = MENANG).'
      : 'Detik bertahan di zona finis untuk menang (WIN +1).';
  return (
    <BagianKartu
      bagian="lintasan"
      gambar={finis.gambar}
      judul={`Lintasan & ${tembok}`}
      info="Angka diisi host apa adanya. Panjang lintasan berlaku mulai ronde berikutnya."
    >
      <GridAngka>
        <KartuAngka
          {...angka('panjangArena')}
          id="tpPanjang"
          gambar={start.gambar}
          nama="Panjang lintasan"
          satuan="m"
          ket="Jarak start ke finis, 1.000–10.000 m."
        />
        {menang !== 'timer' && (
          <KartuAngka
            {...angka('hpManual')}
            value={hpManual || hpBawaan}
            id="tpHp"
            gambar={GAMBAR.dinding}
            nama={`HP ${tembok}`}
            step={100}
            satuan="m"
            sub={hpManual ? 'diisi host' : 'bawaan'}
            ket={`${ketHp} Isi 0 = hitungan bawaan (${formatAngka(hpBawaan)} m).`}
          />
        )}
        {menang !== 'dinding' && (
          <>
            <KartuAngka
              {...angka('tahanFinish')}
              id="tpTahan"
              gambar={GAMBAR.timer}
              nama="Lama hitung mundur"
              satuan="dtk"
              ket={ketTahan}
            />
            <KartuAngka
              {...angka('akhirDetik')}
              id="tpAkhir"
              gambar={GAMBAR.timer}
              nama="Detik tegang"
              satuan="dtk"
              ket="Mulai berapa detik terakhir angka berubah merah, layar berdenyut, waktu melambat & berdetak. Satu angka besar di tengah layar dipakai start dan finis. Bunyi detak bisa diganti di Suara game."
            />
          </>
        )}
        <KartuAngka
          {...angka('targetWin')}
          ikon="trophy"
          nama="Target WIN"
          sub={!aturan.targetWin && 'tanpa target'}
          ket="WIN yang dikejar host. 0 = tanpa target."
        />
      </GridAngka>
    </BagianKartu>
  );
}

/**
 * The switches are bound to separate keys. That the ten-second moment also stops when `aduKuat` is
 * off is told only in the hint; this section neither disables nor changes the other switch.
 */
export function BagianAdu({ dokumen: { aturan }, tampilan: { adu } }: PropsBagian) {
  const { angka, saklar } = ikatAturan(aturan, 'tanjakan', RENTANG_ATURAN_TANJAKAN);
  return (
    <BagianKartu bagian="adu" gambar={adu} judul="Adu kuat">
      <GridSaklar>
        <SaklarKartu
          {...saklar('sinematik')}
          ikon="star"
          nama="Sinematik"
          ket="Saat dua tim sama-sama mendorong: layar lebar, kamera mendekat, judul WAR! Di 2.5D juga adegan gift besar. Berlaku di 3D dan 2.5D."
        />
        <SaklarKartu
          {...saklar('aduKuat')}
          gambar={adu}
          nama="Adu kuat di mobil"
          ket="Titik panas Lv 1–5 di tengah mobil, tampil di 3D dan 2.5D. Mati = momen 10 detik juga mati."
        />
        <SaklarKartu
          {...saklar('momenAdu')}
          ikon="clock"
          nama="Momen 10 detik"
          ket="Momen ADU KUAT! 10 detik, paling sering sekali per 30 detik."
        />
      </GridSaklar>
      <GridAngka>
        <KartuAngka
          {...angka('bonusAdu')}
          ikon="trophy"
          nama="Bonus pemenang"
          step={5}
          satuan="%"
          ket="Dorongan bonus untuk tim pemenang momen (0 = tanpa bonus)."
        />
      </GridAngka>
    </BagianKartu>
  );
}

/**
 * `join` is needed only for the closing note, which adds a text on the state of the comment
 * trigger. The rows above it work on `aturan` alone.
 */
export function BagianLain({ dokumen: { aturan, join } }: PropsBagian) {
  const { angka, saklar } = ikatAturan(aturan, 'tanjakan', RENTANG_ATURAN_TANJAKAN);
  // `ringkas` lists the rows in the order they stand below, so adding or moving a row means
  // changing it too. The scoreboard choice is wired by hand, because `papanLive` is a boolean
  // while `Segmen` works with ids: true shows as `live`, false as `ronde`, and picking `live`
  // writes true.
  return (
    <BagianLanjut bagian="lanjut" ringkas="laju, follow sekali, jeda share, papan, layar hasil">
      <div>
        <BarisSetelan title="Laju maksimal" note="Laju tertinggi mobil saat gas, juga laju dorongan gift.">
          <InputAngka {...angka('lajuMaks')} id="tnLaju" label="Laju maksimal (km/j)" step={5} />
        </BarisSetelan>
        <BarisSetelan
          title="Follow sekali per penonton"
          note="Aksi follow hanya jalan sekali untuk setiap penonton per live."
        >
          <Sakelar {...saklar('followSekali')} label="Follow sekali per penonton" />
        </BarisSetelan>
        <BarisSetelan title="Jeda share" note="Detik paling sering aksi share jalan untuk satu penonton.">
          <InputAngka {...angka('shareJeda')} id="tnShare" label="Jeda share" />
        </BarisSetelan>
        <BarisSetelan
          title="Hitungan papan pendorong"
          note="Berlaku di 2.5D, untuk bunyi saat pendorong teratas disalip. Ronde ini: mulai dari nol tiap ronde. Sepanjang live: dikumpulkan dari awal live."
        >
          <Segmen
            label="Hitungan papan pendorong"
            value={aturan.papanLive ? 'live' : 'ronde'}
            options={[
              ['ronde', 'Ronde ini'],
              ['live', 'Sepanjang live'],
            ]}
            onChange={(lama) => ubahAturan({ papanLive: lama === 'live' }, 'tanjakan')}
          />
        </BarisSetelan>
        <BarisSetelan
          title="Lama layar hasil & podium"
          note="Detik layar MENANG / KALAH + podium per tim sebelum ronde berikut."
        >
          <InputAngka {...angka('jedaHasil')} id="tnJedaHasil" label="Lama layar hasil (detik)" />
        </BarisSetelan>
      </div>
      <Catatan>
        Tim: komentar persis kata tim atau gift kolom tim memindah penonton kapan saja.
        {teksPemicuMati('komentar', join.komentar)}{' '}
        <InfoTanya teks="Tanpa kunci ronde dan tanpa jeda pindah (keputusan pemilik). Like tidak pernah memindah tim." />
      </Catatan>
    </BagianLanjut>
  );
}

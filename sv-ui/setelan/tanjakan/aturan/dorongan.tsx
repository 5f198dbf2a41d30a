/*
 * Draws three sections of the rules page: the push of likes, follows and shares, the metres per
 * gift coin, and the speed limits. They read the same rules object and write single fields through
 * bound inputs, apart from the speeds, which are cleaned as a group. In several fields 0 is not
 * "no push" but a marker for a default worked out elsewhere, so the cards show both the stored
 * number and the distance that results.
 */
import {
  meterDorongLike,
  meterLikeMaksTanjakan,
  meterLikeTanjakan,
  meterPerKoinTanjakan,
} from '../../../../sv-game/shared/tanjakan/meter';
import {
  bersihkanBatasLaju,
  KMJ_NYAMAN_MIN,
  RENTANG_ATURAN_TANJAKAN,
  RENTANG_KMJ_MAKS,
} from '../../../../sv-game/shared/tanjakan/setelan';
import { formatAngka, formatDesimal } from '../../../inti/dasar/angka';
import { detikLintasan } from '../../../inti/model-game/tanjakan';
import { angkaJoin, batasIsian, ikatAturan } from '../../aturan/ikat';
import { BagianKartu, GridAngka, KartuAngka } from '../../kartu';
import { ubahAturan } from '../../toko';
import { meterGratisTanjakan, meterKoinSendiri, type PemicuMeter, teksContohMeter } from '../meter';
import type { PropsBagian } from './bersama';

// The sections on how far and how fast the viewers push.

function KartuMeterGratis({ dokumen, pemicu }: PropsBagian & { pemicu: PemicuMeter }) {
  const { aturan, join } = dokumen;
  // Everything that differs between the two triggers is chosen here or looked up by pemicu, so one
  // card serves follow and share.
  const [nama, id, ikon] = pemicu === 'follow' ? ['Follow', 'tpFollowM', 'users'] : ['Share', 'tpShareM', 'link'];
  const { on } = join[pemicu];
  // kunci is the rules field that stores this trigger's metres; bawaan is the distance shown as
  // the default for 0.
  const { kunci, bawaan } = meterGratisTanjakan(dokumen, pemicu);
  // A stored 0 is falsy and reads as the default; a stored 50 reads as 50 m for one follow or
  // share.
  const nilai = aturan[kunci] ? `1 ${pemicu} = ${formatDesimal(aturan[kunci])} m` : 'cara bawaan';
  // min stands after the spread on purpose: the later prop wins, so 0 can be entered whatever
  // lower bound the binding brings. When the trigger is off, the value stays editable and the line
  // below only says so.
  return (
    <KartuAngka
      {...ikatAturan(aturan, 'tanjakan', RENTANG_ATURAN_TANJAKAN).angka(kunci)}
      // 0 goes by the arena.
      min={0}
      id={id}
      ikon={ikon}
      nama={nama}
      satuan="m"
      desimal
      sub={on ? nilai : `${nilai} · ${pemicu} mati`}
      ket={`Meter dorongan satu ${pemicu} (0 = cara bawaan: ${formatAngka(bawaan)} m).`}
    />
  );
}

export function BagianGratis(props: PropsBagian) {
  const { aturan, join } = props.dokumen;
  const { angka } = ikatAturan(aturan, 'tanjakan', RENTANG_ATURAN_TANJAKAN);
  // The distance in force, which is also filled in when the stored meterLike is 0; the card shows
  // it as the automatic value then.
  const meterLike = meterLikeTanjakan(aturan);
  // The most one team gains from likes in a second. It is compared with a single push further
  // down: a 12 m push under a 10 m limit adds the note that the distance is cut.
  const batas = meterLikeMaksTanjakan(aturan);
  const like = `${formatDesimal(meterLike)} m`;
  const maks = `maks ${formatDesimal(batas)} m/dtk per tim`;
  // The number of likes per push is a join rule and uses the join binding; the distance and the
  // limit are game rules. Both distance and limit are bound with a step of 0.5, and the distance
  // sets its own minimum after the spread, as the follow and share cards do.
  return (
    <BagianKartu
      bagian="gratis"
      ikon="heart"
      judul="Like, follow & share"
      label="Kekuatan like, follow & share"
      info="Kekuatan aksi gratis penonton dalam meter. Nyala / mati tiap aksi diatur di Aksi game."
    >
      <GridAngka>
        <KartuAngka
          {...angkaJoin(join, 'tanjakan', 'likeTiap')}
          id="tpLikeTiap"
          nama="Jumlah like"
          satuan="like"
          sub={`${formatAngka(join.likeTiap)} like = ${formatDesimal(meterDorongLike(aturan))} m${join.like ? '' : ' · like mati'}`}
          ket="Setiap sekian like dari satu penonton = satu dorongan like."
        />
        <KartuAngka
          {...angka('meterLike')}
          // 0 goes by the arena.
          min={0}
          id="tpLikeM"
          nama="Jarak like"
          step={0.5}
          satuan="m"
          desimal
          sub={aturan.meterLike ? maks : `otomatis ${like} · ${maks}`}
          ket={`Meter tiap dorongan like (0 = otomatis, sekarang ${like}).`}
        />
        <KartuAngka
          {...angka('likeMaksKoin')}
          id="tpLikeMaks"
          nama="Batas like"
          step={0.5}
          satuan="koin/dtk"
          desimal
          sub={meterLike > batas ? `${maks} · jarak like terpotong batas` : maks}
          ket="Jarak like satu tim tiap detik paling banyak sebesar gift sekian koin. Like di atas batas tidak mendorong."
        />
        <KartuMeterGratis {...props} pemicu="follow" />
        <KartuMeterGratis {...props} pemicu="share" />
      </GridAngka>
      <p className="tj-teks">1 koin gift = {formatDesimal(meterPerKoinTanjakan(aturan))} m</p>
    </BagianKartu>
  );
}

export function BagianKekuatan({ dokumen: { aturan }, tampilan }: PropsBagian) {
  const isian = ikatAturan(aturan, 'tanjakan', RENTANG_ATURAN_TANJAKAN).angka('meterKoin');
  // The raw stored number, where 0 means the arena decides. It steers the caption and the button,
  // while the field shows another value.
  const { value: sendiri, onCommit } = isian;
  // value after the spread replaces the stored number, so in arena mode the field shows a usable
  // figure instead of 0. Committing a number above 0 there switches to the host's own strength;
  // the button goes back by writing 0 through the same onCommit.
  return (
    <div data-uji="kekuatan-koin">
      <BagianKartu
        bagian="kekuatan"
        gambar={tampilan.kekuatan}
        judul="Kekuatan per koin"
        info="Semua aksi mendorong lurus sesuai koin giftnya: 10 koin = 10 kali lebih jauh. Kendaraan hanya beda tampilan, jadi dua tim selalu seimbang. Nilai yang sama dipakai di Aksi game. Langsung berlaku untuk gift berikutnya."
      >
        <GridAngka>
          <KartuAngka
            {...isian}
            value={meterKoinSendiri(aturan)}
            id="tn-meter-koin"
            nama="1 koin ="
            step={10}
            satuan="m"
            sub={sendiri ? 'atur sendiri' : 'sekarang ikut panjang arena'}
            ket="Berapa meter dorongan untuk 1 koin gift."
          />
        </GridAngka>
        <div className="jajar">
          <p className="tj-teks">{teksContohMeter(aturan, formatDesimal)}.</p>
          {sendiri > 0 && (
            <button type="button" className="btn kecil" onClick={() => onCommit(0)}>
              Ikut panjang arena
            </button>
          )}
        </div>
      </BagianKartu>
    </div>
  );
}

export function BagianKecepatan({ dokumen: { aturan }, tampilan }: PropsBagian) {
  // The three limits bound each other, so they are cleaned and written together.
  const laju = (kunci: 'kmjNyaman' | 'kmjLurus' | 'kmjMaks') => ({
    value: aturan[kunci],
    step: 10,
    satuan: 'km/j',
    // The typed speed is placed in a copy of the rules first, so the cleaner sees it next to the
    // two stored limits and can settle all three in one write.
    onCommit: (kmj: number) => ubahAturan(bersihkanBatasLaju({ ...aturan, [kunci]: kmj }), 'tanjakan'),
  });
  // The first two cards take the stored maximum as their upper bound: with kmjMaks at 200, both
  // are given a max of 200. The maximum itself has a fixed range. The fastest run shown at the end
  // is worked out from the rules, so it follows changes made here.
  return (
    <BagianKartu bagian="kecepatan" gambar={tampilan.kekuatan} judul="Kecepatan (km/j)" label="Kecepatan">
      <GridAngka>
        <KartuAngka
          {...laju('kmjNyaman')}
          ikon="bolt"
          nama="Kecepatan tampil nyaman"
          min={KMJ_NYAMAN_MIN}
          max={aturan.kmjMaks}
          ket={`Di atas kecepatan ini layar bergulir tetap nyaman (ditahan), jarak & meter tetap asli. ${tampilan.diam}`}
        />
        <KartuAngka
          {...laju('kmjLurus')}
          ikon="star"
          nama="Mode lurus + VS mulai"
          min={0}
          max={aturan.kmjMaks}
          ket="Mulai kecepatan ini (atau saat WAR besar) mobil melaju lurus. Di 2D mobil & kendaraan aksi juga melayang, dengan panel VS di bawah mobil. 0 = mati. Berlaku di 2D dan 2.5D."
        />
        <KartuAngka
          {...laju('kmjMaks')}
          ikon="clock"
          nama="Kecepatan maksimum"
          {...batasIsian(RENTANG_KMJ_MAKS)}
          ket="Kecepatan nyata tertinggi dorongan gift (maju & mundur). Dorongan lebih tetap tersimpan, tidak hilang: dipakai saat laju di bawah batas."
        />
      </GridAngka>
      <p className="tj-teks" data-uji="kec-info">
        Start → finis tercepat ±{formatAngka(detikLintasan(aturan))} detik (arena {formatAngka(aturan.panjangArena)} m).
        Host jalan sendiri {aturan.lajuMaks} km/j. Dorongan lebih tetap tersimpan, tidak hilang.
      </p>
    </BagianKartu>
  );
}

/*
 * Draws the two special gift tiers, WIN and territory, each with a price, an on/off switch and one
 * gift cell per team. One shared component does the drawing, picking and writing for both; the two
 * exported wrappers supply the texts, pictures, test calls and price advice. Clicking a cell opens
 * the gift picker for that team, and the choice is written into the tier's own entry in the rules.
 * The prices of neighbouring tiers are compared only for texts and advice: they do not block a
 * value.
 */
import { useState } from 'react';
import { samaGift } from '../../../../sv-game/shared/aturan/gift';
import { petaGift } from '../../../../sv-game/shared/aturan/papan-gift';
import { KOIN_GIFT_KHUSUS_MAKS } from '../../../../sv-game/shared/tanjakan/gift-khusus';
import {
  AKSI_JURUS,
  AKSI_WIN_GIFT,
  type GiftKhusus,
  JURUS_WILAYAH,
} from '../../../../sv-game/shared/tanjakan/kendaraan';
import { meterPerKoinTanjakan } from '../../../../sv-game/shared/tanjakan/meter';
import type { SetelanTanjakan } from '../../../../sv-game/shared/tanjakan/setelan';
import { DAFTAR_TIM, type Tim } from '../../../../sv-game/shared/tim';
import { formatAngka } from '../../../inti/dasar/angka';
import { tandaTim } from '../../../inti/model-game/dasar-definisi';
import { koinTingkatTanjakan } from '../../../inti/model-game/tanjakan';
import { pakaiKeadaan, tampilkanToast } from '../../../inti/toko';
import type { Gift } from '../../../inti/toko/keadaan';
import { InputAngka, Sakelar } from '../../../kit';
import { ModalPilihGift } from '../../../kit/pilih-gift';
import { gayaWarnaPapan, giftDariPilihan, pasangGayaPapan } from '../../papan';
import { giftDiPapan } from '../../papan/logika';
import { SelPapanGift } from '../../papan/sel';
import { ubahSetelanGame } from '../../toko';
import { foto, NAMA_TIM_TANJAKAN } from '../katalog';
import { pakaiVersiTampilan } from '../versi';
import { cobaWilayahTanjakan, cobaWinTanjakan, LABEL_WIN } from './coba';

// The two tiers above the board: the gifts that change the WIN count, and those that open a special move.

interface PropsDokumen {
  dokumen: SetelanTanjakan;
}

interface PropsTingkatKhusus extends PropsDokumen {
  /**
   * Names the tier's entry in aturan and also its upper price in KOIN_GIFT_KHUSUS_MAKS, so both
   * must know the key.
   */
  kunci: 'winGift' | 'wilayahGift';
  /** Ends the ids and test marks. */
  tanda: string;
  judul: string;
  label: { baris: string; koin: string; sakelar: string };
  /**
   * Called for each cell and again for the picker's title and list, so it should be a cheap
   * function of the team.
   */
  sel: (tim: Tim) => { nama: string; gambar: string; efek: string; subPilih: string };
  onCoba: (tim: Tim) => void;
  /** Ends the toast for a gift that is on the board too. */
  diPapan: string;
  ket: string;
  /** Advice when the price is not above the tier below. */
  saran: string | false;
}

const NAMA_WILAYAH = { maju: 'Badai Seribu Bilah', mundur: 'Kawah Neraka' };

function TingkatKhusus(props: PropsTingkatKhusus) {
  const { dokumen, kunci, tanda, judul, label, sel, onCoba, diPapan, ket, saran } = props;
  // The team whose cell is being filled. The empty string means the picker is closed, so this one
  // value holds both whether it is open and for whom.
  const [sisi, aturSisi] = useState<Tim | ''>('');
  // Pictures come from the gift list, which may arrive later.
  pakaiKeadaan(({ gifts }) => gifts);
  pasangGayaPapan();
  const tingkat = dokumen.aturan[kunci];
  // Changes only the given fields of this tier: price, switch and both cells share one entry, and
  // the rest of it is copied from the document the updater receives.
  const ubah = (isi: Partial<GiftKhusus>) =>
    ubahSetelanGame((d) => ({ ...d, aturan: { ...d.aturan, [kunci]: { ...d.aturan[kunci], ...isi } } }), 'tanjakan');

  // Runs when a gift is picked, so sisi is a team here. A gift that is also on the board brings up
  // a toast but is still stored in the cell.
  function pilih(pilihan: Gift) {
    const gift = giftDariPilihan(pilihan);
    if (petaGift(dokumen.papan, gift))
      tampilkanToast(`${gift.gift} juga ada di papan: aksi papannya yang jalan${diPapan}`);
    // Of two cells with one gift the cleaner empties the second, which may be the one just filled.
    const lain = sisi === 'maju' ? 'mundur' : 'maju';
    // Both cells go in one write. If mundur holds gift A and A is now picked for maju, the change
    // is { maju: A, mundur: null }. With different gifts the condition is false, spreading it adds
    // nothing, and the other cell is left alone.
    ubah({ [sisi]: gift, ...(samaGift(tingkat[lain], gift) && { [lain]: null }) });
    aturSisi('');
  }

  // An emptied cell is stored as null, while the cell component gets undefined for "no gift". The
  // picker receives the gifts in use for both teams, from the board and from this tier, each
  // paired with a name to show. Closing it without a choice only resets sisi and writes nothing.
  return (
    <div className="pt-papan tj-khusus" data-uji={`tangga-${tanda}`} style={gayaWarnaPapan()}>
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset cannot be this grid's row. */}
      <div className="pt-baris" role="group" aria-label={label.baris}>
        <div className="pt-koin">
          <b>{judul}</b>
          <InputAngka
            id={`ptKoin_tanjakan_${tanda}`}
            label={label.koin}
            belakang="koin"
            min={1}
            max={KOIN_GIFT_KHUSUS_MAKS[kunci]}
            value={tingkat.koin}
            onCommit={(koin) => ubah({ koin })}
          />
          <Sakelar label={label.sakelar} on={tingkat.on} onChange={(on) => ubah({ on })} />
        </div>
        {DAFTAR_TIM.map((tim) => {
          const { nama, gambar, efek } = sel(tim);
          return (
            <SelPapanGift
              key={tim}
              warna={tim}
              namaSisi={NAMA_TIM_TANJAKAN[tim]}
              aksi={{ nama, gambar }}
              efek={efek}
              gift={tingkat[tim] ?? undefined}
              catatan=""
              onPilih={() => aturSisi(tim)}
              onHapus={() => ubah({ [tim]: null })}
              onCoba={() => onCoba(tim)}
            />
          );
        })}
      </div>
      <small className="pt-kaki">
        {ket} {saran && <b className="pt-catatan">{saran}</b>}
      </small>
      {sisi && (
        <ModalPilihGift
          scope="tanjakan"
          terpasang={DAFTAR_TIM.flatMap((tim) => [
            ...giftDiPapan(dokumen.papan, tim, NAMA_TIM_TANJAKAN[tim]),
            [tingkat[tim]?.gift, sel(tim).nama] as const,
          ])}
          title={`${tingkat[sisi] ? 'Ganti' : 'Pilih'} gift · ${sel(sisi).nama}`}
          sub={`Pengirim gift ini masuk ${NAMA_TIM_TANJAKAN[sisi]}${sel(sisi).subPilih}`}
          onPick={pilih}
          onClose={() => aturSisi('')}
        />
      )}
    </div>
  );
}

export function PapanGiftWin({ dokumen }: PropsDokumen) {
  const { wilayahGift, winGift } = dokumen.aturan;
  const { koin } = winGift;
  // From the territory's price on a gift opens that instead.
  const sampai = wilayahGift.on ? `–${formatAngka(wilayahGift.koin - 1)} koin` : ' koin ke atas';
  // With the territory tier on, WIN's price range ends one coin below it: prices 1000 and 3000
  // give 1000–2999. If the territory costs the same or less, no range is left and the phrase about
  // other gifts is dropped. With the territory off, the range has no upper end.
  const adaHarga = !wilayahGift.on || wilayahGift.koin > koin;
  const giftLain = adaHarga ? ` atau gift lain seharga ${formatAngka(koin)}${sampai} yang tidak ada di papan` : '';
  // The price of the board's top rung. Advice appears when the WIN price is equal or lower, so 500
  // against 500 already shows it; otherwise saran is false and nothing is drawn.
  const teratas = koinTingkatTanjakan(dokumen.papan, 10);
  const video = pakaiVersiTampilan() === '2d' ? 'Video 5 dtk · ' : '';
  return (
    <TingkatKhusus
      dokumen={dokumen}
      kunci="winGift"
      tanda="win"
      judul="Tingkat WIN"
      label={{ baris: 'Tingkat WIN', koin: 'Koin tingkat WIN', sakelar: 'Aksi WIN nyala' }}
      sel={(tim) => ({
        nama: LABEL_WIN[tim],
        gambar: foto('-aksi', AKSI_WIN_GIFT[tim]),
        efek: `${video}WIN host ${tandaTim(tim)}1 per gift${tim === 'mundur' ? ' (di WIN 0: mendorong)' : ''}`,
        subPilih: ` dan WIN host ${tim === 'maju' ? 'bertambah' : 'berkurang'} 1`,
      })}
      onCoba={cobaWinTanjakan}
      diPapan=", kotak WIN dipakai bila dipindah dari papan."
      ket={`Di atas tingkat 10. Gift di kotak WIN${giftLain} mengubah WIN tepat 1 per gift. Hanya di 2D ada videonya; game dijeda adil selama video.`}
      saran={koin <= teratas && `Koin tingkat WIN sebaiknya di atas tingkat 10 (${formatAngka(teratas)} koin).`}
    />
  );
}

export function PapanGiftWilayah({ dokumen }: PropsDokumen) {
  const { wilayahGift, winGift } = dokumen.aturan;
  const { koin } = wilayahGift;
  // One distance serves both teams, and only the sign differs per cell. At 10 m per coin a price
  // of 3000 gives 30000 m.
  const meter = formatAngka(koin * meterPerKoinTanjakan(dokumen.aturan));
  // The advice compares with the WIN price whether or not the WIN tier is switched on. The test
  // button sends the current price of this tier, so an edited price is tried as it stands.
  return (
    <TingkatKhusus
      dokumen={dokumen}
      kunci="wilayahGift"
      tanda="wilayah"
      judul="Tingkat Sultan"
      label={{ baris: 'Tingkat sultan Perluasan Wilayah', koin: 'Koin tingkat sultan', sakelar: 'Aksi wilayah nyala' }}
      sel={(tim) => {
        // Goes from the team to its move and from the move to its texts. The test call follows the
        // same path, so its toast names the action as the cell does.
        const { label, jurus, ikon } = JURUS_WILAYAH[AKSI_JURUS[tim]];
        return {
          nama: label,
          gambar: foto('-2d', `aksi/${ikon}`),
          efek: `${jurus} · ${tandaTim(tim)}${meter} m per gift`,
          subPilih: `: ${label} membuka ${NAMA_WILAYAH[tim]}`,
        };
      }}
      onCoba={(tim) => cobaWilayahTanjakan(tim, koin)}
      diPapan="."
      ket={`Di atas tingkat WIN. Gift di kotak ini atau gift lain seharga ${formatAngka(koin)} koin ke atas yang tidak ada di papan membuka wilayah tokoh tim pengirim. Dorongan tetap adil: koin × meter per koin. Di 2D waktu berhenti ±5 dtk (jeda adil), lalu tokoh mendorong 6–10 dtk.`}
      saran={
        koin <= winGift.koin && `Koin tingkat sultan sebaiknya di atas tingkat WIN (${formatAngka(winGift.koin)} koin).`
      }
    />
  );
}

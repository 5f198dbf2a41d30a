/*
 * Small parts shared by the row list and the dialog: the pictures and name of a row, and the
 * bindings of its donation fields. The bindings turn each control's change into an edit of that
 * one row in the document.
 */
import { RENTANG_HARGA_DONASI } from '../../../../sv-game/shared/aturan/event';
import { Ikon } from '../../../icons';
import { formatAngka } from '../../../inti/dasar/angka';
import { cariGift, cariGiftNama } from '../../../inti/katalog/gift';
import { pakaiKeadaan } from '../../../inti/toko';
import { IkonGift } from '../../../kit';
import { batasIsian } from '../../aturan/ikat';
import { cekKodeBebas, UbinIkon } from '../../baris';
import type { ModulUmum, PropsKartuRoblox } from '../ikat';
import { type BarisGift, donasiBaris, type ModulBaris, namaGift, ubahBaris } from './model';

export type PropsHalamanBaris = PropsKartuRoblox<ModulBaris>;
export type PropsBaris = PropsHalamanBaris & { baris: BarisGift };

export const EmojiAksi = ({ K, id }: { K: ModulUmum; id: string }) => (
  <span className="lr-emoji" aria-hidden="true">
    {K.AKSI[id]?.ikon ?? '?'}
  </span>
);

export function IkonGiftRoblox({ baris: { giftId, gift }, size = 44 }: { baris: BarisGift; size?: number }) {
  // Searches by id first and by name second; with neither found, a plain gift icon stands in.
  const isi = pakaiKeadaan(() => cariGift(giftId) ?? cariGiftNama(gift));
  return isi ? <IkonGift gift={isi} size={size} /> : <UbinIkon ikon="gift" size={size} />;
}

export const NamaDanHarga = ({ baris }: { baris: BarisGift }) => (
  <div>
    <b>{namaGift(baris)}</b>
    <small className="br-harga">
      <Ikon name="koin" size={14} />
      {formatAngka(baris.koin)}
    </small>
  </div>
);

/** The props of the three controls of a row's donation code. It is on only while there is a code. */
export function ikatKode({ K, data, simpan, baris }: PropsBaris) {
  const { on, kode, harga } = donasiBaris(baris);
  // Starts from the row as it is in the document being saved and fills in the defaults, so a first
  // edit of one field stores a complete donasi.
  const ubah = (isi: Partial<ReturnType<typeof donasiBaris>>) =>
    simpan((dok) => ubahBaris(dok, baris.giftId, (kini) => ({ donasi: { ...donasiBaris(kini), ...isi } })));
  // Stores the code as K.kodeDonasi returns it, unless cekKodeBebas refuses it; that check also
  // gets the name of another row using the same code. A new code switches the donation on. An
  // empty one clears only the code, and saklar then shows off.
  function ubahKode(teks: string) {
    const baru = K.kodeDonasi(teks);
    const lain = [...data.maju, ...data.ganggu].find((satu) => satu !== baris && satu.donasi?.kode === baru);
    if (baru && !cekKodeBebas(baru, lain && namaGift(lain))) return;
    ubah(baru ? { kode: baru, on: true } : { kode: '' });
  }
  return {
    saklar: { on: on && kode !== '', onChange: (nyala: boolean) => ubah({ on: nyala && kode !== '' }) },
    kode: { placeholder: '#kode', maxLength: 21, value: kode && `#${kode}`, onCommit: ubahKode },
    harga: {
      depan: 'Rp',
      ...batasIsian(RENTANG_HARGA_DONASI),
      value: harga,
      onCommit: (baru: number) => ubah({ harga: baru }),
    },
  };
}

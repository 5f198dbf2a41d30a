import { useState } from 'react';
import type { GiftSel, LabelTingkat } from '../../../sv-game/shared/aturan/papan-gift';
import type { Tim } from '../../../sv-game/shared/tim';
import { Ikon } from '../../icons';
import { IkonGift } from '../../kit/ikon-gift';
import { cariGiftSel } from './logika';

function GambarAksiSel({ gambar, ikon, nama = '' }: LabelTingkat) {
  const [gagal, aturGagal] = useState('');
  return (
    <span className="pt-gambar" aria-hidden="true">
      {gambar && gambar !== gagal ? (
        <img src={gambar} alt="" loading="lazy" decoding="async" onError={() => aturGagal(gambar)} />
      ) : (
        ikon || [...nama][0] || '?'
      )}
    </span>
  );
}

export interface PropsSelPapanGift {
  /** The column whose colour it has. */
  warna: Tim;
  namaSisi: string;
  /** From 1. A cell above the tiers has none, and goes by its action's name. */
  tingkat?: number;
  aksi: LabelTingkat;
  efek: string;
  gift: GiftSel | undefined;
  /** On a price that belongs to another tier. */
  catatan: string;
  onPilih: () => void;
  onHapus: () => void;
  onCoba?: () => void;
  /** The game runs in Roblox, so that a test needs no game window on the PC. */
  diRoblox?: boolean;
}

export function SelPapanGift(props: PropsSelPapanGift) {
  const { warna, namaSisi, tingkat, aksi, efek, gift, catatan, onPilih, onHapus, onCoba, diRoblox } = props;
  const tempat = tingkat ? `${namaSisi} tingkat ${tingkat}` : aksi.nama;
  return (
    // biome-ignore lint/a11y/useSemanticElements: a cell of a table of buttons, not a form.
    <div className={`pt-sel ${warna}`} role="group" aria-label={tempat}>
      <GambarAksiSel {...aksi} />
      <div className="pt-teks">
        <small className="pt-sisi" aria-hidden="true">
          {namaSisi}
        </small>
        <b>{aksi.nama}</b>
        {efek && <span className="pt-efek">{efek}</span>}
      </div>
      {onCoba && (
        <button
          type="button"
          className={diRoblox ? 'btn kecil pt-coba' : 'btn kecil pt-coba hanya-pc'}
          title={diRoblox ? 'Coba di game (saat live)' : 'Coba di jendela game'}
          aria-label={`Coba ${tempat}`}
          onClick={onCoba}
        >
          <Ikon name="putar" size={13} /> Coba
        </button>
      )}
      <div className="pt-gift">
        {gift && (
          <span className="pt-cip" title={gift.gift}>
            <IkonGift gift={{ name: gift.gift, img: gift.img || cariGiftSel(gift)?.img }} size={24} />
            <span>{gift.gift || '?'}</span>
          </span>
        )}
        <span className="pt-tombol">
          {/* One button for both, so that the focus finds it again when the picker closes. */}
          <button
            type="button"
            className={gift ? 'btn kecil' : 'btn kecil pt-kosong'}
            aria-label={`${gift ? 'Ganti' : 'Pilih'} gift ${tempat}`}
            onClick={onPilih}
          >
            {!gift && <Ikon name="gift" size={15} />}
            {gift ? 'Ganti' : ' pilih gift'}
          </button>
          {gift && (
            <button
              type="button"
              className="btn kecil ikon"
              title="Hapus gift"
              aria-label={`Hapus gift ${tempat}`}
              onClick={onHapus}
            >
              <Ikon name="hapus" size={15} />
            </button>
          )}
        </span>
        {catatan && <small className="pt-catatan">{catatan}</small>}
      </div>
    </div>
  );
}

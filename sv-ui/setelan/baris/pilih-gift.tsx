import type { Tim } from '../../../sv-game/shared/tim';
import { ModalPilihGift } from '../../kit/pilih-gift';
import { giftDiBaris, operasiBaris, type SasaranGift } from './operasi';

export interface PropsPilihGiftBaris {
  game: string;
  sasaran: SasaranGift | null;
  /** A team as the title names it. */
  namaTim: (tim: Tim) => string;
  /** The action of a new row; the team's default unless given. */
  kindBaru?: (tim: Tim, koin: number) => string;
  onTutup: () => void;
}

/** The gift picker of the team columns; open while there is a target. */
export function PilihGiftBaris({ game, sasaran, namaTim, kindBaru, onTutup }: PropsPilihGiftBaris) {
  if (!sasaran) return null;
  return (
    <ModalPilihGift
      scope={game}
      terpasang={giftDiBaris(game)}
      title={'gol' in sasaran ? `Tambah gift ke ${namaTim(sasaran.gol)}` : 'Ganti gift'}
      sub="Gift ini menjalankan aksinya dan memasukkan pengirim ke tim kolom ini"
      onClose={onTutup}
      onPick={(gift) => {
        onTutup();
        operasiBaris(game).pasangGift(gift, sasaran, kindBaru);
      }}
    />
  );
}

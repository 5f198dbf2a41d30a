import { kataBentrok } from '../../../sv-game/shared/aturan/penonton';
import { perTim, type Tim } from '../../../sv-game/shared/tim';
import './kartu-tim.css';
import { pakaiKeadaan, ubahKeadaan } from '../../inti/toko';
import { InputTeks, type PropsInputTeks } from '../../kit';
import { TEKS_KATA_BENTROK } from '../siap/item';

export interface PropsInputKata extends Omit<PropsInputTeks, 'value' | 'onCommit'> {
  gameId: string;
  tim: Tim;
  /** As saved. */
  kata: Record<Tim, string>;
  /** The word that an emptied field stands for. */
  bawaan: (tim: Tim) => string;
  onSimpan: (kata: Record<Tim, string>) => void;
}

/**
 * The field of a team's join word. With equal words nobody could join: such a word waits in its field, and the live
 * keeps the last pair that works, until the two differ.
 */
export function InputKata({ gameId, tim, kata, bawaan, onSimpan, ...isian }: PropsInputKata) {
  const tunda = pakaiKeadaan(({ kataTunda }) => kataTunda?.[gameId]);
  const simpanTunda = (isi?: Partial<Record<Tim, string>>) =>
    ubahKeadaan(({ kataTunda }) => ({ kataTunda: { ...kataTunda, [gameId]: isi } }));

  function selesai(teks: string) {
    const diketik = { ...kata, ...tunda, [tim]: teks };
    const bentrok = kataBentrok(perTim((sisi) => diketik[sisi] || bawaan(sisi)));
    simpanTunda(bentrok ? { ...tunda, [tim]: teks } : undefined);
    if (!bentrok) onSimpan(diketik);
  }

  const menunggu = tunda?.[tim];
  let catatan = '';
  if (menunggu !== undefined) catatan = `Sama dengan kata tim lain, belum dipakai. Live tetap memakai "${kata[tim]}".`;
  else if (kataBentrok(kata)) catatan = TEKS_KATA_BENTROK;
  return (
    <span className="kt-kata">
      <InputTeks {...isian} value={menunggu ?? kata[tim]} onCommit={selesai} />
      {catatan && <small role="alert">{catatan}</small>}
    </span>
  );
}

import type { ReactNode } from 'react';
import { ambilDefinisiGame } from '../../inti/model-game/definisi';
import type { IdLomba } from '../../inti/model-game/lomba';
import { gambarGame } from '../aturan/ikat';
import { kesiapanDuaKubu, langkahDuaKubu } from '../dua-kubu/kesiapan';
import { pakaiModeDuaKubu } from '../dua-kubu/mode';
import { SkorVs, UjiGiftDuaKubu } from '../dua-kubu/uji';
import { LATAR_JENDELA_GAME, susunLangkahPasangLive } from '../jendela/umum';
import { BagianJendela, type KeadaanJendela } from '../siap';
import type { ItemKesiapan } from '../siap/kesiapan-game';
import { pakaiSetelanGame } from '../toko';

/** All but the first two tell of the classic mode. */
interface PropsJendelaLomba {
  id: IdLomba;
  /** Name of the picture of "Siap live?". */
  fotoSiap: string;
  /** Whose win costs the host one. */
  lawan: string;
  /** The last step of "Pasang ke live". */
  langkahLive: string;
  kesiapan: (jendela: KeadaanJendela) => ItemKesiapan[];
  /** The test panel. */
  children: ReactNode;
}

/** The part "Jendela" of a race, in the mode that is in force. */
export function JendelaLomba({ id, fotoSiap, lawan, langkahLive, kesiapan, children }: PropsJendelaLomba) {
  const { data } = pakaiSetelanGame(id);
  const { aktif } = pakaiModeDuaKubu(id);
  const { foto, fotoAksi } = gambarGame(id);
  const menurutMode = aktif
    ? {
        layar: LATAR_JENDELA_GAME[`${id}DK`],
        win: <SkorVs gameId={id} />,
        langkahInfo: langkahDuaKubu(id, data?.join),
        kesiapan: (jendela: KeadaanJendela) => kesiapanDuaKubu(data, jendela, id),
      }
    : {
        layar: LATAR_JENDELA_GAME[id],
        winCatatan: `WIN boleh minus (${lawan} menang = WIN −1). Seri: WIN tetap. Ulang 0 juga mengosongkan PIALA malam ini.`,
        konfirmasiUlang: 'Klik lagi: WIN jadi 0, PIALA & papan malam ini kosong',
        langkahInfo: susunLangkahPasangLive(ambilDefinisiGame(id), undefined, langkahLive),
        kesiapan,
      };
  return (
    <BagianJendela
      id={id}
      gambarSiap={foto(fotoSiap)}
      gambarCoba={fotoAksi('maju3')}
      catatanKualitas="Jendela yang dimuat ulang melanjutkan lomba yang sedang berjalan."
      {...menurutMode}
    >
      {aktif ? <UjiGiftDuaKubu gameId={id} /> : children}
    </BagianJendela>
  );
}

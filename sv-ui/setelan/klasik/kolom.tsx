/*
 * Lays out the gift rows in one column for each team and decides which of the two overlays is
 * open. Two pieces of state drive them: the id of the row being edited and the target of the gift
 * picker, which is either a row's id or a team that gets a new row. The rows are read from `d` on
 * each render and not copied into state, so the columns and the dialog follow the stored settings.
 */
import { useState } from 'react';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { pakaiKeadaan } from '../../inti/toko';
import { KisiKolomTim, KolomTim, operasiBaris, PilihGiftBaris, type SasaranGift } from '../baris';
import { pakaiSeretUrut } from '../bersama/seret-urut';
import { teksSimpan } from '../bersama/teks-simpan';
import { pakaiSetelanGame } from '../toko';
import { BarisGiftKlasik, ModalAksiGift } from './baris';
import { judulBerpanah, kindKoin, type PropsKlasik } from './game';

/** The two teams' gift rows, with the dialog of a row and the gift picker above it. */
export function KolomGift({ game, d, tambahanUtama = '' }: PropsKlasik & { tambahanUtama?: string }) {
  // Holds the id and not the row, so that the dialog gets the row as it stands in the current `d`,
  // even after an edit made inside the dialog.
  const [idEdit, aturEdit] = useState('');
  // `{ gol }` asks for the gift of a new row in that team, `{ id }` for another gift in an
  // existing row. Null is set once the picker closes.
  const [sasaran, aturSasaran] = useState<SasaranGift | null>(null);
  const seret = pakaiSeretUrut(operasiBaris(game.id).pindah);
  const { simpan } = pakaiSetelanGame(game.id);
  // A row's price comes from the gift list, which may arrive later.
  pakaiKeadaan(({ gifts }) => gifts);
  // If the row vanishes from `d.events` while its dialog is open, this becomes undefined and the
  // dialog goes away with it.
  const diedit = d.events.find(({ id }) => id === idEdit);

  function kolom(tim: Tim) {
    const { judul, sub } = game.tim[tim];
    // A row has no team field: its action's kind decides the column, so each kind in `events` must
    // exist in `game.AKSI`. The filter keeps the order of `events`, and the first row left for a
    // team is drawn as its main gift.
    const baris = d.events.filter(({ aksi }) => game.AKSI[aksi.kind].golongan === tim);
    return (
      <KolomTim
        key={tim}
        tim={tim}
        label={judul}
        judul={judulBerpanah(game, tim)}
        sub={sub}
        jumlah={baris.length}
        gabung={
          <>
            Gift mana pun di kolom ini = <b>masuk {judul}</b>
          </>
        }
        onCobaGabung={() => void game.uji.gabung(tim)}
        nama={judul}
        onTambah={() => aturSasaran({ gol: tim })}
      >
        {baris.map((e, i) => (
          <BarisGiftKlasik
            key={e.id}
            game={game}
            e={e}
            utama={i === 0}
            seret={seret}
            onGantiGift={() => aturSasaran({ id: e.id })}
            onEdit={() => aturEdit(e.id)}
          />
        ))}
      </KolomTim>
    );
  }

  return (
    <>
      <KisiKolomTim warna={game.warna}>{DAFTAR_TIM.map(kolom)}</KisiKolomTim>
      <small className="sk-sub">
        Seret ⠿ untuk mengubah urutan; gift teratas tiap kolom = gift utama{tambahanUtama}. Aksi setingkat koin gift =
        nilai koinnya.{simpan && ` · ${teksSimpan(simpan)}`}
      </small>
      {diedit && (
        <ModalAksiGift
          game={game}
          e={diedit}
          onGantiGift={() => aturSasaran({ id: idEdit })}
          onTutup={() => aturEdit('')}
        />
      )}
      <PilihGiftBaris
        game={game.id}
        sasaran={sasaran}
        namaTim={(tim) => game.tim[tim].judul}
        kindBaru={(tim, koin) => kindKoin(game, koin, tim)}
        onTutup={() => aturSasaran(null)}
      />
    </>
  );
}

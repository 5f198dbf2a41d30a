/*
 * Filters the settings document down to the rows of the chosen team, adds each row's action, name,
 * coins and effect, and hands the result to cards or, in reorder mode, to the sortable list.
 * Switching, moving and restoring go back as functions from document to document, so they work on
 * the document that the store hands them. Replacing a gift goes through operasiBaris instead. The
 * team and the row being replaced are state of this component, while the reorder mode comes from
 * its caller.
 */
import './gift-tim.css';
import { useState } from 'react';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { ambilDefinisiGame, type DokumenGame } from '../../inti/model-game/definisi';
import { infoAksiBaris } from '../../inti/model-game/info-aksi';
import { pakaiKeadaan } from '../../inti/toko';
import { TombolYakin } from '../../kit';
import { namaTimGame } from '../../kit/gambar-game';
import { MemuatHp, SegmenHp } from '../../kit/hp';
import { ModalPilihGift } from '../../kit/pilih-gift';
import { TEKS_HP } from '../../teks/teks-hp';
import { giftDiBaris, operasiBaris } from '../baris/operasi';
import { pakaiSetelanGame, ubahSetelanGame } from '../toko';
import { DaftarUrutHp, type GiftHp, KartuGiftHp } from './baris-gift';
import { koinBarisHp, nyalakanBaris, pindahBarisKeKelompok, pindahBarisKelompok, urutanBawaan } from './model-baris';
import { efekBarisHp, teksSimpanHp } from './teks';

interface PropsGiftTimHp {
  id: string;
  /** The reorder mode, which belongs to the screen around the list. */
  urut: boolean;
  onUrut: (on: boolean) => void;
  logo?: string;
}

/** The gifts that put a viewer into a team, one team at a time. The first is the one that the game shows. */
export function GiftTimHp({ id, urut, onUrut, logo = '' }: PropsGiftTimHp) {
  const { data, error, simpan } = pakaiSetelanGame(id);
  const [tim, aturTim] = useState<Tim>('maju');
  const [idDiganti, aturDiganti] = useState('');
  // Prices and pictures come from the gift list, which may arrive later.
  pakaiKeadaan(({ gifts }) => gifts);
  // The early returns stand after the hooks, which must run in the same order on every draw. An
  // unknown game draws nothing; missing data shows the error, or else the loading text.
  const def = ambilDefinisiGame(id);
  if (!def) return null;
  if (!data) return <MemuatHp teks={error || 'Memuat gift tim…'} />;

  const namaTim = namaTimGame(id);
  const ubah = (ubahan: (dokumen: DokumenGame) => DokumenGame) => ubahSetelanGame(ubahan, id);
  // Looked up by id on every draw, so the picker works with the row as it is now and disappears if
  // that row is removed.
  const diganti = data.events.find((baris) => baris.id === idDiganti);
  // Filtering keeps the order of `events`, so the first row here is the one marked as the main
  // gift. Places in this list count the team's rows only: with events A (maju), B (mundur), C
  // (maju), C has place 1 here but index 2 in the document, and the move functions expect the
  // former.
  const daftar = data.events
    .filter((baris) => def.timBaris(baris) === tim)
    .map((baris): GiftHp => {
      const aksi = infoAksiBaris(id, baris);
      // A trigger that names no gift shows the name of its action.
      const nama = baris.pemicu.gift || aksi.nama;
      return { baris, aksi, nama, koin: koinBarisHp(id, baris), efek: efekBarisHp(id, baris, data) };
    });

  return (
    <div className="hp-gt">
      <SegmenHp label="Tim" pilihan={DAFTAR_TIM.map((satu) => [satu, namaTim[satu]])} nilai={tim} onPilih={aturTim} />
      {urut ? (
        <div className="hp-gt-mode" role="status">
          <div className="hp-gt-teks">
            <b>{TEKS_HP.urutMode}</b>
            <small>{TEKS_HP.urutModeIsi}</small>
          </div>
          <button type="button" className="btn kecil utama" onClick={() => onUrut(false)}>
            {TEKS_HP.urutSelesai}
          </button>
        </div>
      ) : (
        <p className="hp-gt-ket">{TEKS_HP.aturGabung(namaTim[tim])}</p>
      )}
      {!daftar.length && <p className="hp-gt-kosong">{TEKS_HP.urutKosong}</p>}
      {urut ? (
        <DaftarUrutHp
          daftar={daftar}
          tim={namaTim[tim]}
          onPindah={(baris, ke) => ubah((dokumen) => pindahBarisKeKelompok(dokumen, baris, ke, def.timBaris))}
          onLangkah={(baris, arah) => ubah((dokumen) => pindahBarisKelompok(dokumen, baris, arah, def.timBaris))}
        />
      ) : (
        <>
          <ol className="hp-gt-daftar" aria-label={namaTim[tim]}>
            {daftar.map((gift, i) => (
              <KartuGiftHp
                key={gift.baris.id}
                gift={gift}
                tim={namaTim[tim]}
                utama={i === 0}
                logo={logo}
                onGanti={() => aturDiganti(gift.baris.id)}
                onNyala={(on) => ubah((dokumen) => nyalakanBaris(dokumen, gift.baris.id, on))}
              />
            ))}
          </ol>
          {urutanBawaan(data, def) ? (
            <p className="hp-gt-ket tengah">{TEKS_HP.aturSudahBawaan}</p>
          ) : (
            <TombolYakin
              confirmText={TEKS_HP.aturKembalikanTanya}
              onConfirm={() => ubah((dokumen) => ({ ...dokumen, events: def.setelanBawaan().events }))}
            >
              {TEKS_HP.aturKembalikan}
            </TombolYakin>
          )}
        </>
      )}
      <p className="hp-gt-ket tengah" role="status">
        {teksSimpanHp(simpan, 'Tersimpan otomatis.')}
      </p>
      {diganti && (
        <ModalPilihGift
          scope={id}
          terpasang={giftDiBaris(id)}
          title={TEKS_HP.aturGantiGiftJudul}
          sub={TEKS_HP.aturGantiGiftIsi(namaTim[def.timBaris(diganti)])}
          onClose={() => aturDiganti('')}
          onPick={(gift) => {
            // Closes the picker first. `diganti` still holds the row of this draw, so its id
            // remains available for the next call, which replaces the gift on that row.
            aturDiganti('');
            operasiBaris(id).pasangGift(gift, { id: diganti.id });
          }}
        />
      )}
    </div>
  );
}

/*
 * Shows the gift rows of a game in columns, one for each entry of K.JENIS_DAFTAR, and opens the
 * gift picker or the action dialog over them. KolomGiftRoblox holds two pieces of state, the
 * target of the picker and the gift id of the row being edited, and the rows only call back to set
 * them. Each edit goes through simpan with a function from the model that takes the document and
 * gives a new one, and the view follows from the data that comes back. Rows are known by giftId
 * throughout, for React keys, dragging and dialogs alike.
 */
import { type KeyboardEvent, useState } from 'react';
import type { SisiRoblox } from '../../../../sv-game/shared/roblox';
import { Ikon } from '../../../icons';
import { formatAngka, formatRupiah } from '../../../inti/dasar/angka';
import type { Gift } from '../../../inti/toko/keadaan';
import { TombolYakin } from '../../../kit';
import { ModalPilihGift } from '../../../kit/pilih-gift';
import { KisiKolomTim, KolomTim, TombolIkon } from '../../baris';
import { pakaiSeretUrut } from '../../bersama/seret-urut';
import { teksSimpan } from '../../bersama/teks-simpan';
import { cobaAksiRoblox, teksModulRoblox } from '../../toko/coba';
import { WARNA_SISI_ROBLOX } from '../aksi/bingkai';
import { Kalimat, Keterangan } from '../bagian';
import { ModalAksiGiftRoblox } from './modal';
import {
  adaTimGanggu,
  contohKaliBawaan,
  hapusBaris,
  judulKolom,
  labelAksiJenis,
  namaGift,
  pasangGift,
  type SasaranBaris,
  urutkanBaris,
} from './model';
import { EmojiAksi, IkonGiftRoblox, NamaDanHarga, type PropsBaris, type PropsHalamanBaris } from './ubin';

interface PropsBarisGift extends PropsBaris {
  sisi: SisiRoblox;
  /**
   * The drag state that KolomGiftRoblox makes once and hands to the rows of every column, so that
   * a row can tell whether it is the one marked.
   */
  seret: ReturnType<typeof pakaiSeretUrut>;
  /**
   * Aims the picker at this row, so the choice replaces its gift instead of adding a row.
   */
  onGift: () => void;
  /**
   * Opens the dialog of this row; both the action tile and the Edit button call it.
   */
  onEdit: () => void;
}

function BarisGiftRoblox({ K, data, simpan, baris, sisi, seret, onGift, onEdit }: PropsBarisGift) {
  const { giftId, aksi, n, donasi } = baris;
  const nama = namaGift(baris);

  /** Dragging, for who has only keys. */
  function geser(kejadian: KeyboardEvent) {
    // Gives 1 for ArrowDown, -1 for ArrowUp and 0 for other keys, which then find no neighbour and
    // keep their normal effect.
    const arah = Number(kejadian.key === 'ArrowDown') - Number(kejadian.key === 'ArrowUp');
    // indexOf compares by identity, so baris must be the very object that stands in data[sisi]. At
    // either end of the column the index falls outside the list and gives undefined: ArrowUp on
    // the first row looks up -1.
    const tetangga = arah ? data[sisi][data[sisi].indexOf(baris) + arah] : undefined;
    if (!tetangga) return;
    // Called only once a move is certain, so at the ends of a column the arrow keys still scroll
    // the page.
    kejadian.preventDefault();
    // Going down puts the row behind its neighbour, going up before it. With a, b, c, ArrowDown on
    // a takes it out, finds b at 0 and inserts a at 1: b, a, c.
    simpan((dok) => urutkanBaris(dok, giftId, tetangga.giftId, arah > 0));
  }

  // The class that marks this row as the drop place, at its upper or lower edge; the upper one
  // wins if both name this gift.
  const tanda = (seret.atas === giftId && 'atas') || (seret.bawah === giftId && 'bawah') || '';
  return (
    <li className={`br-baris ${tanda}`} aria-label={nama} {...seret.props(giftId, sisi)}>
      <button
        type="button"
        className="br-pegangan"
        title="Seret untuk mengurutkan"
        aria-label={`Urutan ${nama}`}
        onKeyDown={geser}
      >
        <Ikon name="drag" size={16} />
      </button>
      <div className="br-sisi">
        <button
          type="button"
          className="br-ubin"
          title="Klik untuk mengganti gift"
          aria-label={`Ganti gift ${nama}`}
          onClick={onGift}
        >
          <IkonGiftRoblox baris={baris} />
        </button>
        <NamaDanHarga baris={baris} />
      </div>
      <span className="br-panah" aria-hidden="true">
        →
      </span>
      <div className="br-sisi aksi">
        <button
          type="button"
          className="br-ubin"
          title="Klik untuk memilih aksi"
          aria-label={`Pilih aksi ${nama}`}
          onClick={onEdit}
        >
          <span className="br-gambar rg-emoji">
            <EmojiAksi K={K} id={aksi} />
            {n > 1 && <i>×{formatAngka(n)}</i>}
          </span>
        </button>
        <div>
          <b>{K.AKSI[aksi].label}</b>
          <small>{K.AKSI[aksi].ket}</small>
          {donasi?.on && donasi.kode && (
            <span className="br-kode">
              #{donasi.kode} · {formatRupiah(donasi.harga)}
            </span>
          )}
        </div>
      </div>
      <div className="br-tombol">
        <button type="button" className="btn kecil" onClick={onEdit}>
          Edit
        </button>
        <TombolIkon
          ikon="play"
          title="Coba di game (saat live)"
          label="Coba di game"
          onClick={() => cobaAksiRoblox(K, aksi, n)}
        />
        <TombolYakin
          class="btn kecil br-hapus"
          label="Hapus"
          armedLabel="Hapus gift ini"
          confirmText="Klik lagi untuk menghapus"
          onConfirm={() => simpan((dok) => hapusBaris(dok, giftId))}
        >
          <Ikon name="trash" size={16} />
        </TombolYakin>
      </div>
    </li>
  );
}

/**
 * Fixed text for the ganggu column, unlike infoMaju, which is put together from the texts and
 * action labels of K.
 */
const INFO_GANGGU = 'Sasaran pasti (bukan undian): **pelari di depan pengirim** atau **pemimpin**';

/** The columns of gift rows, with their picker and their dialog. */
export function KolomGiftRoblox({ status, ...props }: PropsHalamanBaris & { status: string }) {
  const { K, data, simpan } = props;
  // What the picker is for: null keeps it closed, a sisi alone adds a row to that column, and a
  // giftId as well replaces the gift of that row.
  const [sasaran, aturSasaran] = useState<SasaranBaris | null>(null);
  /** The gift of the row whose dialog is open: it is found again in whichever column it stands. */
  const [diedit, aturDiedit] = useState('');
  // The hook's arguments follow dok unchanged, so they must come as the dragged gift, the target
  // gift and whether to land behind it. One hook serves both columns; urutkanBaris leaves the
  // order alone when the two rows do not share a column.
  const seret = pakaiSeretUrut((...pindah) => simpan((dok) => urutkanBaris(dok, ...pindah)));

  // Closes the picker and writes the chosen gift to its target. The sasaran read after
  // aturSasaran(null) is still the one of this render, since setting state does not change the
  // constant.
  function pilih(gift: Gift) {
    aturSasaran(null);
    if (!sasaran) return;
    simpan((dok) => pasangGift(K, dok, sasaran, gift));
    // Replacing the gift changes the id of the row, so an open dialog has to follow it or its row
    // would no longer be found and it would close. The id becomes a string just as in pasangGift.
    // When a row is added sasaran.giftId is undefined, which never equals diedit, so no dialog
    // opens.
    if (diedit === sasaran.giftId) aturDiedit(String(gift.id));
  }

  const majuInfo = teksModulRoblox(K, 'majuInfo', '');
  const semuaMaju = labelAksiJenis(K, 'maju');
  const infoMaju = majuInfo ? `${majuInfo} **${semuaMaju}**` : `Pelari si pengirim **melaju**: ${semuaMaju}`;
  const panel = adaTimGanggu(K) ? 'MAJU & GANGGU' : judulKolom(K, 'maju');
  // Looks through the columns on every render, so the dialog stays open when its row moves to the
  // other column and vanishes when the row is deleted. The column found here is passed on with the
  // row, as the dialog needs both.
  const edit = K.JENIS_DAFTAR.flatMap((sisi) => data[sisi].map((baris) => ({ sisi, baris }))).find(
    ({ baris }) => baris.giftId === diedit,
  );
  return (
    <>
      <KisiKolomTim warna={WARNA_SISI_ROBLOX}>
        {K.JENIS_DAFTAR.map((sisi) => (
          <KolomTim
            key={sisi}
            tim={sisi === 'maju' ? 'maju' : 'mundur'}
            label={`Kolom ${judulKolom(K, sisi)}`}
            judul={`${sisi === 'maju' ? '▲' : '▼'} ${judulKolom(K, sisi)}`}
            sub={K.JENIS[sisi]?.sub ?? ''}
            nama={judulKolom(K, sisi)}
            kosong={`Belum ada gift di kolom ${judulKolom(K, sisi)}.`}
            jumlah={data[sisi].length}
            gabung={<Kalimat teks={sisi === 'maju' ? infoMaju : INFO_GANGGU} />}
            onTambah={() => aturSasaran({ sisi })}
          >
            {data[sisi].map((baris) => (
              <BarisGiftRoblox
                key={baris.giftId}
                {...props}
                {...{ baris, sisi, seret }}
                onGift={() => aturSasaran({ sisi, giftId: baris.giftId })}
                onEdit={() => aturDiedit(baris.giftId)}
              />
            ))}
          </KolomTim>
        ))}
      </KisiKolomTim>
      <Keterangan
        teks={`Seret ⋮⋮ untuk mengurutkan · urutan ini juga dipakai panel ${panel} di overlay · jumlah aksi bawaan sebanding koin${contohKaliBawaan(K)}${status && ` · ${teksSimpan(status)}`}`}
      />
      {edit && (
        <ModalAksiGiftRoblox
          {...props}
          {...edit}
          onGantiGift={() => aturSasaran({ sisi: edit.sisi, giftId: diedit })}
          onTutup={() => aturDiedit('')}
        />
      )}
      {sasaran && (
        <ModalPilihGift
          scope={K.GAME}
          terpasang={K.JENIS_DAFTAR.flatMap((sisi) =>
            data[sisi].map((baris) => [namaGift(baris), judulKolom(K, sisi)] as const),
          )}
          title={sasaran.giftId ? 'Ganti gift' : `Tambah gift ke ${judulKolom(K, sasaran.sisi)}`}
          sub={
            sasaran.sisi === 'maju'
              ? teksModulRoblox(K, 'pickerSub', 'Gift ini mendorong pelari si pengirim')
              : 'Gift ini menghambat pelari lain (sasaran pasti)'
          }
          onPick={pilih}
          onClose={() => aturSasaran(null)}
        />
      )}
    </>
  );
}

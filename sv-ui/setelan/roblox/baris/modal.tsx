/*
 * Edits one gift row in a dialog: its gift, its donation code, its column, its action and how many
 * times that action runs. Nothing is held back for a final save, as each control writes through
 * simpan at once and the dialog is drawn again from the new row. The parent owns which row is open
 * and finds it by giftId, so changing the column or action leaves the dialog in place. Only
 * closing and replacing the gift are handed back to the parent.
 */
import type { SisiRoblox } from '../../../../sv-game/shared/roblox';
import { Ikon } from '../../../icons';
import { formatAngka } from '../../../inti/dasar/angka';
import { InputAngka, InputTeks, Isian, Modal, Sakelar, Segmen, TombolYakin } from '../../../kit';
import { PilihanKartu } from '../../kartu';
import { cobaAksiRoblox, teksModulRoblox } from '../../toko/coba';
import { adaTimGanggu, type BarisGift, hapusBaris, JUMLAH_MAKS, namaGift, pindahKolom, ubahBaris } from './model';
import { EmojiAksi, IkonGiftRoblox, ikatKode, NamaDanHarga, type PropsBaris } from './ubin';

interface PropsModal extends PropsBaris {
  sisi: SisiRoblox;
  /**
   * Opens the picker for this row; the parent then moves the dialog on to the new gift id.
   */
  onGantiGift: () => void;
  onTutup: () => void;
}

export function ModalAksiGiftRoblox(props: PropsModal) {
  const { K, simpan, baris, sisi, onGantiGift, onTutup } = props;
  const { giftId, aksi, n } = baris;
  // Merges the given fields into the row with this giftId and leaves its other fields alone.
  const ubah = (isi: Partial<BarisGift>) => simpan((dok) => ubahBaris(dok, giftId, () => isi));
  const donasi = ikatKode(props);
  // The count that matches the coins of the gift, capped at JUMLAH_MAKS: in the tests 15 coins
  // give sepatu ×3, while 5000 coins on semangat stop at 1000. The button that restores it shows
  // only while n differs.
  const sebanding = Math.min(JUMLAH_MAKS, K.nBawaan(baris.koin, aksi));

  // Removing the row already leaves the dialog without data, but onTutup must also clear the
  // remembered gift id. Otherwise adding the same gift again later would open the dialog by
  // itself.
  function hapus() {
    simpan((dok) => hapusBaris(dok, giftId));
    onTutup();
  }

  // Builds the card of one action. The id must exist in K.AKSI, as it is read without a fallback;
  // the ids come from K.aksiJenis(sisi), so only actions of the current column are offered.
  function kartuAksi(id: string) {
    const { label, tingkat, koin, ket } = K.AKSI[id];
    const gambar = (
      <span className="sk-gambar ikon rg-emoji-besar">
        <EmojiAksi K={K} id={id} />
      </span>
    );
    // The stars are filled up to five: tingkat 2 gives ★★☆☆☆. The coins here belong to the action,
    // not to the gift of the row.
    const sub = (
      <span className="br-rincian">
        <span className="br-bintang" aria-hidden="true">
          {'★'.repeat(tingkat).padEnd(5, '☆')}
        </span>
        <b>
          Tingkat {tingkat} · cocok untuk gift {formatAngka(koin)} koin
        </b>
        {ket}
      </span>
    );
    return { id, nama: label, gambar, sub };
  }

  // The minus and plus buttons keep n from 1 to JUMLAH_MAKS by being disabled at the ends, since
  // ubah itself checks no range.
  const kaki = (
    <>
      <div className="br-jumlah">
        <span>Jumlah aksi per gift</span>
        <button
          type="button"
          className="btn ikon kecil"
          aria-label="Kurangi"
          disabled={n <= 1}
          onClick={() => ubah({ n: n - 1 })}
        >
          −
        </button>
        <output>{formatAngka(n)}</output>
        <button
          type="button"
          className="btn ikon kecil"
          aria-label="Tambah"
          disabled={n >= JUMLAH_MAKS}
          onClick={() => ubah({ n: n + 1 })}
        >
          +
        </button>
      </div>
      {n !== sebanding && (
        <button
          type="button"
          className="btn kecil"
          title="Jumlah aksi = koin gift ÷ koin aksi"
          onClick={() => ubah({ n: sebanding })}
        >
          Sebanding koin (×{formatAngka(sebanding)})
        </button>
      )}
      <button type="button" className="btn kecil" onClick={() => cobaAksiRoblox(K, aksi, n)}>
        <Ikon name="play" size={14} /> Coba di game
      </button>
      <TombolYakin class="btn kecil bahaya" confirmText="Klik lagi untuk menghapus" onConfirm={hapus}>
        Hapus gift ini
      </TombolYakin>
      <button type="button" className="btn utama ujung" onClick={onTutup}>
        Selesai
      </button>
    </>
  );
  // Pairs of column id and label for the switch, which is shown only when K has a ganggu column.
  // Its onChange skips the current column because pindahKolom takes the row out and appends it, so
  // even a move to the same column would send it to the end.
  const kolom = K.JENIS_DAFTAR.map((satu) => [satu, `${K.JENIS[satu]?.judul} · ${K.JENIS[satu]?.sub}`] as const);
  return (
    <Modal
      title={`Edit aksi · ${namaGift(baris)}`}
      sub="Klik gambar untuk memilih. Tersimpan otomatis, juga saat live."
      width={1060}
      kelas="br-modal"
      footer={kaki}
      onClose={onTutup}
    >
      <div className="sk-halaman rb-halaman">
        <div className="br-blok">
          <span className="br-judul">GIFT</span>
          <div className="br-sisi">
            <IkonGiftRoblox baris={baris} size={52} />
            <NamaDanHarga baris={baris} />
          </div>
          <button type="button" className="btn kecil" onClick={onGantiGift}>
            Ganti gift
          </button>
          <small className="sk-sub">
            {teksModulRoblox(K, 'giftOtomatis', 'Pengirim gift ini otomatis ikut lomba')}
          </small>
        </div>
        <div className="br-donasi">
          <div className="jajar">
            <Sakelar label="Juga lewat donasi" {...donasi.saklar} />
            <b>Juga lewat donasi</b>
          </div>
          <Isian id="rgKode" label="Kode">
            <InputTeks id="rgKode" {...donasi.kode} />
          </Isian>
          <Isian id="rgHarga" label="Harga per aksi (Rp)">
            <InputAngka id="rgHarga" {...donasi.harga} />
          </Isian>
          <small className="sk-sub">
            Penonton menulis #kode di pesan donasi; tiap kelipatan harga = 1× aksi ini, sisanya naik tangga.
          </small>
        </div>
        <div className="br-blok">
          <span className="br-judul">AKSI</span>
          {adaTimGanggu(K) && (
            <Segmen
              label="Kolom"
              options={kolom}
              value={sisi}
              onChange={(ke) => ke !== sisi && simpan((dok) => pindahKolom(K, dok, baris, ke))}
            />
          )}
        </div>
        <PilihanKartu
          label="Aksi"
          lebar={170}
          nilai={aksi}
          pilihan={K.aksiJenis(sisi).map(kartuAksi)}
          onPilih={(id) => ubah({ aksi: id })}
        />
      </div>
    </Modal>
  );
}

/*
 * Shows the moderation settings held in the 'kontrol' document and changes them at once, without a
 * save button. `bacaModerasi` turns the document into lists and limits, the cards display them,
 * and each change goes to `ubahModerasi` with just the field concerned. No copy is kept here, so
 * what the screen shows follows the document.
 */
import './layar-moderasi.css';
import { muatDok } from '../../inti/dokumen';
import { pakaiDok } from '../../inti/dokumen/pakai-dok';
import { buatRuteHp } from '../../inti/rute';
import { BarisAturHp, KartuHp, KepalaHp, MemuatHp, SegmenHp } from '../../kit/hp';
import { CatatanKecil } from '../../kit/hp/catatan-kecil';
import { TEKS_HP } from '../../teks/teks-hp';
import { pakaiTata } from '../host/tata-letak';
import { GagalMuat } from '../laporan/gagal-muat';
import { KartuDaftarModerasi } from './kartu-daftar';
import { bacaModerasi, ubahModerasi, uraikanKataTerlarang, uraikanNamaBlokir } from './moderasi';

type Pilihan = readonly (readonly [nilai: string, label: string])[];

/**
 * The control compares strings while the settings hold numbers, hence the conversion both ways: 3
 * selects '3', and a click on '5' saves 5. A limit of 0 switches it off.
 */
const PILIHAN_BATAS_AKSI: Pilihan = [
  ['0', 'Mati'],
  ['1', '1'],
  ['3', '3'],
  ['5', '5'],
];
/**
 * Values are seconds, whatever unit the label uses: '120' reads as 2 minutes.
 */
const PILIHAN_JEDA_BATAS: Pilihan = [
  ['30', '30 dtk'],
  ['60', '1 mnt'],
  ['120', '2 mnt'],
];

/**
 * The row for the interval makes sense only with a limit, so it is hidden at 0. Switching off
 * passes `perUserMax` alone and leaves `perUserSec` out of the change.
 */
function KartuBatas({ perUserMax, perUserSec }: Pick<ReturnType<typeof bacaModerasi>, 'perUserMax' | 'perUserSec'>) {
  return (
    <KartuHp judul={TEKS_HP.modBatasJudul} kelas="hp-moderasi-batas">
      <BarisAturHp judul={TEKS_HP.modBatasAksi} isi={TEKS_HP.modBatasIsi}>
        <SegmenHp
          label={TEKS_HP.modBatasAksi}
          kelas="kecil"
          pilihan={PILIHAN_BATAS_AKSI}
          nilai={String(perUserMax)}
          onPilih={(nilai) => ubahModerasi({ perUserMax: Number(nilai) })}
        />
      </BarisAturHp>
      {perUserMax > 0 && (
        <BarisAturHp judul={TEKS_HP.modBatasJeda} isi={TEKS_HP.modBatasJedaIsi}>
          <SegmenHp
            label={TEKS_HP.modBatasJeda}
            kelas="kecil"
            pilihan={PILIHAN_JEDA_BATAS}
            nilai={String(perUserSec)}
            onPilih={(nilai) => ubahModerasi({ perUserSec: Number(nilai) })}
          />
        </BarisAturHp>
      )}
      <CatatanKecil ikon="gift">{TEKS_HP.modGiftCatatan}</CatatanKecil>
    </KartuHp>
  );
}

/**
 * Takes the document as unknown and lets `bacaModerasi` give it a shape, so nothing below touches
 * raw data. Both lists use the same card and differ in their texts, their parser and the field
 * they save.
 */
function IsiModerasi({ data }: { data: unknown }) {
  // What remains after the two lists goes to `KartuBatas` as its props, so a limit added there
  // arrives without a change here.
  const { users, words, ...batas } = bacaModerasi(data);
  return (
    <>
      <p className="redup">{TEKS_HP.modIsi}</p>
      <KartuDaftarModerasi
        judul={TEKS_HP.modKataJudul}
        isi={TEKS_HP.modKataIsi}
        label={TEKS_HP.modKataLabel}
        contoh={TEKS_HP.modKataContoh}
        kosong={TEKS_HP.modKataKosong}
        items={words}
        uraikan={uraikanKataTerlarang}
        simpan={(baru) => ubahModerasi({ words: baru })}
      />
      <KartuDaftarModerasi
        judul={TEKS_HP.modBlokirJudul}
        isi={TEKS_HP.modBlokirIsi}
        label={TEKS_HP.modBlokirLabel}
        contoh={TEKS_HP.modBlokirContoh}
        kosong={TEKS_HP.modBlokirKosong}
        items={users}
        tampil={(nama) => `@${nama}`}
        uraikan={uraikanNamaBlokir}
        simpan={(baru) => ubahModerasi({ users: baru })}
      />
      <KartuBatas {...batas} />
    </>
  );
}

/** Banned words, blocked viewers, and how much viewers may do for free. */
export function LayarModerasi() {
  // Data is tested before the state: a document that has data stays on screen even if its state is
  // 'gagal'. The error with its retry shows only when there is nothing to display, and a document
  // that is absent or in another state counts as loading.
  const dok = pakaiDok('kontrol');
  // In the narrow layout the header leads back to the 'lainnya' screen; in the others it has no
  // back link.
  const sempit = pakaiTata() === 'hp';
  return (
    <>
      <KepalaHp judul={TEKS_HP.modJudul} kembali={sempit ? buatRuteHp('lainnya') : undefined} />
      <main className="hp-isi lebar hp-layar-moderasi">
        {dok?.data ? (
          <IsiModerasi data={dok.data} />
        ) : dok?.state === 'gagal' ? (
          <GagalMuat error={dok.error || TEKS_HP.modGagalMuat} onUlang={() => void muatDok('kontrol')} />
        ) : (
          <MemuatHp />
        )}
      </main>
    </>
  );
}

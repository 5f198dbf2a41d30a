import './layar-moderasi.css';
import { type FormEvent, useId, useState } from 'react';
import { pakaiTata } from '../../host/tata-letak';
import { Ikon } from '../../icons';
import { muatDok } from '../../inti/dokumen';
import { buatRuteHp } from '../../inti/rute';
import { tampilkanToast } from '../../inti/toko';
import { BarisAturHp, KartuHp, KepalaHp, MemuatHp, SegmenHp } from '../../kit/hp';
import { TEKS_HP } from '../../teks/teks-hp';
import { CatatanKecil } from '../bersama/catatan-kecil';
import { pakaiDok } from '../bersama/pakai-dok';
import { GagalMuat } from '../laporan/gagal-muat';
import { bacaModerasi, type HasilUrai, ubahModerasi, uraikanKataTerlarang, uraikanNamaBlokir } from './moderasi';

export * from './moderasi';

type Pilihan = readonly (readonly [nilai: string, label: string])[];

const PILIHAN_BATAS_AKSI: Pilihan = [
  ['0', 'Mati'],
  ['1', '1'],
  ['3', '3'],
  ['5', '5'],
];
const PILIHAN_JEDA_BATAS: Pilihan = [
  ['30', '30 dtk'],
  ['60', '1 mnt'],
  ['120', '2 mnt'],
];

export interface PropsKartuDaftarModerasi {
  judul: string;
  isi: string;
  /** Accessible name and placeholder of the field. */
  label: string;
  contoh: string;
  items: readonly string[];
  tampil?: (item: string) => string;
  uraikan: (teks: string, items: readonly string[]) => HasilUrai;
  simpan: (items: string[]) => void;
  /** Stands there while the list is empty. */
  kosong: string;
}

const tunjukkan = (el: HTMLElement | null) => el?.scrollIntoView({ block: 'nearest' });

/** A card that edits one list. */
function KartuDaftarModerasi(props: PropsKartuDaftarModerasi) {
  const { judul, isi, label, contoh, items, tampil = String, uraikan, simpan, kosong } = props;
  const [teks, aturTeks] = useState('');
  const [galat, aturGalat] = useState('');
  const idGalat = useId();

  function tambahkan(kejadian: FormEvent) {
    kejadian.preventDefault();
    const hasil = uraikan(teks, items);
    aturGalat(hasil.galat);
    if (hasil.galat) return;
    simpan([...items, ...hasil.tambah]);
    aturTeks('');
    const [satu, ...lain] = hasil.tambah;
    tampilkanToast(lain.length ? TEKS_HP.modDitambahN(hasil.tambah.length) : TEKS_HP.modDitambah(tampil(satu)));
  }
  return (
    <KartuHp judul={judul} kelas="hp-moderasi">
      <p className="redup">{isi}</p>
      <form noValidate onSubmit={tambahkan}>
        <input
          className="input"
          value={teks}
          placeholder={contoh}
          aria-label={label}
          aria-invalid={galat !== '' || undefined}
          aria-describedby={galat ? idGalat : undefined}
          autoComplete="off"
          autoCapitalize="none"
          spellCheck={false}
          enterKeyHint="done"
          onChange={({ target }) => {
            aturTeks(target.value);
            aturGalat('');
          }}
        />
        <button type="submit" className="btn">
          {TEKS_HP.modTambah}
        </button>
      </form>
      {galat && (
        <p className="hp-moderasi-galat" role="alert" id={idGalat} ref={tunjukkan}>
          {galat}
        </p>
      )}
      {items.length > 0 ? (
        <ul className="hp-moderasi-cip">
          {items.map((item) => (
            <li key={item}>
              <span>{tampil(item)}</span>
              <button
                type="button"
                aria-label={TEKS_HP.modHapus(tampil(item))}
                onClick={() => simpan(items.filter((satu) => satu !== item))}
              >
                <Ikon name="x" size={16} />
              </button>
            </li>
          ))}
        </ul>
      ) : (
        <p className="hp-moderasi-kosong">{kosong}</p>
      )}
    </KartuHp>
  );
}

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

function IsiModerasi({ data }: { data: unknown }) {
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
  const dok = pakaiDok('kontrol');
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

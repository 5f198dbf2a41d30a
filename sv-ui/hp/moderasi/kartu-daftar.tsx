/*
 * Edits one list of strings that belongs to the caller. The card keeps just the typed text and its
 * error; `uraikan` judges the text against the present list, and `simpan` receives the complete
 * new list. An entry appears or disappears only when the caller passes changed `items` back in.
 */
import './kartu-daftar.css';
import { type FormEvent, useId, useState } from 'react';
import { Ikon } from '../../icons';
import { tampilkanToast } from '../../inti/toko';
import { KartuHp } from '../../kit/hp';
import { TEKS_HP } from '../../teks/teks-hp';
import type { HasilUrai } from './moderasi';

export interface PropsKartuDaftarModerasi {
  judul: string;
  isi: string;
  /** Accessible name and placeholder of the field. */
  label: string;
  contoh: string;
  /**
   * Entries must be unique: each serves as its own React key, and removing one filters by value,
   * which would take out its equals too.
   */
  items: readonly string[];
  tampil?: (item: string) => string;
  /**
   * A non-empty `galat` turns down the whole input. Otherwise `tambah` holds the entries to
   * append, and the toast relies on there being at least one.
   */
  uraikan: (teks: string, items: readonly string[]) => HasilUrai;
  /**
   * Gets the whole list after an addition or a removal, not the difference.
   */
  simpan: (items: string[]) => void;
  /** Stands there while the list is empty. */
  kosong: string;
}

/**
 * Used as a ref, so it runs when the error appears and brings it into view. React passes null when
 * the paragraph goes. Being one constant function matters: a new one at each render would be
 * called, and scroll, each time.
 */
const tunjukkan = (el: HTMLElement | null) => el?.scrollIntoView({ block: 'nearest' });

/** A card that edits one list. */
export function KartuDaftarModerasi(props: PropsKartuDaftarModerasi) {
  const { judul, isi, label, contoh, items, tampil = String, uraikan, simpan, kosong } = props;
  const [teks, aturTeks] = useState('');
  const [galat, aturGalat] = useState('');
  const idGalat = useId();

  // On an error the text stays in the field to be corrected; it is emptied only after the new
  // entries were handed to `simpan`.
  function tambahkan(kejadian: FormEvent) {
    kejadian.preventDefault();
    const hasil = uraikan(teks, items);
    // Set in both cases, so a good input also clears the error of the one before.
    aturGalat(hasil.galat);
    if (hasil.galat) return;
    simpan([...items, ...hasil.tambah]);
    aturTeks('');
    // One input may yield several entries. With three the toast gives the number 3; with a single
    // one it names the entry as displayed.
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
              <span dir="auto">{tampil(item)}</span>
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

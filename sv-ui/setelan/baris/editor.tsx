/*
 * Builds the dialog in which one gift row is edited, from blocks that a game's page puts inside
 * `ModalBaris`. The blocks keep no state of their own: they draw what the row `e` holds. Action,
 * count and donation code are written at once through `operasiBaris(game)` under the row's id, so
 * the button "Selesai" has nothing left to save and just calls `onTutup`. Changing the gift or the
 * team is handed to the caller through `onGanti` and `onPilih`.
 */
import './editor.css';
import type { ReactNode } from 'react';
import {
  type DonasiAturan,
  type EventAturan,
  JUMLAH_AKSI_MAKS,
  RENTANG_HARGA_DONASI,
} from '../../../sv-game/shared/aturan/event';
import { kodeDonasi } from '../../../sv-game/shared/donasi';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { Ikon } from '../../icons';
import { formatAngka } from '../../inti/dasar/angka';
import { InputAngka, InputTeks, Isian, Modal, Sakelar } from '../../kit';
import { geserRadio } from '../../kit/radio';
import { batasIsian } from '../aturan/ikat';
import { type OpsiKartu, PilihanKartu } from '../kartu';
import { gayaWarnaPapan, type WarnaPapan } from '../papan/logika';
import { donasiBaris, operasiBaris } from './operasi';
import { IkonPemicu } from './pemicu';

// The dialog of one gift row, in blocks: each game orders and words them its own way.

interface PropsBaris {
  game: string;
  e: EventAturan;
}

export interface PropsModalBaris extends PropsBaris {
  tim: Tim;
  title: string;
  sub: string;
  width: number;
  warna?: WarnaPapan;
  /** For a game whose action follows from the price. */
  tanpaJumlah?: boolean;
  onCoba: () => void;
  onTutup: () => void;
  /** Further controls in the foot. */
  kaki?: ReactNode;
  children: ReactNode;
}

/**
 * The minus button is disabled at 1, while the plus button stays enabled at the upper limit.
 */
function JumlahAksi({ game, e }: PropsBaris) {
  const { n } = e.aksi;
  // Clamps to 1 up to `JUMLAH_AKSI_MAKS` before writing. At the limit a press on plus asks for one
  // more than allowed and writes the limit again. Just `n` is passed, not the kind of action.
  const atur = (baru: number) =>
    operasiBaris(game).ubahAksi(e.id, { n: Math.max(1, Math.min(JUMLAH_AKSI_MAKS, baru)) });
  return (
    <div className="br-jumlah">
      <span>Jumlah aksi per gift</span>
      <button
        type="button"
        className="btn ikon kecil"
        aria-label="Kurangi"
        disabled={n <= 1}
        onClick={() => atur(n - 1)}
      >
        −
      </button>
      <output>{formatAngka(n)}</output>
      <button type="button" className="btn ikon kecil" aria-label="Tambah" onClick={() => atur(n + 1)}>
        +
      </button>
    </div>
  );
}

/**
 * `kepala` gathers the props not named here, `title`, `sub` and `width`, and goes to `Modal` as it
 * is. A prop added to `PropsModalBaris` must be taken out by name, or it ends up on `Modal` too.
 */
export function ModalBaris({
  game,
  e,
  tim,
  warna,
  tanpaJumlah,
  onCoba,
  onTutup,
  kaki,
  children,
  ...kepala
}: PropsModalBaris) {
  const footer = (
    <>
      {!tanpaJumlah && <JumlahAksi game={game} e={e} />}
      <button type="button" className="btn kecil hanya-pc" onClick={onCoba}>
        <Ikon name="play" size={14} /> Coba di jendela game
      </button>
      {kaki}
      <button type="button" className="btn utama ujung" onClick={onTutup}>
        Selesai
      </button>
    </>
  );
  // The team class and the board colours sit on the wrapper around `children`. The footer is
  // handed to `Modal` separately, so its buttons are outside that wrapper.
  return (
    <Modal {...kepala} kelas="br-modal" onClose={onTutup} footer={footer}>
      <div className={`sk-halaman br-${tim}`} style={gayaWarnaPapan(warna)}>
        {children}
      </div>
    </Modal>
  );
}

interface PropsBlokGift {
  e: EventAturan;
  judul: string;
  nama: string;
  sub: ReactNode;
  onGanti: () => void;
  ket?: string;
}

/**
 * The picture comes from the row's own trigger, but `nama` and `sub` come from the caller, who
 * must keep them in step with `e`.
 */
export const BlokGift = ({ e, judul, nama, sub, onGanti, ket }: PropsBlokGift) => (
  <div className="br-blok">
    <span className="br-judul">{judul}</span>
    <div className="br-sisi">
      <IkonPemicu pemicu={e.pemicu} size={52} />
      <div>
        <b>{nama}</b>
        <small>{sub}</small>
      </div>
    </div>
    <button type="button" className="btn kecil" onClick={onGanti}>
      Ganti gift
    </button>
    {ket && <small className="sk-sub">{ket}</small>}
  </div>
);

interface PropsBlokTim {
  judul: string;
  tim: Tim;
  label: (tim: Tim) => string;
  /** Only for the other team. */
  onPilih: (tim: Tim) => void;
  ket?: string;
}

/**
 * Behaves as one radio group: just the chosen team is in the Tab order, and `geserRadio` gets the
 * keys pressed inside the group. A click on the team already chosen does not reach `onPilih`.
 */
export const BlokTim = ({ judul, tim, label, onPilih, ket }: PropsBlokTim) => (
  <div className="br-blok">
    <span className="br-judul">{judul}</span>
    <div className="br-pilih-tim" role="radiogroup" aria-label="Tim" onKeyDown={geserRadio}>
      {DAFTAR_TIM.map((sisi) => (
        // biome-ignore lint/a11y/useSemanticElements: these look like the other buttons of the dialog.
        <button
          key={sisi}
          type="button"
          role="radio"
          className={`btn kecil br-${sisi}`}
          aria-checked={sisi === tim}
          tabIndex={sisi === tim ? 0 : -1}
          onClick={() => sisi !== tim && onPilih(sisi)}
        >
          {label(sisi)}
        </button>
      ))}
    </div>
    {ket && <small className="sk-sub">{ket}</small>}
  </div>
);

export interface KartuAksiBaris extends Pick<OpsiKartu, 'gambar' | 'nama'> {
  kind: string;
  bintang?: ReactNode;
  efek: string;
  /** Further dim lines. */
  baris: readonly (string | undefined)[];
}

/**
 * The action's `kind` serves as the card's id, so it must be unique among `kartu`. Choosing a card
 * passes the new kind alone, without a count. Undefined or empty entries of `baris` draw nothing,
 * and as each text is its own React key, one card should not carry the same line twice.
 */
export const KisiAksiBaris = ({ game, e, kartu }: PropsBaris & { kartu: readonly KartuAksiBaris[] }) => (
  <PilihanKartu
    label="Aksi"
    lebar={170}
    contain
    nilai={e.aksi.kind}
    onPilih={(kind) => operasiBaris(game).ubahAksi(e.id, { kind })}
    pilihan={kartu.map(({ kind, gambar, nama, bintang, efek, baris }) => ({
      id: kind,
      gambar,
      nama,
      sub: (
        <span className="br-rincian">
          {bintang && <span className="br-bintang">{bintang}</span>}
          <b className="br-efek">{efek}</b>
          {baris.map((teks) => teks && <span key={teks}>{teks}</span>)}
        </span>
      ),
    }))}
  />
);

interface PropsKotakKodeDonasi extends PropsBaris {
  /** The gift's price, from which a new code takes its own. */
  koin: number;
  /**
   * Element id of the price field; the code field takes the same id with "Kode" after it, so it
   * must be unique on the page.
   */
  idHarga: string;
  satuan?: string;
  /** The note, given what the code's price buys once. */
  ket(aksi: string): string;
}

/**
 * The code is held without its "#", which the field puts in front for display; an empty code stays
 * empty, so the placeholder shows. The switch shows on just when there is a code as well, and
 * turning it on without one writes `on: false`.
 */
export function KotakKodeDonasi({ game, e, koin, idHarga, satuan = '', ket }: PropsKotakKodeDonasi) {
  const { on, kode, harga } = donasiBaris(e, koin);
  const { n } = e.aksi;
  // With `n` at 3 this reads "Harga per 3× aksi", with 1 plain "Harga per aksi", each followed by
  // `satuan`.
  const labelHarga = `Harga per ${n > 1 ? `${formatAngka(n)}× ` : ''}aksi${satuan}`;
  // Starts from the donation of the row that `ubah` hands over, not of the rendered `e`, and lays
  // the change on top. Editing the price therefore keeps the code and the switch as they are.
  const ubah = (isi: Partial<DonasiAturan>) =>
    operasiBaris(game).ubah(e.id, (baris) => ({ donasi: { ...donasiBaris(baris, koin), ...isi } }));
  function ubahKode(teks: string) {
    const baru = kodeDonasi(teks);
    // A code that is not free for this row is dropped without a write, so the row keeps the one it
    // had.
    if (baru && !operasiBaris(game).kodeBebas(e.id, baru)) return;
    // Entering a code also turns the donation on. Emptying the field clears the code but leaves
    // `on` untouched; the switch then still shows off, because it needs both.
    ubah(baru ? { kode: baru, on: true } : { kode: '' });
  }
  return (
    <div className="br-donasi">
      <div className="jajar">
        <Sakelar label="Juga lewat donasi" on={on && !!kode} onChange={(nyala) => ubah({ on: nyala && !!kode })} />
        <b>Juga lewat donasi</b>
      </div>
      <Isian id={`${idHarga}Kode`} label="Kode">
        <InputTeks
          id={`${idHarga}Kode`}
          label="Kode donasi"
          placeholder="#kode"
          maxLength={21}
          value={kode && `#${kode}`}
          onCommit={ubahKode}
        />
      </Isian>
      <Isian id={idHarga} label={labelHarga}>
        <InputAngka
          id={idHarga}
          label={labelHarga}
          depan="Rp"
          {...batasIsian(RENTANG_HARGA_DONASI)}
          value={harga}
          onCommit={(baru) => ubah({ harga: baru })}
        />
      </Isian>
      <small className="sk-sub">{ket(`${formatAngka(n)}× aksi ini`)}</small>
    </div>
  );
}

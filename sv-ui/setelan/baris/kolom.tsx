/*
 * Draws gift rows grouped by team: `KisiKolomTim` holds the columns, each `KolomTim` frames its
 * rows with a header, a join line and an add button, and `BarisGift` is one row. A column changes
 * nothing itself and reports clicks through its callbacks. A row writes its own switch and
 * deletion through `operasiBaris(game)`, while its two tiles call the handlers that the caller
 * supplies, and further buttons come in as `children`.
 */
import './baris.css';
import type { ReactNode } from 'react';
import type { EventAturan } from '../../../sv-game/shared/aturan/event';
import type { Tim } from '../../../sv-game/shared/tim';
import { Ikon } from '../../icons';
import { formatRupiah } from '../../inti/dasar/angka';
import { Sakelar, TombolYakin } from '../../kit';
import type { pakaiSeretUrut } from '../bersama/seret-urut';
import { gayaWarnaPapan, type WarnaPapan } from '../papan/logika';
import { operasiBaris } from './operasi';
import { IkonPemicu } from './pemicu';

/** The teams' columns, side by side where there is room. */
export const KisiKolomTim = ({ id, warna, children }: { id?: string; warna?: WarnaPapan; children: ReactNode }) => (
  <div id={id} className="br-kisi" style={gayaWarnaPapan(warna)}>
    {children}
  </div>
);

export interface PropsKolomTim {
  tim: Tim;
  /** Accessible name. */
  label: string;
  judul: ReactNode;
  sub: string;
  /**
   * Shown in the badge, and also decides between list and empty line. At 0 the `children` are not
   * drawn at all, so it must agree with the rows passed in.
   */
  jumlah: number;
  /** The line on how a viewer joins. */
  gabung: ReactNode;
  /**
   * Left out, the join line has no button to try it.
   */
  onCobaGabung?: () => void;
  /** The team as the empty line and the button name it. */
  nama: string;
  /** In place of the usual empty line. */
  kosong?: string;
  onTambah: () => void;
  /** Between the rows and the button. */
  bawah?: ReactNode;
  children: ReactNode;
}

/**
 * The two click handlers stay together in `on`, since they are the props not taken out by name.
 */
export const KolomTim = ({
  tim,
  label,
  judul,
  sub,
  jumlah,
  gabung,
  nama,
  kosong,
  bawah,
  children,
  ...on
}: PropsKolomTim) => (
  <section className={`kartu br-kolom br-${tim}`} aria-label={label}>
    <header>
      <div>
        <b>{judul}</b>
        <small className="br-kolom-sub">{sub}</small>
      </div>
      <span className="br-lencana">{jumlah} gift</span>
    </header>
    <div className="br-gabung">
      <Ikon name="users" size={18} />
      <span>{gabung}</span>
      {on.onCobaGabung && (
        <button type="button" className="btn kecil hanya-pc" onClick={on.onCobaGabung}>
          <Ikon name="play" size={14} /> Coba gabung
        </button>
      )}
    </div>
    {jumlah ? (
      <ul className="br-daftar">{children}</ul>
    ) : (
      <p className="br-kosong">{kosong ?? `Belum ada gift untuk ${nama}.`}</p>
    )}
    {bawah}
    <button type="button" className="btn br-tambah" onClick={on.onTambah}>
      <Ikon name="plus" size={16} /> Tambah gift ke {nama}
    </button>
  </section>
);

interface PropsTombolIkon {
  ikon: string;
  title: string;
  /**
   * Accessible name where it should differ from the tooltip; without it `title` serves as both.
   */
  label?: string;
  kelas?: string;
  onClick: () => void;
}

/**
 * The button shows an icon and no text, so `aria-label` is what names it for a screen reader.
 * `TombolCoba` spreads the caller's props last, which lets them replace its icon and class.
 */
export const TombolIkon = ({ ikon, title, label = title, kelas = '', onClick }: PropsTombolIkon) => (
  <button type="button" className={`btn ikon kecil ${kelas}`} title={title} aria-label={label} onClick={onClick}>
    <Ikon name={ikon} size={16} />
  </button>
);

/** Tries something in the game window. */
export const TombolCoba = ({
  title = 'Coba di jendela game',
  ...lain
}: Partial<PropsTombolIkon> & { onClick: () => void }) => (
  <TombolIkon ikon="play" title={title} kelas="hanya-pc" {...lain} />
);

/**
 * `title`, `label` and `onClick` belong to the tile's button; `nama` and `sub` are the text that
 * the row prints beside it.
 */
interface UbinBaris {
  title: string;
  label?: string;
  onClick: () => void;
  nama: string;
  /** The line under the name. */
  sub: ReactNode;
}

export interface PropsBarisGift {
  game: string;
  e: EventAturan;
  tim: Tim;
  /**
   * Marks the row with the badge "UTAMA" and has no other effect here.
   */
  utama: boolean;
  /** Without it the row cannot be dragged. */
  seret?: ReturnType<typeof pakaiSeretUrut>;
  titleSeret?: string;
  gift: UbinBaris;
  aksi: UbinBaris & { gambar: ReactNode };
  labelSakelar: string;
  /** The buttons before the one that deletes. */
  children: ReactNode;
}

/**
 * Receives the whole `UbinBaris` by spread but leaves `nama` and `sub` unused, as `BarisGift`
 * draws them outside the button.
 */
const Ubin = ({ title, label = title, onClick, children }: UbinBaris & { children: ReactNode }) => (
  <button type="button" className="br-ubin" title={title} aria-label={label} onClick={onClick}>
    {children}
  </button>
);

/**
 * The donation tag appears just when the donation is on and has a code, the same pair of
 * conditions that the switch in the row's dialog goes by.
 */
export function BarisGift(props: PropsBarisGift) {
  const { game, e, tim, utama, seret, titleSeret = 'Seret untuk mengurutkan', gift, aksi } = props;
  const operasi = operasiBaris(game);
  // Conditions that fail leave `false` or `undefined` in the list, which `filter(Boolean)` removes
  // before joining. A switched-off row whose id is in `seret.atas` gets "br-baris mati atas".
  const kelas = [
    'br-baris',
    !e.on && 'mati',
    seret?.seret === e.id && 'diseret',
    seret?.atas === e.id && 'atas',
    seret?.bawah === e.id && 'bawah',
  ];
  // Without `seret` the spread adds nothing to the `li`, and the handle's span stays in place but
  // empty, without icon or tooltip. Deleting goes through `TombolYakin`, so `hapus` runs on its
  // confirmation rather than from a plain click handler. The switch passes `on` alone and names no
  // other field of the row.
  return (
    <li className={kelas.filter(Boolean).join(' ')} {...seret?.props(e.id, tim)}>
      <span className="br-pegangan" title={seret && titleSeret}>
        {seret && <Ikon name="drag" size={16} />}
      </span>
      <div className="br-sisi">
        <Ubin {...gift}>
          <IkonPemicu pemicu={e.pemicu} />
        </Ubin>
        <div>
          <b>{gift.nama}</b>
          <small>
            {gift.sub} {utama && <span className="br-lencana">UTAMA</span>}
          </small>
        </div>
      </div>
      <span className="br-panah" aria-hidden="true">
        →
      </span>
      <div className="br-sisi aksi">
        <Ubin {...aksi}>{aksi.gambar}</Ubin>
        <div>
          <b title={aksi.nama}>{aksi.nama}</b>
          <small className="br-efek">{aksi.sub}</small>
          {e.donasi?.on && e.donasi.kode && (
            <span className="br-kode">
              #{e.donasi.kode} · {formatRupiah(e.donasi.harga)}
            </span>
          )}
        </div>
      </div>
      <div className="br-tombol">
        {props.children}
        <TombolYakin
          class="btn kecil br-hapus"
          title="Hapus"
          label="Hapus"
          armedLabel="Hapus gift ini"
          confirmText="Klik lagi untuk menghapus"
          onConfirm={() => operasi.hapus(e.id)}
        >
          <Ikon name="trash" size={16} />
        </TombolYakin>
        <Sakelar on={e.on} label={props.labelSakelar} onChange={(on) => operasi.ubah(e.id, () => ({ on }))} />
      </div>
    </li>
  );
}

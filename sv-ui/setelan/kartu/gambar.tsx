/*
 * Turns the forms in which a card may name its picture into markup. `GambarKartu` finds out the
 * form by testing the value, `Lambang` makes the small sign in a card's head, and `StripGambar`
 * lists items with a picture, name and badge. Image files go through `Foto`, whose empty alt text
 * hides them from screen readers, so the meaning must also stand in text.
 */
import './kartu.css';
import { isValidElement, type ReactElement } from 'react';
import { Ikon } from '../../icons';

/** One picture, up to four together, an icon over a text, or a drawing of its own. */
export type NilaiGambar =
  string | readonly string[] | { ikon: string; teks?: string } | ReactElement | null | undefined;

/**
 * The path is relative, so it resolves against the address of the page.
 */
export const jalurAsetGame = (folder: string, berkas: string): string => `./sv-games/${folder}/${berkas}`;

const Foto = ({ src, kelas }: { src: string; kelas?: string }) => (
  <img className={kelas} src={src} alt="" loading="lazy" decoding="async" draggable={false} />
);

export interface PropsGambarKartu {
  gambar: NilaiGambar;
  /** The whole picture shows, instead of filling its box. */
  contain?: boolean;
  kelas?: string;
}

export function GambarKartu({ gambar, contain = false, kelas = '' }: PropsGambarKartu) {
  // An empty string counts as no picture, like null.
  if (!gambar) return null;
  // The order of these tests matters. An element must leave before the `ikon` test, and a string
  // too, since `in` throws on a primitive. An element is returned as it is, so `contain` and
  // `kelas` do not reach it.
  if (isValidElement(gambar)) return gambar;
  if (typeof gambar === 'string') return <Foto src={gambar} kelas={`sk-gambar ${contain ? 'utuh' : ''} ${kelas}`} />;
  if ('ikon' in gambar) {
    return (
      <span className={`sk-gambar ikon ${kelas}`} aria-hidden="true">
        <Ikon name={gambar.ikon} size={34} />
        {gambar.teks && <b>{gambar.teks}</b>}
      </span>
    );
  }
  // Only a list is left here, which the type check cannot tell by itself. Of six paths the first
  // four are shown, and an empty list renders nothing.
  const daftar = (gambar as readonly string[]).slice(0, 4);
  if (!daftar.length) return null;
  return (
    <span className={`sk-gambar empat ${kelas}`} aria-hidden="true">
      {daftar.map((src, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a picture may stand there twice.
        <Foto key={i} src={src} />
      ))}
    </span>
  );
}

/** Before a card's name: its picture, else its icon. */
export function Lambang({ gambar, ikon }: { gambar?: string; ikon?: string }) {
  if (gambar) return <Foto src={gambar} kelas="sk-lambang" />;
  if (!ikon) return null;
  return (
    <span className="sk-lambang ikon" aria-hidden="true">
      <Ikon name={ikon} size={20} />
    </span>
  );
}

/**
 * Hidden from screen readers, so a text beside it has to say the same.
 */
export const IkonBesar = ({ nama }: { nama: string }) => (
  <span className="sk-ikon-besar" aria-hidden="true">
    <Ikon name={nama} size={48} />
  </span>
);

export interface ItemStrip {
  gambar?: string;
  nama: string;
  /**
   * Tooltip of the item; without it the name serves.
   */
  ket?: string;
  /**
   * 0 and an empty text show no badge.
   */
  lencana?: string | number;
  sub?: string;
  sub2?: string;
}

export const StripGambar = ({ item, label }: { item: readonly ItemStrip[]; label: string }) => (
  <ul className="sk-strip" aria-label={label}>
    {item.map(({ gambar, nama, ket, lencana, sub, sub2 }, i) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: names repeat, and the order is fixed.
      <li key={i} title={ket || nama}>
        <span className="sk-strip-gambar">
          {gambar ? <Foto src={gambar} kelas="sk-strip-foto" /> : <Ikon name="gift" size={22} />}
          {lencana ? <i>{lencana}</i> : null}
        </span>
        <b>{nama}</b>
        {sub && <small>{sub}</small>}
        {sub2 && <small>{sub2}</small>}
      </li>
    ))}
  </ul>
);

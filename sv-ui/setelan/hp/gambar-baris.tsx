/*
 * Draws the pictures of a gift row and the note for locked tabs. Each picture has a fallback: a
 * trigger without a known gift gets a generic icon in a box of the same size, and an action
 * picture gives way to the logo, then to an empty span.
 */
import './gambar-baris.css';
import { useState } from 'react';
import { Ikon } from '../../icons';
import type { BarisEvent } from '../../inti/model-game/definisi';
import { CatatanKecil } from '../../kit/hp/catatan-kecil';
import { IkonGift } from '../../kit/ikon-gift';
import { TEKS_HP } from '../../teks/teks-hp';
import { giftPemicuHp } from './model-baris';

/** Stands under the tabs that the phone draws itself. */
export const CatatanDikunciLive = () => <CatatanKecil ikon="terkunci">{TEKS_HP.aturDikunciLive}</CatatanKecil>;

export interface PropsIkonGiftHp {
  /** A row's trigger. */
  p: NonNullable<BarisEvent['pemicu']>;
  /** Side in pixels. */
  size?: number;
}

export function IkonGiftHp({ p, size = 48 }: PropsIkonGiftHp) {
  const gift = giftPemicuHp(p);
  if (gift) return <IkonGift gift={gift} size={size} />;
  return (
    <span className="hp-gt-gift-kosong" aria-hidden="true" style={{ width: size, height: size }}>
      <Ikon name="gift" size={Math.round(size / 2)} />
    </span>
  );
}

export interface PropsGambarAksiHp {
  src: string;
  /** The game's logo, in place of a picture that is not there. */
  logo?: string;
}

export function GambarAksiHp({ src, logo }: PropsGambarAksiHp) {
  // Keeps the failed address instead of a flag, so a new `src` gets its own try. If the logo fails
  // as well, the same value is set again and nothing changes, which avoids a loop.
  const [gagal, aturGagal] = useState('');
  const gambar = src && src !== gagal ? src : logo;
  if (!gambar) return <span className="hp-gt-aksi-gambar kosong" aria-hidden="true" />;
  return (
    <img
      className="hp-gt-aksi-gambar"
      src={gambar}
      width={36}
      height={36}
      alt=""
      loading="lazy"
      onError={() => aturGagal(src)}
    />
  );
}

/*
 * Shows an account's picture when its address matches the https pattern and the image loads, and
 * the letter avatar otherwise; a helper beside it picks the name to display.
 */
import { useState } from 'react';
import type { AkunSaya } from '../../inti/toko/keadaan';
import { AvatarBesarHp } from '../../kit/hp';
import { POLA_FOTO_HTTPS } from '../sedang-live/sedang-live';

export interface PropsFotoAvatar {
  foto?: string;
  /** Side in pixels. */
  ukuran?: number;
}

/** The account's picture, or its letter. */
export function FotoAvatar({ foto = '', ukuran = 56 }: PropsFotoAvatar) {
  const [gagal, aturGagal] = useState(false);
  // The pattern is tested before any image element exists, so an address that fails it is not
  // requested at all.
  if (gagal || !POLA_FOTO_HTTPS.test(foto)) return <AvatarBesarHp ukuran={ukuran} />;
  return (
    <img
      className="hp-foto-avatar"
      src={foto}
      width={ukuran}
      height={ukuran}
      alt=""
      decoding="async"
      referrerPolicy="no-referrer"
      onError={() => aturGagal(true)}
    />
  );
}

/** The name under which viewers know the account. */
export const namaTampilTiktok = (akun: AkunSaya | null | undefined, cadangan: string): string =>
  akun?.tiktok?.nama?.trim() || akun?.tiktok?.handle?.replace(/^@/, '') || cadangan;

/*
 * Shows a channel's photo and falls back to a letter when there is none or it fails to load.
 */
import { useState } from 'react';
import type { ChannelTiktok } from '../inti/toko/keadaan';

/** The letter of a channel's avatar. */
export const hurufAvatar = ({ nama, handle }: Partial<Pick<ChannelTiktok, 'nama' | 'handle'>>): string => {
  // Destructuring takes a whole code point, so an emoji is not split; a text of blanks only gives
  // "?".
  const [huruf = '?'] = (nama || handle || '?').trim();
  return huruf.toUpperCase();
};

/** A channel's photo in a circle, or its letter. */
export function AvatarChannel({ c, size = 44 }: { c: ChannelTiktok; size?: number }) {
  // Holds the address that failed rather than a flag, so a changed photo is tried again.
  const [gagal, aturGagal] = useState('');
  if (c.foto && c.foto !== gagal) {
    return (
      <img
        className="avatar-channel"
        src={c.foto}
        width={size}
        height={size}
        alt=""
        loading="lazy"
        referrerPolicy="no-referrer"
        onError={() => aturGagal(c.foto ?? '')}
      />
    );
  }
  return (
    <span
      className="avatar-channel huruf"
      aria-hidden="true"
      style={{ width: size, height: size, fontSize: Math.round(size / 2.6) }}
    >
      {hurufAvatar(c)}
    </span>
  );
}

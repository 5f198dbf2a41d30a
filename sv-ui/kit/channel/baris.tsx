/*
 * Draws a channel as a row with avatar, name and handle, and offers such rows as a radio group for
 * choosing one channel. The group keeps no choice of its own: `value` comes in and `onChange`
 * reports the id that was clicked.
 */
import type { ReactNode } from 'react';
import { Ikon } from '../../icons';
import type { ChannelTiktok } from '../../inti/toko/keadaan';
import { AvatarChannel } from '../avatar-channel';
import { geserRadio } from '../radio';

export interface PropsBarisChannel {
  c: ChannelTiktok;
  /** At the right end. */
  aksi?: ReactNode;
  besar?: boolean;
  id?: string;
}

/**
 * A channel without a name shows its handle in both lines.
 */
export const BarisChannel = ({ c, aksi, besar = false, id }: PropsBarisChannel) => (
  <div className="baris-channel" id={id}>
    <AvatarChannel c={c} size={besar ? 56 : 44} />
    <div className="baris-channel-teks">
      <b dir="auto">{c.nama || `@${c.handle}`}</b>
      <span>@{c.handle}</span>
      {c.belumTerbaca && <small>Data akun diambil saat live dimulai. Cek ejaan username.</small>}
    </div>
    {aksi}
  </div>
);

export interface PropsPilihChannel {
  channels: readonly ChannelTiktok[];
  /** Id of the chosen channel. */
  value: string;
  onChange: (id: string) => void;
  disabled?: boolean;
}

/** The choice of the channel for one live. */
export function PilihChannel({ channels, value, onChange, disabled = false }: PropsPilihChannel) {
  // Only one row can be reached with Tab: the chosen one, or the first when `value` matches no
  // channel. Without that exception an unknown id would leave every row at -1 and the group out of
  // keyboard reach.
  const ada = channels.some(({ id }) => id === value);
  return (
    <div className="tumpuk" role="radiogroup" aria-label="Channel TikTok yang dipakai live ini" onKeyDown={geserRadio}>
      {channels.map((c, i) => {
        const terpilih = c.id === value;
        return (
          // biome-ignore lint/a11y/useSemanticElements: a native radio cannot hold the channel's card.
          <button
            key={c.id}
            type="button"
            role="radio"
            className="pilih-channel"
            aria-checked={terpilih}
            tabIndex={terpilih || (!ada && i === 0) ? 0 : -1}
            disabled={disabled}
            onClick={() => onChange(c.id)}
          >
            <BarisChannel c={c} aksi={terpilih && <Ikon name="check" size={20} />} />
          </button>
        );
      })}
    </div>
  );
}

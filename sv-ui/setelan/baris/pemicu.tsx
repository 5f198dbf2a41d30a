/*
 * Draws what sets off a row and what it does: an icon, a price line and an action picture. For a
 * gift trigger, the gift and its coins are looked up inside pakaiKeadaan; the free kinds get a
 * fixed icon and a short text instead.
 */
import type { EventTanjakan } from '../../../sv-game/shared/tanjakan/setelan';
import { Ikon } from '../../icons';
import { formatAngka } from '../../inti/dasar/angka';
import { cariGiftPemicu, koinBarisGift } from '../../inti/model-game/baris-event';
import { pakaiKeadaan } from '../../inti/toko';
import { IkonGift } from '../../kit';

type Pemicu = EventTanjakan['pemicu'];

/**
 * IkonPemicu looks up every kind but hadiah here, so a new free kind needs an entry.
 */
export const IKON_PEMICU_GRATIS = { like: 'suka', follow: 'ikuti', share: 'bagikan-live', komentar: 'komentar' };

export const UbinIkon = ({ ikon, size = 44 }: { ikon: string; size?: number }) => (
  <span className="br-ikon" style={{ width: size, height: size }}>
    <Ikon name={ikon} size={size / 2} />
  </span>
);

export function IkonPemicu({ pemicu, size = 44 }: { pemicu: Pemicu; size?: number }) {
  const gift = pakaiKeadaan(() => (pemicu.jenis === 'hadiah' ? cariGiftPemicu(pemicu) : null));
  if (gift) return <IkonGift gift={gift} size={size} />;
  // Reached by a hadiah trigger only when no gift was found for it; it then gets the plain gift
  // icon.
  return <UbinIkon ikon={pemicu.jenis === 'hadiah' ? 'gift' : IKON_PEMICU_GRATIS[pemicu.jenis]} size={size} />;
}

function teksGratis(pemicu: Pemicu): string {
  switch (pemicu.jenis) {
    case 'like':
      // A count that is missing or 0 reads as every 1 like.
      return `Gratis · tiap ${pemicu.tiap || 1} like`;
    case 'follow':
      return 'Gratis · follow baru';
    case 'share':
      return 'Gratis · bagikan live';
    case 'komentar':
      return `Gratis · ketik ${pemicu.kata}`;
    default:
      return 'Gratis';
  }
}

export function HargaPemicu({ pemicu }: { pemicu: Pemicu }) {
  const koin = pakaiKeadaan(() => (pemicu.jenis === 'hadiah' ? koinBarisGift(pemicu) : null));
  // Compared with null, so a gift of 0 coins still shows a price and not the free text.
  if (koin === null) return <span>{teksGratis(pemicu)}</span>;
  return (
    <span className="br-harga">
      <Ikon name="koin" size={14} />
      {formatAngka(koin)}
    </span>
  );
}

/** An action's picture; `n` above 1 shows as a badge. */
export const UbinAksi = ({ src, n = 1, alt = '' }: { src: string; n?: number; alt?: string }) => (
  <span className="br-gambar">
    <img src={src} alt={alt} title={alt || undefined} loading="lazy" decoding="async" draggable={false} />
    {n > 1 && <i>×{formatAngka(n)}</i>}
  </span>
);

import { useReducer } from 'react';
import type { Gift } from '../inti/toko/keadaan';

/** Picture addresses that failed to load: none is asked for again before the page is loaded anew. */
export const gambarGiftGagal = new Set<string>();

/** Dark on bright tiles, white on the others. */
function tinta(warna = ''): string | undefined {
  const [r, g, b] = (/^#(..)(..)(..)$/.exec(warna) ?? []).slice(1).map((dua) => Number.parseInt(dua, 16) ** 2.2);
  if (r === undefined || g === undefined || b === undefined) return undefined;
  return 0.2126 * r + 0.7152 * g + 0.0722 * b > 0.18 * 255 ** 2.2 ? '#000' : '#fff';
}

export interface PropsIkonGift {
  gift?: Partial<Pick<Gift, 'name' | 'img' | 'c'>> | null;
  /** Side in pixels. */
  size?: number;
}

/** The gift's picture, or a tile with its first letter. */
export function IkonGift({ gift, size = 32 }: PropsIkonGift) {
  const [, gambarUlang] = useReducer((n: number) => n + 1, 0);
  if (!gift) return null;
  const { name = '', img, c } = gift;
  if (img && !gambarGiftGagal.has(img)) {
    return (
      <img
        className="ikon-gift"
        src={img}
        width={size}
        height={size}
        alt=""
        aria-hidden="true"
        loading="lazy"
        decoding="async"
        referrerPolicy="no-referrer"
        onError={() => {
          gambarGiftGagal.add(img);
          gambarUlang();
        }}
      />
    );
  }
  const [huruf = ''] = name.trim();
  return (
    <span
      className="ikon-gift huruf"
      aria-hidden="true"
      style={{ width: size, height: size, fontSize: Math.round(size * 0.42), background: c, color: tinta(c) }}
    >
      {huruf}
    </span>
  );
}

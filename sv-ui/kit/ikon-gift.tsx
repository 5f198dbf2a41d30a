import { useReducer } from 'react';
import type { Gift } from '../inti/keadaan';

export type GiftTiktok = Gift;

/** Picture addresses that failed to load: none is asked for again before the page is loaded anew. */
export const gambarGiftGagal = new Set<string>();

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
      style={{ width: size, height: size, fontSize: Math.round(size * 0.42), background: c }}
    >
      {huruf}
    </span>
  );
}

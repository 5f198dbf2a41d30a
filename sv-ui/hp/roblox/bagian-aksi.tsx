/*
 * Draws the small shared pieces of the Roblox games' "Aksi game" pages: a section's head, an
 * action's emoji and a gift's picture. The emoji is looked up in `modulRobloxAktif` while
 * rendering, so the page must set its module before it draws these.
 */
import './bagian-aksi.css';
import type { ReactNode } from 'react';
import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import type { BarisGiftRoblox } from '../../../sv-game/shared/roblox';
import { Ikon } from '../../icons';
import { IkonGift } from '../../kit/ikon-gift';
import { giftPapanRoblox, modulRobloxAktif } from './aturan';

export interface PropsKepalaBagianRoblox {
  /** Id of the heading, to jump to. */
  id: string;
  ikon: string;
  judul: ReactNode;
  teks: ReactNode;
  /**
   * Drawn after the texts, inside the head.
   */
  children?: ReactNode;
}

/** The head of a section of the Roblox games' "Aksi game" pages. */
export const KepalaBagianRoblox = ({ id, ikon, judul, teks, children }: PropsKepalaBagianRoblox) => (
  <div className="ag-kepala">
    <span className="pg2-ikon" aria-hidden="true">
      <Ikon name={ikon} size={20} />
    </span>
    <div className="ag-kepala-teks">
      <h2 id={id}>{judul}</h2>
      <small className="redup">{teks}</small>
    </div>
    {children}
  </div>
);
/**
 * Further names for the same component: a change to it shows under all three.
 */
export { KepalaBagianRoblox as KepalaBagianLari, KepalaBagianRoblox as KepalaBagianRobloxLain };

/** The emoji of an action of the page's game. */
export const EmojiAksi = ({ id }: { id: string }) => (
  <span className="lr-emoji" aria-hidden="true">
    {ambilMilik(modulRobloxAktif.AKSI, id)?.ikon ?? '?'}
  </span>
);

export interface PropsIkonGiftRoblox {
  g: Partial<Pick<BarisGiftRoblox, 'giftId' | 'gift'>>;
  /** Side in pixels. */
  size?: number;
}

export function IkonGiftRoblox({ g, size = 44 }: PropsIkonGiftRoblox) {
  const gift = giftPapanRoblox(g);
  if (gift) return <IkonGift gift={gift} size={size} />;
  // A gift that is not found still fills its place: the box keeps the full `size` and the icon
  // takes half, 22 of the usual 44.
  return (
    <span className="tn-tile-ikon" aria-hidden="true" style={{ width: size, height: size }}>
      <Ikon name="gift" size={Math.round(size / 2)} />
    </span>
  );
}

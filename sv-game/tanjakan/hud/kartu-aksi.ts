import { ambilMilik } from '../../shared/bersih/saring';
import { IKON_SVG } from '../../shared/hud';
import type { ItemPanduan } from '../../shared/tanjakan/panduan';
import type { Tim } from '../../shared/tim';
import { amankanTeksHud, fmtAngka, ikonBesar25, potongNama } from './ikon';
import type { KonteksHud } from './konteks';

/** One push as a card or a ribbon shows it; a later gift of the same kind joins it. */
export interface AksiTampil {
  kind: string;
  n: number;
  /** Display metres. */
  meter: number;
  by: string;
  /** Everybody whose gifts are in it. */
  pengirim: Set<string>;
  sisi: Tim;
  item?: ItemPanduan;
}

/** The guide item's own icon, or the picture of its gift. */
export function lencanaItem(k: KonteksHud, item: ItemPanduan | undefined, ikon: string, gift: string): string {
  if (!item) return '';
  if (item.ikon) return `<span class="${ikon}">${ambilMilik(IKON_SVG, item.ikon) ?? ''}</span>`;
  return k.gambarGift(item.img, gift);
}

export const teksMeterAksi = (k: KonteksHud, { sisi, meter }: AksiTampil): string =>
  `${sisi === 'maju' ? '+' : '−'}${fmtAngka(meter * k.skala)} m`;

/** Badge, sender with the count, and the gift's name. Nobody is named alone for what others gave too. */
export function barisPengirim(k: KonteksHud, { by, pengirim, n, item }: AksiTampil): string {
  const lain = new Set(pengirim).add(by).size - 1;
  const banyak = n > 1 ? ` ×${fmtAngka(n)}` : '';
  const siapa = lain > 0 ? `${potongNama(by, 12)} +${fmtAngka(lain)} lainnya` : `${potongNama(by, 16)}${banyak}`;
  const teks = [by && siapa, item?.gift].filter(Boolean).join(' · ');
  return `${lencanaItem(k, item, 'sp-ikon', 'sp-gift')}<span>${amankanTeksHud(teks)}</span>`;
}

/**
 * Whether a new gift joins a shown push. Another gift, a donation or a follow with the same vehicle stays apart, as the
 * push names what it came from; kinds with a large icon also stay apart by sender.
 */
export const bergabung = (lama: AksiTampil, baru: AksiTampil): boolean =>
  lama.kind === baru.kind &&
  lama.sisi === baru.sisi &&
  lama.item === baru.item &&
  (!ikonBesar25(baru.kind) || lama.by === baru.by);

export function gabungkan(lama: AksiTampil, baru: AksiTampil) {
  lama.n += baru.n;
  lama.meter += baru.meter;
  for (const nama of baru.pengirim) lama.pengirim.add(nama);
}

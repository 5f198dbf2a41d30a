import { ambilMilik } from '../../shared/bersih/saring';
import { IKON_SVG } from '../../shared/hud';
import type { ItemPanduan } from '../../shared/tanjakan/panduan';
import { AKSI_TANJAKAN } from '../../shared/tanjakan/tabel';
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
  sisi: Tim;
  item?: ItemPanduan;
  /** The event by which the guide has found it. */
  ev?: string;
}

/** The guide item's own icon, or the picture of its gift. */
export function lencanaItem(k: KonteksHud, item: ItemPanduan | undefined, ikon: string, gift: string): string {
  if (!item) return '';
  if (item.ikon) return `<span class="${ikon}">${ambilMilik(IKON_SVG, item.ikon) ?? ''}</span>`;
  return k.gambarGift(item.img, gift);
}

export const teksMeterAksi = (k: KonteksHud, { kind, sisi, meter }: AksiTampil): string =>
  AKSI_TANJAKAN[kind]?.win ? '' : `${sisi === 'maju' ? '+' : '−'}${fmtAngka(meter * k.skala)} m`;

/** Badge, one sender with the count of all that is in it, and where there is room the gift's name. */
export function barisPengirim(k: KonteksHud, { by, n, item }: AksiTampil): string {
  const nama = amankanTeksHud(potongNama(by, 16));
  const kali = n > 1 ? `${nama && ' '}×${fmtAngka(n)}` : '';
  const gift = item?.gift ? `${nama || kali ? ' · ' : ''}${amankanTeksHud(item.gift)}` : '';
  const lencana = lencanaItem(k, item, 'sp-ikon', 'sp-gift');
  return `<span class="sp-orang">${lencana}<span dir="auto">${nama}</span>${kali}</span><span>${gift}</span>`;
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
}

/** A card that several senders share, and how many gifts each has given for it. */
export interface KartuBersama {
  by: string;
  per: Map<string, number>;
}

/** Names the latest sender on a shared card, but not for gifts that are mostly another's. */
export function sebutPengirim(kartu: KartuBersama, { by, n }: Pick<AksiTampil, 'by' | 'n'>) {
  if (!by) return;
  const jumlah = (kartu.per.get(by) ?? 0) + n;
  kartu.per.set(by, jumlah);
  if (2 * jumlah >= (kartu.per.get(kartu.by) ?? 0)) kartu.by = by;
}

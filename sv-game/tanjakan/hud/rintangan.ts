import { type Kotak, ZONA_WIDGET } from '../../shared/tanjakan/tabel';
import { WIDGET_HUD } from '../../shared/tanjakan/widget';
import type { KonteksHud } from './konteks';

// What stands on the screen to be read, in pixels of the HUD: other things keep clear of it. Asking may cost a layout.

const STATIS = WIDGET_HUD.filter((id) => ZONA_WIDGET[`w:${id}`]?.[1] === 'statis');

const ukur = ({ offsetLeft: x, offsetTop: y, offsetWidth: w, offsetHeight: h }: HTMLElement): Kotak => ({ x, y, w, h });
const terukur = ({ w, h }: Kotak) => w > 0 && h > 0;

/** The box of something inside a widget. */
function ukurIsi(widget: HTMLElement, isi: HTMLElement): Kotak {
  const kotak = ukur(isi);
  return { ...kotak, x: kotak.x + widget.offsetLeft, y: kotak.y + widget.offsetTop };
}

/** The widgets that always show. */
export const kotakWidgetTetap = (k: KonteksHud): Kotak[] => STATIS.map((id) => ukur(k.bungkus[id])).filter(terukur);

/** What splash cards keep clear of: also the touch buttons and the announcement in the middle. */
export function kotakUntukKartu(k: KonteksHud): Kotak[] {
  const { tengah } = k.bungkus;
  const pengumuman = tengah.querySelectorAll<HTMLElement>('.h-tengah > *, .adu-momen');
  const lain = [ukur(k.el('h-rem')), ukur(k.el('h-gas')), ...[...pengumuman].map((el) => ukurIsi(tengah, el))];
  return [...kotakWidgetTetap(k), ...lain.filter(terukur)];
}

/** What the names over the pushers keep clear of: also the splash cards. */
export function kotakUntukLabel(k: KonteksHud): Kotak[] {
  const { splash } = k.bungkus;
  const kartu = splash.querySelectorAll<HTMLElement>('.sp-kartu:not(.keluar)');
  return [...kotakUntukKartu(k), ...[...kartu].map((el) => ukurIsi(splash, el)).filter(terukur)];
}

import { ADEGAN_25 } from '../../shared/tanjakan/adegan-25d';
import { type Kotak, ZONA_WIDGET } from '../../shared/tanjakan/tabel';
import { WIDGET_HUD, type WidgetHud } from '../../shared/tanjakan/widget';
import type { KonteksHud } from './konteks';

// What stands on the screen to be read, in pixels of the HUD: other things keep clear of it. Asking may cost a layout.

const STATIS = WIDGET_HUD.filter((id) => ZONA_WIDGET[`w:${id}`]?.[1] === 'statis');

const ukur = ({ offsetLeft: x, offsetTop: y, offsetWidth: w, offsetHeight: h }: HTMLElement): Kotak => ({
  x,
  y,
  w,
  h,
});
const SESEKALI = ['papan', 'tarik', 'tim', 'notif'] as const;
const TERSEMBUNYI = ':is(.h-papan, .h-adu):not(.tampil)';

/** In pixels, a box that is given in fractions of an area of this size. */
export const kePiksel = ({ x, y, w, h }: Readonly<Kotak>, W: number, H: number): Kotak => ({
  x: x * W,
  y: y * H,
  w: w * W,
  h: h * H,
});

const terukur = ({ w, h }: Kotak) => w > 0 && h > 0;

/** The box of something inside a widget. */
function ukurIsi(widget: HTMLElement, isi: HTMLElement): Kotak {
  const kotak = ukur(isi);
  return { ...kotak, x: kotak.x + widget.offsetLeft, y: kotak.y + widget.offsetTop };
}

/** A team's entries are as wide as their texts, whatever room their panel has. */
function ukurPanel(el: HTMLElement, kanan: boolean): Kotak {
  const kotak = ukur(el);
  if (el.querySelector('.mendatar')) return kotak;
  const isi = [...el.querySelectorAll<HTMLElement>('.ph-judul, .ph-item')].map((satu) => satu.offsetWidth);
  const w = Math.max(0, ...isi);
  return { ...kotak, x: kanan ? kotak.x + kotak.w - w : kotak.x, w };
}

export function ukurWidget(k: KonteksHud, id: WidgetHud): Kotak {
  const el = k.bungkus[id];
  return id === 'pahlawan' || id === 'penjahat' ? ukurPanel(el, id === 'penjahat') : ukur(el);
}

/** The widgets that always show, but for one. */
export const kotakWidgetTetap = (k: KonteksHud, kecuali?: WidgetHud): Kotak[] =>
  STATIS.filter((id) => id !== kecuali)
    .map((id) => ukurWidget(k, id))
    .filter(terukur);

/** What the canvas says of a war: the 2.5D view's title, or the 2D view's bar. */
const kotakJudulWar = ({ root }: KonteksHud): Kotak[] =>
  ADEGAN_25.judulWar ? [kePiksel(ADEGAN_25.judulWar, root.clientWidth, root.clientHeight)] : [];

/** What another layer of the page shows in front of the HUD. */
function kotakLapisLain({ root }: KonteksHud, pilih: string): Kotak[] {
  const semua = root.ownerDocument.querySelectorAll(pilih);
  if (semua.length === 0) return [];
  const { left, top } = root.getBoundingClientRect();
  return [...semua].map((el) => {
    const { x, y, width: w, height: h } = el.getBoundingClientRect();
    return { x: x - left, y: y - top, w, h };
  });
}

/** The same with the touch buttons, a war's numbers and the finish wall's meter. */
export const kotakTetap = (k: KonteksHud): Kotak[] => [
  ...kotakWidgetTetap(k),
  ...[k.el('h-rem'), k.el('h-gas')].map(ukur).filter(terukur),
  ...kotakJudulWar(k),
  ...kotakLapisLain(k, '.tnb-tembok.tampil .tnb-panel'),
];

/** The viewers' comments in the phone app. */
export const kotakKomentar = (k: KonteksHud): Kotak[] => kotakLapisLain(k, '.sv-komentar-baris:not([hidden])');

/** What shows from time to time: boards, notices, comments and the announcement in the middle. */
export function kotakSesekali(k: KonteksHud): Kotak[] {
  const { tengah } = k.bungkus;
  const papan = SESEKALI.map((id) => k.bungkus[id]).filter((el) => !el.querySelector(TERSEMBUNYI));
  const pengumuman = tengah.querySelectorAll<HTMLElement>('.h-tengah > *, .adu-momen');
  const isi = [...pengumuman].map((el) => ukurIsi(tengah, el));
  return [...papan.map(ukur), ...isi, ...kotakKomentar(k)].filter(terukur);
}

/** The gifts' cards and ribbon. */
export function kotakKartu(k: KonteksHud): Kotak[] {
  const { splash } = k.bungkus;
  const kartu = splash.querySelectorAll<HTMLElement>('.sp-kartu:not(.keluar)');
  const pita = k.el('h-sp5').querySelectorAll<HTMLElement>('.sp-pita:not(.keluar)');
  return [...[...kartu].map((el) => ukurIsi(splash, el)), ...[...pita].map(ukur)];
}

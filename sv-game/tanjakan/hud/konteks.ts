import { ADEGAN_25 } from '../../shared/tanjakan/adegan-25d';
import { adalahKendaraan, ubahKeAksiLama } from '../../shared/tanjakan/kendaraan';
import type { ItemPanduan } from '../../shared/tanjakan/panduan';
import { bersihkanOverlayTanjakan, type OverlayTanjakan } from '../../shared/tanjakan/setelan';
import { AKSI_TANJAKAN } from '../../shared/tanjakan/tabel';
import { WIDGET_HUD, type WidgetHud } from '../../shared/tanjakan/widget';
import type { Tim } from '../../shared/tim';
import type { ArahLayar, Golongan, KotakBidang, ModeHud, OpsiHud, TampilanHud } from '../tipe';
import { adaEmoji } from './ada-emoji';
import {
  amankanTeksHud,
  emojiAksi,
  ikonAksi3d,
  ikonAksi25,
  ikonBesar25,
  ikonMobil25,
  namaAksi25,
  urlGambarAman,
  VARIAN_MOBIL,
} from './ikon';
import { kerangkaHud } from './kerangka';
import { buatUlangKelas, type UlangKelas } from './ulang-kelas';

/** What the parts of one HUD share: its settings, its elements, and how it names and pictures things. */
export interface KonteksHud extends UlangKelas {
  readonly root: HTMLElement;
  readonly opsi: OpsiHud;
  readonly mode: ModeHud;
  tampilan: TampilanHud;
  overlay: OverlayTanjakan;
  items: readonly ItemPanduan[];
  /** World metres of one display metre. */
  skala: number;
  readonly bungkus: Readonly<Record<WidgetHud, HTMLElement>>;
  /** The element of a class that the skeleton holds. */
  el(kelas: string): HTMLElement;
  arah(): ArahLayar;
  /** Switched on, for the overlay and for the game window. */
  nyala(id: WidgetHud): boolean;
  /** May show in this mode. */
  tampil(id: WidgetHud): boolean;
  /** May show, and in the editor is switched on too. */
  terlihat(id: WidgetHud): boolean;
  /** An element's box as fractions of the HUD. */
  kotak(el: HTMLElement): KotakBidang;
  /** The wall, or what stands for it in the 2.5D look. */
  kataTembok(): string;
  namaAksi(kind: string, g: Golongan): string;
  /** Markup of a kind's picture; the big one is for cards and ribbons. */
  gambarAksi(kind: string, kelas: string, besar?: boolean): string;
  alamatAksi(kind: string): string;
  alamatMobil(varian?: string): string;
  /** Markup of a gift's own picture, empty when its address is not safe. */
  gambarGift(alamat: unknown, kelas: string): string;
}

export const timGolongan = (g: Golongan | ''): Tim => (g === 'musuh' ? 'mundur' : 'maju');

/**
 * The guide item of a gift. Without an event it is the first of that kind and side, one with a picture before others.
 * An event that the guide leaves out (a follow, a gift of no row) has none: another row would name a gift nobody sent.
 */
export function cariItem(items: readonly ItemPanduan[], ev: string, kind: string, tim: Tim): ItemPanduan | undefined {
  if (ev) return items.find((item) => item.id === ev);
  const cocok = (item: ItemPanduan) => item.kind === kind && item.tim === tim;
  return items.find((item) => cocok(item) && (item.img || item.ikon)) ?? items.find(cocok);
}

/** A plain car, for vehicle pictures that do not load. */
const MOBIL_GANTI = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 32"><path fill="#e8332a" stroke="#2b0a07" stroke-width="1.6" d="M3 24v-8l7-2 6-8h16l7 8 6 2v8z"/><path fill="#bfe6ff" d="m17 8-4 6h10V8zm8 0v6h11l-5-6z"/><g fill="#333" stroke="#111" stroke-width="1.6"><circle cx="13" cy="25" r="5"/><circle cx="36" cy="25" r="5"/></g></svg>',
)}`;

/** A picture that does not load gives way to an emoji, that of a vehicle which changes while it shows to a plain car. */
function gantiGambarGagal({ target }: Event) {
  if (!(target instanceof HTMLImageElement)) return;
  const { ganti } = target.dataset;
  if (ganti) {
    if (!adaEmoji()) {
      target.remove();
      return;
    }
    const span = document.createElement('span');
    span.className = `${target.className} ganti`;
    span.innerHTML = `<i class="em">${ganti}</i>`;
    target.replaceWith(span);
  } else if (target.classList.contains('kendaraan') && target.src !== MOBIL_GANTI) target.src = MOBIL_GANTI;
}

const gambar = (alamat: string, kelas: string, ganti: string) =>
  alamat ? `<img class="${kelas}" src="${amankanTeksHud(alamat)}" alt="" data-ganti="${ganti}">` : '';

/** The emoji that stands in for a kind's picture; a tiered vehicle borrows that of its base kind. */
const emojiGanti = (kind: string) => emojiAksi(adalahKendaraan(kind) ? ubahKeAksiLama(kind) : kind);

export function buatKonteksHud(root: HTMLElement, opsi: OpsiHud): KonteksHud {
  const mode = opsi.mode ?? 'game';
  const hanya = opsi.hanya?.filter((id) => WIDGET_HUD.some((widget) => widget === id)) ?? [];
  root.classList.add('hud-tanjakan');
  root.classList.toggle('atur', mode === 'atur');
  root.classList.toggle('tanpa-emoji', !adaEmoji());
  if (opsi.satuPojok) root.style.setProperty('--u0', `${opsi.satuan ?? 10.8}px`);
  root.addEventListener('error', gantiGambarGagal, true);

  const satu = (pilih: string) => root.querySelector<HTMLElement>(pilih)!;
  const duaLima = () => k.tampilan === '2.5d';

  const k: KonteksHud = {
    ...buatUlangKelas(duaLima),
    root,
    opsi,
    mode,
    tampilan: opsi.tampilan === '2.5d' ? '2.5d' : '3d',
    overlay: bersihkanOverlayTanjakan(undefined),
    items: [],
    skala: 1,
    bungkus: {} as Record<WidgetHud, HTMLElement>,
    el: (kelas) => satu(`.${kelas}`),
    arah: () => (root.clientHeight > root.clientWidth ? 'tegak' : 'datar'),

    nyala: (id) => k.overlay.on[id] !== false && k.overlay.game?.[id] !== false,
    tampil(id) {
      if (hanya.length > 0 && !hanya.includes(id)) return false;
      if (mode === 'game') return k.nyala(id);
      return mode !== 'hud' || k.overlay.on[id] !== false;
    },
    terlihat: (id) => k.tampil(id) && (mode !== 'atur' || k.nyala(id)),

    kotak(el) {
      const w = Math.max(1, root.clientWidth);
      const h = Math.max(1, root.clientHeight);
      return { x: el.offsetLeft / w, y: el.offsetTop / h, w: el.offsetWidth / w, h: el.offsetHeight / h };
    },

    kataTembok: () => (duaLima() && ADEGAN_25.tampilanElem !== '2d' ? 'Portal' : 'Tembok'),
    namaAksi: (kind, g) =>
      opsi.nama?.(kind, g) ||
      (duaLima() && namaAksi25(kind, g)) ||
      (Object.hasOwn(AKSI_TANJAKAN, kind) ? AKSI_TANJAKAN[kind].nama : ''),
    alamatAksi: (kind) => urlGambarAman(opsi.gambar?.(kind)) || (duaLima() ? ikonAksi25 : ikonAksi3d)(kind),
    gambarAksi(kind, kelas, besar = false) {
      const raksasa = besar && duaLima() ? ikonBesar25(kind) : null;
      const alamat = raksasa?.src ?? k.alamatAksi(kind);
      return gambar(alamat, raksasa?.cermin ? `${kelas} cermin` : kelas, emojiGanti(kind));
    },
    alamatMobil(varian = duaLima() ? 'mbg' : 'jip') {
      const sendiri = urlGambarAman(opsi.gambarMobil?.(varian));
      if (sendiri) return sendiri;
      if (duaLima()) return ikonMobil25(varian);
      return `aksi/mobil-${VARIAN_MOBIL.includes(varian) ? varian : 'mbg'}.webp`;
    },
    gambarGift: (alamat, kelas) => gambar(urlGambarAman(alamat), kelas, '🎁'),
  };

  root.innerHTML = kerangkaHud(k);
  for (const id of WIDGET_HUD) (k.bungkus as Record<WidgetHud, HTMLElement>)[id] = satu(`.w-${id}`);
  return k;
}

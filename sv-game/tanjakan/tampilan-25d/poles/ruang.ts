// Where on the screen there is room.
import type { IdElemen } from '../../../shared/tanjakan/elemen-kanvas';
import { WIDGET_HUD } from '../../../shared/tanjakan/widget';
import type { Kotak } from '../../../shared/tanjakan/zona';
import { buatDaftarKotak, menimpa } from '../../daftar-kotak';
import { cariKotakWidget, letakElemen, RENDER_25 } from '../../kanvas';
import type { Host25 } from '../klasik/host';

const LEWAT: readonly string[] = ['splash', 'tengah', 'efek', 'notif'];
/** A staged duel's cards, clock and result, one after the other. */
const ADU = ['.am-kartu-baris', '.am-jam', '.am-hasil'];
/** What of the page HUD stays where it is. */
export const WIDGET_TETAP: readonly string[] = [...WIDGET_HUD.filter((nama) => !LEWAT.includes(nama)), ...ADU];
const WIDGET_ATAS = ['bensin', 'progres', 'tarik', 'win', 'tembok', 'ronde', 'laju', 'wintarget'];

/** The middle of a wide screen, where the vote and the wall's bar stand: the widgets beside it are not in their way. */
export const LEBAR_TENGAH = 720;

export const diBagianAtas = ({ y }: Kotak): boolean => y < 0.45 * RENDER_25.H;

/** The lowest edge of the widgets at the top; with `lebar`, of those over a strip so wide about the middle. */
export function tepiWidgetAtas(lebar = RENDER_25.W): number {
  const kiri = (RENDER_25.W - lebar) / 2;
  let tepi = 0;
  for (const nama of WIDGET_ATAS) {
    const kotak = cariKotakWidget(nama);
    if (!kotak || !diBagianAtas(kotak) || kotak.x >= kiri + lebar || kotak.x + kotak.w <= kiri) continue;
    tepi = Math.max(tepi, kotak.y + kotak.h);
  }
  return tepi;
}

/** How far the view itself moves an element down that the streamer has not placed, px. */
export function geserBawaan(id: IdElemen): number {
  const { atur, y } = letakElemen(id);
  return atur ? 0 : y * RENDER_25.H;
}

/**
 * The centre line, before its offset, of an element that belongs on the line `dasar` but never above `batas`. A
 * built-in offset already makes room for the widgets: added to their edge, it would put the element on the car.
 */
export function garisElemen(id: IdElemen, dasar: number, batas: number): number {
  return Math.max(dasar, batas - geserBawaan(id));
}

/** How far right a box has to move to clear the page HUD's widgets; 0 when there is no room for that. */
export function geserDariWidget(x: number, y: number, w: number, h: number): number {
  let tepi = x;
  for (const nama of WIDGET_TETAP) {
    const kotak = cariKotakWidget(nama);
    if (kotak && menimpa(kotak, x, y, w, h)) tepi = Math.max(tepi, kotak.x + kotak.w + 10);
  }
  return tepi + w + 8 > RENDER_25.W ? 0 : tepi - x;
}

/** Inside the edges by `tepi`, and clear of the lower left, where the live app shows its comments. */
export function dalamLayar(x: number, y: number, w: number, h: number, tepi: number): boolean {
  const { W, H } = RENDER_25;
  if (x < tepi || y < tepi || x + w > W - tepi || y + h > H - tepi) return false;
  return x > 0.75 * W || y + h < 0.76 * H;
}

export type Ruang = ReturnType<typeof buatRuang>;

export function buatRuang(host: Host25, panelTop: () => Kotak | null) {
  const rintangan = buatDaftarKotak();
  const label = { x: 0, y: 0 };
  const kaki = { x: 0, y: 0 };
  const tambah = (k: Kotak | null) => k && rintangan.tambah(k.x, k.y, k.w, k.h);

  return {
    kumpulkanRintangan() {
      const { proj } = RENDER_25;
      rintangan.kosongkan();
      for (const nama of WIDGET_TETAP) tambah(cariKotakWidget(nama));
      tambah(panelTop());
      const { x, y } = host.jangkar('label', label);
      proj.keLayar(host.u(), 0, 0, kaki);
      const lebar = 180 * proj.zoom + Math.abs(x - kaki.x);
      rintangan.tambah(Math.min(x, kaki.x) - 90 * proj.zoom, y - 30, lebar, kaki.y - y + 50);
    },
    /** For a box that stands on (x, y) and keeps `bawah` free below it. */
    tempatBebas: (x: number, y: number, w: number, h: number, bawah = 18): boolean =>
      dalamLayar(x - w / 2, y - h, w, h + bawah, 4) && !rintangan.menimpa(x - w / 2, y - h, w, h + bawah),
  };
}

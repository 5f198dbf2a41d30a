// Where on the screen there is room.
import { WIDGET_HUD } from '../../../shared/tanjakan/widget';
import type { Kotak } from '../../../shared/tanjakan/zona';
import { cariKotakWidget, RENDER_25 } from '../../kanvas';
import type { Host25 } from '../klasik/host';

const LEWAT: readonly string[] = ['splash', 'tengah', 'efek', 'notif'];
/** The page HUD's widgets that stay where they are. */
export const WIDGET_TETAP: readonly string[] = WIDGET_HUD.filter((nama) => !LEWAT.includes(nama));
const WIDGET_ATAS = ['bensin', 'progres', 'tarik', 'win', 'tembok', 'ronde', 'laju', 'wintarget'];

export const diBagianAtas = ({ y }: Kotak): boolean => y < 0.45 * RENDER_25.H;

/** The lowest edge of the widgets at the top. */
export function tepiWidgetAtas(): number {
  let tepi = 0;
  for (const nama of WIDGET_ATAS) {
    const kotak = cariKotakWidget(nama);
    if (kotak && diBagianAtas(kotak)) tepi = Math.max(tepi, kotak.y + kotak.h);
  }
  return tepi;
}

export const menimpa = (k: Kotak | null, x: number, y: number, w: number, h: number): boolean =>
  k !== null && x < k.x + k.w && x + w > k.x && y < k.y + k.h && y + h > k.y;

/** Inside the edges by `tepi`, and clear of the lower left, where the live app shows its comments. */
export function dalamLayar(x: number, y: number, w: number, h: number, tepi: number): boolean {
  const { W, H } = RENDER_25;
  if (x < tepi || y < tepi || x + w > W - tepi || y + h > H - tepi) return false;
  return x > 0.75 * W || y + h < 0.76 * H;
}

/** Boxes that are entered anew in every frame. */
export function buatDaftarKotak() {
  const kotak: Kotak[] = [];
  let n = 0;
  return {
    kosongkan() {
      n = 0;
    },
    tambah(x: number, y: number, w: number, h: number) {
      kotak[n] ??= { x, y, w, h };
      const satu = kotak[n++];
      satu.x = x;
      satu.y = y;
      satu.w = w;
      satu.h = h;
    },
    menimpa(x: number, y: number, w: number, h: number) {
      for (let i = 0; i < n; i++) if (menimpa(kotak[i], x, y, w, h)) return true;
      return false;
    },
  };
}
export type DaftarKotak = ReturnType<typeof buatDaftarKotak>;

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

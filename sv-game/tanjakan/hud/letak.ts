import { LETAK_KOMENTAR } from '../../shared/letak-komentar';
import { ambilLetakWidget, geserRuangAtas, geserRuangSisi, LEBAR_BAWAAN_WIDGET } from '../../shared/tanjakan/bawaan';
import { type Kotak, luasTumpang } from '../../shared/tanjakan/tabel';
import { WIDGET_HUD, type WidgetHud } from '../../shared/tanjakan/widget';
import type { ArahLayar, LetakWidget } from '../tipe';
import type { KonteksHud } from './konteks';
import { kePiksel, kotakWidgetTetap } from './rintangan';
import { beriRuangPanel } from './ruang-panel';
import { letakSentuh } from './sentuh';
import { tandaiHalaman } from './tanda-halaman';

export const letakKini = (k: KonteksHud, arah: ArahLayar, id: WidgetHud): LetakWidget =>
  k.opsi.letak?.(k.overlay, arah, id) ?? ambilLetakWidget(k.overlay, arah, id, k.tampilan);

/** A list that is too long for its place ends here: on the very edge it looks cut off, and a phone's corner does cut it. */
const DASAR_PANEL = 0.985;

/** Where an upright 3D view calls out a war. Only a list that begins there makes room for the title. */
const TINGGI_JUDUL_WAR = { atas: 0.33, bawah: 0.41 };

function tandaiDekatJudul({ bungkus }: KonteksHud) {
  for (const id of ['pahlawan', 'penjahat'] as const) {
    const y = Number(bungkus[id].style.getPropertyValue('--y'));
    bungkus[id].classList.toggle('dekat-judul', y > TINGGI_JUDUL_WAR.atas && y < TINGGI_JUDUL_WAR.bawah);
  }
}

const adalahPanelTim = (id: WidgetHud) => id === 'pahlawan' || id === 'penjahat';

/** Whether a team panel lists its entries side by side. */
function panelMendatar({ opsi, overlay }: KonteksHud, y: number): boolean {
  const { arah } = overlay.ph;
  if (arah !== 'otomatis') return arah === 'datar';
  if (opsi.satuPojok && !opsi.kartu) return innerWidth > 1.3 * innerHeight;
  return y < 0.15 || y > 0.62;
}

/** Below the road of the upright 3D view, beside the speedometer, as shares of the HUD; its style sheet has the same. */
const TANAH = { x: 0.03, y: 0.81, w: 0.5, h: 0.115 };

/** The phone's comments go into the ground where their usual place has a widget and this one has none. */
function beriRuangKomentar(k: KonteksHud) {
  const { clientWidth: W, clientHeight: H } = k.root;
  const lebar = Math.min(W, (H * 9) / 16);
  const tinggi = (lebar * 16) / 9;
  const biasa = kePiksel(LETAK_KOMENTAR, lebar, tinggi);
  biasa.x += (W - lebar) / 2;
  biasa.y += (H - tinggi) / 2;
  const tanah = kePiksel(TANAH, W, H);
  const widget = kotakWidgetTetap(k);
  const tertutup = (ruang: Kotak) => widget.some((kotak) => luasTumpang(kotak, ruang) > 0);
  const pindah = k.tampilan === '3d' && k.arah() === 'tegak' && tertutup(biasa) && !tertutup(tanah);
  k.root.classList.toggle('komentar-tanah', pindah);
  k.root.classList.toggle('komentar-sebaris', pindah);
}

/** Puts every widget where the overlay settings want it; no widget leaves the HUD's box. */
export function terapkanLetakHud(k: KonteksHud): void {
  const { root, bungkus, overlay } = k;
  const arah = k.arah();
  const letak = WIDGET_HUD.map((id) => letakKini(k, arah, id));
  root.classList.toggle('tiga-d', k.tampilan === '3d');
  tandaiHalaman('3d', k.tampilan === '3d');

  // All styles first, then the sizes that come of them: one layout instead of sixteen.
  for (const [i, id] of WIDGET_HUD.entries()) {
    const el = bungkus[id];
    el.classList.toggle('mati', !k.terlihat(id));
    el.style.setProperty('--s', String(letak[i].s));
    const mendatar = adalahPanelTim(id) && panelMendatar(k, letak[i].y);
    if (adalahPanelTim(id)) el.querySelector('.ph')?.classList.toggle('mendatar', mendatar);
    const lebar = mendatar ? 0 : (letak[i].w ?? LEBAR_BAWAAN_WIDGET[arah][id] ?? 0);
    if (lebar > 0) {
      el.dataset.lebar = '';
      el.style.setProperty('--lebar', String(lebar));
    } else {
      delete el.dataset.lebar;
      el.style.removeProperty('--lebar');
    }
  }

  const W = Math.max(1, root.clientWidth);
  const H = Math.max(1, root.clientHeight);
  const ukuran = WIDGET_HUD.map((id) => [bungkus[id].offsetWidth / W, bungkus[id].offsetHeight / H]);
  const atur = k.mode === 'atur';
  for (const [i, id] of WIDGET_HUD.entries()) {
    let x = 0;
    let y = 0;
    if (!k.opsi.satuPojok) {
      const [w, h] = ukuran[i];
      x = Math.min(letak[i].x, Math.max(0, 1 - w));
      if (!atur && id !== 'splash') x += geserRuangSisi(overlay, x, w);
      const dasar = adalahPanelTim(id) && letak[i].y + h > 1 ? DASAR_PANEL : 1;
      y = Math.min(letak[i].y + (atur ? 0 : geserRuangAtas(overlay, letak[i].y)), Math.max(0, dasar - h));
    }
    bungkus[id].style.setProperty('--x', String(x));
    bungkus[id].style.setProperty('--y', String(y));
  }
  // In the editor everything stays where the streamer drags it.
  if (!atur && !k.opsi.satuPojok) beriRuangPanel(k);
  tandaiDekatJudul(k);
  beriRuangKomentar(k);
  letakSentuh(k);
  k.el('h-hasil').classList.toggle('mati', !k.tampil('tengah'));
  k.el('h-sp5').classList.toggle('mati', !k.tampil('splash'));
}

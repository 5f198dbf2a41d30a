import { ambilKotakAman, hitungRedupTumpang } from '../../shared/tanjakan/tabel';
import { WIDGET_HUD, type WidgetHud } from '../../shared/tanjakan/widget';
import type { KotakBidang } from '../tipe';
import type { KonteksHud } from './konteks';

/** Reading boxes may cost a layout. */
const JEDA = 0.25;
const TETAP_TERANG: readonly WidgetHud[] = ['splash', 'tengah', 'tarik'];

const bagianDari = (kotak: DOMRect, hud: DOMRect) => ({
  x: (kotak.x - hud.x) / hud.width,
  y: (kotak.y - hud.y) / hud.height,
  w: kotak.width / hud.width,
  h: kotak.height / hud.height,
});

/** Dims what covers the middle of the screen while a view shows a large picture there. */
export function buatRedup(k: KonteksHud, kartu: { hidup(): { el: HTMLElement }[]; susun(): void }) {
  let momen = false;
  let tunggu = 0;

  function periksa() {
    const aktif = momen && k.overlay.zona.redup !== false && k.mode !== 'atur';
    const menutup = (kotak: KotakBidang) => hitungRedupTumpang(kotak, ambilKotakAman(k.arah())) < 1;
    for (const id of WIDGET_HUD) {
      if (TETAP_TERANG.includes(id)) continue;
      const el = k.bungkus[id];
      const redup = aktif && k.terlihat(id) && menutup(k.kotak(el));
      el.classList.toggle('redup', redup);
    }
    const hidup = kartu.hidup();
    if (hidup.length === 0) return;
    const hud = k.root.getBoundingClientRect();
    for (const { el } of hidup) {
      el.classList.toggle('redup', aktif && menutup(bagianDari(el.getBoundingClientRect(), hud)));
    }
    if (k.mode !== 'atur') kartu.susun();
  }

  return {
    /** The canvas views call this every frame: only a change asks for a new look at the boxes. */
    setMomen(aktif: boolean) {
      if (aktif !== momen) tunggu = 0;
      momen = aktif;
    },
    update(dt: number) {
      tunggu -= dt;
      if (tunggu > 0) return;
      tunggu = JEDA;
      periksa();
    },
  };
}

import { ambilTemaWidget } from '../../shared/tanjakan/bawaan';
import { ambilGayaHud, GAYA_LAJU_HUD } from '../../shared/tanjakan/tabel';
import { WIDGET_BERTEMA, type WidgetHud } from '../../shared/tanjakan/widget';
import type { KonteksHud } from './konteks';

/** The design of a widget: a skin brings its own speed gauge and leaves the other widgets to its style sheet. */
export function desainWidget(k: KonteksHud, id: WidgetHud): string {
  const kulit = ambilGayaHud();
  if (!kulit) return ambilTemaWidget(k.overlay, id).gaya;
  return id === 'laju' ? GAYA_LAJU_HUD[kulit] : 'bawaan';
}

function pasangKelas(el: HTMLElement, tema: string) {
  if (el.dataset.tema === tema) return;
  if (el.dataset.tema) el.classList.remove(...el.dataset.tema.split(' '));
  el.classList.add(...tema.split(' '));
  el.dataset.tema = tema;
}

/** Dresses every widget in its design and accent colour. */
export function terapkanTema(k: KonteksHud): void {
  for (const id of WIDGET_BERTEMA) {
    const desain = desainWidget(k, id);
    const tema = desain === 'bawaan' ? 'gaya-bawaan' : `gaya-${desain} balap`;
    pasangKelas(k.bungkus[id], tema);
    if (id === 'splash') pasangKelas(k.el('h-sp5'), tema);
    const { aksen } = ambilTemaWidget(k.overlay, id);
    if (aksen) k.bungkus[id].style.setProperty('--aksen', aksen);
    else k.bungkus[id].style.removeProperty('--aksen');
  }
}

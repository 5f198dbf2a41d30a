import { sedangMengetik } from '../input';
import type { PanelPanduan } from './panduan';

// What the canvas games' thin layers of page elements have in common.

/** The pointer is a finger, or the address says so. */
export const penunjukSentuh = (q: URLSearchParams): boolean =>
  q.get('sentuh') === '1' || matchMedia('(pointer: coarse)').matches;

/** Whether touch buttons show. Inside the phone app they always do: there are no keys to fall back on. */
export const tombolSentuhTampil = (q: URLSearchParams, dinyalakan: boolean): boolean =>
  q.get('hp') === '1' || (dinyalakan && penunjukSentuh(q));

/** Returns what shows the element for a while; each call starts that time again. */
export function buatTampilSejenak(elemen: HTMLElement): (ms: number) => void {
  let jam: ReturnType<typeof setTimeout> | undefined;
  return (ms) => {
    elemen.hidden = false;
    clearTimeout(jam);
    jam = setTimeout(() => {
      elemen.hidden = true;
    }, ms);
  };
}

/** K shows and hides the credits, G the gift guide. The address may ask for the credits from the start. */
export function pasangTombolHud(q: URLSearchParams, kredit: HTMLElement, panduan?: Pick<PanelPanduan, 'alih'>) {
  kredit.hidden = q.get('kredit') !== '1';
  addEventListener('keydown', (e) => {
    if (e.repeat || sedangMengetik(e)) return;
    if (e.code === 'KeyK') kredit.hidden = !kredit.hidden;
    if (e.code === 'KeyG') panduan?.alih();
  });
}

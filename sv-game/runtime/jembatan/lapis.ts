import './lapis.css';

const ID_LAPIS = 'sv-hp-lapis';

/** Fits the largest 9:16 box into the window; everything in it is sized in 720ths of its width. */
function tata(lapis: HTMLElement) {
  const w = Math.max(1, Math.min(innerWidth, (innerHeight * 9) / 16));
  const h = (w * 16) / 9;
  const px = (nilai: number) => `${Math.round(nilai)}px`;
  lapis.style.width = px(w);
  lapis.style.height = px(h);
  lapis.style.left = px((innerWidth - w) / 2);
  lapis.style.top = px((innerHeight - h) / 2);
  lapis.style.setProperty('--svu', `${(w / 720).toFixed(4)}px`);
}

/** The overlay layer above every game, made at the first call; null while the document has no body. */
export function pasangLapis(dokumen: Document = document): HTMLElement | null {
  const ada = dokumen.getElementById(ID_LAPIS);
  if (ada || !dokumen.body) return ada;
  const lapis = dokumen.createElement('div');
  lapis.id = ID_LAPIS;
  lapis.setAttribute('aria-hidden', 'true');
  dokumen.body.append(lapis);
  tata(lapis);
  addEventListener('resize', () => tata(lapis));
  // The window has its new size only a moment after the turn.
  addEventListener('orientationchange', () => setTimeout(tata, 200, lapis));
  return lapis;
}

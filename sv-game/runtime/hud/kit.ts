import './kit.css';

export * from './panduan';

/** Width to height of the portrait box that HUDs are designed for. */
const RASIO = 9 / 16;

/**
 * Keeps the HUD's size unit: `--u` is a hundredth of the width of the largest portrait box in the element. The result
 * measures anew, for callers that resize the element themselves.
 */
export function pasangUnitU(elemen: HTMLElement): () => void {
  function ukur() {
    const w = elemen.clientWidth || innerWidth;
    const h = elemen.clientHeight || innerHeight;
    elemen.style.setProperty('--u', `${Math.min(w, h * RASIO) / 100}px`);
  }
  addEventListener('resize', ukur);
  ukur();
  return ukur;
}

/** Writes a text into the page only when it changed. */
export function setTeks(elemen: Element, nilai: unknown) {
  const teks = String(nilai);
  if (elemen.textContent !== teks) elemen.textContent = teks;
}

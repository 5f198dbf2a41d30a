/*
 * Fills a card's sticker slot with a picture from the caller's source or, until that has loaded,
 * with the built-in SVG drawing. Each fill asks the source again, so an address may change while
 * the page runs. Parsed drawings are shared by the whole module; the pictures and the record of
 * what a slot holds belong to one filler.
 */
import { DAFTAR_KIND_ZOMBI, type KindZombi } from '../../../shared/zombi/aksi';
import { gambarStikerZombi, SISI_STIKER } from '../../../shared/zombi/stiker';

export type SumberGambar = (kind: KindZombi) => string;
export type IsiStiker = (slot: HTMLElement, kind: KindZombi) => void;

const GAMBAR_MAKS = 64;
const ALAMAT_SAH = /^(?:https:\/\/|\/|\.\/|blob:|data:image\/)/;

const cacheStikerZombi = new Map<KindZombi, HTMLTemplateElement>();
let nomorKlip = 0;

function stikerZombi(kind: KindZombi): DocumentFragment {
  let cetakan = cacheStikerZombi.get(kind);
  if (!cetakan) {
    cetakan = document.createElement('template');
    cetakan.innerHTML = `<svg viewBox="0 0 ${SISI_STIKER} ${SISI_STIKER}" aria-hidden="true">${gambarStikerZombi(kind)}</svg>`;
    cacheStikerZombi.set(kind, cetakan);
  }
  const salinan = document.importNode(cetakan.content, true);
  // Ids hold for the whole page, and a clip path inside a hidden card clips nothing.
  for (const klip of salinan.querySelectorAll('clipPath')) {
    klip.id = `zb-klip-${nomorKlip++}`;
    // The drawing has to put the clipped element directly after its clip path, or it would keep
    // pointing to the old id.
    klip.nextElementSibling?.setAttribute('clip-path', `url(#${klip.id})`);
  }
  return salinan;
}

/** Starts loading every kind's picture. The result fills a slot: with the picture once it is there, else the drawing. */
export function buatPengisiStiker(sumber?: SumberGambar): IsiStiker {
  const gambar = new Map<string, HTMLImageElement>();
  const isiSlot = new WeakMap<HTMLElement, string>();

  function alamatDari(kind: KindZombi): string {
    try {
      const alamat = sumber?.(kind) ?? '';
      return ALAMAT_SAH.test(alamat) ? alamat : '';
    } catch {
      return '';
    }
  }

  function gambarSiapZombi(kind: KindZombi): string {
    const alamat = alamatDari(kind);
    if (!alamat) return '';
    let ada = gambar.get(alamat);
    if (!ada) {
      // Clearing costs only a new load; until then the drawing stands in.
      if (gambar.size > GAMBAR_MAKS) gambar.clear();
      ada = Object.assign(new Image(), { decoding: 'async', src: alamat });
      gambar.set(alamat, ada);
    }
    // A failed load is complete too, but has no width.
    return ada.complete && ada.naturalWidth > 0 ? alamat : '';
  }

  for (const kind of DAFTAR_KIND_ZOMBI) gambarSiapZombi(kind);

  return function isiStikerZombi(slot, kind) {
    const alamat = gambarSiapZombi(kind);
    // The key turns from kind to address once the picture is there, which lets the next call
    // replace the drawing.
    if (isiSlot.get(slot) === (alamat || kind)) return;
    isiSlot.set(slot, alamat || kind);
    slot.replaceChildren(alamat ? Object.assign(new Image(), { alt: '', src: alamat }) : stikerZombi(kind));
  };
}

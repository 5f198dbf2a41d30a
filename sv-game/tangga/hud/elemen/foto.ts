/*
 * Keeps a pool of page images in step with a list of photo slots. `tata` matches images to slots
 * by index, adds images when the list grows and hides the surplus when it shrinks. Each image
 * remembers what was last written, so an unchanged slot costs no DOM write, and addresses that
 * failed are remembered across the pool.
 */
import { buatElemen } from '../../../runtime/elemen';
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { LEBAR, TINGGI } from '../../tetapan';
import type { SlotFoto } from '../../tipe-visual';

const GAGAL_MAKS = 500;

/** An image, and what was last written into it. */
interface Foto {
  img: HTMLImageElement;
  tertulis: Partial<SlotFoto>;
}

/**
 * Shares of the stage, so the photos scale with the page.
 */
const persen = (bagian: number, utuh: number) => `${((100 * bagian) / utuh).toFixed(2)}%`;

function tulis({ img, tertulis }: Foto, slot: SlotFoto) {
  const { x, y, d, a, url, sisi } = slot;
  if (url !== tertulis.url) {
    img.dataset.siap = '0';
    img.src = url;
  }
  if (x !== tertulis.x || y !== tertulis.y || d !== tertulis.d || a !== tertulis.a) {
    img.style.cssText = `left:${persen(x, LEBAR)};top:${persen(y, TINGGI)};width:${persen(d, LEBAR)};opacity:${jepitSatu(a).toFixed(2)}`;
  }
  if (sisi !== tertulis.sisi) img.className = sisi === 'turun' ? 't' : 'n';
  // Copies the values, so the caller may reuse its slot objects.
  Object.assign(tertulis, slot);
}

/** The senders' photos over their chips. They are page images, which any address may fill without leave. */
export function buatLapisFoto() {
  const el = buatElemen('div', 'tg-foto');
  const semua: Foto[] = [];
  const gagal = new Set<string>();

  function fotoBaru(): Foto {
    const img = Object.assign(new Image(), {
      alt: '',
      draggable: false,
      decoding: 'async',
      referrerPolicy: 'no-referrer',
    });
    const tertulis: Partial<SlotFoto> = {};
    img.dataset.siap = '0';
    img.addEventListener('load', () => {
      img.dataset.siap = '1';
    });
    img.addEventListener('error', () => {
      // Bounds the memory; after clearing, an old failure may be tried again.
      if (gagal.size > GAGAL_MAKS) gagal.clear();
      if (tertulis.url) gagal.add(tertulis.url);
      // Forgetting the address makes the next write set `src` anew.
      tertulis.url = undefined;
      img.hidden = true;
    });
    el.append(img);
    return { img, tertulis };
  }

  function tata(daftar: readonly SlotFoto[] | null) {
    // With one slot and three images it runs to 3, so the last two are hidden; null hides all.
    for (let i = 0; i < Math.max(daftar?.length ?? 0, semua.length); i++) {
      semua[i] ??= fotoBaru();
      const slot = daftar?.[i];
      const tampil = slot?.url.startsWith('https://') && !gagal.has(slot.url);
      if (slot && tampil) tulis(semua[i], slot);
      if (semua[i].img.hidden !== !tampil) semua[i].img.hidden = !tampil;
    }
  }

  return { el, tata };
}

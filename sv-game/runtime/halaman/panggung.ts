import { saatGestur } from '../../shared/suara/gestur';
import { pasangSaatTampak, pasangSaklarSuara, type SaklarSuara, type SasaranSuara } from '../jembatan';
import { kanvasKeBlob, simpanBerkas } from '../kanvas/simpan';
import type { InfoHalaman } from './alamat';

/** The elements that the page's markup has for every game. */
export interface ElemenHalaman {
  panggung: HTMLElement;
  kanvas: HTMLCanvasElement;
  hud: HTMLElement;
  panel: HTMLElement;
}

export function ambilElemen(): ElemenHalaman {
  const cari = <T extends HTMLElement>(id: string) => document.querySelector<T>(`#${id}`)!;
  return { panggung: cari('panggung'), kanvas: cari('kanvas'), hud: cari('hud'), panel: cari('panel') };
}

/** Phones report their new size only a moment after they were turned. */
const JEDA_PUTAR_MS = 200;

/** Calls `ukur` now and whenever the stage may have another size. */
export function ikutiUkuran(panggung: HTMLElement, ukur: () => void): void {
  if (typeof ResizeObserver === 'function') new ResizeObserver(() => ukur()).observe(panggung);
  else addEventListener('resize', () => ukur());
  addEventListener('orientationchange', () => setTimeout(ukur, JEDA_PUTAR_MS));
  ukur();
}

const HURUF_GAME = ['400 40px "Lilita One"', '800 20px "Plus Jakarta Sans"'];

/** Resolves when the fonts are there, have failed or take too long: a broadcast does not wait for them. */
export async function tungguHuruf(batasMs: number, huruf: readonly string[] = HURUF_GAME): Promise<void> {
  await Promise.race([
    Promise.allSettled(huruf.map((satu) => document.fonts?.load(satu))),
    new Promise((jadi) => setTimeout(jadi, batasMs)),
  ]);
}

/** The game's sound switch, opened by every gesture and whenever the phone app shows the page again. */
export function pasangSuaraHalaman({ hp, q }: InfoHalaman, suara: SasaranSuara | null | undefined): SaklarSuara {
  const saklar = pasangSaklarSuara(suara, { mati: hp && q.get('suara') === '0' });
  if (suara) {
    saatGestur(saklar.buka);
    pasangSaatTampak(saklar.buka);
  }
  return saklar;
}

/** Saves the next frame as `<game>/<nama>.webp`. It is taken within that frame, while a 3D canvas still holds it. */
export async function simpanPoster(
  kanvas: HTMLCanvasElement,
  game: string,
  nama = 'poster',
  bingkai: Promise<unknown> = new Promise(requestAnimationFrame),
): Promise<unknown> {
  await bingkai;
  const gambar = await kanvasKeBlob(kanvas);
  if (!gambar) throw new Error('the canvas gave no picture');
  return simpanBerkas(`${game}/${nama}.webp`, gambar);
}

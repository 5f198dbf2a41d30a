import { adalahRekam, jepit, keRekam } from './bersih/saring';

/** The HUD's design space in base pixels. */
export const LEBAR_DASAR = 720;
const TINGGI_DASAR = 1280;

/** Where the streamer moved a HUD element: a shift in base pixels and a scale. */
export interface GeserHud {
  x: number;
  y: number;
  s: number;
}
export type LetakHud = Record<string, GeserHud>;

const angka = (nilai: unknown, bawaan: number) =>
  typeof nilai === 'number' && Number.isFinite(nilai) ? nilai : bawaan;

/** Keeps the offsets that move one of the game's elements. */
export function cleanLetak(letak: unknown, elemen: readonly { id: string }[]): LetakHud {
  const masuk = keRekam(letak);
  const hasil: LetakHud = {};
  for (const { id } of elemen) {
    const isi = Object.hasOwn(masuk, id) ? masuk[id] : null;
    if (!adalahRekam(isi)) continue;
    const x = Math.round(jepit(angka(isi.x, 0), -LEBAR_DASAR, LEBAR_DASAR));
    const y = Math.round(jepit(angka(isi.y, 0), -TINGGI_DASAR, TINGGI_DASAR));
    const s = Math.round(jepit(angka(isi.s, 1), 0.5, 1.8) * 100) / 100;
    if (x !== 0 || y !== 0 || s !== 1) hasil[id] = { x, y, s };
  }
  return hasil;
}

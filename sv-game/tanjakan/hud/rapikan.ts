import { luasTumpang } from '../../shared/tanjakan/tabel';
import type { KotakBidang } from '../tipe';
import type { ZonaLive } from './ikon';

/** Shares of a widget's area: covered from here on; covered too much for a new place; too much of a neighbour. */
const TERTUTUP = 0.12;
const TERTUTUP_BARU = 0.02;
const TETANGGA = 0.05;
const LANGKAH = 100;

const kotakZona = ([, , x, y, w, h]: ZonaLive): KotakBidang => ({
  x: x / 100,
  y: y / 100,
  w: w / 100,
  h: h / 100,
});

const bagianTertutup = (kotak: KotakBidang, lain: KotakBidang) => luasTumpang(kotak, lain) / (kotak.w * kotak.h || 1);

/** The area of the live app that covers a widget, if any does. */
export const zonaPenutup = (kotak: KotakBidang, zona: readonly ZonaLive[]): ZonaLive | undefined =>
  zona.find((satu) => bagianTertutup(kotak, kotakZona(satu)) > TERTUTUP);

/** The free place nearest to where the widget is now, on a grid of hundredths. */
function cariTempat(kini: KotakBidang, zona: readonly KotakBidang[], lain: readonly KotakBidang[]): KotakBidang | null {
  const bebas = (kotak: KotakBidang) =>
    !zona.some((z) => bagianTertutup(kotak, z) > TERTUTUP_BARU) &&
    !lain.some((l) => bagianTertutup(kotak, l) > TETANGGA);
  let terbaik: KotakBidang | null = null;
  let terdekat = Number.POSITIVE_INFINITY;
  for (let iy = 0; iy / LANGKAH <= 1 - kini.h; iy++) {
    for (let ix = 0; ix / LANGKAH <= 1 - kini.w; ix++) {
      const kotak = { x: ix / LANGKAH, y: iy / LANGKAH, w: kini.w, h: kini.h };
      const jarak = (kotak.x - kini.x) ** 2 + (kotak.y - kini.y) ** 2;
      if (jarak >= terdekat || !bebas(kotak)) continue;
      terdekat = jarak;
      terbaik = kotak;
    }
  }
  return terbaik;
}

/** New places for the widgets that the live app covers. A widget without a free place stays. */
export function susunUlang(kotak: ReadonlyMap<string, KotakBidang>, zona: readonly ZonaLive[]) {
  const kini = new Map(kotak);
  const pindah = new Map<string, KotakBidang>();
  const daerah = zona.map(kotakZona);
  for (const [id, satu] of kotak) {
    if (!zonaPenutup(satu, zona)) continue;
    const lain = [...kini].filter(([lainId]) => lainId !== id).map(([, isi]) => isi);
    const tempat = cariTempat(satu, daerah, lain);
    if (!tempat) continue;
    kini.set(id, tempat);
    pindah.set(id, tempat);
  }
  return pindah;
}

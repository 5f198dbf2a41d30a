import { type Kotak, luasTumpang, susunHindari } from '../../shared/tanjakan/tabel';
import type { Tim } from '../../shared/tim';
import type { KonteksHud } from './konteks';
import { kotakSesekali, kotakTetap, ukurWidget } from './rintangan';
import type { Kartu } from './splash';

/** Card heights by tier and the gap between cards, in units of the splash widget, which is 46 high. */
const TINGGI = [11.4, 13.3, 15.3, 17.8];
const JARAK = 2.4;
const TINGGI_WIDGET = 46;
const LEBAR_KARTU = 51;

/** A card's box and how far it may stand from its edge of the screen: beside its team's panel. */
interface Barang extends Kotak {
  sisi: Tim;
  samping: number;
}
interface Tempat {
  y: number;
  geser: number;
}

const kena = (a: Kotak, b: Kotak) => luasTumpang(a, b) > 1;

function susunSederhana(kartu: readonly Kartu[]) {
  let atas = 0;
  for (const { el, tingkat } of kartu) {
    el.style.top = `calc(${atas.toFixed(1)}*var(--u))`;
    el.style.left = el.style.right = '';
    atas += TINGGI[tingkat - 1] + JARAK;
  }
}

/** The free place of each card that is nearest to where the cards begin, or null when one of them finds none. */
function cariTempat(
  barang: readonly Barang[],
  rintangan: readonly Kotak[],
  jarak: number,
  [min, maks]: readonly [number, number],
): Tempat[] | null {
  const terisi = [...rintangan];
  const hasil: Tempat[] = [];
  for (const satu of barang) {
    const tinggi = [0, ...terisi.flatMap(({ y, h }) => [y + h + jarak, y - jarak - satu.h])]
      .filter((y) => y >= min && y + satu.h <= maks)
      .sort((a, b) => Math.abs(a) - Math.abs(b));
    const coba = [0, satu.samping].flatMap((geser) => tinggi.map((y) => ({ y, geser })));
    const kotak = ({ y, geser }: Tempat) => ({ ...satu, y, x: satu.x + (satu.sisi === 'maju' ? geser : -geser) });
    const bebas = coba.find((tempat) => !terisi.some((lain) => kena(kotak(tempat), lain)));
    if (!bebas) return null;
    hasil.push(bebas);
    terisi.push(kotak(bebas));
  }
  return hasil;
}

/** Stacks the live cards of both sides in one sequence, around what stands in their way. */
export function susunKartu(k: KonteksHud, kartu: readonly Kartu[]): void {
  if (kartu.length === 0) return;
  const { offsetLeft: kiri, offsetTop: atas, offsetWidth: lebar, offsetHeight: tinggi } = k.bungkus.splash;
  const diSplash = (kotak: Kotak) => ({ ...kotak, x: kotak.x - kiri, y: kotak.y - atas });
  const tetap = kotakTetap(k).map(diSplash);
  const rintangan = [...tetap, ...kotakSesekali(k).map(diSplash)];
  const sederhana =
    k.mode === 'atur' || k.overlay.zona.tumpuk === false || lebar < 1 || tinggi < 1 || rintangan.length === 0;
  if (sederhana) {
    susunSederhana(kartu);
    return;
  }
  const u = tinggi / TINGGI_WIDGET;
  const jarak = JARAK * u;
  const kawan = ukurWidget(k, 'pahlawan');
  const lawan = ukurWidget(k, 'penjahat');
  const samping = {
    maju: kawan.w > 0 ? kawan.x + kawan.w + jarak : 0,
    mundur: lawan.w > 0 ? lebar - lawan.x + jarak : 0,
  };
  const barang = kartu.map(({ el, sisi, tingkat }) => {
    const w = el.offsetWidth || u * LEBAR_KARTU;
    const x = sisi === 'maju' ? 0 : lebar - w;
    return { sisi, samping: samping[sisi], x, y: 0, w, h: el.offsetHeight || u * TINGGI[tingkat - 1] };
  });
  const dasar = Math.max(0, innerHeight - atas);
  const deret = barang.map(({ x, w, h }) => ({ x0: x, x1: x + w, h }));
  const puncak = susunHindari(deret, { y0: 0, rintangan, jarak, batas: [0, dasar] });
  const kotak = barang.map((satu, i) => ({ ...satu, y: puncak[i] }));
  const penuh = kotak.some(
    (satu, i) => (i > 0 && satu.y < kotak[i - 1].y + kotak[i - 1].h) || rintangan.some((lain) => kena(satu, lain)),
  );
  let tempat: Tempat[] | null = puncak.map((y) => ({ y, geser: 0 }));
  // Too full for one sequence: each card for itself, also above the others, and rather over what shows for a while.
  if (penuh) {
    const layar = [-atas, dasar] as const;
    tempat = cariTempat(barang, rintangan, jarak, layar) ?? cariTempat(barang, tetap, jarak, layar);
  }
  // On a screen that has no room for them, cards stand together where they belong and cover a widget for a moment.
  if (!tempat) {
    susunSederhana(kartu);
    return;
  }
  for (const [i, { el, sisi }] of kartu.entries()) {
    const { y, geser } = tempat[i];
    el.style.top = `${y.toFixed(1)}px`;
    el.style[sisi === 'maju' ? 'left' : 'right'] = geser > 0 ? `${geser.toFixed(1)}px` : '';
  }
}

import { type Kotak, luasTumpang, susunHindari } from '../../shared/tanjakan/tabel';
import type { KonteksHud } from './konteks';
import { kotakUntukKartu } from './rintangan';
import type { Kartu } from './splash';

/** Card heights by tier and the gap between cards, in units of the splash widget, which is 46 high. */
const TINGGI = [11.4, 13.3, 15.3, 17.8];
const JARAK = 2.4;
const TINGGI_WIDGET = 46;
const LEBAR_KARTU = 51;

const kena = (a: Kotak, b: Kotak) => luasTumpang(a, b) > 1;

function susunSederhana(kartu: readonly Kartu[]) {
  let atas = 0;
  for (const { el, tingkat } of kartu) {
    el.style.top = `calc(${atas.toFixed(1)}*var(--u))`;
    atas += TINGGI[tingkat - 1] + JARAK;
  }
}

/** The free place of each card that is nearest to where the cards begin, or null when one of them finds none. */
function cariTempat(
  barang: readonly Kotak[],
  rintangan: readonly Kotak[],
  jarak: number,
  [min, maks]: readonly [number, number],
): number[] | null {
  const terisi = [...rintangan];
  const puncak: number[] = [];
  for (const satu of barang) {
    const bebas = [0, ...terisi.flatMap(({ y, h }) => [y + h + jarak, y - jarak - satu.h])]
      .filter((y) => y >= min && y + satu.h <= maks && !terisi.some((lain) => kena({ ...satu, y }, lain)))
      .sort((a, b) => Math.abs(a) - Math.abs(b));
    if (bebas.length === 0) return null;
    puncak.push(bebas[0]);
    terisi.push({ ...satu, y: bebas[0] });
  }
  return puncak;
}

/** Stacks the live cards of both sides in one sequence, around what stands in their way. */
export function susunKartu(k: KonteksHud, kartu: readonly Kartu[]): void {
  if (kartu.length === 0) return;
  const { offsetLeft: kiri, offsetTop: atas, offsetWidth: lebar, offsetHeight: tinggi } = k.bungkus.splash;
  const rintangan = kotakUntukKartu(k).map((kotak) => ({ ...kotak, x: kotak.x - kiri, y: kotak.y - atas }));
  const sederhana =
    k.mode === 'atur' || k.overlay.zona.tumpuk === false || lebar < 1 || tinggi < 1 || rintangan.length === 0;
  if (sederhana) {
    susunSederhana(kartu);
    return;
  }
  const u = tinggi / TINGGI_WIDGET;
  const jarak = JARAK * u;
  const barang = kartu.map(({ el, sisi, tingkat }) => {
    const w = el.offsetWidth || u * LEBAR_KARTU;
    const x = sisi === 'maju' ? 0 : lebar - w;
    return { x, y: 0, w, h: el.offsetHeight || u * TINGGI[tingkat - 1] };
  });
  const dasar = Math.max(0, innerHeight - atas);
  const deret = barang.map(({ x, w, h }) => ({ x0: x, x1: x + w, h }));
  let puncak: number[] | null = susunHindari(deret, { y0: 0, rintangan, jarak, batas: [0, dasar] });
  const kotak = barang.map((satu, i) => ({ ...satu, y: puncak![i] }));
  const penuh = kotak.some(
    (satu, i) => (i > 0 && satu.y < kotak[i - 1].y + kotak[i - 1].h) || rintangan.some((lain) => kena(satu, lain)),
  );
  // Too full for one sequence: each card for itself, also above the others.
  if (penuh) puncak = cariTempat(barang, rintangan, jarak, [-atas, dasar]);
  // On a screen that has no room for them, cards stand together where they belong and cover a widget for a moment.
  if (!puncak) {
    susunSederhana(kartu);
    return;
  }
  for (const [i, { el }] of kartu.entries()) el.style.top = `${puncak[i].toFixed(1)}px`;
}

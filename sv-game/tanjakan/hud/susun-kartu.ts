import { luasTumpang, susunHindari, ZONA_WIDGET } from '../../shared/tanjakan/tabel';
import { WIDGET_HUD } from '../../shared/tanjakan/widget';
import type { KonteksHud } from './konteks';
import type { Kartu } from './splash';

/** Card heights by tier and the gap between cards, in units of the splash widget, which is 46 high. */
const TINGGI = [11.4, 13.3, 15.3, 17.8];
const JARAK = 2.4;
const TINGGI_WIDGET = 46;
const LEBAR_KARTU = 51;

const STATIS = WIDGET_HUD.filter((id) => ZONA_WIDGET[`w:${id}`]?.[1] === 'statis');

function susunSederhana(kartu: readonly Kartu[]) {
  let atas = 0;
  for (const { el, tingkat } of kartu) {
    el.style.top = `calc(${atas.toFixed(1)}*var(--u))`;
    atas += TINGGI[tingkat - 1] + JARAK;
  }
}

/** Stacks the live cards of both sides in one sequence, around the widgets that stand in their way. */
export function susunKartu(k: KonteksHud, kartu: readonly Kartu[]): void {
  if (kartu.length === 0) return;
  const { splash } = k.bungkus;
  const { offsetLeft: kiri, offsetTop: atas, offsetWidth: lebar, offsetHeight: tinggi } = splash;
  const rintangan = STATIS.map((id) => k.bungkus[id])
    .filter((el) => !el.classList.contains('mati'))
    .map((el) => ({ x: el.offsetLeft - kiri, y: el.offsetTop - atas, w: el.offsetWidth, h: el.offsetHeight }));
  const sederhana =
    k.mode === 'atur' ||
    k.overlay.zona.tumpuk === false ||
    lebar < 1 ||
    tinggi < 1 ||
    !rintangan.some(({ w }) => w > 0);
  if (sederhana) {
    susunSederhana(kartu);
    return;
  }
  const u = tinggi / TINGGI_WIDGET;
  const barang = kartu.map(({ el, sisi, tingkat }) => {
    const w = el.offsetWidth || u * LEBAR_KARTU;
    const x0 = sisi === 'maju' ? 0 : lebar - w;
    return { x0, x1: x0 + w, h: el.offsetHeight || u * TINGGI[tingkat - 1] };
  });
  const batas = [0, Math.max(0, innerHeight - atas)] as const;
  const puncak = susunHindari(barang, { y0: 0, rintangan, jarak: JARAK * u, batas });
  const kotak = barang.map(({ x0, x1, h }, i) => ({ x: x0, y: puncak[i], w: x1 - x0, h }));
  const terhalang = kotak.some(
    (satu, i) => (i > 0 && satu.y < kotak[i - 1].y + kotak[i - 1].h) || rintangan.some((r) => luasTumpang(satu, r) > 1),
  );
  // On a screen that is too full for them, cards stand together where they belong and cover a widget for a moment.
  if (terhalang) {
    susunSederhana(kartu);
    return;
  }
  for (const [i, { el }] of kartu.entries()) el.style.top = `${puncak[i].toFixed(1)}px`;
}

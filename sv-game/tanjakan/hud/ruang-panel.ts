import { jepit } from '../../shared/bersih/saring';
import { type Kotak, luasTumpang } from '../../shared/tanjakan/tabel';
import type { KonteksHud } from './konteks';
import { kotakWidgetTetap, ukurWidget } from './rintangan';

const JARAK = 4;
/** Below this share of its size a panel would no longer be read: it rather covers something. */
const KECIL_MIN = 0.6;

/** The free stretches of the screen's height over the width of a box. */
function celah({ x, w }: Kotak, lain: readonly Kotak[], tinggi: number): [atas: number, bawah: number][] {
  const hasil: [number, number][] = [];
  let atas = 0;
  const sekolom = lain.filter((satu) => satu.x < x + w && satu.x + satu.w > x).sort((a, b) => a.y - b.y);
  for (const satu of sekolom) {
    hasil.push([atas, satu.y - JARAK]);
    atas = Math.max(atas, satu.y + satu.h + JARAK);
  }
  return [...hasil, [atas, tinggi]];
}

/** A panel with the giver's name that stands out below its last row. */
function kotakPanel(k: KonteksHud, id: 'pahlawan' | 'penjahat'): Kotak {
  const { h, ...kotak } = ukurWidget(k, id);
  const baris = k.bungkus[id].querySelector<HTMLElement>('.ph-item:last-child');
  return { ...kotak, h: h + (baris?.offsetHeight ?? 0) / 2 };
}

/**
 * A team's panel grows with the gifts that the streamer offers. One that has grown over another widget or out of the
 * picture moves to where it fits at its side of the screen, and shrinks where it fits nowhere.
 */
export function beriRuangPanel(k: KonteksHud): void {
  const { clientHeight: H, clientWidth: W } = k.root;
  for (const id of ['pahlawan', 'penjahat'] as const) {
    const el = k.bungkus[id];
    const kotak = kotakPanel(k, id);
    const lain = kotakWidgetTetap(k, id);
    if (kotak.h === 0) continue;
    if (kotak.y + kotak.h <= H && !lain.some((satu) => luasTumpang(satu, kotak) > 0)) continue;
    const kecil = ([atas, bawah]: [number, number]) => Math.min(1, (bawah - atas) / kotak.h);
    const tempat = ([atas, bawah]: [number, number]) => jepit(kotak.y, atas, Math.max(atas, bawah - kotak.h));
    const [pilihan] = celah(kotak, lain, H).sort(
      (a, b) => kecil(b) - kecil(a) || Math.abs(tempat(a) - kotak.y) - Math.abs(tempat(b) - kotak.y),
    );
    const ukuran = kecil(pilihan);
    if (ukuran < KECIL_MIN) continue;
    el.style.setProperty('--y', String(tempat(pilihan) / H));
    if (ukuran === 1) continue;
    el.style.setProperty('--s', String(Number(el.style.getPropertyValue('--s')) * ukuran));
    if (id === 'penjahat') el.style.setProperty('--x', String((el.offsetLeft + el.offsetWidth * (1 / ukuran - 1)) / W));
  }
}

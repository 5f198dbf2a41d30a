import { dengarJari } from '../../runtime/hud/tombol-sentuh';
import type { InputGame } from '../../runtime/input';
import { luasTumpang } from '../../shared/tanjakan/tabel';
import type { KonteksHud } from './konteks';
import { kotakWidgetTetap } from './rintangan';

/** Distance of the buttons from the screen's edges, in hundredths of its shorter side. */
const TEPI_SAMPING = 4;
const TEPI_BAWAH = 5;
const TEPI_MIN = 0.5;

/** The gas and brake buttons of phones. */
export function pasangSentuh(k: KonteksHud, input: Pick<InputGame, 'touch'> | null): void {
  const q = new URLSearchParams(location.search);
  const bisa =
    'ontouchstart' in window || navigator.maxTouchPoints > 0 || q.get('sentuh') === '1' || q.get('hp') === '1';
  if (k.mode !== 'game' || !input || !bisa) return;
  k.root.classList.add('pakai-sentuh');
  for (const kendali of ['gas', 'rem'] as const) {
    const setel = (ditekan: boolean) => () => Object.assign(input.touch, { [kendali]: ditekan });
    dengarJari(k.el(`h-${kendali}`), { tekan: setel(true), lepas: setel(false) });
  }
}

/** Puts each button into its corner, or as near to it as it covers no widget. */
export function letakSentuh(k: KonteksHud): void {
  if (!k.root.classList.contains('pakai-sentuh')) return;
  const { clientWidth: W, clientHeight: H } = k.root;
  const u = Math.max(1, Math.min(W, H) / 100);
  const widget = kotakWidgetTetap(k);
  const tombol = ['h-rem', 'h-gas'].map((kelas) => {
    const el = k.el(kelas);
    const { offsetWidth: w, offsetHeight: h } = el;
    const kiri = (samping: number) => (kelas === 'h-gas' ? W - samping - w : samping);
    const bebas = (samping: number, bawah: number) => {
      const kotak = { x: kiri(samping), y: H - bawah - h, w, h };
      return widget.every((lain) => luasTumpang(kotak, lain) === 0);
    };
    const satu = { el, h, kiri, bebas, samping: TEPI_SAMPING * u, bawah: TEPI_BAWAH * u };
    const { samping: sudutX, bawah: sudutY } = satu;
    let dekat = bebas(sudutX, sudutY) ? 0 : Number.POSITIVE_INFINITY;
    for (let bawah = TEPI_MIN * u; dekat > 0 && bawah + h < H / 2; bawah += u) {
      for (let samping = sudutX; samping + w < W / 2; samping += u) {
        // Rather to the side than up, where the road is.
        const jauh = Math.hypot(samping - sudutX, 1.5 * (bawah - sudutY));
        if (jauh >= dekat || !bebas(samping, bawah)) continue;
        dekat = jauh;
        Object.assign(satu, { samping, bawah });
      }
    }
    return satu;
  });
  // Side by side at one height, where both can.
  const bawah = Math.min(...tombol.map((satu) => satu.bawah));
  const sebaris = tombol.every(({ samping, bebas }) => bebas(samping, bawah));
  for (const satu of tombol) {
    satu.el.style.left = `${satu.kiri(satu.samping).toFixed(1)}px`;
    satu.el.style.top = `${(H - (sebaris ? bawah : satu.bawah) - satu.h).toFixed(1)}px`;
  }
}

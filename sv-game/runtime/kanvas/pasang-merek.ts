import { gambarSpanduk } from './gambar-spanduk';

export interface OpsiMerek {
  /** Parent element, the page's stage when not given. */
  induk?: HTMLElement | null;
  /** The element in front of the banner, the HUD when not given; null puts the banner last. */
  sebelum?: Element | null;
  dprMaks?: number;
  /** True hides the banner and stops its clock. */
  tahan?(): boolean;
  /** Flight height and picture scale for a stage of W x H units, whose shorter side is 720. */
  y?(W: number, H: number): number;
  skala?(W: number, H: number): number;
}

export interface Merek {
  kanvas: HTMLCanvasElement;
  lepas(): void;
}

const SISI_PENDEK = 720;

/** Lets the brand banner fly on a canvas of its own between the game's picture and the HUD. */
export function pasangMerek(opsi: OpsiMerek = {}): Merek | null {
  if (typeof document === 'undefined') return null;
  const induk = opsi.induk ?? document.getElementById('panggung');
  if (!induk) return null;
  const sebelum = opsi.sebelum === undefined ? document.getElementById('hud') : opsi.sebelum;
  const kanvas = document.createElement('canvas');
  kanvas.className = 'sv-merek';
  kanvas.setAttribute('aria-hidden', 'true');
  kanvas.style.cssText = 'position:absolute;inset:0;width:100%;height:100%;pointer-events:none';
  induk.insertBefore(kanvas, sebelum?.parentNode === induk ? sebelum : null);
  const ctx = kanvas.getContext('2d')!;

  let skala = 1;
  const letak = { W: SISI_PENDEK, y: 0, skala: 0.5, tahan: false };
  let ukurLagi = true;
  let tergambar = false;
  let bingkai = 0;

  function ukur() {
    const lebar = Math.max(1, kanvas.clientWidth);
    const tinggi = Math.max(1, kanvas.clientHeight);
    const rapat = Math.min(devicePixelRatio || 1, opsi.dprMaks ?? 1.5);
    const satuan = Math.min(lebar, tinggi) / SISI_PENDEK;
    kanvas.width = Math.round(lebar * rapat);
    kanvas.height = Math.round(tinggi * rapat);
    skala = satuan * rapat;
    const W = lebar / satuan;
    const H = tinggi / satuan;
    const tegak = H >= W;
    letak.W = W;
    letak.y = opsi.y?.(W, H) ?? (tegak ? 0.3 : 0.24) * H;
    letak.skala = opsi.skala?.(W, H) ?? (tegak ? 0.42 : 0.36);
    ukurLagi = false;
  }

  function ditahan() {
    try {
      return opsi.tahan?.() === true;
    } catch {
      return false;
    }
  }

  function lukis(t: number) {
    ctx.setTransform(skala, 0, 0, skala, 0, 0);
    return gambarSpanduk(ctx, t / 1000, letak);
  }
  function bersihkan() {
    ctx.setTransform(1, 0, 0, 1, 0, 0);
    ctx.clearRect(0, 0, kanvas.width, kanvas.height);
  }

  function gambar(t: number) {
    bingkai = requestAnimationFrame(gambar);
    if (ukurLagi) ukur();
    if (tergambar) bersihkan();
    letak.tahan = ditahan();
    const kini = lukis(t);
    if (kini === tergambar) return;
    tergambar = kini;
    // A busy Chromium drops frames that only clear the canvas. So the last picture of a flight is hidden, and wiped when
    // the next flight begins.
    kanvas.style.visibility = kini ? '' : 'hidden';
    if (!kini) return;
    bersihkan();
    lukis(t);
  }

  const tandai = () => {
    ukurLagi = true;
  };
  const pengamat = typeof ResizeObserver === 'function' ? new ResizeObserver(tandai) : null;
  if (pengamat) pengamat.observe(kanvas);
  else addEventListener('resize', tandai);
  bingkai = requestAnimationFrame(gambar);

  return {
    kanvas,
    lepas() {
      cancelAnimationFrame(bingkai);
      pengamat?.disconnect();
      removeEventListener('resize', tandai);
      kanvas.remove();
    },
  };
}

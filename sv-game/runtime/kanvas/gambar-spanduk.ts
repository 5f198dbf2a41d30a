import { hurufSpandukSiap, LEBAR_SPANDUK, lukisSpanduk, TINGGI_SPANDUK } from './lukis-spanduk';

/** Seconds of play: first flight, from one flight to the next, and length of a flight. */
const JADWAL_MEREK = { mulai: 25, jeda: 90, dur: 7 } as const;

declare global {
  /** Test hook: holds the flight at this phase, 0 to 1. */
  var __svMerekUji: number | undefined;
}

export interface OpsiSpanduk {
  /** Width of the stage in drawing units. */
  W?: number;
  /** Flight height of the plane's centre. */
  y?: number;
  skala?: number;
  /** Hides the banner and stops the page's play clock. */
  tahan?: boolean;
  /** The game's own clock in seconds, in place of the play clock. */
  jam?: number;
}

const LEBAR_PESAWAT = 520;
const TINGGI_PESAWAT = 225;
const TALI = 34;
const POTONG = 8;

interface Gambar {
  pesawat: HTMLImageElement;
  kain: HTMLImageElement;
  logo: HTMLImageElement;
}
let gambar: Gambar | undefined;
let waktuMain = 0;
let terakhir = 0;
let spanduk: HTMLCanvasElement | undefined;
let kunciSpanduk = -1;

function muatGambar(): Gambar {
  const muat = (nama: string) => Object.assign(new Image(), { src: `merek/${nama}` });
  return { pesawat: muat('pesawat.webp'), kain: muat('spanduk.webp'), logo: muat('logo.svg') };
}
const siap = (satu: HTMLImageElement) => satu.complete && satu.naturalWidth > 0;

function majukanWaktu(tahan: boolean) {
  const kini = performance.now() / 1000;
  if (terakhir > 0 && !tahan) waktuMain += kini - terakhir;
  terakhir = kini;
}

/** Part of the flight at the clock `c`; outside 0 to 1 nothing flies. */
function fase(c: number): number {
  if (typeof globalThis.__svMerekUji === 'number') return globalThis.__svMerekUji;
  const { mulai, jeda, dur } = JADWAL_MEREK;
  return c < mulai ? -1 : ((c - mulai) % jeda) / dur;
}

/** The painted banner, made anew when the logo or the font arrives. */
function ambilSpanduk({ kain, logo }: Gambar): HTMLCanvasElement {
  // Asking for the font takes long, and it does not leave again.
  if (spanduk && kunciSpanduk === 3) return spanduk;
  const kunci = (siap(logo) ? 1 : 0) + (hurufSpandukSiap() ? 2 : 0);
  if (!spanduk || kunci !== kunciSpanduk) {
    kunciSpanduk = kunci;
    spanduk = lukisSpanduk(kain, siap(logo) ? logo : null);
  }
  return spanduk;
}

/** Draws the small plane that tows the banner with the web address, while a flight is due; tells whether it drew. */
export function gambarSpanduk(ctx: CanvasRenderingContext2D, t: number, opsi: OpsiSpanduk = {}): boolean {
  const { W = 720, y = 200, skala: s = 0.5, tahan = false } = opsi;
  gambar ??= muatGambar();
  majukanWaktu(tahan);
  if (tahan) return false;
  const maju = fase(opsi.jam ?? waktuMain);
  if (!(maju >= 0 && maju < 1) || !siap(gambar.pesawat) || !siap(gambar.kain)) return false;

  const panjang = (LEBAR_PESAWAT + LEBAR_SPANDUK) * s + TALI;
  const kiri = W + 30 - maju * (W + 60 + panjang);
  const atas = y + 6 * Math.sin(2.1 * t) - (TINGGI_PESAWAT * s) / 2 + 1.5 * Math.sin(3.3 * t);
  const kaitX = kiri + LEBAR_PESAWAT * s - 3;
  const kaitY = atas + 158 * s;
  const spandukX = kaitX + TALI;
  const spandukY = kaitY - (TINGGI_SPANDUK * s) / 2;

  gambarTali(ctx, kaitX, kaitY, spandukX + 26 * s, spandukY, s);
  const kain = ambilSpanduk(gambar);
  for (let x = 0; x < LEBAR_SPANDUK; x += POTONG) {
    // The cloth is still at its pole and waves fully a little behind it.
    const kibar = 3 * Math.sin(7 * t - 0.02 * x) * Math.min(1, x / 120);
    const lebar = Math.min(POTONG, LEBAR_SPANDUK - x);
    ctx.drawImage(
      kain,
      x,
      0,
      lebar,
      TINGGI_SPANDUK,
      spandukX + x * s,
      spandukY + kibar,
      lebar * s + 0.6,
      TINGGI_SPANDUK * s,
    );
  }
  ctx.drawImage(gambar.pesawat, kiri, atas, LEBAR_PESAWAT * s, TINGGI_PESAWAT * s);
  return true;
}

/** The rope from the plane's hook to a knot, and from there to both ends of the pole. */
function gambarTali(
  ctx: CanvasRenderingContext2D,
  kaitX: number,
  kaitY: number,
  tiangX: number,
  spandukY: number,
  s: number,
) {
  const simpulX = kaitX + 0.45 * TALI;
  const simpulY = kaitY + 1;
  ctx.save();
  ctx.lineCap = 'round';
  ctx.beginPath();
  ctx.moveTo(kaitX, kaitY);
  ctx.lineTo(simpulX, simpulY);
  ctx.lineTo(tiangX, spandukY + 44 * s);
  ctx.moveTo(simpulX, simpulY);
  ctx.lineTo(tiangX, spandukY + 200 * s);
  ctx.strokeStyle = '#42170E';
  ctx.lineWidth = 3;
  ctx.stroke();
  ctx.strokeStyle = '#B07A45';
  ctx.lineWidth = 1.4;
  ctx.stroke();
  ctx.restore();
}

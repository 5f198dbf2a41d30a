// The start and finish gates.
import { ambilReal, type Ctx, gambarNyala, lingkaran, pxPerMeter } from '../../kuas';
import { dirikan, elips, garisi, petak, petakBulat, tulis } from '../coret';
import { diLuar, type KonteksMarka, LAMPU_START, SKALA_TINGGI_GERBANG } from './tipe';

/**
 * Width of the gate pictures in metres; the painted gates set their own posts.
 */
const LEBAR_GERBANG = 11;
/**
 * Banner box for a picture that names none: the whole picture, in shares.
 */
const SELURUH = [0, 0, 1, 1] as const;
const BAYANGAN = 'rgba(0,0,0,0.25)';

interface GayaSpanduk {
  isi: string;
  tepi: string;
  kotak?: boolean;
}

const SPANDUK_START: GayaSpanduk = { isi: '#16793A', tepi: '#FFFFFF', kotak: true };
const SPANDUK_FINIS: GayaSpanduk = { isi: '#191919', tepi: '#FFD23F', kotak: true };
const SPANDUK_BATAS: GayaSpanduk = { isi: '#7A1F18', tepi: '#FFD23F' };

/** Of what was drawn last: the banner's box, and the whole gate's. */
const spanduk = { x: 0, y: 0, w: 0, h: 0 };
/**
 * Filled by the picture path only, while `spanduk` is filled by both paths. Read them right after
 * a successful draw, since the next gate overwrites them.
 */
const gerbang = { x: 0, y: 0, w: 0, h: 0 };

/** Red lamps light with the countdown's ticks; then all are green for a while. Null for a dark one. */
export function warnaLampuStart({ fase, faseT }: Pick<KonteksMarka['S'], 'fase' | 'faseT'>, i: number): string | null {
  // With `faseT` 1.2, lamps 0 and 1 are red and lamp 2 is dark. In `main` the index no longer
  // matters: the lamps stay green until `faseT` reaches 4.
  if (fase === 'siap') return faseT >= i ? '#FF3B2F' : null;
  return fase === 'main' && faseT < 4 ? '#46FF6B' : null;
}

export function gambarTiang({ g, P }: KonteksMarka, x: number, atas: number, lebar = 9, warna = '#DADDE2') {
  // The post ends 4 px below the road at its own `x`, so on a slope two posts of one banner can
  // differ in length.
  const tinggi = P.syH(x, 0) + 4 - atas;
  petak(g, P.sx(x) - lebar / 2, atas, lebar, tinggi, warna);
  petak(g, P.sx(x) + lebar / 6, atas, lebar / 3, tinggi, BAYANGAN);
}

export function gambarPapanCatur(g: Ctx, x: number, y: number, w: number, h: number, kolom: number, baris: number) {
  petak(g, x, y, w, h, '#F7F7F7');
  for (let j = 0; j < baris; j++) {
    // The light ground is already down, so only the dark cells are drawn; starting at `j % 2`
    // shifts every other row by one.
    for (let i = j % 2; i < kolom; i += 2)
      petak(g, x + (i * w) / kolom, y + (j * h) / baris, w / kolom, h / baris, '#141414');
  }
}

/** False when it is off screen. Heights are metres above the road under its middle. */
function gambarSpandukTiang(
  k: KonteksMarka,
  x0: number,
  x1: number,
  bawah: number,
  atas: number,
  gaya: GayaSpanduk,
): boolean {
  const { g, P } = k;
  const tengah = (x0 + x1) / 2;
  const w = P.sx(x1) - P.sx(x0);
  if (diLuar(k, P.sx(tengah), w / 2 + 60)) return false;
  const x = P.sx(x0);
  // Both edges are measured at the middle, which keeps the banner level on a slope. The posts rise
  // half a metre above it and are drawn first, so it covers them.
  const y = P.syH(tengah, atas);
  const h = P.syH(tengah, bawah) - y;
  gambarTiang(k, x0, P.syH(tengah, atas + 0.5));
  gambarTiang(k, x1, P.syH(tengah, atas + 0.5));
  petakBulat(g, x + 3, y + 5, w, h, 8, BAYANGAN);
  petakBulat(g, x, y, w, h, 8, gaya.isi);
  garisi(g, gaya.tepi, 3);
  if (gaya.kotak) {
    const tebal = Math.min(16, 0.16 * h);
    // About one square per 14 px: a banner 148 px wide gets 10 columns. The minimum of 2 keeps a
    // pattern on a tiny banner.
    const kolom = Math.max(2, Math.round((w - 8) / 14));
    gambarPapanCatur(g, x + 4, y + 2, w - 8, tebal, kolom, 1);
    gambarPapanCatur(g, x + 4, y + h - 2 - tebal, w - 8, tebal, kolom, 1);
  }
  spanduk.x = x;
  spanduk.y = y;
  spanduk.w = w;
  spanduk.h = h;
  return true;
}

/** Null without the picture. */
function gambarGerbangSprite(k: KonteksMarka, nama: string, x: number, lebar: number): 'tampak' | 'luar' | null {
  const sprite = ambilReal(nama);
  if (!sprite) return null;
  const { g, P } = k;
  const w = lebar * pxPerMeter(P);
  const h = (w / sprite.entri.asp) * SKALA_TINGGI_GERBANG;
  // `luar` is kept apart from null: the picture exists but is out of view, so callers must not
  // fall back to the painted gate.
  if (diLuar(k, P.sx(x), w / 2 + 40)) return 'luar';
  const dasar = P.syH(x, 0) + 6;
  elips(g, P.sx(x), dasar - 2, 0.5 * w, 6, BAYANGAN);
  dirikan(g, sprite.gambar, P.sx(x), dasar, w, h);
  const kotak = sprite.entri.banner ?? SELURUH;
  gerbang.x = P.sx(x) - w / 2;
  gerbang.y = dasar - h;
  gerbang.w = w;
  gerbang.h = h;
  spanduk.x = gerbang.x + kotak[0] * w;
  spanduk.y = gerbang.y + kotak[1] * h;
  spanduk.w = kotak[2] * w;
  spanduk.h = kotak[3] * h;
  return 'tampak';
}

/** `kiri` is the share of the banner's width that is left free. */
function tulisSpanduk(g: Ctx, teks: string, ukuran: number, warna: string, garis: string, kiri = 0) {
  const { x, y, w, h } = spanduk;
  // With `kiri` 0.36 and a banner of 200 px, the left 72 px stay free, the text centres at 136 and
  // may take about 115 px.
  tulis(g, teks, x + (w * (1 + kiri)) / 2, y + h / 2, ukuran * h, warna, 0.9 * w * (1 - kiri), garis);
}

function gambarBenderaCatur({ g, P, waktu }: KonteksMarka, x: number, tinggi: number, sisi: 1 | -1) {
  const sel = 0.21 * pxPerMeter(P);
  const atas = P.syH(x, tinggi);
  petak(g, P.sx(x) - 1.5, atas, 3, P.syH(x, 0) - atas, '#DADDE2');
  for (let i = 0; i < 4; i++) {
    // The wave grows from 0.3 of its size at the pole to 1.3 at the free end. The phase shift for
    // the other side keeps two flags from moving alike.
    const kibar = 3 * Math.sin(6 * waktu + 0.9 * i + (sisi === 1 ? 0 : 2)) * (i / 3 + 0.3);
    for (let j = 0; j < 3; j++)
      petak(g, P.sx(x) + sisi * i * sel, atas + j * sel + kibar, sisi * sel, sel, (i + j) % 2 ? '#F7F7F7' : '#141414');
  }
}

/** The start line of the timer mode, which the gate's picture marks by itself. */
export function gambarSpandukBatas(k: KonteksMarka, s: number): void {
  if (!ambilReal('gerbangStart')) gambarSpandukTiang(k, s - 0.3, s + 1.1, 4.6, 5.4, SPANDUK_BATAS);
}

export function gambarGerbangStart(k: KonteksMarka, s: number): void {
  const { g, S } = k;
  // The centre is never placed before 2.4 m: `s` = 0 gives 5.9, while `s` = -5 would give 0.9 and
  // is raised to 2.4.
  const hasil = gambarGerbangSprite(k, 'gerbangStart', Math.max(2.4, s + 5.9), LEBAR_GERBANG);
  if (hasil === 'tampak') {
    tulisSpanduk(g, 'START', 0.72, '#16793A', '#fff');
    g.save();
    // Adds the glow to the lamps in the picture, so a dark lamp needs no drawing. The restore ends
    // this mode before anything else is painted.
    g.globalCompositeOperation = 'lighter';
    for (let i = 0; i < 3; i++) {
      const warna = warnaLampuStart(S, i);
      if (warna)
        gambarNyala(
          g,
          gerbang.x + LAMPU_START.x[i] * gerbang.w,
          gerbang.y + LAMPU_START.y * gerbang.h,
          3.2 * Math.max(6, 0.0125 * gerbang.w),
          warna,
        );
    }
    g.restore();
  } else if (!hasil && gambarSpandukTiang(k, s + 0.4, s + 5.2, 5, 6.6, SPANDUK_START)) {
    const { x, y, w, h } = spanduk;
    // Lamps sit at 9, 20 and 31 % of the width with a radius of 4.5 %, so the last ends at 35.5 %,
    // just before the 36 % kept free for them below. Dark ones are drawn grey here, as there is no
    // picture to show them.
    for (let i = 0; i < 3; i++)
      lingkaran(g, x + w * (0.09 + 0.11 * i), y + h / 2, 0.045 * w, warnaLampuStart(S, i) ?? '#2A2A2A', '#111');
    tulisSpanduk(g, 'START', 0.5, '#fff', '#0B3D1D', 0.36);
  }
}

export function gambarGerbangFinis(k: KonteksMarka, f: number): void {
  // The centre, f - 2.1, is also the midpoint of the painted posts at f - 4.4 and f + 0.2, so both
  // versions stand in the same place.
  const hasil = gambarGerbangSprite(k, 'gerbangFinis', f - 2.1, LEBAR_GERBANG);
  if (hasil === 'tampak') tulisSpanduk(k.g, 'FINISH', 0.72, '#141414', '#fff');
  else if (!hasil && gambarSpandukTiang(k, f - 4.4, f + 0.2, 5.2, 7, SPANDUK_FINIS)) {
    tulisSpanduk(k.g, 'FINISH', 0.55, '#fff', '#000');
    // The flags fly inwards from the two posts. Three cells of 0.21 m hang from 8.1 m to about 7.5
    // m, clear of the banner's top at 7 m on a level road.
    gambarBenderaCatur(k, f - 4.4, 8.1, 1);
    gambarBenderaCatur(k, f + 0.2, 8.1, -1);
  }
}

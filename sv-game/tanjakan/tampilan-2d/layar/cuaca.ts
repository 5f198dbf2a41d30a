// Weather: that of a zone, and the storm and the flood that two pushers bring.
import { RENDER_25 } from '../../kanvas';
import type { AktorPendorong } from '../../tipe';
import type { Pentas2d } from '../keadaan';
import type { Ctx, Titik2d } from '../kuas';

interface PemutarEfek {
  /**
   * A null or 0 here makes both `gambarEfekZona` and `gambarCuaca` leave the effect out; otherwise
   * it is height over width, so a width times it gives the height to draw.
   */
  rasio(nama: string): number | null;
  gambar(ctx: Ctx, nama: string, waktu: number, x: number, y: number, w: number, h: number, alfa: number): unknown;
}

interface EfekZona {
  nama: string;
  alfa: number;
  letak: 'layar' | 'atas' | 'bawah';
}

const efek = (nama: string, alfa: number, letak: EfekZona['letak']): EfekZona => ({ nama, alfa, letak });

/**
 * A zone without an entry gets no effects. Within an entry the order is the painting order, so a
 * later effect lies over an earlier one.
 */
const EFEK_ZONA: Readonly<Record<string, readonly EfekZona[] | undefined>> = {
  kebakaran: [efek('bara', 0.75, 'layar'), efek('asap-hitam', 0.45, 'atas')],
  rob: [efek('hujan-badai', 0.35, 'layar'), efek('ombak', 0.7, 'bawah')],
  pantai: [efek('ombak', 0.7, 'bawah'), efek('percikan', 0.6, 'bawah')],
  tambang: [efek('debu', 0.5, 'bawah'), efek('longsor', 0.45, 'atas')],
};

/** Seconds from one lightning flash to the next. */
const SELANG_KILAT = 3.3;

/** Covers the canvas, also while it shakes. */
export function selimuti(ctx: Ctx, warna: string, alfa: number): void {
  ctx.save();
  // Multiplying keeps a fade that the caller has already set; `save` and `restore` hand it back
  // unchanged.
  ctx.globalAlpha *= alfa;
  ctx.fillStyle = warna;
  ctx.fillRect(-20, -20, RENDER_25.W + 40, RENDER_25.H + 40);
  ctx.restore();
}

export function gambarEfekZona(ctx: Ctx, pemutar: PemutarEfek, zona: string, yJalan: number): void {
  const { W, H, waktu, kualitas } = RENDER_25;
  const daftar = EFEK_ZONA[zona];
  if (!daftar || kualitas === 'rendah') return;
  for (const { nama, alfa, letak } of daftar) {
    const rasio = pemutar.rasio(nama);
    if (!rasio) continue;
    const tinggi = letak === 'layar' ? H : W * rasio;
    // An effect at the bottom has 55% of its height above the road line: with a height of 200 and
    // the road at 600 it starts at 490.
    const atas = letak === 'layar' ? 0 : letak === 'atas' ? 0.12 * H : yJalan - 0.55 * tinggi;
    pemutar.gambar(ctx, nama, waktu, 0, atas, W, tinggi, alfa);
  }
}

/**
 * A pusher still in the phase 'datang' or already finished does not count, so the weather waits
 * for its arrival and clears once it is done.
 */
function sudahTiba(aktor: readonly AktorPendorong[], kind: string) {
  for (const a of aktor) if (a.kind === kind && !a.selesai && a.fase !== 'datang') return true;
  return false;
}

/**
 * Draws first and fades afterwards. A flash of 1 starts at opacity 0.5 and is gone in about 0.3
 * seconds.
 */
export function gambarKilat(ctx: Ctx, V: Pentas2d['V'], dt: number): void {
  if (V.kilat > 0.01) selimuti(ctx, '#FFFFFF', Math.min(0.55, 0.5 * V.kilat));
  V.kilat = Math.max(0, V.kilat - 3.4 * dt);
}

export function gambarCuaca(ctx: Ctx, { V, antre }: Pentas2d, pemutar: PemutarEfek, host: Titik2d, dt: number): void {
  const { W, H, waktu } = RENDER_25;
  // Makes the easing independent of the frame rate: 8% of the gap closes in a frame of 1/60 s,
  // about 15% in one of 1/30 s.
  const bagian = 1 - 0.92 ** (60 * dt);
  V.badai += (Number(sudahTiba(antre.aktor, 'hujanBadai')) - V.badai) * bagian;
  V.rob += (Number(sudahTiba(antre.aktor, 'banjirRob')) - V.rob) * bagian;
  if (V.badai > 0.02) {
    selimuti(ctx, 'rgb(10,14,30)', 0.38 * V.badai);
    pemutar.gambar(ctx, 'hujan-badai', waktu, 0, 0, W, H, 0.85 * V.badai);
    pemutar.gambar(ctx, 'kilat', waktu, 0, 0, W, H, V.badai);
    // `Math.max` keeps a stronger flash that is still fading from being cut down to the storm's
    // weaker one.
    if (waktu % SELANG_KILAT < 0.05) V.kilat = Math.max(V.kilat, 0.35 * V.badai);
  }
  const rasio = V.rob > 0.02 && pemutar.rasio('banjir-rob');
  if (!rasio) return;
  const lebar = 0.9 * W;
  const tinggi = lebar * rasio;
  pemutar.gambar(ctx, 'banjir-rob', waktu, host.x - 0.15 * lebar, H * V.ty - 0.7 * tinggi, lebar, tinggi, 0.9 * V.rob);
}

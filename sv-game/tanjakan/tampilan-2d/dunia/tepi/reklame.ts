/*
 * Paints a roadside billboard whose slogan is worked out from the prop's own value `v`, so it
 * stays the same from frame to frame. When the frame's sprite is at hand, the board is fitted into
 * the panel that the sprite's entry describes; otherwise two posts and a board are built from
 * plain shapes. At night a pale wash goes over either one.
 */
import { ambilReal, tarikGaris } from '../../kuas';
import { dirikan, garisi, petak, petakBulat, pilih, tulis } from '../coret';
import type { PelukisProp } from './tipe';

const TEKS_REKLAME = [
  'SEGAR',
  'DISKON 50%',
  'WARUNG MAKAN',
  'KOPI SUSU',
  'SERVIS MOTOR',
  'ISI PULSA',
  'BAKSO ENAK',
  'SOTO AYAM',
];
const WARNA_REKLAME = ['#D8282A', '#2F6FD0', '#2E9C6A', '#E8761E', '#7A3FB8'];
const GARIS = 'rgba(0,0,0,0.45)';
const SOROT = 'rgba(255,255,255,0.2)';

export const gambarReklame: PelukisProp = (ctx, x, y, m, v, _waktu, malam) => {
  // For v = 0.5, 498.5 % 8 is 2.5, which gives index 2, 'WARUNG MAKAN'.
  const teks = TEKS_REKLAME[Math.floor((997 * v) % TEKS_REKLAME.length)];
  const warna = pilih(WARNA_REKLAME, v);
  const sprite = ambilReal('rangkaReklame');
  const panel = sprite?.entri.panel;
  if (sprite && panel) {
    // Sized backwards from the panel, which must come out 3 m wide: with m = 50 and panel[2] =
    // 0.75 the whole sprite is 200 px wide.
    const w = (3 * m) / panel[2];
    const h = w / sprite.entri.asp;
    dirikan(ctx, sprite.gambar, x, y + 2, w, h);
    const kiri = x + w * (panel[0] - 0.5);
    const atas = y + 2 - h * (1 - panel[1]);
    const tinggi = h * panel[3];
    petak(ctx, kiri + 2, atas + 2, 3 * m - 4, tinggi - 4, warna);
    tulis(ctx, teks, kiri + 1.5 * m, atas + tinggi / 2, 0.34 * tinggi, '#fff', 2.7 * m, GARIS);
    if (malam) petak(ctx, kiri, atas, 3 * m, tinggi, SOROT);
    return;
  }
  for (let sisi = -1; sisi <= 1; sisi += 2)
    tarikGaris(ctx, x + sisi * m, y, x + sisi * m, y - 3.1 * m, '#5A5F66', 0.12 * m);
  petakBulat(ctx, x - 1.5 * m, y - 3.2 * m, 3 * m, 1.5 * m, 0, warna);
  garisi(ctx, '#fff', 1.5);
  tulis(ctx, teks, x, y - 2.45 * m, 0.4 * m, '#fff', 2.7 * m, GARIS);
  petak(ctx, x - 1.4 * m, y - 2.2 * m, 2.8 * m, 0.1 * m, 'rgba(255,255,255,0.35)');
  if (malam) petak(ctx, x - 1.6 * m, y - 3.5 * m, 3.2 * m, 2.1 * m, SOROT);
};

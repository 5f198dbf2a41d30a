// The panel of the GO vote.
import { hafalkan } from '../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { KENDARAAN_TINGKAT } from '../../../shared/tanjakan/kendaraan';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import type { Tim } from '../../../shared/tim';
import { letakElemen } from '../elemen';
import { gambarKotakBulat, gambarKotakPolos } from '../gambar/bentuk';
import { type GayaTulisan, gambarTeksCache } from '../gambar/lukisan';
import { KATA_TIM, NAMA_TIM } from '../gambar/nilai';
import { gambarSpriteTinggi } from '../gambar/sprite';
import { RENDER_25 } from '../render';
import type { KeadaanGo } from './bersihkan';

/**
 * The panel reaches 64 above and 64 below the y that `gambarPapanGo` is given.
 */
export const TINGGI_PAPAN_GO = 128;
const PUTIH = '#FFFFFF';
const JUDUL: GayaTulisan = {};
const HADIAH: GayaTulisan = { huruf: 'teks' };
const SUARA: GayaTulisan = { huruf: 'teks', align: 'left', tebal: 3, langsung: true };

/**
 * A null `detik` leaves the time off, as the countdown needs; "go" with 12 gives KETIK "GO"  ·  12
 * dtk. An empty word is shown as GO.
 */
const teksKetik = hafalkan((kata: string, detik: number | null) => {
  const ketik = `KETIK "${(kata || 'go').toUpperCase()}"`;
  return detik === null ? ketik : `${ketik}  ·  ${detik} dtk`;
}, 100);
const teksSuara = hafalkan((tim: Tim, n: number, target: number) => `${KATA_TIM[tim]} ${n}/${target}`, 100);

function gambarBar(ctx: Ctx, go: KeadaanGo, tim: Tim, kiri: number, lebar: number, y: number) {
  const jalur = lebar - 48;
  // The share of the target sets the length: on a panel 560 wide the track is 512, and 25 votes of
  // 100 fill 128. Votes past the target stop at the full track, a target of 0 is taken as 1 to
  // avoid dividing by zero, and 22 is the least because the bar is 22 high with corners of 11.
  const isi = Math.max(22, jalur * Math.min(1, go[tim] / Math.max(1, go.target)));
  gambarKotakPolos(ctx, kiri + 24, y - 11, jalur, 22, 11, 'rgba(255,255,255,0.15)');
  // Skipped at zero votes, since the minimum length would otherwise show a stub.
  if (go[tim] > 0) gambarKotakPolos(ctx, kiri + 24, y - 11, isi, 22, 11, WARNA_TIM[tim]);
  gambarTeksCache(ctx, teksSuara(tim, go[tim], go.target), kiri + 34, y, 15, PUTIH, SUARA);
}

/** Centred on the line y; draw it as the element `go`. `berikon` adds megaphone, stopwatch and flag. */
export function gambarPapanGo(ctx: Ctx, go: Readonly<KeadaanGo>, y: number, berikon = false): void {
  const x = RENDER_25.W / 2;
  // The layout's own factor `lw` is applied after the cap, so a panel can be made wider than 560.
  const lebar = Math.min(0.9 * RENDER_25.W, 560) * letakElemen('go').lw;
  const kiri = x - lebar / 2;
  // Room for the title: 75 is left free on each side, where the icons stand, and the limit never
  // falls below 40.
  const maks = Math.max(40, lebar - 150);
  const tinggi = TINGGI_PAPAN_GO;
  gambarKotakBulat(ctx, kiri, y - tinggi / 2, lebar, tinggi, 22, 'rgba(26,18,40,0.88)', 3, WARNA_TIM.emas);
  if (berikon) {
    gambarSpriteTinggi(ctx, 'poles.ui.toa', kiri + 40, y - 28, 52);
    gambarSpriteTinggi(ctx, 'poles.ui.stopwatch', kiri + lebar - 36, y - 28, 56);
  }
  if (go.fase === 'hitung') {
    gambarTeksCache(ctx, teksKetik(go.kata, null), x, y - 30, 34, PUTIH, JUDUL, maks);
    // A count that has reached 0 still reads 1 while the phase lasts.
    gambarTeksCache(ctx, String(go.hitung || 1), x, y + 26, 54, WARNA_TIM.emas, JUDUL, maks);
  } else if (go.fase === 'menang') {
    gambarTeksCache(ctx, `${NAMA_TIM[go.tim]} MENANG!`, x, y - 26, 40, WARNA_TIM.emas, JUDUL, maks);
    // With no prize for either team the panel ends at the winner's name.
    if (!go.km.maju && !go.km.mundur) return;
    const hadiah = `Hadiah: ${KENDARAAN_TINGKAT[go.km[go.tim]]?.label ?? ''}`;
    gambarTeksCache(ctx, hadiah, x, y + 22, 20, '#9BF07A', HADIAH, lebar - 40);
  } else if (go.fase === 'jalan') {
    // Rounded up, so the last 0.2 s still reads 1 and 0 appears only when the time is used up.
    gambarTeksCache(ctx, teksKetik(go.kata, Math.ceil(go.sisa)), x, y - 34, 28, PUTIH, JUDUL, maks);
    gambarBar(ctx, go, 'maju', kiri, lebar, y + 2);
    gambarBar(ctx, go, 'mundur', kiri, lebar, y + 34);
    // Stands at the right end of the tracks, midway between the two bars at y + 2 and y + 34.
    if (berikon) gambarSpriteTinggi(ctx, 'poles.ui.bendera-target', kiri + lebar - 22, y + 18, 34);
  } else gambarTeksCache(ctx, go.fase === 'habis' ? 'WAKTU HABIS' : 'DIBATALKAN', x, y - 26, 40, PUTIH, JUDUL, maks);
}

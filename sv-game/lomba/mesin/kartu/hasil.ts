/*
 * Paints the closing card of a race in fixed stage coordinates, scaled as a whole while it pops
 * up. gambarKartuHasilLomba goes from the head through the WIN row and the team columns to the
 * middle block, whose returned y places the trophy row, and ends with the countdown and the golden
 * plate. The wording comes from tulisanHasil and the layout from rupa.tata.kartuHasil. BUNTING and
 * MEDALI are module-wide records that are changed just before they are handed to `hias`, so their
 * fields hold good for that call alone.
 */
import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { gambarAvatarMvpLomba } from '../hud/avatar';
import { gambarApiBeruntun, jumlahPip, teksWin, warnaWin } from '../hud/panel-ronde';
import type { GambarHias, PoseHias } from '../hud/rupa';
import { ingat, MERAH_HUD, selebar, TEKS, TEKS_KANAN, TEKS_KIRI, teksKali } from '../hud/teks';
import type { HasilLomba } from '../inti';
import { type Ctx, gambarElipsLomba, gambarPelatLomba, taruhLomba, tulisTeksLomba, ukurTeksLomba } from '../kanvas';
import type { PentasLomba } from '../pentas';
import { TOLERANSI } from '../tetapan';
import { LEBAR_NAMA, tulisanHasil } from './tulisan-hasil';

const TENGAH = 360;
const X_KOLOM: Readonly<Record<Tim, number>> = { maju: 220, mundur: 500 };
/**
 * A result is told from the side of maju: `menang` means that maju won, `kalah` that mundur did. A
 * draw has no winner, and the head then falls back to gold.
 */
const PEMENANG = { menang: 'maju', kalah: 'mundur', seri: null } as const;
const UBAH_WIN = { menang: '+1', kalah: '−1', seri: '±0' } as const;
const WARNA_UBAH = { menang: '#9BF07A', kalah: MERAH_HUD, seri: null } as const;
const BUNTING: PoseHias = { kunci: 'bunting', x: 86, y: 0, w: 548, skala: 0.62 };
const MEDALI: PoseHias = { kunci: 'medali', x: 0, y: 546, skala: 0.36 };

const teksBerikut = ingat((detik: number) => `Lomba berikut ${detik}…`);

/** A game's share of the result card. */
export interface KaitKartuHasil {
  hias: GambarHias;
  /** A team's column round `x`, for a game that shows something else there than the MVP. */
  kolom?(sisi: Tim, x: number): void;
}

function gambarKepala(pentas: PentasLomba, hasil: HasilLomba, hias: GambarHias) {
  const { ctx } = pentas.konteks;
  const { palet, warnaTim, tata, hud } = pentas.rupa;
  const { x0, x1, y0, y1, yJudul, pxJudul } = tata.kartuHasil;
  const pemenang = PEMENANG[hasil.hasil];
  const tepi = pemenang ? warnaTim[pemenang].utama : palet.emas;
  gambarPelatLomba(ctx, x0, y0, x1 - x0, y1 - y0, 26, 'rgba(26,14,10,.88)', 6, tepi);
  BUNTING.y = y0 - 36;
  // Bunting is for a win of maju that is no championship. The golden plate would lie in the same
  // place: 54 high and centred at y0 - 9, it starts at y0 - 36, the bunting's own y.
  if (pemenang === 'maju' && !hasil.juara) hias(ctx, BUNTING);
  const warnaJudul = pemenang ? warnaTim[pemenang].terang : palet.emasTerang;
  tulisTeksLomba(ctx, hud.teks.hasil[hasil.hasil], TENGAH, yJudul, pxJudul, warnaJudul, selebar(520));
  tulisTeksLomba(ctx, tulisanHasil(hasil, pentas.rupa).selisih, TENGAH, yJudul + 46, 22, palet.krem, TEKS);
}

function gambarBarisWin(pentas: PentasLomba, { hasil, win, streak }: HasilLomba, t: number) {
  const { ctx } = pentas.konteks;
  const y = pentas.rupa.tata.kartuHasil.yJudul + 98;
  // The WIN number beats and settles within 1.5 seconds: its scale is about 1.11 at t = 0.17,
  // about 1.05 at t = 0.87, and exactly 1 from 1.5 on. Math.max drops the sine's negative half, so
  // it never shrinks below its own size.
  taruhLomba(ctx, 290, y, 1 + 0.12 * Math.max(0, Math.sin(9 * t)) * (1 - jepitSatu(t / 1.5)));
  tulisTeksLomba(ctx, teksWin(win), 0, 0, 44, warnaWin(pentas, win));
  ctx.restore();
  tulisTeksLomba(ctx, UBAH_WIN[hasil], 420, y, 36, WARNA_UBAH[hasil] ?? pentas.rupa.palet.krem);
  // Painting the flame also yields the colour of the count beside it; without a colour there is no
  // count. The streak's sign is dropped for the text.
  const warnaApi = gambarApiBeruntun(pentas, streak, 488, y - 2, 15);
  if (warnaApi) tulisTeksLomba(ctx, teksKali(Math.abs(streak)), 526, y, 26, warnaApi);
}

function gambarKolomMvp(pentas: PentasLomba, hasil: HasilLomba, sisi: Tim, hias: GambarHias) {
  const { ctx } = pentas.konteks;
  const { palet } = pentas.rupa;
  const warna = pentas.rupa.warnaTim[sisi];
  const { judul, nama, meter } = tulisanHasil(hasil, pentas.rupa).tim[sisi];
  const x = X_KOLOM[sisi];
  const mvp = hasil.mvp[sisi];
  tulisTeksLomba(ctx, judul, x, 562, 20, warna.terang);
  // A team without an MVP gets a dash under its heading, and neither medal nor portrait.
  if (!mvp) {
    tulisTeksLomba(ctx, '—', x, 612, 26, palet.kremRedup);
    return;
  }
  MEDALI.x = x + (sisi === 'maju' ? -76 : 76);
  MEDALI.warna = warna.utama;
  hias(ctx, MEDALI);
  gambarAvatarMvpLomba(pentas, x - 70, 616, 28, mvp.nama, warna.utama);
  // A wide line moves to the right, clear of the portrait.
  const lebar = Math.min(LEBAR_NAMA.mvp, Math.max(ukurTeksLomba(nama, 20, 'teks'), ukurTeksLomba(meter, 24)));
  // The text is centred on xTeks, and the portrait ends at x - 42. Up to a width of 92 the centre
  // stays at x + 16; at the full 140 it moves to x + 40, which keeps the left edge at x - 30.
  const xTeks = Math.max(x + 16, x - 30 + lebar / 2);
  tulisTeksLomba(ctx, nama, xTeks, 604, 20, palet.putih, selebar(LEBAR_NAMA.mvp, TEKS));
  tulisTeksLomba(ctx, meter, xTeks, 632, 24, warna.terang, selebar(LEBAR_NAMA.mvp));
}

/** The session's best givers. Gives the y of the next row. */
function gambarMalamIni({ konteks: { ctx }, rupa }: PentasLomba, hasil: HasilLomba): number {
  const { tim, catatan } = tulisanHasil(hasil, rupa);
  const y = rupa.tata.kartuHasil.yMalam;
  tulisTeksLomba(ctx, 'MALAM INI', TENGAH, y, 20, rupa.palet.emas);
  for (const sisi of DAFTAR_TIM) {
    const baris = tim[sisi].malam;
    const warna = rupa.warnaTim[sisi].terang;
    // tulisanHasil gives three rows at most, or a single dash, so the last stands at y + 62, above
    // the note at y + 90.
    for (let i = 0; i < baris.length; i++) {
      tulisTeksLomba(ctx, baris[i], X_KOLOM[sisi], y + 22 + 20 * i, 16, warna, selebar(LEBAR_NAMA.malam, TEKS));
    }
  }
  tulisTeksLomba(ctx, catatan, TENGAH, y + 90, 22, rupa.palet.putih, selebar(520));
  return y + 124;
}

/** The decider and the best chain. Gives the y of the next row. */
function gambarPenentu({ konteks: { ctx }, rupa }: PentasLomba, hasil: HasilLomba): number {
  const { palet } = rupa;
  const { penentu, rekor, catatan } = tulisanHasil(hasil, rupa);
  const y = rupa.tata.kartuHasil.yPenentu;
  // Without a decider the plate is left out, but the rows below keep their places.
  if (penentu) gambarPelatLomba(ctx, TENGAH - 150, y - 18, 300, 36, 18, 'rgba(255,201,60,.18)', 3, palet.emas);
  tulisTeksLomba(ctx, penentu, TENGAH, y, 20, palet.emasTerang, selebar(LEBAR_NAMA.penentu, TEKS));
  tulisTeksLomba(ctx, rekor, TENGAH, y + 46, 20, palet.krem, TEKS);
  tulisTeksLomba(ctx, catatan, TENGAH, y + 82, 22, palet.putih);
  return y + 118;
}

function gambarBarisPialaLomba(ctx: Ctx, x: number, y: number, jumlah: number, terisi: number, warna: string) {
  for (let i = 0; i < jumlah; i++) {
    gambarElipsLomba(ctx, x + 20 * i, y, 8, 8, i < terisi ? warna : 'rgba(255,255,255,.14)', 2.5);
  }
}

function gambarSeriPiala(pentas: PentasLomba, hasil: HasilLomba, y: number) {
  const jumlah = jumlahPip(pentas);
  if (jumlah <= 0) return;
  const { ctx } = pentas.konteks;
  const { palet, warnaTim } = pentas.rupa;
  // The pips grow outwards from a fixed gap. With three, the label ends at 260, maju's pips stand
  // at 276, 296 and 316, mundur's at 384, 404 and 424, and the score starts at 454.
  tulisTeksLomba(ctx, 'PIALA', 320 - 20 * jumlah, y, 18, palet.krem, TEKS_KANAN);
  gambarBarisPialaLomba(ctx, 336 - 20 * jumlah, y, jumlah, hasil.seriPiala.maju, warnaTim.maju.utama);
  gambarBarisPialaLomba(ctx, 384, y, jumlah, hasil.seriPiala.mundur, warnaTim.mundur.utama);
  tulisTeksLomba(ctx, tulisanHasil(hasil, pentas.rupa).piala, 394 + 20 * jumlah, y, 18, palet.emas, TEKS_KIRI);
}

/** The golden plate of a championship, centred at `y`; nothing after any other race. */
export function gambarPelatJuara(pentas: PentasLomba, hasil: HasilLomba, y: number, w: number, h: number, r: number) {
  if (!hasil.juara) return;
  const { ctx } = pentas.konteks;
  const { palet } = pentas.rupa;
  gambarPelatLomba(ctx, TENGAH - w / 2, y - h / 2, w, h, r, palet.emas, 5, palet.garis);
  tulisTeksLomba(ctx, tulisanHasil(hasil, pentas.rupa).juara, TENGAH, y, 28, palet.putih, selebar(w - 20));
}

/** The card that closes a race, `t` seconds after it came up. */
export function gambarKartuHasilLomba(
  pentas: PentasLomba,
  hasil: HasilLomba,
  t: number,
  { hias, kolom }: KaitKartuHasil,
) {
  const { ctx } = pentas.konteks;
  const { y0, yBerikut } = pentas.rupa.tata.kartuHasil;
  const { hasilDur, faseT } = pentas.keadaan;
  taruhLomba(ctx, TENGAH, 620, EASING.outBack(jepitSatu(t / 0.3)));
  // Moving the origin back makes the card grow round (360, 620) while the painters below go on
  // using stage coordinates. The closing restore ends this for all of them.
  ctx.translate(-TENGAH, -620);
  gambarKepala(pentas, hasil, hias);
  gambarBarisWin(pentas, hasil, t);
  for (const sisi of DAFTAR_TIM) {
    if (kolom) kolom(sisi, X_KOLOM[sisi]);
    else gambarKolomMvp(pentas, hasil, sisi, hias);
  }
  // The inner call runs first: it paints the session's table or the decider, and its result is the
  // y of the trophies.
  gambarSeriPiala(pentas, hasil, hasil.malam ? gambarMalamIni(pentas, hasil) : gambarPenentu(pentas, hasil));
  // The tolerance keeps a rounding error from adding a second: a remainder a hair above 3 would
  // otherwise show as 4. Past the end it stays at 0.
  const sisa = Math.max(0, Math.ceil(hasilDur - faseT - TOLERANSI));
  tulisTeksLomba(ctx, teksBerikut(sisa), TENGAH, yBerikut, 22, pentas.rupa.palet.kremRedup, TEKS);
  // Comes last because it overlaps the card's top edge, and before the restore so that it grows
  // with the card.
  gambarPelatJuara(pentas, hasil, y0 - 9, 520, 54, 18);
  ctx.restore();
}

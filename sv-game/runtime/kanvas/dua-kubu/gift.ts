/*
 * Draws the gift and join pieces of the two-team race: notices, cards, big splashes, the list of
 * waiting gifts, the hold chip and two short shouts. buatTampilGift closes over the shared drawing
 * kit and returns functions that keep no state between calls. A timed piece gets its age in
 * seconds, returns at once outside its life, and otherwise works out its motion and opacity
 * afresh. It multiplies globalAlpha between save and restore, so a fade set by the caller carries
 * through and is back afterwards.
 */
import { denganElipsis } from '../../../shared/bersih/nama';
import { potongAwal } from '../../../shared/bersih/saring';
import type { Tim } from '../../../shared/tim';
import { timLawan } from '../../../shared/tim';
import { jepitSatu } from '../easing';
import type { DasarTampil } from './dasar';
import { alfaUmur, EMAS, EMAS_TERANG, GRADASI_EMAS, gradasi, gradasiTegak, JINGGA, KREM, kotak } from './goresan';
import type { Ctx, DaftarTunda, KabarGabung, KartuGift, OpsiTulis, SplashGift, Stiker } from './tipe';

// Seconds for which the pieces live; the director keeps its items as long.
export const DUR_KARTU_GIFT = 3.6;
export const DUR_SPLASH_BESAR = 3.2;
export const DUR_KABAR_GABUNG = 2.4;
export const DUR_TEKS_LEPAS = 1.4;
export const DUR_BANNER_ADU = 2.6;

/** The lowest tier whose splash is golden. */
const TINGKAT_EMAS = 9;

const TANDA_TUNDA = '→ LOMBA BERIKUT';
export const TANDA_LALU = 'DI LOMBA TADI';
const BARIS_TUNDA = { w: 510, h: 30, jarak: 33 };
const TEKS_TUNDA: OpsiTulis = { huruf: 'teks', tebal: 3, bayang: false };
const KIRI_TUNDA: OpsiTulis = { ...TEKS_TUNDA, align: 'left', maksW: 300 };
const KANAN_TUNDA: OpsiTulis = { ...TEKS_TUNDA, align: 'right' };

export interface TataSplash {
  model: readonly [x: number, y: number];
  avatar: readonly [x: number, y: number, r: number];
  /** Tops of the text plate and of the coin badge. */
  info: number;
  lencana: number;
}
const TATA_SPLASH: TataSplash = { model: [90, 70], avatar: [-130, -10, 74], info: 110, lencana: -128 };

export interface OpsiSplash {
  dur?: number;
  /**
   * Replaces whole entries, so a new avatar needs x, y and radius together. Leave a key out to
   * keep its default; an explicit undefined would overwrite it.
   */
  tata?: Partial<TataSplash>;
  /** Draws the gift's action, with the origin at its place. */
  model?(ctx: Ctx, gift: SplashGift, t: number): void;
  /**
   * Clock for the rays and the model's motion, by default the splash's age; it has no say in life
   * or fade.
   */
  t?: number;
}

/**
 * Both ends count as alive: at umur === dur a fading piece is still drawn, with opacity 0.
 */
const hidup = (umur: number, dur: number) => umur >= 0 && umur <= dur;
const detik = (n: number) => String(Math.round(n * 10) / 10).replace('.', ',');
/**
 * Counts UTF-16 units, so one emoji may count as two or more. The trim drops a space left at the
 * cut before the ellipsis is added.
 */
const namaTunda = (nama: string) => (nama.length > 16 ? denganElipsis(potongAwal(nama, 15).trimEnd()) : nama);

/**
 * Fits a picture into 56 × 46 without enlarging it, with its right edge at k + 292: one of 112 ×
 * 46 is halved to 56 × 23 and starts at k + 236. A drawing function gets the middle of that box
 * and the height, and must keep to the width itself.
 */
function gambarStiker(ctx: Ctx, stiker: Stiker, k: number, y: number) {
  if (typeof stiker === 'function') {
    stiker(ctx, k + 264, y + 52, 46);
    return;
  }
  const skala = Math.min(1, 46 / stiker.h, 56 / stiker.w);
  const [w, h] = [stiker.w * skala, stiker.h * skala];
  ctx.drawImage(stiker.c, k + 292 - w, y + 52 - h / 2, w, h);
}

/**
 * The kit's functions are called bare, so they must not rely on `this`. Unlike the Tulis type,
 * tulis here takes the options before the colour, which may be left out.
 */
export function buatTampilGift({ P, TIM, PELARI, garis, lebarTeks, fmt, tulis, avatar, mahkota }: DasarTampil) {
  function kabarGabung(ctx: Ctx, x: number, y: number, { tim, nama, komen, foto }: KabarGabung, umur: number) {
    if (!hidup(umur, DUR_KABAR_GABUNG)) return;
    const { b, c } = P[tim];
    const teks = `${nama} gabung ${TIM[tim]}${komen ? ' · komen' : ''}`;
    // The 56 is room beside the text: 40 on the left for the avatar and 16 on the right, hence the
    // shift by 12 below. From a text width of 584 on, the box stays at 640.
    const w = Math.min(640, lebarTeks(teks, 16, 'teks') + 56);
    ctx.save();
    ctx.globalAlpha *= alfaUmur(umur, DUR_KABAR_GABUNG, 0.2);
    kotak(ctx, x - w / 2, y, w, 30, 15, c, 2, b);
    avatar(ctx, x - w / 2 + 16, y + 15, 11, { foto, nama, cincin: b, tebal: 2 });
    tulis(ctx, teks, x + 12, y + 15, 16, { huruf: 'teks', tebal: 3, bayang: false, maksW: w - 56 });
    ctx.restore();
  }

  /** The card of a gift, which slides in from its team's side. */
  function kartuGift(ctx: Ctx, x: number, y: number, tim: Tim, kartu: KartuGift, umur: number) {
    if (!hidup(umur, DUR_KARTU_GIFT)) return;
    const { nama, foto, n = 1, meter, aksi, lain = 0, pop = 0, stiker } = kartu;
    const { a, c } = P[tim];
    // The slide lasts 0.25 s: at 0.125 s a maju card stands at x - 160, a mundur card at x + 160.
    const k = x + (tim === 'maju' ? -1 : 1) * (1 - jepitSatu(umur / 0.25)) * 320;
    ctx.save();
    ctx.globalAlpha *= alfaUmur(umur, DUR_KARTU_GIFT, 0);
    const [kiri, kanan] = tim === 'maju' ? [a, c] : [c, a];
    kotak(ctx, k, y, 300, 78, 18, gradasi(ctx, k, 0, k + 300, 0, kiri, kanan), 3, garis);
    avatar(ctx, k + 38, y + 39, 27 * (1 + 0.12 * jepitSatu(pop)), { foto, nama, cincin: EMAS });
    if (stiker) gambarStiker(ctx, stiker, k, y);
    const teksMeter = `+${fmt(meter)} m`;
    // In steps, so that a growing count does not fit the name anew at every gift.
    const maksW = Math.min(140, 10 * Math.floor((204 - lebarTeks(teksMeter, 20)) / 10));
    // Name and metres share the 212 from k + 76 to k + 288; counting with 204 keeps 8 free between
    // them. Metres 73 wide leave 131, which the steps lower to 130.
    tulis(ctx, n > 1 ? `${nama} ×${fmt(n)}` : nama, k + 76, y + 24, 22, { align: 'left', tebal: 4, maksW });
    const ket = lain > 0 ? `${aksi} · +${fmt(lain)} penonton` : aksi;
    tulis(ctx, ket, k + 76, y + 50, 16, { align: 'left', huruf: 'teks', tebal: 3, maksW: 150 }, KREM);
    tulis(ctx, teksMeter, k + 288, y + 22, 20, { align: 'right', tebal: 4 }, EMAS_TERANG);
    ctx.restore();
  }

  // Twelve triangles, turned by 30° one after another, make the full circle. The turns add up in
  // the transform until the final restore undoes them.
  function sinar(ctx: Ctx, x: number, y: number, sudut: number, warna: string) {
    ctx.save();
    ctx.translate(x, y);
    ctx.rotate(sudut);
    ctx.fillStyle = warna;
    for (let i = 0; i < 12; i++) {
      ctx.beginPath();
      ctx.moveTo(0, 0);
      ctx.lineTo(-34, -330);
      ctx.lineTo(34, -330);
      ctx.fill();
      ctx.rotate(Math.PI / 6);
    }
    ctx.restore();
  }

  function pelatSplash(ctx: Ctx, x: number, y: number, gift: SplashGift, atas: string, bawah: string) {
    const { tim, nama, n = 1, aksi, meter, tahan = 0, lalu } = gift;
    kotak(ctx, x - 250, y, 500, 98, 26, gradasiTegak(ctx, y, y + 98, atas, bawah), 4, garis);
    const judul = `${nama.toUpperCase()}${n > 1 ? ` ×${fmt(n)}` : ''} · ${aksi.toUpperCase()}`;
    tulis(ctx, judul, x, y + 32, 30, { maksW: 470 });
    // The hold falls on the other team's runner, so a gift for maju names the runner of mundur. A
    // gift marked lalu leaves it out.
    const tahanan = tahan > 0 && !lalu ? ` · TAHAN ${PELARI[timLawan(tim)]} ${detik(tahan)} dtk` : '';
    tulis(ctx, `DORONG +${fmt(meter)} m${tahanan}`, x, y + 70, 19, { huruf: 'teks', tebal: 4, maksW: 470 });
  }

  function lencanaSplash(ctx: Ctx, x: number, y: number, { tim, koin, tunda, lalu, lain = 0 }: SplashGift) {
    const gelap = 'rgba(26,14,10,.9)';
    kotak(ctx, x - 60, y, 120, 34, 17, gelap, 2.5, EMAS_TERANG);
    tulis(ctx, `${fmt(koin)} KOIN`, x, y + 17, 20, { tebal: 3, maksW: 108 }, EMAS_TERANG);
    const ikut = lain > 0 ? `+${fmt(lain)} penonton` : '';
    // There is room for one tag: tunda goes before lalu, and either of them hides the count of
    // other viewers.
    const tanda = tunda ? TANDA_TUNDA : lalu ? TANDA_LALU : ikut;
    if (!tanda) return;
    const w = lebarTeks(tanda, 15, 'teks') + 24;
    kotak(ctx, x - w / 2, y - 34, w, 28, 14, gelap, 2, P[tim].b);
    tulis(ctx, tanda, x, y - 20, 15, { huruf: 'teks', tebal: 3, bayang: false });
  }

  /** The show of a big gift; the highest tiers get it in gold. */
  function splashBesar(ctx: Ctx, x: number, y: number, gift: SplashGift, umur: number, opsi: OpsiSplash = {}) {
    const { dur = DUR_SPLASH_BESAR, model, t = umur } = opsi;
    if (!hidup(umur, dur)) return;
    const tata = { ...TATA_SPLASH, ...opsi.tata };
    const { tim, nama, foto } = gift;
    const emas = gift.tingkat >= TINGKAT_EMAS;
    const { a, b } = P[tim];
    // The parts below are placed from p, not x, so that they slide in together.
    const p = x + (tim === 'maju' ? -1 : 1) * (1 - jepitSatu(umur / 0.3)) * 520;
    ctx.save();
    ctx.globalAlpha *= alfaUmur(umur, dur, 0);
    const sinarTim = tim === 'maju' ? 'rgba(255,179,71,.18)' : 'rgba(142,201,255,.18)';
    sinar(ctx, p, y, t * 0.6, emas ? 'rgba(255,226,122,.22)' : sinarTim);
    if (model) {
      // The callback may move the origin and change styles, as this pair puts them back. It should
      // multiply globalAlpha, since setting it would drop the splash's fade.
      ctx.save();
      ctx.translate(p + tata.model[0], y + tata.model[1]);
      model(ctx, gift, t);
      ctx.restore();
    }
    const [ax, ay, r] = tata.avatar;
    avatar(ctx, p + ax, y + ay, r, { foto, nama, cincin: emas ? EMAS_TERANG : b, tebal: 6 });
    if (emas) mahkota(ctx, p + ax, y + ay - r - 6, 1.8);
    pelatSplash(ctx, p, y + tata.info, gift, emas ? EMAS_TERANG : b, emas ? JINGGA : a);
    lencanaSplash(ctx, p, y + tata.lencana, gift);
    ctx.restore();
  }

  /** The gifts of the break, in lines from `y` down. */
  function daftarTunda(ctx: Ctx, x: number, y: number, { baris, lain }: DaftarTunda) {
    const { w, h, jarak } = BARIS_TUNDA;
    const kiri = x - w / 2;
    // Middle of the current row. Three rows from y have their middles at y + 15, y + 48 and y +
    // 81; the line for the rest then goes to y + 114 - 4 = y + 110.
    let tengah = y + h / 2;
    for (const { tim, nama, foto, aksi, n } of baris) {
      const { b, c } = P[tim];
      kotak(ctx, kiri, tengah - h / 2, w, h, h / 2, c, 2, b);
      avatar(ctx, kiri + 16, tengah, 12, { foto, nama, cincin: b, tebal: 2 });
      tulis(ctx, `${namaTunda(nama)}${n > 1 ? ` ×${fmt(n)}` : ''} · ${aksi}`, kiri + 36, tengah, 17, KIRI_TUNDA);
      tulis(ctx, TANDA_TUNDA, kiri + w - 12, tengah, 15, KANAN_TUNDA, EMAS_TERANG);
      tengah += jarak;
    }
    if (lain > 0) tulis(ctx, `+${fmt(lain)} gift ${TANDA_TUNDA}`, kiri + w - 12, tengah - 4, 15, KANAN_TUNDA, KREM);
  }

  /** Says how long a runner is still held. */
  function chipTertahan(ctx: Ctx, x: number, y: number, sisa: number) {
    kotak(ctx, x - 78, y - 16, 156, 32, 14, 'rgba(20,12,24,.92)', 2.5, EMAS_TERANG);
    // Rounds up and stays at 1 or more: 2.01 gives 3, 0 gives 1. The 1e-9 absorbs float noise, as
    // 3.0000000001 would otherwise show 4. The `|| 1` catches NaN, which Math.max would pass on.
    const utuh = Math.max(1, Math.ceil(Number(sisa) - 1e-9) || 1);
    tulis(ctx, `TERTAHAN ${utuh}`, x, y, 20, { tebal: 3 }, EMAS_TERANG);
  }

  function teksLepas(ctx: Ctx, x: number, y: number, umur: number) {
    if (!hidup(umur, DUR_TEKS_LEPAS)) return;
    // Share of the life gone by, for both rise and fade: at 0.7 s the word is 20 higher and half
    // transparent.
    const n = umur / DUR_TEKS_LEPAS;
    ctx.save();
    ctx.globalAlpha *= 1 - n;
    tulis(ctx, 'LEPAS!', x, y - 40 * n, 44, { tebal: 7 }, ['#fff', EMAS_TERANG]);
    ctx.restore();
  }

  function bannerAdu(ctx: Ctx, x: number, y: number, umur: number, dur = DUR_BANNER_ADU, t = umur) {
    if (!hidup(umur, dur)) return;
    const skala = 1 + 0.06 * Math.sin(18 * t);
    ctx.save();
    ctx.globalAlpha *= alfaUmur(umur, dur, 0.2);
    // The origin moves first, so that the pulse between 0.94 and 1.06 stays centred on the banner;
    // scaling first would shift its position too.
    ctx.translate(x, y);
    ctx.scale(skala, skala);
    tulis(ctx, 'ADU KUAT!', 0, 0, 66, { tebal: 11 }, GRADASI_EMAS);
    ctx.restore();
  }

  return { kabarGabung, kartuGift, splashBesar, daftarTunda, chipTertahan, teksLepas, bannerAdu };
}

import { jepitSatu } from '../../../runtime/kanvas/easing';
import type { Ctx } from '../../../runtime/kanvas/jalur';
import { jepit } from '../../../shared/bersih/saring';
import { campur } from '../../../shared/kurva';
import { ADEGAN_25 } from '../../../shared/tanjakan/kanvas-25d';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import { komikAksi25 } from '../../hud/ikon';
import { sprite } from '../aset';
import { letakElemen } from '../elemen';
import { gambarAwanDebu, gambarKilau, gambarKotakBulat, gambarLencana } from '../gambar/bentuk';
import { gambarCahaya, gambarSinar, gradienBulat } from '../gambar/cahaya';
import { EASING, TERANG_TIM } from '../gambar/nilai';
import { gambarSprite } from '../gambar/sprite';
import { gambarTeks, ukurTeks } from '../gambar/teks';
import { RENDER_25 } from '../render';
import { SPLASH } from '../seni/kotak';
import type { KotakWidget25 } from '../widget';
import { lukisGerakGambar } from './gerak-gambar';
import { type BingkaiKartu, type Kartu, LAMA_KELUAR, LAMA_MASUK } from './tipe';

const rupa = (arah: 1 | -1, sinar: string, pendar: string, lencana: string) => ({
  arah,
  lencana,
  sinar: { jumlah: 14, lebar: 0.13, warna: sinar },
  pendar: gradienBulat([
    [0, pendar],
    [1, 'rgba(255,200,120,0)'],
  ]),
});
/** `arah` looks from the card to the middle of the screen. */
const RUPA = {
  maju: rupa(1, '#FFE9A0', 'rgb(255,236,150)', WARNA_TIM.emas),
  mundur: rupa(-1, '#FFC2B0', 'rgb(255,170,150)', '#FF9E6E'),
};
const ID_GAMBAR = Object.fromEntries(Object.keys(SPLASH).map((kunci) => [kunci, `splash.${kunci}`]));

/** Seen from above, a wide screen has the road in its lower left, and panels at the right: shares of the width. */
const TEPI_DATAR = [0.267, 0.692];
const diSampingJalan = () => RENDER_25.arah === 'datar' && ADEGAN_25.tampilanElem === '2.5d';

const b: BingkaiKartu = { id: '', sw: 1, k: 1, ox: 0, oy: 0, kiri: 0, atas: 0, kanan: 0, bawah: 0, keluar: 0, alfa: 1 };
const gambar = { alfa: 1, putar: 0 };
const komik = { alfa: 1, putar: 0, rot: 0, latar: '' };
const judul = { align: 'left' as const, maksW: 0 };
const pengirim = { align: 'left' as const, huruf: 'teks' as const, tebal: 0, maksW: 0 };
const METER = { align: 'right' as const };
const lencanaVs = { sudut: 14, latar: '#FFFFFF', warna: WARNA_TIM.emas, rot: 0, alfa: 1 };
const seruAdu = { alfa: 1, maksW: 0 };

/** 1 for a box of the built-in height. */
const skalaKotak = ({ h, s }: KotakWidget25) =>
  jepit(h / (0.46 * Math.min(RENDER_25.W, RENDER_25.H)) || s || 1, 0.3, 2);

/** Between these the cards stand. */
function sisiKartu({ x, w }: KotakWidget25): [kiri: number, kanan: number] {
  const { W } = RENDER_25;
  const [kiri, kanan] = diSampingJalan() ? TEPI_DATAR : [0, 1];
  return [Math.max(x + 2, kiri * W), Math.min(x + w - 2, kanan * W)];
}

/** Seen from above, a tall screen has room under the road: there the top gifts outgrow a box that would lose their text. */
function skalaKartu({ tingkat, adu }: Kartu, kotak: KotakWidget25) {
  const sw = skalaKotak(kotak);
  if (tingkat < 5 || adu || RENDER_25.arah !== 'tegak' || ADEGAN_25.tampilanElem !== '2.5d') return sw;
  return Math.max(sw, Math.min(0.85, 1.8 * sw));
}

function lukisPendar(ctx: Ctx, { sisi, t, tingkat, adu }: Kartu) {
  const { arah, sinar, pendar } = RUPA[sisi];
  const x = (b.kiri + b.kanan) / 2;
  const y = (b.atas + b.bawah) / 2;
  const r = 0.62 * Math.max(b.kanan - b.kiri, b.bawah - b.atas);
  const kuat = 0.42 * jepitSatu(t / 0.25) * (1 - b.keluar);
  if (tingkat === 5 || adu) gambarSinar(ctx, sinar, x, y, 1.25 * r, 0.5 * arah * RENDER_25.waktu, 0.5 * kuat);
  gambarCahaya(ctx, pendar, x, y, r, kuat);
}

function lukisKomik(ctx: Ctx, { sisi, kind, kunci, t }: Kartu) {
  const teks = komikAksi25(kind);
  if (!teks || t <= 0.12) return;
  const { arah, lencana } = RUPA[sisi];
  const ukuran = Math.max(16, 34 * b.sw) * EASING.outBack(jepitSatu((t - 0.12) / 0.3));
  komik.alfa = b.alfa;
  komik.putar = -0.12 * arah;
  komik.rot = 0.6 * RENDER_25.waktu;
  komik.latar = lencana;
  const x = b.ox + SPLASH[kunci].fokus[0] * b.k + 24 * b.sw * arah;
  gambarLencana(ctx, teks, x, Math.max(ukuran, b.atas - 0.55 * ukuran), ukuran, komik);
}

/** The canvas's lower edge as seen from within the element, which is moved and scaled about the box's middle. */
function tepiBawah(kotak: KotakWidget25) {
  const { y, geserAtas, uk } = letakElemen('kartu');
  const tengah = kotak.y + kotak.h / 2;
  return tengah + (RENDER_25.H * (1 - y - geserAtas) - tengah) / uk;
}

/** What the cards stand on: the box's lower edge, unless that has been moved off the canvas. */
function alasKartu(kotak: KotakWidget25) {
  // There the plate would cover most of the small picture.
  const plat = diSampingJalan() ? 40 : 0;
  return Math.min(kotak.y + kotak.h, tepiBawah(kotak) - plat);
}

function lukisPlat(ctx: Ctx, kartu: Kartu, kotak: KotakWidget25) {
  const { sisi, meter } = kartu;
  const alfa = b.alfa * jepitSatu((kartu.t - 0.12) / 0.2);
  if (!alfa) return;
  // A smaller name could not be read on a phone.
  const d = Math.max(22, 30 * b.sw);
  const h = 2.5 * d;
  const lebarMeter = meter ? ukurTeks(ctx, meter, 1.05 * d) : 0;
  const perlu = ukurTeks(ctx, kartu.judul, d) + (meter ? lebarMeter + 0.6 * d : 0) + d;
  const lebarMaks = Math.max(264, Math.min(0.98 * (b.kanan - b.kiri), 360 * b.sw));
  const w = Math.min(lebarMaks, Math.max(perlu, 200 * b.sw));
  const x = sisi === 'maju' ? Math.max(4, b.kiri + 6 * b.sw) : Math.min(RENDER_25.W - 4, b.kanan - 6 * b.sw) - w;
  const y = Math.min(tepiBawah(kotak) - h - 4, b.bawah - Math.min(0.62 * h, (b.bawah - b.atas) / 3));
  ctx.save();
  ctx.globalAlpha *= alfa;
  gambarKotakBulat(ctx, x, y, w, h, 0.45 * d, 'rgba(22,14,10,0.9)', Math.max(3, 0.14 * d), WARNA_TIM[sisi]);
  // Metres as wide as the plate must not leave the texts without a limit.
  judul.maksW = pengirim.maksW = Math.max(d, w - lebarMeter - d);
  gambarTeks(ctx, kartu.judul, x + 0.5 * d, y + 0.33 * h, d, TERANG_TIM[sisi], judul);
  gambarTeks(ctx, kartu.pengirim, x + 0.5 * d, y + 0.72 * h, 0.68 * d, '#FFFFFF', pengirim);
  gambarTeks(ctx, meter, x + w - 0.4 * d, y + h / 2, 1.05 * d, WARNA_TIM.emas, METER);
  ctx.restore();
}

/** `bersama` is how far the look of both sides at once has faded in. */
export function lukisKartu(ctx: Ctx, kartu: Kartu, kotak: KotakWidget25, bersama: number): void {
  const { sisi, kunci, t } = kartu;
  const info = sprite(ID_GAMBAR[kunci])?.info;
  if (!info) return;
  const { kotakIsi, tepiPotong } = SPLASH[kunci];
  const masuk = jepitSatu(t / LAMA_MASUK);
  b.id = ID_GAMBAR[kunci];
  b.sw = skalaKartu(kartu, kotak);
  b.k = info.k * b.sw * campur(1, 0.84, bersama) * (1 + 0.05 * kartu.pop);
  b.keluar = EASING.inCubic(jepitSatu((t - kartu.dur + LAMA_KELUAR) / LAMA_KELUAR));
  // In the middle of the screen there is no edge behind which it could hide.
  b.alfa = diSampingJalan() ? (1 - b.keluar) * masuk : 1 - 0.6 * b.keluar;
  const lebar = (kotakIsi[2] - kotakIsi[0]) * b.k;
  const geser = (1 - EASING.outBack(masuk)) * (lebar + 40) + b.keluar * (lebar + 80);
  const [kiri, kanan] = sisiKartu(kotak);
  const x = sisi === 'maju' ? kiri - geser : kanan + geser;
  const y = alasKartu(kotak) + 24 * (1 - masuk) + 40 * b.keluar;
  b.ox = x - info.pivot[0] * b.k;
  b.oy = y - info.pivot[1] * b.k;
  b.kiri = b.ox + kotakIsi[0] * b.k;
  b.kanan = b.kiri + lebar;
  b.atas = b.oy + kotakIsi[1] * b.k;
  b.bawah = b.oy + kotakIsi[3] * b.k;

  lukisPendar(ctx, kartu);
  gambar.alfa = b.alfa;
  gambar.putar = kartu.tingkat === 5 ? 0.012 * Math.sin(7 * RENDER_25.waktu + kartu.id) : 0;
  gambarSprite(ctx, b.id, x, y, b.k, gambar);
  lukisGerakGambar(ctx, kunci, b);
  if (tepiPotong.includes('bawah')) {
    gambarAwanDebu(ctx, b.kiri, b.kanan + 20 * b.sw, b.bawah - 4 * b.sw, 18 * b.sw, RENDER_25.waktu);
  }
  if (!kartu.adu) lukisKomik(ctx, kartu);
  lukisPlat(ctx, kartu, kotak);
}

export function lukisVs(ctx: Ctx, kotak: KotakWidget25, bersama: number, adu: boolean): void {
  const { waktu } = RENDER_25;
  const sw = skalaKotak(kotak);
  const [kiri, kanan] = sisiKartu(kotak);
  const x = (kiri + kanan) / 2;
  const y = alasKartu(kotak) - 0.42 * kotak.h;
  const ukuran = 54 * sw * EASING.outBack(jepitSatu(bersama));
  lencanaVs.rot = 1.2 * waktu;
  lencanaVs.alfa = seruAdu.alfa = bersama;
  gambarLencana(ctx, 'VS', x, y, ukuran, lencanaVs);
  gambarKilau(ctx, x - 1.2 * ukuran, y - 0.9 * ukuran, 0.5 * ukuran, bersama, 3 * waktu);
  gambarKilau(ctx, x + 1.1 * ukuran, y + 0.7 * ukuran, 0.4 * ukuran, bersama, -3 * waktu);
  seruAdu.maksW = 0.6 * kotak.w;
  if (adu) gambarTeks(ctx, 'ADU KUAT!', x, y - 1.55 * ukuran, Math.max(20, 46 * sw), WARNA_TIM.emas, seruAdu);
}

/*
 * Paints a spotlight card in layers: the cached band, the metres, the vehicle's icon, then a
 * column with label, avatar, name and count. Both teams share one layout, mirrored by a sign:
 * `arah` is 1 for maju, which grows rightwards from its edge, and -1 for the other side. Sizes
 * follow from the unit `O`, so a card scales as a whole. The entry supplies the animation values
 * `masuk`, `op`, `alfa` and `denyut`; they are read here but not advanced. The band is painted
 * once per team and size, while the moving parts are placed afresh on each draw.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
// One spotlight card: a slanted band from its team's side, with the vehicle, its sender and its metres.
import { ingat } from '../../../runtime/kanvas/hafalan';
import { type Ctx, DERAJAT } from '../../../runtime/kanvas/jalur';
import { ambilGayaHud } from '../../../shared/tanjakan/gaya-hud';
import { KENDARAAN_TINGKAT } from '../../../shared/tanjakan/kendaraan';
import { WARNA_TIM } from '../../../shared/tanjakan/tabel-25d';
import type { Tim } from '../../../shared/tim';
import {
  cacheKanvas,
  EASING,
  type GayaTulisan,
  gambarAvatarCache,
  gambarIkonBesar,
  gambarKotakBulat,
  gambarTeksCache,
  isiBergaris,
  lukisKanvas,
  RENDER_25,
  teksMeter,
} from '../../kanvas';
import type { EntriSorot } from './antre-sorot';
import { PUTIH, TANPA_NAMA } from './konteks';

/**
 * A lean of 14° is about 0.249 sideways per unit of height, so a band 100 high leans by about 25.
 */
const MIRING = Math.tan(14 * DERAJAT);
/** Room for the band's shadow. */
const TEPI = 30;
export const BAYANG_IKON = { kabur: 12, turun: 7 };

/**
 * `luar` is the alignment towards the screen's edge and `dalam` the one towards the middle. The
 * divisors 0.4 and 0.34 are the text sizes, in O, that gambarKolom uses for label and count. If a
 * size changes there, its divisor has to change here to keep the same outline.
 */
const gayaSisi = (luar: GayaTulisan['align'], dalam: GayaTulisan['align']) =>
  ({
    meter: { align: dalam, miring: true, garis: '#000000', tebal: 4, rasio: 0.16 },
    label: { align: luar, miring: true, garis: '#000000', tebal: 3, rasio: 0.07 / 0.4 },
    nama: { align: luar, huruf: 'teks', tebal: 2, rasio: 0.12 },
    jumlah: { align: luar, miring: true, garis: '#2A1A00', tebal: 3, rasio: 0.06 / 0.34 },
  }) satisfies Record<string, GayaTulisan>;

/**
 * `kiri` and `kanan` are the left and right of the screen, not outer and inner. That is why the
 * dark colour is on the left for maju and on the right for mundur: it lies at the screen's edge in
 * both.
 */
const RUPA = {
  maju: { isi: '#1f7a33', kiri: '#0f3a17', kanan: '#1f7a33', garis: '#4dff7c', label: '#6dff95' },
  mundur: { isi: '#8a1d1d', kiri: '#8a1d1d', kanan: '#3a0f0f', garis: '#ff5a5a', label: '#ff8c84' },
};
const GAYA = { maju: gayaSisi('left', 'right'), mundur: gayaSisi('right', 'left') };

/**
 * One object reused for every card. Scale and turn are overwritten right before the icon is drawn,
 * so its values mean nothing between draws.
 */
const ikon = { skala: 1, putar: 0, bayang: BAYANG_IKON };
const hurufBesar = ingat((teks: string) => teks.toUpperCase());
const teksJumlah = ingat((n: number) => `×${n}`);

function lukisPita(ctx: Ctx, tim: Tim, lebar: number, O: number) {
  const { isi, kiri, kanan, garis } = RUPA[tim];
  const miring = O * MIRING;
  ctx.translate(TEPI, TEPI);
  // Canvas shadows ignore the current transform, so blur and offset are multiplied by the render
  // scale by hand. A blur of 16 and a drop of 6 stay within the margin of 30.
  ctx.shadowColor = 'rgba(0,0,0,0.5)';
  ctx.shadowBlur = 16 * RENDER_25.pxs;
  ctx.shadowOffsetY = 6 * RENDER_25.pxs;
  // With this HUD style the band is a rounded box without slant, and the gradient and open outline
  // below are skipped.
  if (ambilGayaHud()) return gambarKotakBulat(ctx, 0, 0, lebar, O, 0.2 * O, isi, 3, garis);
  const gradien = ctx.createLinearGradient(0, 0, lebar, 0);
  gradien.addColorStop(0, kiri);
  gradien.addColorStop(1, kanan);
  // Left open towards the screen's edge, so that no line is drawn there.
  const [luar, dalam] = tim === 'maju' ? [0, lebar] : [lebar, 0];
  // For maju the path goes from the outer top corner inwards, down the slanted inner side and back
  // along the bottom. No beginPath is called, so the canvas must come with an empty path.
  ctx.moveTo(luar + miring, 0);
  ctx.lineTo(dalam + miring, 0);
  ctx.lineTo(dalam, O);
  ctx.lineTo(luar, O);
  ctx.fillStyle = gradien;
  ctx.fill();
  // Without this the border would cast a second shadow over the band.
  ctx.shadowColor = 'transparent';
  isiBergaris(ctx, '', Math.max(3, 0.05 * O), garis);
}

/**
 * The canvas is larger than the band by the lean and a margin on both sides: 300 wide and O = 100
 * give about 385 by 160.
 */
const lukisanPita = cacheKanvas((_, tim: Tim, lebar: number, O: number) =>
  lukisKanvas(lebar + O * MIRING + 2 * TEPI, O + 2 * TEPI, (ctx) => lukisPita(ctx, tim, lebar, O)),
);

/**
 * Lays out text from the outer side inwards, starting at `x`. With O = 100 the avatar's radius is
 * 17, so the name starts 2 × 17 + 6 = 40 further in.
 */
function gambarKolom(ctx: Ctx, { km, nama, av, n }: EntriSorot, x: number, y: number, lebar: number, O: number) {
  const { golongan: tim, label } = KENDARAAN_TINGKAT[km];
  const gaya = GAYA[tim];
  const arah = tim === 'maju' ? 1 : -1;
  const r = 0.17 * O;
  const baris = y + 0.73 * O;
  const xNama = x + arah * (2 * r + 6);
  gambarTeksCache(ctx, hurufBesar(label), x, y + 0.3 * O, 0.4 * O, RUPA[tim].label, gaya.label, lebar);
  gambarAvatarCache(ctx, nama, av, x + arah * r, baris, r, 2.5);
  // The name goes before the count because its drawn width decides where the count starts. Its
  // limit of 0.62 of the column leaves room for that count.
  const w = gambarTeksCache(ctx, nama || TANPA_NAMA, xNama, baris, 0.31 * O, PUTIH, gaya.nama, 0.62 * lebar);
  gambarTeksCache(ctx, teksJumlah(n), xNama + arah * (w + 8), baris, 0.34 * O, WARNA_TIM.emas, gaya.jumlah);
}

/** A card reaches inwards from `tepi`, and takes 2 O from y down; its band is the lower half. */
export function gambarKartuSorot(ctx: Ctx, kartu: EntriSorot, tepi: number, y: number, O: number): void {
  const { W, H } = RENDER_25;
  const { tim } = kartu;
  const { ikon: namaIkon } = KENDARAAN_TINGKAT[kartu.km];
  const maju = tim === 'maju';
  const arah = maju ? 1 : -1;
  // On a wide screen it fits beside the road.
  const lebar = H >= W ? 0.66 * W : Math.min(0.3 * W, 480);
  const miring = O * MIRING;
  const atas = y + 0.95 * O;
  // At `masuk` 0 the card is pushed outwards by its width plus room for slant and icon; at 1 the
  // shift is 0. For lebar 400 and O = 100 the start is about 735 px away.
  const geser = -arah * (1 - EASING.outCubic(kartu.masuk)) * (lebar + 3 * miring + 2.6 * O);
  // The maju band is longer by the lean and is drawn that much further out, since the slant would
  // otherwise leave a gap at the top by the screen's edge. On the other side the lean already
  // points outwards.
  const pita = lukisanPita('', tim, maju ? lebar + miring : lebar, O);
  const denyut = 1 + 0.25 * kartu.denyut;
  const kolom = 2.34 * O + 0.5 * miring;
  ctx.save();
  ctx.globalAlpha *= kartu.op * kartu.alfa;
  ctx.drawImage(pita.img, tepi + (maju ? -miring : -lebar) + geser - TEPI, atas - TEPI, pita.w, pita.h);

  ctx.save();
  // The origin is put at the text's inner end, so the pulse, at most 1.25 when `denyut` is 1,
  // swells from there and does not shift the anchor.
  ctx.transform(denyut, 0, 0, denyut, tepi + arah * (lebar - 12) + 0.4 * miring + geser, atas - 0.26 * O);
  gambarTeksCache(ctx, teksMeter(tim, kartu.meter), 0, 0, Math.round(0.62 * O), PUTIH, GAYA[tim].meter, lebar / 2);
  ctx.restore();

  // The icon stays at 0.8 for the first 15% of the entrance, then grows to 1 with a slight
  // overshoot.
  ikon.skala = 0.8 + 0.2 * EASING.outBack(jepitSatu((kartu.masuk - 0.15) / 0.85));
  ikon.putar = -0.1 * arah;
  gambarIkonBesar(ctx, namaIkon, tim, tepi + arah * (1.3 * O + 6) + geser, atas + 0.9 * O, 2.6 * O, 1.9 * O, ikon);
  gambarKolom(ctx, kartu, tepi + arah * kolom, atas, Math.max(80, lebar - kolom - 16 - miring), O);
  ctx.restore();
}

// The walls at both ends of the road, and their hit points.
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { hafalkan } from '../../../../runtime/kanvas/hafalan';
import { menimpa } from '../../../daftar-kotak';
import { ADEGAN_25, RENDER_25 } from '../../../kanvas';
import { acakTetap, ambilReal, type Ctx, GARIS_GELAP, pxPerMeter } from '../../kuas';
import { dirikan, elips, garisi, petak, petakBulat, tulis } from '../coret';
import { diLuar, type KonteksMarka } from './tipe';

const TINGGI_TEMBOK_M = 4.6;
/**
 * Used for the painted wall only; a picture brings its own width through its aspect ratio.
 */
const LEBAR_TEMBOK_M = 1.4;
const LAPIS_BATA = 13;
const LAMA_KILAT = 0.35;

/** Both values in tenths, so that few colours are made. */
const warnaBata = hafalkan(
  (n: number, rusak: number) => `rgb(${170 + 3 * n - 4 * rusak},${84 + 2.2 * n - 2.5 * rusak},${58 + 1.4 * n})`,
);

/**
 * Only stores the time. `gambarTembok2d` derives shake and glow from it, and one stamp serves the
 * walls at both ends.
 */
export function tandaiTekanTembok({ garis, waktu }: Pick<KonteksMarka, 'garis' | 'waktu'>): void {
  garis.tekanT = waktu;
}

function gambarLencanaHp(g: Ctx, x: number, bawah: number, lebar: number, sisa: number, judul: string, label: string) {
  const w = Math.max(130, lebar);
  // The plate is 30 px high and starts 42 px above the wall, which leaves a gap of 12 px.
  const y = bawah - 42;
  // The overlap test works in shares of the render size. Its box starts 24 px above the plate and
  // is 54 high, so it takes in the title as well.
  const { W, H } = RENDER_25;
  // On a wide screen the WAR bar hangs there. The board at the top has the number, too.
  if (menimpa(ADEGAN_25.judulWar, (x - w / 2) / W, (y - 24) / H, w / W, 54 / H)) return;
  petakBulat(g, x - w / 2, y, w, 30, 9, 'rgba(18,14,26,0.88)');
  garisi(g, 'rgba(255,255,255,0.6)', 2);
  const warna = sisa > 0.25 ? '#F2B233' : '#E2463A';
  // Green above a half, amber above a quarter, red below. A plate 130 wide at a share of 0.5 gets
  // a fill of 61 px; at 0 there is no fill at all.
  if (sisa > 0) petakBulat(g, x - w / 2 + 4, y + 4, (w - 8) * sisa, 22, 6, sisa > 0.5 ? '#46C65E' : warna);
  tulis(g, label, x, y + 15, 18, '#fff', w - 14, '#1A1228');
  tulis(g, judul, x, y - 13, 17, '#FFE9B0', w, '#1A1228');
}

/** Gives the drawn width, 0 without the picture. */
function gambarTembokSprite(
  { g, waktu }: KonteksMarka,
  kanan: number,
  dasar: number,
  h: number,
  sisa: number,
  kilat: number,
): number {
  // Intact above 0.66, the first cracked picture above 0.33, the second one from there down.
  const retak = sisa > 0.33 ? 'tembokRetak1' : 'tembokRetak2';
  const sprite = ambilReal(sisa > 0.66 ? 'tembokUtuh' : retak);
  if (!sprite) return 0;
  const w = h * sprite.entri.asp;
  // `kanan` is the wall's right edge. The shake is at most 4 px and dies with `kilat`; the shadow
  // below leaves it out and stays still.
  const x = kanan - w / 2 + 4 * kilat * Math.sin(90 * waktu);
  elips(g, kanan - w / 2, dasar - 2, 0.7 * w, 6, 'rgba(0,0,0,0.3)');
  dirikan(g, sprite.gambar, x, dasar, w, h);
  if (kilat > 0) {
    g.save();
    // A second copy in additive mode brightens the wall's own pixels and leaves its transparent
    // surroundings alone.
    g.globalCompositeOperation = 'lighter';
    g.globalAlpha *= 0.35 * kilat;
    dirikan(g, sprite.gambar, x, dasar, w, h);
    g.restore();
  }
  return w;
}

function lukisTembok(g: Ctx, x: number, y: number, w: number, h: number, rusak: number, kilat: number) {
  const lapis = h / LAPIS_BATA;
  const bata = 2.2 * lapis;
  petak(g, x, y, w, h, '#CDBFA8');
  for (let j = 0; j < LAPIS_BATA; j++) {
    // Odd rows start half a brick further left, which gives the bond. With bricks 22 wide and rows
    // 10 high, the first brick of an odd row runs from -11 to 11, is cut to 0 to 11, and is
    // painted 9.5 wide to leave room for mortar.
    for (let i = 0, u = j % 2 ? -bata / 2 : 0; u < w; i++, u += bata) {
      const kiri = Math.max(0, u);
      // The shade is seeded by the brick's place and not by time, so that a brick keeps its colour
      // between frames.
      const warna = warnaBata(Math.round(10 * acakTetap(i, j, 5)), Math.round(10 * rusak));
      petak(g, x + kiri + 0.75, y + j * lapis + 0.75, Math.min(w, u + bata) - kiri - 1.5, lapis - 1.5, warna);
    }
  }
  g.beginPath();
  // The crack count follows the damage: none at 0, two at 0.2, seven at 1. Their seeds depend on
  // the index alone, so old cracks stay where they are as new ones join.
  for (let i = 0; i < Math.ceil(7 * rusak); i++) {
    const u = 0.15 + 0.7 * acakTetap(i, 1, 6);
    const v = 0.5 * acakTetap(i, 2, 6);
    g.moveTo(x + u * w, y + v * h);
    // Five zigzag steps of 0.07 cover 0.35 of the height. Since a crack starts in the upper half,
    // it ends at 0.85 at the lowest.
    for (let j = 1; j <= 5; j++)
      g.lineTo(x + w * (u + (j % 2 ? 0.14 : -0.14) * acakTetap(i, j, 7)), y + h * (v + 0.07 * j));
  }
  garisi(g, '#2A160E', 2);
  if (kilat > 0) {
    g.save();
    g.globalAlpha *= 0.5 * kilat;
    petak(g, x, y, w, h, '#FFD9A0');
    g.restore();
  }
  g.beginPath();
  g.rect(x, y, w, h);
  garisi(g, GARIS_GELAP, 2.5);
  petakBulat(g, x - 4, y - 7, w + 8, 9, 2, '#9A938A');
}

/** The wall stands behind road position x. `sisa` is the share of its hit points that is left. */
export function gambarTembok2d(
  k: KonteksMarka,
  x: number,
  sisa: number,
  judul = 'TEMBOK',
  label = `${Math.ceil(100 * sisa)}%`,
): void {
  const { g, P } = k;
  const kanan = P.sx(x);
  if (diLuar(k, kanan, 200)) return;
  const dasar = P.syH(x, 0) + 4;
  const h = TINGGI_TEMBOK_M * pxPerMeter(P);
  // 1 at the moment of contact and 0 from 0.35 seconds on; after 0.07 seconds it is 0.8.
  const kilat = jepitSatu(1 - (k.waktu - k.garis.tekanT) / LAMA_KILAT);
  const lebarSprite = gambarTembokSprite(k, kanan, dasar, h, sisa, kilat);
  const w = lebarSprite || LEBAR_TEMBOK_M * pxPerMeter(P);
  // The painted wall takes the damage, the reverse of `sisa`, and replaces a missing picture.
  if (!lebarSprite) lukisTembok(g, kanan - w, dasar - h, w, h, 1 - sisa, kilat);
  gambarLencanaHp(g, kanan - w / 2, dasar - h, lebarSprite ? 1.7 * w : 2.2 * w, sisa, judul, label);
}

export function gambarTembokRuntuh(k: KonteksMarka, x: number): void {
  const sprite = ambilReal('tembokRuntuh');
  // Rubble has no painted substitute: without the picture nothing is drawn.
  if (!sprite || diLuar(k, k.P.sx(x), 200)) return;
  const h = sprite.entri.m * pxPerMeter(k.P);
  const w = h * sprite.entri.asp;
  // The centre lies 0.42 of the width left of x, so the heap reaches only 0.08 of its width past
  // x.
  dirikan(k.g, sprite.gambar, k.P.sx(x) - 0.42 * w, k.P.syH(x, 0) + 4, w, h);
}

/*
 * Builds the helpers' figures out of canvas shapes hung on the points of the frame table. The
 * points arrive in stage units from the frame's pivot, which is the origin here, so a changed row
 * in the table moves the shapes with it. Later shapes cover earlier ones, so the order of the
 * calls is the depth order. The time t only sways, spins or bobs small parts and carries no state
 * between draws.
 */
import { jalurGaris, jalurLengkung } from '../../../../runtime/kanvas/jalur';
import {
  type Ctx,
  gambarElipsLomba,
  gambarPelatLomba,
  goresBatangLomba,
  isiGarisLomba,
  jalurTetesLomba,
} from '../../../mesin/kanvas';
import type { Titik } from '../../../mesin/pentas';
import { PALET_PACU3 as PALET } from '../../palet';
import { baji, bulatan, mata, TEBAL } from './goresan';
import type { BingkaiAksi } from './tabel';
import { kotakBingkaiAksiPacu3 as kotakDari, titikBingkaiAksiPacu3 as titikDari } from './ukuran';

// The allies from paths, each standing where its picture would.

type Keluarga<Awalan extends string> = Extract<BingkaiAksi, `${Awalan}${string}`>;

/**
 * How far the wing tip lies from the body's centre in y. Canvas y grows downward, so -20 is a
 * raised wing and 17 a lowered one.
 */
const UJUNG_SAYAP = { 'serindit-kepak-a': -20, 'serindit-kepak-b': 17, 'serindit-capek': 8 };

export function gambarSerindit(ctx: Ctx, bingkai: Keluarga<'serindit'>, t: number) {
  const capek = bingkai === 'serindit-capek';
  // The tired frame has no pusat in the table. Its feet are its pivot, so they come out as (0, 0)
  // and the body's centre is set 12 above them, at y = -12.
  const pusat = capek ? titikDari(bingkai, 'kaki') : titikDari(bingkai, 'pusat');
  const { x } = pusat;
  const y = pusat.y - (capek ? 12 : 0);
  const paruh = titikDari(bingkai, 'paruh');
  baji(ctx, '#2E9E6B', x - 22, y + 3, 5, x - 6, y);
  bulatan(ctx, '#45B84B', x, y, 12, 9);
  baji(ctx, '#2F8F3A', x + 2, y, 5, x - 12, y + UJUNG_SAYAP[bingkai]);
  baji(ctx, PALET.emasTua, paruh.x - 4, paruh.y, 2.5, paruh.x + 1, paruh.y + 1);
  bulatan(ctx, '#45B84B', paruh.x - 8, paruh.y, 7);
  ctx.beginPath();
  // Shares the head's centre but has radius 5 against the head's 7, so the red band stays inside
  // the outline as it runs over the crown.
  ctx.arc(paruh.x - 8, paruh.y, 5, -2.6, -0.7);
  isiGarisLomba(ctx, null, 3, '#E8402F');
  mata(ctx, paruh.x - 6, paruh.y, 1.5);
  if (!capek) return;
  // The drop hangs behind the head: the head's back edge is 15 left of the beak point, the drop's
  // centre 19. It bobs 1.5 up and down.
  jalurTetesLomba(ctx, paruh.x - 19, paruh.y - 6 + 1.5 * Math.sin(6 * t), 2.6);
  isiGarisLomba(ctx, '#BFE9FF', 1.2);
}

const BAJU = '#FF8A3D';
const CELANA = '#6E3A6E';
/**
 * Half the body's width in each pose, wide when squashed and narrow when stretched. The keys also
 * set which frames gambarOnjai accepts.
 */
const LEBAR_ONJAI = { 'onjai-gencet': 26, 'onjai-lenting': 13, 'onjai-dadah': 17 };

/**
 * The somersault is drawn apart because its frame has no telapak point for legs to reach. The
 * head's circle, of radius 10, is centred 10 below kepala, so its top touches that point.
 */
export function gambarOnjaiSalto(ctx: Ctx) {
  const pusat = titikDari('onjai-salto', 'pusat');
  const kepala = titikDari('onjai-salto', 'kepala');
  bulatan(ctx, BAJU, pusat.x, pusat.y, 20);
  bulatan(ctx, CELANA, pusat.x - 4, pusat.y + 13, 14, 8);
  bulatan(ctx, PALET.kulit, kepala.x - 2, kepala.y + 10, 10);
}

export function gambarOnjai(ctx: Ctx, bingkai: keyof typeof LEBAR_ONJAI, t: number) {
  const telapak = titikDari(bingkai, 'telapak');
  const pusat = titikDari(bingkai, 'pusat');
  const kepala = titikDari(bingkai, 'kepala');
  const gencet = bingkai === 'onjai-gencet';
  // Neck and hip are taken from the head and centre points, so the trunk between them stretches or
  // shrinks with the pose. The trunk's ellipse runs 2 past both, which closes the seam with the
  // head.
  const leher = kepala.y + 19;
  const pinggul = pusat.y + 12;
  // The legs come before the trunk, which hides their upper ends. The feet stand 7 to each side
  // when squashed and 3.5 otherwise.
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    jalurGaris(ctx, pusat.x + 4 * sisi, pinggul - 4, telapak.x + sisi * (gencet ? 7 : 3.5), telapak.y - 4);
    goresBatangLomba(ctx, CELANA, 5.5, 1.75);
  }
  // The waving arm is left out of the squashed pose. Elsewhere its hand swings 3 to each side.
  if (!gencet) {
    jalurGaris(ctx, pusat.x + 8, leher + 8, pusat.x + 24 + 3 * Math.sin(12 * t), leher - 14);
    goresBatangLomba(ctx, PALET.kulit, 4.5, 1.75);
  }
  bulatan(ctx, BAJU, pusat.x, (leher + pinggul) / 2, LEBAR_ONJAI[bingkai], (pinggul - leher) / 2 + 2);
  bulatan(ctx, PALET.kulit, kepala.x, kepala.y + 11, 10);
  ctx.beginPath();
  // Runs from the left over the top to the right, and closePath then draws the flat lower edge of
  // the half disc.
  ctx.arc(kepala.x, kepala.y + 9, 10, Math.PI, 0);
  ctx.closePath();
  isiGarisLomba(ctx, '#BDBDBD', TEBAL);
  mata(ctx, kepala.x + 4, kepala.y + 13, 1.4);
}

export function gambarPompong(ctx: Ctx, bingkai: Keluarga<'pompong'>, t: number) {
  const jepit = titikDari(bingkai, 'jepit');
  const pipa = titikDari(bingkai, 'pipa');
  const baling = titikDari(bingkai, 'baling');
  // Shaft, propeller and pipe go first, so that the casing drawn after them covers the ends where
  // they join it.
  jalurGaris(ctx, jepit.x, jepit.y, baling.x, baling.y);
  isiGarisLomba(ctx, null, 6);
  bulatan(ctx, '#C9D3D8', baling.x, baling.y, 9, 3.5, 18 * t);
  gambarPelatLomba(ctx, pipa.x - 3, pipa.y, 6, 10, 1, '#555F66', TEBAL);
  // The casing starts 12 left of jepit, so this width ends it 8 right of the pipe in both frames,
  // however far apart the points are.
  const lebar = pipa.x - jepit.x + 20;
  gambarPelatLomba(ctx, jepit.x - 12, pipa.y + 8, lebar, jepit.y - pipa.y - 6, 8, '#9DB7C2', TEBAL);
  gambarPelatLomba(ctx, jepit.x - 9, (jepit.y + pipa.y) / 2 + 3, lebar - 6, 5, 2, '#6F8D99', 0);
  // Only the other frame has a klakson point, and this return also narrows the type so that the
  // lookup below compiles.
  if (bingkai === 'pompong') return;
  const klakson = titikDari(bingkai, 'klakson');
  baji(ctx, PALET.emas, klakson.x, klakson.y, 8, klakson.x - 26, klakson.y + 18);
}

const KEPALA_GAJAH = '#97A4B1';

export function gambarGajah(ctx: Ctx, bingkai: Keluarga<'gajah'>) {
  const { x0, y0, h } = kotakDari(bingkai);
  const { x, y } = titikDari(bingkai, 'mata');
  const belalai = titikDari(bingkai, 'belalai');
  // The body reaches from the frame's left edge to the eye. The head is drawn later and covers its
  // front end.
  bulatan(ctx, '#8C99A6', (x0 + x) / 2, y0 + 0.6 * h, (x - x0) / 2, 0.34 * h);
  bulatan(ctx, '#F3D9B0', x - 32, y + 8, 18, 26);
  bulatan(ctx, KEPALA_GAJAH, x - 10, y + 8, 28);
  // The bend is kept at least 34 ahead of the eye. In 'gajah-malu' the trunk's tip lies behind the
  // eye, so the plain midpoint would pull the curve back through the face.
  jalurLengkung(ctx, x + 12, y + 16, Math.max(x + 34, (x + belalai.x) / 2), y + 40, belalai.x, belalai.y);
  goresBatangLomba(ctx, KEPALA_GAJAH, 10, 2.5);
  mata(ctx, x, y, 2.6);
  if (bingkai === 'gajah-malu') gambarElipsLomba(ctx, x - 6, y + 12, 8, 5, 'rgba(255,120,140,.55)');
}

export function gambarWajahBono(ctx: Ctx, bingkai: Keluarga<'bono-wajah'>) {
  // These frames have no named points and their pivot is about the middle of the picture, so the
  // whole face is laid out in fractions of the width.
  const { w } = kotakDari(bingkai);
  const teriak = bingkai === 'bono-wajah-b';
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    const x = 0.2 * w * sisi;
    bulatan(ctx, PALET.putih, x, -0.12 * w, 0.12 * w, 0.14 * w);
    // The shift of 0.03 is not mirrored by sisi, so both pupils look the same way.
    mata(ctx, x + 0.03 * w, -0.11 * w, 0.055 * w);
    // Goes from the brow's inner end to its outer end, and shouting raises only the outer one.
    jalurGaris(ctx, x - 0.1 * w * sisi, -0.32 * w, x + 0.1 * w * sisi, (teriak ? -0.39 : -0.32) * w);
    isiGarisLomba(ctx, null, 4);
  }
  bulatan(ctx, '#7A2230', 0, 0.22 * w, (teriak ? 0.21 : 0.17) * w, (teriak ? 0.17 : 0.08) * w);
}

function gambarEkorIkat(ctx: Ctx, simpul: Titik, ujung: Titik, kibar: number) {
  // ujung.y / 2 is the midpoint only because simpul is the pivot of this frame, which makes its y
  // 0.
  jalurLengkung(ctx, simpul.x, simpul.y, (simpul.x + ujung.x) / 2, ujung.y / 2 + kibar, ujung.x, ujung.y);
  goresBatangLomba(ctx, PALET.maju, 8, TEBAL);
}

export function gambarIkatBono(ctx: Ctx, t: number) {
  const { x0, w } = kotakDari('bono-ikat');
  const simpul = titikDari('bono-ikat', 'simpul');
  // One tail follows the sine and the other the cosine, so they flutter a quarter wave apart.
  gambarEkorIkat(ctx, simpul, titikDari('bono-ikat', 'ekor1'), 6 * Math.sin(9 * t));
  gambarEkorIkat(ctx, simpul, titikDari('bono-ikat', 'ekor2'), 6 * Math.cos(9 * t));
  // The band runs from the knot to the frame's right edge. The knot comes last and hides where the
  // band and both tails meet.
  gambarPelatLomba(ctx, simpul.x, simpul.y - 11, x0 + w - simpul.x, 22, 10, PALET.maju, TEBAL);
  bulatan(ctx, PALET.majuGelap, simpul.x, simpul.y, 7);
}

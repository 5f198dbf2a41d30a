/*
 * Draws the road with its wall, fence and signs from sprites, and hands over to the vector version
 * when the wall or the road sprite is missing. Long pieces such as the fence, the grass and the
 * road are one frame repeated and sheared along the slope, while the wall is a pattern inside the
 * ground's outline. The brand signs come last, over either version.
 */
import type { Lembar } from '../../runtime/kanvas/aset';
import { ingatUntuk } from '../../runtime/kanvas/hafalan';
import type { Ctx } from '../../runtime/kanvas/jalur';
import { type GayaPapan, gambarPapanMerek } from '../../runtime/kanvas/papan-merek';
import { titikJangkar } from '../../runtime/kanvas/sprite/letak';
import type { Sprite } from '../../runtime/kanvas/sprite/tipe';
import { HURUF_JUDUL_PENTOLDAKI, pakaiHurufPentoldaki } from '../rupa';
import { gambarHiasanTembok } from './hiasan-tembok';
import { gambarJalanVektor } from './jalan-vektor';
import { isiGradasi, type Lukisan, skalaSprite, spriteMalamPentoldaki, taruh, taruhDiDunia } from './lukisan';
import {
  gambarBatuPolos,
  isiTalud,
  isiTubuhTanah,
  PAGAR,
  PAPAN_METER,
  type Tonggak,
  teksMeter,
  tiapTonggak,
} from './tubuh-tanah';

/** The colour under the wall, and the shade that deepens towards the foot of the screen. */
const TANAH_SIANG = { dasar: '#6a5a52', atas: 'rgba(30,16,8,.12)', bawah: 'rgba(30,16,8,.5)' };
const TANAH_MALAM = { dasar: '#3a3046', atas: 'rgba(14,8,30,.25)', bawah: 'rgba(14,8,30,.6)' };
const PAPAN_MEREK: Tonggak = { awal: 20, jarak: 45, sisa: 10, lebih: 2 };
/**
 * `skala` is rewritten before each sign; the rest stays fixed.
 */
const gayaMerek: GayaPapan = { px: 14, tinggi: 24, skala: 1 };

/**
 * createPattern may give null, so the object around it lets the memo hold a result in either case.
 */
const polaTalud = ingatUntuk((bmp: Lembar, ctx: Ctx) => ({ pola: ctx.createPattern(bmp, 'repeat') }));

/** Lays a frame end to end along the road, each sheared to the slope. It stands on the road, or hangs under it. */
function pasangUbin(lukisan: Lukisan, ubin: Sprite | null, dari: number, ke: number, letak: 'berdiri' | 'gantung') {
  if (!ubin) return;
  const { ctx, kam, lereng } = lukisan;
  const skala = skalaSprite(ubin, kam.skala());
  // The same length as on the screen, but in metres, for stepping along the slope.
  const panjang = ubin.w * skalaSprite(ubin, 1);
  // A standing tile is raised by its own height less 2 cm, so its foot sinks slightly into the
  // road. A hanging one has its top on the road.
  const naik = letak === 'berdiri' ? ubin.h * skalaSprite(ubin, 1) - 0.02 : 0;
  // Starts at a multiple of the tile's length, so that tiles stay fixed to the ground while the
  // camera moves. With tiles of 4 m and a start at 10, the first is at 8.
  for (let x = Math.floor(dari / panjang) * panjang; x < ke; x += panjang) {
    const tinggi = lereng.tinggiTanah(x);
    // Metres of rise per metre of way: 0.5 m over a tile of 2 m gives 0.25. The transform negates
    // it, as screen y grows downwards.
    const miring = (lereng.tinggiTanah(x + panjang) - tinggi) / panjang;
    ctx.save();
    // A little wider than its place, so that no seam shows.
    ctx.transform(1.004 * skala, -miring * skala, 0, skala, kam.keX(x), kam.keY(tinggi + naik));
    ctx.drawImage(ubin.bmp, 0, 0, ubin.w, ubin.h);
    ctx.restore();
  }
}

function gambarPagar(lukisan: Lukisan) {
  const { kam, lereng } = lukisan;
  const akhir = lereng.P - PAGAR.sisa;
  const pagar = spriteMalamPentoldaki(lukisan, 'tanah.pagar');
  pasangUbin(lukisan, pagar, Math.max(PAGAR.awal, kam.kiri()), Math.min(akhir, kam.kanan()), 'berdiri');
  if (kam.kiri() < PAGAR.awal + 0.6) {
    taruhDiDunia(lukisan, 'tanah.pagar-ujung-kiri', PAGAR.awal, lereng.tinggiTanah(PAGAR.awal));
  }
  if (kam.kanan() > akhir - 1) taruhDiDunia(lukisan, 'tanah.pagar-ujung-kanan', akhir, lereng.tinggiTanah(akhir));
}

function gambarTembok(lukisan: Lukisan, talud: Sprite) {
  const { ctx, kam } = lukisan;
  const warna = lukisan.malam ? TANAH_MALAM : TANAH_SIANG;
  isiTubuhTanah(lukisan, warna.dasar);
  if (lukisan.preset.talud) {
    // A pattern repeats the bitmap's real pixels, whose width may differ from the frame's `w`. A
    // frame of 512 over a bitmap of 256 needs twice the scale.
    const skala = (skalaSprite(talud, 0.8 * kam.skala()) * talud.w) / talud.bmp.width;
    isiTalud(lukisan, polaTalud(talud.bmp, ctx).pola, skala, 0.45);
  }
  // The shade starts at the camera's centre height and is strongest at the foot of the screen; the
  // decorations come later and are not darkened by it.
  isiGradasi(ctx, warna.atas, warna.bawah, kam.CY, kam.H);
  if (!lukisan.preset.talud) gambarBatuPolos(lukisan);
  gambarHiasanTembok(lukisan);
}

function gambarPapanMeter(lukisan: Lukisan, x: number, tinggi: number) {
  const { ctx, kam } = lukisan;
  const sprite = spriteMalamPentoldaki(lukisan, 'tanah.papan-meter');
  if (!sprite) return;
  taruh(ctx, sprite, kam.keX(x), kam.keY(tinggi), kam.skala());
  const skala = skalaSprite(sprite, kam.skala());
  const [tengahX, tengahY, lebar, tinggiPapan] = titikJangkar(sprite, 'papan');
  // The board's anchor is in sprite pixels, so its offset from the pivot is scaled and added to
  // where the pivot stands on the screen.
  const teksX = kam.keX(x) + (tengahX - sprite.pivot[0]) * skala;
  const teksY = kam.keY(tinggi) + (tengahY + 0.04 * tinggiPapan - sprite.pivot[1]) * skala;
  pakaiHurufPentoldaki(ctx, HURUF_JUDUL_PENTOLDAKI, 400, 0.62 * tinggiPapan * skala);
  ctx.fillStyle = '#4a2410';
  // The last argument is the widest the text may be; the canvas squeezes a longer one to fit the
  // board.
  ctx.fillText(teksMeter(x), teksX, teksY, lebar * skala);
}

function gambarJalanSprite(lukisan: Lukisan): boolean {
  const { kam } = lukisan;
  const talud = spriteMalamPentoldaki(lukisan, 'tanah.talud');
  const cor = spriteMalamPentoldaki(lukisan, 'tanah.jalan-cor');
  // Decided before anything is drawn, so the vector version never lands on a half-finished road.
  if (!talud || !cor) return false;
  // Fence and grass come before the wall, whose body covers their feet; the road then covers the
  // wall's upper edge.
  gambarPagar(lukisan);
  pasangUbin(lukisan, spriteMalamPentoldaki(lukisan, 'tanah.rumput-tepi'), kam.kiri() - 1, kam.kanan() + 1, 'berdiri');
  gambarTembok(lukisan, talud);
  pasangUbin(lukisan, cor, kam.kiri() - 2.3, kam.kanan() + 0.5, 'gantung');
  tiapTonggak(lukisan, PAPAN_METER, gambarPapanMeter);
  return true;
}

function gambarMerek({ ctx, kam }: Lukisan, x: number, tinggi: number) {
  // Makes the 14 px lettering 0.19 m high: at 70 pixels a metre the scale is 0.95.
  gayaMerek.skala = (0.19 * kam.skala()) / 14;
  gambarPapanMerek(ctx, kam.keX(x), kam.keY(tinggi + 0.1), gayaMerek);
}

/** The wall, the road on it, its fence and its signs. */
export function gambarJalan(lukisan: Lukisan) {
  if (!gambarJalanSprite(lukisan)) gambarJalanVektor(lukisan);
  tiapTonggak(lukisan, PAPAN_MEREK, gambarMerek);
}

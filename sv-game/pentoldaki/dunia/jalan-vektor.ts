/*
 * Draws the slope, its stone wall, the road, the fence and the metre signs as vectors, for when
 * the road's sprites cannot be used. Heights come from the slope, while the shared walkers in
 * tubuh-tanah trace the road and find the posts in view. Painting goes from the ground up, as the
 * road slab has to cover the top of the wall, and the fence and the signs stand on the slab.
 */
import { hafalkan } from '../../runtime/kanvas/hafalan';
import { type Ctx, jalurKotakBulat } from '../../runtime/kanvas/jalur';
import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import {
  garisPentoldaki,
  HURUF_BADAN_PENTOLDAKI,
  isiTepiPentoldaki,
  kotakBulatPentoldaki,
  pakaiHurufPentoldaki,
  WARNA_GARIS_PENTOLDAKI,
} from '../rupa';
import { type Lukisan, mulaiDiDunia, TEPI } from './lukisan';
import {
  isiTalud,
  isiTubuhTanah,
  PAGAR,
  PAPAN_METER,
  type Tonggak,
  teksMeter,
  telusuriJalan,
  tiapTonggak,
} from './tubuh-tanah';

const TEBAL_JALAN = 0.45;
const JARAK_SAMBUNGAN = 3;
/**
 * Takes its limits from PAGAR, so that the posts cover the same stretch as the rails.
 */
const TIANG_PAGAR: Tonggak = { ...PAGAR, jarak: 1.4, lebih: 0 };
const TINGGI_PALANG = [0.4, 0.75];

/** One whole stone over two halves. */
const polaBatu = hafalkan((ctx: Ctx, meter: number, warna: string) => {
  const ubin = buatPermukaan(Math.max(8, 0.9 * meter), Math.max(8, 1.1 * meter));
  // Read back from the canvas, whose size is in whole pixels, so that the stones fit the tile
  // exactly.
  const { width: w, height: h } = ubin.canvas;
  ubin.strokeStyle = warna;
  ubin.lineWidth = 2;
  // biome-ignore format: a short list
  for (const [x, y] of [[0, 0], [-w / 2, h / 2], [w / 2, h / 2]]) {
    // The upper stone fills the tile's width; the lower ones start half a width to either side,
    // and the repeat joins their halves. In a tile 40 wide they start at -20 and 20.
    jalurKotakBulat(ubin, x + 2, y + 2, w - 4, h / 2 - 4, 0.16 * w);
    ubin.stroke();
  }
  return ctx.createPattern(ubin.canvas, 'repeat');
}, 12);

function gambarBadanJalan(lukisan: Lukisan) {
  const { ctx, kam, lereng } = lukisan;
  const kiri = Math.floor(kam.kiri());
  const kanan = Math.ceil(kam.kanan());
  ctx.beginPath();
  telusuriJalan(lukisan, kiri, kanan);
  // Back from right to left along the underside, so that both edges make one closed outline.
  telusuriJalan(lukisan, kanan, kiri, -TEBAL_JALAN);
  isiTepiPentoldaki(ctx, lukisan.palet.jalan, 0.9 * 0.045 * kam.skala());
  // Joints sit at multiples of 3 m and so stay fixed to the road: with the view starting at 10 the
  // first is at 12.
  for (let x = Math.ceil(kiri / JARAK_SAMBUNGAN) * JARAK_SAMBUNGAN; x < kanan; x += JARAK_SAMBUNGAN) {
    const bawah = kam.keY(lereng.tinggiTanah(x + 0.2) - TEBAL_JALAN);
    garisPentoldaki(ctx, kam.keX(x), kam.keY(lereng.tinggiTanah(x)), kam.keX(x + 0.2), bawah, 2, 'rgba(60,35,20,.25)');
  }
}

function gambarTiang(lukisan: Lukisan, x: number, tinggi: number) {
  mulaiDiDunia(lukisan, x, tinggi);
  kotakBulatPentoldaki(lukisan.ctx, -5, -90, 10, 90, 3, '#d9b46a', 0.6 * TEPI);
  lukisan.ctx.restore();
}

function gambarPagar(lukisan: Lukisan) {
  const { ctx, kam, lereng } = lukisan;
  const dari = Math.max(PAGAR.awal, kam.kiri());
  const ke = Math.min(lereng.P - PAGAR.sisa, kam.kanan());
  // Nothing of the fence is in view, and the two limits would trace it backwards.
  if (dari >= ke) return;
  ctx.lineWidth = 0.06 * kam.skala();
  ctx.strokeStyle = '#b8924e';
  for (const naik of TINGGI_PALANG) {
    ctx.beginPath();
    telusuriJalan(lukisan, dari, ke, naik);
    ctx.stroke();
  }
  tiapTonggak(lukisan, TIANG_PAGAR, gambarTiang);
}

function gambarPapanMeter(lukisan: Lukisan, x: number, tinggi: number) {
  const { ctx } = lukisan;
  mulaiDiDunia(lukisan, x, tinggi);
  kotakBulatPentoldaki(ctx, -5, -105, 10, 105, 2, '#8a5a32', 0.8 * TEPI);
  kotakBulatPentoldaki(ctx, -42, -135, 84, 36, 7, '#fff3da', 0.8 * TEPI);
  pakaiHurufPentoldaki(ctx, HURUF_BADAN_PENTOLDAKI, 800, 20);
  ctx.fillStyle = WARNA_GARIS_PENTOLDAKI;
  ctx.fillText(teksMeter(x), 0, -116);
  ctx.restore();
}

export function gambarJalanVektor(lukisan: Lukisan) {
  const { ctx, kam, palet } = lukisan;
  isiTubuhTanah(lukisan, palet.tanah);
  // The tile is made for kam.K and kam.z is passed on as its scale, so a change of kam.z alone
  // asks for no new tile.
  if (lukisan.preset.talud) isiTalud(lukisan, polaBatu(ctx, kam.K, palet.talud), kam.z, 0.6);
  gambarBadanJalan(lukisan);
  gambarPagar(lukisan);
  tiapTonggak(lukisan, PAPAN_METER, gambarPapanMeter);
}

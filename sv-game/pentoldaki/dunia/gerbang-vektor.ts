// The night market without sprites, in centimetres from the foot of the gate.
import { type Ctx, jalurLingkaran, SEPUTARAN } from '../../runtime/kanvas/jalur';
import { garisPentoldaki, isiTepiPentoldaki, kotakBulatPentoldaki, lingkaranPentoldaki } from '../rupa';
import { type Lukisan, mulaiDiDunia, TEPI, warnaLampu } from './lukisan';
import { gambarTendaBelang } from './pemandangan-vektor';

/**
 * Up is negative. The rim's lowest point is 140 above the ground, which leaves room for the cabins
 * hanging from it.
 */
const RODA = { x: 460, y: -320, jari: 180, kabin: 8 };
const LAPAK = [
  { x: 240, lebar: 160, tenda: '#e8503f' },
  { x: 680, lebar: 180, tenda: '#35ae66' },
  { x: 900, lebar: 160, tenda: '#ff8f2e' },
];
/**
 * The width of 117 ends at the inner side of a post, whose middle is at 130 and whose half width
 * is 13.
 */
const DAUN = { lebar: 117, tinggi: 220 };
const JUMLAH_BOHLAM = 13;

function gambarBianglala(ctx: Ctx, t: number) {
  jalurLingkaran(ctx, RODA.x, RODA.y, RODA.jari);
  ctx.lineWidth = 9;
  ctx.strokeStyle = '#5fd2e0';
  ctx.stroke();
  for (let i = 0; i < RODA.kabin; i++) {
    // Just the cabin's place turns with the wheel; its box is drawn unrotated, so it stays
    // upright.
    const arah = 0.2 * t + (i * SEPUTARAN) / RODA.kabin;
    const x = RODA.x + RODA.jari * Math.cos(arah);
    const y = RODA.y + RODA.jari * Math.sin(arah);
    garisPentoldaki(ctx, RODA.x, RODA.y, x, y, 5, '#bfeef4');
    kotakBulatPentoldaki(ctx, x - 22, y, 44, 36, 12, warnaLampu(i), TEPI);
  }
  garisPentoldaki(ctx, RODA.x, RODA.y, RODA.x - 110, 0, 14, '#8a5a32');
  garisPentoldaki(ctx, RODA.x, RODA.y, RODA.x + 110, 0, 14, '#8a5a32');
  lingkaranPentoldaki(ctx, RODA.x, RODA.y, 16, '#ffd35a', TEPI);
}

function gambarLapak(ctx: Ctx, { x, lebar, tenda }: (typeof LAPAK)[number]) {
  const kiri = x - lebar / 2;
  kotakBulatPentoldaki(ctx, kiri, -120, lebar, 120, 4, '#fff3da', TEPI);
  kotakBulatPentoldaki(ctx, kiri + 16, -88, lebar - 32, 40, 4, '#ffd35a', 0.7 * TEPI);
  gambarTendaBelang(ctx, kiri - 12, -148, lebar + 24, tenda, 0.8 * TEPI);
}

/** `sisi` is -1 for the left leaf and 1 for the right one. */
function gambarDaun(ctx: Ctx, sisi: number, buka: number) {
  // An open leaf is drawn narrower, as if seen from its edge: 117 shrinks to about 21 at `buka` 1.
  // The outer side stays put, so the left leaf still starts at -117 and the right one then starts
  // at about 96.
  const lebar = DAUN.lebar * (1 - 0.82 * buka);
  const kiri = sisi < 0 ? -DAUN.lebar : DAUN.lebar - lebar;
  kotakBulatPentoldaki(ctx, kiri, -DAUN.tinggi, lebar, DAUN.tinggi, 5, '#c0823f', TEPI);
  for (let i = 1; i < 4; i++) {
    const x = kiri + (i * lebar) / 4;
    garisPentoldaki(ctx, x, 8 - DAUN.tinggi, x, -8, 3, '#8a5a32');
  }
}

function gambarLengkung(ctx: Ctx, t: number) {
  ctx.beginPath();
  ctx.moveTo(-160, -310);
  ctx.quadraticCurveTo(0, -510, 160, -310);
  ctx.lineTo(160, -272);
  ctx.quadraticCurveTo(0, -460, -160, -272);
  ctx.closePath();
  isiTepiPentoldaki(ctx, '#e8503f', TEPI);
  for (let i = 0; i < JUMLAH_BOHLAM; i++) {
    // Runs from about -0.92 to 0.92, symmetric around the middle, so no bulb sits on the very end
    // of the arch.
    const sisi = (2 * (i + 0.5)) / JUMLAH_BOHLAM - 1;
    // This alpha is left set, so the arch has to stay the last thing before the restore in
    // gambarGerbangVektor.
    ctx.globalAlpha = 0.7 + 0.3 * Math.sin(3 * t + i);
    // Follows the middle of the red band. At the centre its edges are at -410 and -366, and -291 -
    // 97 gives -388; at the ends -291 lies halfway between -310 and -272.
    lingkaranPentoldaki(ctx, 160 * sisi, -291 - 97 * (1 - sisi * sisi), 9, warnaLampu(i));
  }
}

export function gambarGerbangVektor(lukisan: Lukisan, buka: number) {
  const { ctx, lereng, t } = lukisan;
  // Opens the drawing state in centimetres that the restore at the end closes; the helpers above
  // count on it.
  mulaiDiDunia(lukisan, lereng.P, lereng.hP);
  gambarBianglala(ctx, t);
  for (const lapak of LAPAK) gambarLapak(ctx, lapak);
  for (let sisi = -1; sisi <= 1; sisi += 2) {
    gambarDaun(ctx, sisi, buka);
    // The left post stands on the slope, and reaches down to it.
    kotakBulatPentoldaki(ctx, 130 * sisi - 13, -320, 26, sisi < 0 ? 350 : 320, 5, '#a85a32', TEPI);
  }
  gambarLengkung(ctx, t);
  ctx.restore();
}

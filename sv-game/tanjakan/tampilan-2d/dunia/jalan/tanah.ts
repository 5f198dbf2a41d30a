// The ground from the road line down, the sidewalk behind it and the grass before it.
import { acakTetap, type Ctx, pxPerMeter } from '../../kuas';
import { elips, garisi, gradienTegak, isiTegak } from '../coret';
import { LAJU_LAPIS } from '../kamera';
import type { Zona2d } from '../tabel-zona';
import { TEPI_ZONA } from '../tepi/tabel';
import { adalahZonaAspal } from '../zona';
import { type InfoJalan, ikutiJalur, isiPita, type JalurJalan, jalurBawah, xJalur, yJalur } from './jalur';
import { gambarJalanLukis } from './lukis';
import { adaTeksturJalan, gambarJalanTekstur, gambarTanahSawit } from './tekstur';

const SLOT_RUMPUT = 230;

/**
 * The strip needs a stroke along the road line first, then tufts every half metre where the slot's
 * value allows one. The save and restore keep the round caps from reaching later layers.
 */
function gambarRumputTepi(ctx: Ctx, jalur: JalurJalan, warna: string) {
  const { n, wx } = jalur;
  ctx.save();
  ctx.lineJoin = 'round';
  ctx.lineCap = 'round';
  ikutiJalur(ctx, jalur, -1);
  garisi(ctx, warna, 7);
  ctx.beginPath();
  for (let slot = Math.floor(2 * wx[0]); slot <= 2 * wx[n - 1]; slot++) {
    const r = acakTetap(slot, 3, 11);
    if (r > 0.5) continue;
    // The value is at most 0.5 here, so blades are up to 9.5 px tall.
    const tinggi = 5 + 9 * r;
    const x = xJalur(jalur, slot / 2);
    const y = yJalur(jalur, x) - 3;
    ctx.moveTo(x - 2, y);
    ctx.lineTo(x - 4, y - tinggi);
    ctx.moveTo(x, y);
    ctx.lineTo(x + 1, y - 2 - tinggi);
    ctx.moveTo(x + 2, y);
    ctx.lineTo(x + 5, y - 0.8 * tinggi);
  }
  garisi(ctx, warna, 2.5);
  ctx.restore();
}

/**
 * The order matters: flat soil, road picture or estate soil, shading, and only then the painted
 * road, which therefore keeps its full colours. A road picture lies under the shading and ends the
 * work early.
 */
export function gambarTanah2d(ctx: Ctx, zona: Zona2d, { P, jalur, H, ty }: InfoJalan): void {
  jalurBawah(ctx, jalur, 0, H);
  ctx.fillStyle = zona.tanah;
  ctx.fill();
  // On false nothing has been drawn, so the painted road can take over completely.
  const bertekstur = gambarJalanTekstur(ctx, zona, jalur, P.zoom, H);
  if (!bertekstur && zona.id === 'sawit') gambarTanahSawit(ctx, jalur, pxPerMeter(P));
  jalurBawah(ctx, jalur, 8, H);
  isiTegak(ctx, gradienTegak('rgba(0,0,0,0)', 'rgba(0,0,0,0.45)', 0), H * ty, H);
  if (bertekstur) return;
  gambarJalanLukis(ctx, zona, jalur, H);
  if (!adalahZonaAspal(zona)) gambarRumputTepi(ctx, jalur, zona.rumput);
  ikutiJalur(ctx, jalur, 6);
  garisi(ctx, 'rgba(40,25,10,0.5)', 2);
}

/** A road picture brings its own kerb. */
export function gambarTrotoar(ctx: Ctx, zona: Zona2d, jalur: JalurJalan): void {
  // The same lookup decides in gambarTanah2d whether the road is a picture, so the painted kerb
  // appears only beside a painted road.
  if (!TEPI_ZONA[zona.id].trotoar || adaTeksturJalan(zona)) return;
  const malam = zona.id === 'malam';
  isiPita(ctx, jalur, -9, 0, malam ? '#5C5870' : '#C9C5BA');
  ikutiJalur(ctx, jalur, -9);
  garisi(ctx, malam ? '#8C88A4' : '#E7E3D8', 2);
}

export function gambarRumputDepan(ctx: Ctx, W: number, H: number, cam: number, waktu: number): void {
  // The factor is 1.5, so this grass passes faster than the road and looks nearer than it.
  const geser = cam * LAJU_LAPIS.rumput;
  ctx.save();
  ctx.lineCap = 'round';
  // One slot is added on both sides, as blades and clumps reach out of their own. With a shift of
  // 500 px the first slot is 1, which starts at -270.
  for (let k = Math.floor(geser / SLOT_RUMPUT) - 1; (k - 1) * SLOT_RUMPUT - geser < W; k++) {
    const kiri = k * SLOT_RUMPUT - geser;
    elips(
      ctx,
      kiri + 115 + 40 * acakTetap(k, 1, 33),
      H - 6,
      46 + 24 * acakTetap(k, 2, 33),
      22 + 10 * acakTetap(k, 3, 33),
      'rgba(70,110,50,0.22)',
    );
    for (let j = 0; j < 3; j++) {
      const x = kiri + (j * SLOT_RUMPUT) / 3 + 20 * acakTetap(k, j, 31);
      for (let bilah = 0; bilah < 5; bilah++) {
        // Five blades use the keys 7k to 7k + 4, so neighbouring slots never share one.
        const tinggi = 18 + 30 * acakTetap(7 * k + bilah, j, 32);
        // Each blade sways by 5 px around a fixed lean that runs from -14 to 14 px, which fans the
        // tuft out.
        const ayun = 5 * Math.sin(1.6 * waktu + 1.7 * k + j + bilah) + 7 * (bilah - 2);
        // Every blade is its own path because its stroke width differs.
        ctx.beginPath();
        ctx.moveTo(x + 3 * (bilah - 2), H + 4);
        ctx.quadraticCurveTo(x + 3 * (bilah - 2), H - tinggi / 2, x + ayun, H - tinggi);
        garisi(ctx, 'rgba(16,34,14,0.6)', 4 + 3 * acakTetap(bilah, j, 34));
      }
    }
  }
  ctx.restore();
}

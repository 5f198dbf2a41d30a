import { hafalkan } from '../../runtime/kanvas/hafalan';
import { proyeksiY, X_PUSAT } from '../jalur';
import { dasarTangga, konteksTangga, presetKualitas } from '../keadaan';
import { hashAcak } from '../seni/acak';
import { pijar } from '../seni/cap';
import { type Ctx, isiJalur, jalurPoligon } from '../seni/kanvas';
import { spriteSkala } from '../seni/sprite';
import { DALAM_ANAK_TANGGA, LEBAR, NAIK_ANAK_TANGGA } from '../tetapan';
import type { Pandangan } from './pandangan';
import { pilih, taruh } from './taruh';

const BATU = ['dunia.lembah.batu-melayang-a', 'dunia.lembah.batu-melayang-b', 'dunia.lembah.batu-melayang-c'];
/** The step of the first floating rock, and the steps between two. */
const [BATU_PERTAMA, JARAK_BATU] = [-35, 70];

const SKALA_BIBIR = 0.56;
const [LEBAR_JURANG, DALAM_JURANG] = [1800, 620];
// biome-ignore format: a polygon
const BIBIR_CADANGAN = [[-380, 0], [380, 0], [300, 60], [120, 150], [-60, 90], [-260, 130]];

/** The rocks that float beside the stair below ground, between two heights of the drawing. */
function gambarBatuLembah(ctx: Ctx, t: number, atas: number, bawah: number) {
  if (!presetKualitas().paralaks) return;
  for (let n = BATU_PERTAMA, diKiri = false; n > dasarTangga(); n -= JARAK_BATU, diKiri = !diKiri) {
    const tinggi = proyeksiY(NAIK_ANAK_TANGGA * n, DALAM_ANAK_TANGGA);
    if (tinggi > bawah + 200) return;
    if (tinggi < atas - 200) continue;
    const x = X_PUSAT + (diKiri ? -1 : 1) * (250 + 80 * hashAcak(n, 31));
    const y = tinggi + 6 * Math.sin(0.9 * t + n);
    pijar(ctx, x, y - 20, 70, 'rgba(142,68,216,.8)', 0.35 + 0.12 * Math.sin(1.7 * t + n));
    taruh(ctx, pilih(BATU, hashAcak(n, 32)), x, y, 0.42, diKiri);
  }
}

const gelapJurang = hafalkan((ctx: Ctx) => {
  const gradien = ctx.createLinearGradient(0, 0, 0, DALAM_JURANG);
  gradien.addColorStop(0, 'rgba(20,6,40,0)');
  gradien.addColorStop(0.35, 'rgba(16,5,34,.75)');
  gradien.addColorStop(1, 'rgba(10,2,22,.97)');
  return gradien;
}, 1);

/** The chasm under wall 2. `rasio` is the canvas's pixels to a unit. */
function gambarBibirJurang(ctx: Ctx, x: number, y: number, rasio: number) {
  ctx.save();
  ctx.translate(x, y);
  ctx.fillStyle = gelapJurang(ctx);
  // The last colour goes on below the gradient: zoomed out, the sky would show again under the chasm.
  ctx.fillRect(-LEBAR_JURANG / 2, 0, LEBAR_JURANG, 2 * DALAM_JURANG);
  const bibir = spriteSkala('dunia.lembah.bibir-jurang', SKALA_BIBIR * rasio, '#1B0F33', 0.42);
  if (!taruh(ctx, bibir, 0, 4, SKALA_BIBIR)) {
    jalurPoligon(ctx, BIBIR_CADANGAN);
    isiJalur(ctx, '#4A2F63', 4, '#22122F');
  }
  ctx.restore();
}

const kakiTembok = { x: 0, y: 0 };

/** What lies behind the track below ground, as far as it is in view. */
export function gambarLembah(ctx: Ctx, t: number, { atas, bawah, terendah }: Readonly<Pandangan>) {
  if (terendah < 0) gambarBatuLembah(ctx, t, atas, bawah);
  if (terendah > dasarTangga() + 3) return;
  konteksTangga.J.posTembok(2, kakiTembok);
  gambarBibirJurang(ctx, kakiTembok.x, kakiTembok.y, ctx.canvas.width / LEBAR);
}

// The world's upright things on their way through the depth order.
import { ingat } from '../../../../runtime/kanvas/hafalan';
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { WARNA_TIM } from '../../../../shared/tanjakan/tabel-25d';
import { gambarSprite, hitungKedalaman, infoGambar, isiBergaris, RENDER_25, type TitikLayar } from '../../../kanvas';
import { skalaSprite } from '../skala';
import { buatTugasGambar, type Kumpul } from '../tugas';

/** A thing with its foot on (x, y). */
export interface Benda extends TitikLayar {
  id: string;
  u: number;
  v: number;
  skala: number;
  cermin: boolean;
  alfa: number;
  /** Its painter's own: a level of fog, a number in a row. */
  nomor: number;
  lukis: Pelukis;
}
export type Pelukis = (ctx: Ctx, benda: Benda) => unknown;

/** Enters a sprite at its own scale and in its own place of the order, unless told otherwise. */
export type Taruh = (id: string, u: number, v: number, lukis?: Pelukis, kunci?: number) => Benda;

/** Makes the sprite ids of a family, each of them once. */
export const keluarga = (awalan: string) => ingat((nama: string) => `${awalan}.${nama}`);

export function lukisBenda(ctx: Ctx, benda: Benda): boolean {
  return gambarSprite(ctx, benda.id, benda.x, benda.y, benda.skala, benda);
}

/** Whether any of its picture is on the canvas, mirrored or not. The range in metres covers four times as much. */
export function tampak({ id, x, y, skala }: Benda): boolean {
  const info = infoGambar(id);
  if (!info) return false;
  const sisi = Math.max(info.pivot[0], info.w - info.pivot[0]) * skala;
  const atas = y - info.pivot[1] * skala;
  return x + sisi > 0 && x - sisi < RENDER_25.W && atas < RENDER_25.H && atas + info.h * skala > 0;
}

const lukisBilaTampak: Pelukis = (ctx, benda) => tampak(benda) && lukisBenda(ctx, benda);

export function buatPenaruh() {
  const tugas = buatTugasGambar<Benda>(
    () => ({ id: '', u: 0, v: 0, x: 0, y: 0, skala: 1, cermin: false, alfa: 1, nomor: 0, lukis: lukisBenda }),
    (ctx, benda) => benda.lukis(ctx, benda),
  );
  let kumpul: Kumpul;

  const taruh: Taruh = (id, u, v, lukis = lukisBilaTampak, kunci = hitungKedalaman(u, v)) => {
    const benda = tugas.tambah(kumpul, kunci);
    RENDER_25.proj.keLayar(u, v, 0, benda);
    benda.id = id;
    benda.u = u;
    benda.v = v;
    benda.skala = skalaSprite(id) * RENDER_25.proj.zoom;
    benda.cermin = false;
    benda.alfa = 1;
    benda.nomor = 0;
    benda.lukis = lukis;
    return benda;
  };

  /** Starts a frame's collecting. */
  return (ke: Kumpul): Taruh => {
    kumpul = ke;
    tugas.ulang();
    return taruh;
  };
}

/** A string of five pennants between two points of the screen. */
export function gambarUmbul(ctx: Ctx, x0: number, y0: number, x1: number, y1: number, nomor: number): void {
  const { zoom } = RENDER_25.proj;
  const lendut = 10 * zoom;
  ctx.beginPath();
  ctx.moveTo(x0, y0);
  ctx.quadraticCurveTo((x0 + x1) / 2, (y0 + y1) / 2 + lendut, x1, y1);
  isiBergaris(ctx, '', 1.5 * zoom, '#4A3424');
  for (let awal = 1; awal <= 2; awal++) {
    ctx.beginPath();
    for (let i = awal; i <= 5; i += 2) {
      const f = i / 6;
      const x = x0 + (x1 - x0) * f;
      const y = y0 + (y1 - y0) * f + 2 * f * (1 - f) * lendut;
      ctx.moveTo(x - 5 * zoom, y);
      ctx.lineTo(x + 5 * zoom, y);
      ctx.lineTo(x + 1.5 * zoom * Math.sin(2.4 * RENDER_25.waktu + i + nomor), y + 11 * zoom);
      ctx.closePath();
    }
    isiBergaris(ctx, (awal + nomor) & 1 ? '#F4F1E8' : '#D8322A', 1, WARNA_TIM.garis);
  }
}

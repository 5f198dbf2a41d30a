/*
 * Draws round viewer portraits on the canvas: a coloured disc with the initial, then a small level
 * dot at the lower right. Both sizes take name colours and initials from one lookup and levels
 * from the coin totals in the page state, so a viewer looks alike in a team panel and on a result
 * card.
 */
import { gelarLevel, hurufAwal, levelDariKoin, warnaAvatar } from '../../../shared/hud';
import {
  gambarElipsLomba,
  isiGarisLomba,
  jalurElipsLomba,
  jalurPoligonLomba,
  type OpsiTeksLomba,
  taruhLomba,
  tulisTeksLomba,
} from '../kanvas';
import type { PentasLomba } from '../pentas';
import { ingat, teksBulat } from './teks';

const WARNA_ANGKA_LEVEL = '#1A0E0A';
const ANGKA_LEVEL: OpsiTeksLomba = { huruf: 'teks', tebal: 0 };
const HURUF_KECIL: OpsiTeksLomba = { tebal: 3, bayang: false };
const HURUF_BESAR: OpsiTeksLomba = { tebal: 4 };
// biome-ignore format: one outline
const MAHKOTA = [[-8, 0], [-10, -10], [-4.5, -5.5], [0, -13], [4.5, -5.5], [10, -10], [8, 0]] as const;

const rupaNama = ingat((nama: string) => ({ warna: warnaAvatar(nama), huruf: hurufAwal(nama) }));
const rupaLevel = ingat((koin: number) => {
  const level = levelDariKoin(koin);
  return { level, warna: gelarLevel(level).warna };
});

/** A viewer's supporter level and its colour. */
export const levelPenonton = ({ keadaan }: PentasLomba, nama: string) => rupaLevel(keadaan.kt[nama] ?? 0);

function gambarTitikLevel(pentas: PentasLomba, nama: string, x: number, y: number, jari: number, px: number) {
  const { ctx } = pentas.konteks;
  const { level, warna } = levelPenonton(pentas, nama);
  // Level 1 gets no dot, which covers viewers without a coin entry, as they count as 0 coins.
  if (level <= 1) return;
  gambarElipsLomba(ctx, x, y, jari, jari, warna, jari / 4);
  tulisTeksLomba(ctx, teksBulat(level), x, y, px, WARNA_ANGKA_LEVEL, ANGKA_LEVEL);
}

/** The badge of a team panel. */
export function gambarAvatarKecilLomba(
  pentas: PentasLomba,
  x: number,
  y: number,
  jari: number,
  nama: string,
  mahkota: boolean,
) {
  const { ctx } = pentas.konteks;
  const { palet } = pentas.rupa;
  const { warna, huruf } = rupaNama(nama);
  gambarElipsLomba(ctx, x, y, jari, jari, warna, 3);
  tulisTeksLomba(ctx, huruf, x, y + 1, 1.1 * jari, palet.putih, HURUF_KECIL);
  // The dot's centre lies near the rim: for a radius of 20 it is 15 to the right and 14 down.
  gambarTitikLevel(pentas, nama, x + 0.75 * jari, y + 0.7 * jari, 7, 9);
  if (!mahkota) return;
  // The origin moves to the top of the disc, so the crown's base at height 0 rests on the rim and
  // its middle peak rises 13 above it. The restore below ends this shift.
  taruhLomba(ctx, x, y - jari);
  jalurPoligonLomba(ctx, MAHKOTA);
  isiGarisLomba(ctx, palet.emas, 2);
  ctx.restore();
}

/** The portrait of a result card. */
export function gambarAvatarMvpLomba(
  pentas: PentasLomba,
  x: number,
  y: number,
  jari: number,
  nama: string,
  cincin: string,
) {
  const { ctx } = pentas.konteks;
  const { warna, huruf } = rupaNama(nama);
  gambarElipsLomba(ctx, x, y, jari, jari, warna, 4);
  tulisTeksLomba(ctx, huruf, x, y + 2, 1.05 * jari, pentas.rupa.palet.putih, HURUF_BESAR);
  // The ring runs 4 outside the disc and has no fill, which would cover the portrait. The level
  // dot comes after it and so lies on top.
  jalurElipsLomba(ctx, x, y, jari + 4, jari + 4);
  isiGarisLomba(ctx, null, 4, cincin);
  gambarTitikLevel(pentas, nama, x + 0.75 * jari, y + 0.72 * jari, 12, 13);
}

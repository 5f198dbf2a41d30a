import { ambilAvatar } from '../../../runtime/kanvas/dua-kubu/avatar';
import { ingat } from '../../../runtime/kanvas/hafalan';
import { type Ctx, jalurLingkaran } from '../../../runtime/kanvas/jalur';
import { hurufAwal, warnaAvatar } from '../../../shared/hud/teks';
import { isiBergaris } from './bentuk';
import { gambarTeks } from './teks';

export interface OpsiAvatar {
  /** Width and colour of the ring. */
  tebal?: number;
  garis?: string;
}

const warnaNama = (nama: string): string => warnaAvatar(nama || '?');

/** A viewer's picture, already cut round, or null as long as there is none; asking starts the load. */
export const muatAvatar = (alamat: unknown) =>
  typeof alamat === 'string' && alamat.startsWith('https://') ? ambilAvatar(alamat) : null;

const rupaNama = ingat((nama: string) => ({ warna: warnaNama(nama), huruf: hurufAwal(nama) || '?' }));
const TANPA_OPSI: OpsiAvatar = {};
const TEKS_HURUF = { tebal: 0 };

/** A viewer's picture in a ring, or the initial on the name's colour. */
export function gambarAvatar(
  ctx: Ctx,
  nama: string,
  av: string | undefined,
  x: number,
  y: number,
  r: number,
  opsi = TANPA_OPSI,
): void {
  if (!(r > 0)) return;
  const { warna, huruf } = rupaNama(nama);
  const foto = muatAvatar(av);
  ctx.save();
  jalurLingkaran(ctx, x, y, r);
  isiBergaris(ctx, warna, 0);
  TEKS_HURUF.tebal = Math.max(2, 0.12 * r);
  if (foto) ctx.drawImage(foto, x - r, y - r, 2 * r, 2 * r);
  else gambarTeks(ctx, huruf, x, y + 0.06 * r, 1.15 * r, '#FFFFFF', TEKS_HURUF);
  isiBergaris(ctx, '', opsi.tebal ?? Math.max(2.5, 0.14 * r), opsi.garis ?? '#FFFFFF');
  ctx.restore();
}

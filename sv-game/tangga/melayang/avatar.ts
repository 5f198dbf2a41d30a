import { ambilAvatar } from '../../runtime/kanvas/dua-kubu/avatar';
import { type KanvasAvatar, latarNama } from '../../runtime/kanvas/dua-kubu/wajah';
import { hafalkan } from '../../runtime/kanvas/hafalan';
import { buatPermukaan } from '../../runtime/kanvas/permukaan';
import { PALET } from '../gaya';
import { keadaanTangga as S } from '../keadaan';
import { gambarDiTengah } from '../seni/cap';
import { type Ctx, isiJalur, jalurElips, jalurLingkaran } from '../seni/kanvas';
import { hurufTangga } from '../seni/teks';

const UKURAN_WAJAH_M = 96;
const [WAJAH_MAKS, CHIP_AVATAR_MAKS] = [300, 400];
const RAPAT = 2;

/** The face of a viewer without a picture: his initial on a colour that his name chooses. */
const buatWajahInisial = hafalkan((nama: string) => {
  const sisi = UKURAN_WAJAH_M;
  const ctx = buatPermukaan(sisi, sisi);
  const [awal = '?'] = nama.replace(/^UJI\s*·/i, '').trim();
  jalurLingkaran(ctx, sisi / 2, sisi / 2, sisi / 2);
  isiJalur(ctx, latarNama(nama));
  ctx.clip();
  jalurElips(ctx, sisi / 2, 0.98 * sisi, 0.36 * sisi, 0.26 * sisi);
  isiJalur(ctx, 'rgba(255,255,255,.55)');
  Object.assign(ctx, { font: hurufTangga('judul', sisi / 2), textAlign: 'center', textBaseline: 'middle' });
  Object.assign(ctx, { lineJoin: 'round', lineWidth: 6, strokeStyle: PALET.garis, fillStyle: '#FFFFFF' });
  ctx.strokeText(awal.toUpperCase(), sisi / 2, 0.46 * sisi);
  ctx.fillText(awal.toUpperCase(), sisi / 2, 0.46 * sisi);
  return ctx.canvas;
}, WAJAH_MAKS);

/** A viewer's round picture, or his initial until that has come. */
export const wajahPenonton = (nama: string, av?: string): KanvasAvatar => ambilAvatar(av) ?? buatWajahInisial(nama);

/** Kept by the face itself, so a chip is made anew as soon as the picture is there. */
const buatChipAvatar = hafalkan((wajah: KanvasAvatar, ukuran: number, cincin: string) => {
  const jari = ukuran / 2;
  const ctx = buatPermukaan(RAPAT * (ukuran + 6), RAPAT * (ukuran + 6));
  ctx.scale(RAPAT, RAPAT);
  ctx.translate(jari + 3, jari + 3);
  jalurLingkaran(ctx, 0, 0, jari + 2);
  isiJalur(ctx, PALET.garis);
  jalurLingkaran(ctx, 0, 0, jari + 0.5);
  isiJalur(ctx, cincin);
  jalurLingkaran(ctx, 0, 0, jari - 1.5);
  ctx.clip();
  ctx.imageSmoothingQuality = 'high';
  ctx.drawImage(wajah, 1.5 - jari, 1.5 - jari, ukuran - 3, ukuran - 3);
  return ctx.canvas;
}, CHIP_AVATAR_MAKS);

/** A viewer's face in a ring. Each whole size is a picture of its own: scale the context for an animation. */
export function gambarChipAvatar(
  ctx: Ctx,
  nama: string,
  av: string | undefined,
  x: number,
  y: number,
  ukuran: number,
  cincin: string,
) {
  gambarDiTengah(ctx, buatChipAvatar(wajahPenonton(nama, av), Math.round(ukuran), cincin), x, y, 1 / RAPAT);
}

/** The address of a viewer's picture: that of his last gift, else the roster's. */
export const avatarNama = (nama: string): string | undefined => S.fotoNama.get(nama) ?? S.roster[nama]?.av;

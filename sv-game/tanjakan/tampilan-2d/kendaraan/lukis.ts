/*
 * Chooses a painter by the kind's row in the table and falls back until something is drawn. The
 * row's fields are tested in a fixed order, so a kind with a picture of its own never reaches the
 * rig painters. A painter that lacks its art answers null, which passes the vehicle on to the next
 * choice and finally to the plain shape.
 */
import type { Ctx, Proyeksi2d } from '../kuas';
import { gambarKendaraanKode } from './lukis-kode';
import { gambarDeret, gambarRig, gambarRigMuatan } from './lukis-rig';
import { gambarKendaraanSederhana } from './lukis-sederhana';
import { gambarKendaraanSprite } from './lukis-sprite';
import { gambarRigTerbang } from './lukis-terbang';
import { ambilKendaraan2d } from './tabel';
import type { HasilGambarKendaraan, OpsiGambarKendaraan, PelukisKendaraan } from './tipe';

const gambarDariSeni: PelukisKendaraan = (ctx, P, jenis, x, opsi) => {
  const kendaraan = ambilKendaraan2d(jenis);
  if (!kendaraan) return null;
  const { rig, panjang } = kendaraan;
  if (kendaraan.sprite) {
    return (
      gambarKendaraanSprite(ctx, P, jenis, x, opsi) ?? gambarRig(ctx, P, 'van', x, { ...opsi, panjang, pose: null })
    );
  }
  if (kendaraan.deret) return gambarDeret(ctx, P, jenis, x, opsi);
  if (!rig) return gambarKendaraanKode(ctx, P, jenis, x, opsi);
  if (kendaraan.terbang) return gambarRigTerbang(ctx, P, rig, x, opsi);
  const hasil =
    kendaraan.atas || kendaraan.penumpang ? gambarRigMuatan(ctx, P, jenis, x, opsi) : gambarRig(ctx, P, rig, x, opsi);
  // A missing ojol rig skips the van, so that the plain motorbike is drawn instead.
  return hasil ?? (rig === 'ojol' ? null : gambarRig(ctx, P, 'van', x, { ...opsi, panjang }));
};

/** Draws any kind at a road position: from its pictures, else as a stretched van, else as a plain shape. */
export const gambarKendaraan2d = (
  ctx: Ctx,
  P: Proyeksi2d,
  jenis: string,
  x: number,
  opsi: OpsiGambarKendaraan = {},
): HasilGambarKendaraan => gambarDariSeni(ctx, P, jenis, x, opsi) ?? gambarKendaraanSederhana(ctx, P, jenis, x, opsi);

import { ambilGambarP2, ambilKendaraanP2, pxPerMeter } from '../kuas';
import { arahHadap, poseDiJalan } from './pose';
import { diAtas, masukSumbu } from './sumbu';
import { ambilKendaraan2d, hadapSprite } from './tabel';
import type { PelukisKendaraan } from './tipe';

/** How far apart a single picture touches the road, as a share of its length. */
export const JARAK_TAPAK = 0.62;

/** A vehicle that is one picture: a character hops and rocks, a machine judders. */
export const gambarKendaraanSprite: PelukisKendaraan = (ctx, P, jenis, x, opsi) => {
  const kendaraan = ambilKendaraan2d(jenis);
  if (!kendaraan?.sprite) return null;
  const gambar = ambilGambarP2(kendaraan.sprite);
  const entri = ambilKendaraanP2(kendaraan.sprite);
  if (!gambar || !entri) return null;

  const { waktu: t = 0, panjang = kendaraan.panjang } = opsi;
  const dir = arahHadap(opsi.dir);
  const px = pxPerMeter(P);
  const w = panjang * px;
  const h = (w * gambar.height) / gambar.width;
  const { pr, pf, pm, sudut } = poseDiJalan(P, x, dir, JARAK_TAPAK * panjang, 0);
  const ayun = Math.sin(7 * t + x);
  ctx.save();
  ctx.globalAlpha *= opsi.alfa ?? 1;
  masukSumbu(
    ctx,
    pm.x,
    pm.y + (kendaraan.tokoh ? -0.09 * px * Math.abs(ayun) : 0.6 * Math.sin(23 * t + 3 * x)),
    sudut,
    dir,
  );
  if (kendaraan.tokoh) ctx.rotate(0.05 + 0.025 * ayun);
  ctx.scale(hadapSprite(kendaraan.sprite), 1);
  ctx.drawImage(gambar, -w / 2, -h * entri.dasar, w, h);
  ctx.restore();
  return { pm: diAtas(pm, 0.45 * h), sudut, atas: diAtas(pm, 0.92 * h), depan: pf, belakang: pr, tinggi: h };
};

// The result's picture: the host's car before the building that it reached, or before the one that it lost.
import { SEPUTARAN } from '../../../runtime/kanvas/jalur';
import { gambarKilau, type LukisHasil, RENDER_25 } from '../../kanvas';
import type { buatPemandangan } from '../bingkai/pemandangan';
import { gambarBayanganKendaraan } from '../dunia';
import type { Pentas2d } from '../keadaan';
import { gambarKendaraan2d, type OpsiGambarKendaraan, panjangKendaraan, rigHost } from '../kendaraan';
import { type Gambar2d, gambarEfekFx, type Proyeksi2d, PX_PER_METER_2D } from '../kuas';
import { gambarPiala } from '../momen/piala';

export interface BahanLukisHasil {
  V: Pentas2d['V'];
  pemandangan: Pick<ReturnType<typeof buatPemandangan>, 'gambarGedungHasil'>;
  hostKarakter(): Gambar2d | null;
}

/** What is shown of a building, with room for what rises from its roof, and the pavement that it stands on. */
const KOTAK = { w: 660, h: 400, trotoar: 60 };
/** The car is larger than beside its building on the road, and leaves room for the trophy. */
const ZOOM_MOBIL = 1.4;
const PX = PX_PER_METER_2D * ZOOM_MOBIL;
const PIALA = { jarak: 64, besar: 74 };
/** A level road through the origin. */
const DATAR: Proyeksi2d = {
  zoom: ZOOM_MOBIL,
  h: () => 0,
  sx: (x) => x * PX,
  sy: (y) => -y * PX,
  syH: (_, naik) => -naik * PX,
};

export function buatLukisHasil({ V, pemandangan, hostKarakter }: BahanLukisHasil): LukisHasil {
  const opsi: OpsiGambarKendaraan = {};

  return (ctx, w, h, menang) => {
    const { waktu } = RENDER_25;
    const s = Math.min(w / KOTAK.w, h / KOTAK.h);
    const rig = rigHost(V.mobil);
    ctx.scale(s, s);
    ctx.translate(0, -KOTAK.trotoar);
    pemandangan.gambarGedungHasil(ctx, menang);
    const panjang = panjangKendaraan(rig);
    ctx.translate(menang ? -PIALA.jarak / 2 : 0, 0.6 * KOTAK.trotoar);
    gambarBayanganKendaraan(ctx, DATAR, 0, panjang, 1);
    if (!menang) gambarEfekFx(ctx, 'asap-hitam', 0.4 * panjang * PX, -2.6 * PX, 3 * PX, (0.5 * waktu) % 1, 0.9);
    opsi.bodiGanti = hostKarakter();
    opsi.angkat = menang ? 0.18 * Math.abs(Math.sin(5 * waktu)) : 0;
    const { atas } = gambarKendaraan2d(ctx, DATAR, rig, 0, opsi);
    if (menang) {
      gambarPiala(ctx, (panjang / 2) * PX + PIALA.jarak, 4, PIALA.besar);
      return;
    }
    for (let i = 0; i < 4; i++) {
      const sudut = 3 * waktu + (i * SEPUTARAN) / 4;
      gambarKilau(ctx, atas.x + 90 * Math.cos(sudut), atas.y - 20 + 26 * Math.sin(sudut), 20, 0.9, sudut);
    }
  };
}

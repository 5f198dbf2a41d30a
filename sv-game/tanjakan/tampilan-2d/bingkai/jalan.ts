// What happens on the road: the host, the pushers, their effects and the weather around them.
import { RENDER_25 } from '../../kanvas';
import { gambarBayanganKendaraan } from '../dunia';
import { posisiHost, setengahHost } from '../keadaan';
import { gambarKendaraan2d, type OpsiGambarKendaraan, type PoseHost, rigHost } from '../kendaraan';
import { type Ctx, pxPerMeter } from '../kuas';
import { gambarCuaca, gambarEfekZona } from '../layar/cuaca';
import { gambarJejakHost } from '../layar/laju';
import { dalamLayar, gambarPendorongDarat, gambarPendorongUdara } from '../pendorong/lukis';
import { rantaiPose, titikDorong } from '../pendorong/rantai';
import type { Tata2d } from '../pendorong/tata';
import type { Ruang2d } from '../ruang';

export function buatLapisJalan(ruang: Ruang2d) {
  const { S, V, P, host, pemandangan, efek, efekVideo, vfx, wilayah } = ruang;
  const opsiHost: OpsiGambarKendaraan = { dir: 1, pantul: ruang.pantulHost };

  function gambarHost(ctx: Ctx, dx: number, dy: number) {
    opsiHost.angkat = host.angkat * (1 - V.diam);
    opsiHost.waktu = RENDER_25.waktu;
    opsiHost.pose = V.pose;
    opsiHost.sudutPaksa = V.pose?.sudut;
    opsiHost.putarEkstra = host.putarEkstra;
    opsiHost.bodiGanti = ruang.hostKarakter();
    ctx.save();
    ctx.translate(dx, dy);
    gambarKendaraan2d(ctx, P, rigHost(V.mobil), posisiHost(ruang), opsiHost);
    ctx.restore();
  }

  /** The host once more, above the weather, the rams and its own streaks, and the flyers. */
  function gambarLapisUdara(ctx: Ctx, tata: Tata2d) {
    // Exactly over the first drawing, or a shaking car would show twice.
    if (S.fase !== 'hasil') gambarHost(ctx, V.shake.x, V.shake.y);
    gambarPendorongUdara(ctx, ruang, tata);
  }

  function gambarTokoh(ctx: Ctx, x: number) {
    const belakang = titikDorong(ruang, 'maju');
    const depan = titikDorong(ruang, 'mundur');
    wilayah.gambarTokoh(ctx, { x: P.sx(x), y: P.syH(x, 0), belakang, depan, px: pxPerMeter(P) });
  }

  function gambar(ctx: Ctx, pose: PoseHost, tata: Tata2d, dt: number) {
    const x = posisiHost(ruang);
    const px = pxPerMeter(P);
    const { selip } = host.suspensi;
    efek.gambarBelakang(ctx);
    wilayah.gambarDunia(ctx, pose.pm);
    gambarEfekZona(ctx, efekVideo, pemandangan.zona(), RENDER_25.H * V.ty);
    const lajuBan = V.vT * (1 + 0.8 * V.diam) + Math.sign(V.vT) * selip * 14;
    pemandangan.gambarDebu(x, lajuBan, (V.aspal ? 0.3 : 1) + 0.9 * selip, dt);
    for (const p of tata.darat) if (dalamLayar(P, p)) gambarBayanganKendaraan(ctx, P, p.x, p.len, p.alfa);
    gambarBayanganKendaraan(ctx, P, x, 2 * setengahHost(ruang), 1);

    rantaiPose(ruang, tata);
    gambarPendorongDarat(ctx, P, tata, dt);
    gambarHost(ctx, V.shake.x, V.shake.y);
    if (wilayah.aktif) gambarTokoh(ctx, x);
    gambarCuaca(ctx, ruang, efekVideo, pose.pm, dt);
    gambarJejakHost(ctx, pose.pm, px, V.diam);
    // In a crowd a ram is always flaring somewhere, so the host stands in front of them.
    efek.gambar(ctx);
    vfx.perbarui(dt);
    vfx.gambar(ctx);
    efekVideo.gambarGelap(ctx);
    if (S.fase === 'hasil' || !ruang.momen2d.aktif()) gambarLapisUdara(ctx, tata);

    if (selip > 0.5 && Math.random() < 10 * dt) {
      vfx.debuBan(pose.pm.x - 0.6 * setengahHost(ruang) * px, P.syH(x, 0), 1, selip);
    }
  }

  return { gambar, gambarLapisUdara };
}

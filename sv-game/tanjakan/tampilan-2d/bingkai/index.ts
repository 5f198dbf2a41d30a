// One frame of the view, from the sky to the scenes that cover everything.
import { adalahJurus } from '../../../shared/tanjakan/jurus';
import { gambarLatarTunggu, hitungSisaDorong, mulaiBingkai25, RENDER_25, siapkanKonteks } from '../../kanvas';
import type { Ctx } from '../kuas';
import { gambarKilat } from '../layar/cuaca';
import type { Ruang2d } from '../ruang';
import { KUALITAS_2D } from '../tetapan';
import { buatBunyiBingkai } from './bunyi';
import { buatLapisDepan } from './depan';
import { buatGerakBingkai } from './gerak';
import { buatLapisJalan } from './jalan';

/** After a long pause the scenes go on where they were, s. */
const LANGKAH_ADEGAN_MAKS = 0.1;

/** While they have held the game up for so much longer than it ran, no further WIN gift does, s. */
const LEBIH_MAKS = 10;

/** The result draws a frame; `alfa` is the loop's fraction between the core's last two steps. */
export function buatBingkai2d(ruang: Ruang2d, ctx: Ctx): (dt: number, alfa: number) => void {
  const { G, S, V, inti, antre, momen2d, videoWin, wilayah, efekVideo } = ruang;
  const gerakkan = buatGerakBingkai(ruang);
  const jalan = buatLapisJalan(ruang);
  const depan = buatLapisDepan(ruang);
  const bunyikan = buatBunyiBingkai(ruang);
  let tata = ruang.tataAktor();
  /** Above the gift cards, but a flyer that still has metres left would hide what a result says. */
  const gambarLapisUdara = (atas: Ctx) => {
    if (S.fase !== 'hasil') jalan.gambarLapisUdara(atas, tata);
  };

  /** Seconds for which scenes have lately held the game up beyond those that it ran. */
  let lebih = 0;

  function jurusMendorong() {
    for (const a of antre.aktor) if (!a.selesai && adalahJurus(a.kind) && hitungSisaDorong(a.pushes) > 0) return true;
    return false;
  }

  function majukanAdegan(dt: number) {
    lebih = Math.max(0, lebih + (depan.adaAdegan() ? dt : -dt));
    // Each has the whole screen, so that one waits for the other's end, and a WIN gift lets the dearer move go first.
    // It also waits for a result's end: only then does the counter take it.
    const boleh = !wilayah.beku && S.fase !== 'hasil' && lebih <= (wilayah.antre.antre.length > 0 ? 0 : LEBIH_MAKS);
    videoWin.langkah(dt, boleh);
    if (!videoWin.aktif) wilayah.langkah(dt, jurusMendorong());
    efekVideo.perbarui(dt);
  }

  function mulaiGambar(dt: number) {
    // Clearing all of it lets the browser drop an earlier frame that it has not painted yet.
    ctx.resetTransform();
    ctx.clearRect(0, 0, ctx.canvas.width, ctx.canvas.height);
    siapkanKonteks(ctx);
    if (V.getar > 0.01) ctx.translate((16 * Math.random() - 8) * V.getar, (16 * Math.random() - 8) * V.getar);
    if (V.horeg > 0.05) ctx.translate(0, 1.6 * V.horeg * Math.sin(26 * RENDER_25.waktu));
    V.getar = Math.max(0, V.getar - 2.6 * dt);
  }

  function gambarAberasi() {
    const { W, H, kualitas } = RENDER_25;
    const { aberasi } = ruang.efek.keadaan();
    if (aberasi <= 0.05 || !KUALITAS_2D[kualitas].rinci) return;
    ctx.save();
    ctx.globalCompositeOperation = 'screen';
    ctx.globalAlpha = 0.25 * aberasi;
    ctx.fillStyle = '#FF2A4A';
    ctx.fillRect(0, 0, 5, H);
    ctx.fillStyle = '#2AD0FF';
    ctx.fillRect(W - 5, 0, 5, H);
    ctx.restore();
  }

  return (dt, alfa) => {
    mulaiBingkai25(dt);
    majukanAdegan(Math.min(LANGKAH_ADEGAN_MAKS, dt));
    const { car } = G;
    const hud = inti.keadaanHud();
    if (!V.siapGambar || !car) {
      gambarLatarTunggu(ctx);
      G.hud.update?.(hud);
      return;
    }

    tata = gerakkan(car, alfa, dt);
    ruang.majukanKartu(dt);
    mulaiGambar(dt);
    ruang.pemandangan.gambar();
    if (V.pose) jalan.gambar(ctx, V.pose, tata, dt);
    const hitung = ruang.menang.hitung();
    depan.gambar(ctx, tata, hitung, dt);
    if (!videoWin.aktif) depan.gambarPapan(ctx, hud, hitung, dt);
    const momen = depan.adaMomen();
    G.hud.setMomen?.(momen || depan.adaAdegan());
    gambarKilat(ctx, V, dt);
    gambarAberasi();
    G.hud.update?.(hud);

    efekVideo.gambarSekali(ctx);
    momen2d.gambarAtas(ctx, gambarLapisUdara, depan.adaAdegan());
    wilayah.gambarAtas(ctx);
    videoWin.gambar(ctx);
    if (videoWin.aktif) depan.gambarPapan(ctx, hud, hitung, dt);

    bunyikan(car, hitung, momen, dt);
    if (G.setelahGambar.length) for (const panggil of G.setelahGambar.splice(0)) panggil();
  };
}

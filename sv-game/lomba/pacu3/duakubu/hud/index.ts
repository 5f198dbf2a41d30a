/*
 * Draws what lies over the race: team panels, news, names, gift cards, splashes, the clash banner
 * and the texts of each phase. One function sets the painting order, and the helpers read the
 * state in the context without moving time on. Several plain objects are kept at module level and
 * refilled before they are handed to the drawing kit. Positions come from one layout table, so
 * texts that could meet are placed against each other there.
 */
import { alfaUmur, GRADASI_EMAS, PANEL_GELAP } from '../../../../runtime/kanvas/dua-kubu/goresan';
import { ingatUntuk } from '../../../../runtime/kanvas/hafalan';
import { DAFTAR_TIM, perTim } from '../../../../shared/tim';
import { type HasilDuaKubu, LAMA_SIAP_DUAKUBU } from '../../../dua-kubu/inti';
import { TEKS_TIPIS, teksBulat } from '../../../mesin/hud/teks';
import { type Ctx, gambarPelatLomba, taruhLomba, tulisTeksLomba, ukurTeksLomba } from '../../../mesin/kanvas';
import { PALET_PACU3 as PALET } from '../../palet';
import { gambarNamaDekat } from '../adegan/pendukung';
import type { AnimasiAksiDuaKubuPacu3 as Animasi } from '../aksi';
import { type KonteksDuaKubuPacu3 as Konteks, splashKini } from '../konteks';
import { potongNamaDuaKubuPacu3 } from '../teks';
import { gambarKartuDuaKubuPacu3 } from './kartu';
import { gambarSplashSinemaDuaKubuPacu3, posisiBannerAduDuaKubuPacu3, saatBannerBono } from './sinema';
import { gambarTandaLajur, kiriChipDekat } from './tanda-lajur';
import { tampakNamaDekat, zonaFotoSplashDuaKubuPacu3 } from './tata-splash';

const TATA_HUD_DUAKUBU_PACU3 = {
  yCara: 110,
  yPanel: 156,
  xPanel: { maju: 14, mundur: 536, lomba: 192 },
  kabar: { y: 286, sela: 34 },
  // The numbers stand under the newest cards, and the race's end under the boats and the names on them.
  siap: { yBanner: 398, yAngka: 990, kata: 'AYUH!' },
  habis: { y: 826, yPita: 880 },
  /** Between the names of who pushes the far boat and of those in it; beside a clash's title; under a wave's banner. */
  hitung: { x: 290, y: 392, xAdu: 632, bono: [360, 822] },
  yTunda: 954,
} as const;
const TATA = TATA_HUD_DUAKUBU_PACU3;

const TEKS_MODE = 'DUA KUBU · dipandu host';
const WARNA_HITUNG = [PALET.putih, PALET.emasTerang];
const GAYA_HITUNG = { tebal: 12 };

// Refilled in every frame.
const panelTim: Parameters<Konteks['T']['panelTim']>[4] = { meter: 0 };
const panelLomba: Parameters<Konteks['T']['panelLomba']>[3] = {};
/**
 * The first numbers are the bar's fixed layout; `maju`, `mundur` and `gap` are overwritten in
 * every frame before the bar is drawn.
 */
const bilah = { xa: 40, xb: 680, y: 250, h: 24, px: 22, chipH: 38, pxAngka: 16, maju: 0, mundur: 0, gap: 0 };
const kartuHasil = { jeda: 0, t: 0, latar: 'rgba(6,20,22,.55)' };

/**
 * Returns a copy, so the result's own rows keep their full names.
 */
const pendek = <Baris extends { nama: string }>(baris: Baris) => ({
  ...baris,
  nama: potongNamaDuaKubuPacu3(baris.nama, 16),
});
/**
 * The result card is drawn in frame after frame, while the names need cutting once for each
 * result. A result changed in place afterwards may therefore still show its earlier rows.
 */
const hasilTampil = ingatUntuk<HasilDuaKubu, void, HasilDuaKubu>((hasil) => ({
  ...hasil,
  podium: hasil.podium.map(pendek),
  podiumTim: perTim((tim) => hasil.podiumTim[tim].map(pendek)),
}));

function gambarPanel(ctx: Ctx, D: Konteks) {
  const { I, S, T } = D;
  for (const tim of DAFTAR_TIM) {
    // The bar and the team's panel take the same number from here, so they agree within a frame.
    // The loop has to finish before `bilahMeter`, which needs both teams' values.
    bilah[tim] = D.tenang(S.dorong, tim, S.dorong[tim]);
    panelTim.meter = bilah[tim];
    panelTim.top = I.urutPendukung(tim, 3);
    T.panelTim(ctx, TATA.xPanel[tim], TATA.yPanel, tim, panelTim);
  }
  panelLomba.ronde = S.ronde;
  panelLomba.siap = S.fase === 'siap';
  // The time left counts only in the race and is 0 in other phases. With a duration of 600 and a
  // clock at 450, it is 150 and the progress is 0.75.
  panelLomba.sisa = S.fase === 'lomba' ? S.durasi - S.jam : 0;
  panelLomba.kemajuan = S.jam / S.durasi;
  panelLomba.win = S.win;
  panelLomba.t = S.now;
  T.panelLomba(ctx, TATA.xPanel.lomba, TATA.yPanel, panelLomba);
  bilah.gap = D.tenang(S, 'gap', S.gap);
  T.bilahMeter(ctx, bilah);
}

function gambarHitungAkhir(ctx: Ctx, D: Konteks) {
  const { A, V } = D;
  const umur = A.umur(V.hitung);
  // A count is shown for one second of its age, then nothing is drawn until a newer one replaces
  // it.
  if (!V.hitung || umur > 1) return;
  const genting = V.hitung.n <= 3;
  const splash = splashKini(D);
  const { x, y, xAdu, bono } = TATA.hitung;
  // The wave's banner decides the place first, then a clash, then the usual spot. A count during
  // both goes to 360, 822 and so clears the banner.
  const [kiri, atas] = saatBannerBono(splash, A.umur(splash)) ? bono : [V.adu ? xAdu : x, y];
  // The number starts at 1.35 times its size and reaches its normal size after 0.25 seconds, since
  // 1.4 × 0.25 is 0.35.
  taruhLomba(ctx, kiri, atas, 1.35 - Math.min(0.35, 1.4 * umur));
  ctx.globalAlpha = genting ? 1 : 0.92;
  tulisTeksLomba(
    ctx,
    teksBulat(V.hitung.n),
    0,
    0,
    genting ? 104 : 84,
    genting ? GRADASI_EMAS : WARNA_HITUNG,
    GAYA_HITUNG,
  );
  ctx.restore();
}

function gambarSiap(ctx: Ctx, { S, T }: Konteks) {
  T.hitungSiap(ctx, S.faseT, S.ronde, TATA.siap);
  const w = ukurTeksLomba(TEKS_MODE, 18, 'teks') + 30;
  ctx.globalAlpha = alfaUmur(S.faseT, LAMA_SIAP_DUAKUBU, 0.3);
  // Half the measured width is taken from 360 to centre the plate: a text of 200 makes it 230
  // wide, starting at 245. Its middle, 446 + 17, is the text's 463.
  gambarPelatLomba(ctx, 360 - w / 2, 446, w, 34, 17, PANEL_GELAP, 2.5, PALET.emas);
  tulisTeksLomba(ctx, TEKS_MODE, 360, 463, 18, PALET.emasTerang, TEKS_TIPIS);
  ctx.globalAlpha = 1;
}

function gambarFase(ctx: Ctx, D: Konteks) {
  const { S, T } = D;
  if (S.fase === 'lomba') gambarHitungAkhir(ctx, D);
  else if (S.fase === 'siap') gambarSiap(ctx, D);
  else if (S.fase === 'akhir') T.waktuHabis(ctx, S.hasil, S.faseT, TATA.habis);
  else if (S.hasil) {
    // The pause left shrinks as the phase grows older: a pause of 12 seconds at age 5 leaves 7.
    kartuHasil.jeda = S.A.jedaHasil - S.faseT;
    kartuHasil.t = S.now;
    T.kartuHasil(ctx, hasilTampil(S.hasil), S.faseT, kartuHasil);
  }
}

export function gambarHudDuaKubuPacu3(ctx: Ctx, D: Konteks, K: Animasi) {
  const { S, A, T, V, kabar } = D;
  if (D.tampilCara) T.stripCara(ctx, 360, TATA.yCara, D.teksCara, 16);
  gambarPanel(ctx, D);
  for (let k = 0; k < kabar.length; k++)
    T.kabarGabung(ctx, 360, TATA.kabar.y + TATA.kabar.sela * k, kabar[k], A.umur(kabar[k]));

  // The splash and its age are read once, so both layers, the lane sign and the clash banner work
  // from the same moment.
  const splash = splashKini(D);
  const umur = A.umur(splash);
  const zona = splash && zonaFotoSplashDuaKubuPacu3(splash, umur);
  // The names come before the splash's lower layer, and the cards between its two layers, so a
  // later call paints over an earlier one.
  gambarNamaDekat(ctx, D, tampakNamaDekat(D), kiriChipDekat(D, K));
  if (splash) gambarSplashSinemaDuaKubuPacu3(ctx, D, splash, umur, 'bawah');
  gambarKartuDuaKubuPacu3(ctx, D);
  gambarTandaLajur(ctx, D, K, 'maju', zona);
  if (splash) gambarSplashSinemaDuaKubuPacu3(ctx, D, splash, umur, 'atas');
  if (V.adu) T.bannerAdu(ctx, 360, posisiBannerAduDuaKubuPacu3(splash, umur), A.umur(V.adu), V.adu.dur, S.now);

  gambarFase(ctx, D);
  // From the ready phase on they have their cards.
  if (A.bekuKartu) T.daftarTunda(ctx, 360, TATA.yTunda, A.tunda);
  // Whatever is added below this return shows only in the demo.
  if (!D.pentas.demo) return;
  ctx.globalAlpha = 0.9;
  T.stripCara(ctx, 652, 1228, 'DEMO', 15);
  ctx.globalAlpha = 1;
}

/*
 * Adds the cinemas of the top tiers around the ordinary splash card. The wave's cinema opens with
 * a banner and a rising wave and holds its card back, while the tiger's shows the card at once
 * with a roar over it. Each splash is drawn in two passes, so other parts of the screen can be
 * painted between them. The cinema's kind is worked out from the splash in each call, and nothing
 * here changes the splash.
 */
import { alfaUmur } from '../../../../runtime/kanvas/dua-kubu/goresan';
import { halusSatu, jepitSatu } from '../../../../runtime/kanvas/easing';
import { luberan } from '../../../../runtime/kanvas/panggung';
import type { Tim } from '../../../../shared/tim';
import { perTim } from '../../../../shared/tim';
import type { SplashDuaKubu } from '../../../dua-kubu/sutradara';
import { selebar } from '../../../mesin/hud/teks';
import { type Ctx, gambarPelatLomba, gradienTetapLomba, taruhLomba, tulisTeksLomba } from '../../../mesin/kanvas';
import { PALET_PACU3 as PALET, WARNA_TIM_PACU3 as WARNA } from '../../palet';
import type { KonteksDuaKubuPacu3 as Konteks } from '../konteks';
import { gambarStikerDuaKubuPacu3 } from '../seni/stiker';
import { GARIS_TIPIS } from '../teks';
import { jenisSinema, LAMA_BANNER_BONO, mulaiKartuSplash } from './atur-sinema';
import {
  gambarFotoBercincin,
  gambarOmbakDuaKubuPacu3,
  gambarOrbit,
  gambarSplashDuaKubuPacu3,
  type LapisSplash,
  namaSplash,
  PELAT_GELAP,
  stikerModel,
} from './splash';
import { tataSplashDuaKubuPacu3 } from './tata-splash';

const Y_BANNER = 380;
const Y_ADU_SAAT_BONO = 884;
const ORBIT_BANNER = { banyak: 5, jari: 96, laju: 1.6, besar: 8 };
const PELAT_NAMA = perTim((tim) => gradienTetapLomba(0, -18, 0, 26, [WARNA[tim].terang, WARNA[tim].utama]));
const WARNA_AUM = perTim((tim) => [PALET.emasTerang, WARNA[tim].utama]);
const WARNA_JUDUL = [PALET.emasTerang, PALET.emas];
const GAYA = { aum: { tebal: 10 }, judul: { tebal: 8, maksW: 330 }, nama: { tebal: 5, maksW: 250 } };

/**
 * Warm-up and drawing both go through this function, so they ask for the wave with the same tier
 * and height.
 */
export const stikerOmbakNaik = (tim: Tim) => stikerModel(10, tim, 420);

/**
 * Without a wave cinema the card starts at 0, so no age from 0 up passes this test; with one, it
 * holds until 2.6 seconds.
 */
export const saatBannerBono = (splash: SplashDuaKubu | null, umur: number) =>
  splash !== null && umur < mulaiKartuSplash(splash);

/** The clash banner's y: it gives its place to the wave's. */
export const posisiBannerAduDuaKubuPacu3 = (splash: SplashDuaKubu | null, umur: number): number =>
  saatBannerBono(splash, umur) ? Y_ADU_SAAT_BONO : Y_BANNER;

function gambarTepiLayar(ctx: Ctx, tim: Tim, kuat: number) {
  ctx.save();
  ctx.globalAlpha *= kuat;
  ctx.lineJoin = 'miter';
  ctx.lineWidth = 14;
  ctx.strokeStyle = WARNA[tim].utama;
  const lebih = luberan.atas + luberan.bawah;
  ctx.strokeRect(7, 7 - luberan.atas, 706, 1266 + lebih);
  ctx.lineWidth = 3;
  ctx.strokeStyle = PALET.emas;
  ctx.strokeRect(17, 17 - luberan.atas, 686, 1246 + lebih);
  ctx.restore();
}

function gambarOmbakNaik(ctx: Ctx, tim: Tim, umur: number, t: number) {
  // The wave rises during the first 0.7 seconds and sinks in the last 0.45 of the banner's 2.6. At
  // 2.375 the second factor is 0.5, which puts the risen wave 220 lower.
  const naik = halusSatu(umur / 0.7) * jepitSatu((LAMA_BANNER_BONO - umur) / 0.45);
  const stiker = stikerOmbakNaik(tim);
  if (naik <= 0 || !stiker) return;
  const x = tim === 'maju' ? 230 : 490;
  const y = 1320 + luberan.bawah + (1 - naik) * 440;
  gambarStikerDuaKubuPacu3(ctx, stiker, x, y + 6 * Math.sin(2.5 * t), 1, 0.03 * Math.sin(1.7 * t));
  gambarOmbakDuaKubuPacu3(ctx, x - 0.6 * stiker.w, x + 0.6 * stiker.w, y - 10, t, 80);
}

function gambarBannerBono(ctx: Ctx, D: Konteks, splash: SplashDuaKubu, umur: number) {
  const { tim } = splash;
  // From here the banner is drawn around its own centre. It grows from about 0.71 to 0.84 of its
  // size in 0.35 seconds, so the numbers below are not screen pixels.
  taruhLomba(ctx, 360, Y_BANNER, 0.84 * (0.85 + 0.15 * halusSatu(umur / 0.35)));
  ctx.globalAlpha *= jepitSatu(umur / 0.3) * jepitSatu((LAMA_BANNER_BONO - umur) / 0.35);
  gambarPelatLomba(ctx, -270, -100, 540, 200, 30, PELAT_GELAP, 6, WARNA[tim].utama);
  gambarPelatLomba(ctx, -261, -91, 522, 182, 24, null, 2.5, PALET.emas);
  gambarFotoBercincin(ctx, D, splash, -168, 6, 70, 8);
  D.T.mahkota(ctx, -168, -72, 2);
  gambarOrbit(ctx, tim, -168, 6, D.S.now, ORBIT_BANNER);
  tulisTeksLomba(ctx, 'OMBAK BONO!', 76, -52, 44, WARNA_JUDUL, GAYA.judul);
  gambarPelatLomba(ctx, -60, -18, 270, 44, 22, PELAT_NAMA[tim](ctx), 3);
  tulisTeksLomba(ctx, namaSplash(D, splash), 75, 4, 26, PALET.putih, GAYA.nama);
  gambarPelatLomba(ctx, 10, 40, 130, 34, 17, 'rgba(26,14,10,.95)', 2.5, PALET.emas);
  tulisTeksLomba(ctx, `${D.T.fmt(splash.koin)} KOIN`, 75, 57, 21, PALET.emasTerang, selebar(118, GARIS_TIPIS));
  ctx.restore();
}

function gambarAum(ctx: Ctx, splash: SplashDuaKubu, umur: number) {
  if (umur <= 0.15 || umur >= 1.6) return;
  const { xModel, cer } = tataSplashDuaKubuPacu3(splash, 1);
  // The roar shrinks from 1.35 to normal size in about 0.42 seconds, then stays there; its fade
  // begins at 1.3.
  taruhLomba(ctx, xModel + 40 * cer, 815, 1.35 - Math.min(0.35, (1.2 * (umur - 0.15)) / 1.45));
  ctx.globalAlpha *= jepitSatu((1.6 - umur) / 0.3);
  tulisTeksLomba(ctx, 'AUMM!', 0, 0, 56, WARNA_AUM[splash.tim], GAYA.aum);
  ctx.restore();
}

/** One layer of the splash on the screen, with its cinema when it has one. */
export function gambarSplashSinemaDuaKubuPacu3(
  ctx: Ctx,
  D: Konteks,
  splash: SplashDuaKubu,
  umur: number,
  lapis: LapisSplash,
) {
  const { tim, dur } = splash;
  const sinema = jenisSinema(splash);
  const bawah = lapis === 'bawah';
  const awal = mulaiKartuSplash(splash);
  // The frame follows the whole splash's length and not the card's, so it also stands during the
  // wave's banner.
  if (sinema && bawah) gambarTepiLayar(ctx, tim, alfaUmur(umur, dur, 0.3) * (sinema === 'bono' ? 1 : 0.75));
  if (bawah && saatBannerBono(splash, umur)) {
    gambarOmbakNaik(ctx, tim, umur, D.S.now);
    gambarBannerBono(ctx, D, splash, umur);
  }
  // The card lives on its own clock: for a wave at age 3 of 5.8, it is 0.4 into 3.2. If the cinema
  // is taken away early, `awal` falls to 0 and the card takes the splash's full age at once.
  gambarSplashDuaKubuPacu3(ctx, D, splash, umur - awal, dur - awal, lapis);
  if (sinema === 'harimau' && !bawah) gambarAum(ctx, splash, umur);
}

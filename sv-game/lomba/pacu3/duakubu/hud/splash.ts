/*
 * Draws the card of a big gift in two passes, 'bawah' and 'atas'. gambarSplashDuaKubuPacu3 drops a
 * splash whose age is out of range, takes positions from tataSplashDuaKubuPacu3 and paints back to
 * front: rays, the model with a wave over its cut edge, the photo, the info plate, the tag. Both
 * passes are needed, with the same age, or a far team's card lacks its photo and tag. Tiers from
 * TINGKAT_EMAS up gain gold details on the way.
 */
import { TANDA_LALU } from '../../../../runtime/kanvas/dua-kubu';
import { alfaUmur } from '../../../../runtime/kanvas/dua-kubu/goresan';
import { ingat } from '../../../../runtime/kanvas/hafalan';
import type { Tim } from '../../../../shared/tim';
import { perTim, timLawan } from '../../../../shared/tim';
import type { SplashDuaKubu } from '../../../dua-kubu/sutradara';
import { selebar } from '../../../mesin/hud/teks';
import {
  type Ctx,
  gambarBintangLomba,
  gambarElipsLomba,
  gambarPelatLomba,
  gradienTetapLomba,
  isiGarisLomba,
  jalurElipsLomba,
  type OpsiTeksLomba,
  PUTARAN,
  taruhLomba,
  tulisTeksLomba,
  ukurTeksLomba,
} from '../../../mesin/kanvas';
import { PALET_PACU3 as PALET, WARNA_TIM_PACU3 as WARNA } from '../../palet';
import { peranModelDuaKubuPacu3, TINGKAT_EMAS } from '../hewan';
import type { KonteksDuaKubuPacu3 as Konteks } from '../konteks';
import { buatStikerDuaKubuPacu3, gambarStikerDuaKubuPacu3 } from '../seni/stiker';
import { GARIS_TIPIS, namaKali, potongNamaDuaKubuPacu3, TEKS_PIL, teksDetik } from '../teks';
import { AYUN_MODEL, JARI_FOTO, tataSplashDuaKubuPacu3, Y_SPLASH } from './tata-splash';

export type LapisSplash = 'bawah' | 'atas';

export const PELAT_GELAP = 'rgba(26,14,10,.9)';
const SINAR = { maju: 'rgba(255,179,71,.22)', mundur: 'rgba(142,201,255,.22)', emas: 'rgba(255,226,122,.26)' };
const RINCIAN: OpsiTeksLomba = { huruf: 'teks', tebal: 4, maksW: 470 };
/**
 * The span is in stage coordinates and matches the plate in gambarInfo: top 860, height 98, end
 * 958. Move both together.
 */
const PELAT_INFO = perTim((tim) => gradienTetapLomba(0, 860, 0, 958, [WARNA[tim].terang, WARNA[tim].utama]));
/**
 * Measured from the band's own y. It starts at -16 because tepiOmbak rises no higher: -12 - 4.
 */
const airSetebal = ingat((tebal: number) => gradienTetapLomba(0, -16, 0, tebal, ['#9FEDE3', PALET.airDalam]));

/**
 * One record, refilled for each avatar. All four fields have to be set before the call, or the
 * last giver's value would show.
 */
const wajah = { nama: '', foto: '', cincin: '', tebal: 0 };

export const stikerModel = (tingkat: number, tim: Tim, tinggi: number) =>
  buatStikerDuaKubuPacu3(
    peranModelDuaKubuPacu3(tingkat, tim),
    tinggi,
    WARNA[tim].utama,
    tingkat >= TINGKAT_EMAS,
    tim === 'mundur',
    1,
  );

export const namaSplash = (D: Konteks, splash: SplashDuaKubu) =>
  namaKali(potongNamaDuaKubuPacu3(splash.nama, 20).toUpperCase(), D.tenang(splash, 'n', splash.n));

/**
 * Height of the band's upper edge at point k, from 0 to 10, with y pointing down. The last term
 * lowers the ends: 10 at k = 0 and 10, 5 at 1 and 9, 0 in between, so the resting edge goes from
 * -2 through -7 to -12.
 */
const tepiOmbak = (k: number, t: number) =>
  -12 + 4 * Math.sin(3 * t + 0.9 * k) + 10 * Math.max(0, 1 - Math.min(k, 10 - k) / 2);

/** A band of water that hides where a picture ends. */
export function gambarOmbakDuaKubuPacu3(ctx: Ctx, x0: number, x1: number, y: number, t: number, tebal = 34) {
  const w = x1 - x0;
  const lekuk = Math.min(26, 0.8 * tebal);
  taruhLomba(ctx, x0, y);
  ctx.beginPath();
  // On an empty path the first lineTo only sets the start, and the last curve below returns to
  // that same point.
  for (let k = 0; k <= 10; k++) ctx.lineTo((w * k) / 10, tepiOmbak(k, t));
  ctx.quadraticCurveTo(w + lekuk, 0.4 * tebal, w - 0.4 * lekuk, 0.85 * tebal);
  ctx.quadraticCurveTo(w / 2, 1.25 * tebal, 0.4 * lekuk, 0.85 * tebal);
  ctx.quadraticCurveTo(-lekuk, 0.4 * tebal, 0, tepiOmbak(0, t));
  isiGarisLomba(ctx, airSetebal(tebal)(ctx), 3.5);
  for (let k = 1; k < 10; k++) {
    gambarElipsLomba(
      ctx,
      (w * k) / 10,
      tepiOmbak(k, t) + 4 + 2 * Math.sin(4 * t + 1.7 * k),
      12 + 4 * (k % 3),
      5,
      PALET.buih,
    );
  }
  ctx.restore();
}

/** The giver's picture inside a ring of the team's colour. */
export function gambarFotoBercincin(
  ctx: Ctx,
  { T }: Konteks,
  splash: SplashDuaKubu,
  x: number,
  y: number,
  r: number,
  cincin: number,
) {
  const emas = splash.tingkat >= TINGKAT_EMAS;
  jalurElipsLomba(ctx, x, y, r + 6, r + 6);
  isiGarisLomba(ctx, T.P[splash.tim].c, cincin, T.P[splash.tim].a);
  wajah.nama = splash.nama;
  wajah.foto = splash.foto;
  wajah.cincin = emas ? PALET.emasTerang : T.P[splash.tim].b;
  wajah.tebal = emas ? 4 : 6;
  T.avatar(ctx, x, y, r, wajah);
}

interface Orbit {
  banyak: number;
  jari: number;
  laju: number;
  besar: number;
}
const ORBIT_FOTO: Orbit = { banyak: 6, jari: 88, laju: 1.4, besar: 7 };

/**
 * Colours alternate by index, so an even count alternates all the way round; an odd one would put
 * two light stars side by side.
 */
export function gambarOrbit(ctx: Ctx, tim: Tim, x: number, y: number, t: number, { banyak, jari, laju, besar }: Orbit) {
  for (let k = 0; k < banyak; k++) {
    const sudut = laju * t + (k * PUTARAN) / banyak;
    const warna = k % 2 ? PALET.emas : WARNA[tim].terang;
    gambarBintangLomba(ctx, x + jari * Math.cos(sudut), y + jari * Math.sin(sudut), besar, 3 * t + k, warna, 2);
  }
}

function gambarFoto(ctx: Ctx, D: Konteks, splash: SplashDuaKubu, x: number) {
  gambarFotoBercincin(ctx, D, splash, x, Y_SPLASH, JARI_FOTO, 7);
  if (splash.tingkat < TINGKAT_EMAS) return;
  D.T.mahkota(ctx, x, Y_SPLASH - JARI_FOTO - 8, 1.8);
  gambarOrbit(ctx, splash.tim, x, Y_SPLASH, D.S.now, ORBIT_FOTO);
}

function gambarSinar(ctx: Ctx, { tim, tingkat }: SplashDuaKubu, x: number, t: number) {
  taruhLomba(ctx, x, Y_SPLASH, 1, 0.6 * t);
  // The rotations add up from wedge to wedge until the restore. Each wedge is 34 to either side at
  // 330 out, about 12 degrees wide.
  for (let i = 0; i < 12; i++) {
    ctx.beginPath();
    ctx.moveTo(0, 0);
    ctx.lineTo(-34, -330);
    ctx.lineTo(34, -330);
    ctx.fillStyle = tingkat >= TINGKAT_EMAS && i % 2 ? SINAR.emas : SINAR[tim];
    ctx.fill();
    ctx.rotate(PUTARAN / 12);
  }
  ctx.restore();
}

function gambarModel(ctx: Ctx, splash: SplashDuaKubu, umur: number, t: number) {
  const { tinggi, xModel: x, yModel: y } = tataSplashDuaKubuPacu3(splash, umur);
  const stiker = stikerModel(splash.tingkat, splash.tim, tinggi);
  if (!stiker) return;
  const { w, h } = stiker;
  const harimau = splash.tingkat === TINGKAT_EMAS;
  ctx.save();
  ctx.beginPath();
  // The bottom edge lies at y + 2, or y + 60 at exactly TINGKAT_EMAS: with y = 1000 and h = 300
  // the box runs from 660 to 1002 or 1060. What the bobbing pushes below that is cut off, as if
  // under water.
  ctx.rect(x - w, y - h - 40, 2 * w, h + 40 + (harimau ? 60 : 2));
  ctx.clip();
  gambarStikerDuaKubuPacu3(ctx, stiker, x, y + AYUN_MODEL * Math.sin(3 * t));
  // The clip has to end before the wave is drawn, since the wave reaches below the box and would
  // be cut too.
  ctx.restore();
  gambarOmbakDuaKubuPacu3(ctx, x - 0.52 * w, x + 0.52 * w, harimau ? y - 18 : y, t);
}

function gambarInfo(ctx: Ctx, D: Konteks, splash: SplashDuaKubu, x: number) {
  const { T } = D;
  const { tim, tahan, lalu } = splash;
  const emas = splash.tingkat >= TINGKAT_EMAS;
  gambarPelatLomba(ctx, x - 250, 860, 500, 98, 26, PELAT_INFO[tim](ctx));
  if (emas) gambarPelatLomba(ctx, x - 243, 867, 486, 84, 21, null, 2.5, PALET.emas);
  tulisTeksLomba(ctx, `${namaSplash(D, splash)} · ${splash.aksi.toUpperCase()}`, x, 892, 30, PALET.putih, selebar(470));
  // The hold falls on the other team's boat, hence timLawan. A splash marked lalu names no hold.
  const tahanan = tahan > 0 && !lalu ? ` · TAHAN ${T.PELARI[timLawan(tim)]} ${teksDetik(tahan)} dtk` : '';
  tulisTeksLomba(
    ctx,
    `DORONG +${T.fmt(D.tenang(splash, 'meter', splash.meter))} m${tahanan}`,
    x,
    930,
    19,
    PALET.putih,
    RINCIAN,
  );
  gambarPelatLomba(ctx, x - 64, 838, 128, 34, 17, PELAT_GELAP, 2.5, emas ? PALET.emas : T.P[tim].b);
  tulisTeksLomba(ctx, `${T.fmt(splash.koin)} KOIN`, x, 855, 20, PALET.emasTerang, selebar(116, GARIS_TIPIS));
}

function gambarTanda(ctx: Ctx, D: Konteks, splash: SplashDuaKubu, x: number) {
  const lain = D.tenang(splash, 'lain', splash.lain);
  if (!splash.tunda && !splash.lalu && lain <= 0) return;
  const ikut = splash.lalu ? TANDA_LALU : `+${D.T.fmt(lain)} penonton`;
  // tunda wins over lalu, and lalu over the count of viewers.
  const teks = splash.tunda ? '→ LOMBA BERIKUT' : ikut;
  const w = ukurTeksLomba(teks, 15, 'teks') + 24;
  gambarPelatLomba(ctx, x - w / 2, 804, w, 28, 14, PELAT_GELAP, 2, D.T.P[splash.tim].b);
  tulisTeksLomba(ctx, teks, x, 818, 15, PALET.putih, TEKS_PIL);
}

/** The card of a big gift. The far team's photo and tag go on the upper layer, over the near lane's marks. */
export function gambarSplashDuaKubuPacu3(
  ctx: Ctx,
  D: Konteks,
  splash: SplashDuaKubu,
  umur: number,
  dur: number,
  lapis: LapisSplash,
) {
  if (umur < 0 || umur > dur) return;
  // Copied out at once, because gambarModel's own call writes into the same record.
  const { x, xFoto } = tataSplashDuaKubuPacu3(splash, umur);
  const bawah = lapis === 'bawah';
  // True in just one of the two passes: 'bawah' for maju, 'atas' for mundur. So the photo and the
  // tag are painted once.
  const berfoto = bawah === (splash.tim === 'maju');
  ctx.save();
  // Multiplied, not set, so that a fade already on the context still counts.
  ctx.globalAlpha *= alfaUmur(umur, dur, 0);
  if (bawah) {
    gambarSinar(ctx, splash, x, D.S.now);
    gambarModel(ctx, splash, umur, D.S.now);
  }
  if (berfoto) gambarFoto(ctx, D, splash, xFoto);
  if (bawah) gambarInfo(ctx, D, splash, x);
  if (berfoto) gambarTanda(ctx, D, splash, x);
  ctx.restore();
}

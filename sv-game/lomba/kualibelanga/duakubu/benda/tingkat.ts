// The picture of a tier: beside a splash, and small on a gift card.
import type { Stiker } from '../../../../runtime/kanvas/dua-kubu';
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { hafalkan } from '../../../../runtime/kanvas/hafalan';
import { NAMA_TINGKAT_DUAKUBU, TINGKAT_SPLASH } from '../../../../shared/dua-kubu';
import type { Tim } from '../../../../shared/tim';
import { type Ctx, taruhLomba } from '../../../mesin/kanvas';
import { WARNA_TIM_KUALIBELANGA as WARNA } from '../../palet';
import { SKALA_LOGIS_LOMBA as LOGIS } from '../../seni/aset';
import * as Tokoh from '../../tokoh';
import { stikerAksiLomba } from '../../tokoh/stiker';
import { jepitTingkat, TATA_HUD_DUAKUBU_KUALIBELANGA as TATA, TINGGI_PELARI_DUAKUBU } from '../tetapan';
import { gambarGelembung } from './efek';
import { gambarKapalKerupukDuaKubu, KAPAL_PENUH } from './kapal';
import * as Klasik from './klasik';
import { ambilSeni, gambarSeni, seniKipas, seniTampah, xTitik, yTitik } from './seni';

/**
 * Without `w` and `h` the room is 230 by 130, and the rider is shown unless `pelari` is false.
 */
export interface OpsiTingkat {
  tim: Tim;
  /** The room that it has, above and round the origin. */
  w?: number;
  h?: number;
  /** False leaves tray and komodo without their rider. */
  pelari?: boolean;
}

/** The lowest tier that is shown in gold. */
export const TINGKAT_EMAS = 9;
/**
 * In pixels of the splash picture. Multiplied by the picture's own scale, it gives the rider 0.42
 * when that scale is `LOGIS`, and he shrinks along with the picture.
 */
const SKALA_PENUNGGANG = 0.42 / LOGIS;
/**
 * The tiers that carry a rider, with the named point of the picture on which he stands.
 */
const DUDUKAN: Readonly<Record<number, string | undefined>> = { 7: 'pijak', 9: 'pelana' };

/**
 * The names are kept per tier and side, so that drawing a frame builds no new strings.
 */
const namaSplash = hafalkan((tingkat: number, tim: Tim) => `splash${tingkat}-${tim}`);
const seniSplash = (tingkat: number, tim: Tim) =>
  tingkat >= TINGKAT_SPLASH ? ambilSeni(namaSplash(tingkat, tim)) : null;

/** For a tier that has no frame. */
const CADANGAN: readonly ((ctx: Ctx, t: number, tim: Tim) => unknown)[] = [
  (ctx, t) => Klasik.gambarKerupuk(ctx, 0, -70, 60, 2 * t),
  (ctx) => Klasik.gambarCabai(ctx, 0, -70, 2.2, -0.35),
  (ctx, t) => Tokoh.gambarBakiakKualibelanga(ctx, 200, t),
  (ctx, _t, tim) => gambarSeni(ctx, seniKipas(tim), 0, 0, 0.95 * LOGIS),
  (ctx, _t, tim) => {
    // Four bubbles below and three above, with the odd ones 14 higher: number 5 sits at x -20 and
    // y -98 with a radius of 28.
    for (let i = 0; i < 7; i++)
      gambarGelembung(ctx, tim, -60 + 40 * (i % 4), -40 - 44 * Math.floor(i / 4) - 14 * (i % 2), 16 + 6 * (i % 3));
  },
  (ctx, t) => Tokoh.gambarSoangKualibelanga(ctx, 1.1, t),
  (ctx, _t, tim) => gambarSeni(ctx, seniTampah(tim), 0, -20, LOGIS),
  (ctx, t, tim) => Klasik.gambarGerobak(ctx, tim, 0, 0.8, t, 3 * t),
  (ctx, t, tim) => Klasik.gambarKomodoDuaKubu(ctx, 0, 1.05, t, 1, true, tim),
  (ctx, t, tim) => {
    taruhLomba(ctx, 0, 10);
    gambarKapalKerupukDuaKubu(ctx, tim, 0.7, t, KAPAL_PENUH);
    ctx.restore();
  },
];

/**
 * Both poses are shared by all drawings; just their time is set before use.
 */
const kuali: Tokoh.PosePelari = {
  pita: WARNA.maju.utama,
  ekspresi: 'bangga',
  tangan: 'angkat',
  kibar: 1,
  keadaan: 'tegak',
};
const belanga: Tokoh.PoseSaingan = { pita: WARNA.mundur.utama, ekspresi: 'pamer', angkatSutil: 1, keadaan: 'tegak' };

export function gambarSplashTingkatDuaKubu(ctx: Ctx, tingkat: number, t: number, opsi: OpsiTingkat) {
  const { tim, w = 230, h = 130, pelari = true } = opsi;
  // The clamped tier also serves as the index into `CADANGAN`, whose ten entries stand for tiers 1
  // to 10.
  const tk = jepitTingkat(tingkat);
  const seni = seniSplash(tk, tim);
  if (!seni) return void CADANGAN[tk - 1](ctx, t, tim);
  const dudukan = pelari ? DUDUKAN[tk] : undefined;
  // The rider's top above the origin, in picture pixels. Points above the origin have a negative
  // y, so a seat at -200 and a rider of 300 make 500.
  const denganPelari = dudukan ? TINGGI_PELARI_DUAKUBU[tim] * SKALA_PENUNGGANG - yTitik(seni, dudukan) : 0;
  // Takes the tighter of width and height, where the height counts the rider if he rises above the
  // picture. The floor keeps the scale above zero even with no room.
  const skala = Math.max(0.02, Math.min(w / seni.w, h / Math.max(seni.pivot[1], denganPelari)));
  const y = 2 * Math.sin(3 * t);
  gambarSeni(ctx, seni, 0, y, skala);
  // Leaves before taruhLomba, so the restore at the end is reached just when there is a state to
  // undo.
  if (!dudukan) return;
  // He gets the same bobbing `y` as the picture and is set 4 logical units below the point, so he
  // moves with his seat.
  taruhLomba(
    ctx,
    xTitik(seni, dudukan) * skala,
    y + (yTitik(seni, dudukan) + 4 / LOGIS) * skala,
    SKALA_PENUNGGANG * skala,
  );
  kuali.t = belanga.t = t;
  if (tim === 'maju') Tokoh.gambarPelariKualibelanga(ctx, kuali);
  else Tokoh.gambarSainganKualibelanga(ctx, belanga);
  ctx.restore();
}

/**
 * One sticker is kept per tier and side, and its `opsi` is reused with the size of each call.
 */
const stikerGambar = hafalkan((tingkat: number, tim: Tim): Stiker => {
  const opsi = { tim, w: 0, h: 0, pelari: false };
  return (ctx, x, y, tinggi) => {
    const kipas = tingkat < TINGKAT_SPLASH ? seniKipas(tim) : null;
    opsi.w = 1.4 * tinggi;
    opsi.h = 1.05 * tinggi;
    // Stickers are placed by their middle, the pictures by their foot, hence half the height down.
    taruhLomba(ctx, x - 8, y + tinggi / 2);
    // A fan below the splash tiers, otherwise the splash at time 0, which stands still. A cracker
    // takes over when the picture is not there.
    if (kipas) gambarSeni(ctx, kipas, 0, 0, (1.15 * tinggi) / kipas.h);
    else if (seniSplash(tingkat, tim)) gambarSplashTingkatDuaKubu(ctx, tingkat, 0, opsi);
    else Klasik.gambarKerupuk(ctx, 0, -tinggi / 2, 0.4 * tinggi);
    ctx.restore();
  };
});

/** The lowest three tiers have stickers of the classic race. */
export function stikerTingkatDuaKubu(tingkat: number, tim: Tim, ukuran = 60): Stiker | null {
  const tk = jepitTingkat(tingkat);
  if (tk > 3) return stikerGambar(tk, tim);
  // If the classic sticker can't be made, the caller gets null instead of an error.
  try {
    return stikerAksiLomba(NAMA_TINGKAT_DUAKUBU.kualibelanga[tk - 1].gambar, ukuran);
  } catch {
    return null;
  }
}

/**
 * `atas` is the top edge of the panel and `x` the middle for each side.
 */
const PANEL = { lebar: 188, atas: 150, x: { maju: 626, mundur: 94 } };
const PENDAR = { emas: '255,226,122', maju: '255,179,71', mundur: '142,201,255' };

/**
 * The gradient's coordinates count from the origin in force when it is filled, so one gradient
 * serves while the panel slides. A new one is needed per canvas, colour and height.
 */
const gradienPendar = hafalkan((ctx: Ctx, rona: keyof typeof PENDAR, tinggi: number) => {
  const gradien = ctx.createRadialGradient(0, -0.45 * tinggi, 8, 0, -0.45 * tinggi, 0.6 * PANEL.lebar);
  gradien.addColorStop(0, `rgba(${PENDAR[rona]},${rona === 'emas' ? 0.55 : 0.45})`);
  gradien.addColorStop(1, `rgba(${PENDAR[rona]},0)`);
  return gradien;
});

const opsiPanel: OpsiTingkat = { tim: 'maju', w: PANEL.lebar };

/** The tier's picture on a glow, standing on the plate of a splash of that age and length. */
export function gambarPanelModelDuaKubu(
  ctx: Ctx,
  { tim, tingkat }: { tim: Tim; tingkat: number },
  umur: number,
  dur: number,
  t: number,
  alpha = 1,
  pelari = true,
) {
  // Full until 0.4 s before the end, then fading: with a length of 5 s, an age of 4.8 s gives
  // half.
  const pekat = alpha * jepitSatu((dur - umur) / 0.4);
  if (pekat <= 0.01) return;
  const { cy, tata } = TATA.splash[tim];
  const alas = cy + tata.info + 16;
  const tinggi = alas - PANEL.atas;
  // Starts 12% too large and settles within 0.35 s; after that a slow pulse of 2% remains.
  const denyut = 1 + 0.12 * Math.max(0, 1 - umur / 0.35) + 0.02 * Math.sin(4 * t);
  // Slides in from the outer side within 0.3 s, from the right for `maju` and from the left for
  // `mundur`.
  taruhLomba(ctx, PANEL.x[tim] + (tim === 'maju' ? 260 : -260) * (1 - jepitSatu(umur / 0.3)), alas);
  ctx.globalAlpha *= pekat;
  ctx.fillStyle = gradienPendar(ctx, tingkat >= TINGKAT_EMAS ? 'emas' : tim, tinggi);
  // Filled before the scaling, so the glow keeps its size while the picture pulses.
  ctx.fillRect(-0.62 * PANEL.lebar, -tinggi, 1.24 * PANEL.lebar, tinggi + 14);
  ctx.scale(denyut, denyut);
  opsiPanel.tim = tim;
  // Divided by the pulse that the canvas already applies, so a picture bound by its height does
  // not grow past the panel's top.
  opsiPanel.h = tinggi / denyut;
  opsiPanel.pelari = pelari;
  gambarSplashTingkatDuaKubu(ctx, tingkat, t, opsiPanel);
  ctx.restore();
}

// What holds a runner, by kind: how it comes, stays and leaves.
import { campur, EASING, halusSatu, jepitSatu } from '../../../../runtime/kanvas/easing';
import { jalurGaris } from '../../../../runtime/kanvas/jalur';
import type { Tim } from '../../../../shared/tim';
import { type Ctx, gambarElipsLomba, isiGarisLomba, jalurElipsLomba, PUTARAN, taruhLomba } from '../../../mesin/kanvas';
import { gambarPotonganLomba } from '../../../mesin/seni';
import { PALET_KUALIBELANGA as PALET, WARNA_TIM_KUALIBELANGA as WARNA } from '../../palet';
import { SKALA_LOGIS_LOMBA } from '../../seni/aset';
import { tulisSeruan } from '../teks';
import { type JenisTahan, KELUAR_TAHAN_DUAKUBU } from '../tetapan';
import type { TahanAktif } from '../visual';
import * as Efek from './efek';
import { gambarKapalKerupukDuaKubu, type OpsiKapal, yBibirKapal } from './kapal';
import * as Klasik from './klasik';
import { ambilSeni, gambarSeni, gambarTampah, seniTim, xTitik, yTitik } from './seni';

/**
 * A kind paints in one or two of these layers. Asking gambarTahanDuaKubu for a layer that the kind
 * lacks draws nothing, so a caller may ask for all three.
 */
export type LapisTahan = 'belakang' | 'depan' | 'atas';

/** The held runner: his team, the room ahead of him, his height, and how far he is off the ground. */
export interface OpsiTahan {
  tim: Tim;
  dxMaks: number;
  tinggi: number;
  angkat: number;
}

/**
 * What a painter gets: the caller's options plus values worked out from the hold. `tim` is the
 * side that is held, `penahan` the side that holds and gives the colours. `t` drives the swaying
 * and bobbing, `umur` is the age of this hold.
 */
interface Saat extends OpsiTahan {
  penahan: Tim;
  t: number;
  umur: number;
  /** The entry, eased, and the exit, both from 0 to 1; `l` is -1 while it holds. */
  masuk: number;
  l: number;
  /** Where something stands that is right in front of him. */
  depan: number;
}

type Lapis = (ctx: Ctx, saat: Saat) => void;

/** With less room than this ahead, the cart stands behind the runner. */
export const gerobakDiBelakang = (dxMaks: number) => dxMaks < 115;

/**
 * A bubble round the runner, whose radius is a share of his height plus 18: at a height of 200, a
 * share of 0.55 gives 128. It grows from 0.3 of its size, and at the exit it bursts into a ring
 * and 14 drops.
 */
const gelembung =
  (bagian: number): Lapis =>
  (ctx, { penahan, tinggi, t, masuk, l }) => {
    const r = bagian * tinggi + 18;
    const { terang } = WARNA[penahan];
    if (l < 0) {
      const besar = 0.3 + 0.7 * masuk;
      const goyang = 0.03 * Math.sin(5 * t);
      ctx.globalAlpha *= 0.95;
      // The centre rises as the bubble grows, so its lowest point stays near y = 6 at every size.
      // The scaling below stretches one axis while it squeezes the other, which reads as a wobble.
      ctx.translate(0, 6 - besar * r);
      ctx.scale(besar * (1 + goyang), besar * (1 - goyang));
      jalurElipsLomba(ctx, 0, 0, 1.08 * r, r);
      isiGarisLomba(ctx, 'rgba(225,244,255,.22)', 7, terang);
      return Efek.gambarKilapGelembung(ctx, 0, 0, 1.1 * r);
    }
    ctx.globalAlpha *= 1 - l;
    jalurElipsLomba(ctx, 0, 6 - r, 1.08 * r * (1 + 0.6 * l), r * (1 + 0.6 * l));
    isiGarisLomba(ctx, null, 6 * (1 - l), PALET.putih);
    // The drops fly from 0.9 to 1.8 radii and shrink from 8 to 2, while the ring round them widens
    // to 1.6 times and thins to nothing.
    const jauh = r * (0.9 + 0.9 * l);
    const tetes = 6 * (1 - l) + 2;
    for (let i = 0; i < 14; i++) {
      const sudut = (i * PUTARAN) / 14;
      gambarElipsLomba(
        ctx,
        jauh * Math.cos(sudut),
        6 - r + jauh * Math.sin(sudut),
        tetes,
        tetes,
        i % 2 ? PALET.putih : terang,
      );
    }
  };

/**
 * The goose runs in from 160 to the right of `depan` and snaps there, changing its last argument
 * three times a second. At the exit it turns round and flies off up and to the right.
 */
const soang: Lapis = (ctx, { penahan, t, masuk, l, depan }) => {
  if (l < 0)
    return Klasik.gambarSoangGalak(
      ctx,
      penahan,
      depan + 160 * (1 - masuk),
      0,
      -1,
      t,
      Math.floor(3 * t) % 2 ? 0.3 : 0.6,
    );
  const e = EASING.outQuad(l);
  // Fading starts at 0.6 of the exit. The alpha is set before the goose and its five feathers, so
  // they vanish together.
  ctx.globalAlpha *= 1 - jepitSatu((l - 0.6) / 0.4);
  Klasik.gambarSoangGalak(ctx, penahan, depan + 320 * e, -300 * e, 1, 2 * t, 0);
  for (let i = 0; i < 5; i++)
    Efek.gambarBulu(ctx, depan - 30 + 22 * i, -120 + 120 * l + 9 * i, 0.7 * Math.sin(5 * t + 2 * i));
};

const tampah: Lapis = (ctx, { penahan, t, masuk, l, tinggi, angkat }) => {
  // At his head, and raised with him by `angkat`, so the tray stays on a runner who is off the
  // ground.
  const y = 12 - angkat - tinggi;
  if (l < 0)
    gambarTampah(ctx, penahan, -200 * (1 - masuk), y - 160 * (1 - masuk), 150, 0.2 + 0.06 * Math.sin(6 * t), -1);
  else gambarTampah(ctx, penahan, 700 * l, y - 260 * l, 150, 0.2 + 14 * l, -1);
};

function ganjal(ctx: Ctx, x: number) {
  jalurGaris(ctx, x + 16, 2, x + 30, 2);
  ctx.lineTo(x + 16, -12);
  ctx.closePath();
  isiGarisLomba(ctx, '#B07A45', 2.5);
}

/**
 * `arah` is the way the cart leaves, and it comes in from that same side: 1 for the right, -1 for
 * the left.
 */
function gerobak(ctx: Ctx, { penahan, t, masuk, l }: Saat, x0: number, arah: number) {
  // While it holds, `l` is -1. Without this floor the cart would be shifted down by 30 and tilted
  // the wrong way.
  const pergi = Math.max(0, l);
  const geser = arah * (l < 0 ? 220 * (1 - masuk) : 420 * l);
  ctx.globalAlpha *= 1 - jepitSatu((l - 0.7) / 0.3);
  // Drawn before the translation, so the wind stays by the runner while the cart goes.
  if (l >= 0) Efek.gambarAngin(ctx, -120, -120, 5, t);
  ctx.translate(x0 + geser, -30 * pergi);
  ctx.rotate(-0.04 + 0.7 * arah * pergi);
  Klasik.gambarGerobak(ctx, penahan, 0, 0.62, t, geser / 30);
  // These are 30 and -176 at the cart's scale of 0.62. They must change with that scale, as must
  // the wedges below.
  Efek.gambarPanji(ctx, penahan, 18.6, -109.12, 0.8, t);
  // The wedges belong to a standing cart, so they are gone as soon as the exit begins.
  if (l >= 0) return;
  ganjal(ctx, 0.62 * -40);
  ganjal(ctx, 0.62 * 60);
}

const SKALA_TIDUR = 0.7 * SKALA_LOGIS_LOMBA;
/** The sleeping head begins so many pixels after its joint. */
const PANGKAL_KEPALA = 22;
const DENGKUR = [22, 28, 34].map((px) => ({ px, isi: PALET.putih, tebal: 4 }));
const seniSyal = seniTim('komodo-syal-simpul');

/**
 * Puts the right edge of the sleeping picture at 30 past `depan`, but its origin no further right
 * than 40. Without the picture a length of 150 stands in: `depan` 100 gives -20. Both komodo and
 * dengkur use it, which keeps the snores over the head.
 */
function xKomodoTidur(depan: number): number {
  const seni = ambilSeni('komodo-tidur');
  return Math.min(40, depan - (seni ? (seni.w - seni.pivot[0]) * SKALA_TIDUR : 150) + 30);
}

/**
 * Asleep while it holds, yawning for the first 0.3 of the exit, then walking off to the right.
 * `jalan` is 0 until the walk starts and 1 at its end; the fade takes its last quarter.
 */
const komodo: Lapis = (ctx, { penahan, t, masuk, l, depan }) => {
  const x0 = xKomodoTidur(depan);
  const jalan = jepitSatu((l - 0.3) / 0.7);
  if (jalan > 0) {
    ctx.globalAlpha *= 1 - jepitSatu((jalan - 0.75) / 0.25);
    return Klasik.gambarKomodoDuaKubu(ctx, x0 + 420 * jalan, 0.95, t, 0.45, false, penahan);
  }
  const seni = ambilSeni('komodo-tidur');
  if (!seni) return;
  const menguap = l >= 0 ? ambilSeni('komodo-kepala-menguap') : null;
  const { pivot } = seni;
  ctx.globalAlpha *= masuk;
  ctx.translate(x0 - 120 * (1 - masuk), 6);
  ctx.scale(SKALA_TIDUR, SKALA_TIDUR);
  // The sleeping snout would show in the open mouth.
  const lebar = menguap ? pivot[0] + xTitik(seni, 'kepala') + PANGKAL_KEPALA : seni.w;
  gambarPotonganLomba(ctx, seni, -pivot[0], -pivot[1], 1, lebar, seni.h);
  gambarSeni(ctx, menguap, xTitik(seni, 'kepala'), yTitik(seni, 'kepala'), 1);
  gambarSeni(ctx, seniSyal(penahan), xTitik(seni, 'leher'), yTitik(seni, 'leher'), 0.9);
};

/**
 * Three letters, a third of a cycle apart. Each takes about 1.7 s to rise 60 and drift 30 to the
 * right, fading as it goes. They stop when the exit begins.
 */
const dengkur: Lapis = (ctx, { t, masuk, l, depan }) => {
  const seni = ambilSeni('komodo-tidur');
  if (!seni || l >= 0) return;
  const x = xKomodoTidur(depan) + xTitik(seni, 'kepala') * SKALA_TIDUR;
  const y = 6 + yTitik(seni, 'kepala') * SKALA_TIDUR;
  for (let i = 0; i < DENGKUR.length; i++) {
    const q = Efek.pecahan(0.6 * t + i / 3);
    tulisSeruan(ctx, 'z', x + 20 + 30 * q + 6 * i, y - 40 - 60 * q, DENGKUR[i], 1, (1 - q) * masuk);
  }
};

/** Draws the stack up to a share of its height, and gives that whole height. */
function tumpukan(ctx: Ctx, tinggi: number, tampak: number): number {
  // Without the picture nothing is drawn, but the height is still given, because the crackers need
  // a place to fly to.
  const seni = ambilSeni('kerupuk-tumpuk');
  if (!seni) return 0.4 * tinggi;
  const { w, h } = seni;
  // Fits the pile into a width of 180 and 0.4 of the runner's height, whichever is tighter. Below,
  // the lowest share of the picture is cut out and set with its foot at y = 4, so the pile grows
  // upwards.
  const skala = Math.min(180 / w, (0.4 * tinggi) / h);
  if (tampak > 0)
    gambarPotonganLomba(ctx, seni, (-w * skala) / 2, 4 - h * tampak * skala, skala, w, h * tampak, 0, h * (1 - tampak));
  return h * skala;
}

/**
 * Filled anew by kapalPengantar before each drawing, so no object is made per frame.
 */
const pengantar: OpsiKapal = {};

/** The airship that brings the crackers, and fetches them again; they fly between its basket and `yPuncak`. */
function kapalPengantar(ctx: Ctx, { penahan, t, umur, l, dxMaks, tinggi }: Saat, yPuncak: number) {
  const tahan = l < 0;
  // By then the ship has flown off: it leaves from 1.6 s to 2.2 s.
  if (tahan && umur > 2.2) return;
  const sisi = dxMaks >= 120 ? 1 : -1;
  const skala = sisi > 0 ? 0.42 : 0.35;
  // Nearness, 0 far out and 1 beside the runner. It rises at the start and falls at the end, in
  // seconds of age on the first visit and in shares of the exit on the second.
  const dekat = tahan
    ? halusSatu(umur / 0.6) - halusSatu((umur - 1.6) / 0.6)
    : halusSatu(l / 0.25) - halusSatu((l - 0.72) / 0.28);
  const x = sisi * campur(560, 165, dekat);
  const y = (sisi > 0 ? -0.24 * tinggi : -120) + 3 * Math.sin(3 * t);
  // The crackers fly while this lies between 0 and 1: from 0.45 s to 1.45 s of age, or from 0.15
  // to 0.7 of the exit.
  const q = tahan ? umur - 0.45 : (l - 0.15) / 0.55;
  for (let i = 0; q > 0 && q < 1 && i < 6; i++) {
    const jalan = Efek.pecahan(2.2 * q + i / 6);
    // 0 is at the basket and 1 at the pile, so the reversed value makes the crackers fly back. The
    // sine lifts their path by 46 halfway.
    const b = tahan ? jalan : 1 - jalan;
    const yBusur = campur(y + yBibirKapal(penahan, skala) + 6, yPuncak, b) - 46 * Math.sin(Math.PI * b);
    Klasik.gambarKerupuk(ctx, campur(x - 18 * sisi, -30 + 30 * (i % 3), b), yBusur, 12, 5 * b + i, i);
  }
  const miring = tahan
    ? -jepitSatu((umur - 0.45) / 0.2) * (1 - jepitSatu((umur - 1.45) / 0.2))
    : jepitSatu((l - 0.15) / 0.15) * (1 - jepitSatu((l - 0.6) / 0.15));
  pengantar.isi = tahan ? umur < 1.2 : l > 0.5;
  // 46 at the scale of 0.42, and about 38 at 0.35.
  pengantar.tali = (46 * skala) / 0.42;
  taruhLomba(ctx, x, y, 1, 0.1 * sisi * miring);
  ctx.globalAlpha *= 1 - jepitSatu(tahan ? (umur - 1.95) / 0.25 : (l - 0.9) / 0.1);
  gambarKapalKerupukDuaKubu(ctx, penahan, skala, t, pengantar);
  ctx.restore();
}

/**
 * The pile grows between 0.5 s and 1.2 s of age and shrinks between 0.2 and 0.7 of the exit, both
 * inside the time in which the crackers fly.
 */
const kerupuk: Lapis = (ctx, saat) => {
  const { tim, umur, l, tinggi, angkat } = saat;
  const tampak = l < 0 ? jepitSatu((umur - 0.5) / 0.7) : 1 - jepitSatu((l - 0.2) / 0.5);
  // The pile is drawn while this argument is worked out, so it lies behind the ship. The crackers
  // aim at its visible top, but at no less than 0.3 of the full height.
  kapalPengantar(ctx, saat, 6 - tumpukan(ctx, tinggi, tampak) * Math.max(0.3, tampak));
  if (l >= 0 && l < 0.9) Klasik.gambarKerupuk(ctx, tim === 'maju' ? 40 : 46, -angkat - 0.55 * tinggi, 12);
};

const TAHAN: Readonly<Record<JenisTahan, Partial<Record<LapisTahan, Lapis>>>> = {
  gelembungKecil: { depan: gelembung(0.55) },
  gelembung: { depan: gelembung(0.66) },
  soang: { depan: soang },
  tampah: { atas: tampah },
  gerobak: {
    // Both layers ask the same question about `dxMaks` and give opposite answers, so the cart is
    // drawn in exactly one of them.
    belakang: (ctx, saat) => gerobakDiBelakang(saat.dxMaks) && gerobak(ctx, saat, -150, -1),
    depan: (ctx, saat) => gerobakDiBelakang(saat.dxMaks) || gerobak(ctx, saat, saat.depan + 20, 1),
  },
  komodo: { depan: komodo, atas: dengkur },
  kerupuk: { depan: kerupuk },
};

/**
 * One object for all drawings, overwritten by each. A painter must read it at once and not keep
 * it.
 */
const kini: Saat = {
  tim: 'maju',
  penahan: 'mundur',
  dxMaks: 0,
  tinggi: 0,
  angkat: 0,
  t: 0,
  umur: 0,
  masuk: 0,
  l: -1,
  depan: 0,
};

/**
 * Works out the moment of the hold and hands it to the painter of that kind and layer. An exit
 * that has run past its length draws nothing.
 */
export function gambarTahanDuaKubu(ctx: Ctx, tahan: TahanAktif, lapis: LapisTahan, t: number, opsi: OpsiTahan) {
  const gambar = TAHAN[tahan.jenis][lapis];
  kini.l = tahan.keluar === null ? -1 : tahan.keluar / KELUAR_TAHAN_DUAKUBU[tahan.jenis];
  if (!gambar || kini.l > 1) return;
  Object.assign(kini, opsi);
  kini.penahan = tahan.penahan;
  kini.t = t;
  kini.umur = tahan.u;
  kini.masuk = EASING.outQuad(jepitSatu(tahan.u / tahan.masuk));
  // Kept from 40 to 150, so that things neither stand inside the runner nor far away: a room of 20
  // gives 40, and 300 gives 150.
  kini.depan = Math.min(150, Math.max(40, opsi.dxMaks));
  // Painters change alpha and transform and may return early, so they rely on this pair to undo it
  // all.
  ctx.save();
  gambar(ctx, kini);
  ctx.restore();
}

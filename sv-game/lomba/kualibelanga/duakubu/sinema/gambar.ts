/*
 * Draws what the cinema adds to the stage: a slight zoom, a dark surround with a light on one
 * runner, and the splash with its closing title. The cinema object supplies the phase and the
 * runner in focus, while V.pose supplies the places, so the poses must be filled before the light
 * and the shout are drawn. With no running cinema the zoom is null and the light draws nothing.
 */
import { GRADASI_EMAS, KREM } from '../../../../runtime/kanvas/dua-kubu/goresan';
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { hafalkan } from '../../../../runtime/kanvas/hafalan';
import { isiPanggung, luberan } from '../../../../runtime/kanvas/panggung';
import { jepit } from '../../../../shared/bersih/saring';
import { DAFTAR_TIM, perTim } from '../../../../shared/tim';
import type { SplashDuaKubu } from '../../../dua-kubu/sutradara';
import { tulisPasDuaKubu } from '../../../dua-kubu/teks';
import {
  type Ctx,
  gambarPelatLomba,
  gradienTetapLomba,
  isiGarisLomba,
  jalurElipsLomba,
  type OpsiTeksLomba,
  taruhLomba,
} from '../../../mesin/kanvas';
import { LEBAR_PANGGUNG_LOMBA as LEBAR, TINGGI_PANGGUNG_LOMBA as TINGGI } from '../../../mesin/tetapan';
import { PALET_KUALIBELANGA as PALET, WARNA_TIM_KUALIBELANGA as WARNA } from '../../palet';
import { gambarPanelModelDuaKubu, TINGKAT_EMAS } from '../benda/tingkat';
import type { KonteksDuaKubuKualibelanga as Konteks } from '../konteks';
import { tulisSeruan } from '../teks';
import { PUTIH_EMAS, TATA_HUD_DUAKUBU_KUALIBELANGA as TATA, TINGGI_PIL } from '../tetapan';

/** A zoomed runner keeps so far from the stage's edges, and his name below this line. */
const BATAS = { tepi: 72, pil: 352 };
const SIRAM_EMAS = gradienTetapLomba(0, 0, 0, 470, ['rgba(255,201,60,.34)', 'rgba(255,159,28,.10)']);
/**
 * The span from -49 to 49 is the height of the plate in gambarJudul, which is drawn around its own
 * centre.
 */
const KARTU_EMAS = gradienTetapLomba(0, -49, 0, 49, ['#FFF1B8', PALET.emasTua]);
const KARTU_TIM = perTim((tim) => gradienTetapLomba(0, -49, 0, 49, [WARNA[tim].terang, WARNA[tim].utama]));
const PUTIH_KREM = [PALET.putih, KREM];
const DITAHAN = { px: 28, isi: GRADASI_EMAS, tebal: 6 };
const JUDUL: OpsiTeksLomba = { tebal: 9, maksW: 480 };
const DARI: OpsiTeksLomba = { huruf: 'teks', tebal: 4, maksW: 300 };

/** For a spot of radius 1. */
const gradienGelap = hafalkan((ctx: Ctx) => {
  const gradien = ctx.createRadialGradient(0, 0, 0.6, 0, 0, 2.6);
  gradien.addColorStop(0, 'rgba(10,4,24,0)');
  gradien.addColorStop(1, 'rgba(10,4,24,.52)');
  return gradien;
});

/**
 * A single record, overwritten by the next call; `cy` stays fixed. `k` and `cx` may be set even
 * when the answer is null, so only the returned value counts.
 */
const zoom = { k: 1, cx: 0, cy: 385 };

/** This frame's zoom; none where it would push a runner off the stage or under the HUD. */
export function bingkaiZoomSinemaKualibelanga({ V, sinema }: Konteks): Readonly<typeof zoom> | null {
  const k = sinema.zoom();
  const tokoh = sinema.C && V.pose[sinema.C.tim];
  if (k <= 1.001 || !tokoh) return null;
  zoom.k = k;
  zoom.cx = jepit(tokoh.mentah.x, 200, 620);
  for (const tim of DAFTAR_TIM) {
    const letak = V.pose[tim]?.mentah;
    if (!letak) return null;
    // Tests where the zoom would put him: with centre 200 and `k` 1.15, a runner at 100 lands on
    // 85 and passes, but one at 80 lands on 62 and cancels the zoom for this frame.
    const x = zoom.cx + (letak.x - zoom.cx) * k;
    const pil = zoom.cy + (letak.y - TINGGI_PIL[tim] * letak.sk - zoom.cy) * k;
    if (x < BATAS.tepi || x > LEBAR - BATAS.tepi || pil < BATAS.pil) return null;
  }
  return zoom;
}

export function gambarSorotSinemaKualibelanga({ ctx, S, V, sinema }: Konteks) {
  const { C } = sinema;
  const fokus = sinema.sorot();
  const pose = fokus && V.pose[fokus.tim];
  if (!C || !fokus || !pose) return;
  const { x, sk, kaki } = pose;
  const y = pose.y - 90 * sk;
  const jari = 150 * sk + 40;
  ctx.save();
  // Fades in over 0.3 seconds and out over the last 0.35 of the film; the ring below inherits it.
  ctx.globalAlpha *= jepitSatu(fokus.f.u / 0.3) * jepitSatu((C.dur - fokus.f.u) / 0.35);
  if (C.tk === 10) {
    ctx.fillStyle = SIRAM_EMAS(ctx);
    isiPanggung(ctx, undefined, 470);
  }
  taruhLomba(ctx, x, y, jari);
  ctx.fillStyle = gradienGelap(ctx);
  // Under the scale `jari` stage lengths are divided by it, and the offset by x and y brings the
  // corner back to the stage's left edge and upper overflow.
  ctx.fillRect(-x / jari, -(y + luberan.atas) / jari, LEBAR / jari, (TINGGI + luberan.atas + luberan.bawah) / jari);
  ctx.restore();
  // The restore brings back the fade alone, and the ring pulses between 0.3 and 0.9 of it.
  ctx.globalAlpha *= 0.6 + 0.3 * Math.sin(8 * S.now);
  jalurElipsLomba(ctx, x, kaki + 4, 92 * sk, 18 * sk);
  isiGarisLomba(ctx, null, 4, WARNA[fokus.tim].terang);
  ctx.restore();
}

const opsiSplash = perTim((tim) => ({ tata: TATA.splash[tim].tata, dur: 0, t: 0 }));

/** The plate and the giver of a splash, without its tier's picture. */
export function gambarKartuSplash({ ctx, S, T }: Konteks, splash: SplashDuaKubu, umur: number) {
  const { cx, cy } = TATA.splash[splash.tim];
  const opsi = opsiSplash[splash.tim];
  opsi.dur = splash.dur;
  opsi.t = S.now;
  T.splashBesar(ctx, cx, cy, splash, umur, opsi);
}

function gambarJudul(ctx: Ctx, { tim, tingkat, aksi, nama }: SplashDuaKubu, f: number, lama: number) {
  const { cx, cy, tata } = TATA.splash[tim];
  const emas = tingkat >= TINGKAT_EMAS;
  // `f * lama` is the title's age in seconds: it starts at 1.31 times its size and settles after
  // 0.22 seconds.
  taruhLomba(ctx, cx, cy + tata.info + 49, 1 + 1.4 * Math.max(0, 0.22 - f * lama));
  ctx.globalAlpha *= jepitSatu(6 * f) * jepitSatu(7 * (1 - f));
  gambarPelatLomba(ctx, -256, -49, 512, 98, 26, (emas ? KARTU_EMAS : KARTU_TIM[tim])(ctx), 5);
  tulisPasDuaKubu(ctx, `${aksi.toUpperCase()}!`, 0, -17, 46, emas ? PUTIH_EMAS : PUTIH_KREM, JUDUL);
  tulisPasDuaKubu(ctx, `dari ${nama}`, 0, 14, 18, PALET.putih, DARI);
  ctx.restore();
}

/** False when the present splash has no running cinema. */
export function gambarSplashSinemaKualibelanga(D: Konteks): boolean {
  const { ctx, S, A, V, sinema } = D;
  const { C } = sinema;
  const kini = sinema.faseDari();
  // A cut film, or one whose splash has given way to another, counts as not running.
  if (!C || C.potong || C.s !== A.splash || !kini) return false;
  const { u, fase, f } = kini;
  gambarKartuSplash(D, C.s, u);
  // The panel stays full through the opening and fades in the 0.3 seconds after it.
  if (C.tahan && fase !== 'judul')
    gambarPanelModelDuaKubu(ctx, C.s, u, C.s.dur, S.now, jepitSatu(1 - (u - C.a) / 0.3), false);
  const korban = V.pose[C.lawan];
  if (fase === 'tahan' && korban) {
    // The shout has its own fades of 0.2 seconds at both ends of the opening.
    const alfa = jepitSatu(u / 0.2) * jepitSatu((C.a - u) / 0.2);
    tulisSeruan(
      ctx,
      'DITAHAN!',
      jepit(korban.x, 110, 610),
      korban.kaki + 12 * korban.sk,
      DITAHAN,
      1 + 0.25 * jepitSatu(1 - u / 0.25),
      alfa,
    );
  }
  if (fase === 'judul') gambarJudul(ctx, C.s, f, C.judul);
  return true;
}

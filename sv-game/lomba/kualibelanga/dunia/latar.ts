import { jepitSatu, modulo } from '../../../runtime/kanvas/easing';
import { gambarSpanduk } from '../../../runtime/kanvas/gambar-spanduk';
import { type Ctx, gambarPendarLomba, lapisTetapLomba } from '../../mesin/kanvas';
import { presetKualitasLomba } from '../../mesin/pentas';
import { LEBAR_PANGGUNG_LOMBA } from '../../mesin/tetapan';
import type { KeadaanKualibelanga } from '../keadaan';
import type { PentasKualibelanga } from '../pentas';
import { LAMA_PAWAI, LEBAR_LATAR_LOMBA, PARALAKS_LOMBA, X_PELARI_LOMBA } from '../tetapan';
import { adaSeniKualibelanga, cobaSeniKualibelanga, type PoseLapis } from '../tokoh/seni';
import { geserDunia, LEBAR_DUNIA, X_KANAN_DUNIA, X_KIRI_DUNIA } from './geser';
import {
  buatLangitKualibelanga,
  GRADIEN_MALAM,
  gambarBintangLangit,
  gambarKincirKualibelanga,
  TINGGI_LANGIT,
} from './langit';
import { buatKerumunanDepanKualibelanga, buatLatarBawahKualibelanga } from './pasar-bawah';
import { buatWarungKualibelanga } from './warung';

// The layers behind and in front of the track: the painted ones, or else the drawn ones.

/** The sky reaches up through the largest top room and the tallest phone, also in the camera's widest view. */
const Y_PUNCAK_LANGIT = -600;
const PESAWAT = { W: LEBAR_PANGGUNG_LOMBA, y: 760 };

const LANGIT = [lapisTetapLomba(buatLangitKualibelanga)];
const WARUNG = [lapisTetapLomba(() => buatWarungKualibelanga('a')), lapisTetapLomba(() => buatWarungKualibelanga('b'))];
const KERUMUNAN = [lapisTetapLomba(buatKerumunanDepanKualibelanga)];
const latarBertenda = lapisTetapLomba(() => buatLatarBawahKualibelanga(true));
const latarPolos = lapisTetapLomba(() => buatLatarBawahKualibelanga(false));

/** Lays strips side by side, in turn. They overlap by a hair, lest a seam show at a fractional scale. */
function ubin(ctx: Ctx, lapis: readonly (() => HTMLCanvasElement)[], geser: number, y: number, tinggi?: number) {
  for (
    let i = Math.floor((geser + X_KIRI_DUNIA) / LEBAR_LATAR_LOMBA);
    i * LEBAR_LATAR_LOMBA < geser + X_KANAN_DUNIA;
    i++
  ) {
    const gambar = lapis[modulo(i, lapis.length)]();
    ctx.drawImage(gambar, i * LEBAR_LATAR_LOMBA - geser, y, LEBAR_LATAR_LOMBA + 0.5, tinggi ?? gambar.height);
  }
}

const pose: Required<PoseLapis> = { gx: 0, t: 0, pendar: false, baris: 'kecil' };

function poseLapis(pentas: PentasKualibelanga, baris: PoseLapis['baris'] = 'kecil'): Required<PoseLapis> {
  pose.gx = geserDunia(pentas.keadaan);
  pose.t = pentas.keadaan.now;
  pose.pendar = presetKualitasLomba(pentas).pendar;
  pose.baris = baris;
  return pose;
}

function gambarLangit(ctx: Ctx, lapis: Required<PoseLapis>) {
  const geser = PARALAKS_LOMBA.langit * lapis.gx;
  const berseni = adaSeniKualibelanga('langit');
  ctx.fillStyle = GRADIEN_MALAM(ctx);
  // The drawn sky brings its own gradient and needs only the room above it filled.
  ctx.fillRect(X_KIRI_DUNIA, Y_PUNCAK_LANGIT, LEBAR_DUNIA, (berseni ? TINGGI_LANGIT : 1) - Y_PUNCAK_LANGIT);
  if (berseni) gambarBintangLangit(ctx, geser);
  if (cobaSeniKualibelanga('langit', ctx, lapis)) return;
  ubin(ctx, LANGIT, geser, 0);
  gambarKincirKualibelanga(ctx, modulo(1000 - geser, LEBAR_LATAR_LOMBA) - 300, 250, lapis.t);
}

/** Sky, stalls, and the warm glow behind the hero. */
export function gambarLatarKualibelanga(pentas: PentasKualibelanga) {
  const { ctx } = pentas.konteks;
  const lapis = poseLapis(pentas);
  gambarLangit(ctx, lapis);
  if (!cobaSeniKualibelanga('warung-a', ctx, lapis)) ubin(ctx, WARUNG, PARALAKS_LOMBA.warung * lapis.gx, 232);
  if (!lapis.pendar) return;
  ctx.save();
  ctx.globalCompositeOperation = 'lighter';
  ctx.globalAlpha *= 0.18 + 0.04 * Math.sin(2 * lapis.t);
  gambarPendarLomba(ctx, X_PELARI_LOMBA, 360, 220, 'rgba(255,170,80,.6)');
  ctx.restore();
}

/** How far the plane has made way for a result or a parade, from 0 to 1. */
function pesawatTersembunyi({ fase, faseT, pawaiV, now }: KeadaanKualibelanga): number {
  const olehHasil = fase === 'hasil' ? jepitSatu(faseT / 0.3) : 0;
  if (!pawaiV?.tampil) return olehHasil;
  const t = now - pawaiV.t0;
  return Math.max(olehHasil, jepitSatu(t / 0.3) * jepitSatu((LAMA_PAWAI - t) / 0.4));
}

/** The crowd in front of the track, the lower market, and the plane with its banner. */
export function gambarLatarDepanKualibelanga(pentas: PentasKualibelanga) {
  const { keadaan } = pentas;
  const { ctx } = pentas.konteks;
  const alfa = ctx.globalAlpha;
  if (!cobaSeniKualibelanga('kerumunan-depan', ctx, poseLapis(pentas, 'kecil'))) {
    ctx.globalAlpha = 0.92 * alfa;
    ubin(ctx, KERUMUNAN, PARALAKS_LOMBA.depan * geserDunia(keadaan), 598, 150);
    ctx.globalAlpha = alfa;
  }
  ctx.drawImage(adaSeniKualibelanga('warung-a') ? latarPolos() : latarBertenda(), 0, 700);
  cobaSeniKualibelanga('warung-a', ctx, poseLapis(pentas, 'besar'));
  cobaSeniKualibelanga('kerumunan-depan', ctx, poseLapis(pentas, 'besar'));
  const sembunyi = pesawatTersembunyi(keadaan);
  if (sembunyi >= 0.98) return;
  ctx.globalAlpha = alfa * (1 - sembunyi);
  gambarSpanduk(ctx, keadaan.now, PESAWAT);
  ctx.globalAlpha = alfa;
}

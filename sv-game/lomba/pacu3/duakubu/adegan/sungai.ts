/*
 * Paints the river scenery in two parts, one behind the boats and one in front of them. Gates,
 * distance marks and the background layers all follow `kemajuan`, the progress in metres, while
 * each rope of buoys scrolls by its own team's `taliM`. The pose records at the top are reused
 * from call to call, so a drawing function first fills in what it needs.
 */
import { jepitSatu, modulo } from '../../../../runtime/kanvas/easing';
import { gambarSpanduk } from '../../../../runtime/kanvas/gambar-spanduk';
import { ingat } from '../../../../runtime/kanvas/hafalan';
import { jalurGaris } from '../../../../runtime/kanvas/jalur';
import { PANJANG_LINTASAN } from '../../../../shared/dua-kubu';
import type { Tim } from '../../../../shared/tim';
import { type Ctx, isiGarisLomba } from '../../../mesin/kanvas';
import { LEBAR_PANGGUNG_LOMBA as LEBAR } from '../../../mesin/tetapan';
import { gambarGapuraPacu3 } from '../../dunia/gapura';
import {
  gambarAirPacu3,
  gambarBukitPacu3,
  gambarLangitPacu3,
  gambarTebingPacu3,
  gambarTepianPacu3,
} from '../../dunia/latar';
import { gambarTandaJarakPacu3 } from '../../dunia/tanda';
import { PALET_PACU3 as PALET } from '../../palet';
import type { PoseGapura, PoseLapis, PoseTandaJarak } from '../../seni/daftar';
import { PIKSEL_PER_METER_PACU3 as SEMETER, Y_PENANDA_PACU3 } from '../../tetapan';
import type { KonteksDuaKubuPacu3 as Konteks } from '../konteks';
import { LAJUR_DUAKUBU_PACU3 as LAJUR } from '../lajur';
import { xHaluanAcuan } from './gerak';

const SELA_PELAMPUNG = 100;
const PENANDA = { sela: 100, semeter: 0.6 * SEMETER, tepi: 100 };

const lapis: PoseLapis = { gx: 0 };
const pesawat = { W: LEBAR, y: 362, skala: 0.42, jam: 0 };
const penanda: PoseTandaJarak = { jenis: 'penanda', x: 0, y: Y_PENANDA_PACU3 };
const pelampung: PoseTandaJarak = { jenis: 'pelampung', x: 0, y: 0, r: 5 };
const gapura: PoseGapura = { x: 0, lapis: 'belakang', t: 0 };
const teksPenanda = ingat((meter: number) => `${meter} m`);

/**
 * Before the start the progress counts as 0 whatever `S.rata` holds, which keeps the START gate on
 * the reference line.
 */
const kemajuan = ({ S }: Konteks) => (S.fase === 'siap' ? 0 : S.rata);

function poseLapis(D: Konteks): PoseLapis {
  lapis.gx = SEMETER * kemajuan(D);
  lapis.t = D.S.now;
  lapis.riak = D.pentas.preset.riak;
  return lapis;
}

function gambarPesawat(ctx: Ctx, { S }: Konteks) {
  // The plane fades within 0.3 s of the result phase: at 0.15 s it is half gone, and from 0.98 on
  // it is no longer drawn.
  const pudar = S.fase === 'hasil' ? jepitSatu(S.faseT / 0.3) : 0;
  if (pudar >= 0.98) return;
  pesawat.jam = S.now;
  ctx.globalAlpha = 1 - pudar;
  gambarSpanduk(ctx, S.now, pesawat);
  ctx.globalAlpha = 1;
}

function gambarPenanda(ctx: Ctx, D: Konteks) {
  for (let meter = PENANDA.sela; meter < PANJANG_LINTASAN; meter += PENANDA.sela) {
    // A mark reaches the near boat's bow when the progress equals its metre. At 80 m, the 100 m
    // mark stands 20 * 0.6 = 12 metres' worth of pixels ahead.
    penanda.x = xHaluanAcuan(D, 'maju') + (meter - kemajuan(D)) * PENANDA.semeter;
    if (penanda.x < -PENANDA.tepi || penanda.x > LEBAR + PENANDA.tepi) continue;
    penanda.teks = teksPenanda(meter);
    gambarTandaJarakPacu3(ctx, penanda);
  }
}

function gambarSatuGapura(ctx: Ctx, D: Konteks, label: PoseGapura['label'], meter: number) {
  // Gates use the full scale and `xAcuan`, not the marks' 0.6, so a gate meets the leader's bow
  // exactly at its own metre.
  gapura.x = D.V.xAcuan + (meter - kemajuan(D)) * SEMETER;
  gapura.label = label;
  if (gapura.x > -500 && gapura.x < LEBAR + 700) gambarGapuraPacu3(ctx, gapura);
}

/**
 * Runs once behind the boats and once in front of them with the same positions, so that the boats
 * pass between the two halves of a gate.
 */
function gambarGapura(ctx: Ctx, D: Konteks, sisi: PoseGapura['lapis']) {
  gapura.lapis = sisi;
  gapura.t = D.S.now;
  gambarSatuGapura(ctx, D, 'START', 0);
  if (D.S.fase !== 'siap') gambarSatuGapura(ctx, D, 'FINIS', PANJANG_LINTASAN);
}

function gambarTali(ctx: Ctx, { S, V }: Konteks, tim: Tim) {
  const y = LAJUR[tim].tali;
  jalurGaris(ctx, 0, y - 2, LEBAR, y - 2);
  isiGarisLomba(ctx, null, 1.5, PALET.riak);
  pelampung.tim = tim;
  // The modulo keeps the first buoy between -100 and 0, so the row scrolls on without a gap: a
  // shift of 250 px starts it at -50.
  for (let x = -modulo(V.taliM[tim] * SEMETER, SELA_PELAMPUNG); x < LEBAR + SELA_PELAMPUNG; x += SELA_PELAMPUNG) {
    pelampung.x = x;
    // Each buoy bobs by up to 1.2 px, and its x shifts the phase, so that a wave runs along the
    // rope.
    pelampung.y = y + 1.2 * Math.sin(2 * S.now + 0.05 * x);
    gambarTandaJarakPacu3(ctx, pelampung);
  }
}

/** All that lies behind the boats. */
export function gambarSungaiBelakang(ctx: Ctx, D: Konteks) {
  const pose = poseLapis(D);
  gambarLangitPacu3(ctx, pose);
  gambarBukitPacu3(ctx, pose);
  gambarTepianPacu3(ctx, pose);
  gambarPesawat(ctx, D);
  gambarAirPacu3(ctx, pose);
  gambarPenanda(ctx, D);
  gambarGapura(ctx, D, 'belakang');
  gambarTali(ctx, D, 'mundur');
}

/**
 * Goes over the finished boats. The near bank comes last and so covers the rope and the gate's
 * front half too.
 */
export function gambarSungaiDepan(ctx: Ctx, D: Konteks) {
  gambarTali(ctx, D, 'maju');
  gambarGapura(ctx, D, 'depan');
  gambarTebingPacu3(ctx, poseLapis(D));
}

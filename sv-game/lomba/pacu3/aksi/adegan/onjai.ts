/*
 * Plays a figure that flies in, bounces on the stern in a fixed cycle and leaves through the
 * water. `proyektil` carries him to the foothold, then `perbarui` fires the sounds, splash and
 * dancers' hop on each beat while `gambar` works out the pose from the age alone. The two agree
 * because both count in `PANTUL.lama`. The epilogue runs for twice `LAMA_SALTO`, one half for the
 * somersault and one for the swim.
 */
import { EASING } from '../../../../runtime/kanvas/easing';
import { campur } from '../../../../shared/kurva';
import { PUTARAN, taruhLomba } from '../../../mesin/kanvas';
import { bunyiLomba } from '../../../mesin/pentas';
import { cipratAirPacu3 } from '../../dunia/semburan';
import { gerakPenariPacu3, lonjakJalurPacu3, reaksiPenariPacu3 } from '../../jalur/kait';
import { poseJalurBaru, titikPadaPosePacu3 } from '../../jalur/pose';
import type { AksiTempel } from '../../keadaan';
import { gambarBingkaiAksiDiPacu3 } from '../bingkai';
import { gambarLencanaKaliPacu3, gambarRiak, potongDiAir } from '../tanda';
import type { EntriAnimasiAksi, KonteksAksi, KonteksJalur } from '../tipe';
import { busur, ketukanBaruPacu3, tahapAksi } from '../waktu';

// Pak Cik Onjai bounces on the stern like a spring, then somersaults into the river and swims off.

const JANGKAR = 'buritanTempel';
/** Seconds of a bounce, and the share of it in which he is squashed. */
const PANTUL = { lama: 0.62, gencet: 0.22 };
/**
 * The height scale is 0.85 plus the age, so it goes from 0.85 to 0.97 in this time; beyond 0.15 it
 * would stretch him past full height.
 */
const LAMA_MENDARAT = 0.12;
/** Seconds of the somersault, and again of the swim. */
const LAMA_SALTO = 0.6;
/** Where the water closes round the swimmer. */
const Y_RENANG = 670;
/** He comes down 150 behind his place, but never beyond the stage's edge, where nobody would see him wave. */
const xTercebur = (x: number) => Math.max(48, x - 150);

/**
 * One pose made at load is handed to each `pijakanDari` call, so callers take the numbers out at
 * once and keep no result across calls.
 */
const pijakan = poseJalurBaru();
const pijakanDari = (k: KonteksJalur) => titikPadaPosePacu3(k.jangkar(JANGKAR), 54, 2, pijakan);

const lompatan = { dy: 0 };
function ikutMelompat(maju: number) {
  lompatan.dy = -14 * busur(maju);
  return lompatan;
}

/**
 * A negative beat means that there is nothing new in this step. Beat 0 is the landing, with a loud
 * boing and no drum; later beats add the drum and soften the boing to 0.5.
 */
function perbarui(rec: AksiTempel, k: KonteksAksi) {
  const pantulan = ketukanBaruPacu3(rec, k, PANTUL.lama);
  if (pantulan < 0) return;
  const { pentas } = k;
  const { x, y } = pijakanDari(k);
  if (pantulan > 0) bunyiLomba(pentas, 'lpKompang', { kuat: 0.9 });
  bunyiLomba(pentas, 'lpBoing', { kuat: pantulan > 0 ? 0.5 : 0.9 });
  lonjakJalurPacu3(pentas, 0.8);
  cipratAirPacu3(pentas, x, y + 4, Math.round(3 * k.q) + 1, 0.6, -0.4);
  reaksiPenariPacu3(pentas, 'zapin-lompat', 0.3);
  gerakPenariPacu3(pentas, 0.3, ikutMelompat);
}

function gambar(rec: AksiTempel, k: KonteksAksi) {
  const { ctx, umur } = k;
  const { x, y, rot } = pijakanDari(k);
  const fase = (umur % PANTUL.lama) / PANTUL.lama;
  const melenting = fase >= PANTUL.gencet;
  // Each part of the cycle gets its own `kuat`. The squash fills the first 0.22 × 0.62 ≈ 0.136 s,
  // and the spring is given the other 0.78 of the phase, so it ends as the next squash begins.
  const kuat = busur(melenting ? tahapAksi(fase, PANTUL.gencet, 1 - PANTUL.gencet) : fase / PANTUL.gencet);
  taruhLomba(ctx, x, y, 1, rot);
  // The landing is over at 0.12 s, before the first squash ends at about 0.136 s, so this branch
  // takes no frame from the spring.
  if (umur < LAMA_MENDARAT) ctx.scale(1, 0.85 + umur);
  else if (melenting) ctx.transform(1, 0, 0, 1 + 0.06 * kuat, 0, -46 * kuat);
  else ctx.scale(1 + 0.08 * kuat, 1 - 0.12 * kuat);
  gambarBingkaiAksiDiPacu3(k, melenting ? 'onjai-lenting' : 'onjai-gencet', 'telapak', 0, 0);
  ctx.restore();
  gambarLencanaKaliPacu3(rec, k, x + 6, y - 118);
}

function gambarPulang(_: AksiTempel, k: KonteksAksi) {
  const { ctx, umur, keluar } = k;
  const { x, y } = pijakanDari(k);
  if (umur < LAMA_SALTO) {
    const maju = umur / LAMA_SALTO;
    const tinggi = campur(y - 40, 686, maju ** 2) - 80 * busur(maju);
    gambarBingkaiAksiDiPacu3(
      k,
      'onjai-salto',
      null,
      campur(x, xTercebur(x), EASING.outQuad(maju)),
      tinggi,
      1,
      -PUTARAN * maju,
    );
    return;
  }
  const maju = tahapAksi(umur, LAMA_SALTO, LAMA_SALTO);
  // The stage-edge limit holds for the start of the swim, not for the drift: from 48 he ends at
  // -42. Squaring makes him set off slowly.
  const xRenang = xTercebur(x) - 90 * maju ** 2;
  ctx.globalAlpha = (1 - keluar) * (1 - 0.6 * maju);
  gambarRiak(ctx, xRenang, Y_RENANG, 24, 5, 0.7);
  // The ripple is already drawn, so the cut at the water line applies to the swimmer alone.
  potongDiAir(ctx, Y_RENANG);
  gambarBingkaiAksiDiPacu3(k, 'onjai-dadah', 'telapak', xRenang, 694 + 2 * Math.sin(12 * maju));
}

export const ONJAI: EntriAnimasiAksi = {
  jangkar: JANGKAR,
  lapis: 'depan',
  kena: 'lpBoing',
  ukuran: 60,
  geser: [-18, -10],
  perbarui,
  gambar,
  proyektil(k, maju) {
    const tujuan = pijakanDari(k);
    const x = campur(-60, tujuan.x, EASING.outCubic(maju));
    // The flight ends 50 above the foothold, since the somersault frame is placed without the
    // 'telapak' anchor.
    const y = tujuan.y - campur(120, 50, maju) - 50 * busur(maju);
    gambarBingkaiAksiDiPacu3(k, 'onjai-salto', null, x, y, 1, -PUTARAN * maju);
  },
  epilog: { dur: 2 * LAMA_SALTO, gambar: gambarPulang },
};

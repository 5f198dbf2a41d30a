/*
 * Runs an engine on the stern through three stages: a rough start, a steady run with a
 * three-syllable honk, and a breakdown in the epilogue. `MULAI_TELOLET` is the shared switch from
 * the first stage to the second for frame, shake, steam and horn. `perbarui` gives off steam and
 * foam and then calls `bunyikanTelolet`; `gambar` draws the engines from age and time.
 * `perbaruiMogok` and `gambarMogok` take over for the last second.
 */
import { EASING } from '../../../../runtime/kanvas/easing';
import { campur } from '../../../../shared/kurva';
import { uapLomba } from '../../../mesin/efek';
import { bunyiLomba } from '../../../mesin/pentas';
import { buihPacu3, cipratAirPacu3 } from '../../dunia/semburan';
import { poseAksiPendayungPacu3, reaksiPenariPacu3 } from '../../jalur/kait';
import { poseJalurBaru, titikPadaPosePacu3 } from '../../jalur/pose';
import type { AksiTempel } from '../../keadaan';
import { PALET_PACU3 } from '../../palet';
import { gambarBingkaiAksiDiPacu3, titikBingkaiAksiPacu3 } from '../bingkai';
import { jumlahArusAksiPacu3 } from '../konteks';
import { gambarLencanaKaliPacu3, potongDiAir, teriakAksiPacu3, Y_AIR } from '../tanda';
import type { EntriAnimasiAksi, KonteksAksi, KonteksJalur } from '../tipe';
import { ganjil, ketukanBaruPacu3, sekaliPadaPacu3, tahapAksi, tiapSelaPacu3 } from '../waktu';

// A boat engine is clamped to the stern. It rattles, finds its stride and honks; in the end it sputters and sinks.

const JANGKAR = 'pompong';
/**
 * Points taken from a frame are multiplied by this for steam and foam, so that they leave from the
 * pipe and the propeller as drawn.
 */
const SKALA = 1.2;
/**
 * Counts the main engine too, so at most two smaller ones stand behind it.
 */
const MESIN_MAKS = 3;
const MULAI_TELOLET = 0.85;
/**
 * `teks` is also the key under which a syllable is marked as done, so no two entries may share it.
 */
const TELOLET = [
  { teks: 'TE', pada: MULAI_TELOLET, px: 40 },
  { teks: 'LO', pada: 1.1, px: 40 },
  { teks: 'LET!', pada: 1.35, px: 50 },
];
/** From one syllable to the next: any closer, and each hides the one before. */
const SELA_SUKU = 70;
const JOGET = { sela: 0.24, kali: 5 };
const LAMA_BREBET = 0.45;

const dudukan = poseJalurBaru();
const dudukanDari = (k: KonteksJalur) => titikPadaPosePacu3(k.jangkar(JANGKAR), -34, -26, dudukan);
/** As the bow rises the stern dips, and the river's own water line would cut off most of the engine. */
const yAirBuritan = (k: KonteksJalur) => Math.max(Y_AIR, k.jangkar(JANGKAR).y);
const bingkaiPada = (umur: number) => (umur >= MULAI_TELOLET ? 'pompong-telolet' : 'pompong');

function bunyikanTelolet(rec: AksiTempel, k: KonteksAksi) {
  const { pentas } = k;
  const { x, y } = dudukanDari(k);
  const klakson = titikBingkaiAksiPacu3('pompong-telolet', 'klakson');
  for (let i = 0; i < TELOLET.length; i++) {
    const { teks, pada, px } = TELOLET[i];
    if (!sekaliPadaPacu3(rec, k, teks, pada)) continue;
    teriakAksiPacu3(
      k,
      x + klakson.x + 20 + SELA_SUKU * i,
      y + klakson.y - 30 - 10 * i,
      teks,
      PALET_PACU3.emasTerang,
      px,
    );
    if (i === 0) poseAksiPendayungPacu3(pentas, 'sorak', 1.1);
  }
  const ketukan = ketukanBaruPacu3(rec, k, JOGET.sela, MULAI_TELOLET);
  // Beats 0 to 4 give the dancers a step, which takes 5 × 0.24 = 1.2 s from the honk on. They get
  // none from here while `adu.on` holds.
  if (ketukan < 0 || ketukan >= JOGET.kali || pentas.keadaan.adu.on) return;
  reaksiPenariPacu3(pentas, ganjil(ketukan) ? 'ganda-2' : 'ganda-1', 0.26);
}

function perbarui(rec: AksiTempel, k: KonteksAksi) {
  const { x, y } = dudukanDari(k);
  const bingkai = bingkaiPada(k.umur);
  const lancar = k.umur >= MULAI_TELOLET;
  // The rough start puffs twice as much at about three times the rate: 2 every 0.11 s against 1
  // every 0.32 s.
  if (tiapSelaPacu3(rec, k, 'uap', lancar ? 0.32 : 0.11)) {
    const pipa = titikBingkaiAksiPacu3(bingkai, 'pipa');
    uapLomba(k.pentas, x + SKALA * pipa.x, y + SKALA * pipa.y - 4, lancar ? 1 : 2);
  }
  if (tiapSelaPacu3(rec, k, 'buih', 0.09)) {
    const baling = titikBingkaiAksiPacu3(bingkai, 'baling');
    // Y grows downwards, so the maximum keeps the foam at least 2 below the water line even when
    // the stern is lifted.
    buihPacu3(k.pentas, x + SKALA * baling.x - 6, Math.max(Y_AIR + 2, y + SKALA * baling.y), 1, -1, 0.8);
  }
  bunyikanTelolet(rec, k);
}

function gambar(rec: AksiTempel, k: KonteksAksi) {
  const { ctx, t, umur } = k;
  const diam = dudukanDari(k);
  const getar = umur >= MULAI_TELOLET ? 0.6 : 1.8;
  // The two sines have different rates, so the shake does not run along one straight line. The
  // badge below uses `diam` and stays still.
  const x = diam.x + getar * Math.sin(61 * t);
  const y = diam.y + 0.6 * getar * Math.sin(47 * t);
  potongDiAir(ctx, yAirBuritan(k) + 8);
  ctx.globalAlpha = 0.95;
  // Runs from the furthest engine to the nearest, so that nearer ones overlap it. Five streams
  // give i = 2 at 48 to the left, then i = 1 at 24; a single stream gives none.
  for (let i = Math.min(MESIN_MAKS, jumlahArusAksiPacu3(rec, k)) - 1; i >= 1; i--) {
    gambarBingkaiAksiDiPacu3(k, 'pompong', 'jepit', x - 24 * i, y - 6 * i, 0.86 * SKALA);
  }
  ctx.globalAlpha = 1;
  // `outBack` overshoots 1 before it settles, which makes the engine pop into place in its first
  // 0.25 s.
  const skala = SKALA * EASING.outBack(tahapAksi(umur, 0, 0.25));
  gambarBingkaiAksiDiPacu3(k, bingkaiPada(umur), 'jepit', x, y, skala, 0.03 * getar * Math.sin(33 * t));
  gambarLencanaKaliPacu3(rec, k, diam.x - 10, diam.y - 96);
}

function perbaruiMogok(rec: AksiTempel, k: KonteksAksi) {
  const { x, y } = dudukanDari(k);
  // The two coughs need separate keys, or the first would use up the second.
  if (sekaliPadaPacu3(rec, k, 'batuk', 0.05) || sekaliPadaPacu3(rec, k, 'batuk lagi', 0.3)) {
    uapLomba(k.pentas, x + 20, y - 50, 3);
  }
  if (!sekaliPadaPacu3(rec, k, 'tenggelam', 0.55)) return;
  bunyiLomba(k.pentas, 'lpBlup', { kuat: 0.6 });
  cipratAirPacu3(k.pentas, x + 10, 672, Math.round(5 * k.q) + 1, 0.7);
}

function gambarMogok(_: AksiTempel, k: KonteksAksi) {
  const { x, y } = dudukanDari(k);
  const brebet = 3 * Math.sin(70 * k.t) * (1 - tahapAksi(k.umur, 0, LAMA_BREBET));
  // The sinking begins where the sputter has died out and fills the rest of the second. At 0.5 the
  // engine is 70 × 0.25 = 17.5 lower and tilted by 0.175.
  const tenggelam = tahapAksi(k.umur, LAMA_BREBET, 1 - LAMA_BREBET);
  potongDiAir(k.ctx, yAirBuritan(k) + 6);
  k.ctx.globalAlpha = (1 - k.keluar) * (1 - 0.4 * tenggelam);
  gambarBingkaiAksiDiPacu3(k, 'pompong', 'jepit', x + brebet, y + 70 * tenggelam ** 2, SKALA, 0.35 * tenggelam);
}

export const POMPONG: EntriAnimasiAksi = {
  jangkar: JANGKAR,
  lapis: 'belakang',
  kena: 'lpTelolet',
  ukuran: 66,
  geser: [-6, 0],
  angguk: 8,
  perbarui,
  gambar,
  proyektil(k, maju) {
    const tujuan = dudukanDari(k);
    const x = campur(-40, tujuan.x, EASING.outCubic(maju));
    // The drop gathers speed: at half way it is still 120 of the 160 above its seat. The tilt of
    // -0.8 reaches 0 on arrival.
    gambarBingkaiAksiDiPacu3(k, 'pompong', 'jepit', x, tujuan.y - 160 * (1 - maju ** 2), 1, -0.8 * (1 - maju));
  },
  epilog: { dur: 1, perbarui: perbaruiMogok, gambar: gambarMogok },
};

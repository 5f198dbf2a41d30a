/*
 * Shows leaping fish whose number follows the count of running streams: one on the bow, a second
 * at the `hidung` anchor from two streams on, and up to four more jumping from the water. `gambar`
 * derives each pose from the time and `keluar`, while `perbarui` adds splashes at set intervals.
 * When the scene ends, `selesai` schedules one last splash where the first fish comes down.
 */
import { EASING, jepitSatu } from '../../../../runtime/kanvas/easing';
import { campur } from '../../../../shared/kurva';
import { jadwalVisualLomba } from '../../../mesin/pentas';
import { cipratAirPacu3 } from '../../dunia/semburan';
import type { AksiTempel } from '../../keadaan';
import { gambarBingkaiAksiDiPacu3 } from '../bingkai';
import { jumlahArusAksiPacu3 } from '../konteks';
import { gambarLencanaKaliPacu3 } from '../tanda';
import type { EntriAnimasiAksi, KonteksAksi } from '../tipe';
import { busur, ganjil, tiapSelaPacu3 } from '../waktu';

// A fat catfish leaps on to the carved bow and flaps there. More gifts bring a second one, and then a shoal.

const JANGKAR = 'ukiranLuan';
const MENEMPEL_MAKS = 2;
const MELOMPAT_MAKS = 4;

/**
 * `fase` shifts the moment of the frame change, so two fish given different values do not flap in
 * step.
 */
const gelepar = (t: number, fase = 0) => (ganjil(9 * t + fase) ? 'patin-b' : 'patin-a');

function gambarKawanan(k: KonteksAksi, jumlah: number) {
  const { x } = k.jangkar('hidung');
  for (let i = 0; i < jumlah; i++) {
    // Each fish runs the same leap 0.27 of a turn after the one before, and the remainder starts
    // it again without any stored state.
    const maju = (1.4 * k.t + 0.27 * i) % 1;
    const y = 680 - (46 + 8 * i) * busur(maju);
    k.ctx.globalAlpha = (1 - k.keluar) * jepitSatu(3 * busur(maju));
    gambarBingkaiAksiDiPacu3(
      k,
      ganjil(i) ? 'patin-a' : 'patin-b',
      null,
      x + 24 + 22 * i + 40 * maju,
      y,
      0.62,
      2.4 * maju - 1.2,
    );
  }
}

function gambar(rec: AksiTempel, k: KonteksAksi) {
  const { ctx, keluar, t } = k;
  const jumlah = jumlahArusAksiPacu3(rec, k);
  // With one stream this is -1 and the loop draws nothing; three streams give one leaping fish,
  // and six or more give four.
  gambarKawanan(k, Math.min(MELOMPAT_MAKS, jumlah - MENEMPEL_MAKS));
  if (jumlah >= MENEMPEL_MAKS) {
    const hidung = k.jangkar('hidung');
    const putar = hidung.rot + 0.14 * Math.sin(19 * t) + 2 * keluar;
    ctx.globalAlpha = 1 - keluar;
    gambarBingkaiAksiDiPacu3(
      k,
      gelepar(t, 0.5),
      'tempel',
      hidung.x + 2 + 40 * keluar,
      hidung.y + 20 + 50 * keluar,
      0.9,
      putar,
    );
  }
  const { x, y, rot } = k.jangkar(JANGKAR);
  // At `keluar` 1 the fish is 70 lower. The `busur` term lifts it on the way, so it hops off
  // before it drops.
  const jatuh = 70 * keluar ** 2 - 26 * busur(keluar);
  ctx.globalAlpha = 1 - 0.5 * keluar;
  gambarBingkaiAksiDiPacu3(
    k,
    gelepar(t),
    'tempel',
    x + 46 * keluar,
    y + jatuh,
    1,
    rot + 0.12 * Math.sin(23 * t) + 2.4 * keluar,
  );
  gambarLencanaKaliPacu3(rec, k, x + 34, y - 62);
}

export const PATIN: EntriAnimasiAksi = {
  jangkar: JANGKAR,
  lapis: 'depan',
  kena: 'lpBlup',
  ukuran: 46,
  geser: [10, 0],
  angguk: -2,
  reaksi: 'kaget',
  gambar,
  perbarui(rec, k) {
    const { x, y } = k.jangkar(JANGKAR);
    if (tiapSelaPacu3(rec, k, 'gelepar', 0.18))
      cipratAirPacu3(k.pentas, x - 8, y + 6, Math.round(2 * k.q) + 1, 0.6, -0.9);
    // The count is tested first, so the shoal's timer is not consulted until a third stream runs.
    // The remainder scatters the splashes over a width of 70 without random numbers.
    if (jumlahArusAksiPacu3(rec, k) > MENEMPEL_MAKS && tiapSelaPacu3(rec, k, 'kawanan', 0.35)) {
      cipratAirPacu3(k.pentas, k.jangkar('hidung').x + 30 + ((97 * k.t) % 70), 678, 2, 0.6);
    }
  },
  selesai(_, { pentas, jangkar, q }) {
    // 46 is the sideways travel of the fall in `gambar`. The place is read now, so the delayed
    // splash does not follow the boat.
    const x = jangkar(JANGKAR).x + 46;
    jadwalVisualLomba(pentas, 0.35, () => cipratAirPacu3(pentas, x, 676, Math.round(4 * q) + 1, 0.8));
  },
  proyektil(k, maju) {
    const luan = k.jangkar(JANGKAR);
    const x = campur(760, luan.x, EASING.outCubic(maju));
    gambarBingkaiAksiDiPacu3(
      k,
      gelepar(k.t),
      'tempel',
      x,
      campur(698, luan.y, maju) - 70 * busur(maju),
      1,
      1.2 * (1 - maju),
    );
  },
};

/*
 * Plays a wave that rises behind the boat, with a face on it, foam, cheers and a surfing crew. The
 * step function fires the timed effects and the draw function paints the picture, and both take
 * the crest from puncakOmbak, so the parts follow one wave. They keep no state of their own here:
 * the timers are asked with the action's record, and the rest follows from its age and the clock.
 * When the action is over, an epilogue lets the wave sink.
 */
import { EASING } from '../../../../runtime/kanvas/easing';
import { bunyiLomba } from '../../../mesin/pentas';
import { buihPacu3 } from '../../dunia/semburan';
import { gerakPenariPacu3, lonjakJalurPacu3, poseAksiPendayungPacu3, reaksiPenariPacu3 } from '../../jalur/kait';
import type { AksiTempel } from '../../keadaan';
import { PALET_PACU3 as PALET } from '../../palet';
import { gambarBingkaiAksiDiPacu3 } from '../bingkai';
import { gambarLencanaKaliPacu3, teriakAksiPacu3, Y_AIR } from '../tanda';
import type { EntriAnimasiAksi, KonteksAksi } from '../tipe';
import { ketukanBaruPacu3, sekaliPadaPacu3, tahapAksi, tiapSelaPacu3 } from '../waktu';
import { gambarOmbakBonoPacu3, puncakOmbak } from './ombak';

// The Bono, the river's friendly tidal bore, rises behind the stern and carries the boat on its slope.

const LAMA_NAIK = 0.75;
/**
 * Shared by the drawing and the step, so that the shouting face and the cry keep the same beat:
 * they start at 0.9 s and return every 2.4 s, at 3.3 s and 5.7 s.
 */
const AYUH = { mulai: 0.9, sela: 2.4, lama: 0.7 };
const SKALA_WAJAH = 0.78;
/**
 * Longer than the 0.5 s between two rides, so the next one begins before the last has run out.
 */
const LAMA_SELANCAR = 0.6;

/** While it subsides too, or the boat would take its face off the stage. */
const geserJalur = () => 70;

function gambarWajah(k: KonteksAksi, naik: number, teriak: boolean) {
  const { x, y } = puncakOmbak(k, naik);
  const putar = -0.06 + 0.03 * Math.sin(1.6 * k.t);
  gambarBingkaiAksiDiPacu3(
    k,
    teriak ? 'bono-wajah-b' : 'bono-wajah-a',
    null,
    x - 34,
    y + 78,
    SKALA_WAJAH * naik,
    putar,
  );
}

function gambar(rec: AksiTempel, k: KonteksAksi) {
  const { umur, t } = k;
  const naik = EASING.outCubic(tahapAksi(umur, 0, LAMA_NAIK));
  // Face and headband stay hidden until this exceeds 0.05, which is when the rise has passed about
  // 0.064. The wave itself is drawn from the start.
  const skala = SKALA_WAJAH * naik;
  gambarOmbakBonoPacu3(k, naik);
  const { x, y } = puncakOmbak(k, naik);
  if (skala > 0.05) {
    // The mouth stays open from the start until 1.6 s, since the first 1.3 s overlap the first
    // cry. At 3.5 s the remainder is 2.6 % 2.4 = 0.2, below 0.7, so it shouts again.
    gambarWajah(k, naik, umur < 1.3 || (umur - AYUH.mulai) % AYUH.sela < AYUH.lama);
    // The knot's offset from the face's centre shrinks with the scale, so it stays in place on the
    // head while the wave grows. At the full 0.78 it sits about 48 to the left and 55 above.
    const putar = -0.12 + 0.04 * Math.sin(2.2 * t);
    gambarBingkaiAksiDiPacu3(k, 'bono-ikat', 'simpul', x - 34 - 62 * skala, y + 78 - 70 * skala, 1.1 * skala, putar);
  }
  gambarLencanaKaliPacu3(rec, k, x + 20, y - 40);
}

function berselancar({ pentas, t }: KonteksAksi) {
  // One object is refilled for each call of this ride. The sway follows the clock and not the
  // ride's own progress, so that overlapping rides agree on the position and the dancer does not
  // jump between them.
  const ayunan = { dx: 0, putar: 0 };
  reaksiPenariPacu3(pentas, 'selancar', LAMA_SELANCAR);
  gerakPenariPacu3(pentas, LAMA_SELANCAR, (maju) => {
    const ayun = Math.sin(2.4 * (t + LAMA_SELANCAR * maju));
    ayunan.dx = 4 * ayun;
    ayunan.putar = 0.07 * ayun;
    return ayunan;
  });
}

function bersorak(rec: AksiTempel, k: KonteksAksi) {
  const { pentas, jalur } = k;
  if (sekaliPadaPacu3(rec, k, 'bono', 0.7)) {
    // Placed by the full height, because the wave is still rising at 0.7 s.
    const { x, y } = puncakOmbak(k, 1);
    teriakAksiPacu3(k, x + 150, y - 60, 'BONO!', PALET.emasTerang, 70);
    bunyiLomba(pentas, 'lpKompang', { kuat: 1 });
    lonjakJalurPacu3(pentas, 1);
  }
  // A negative number means that no new beat falls in this step. Pose and cry come with each beat,
  // the cheering sound with the first alone.
  const sorakan = ketukanBaruPacu3(rec, k, AYUH.sela, AYUH.mulai);
  if (sorakan < 0) return;
  poseAksiPendayungPacu3(pentas, 'sorak', 0.9);
  teriakAksiPacu3(k, jalur.x + 40, jalur.y - 120, 'AYUH!', PALET.emasTerang, 46);
  if (sorakan === 0) bunyiLomba(pentas, 'lpSorak', { kuat: 0.8 });
}

function perbarui(rec: AksiTempel, k: KonteksAksi) {
  const { pentas, umur } = k;
  bersorak(rec, k);
  if (umur > 0.5 && !pentas.keadaan.adu.on && tiapSelaPacu3(rec, k, 'selancar', 0.5)) berselancar(k);
  if (tiapSelaPacu3(rec, k, 'puncak', 0.1)) {
    const { x, y } = puncakOmbak(k, tahapAksi(umur, 0, LAMA_NAIK));
    buihPacu3(pentas, x + 50, y + 8, 1, 1, 1.3 * k.q + 0.4);
  }
  // Bow spray waits until the wave is up. As y grows downwards, the larger value keeps the foam at
  // the water when the bow is lifted above it.
  if (umur > LAMA_NAIK && tiapSelaPacu3(rec, k, 'luan', 0.12)) {
    const { x, y } = k.jangkar('dasarLuan');
    buihPacu3(pentas, x + 20, Math.max(y, Y_AIR) + 10, 1, 1, 1.6);
  }
}

function gambarSurut(_: AksiTempel, k: KonteksAksi) {
  // The wave sinks slowly at first while the face fades evenly: halfway through, the wave still
  // has 1 - 0.125 = 0.875 of its height and the face an opacity of 0.5. That is why the opacity is
  // set again between the two.
  const surut = tahapAksi(k.umur, 0, 1);
  const naik = 1 - EASING.inCubic(surut);
  k.ctx.globalAlpha = 1 - k.keluar;
  gambarOmbakBonoPacu3(k, naik);
  k.ctx.globalAlpha = 1 - surut;
  gambarWajah(k, naik, false);
}

/**
 * The epilogue has no step function, so foam, cries and poses end with the action itself.
 */
export const BONO: EntriAnimasiAksi = {
  jangkar: 'buritanTempel',
  lapis: 'belakang',
  kena: 'lpBono',
  ukuran: 136,
  geser: [16, 40],
  angkat: 80,
  kilat: [0.35, '#E8FFF8'],
  geserJalur,
  perbarui,
  gambar,
  epilog: { dur: 1, geserJalur, gambar: gambarSurut },
};

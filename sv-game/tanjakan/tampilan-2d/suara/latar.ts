/*
 * Keeps three separate loops in step with the round: ambience by zone, the crowd's tension near
 * the end of the timer, and music by mood. `perbarui` compares what the state asks for with what
 * is playing and changes only what differs. Ambience and music start the new loop before ending
 * the old, so a failed start leaves no silence. The duck factor is read when these two start, and
 * `ikutDuck` brings running ones to a changed factor.
 */
import { ambilMilik } from '../../../shared/bersih/saring';
import { SUARA_ZONA_T2 } from '../../../shared/tanjakan/suara-2d';
import { buatPemilihKelompokMusik, DAFTAR_LAGU_T2, type KeadaanSuara2d, sisaDetik } from './kelompok-musik';
import type { LoopSuara, Pemutar2d } from './pemutar';

/** The cross-fade between two tunes, and how long before its end a tune hands over, s. */
const LAMA_SILANG_MUSIK = 1.5;
const GAIN_SUASANA = 0.55;

/** What follows the round by itself: ambience, the crowd's tension and the music. `duck` tells their present factor. */
export function buatLatar2d(pemutar: Pemutar2d, duck: () => number) {
  const { ctx, aktif, mulaiLoopSuara: mulai, hentikanLoopSuara: hentikan, sedangPutar, landaikan } = pemutar;
  const pemilih = buatPemilihKelompokMusik();
  let suasana: LoopSuara | null = null;
  let tegang: LoopSuara | null = null;
  let musik: LoopSuara | null = null;
  let pilihan = '';

  function langkahSuasana({ zona }: KeadaanSuara2d) {
    const mau = aktif('suasana') ? ambilMilik(SUARA_ZONA_T2, zona) : undefined;
    if (sedangPutar(suasana, mau)) return;
    const baru = mau ? mulai(mau, GAIN_SUASANA * duck(), 2, 5) : null;
    // The wanted loop could not start: the old one stays and the next frame tries again.
    if (mau && !baru) return;
    hentikan(suasana, 2);
    suasana = baru;
  }

  function langkahTegang(keadaan: KeadaanSuara2d) {
    // Starts four seconds ahead of the final countdown: at 14 s left for a countdown of 10, at 7 s
    // when none is given.
    const mau = keadaan.fase === 'main' && sisaDetik(keadaan) <= Math.max(3, keadaan.akhirDetik || 3) + 4;
    if (!mau) tegang = hentikan(tegang, 0.8);
    else if (aktif('penonton')) tegang ??= mulai('t2PenontonTegang', 0.7, 0.6);
  }

  function langkahMusik(keadaan: KeadaanSuara2d, dt: number) {
    const berubah = pemilih.langkah(keadaan, dt);
    const kelompok = pemilih.kelompok ?? 'menunggu';
    const daftar = DAFTAR_LAGU_T2[kelompok];
    // A 60 s tune counts as ending after 58.5 s. While the chosen tune is not yet the one playing,
    // this is false, so retries do not use up turns.
    const habis = musik?.k === pilihan && ctx.currentTime - musik.t0 > musik.durasi - LAMA_SILANG_MUSIK;
    // A group that lists one track twice just lets it loop.
    if (berubah || (habis && daftar[0] !== daftar[1])) pilihan = pemilih.lagu(kelompok);
    if (sedangPutar(musik, pilihan)) return;
    const baru = mulai(pilihan, duck(), LAMA_SILANG_MUSIK);
    if (!baru) return;
    hentikan(musik, LAMA_SILANG_MUSIK);
    musik = baru;
  }

  return {
    perbarui(keadaan: KeadaanSuara2d, dt: number, mauMusik: boolean) {
      langkahSuasana(keadaan);
      langkahTegang(keadaan);
      if (mauMusik && aktif('musik')) langkahMusik(keadaan, dt);
      else musik = hentikan(musik, 0.6);
    },
    ikutDuck() {
      // Goes down faster than it comes back up.
      const lama = duck() < 1 ? 0.25 : 0.9;
      if (musik) landaikan(musik, duck(), lama);
      if (suasana) landaikan(suasana, GAIN_SUASANA * duck(), lama);
    },
    diam() {
      suasana = hentikan(suasana, 0.3);
      tegang = hentikan(tegang, 0.3);
      musik = hentikan(musik, 0.3);
    },
    status: () => ({ musik: musik?.k ?? null, kelompok: pemilih.kelompok, suasana: suasana?.k ?? null }),
  };
}

import type { AudioAset } from '../../runtime/kanvas/audio';
import { dengarBerkasSuara } from '../../shared/suara/berkas';
import { birama, buatPutaran, type Putaran } from '../../shared/suara/pemutar/putaran';
import type { GrafikTangga, KeadaanSuara, ModeMusik, StatusSuara } from './tipe';

// The main tune never stops for the tense one, it only falls silent. As both change on its bar lines, it comes back
// in time with itself.

const [LAGU_UTAMA, LAGU_TEGANG] = ['tgMusik', 'tgMusikTegang'];
/** Seconds of a bar, and the least time before its line in which a change can still be scheduled. */
const GRID_MUSIK = 2;
const ANCANG = 0.12;
/** Seconds for which the tension must have been on, or off, before the music follows it. */
const TAHAN_KE_TEGANG = 0.3;
const TAHAN_KE_UTAMA = 1.5;

type Pemain = Putaran & { buffer: AudioBuffer };

export function buatMusik(grafik: GrafikTangga, audio: AudioAset) {
  const { ctx } = grafik;
  let utama: Pemain | null = null;
  let tegang: Pemain | null = null;
  let mode: ModeMusik = 'utama';
  let sinyal = false;
  let sinyalT = 0;
  let diminta = false;
  /** The streamer's or the service's files have changed since the tune was last checked. */
  let segar = false;
  dengarBerkasSuara(() => {
    segar = true;
  });

  function putar(lagu: string, kapan: number): Pemain | null {
    const buffer = audio.ambilBuffer(ctx, lagu);
    if (!buffer) return null;
    const mainkan = (keluar: AudioNode) => audio.putarSumberAudio(ctx, lagu, keluar, { loop: true, kapan });
    const putaran = buatPutaran(ctx, grafik.bus.musik, mainkan, kapan);
    return putaran && { ...putaran, buffer };
  }

  function minta() {
    if (diminta) return;
    diminta = true;
    void audio.muatBufferAudio(ctx, LAGU_UTAMA).then(() => audio.muatBufferAudio(ctx, LAGU_TEGANG));
  }

  function hentikan(lama: number) {
    utama?.padamkan(ctx.currentTime, lama, 0.05);
    tegang?.padamkan(ctx.currentTime, lama, 0.05);
    utama = tegang = null;
    mode = 'utama';
  }

  function mulai() {
    utama = putar(LAGU_UTAMA, ctx.currentTime);
    if (utama) utama.landai(1, utama.t0, 1.5);
    else minta();
  }

  const garisBar = ({ t0 }: Pemain) => birama(t0, GRID_MUSIK, ctx.currentTime, ANCANG);

  function keTegang(lagu: Pemain) {
    const saat = garisBar(lagu);
    const baru = putar(LAGU_TEGANG, saat);
    if (!baru) return;
    lagu.landai(0, saat - ANCANG, 0.18);
    baru.landai(1, saat - 0.04, 0.16);
    tegang?.berhenti(saat);
    tegang = baru;
    mode = 'tegang';
  }

  function keUtama(lagu: Pemain) {
    const saat = garisBar(lagu);
    lagu.landai(1, saat - 0.06, 0.21);
    tegang?.landai(0, saat - ANCANG, 0.18);
    tegang?.berhenti(saat + 0.1);
    mode = 'utama';
  }

  function ikutiBerkas(lagu: Pemain) {
    const buffer = audio.ambilBuffer(ctx, LAGU_UTAMA);
    if (!buffer) return;
    segar = false;
    if (buffer !== lagu.buffer) hentikan(0.8);
  }

  function ikutiPermainan(lagu: Pemain, { adu, hitung, rayakan }: KeadaanSuara, dt: number) {
    const genting = (adu.on || hitung.aktif) && rayakan <= 0;
    sinyalT = genting === sinyal ? sinyalT + dt : 0;
    sinyal = genting;
    if (genting && mode === 'utama' && sinyalT >= TAHAN_KE_TEGANG) keTegang(lagu);
    else if (!genting && mode === 'tegang' && (sinyalT >= TAHAN_KE_UTAMA || rayakan > 0)) keUtama(lagu);
  }

  /** Only while the music is wanted and allowed, and the context runs. */
  function langkah(keadaan: KeadaanSuara | null, dt: number) {
    if (!utama) return mulai();
    if (segar && mode === 'utama') ikutiBerkas(utama);
    if (utama && keadaan) ikutiPermainan(utama, keadaan, dt);
  }

  return { minta, hentikan, langkah, status: (): StatusSuara['musik'] => (utama ? mode : 'menunggu') };
}

/** Lowers the music by `db` for `tahan` seconds. Of two that overlap, the deeper level and the later end hold. */
export function buatPeredam({ ctx, peredam: { gain } }: GrafikTangga) {
  let level = 1;
  let redamSampai = 0;
  return (db: number, tahan: number) => {
    const kini = ctx.currentTime;
    level = Math.min(10 ** (db / 20), redamSampai > kini ? level : 1);
    redamSampai = Math.max(redamSampai, kini + tahan);
    gain.cancelScheduledValues(kini);
    gain.setTargetAtTime(level, kini, 0.04);
    gain.setTargetAtTime(1, redamSampai, 0.35);
  };
}

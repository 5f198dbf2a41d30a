/*
 * Starts one-shot sounds and decides which of them to drop. A recorded cue goes through sfx, which
 * checks the bus, the cue's gap and the number of recent and running starts, then plays and books
 * it; if no recording can be played, a recipe may step in through sintesis. Recipes have a guard
 * of their own, so they take no places from the recordings.
 */
import type { AudioAset } from '../../runtime/kanvas/audio';
import { ambilMilik } from '../../shared/bersih/saring';
import { busTerdengar } from '../../shared/suara/pemutar/meja';
import { buatPenjaga } from '../../shared/suara/pemutar/penjaga';
import { mainkan } from '../../shared/suara/resep/suara';
import { CADANGAN_CUE, CUE_PRIORITAS, entriCue, JEDA_CUE, JEDA_CUE_BIASA } from './cue';
import { BUS_TANGGA } from './grafik';
import { RESEP_SINTESIS, type ResepSintesis } from './resep';
import type { BusTangga, GrafikTangga, LevelTangga, OpsiSfx, Sfx } from './tipe';

const SINTESIS_MAKS = 6;
/**
 * Counts recordings that were started or scheduled and have not ended. Priority cues pass over
 * this limit but still add to the count.
 */
const SAMPEL_MAKS = 24;
/** So many cues may start within so many seconds; those of low priority stop at half. */
const CUE_PER_JENDELA = 8;
const JENDELA_CUE = 0.5;

export interface OpsiSekali {
  audio: AudioAset;
  vol: Readonly<LevelTangga>;
  /** The graph while its context runs. */
  berjalan(): GrafikTangga | null;
  redam(db: number, tahan: number): void;
}

/** The sounds that play once, recipes and recorded cues, within limits that keep a flood of gifts listenable. */
export function buatBunyiSekali({ audio, vol, berjalan, redam }: OpsiSekali) {
  const penjaga = buatPenjaga(SINTESIS_MAKS);
  const terakhir = new Map<string, number>();
  const jendela: number[] = [];
  // The sound object's status reads this same object, so it is updated in place.
  const hitungan: { jalan: number; putar: Record<string, number> } = { jalan: 0, putar: {} };

  /** A recipe on its own bus, or on that of the cue that it stands in for. */
  function sintesis(nama: string, gain = 1, pengganti?: BusTangga) {
    const grafik = berjalan();
    const resep = ambilMilik<ResepSintesis>(RESEP_SINTESIS, nama);
    if (!grafik || !resep) return;
    const bus = pengganti ?? resep.bus;
    if (!busTerdengar(vol, bus)) return;
    const kini = grafik.ctx.currentTime;
    if (!penjaga.izinkan(nama, kini, { jeda: resep.jeda, lama: resep.lama + 0.03 })) return;
    try {
      mainkan(grafik.panggung, resep.isi(gain), kini, () => grafik.pra[bus]);
    } catch {
      // A sound that cannot be built must not stop the step that asked for it.
    }
  }

  function adaTempat(cue: string, kini: number, { paksa, prio, rendah, jeda }: OpsiSfx): boolean {
    // Old starts are dropped even before a forced cue passes, which keeps the list short.
    while (jendela.length && kini - jendela[0] > JENDELA_CUE) jendela.shift();
    if (paksa) return true;
    const sejak = kini - (terakhir.get(cue) ?? Number.NEGATIVE_INFINITY);
    // A cue that has not started yet has an infinite gap and passes.
    if (sejak < (jeda ?? JEDA_CUE[cue] ?? JEDA_CUE_BIASA)) return false;
    if (prio || CUE_PRIORITAS.includes(cue)) return true;
    // An ordinary cue needs fewer than 8 recent starts, one marked rendah fewer than 4.
    return jendela.length < CUE_PER_JENDELA / (rendah ? 2 : 1) && hitungan.jalan < SAMPEL_MAKS;
  }

  // Nothing is booked here, so the recipe's own gap limits repeats. Loading is requested so that a
  // later start can use the recording.
  function gantikan(ctx: BaseAudioContext, cue: string, bus: BusTangga, gain = 1) {
    const cadangan = ambilMilik(CADANGAN_CUE, cue);
    if (cadangan) sintesis(cadangan[0], (cadangan[1] ?? 1) * gain, bus);
    void audio.muatBufferAudio(ctx, cue);
  }

  function bukukan(cue: string, kini: number, sumber: AudioBufferSourceNode) {
    terakhir.set(cue, kini);
    jendela.push(kini);
    hitungan.putar[cue] = (hitungan.putar[cue] ?? 0) + 1;
    hitungan.jalan++;
    sumber.addEventListener('ended', () => hitungan.jalan--, { once: true });
  }

  const sfx: Sfx = (cue, opsi = {}) => {
    const grafik = berjalan();
    const entri = entriCue(cue);
    if (!grafik || !entri) return null;
    const { ctx } = grafik;
    const kini = ctx.currentTime;
    const bus = BUS_TANGGA.find((nama) => nama === entri.grup) ?? 'utama';
    if (!busTerdengar(vol, bus) || !adaTempat(cue, kini, opsi)) return null;

    const { gain, db, laju, tunda = 0 } = opsi;
    // A negative tunda means the accent comes too late in the recording: -0.1 starts at once, 0.1
    // seconds further in, so the accent still falls on time.
    const offset = (opsi.offset ?? 0) + Math.max(0, -tunda);
    const kapan = tunda > 0 ? kini + tunda : 0;
    const suara = audio.putarSumberAudio(ctx, cue, grafik.bus[bus], { gain, db, laju, offset, kapan });
    if (!suara) {
      if (!opsi.tanpaCadangan) gantikan(ctx, cue, bus, gain);
      return null;
    }
    bukukan(cue, kini, suara.sumber);
    // Without tahan the ducking lasts for the rest of the recording, but at least 0.6 seconds.
    if (opsi.redam !== undefined) redam(opsi.redam, opsi.tahan ?? Math.max(0.6, entri.durasi - offset));
    return suara;
  };

  return { sintesis, sfx, hitungan };
}

import type { BarisAudio } from '../../sv-game/shared/suara/tabel-audio';
import { type Resep, tinggi } from './lapis';
import { batasi } from './mesin/batasi';
import { bunyikan } from './mesin/bunyikan';
import { saring } from './mesin/saring';
import { dariDb, haluskanTepi, keCuplik, keDb, puncak, type Sinyal, tambahkan } from './mesin/sinyal';
import { BLOK, kerasAntara, kerasCue, kurvaDaya, terkeras } from './mesin/ukur';

/** A sound file: what its game says of it, and how it is made. */
export interface Cue {
  baris: BarisAudio;
  resep: Resep;
}

/** Loudness after the row's `db`, in decibels under full scale, for a single sound and for a loop. */
const KERAS_GRUP: Readonly<Record<string, number>> = { utama: -18, splash: -16, musik: -18, suasana: -24 };
const KERAS_LAIN = { sekali: -14, berulang: -19 };
/** Room for the overshoot of the encoders. */
const LANGIT_DB = -1.5;
/** Peaks may be pressed down by this much, and the cue may then still fall this much short of its loudness. */
const TEKAN_MAKS_DB = 6;
const KURANG_MAKS_DB = 3;

const detik = (t: number) => `${t.toFixed(2)} s`;

function periksaLoop({ baris, resep }: Cue, mulai: number, akhir: number): void {
  const periode = akhir - mulai;
  if (resep.lama !== undefined && Math.abs(resep.lama - periode) > 0.005) {
    throw new Error(`has another length: the tune lasts ${detik(resep.lama)}, its loop ${detik(periode)}`);
  }
  // A row gives the length either of the loop or of the whole file.
  if ([periode, akhir + mulai].every((lama) => Math.abs(lama - baris.durasi) > 0.005)) {
    throw new Error(`has another length: its loop points do not fit ${detik(baris.durasi)}`);
  }
}

function periksaLama(daya: Float64Array, durasi: number): void {
  const keras = terkeras(daya, 0.05);
  if (terkeras(daya.subarray(Math.round(durasi / BLOK)), 0.05) > keras - 18) {
    throw new Error(`has another length: it is still loud after its ${detik(durasi)}`);
  }
  if (kerasAntara(daya, durasi / 2, durasi) < keras - 55) {
    throw new Error(`has another length: it is over before half of its ${detik(durasi)}`);
  }
}

function periksaAksen(daya: Float64Array, sinkron: BarisAudio['sinkron'] = []): void {
  for (const t of [sinkron].flat()) {
    const aksen = kerasAntara(daya, t, t + 0.05);
    const menonjol = t < 0.1 || aksen > kerasAntara(daya, t - 0.07, t - 0.02) + 3;
    if (!menonjol || aksen < terkeras(daya, 0.05) - 4) throw new Error(`has no accent at ${detik(t)}`);
  }
}

/** What rings past a loop's end is heard at its start. */
function lipat(sinyal: Sinyal, n: number): Sinyal {
  const hasil = new Float32Array(n);
  for (let dari = 0; dari < sinyal.length; dari += n) tambahkan(hasil, sinyal.subarray(dari, dari + n));
  return hasil;
}

function potong(sinyal: Sinyal, durasi: number): Sinyal {
  const hasil = new Float32Array(keCuplik(durasi));
  tambahkan(hasil, sinyal);
  return haluskanTepi(hasil, 0, Math.min(0.3, 0.15 * durasi));
}

/** The loop with some of itself on both sides: its points then meet even when a decoder delays the whole file. */
function bungkus(sinyal: Sinyal, tepi: number): Sinyal {
  const hasil = new Float32Array(sinyal.length + 2 * tepi);
  hasil.set(sinyal.subarray(sinyal.length - tepi));
  hasil.set(sinyal, tepi);
  hasil.set(sinyal.subarray(0, tepi), tepi + sinyal.length);
  return hasil;
}

function aturKeras(kanal: readonly Sinyal[], { baris, resep }: Cue): void {
  const berulang = baris.loop !== undefined;
  const sasaran = (KERAS_GRUP[baris.grup] ?? KERAS_LAIN[berulang ? 'berulang' : 'sekali']) + (resep.keras ?? 0);
  const perlu = sasaran - baris.db - kerasCue(kanal, berulang);
  const langit = LANGIT_DB - Math.max(0, baris.db);
  const boleh = langit + TEKAN_MAKS_DB - keDb(Math.max(...kanal.map(puncak)));
  batasi(kanal, dariDb(Math.min(perlu, boleh)), dariDb(langit), berulang);
  const kurang = sasaran - baris.db - kerasCue(kanal, berulang);
  if (kurang > KURANG_MAKS_DB) throw new Error(`clips: its peaks keep it ${kurang.toFixed(1)} dB under its loudness`);
}

/** The samples of a cue's file, at its length and the loudness of its group. Throws what is wrong with the cue. */
export async function rekamCue(cue: Cue): Promise<Sinyal[]> {
  const { durasi, loop, sinkron } = cue.baris;
  const mentah = (await bunyikan(cue.resep)).map((sinyal) => saring(sinyal, tinggi(30)));
  if (!(Math.max(...mentah.map(puncak)) > 1e-4)) throw new Error('is silent');
  if (loop) {
    periksaLoop(cue, loop.mulai, loop.akhir);
    const kanal = mentah.map((sinyal) => lipat(sinyal, keCuplik(loop.akhir - loop.mulai)));
    aturKeras(kanal, cue);
    return kanal.map((sinyal) => bungkus(sinyal, keCuplik(loop.mulai)));
  }
  periksaLama(kurvaDaya(mentah), durasi);
  const kanal = mentah.map((sinyal) => potong(sinyal, durasi));
  aturKeras(kanal, cue);
  periksaAksen(kurvaDaya(kanal), sinkron);
  return kanal;
}

import { buatAcak } from '../../../../sv-game/shared/acak';
import { ambilMilik, jepit } from '../../../../sv-game/shared/bersih/saring';
import { buatKonteksAudio } from '../../../../sv-game/shared/suara/konteks';
import type { OpsiBunyi } from '../../../../sv-game/shared/suara/mesin';
import {
  bangunkan,
  buatGain,
  buatMeja,
  busTerdengar,
  LEVEL_AWAL,
  type LevelBus,
  type Meja,
  type OpsiMeja,
} from '../../../../sv-game/shared/suara/pemutar/meja';
import { buatPanggung } from '../../../../sv-game/shared/suara/pemutar/panggung';
import { mainkan, nada, type Panggung } from '../../../../sv-game/shared/suara/resep/suara';
import type { EntriAudio } from '../../../../sv-game/shared/suara/tabel-audio';
import type { PemutarGame } from './tipe';

/** One play of a sound that has no file, or whose file did not come. */
export interface Mainan {
  panggung: Panggung;
  bus: AudioNode;
  /** On the audio clock. */
  mulai: number;
  opsi: OpsiBunyi;
}

export interface BunyiPeta {
  grup: string;
  /** Below the game page. */
  jalur?: string;
  db?: number;
  loop?: EntriAudio['loop'];
  /** Seconds for which a loop is previewed. */
  lama?: number;
  /** Whether a step's `nada` changes the file's pitch. */
  bernada?: boolean;
  sintesis?(mainan: Mainan): void;
}

export interface PetaSuara extends Omit<OpsiMeja<string>, 'bus'> {
  bunyi: Readonly<Record<string, BunyiPeta>>;
  /** For a map that sounds through an engine of its own as well. */
  atur?(level: LevelBus): void;
  henti?(): void;
}

const BUS = ['utama', 'mesin', 'benturan', 'splash', 'sirine', 'adu', 'akhir', 'musik', 'penonton', 'suasana'];
const NADA_KETUK = {
  utama: 520,
  benturan: 660,
  splash: 880,
  adu: 220,
  sirine: 330,
  akhir: 784,
  mesin: 440,
  musik: 392,
};
const LAMA_COBA_LOOP = 8;
const ANCANG = 0.02;

/** A game's table of files as a map, so that a row sounds as it does in the game. */
export function petakanBerkas<Entri extends Omit<EntriAudio, 'mp3'>>(
  folder: string,
  tabel: Readonly<Record<string, Entri>>,
  lain: (kunci: string, entri: Entri) => Partial<BunyiPeta>,
): Record<string, BunyiPeta> {
  const baris = Object.entries(tabel).map(([kunci, entri]) => {
    const { grup, db, loop, ogg } = entri;
    return [kunci, { grup, db, loop, jalur: folder + ogg, ...lain(kunci, entri) }];
  });
  return Object.fromEntries(baris);
}

/** For games without recipes: a file that did not come is a blip at its group's pitch. */
export const ketukCadangan = (grup: string): Partial<BunyiPeta> => ({
  grup,
  bernada: true,
  sintesis: ({ panggung, mulai, bus }) =>
    mainkan(
      panggung,
      [nada('triangle', ambilMilik(NADA_KETUK, grup) ?? 600, 0, 0.24, 0.15, { serang: 0.01 })],
      mulai,
      () => bus,
    ),
});

function putarBerkas(buffer: AudioBuffer, isi: BunyiPeta, { panggung: { ctx }, bus, mulai, opsi }: Mainan) {
  const { db = 0, loop, lama = LAMA_COBA_LOOP, bernada } = isi;
  const keras = 10 ** (db / 20) * Number(opsi.kuat ?? 1);
  const keluar = buatGain(ctx, bus, keras);
  const sumber = new AudioBufferSourceNode(ctx, { buffer });
  if (bernada) sumber.playbackRate.value = jepit(Number(opsi.nada ?? 1), 0.5, 2);
  sumber.connect(keluar);
  sumber.start(mulai, loop?.mulai);
  if (!loop) return sumber;
  Object.assign(sumber, { loop: true, loopStart: loop.mulai, loopEnd: Math.min(loop.akhir, buffer.duration) });
  keluar.gain.setValueAtTime(keras, mulai + lama - Math.min(1.5, lama / 3));
  keluar.gain.linearRampToValueAtTime(0, mulai + lama);
  sumber.stop(mulai + lama + 0.05);
  return sumber;
}

/** Plays a game's sound files and recipes through the same groups and levels as the game. */
export function buatPemutarPeta(muatPeta: () => Promise<PetaSuara>): PemutarGame {
  const berkas = new Map<string, Promise<AudioBuffer | null>>();
  const berbunyi = new Set<AudioScheduledSourceNode>();
  let janjiPeta: Promise<PetaSuara | undefined> | undefined;
  let peta: PetaSuara | undefined;
  let ctx: AudioContext | null = null;
  let panggung: Panggung | undefined;
  let meja: Meja<string> | undefined;
  let level: LevelBus = LEVEL_AWAL;
  let alamat = Promise.resolve('');
  /** Counts the stops. */
  let giliran = 0;

  function ambilPeta() {
    janjiPeta ??= muatPeta().then(
      (isi) => (peta = isi),
      () => (janjiPeta = undefined),
    );
    return janjiPeta;
  }

  function siap() {
    ctx ??= buatKonteksAudio();
    if (ctx) bangunkan(ctx);
    return ctx;
  }

  function terapkan() {
    meja?.atur(level);
    peta?.atur?.(level);
  }

  async function unduh(url: string) {
    const jawaban = await fetch(url);
    return jawaban.ok && ctx ? ctx.decodeAudioData(await jawaban.arrayBuffer()) : null;
  }

  /** Each file once for an address; a failure is remembered too. */
  async function muat({ jalur }: BunyiPeta) {
    const dasar = await alamat;
    if (!jalur || !dasar || !ctx) return null;
    const url = dasar.replace(/\/?$/, '/') + jalur;
    if (!berkas.has(url))
      berkas.set(
        url,
        unduh(url).catch(() => null),
      );
    return berkas.get(url) ?? null;
  }

  async function bunyi(kunci: string, opsi: OpsiBunyi = {}) {
    const ini = giliran;
    const konteks = siap();
    if (!konteks) return false;
    const mulai = konteks.currentTime + ANCANG + Math.max(0, Number(opsi.tunda) || 0);
    const isi = ambilMilik((await ambilPeta())?.bunyi ?? {}, kunci);
    if (!isi || !busTerdengar(level, isi.grup)) return false;
    const buffer = await muat(isi);
    if (ini !== giliran) return false;

    panggung ??= buatPanggung(konteks, buatAcak(9));
    meja ??= buatMeja(konteks, { bus: BUS, induk: peta?.induk, kompresor: peta?.kompresor });
    terapkan();
    const mainan = { panggung, bus: meja.bus[isi.grup], mulai: Math.max(mulai, konteks.currentTime), opsi };
    if (!buffer) {
      isi.sintesis?.(mainan);
      return isi.sintesis !== undefined;
    }
    const sumber = putarBerkas(buffer, isi, mainan);
    berbunyi.add(sumber);
    sumber.onended = () => berbunyi.delete(sumber);
    return true;
  }

  return {
    siap,
    bunyi,
    atur({ ganti: _, ...baru }) {
      level = { ...level, ...baru };
      terapkan();
    },
    sumber(baru) {
      alamat = baru;
      void ambilPeta();
    },
    async muatSemua(kunci) {
      const semua = (await ambilPeta())?.bunyi ?? {};
      await Promise.all(kunci.map((satu) => Object.hasOwn(semua, satu) && muat(semua[satu])));
    },
    henti() {
      giliran++;
      for (const sumber of berbunyi) sumber.stop();
      berbunyi.clear();
      // A recipe's voices cannot be called back: they end behind a desk that leads nowhere.
      meja?.kompresor.disconnect();
      meja = undefined;
      peta?.henti?.();
    },
  };
}

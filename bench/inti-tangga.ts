import { AKSI_TANGGA } from '../sv-game/shared/tangga/aksi';
import { kindMelayangDariLama } from '../sv-game/shared/tangga/melayang';
import { buatIntiTangga } from '../sv-game/tangga/inti/klasik';
import { kuasaiKosong } from '../sv-game/tangga/inti/kuasai';
import { buatIntiMelayang } from '../sv-game/tangga/inti/melayang';
import type { IntiTangga } from '../sv-game/tangga/inti/tipe';
import { LANGKAH_DT } from '../sv-game/tangga/tetapan';
import { median, palingBanyak, palingSedikit, type Ukuran } from './ukuran';

const LAJUR = Object.keys(AKSI_TANGGA);
const PENONTON = Array.from({ length: 5000 }, (_, i) => `Penonton${i}`);
const aturan = { sinematik: 'mati' };

interface Game {
  inti: IntiTangga;
  /** What the version asks of its core in every tick beside the step. */
  tanya?(): void;
}

const VERSI: Record<string, () => Game> = {
  classic: () => ({ inti: buatIntiTangga({ aturan }) }),
  melayang() {
    const inti = buatIntiMelayang({ aturan });
    const kuasai = kuasaiKosong();
    return { inti, tanya: () => inti.kuasai(kuasai) };
  },
};

/** The gift with this number: the ten lanes in turn, each time from another viewer. */
function kirim(inti: IntiTangga, ke: number, n = 1) {
  const kind = LAJUR[ke % LAJUR.length];
  inti.terimaGift({ kind, km: kindMelayangDariLama(kind), n, by: PENONTON[(ke * 7919) % PENONTON.length] });
}

function mainkan({ inti, tanya }: Game, detik: number, giftPerTick = 0) {
  for (let tick = 0; tick < detik * 60; tick++) {
    for (let i = 0; i < giftPerTick; i++) kirim(inti, tick * giftPerTick + i);
    inti.langkah(LANGKAH_DT);
    inti.teratas('naik');
    inti.teratas('turun');
    tanya?.();
  }
}

/** Seconds of game for each second of processor time, in the least disturbed of five runs. */
function laju(game: Game, detik: number, giftPerTick = 0) {
  const ukurSekali = () => {
    const mulai = process.cpuUsage();
    mainkan(game, detik, giftPerTick);
    const { user, system } = process.cpuUsage(mulai);
    return detik / ((user + system) / 1e6);
  };
  return Math.max(...Array.from({ length: 5 }, ukurSekali));
}

function lajuSepuluhArus(game: Game) {
  game.inti.ke(500);
  for (let ke = 0; ke < 500; ke++) kirim(game.inti, ke, 100);
  const hasil = laju(game, 600);
  if (game.inti.S.arus.length < LAJUR.length) throw new Error('The flows ran dry before the measurement ended.');
  return hasil;
}

/** Megabytes by which the heap grows over 20 flooded rounds, once the first ones have filled the queues. */
function pertumbuhan(game: Game) {
  const heap: number[] = [];
  for (let ronde = 0; ronde < 25; ronde++) {
    mainkan(game, 20, 5);
    game.inti.rondeBaru();
    globalThis.gc?.();
    heap.push(process.memoryUsage().heapUsed / 2 ** 20);
  }
  return median(heap.slice(-5)) - median(heap.slice(5, 10));
}

/** How fast the tangga cores run by themselves, and whether a flood of gifts leaves anything behind. */
export async function ukur(): Promise<Ukuran[]> {
  const satuan = 's of game / s of processor';
  return Object.entries(VERSI).flatMap(([nama, buat]) => [
    palingSedikit(`Tangga core, ${nama}, ten flows`, lajuSepuluhArus(buat()), 1000, satuan),
    palingSedikit(`Tangga core, ${nama}, 300 gifts a second from 5,000 senders`, laju(buat(), 30, 5), 20, satuan),
    palingBanyak(`Tangga core, ${nama}, heap growth over 20 flooded rounds`, pertumbuhan(buat()), 1, 'MB'),
  ]);
}

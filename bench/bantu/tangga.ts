import type { Page } from 'playwright-core';
import { AKSI_TANGGA } from '../../sv-game/shared/tangga/aksi';
import type { VersiTangga } from '../../sv-game/shared/tangga/aturan';
import { kindMelayangDariLama } from '../../sv-game/shared/tangga/melayang';
import type { PeganganTangga } from '../../sv-game/tangga/game/halaman';
import type { IntiTangga, OpsiInti } from '../../sv-game/tangga/inti/tipe';
import { LANGKAH_DT } from '../../sv-game/tangga/tetapan';
import { gameBerjalan, pasangSadapGl } from '../../uji/sadap-gl';
import { median, palingBanyak, palingSedikit, type Ukuran } from '../ukuran';
import type { AksiBench, BarisBench } from './baris-game';
import { ambilAlih } from './bingkai';

/** What the measurement of Undakan Langit needs to know of a version. */
export interface VersiBench<Inti extends IntiTangga> {
  judul: string;
  versi: VersiTangga;
  buatInti(opsi: OpsiInti): Inti;
  /** What the version asks of its core in every tick beside the step. */
  tanya?(inti: Inti): void;
  /** The prices of its tiers. */
  koin: readonly number[];
  /** KB to download before the start: the compressed script, and the pictures. */
  unduhan: { skrip: number; gambar: number };
}

const LAJUR = Object.keys(AKSI_TANGGA);
const PENONTON = Array.from({ length: 5000 }, (_, i) => `Penonton${i}`);
const KOIN_SINEMA = 99;
/** A frame this long is seen as a stall, ms. */
const MACET_MS = 50;

/** A core by itself. Its gifts go to the ten lanes in turn, each from another viewer. */
function buatPemain<Inti extends IntiTangga>({ buatInti, tanya }: VersiBench<Inti>, giftPerTick: number) {
  const inti = buatInti({ aturan: { sinematik: 'mati' } });
  let ke = 0;
  function kirim(n: number) {
    const kind = LAJUR[ke % LAJUR.length];
    inti.terimaGift({ kind, km: kindMelayangDariLama(kind), n, by: PENONTON[(ke++ * 7919) % PENONTON.length] });
  }
  function main(detik: number) {
    for (let tick = 0; tick < detik * 60; tick++) {
      for (let i = 0; i < giftPerTick; i++) kirim(1);
      inti.langkah(LANGKAH_DT);
      inti.teratas('naik');
      inti.teratas('turun');
      tanya?.(inti);
    }
  }
  return { inti, kirim, main };
}

function sepuluhArus<Inti extends IntiTangga>(versi: VersiBench<Inti>) {
  const { inti, kirim, main } = buatPemain(versi, 0);
  inti.ke(500);
  for (let i = 0; i < 500; i++) kirim(10_000);
  return (detik: number) => {
    main(detik);
    if (inti.S.arus.length < LAJUR.length) throw new Error('The flows ran dry before the measurement ended.');
  };
}

/** Megabytes by which the core's heap grows over 20 flooded rounds, once the first ones have filled the queues. */
function pertumbuhan<Inti extends IntiTangga>(versi: VersiBench<Inti>): Ukuran {
  const { inti, main } = buatPemain(versi, 5);
  const heap = Array.from({ length: 25 }, () => {
    main(20);
    inti.rondeBaru();
    globalThis.gc?.();
    return process.memoryUsage().heapUsed / 2 ** 20;
  });
  return palingBanyak(
    'core heap growth over 20 flooded rounds',
    median(heap.slice(-5)) - median(heap.slice(5, 10)),
    1,
    'MB',
  );
}

declare global {
  /** Samples of the duel scenes: all, and those of a duel with a card on each side. */
  var contohDuel: { semua: number; berkartu: number };
}

/**
 * In the page. A card opens only when its lane is free, so every second the oldest flow of each side is brought to its
 * end. The host is kept in the middle, and the round goes on.
 */
function mulaiDuel() {
  const { S, atur, ke } = (SV as PeganganTangga).game;
  atur({ aturan: { sinematik: 'mati', puncak: 5000 } });
  ke(2500);
  globalThis.contohDuel = { semua: 0, berkartu: 0 };
  const duel = setInterval(() => {
    if (S.ronde > 1) return clearInterval(duel);
    const berkartu = new Set(S.splash.filter(({ hidup }) => hidup).map(({ sisi }) => sisi)).size === 2;
    contohDuel.semua++;
    if (S.adu.on && berkartu) contohDuel.berkartu++;
    for (const sisi of ['naik', 'turun']) {
      const tertua = S.arus.find((arus) => arus.sisi === sisi);
      if (tertua) Object.assign(tertua, { k: tertua.n, sisa: 0 });
    }
  }, 1000);
}

function isiPengirim() {
  const { kirim, serap, S } = (SV as PeganganTangga).game;
  for (let i = 0; i < 5000; i++) kirim(i % 2 ? 'turun1' : 'naik1', 1, `Pengirim ${i}`, '', '', 1);
  serap();
  if (Object.keys(S.top.naik).length + Object.keys(S.top.turun).length < 5000) throw new Error('Senders are missing.');
}

/** The longest frame of each action's first appearance, in a page that has only loaded and warmed up. */
async function giftPertama(asal: Page, aksi: readonly AksiBench[]): Promise<Ukuran> {
  const hal = await asal.context().browser()!.newPage({ viewport: asal.viewportSize() });
  await hal.addInitScript('globalThis.__name = (fungsi) => fungsi');
  await hal.addInitScript(pasangSadapGl);
  await hal.goto(asal.url());
  await hal.waitForFunction(gameBerjalan, null, { timeout: 120_000 });
  await hal.waitForSelector('.tg-muat', { state: 'hidden' });
  await hal.evaluate(() => (SV as PeganganTangga).game.pemanasan());
  const { ukur, mainkan } = await ambilAlih(hal, 60);
  // Frames that nobody shows pile up until the canvas paints dozens at once, in software, within one frame's time.
  await hal.evaluate(() => {
    const { loop } = SV as PeganganTangga;
    const { maju } = loop;
    loop.maju = (detik) => {
      maju(detik);
      document.querySelector('canvas')?.getContext('2d')?.reset();
    };
  });
  let terlama = 0;
  for (const satu of aksi) {
    await hal.evaluate(() => {
      const { resetPenuh, ke } = (SV as PeganganTangga).game;
      resetPenuh();
      ke(500);
    });
    await mainkan(0.2);
    const bingkai = await ukur((satu[1] ?? 0) >= KOIN_SINEMA ? 9 : 2, { perDetik: 60, aksi: [satu], sekali: true });
    terlama = Math.max(terlama, ...bingkai.map(({ ms }) => ms));
  }
  await hal.close();
  return palingBanyak('first gift of each kind: longest frame', terlama, MACET_MS, 'ms of processor');
}

async function isiHalaman(hal: Page, versi: VersiTangga): Promise<Ukuran[]> {
  const { duel, tigaD, gagal, melayang } = await hal.evaluate(() => ({
    duel: (100 * contohDuel.berkartu) / contohDuel.semua,
    tigaD: Number('__THREE__' in globalThis),
    gagal: (SV as PeganganTangga).game.S.aset?.gagal.length ?? 1,
    melayang: performance.getEntriesByType('resource').filter(({ name }) => name.includes('/tangga/melayang/')).length,
  }));
  return [
    palingSedikit('duel scenes: time with cards on both sides', duel, 90, '%'),
    palingBanyak('3D libraries loaded', tigaD, 0, ''),
    palingBanyak('sprites that did not load', gagal, 0, ''),
    ...(versi === 'lama' ? [palingBanyak("files of the melayang version's", melayang, 0, '')] : []),
  ];
}

export function barisBenchTangga<Inti extends IntiTangga>(versi: VersiBench<Inti>): BarisBench {
  const aksi = versi.koin.flatMap((koin): AksiBench[] => [
    ['naik1', koin],
    ['turun1', koin],
  ]);
  const gift = { perDetik: 20, aksi };
  return {
    judul: versi.judul,
    query: `game=tangga&versi=${versi.versi}&kualitas=sedang&uji=1`,
    fps: 60,
    adegan: [
      { nama: 'at rest', batas: { skrip: 4 } },
      { nama: 'duel in all lanes, cards on both sides', mulai: mulaiDuel, gift, batas: { skrip: 4 } },
      { nama: 'the same with 5,000 senders', mulai: isiPengirim, gift, batas: { skrip: 4 } },
    ],
    ronde: { aksi },
    unduhan: versi.unduhan,
    inti: [
      { nama: 'with ten flows', buat: () => sepuluhArus(versi), detik: 600, batas: 1000 },
      {
        nama: 'under 300 gifts a second from 5,000 senders',
        buat: () => buatPemain(versi, 5).main,
        detik: 30,
        batas: 20,
      },
    ],
    lain: async (hal) => [...(await isiHalaman(hal, versi.versi)), await giftPertama(hal, aksi), pertumbuhan(versi)],
  };
}

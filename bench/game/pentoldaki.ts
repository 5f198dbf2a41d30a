/*
 * Measures a game in which two teams push a cart: frames with full ranks, with every action and
 * under a flood, then snapshots and bookkeeping. Functions handed to `hal.evaluate` run in the
 * page and reach the game through `SV`; constants of this module do not exist there. `lain`
 * reloads the page before the snapshots and again before the flood, so neither works on what the
 * scenes left in memory.
 */
import type { Page } from 'playwright-core';
import type { PeganganPentoldaki } from '../../sv-game/pentoldaki/mulai';
import { AKSI_PENTOLDAKI, DAFTAR_KIND_PENTOLDAKI } from '../../sv-game/shared/pentoldaki';
import { DAFTAR_TIM } from '../../sv-game/shared/tim';
import { gameBerjalan } from '../../uji/sadap-gl';
import type { AksiBench, BarisBench } from '../bantu/baris-game';
import { ambilAlih } from '../bantu/bingkai';
import { median, palingBanyak, type Ukuran } from '../ukuran';

const SEMUA_AKSI = DAFTAR_KIND_PENTOLDAKI.map((kind): AksiBench => [kind]);
const BANJIR = { perDetik: 5000, detik: 30 };
/** The HUD with all its cards, and as many again on their way out. */
const ELEMEN_MAKS = 600;
const ANGGOTA = 3000;

/** Thirty figures a team, the sound on, and no cinematic that would freeze the scenes. */
function penuhiBarisan() {
  const { game, interaksi } = SV as PeganganPentoldaki;
  dispatchEvent(new KeyboardEvent('keydown'));
  game.atur({ aturan: { barisanMaks: 30, sinematik: 'singkat', hp: 2000 } });
  // Odd and even numbers alternate, so each team is sent 40 members for its 30 places.
  for (let i = 0; i < 80; i++) interaksi({ jenis: 'gabung', nama: `Anggota ${i}`, tim: i % 2 ? 'mundur' : 'maju' });
}

/** The cart stays half-way up through a measurement, whoever pushes harder. */
function tahanDiTengah() {
  const { game } = SV as PeganganPentoldaki;
  game.G.setelahRender = () => {
    // Between 90 and 210 the cart moves freely; at 211 it is put back to 150.
    if (Math.abs(game.S.pos - 150) > 60) game.uji.setel({ pos: 150 });
  };
}

/** Teams whose members have all given, so that none can be left out of a snapshot. */
function besarkanTim(anggota: number) {
  const { game, kirim, loop } = SV as PeganganPentoldaki;
  // With the loop stopped, no frames of its own add to the processor time read around a snapshot.
  loop.stop();
  loop.maju(2);
  for (let i = 0; i < anggota; i++) {
    kirim('pentol', 1, `Pembeli ${i}`);
    kirim('meong', 1, `Oyen ${i}`);
  }
  game.serap();
}

function tulisPotret() {
  const { game, jembatan } = SV as PeganganPentoldaki;
  // The same key each time, so storage holds one snapshot however often this runs.
  sessionStorage.setItem('bench', JSON.stringify(game.potretData(jembatan)));
}

/** Making a snapshot, its text and the write to storage, in ms of the page's processor time. */
async function ukurPotret(hal: Page): Promise<number> {
  // The count travels as an argument, since the page cannot see `ANGGOTA`.
  await hal.evaluate(besarkanTim, ANGGOTA);
  const alat = await hal.context().newCDPSession(hal);
  await alat.send('Performance.enable');
  async function jam() {
    const { metrics } = await alat.send('Performance.getMetrics');
    // The metric is in seconds. If it is missing, NaN comes out instead of a 0 that would look
    // like a free snapshot.
    return 1000 * (metrics.find(({ name }) => name === 'ThreadTime')?.value ?? Number.NaN);
  }
  const lama: number[] = [];
  while (lama.length < 15) {
    // Moves the game on before each snapshot, outside the measured span.
    await hal.evaluate(() => (SV as PeganganPentoldaki).game.step(1 / 60));
    const mulai = await jam();
    await hal.evaluate(tulisPotret);
    lama.push((await jam()) - mulai);
  }
  return median(lama);
}

/** Opens the game anew, with all its art. */
async function buka(hal: Page) {
  await hal.reload();
  // `lain` reads the failed sprites from `PD_ASET`, so it must exist first.
  await hal.waitForFunction(() => globalThis.PD_ASET, null, { timeout: 120_000 });
  await hal.waitForFunction(gameBerjalan, null, { timeout: 120_000 });
}

async function ukurBanjir(hal: Page): Promise<Ukuran[]> {
  const { mainkan } = await ambilAlih(hal, 60);
  const { perDetik, detik } = BANJIR;
  let elemen = 0;
  for (let i = 0; i < detik; i++) {
    await mainkan(1, { perDetik, aksi: SEMUA_AKSI });
    // Read once after each second of play; the highest of the 30 readings counts.
    elemen = Math.max(elemen, await hal.evaluate(() => document.querySelectorAll('*').length));
  }
  const akun = await hal.evaluate(() => {
    const { S, inti } = (SV as PeganganPentoldaki).game;
    return { ...inti.akun(), tunda: Object.entries(S.tunda).map(([kind, { n }]) => ({ kind, n })) };
  });
  const harga = new Map(Object.entries(AKSI_PENTOLDAKI).map(([kind, { koin }]) => [kind, koin]));
  const jumlah = (daftar: number[]) => daftar.reduce((a, b) => a + b, 0);
  // Adds up one second's prices and multiplies by 30, which relies on each call of `mainkan`
  // beginning the list anew. With 12 kinds, 5,000 actions would be 416 full turns and the first 8
  // kinds once more.
  const dikirim =
    detik * jumlah(Array.from({ length: perDetik }, (_, i) => harga.get(SEMUA_AKSI[i % SEMUA_AKSI.length][0]) ?? 0));
  // Units still waiting in `tunda` count at their price, so they do not pass for lost coins: 3
  // waiting units at 5 coins add 15.
  const dibukukan =
    akun.koin.maju + akun.koin.mundur + jumlah(akun.tunda.map(({ kind, n }) => n * (harga.get(kind) ?? 0)));
  // For each team, what came in must equal what was travelled, what remains and what is carried:
  // 12.5 in, 10 travelled, 2 remaining and 0.5 carried leave 0. Absolute values keep one team's
  // surplus from hiding the other's shortage.
  const meter = jumlah(
    DAFTAR_TIM.map((tim) => Math.abs(akun.mMasuk[tim] - akun.mJalan[tim] - akun.sisa[tim] - akun.bawa[tim])),
  );
  const nama = '5,000 actions a second for 30 s';
  return [
    palingBanyak(`${nama}: units not in the books`, Math.abs(detik * perDetik - akun.gift), 0, ''),
    palingBanyak(`${nama}: coins not in the books`, Math.abs(dikirim - dibukukan), 0, ''),
    palingBanyak(`${nama}: ledger difference`, 1000 * meter, 1, 'mm'),
    palingBanyak(`${nama}: page elements`, elemen, ELEMEN_MAKS, ''),
  ];
}

async function lain(hal: Page): Promise<Ukuran[]> {
  await buka(hal);
  // Without a sprite report `gagal` becomes 1, which breaks the bound of 0.
  const { gagal, tigaD } = await hal.evaluate(() => ({
    gagal: PD_ASET?.gagal.length ?? 1,
    tigaD: '__THREE__' in globalThis,
  }));
  const potret = await ukurPotret(hal);
  // The snapshots leave a stopped loop and thousands of givers behind, which would upset the
  // flood's totals.
  await buka(hal);
  return [
    palingBanyak('sprites that failed', gagal, 0, ''),
    palingBanyak('3D libraries loaded', Number(tigaD), 0, ''),
    palingBanyak('snapshot with 3,000 members a team, median', potret, 25, 'ms of processor'),
    ...(await ukurBanjir(hal)),
  ];
}

/**
 * The scenes share one page and run in this order: `siapkan` fills the ranks once, before the
 * first.
 */
export const BARIS: BarisBench = {
  judul: 'Pentol Mendaki',
  query: 'game=pentoldaki&kualitas=sedang',
  fps: 60,
  siapkan: penuhiBarisan,
  adegan: [
    { nama: '30 figures a team', batas: { skrip: 4 } },
    {
      nama: '30 figures a team, all scenes',
      mulai: tahanDiTengah,
      gift: { perDetik: SEMUA_AKSI.length, aksi: SEMUA_AKSI, penonton: 97 },
      batas: { skrip: 4 },
    },
    // The loop runs as many steps as a frame needs: within this bound the game keeps real time at 30 frames a second.
    {
      nama: '5,000 actions a second',
      gift: { perDetik: BANJIR.perDetik, aksi: SEMUA_AKSI },
      batas: { skrip: 1000 / 30 },
    },
  ],
  ronde: { aksi: SEMUA_AKSI },
  unduhan: { skrip: 110, gambar: 5120, gambarAwal: 3072 },
  lain,
};

/*
 * Builds the bench row of the zombie game and its extra figures. Functions such as panaskan and
 * mainkanSemua run inside the page, where they reach the game through SV; buka, ukurShader,
 * ukurBanjir and hitungKoin run outside and drive the page. The extra figures reload the page
 * through buka, which warms it up before anything is counted. One compares shader programs before
 * and after all scenes, the other checks coins and page size under a flood.
 */
import type { Page } from 'playwright-core';
import { AKSI_ZOMBI, DAFTAR_KIND_ZOMBI, type KindZombi } from '../../sv-game/shared/zombi';
import type { PeganganZombi } from '../../sv-game/zombi/mulai';
import { gameBerjalan } from '../../uji/sadap-gl';
import type { BarisBench } from '../bantu/baris-game';
import { ambilAlih } from '../bantu/bingkai';
import { palingBanyak } from '../ukuran';

/**
 * Comes to 150,000 actions in all.
 */
const BANJIR = { perDetik: 5000, detik: 30 };
/** The HUD and its pools of cards, all full. */
const ELEMEN_MAKS = 1500;

/**
 * Each kind becomes a tuple of one, with no coin count beside it.
 */
const gift = (kinds: readonly KindZombi[]) => kinds.map((kind) => [kind] as const);
/** Six kinds a team that do not pause the race; they push equally hard. */
const TANPA_JEDA = DAFTAR_KIND_ZOMBI.filter((kind) => AKSI_ZOMBI[kind].tingkat <= 5 && !kind.startsWith('bakiak'));

/**
 * The loop advances by zero seconds, so the warm-up uses up no game time.
 */
async function panaskan() {
  const { game, loop } = SV as PeganganZombi;
  while (!game.G.hangat) {
    await jamTangan.maju(10);
    loop.maju(0);
  }
}

/** Plays every scene from start to end, beside its waiting prop, and both endings. */
function mainkanSemua(kinds: readonly string[]) {
  const { game, loop } = SV as PeganganZombi;
  const main = (detik: number) => {
    // Steps of a tenth of a second: main(14) makes 140 of them without waiting in real time.
    for (let i = 0; i < 10 * detik; i++) loop.maju(0.1);
  };
  // The counter is read before and after, so programs compiled during the warm-up do not count.
  const sebelum = sadapGl.program;
  for (const kind of kinds) {
    for (const aksi of Object.values(game.aksi))
      for (const ditunda of [true, false, false]) aksi.mulai(kind, { ditunda });
    main(14);
  }
  // hp 0 goes to metre 900 with the values 0 and 1; hp 1 goes to metre 0 with 1 and 0.
  for (const hp of [0, 1]) {
    game.rondeBaru();
    main(2);
    game.uji.keMeter(hp ? 0 : 900);
    game.uji.hp(hp, 1 - hp);
    main(7);
  }
  return sadapGl.program - sebelum;
}

function keTengahJalan() {
  const { game, loop } = SV as PeganganZombi;
  game.rondeBaru();
  loop.maju(2);
  game.uji.keMeter(450);
}

/** Keeps each team's six dearest scenes going through the twelve seconds of a measurement, without their pauses. */
function mainkanTermahal() {
  const { aksi } = (SV as PeganganZombi).game;
  const termahal = {
    lapar: 'nenek meteor bus odong layangan skuter',
    kebun: 'bangkai padi putrimalu orangan jengkol sapu',
  };
  function mulai() {
    for (const tim of ['lapar', 'kebun'] as const) for (const kind of termahal[tim].split(' ')) aksi[tim].mulai(kind);
  }
  // Sets twelve timers, at 0 to 11 seconds, and returns at once; each one starts all twelve scenes
  // again.
  for (let detik = 0; detik < 12; detik++) setTimeout(mulai, 1000 * detik);
}

/** Brings the zombie back before it reaches the door. */
function putarJalan() {
  const { game, loop } = SV as PeganganZombi;
  game.rondeBaru();
  loop.maju(2);
  SV?.kirim('skuter', 10_000);
  // Two timers result, at 4 and 8 seconds; the loop ends before 12.
  for (let detik = 4; detik < 12; detik += 4) setTimeout(() => game.uji.keMeter(0), 1000 * detik);
}

/** The live's coins, with those that wait for the next round. */
async function hitungKoin(hal: Page) {
  const { koinLive, tunda } = await hal.evaluate(() => {
    const { S } = (SV as PeganganZombi).game;
    // Just the kind and the number leave the page, which is all that the sum below needs.
    return { koinLive: S.koinLive, tunda: S.tunda.map(({ kind, n }) => ({ kind, n })) };
  });
  return tunda.reduce((jumlah, { kind, n }) => jumlah + n * harga(kind), koinLive.lapar + koinLive.kebun);
}

/**
 * Special kinds count as zero, in the waiting gifts as well as in the expected sum, so both sides
 * of the comparison price a gift alike.
 */
const harga = (kind: KindZombi) => (AKSI_ZOMBI[kind].khusus ? 0 : AKSI_ZOMBI[kind].koin);

/** Opens the game anew at a quality level, warmed up. */
async function buka(hal: Page, kualitas: string) {
  // Only the quality in the address changes. It must already be there, as it is in this row's
  // query, or the old level would stay.
  await hal.goto(hal.url().replace(/kualitas=\w+/, `kualitas=${kualitas}`));
  await hal.waitForFunction(gameBerjalan, null, { timeout: 120_000 });
  // Loading the page anew discards what was set up in it, so control has to be taken again after
  // each visit.
  const pemain = await ambilAlih(hal, 30);
  await hal.evaluate(panaskan);
  return pemain;
}

async function ukurShader(hal: Page, kualitas: string) {
  await buka(hal, kualitas);
  const baru = await hal.evaluate(mainkanSemua, DAFTAR_KIND_ZOMBI);
  return palingBanyak(`every scene and ending at ${kualitas}: shaders compiled`, baru, 0, '');
}

async function ukurBanjir(hal: Page) {
  const { mainkan } = await buka(hal, 'rendah');
  const { perDetik, detik } = BANJIR;
  let elemen = 0;
  for (let i = 0; i < detik; i++) {
    await mainkan(1, { perDetik, aksi: gift(DAFTAR_KIND_ZOMBI) });
    // Sampled after each second of the flood, keeping the highest count, so a peak that shrinks
    // again later is still reported.
    elemen = Math.max(elemen, await hal.evaluate(() => document.querySelectorAll('*').length));
  }
  const sedetik = Array.from({ length: perDetik }, (_, i) => harga(DAFTAR_KIND_ZOMBI[i % DAFTAR_KIND_ZOMBI.length]));
  // The expected sum takes each second to begin with the first kind, then multiplies by the 30
  // seconds. The absolute value further down makes coins counted twice miss the bound just as lost
  // ones do.
  const selisih = detik * sedetik.reduce((a, b) => a + b) - (await hitungKoin(hal));
  const nama = '5,000 actions a second for 30 s';
  return [
    palingBanyak(`${nama}: coins not in the tallies`, Math.abs(selisih), 0, ''),
    palingBanyak(`${nama}: page elements`, elemen, ELEMEN_MAKS, ''),
  ];
}

export const BARIS: BarisBench = {
  judul: 'Hantu Bekal',
  query: 'game=zombi&kualitas=rendah',
  fps: 30,
  siapkan: panaskan,
  adegan: [
    { nama: 'at rest', mulai: keTengahJalan, batas: { skrip: 4, panggilan: 150, segitiga: 300_000 } },
    {
      nama: 'six scenes a team, 24 supporters',
      mulai: keTengahJalan,
      gift: { perDetik: TANPA_JEDA.length, aksi: gift(TANPA_JEDA), penonton: 97 },
      batas: { skrip: 4, panggilan: 300, program: 0 },
    },
    { nama: 'the twelve dearest scenes', mulai: mainkanTermahal, batas: { skrip: 4, panggilan: 300, program: 0 } },
    { nama: 'at 150 m/s', mulai: putarJalan, batas: { skrip: 4, panggilan: 300, program: 0 } },
  ],
  ronde: { aksi: gift(DAFTAR_KIND_ZOMBI), mulai: () => SV?.loop.maju(2) },
  unduhan: { skrip: 330, gambar: 1000 },
  // The awaits run one after another because all three use the same page and each one navigates
  // it.
  lain: async (hal) => [await ukurShader(hal, 'rendah'), await ukurShader(hal, 'sedang'), ...(await ukurBanjir(hal))],
};

/*
 * Default settings of three games, each as one constant of plain data that the profile takes in as
 * a part. Short helpers give the effects of a game one form, `barisGift` joins such an effect to a
 * gift's price and id, and `sumberGratis` joins it to the count that triggers it. The constants
 * are shared by whoever imports them, so a caller has to clone one before changing it.
 */
import { barang, barisGift, sumberGratis } from './aturan';

// The runner, survival and sandbox games run elsewhere: the profile only carries their settings.

const pelari = (action: string, count: number) => ({ action, count });
/**
 * Gift rows carry a `side`, while the free sources below use `pelari` directly and have none.
 */
const giftPelari = (action: string, count: number) => ({ ...pelari(action, count), side: 'any' });

/**
 * The source pairs read as count, then effect: [10, pelari('tambah', 5)] for likes becomes { on:
 * true, per: 10, action: 'tambah', count: 5 }.
 */
export const BAGIAN_PELARI = {
  /** Format of the runner part. */
  v: 2,
  startCount: 20,
  roadLength: 520,
  speed: 9,
  firstGate: 40,
  gateEvery: 85,
  decideBefore: 12,
  choice: 'vote',
  goal: 10_000,
  goalGrowth: 1,
  busSpeed: 14,
  allowNegative: false,
  roundSeconds: 0,
  winScore: 3,
  celebrateSeconds: 7,
  matchCelebrateSeconds: 16,
  leaders: true,
  leaderScale: 1,
  fxOn: true,
  fxCine: true,
  fxMid: 10,
  fxBig: 100,
  fxCut: 500,
  seed: 777,
  gifts: [
    barisGift('Rose', giftPelari('tambah', 10)),
    barisGift('Finger Heart', giftPelari('tambah', 60)),
    barisGift('I love you', giftPelari('serang', 80)),
    barisGift('Doughnut', giftPelari('tambah', 400)),
    barisGift('Chicken and Cola', giftPelari('serang', 1500)),
    barisGift('Money Gun', giftPelari('tambah', 10_000)),
    barisGift('Heart Me', giftPelari('tambah', 10)),
  ],
  sources: sumberGratis(
    [10, pelari('tambah', 5)],
    [1, pelari('tambah', 30)],
    [1, pelari('tambah', 20)],
    [5, pelari('tambah', 2)],
  ),
};

/**
 * Many keys match the royale rules, but the values are written out here and do not follow them.
 * Zone damage is 1.5 against 3 there, and Hearts gives weapon 2 against 3, so a change to one
 * table has to be repeated in the other if both should have it.
 */
export const BAGIAN_SURVIVAL = {
  v: 1,
  mapSize: 120,
  roundSeconds: 300,
  lobbySeconds: 20,
  resultSeconds: 15,
  lateJoinSeconds: 60,
  zonePhases: 5,
  zoneFinal: 0.12,
  zoneDamage: 1.5,
  airdropEvery: 50,
  bots: true,
  minPlayers: 30,
  maxPlayers: 2000,
  joinRoom: true,
  joinChat: true,
  giftJoin: true,
  ptsSurvive: 10,
  ptsKill: 2,
  ptsSolo: 15,
  dayResetHour: 0,
  boardSeconds: 8,
  persp: 0.35,
  labels: 24,
  seed: 4242,
  gifts: [
    barisGift('Rose', barang('medkit', 30)),
    barisGift('Heart Me', barang('shield', 5)),
    barisGift('Finger Heart', barang('revive', 50)),
    barisGift('I love you', barang('armor', 100)),
    barisGift('Doughnut', barang('weapon', 1)),
    barisGift('Hearts', barang('weapon', 2)),
    barisGift('Money Gun', barang('airdrop', 1)),
    barisGift('Galaxy', barang('airstrike', 12)),
  ],
  sources: sumberGratis(
    [30, barang('medkit', 5)],
    [1, barang('shield', 5)],
    [1, barang('armor', 25)],
    [10, barang('medkit', 5)],
  ),
};

/**
 * `param` is present even where an action names none, so the rows have one form: efek('heal', 1)
 * gives { action: 'heal', amount: 1, param: '' }.
 */
const efek = (action: string, amount: number, param = '') => ({ action, amount, param });

/**
 * The royale rules are not part of this constant. `setelanRoyaleBawaan` adds them under `royale`
 * when it builds a profile.
 */
export const BAGIAN_SANDBOX = {
  v: 1,
  notify: true,
  allowKill: true,
  maxPeds: 30,
  maxVehicles: 20,
  spawnRadius: 25,
  perSecond: 4,
  queueMax: 200,
  showStatus: true,
  mode: 'royale',
  gifts: [
    barisGift('Rose', efek('enemies', 1, 'gang')),
    barisGift('Heart Me', efek('heal', 1)),
    barisGift('Finger Heart', efek('wanted_up', 1)),
    barisGift('I love you', efek('vehicle', 1, 'super')),
    barisGift('Doughnut', efek('enemies', 5, 'army')),
    barisGift('Hearts', efek('rain_cars', 10)),
    barisGift('Money Gun', efek('airstrike', 15)),
    barisGift('Galaxy', efek('kill', 1)),
  ],
  sources: sumberGratis(
    [100, efek('ragdoll', 2)],
    [1, efek('vehicle', 1, 'random')],
    [1, efek('bodyguards', 1)],
    [20, efek('explode', 1)],
  ),
};

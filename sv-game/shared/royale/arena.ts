/*
 * Holds the default teams, troops, buildings, layout, gift rows and match rules of the arena game.
 * Small builders turn positional values into named rows, and the rows refer to the troop and
 * building tables by key. The tables are module constants that no code here changes. They leave
 * the module only through the function at the end, which clones them all in one call and adds an
 * empty logo to each team.
 */
import { barisGift, type NamaGift } from './aturan';

// What the default profile of the royale games holds for its arena game. That game runs elsewhere: the profile only
// carries its settings.

const TIM_ARENA = [
  { name: 'MERAH', color: '#ff4a3d' },
  { name: 'BIRU', color: '#3d8bff' },
] as const;

/**
 * Because `interval` is the time between blows, the strength of a troop is damage divided by
 * interval. Against buildings the dragon deals 160 / 1.25 = 128 a second, more than the
 * electrodragon's 260 / 3.5, about 74.
 */
export interface PasukanArena {
  label: string;
  hp: number;
  /** Damage to buildings and to other troops. */
  dmg: number;
  unitDmg: number;
  heal: number;
  /** Seconds between two blows. */
  interval: number;
  range: number;
  speed: number;
  aggro: number;
}

/**
 * Takes its eight numbers by position, in the order of the destructured names. The parameter type
 * accepts a list of numbers of any length, so a swapped or left out value is not reported as a
 * wrong call.
 */
const pasukan = (
  label: string,
  ...[hp, dmg, unitDmg, heal, interval, range, speed, aggro]: readonly number[]
): PasukanArena => ({ label, hp, dmg, unitDmg, heal, interval, range, speed, aggro });

/**
 * Gift and source rows name a troop by these keys as plain strings, which the compiler does not
 * compare with this table. Renaming a key means changing those rows too.
 */
const PASUKAN_ARENA: Readonly<Record<string, PasukanArena>> = {
  archer: pasukan('Pemanah', 60, 24, 24, 0, 1, 3.5, 3, 4.5),
  giant: pasukan('Raksasa', 900, 45, 40, 6, 2, 1, 1.6, 1.6),
  pekka: pasukan('Ksatria Baja', 3000, 480, 320, 0, 1.8, 0.8, 1.7, 2.6),
  babydragon: pasukan('Naga Kecil', 1100, 70, 60, 5, 1.5, 2, 2.4, 3.2),
  dragon: pasukan('Naga', 2100, 160, 120, 8, 1.25, 3, 2, 3.6),
  electrodragon: pasukan('Naga Petir', 3300, 260, 180, 10, 3.5, 3.5, 1.6, 4),
};

/** Buildings that shoot. */
const PERTAHANAN_ARENA = {
  cannon: { dmg: 140, range: 9, interval: 0.8 },
  archertower: { dmg: 90, range: 10, interval: 0.5 },
  mortar: { dmg: 220, range: 11, interval: 5 },
  wizardtower: { dmg: 120, range: 7, interval: 1.3 },
  airdefense: { dmg: 800, range: 10, interval: 1 },
  xbow: { dmg: 60, range: 11.5, interval: 0.128 },
  inferno: { dmg: 95, range: 9, interval: 0.128 },
};

/** All buildings; those without values do not shoot. */
const BANGUNAN_ARENA = { townhall: null, goldmine: null, elixir: null, ...PERTAHANAN_ARENA };
/**
 * Follows the keys of the building table, so `letak` rejects a misspelled type at compile time and
 * accepts a new building once it is in the table.
 */
type BangunanArena = keyof typeof BANGUNAN_ARENA;

const letak = (type: BangunanArena, x: number, y: number) => ({ type, x, y });

/**
 * Types repeat, so a building is told apart by its position, and no two entries share one. The
 * pairs mirror each other about y = 18.5: the mortars at 12 and 25, like the cannons at 13 and 24,
 * add up to 37.
 */
const TATA_ARENA_BAWAAN = [
  letak('townhall', 2, 18),
  letak('goldmine', 2, 2),
  letak('elixir', 2, 35),
  letak('airdefense', 5, 7),
  letak('airdefense', 5, 30),
  letak('mortar', 8, 12),
  letak('mortar', 8, 25),
  letak('xbow', 8, 16),
  letak('xbow', 8, 21),
  letak('archertower', 12, 9),
  letak('archertower', 12, 28),
  letak('wizardtower', 12, 18),
  letak('inferno', 12, 22),
  letak('cannon', 16, 13),
  letak('cannon', 16, 24),
];

/**
 * `barisGift` adds the price and id, so Rose becomes { gift: 'Rose', action: 'spawn', troop:
 * 'giant', count: 100, side: 'any', coin: 1, giftId: 5655 }.
 */
const giftArena = (gift: NamaGift, action: string, troop: string, count: number) =>
  barisGift(gift, { action, troop, count, side: 'any' });

const GIFT_ARENA_BAWAAN = [
  giftArena('Rose', 'spawn', 'giant', 100),
  giftArena('Finger Heart', 'spawn', 'pekka', 100),
  giftArena('I love you', 'spawn', 'babydragon', 100),
  giftArena('Doughnut', 'spawn', 'dragon', 100),
  giftArena('Chicken and Cola', 'spawn', 'electrodragon', 200),
  giftArena('Money Gun', 'spawn', 'electrodragon', 2000),
  giftArena('Heart Me', 'heal', 'archer', 35),
];

const SUMBER_ARENA_BAWAAN = {
  like: { on: true, per: 10, action: 'spawn', troop: 'archer', count: 10 },
  follow: { on: true, per: 1, action: 'spawn', troop: 'giant', count: 5 },
  share: { on: true, per: 1, action: 'heal', troop: 'archer', count: 10 },
  chat: { on: false, per: 5, action: 'spawn', troop: 'archer', count: 3 },
};

const ATURAN_ARENA_BAWAAN = {
  townhallHp: 500_000,
  buildingHp: 100_000,
  roundSeconds: 0,
  winScore: 3,
  celebrateSeconds: 6,
  matchCelebrateSeconds: 16,
  spawnPerTick: 60,
  separation: true,
  spawnAt: 'back',
};

/** These tables as the parts of a new profile. Editing one profile reaches neither the tables nor another profile. */
export const bagianArenaBawaan = () =>
  structuredClone({
    teams: TIM_ARENA.map((tim) => ({ ...tim, logo: '' })),
    gifts: GIFT_ARENA_BAWAAN,
    sources: SUMBER_ARENA_BAWAAN,
    troops: PASUKAN_ARENA,
    defenses: PERTAHANAN_ARENA,
    layout: TATA_ARENA_BAWAAN,
    match: ATURAN_ARENA_BAWAAN,
  });

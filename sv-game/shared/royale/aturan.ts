// The rules of the royale game, which the sandbox game and the one in Roblox both play.

const area = (label: string, x: number, y: number, z: number, r: number) => ({ label, x, y, z, r });

/** The areas of the map in Roblox. */
export const ZONA_ROYALE = {
  kota: area('Kota Pulau', 0, 0, 12, 220),
  militer: area('Pangkalan Militer', -560, -430, 14, 190),
  pelabuhan: area('Pelabuhan Kontainer', 540, -480, 6, 190),
  ladang: area('Ladang & Lumbung', -540, 450, 16, 210),
  hutan: area('Hutan Pinus', 520, 460, 22, 200),
  tambang: area('Tambang Batu', 30, 640, 40, 170),
};
export const KUNCI_ZONA_ROYALE = Object.keys(ZONA_ROYALE) as readonly (keyof typeof ZONA_ROYALE)[];

/** `min`: the coins from which a tier applies. */
export const TINGKAT_ROYALE_BAWAAN = Object.entries({
  medkit: 1,
  armor: 10,
  weapon: 30,
  airdrop: 99,
  heli: 500,
  nuke: 1000,
}).map(([fx, min]) => ({ fx, min, cut: true }));

const GIFT = {
  Rose: [1, 5655],
  'Heart Me': [1, 7934],
  'Finger Heart': [5, 5487],
  'I love you': [10, 5779],
  Doughnut: [30, 5879],
  'Chicken and Cola': [100, 10584],
  Hearts: [199, 5586],
  'Money Gun': [500, 7168],
  Galaxy: [1000, 11046],
} as const;
export type NamaGift = keyof typeof GIFT;

/** A row of a gift list: the gift with its price and id, and what it does. */
export const barisGift = <E extends object>(gift: NamaGift, efek: E) => ({
  gift: gift as string,
  ...efek,
  coin: GIFT[gift][0] as number,
  giftId: GIFT[gift][1] as number,
});

type Sumber<E> = readonly [per: number, efek: E];

/** What likes, follows, shares and comments do, and how many of each make one trigger. Comments begin switched off. */
export function sumberGratis<E extends object>(like: Sumber<E>, follow: Sumber<E>, share: Sumber<E>, chat: Sumber<E>) {
  const satu = ([per, efek]: Sumber<E>, on = true) => ({ on, per, ...efek });
  return { like: satu(like), follow: satu(follow), share: satu(share), chat: satu(chat, false) };
}

export const barang = (item: string, amount: number) => ({ item, amount });

export const ATURAN_ROYALE_BAWAAN = {
  lobbySeconds: 30,
  roundSeconds: 300,
  resultSeconds: 15,
  maxAlive: 80,
  refillUntil: 0.6,
  spawnPerSecond: 8,
  zonePhases: 5,
  zoneFinal: 0.12,
  zoneDamage: 3,
  bots: true,
  minPlayers: 20,
  joinRoom: true,
  joinChat: true,
  giftJoin: true,
  arenas: ['sandy', 'airport', 'port', 'grapeseed', 'quarry', 'beach'],
  ptsSurvive: 10,
  ptsKill: 2,
  ptsSolo: 15,
  dayResetHour: 0,
  boardSeconds: 8,
  useTiers: false,
  tiers: TINGKAT_ROYALE_BAWAAN,
  gifts: [
    barisGift('Rose', barang('heal', 30)),
    barisGift('Heart Me', barang('shield', 5)),
    barisGift('Finger Heart', barang('revive', 50)),
    barisGift('I love you', barang('armor', 100)),
    barisGift('Doughnut', barang('weapon', 1)),
    barisGift('Hearts', barang('weapon', 3)),
    barisGift('Money Gun', barang('airstrike', 10)),
    barisGift('Galaxy', barang('airstrike', 25)),
  ],
  sources: sumberGratis(
    [50, barang('heal', 10)],
    [1, barang('shield', 5)],
    [1, barang('armor', 25)],
    [20, barang('heal', 5)],
  ),
};

/** The streamer's own fighter in Roblox. */
export const HOST_ROYALE_BAWAAN = {
  on: true,
  name: 'HOST',
  hp: 200,
  armor: 50,
  tier: 2,
  diff: 1,
  hunterTier: 3,
  ptsHostKill: 25,
  gifts: (['Heart Me', 'Finger Heart', 'Hearts'] as const).map((gift) => barisGift(gift, { img: '' })),
};

import { TEMPAT_ROBLOX } from '../../../sv-game/shared/roblox/tempat';

/** How a web game runs on a phone. */
export interface ProfilHp {
  /** Heavy for a phone: listed later, and held back sooner when its pictures fail to load. */
  readonly berat: boolean;
  /** Where the frame's address carries the ticket. */
  readonly token: 'fragmen' | 'query';
  /** "lokal": the game is also at the phone's own game origin, which test builds and the fallback use. */
  readonly aset: 'lokal' | 'produksi';
  readonly kualitas: KualitasHp;
  readonly fps: 30 | 60;
  /** Quality and sound reach the running game by message; otherwise they belong to its address. */
  readonly hidup: boolean;
}

/** A Roblox game that the streamer plays in Roblox while the phone runs the live. */
export interface PengendaliRoblox {
  readonly roblox: true;
  readonly placeId: string;
}

interface IsianGameHp {
  readonly hp?: ProfilHp;
  readonly pengendali?: PengendaliRoblox;
  /** Why the phone does not offer it, and the planned stage. */
  readonly alasan?: string;
  readonly target?: string;
}

export interface GameHp extends IsianGameHp {
  readonly id: string;
  readonly web: string;
  readonly android: 'ada' | 'segera' | 'khususPc';
}

export const KUALITAS_HP = ['rendah', 'sedang', 'tinggi'] as const;
export type KualitasHp = (typeof KUALITAS_HP)[number];

export const LABEL_KUALITAS: Readonly<Record<KualitasHp, string>> = {
  rendah: 'Hemat',
  sedang: 'Sedang',
  tinggi: 'Tinggi',
};

const PROFIL_HP_RINGAN: ProfilHp = Object.freeze({
  berat: false,
  token: 'fragmen',
  aset: 'lokal',
  kualitas: 'sedang',
  fps: 60,
  hidup: true,
});

const PROFIL_HP_BERAT: ProfilHp = Object.freeze({
  berat: true,
  token: 'fragmen',
  aset: 'produksi',
  kualitas: 'rendah',
  fps: 30,
  hidup: false,
});

const buatGameHp = (id: string, web: string, android: GameHp['android'], lain: IsianGameHp = {}): GameHp =>
  Object.freeze({ id, web, android, ...lain });

const web = (id: string, hp: ProfilHp, slug = id) => buatGameHp(id, slug, 'ada', { hp });
const roblox = (id: keyof typeof TEMPAT_ROBLOX, slug: string) =>
  buatGameHp(id, slug, 'ada', { pengendali: Object.freeze({ roblox: true, placeId: TEMPAT_ROBLOX[id] }) });

const GAME_HP: readonly GameHp[] = Object.freeze([
  web('tanjakan', Object.freeze({ ...PROFIL_HP_BERAT, aset: 'lokal' })),
  web('tangga', PROFIL_HP_RINGAN),
  web('kualibelanga', PROFIL_HP_RINGAN),
  web('pacu3', PROFIL_HP_RINGAN),
  web('bendungan', PROFIL_HP_BERAT),
  web('pacu', PROFIL_HP_BERAT, ''),
  web('zombi', PROFIL_HP_BERAT),
  web('pentoldaki', Object.freeze({ ...PROFIL_HP_RINGAN, aset: 'produksi' })),
  buatGameHp('pacu6', '', 'segera', {
    alasan: 'Lomba Perahu Akbar belum punya mesin sesi live (hanya pratinjau Admin)',
    target: 'Tahap 1',
  }),
  buatGameHp('royale', '', 'khususPc', { alasan: 'Arena Terakhir hanya untuk Admin dan dijalankan di Roblox PC' }),
  roblox('lari', 'adu-sprint'),
  roblox('jelajah', 'jelajah'),
  roblox('sultanbola', 'sultan-bola'),
  roblox('menara', 'candi-awan'),
  roblox('gerobak', 'pedati-ngebut'),
]);

/** What the phone's games have in one field, by game id. */
function kumpulkan<K extends 'hp' | 'pengendali'>(medan: K): Readonly<Record<string, NonNullable<GameHp[K]>>> {
  const ada = GAME_HP.filter((game) => game.android === 'ada' && game[medan]);
  return Object.fromEntries(ada.map((game) => [game.id, { ...game[medan]! }]));
}

export const PROFIL_HP = kumpulkan('hp');
export const PENGENDALI_ROBLOX = kumpulkan('pengendali');

/** The card picture of each web game, 16:9. */
export const KARTU_GAME_HP: Readonly<Record<string, string>> = {
  tangga: './hp/tangga-kartu.webp',
  kualibelanga: './hp/kualibelanga-kartu.webp',
  pacu3: './hp/pacu3-kartu.webp',
  tanjakan: './hp/tanjakan-adu.webp',
  bendungan: './hp/bendungan-aksi.webp',
  pacu: './hp/pacu-kartu.webp',
  zombi: './hp/zombi-kartu.webp',
  pentoldaki: './hp/pentoldaki-kartu.webp',
};

/** What the streamer and the two teams do, for the game's own screen. */
export const DESKRIPSI_GAME_HP: Readonly<Record<string, string>> = {
  tangga:
    'Kamu memanjat seribu anak tangga ke langit. Tim NAIK mendorongmu ke puncak, Tim TURUN menarikmu ke bawah dan menjebol temboknya.',
  kualibelanga:
    'Kamu jadi Si Kuali di balap karung pasar malam. Tim KUALI mendorongmu ke finis, Tim BELANGA menjegal dan menarikmu mundur.',
  pacu3:
    'Kamu menabuh gendang di perahu panjang yang sedang berlomba. Tim KAWAN mendorong jalurmu dari buritan, Tim LAWAN menahannya dari luan.',
  tanjakan:
    'Kamu menyetir mobil di lereng yang curam. Tim maju mendorong mobilmu dari belakang sampai finis, Tim mundur mendorongnya turun sampai tembok start jebol.',
  bendungan:
    'Kamu menjaga waduk yang hampir jebol. Tim Penjaga menurunkan air dan menambal bendungan bersamamu, Tim Banjir menaikkan air dan menghantam dindingnya.',
  pacu: 'Kamu mendayung perahu di sungai melawan satu perahu lain. Jalur Kawan mendorong perahumu dan menjebak lawan, Jalur Lawan melakukan sebaliknya.',
  zombi:
    'Kamu memimpin zombi lapar menuju pintu dapur. Tim Lapar menyemangatinya sampai pintu jebol, Tim Kebun menahannya sampai pingsan.',
  pentoldaki:
    'Kamu membawa gerobak pentol mendaki bukit. Tim Pembeli mendorongnya naik sampai gerbang pasar malam terbuka, Geng Oyen mendorongnya turun sampai nyebur ke kolam.',
  lari: 'Lomba lari 5 menit: gift penonton mempercepat pelarinya atau mengganggu pelari lain. Kamu main di aplikasi Roblox, sementara HP ini menjalankan live dan aksi gift.',
  jelajah:
    'Lomba lari jauh 8 menit mengelilingi lima zona, dan kamu ikut berlari bersama penonton. Kamu main di aplikasi Roblox, sementara HP ini menjalankan live dan aksi gift.',
  sultanbola:
    'Adu penalti: penonton bergantian menendang dan kamu menjaga gawang. Kamu main di aplikasi Roblox, sementara HP ini menjalankan live dan aksi gift.',
  menara:
    'Kamu memanjat batu-batu melayang sampai puncak, dibantu Tim NAIK dan dijatuhkan Tim TURUN. Kamu main di aplikasi Roblox, sementara HP ini menjalankan live dan aksi gift.',
  gerobak:
    'Balap pedati 5 menit: penonton naik pedati dan gift mereka memberi dorongan atau rintangan. Kamu main di aplikasi Roblox, sementara HP ini menjalankan live dan aksi gift.',
};

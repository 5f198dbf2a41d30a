import type { TEMPAT_ROBLOX } from '../../../sv-game/shared/roblox/tempat';
import type { Tim } from '../../../sv-game/shared/tim';
import type { IdGameWeb } from '../model-game/tipe';

// What the first screens tell of each game, in display order. The games' rules are not for them.

type PerTim = Readonly<Record<Tim, string>>;

interface NamaTim {
  readonly judul: PerTim;
  /** As the overlay's panels write them. */
  readonly judulPanel?: PerTim;
}

export type KualitasHp = 'rendah' | 'sedang' | 'tinggi';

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

export interface BarisGame {
  /** Two characters for tiles without a picture. */
  short: string;
  name: string;
  /** A preview: for administrators unless the service releases it. */
  uji?: boolean;
  /** Tile colours. */
  color: string;
  ink: string;
  /** Without this the game has its icons and its word mark. */
  gambar?: 'ikon' | 'tanpa';
  /** One sentence on the game. */
  desc: string;
}

/** What the streamer and the two teams do, for the game's own screen on the phone. */
interface Bercerita {
  cerita: string;
}

interface BarisWeb extends BarisGame {
  /** Nothing about its donations can be set. */
  tanpaDonasi?: true;
  tim: NamaTim;
  /** Null for a game that the phone does not offer; `kartu` is its card picture, 16:9. */
  hp: (Bercerita & { profil: ProfilHp; kartu: string }) | null;
}

const RINGAN: ProfilHp = { berat: false, token: 'fragmen', aset: 'lokal', kualitas: 'sedang', fps: 60, hidup: true };
const BERAT: ProfilHp = {
  berat: true,
  token: 'fragmen',
  aset: 'produksi',
  kualitas: 'rendah',
  fps: 30,
  hidup: false,
};

const tim = (maju: string, mundur: string, panelMaju: string, panelMundur: string): NamaTim => ({
  judul: { maju, mundur },
  judulPanel: { maju: panelMaju, mundur: panelMundur },
});

const JALUR = tim('Jalur Kawan', 'Jalur Lawan', 'KAWAN', 'LAWAN');

/** The games that are pages of ours. A new game is entered here. */
export const GAME_WEB: Readonly<Record<IdGameWeb, BarisWeb>> = {
  tanjakan: {
    short: 'TN',
    name: 'Lereng Berani',
    color: '#3A1D12',
    ink: '#FFC08A',
    desc: 'Dua tim penonton berebut mendorong mobil streamer: naik sampai finis atau turun kembali ke start.',
    tim: { judul: { maju: 'Tim maju', mundur: 'Tim mundur' } },
    hp: {
      profil: { ...BERAT, aset: 'lokal' },
      kartu: './hp/tanjakan-adu.webp',
      cerita:
        'Kamu menyetir mobil di lereng yang curam. Tim maju mendorong mobilmu dari belakang sampai finis, Tim mundur mendorongnya turun kembali ke start.',
    },
  },
  bendungan: {
    short: 'WB',
    name: 'Waduk Bocor',
    tanpaDonasi: true,
    uji: true,
    color: '#173A4A',
    ink: '#9FD8FF',
    desc: 'Tim Penjaga menambal bendungan, Tim Banjir berusaha menjebolnya.',
    tim: tim('Tim Penjaga', 'Tim Banjir', 'PENJAGA', 'BANJIR'),
    hp: {
      profil: BERAT,
      kartu: './hp/bendungan-aksi.webp',
      cerita:
        'Kamu menjaga waduk yang hampir jebol. Tim Penjaga menurunkan air dan menambal bendungan bersamamu, Tim Banjir menaikkan air dan menghantam dindingnya.',
    },
  },
  pacu: {
    short: 'LP',
    name: 'Lomba Perahu',
    uji: true,
    color: '#173A2E',
    ink: '#FFD23F',
    desc: 'Balap perahu 3D di sungai: gift penonton mendorong atau menahan perahu streamer.',
    tim: JALUR,
    hp: {
      profil: BERAT,
      kartu: './hp/pacu-kartu.webp',
      cerita:
        'Kamu mendayung perahu di sungai melawan satu perahu lain. Jalur Kawan mendorong perahumu dan menjebak lawan, Jalur Lawan melakukan sebaliknya.',
    },
  },
  tangga: {
    short: 'UL',
    name: 'Undakan Langit',
    color: '#22123C',
    ink: '#FFC93C',
    desc: 'Panjat seribu anak tangga ke langit: satu tim menaikkan, tim lain menjatuhkan.',
    tim: tim('Tim NAIK', 'Tim TURUN', 'NAIK', 'TURUN'),
    hp: {
      profil: RINGAN,
      kartu: './hp/tangga-kartu.webp',
      cerita:
        'Kamu memanjat seribu anak tangga ke langit. Tim NAIK mendorongmu ke puncak, Tim TURUN menarikmu ke bawah dan menjebol temboknya.',
    },
  },
  kualibelanga: {
    short: 'KB',
    name: 'Kuali vs Belanga',
    color: '#1B1446',
    ink: '#FFB347',
    desc: 'Balap karung di pasar malam: penonton mendorong Si Kuali maju atau menariknya mundur.',
    tim: tim('Tim KUALI', 'Tim BELANGA', 'KUALI', 'BELANGA'),
    hp: {
      profil: RINGAN,
      kartu: './hp/kualibelanga-kartu.webp',
      cerita:
        'Kamu jadi Si Kuali di balap karung pasar malam. Tim KUALI mendorongmu ke finis, Tim BELANGA menjegal dan menarikmu mundur.',
    },
  },
  pacu3: {
    short: 'P3',
    name: 'Lomba Perahu',
    color: '#0F3A3A',
    ink: '#FFB347',
    gambar: 'ikon',
    desc: 'Balap perahu panjang melawan perahu saingan, dipacu tabuhan gendang streamer.',
    tim: tim('Tim KAWAN', 'Tim LAWAN', 'KAWAN', 'LAWAN'),
    hp: {
      profil: RINGAN,
      kartu: './hp/pacu3-kartu.webp',
      cerita:
        'Kamu menabuh gendang di perahu panjang yang sedang berlomba. Tim KAWAN mendorong jalurmu dari buritan, Tim LAWAN menahannya dari luan.',
    },
  },
  pacu6: {
    short: 'LA',
    name: 'Lomba Perahu Akbar',
    uji: true,
    color: '#3A1A6E',
    ink: '#FFD23F',
    gambar: 'tanpa',
    desc: 'Enam perahu berlomba di satu sungai, masing-masing dengan pendukungnya.',
    tim: JALUR,
    hp: null,
  },
  zombi: {
    short: 'HB',
    name: 'Hantu Bekal',
    tanpaDonasi: true,
    uji: true,
    color: '#3A2416',
    ink: '#9FE0C4',
    desc: 'Zombi lapar berlari ke pintu dapur: satu tim menyemangatinya, tim lain menghadangnya.',
    tim: tim('Tim Lapar', 'Tim Kebun', 'LAPAR', 'KEBUN'),
    hp: {
      profil: BERAT,
      kartu: './hp/zombi-kartu.webp',
      cerita:
        'Kamu memimpin zombi lapar menuju pintu dapur. Tim Lapar menyemangatinya sampai pintu jebol, Tim Kebun menahannya sampai pingsan.',
    },
  },
  pentoldaki: {
    short: 'PD',
    name: 'Pentol Mendaki',
    tanpaDonasi: true,
    uji: true,
    color: '#3A1E0E',
    ink: '#FFB85A',
    desc: 'Gerobak pentol mendaki bukit: pembeli mendorongnya naik, geng kucing menahannya.',
    tim: tim('Tim Pembeli', 'Geng Oyen', 'PEMBELI', 'OYEN'),
    hp: {
      profil: { ...RINGAN, aset: 'produksi' },
      kartu: './hp/pentoldaki-kartu.webp',
      cerita:
        'Kamu membawa gerobak pentol mendaki bukit. Tim Pembeli mendorongnya naik sampai gerbang pasar malam terbuka, Geng Oyen mendorongnya turun sampai nyebur ke kolam.',
    },
  },
};

interface BarisRoblox extends BarisGame, Bercerita {
  /** Missing where every viewer plays for himself. */
  tim?: NamaTim;
}

/** The games that the streamer plays in Roblox while the phone runs the live. */
export const GAME_ROBLOX: Readonly<Record<keyof typeof TEMPAT_ROBLOX, BarisRoblox>> = {
  lari: {
    short: 'AS',
    name: 'Adu Sprint',
    color: '#173A5E',
    ink: '#FFD23F',
    gambar: 'tanpa',
    desc: 'Lomba lari di Roblox: gift penonton mempercepat pelarinya atau mengganggu pelari lain.',
    cerita:
      'Lomba lari: gift penonton mempercepat pelarinya atau mengganggu pelari lain. Kamu main di aplikasi Roblox, sementara HP ini menjalankan live dan aksi gift.',
  },
  jelajah: {
    short: 'JJ',
    name: 'Jelajah Jauh',
    color: '#0F4D3A',
    ink: '#FFE45C',
    gambar: 'tanpa',
    desc: 'Lomba lari jauh mengelilingi lima zona di Roblox, streamer ikut berlari.',
    cerita:
      'Lomba lari jauh mengelilingi lima zona, dan kamu ikut berlari bersama penonton. Kamu main di aplikasi Roblox, sementara HP ini menjalankan live dan aksi gift.',
  },
  sultanbola: {
    short: 'SB',
    name: 'Sultan Bola',
    uji: true,
    color: '#0D1F3C',
    ink: '#FFD23F',
    desc: 'Adu penalti di Roblox: penonton menendang, streamer menjaga gawang.',
    cerita:
      'Adu penalti: penonton bergantian menendang dan kamu menjaga gawang. Kamu main di aplikasi Roblox, sementara HP ini menjalankan live dan aksi gift.',
  },
  menara: {
    short: 'CA',
    name: 'Candi Awan',
    uji: true,
    color: '#22123C',
    ink: '#FFC93C',
    desc: 'Panjat batu melayang di Roblox sampai puncak: Tim Naik membantu, Tim Turun menjatuhkan.',
    tim: tim('Tim NAIK', 'Tim TURUN', 'NAIK', 'TURUN'),
    cerita:
      'Kamu memanjat batu-batu melayang sampai puncak, dibantu Tim NAIK dan dijatuhkan Tim TURUN. Kamu main di aplikasi Roblox, sementara HP ini menjalankan live dan aksi gift.',
  },
  gerobak: {
    short: 'PN',
    name: 'Pedati Ngebut',
    uji: true,
    color: '#3A1C0E',
    ink: '#FFB547',
    desc: 'Balap pedati di Roblox: gift penonton memberi turbo atau rintangan.',
    cerita:
      'Balap pedati: penonton naik pedati dan gift mereka memberi dorongan atau rintangan. Kamu main di aplikasi Roblox, sementara HP ini menjalankan live dan aksi gift.',
  },
};

/** A game that the streamer can pick. */
export interface InfoGame {
  id: string;
  /** The game's code at the service; external games have none. */
  code?: string;
  /** Two characters for tiles without a picture. */
  short: string;
  name: string;
  /** "luar" for a game of the streamer's own, played outside this system. */
  kind: 'sorvani' | 'luar';
  /** Runs as a game page of ours. */
  web?: boolean;
  roblox?: boolean;
  /** A preview: for administrators unless the service releases it. */
  uji?: boolean;
  /** Tile colours. */
  color: string;
  ink: string;
  /** Icons of 128 pixels and full size, and the word mark. */
  logo?: string;
  logoBesar?: string;
  tulisan?: string;
  /** One sentence on the game. */
  desc: string;
  /** The catalogue's own icon, where the streamer may have chosen another. */
  logoResmi?: string;
  logoSendiri?: boolean;
}

/** A row of the table: without `gambar` the game has its icons and its word mark. */
type BarisGame = Pick<InfoGame, 'id' | 'short' | 'name' | 'web' | 'roblox' | 'uji' | 'color' | 'ink' | 'desc'> & {
  gambar?: 'ikon' | 'tanpa';
};

function lengkapi({ gambar, ...baris }: BarisGame): InfoGame {
  const folder = `./sv-games/${baris.id}-logo`;
  return {
    code: baris.id,
    kind: 'sorvani',
    web: false,
    roblox: false,
    uji: false,
    ...baris,
    ...(gambar !== 'tanpa' && { logo: `${folder}/ikon-128.webp`, logoBesar: `${folder}/ikon.webp` }),
    ...(!gambar && { tulisan: `${folder}/tulisan.webp` }),
  };
}

const BARIS: BarisGame[] = [
  {
    id: 'tanjakan',
    short: 'TN',
    name: 'Lereng Berani',
    web: true,
    color: '#3A1D12',
    ink: '#FFC08A',
    desc: 'Dua tim penonton berebut mendorong mobil streamer: naik sampai finis atau mundur menjebol tembok start.',
  },
  {
    id: 'bendungan',
    short: 'WB',
    name: 'Waduk Bocor',
    web: true,
    uji: true,
    color: '#173A4A',
    ink: '#9FD8FF',
    desc: 'Tim Penjaga menambal bendungan, Tim Banjir berusaha menjebolnya.',
  },
  {
    id: 'pacu',
    short: 'LP',
    name: 'Lomba Perahu',
    web: true,
    uji: true,
    color: '#173A2E',
    ink: '#FFD23F',
    desc: 'Balap perahu 3D di sungai: gift penonton mendorong atau menahan perahu streamer.',
  },
  {
    id: 'tangga',
    short: 'UL',
    name: 'Undakan Langit',
    web: true,
    color: '#22123C',
    ink: '#FFC93C',
    desc: 'Panjat seribu anak tangga ke langit: satu tim menaikkan, tim lain menjatuhkan.',
  },
  {
    id: 'kualibelanga',
    short: 'KB',
    name: 'Kuali vs Belanga',
    web: true,
    color: '#1B1446',
    ink: '#FFB347',
    desc: 'Balap karung di pasar malam: penonton mendorong Si Kuali maju atau menariknya mundur.',
  },
  {
    id: 'pacu3',
    short: 'P3',
    name: 'Lomba Perahu',
    web: true,
    color: '#0F3A3A',
    ink: '#FFB347',
    gambar: 'ikon',
    desc: 'Balap perahu panjang melawan perahu saingan, dipacu tabuhan gendang streamer.',
  },
  {
    id: 'pacu6',
    short: 'LA',
    name: 'Lomba Perahu Akbar',
    web: true,
    uji: true,
    color: '#3A1A6E',
    ink: '#FFD23F',
    gambar: 'tanpa',
    desc: 'Enam perahu berlomba di satu sungai, masing-masing dengan pendukungnya.',
  },
  {
    id: 'zombi',
    short: 'HB',
    name: 'Hantu Bekal',
    web: true,
    uji: true,
    color: '#3A2416',
    ink: '#9FE0C4',
    desc: 'Zombi lapar berlari ke pintu dapur: satu tim menyemangatinya, tim lain menghadangnya.',
  },
  {
    id: 'pentoldaki',
    short: 'PD',
    name: 'Pentol Mendaki',
    web: true,
    uji: true,
    color: '#3A1E0E',
    ink: '#FFB85A',
    desc: 'Gerobak pentol mendaki bukit: pembeli mendorongnya naik, geng kucing menahannya.',
  },
  {
    id: 'lari',
    short: 'AS',
    name: 'Adu Sprint',
    roblox: true,
    color: '#173A5E',
    ink: '#FFD23F',
    gambar: 'tanpa',
    desc: 'Lomba lari di Roblox: gift penonton mempercepat pelarinya atau mengganggu pelari lain.',
  },
  {
    id: 'jelajah',
    short: 'JJ',
    name: 'Jelajah Jauh',
    roblox: true,
    color: '#0F4D3A',
    ink: '#FFE45C',
    gambar: 'tanpa',
    desc: 'Lomba lari jauh mengelilingi lima zona di Roblox, streamer ikut berlari.',
  },
  {
    id: 'sultanbola',
    short: 'SB',
    name: 'Sultan Bola',
    roblox: true,
    uji: true,
    color: '#0D1F3C',
    ink: '#FFD23F',
    desc: 'Adu penalti di Roblox: penonton menendang, streamer menjaga gawang.',
  },
  {
    id: 'menara',
    short: 'CA',
    name: 'Candi Awan',
    roblox: true,
    uji: true,
    color: '#22123C',
    ink: '#FFC93C',
    desc: 'Panjat batu melayang di Roblox sampai puncak: Tim Naik membantu, Tim Turun menjatuhkan.',
  },
  {
    id: 'gerobak',
    short: 'PN',
    name: 'Pedati Ngebut',
    roblox: true,
    uji: true,
    color: '#3A1C0E',
    ink: '#FFB547',
    desc: 'Balap pedati di Roblox: gift penonton memberi turbo atau rintangan.',
  },
  {
    id: 'royale',
    short: 'AT',
    name: 'Arena Terakhir',
    color: '#1E3A2A',
    ink: '#B6F2CF',
    gambar: 'tanpa',
    desc: 'Penonton masuk arena dan bertahan sampai tinggal satu pemenang.',
  },
];

export const KATALOG_GAME: readonly InfoGame[] = BARIS.map(lengkapi);

/** What stands in where no other game can be chosen. */
export const gameRoyale: InfoGame = KATALOG_GAME.at(-1)!;

/** An example for streamers who have not listed games of their own. */
export const GAME_LUAR_CONTOH: readonly Partial<InfoGame>[] = [
  {
    id: 'ml',
    short: 'ML',
    name: 'Mobile Legends',
    color: '#262B52',
    ink: '#B4C3FF',
    desc: 'Game di HP: gift penonton menjalankan aksi di HP streamer.',
  },
];

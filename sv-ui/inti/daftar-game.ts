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

type Jalan = 'web' | 'roblox' | 'lain';

function game(
  id: string,
  short: string,
  name: string,
  jalan: Jalan,
  [color, ink]: [string, string],
  desc: string,
  { uji = false, ikon = true, tulisan = true }: Partial<Record<'uji' | 'ikon' | 'tulisan', boolean>> = {},
): InfoGame {
  const folder = `./sv-games/${id}-logo`;
  return {
    id,
    code: id,
    short,
    name,
    kind: 'sorvani',
    web: jalan === 'web',
    roblox: jalan === 'roblox',
    uji,
    color,
    ink,
    ...(ikon && { logo: `${folder}/ikon-128.webp`, logoBesar: `${folder}/ikon.webp` }),
    ...(ikon && tulisan && { tulisan: `${folder}/tulisan.webp` }),
    desc,
  };
}

export const KATALOG_GAME: readonly InfoGame[] = [
  game(
    'tanjakan',
    'TN',
    'Lereng Berani',
    'web',
    ['#3A1D12', '#FFC08A'],
    'Dua tim penonton berebut mendorong mobilmu: naik sampai finis atau mundur menjebol tembok start.',
  ),
  game(
    'bendungan',
    'WB',
    'Waduk Bocor',
    'web',
    ['#173A4A', '#9FD8FF'],
    'Tim Penjaga menambal bendungan, Tim Banjir berusaha menjebolnya.',
    { uji: true },
  ),
  game(
    'pacu',
    'LP',
    'Lomba Perahu',
    'web',
    ['#173A2E', '#FFD23F'],
    'Balap perahu 3D di sungai: gift penonton mendorong atau menahan perahumu.',
    { uji: true },
  ),
  game(
    'tangga',
    'UL',
    'Undakan Langit',
    'web',
    ['#22123C', '#FFC93C'],
    'Panjat seribu anak tangga ke langit: satu tim menaikkanmu, tim lain menjatuhkanmu.',
  ),
  game(
    'kualibelanga',
    'KB',
    'Kuali vs Belanga',
    'web',
    ['#1B1446', '#FFB347'],
    'Balap karung di pasar malam: penonton mendorong Si Kuali maju atau menariknya mundur.',
  ),
  game(
    'pacu3',
    'P3',
    'Lomba Perahu',
    'web',
    ['#0F3A3A', '#FFB347'],
    'Balap perahu panjang melawan perahu saingan, dipacu tabuhan gendangmu.',
    { tulisan: false },
  ),
  game(
    'pacu6',
    'LA',
    'Lomba Perahu Akbar',
    'web',
    ['#3A1A6E', '#FFD23F'],
    'Enam perahu berlomba di satu sungai, masing-masing dengan pendukungnya.',
    { uji: true, ikon: false },
  ),
  game(
    'zombi',
    'HB',
    'Hantu Bekal',
    'web',
    ['#3A2416', '#9FE0C4'],
    'Zombi lapar berlari ke pintu dapur: satu tim menyemangatinya, tim lain menghadangnya.',
    { uji: true },
  ),
  game(
    'pentoldaki',
    'PD',
    'Pentol Mendaki',
    'web',
    ['#3A1E0E', '#FFB85A'],
    'Gerobak pentol mendaki bukit: pembeli mendorongnya naik, geng kucing menahannya.',
    { uji: true },
  ),
  game(
    'lari',
    'AS',
    'Adu Sprint',
    'roblox',
    ['#173A5E', '#FFD23F'],
    'Lomba lari di Roblox: gift penonton mempercepat pelarinya atau mengganggu pelari lain.',
    { ikon: false },
  ),
  game(
    'jelajah',
    'JJ',
    'Jelajah Jauh',
    'roblox',
    ['#0F4D3A', '#FFE45C'],
    'Lomba lari jauh mengelilingi lima zona di Roblox, streamer ikut berlari.',
    { ikon: false },
  ),
  game(
    'sultanbola',
    'SB',
    'Sultan Bola',
    'roblox',
    ['#0D1F3C', '#FFD23F'],
    'Adu penalti di Roblox: penonton menendang, streamer menjaga gawang.',
    { uji: true },
  ),
  game(
    'menara',
    'CA',
    'Candi Awan',
    'roblox',
    ['#22123C', '#FFC93C'],
    'Panjat batu melayang di Roblox sampai puncak: Tim Naik membantu, Tim Turun menarikmu jatuh.',
    { uji: true },
  ),
  game(
    'gerobak',
    'PN',
    'Pedati Ngebut',
    'roblox',
    ['#3A1C0E', '#FFB547'],
    'Balap pedati di Roblox: gift penonton memberi turbo atau rintangan.',
    { uji: true },
  ),
  game(
    'royale',
    'AT',
    'Arena Terakhir',
    'lain',
    ['#1E3A2A', '#B6F2CF'],
    'Penonton masuk arena dan bertahan sampai tinggal satu pemenang.',
    { ikon: false },
  ),
];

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

/*
 * Turns a compact table of gift rules and per-widget helpers into one plain settings object. Each
 * row of `BARIS` becomes an event with a gift trigger, an action and a donation price, while
 * `untukWidget` fills the overlay records from the widget lists, so a widget added to a list gets
 * its default without an edit here. The overlay is exported alone and also sits in the document as
 * `tnOverlay`; both names refer to the same object. `as const` restricts types only and freezes
 * nothing at run time, so code that changes settings must work on a copy.
 */
import { letak } from './letak';
import { KENDARAAN_TANJAKAN } from './tangga';
import { type GayaWidget, WIDGET_BERTEMA, WIDGET_HUD, type WidgetHud } from './widget';

/**
 * The order must match the destructuring that builds `events`, because values are taken by
 * position. `giftId` and `koin` are neighbours of the same type, so swapping them still compiles.
 * The Doughnut row, for example, gives a trigger with gift id 5879 and 30 coins, one `roket`, and
 * a donation that is off with `harga` 3000.
 */
type BarisAturan = [
  id: string,
  on: boolean,
  gift: string,
  giftId: number,
  koin: number,
  kind: string,
  n: number,
  donasi: boolean,
  harga: number,
];
/**
 * Where `koin` is above 0, `harga` is 100 times it, as 30 gives 3000, which agrees with `rpKoin`
 * in the join block. Nothing computes this, so change the numbers together. Rows with `on` false
 * still become events, just switched off. A `kind` missing from the action catalogue would be
 * turned into `sapi` by the event cleaner.
 */
const BARIS: BarisAturan[] = [
  ['gabung-maju', true, 'Rose', 5655, 0, 'gokartKawan', 1, false, 100],
  ['gabung-mundur', true, 'TikTok', 5269, 0, 'gokartLawan', 1, true, 100],
  ['emv3t70f2po', false, 'Finger Heart', 5487, 5, 'trukKawan', 1, false, 500],
  ['emv3t7ezhhs', false, 'I love you', 5779, 10, 'buldoserKawan', 1, false, 1000],
  ['emv3t5ehv97', true, 'Doughnut', 5879, 30, 'roket', 1, false, 3000],
  ['emv3t5718p9', true, 'Hand Heart', 5660, 100, 'jetKawan', 1, false, 10_000],
  ['emv3h6cdsei', false, 'XXXL Flowers', 16694, 500, 'winTambah', 2, true, 50_000],
  ['emv3t7n74nc', false, 'Overreact', 19447, 5, 'trukLawan', 1, false, 500],
  ['emv3t7sz4e6', false, 'Slow motion', 19448, 10, 'buldoserLawan', 1, false, 1000],
  ['emv3t7wsrpd', true, 'Bouquet Flower', 5780, 30, 'tnt', 1, false, 3000],
  ['emv3t8ag662', true, 'Bouquet', 10994, 100, 'jet', 1, false, 10_000],
  ['emv3h6m3hg7', false, 'Lost in Your Music', 118928, 500, 'winKurang', 2, false, 50_000],
];

/**
 * `isi` runs once per widget, so the theme entries are separate objects and changing one leaves
 * the others alone. `Object.fromEntries` loses the key names, and the cast restores them
 * unchecked: the record is complete only if `daftar` holds each member of `W`.
 */
const untukWidget = <W extends WidgetHud, T>(daftar: readonly W[], isi: (widget: W) => T) =>
  Object.fromEntries(daftar.map((widget) => [widget, isi(widget)])) as Record<W, T>;

/** Widgets that start switched off. */
const MATI: readonly WidgetHud[] = ['win', 'tarik', 'ronde', 'efek', 'notif', 'papan', 'tim'];

/** Apart from the rest of the document, which a game page has no use for. */
export const OVERLAY_BAWAAN = {
  cara: 'game',
  on: untukWidget(WIDGET_HUD, (widget) => !MATI.includes(widget)),
  game: untukWidget(WIDGET_HUD, () => true),
  letak: {
    tegak: {
      win: letak(0.766, 0.1, 1.63),
      tembok: letak(0.047, 0.754, 1, 44.8),
      progres: letak(0.022, 0.161, 1, 65.7),
      tarik: letak(0.193, 0.339, 0.55, 111.6),
      bensin: letak(0.047, 0.705, 1, 26.1),
      laju: letak(0.546, 0.745, 1.37),
      efek: letak(0.065, 0.717),
      notif: letak(0.366, 0.5, 0.9),
      // Off the car in the middle of the picture, and off the other team's pushers.
      tengah: letak(0.269, 0.36, 0.66),
      pahlawan: letak(0.02, 0.374, 0.9),
      penjahat: letak(0.699, 0.365, 0.9),
      splash: letak(0, 0.453, 0.87),
      papan: letak(0.249, 0.231, 0.52),
      wintarget: letak(0.349, 0.02, 0.87),
      tim: letak(0.126, 0.267, 0.85),
    },
    datar: {
      penjahat: letak(0.8, 0.37, 0.7),
      wintarget: letak(0.015, 0.8, 0.8),
    },
  },
  ph: {
    kiri: 'Maju',
    kanan: 'Mundur',
    warnaKiri: '#a6ef6a',
    warnaKanan: '#ff6b5e',
    huruf: 'bulat',
    ket: true,
    nama: false,
    gift: true,
    gratis: true,
    sorot: true,
    jarak: 10,
    ukAksi: 55,
    ukGift: 125,
    posKet: 'samping',
    gaya: 'B',
    arah: 'tegak',
  },
  tema: untukWidget(WIDGET_BERTEMA, () => ({ gaya: 'hitam' satisfies GayaWidget, aksen: '' })),
} as const;

/**
 * The settings that the game ships: what the page plays with until the streamer's own arrive, and where the cleaners
 * take their defaults from. It is a document like a stored one and goes through the same cleaner.
 */
export const DOKUMEN_BAWAAN = {
  versi: '2026-10-12',
  events: /* @__PURE__ */ BARIS.map(([id, on, gift, giftId, koin, kind, n, donasi, harga]) => ({
    id,
    on,
    pemicu: { jenis: 'hadiah', gift, giftId, img: '', koin, dari: 1, sampai: 0 },
    aksi: { kind, n },
    donasi: { on: donasi, kode: '', harga },
  })),
  aturan: {
    likeTim: 'musuh',
    followSekali: true,
    shareJeda: 15,
    komentarJeda: 15,
    hpTembok: 10_000,
    tahanFinish: 10,
    aduKuat: true,
    sinematik: true,
    momenAdu: false,
    bonusAdu: 25,
    jedaHasil: 9,
    papanLive: false,
    suara: {
      utama: 3,
      mesin: 1,
      benturan: 1,
      splash: 3,
      sirine: 3,
      adu: 1,
      akhir: 3,
      musik: 1,
      ganti: { damkar: { s: 'lain', k: 'benturan1' } },
    },
    mobil: 'mbg',
    finish: 'ganti',
    targetWin: 10,
    panjangArena: 10_000,
    lajuMaks: 60,
  },
  tnOverlay: OVERLAY_BAWAAN,
  join: {
    komentar: true,
    kataMaju: 'maju',
    kataMundur: 'mundur',
    like: true,
    likeTiap: 20,
    pindahJeda: 5,
    tangga: [1, 5, 10, 30, 100],
    tanggaAksi: KENDARAAN_TANJAKAN,
    follow: { on: true, tingkat: 0 },
    share: { on: false, tingkat: 1 },
    donasiKata: true,
    rpKoin: 100,
    tampil: { komentar: false, like: false, follow: false, share: false, tangga: false, donasi: false },
  },
  /** The control app's widgets that start switched on with this game. */
  overlay: {
    on: {
      chat: true,
      alert: true,
      leaderboard: true,
      topdonasi: false,
      goal: false,
      counter: false,
      last: false,
      combo: false,
      raja: false,
      ticker: false,
      emoji: true,
      guide: true,
      winlose: false,
    },
  },
} as const;

/*
 * Holds two fixed lists, the features of the phone and the release flags, and derives the feature
 * menu from the first. `menuFiturHp` goes through the groups in the order of `grupFitur` and keeps
 * the features that have a menu entry, so the order inside a group is the order in `FITUR_HP`.
 * Features that only name a tab, a screen or a reason stay out of the menu. The flags join one
 * entry for each catalogue game with a few written by hand.
 */
import { KATALOG_GAME } from '../../inti/katalog/daftar-game';
import { kunciFiturGame } from '../../inti/katalog/fitur';
import { penontonBawaan } from '../../inti/katalog/rilis';
import type { PenontonRilis } from '../../inti/toko/keadaan';
import { buatFitur, type FiturHp, type GrupFitur, grupFitur } from '../host/live-ponsel';

/**
 * Builds the `hp` part of a feature that gets a tile in the menu. The result is wrapped in an
 * object so that a caller can spread it beside other fields, as `bacaan` does to add its
 * `catatan`. The first argument is also the key by which `ruteMenuHp` finds the destination; a key
 * that it does not know leads to the home screen, so a new entry usually needs a case there too.
 * The last argument is a string of search words separated by blanks.
 */
const menu = (menu: string, ikon: string, nada: string, kata: string) => ({ hp: { menu, ikon, nada, kata } });

/** The control app's features as the phone sees them. */
const FITUR_HP: readonly FiturHp[] = Object.freeze([
  buatFitur(
    'mulai',
    'Mulai Live',
    'live',
    ['game:beranda'],
    'ada',
    menu('mulai', 'siaran', 'merah', 'live siaran mulai'),
  ),
  buatFitur('ruang', 'Ruang kontrol live', 'live', ['game:ruang', 'akun:kontrol', 'akun:kontrol/rem'], 'ada', {
    hp: { tab: 'live' },
  }),
  buatFitur(
    'panduan',
    'Panduan siaran',
    'live',
    ['akun:bantuan/panduan'],
    'ada',
    menu('panduan', 'panduan', 'hijau', 'panduan bantuan cara'),
  ),
  buatFitur(
    'kualitas',
    'Kualitas game',
    'live',
    [],
    'ada',
    menu('kualitas', 'kilau', 'kuning', 'kualitas hemat tinggi ringan panas'),
  ),
  buatFitur('wajah', 'Gelembung wajah', 'live', [], 'ada', menu('wajah', 'video', 'biru', 'wajah kamera')),

  buatFitur('game', 'Game', 'permainan', ['sv'], 'ada', menu('game', 'permainan', 'aksen', 'game pilih ganti')),
  buatFitur(
    'aksi',
    'Aksi',
    'permainan',
    ['game:aksi', 'game:aksi/saya', 'game:aksi/papan', 'game:aksi/coba', 'game:aksigame', 'game:tangga'],
    'ada',
    menu('aksi', 'aksi', 'kuning', 'aksi gift tim'),
  ),
  buatFitur(
    'antrean',
    'Antrean aksi & Perlawanan',
    'permainan',
    ['game:aksi/antrean', 'game:aksi/perlawanan'],
    'segera',
    {
      alasan: 'Antrean aksi dan Perlawanan akan masuk ke laci kontrol di layar live HP',
      target: 'Tahap 1',
    },
  ),
  buatFitur(
    'aturan',
    'Aturan main',
    'permainan',
    ['game:jendela', 'game:aturan'],
    'ada',
    menu('aturan', 'aturan', 'abu', 'aturan main ronde'),
  ),
  buatFitur(
    'overlay',
    'Overlay',
    'permainan',
    ['game:overlay', 'game:overlaygame'],
    'ada',
    menu('overlay', 'overlay', 'biru', 'overlay papan target layar'),
  ),
  buatFitur(
    'suara',
    'Suara game',
    'permainan',
    ['game:suaragame', 'game:suara/pustaka'],
    'ada',
    menu('suara', 'suara', 'hijau', 'suara musik volume'),
  ),
  buatFitur('gameluar', 'Game luar (aksi untuk game lain)', 'permainan', ['tambah-game'], 'khususPc', {
    alasan:
      'Game luar (Mobile Legends, Free Fire, PUBG, game PC) digerakkan lewat tombol dan titik ketuk perangkat dari PC',
  }),
  buatFitur(
    'royale',
    'Arena Terakhir (Gift, Host, Papan juara, Layar)',
    'permainan',
    ['game:gift', 'game:host', 'game:juara', 'game:layar'],
    'khususPc',
    {
      alasan: 'Arena Terakhir hanya untuk Admin dan dijalankan di Roblox PC',
    },
  ),
  buatFitur('pk', 'PK lawan streamer (Pedati Ngebut)', 'permainan', ['game:pk'], 'khususPc', {
    alasan:
      'PK dua streamer Pedati Ngebut (undang, ruang PK, pindah server) diatur dari PC; live solo Roblox bisa dikendalikan dari HP',
  }),

  buatFitur('donasi', 'Donasi', 'penonton', ['game:donasi'], 'ada', menu('donasi', 'donasi', 'pink', 'donasi saweria')),
  buatFitur(
    'webhook',
    'Sambungan donasi (Saweria, Trakteer, SociaBuzz)',
    'penonton',
    ['sambungan:donasi'],
    'khususPc',
    {
      alasan: 'Tautan webhook donasi disalin dan dipasang di situs platform donasi dari layar PC',
    },
  ),
  buatFitur('bacaan', 'Suara bacaan', 'penonton', ['game:suara', 'game:suara/bacaan', 'game:suara/komentar'], 'ada', {
    ...menu('bacaan', 'mikrofon', 'kuning', 'suara bacaan baca nama komentar'),
    catatan:
      'Setelan (aksi, kecepatan, nada, baca komentar) tersimpan di akun dan sama dengan PC; HP membacakannya saat live (3.21.1)',
  }),
  buatFitur(
    'moderasi',
    'Moderasi',
    'penonton',
    ['akun:kontrol/moderasi'],
    'ada',
    menu('moderasi', 'perisai', 'hijau', 'moderasi kata terlarang sembunyikan'),
  ),
  buatFitur(
    'komentar',
    'Komentar di layar',
    'penonton',
    [],
    'ada',
    menu('komentar', 'komentar', 'biru', 'komentar chat'),
  ),

  buatFitur(
    'riwayat',
    'Riwayat',
    'laporan',
    ['game:riwayat'],
    'ada',
    menu('riwayat', 'riwayat', 'biru', 'riwayat live koin'),
  ),
  buatFitur(
    'statistik',
    'Statistik',
    'laporan',
    ['game:statistik', 'akun:semua'],
    'ada',
    menu('statistik', 'grafik', 'hijau', 'statistik angka'),
  ),
  buatFitur(
    'peringkat',
    'Peringkat',
    'laporan',
    [],
    'ada',
    menu('peringkat', 'peringkat', 'kuning', 'peringkat gifter'),
  ),

  buatFitur('kabar', 'Notifikasi', 'akun', [], 'ada', menu('kabar', 'notifikasi', 'abu', 'notifikasi kabar')),
  buatFitur(
    'bantuan',
    'Bantuan',
    'akun',
    ['akun:bantuan', 'akun:bantuan/dukungan', 'akun:bantuan/log'],
    'ada',
    menu('bantuan', 'bantuan', 'abu', 'bantuan tanya'),
  ),
  buatFitur('lisensi', 'Lisensi', 'akun', ['akun:bantuan/lisensi'], 'segera', {
    alasan: 'Daftar lisensi pustaka pihak ketiga di Bantuan HP',
    target: 'Tahap 1',
  }),
  buatFitur(
    'profil',
    'Akun & aplikasi (profil, keamanan, tampilan, versi)',
    'akun',
    [
      'akun:aplikasi',
      'akun:aplikasi/profil',
      'akun:aplikasi/keamanan',
      'akun:aplikasi/tampilan',
      'akun:aplikasi/versi',
    ],
    'ada',
    { hp: { tab: 'akun' } },
  ),
  buatFitur('tiktok', 'Sambungan TikTok', 'akun', ['sambungan:tiktok', 'akun:perangkat'], 'ada', {
    hp: { layar: 'tiktok' },
  }),
  buatFitur('sedang', 'Sedang live', 'akun', [], 'ada', { hp: { layar: 'sedang' } }),
  buatFitur('roblox', 'Sambungan Roblox', 'akun', ['sambungan:roblox'], 'khususPc', {
    alasan: 'Halaman Sambungan Roblox (Studio, server pribadi) ada di PC; kode sambung game Roblox ada di Beranda HP',
  }),
  buatFitur('obs', 'Overlay & OBS', 'akun', ['sambungan:obs'], 'khususPc', {
    alasan: 'OBS Studio dan Browser Source hanya ada di PC; di HP overlay digambar di dalam game',
  }),
  buatFitur(
    'perangkatLain',
    'HP Android, Cermin HP, Jendela PC',
    'akun',
    [
      'sambungan:hp',
      'sambungan:cermin',
      'sambungan:pc',
      'akun:kontrol/cermin',
      'game:perangkat',
      'game:perangkat/titik',
      'game:perangkat/pengaman',
      'game:perangkat/pc',
    ],
    'khususPc',
    {
      alasan: 'Titik ketuk, pengaman, cermin, dan jendela PC mengendalikan perangkat lain dari PC',
    },
  ),
  buatFitur('hotkey', 'Hotkey', 'akun', ['akun:kontrol/hotkey'], 'khususPc', {
    alasan: 'Pintasan papan tombol komputer',
  }),
]);

/** One entry of the feature menu; `kata` holds further words that the search finds it by. */
export type EntriMenuHp = readonly [menu: string, nama: string, ikon: string, nada: string, kata: string];

/**
 * Gives a list of one entry or none, so that `flatMap` drops features without a tile. The order of
 * the tuple matters because its readers take it apart by position: `mulai` becomes `['mulai',
 * 'Mulai Live', 'siaran', 'merah', 'live siaran mulai']`. `ruang` has only a tab and gives an
 * empty list. `lisensi` has no `hp` part at all, so although it is marked `segera` it appears
 * neither in the menu nor in the set of `menuSegeraHp`.
 */
function entriMenu({ nama, hp }: FiturHp): EntriMenuHp[] {
  return hp && 'menu' in hp ? [[hp.menu, nama, hp.ikon, hp.nada, hp.kata]] : [];
}

/** The feature menu by group. */
export const menuFiturHp = (): [grup: GrupFitur, entri: EntriMenuHp[]][] =>
  grupFitur
    .map((grup): [GrupFitur, EntriMenuHp[]] => [
      grup,
      FITUR_HP.filter((fitur) => fitur.grup === grup).flatMap(entriMenu),
    ])
    .filter(([, entri]) => entri.length > 0);

/** Menu entries that the phone does not have yet. */
export const menuSegeraHp = (): ReadonlySet<string> =>
  new Set(
    FITUR_HP.filter(({ android }) => android === 'segera')
      .flatMap(entriMenu)
      .map(([menu]) => menu),
  );

// ---------------------------------------------------------------- release flags

/** A key under which the service opens a game or a feature to accounts before everybody has it. */
export interface FiturRilis {
  /**
   * Carries its kind as a prefix, `game:` or `fitur:`, from which `rilis` derives `jenis`.
   * Changing the prefix therefore changes the kind as well.
   */
  readonly kunci: string;
  /**
   * A label for people. For a catalogue game it is the catalogue's name, except for `pacu`, which
   * has its own text in `DAFTAR_RILIS`.
   */
  readonly nama: string;
  /**
   * Not an argument of `rilis` but worked out there from `kunci`, so the two cannot disagree for a
   * flag made by it.
   */
  readonly jenis: 'game' | 'fitur';
  /** Whom it reaches unless the service says otherwise. */
  readonly bawaan: PenontonRilis;
  /**
   * `semua` unless the flag says otherwise. The entries made from the catalogue pass no override,
   * so they all have `semua`.
   */
  readonly dev: 'semua' | 'pc';
  /** False: not to be listed. */
  readonly tampil?: false;
}

/**
 * Fills in what most flags share. `lain` is spread last so that its `dev` replaces the default;
 * placed before the default it would have no effect. Its type admits only `dev` and `tampil`,
 * which keeps callers from overriding the key or the kind. For example, `fitur:duakubu` with `{
 * dev: 'pc' }` gets `jenis` `fitur` and `dev` `pc`, and has no `tampil` field, which means that it
 * may be listed. A key with any prefix other than `game:` counts as a `fitur`.
 */
const rilis = (
  kunci: string,
  nama: string,
  bawaan: PenontonRilis,
  lain: Partial<Pick<FiturRilis, 'dev' | 'tampil'>> = {},
): FiturRilis =>
  Object.freeze({ kunci, nama, jenis: kunci.startsWith('game:') ? 'game' : 'fitur', bawaan, dev: 'semua', ...lain });

/**
 * The games come first, in catalogue order, so a game added to the catalogue gets its flag without
 * an edit here. Its key and its default audience both come from `kunciFiturGame(id)`, which keeps
 * them in step. `game:benteng` is written out by hand instead and has `tampil: false`, so it is a
 * known flag of kind `game` that is not to be listed. The flags with `fitur:` have no catalogue
 * behind them and must be added, renamed or removed in this list.
 */
export const DAFTAR_RILIS: readonly FiturRilis[] = Object.freeze([
  ...KATALOG_GAME.map(({ id, name }) =>
    rilis(kunciFiturGame(id), id === 'pacu' ? 'Lomba Perahu 3D (lama)' : name, penontonBawaan(kunciFiturGame(id))),
  ),
  rilis('game:benteng', 'Serbu Pagar', 'admin', { tampil: false }),
  rilis('fitur:tanjakan25', 'Lereng Berani · tampilan 2.5D', 'admin', { dev: 'pc' }),
  rilis('fitur:live_hp', 'Live dari HP', 'admin'),
  rilis('fitur:sedang_live', 'Sedang live', 'admin'),
  rilis('fitur:gerobak_pk', 'Pedati Ngebut · PK', 'admin'),
  rilis('fitur:duakubu', 'Cara main Dua Kubu (Kuali vs Belanga & Lomba Perahu)', 'admin', { dev: 'pc' }),
  rilis('fitur:tangga_melayang', 'Undakan Langit · Tangga melayang', 'admin', { dev: 'pc' }),
  rilis('fitur:tanjakan_poles', 'Lereng Berani · 2.5D poles (20 aksi)', 'admin', { dev: 'pc' }),
  rilis('fitur:tanjakan_2d', 'Lereng Berani · tampilan 2D samping', 'admin', { dev: 'pc' }),
]);

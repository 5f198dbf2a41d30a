import { ambilMilik } from '../../../sv-game/shared/bersih/saring';
import { POLA_ID_GAME, POLA_ID_SESI, pecahHash } from './hash';

export interface LayarHp {
  /** Hidden from the broadcast while it shows. */
  rahasia: boolean;
  /** With the bottom bar. */
  bilah: boolean;
  /** Closed while a live runs. */
  terkunci: boolean;
  /** Open without a sign-in. */
  tanpaMasuk: boolean;
}

const layar = (...nyala: (keyof LayarHp)[]): LayarHp => ({
  rahasia: nyala.includes('rahasia'),
  bilah: nyala.includes('bilah'),
  terkunci: nyala.includes('terkunci'),
  tanpaMasuk: nyala.includes('tanpaMasuk'),
});

export const tabelLayarHp = {
  masuk: layar('rahasia', 'terkunci', 'tanpaMasuk'),
  kode: layar('rahasia', 'terkunci', 'tanpaMasuk'),
  tiktok: layar('terkunci'),
  siap: layar(),
  beranda: layar('bilah'),
  lainnya: layar('bilah'),
  game: layar('bilah'),
  peringkat: layar('bilah'),
  statistik: layar('rahasia', 'bilah', 'terkunci'),
  moderasi: layar('rahasia', 'bilah', 'terkunci'),
  bacaan: layar('bilah'),
  sedang: layar('bilah', 'terkunci'),
  kabar: layar('bilah', 'terkunci'),
  live: layar(),
  selesai: layar(),
  riwayat: layar('rahasia', 'bilah', 'terkunci'),
  akun: layar('rahasia', 'bilah', 'terkunci'),
  bantuan: layar('tanpaMasuk'),
  lab: layar('tanpaMasuk'),
} satisfies Record<string, LayarHp>;

export type NamaLayarHp = keyof typeof tabelLayarHp;

const TAB_BILAH = ['beranda', 'game', 'live', 'riwayat', 'akun'] as const satisfies readonly NamaLayarHp[];
const TAB_REL = [
  'beranda',
  'game',
  'live',
  'riwayat',
  'peringkat',
  'lainnya',
] as const satisfies readonly NamaLayarHp[];
/** Tabs of a game's settings. */
const TAB_ATUR_GAME = ['gift', 'lain', 'donasi', 'gratis', 'urut', 'aturan', 'suara'] as const;
const TAB_RIWAYAT = ['live'] as const;

export type TabAturGame = (typeof TAB_ATUR_GAME)[number];

/** Tabs of the bottom bar that are closed while a live runs. */
export const tabTerkunci: readonly NamaLayarHp[] = TAB_BILAH.filter((nama) => tabelLayarHp[nama].terkunci);
/** Tabs of a game's settings that are closed while a live of this phone runs. */
export const tabAturTerkunci: readonly TabAturGame[] = TAB_ATUR_GAME.filter((tab) => tab !== 'suara');

export interface RuteHp {
  layar: NamaLayarHp;
  /** A game's id on the game screen, a session's on the end and history screens. */
  id?: string;
  /** A tab of a game's settings or of the history. */
  tab?: TabAturGame | (typeof TAB_RIWAYAT)[number];
  /** The details of a live that has ended. */
  rinci?: boolean;
  /** Home with the start card in focus. */
  fokus?: 'mulai';
  /** The address names no screen. */
  tidakDikenal?: boolean;
}

const salahSatu = <T extends string>(daftar: readonly T[], nilai: string | undefined): T | undefined =>
  daftar.find((isi) => isi === nilai);

export const buatRuteHp = (layar: string, ...bagian: (string | null | undefined)[]): string =>
  `#/hp/${[layar, ...bagian].filter(Boolean).join('/')}`;

const BERANDA = buatRuteHp('beranda');
const MASUK = buatRuteHp('masuk');

/** Null for an address that is none of the phone's. */
export function uraiRuteHp(hash: string): RuteHp | null {
  const [awalan, nama = 'beranda', a = '', b, c] = pecahHash(hash);
  if (awalan !== 'hp') return null;
  if (!ambilMilik(tabelLayarHp, nama)) return { layar: 'beranda', tidakDikenal: true };
  const layar = nama as NamaLayarHp;
  switch (layar) {
    case 'game':
      if (!POLA_ID_GAME.test(a)) return { layar };
      return b === 'atur' ? { layar, id: a, tab: salahSatu(TAB_ATUR_GAME, c) ?? 'gift' } : { layar, id: a };
    case 'selesai':
      return POLA_ID_SESI.test(a) ? { layar, id: a, rinci: b === 'rinci' } : { layar: 'beranda' };
    case 'riwayat': {
      const tab = salahSatu(TAB_RIWAYAT, a);
      if (tab) return { layar, tab };
      return POLA_ID_SESI.test(a) ? { layar, id: a } : { layar };
    }
    case 'beranda':
      return a === 'mulai' ? { layar, fokus: 'mulai' } : { layar };
    default:
      return { layar };
  }
}

// ---------------------------------------------------------------- where a route may lead

export interface KeadaanRuteHp {
  /** Signed in. */
  masuk?: boolean;
  /** A live runs. */
  sesi?: boolean;
  /** It was started from this phone. */
  sesiHp?: boolean;
  /** The developer lab is switched on. */
  lab?: boolean;
}

/** The address to go to instead, "" to stay. */
export function jagaRuteHp(rute: RuteHp | null | undefined, { masuk, sesi, sesiHp, lab }: KeadaanRuteHp): string {
  const { layar, tab } = rute ?? { layar: 'beranda' };
  const { terkunci, tanpaMasuk } = tabelLayarHp[layar];
  if (layar === 'lab') {
    if (lab) return '';
    return masuk ? BERANDA : MASUK;
  }
  if (!masuk) return tanpaMasuk ? '' : MASUK;
  if (sesi && sesiHp) {
    if (layar === 'game' && salahSatu(tabAturTerkunci, tab)) return BERANDA;
    return terkunci ? BERANDA : '';
  }
  const tertutup = layar === 'live' || layar === 'masuk' || layar === 'kode' || (sesi && terkunci);
  return tertutup ? BERANDA : '';
}

/** Where "back" leads; "" = out of the app. `baruSelesai` is the live that has just ended. */
export function ruteKembali({ layar, id, tab, rinci }: RuteHp, { baruSelesai = '' } = {}): string {
  const baru = id !== undefined && id === baruSelesai;
  switch (layar) {
    case 'beranda':
    case 'masuk':
      return '';
    case 'kode':
      return MASUK;
    case 'game':
      return id && !tab ? buatRuteHp('game') : BERANDA;
    case 'selesai':
      return rinci && baru ? buatRuteHp('selesai', id) : BERANDA;
    case 'riwayat':
      if (!id) return BERANDA;
      return baru ? buatRuteHp('selesai', id) : buatRuteHp('riwayat');
    default:
      return BERANDA;
  }
}

/** The lit tab of the bottom bar: "" = none is lit, null = no bar. */
export function tabBilahAktif({ layar, tab }: RuteHp): string | null {
  if (!ambilMilik(tabelLayarHp, layar)?.bilah || (layar === 'game' && tab)) return null;
  return layar === 'lainnya' ? 'beranda' : (salahSatu(TAB_BILAH, layar) ?? '');
}

/** The lit entry of the side rail: "" = none is lit, null = no rail. */
export function tabRelAktif({ layar }: RuteHp, { masuk = false } = {}): string | null {
  if (layar === 'bantuan') return masuk ? '' : null;
  if (!ambilMilik(tabelLayarHp, layar)?.bilah) return null;
  return layar === 'akun' ? layar : (salahSatu(TAB_REL, layar) ?? '');
}

/** The first screen after the sign-in. */
export function tentukanLayarAwal({ verified = false, admin = false, lewatiTiktok = false, siap = false }): string {
  if (!verified && !admin && !lewatiTiktok) return buatRuteHp('tiktok');
  return siap ? BERANDA : buatRuteHp('siap');
}

// ---------------------------------------------------------------- addresses of the desktop's pages

export interface RuteLama {
  ke: string;
  /** The page exists on the desktop only; the shell says so. */
  cip: boolean;
}

function tabDariHalamanAksiLama(halaman = ''): TabAturGame {
  const jenis = /(?:^|-)(tangga|donasi|gratis)$/.exec(halaman)?.[1];
  if (halaman === 'lain' || jenis === 'tangga') return 'lain';
  return salahSatu(TAB_ATUR_GAME, jenis) ?? 'gift';
}

function ubahRuteGameLama([id = '', halaman = 'beranda', sub]: string[]): string | null {
  if (!POLA_ID_GAME.test(id)) return null;
  switch (halaman) {
    case 'beranda':
    case 'ruang':
      return BERANDA;
    case 'aksigame':
      return buatRuteHp('game', id, 'atur', tabDariHalamanAksiLama(sub));
    case 'aturan':
    case 'jendela':
      return buatRuteHp('game', id, 'atur', 'aturan');
    case 'suaragame':
      return buatRuteHp('game', id, 'atur', 'suara');
    case 'riwayat':
      return buatRuteHp('riwayat', POLA_ID_SESI.test(sub ?? '') ? sub : null);
    default:
      return buatRuteHp('game', id);
  }
}

function ubahRuteAkunLama([halaman, sub]: string[]): RuteLama {
  if (halaman === 'bantuan') return { ke: buatRuteHp('bantuan'), cip: false };
  if (halaman !== 'perangkat' || !sub) return { ke: buatRuteHp('akun'), cip: false };
  return sub === 'tiktok' ? { ke: buatRuteHp('tiktok'), cip: false } : { ke: buatRuteHp('akun'), cip: true };
}

/** The phone's counterpart of a desktop page. */
export function ubahRuteLama(hash: string): RuteLama {
  const [scope = 'sv', ...sisa] = pecahHash(hash);
  const [halaman = 'beranda', sub] = sisa;
  const ke = (layar: NamaLayarHp) => ({ ke: buatRuteHp(layar), cip: false });
  switch (scope) {
    case 'sv':
      return ke('beranda');
    case 'masuk':
      return ke('masuk');
    case 'mulai':
      return ke('tiktok');
    case 'akun':
      return ubahRuteAkunLama(sisa);
    case 'game': {
      const tujuan = ubahRuteGameLama(sisa);
      return { ke: tujuan ?? BERANDA, cip: tujuan === null };
    }
    case 'g':
      if (halaman === 'beranda' || halaman === 'ruang') return ke('beranda');
      if (halaman === 'riwayat') return ke('riwayat');
      if (halaman === 'koneksi' && sub === 'tiktok') return ke('tiktok');
      if (halaman === 'akun') return ke(sub === 'bantuan' ? 'bantuan' : 'akun');
  }
  return { ke: BERANDA, cip: true };
}

/** The phone address to load for any address. */
export function rapikanHashAwal(hash: string): string {
  const rute = uraiRuteHp(hash);
  if (!rute) return ubahRuteLama(hash).ke;
  return rute.tidakDikenal ? BERANDA : hash.split('?', 1)[0];
}

/** At the start of the phone page: an address that is none of the phone's gives way without a history entry. */
export function rapikanAlamatAwal(): void {
  const { pathname, search, hash } = location;
  if (/^#\/hp(\/|$)/.test(hash)) return;
  try {
    history.replaceState(null, '', pathname + search + rapikanHashAwal(hash));
  } catch {}
}

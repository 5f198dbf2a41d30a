import { adalahRekam, keRekam } from '../../../sv-game/shared/bersih/saring';
import { kiniMaju } from '../dasar/jam';
import { simpananLokal } from '../dasar/simpanan-lokal';
import { GalatApi } from './galat-api';
import { kirimPermintaanApi } from './permintaan';

/** What the service gives at sign-in and refresh. */
export interface CatatanToken {
  access: string;
  /** Seconds; 900 when absent. */
  accessExpiresIn?: number;
  /** Absent on a refresh: the stored one stays. */
  refresh?: string;
}

/** The phone host's token store. */
export interface PenyimpanToken {
  adaMasuk(): boolean;
  simpan(catatan: CatatanToken): unknown;
  segarkan(opsi: { paksa: boolean }): Promise<CatatanToken>;
  bersihkan(): unknown;
}

export interface OpsiSegarkan {
  /** The phone host renews although its token has not expired. */
  paksa?: boolean;
  /** A refusal during a live fails at once instead of being tried again for 17 s. */
  sekali?: boolean;
}

/** Tabs of one browser share the sign-in, so another account can take this page's place. */
export interface KaitAkun {
  /** Whether an access token belongs to the account that the page shows. */
  milik(access: string): Promise<boolean>;
  /** Takes the old account off the page, at once, and brings the new one. */
  berganti(): void;
}

/** An access token with less life than this is renewed before use. */
const SISA_MIN_MS = 60_000;
const JEDA_ULANG_LIVE = [2000, 5000, 10_000];

let akses = '';
let kedaluwarsa = 0;
let penyimpan: PenyimpanToken | null = null;
let berjalan: Promise<CatatanToken> | null = null;
let perluMasukLagi = false;
/** Raised whenever the tokens are replaced or forgotten from outside a refresh, whose late answer then counts for nothing. */
let versiMasuk = 0;

let kaitKeluarPaksa: (galat: GalatApi) => void = () => {};
let sedangLive: () => boolean = () => false;
let kaitMasukLagi: (perlu: boolean) => void = () => {};
let kaitAkun: KaitAkun = { milik: async () => true, berganti() {} };

// ---------------------------------------------------------------- account generation

let generasi = 0;

/** Raised at every sign-out. Answers and timers that began under another generation belong to an account that is gone. */
export const generasiAkun = (): number => generasi;

/** The callback, silenced once the account that is signed in now has signed out. */
export function selamaAkunIni<A extends unknown[]>(jalankan: (...isi: A) => void): (...isi: A) => void {
  const milik = generasi;
  return (...isi) => {
    if (milik === generasi) jalankan(...isi);
  };
}

// ---------------------------------------------------------------- hooks

/** Installing a value without `segarkan` goes back to the browser's own storage. */
export function pasangPenyimpanToken(baru: PenyimpanToken | null): void {
  penyimpan = typeof baru?.segarkan === 'function' ? baru : null;
}

/** Called with the error when the service refuses a refresh outside a live. */
export function pasangKaitKeluarPaksa(kait: (galat: GalatApi) => void): void {
  kaitKeluarPaksa = kait;
}

/** `live` tells whether a session exists; `kait` gets true when the sign-in must be renewed after it, false once it was. */
export function pasangKaitLive(live: () => boolean, kait: (perlu: boolean) => void): void {
  sedangLive = live;
  kaitMasukLagi = kait;
}

export function pasangKaitAkun(kait: KaitAkun): void {
  kaitAkun = kait;
}

// ---------------------------------------------------------------- storage

/** The stored refresh token that this page goes by; another tab may have put its own in that place. */
let refreshMilik = '';
/** What the browser would not store: the streamer stays signed in as long as the page lives. */
let refreshIngat = '';

function simpanRefresh(refresh: string): void {
  refreshMilik = refresh;
  simpananLokal.set('refresh', refresh);
  refreshIngat = simpananLokal.get<unknown>('refresh', '') === refresh ? '' : refresh;
}

function bacaRefresh(): string {
  if (refreshIngat) return refreshIngat;
  const tersimpan = simpananLokal.get<unknown>('refresh', '');
  if (typeof tersimpan === 'string' && tersimpan) return tersimpan;
  // Older versions wrote the text itself.
  try {
    const mentah = localStorage.getItem('sv_refresh') ?? '';
    return /^["[{]|^(null|true|false)?$/.test(mentah) ? '' : mentah;
  } catch {
    return '';
  }
}

function pasangAkses({ access, accessExpiresIn }: CatatanToken): void {
  akses = access;
  kedaluwarsa = kiniMaju() + (Number(accessExpiresIn) || 900) * 1000;
}

function simpan(catatan: CatatanToken): void {
  pasangAkses(catatan);
  if (penyimpan) penyimpan.simpan(catatan);
  else if (catatan.refresh) simpanRefresh(catatan.refresh);
}

/** Keeps the tokens of a new sign-in. */
export function simpanToken(catatan: CatatanToken): void {
  versiMasuk++;
  berjalan = null;
  simpan(catatan);
}

/** What is still under way for the account comes to nothing. */
function lepasAkun(): void {
  generasi++;
  versiMasuk++;
  berjalan = null;
  perluMasukLagi = false;
}

/** Forgets all tokens, but not those with which another tab has signed in since. */
export function hapusToken(): void {
  lepasAkun();
  akses = '';
  kedaluwarsa = 0;
  if (penyimpan) penyimpan.bersihkan();
  else if ([refreshMilik, ''].includes(bacaRefresh())) simpanRefresh('');
  refreshMilik = '';
}

/** The tokens are another account's now. */
export function gantiAkun(): void {
  lepasAkun();
  kaitAkun.berganti();
}

export const adaMasukTersimpan = (): boolean => (penyimpan ? penyimpan.adaMasuk() : bacaRefresh() !== '');

// ---------------------------------------------------------------- refresh

const masihSegar = () => akses !== '' && kiniMaju() <= kedaluwarsa - SISA_MIN_MS;

const ditolak = (galat: unknown): galat is GalatApi =>
  galat instanceof GalatApi && (galat.status === 401 || galat.status === 403);

function ubahGalatPenyimpan(galat: unknown): GalatApi {
  if (galat instanceof GalatApi) return galat;
  const { kode, code } = keRekam(galat instanceof Error ? { ...galat } : galat);
  const isi = typeof kode === 'string' && kode ? kode : code;
  if (isi === 'perlu_masuk_lagi' || isi === 'belum_masuk') return new GalatApi(isi, 401);
  if (isi === 'jaringan' || isi === 'waktu_habis') return new GalatApi('jaringan');
  return new GalatApi(typeof isi === 'string' && isi ? isi : 'kesalahan_server');
}

async function mintaToken(paksa: boolean, refresh: string): Promise<CatatanToken> {
  if (penyimpan) {
    const catatan = await penyimpan.segarkan({ paksa }).catch((galat) => {
      throw ubahGalatPenyimpan(galat);
    });
    if (!adalahRekam(catatan) || typeof catatan.access !== 'string' || !catatan.access) {
      throw new GalatApi('perlu_masuk_lagi', 401);
    }
    return catatan;
  }
  return kirimPermintaanApi<CatatanToken>('/v1/auth/refresh', { method: 'POST', body: { refresh } });
}

async function segarkan({ paksa = false, sekali = false }: OpsiSegarkan): Promise<CatatanToken> {
  const versi = versiMasuk;
  const awal = penyimpan ? '' : bacaRefresh();
  if (!penyimpan && !awal && !refreshMilik) throw new GalatApi('perlu_masuk_lagi', 401);
  refreshMilik ||= awal;
  const pastikanMasihMasuk = () => {
    if (versi !== versiMasuk) throw new GalatApi('perlu_masuk_lagi', 401);
  };

  async function coba(paksaHost: boolean): Promise<CatatanToken> {
    const refresh = penyimpan ? '' : bacaRefresh() || awal;
    // Signed out in another tab.
    if (!penyimpan && !refresh) throw new GalatApi('perlu_masuk_lagi', 401);
    const catatan = await mintaToken(paksaHost, refresh);
    const milik = refresh === refreshMilik || (await kaitAkun.milik(catatan.access));
    pastikanMasihMasuk();
    refreshMilik = refresh;
    simpan(catatan);
    if (!milik) {
      gantiAkun();
      pastikanMasihMasuk();
    }
    if (perluMasukLagi) {
      perluMasukLagi = false;
      kaitMasukLagi(false);
    }
    return catatan;
  }

  try {
    return await coba(paksa || masihSegar());
  } catch (galat) {
    pastikanMasihMasuk();
    if (!ditolak(galat)) throw galat;
    if (!sedangLive()) {
      hapusToken();
      kaitKeluarPaksa(galat);
      throw galat;
    }
    if (sekali || perluMasukLagi) throw galat;
    return ulangSegarSaatLive(galat, coba, pastikanMasihMasuk);
  }
}

/** A live goes on with the tokens that it has, so a refusal is tried again before the streamer is asked to sign in. */
async function ulangSegarSaatLive(
  galat: unknown,
  coba: (paksa: boolean) => Promise<CatatanToken>,
  pastikanMasihMasuk: () => void,
): Promise<CatatanToken> {
  for (const jeda of JEDA_ULANG_LIVE) {
    await new Promise((selesai) => setTimeout(selesai, jeda));
    pastikanMasihMasuk();
    try {
      return await coba(true);
    } catch (baru) {
      pastikanMasihMasuk();
      galat = baru;
    }
  }
  perluMasukLagi = true;
  kaitMasukLagi(true);
  throw galat;
}

/** Renews the access token. Callers that come while it runs share the one refresh. */
export function segarkanToken(opsi: OpsiSegarkan = {}): Promise<CatatanToken> {
  if (berjalan) return berjalan;
  const ini = segarkan(opsi).finally(() => {
    if (berjalan === ini) berjalan = null;
  });
  berjalan = ini;
  return ini;
}

/** The current access token, renewed first when it is about to expire. */
export async function ambilTokenAkses(): Promise<string> {
  if (!masihSegar()) await segarkanToken();
  return akses;
}

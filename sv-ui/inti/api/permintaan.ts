import { keRekam } from '../../../sv-game/shared/bersih/saring';
import { tunggu } from '../../../sv-game/shared/tunggu';
import { ambilHost } from '../../host/desktop';
import { kiniMaju } from '../dasar/jam';
import { GalatApi, galatDariJawaban } from './galat-api';

const tanpaGarisAkhir = (alamat: string): string => alamat.replace(/\/+$/, '');

/**
 * Where the service's API is: the desktop app may name it, else the build (VITE_SORVANI_API), else it is the page's
 * own origin. No "/" at the end.
 */
export const alamatApi: string = tanpaGarisAkhir(
  ambilHost('exe')?.server || import.meta.env?.VITE_SORVANI_API || globalThis.location?.origin || '',
);

export const alamatSoket: string = alamatApi.replace(/^http/, 'ws');

const NAMA_LOKAL = new Set(['localhost', '127.0.0.1', '[::1]']);

/** A loopback address means the service's machine: seen from elsewhere it takes the API's scheme and host. */
export function betulkanUrlLokal(url: string): string {
  const [tujuan, api] = [url, alamatApi].map((alamat) => (URL.canParse(alamat) ? new URL(alamat) : null));
  if (!tujuan || !api || !NAMA_LOKAL.has(tujuan.hostname) || NAMA_LOKAL.has(api.hostname)) return url;
  return api.origin + tujuan.pathname + tujuan.search + tujuan.hash;
}

// ---------------------------------------------------------------- device fingerprint

const JALUR_BERSIDIK = new Set(['/v1/auth/email/verify', '/v1/auth/refresh', '/v1/links/tiktok/check', '/v1/sessions']);

type SumberSidik = () => unknown;

let sumberSidik: SumberSidik | null = null;
let sidik: Promise<string> | null = null;
let kirimSidik = true;

/** The phone app's fingerprint takes the place of the desktop host's. */
export function pasangSumberSidik(sumber: SumberSidik | null): void {
  sumberSidik = sumber;
  sidik = null;
}

async function bacaSidik(): Promise<string> {
  try {
    const sumber = sumberSidik ?? ambilHost('perangkat');
    const teks = String((await sumber?.()) ?? '')
      .trim()
      .toLowerCase();
    return /^[0-9a-f]{64}$/.test(teks) ? teks : '';
  } catch {
    return '';
  }
}

/** Asked for once; an empty answer is kept too. */
function ambilSidikPerangkat(): Promise<string> {
  sidik ??= bacaSidik();
  return sidik;
}

// ---------------------------------------------------------------- requests

const JEDA_ULANG_API = [400, 800, 1200, 2000, 3000];
/** A dead network may swallow a request without a word; nobody should wait for it longer. */
const BATAS_JAWAB_MS = 30_000;

export interface PermintaanApi {
  method?: string;
  /** Any JSON value; absent = no body. */
  body?: unknown;
  token?: string;
}

interface Jawaban {
  status: number;
  /** The parsed body; an empty record when it is no JSON. */
  isi: unknown;
}

/** Null when no whole answer came. */
async function kirimSekali(alamat: string, permintaan: RequestInit): Promise<Jawaban | null> {
  let teks: string;
  let status: number;
  try {
    const jawaban = await fetch(alamat, { ...permintaan, signal: AbortSignal.timeout(BATAS_JAWAB_MS) });
    status = jawaban.status;
    teks = await jawaban.text();
  } catch {
    return null;
  }
  try {
    return { status, isi: JSON.parse(teks) };
  } catch {
    return { status, isi: {} };
  }
}

/** Browsers let requests of this size outlive the page that sent them. */
const BADAN_TERAKHIR_MAKS = 64 * 1024;

/** What a page sends while it is hidden may be its last word: the streamer has changed a setting and closed it. */
const pesanTerakhir = (badan: string | undefined): boolean =>
  badan !== undefined &&
  globalThis.document?.visibilityState === 'hidden' &&
  new TextEncoder().encode(badan).length <= BADAN_TERAKHIR_MAKS;

/** One request with its retries. It gives the parsed body, always a record, and fails with a `GalatApi` only. */
export async function kirimPermintaanApi<T = Record<string, unknown>>(
  jalur: string,
  { method = 'GET', body, token }: PermintaanApi = {},
): Promise<T> {
  const headers: Record<string, string> = {};
  if (body !== undefined) headers['content-type'] = 'application/json';
  if (token) headers.authorization = `Bearer ${token}`;
  if (kirimSidik && method === 'POST' && JALUR_BERSIDIK.has(jalur)) {
    const perangkat = await ambilSidikPerangkat();
    if (perangkat) headers['x-sv-perangkat'] = perangkat;
  }
  const isiBadan = body === undefined ? undefined : JSON.stringify(body);
  let keepalive = method === 'PUT' && pesanTerakhir(isiBadan);
  const coba = () => kirimSekali(alamatApi + jalur, { method, headers, body: isiBadan, keepalive });
  const berhentiPada = kiniMaju() + BATAS_JAWAB_MS;

  for (let ke = 0; ; ke++) {
    let jawaban = await coba();
    if (!jawaban && headers['x-sv-perangkat']) {
      // A refused preflight looks like a dead network: once more without our own header tells them apart.
      delete headers['x-sv-perangkat'];
      jawaban = await coba();
      if (jawaban) kirimSidik = false;
    }
    if (!jawaban && keepalive) {
      // Such requests share one allowance; a page that lives on needs none.
      keepalive = false;
      jawaban = await coba();
    }
    const { status, isi } = jawaban ?? { status: 0, isi: {} };
    const pindah = status === 503 && keRekam(isi).error === 'server_pindah';
    const putus = method === 'GET' && (!jawaban || status === 502 || status === 504);
    if ((pindah || putus) && ke < JEDA_ULANG_API.length && kiniMaju() < berhentiPada) {
      await tunggu(JEDA_ULANG_API[ke]!);
      continue;
    }
    if (!jawaban) throw new GalatApi('jaringan');
    if (status < 200 || status > 299) throw galatDariJawaban(status, isi);
    return keRekam(isi) as T;
  }
}

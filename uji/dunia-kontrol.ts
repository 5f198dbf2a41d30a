import { vi } from 'vitest';
import { buatPenyimpanan } from './penyimpanan';

// The first test of a file also waits until the app's modules have been read.
vi.setConfig({ testTimeout: 30_000 });

export interface Permintaan {
  /** "GET /v1/me" */
  apa: string;
  headers: Record<string, string>;
  // biome-ignore lint/suspicious/noExplicitAny: tests look at bodies of every form.
  body: any;
}

/** An answer: the body, or [status, body]; `null` = the network is down. */
type Jawaban = unknown;
type Penjawab = Jawaban | ((minta: Permintaan) => Jawaban | Promise<Jawaban>);

/** A socket whose other end is the test. */
export class SoketUji {
  static semua: SoketUji[] = [];
  readonly CONNECTING = 0;
  readonly OPEN = 1;
  readyState = 0;
  terkirim: { t: string; [medan: string]: unknown }[] = [];
  kodeTutup = 0;
  alasanTutup = '';
  onopen: (() => void) | null = null;
  onmessage: ((isi: { data: string }) => void) | null = null;
  onclose: ((isi: { code: number }) => void) | null = null;

  constructor(readonly url: string) {
    SoketUji.semua.push(this);
  }
  send(teks: string) {
    this.terkirim.push(JSON.parse(teks));
  }
  close(kode = 1000, alasan = '') {
    this.readyState = 3;
    this.kodeTutup = kode;
    this.alasanTutup = alasan;
  }

  buka() {
    this.readyState = 1;
    this.onopen?.();
  }
  terima(...pesan: Record<string, unknown>[]) {
    for (const isi of pesan) this.onmessage?.({ data: JSON.stringify(isi) });
  }
  putus(code = 1006) {
    this.readyState = 3;
    this.onclose?.({ code });
  }
}

/**
 * Puts the control app's core into a browser made of fakes: storage, address, a service that answers by
 * "METHOD /path", and sockets that the test opens and closes. Load the app's modules after it, with `await import`.
 */
export function bukaDuniaKontrol(jawaban: Record<string, Penjawab> = {}, isiPenyimpanan = new Map<string, string>()) {
  vi.resetModules();
  SoketUji.semua = [];
  const permintaan: Permintaan[] = [];

  async function fetchUji(alamat: string, { method = 'GET', headers = {}, body }: RequestInit = {}) {
    const apa = `${method} ${alamat.replace('https://api.test', '')}`;
    const minta = {
      apa,
      headers: { ...headers } as Record<string, string>,
      body: body ? JSON.parse(String(body)) : undefined,
    };
    permintaan.push(minta);
    const penjawab = jawaban[apa];
    const isi = typeof penjawab === 'function' ? await penjawab(minta) : penjawab;
    if (isi === null) throw new TypeError('Failed to fetch');
    const [status, data] = Array.isArray(isi) ? isi : [200, isi ?? {}];
    return new Response(typeof data === 'string' ? data : JSON.stringify(data), { status });
  }

  vi.stubGlobal('sv', { exe: { server: 'https://api.test/' } });
  vi.stubGlobal('fetch', vi.fn(fetchUji));
  vi.stubGlobal('WebSocket', SoketUji);
  vi.stubGlobal('localStorage', buatPenyimpanan(isiPenyimpanan));
  vi.stubGlobal('navigator', { platform: 'Uji' });
  vi.stubGlobal('location', { hash: '', search: '', pathname: '/', origin: 'https://app.test' });
  return {
    jawaban,
    permintaan,
    penyimpanan: isiPenyimpanan,
    apa: () => permintaan.map((minta) => minta.apa),
    soket: () => SoketUji.semua.at(-1)!,
  };
}

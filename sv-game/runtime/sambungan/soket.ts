import { buatJamMaju } from '../../shared/jam-maju';
import { adalahPesanGame, type PesanGameMasuk } from '../../shared/live/pesan';
import { uraiJson } from '../penyimpanan';
import type { JamSambungan, OpsiSambungan } from './tipe';

const DIAM_MAKS_MS = 25_000;
/** A dead network lets an attempt hang for minutes, long after the service is in reach again. */
const BUKA_MAKS_MS = 10_000;
const DIAM_PUTUS_MS = 15_000;
const JEDA_KODE_4010_MS = 2_000;
/** The service refuses the ticket: only a new page can help. */
const KODE_BERHENTI = 4001;
const KODE_TUNGGU = 4010;
const TERBUKA = 1;

export interface OpsiSoket {
  /** Asked anew at every attempt. */
  alamat(): string;
  /** A known service session shortens the longest wait. */
  adaSesi(): boolean;
  jam: JamSambungan;
  WebSocket: NonNullable<OpsiSambungan['WebSocket']>;
  saatBuka(): void;
  /** Every message; null when it is not a record. */
  saatPesan(pesan: PesanGameMasuk | null): void;
  /** The close code, 0 when the socket fell silent. */
  saatTutup(kode: number): void;
}

export interface Soket {
  readonly tersambung: boolean;
  /** Open, and the service has spoken on it. */
  readonly hidup: boolean;
  /** Time since the last message, and since the connection was lost. */
  readonly diamMs: number;
  readonly putusMs: number;
  kirim(teks: string): boolean;
  /** Drops a socket that does not open or whose heartbeat has stopped; true when it did. */
  periksa(): boolean;
  /** Connects now instead of waiting, unless there is a socket or the service has ended the session. */
  bangunkan(): void;
  tutup(): void;
}

/** One WebSocket that comes back after every loss. */
export function buatSoket({
  alamat,
  adaSesi,
  jam,
  WebSocket: BuatWebSocket,
  saatBuka,
  saatPesan,
  saatTutup,
}: OpsiSoket): Soket {
  const kini = buatJamMaju(jam.now);
  let keadaan: 'mencoba' | 'terbuka' | 'menunggu' | 'berhenti' | 'ditutup' = 'menunggu';
  let soket: WebSocket | null = null;
  let berdetak = false;
  let bicara = false;
  let pesanTerakhir = kini();
  let putusSejak = kini();
  let dicobaPada = kini();
  let percobaan = 0;
  let tunggu: unknown;

  function jedaBerikut() {
    const k = percobaan++;
    if (k === 0) return 250 + Math.floor(jam.acak() * 251);
    return Math.min(adaSesi() ? 2_000 : 5_000, 400 * 2 ** k);
  }

  function jadwalkan(ms: number) {
    jam.clearTimeout(tunggu);
    keadaan = 'menunggu';
    tunggu = jam.setTimeout(sambungkan, ms);
  }

  function sambungkan() {
    jam.clearTimeout(tunggu);
    berdetak = bicara = false;
    dicobaPada = kini();
    keadaan = 'mencoba';
    let baru: WebSocket;
    try {
      baru = new BuatWebSocket(alamat());
    } catch {
      // The browser refuses the address. The game plays on, and the next attempt may find a better one.
      jadwalkan(jedaBerikut());
      return;
    }
    soket = baru;
    baru.onopen = () => {
      if (baru !== soket) return;
      percobaan = 0;
      pesanTerakhir = kini();
      keadaan = 'terbuka';
      saatBuka();
    };
    baru.onmessage = ({ data }) => {
      if (baru !== soket) return;
      pesanTerakhir = kini();
      bicara = true;
      const isi = uraiJson(data);
      const pesan = adalahPesanGame(isi) ? isi : null;
      if (pesan?.t === 'hb') berdetak = true;
      saatPesan(pesan);
    };
    baru.onclose = ({ code }) => {
      if (baru === soket) terputus(code);
    };
  }

  function terputus(kode: number) {
    soket = null;
    if (keadaan === 'terbuka' && bicara) {
      putusSejak = kini() - pesanTerakhir > DIAM_PUTUS_MS ? pesanTerakhir : kini();
    }
    keadaan = kode === KODE_BERHENTI ? 'berhenti' : 'menunggu';
    saatTutup(kode);
    if (keadaan === 'menunggu') jadwalkan(kode === KODE_TUNGGU ? JEDA_KODE_4010_MS : jedaBerikut());
  }

  function lepas() {
    const lama = soket;
    soket = null;
    if (!lama) return;
    lama.onopen = lama.onmessage = lama.onclose = null;
    try {
      lama.close();
    } catch {
      // It is gone either way.
    }
  }

  const terbuka = () => soket?.readyState === TERBUKA;

  sambungkan();
  return {
    get tersambung() {
      return keadaan === 'terbuka';
    },
    get hidup() {
      return keadaan === 'terbuka' && terbuka() && bicara;
    },
    get diamMs() {
      return kini() - pesanTerakhir;
    },
    get putusMs() {
      return kini() - putusSejak;
    },
    kirim(teks) {
      if (!terbuka()) return false;
      soket?.send(teks);
      return true;
    },
    periksa() {
      const macet = keadaan === 'mencoba' && kini() - dicobaPada > BUKA_MAKS_MS;
      const bisu = berdetak && terbuka() && kini() - pesanTerakhir > DIAM_MAKS_MS;
      if (!macet && !bisu) return false;
      lepas();
      terputus(0);
      return true;
    },
    bangunkan() {
      if (keadaan !== 'menunggu') return;
      percobaan = 0;
      sambungkan();
    },
    tutup() {
      keadaan = 'ditutup';
      jam.clearTimeout(tunggu);
      lepas();
    },
  };
}

import type { HasilLokal, PesanGame } from '../../../sv-game/shared/live/pesan';
import { tunggu } from '../../../sv-game/shared/tunggu';
import type { HostDesktop } from '../../host/desktop';
import { BATAS_WAKTU, batasi, type CatatSekali, teksGalat } from './bantu';

// The way to the game window past the service, through the desktop host.

const HOST_MAKS_MS = 10_000;
const PESAN_MAKS = 200;
const BYTE_MAKS = 30_000;
const ANTRE_MAKS = 2000;
const JEDA_TANYA_MS = 1000;
const COBA_MAKS = 5;
const COBA_MAKS_MS = 3000;
const PENANDA_MAKS_MS = 3000;

interface Kiriman {
  /** Null for an empty list, which only asks how the window is. */
  id: string | null;
  daftar: PesanGame[];
  /** First try, and how many went unanswered. */
  pada: number;
  gagal: number;
}

/** What the window says about itself: connected to the service, on its own, or nothing at all. */
export type Gerbang = 'server' | 'lokal' | 'tanpa';

/** What became of the marker that closes the local stretch. */
export type HasilPenanda = 'ok' | 'lama' | 'tolak' | 'batas' | 'tanpa';

export const cekSaluranGame = (sv: HostDesktop | null): boolean =>
  Boolean(sv?.fitur?.includes('game_pesan') && sv.game?.pesan);

const ukuranByte = (pesan: PesanGame): number => new TextEncoder().encode(JSON.stringify(pesan)).length;

const hitungAksi = (daftar: readonly PesanGame[]): number =>
  daftar.reduce((jumlah, pesan) => jumlah + (pesan.t === 'tn_aksi' ? Math.max(1, Number(pesan.n) || 1) : 0), 0);

interface OpsiSaluran {
  sv(): HostDesktop | null;
  catatSekali: CatatSekali;
  /** The window answered or failed to; `aksi` game actions were applied. */
  saatJawab(gerbang: Gerbang, aksi: number): void;
}

export function buatSaluranGame({ sv, catatSekali, saatJawab }: OpsiSaluran) {
  const awalan = `c${Date.now().toString(36)}${Math.floor(Math.random() * 1296)
    .toString(36)
    .padStart(2, '0')}`;
  let nomor = 0;
  let antre: PesanGame[] = [];
  let ulang: Kiriman | null = null;
  /** Raised when the queue is emptied: a batch that is still under way then is not tried again. */
  let generasi = 0;
  let mengirim = false;
  let kirimPada = 0;

  function kosongkan() {
    generasi++;
    antre = [];
    ulang = null;
  }

  function kirim(pesan: PesanGame) {
    // Each one tells the whole of both teams.
    if (pesan.t === 'tn_tim') antre = antre.filter(({ t }) => t !== 'tn_tim');
    antre.push(pesan);
    if (antre.length <= ANTRE_MAKS) return;
    antre.shift();
    catatSekali('penuh', `Mode cadangan: pesan ke jendela game menumpuk lebih dari ${ANTRE_MAKS}, yang tertua dibuang`);
  }

  function ambilKiriman(kini: number): Kiriman {
    const daftar: PesanGame[] = [];
    let byte = 2;
    while (antre.length && daftar.length < PESAN_MAKS) {
      const ukuran = ukuranByte(antre[0]) + 1;
      if (ukuran + 2 > BYTE_MAKS) {
        antre.shift();
        catatSekali('besar', 'Mode cadangan: satu pesan ke jendela game terlalu besar, dilewati');
        continue;
      }
      if (byte + ukuran > BYTE_MAKS) break;
      byte += ukuran;
      daftar.push(antre.shift()!);
    }
    return { id: daftar.length ? `${awalan}.${++nomor}` : null, daftar, pada: kini, gagal: 0 };
  }

  async function serahkan({ id, daftar }: Pick<Kiriman, 'id' | 'daftar'>, batasMs = HOST_MAKS_MS) {
    mengirim = true;
    kirimPada = Date.now();
    try {
      const jawaban: Partial<HasilLokal> | null = await batasi(sv()!.game!.pesan!({ id, daftar }), batasMs);
      return typeof jawaban?.tersambung === 'boolean' ? (jawaban as HasilLokal) : 'diam';
    } catch (galat) {
      const teks = teksGalat(galat);
      if (teks.includes('terlalu_sering')) return 'sering';
      if (teks === BATAS_WAKTU) return 'diam';
      if (daftar.length) catatSekali(`tolak:${teks}`, `Mode cadangan: pesan ke jendela game ditolak (${teks})`);
      return 'ditolak';
    } finally {
      mengirim = false;
    }
  }

  function cobaLagi(kiriman: Kiriman) {
    kiriman.gagal++;
    if (kiriman.gagal < COBA_MAKS && Date.now() - kiriman.pada < COBA_MAKS_MS) ulang = kiriman;
    else {
      const teks = 'Mode cadangan: jendela game tidak menjawab, sebagian pesan ke jendela game dilewati';
      catatSekali('diam', teks);
    }
  }

  /** Sends what waits, one batch at a time; with nothing to send it asks the window how it is, when wanted. */
  async function pompa(kini: number, bolehTanya: () => boolean): Promise<void> {
    if (mengirim) return;
    if (!sv()?.game?.pesan) {
      kosongkan();
      return;
    }
    const tanya = !ulang && !antre.length;
    if (tanya && (kini - kirimPada < JEDA_TANYA_MS || !bolehTanya())) return;
    const kiriman = ulang ?? ambilKiriman(kini);
    ulang = null;
    const ini = generasi;
    const jawaban = await serahkan(kiriman);
    const masihPerlu = kiriman.daftar.length > 0 && ini === generasi;
    if (jawaban === 'sering') {
      if (masihPerlu) ulang = kiriman;
      return;
    }
    if (typeof jawaban === 'string') {
      if (masihPerlu && jawaban === 'diam') cobaLagi(kiriman);
      saatJawab('tanpa', 0);
      return;
    }
    const { tersambung, ulang: berulang, sebelumnya, diterapkan } = jawaban;
    const diterima = ((berulang ? sebelumnya : diterapkan) ?? 0) > 0;
    saatJawab(tersambung ? 'server' : 'lokal', !tersambung && diterima ? hitungAksi(kiriman.daftar) : 0);
  }

  /** Tells the window that the service is back and until when this PC ran the game. */
  async function kirimPenanda(at: number, jendelaGame: () => boolean | null): Promise<HasilPenanda> {
    if (!cekSaluranGame(sv()) || jendelaGame() === false) return 'tanpa';
    const selesai: PesanGame = { t: 'tn_cmd', do: 'lokal_selesai', at };
    const kiriman = { id: `${awalan}.s${++nomor}`, daftar: [selesai] };
    const batas = Date.now() + PENANDA_MAKS_MS;
    for (let sisa = PENANDA_MAKS_MS; sisa > 0; sisa = batas - Date.now()) {
      const jawaban = mengirim ? 'sering' : await serahkan(kiriman, sisa);
      if (typeof jawaban === 'object') return (jawaban.diterapkan ?? 0) > 0 || jawaban.ulang ? 'ok' : 'lama';
      if (jawaban === 'ditolak') return 'tolak';
      await tunggu(100);
    }
    return 'batas';
  }

  return {
    kirim,
    pompa,
    kirimPenanda,
    kosongkan,
    get antre() {
      return antre.length;
    },
  };
}

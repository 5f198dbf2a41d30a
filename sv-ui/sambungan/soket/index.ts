import type { PesanDariKontrol } from '../../../sv-game/shared/live/pesan';
import { buatStatAntrean } from '../../aksi/antrean';
import { aturGiliran, tanyakanGiliran } from '../../aksi/giliran';
import { ambilHost } from '../../host/desktop';
import { diDesktop } from '../../host/deteksi';
import { modeHp } from '../../host/info-hp';
import { alamatSoket, pesanGalat } from '../../inti/api';
import { saatLepasAkun } from '../../inti/api/milik-akun';
import { ambilTokenAkses, segarkanToken } from '../../inti/api/token';
import { buatId } from '../../inti/dasar/angka';
import { kiniMaju } from '../../inti/dasar/jam';
import { versiAplikasi } from '../../inti/dasar/versi';
import { ambilGameAktif } from '../../inti/katalog/game-aktif';
import { ambilKeadaan, pantauKeadaan, ubahKeadaan } from '../../inti/toko';
import type { KeadaanNet } from '../../inti/toko/keadaan';
import { modeCadangan } from '../cadangan';
import { BATAS_SOKET } from './batas-soket';
import { buatPelacakUrutan, buatPengawasSoket } from './urutan-event';

const FITUR_KLIEN = ['seq', 'tt_ok', 'aksi_stat'] as const;
/** Names this page to the service, which knows by it that an older connection is over. */
const HALAMAN = buatId('h');
const JEDA_TANPA_TOKEN_MS = 5000;
const JEDA_STAT_MS = 60_000;
/** The service's close code for a sign-in that must be renewed. */
const TUTUP_PERLU_MASUK = 4001;

type Timer = ReturnType<typeof setTimeout> | undefined;

export const pelacakUrutan = buatPelacakUrutan();
saatLepasAkun(pelacakUrutan.lupakan);
const pengawas = buatPengawasSoket(0);

let soket: WebSocket | null = null;
let pendengar: ((pesan: unknown) => void) | undefined;
/** Raised by every open and every stop: an awaited step of an older one goes no further. */
let generasi = 0;
let berhenti = true;
let dibuatPada = 0;
let pingPada = 0;
let pongPada = 0;
/** When the page was last seen awake. */
let bangunPada = Number.POSITIVE_INFINITY;
/** Set while a reconnect is pending. */
let timerSambung: Timer;
let timerBuka: Timer;
let timerCek: Timer;

/** Attempts since a socket last opened, and closes since the last hello. */
let percobaan = 0;
let gagalHello = 0;
/** Immediate reconnects with a renewed sign-in since the last hello. */
let pembaruan = 0;
let perluPembaruan = false;

let sudahHello = false;
let fitur = new Set<string>();
let statPada = 0;
let gameTerkirim = '';
let memantauGame = false;

const aturNet = (isi: Partial<KeadaanNet>) => ubahKeadaan(({ net }) => ({ net: { ...net, ...isi } }));
const terbuka = () => soket !== null && soket.readyState === soket.OPEN;

/** The service has greeted us and the socket is open. */
export const soketSiap = (): boolean => sudahHello && terbuka();

export const cekFiturLayanan = (nama: string): boolean => fitur.has(nama);

/** Sends a message when the socket is open. Nothing is queued: false means that it was dropped. */
export function kirimSoket(pesan: PesanDariKontrol): boolean {
  if (!terbuka()) return false;
  soket?.send(JSON.stringify(pesan));
  return true;
}

// ---------------------------------------------------------------- opening and closing

function jedaSambung(n: number): number {
  if (n <= 0) return Math.floor(Math.random() * BATAS_SOKET.jitterSambungMs);
  return Math.min(15_000, 1000 * 2 ** Math.min(4, n - 1));
}

function batalSambung(): void {
  clearTimeout(timerSambung);
  timerSambung = undefined;
}

function sambungSetelah(ms: number): void {
  batalSambung();
  timerSambung = setTimeout(sambungSoket, ms);
}

function jadwalkanSambung(): void {
  sambungSetelah(jedaSambung(Math.max(percobaan, gagalHello - 1)));
  percobaan++;
}

/** Forgets the socket and closes it; none of its handlers runs any more. */
function lepasSoket(alasan = 'pengawas'): void {
  clearTimeout(timerBuka);
  clearTimeout(timerCek);
  tanyakanGiliran(false);
  sudahHello = false;
  if (soket) {
    soket.onopen = soket.onmessage = soket.onclose = null;
    soket.close(4000, alasan.slice(0, 20));
    soket = null;
  }
  aturNet({ ws: 'off' });
}

/** (Re)opens the control socket. */
export async function sambungSoket(): Promise<void> {
  berhenti = false;
  batalSambung();
  const ini = ++generasi;
  lepasSoket('buka');
  aturNet({ ws: 'connecting' });
  let token: string;
  try {
    if (perluPembaruan) {
      await segarkanToken();
      perluPembaruan = false;
    }
    token = await ambilTokenAkses();
  } catch (galat) {
    if (ini !== generasi) return;
    aturNet({ ws: 'off', error: pesanGalat(galat) });
    if (ambilKeadaan().auth === 'in') sambungSetelah(JEDA_TANPA_TOKEN_MS);
    return;
  }
  if (ini === generasi) bukaSoket(token);
}

/** The connection has so long for its next step: to open, then to be greeted. */
function batasiBuka(): void {
  clearTimeout(timerBuka);
  timerBuka = setTimeout(() => {
    lepasSoket('buka');
    gagalHello++;
    jadwalkanSambung();
  }, BATAS_SOKET.bukaBatasMs);
}

function bukaSoket(token: string): void {
  const baru = new WebSocket(`${alamatSoket}/v1/ws`);
  soket = baru;
  dibuatPada = kiniMaju();
  batasiBuka();

  baru.onopen = () => {
    // A network that dies now says nothing: the greeting has its time too.
    batasiBuka();
    percobaan = 0;
    pengawas.mulai(kiniMaju());
    kirimSoket({
      t: 'hello',
      token,
      device: { desktop: diDesktop, ...(modeHp && { hp: true }) },
      halaman: HALAMAN,
      appVersion: versiAplikasi,
      versi: versiAplikasi,
      jendela: 1,
      fitur: FITUR_KLIEN,
      ...pelacakUrutan.hello(),
    });
  };
  baru.onmessage = ({ data }) => {
    periksaTidur(kiniMaju());
    pengawas.pesan(kiniMaju());
    let pesan: unknown;
    try {
      pesan = JSON.parse(String(data));
    } catch {
      return;
    }
    pendengar?.(pesan);
  };
  baru.onclose = ({ code }) => terimaTutup(code);
}

function terimaTutup(kode: number): void {
  if (!sudahHello) gagalHello++;
  lepasSoket();
  if (kode === TUTUP_PERLU_MASUK) perluPembaruan = true;
  if (perluPembaruan && pembaruan < BATAS_SOKET.perluMasukMaks) {
    pembaruan++;
    sambungSetelah(0);
  } else jadwalkanSambung();
}

/** Closes the socket for good: at sign-out. */
export function hentikanSoket(): void {
  berhenti = true;
  generasi++;
  batalSambung();
  lepasSoket('berhenti');
}

function sambungUlangSegera(alasan: string): void {
  if (!soket || berhenti) return;
  lepasSoket(alasan);
  percobaan = 0;
  sambungSetelah(jedaSambung(0));
}

// ---------------------------------------------------------------- heartbeat

function kirimPing(): void {
  if (!kirimSoket({ t: 'ping' })) return;
  pingPada = kiniMaju();
  pengawas.ping(pingPada);
}

/** Finds out now whether the connection still carries, for example when the network came back. */
export function cekSambunganLayanan(): void {
  if (berhenti || ambilKeadaan().auth !== 'in') return;
  if (!soket) {
    if (timerSambung === undefined) return;
    percobaan = 0;
    sambungSetelah(jedaSambung(0));
    return;
  }
  if (soket.readyState === soket.CONNECTING) {
    if (kiniMaju() - dibuatPada > 1000) sambungUlangSegera('cek');
    return;
  }
  if (!terbuka()) return;
  const [ini, mulai] = [soket, kiniMaju()];
  kirimPing();
  clearTimeout(timerCek);
  timerCek = setTimeout(() => {
    if (soket === ini && pongPada < mulai) sambungUlangSegera('cek');
  }, BATAS_SOKET.cekNetMs);
}

/**
 * A browser wakes the timers of a hidden page once a minute, and a computer sleeps. The silence was the page's own then:
 * it listens first, and the answer to a ping decides on the connection and on whose turn it is.
 */
function periksaTidur(kini: number): void {
  const tertidur = kini - bangunPada > BATAS_SOKET.tidurMs;
  bangunPada = kini;
  if (!tertidur || !soketSiap()) return;
  pengawas.mulai(kini);
  tanyakanGiliran(true);
  cekSambunganLayanan();
}

function detakSambungan(kini: number): void {
  periksaTidur(kini);
  if (!terbuka()) return;
  const adaSesi = ambilKeadaan().session !== null;
  if (kini - pingPada >= (adaSesi ? BATAS_SOKET.pingLiveMs : BATAS_SOKET.pingMs)) kirimPing();
  if (!sudahHello) return;
  const mati = fitur.has('seq') && pengawas.cek(kini, adaSesi);
  if (mati) sambungUlangSegera(mati);
  else if (fitur.has('aksi_stat') && adaSesi && kini - statPada >= JEDA_STAT_MS) {
    statPada = kini;
    kirimSoket({ ...buatStatAntrean(kini), t: 'aksi_stat' });
  }
}

function detakSoket(): void {
  detakSambungan(kiniMaju());
  try {
    modeCadangan.detak(Date.now());
  } catch {}
}

/**
 * Starts the socket's clock and lets it hear about the network; `dengar` gets every message of the service. The
 * connection itself begins with the sign-in.
 */
export function mulaiSoket(dengar: (pesan: unknown) => void): void {
  pendengar = dengar;
  bangunPada = kiniMaju();
  setInterval(detakSoket, BATAS_SOKET.tickMs);
  addEventListener('online', cekSambunganLayanan);
  ambilHost('net')?.onCek?.(cekSambunganLayanan);
}

// ---------------------------------------------------------------- what the messages change here

function kirimGameDibuka(paksa: boolean): void {
  const game = ambilGameAktif();
  if ((paksa || game !== gameTerkirim) && kirimSoket({ t: 'game_dibuka', game })) gameTerkirim = game;
}

/** The service's greeting: the connection works, and these are the features that it has. */
export function terimaHello(daftarFitur: string[]): void {
  clearTimeout(timerBuka);
  percobaan = gagalHello = pembaruan = 0;
  fitur = new Set(daftarFitur);
  aturGiliran(!fitur.has('pelaku'));
  aturNet({ ws: 'on', error: '', fitur: daftarFitur });
  sudahHello = true;
  statPada = kiniMaju();
  kirimPing();
}

/** Tells the service which game the streamer has open, now and whenever that changes. */
export function laporkanGameDibuka(): void {
  if (!memantauGame) pantauKeadaan(() => kirimGameDibuka(false));
  memantauGame = true;
  kirimGameDibuka(true);
}

export function terimaPong(): void {
  pongPada = kiniMaju();
  pengawas.pong(pongPada);
  tanyakanGiliran(false);
  aturNet({ ping: pongPada - pingPada });
}

/** The next connection renews the sign-in first. */
export function tandaiPerluPembaruan(): void {
  perluPembaruan = true;
}

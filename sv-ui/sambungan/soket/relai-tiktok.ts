import type { PesanDariKontrol } from '../../../sv-game/shared/live/pesan';
import { ambilHost } from '../../host/desktop';
import { diDesktop } from '../../host/deteksi';
import { saatLepasAkun } from '../../inti/api/milik-akun';
import type { EventLive, SesiLive } from '../../inti/toko/keadaan';
import { modeCadangan } from '../cadangan';
import { cekFiturLayanan, kirimSoket, soketSiap } from './index';
import { type BatchPengumpul, pengumpulTt } from './pengumpul-tt';

// Carries the events of the desktop's TikTok reader to the service.

const JEDA_KIRIM_MS = 100;
const TAHAN_MAKS_MS = 8000;

/** The live session whose events the desktop reader delivers, "" for none. */
let sesiPembaca = '';
let statusTt: Extract<PesanDariKontrol, { t: 'tt_status' }> | null = null;

let ditahan = false;
let generasiTahan = 0;
let timerTahan: ReturnType<typeof setTimeout> | undefined;

const pembaca = () => (diDesktop ? ambilHost('tiktok') : null);

const kirim = ({ n, events }: BatchPengumpul) =>
  kirimSoket({ t: 'tt', session: sesiPembaca, events, ...(n !== undefined && { n }) });

function kirimBatchTt(): void {
  if (ditahan || !sesiPembaca || !soketSiap()) return;
  const batch = pengumpulTt.batch(cekFiturLayanan('tt_ok'));
  if (batch) kirim(batch);
}

function kirimUlangTt(): void {
  if (sesiPembaca && cekFiturLayanan('tt_ok')) for (const batch of pengumpulTt.kirimUlang()) kirim(batch);
}

/** After each hello: the service learns the reader's state, and gets what it has not acknowledged. */
export function pulihkanRelayTt(): void {
  if (statusTt) kirimSoket(statusTt);
  if (!ditahan) kirimUlangTt();
}

/** Holds back what waits for the service until the fallback mode has handed over; at most 8 s. */
export function tahanKirimUlangTt(
  hello?: Promise<unknown> | null,
  tahan?: { sampai: number; penanda: Promise<unknown> } | null,
): void {
  const ini = ++generasiTahan;
  clearTimeout(timerTahan);
  ditahan = Boolean(tahan);
  if (!tahan) return;
  const batas = Date.now() + TAHAN_MAKS_MS;
  const lepas = () => {
    if (ini !== generasiTahan) return;
    ditahan = false;
    if (soketSiap()) kirimUlangTt();
  };
  timerTahan = setTimeout(lepas, TAHAN_MAKS_MS);
  Promise.allSettled([hello, tahan.penanda]).then(() => {
    if (ini !== generasiTahan || !ditahan) return;
    clearTimeout(timerTahan);
    const sisa = Math.min(Number(tahan.sampai) || 0, batas) - Date.now();
    if (sisa > 0) timerTahan = setTimeout(lepas, sisa);
    else lepas();
  });
}

saatLepasAkun(tahanKirimUlangTt);

/** The desktop reader follows the live session: another one starts it anew, none stops it. */
export function aturPembacaTiktok(sesi: SesiLive | null): void {
  modeCadangan.siapkan();
  const tiktok = pembaca();
  const id = sesi?.id ?? '';
  if (!tiktok || id === sesiPembaca) return;
  sesiPembaca = id;
  pengumpulTt.kosongkan();
  (sesi ? tiktok.start(sesi.handle ?? '') : tiktok.stop()).catch(() => {});
}

function terimaEvents(daftar: EventLive[]): void {
  let sisa: EventLive[];
  try {
    sisa = modeCadangan.agen(daftar);
  } catch {
    sisa = daftar.filter((e) => !modeCadangan.sudahDijalankan(e));
  }
  if (!sesiPembaca || !sisa.length) return;
  pengumpulTt.tambah(sisa);
  kirimBatchTt();
}

/** Connects the desktop reader with the service. */
export function mulaiRelaiTiktok(): void {
  const tiktok = pembaca();
  if (!tiktok) return;
  tiktok.onEvents((daftar) => {
    if (Array.isArray(daftar)) terimaEvents(daftar);
  });
  tiktok.onStatus((status) => {
    statusTt = { ...status, t: 'tt_status' };
    modeCadangan.statusAgen(status);
    if (soketSiap()) kirimSoket(statusTt);
  });
  setInterval(kirimBatchTt, JEDA_KIRIM_MS);
  setInterval(() => modeCadangan.pompa(Date.now()), JEDA_KIRIM_MS);
}

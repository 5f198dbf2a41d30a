import { bersihkanEventLayanan } from '../../../sv-game/shared/live/bersih-event';
import type { PesanKontrolMasuk } from '../../../sv-game/shared/live/pesan';
import { ikutiSerius, seriusKini } from '../../aksi/antrean/serius';
import { aturGiliran, giliran, sesiDiHp } from '../../aksi/giliran';
import { tulisLogAksi } from '../../aksi/log';
import { hitungEventLive, jalankanEventLive, putarUlangEvent } from '../../aksi/masukan-live';
import { modeHp } from '../../host/info-hp';
import { saatLepasAkun } from '../../inti/api/milik-akun';
import { selamaAkunIni } from '../../inti/api/token';
import { kiniMaju } from '../../inti/dasar/jam';
import { bersihkanLiveKontrol, REPLAY_LAIN_DETIK } from '../../inti/dokumen';
import { ambilKeadaan, pantauKeadaan } from '../../inti/toko';
import type { EventLive } from '../../inti/toko/keadaan';
import { modeCadangan } from '../cadangan';
import { kaitLivePonsel } from '../live/kait-live-ponsel';
import { muatDonasi } from '../live/riwayat';
import { BATAS_SOKET } from './batas-soket';
import { kirimSoket, pelacakUrutan } from './index';
import { buatCatatanTerlewat } from './urutan-event';

const JEDA_RINGKAS_MS = 1500;

/** Runs once, when nothing was added for a moment. */
function buatPeringkas(tulis: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return () => {
    clearTimeout(timer);
    timer = setTimeout(tulis, JEDA_RINGKAS_MS);
  };
}

let dilewati = 0;
const ringkasDilewati = buatPeringkas(() => {
  const teks = `${dilewati} event live sudah dijalankan dari PC ini saat mode cadangan, tidak dijalankan lagi`;
  dilewati = 0;
  tulisLogAksi(teks, false);
});

const terlewat = buatCatatanTerlewat();
const ringkasTerlewat = buatPeringkas(() => tulisLogAksi(terlewat.ambil(), false));

/** This PC ran the event itself while the service was away. */
function lewatiEvCadangan(e: EventLive, umurMs: number): boolean {
  if (!modeCadangan.lewatiEv(e, Date.now() - umurMs)) return false;
  dilewati++;
  ringkasDilewati();
  return true;
}

/** Whether an event that was missed during an outage is still young enough to run. */
function cekJendelaReplay({ t }: Pick<EventLive, 't'>, umurMs: number, replayGiftDetik: number): boolean {
  return umurMs <= (t === 'gift' || t === 'donasi' ? replayGiftDetik : REPLAY_LAIN_DETIK) * 1000;
}

function terimaReplay(e: EventLive, umurMs: number): void {
  const { replayGiftDetik } = bersihkanLiveKontrol(ambilKeadaan().docs.kontrol?.data?.live);
  const banyak = putarUlangEvent(e, cekJendelaReplay(e, umurMs, replayGiftDetik));
  if (!banyak) return;
  terlewat.tambah(banyak, umurMs);
  ringkasTerlewat();
}

/** What decides on the streamer's actions. */
const DOK_AKSI = ['aksi', 'kontrol', 'tangga'] as const;

function aksiDimuat(): boolean {
  const { docs } = ambilKeadaan();
  return DOK_AKSI.some((nama) => docs[nama]?.state === 'memuat' && !docs[nama].data);
}

interface EvMenunggu {
  pesan: PesanKontrolMasuk<'ev'>;
  tiba: number;
}

/** Events that this page has not run, and no other page either as far as it knows. */
let menunggu: EvMenunggu[] = [];
let lepasDok: (() => void) | undefined;

/**
 * A live event from the service: of all pages one runs it, once. It waits until it is this page's turn and, after a
 * reload, until the streamer's actions are loaded.
 */
export function terimaEv(pesan: PesanKontrolMasuk<'ev'>): void {
  menunggu.push({ pesan, tiba: kiniMaju() });
  if (menunggu.length > BATAS_SOKET.dilihatMaks) ikutiEv(menunggu.shift()!);
  lanjutkanEv();
}

/** The service is about to tell them again, or another live begins. */
export function lupakanEv(): void {
  menunggu = [];
  lepasDok?.();
  lepasDok = undefined;
}

saatLepasAkun(lupakanEv);

/** Runs what waits, if this page may. */
export function lanjutkanEv(): void {
  if (!menunggu.length || giliran() !== 'sini') return;
  if (aksiDimuat()) {
    lepasDok ??= pantauKeadaan(selamaAkunIni(() => aksiDimuat() || lanjutkanEv()));
    return;
  }
  const daftar = menunggu;
  lupakanEv();
  for (const satu of daftar) {
    // One that fails must not take the others along, nor the document that has just come.
    try {
      jalankanEv(satu);
    } catch (galat) {
      console.error(galat);
    }
  }
  laporkanBeres();
}

const laporkanBeres = (lepas?: true) =>
  kirimSoket({ t: 'ev_ok', upto: pelacakUrutan.keadaan().seq, ...(lepas && { lepas }), serius: seriusKini() });

/** The service gives this page the turn to act, or takes it away and wants to know where to go on. */
export function terimaPelaku({ ya, serius }: PesanKontrolMasuk<'pelaku'>): void {
  ikutiSerius(serius);
  aturGiliran(ya === true);
  if (ya === true) lanjutkanEv();
  else laporkanBeres(true);
}

/** Another page has run the events up to there. */
export function terimaEvOk({ upto, serius }: PesanKontrolMasuk<'ev_ok'>): void {
  ikutiSerius(serius);
  const beres = ({ pesan }: EvMenunggu) => Number(pesan.seq) <= Number(upto);
  const daftar = menunggu.filter(beres);
  menunggu = menunggu.filter((satu) => !beres(satu));
  daftar.forEach(ikutiEv);
}

/** The event when it is new here, after the fallback mode has seen it. */
function ambilEvBaru(pesan: PesanKontrolMasuk<'ev'>, umurMs: number): EventLive | null {
  const e = bersihkanEventLayanan(pesan.e);
  if (!pelacakUrutan.terima(pesan) || !e || lewatiEvCadangan(e, umurMs)) return null;
  modeCadangan.bayangan(e);
  return e;
}

/** What another page has run counts here too, for the page may be the next to act. */
function ikutiEv({ pesan }: EvMenunggu): void {
  const e = ambilEvBaru(pesan, Number(pesan.umurMs) || 0);
  if (!e) return;
  if (!sesiDiHp()) hitungEventLive(e);
  if (e.t === 'donasi') muatDonasi();
}

function jalankanEv({ pesan, tiba }: EvMenunggu): void {
  const umurMs = Math.max(0, Number(pesan.umurMs) || 0) + kiniMaju() - tiba;
  const e = ambilEvBaru(pesan, umurMs);
  if (!e) return;
  const diHp = sesiDiHp();
  // One that has waited long for its page is as old as one that was missed.
  if (pesan.replay || umurMs > REPLAY_LAIN_DETIK * 1000) {
    if (!diHp) terimaReplay(e, umurMs);
    return;
  }
  if (!diHp) jalankanEventLive(e);
  else if (modeHp) kaitLivePonsel.ev?.(e);
  if (e.t === 'donasi') muatDonasi();
}

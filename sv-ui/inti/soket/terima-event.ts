import { bersihkanEventLayanan } from '../../../sv-game/shared/live/bersih-event';
import type { PesanKontrolMasuk } from '../../../sv-game/shared/live/pesan';
import { tulisLogAksi } from '../../aksi/log';
import { jalankanEventLive, putarUlangEvent } from '../../aksi/masukan-live';
import { modeHp } from '../../host/info-hp';
import { selamaAkunIni } from '../api/token';
import { modeCadangan } from '../cadangan';
import { bersihkanLiveKontrol, REPLAY_LAIN_DETIK } from '../dokumen';
import { kaitLivePonsel } from '../live/kait-live-ponsel';
import { muatDonasi } from '../live/riwayat';
import { ambilKeadaan, pantauKeadaan } from '../toko';
import type { EventLive } from '../toko/keadaan';
import { pelacakUrutan } from './index';
import { buatCatatanTerlewat, sesiDiHp } from './urutan-event';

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

let tertahan: PesanKontrolMasuk<'ev'>[] = [];

/**
 * A live event from the service: each one is handled once. After a reload those that came meanwhile arrive before the
 * streamer's actions are loaded, and wait for them.
 */
export function terimaEv(pesan: PesanKontrolMasuk<'ev'>): void {
  if (!aksiDimuat()) return void jalankanEv(pesan);
  tertahan.push(pesan);
  if (tertahan.length > 1) return;
  const jalankan = selamaAkunIni(jalankanEv);
  const lepas = pantauKeadaan(() => {
    if (aksiDimuat()) return;
    lepas();
    const daftar = tertahan;
    tertahan = [];
    for (const satu of daftar) {
      // One that fails must not take the others along, nor the document that has just come.
      try {
        jalankan(satu);
      } catch (galat) {
        console.error(galat);
      }
    }
  });
}

function jalankanEv(pesan: PesanKontrolMasuk<'ev'>): void {
  const e = bersihkanEventLayanan(pesan.e);
  if (!pelacakUrutan.terima(pesan) || !e) return;
  const umurMs = Math.max(0, Number(pesan.umurMs) || 0);
  if (lewatiEvCadangan(e, umurMs)) return;
  modeCadangan.bayangan(e);
  const diHp = sesiDiHp();
  if (pesan.replay) {
    if (!diHp) terimaReplay(e, umurMs);
    return;
  }
  if (!diHp) jalankanEventLive(e);
  else if (modeHp) kaitLivePonsel.ev?.(e);
  if (e.t === 'donasi') muatDonasi();
}

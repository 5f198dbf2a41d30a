import { bersihkanEventLayanan } from '../../../sv-game/shared/live/bersih-event';
import { tulisLogAksi } from '../../aksi/log';
import { jalankanEventLive, putarUlangEvent } from '../../aksi/masukan-live';
import { modeHp } from '../../host/info-hp';
import { modeCadangan } from '../cadangan';
import { bersihkanLiveKontrol, REPLAY_LAIN_DETIK } from '../dokumen';
import { kaitLivePonsel } from '../live/kait-live-ponsel';
import { muatDonasi } from '../live/riwayat';
import { ambilKeadaan } from '../toko';
import type { EventLive, PesanEv } from '../toko/keadaan';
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
function lewatiEvCadangan(pesan: PesanEv): boolean {
  if (!modeCadangan.lewatiEv(pesan, Date.now())) return false;
  dilewati++;
  ringkasDilewati();
  return true;
}

/** Whether an event that was missed during an outage is still young enough to run. */
function cekJendelaReplay({ t }: Pick<EventLive, 't'>, umurMs: number, replayGiftDetik: number): boolean {
  return umurMs <= (t === 'gift' || t === 'donasi' ? replayGiftDetik : REPLAY_LAIN_DETIK) * 1000;
}

function terimaReplay({ e, umurMs }: PesanEv): void {
  const umur = Math.max(0, Number(umurMs) || 0);
  const { replayGiftDetik } = bersihkanLiveKontrol(ambilKeadaan().docs.kontrol?.data?.live);
  const banyak = putarUlangEvent(e, cekJendelaReplay(e, umur, replayGiftDetik));
  if (!banyak) return;
  terlewat.tambah(banyak, umur);
  ringkasTerlewat();
}

/** A live event from the service: each one is handled once. */
export function terimaEv(masuk: Omit<PesanEv, 'e'> & { e?: unknown }): void {
  const e = bersihkanEventLayanan(masuk.e);
  if (!pelacakUrutan.terima(masuk) || !e) return;
  const pesan: PesanEv = { ...masuk, e };
  if (lewatiEvCadangan(pesan)) return;
  modeCadangan.bayangan(e);
  const diHp = sesiDiHp();
  if (pesan.replay) {
    if (!diHp) terimaReplay(pesan);
    return;
  }
  if (!diHp) jalankanEventLive(e);
  else if (modeHp) kaitLivePonsel.ev?.(e);
  if (e.t === 'donasi') muatDonasi();
}

import { formatAngka, formatRupiah } from '../inti/dasar/angka';
import { kiniMaju } from '../inti/dasar/jam';
import { type AksiKustom, type ItemJalan, idPemicu } from '../inti/model-aksi';
import { ambilKeadaan } from '../inti/toko';
import type { EventLive } from '../inti/toko/keadaan';
import { antrekanAksi } from './antrean';
import { matikanSerius, nyalakanSerius, sapuBersih, skipAksi } from './antrean/serius';
import { terimaEventAlert } from './bacaan';
import { antrekanBacaKomentar, beriTiketGift } from './bacaan/baca-live';
import { aksiAktifGame, konteksCocok } from './cocok/konteks-cocok';
import { cocokkanEvent, type HasilCocok, jumlahGiftBaru, kunciPenonton, teksHasilCocok } from './cocok/pencocok';
import { giliran, sesiDiHp } from './giliran';
import { catatanLive } from './jalan/catatan-live';
import { gameLive } from './jalan/game-live';
import { rupiahEvent } from './jalan/konteks';
import { tulisLogAksi } from './log';

// Live events on their way to the streamer's actions.

const AKSI_BACA_DONASI: AksiKustom = {
  id: '_tts_donasi',
  name: 'Bacakan donasi',
  steps: [{ id: 'tts', t: 'suara', k: 'tts', text: '{nama} donasi {rupiah}. {komentar}' }],
};

const namaPengirim = ({ user }: EventLive): string => user?.name || user?.handle || '';
const dari = (nama: string): string => (nama ? ` dari ${nama}` : '');
const donasiDibaca = ({ t, tts }: EventLive): boolean => t === 'donasi' && Boolean(tts);

/** What happened, in a few words. */
function labelEvent(e: EventLive): string {
  switch (e.t) {
    case 'donasi':
      return `donasi ${formatRupiah(rupiahEvent(e))}`;
    case 'gift': {
      const baru = jumlahGiftBaru(e);
      return `${e.gift ?? ''}${baru > 1 ? ` ×${formatAngka(baru)}` : ''}`;
    }
    case 'chat':
      return `komentar "${(e.text ?? '').slice(0, 30)}"`;
    case 'like':
      return `${e.count ?? 0} like`;
    case 'join':
      return 'masuk';
    case 'viewers':
      return `${formatAngka(e.count)} penonton`;
    default:
      return e.t;
  }
}

/** Takes one of the free runs that a viewer may cause in a while; false when they are used up. */
export function cekBatasPerPenonton({ t, user }: EventLive): boolean {
  const { perUserMax, perUserSec } = ambilKeadaan().docs.kontrol?.data?.moderasi ?? {};
  const maks = Math.round(Number(perUserMax) || 0);
  if (!maks || !user || t === 'gift' || t === 'donasi') return true;
  const kini = kiniMaju();
  const sejak = kini - Math.max(5, Number(perUserSec) || 60) * 1000;
  const { gratis } = catatanLive();
  const kunci = kunciPenonton(user);
  const baru = (gratis.get(kunci) ?? []).filter((at) => at > sejak);
  const boleh = baru.length < maks;
  if (boleh) baru.push(kini);
  gratis.set(kunci, baru);
  return boleh;
}

/** Carries out a gift that holds the streamer's actions back. */
function jalankanGiftKhusus({ khusus, nilai }: HasilCocok, e: EventLive, by: string): void {
  const gift = e.gift || 'gift';
  const oleh = `${by || 'penonton'} (${gift})`;
  if (khusus === 'skip') skipAksi(nilai, oleh);
  else if (khusus === 'sapu') sapuBersih(nilai, oleh);
  else if (khusus) {
    const { ok, alasan } = khusus === 'serius' ? nyalakanSerius({ by, gift }) : matikanSerius({ by });
    if (!ok) tulisLogAksi(`${gift}${dari(by)}: ${alasan}`, false);
  }
}

/** Runs whatever a live event starts. */
export function jalankanEventLive(e: EventLive | null | undefined, { replay = false } = {}): void {
  const keadaan = ambilKeadaan();
  const game = gameLive(keadaan);
  if (!game || !e) return;
  const konteks = konteksCocok(keadaan, game);
  const hasil = cocokkanEvent(e, konteks);
  const by = namaPengirim(e);
  const label = labelEvent(e);

  if (hasil.khusus) jalankanGiftKhusus(hasil, e, by);
  antrekanBacaKomentar(e);
  if (!replay) terimaEventAlert(e);
  // The gift that starts serious mode runs nothing else, and neither does the one that ends it.
  if (konteks.serius || ambilKeadaan().serius) {
    if (hasil.items.length || donasiDibaca(e)) tulisLogAksi(`${label}${dari(by)}: dilewati (mode serius)`, false);
    return;
  }
  if (donasiDibaca(e)) {
    antrekanAksi(AKSI_BACA_DONASI, { e, by, gift: label, sumber: 'donasi', host: false, force: true });
  }
  if (hasil.items.some(({ sumber }) => sumber === 'tangga')) {
    const asal = e.t === 'gift' ? `${e.gift} ${hasil.nilai}c` : label;
    const alasan = e.t === 'gift' ? 'tidak ada di daftar → ' : '';
    tulisLogAksi(`${asal}${dari(by)} → ${alasan}${teksHasilCocok(hasil, konteks)}`);
  }
  for (const item of hasil.items) {
    const aksi = konteks.actions.find(({ id }) => id === item.actionId);
    if (aksi) antrekanHasil(aksi, item, e, by, label);
  }
}

function antrekanHasil(aksi: AksiKustom, item: ItemJalan, e: EventLive, by: string, label: string): void {
  const { harga, sumber, rung, rungNama, times } = item;
  if (sumber === 'gratis' && !cekBatasPerPenonton(e)) {
    const alasan = `${by || 'penonton'} melewati batas aksi per penonton`;
    tulisLogAksi(`${aksi.name || 'Aksi'}: dilewati (${alasan})`, false);
    return;
  }
  const gift = sumber === 'tangga' ? `${e.t === 'gift' ? e.gift : label} (${rungNama})` : label;
  antrekanAksi(aksi, { e, by, gift, harga, sumber, rung, host: false, times });
}

/**
 * An event that the service delivers again after an outage. One that is too old still counts for the live's totals;
 * the result is the number of runs that it would have caused.
 */
export function putarUlangEvent(e: EventLive | null | undefined, masihBaru: boolean): number {
  if (!gameLive(ambilKeadaan()) || !e) return 0;
  const { hitungReplay } = catatanLive();
  if (masihBaru) {
    hitungReplay.jalan++;
    jalankanEventLive(e, { replay: true });
    return 0;
  }
  const terlewat = hitungEventLive(e);
  if (terlewat) hitungReplay.terlewat++;
  return terlewat;
}

/** Counts an event for the live's totals and runs nothing; gives the number of runs that it would have caused. */
export function hitungEventLive(e: EventLive): number {
  const keadaan = ambilKeadaan();
  const game = gameLive(keadaan);
  if (!game) return 0;
  if (e.t === 'gift') beriTiketGift(e);
  const { items, khusus } = cocokkanEvent(e, konteksCocok(keadaan, game));
  const jalan = items.reduce((jumlah, { times }) => jumlah + Math.max(1, Math.floor(times)), 0);
  return jalan + Number(donasiDibaca(e)) + Number(khusus !== null);
}

/** Fires the timer triggers whose interval has passed since the live's start. */
export function periksaPemicuTimer(): void {
  const keadaan = ambilKeadaan();
  const game = gameLive(keadaan);
  const { startedAt } = keadaan.live;
  // A live that was started on a phone runs its actions nowhere.
  if (!game || !startedAt || sesiDiHp() || giliran() === 'ditanya') return;
  const at = Date.now();
  // This PC's clock may have been set back a moment ago.
  const sejakMs = Math.max(0, at - startedAt);
  const { timer } = catatanLive().hitung;
  for (const { id, triggers } of aksiAktifGame(keadaan, game)) {
    for (const [ke, pemicu] of triggers.entries()) {
      if (pemicu?.type !== 'timer') continue;
      const trId = idPemicu(pemicu, ke);
      const kunci = `${id}:${trId}`;
      const kali = Math.floor(sejakMs / (Math.max(1, pemicu.menit || 10) * 60_000));
      const lama = timer.get(kunci);
      if (lama === undefined || kali > lama) timer.set(kunci, kali);
      if (lama === undefined || kali <= lama || giliran() !== 'sini') continue;
      jalankanEventLive({ t: 'timer', actionId: id, trId, at });
    }
  }
}

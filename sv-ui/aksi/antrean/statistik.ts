import { ambilKeadaan, tampilkanToast, ubahKeadaan } from '../../inti/toko';
import type { ItemAntrean, JalurAksi } from '../../inti/toko/keadaan';
import { catatanLive } from '../jalan/catatan-live';
import { tulisLogAksi } from '../log';
import { DAFTAR_JALUR, JALUR_AKSI } from './jalur';

// How long the queue is, for the service and for a warning to the streamer.

const batasStatAksi = { statTiapMs: 60_000, warnTungguJedaMs: 300_000 };
/** Seconds of waiting from which the streamer is warned. */
const BATAS_TUNGGU_DETIK = 30;

const JALUR_STAT_MAKS = 10;
const PERINGATAN_MAKS = 20;

export interface StatJalur {
  antre: number;
  /** The longest time that an item has waited, and the longest work of a lane. Seconds. */
  tungguMaksDetik: number;
  tungguJalurMaks: number;
  jalur: { kunci: JalurAksi; nama: string; antre: number; tungguDetik: number }[];
}

const sisaDetikItem = ({ dur, startedAt, state }: ItemAntrean, kini: number): number =>
  Math.max(0, state === 'antre' || !startedAt ? dur : dur - (kini - startedAt) / 1000);

function hitungTungguJalur(queue: readonly ItemAntrean[], kini: number): StatJalur {
  const perJalur = new Map<JalurAksi, { antre: number; detik: number }>();
  let antre = 0;
  let tungguMs = 0;
  for (const item of queue) {
    const menunggu = item.state === 'antre';
    if (menunggu) {
      antre++;
      tungguMs = Math.max(tungguMs, kini - item.masukAt);
    }
    const detik = sisaDetikItem(item, kini);
    for (const kunci of item.lanes) {
      const isi = perJalur.get(kunci) ?? { antre: 0, detik: 0 };
      perJalur.set(kunci, isi);
      if (menunggu) isi.antre++;
      isi.detik += detik;
    }
  }
  const jalur = DAFTAR_JALUR.flatMap((kunci) => {
    const isi = perJalur.get(kunci);
    return isi ? [{ kunci, nama: JALUR_AKSI[kunci], antre: isi.antre, tungguDetik: Math.round(isi.detik) }] : [];
  });
  return {
    antre,
    tungguMaksDetik: Math.round(tungguMs / 1000),
    tungguJalurMaks: Math.max(0, ...jalur.map(({ tungguDetik }) => tungguDetik)),
    jalur,
  };
}

/** What the service is told once a minute. */
export function buatStatAntrean(kini: number) {
  const { antre, tungguMaksDetik, jalur } = hitungTungguJalur(ambilKeadaan().queue, kini);
  return {
    antre,
    tungguMaksDetik,
    jalur: jalur
      .slice(0, JALUR_STAT_MAKS)
      .map(({ kunci, antre, tungguDetik }) => ({ nama: kunci, antre, tungguDetik })),
    replay: { ...catatanLive().hitungReplay },
  };
}

let diperingatkanAt = Number.NEGATIVE_INFINITY;

/** Warns the streamer of a queue that makes new actions wait; true when it did. */
export function peringatkanAntreanLama(kini: number): boolean {
  const { live, queue, queuePaused, serius } = ambilKeadaan();
  if (!live.on || queuePaused || serius || kini - diperingatkanAt < batasStatAksi.warnTungguJedaMs) return false;
  const { tungguMaksDetik, tungguJalurMaks } = hitungTungguJalur(queue, kini);
  const detik = Math.max(tungguMaksDetik, tungguJalurMaks);
  if (detik <= BATAS_TUNGGU_DETIK) return false;
  diperingatkanAt = kini;
  const text = `Aksi menumpuk: aksi baru menunggu ± ${detik} dtk sebelum jalan. Aksi yang lebih singkat atau di jalur lain mempercepat antrean.`;
  tampilkanToast(text);
  const peringatan = { code: 'antrean_aksi_lama', text, at: kini };
  ubahKeadaan(({ warns }) => ({ warns: [peringatan, ...warns].slice(0, PERINGATAN_MAKS) }));
  tulisLogAksi(text, false);
  return true;
}

import { kiniMaju } from '../inti/dasar/jam';
import { ambilKeadaan, tampilkanToast, ubahKeadaan } from '../inti/toko';

const LOG_MAKS = 100;
const JEDA_GALAT_JARANG = 30_000;

/** Adds a line to the action log, the newest first. */
export function tulisLogAksi(text: string, ok = true): void {
  const baris = { at: Date.now(), text, ok };
  ubahKeadaan({ aksiLog: [baris, ...ambilKeadaan().aksiLog.slice(0, LOG_MAKS - 1)] });
}

/** When each text was last shown. */
const terlihat = new Map<string, number>();

/** Shows a text as a toast, at most once in 30 s: a failing step may fail with every gift. */
export function tampilkanGalatJarang(teks: string): void {
  const kini = kiniMaju();
  const masihBaru = (at: number | undefined) => at !== undefined && kini - at < JEDA_GALAT_JARANG;
  if (masihBaru(terlihat.get(teks))) return;
  if (terlihat.size > 50) {
    for (const [lama, at] of terlihat) if (!masihBaru(at)) terlihat.delete(lama);
  }
  terlihat.set(teks, kini);
  tampilkanToast(teks);
}

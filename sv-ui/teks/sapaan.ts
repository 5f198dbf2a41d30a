import { modeHp } from '../host/info-hp';

// A text in quotation marks names a button or repeats somebody's words: those stay as they are.
const ANDA = /"[^"]*"|“[^”]*”|\bAnda\b/g;
const AWAL_KALIMAT = /(^|[.!?]\s)\s*$/;

const keKamu = (kata: string, posisi: number, teks: string): string => {
  if (kata !== 'Anda') return kata;
  return AWAL_KALIMAT.test(teks.slice(0, posisi)) ? 'Kamu' : 'kamu';
};

/** With `hp` set, the text as the phone says it: "kamu" for "Anda". */
export const sesuaikanSapaan = (hp: boolean, teks: string): string => (hp ? teks.replace(ANDA, keKamu) : teks);

/** The formal text on the desktop; on the phone `santai`, or the formal text adapted where there is none. */
export const pilihSapaan = (resmi: string, santai?: string): string =>
  modeHp ? (santai ?? sesuaikanSapaan(true, resmi)) : resmi;

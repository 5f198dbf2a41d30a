import { modeHp } from '../host/info-hp';

// A text in quotation marks names a button or repeats somebody's words: those stay as they are.
const ANDA = /"[^"]*"|“[^”]*”|(^\s*|[.!?]\s+)?\bAnda\b/g;

/** The text as the phone says it, with "kamu" for "Anda", when `hp` is set; else the text itself. */
export const sesuaikanSapaan = (hp: boolean, teks: string): string =>
  hp
    ? teks.replace(ANDA, (utuh: string, awalKalimat?: string) =>
        utuh.endsWith('Anda') ? (awalKalimat === undefined ? 'kamu' : `${awalKalimat}Kamu`) : utuh,
      )
    : teks;

/** The desktop speaks formally, the phone informally: with `santai` where the caller wrote one, else with `resmi` adapted. */
export const pilihSapaan = (resmi: string, santai?: string): string =>
  modeHp ? (santai ?? sesuaikanSapaan(true, resmi)) : resmi;

import { tampilkanToast } from '../inti/toko';

/** The way of older browsers, and of pages without the right to the clipboard interface. */
function salinLewatBidang(teks: string): boolean {
  const bidang = document.createElement('textarea');
  bidang.value = teks;
  bidang.readOnly = true;
  bidang.style.cssText = 'position:fixed;top:0;left:0;opacity:0;pointer-events:none';
  // Inside an open dialog, whose focus trap would take the selection away from anything outside it.
  const wadah = document.activeElement?.closest('[role="dialog"]') ?? document.body;
  const fokus = document.activeElement;
  wadah.append(bidang);
  try {
    bidang.select();
    return document.execCommand('copy');
  } catch {
    return false;
  } finally {
    bidang.remove();
    if (fokus instanceof HTMLElement) fokus.focus({ preventScroll: true });
  }
}

export async function salinKePapanKlip(teks: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(teks);
    return true;
  } catch {
    return salinLewatBidang(teks);
  }
}

/** Copies a text and says whether that worked. */
export async function salinTeksDenganPesan(
  teks: string | null | undefined,
  label = 'Teks',
  { quiet = false } = {},
): Promise<boolean> {
  const berhasil = teks ? await salinKePapanKlip(teks) : false;
  if (!quiet) {
    tampilkanToast(
      berhasil ? `${label} disalin` : `${label} belum bisa disalin otomatis. Pilih teksnya lalu tekan Ctrl+C.`,
    );
  }
  return berhasil;
}

const JEDA_ULANG_MS = 2000;
const BATAS_TANYA_MS = 10_000;

/** Loads the page anew as soon as `boleh` agrees and the page is there to be had. */
export async function muatUlangHalaman(boleh: () => boolean = () => true): Promise<void> {
  // A phone that wakes has its screen before its network, and would broadcast the browser's error page.
  const minta = () => fetch(location.pathname, { cache: 'no-store', signal: AbortSignal.timeout(BATAS_TANYA_MS) });
  const jawaban = boleh() ? await minta().catch(() => null) : null;
  if (jawaban?.ok) location.reload();
  else setTimeout(muatUlangHalaman, JEDA_ULANG_MS, boleh);
}

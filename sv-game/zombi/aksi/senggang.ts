const TANPA_SENGGANG_MS = 120;

/** Does `kerja` when the page has a moment to spare, after `batasMs` at the latest. Gives what calls it off. */
export function saatSenggang(kerja: () => void, batasMs: number): () => void {
  if (typeof requestIdleCallback === 'function') {
    const nomor = requestIdleCallback(kerja, { timeout: batasMs });
    return () => cancelIdleCallback(nomor);
  }
  const pewaktu = setTimeout(kerja, TANPA_SENGGANG_MS);
  return () => clearTimeout(pewaktu);
}

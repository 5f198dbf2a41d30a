const JEDA_ULANG_MS = 2000;

/**
 * A canvas whose context was lost comes back, but not the texts, cards, skies and textures that were painted once: only a
 * new page has them again. `simpan` stores the round first, and says whether it could.
 */
export function pasangPemulihGambar(simpan: () => boolean): void {
  let menunggu = false;

  async function muatUlang() {
    menunggu = true;
    // A phone that wakes has its screen before its network, and would broadcast the browser's error page.
    const jawaban = simpan() ? await fetch(location.pathname, { cache: 'no-store' }).catch(() => null) : null;
    if (jawaban?.ok) location.reload();
    else setTimeout(muatUlang, JEDA_ULANG_MS);
  }

  for (const jenis of ['contextrestored', 'webglcontextrestored']) {
    addEventListener(jenis, () => void (menunggu || muatUlang()), true);
  }
}

/**
 * Loads the page anew when the service has another build of it by now: the parts that this one has not fetched yet are
 * gone there. Without a newer build, and while the service does not answer, nothing happens.
 */
export async function muatUlangBilaUsang(): Promise<void> {
  const masuk = document.querySelector('script[type="module"][src]')?.getAttribute('src');
  if (!masuk) return;
  const jawaban = await fetch(location.pathname, { cache: 'no-store' }).catch(() => null);
  const isi = jawaban?.ok ? await jawaban.text().catch(() => masuk) : masuk;
  if (!isi.includes(masuk)) location.reload();
}

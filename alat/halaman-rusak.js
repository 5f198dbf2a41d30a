// Stands in every page, before all that it loads. A part that did not come leaves the page dead: it says so, and loads
// once more as soon as the service answers.
{
  const ulang = () => setTimeout(periksa, 2000);
  const periksa = () =>
    fetch(location.pathname, { cache: 'no-store' }).then(({ ok }) => (ok ? location.reload() : ulang()), ulang);
  const gagal = ({ target }) => {
    if (!target.matches?.('script, link[rel=stylesheet]')) return;
    removeEventListener('error', gagal, true);
    addEventListener('load', () => {
      const aplikasi = document.getElementById('app');
      if (aplikasi) aplikasi.textContent ||= 'Belum bisa terhubung ke Sorvani. Kami coba lagi…';
    });
    ulang();
  };
  addEventListener('error', gagal, true);
  addEventListener('load', () => removeEventListener('error', gagal, true));
}

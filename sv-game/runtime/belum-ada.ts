/** Stands in for a page that this version does not have yet. */
export function tampilkanBelumAda(nama: string) {
  const kabar = document.createElement('p');
  kabar.style.cssText =
    'position:absolute;inset:0;margin:auto;height:fit-content;padding:0 24px;text-align:center;' +
    "color:#fff6e6;font:700 clamp(16px,3vmin,28px)/1.5 'Plus Jakarta Sans',system-ui,sans-serif";
  kabar.textContent = `${nama} belum tersedia di versi ini.`;
  document.querySelector('#hud')?.append(kabar);
}

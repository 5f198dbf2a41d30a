/** A page element with its classes, and a text or children. */
export function buatElemen<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  kelas: string,
  isi: string | readonly (Node | string)[] = '',
): HTMLElementTagNameMap[K] {
  const elemen = document.createElement(tag);
  if (kelas) elemen.className = kelas;
  // Strings are appended as text, so markup in them is not parsed. The default adds an empty text
  // node.
  elemen.append(...(typeof isi === 'string' ? [isi] : isi));
  return elemen;
}

export function buatTombol(kelas: string, isi: string, klik: () => void): HTMLButtonElement {
  const tombol = buatElemen('button', kelas, isi);
  // A button inside a form would submit it without this type.
  tombol.type = 'button';
  tombol.addEventListener('click', klik);
  return tombol;
}

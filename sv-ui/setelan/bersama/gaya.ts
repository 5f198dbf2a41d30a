/** Adds a style sheet to the page once, under its id. It stays for the life of the page. */
export function pasangGaya(id: string, css: string): void {
  if (typeof document === 'undefined' || document.getElementById(id)) return;
  document.head.append(Object.assign(document.createElement('style'), { id, textContent: css }));
}

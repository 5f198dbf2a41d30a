const PENGGANTI: Readonly<Record<string, string>> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Text from outside, fit for page markup and attributes. */
export const amankanHtml = (nilai: unknown): string =>
  String(nilai ?? '').replace(/[&<>"']/g, (huruf) => PENGGANTI[huruf]);

/** A picture address that may be loaded, else an empty text. */
export const saringUrlGambar = (nilai: unknown): string =>
  typeof nilai === 'string' && (nilai.startsWith('https://') || nilai.startsWith('./')) ? nilai : '';

const WARNA_AVATAR = ['#e0533f', '#2f9e57', '#3a7bd5', '#b05cc8', '#d18b1f', '#1a9aa0', '#c8466e', '#6a7f2a'];

export function warnaAvatar(nama: unknown): string {
  let jumlah = 0;
  for (const huruf of String(nama ?? '')) jumlah += huruf.charCodeAt(0);
  return WARNA_AVATAR[jumlah % WARNA_AVATAR.length];
}

/** The initial for an avatar chip. An emoji counts as one letter. */
export function hurufAwal(nama: unknown): string {
  const [huruf = ''] = String(nama || '?').replace(/^@/, '');
  return huruf.toUpperCase();
}

/** Markup of a round chip with the viewer's initial and, over it, the picture as long as it loads. */
export function htmlAvatar(nama: unknown, alamat?: unknown, kelas = 'kit-av'): string {
  const url = saringUrlGambar(alamat);
  const gambar = url.startsWith('https://')
    ? `<img src="${amankanHtml(url)}" alt="" referrerpolicy="no-referrer" onerror="this.remove()">`
    : '';
  return `<i class="${amankanHtml(kelas)}" style="background:${warnaAvatar(nama)}">${amankanHtml(hurufAwal(nama))}${gambar}</i>`;
}

// A setting of the deployment: the bar divides the name into the two words that the banner paints in two colours.
// The default is a reserved name, so that neither the broadcast nor a link sends anybody to a stranger's site.
const [KATA, SISA = ''] = (import.meta.env?.VITE_ALAMAT_WEB ?? 'sor|vani.example').split('|');
const titik = SISA.indexOf('.');
const batas = titik < 0 ? SISA.length : titik;

/** The service's web address as viewers read it. */
export const ALAMAT_WEB = KATA + SISA;

/** The address in pieces, each with its colour. */
export const POTONGAN_ALAMAT: readonly (readonly [teks: string, warna: string])[] = [
  [KATA, '#5A2A14'],
  [SISA.slice(0, batas), '#FF6A1F'],
  [SISA.slice(batas), '#5A2A14'],
];

// The settings of a deployment, taken from the environment of the build.

const daftarAsal = (teks: string) => teks.split(/[\s,]+/).filter(Boolean);

const asalDari = (alamat = '') => (URL.canParse(alamat) ? new URL(alamat).origin : '');

/** The origins from which a control app may frame the game page; the page's own origin is always accepted. */
export const ASAL_UI: readonly string[] = daftarAsal(
  import.meta.env?.VITE_ASAL_UI ?? 'http://localhost:5206 http://127.0.0.1:5206',
);

/** The service's origin where it is not the page's own, "" otherwise. */
export const ASAL_LAYANAN: string = asalDari(import.meta.env?.VITE_SORVANI_API);

/** The origin on which the phone app hosts a game page of its own, "" when there is none. */
export const ASAL_GAME_HP: string = import.meta.env?.VITE_ASAL_GAME_HP ?? '';

/** Whether the deployment has put its own videos of the WIN gifts into `tanjakan2d/video/`. */
export const ADA_VIDEO_WIN: boolean = import.meta.env?.VITE_VIDEO_WIN === '1';

import { RENDER_25 } from './render';

/** A widget of the page HUD in drawing units, with its own scale. */
export interface KotakWidget25 {
  x: number;
  y: number;
  w: number;
  h: number;
  s: number;
}

/** Reading a box makes the page lay itself out, so an answer serves for so long, s. */
const SEGAR = 0.25;
const catatan = new Map<string, { waktu: number; W: number; H: number; kotak: KotakWidget25 | null }>();

const cariDiHud = (pemilih: string) => globalThis.document?.querySelector<HTMLElement>(`#hud ${pemilih}`);

function bacaKotak(nama: string): KotakWidget25 | null {
  const { kanvas, W } = RENDER_25;
  const elemen = kanvas && cariDiHud(nama.startsWith('.') ? nama : `.w[data-w="${nama}"]`);
  if (!kanvas || !elemen || elemen.classList.contains('mati')) return null;
  const luar = kanvas.getBoundingClientRect();
  const { left, top, width, height } = elemen.getBoundingClientRect();
  if (!(luar.width > 0 && width > 0 && height > 0)) return null;
  const f = W / luar.width;
  const s = Number(elemen.style.getPropertyValue('--s')) || 1;
  return { x: (left - luar.left) * f, y: (top - luar.top) * f, w: width * f, h: height * f, s };
}

/** Null for a widget that is missing, switched off or not laid out. A part of one is named by its class, with the dot. */
export function cariKotakWidget(nama: string): Readonly<KotakWidget25> | null {
  const { waktu, W, H } = RENDER_25;
  const ada = catatan.get(nama);
  if (ada && waktu >= ada.waktu && waktu - ada.waktu < SEGAR && ada.W === W && ada.H === H) return ada.kotak;
  const kotak = bacaKotak(nama);
  catatan.set(nama, { waktu, W, H, kotak });
  return kotak;
}

const KELAS_PODIUM = 'tn-poles-podium';

/** While the teams' podium shows, the page HUD and the podium moment give way to it. */
export function tandaiPodiumTim(tampil: boolean): void {
  globalThis.document?.documentElement.classList.toggle(KELAS_PODIUM, tampil);
}

/** The teams' podium shows instead, or the streamer has switched the HUD's result off. */
export const podiumTersembunyi = (): boolean =>
  Boolean(
    globalThis.document?.documentElement.classList.contains(KELAS_PODIUM) ||
      cariDiHud('.h-hasil')?.classList.contains('mati'),
  );

/*
 * Keeps viewers' pictures as small round canvases in a map by address, filled in the background.
 * `ambilAvatar` never waits: it returns what is there, and a new address goes through the queue to
 * one of a few download slots. The result is written into the entry, where a later call finds it,
 * so callers simply ask again whenever they draw.
 */
import { buatKanvas, type KanvasAvatar, UKURAN_AVATAR } from './wajah';

// Viewers' pictures, reduced once and kept small: a flood of new viewers must neither start a flood of downloads nor
// fill the memory.

const ENTRI_MAKS = 160;
const MUAT_MAKS = 4;
const ANTRE_MAKS = 64;
const ULANG_MS = 60_000;
/**
 * One limit for both ways of loading together.
 */
const BATAS_MUAT_MS = 20_000;

interface Entri {
  keadaan: 'memuat' | 'siap' | 'gagal';
  kanvas: KanvasAvatar | null;
  dipakai: number;
  gagalPada: number;
}

const entri = new Map<string, Entri>();
const antre: string[] = [];
let berjalan = 0;

const alamatSah = (alamat: unknown): alamat is string =>
  typeof alamat === 'string' && alamat.length <= 1000 && /^(?:https:\/\/|\.\/|\/[^/])/.test(alamat);

/** A viewer's round picture of 128 px, or null as long as there is none; asking starts the load. */
export function ambilAvatar(alamat: unknown): KanvasAvatar | null {
  if (!alamatSah(alamat)) return null;
  const kini = performance.now();
  const ada = entri.get(alamat);
  if (ada) {
    ada.dipakai = kini;
    // A failed address rests for a minute, then takes the same way as a new one.
    if (ada.keadaan === 'gagal' && kini - ada.gagalPada > ULANG_MS) {
      ada.keadaan = 'memuat';
      antrekan(alamat);
    }
    return ada.kanvas;
  }
  if (entri.size >= ENTRI_MAKS) buangTerlama();
  entri.set(alamat, { keadaan: 'memuat', kanvas: null, dipakai: kini, gagalPada: 0 });
  antrekan(alamat);
  return null;
}

function buangTerlama() {
  let terlama: string | undefined;
  let waktu = Number.POSITIVE_INFINITY;
  for (const [alamat, { keadaan, dipakai }] of entri) {
    // Loading entries are passed over. At most 4 + 64 of them exist, so a full map of 160 has
    // others to give up.
    if (keadaan === 'memuat' || dipakai >= waktu) continue;
    terlama = alamat;
    waktu = dipakai;
  }
  if (terlama !== undefined) entri.delete(terlama);
}

function antrekan(alamat: string) {
  antre.push(alamat);
  // The newest viewers are the ones on the screen.
  if (antre.length > ANTRE_MAKS) entri.delete(antre.shift() as string);
  pompa();
}

function pompa() {
  while (berjalan < MUAT_MAKS && antre.length > 0) {
    const alamat = antre.shift() as string;
    const milik = entri.get(alamat);
    // Only an entry that still waits for its picture may take a slot.
    if (milik?.keadaan !== 'memuat') continue;
    berjalan++;
    // Failures become null here, so the slot is given back and the queue moves on whatever
    // happened.
    muat(alamat)
      .catch(() => null)
      .then((kanvas) => {
        milik.kanvas = kanvas;
        milik.keadaan = kanvas ? 'siap' : 'gagal';
        milik.gagalPada = performance.now();
        berjalan--;
        pompa();
      });
  }
}

async function muat(alamat: string): Promise<KanvasAvatar | null> {
  const sinyal = AbortSignal.timeout(BATAS_MUAT_MS);
  try {
    const jawaban = await fetch(alamat, { credentials: 'omit', referrerPolicy: 'no-referrer', signal: sinyal });
    if (jawaban.ok) {
      const gambar = await createImageBitmap(await jawaban.blob());
      const kanvas = lingkaran(gambar, gambar.width, gambar.height);
      gambar.close();
      return kanvas;
    }
  } catch {
    // Some addresses answer only to picture elements, and some formats only they decode.
  }
  return muatElemen(alamat, sinyal);
}

async function muatElemen(alamat: string, sinyal: AbortSignal): Promise<KanvasAvatar | null> {
  // An abort that has already happened fires no event, so it has to be asked for first.
  if (typeof Image === 'undefined' || sinyal.aborted) return null;
  const gambar = new Image();
  // Must be set before `src`; without it a picture from another host would taint the canvas.
  gambar.crossOrigin = 'anonymous';
  gambar.referrerPolicy = 'no-referrer';
  gambar.decoding = 'async';
  gambar.src = alamat;
  const habis = new Promise<never>((_, gagal) => sinyal.addEventListener('abort', gagal, { once: true }));
  await Promise.race([gambar.decode(), habis]);
  return lingkaran(gambar, gambar.naturalWidth || UKURAN_AVATAR, gambar.naturalHeight || UKURAN_AVATAR);
}

/** The middle of a picture in a circle. */
function lingkaran(gambar: CanvasImageSource, w: number, h: number): KanvasAvatar | null {
  const baru = buatKanvas(UKURAN_AVATAR);
  if (!baru) return null;
  const { kanvas, ctx } = baru;
  const r = UKURAN_AVATAR / 2;
  // The shorter side fills the circle: 400 × 200 is scaled by 0.64 to 256 × 128 and starts at x =
  // -64.
  const skala = UKURAN_AVATAR / Math.min(w, h);
  ctx.imageSmoothingQuality = 'medium';
  ctx.beginPath();
  ctx.arc(r, r, r, 0, Math.PI * 2);
  ctx.clip();
  ctx.drawImage(gambar, r - (w * skala) / 2, r - (h * skala) / 2, w * skala, h * skala);
  return kanvas;
}

/**
 * Counts entries by state; queued addresses are also part of `memuat`.
 */
export function statAvatar() {
  const stat = { total: entri.size, siap: 0, memuat: 0, gagal: 0, antre: antre.length };
  for (const { keadaan } of entri.values()) stat[keadaan]++;
  return stat;
}

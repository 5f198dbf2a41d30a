import './strip-komentar.css';
import { LETAK_KOMENTAR, type LetakKomentar } from '../../shared/letak-komentar';
import { adalahPesanGame } from '../../shared/live/pesan';
import { JAM_TAMPIL, type Jam } from '../jam';
import { pasangLapis } from './lapis';

const MAKS_BARIS = 4;
const UMUR_MS = 20_000;
const PUDAR_MS = 3_000;
const ID_DIINGAT = 200;

export interface BarisKomentar {
  id: string;
  nama: string;
  teks: string;
  /** Time of arrival in ms. */
  diterima: number;
}

export interface StripKomentar {
  /** Whether the comment was taken. */
  pesan(pesan: unknown): boolean;
  setOn(on: boolean): void;
  readonly on: boolean;
  /** Copies of the lines, oldest first. */
  daftar(): BarisKomentar[];
  lepas(): void;
}

/** Control characters and the invisible marks that turn or hide the text around them. */
const TAK_TERLIHAT = /[\u0000-\u001f\u007f\u200b-\u200f\u202a-\u202e\u2066-\u2069]/g;
const rapikan = (nilai: unknown, maks: number) =>
  (typeof nilai === 'string' || typeof nilai === 'number' ? String(nilai) : '')
    .replace(TAK_TERLIHAT, ' ')
    .replace(/\s+/g, ' ')
    .trim()
    .slice(0, maks);

/** Keeps the last viewer comments for their time on the screen. */
export function createStripKomentar({
  jam = JAM_TAMPIL,
  gambar,
  on = true,
}: {
  jam?: Jam;
  gambar?(baris: readonly BarisKomentar[]): void;
  on?: boolean;
} = {}): StripKomentar {
  let baris: BarisKomentar[] = [];
  let waktu: unknown;
  const pernah = new Set<string>();

  function ubah(baru: BarisKomentar[]) {
    if (baru.length !== baris.length || baru.at(-1) !== baris.at(-1)) {
      baris = baru;
      gambar?.(baris);
    }
    jam.clearTimeout(waktu);
    if (baris.length > 0) waktu = jam.setTimeout(buang, Math.max(0, baris[0].diterima + UMUR_MS - jam.now()));
  }
  const buang = () => ubah(baris.filter(({ diterima }) => jam.now() - diterima < UMUR_MS));

  /** True for an id that was seen before; a comment without one is never a repeat. */
  function terulang(id: string) {
    if (id === '') return false;
    if (pernah.has(id)) return true;
    pernah.add(id);
    if (pernah.size > ID_DIINGAT) pernah.delete(pernah.values().next().value ?? '');
    return false;
  }

  return {
    pesan(pesan) {
      if (!on || !adalahPesanGame(pesan) || pesan.t !== 'tn_chat') return false;
      const teks = rapikan(pesan.teks, 120);
      const id = rapikan(pesan.id, 64);
      if (teks === '' || terulang(id)) return false;
      const nama = rapikan(pesan.nama, 32) || 'penonton';
      ubah([...baris, { id, nama, teks, diterima: jam.now() }].slice(-MAKS_BARIS));
      return true;
    },
    setOn(baru) {
      on = baru;
      if (!on) ubah([]);
    },
    get on() {
      return on;
    },
    daftar: () => baris.map((satu) => ({ ...satu })),
    lepas: () => ubah([]),
  };
}

/** The comment strip over the game. */
export function pasangStripKomentar({
  dokumen = document,
  on = true,
  letak,
  jam = JAM_TAMPIL,
}: {
  dokumen?: Document;
  on?: boolean;
  letak?: Partial<LetakKomentar>;
  jam?: Jam;
} = {}): StripKomentar {
  const lapis = pasangLapis(dokumen);
  if (!lapis) return createStripKomentar({ jam, on });
  const wadah = dokumen.createElement('div');
  wadah.className = 'sv-komentar';
  const { x, y, w, h } = { ...LETAK_KOMENTAR, ...letak };
  // A play mode with a layout of its own moves the strip from its style sheet.
  const persen = (nama: string, bagian: number) => `var(--sv-komentar-${nama}, ${bagian * 100}%)`;
  Object.assign(wadah.style, {
    left: persen('x', x),
    top: persen('y', y),
    width: persen('w', w),
    height: persen('h', h),
  });
  lapis.append(wadah);

  const elemen = new Map<BarisKomentar, HTMLElement>();
  let pemudar: ReturnType<typeof setInterval> | undefined;

  function buatElemen({ nama, teks }: BarisKomentar) {
    const baris = dokumen.createElement('div');
    baris.className = 'sv-komentar-baris';
    for (const [kelas, isi] of [
      ['sv-komentar-nama', nama],
      ['sv-komentar-teks', teks],
    ]) {
      const bagian = dokumen.createElement('div');
      bagian.className = kelas;
      bagian.textContent = isi;
      bagian.dir = 'auto';
      baris.append(bagian);
    }
    return baris;
  }

  /** Hides the oldest lines until the rest fit; the newest always stays. */
  function paskan() {
    const semua = [...elemen.values()];
    for (const baris of semua) baris.hidden = false;
    const sela = Number.parseFloat(getComputedStyle(wadah).rowGap) || 0;
    const tinggi = semua.map((baris) => baris.getBoundingClientRect().height + sela);
    let total = tinggi.reduce((a, b) => a + b, -sela);
    for (let i = 0; i < semua.length - 1 && total > wadah.clientHeight + 0.5; i++) {
      semua[i].hidden = true;
      total -= tinggi[i];
    }
  }

  function pudarkan() {
    for (const [{ diterima }, baris] of elemen) {
      const sisa = (diterima + UMUR_MS - jam.now()) / PUDAR_MS;
      baris.style.opacity = sisa >= 1 ? '1' : Math.max(0, sisa).toFixed(2);
    }
  }

  function gambar(daftar: readonly BarisKomentar[]) {
    for (const [satu, baris] of elemen) {
      if (daftar.includes(satu)) continue;
      baris.remove();
      elemen.delete(satu);
    }
    // New lines only ever come at the end, so the elements stay in the order of the list.
    for (const satu of daftar) {
      if (elemen.has(satu)) continue;
      const baris = buatElemen(satu);
      elemen.set(satu, baris);
      wadah.append(baris);
    }
    paskan();
    pudarkan();
    clearInterval(pemudar);
    if (daftar.length > 0) pemudar = setInterval(pudarkan, 400);
  }

  addEventListener('resize', () => setTimeout(paskan, 50));
  return createStripKomentar({ jam, on, gambar });
}

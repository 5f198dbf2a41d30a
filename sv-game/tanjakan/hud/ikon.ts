import { denganElipsis, keKiri } from '../../shared/bersih/nama';
import { ambilMilik, potongAwal } from '../../shared/bersih/saring';
import { fmtAngka } from '../../shared/hud';
import { ADEGAN_25 } from '../../shared/tanjakan/adegan-25d';
import { PERAN_25, perluCermin } from '../../shared/tanjakan/kanvas-25d';
import { adalahKendaraan, KENDARAAN_TINGKAT } from '../../shared/tanjakan/kendaraan';
import { AKSI_TANJAKAN, JENIS_LIKE } from '../../shared/tanjakan/tabel';
import type { TampilanHud } from '../tipe';

export { fmtAngka };

const HADIAH = '🎁';

const EMOJI: Readonly<Record<string, string>> = {
  roket: '🚀',
  nitro: '⚡',
  bensin: '⛽',
  perisai: '🛡️',
  tukang: '🔨',
  sapi: '🐄',
  mobil: '🚙',
  lumpur: '🟤',
  kuras: '💧',
  tnt: '🧨',
  jet: '✈️',
  jetKawan: '✈️',
  badai: '🌪️',
  like: '❤️',
  gokartKawan: '🏎️',
  gokartLawan: '🏎️',
  trukKawan: '🛻',
  trukLawan: '🛻',
  buldoserKawan: '🚜',
  buldoserLawan: '🚜',
};

/** The toast's icon of a kind without a picture. */
export const EMOJI_AKSI = EMOJI;
export const emojiAksi = (kind: string): string => ambilMilik(EMOJI, kind) ?? HADIAH;

/** The kinds whose toast shows the kind's picture; tiered vehicles do too. */
export const JENIS_BERGAMBAR: ReadonlySet<string> = new Set([
  'badai',
  'buldoserKawan',
  'buldoserLawan',
  'gokartKawan',
  'gokartLawan',
  'jet',
  'jetKawan',
  'like',
  'likeMaju',
  'likeMundur',
  'roket',
  'sapi',
  'tnt',
  'trukKawan',
  'trukLawan',
  'mobil',
  'winTambah',
  'winKurang',
  'bensin',
  'kuras',
]);

/** The kinds with an icon picture of their own in the 2.5D look. */
const JENIS_BERIKON_25: ReadonlySet<string> = new Set(
  [...JENIS_BERGAMBAR].filter((kind) => kind !== 'likeMaju' && kind !== 'likeMundur'),
);

/** The variants of the streamer's car that have pictures. */
export const VARIAN_MOBIL: readonly string[] = ['jip', 'mbg', 'angkot', 'pikap', 'sport', 'kopdes'];

const velg = 'host.velg-mobil';
/** The car's sprites in the 2.5D art, and the lettering on its side. */
export const VARIAN_HOST: Readonly<Record<string, { bingkai: string; stiker: readonly string[]; velg: string }>> = {
  mbg: { bingkai: 'host.host-van', stiker: ['MOBIL', 'BERGIZI'], velg },
  jip: { bingkai: 'host.varian-jip', stiker: [], velg },
  angkot: { bingkai: 'host.varian-angkot', stiker: [], velg },
  pikap: { bingkai: 'host.varian-pikap', stiker: [], velg },
  sport: { bingkai: 'host.varian-sport', stiker: [], velg },
  kopdes: { bingkai: 'maju.kopdes', stiker: ['KOPDES'], velg },
};

export type ZonaLive = readonly [kunci: string, label: string, x: number, y: number, w: number, h: number];

/** What the live app covers, in percent of the screen. */
export const ZONA_AMAN_LIVE: Readonly<Record<'tegak' | 'datar', readonly ZonaLive[]>> = {
  tegak: [
    ['atas', 'Info live & banner gift', 0, 0, 100, 9],
    ['komentar', 'Kolom komentar', 0, 76, 75, 24],
  ],
  datar: [
    ['atas', 'Info live & banner gift', 0, 0, 100, 10],
    ['komentar', 'Kolom komentar', 0, 68, 40, 32],
  ],
};

const svg = (isi: string) =>
  `<svg class="ik-svg" viewBox="0 0 24 24" fill="currentColor" aria-hidden="true">${isi}</svg>`;

/** Drawings for skins that hide emoji. */
export const IKON_INLINE = {
  bata: svg('<path d="M2 3h9v5H2zM13 3h9v5h-9zM2 10h4v5H2zM8 10h8v5H8zM18 10h4v5h-4zM2 17h9v5H2zM13 17h9v5h-9z"/>'),
  finish: svg(
    '<path d="M3 2h2v20H3z"/><path fill="#fff" d="M5 3h16v12H5z"/><path fill="#111" d="M5 3h4v4H5zM13 3h4v4h-4zM9 7h4v4H9zM17 7h4v4h-4zM5 11h4v4H5zM13 11h4v4h-4z"/>',
  ),
  pompa: svg(
    '<path fill-rule="evenodd" d="M4 3h10v17h1v2H3v-2h1zm2 2v5h6V5z"/><path fill="none" stroke="currentColor" stroke-width="2" d="M14 12h2a1 1 0 0 1 1 1v4a1.7 1.7 0 0 0 3.4 0V8L17 5"/>',
  ),
} as const;

export const IKON_PIALA = svg(
  '<path fill-rule="evenodd" d="M6 2h12v2h4v3a5 5 0 0 1-5 5 6 6 0 0 1-4 3v3h4v4H7v-4h4v-3a6 6 0 0 1-4-3 5 5 0 0 1-5-5V4h4zM4 6v1a3 3 0 0 0 2 3V6zm16 0h-2v4a3 3 0 0 0 2-3z"/>',
);

export function ikonAksi3d(kind: string): string {
  if (adalahKendaraan(kind)) return `tanjakan25/poles/ikon/${KENDARAAN_TINGKAT[kind].ikon}.webp`;
  if (JENIS_LIKE.has(kind)) return 'aksi/like.webp';
  return `aksi/${Object.hasOwn(AKSI_TANJAKAN, kind) ? kind : 'sapi'}.webp`;
}

const peran = (kind: string) => ambilMilik(PERAN_25, kind);

export function ikonAksi25(kind: string): string {
  const ikon = peran(kind)?.ikon;
  if (ikon) return ikon;
  const like = kind === 'likeMaju' || kind === 'likeMundur';
  return `tanjakan25/ikon/${like ? 'like' : JENIS_BERIKON_25.has(kind) ? kind : 'sapi'}.webp`;
}

export interface IkonBesar {
  src: string;
  /** The picture faces away from its team's way and is drawn mirrored. */
  cermin: boolean;
}

export function ikonBesar25(kind: string): IkonBesar | null {
  const baris = peran(kind);
  const nama = baris?.poles && /\/([^/]+)\.webp$/.exec(baris.ikon ?? '')?.[1];
  return nama ? { src: `tanjakan25/poles/ikon-besar/${nama}.webp`, cermin: perluCermin(nama, baris.tim) } : null;
}

export const ikonMobil25 = (varian: string): string =>
  `tanjakan25/ikon/mobil-${Object.hasOwn(VARIAN_HOST, varian) ? varian : 'mbg'}.webp`;

export function namaAksi25(kind: string, tim: string): string {
  const like = tim === 'bantuan' || tim === 'maju' ? 'likeMaju' : 'likeMundur';
  return peran(kind === 'like' ? like : kind)?.nama ?? '';
}

/** The comic word of a kind's splash card. */
export const komikAksi25 = (kind: string): string => peran(kind)?.komik ?? '';

export const spriteLikeHati = (kind: string, tim: string): string =>
  kind === 'likeMaju' || (kind === 'like' && tim === 'bantuan') ? 'properti.tetes-hati' : 'properti.lumpur-hati';

const TEMA_25: Readonly<Record<string, string>> = {
  'Padang rumput': 'Siang',
  Gurun: 'Sore',
  Salju: 'Mendung',
  Bulan: 'Malam',
};
const namaTema25 = (nama: string): string => ambilMilik(TEMA_25, nama) ?? nama;

/** "Ronde 4 · Sore". In the side view the sky goes by the place on the road, not by the round. */
export function teksRonde(nomor: number, tema: string, tampilan: TampilanHud): string {
  const ronde = `Ronde ${fmtAngka(nomor)}`;
  if (tampilan === '3d') return `${ronde} · ${tema}`;
  return ADEGAN_25.tampilanElem === '2d' ? ronde : `${ronde} · ${namaTema25(tema)}`;
}

const RUJUKAN: Readonly<Record<string, string>> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** Escapes a text for markup. The apostrophe stays: attributes that hold such a text need double quotes. */
export const amankanTeksHud = (teks: unknown): string => String(teks ?? '').replace(/[&<>"]/g, (c) => RUJUKAN[c]);

/** The start of a name from outside. One that runs from right to left doesn't turn the figures around it. */
export function potongNama(nama: unknown, maks: number): string {
  const utuh = String(nama ?? '');
  const awal = utuh.length > maks ? denganElipsis(potongAwal(utuh, maks - 1).trimEnd()) : utuh;
  return keKiri(awal) ? `\u2068${awal}\u2069` : awal;
}

/** A picture address from settings or messages when it is a safe one, else "". */
export const urlGambarAman = (alamat: unknown): string =>
  typeof alamat === 'string' && /^(?:https?:\/\/|\.?\/|aksi\/)/.test(alamat) ? alamat : '';

/** Sets the unit of a metres text in a small element. */
export function pisahSatuanM(teks: unknown): string {
  const isi = String(teks ?? '');
  const angka = /^(.*?)( ?m)$/s.exec(isi);
  return angka ? `${amankanTeksHud(angka[1])}<small>${angka[2]}</small>` : amankanTeksHud(isi);
}

/** A showcase card of a major release. Paths are relative to the control app's page. */
export interface KartuRilis {
  judul: string;
  lencana?: string;
  /** Id of the game that the card is about. */
  game?: string;
  logo?: string;
  /** A line icon, on cards without a logo. */
  ikon?: string;
  poster?: string;
  video?: string;
  alt?: string;
  gambar2?: { src: string; alt: string };
  isi: string[];
  poin?: string[];
  tombol?: string;
}

/** One release. Texts may hold bold words between double asterisks. */
export interface EntriKabarRilis {
  /** Three numbers joined by points; the oldest entry names a series. */
  versi: string;
  /** ISO date; absent on the series. */
  tanggal?: string;
  label?: string;
  periode?: string;
  judul?: string;
  ringkas: string;
  baru: string[];
  splash?: KartuRilis[];
}

/** Newest first. The first entry is the app's own version and the phone's release notice. */
export const KABAR_RILIS: readonly EntriKabarRilis[] = [
  {
    versi: '3.21.1',
    tanggal: '2026-11-04',
    ringkas:
      'Aplikasi HP: pemberitahuan kabar di HP, suara bacaan saat live dari HP, game Roblox bisa dikendalikan dari HP, dan Tanjakan 2D / 2.5D di HP.',
    baru: ['**Tanjakan 2D dan 2.5D di HP** — pilihan tampilan di HP sama dengan PC, dengan tombol sentuh GAS / REM'],
  },
];

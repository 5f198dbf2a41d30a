import type { Page } from 'playwright-core';
import type { Ukuran } from '../ukuran';

/** An action as `SV.kirim` takes it. */
export type AksiBench = readonly [kind: string, koin?: number];

/** A state of the game whose frames are measured. Scenes follow each other in one page. */
export interface Adegan {
  nama: string;
  /** Runs in the page before the scene: it sees `SV` and nothing of its file. */
  mulai?(): unknown;
  /** Given in turn, each by another viewer, all through the scene; with `sekali` each only once, at its start. */
  gift?: { perDetik: number; aksi: readonly AksiBench[]; penonton?: number; sekali?: boolean };
  /** Seconds of play before the nine that are measured; 3 unless given. */
  ancang?: number;
  batas: {
    /** The median frame, ms of processor time. */
    skrip: number;
    /** The most draw calls and triangles of a frame, for 3D. */
    panggilan?: number;
    segitiga?: number;
    /** Shader programs that the scene may compile. */
    program?: number;
  };
}

/** A core that runs without a page, in Node. */
export interface LajuInti {
  nama: string;
  /** Makes a game; the result plays it for so many seconds. */
  buat(): (detik: number) => void;
  /** Length of one run: enough for a few tenths of a second of processor time. */
  detik: number;
  /** The least that it must reach, as a multiple of real time. */
  batas: number;
}

/** A game in one of its modes. Every file in `bench/game/` exports one as `BARIS`. */
export interface BarisBench {
  judul: string;
  /** The page's address after the "?". */
  query: string;
  /** The frame rate at which the phone app runs this game. */
  fps: 30 | 60;
  /** Runs in the page once it has loaded. */
  siapkan?(): unknown;
  adegan: readonly Adegan[];
  /** Twenty rounds with one of each of these actions must leave nothing behind. */
  ronde: {
    aksi: readonly AksiBench[];
    /** Runs in the page after `rondeBaru`. */
    mulai?(): unknown;
  };
  /** KB: compressed script, pictures up to the end, pictures before play, all files but script. */
  unduhan: { skrip: number; gambar: number; gambarAwal?: number; berkas?: number };
  inti?: readonly LajuInti[];
  /** The game's own figures; the page is still open. */
  lain?(hal: Page): Promise<Ukuran[]> | Ukuran[];
}

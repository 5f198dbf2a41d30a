import type { Ctx } from '../../mesin/kanvas';
import type { LetakKartu } from '../../mesin/kartu/gerak';
import type { KartuGiftLomba } from '../../mesin/pentas';
import type { LetakJalur, PoseJalur } from '../jalur/pose';
import type { JangkarJalur } from '../jalur/titik';
import type { AksiTempel, ProyektilAksi } from '../keadaan';
import type { PentasPacu3 } from '../pentas';
import type { NamaPosePenari } from '../seni/daftar';

/** Behind the boat, in front of it, and above all that is on it. */
export type LapisAksi = 'belakang' | 'depan' | 'atas';

/** The host's boat at this moment. The record is refilled for every hook, so nothing of it may be kept. */
export interface KonteksJalur {
  readonly pentas: PentasPacu3;
  readonly ctx: Ctx;
  readonly jalur: PoseJalur;
  jangkar(nama: JangkarJalur): Readonly<LetakJalur>;
  /** The race time, and the quality's factor on particle counts. */
  t: number;
  q: number;
}

export interface KonteksAksi extends KonteksJalur {
  /** Seconds since the run started. */
  umur: number;
  /** From 0 to 1: the entrance, and the exit after the run has ended. */
  u: number;
  keluar: number;
  /** The running streams, as far as copies are shown for them. */
  n: number;
}

type KaitAksi = (rec: AksiTempel, k: KonteksAksi) => void;

/** A little scene of its own in which an action leaves. */
export interface EpilogAksi {
  dur: number;
  /** The boat's shift that it holds for its length. */
  geserJalur?(rec: AksiTempel): number;
  perbarui?: KaitAksi;
  gambar: KaitAksi;
}

/** An action's scene. Drawing hooks work in a saved context. */
export interface EntriAnimasiAksi {
  jangkar: JangkarJalur;
  lapis: LapisAksi;
  /** The sound of a hit. */
  kena: string;
  /** The sticker that stands in when the scene fails: its height, and its place from the anchor. */
  ukuran?: number;
  geser?: readonly [dx: number, dy: number];
  /** A like's mark, for which no sticker stands in. */
  hati?: boolean;
  /** While it is the dominant stream: degrees by which the bow rises, and the boat's lift. */
  angguk?: number;
  angkat?: number;
  /** At the first hit: the dancer's pose, a shout, a shake, and a flash from below. */
  reaksi?: NamaPosePenari;
  seru?: string;
  goyang?: number;
  kilat?: readonly [kuat: number, warna: string];
  /** How far it moves the boat forward, asked in every step of its run. */
  geserJalur?(rec: AksiTempel, k: KonteksAksi): number;
  /** Every step of its run, and once when the last stream has ended. */
  perbarui?: KaitAksi;
  selesai?: KaitAksi;
  /** Also through the exit, unless an epilogue has taken over. */
  gambar: KaitAksi;
  /** `maju` is the flight's progress, from 0 to 1. */
  proyektil?(k: KonteksJalur, maju: number, benda: ProyektilAksi): void;
  epilog?: EpilogAksi;
  /** Draws the big splash; false leaves that to the plain picture. */
  splash?(pentas: PentasPacu3, kartu: KartuGiftLomba, letak: Readonly<LetakKartu>): boolean;
}

/*
 * Builds the file table and the sprite table of the big tier icons from the keys of `POTONG_IKON`,
 * so one new crop row adds an entry to both. The crop shares are applied by whoever draws the
 * icon; the sprites themselves describe the whole square.
 */
import type { Kotak25 } from './kotak';
import type { Berkas25, EntriAtlas } from './tipe';

/**
 * Turns the shares into pixels: `maju-1` is visible from 0 to 0.85 of the width, about 435 of 512.
 */
const SISI = 512;
/** About what one of them weighs. */
const BYTE = 42_000;

/** The visible part of each big tier icon, as shares of its side. Fit this box into a slot, not the square. */
export const POTONG_IKON: Readonly<Record<string, Kotak25>> = {
  'maju-1': [0, 0.127, 0.85, 0.953],
  'maju-5': [0, 0.135, 0.963, 0.953],
  'maju-10': [0, 0.135, 0.867, 0.953],
  'maju-20': [0, 0.135, 0.949, 0.953],
  'maju-30': [0, 0.135, 0.949, 0.953],
  'maju-99': [0, 0.115, 0.949, 0.953],
  'maju-199': [0, 0.098, 0.85, 0.953],
  'maju-299': [0, 0.131, 0.926, 0.953],
  'maju-499': [0, 0.135, 0.938, 0.953],
  'maju-999': [0, 0.135, 0.959, 0.953],
  'mundur-1': [0.061, 0.135, 1, 0.953],
  'mundur-5': [0.115, 0.135, 1, 0.953],
  'mundur-10': [0.049, 0.135, 1, 0.953],
  'mundur-20': [0.059, 0.131, 1, 0.953],
  'mundur-30': [0.049, 0.133, 1, 0.953],
  'mundur-99': [0.055, 0.049, 1, 0.953],
  'mundur-199': [0.059, 0.061, 1, 0.953],
  'mundur-299': [0.15, 0.063, 1, 0.953],
  'mundur-499': [0.049, 0.135, 1, 0.953],
  'mundur-999': [0.035, 0.053, 1, 0.953],
};

const NAMA = Object.keys(POTONG_IKON);
/**
 * Both tables call this, so a sprite's `b` cannot differ from its file's key.
 */
const berkasIkon = (nama: string) => `poles/ikon-besar/${nama}.webp`;

export const BERKAS_IKON_BESAR: Readonly<Record<string, Berkas25>> = Object.fromEntries(
  NAMA.map((nama) => [berkasIkon(nama), { w: SISI, h: SISI, byte: BYTE }]),
);

export const GAMBAR_IKON_BESAR: Readonly<Record<string, EntriAtlas>> = Object.fromEntries(
  NAMA.map((nama) => [
    `poles.ikonb.${nama}`,
    { b: berkasIkon(nama), w: SISI, h: SISI, pivot: [SISI / 2, SISI / 2], k: 1, grup: 'polesSplash' },
  ]),
);

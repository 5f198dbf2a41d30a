import type { Kotak } from '../../shared/tanjakan/tabel';
import { buatDaftarKotak } from '../daftar-kotak';

/** Between a label and what it keeps clear of, px. */
const SELA = 4;
/** What is left of that gap by rounding still counts as clear. */
const SENTUH = SELA - 0.5;
/** From the edge of the screen, px. */
const TEPI = 2;
/** Of two places that are about as near, a label keeps the one that it has. */
const SETIA = 0.8;
/** Two labels change places in a stack only when the other order is better by so much, px: they sway with the road. */
const TUKAR = 20;
/** Further to the side nobody would know whose label it is. It takes one past a gift list, as a part of the width. */
const SAMPING_MAKS = 0.33;
/** Up, a stack may fill the sky: a name that is far from its vehicle is better than none. A part of the height. */
const NAIK_MAKS = 0.45;
/** One that was left out comes back only when there is more room than it needs. */
const KEMBALI = 0.8;

/** `x` is its centre, `y` its lower edge: first where it belongs, then where it has room. `laluX`: a frame ago. */
export interface LabelBertempat {
  w: number;
  h: number;
  x: number;
  y: number;
  laluX: number;
  /** There is room for it near where it belongs. */
  muat: boolean;
  /** The higher, the earlier it gets its place. */
  giliran: number;
}

/**
 * Stacks labels over what they name, where they cover neither each other nor anything else. When there is no room for
 * that they cover what only comes and goes.
 */
export function buatTempatLabel() {
  /** What comes and goes, what always stands there, what the view shows, then the labels that have their place. */
  const { daftar: kotak, kosongkan, tambah } = buatDaftarKotak();
  let tetapDari = 0;
  let lainDari = 0;
  let lebar = 0;
  let tinggi = 0;
  let terbaik = 0;
  let xBaru = 0;
  let yBaru = 0;

  const sebaris = (x: number, w: number, k: Kotak) => x + w / 2 > k.x - SENTUH && x - w / 2 < k.x + k.w + SENTUH;

  /** Puts a label on top of what stands below it at `x`, and keeps that place when it is the best yet. */
  function tumpuk(label: LabelBertempat, x: number, dari: number) {
    const { w, h } = label;
    const samping = Math.abs(x - label.x);
    if (samping > SAMPING_MAKS * lebar || x < w / 2 + TEPI || x > lebar - w / 2 - TEPI) return;
    const pindah = samping + SETIA * Math.abs(x - label.laluX);
    if (pindah >= terbaik) return;
    let { y } = label;
    for (let i = lainDari; i < kotak.length; i++) if (sebaris(x, w, kotak[i])) y = Math.min(y, kotak[i].y - SELA);
    for (let i = dari; i < lainDari; i++) {
      const k = kotak[i];
      if (!sebaris(x, w, k) || y <= k.y - SENTUH || y - h >= k.y + k.h + SENTUH) continue;
      y = k.y - SELA;
      i = dari - 1;
    }
    const naikMaks = NAIK_MAKS * tinggi * (label.muat ? 1 : KEMBALI);
    if (y < Math.max(h, label.y - naikMaks)) return;
    const harga = pindah + label.y - y;
    if (harga >= terbaik) return;
    terbaik = harga;
    xBaru = x;
    yBaru = y;
  }

  /** Whether there is a place near by that covers nothing from `dari` on. */
  function cari(label: LabelBertempat, dari: number): boolean {
    terbaik = Number.POSITIVE_INFINITY;
    tumpuk(label, label.x, dari);
    for (let i = dari; i < kotak.length; i++) {
      const { x, w } = kotak[i];
      tumpuk(label, x - SELA - label.w / 2, dari);
      tumpuk(label, x + w + SELA + label.w / 2, dari);
    }
    return terbaik < Number.POSITIVE_INFINITY;
  }

  const temukan = (label: LabelBertempat) => cari(label, 0) || cari(label, tetapDari);

  /** The lowest first, and before those that have to stand beside what they name. */
  function urutkan(semua: LabelBertempat[]) {
    for (const label of semua) {
      label.x = Math.max(label.w / 2 + TEPI, Math.min(label.x, lebar - label.w / 2 - TEPI));
      label.y = Math.max(label.h, Math.min(label.y, tinggi));
      label.giliran = temukan(label) ? yBaru - Math.abs(xBaru - label.x) : Number.NEGATIVE_INFINITY;
    }
    for (let i = 1; i < semua.length; i++) {
      const label = semua[i];
      let j = i;
      for (; j > 0 && label.giliran > semua[j - 1].giliran + TUKAR; j--) semua[j] = semua[j - 1];
      semua[j] = label;
    }
  }

  return {
    /** Begins a frame on a screen of this size. */
    mulai(w: number, h: number, sesekali: readonly Kotak[], tetap: readonly Kotak[]) {
      lebar = w;
      tinggi = h;
      kosongkan();
      for (const { x, y, w, h } of sesekali) tambah(x, y, w, h);
      tetapDari = kotak.length;
      for (const { x, y, w, h } of tetap) tambah(x, y, w, h);
      lainDari = kotak.length;
    },
    /** Keeps the labels off a part of the picture, and above it. */
    halangi: tambah,
    /** Gives all labels their places; the list keeps their order for the next frame. */
    tata(semua: LabelBertempat[]) {
      urutkan(semua);
      for (const label of semua) {
        label.muat = temukan(label);
        if (!label.muat) continue;
        label.x = xBaru;
        label.y = yBaru;
        tambah(xBaru - label.w / 2, yBaru - label.h, label.w, label.h);
      }
    },
  };
}

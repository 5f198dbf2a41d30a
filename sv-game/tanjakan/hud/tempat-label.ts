import type { Kotak } from '../../shared/tanjakan/tabel';

/** Between a label and what it keeps clear of, px. */
const SELA = 4;
/** What is left of that gap by rounding still counts as clear. */
const SENTUH = SELA - 0.5;
/** From the edge of the screen, px. */
const TEPI = 2;
/** Of two places that are about as near, a label keeps the one that it has. */
const SETIA = 0.5;

/** `x` is its centre, `y` its lower edge: first where it belongs, then where it has room. `laluX`, `laluY`: a frame ago. */
export interface LabelBertempat {
  w: number;
  h: number;
  x: number;
  y: number;
  laluX: number;
  laluY: number;
}

/**
 * Gives labels their places, one after the other: the nearest where they cover neither each other nor anything else.
 * Where there is no room for that they cover what only comes and goes, and at the last what always stands there.
 */
export function buatTempatLabel() {
  /** What comes and goes, what always stands there, then the labels that have their place. */
  const kotak: Kotak[] = [];
  const kotakLabel: Kotak[] = [];
  let tetapDari = 0;
  let labelDari = 0;
  let lebar = 0;
  let tinggi = 0;
  let terbaik = 0;
  let xBaru = 0;
  let yBaru = 0;

  function penghalang(x: number, y: number, { w, h }: LabelBertempat, dari: number): Kotak | undefined {
    for (let i = dari; i < kotak.length; i++) {
      const k = kotak[i];
      const samping = x + w / 2 > k.x - SENTUH && x - w / 2 < k.x + k.w + SENTUH;
      if (samping && y > k.y - SENTUH && y - h < k.y + k.h + SENTUH) return k;
    }
  }

  /** Slides a label up or down from where it belongs until it is clear, and keeps that place when it is the best yet. */
  function luncurkan(label: LabelBertempat, x: number, naik: boolean, dari: number) {
    const jauhX = Math.abs(x - label.x) + SETIA * Math.abs(x - label.laluX);
    let { y } = label;
    while (y >= label.h && y <= tinggi) {
      if (jauhX + Math.abs(y - label.y) >= terbaik) return;
      const halangan = penghalang(x, y, label, dari);
      if (!halangan) {
        const harga = jauhX + Math.abs(y - label.y) + SETIA * Math.abs(y - label.laluY);
        if (harga >= terbaik) return;
        terbaik = harga;
        xBaru = x;
        yBaru = y;
        return;
      }
      y = naik ? halangan.y - SELA : halangan.y + halangan.h + SELA + label.h;
    }
  }

  function coba(label: LabelBertempat, x: number, dari: number) {
    if (x < label.w / 2 + TEPI || x > lebar - label.w / 2 - TEPI) return;
    luncurkan(label, x, true, dari);
    luncurkan(label, x, false, dari);
  }

  /** Whether there is a place that covers nothing from `dari` on. */
  function cari(label: LabelBertempat, dari: number): boolean {
    terbaik = Number.POSITIVE_INFINITY;
    coba(label, label.x, dari);
    for (let i = dari; i < kotak.length; i++) {
      const { x, w } = kotak[i];
      coba(label, x - SELA - label.w / 2, dari);
      coba(label, x + w + SELA + label.w / 2, dari);
    }
    return terbaik < Number.POSITIVE_INFINITY;
  }

  return {
    /** Begins a frame on a screen of this size. */
    mulai(w: number, h: number, sesekali: readonly Kotak[], tetap: readonly Kotak[]) {
      lebar = w;
      tinggi = h;
      kotak.length = 0;
      for (const satu of sesekali) kotak.push(satu);
      tetapDari = kotak.length;
      for (const satu of tetap) kotak.push(satu);
      labelDari = kotak.length;
    },
    taruh(label: LabelBertempat) {
      const { w, h } = label;
      label.x = Math.max(w / 2 + TEPI, Math.min(label.x, lebar - w / 2 - TEPI));
      label.y = Math.max(h, Math.min(label.y, tinggi));
      if (cari(label, 0) || cari(label, tetapDari) || cari(label, labelDari)) {
        label.x = xBaru;
        label.y = yBaru;
      }
      const urutan = kotak.length - labelDari;
      kotakLabel[urutan] ??= { x: 0, y: 0, w: 0, h: 0 };
      const milik = kotakLabel[urutan];
      milik.x = label.x - w / 2;
      milik.y = label.y - h;
      milik.w = w;
      milik.h = h;
      kotak.push(milik);
    },
  };
}

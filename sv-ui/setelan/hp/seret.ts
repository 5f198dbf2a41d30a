import { type PointerEvent, useRef, useState } from 'react';
import { posisiSeretUrut } from './model-baris';

interface Seret {
  id: string;
  i: number;
  ke: number;
  y0: number;
  /** Measured once, so that no move of the finger reads the layout. */
  pusat: number[];
  jari: number;
}

const DIAM = { id: '', dy: 0, ke: -1 };

/** Drags one of a list's `data-urut` rows by its handle. `pindah` hears of it on release, if the place has changed. */
export function pakaiSeretUrutHp(pindah: (id: string, ke: number) => void) {
  const [geser, aturGeser] = useState(DIAM);
  const seret = useRef<Seret | null>(null);

  function mulai(e: PointerEvent, id: string, i: number, daftar: Element | null): void {
    if (!daftar || !e.isPrimary || e.button) return;
    const pusat = [...daftar.querySelectorAll('[data-urut]')].map((baris) => {
      const { top, height } = baris.getBoundingClientRect();
      return top + height / 2;
    });
    seret.current = { id, i, ke: i, y0: e.clientY, pusat, jari: e.pointerId };
    try {
      e.currentTarget.setPointerCapture(e.pointerId);
    } catch {
      // The pointer is gone already; its release still ends the drag.
    }
    aturGeser({ id, dy: 0, ke: i });
  }

  function gerak(e: PointerEvent): void {
    const kini = seret.current;
    if (kini?.jari !== e.pointerId) return;
    const dy = e.clientY - kini.y0;
    kini.ke = posisiSeretUrut(kini.pusat, kini.i, kini.pusat[kini.i] + dy);
    aturGeser({ id: kini.id, dy, ke: kini.ke });
  }

  function lepas(e: PointerEvent): void {
    const kini = seret.current;
    if (kini?.jari !== e.pointerId) return;
    seret.current = null;
    if (kini.ke !== kini.i) pindah(kini.id, kini.ke);
    aturGeser(DIAM);
  }

  return { geser, mulai, gerak, lepas };
}

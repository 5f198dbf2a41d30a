import { type RefObject, useEffect, useRef, useState } from 'react';

export interface Draf<T> {
  /** What is being typed; null while no edit is pending. */
  isi: T | null;
  ketik: (isi: T) => void;
  /** Ends the edit and returns what was typed. A second event that ends the same edit gets null. */
  ambil: () => T | null;
}

/** A pending edit. Enter, the change event and leaving the field may all follow before the next drawing. */
export function pakaiDraf<T>(): Draf<T> {
  const kini = useRef<T | null>(null);
  const [isi, aturIsi] = useState<T | null>(null);
  const atur = (baru: T | null) => {
    kini.current = baru;
    aturIsi(baru);
  };
  return {
    isi,
    ketik: atur,
    ambil() {
      const terakhir = kini.current;
      if (terakhir !== null) atur(null);
      return terakhir;
    },
  };
}

/** Calls `selesai` on the field's own change event; React's `onChange` means every keystroke. */
export function pakaiUbahAsli(field: RefObject<HTMLElement | null>, selesai: () => void): void {
  const terbaru = useRef(selesai);
  useEffect(() => {
    terbaru.current = selesai;
  });
  useEffect(() => {
    const elemen = field.current;
    const ubah = () => terbaru.current();
    elemen?.addEventListener('change', ubah);
    return () => elemen?.removeEventListener('change', ubah);
  }, [field]);
}

import { type CSSProperties, type PointerEvent, type TouchEvent, useRef, useState } from 'react';
import { jepit, keRekam } from '../../../sv-game/shared/bersih/saring';
import { bacaHp, simpanHp } from '../../host/simpanan-hp';

/** The place of a draggable item: fractions of the width and height that it leaves free. */
export interface PosisiSeret {
  x: number;
  y: number;
}

/** Pixels that turn a tap into a drag. */
const AMBANG_SERET = 8;
/** Browsers may send a click after a drag or a tap that has counted; ms in which it does not count. */
const JEDA_KLIK_MS = 400;

const batasSatu = (nilai: number): number => jepit(nilai, 0, 1);

function bacaPosisiSeret(kunci: string): PosisiSeret | null {
  try {
    const { x, y } = keRekam(JSON.parse(bacaHp(kunci)));
    if (Number.isFinite(x) && Number.isFinite(y)) return { x: batasSatu(x as number), y: batasSatu(y as number) };
  } catch {}
  return null;
}

/** A pointer that holds the item. */
interface Pegangan {
  id: number;
  /** Where in the item it took hold, and on which spot of the screen. */
  dx: number;
  dy: number;
  awalX: number;
  awalY: number;
  lebar: number;
  tinggi: number;
  /** Set once it has become a drag. */
  posisi?: PosisiSeret;
}

/**
 * Lets an item be dragged over the whole screen; this phone remembers its place under `kunci`. Spread `pegang` on the
 * element and give it the style `gaya(width, height)`.
 */
export function pakaiSeret(kunci: string, bawaan: PosisiSeret, onKlik?: () => void) {
  const [terseret, aturPosisi] = useState(() => bacaPosisiSeret(kunci));
  const posisi = terseret ?? bawaan;
  const pegangan = useRef<Pegangan | null>(null);
  const selesai = useRef(Number.NEGATIVE_INFINITY);

  const pegang = {
    onPointerDown({ currentTarget, pointerId: id, clientX, clientY }: PointerEvent) {
      const { left, top, width: lebar, height: tinggi } = currentTarget.getBoundingClientRect();
      pegangan.current = { id, dx: clientX - left, dy: clientY - top, awalX: clientX, awalY: clientY, lebar, tinggi };
      try {
        currentTarget.setPointerCapture(id);
      } catch {}
    },
    onPointerMove({ pointerId, clientX, clientY }: PointerEvent) {
      const p = pegangan.current;
      if (p?.id !== pointerId) return;
      if (!p.posisi && Math.hypot(clientX - p.awalX, clientY - p.awalY) < AMBANG_SERET) return;
      p.posisi = {
        x: batasSatu((clientX - p.dx) / Math.max(1, innerWidth - p.lebar)),
        y: batasSatu((clientY - p.dy) / Math.max(1, innerHeight - p.tinggi)),
      };
      aturPosisi(p.posisi);
    },
    onPointerUp({ pointerId, pointerType, timeStamp }: PointerEvent) {
      const p = pegangan.current;
      pegangan.current = null;
      if (p?.id !== pointerId || (!p.posisi && pointerType === 'mouse')) return;
      selesai.current = timeStamp;
      if (p.posisi) simpanHp(kunci, JSON.stringify(p.posisi));
      else onKlik?.();
    },
    // Of a tap beside another finger, as on a game's pedal, browsers make no click. So they shall make none of any tap.
    onTouchEnd: (e: TouchEvent) => e.preventDefault(),
    onPointerCancel() {
      pegangan.current = null;
    },
    onClick({ timeStamp }: { timeStamp: number }) {
      if (timeStamp - selesai.current >= JEDA_KLIK_MS) onKlik?.();
    },
  };
  const gaya = (lebar: number, tinggi: number): CSSProperties => ({
    left: `calc((100vw - ${lebar}px) * ${posisi.x})`,
    top: `calc((100dvh - ${tinggi}px) * ${posisi.y})`,
  });
  return { posisi, pegang, gaya };
}

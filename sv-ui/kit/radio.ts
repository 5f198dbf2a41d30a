import type { KeyboardEvent } from 'react';

const LANGKAH: Partial<Record<string, number>> = { ArrowRight: 1, ArrowDown: 1, ArrowLeft: -1, ArrowUp: -1 };

/** Arrow keys move the choice inside a radio group made of buttons, as they do among native radio buttons. */
export function geserRadio(e: KeyboardEvent<HTMLElement>): void {
  const langkah = LANGKAH[e.key];
  const tombol = [...e.currentTarget.querySelectorAll<HTMLButtonElement>('[role="radio"]:not(:disabled)')];
  const kini = tombol.indexOf(e.target as HTMLButtonElement);
  if (!langkah || kini < 0) return;
  e.preventDefault();
  const tujuan = tombol.at((kini + langkah) % tombol.length);
  tujuan?.focus();
  tujuan?.click();
}

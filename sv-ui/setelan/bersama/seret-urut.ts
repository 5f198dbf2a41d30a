import { type DragEvent, useState } from 'react';

/** The row that is dragged, its group, and the row above or below which it would land. */
const DIAM = { id: '', gol: '', atas: '', bawah: '' };

/** Lets rows be dragged into another order, each within its own group. */
export function pakaiSeretUrut(onPindah: (id: string, tujuan: string, sesudah: boolean) => void) {
  const [{ id: seret, gol, atas, bawah }, atur] = useState(DIAM);

  const props = (id: string, golBaris: string) => ({
    draggable: true,
    onDragStart({ dataTransfer }: DragEvent) {
      dataTransfer.effectAllowed = 'move';
      dataTransfer.setData('text/plain', id);
      atur({ ...DIAM, id, gol: golBaris });
    },
    onDragOver(e: DragEvent) {
      if (!seret || golBaris !== gol || id === seret) return;
      e.preventDefault();
      const { top, height } = e.currentTarget.getBoundingClientRect();
      const diBawah = e.clientY > top + height / 2;
      if ((diBawah ? bawah : atas) !== id) atur({ id: seret, gol, atas: diBawah ? '' : id, bawah: diBawah ? id : '' });
    },
    onDrop(e: DragEvent) {
      if (seret && (atas === id || bawah === id)) {
        e.preventDefault();
        onPindah(seret, id, bawah === id);
      }
      atur(DIAM);
    },
    onDragEnd: () => atur(DIAM),
  });

  return { atas, bawah, seret, props };
}

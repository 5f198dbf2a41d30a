import { tambah } from './elemen';

const TOMBOL = [
  ['kiri', '◀', 'geser kiri'],
  ['kanan', '▶', 'geser kanan'],
  ['lompat', 'LOMPAT', 'lompat'],
] as const;

type NamaTombol = (typeof TOMBOL)[number][0];

export interface KendaliSentuh {
  tekanSentuh(tombol: NamaTombol): void;
  lepasSentuh(tombol: NamaTombol): void;
}

export function pasangTombol(akar: HTMLElement, kendali?: KendaliSentuh): void {
  const lapis = tambah(akar, 'zb-lapis-tombol');
  for (const [nama, teks, label] of TOMBOL) {
    const tombol = lapis.appendChild(document.createElement('button'));
    tombol.className = `zb-tombol zb-tombol-${nama}`;
    tombol.textContent = teks;
    tombol.setAttribute('aria-label', label);
    tombol.oncontextmenu = (ev) => ev.preventDefault();
    tombol.onpointerdown = (ev) => {
      ev.preventDefault();
      try {
        tombol.setPointerCapture(ev.pointerId);
      } catch {
        // The finger is already gone.
      }
      tombol.classList.add('on');
      kendali?.tekanSentuh(nama);
    };
    tombol.onpointerup = tombol.onpointercancel = () => {
      tombol.classList.remove('on');
      kendali?.lepasSentuh(nama);
    };
  }
}

// Builds the elements of a HUD, and writes to them only what has changed.
import './penulis.css';
import { buatElemen } from '../elemen';

/** Appends an element. `isi` is markup of our own, never a viewer's text. */
export function tambah(induk: Element, kelas: string, isi = ''): HTMLElement {
  const el = document.createElement('div');
  el.className = kelas;
  el.innerHTML = isi;
  return induk.appendChild(el);
}

/** Makes an element ready for a viewer's name: one that is too long is cut where it ends, also if it runs to the left. */
export function untukNama<E extends HTMLElement>(el: E): E {
  el.dir = 'auto';
  return el;
}

/** Writes a line that ends in a viewer's name into an element of the class "akhir-nama": only the name is cut. */
export const tulisAkhirNama = (el: Element, awal: string, nama: string): void =>
  el.replaceChildren(awal, untukNama(buatElemen('span', '', nama)));

/** A writer that does its work only when the value differs from the last one. */
export function bilaBerubah<T>(tulis: (nilai: T) => void): (nilai: T) => void {
  let terakhir: T | undefined;
  return (nilai) => {
    if (nilai === terakhir) return;
    terakhir = nilai;
    tulis(nilai);
  };
}

export const penulisTeks = <T>(el: Element, bentuk: (nilai: T) => string = String) =>
  bilaBerubah<T>((nilai) => {
    el.textContent = bentuk(nilai);
  });

export const penulisHtml = (el: Element) =>
  bilaBerubah<string>((isi) => {
    el.innerHTML = isi;
  });

export const penulisKelas = (el: Element, kelas: string) =>
  bilaBerubah<boolean>((ada) => el.classList.toggle(kelas, ada));

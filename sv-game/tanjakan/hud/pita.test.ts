import { afterEach, expect, it, vi } from 'vitest';
import type { KonteksHud } from './konteks';
import { buatPita } from './pita';

vi.mock('./rintangan', () => ({ kotakKomentar: () => [] }));

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

/** An element that knows the texts written into it. */
function buatEl() {
  const isi = new Map<string, { innerHTML: string }>();
  const querySelector = (pemilih: string) => {
    if (!isi.has(pemilih)) isi.set(pemilih, { innerHTML: '' });
    return isi.get(pemilih);
  };
  return { querySelector, classList: { add() {} }, style: {}, remove() {}, offsetHeight: 1, offsetTop: 0 };
}

it('shows who gives more than all who wait next, also when the line is full', () => {
  vi.useFakeTimers();
  vi.stubGlobal('document', { createElement: buatEl });
  const tampil: ReturnType<typeof buatEl>[] = [];
  const lapis = { append: (el: ReturnType<typeof buatEl>) => tampil.push(el), clientHeight: 1, clientWidth: 1 };
  const k = { el: () => lapis, gambarAksi: () => '', namaAksi: () => '', skala: 1 };
  const pita = buatPita(k as unknown as KonteksHud);
  for (const by of ['Ani', 'Budi', 'Cici', 'Dedi', 'Eka', 'Sultan']) {
    pita.tambah({ kind: 'keretaKelinci', n: 1, meter: by === 'Sultan' ? 449_990 : 990, by, sisi: 'maju' });
  }
  for (let detik = 0; detik < 30; detik++) {
    pita.update(1);
    vi.advanceTimersByTime(1000);
  }
  const nama = tampil.map((el) => el.querySelector('.sp-pita-dari')?.innerHTML.match(/[A-Z][a-z]+/)?.[0]);
  expect(nama).toEqual(['Ani', 'Sultan', 'Budi', 'Cici', 'Dedi']);
});

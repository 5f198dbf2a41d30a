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

it('shows who gives more than all who wait next, also when the line is full, whoever goes on giving', () => {
  vi.useFakeTimers();
  vi.stubGlobal('document', { createElement: buatEl });
  const tampil: ReturnType<typeof buatEl>[] = [];
  const lapis = { append: (el: ReturnType<typeof buatEl>) => tampil.push(el), clientHeight: 1, clientWidth: 1 };
  const k = { el: () => lapis, gambarAksi: () => '', namaAksi: () => '', skala: 1 };
  const pita = buatPita(k as unknown as KonteksHud);
  const kirim = (by: string, meter = 990) => pita.tambah({ kind: 'keretaKelinci', n: 1, meter, by, sisi: 'maju' });
  for (const by of 'ABCDEFGHIJK') kirim(by);
  kirim('Sultan', 449_990);
  for (let detik = 0; detik < 45; detik++) {
    if (detik < 9) kirim('A');
    pita.update(1);
    vi.advanceTimersByTime(1000);
  }
  const nama = tampil.map((el) => el.querySelector('.sp-pita-dari')?.innerHTML.match(/auto">(\w+)/)?.[1]);
  expect(nama.slice(0, 9)).toEqual(['A', 'Sultan', 'B', 'C', 'D', 'E', 'F', 'G', 'H']);
});

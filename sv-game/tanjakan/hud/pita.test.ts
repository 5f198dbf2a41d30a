import { afterEach, expect, it, vi } from 'vitest';
import type { KonteksHud } from './konteks';
import { buatPita } from './pita';

// Without comment boxes the smallest y is Infinity, so no ribbon is ever raised and no real layout
// is needed.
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

/** Ribbons on a page without a layout, and whom each of them has named. */
function buka() {
  vi.useFakeTimers();
  vi.stubGlobal('document', { createElement: buatEl });
  const tampil: ReturnType<typeof buatEl>[] = [];
  const lapis = { append: (el: ReturnType<typeof buatEl>) => tampil.push(el), clientHeight: 1, clientWidth: 1 };
  const k = { el: () => lapis, gambarAksi: () => '', namaAksi: () => '', skala: 1 };
  const pita = buatPita(k as unknown as KonteksHud);
  return {
    kirim: (by: string, meter = 990) => pita.tambah({ kind: 'keretaKelinci', n: 1, meter, by, sisi: 'maju' }),
    // The update comes first, so a ribbon that expires in it also finishes its 500 ms exit within
    // the same step.
    detik() {
      pita.update(1);
      vi.advanceTimersByTime(1000);
    },
    nama: () => tampil.map((el) => el.querySelector('.sp-pita-dari')?.innerHTML.match(/auto">(\w+)/)?.[1]),
  };
}

it('shows who gives more than all who wait next, also when the line is full, whoever goes on giving', () => {
  const { kirim, detik, nama } = buka();
  for (const by of 'ABCDEFGHIJK') kirim(by);
  // Outweighs the eight left waiting, 8 × 990 = 7920 together, and so goes to the front of a full
  // line.
  kirim('Sultan', 449_990);
  for (let i = 0; i < 45; i++) {
    if (i < 9) kirim('A');
    detik();
  }
  expect(nama().slice(0, 9)).toEqual(['A', 'Sultan', 'B', 'C', 'D', 'E', 'F', 'G', 'H']);
});

it("shows a gift that comes as its sender's ribbon is about to leave on one of its own", () => {
  const { kirim, detik, nama } = buka();
  kirim('Ani');
  kirim('Budi');
  for (let i = 0; i < 15; i++) {
    // After three steps the first ribbon has 4.2 - 3 = 1.2 s left, less than the 2 s needed to
    // read it.
    if (i === 3) kirim('Ani');
    detik();
  }
  expect(nama()).toEqual(['Ani', 'Budi', 'Ani']);
});

it('shows who has waited long, however much two others go on giving', () => {
  const { kirim, detik, nama } = buka();
  for (let i = 0; i < 30; i++) {
    if (i % 2 === 0) kirim(i % 4 ? 'Sultan' : 'Ratu', 29_990);
    if (i === 1) kirim('Ani');
    detik();
  }
  expect(nama()).toContain('Ani');
});

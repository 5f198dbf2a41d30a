import { vi } from 'vitest';
import type { Ctx } from '../../runtime/kanvas/jalur';
import { lepasSemua, muatAset } from './aset';
import { GAMBAR } from './seni/gambar';
import type { EntriAtlas } from './seni/tipe';

/** For tests: a context that lists its calls and throws on NaN. Every letter is 10 wide. */
export function buatKanvasUji() {
  const panggilan: [nama: string, ...isi: unknown[]][] = [];
  const warnaIsi = new Set<unknown>();
  const awal = { globalAlpha: 1, globalCompositeOperation: 'source-over' };
  let medan: Record<string, unknown> = { ...awal };
  const tumpukan: (typeof medan)[] = [];
  const kanvas = { width: 720, height: 1280, getContext: () => ctx };
  const gradien = () => ({ addColorStop() {} });
  const jawab: Record<string, (teks: string) => unknown> = {
    save: () => tumpukan.push({ ...medan }),
    restore() {
      medan = tumpukan.pop() ?? medan;
    },
    measureText: (teks) => ({ width: 10 * teks.length }),
    getTransform: () => ({ a: 1, d: 1, e: 0, f: 0 }),
    createLinearGradient: gradien,
    createRadialGradient: gradien,
  };
  const ctx: Ctx = new Proxy<Ctx>(Object.create(null), {
    get(_, nama: string) {
      if (nama === 'canvas') return kanvas;
      if (nama in medan) return medan[nama];
      return (...isi: unknown[]) => {
        if (isi.some(Number.isNaN)) throw new Error(`NaN in ${nama}(${isi})`);
        panggilan.push([nama, ...isi]);
        if (nama === 'fill') warnaIsi.add(medan.fillStyle);
        return jawab[nama]?.(String(isi[0]));
      };
    },
    set(_, nama: string, nilai) {
      if (Number.isNaN(nilai)) throw new Error(`NaN in ${nama}`);
      medan[nama] = nilai;
      return true;
    },
  });
  const isiDari = (nama: string) => panggilan.filter(([satu]) => satu === nama).map(([, ...isi]) => isi);
  return {
    ctx,
    isiDari,
    /** The number of the last call of that name whose first argument fits; -1 for none. */
    urutan: (nama: string, cocok: (isi: unknown) => boolean) =>
      panggilan.findLastIndex(([satu, isi]) => satu === nama && cocok(isi)),
    /** The colours of all filled shapes. */
    warnaIsi,
    lupakan: () => void panggilan.splice(0),
    teks: () => isiDari('fillText').map(([teks]) => teks),
    /** Every save is restored, and neither opacity nor composition is left changed. */
    bersih: () => !tumpukan.length && Object.entries(awal).every(([nama, nilai]) => medan[nama] === nilai),
  };
}

/** For tests: a page without elements on which these sprites, and no others, are loaded. `cari` finds HUD elements. */
export async function pasangSeniUji(
  seni: Record<string, Partial<EntriAtlas>>,
  cari: (pemilih: string) => unknown = () => null,
) {
  const kelas = new Set<string>();
  const classList = {
    contains: (nama: string) => kelas.has(nama),
    toggle: (nama: string, on: boolean) => (on ? kelas.add(nama) : kelas.delete(nama)),
  };
  const createElement = () => buatKanvasUji().ctx.canvas;
  vi.stubGlobal('document', {
    baseURI: 'http://uji/',
    documentElement: { classList },
    createElement,
    querySelector: cari,
  });
  vi.stubGlobal('requestAnimationFrame', () => 0);
  vi.stubGlobal('fetch', async () => new Response(''));
  vi.stubGlobal('createImageBitmap', async () => ({ width: 512, height: 512, close() {} }));
  for (const [id, entri] of Object.entries(seni)) {
    GAMBAR[id] = { b: `${id}.webp`, w: 720, h: 720, pivot: [0, 720], k: 0.5, ...entri, grup: 'uji' };
  }
  lepasSemua();
  await muatAset({ grup: ['uji'] });
  for (const id of Object.keys(seni)) GAMBAR[id].grup = '';
}

import type { Sebutan } from './permainan';

// What the rows of the river games have in common: a page that only knows what is written into it, and the names over scenes.

/** Whatever is called of it does nothing, but for what `isi` has. */
export const diam = <T>(isi: object = {}): T =>
  new Proxy(isi, { get: (punya, nama) => Reflect.get(punya, nama) ?? (() => diam()) }) as T;

/** An element of a page that has no layout. */
export class El {
  className = '';
  textContent = '';
  isi: El[] = [];
  readonly kelas = new Set<string>();
  readonly classList = this.kelas;
  private induk?: El;

  get teks(): string {
    return this.textContent + this.isi.map(({ teks }) => teks).join('');
  }
  private taruh(isi: (El | string)[]) {
    return isi.map((satu) => {
      const el = typeof satu === 'string' ? Object.assign(new El(), { textContent: satu }) : satu;
      el.induk = this;
      return el;
    });
  }
  append(...isi: (El | string)[]) {
    this.isi.push(...this.taruh(isi));
  }
  appendChild(el: El) {
    this.append(el);
    return el;
  }
  prepend(...isi: (El | string)[]) {
    this.isi.unshift(...this.taruh(isi));
  }
  replaceChildren(...isi: (El | string)[]) {
    this.isi = this.taruh(isi);
  }
  remove() {
    const saudara = this.induk?.isi ?? [];
    if (saudara.includes(this)) saudara.splice(saudara.indexOf(this), 1);
  }
  get childElementCount() {
    return this.isi.length;
  }
  get lastElementChild() {
    return this.isi.at(-1);
  }
  animate() {}
  getContext = () => diam();
}

/** A page whose globals are there only while `di` runs, and its clock. */
export function buatHalamanSungai() {
  let jam = 0;
  let nomor = 0;
  const tunggu = new Map<number, { saat: number; panggil: () => void }>();
  const milik: Record<string, unknown> = {
    document: { createElement: () => new El() },
    Path2D: Object,
    matchMedia: () => ({ matches: true }),
    performance: { now: () => jam },
    setTimeout(panggil: () => void, ms: number) {
      tunggu.set(++nomor, { saat: jam + ms, panggil });
      return nomor;
    },
    clearTimeout: (satu: number) => void tunggu.delete(satu),
  };
  return {
    di<T>(kerja: () => T): T {
      const luar = Object.keys(milik).map((nama) => [nama, Reflect.get(globalThis, nama)]);
      Object.assign(globalThis, milik);
      try {
        return kerja();
      } finally {
        Object.assign(globalThis, Object.fromEntries(luar));
      }
    },
    /** Lets so many seconds pass; to be called within `di`. */
    maju(detik: number) {
      jam += 1000 * detik;
      for (const [satu, { saat, panggil }] of tunggu) {
        if (saat > jam) continue;
        tunggu.delete(satu);
        panggil();
      }
    },
  };
}

/** Several who give together for `n`: of the first one is said what would be his share. */
export const sebutBersama = ({ n = 0, ...satu }: Omit<Sebutan, 'nama'>, nama: readonly string[]): Sebutan[] =>
  nama.map((milik, i) =>
    i === 0 ? { ...satu, nama: milik, n: n / nama.length } : { ...satu, kartu: milik, nama: milik },
  );

/** Whom a label such as "Ani, Budi ×5" names; a team's call is nobody's gift. */
export function bacaLabel(kartu: unknown, teks: string, satuan = 1): Sebutan[] {
  const [, nama, n = '1'] = /^(.*?)(?: ×([\d.]+))?$/.exec(teks) ?? [];
  if (/^Tim (Kawan|Lawan)$/.test(nama)) return [];
  return sebutBersama({ tempat: 'label', kartu, n: satuan * Number(n.replaceAll('.', '')) }, nama.split(', '));
}

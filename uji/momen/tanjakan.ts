import type { BusGift } from '../../sv-game/runtime/bus-gift';
import { ADEGAN_25 } from '../../sv-game/shared/tanjakan/adegan-25d';
import { hitungMeterAksi } from '../../sv-game/shared/tanjakan/tabel';
import { BAWAAN } from '../../sv-game/tanjakan/bawaan.tetap';
import { buatKonteksHud } from '../../sv-game/tanjakan/hud/konteks';
import { buatSplash } from '../../sv-game/tanjakan/hud/splash';
import { buatLayarJurus } from '../../sv-game/tanjakan/layar-jurus';
import { buatPenerimaAksi, type OpsiTerimaAksi } from '../../sv-game/tanjakan/terima-aksi';
import type { HudTanjakan, IntiTanjakan, OpsiHud } from '../../sv-game/tanjakan/tipe';
import type { Permainan, Sebutan } from './permainan';

// What the rows of Lereng Berani's views have in common: a page that only knows what is written into it, the HUD's cards and
// ribbons, the way of a gift, and the core's books.

/** An element of a page that has no layout. */
export class El {
  style: Record<string, unknown> = { setProperty() {}, removeProperty() {} };
  dataset: Record<string, string> = {};
  textContent = '';
  innerHTML = '';
  id = '';
  clientWidth = 390;
  clientHeight = 844;
  offsetTop = 0;
  offsetLeft = 0;
  offsetWidth = 0;
  offsetHeight = 0;
  readonly anak: El[] = [];
  readonly ownerDocument = { querySelectorAll: () => [] };
  private induk?: El;
  private readonly kelas = new Set<string>();
  private readonly bagian = new Map<string, El>();
  readonly classList = {
    add: (...nama: string[]) => {
      for (const satu of nama) this.kelas.add(satu);
    },
    remove: (...nama: string[]) => {
      for (const satu of nama) this.kelas.delete(satu);
    },
    toggle: (nama: string, on = !this.kelas.has(nama)) => void (on ? this.kelas.add(nama) : this.kelas.delete(nama)),
    contains: (nama: string) => this.kelas.has(nama),
  };

  /** What a selector finds is there, and is always the same. */
  querySelector(pilih: string): El {
    const ada = this.bagian.get(pilih) ?? new El();
    this.bagian.set(pilih, ada);
    return ada;
  }
  querySelectorAll = () => [];
  /** The children that an `innerHTML` would have. */
  get children() {
    return [0, 1, 2].map((i) => this.querySelector(`:nth-child(${i})`));
  }
  append(...anak: El[]) {
    for (const satu of anak) satu.induk = this;
    this.anak.push(...anak);
  }
  remove() {
    const saudara = this.induk?.anak ?? [];
    if (saudara.includes(this)) saudara.splice(saudara.indexOf(this), 1);
  }
  getBoundingClientRect = () => ({ x: 0, y: 0, left: 0, top: 0, width: 0, height: 0 });
  /** Of classes that it has and has not. */
  matches(pilih: string) {
    const [, ada, tanpa] = /^\.([\w-]+)(?::not\(\.([\w-]+)\))?$/.exec(pilih) ?? [];
    return this.kelas.has(ada) && !this.kelas.has(tanpa);
  }
  getAttribute = () => null;
  getContext = () => null;
  setAttribute() {}
  addEventListener() {}
}

export type HalamanUji = ReturnType<typeof buatHalamanUji>;

/**
 * The globals of a page, which are there only while `di` runs, and its clock. `lain`: more globals of a view's own; what its
 * `document` has is added to that of the page, and `buatKanvas` makes the page's canvases.
 */
export function buatHalamanUji(
  { document = {}, ...lain }: { document?: object; [nama: string]: unknown } = {},
  buatKanvas = (): object => new El(),
) {
  let jam = 0;
  let nomor = 0;
  const tunggu = new Map<number, { saat: number; panggil: () => void }>();
  const badan = new El();
  const milik: Record<string, unknown> = {
    document: {
      body: badan,
      documentElement: new El(),
      createElement: (nama: string) => (nama === 'canvas' ? buatKanvas() : new El()),
      getElementById: (id: string) => badan.anak.find((satu) => satu.id === id) ?? null,
      querySelectorAll: () => [],
      ...document,
    },
    performance: { now: () => jam },
    setTimeout(panggil: (...isi: unknown[]) => void, ms = 0, ...isi: unknown[]) {
      tunggu.set(++nomor, { saat: jam + ms, panggil: () => panggil(...isi) });
      return nomor;
    },
    clearTimeout: (satu: number) => void tunggu.delete(satu),
    requestAnimationFrame: () => 0,
    ...lain,
  };
  const nama = Object.keys(milik);

  function di<T>(kerja: () => T): T {
    const luar = nama.map((satu) => Reflect.get(globalThis, satu));
    Object.assign(globalThis, milik);
    try {
      return kerja();
    } finally {
      for (const [i, satu] of nama.entries()) Reflect.set(globalThis, satu, luar[i]);
    }
  }

  return {
    di,
    badan,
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

const angka = (teks: string) => Number(teks.replace(/\D/g, ''));

/** What a card or a ribbon tells: its sender with a count above one, and its metres. */
function bacaKartu(tempat: string, el: El): Sebutan[] {
  const bagian = tempat === 'pita' ? '.sp-pita' : '.sp';
  const [, nama, n] =
    /dir="auto">([^<]*)<\/span>(?: ?×([\d.]+))?/.exec(el.querySelector(`${bagian}-dari`).innerHTML) ?? [];
  if (!nama || el.classList.contains('keluar')) return [];
  const nilai = angka(el.querySelector(`${bagian}-angka`).textContent);
  return [{ tempat, kartu: el, nama, n: n ? angka(n) : 1, nilai }];
}

/** The HUD's cards and ribbons, and the announcement of special moves. All of it is to be called within the page. */
export function buatHudMomen({ badan }: HalamanUji, opsi: OpsiHud = {}) {
  const k = buatKonteksHud(new El() as never, opsi);
  k.items = BAWAAN.panduan;
  const { update, ...kartu } = buatSplash(k, () => {});
  const el = (satu: HTMLElement) => satu as unknown as El;
  const kolom = ['kiri', 'kanan'].map((sisi) => el(k.bungkus.splash).querySelector(`.sp-sisi.${sisi}`));
  const pita = el(k.el('h-sp5'));
  /** A round's result covers cards and ribbons. */
  const hasil = el(k.el('h-hasil'));

  function sebutJurus(): Sebutan[] {
    const layar = badan.anak.find(({ id }) => id === 'tn-jurus');
    const [, nama, n] = /· (.*?)(?: ×(\d+))?$/.exec(layar?.children[2].textContent ?? '') ?? [];
    return nama && layar?.classList.contains('tampil')
      ? [{ tempat: 'jurus', kartu: nama, nama, n: Number(n ?? 1) }]
      : [];
  }

  return {
    hud: {
      ...kartu,
      hasil: (jadi: string) => void hasil.classList.toggle('tampil', jadi !== ''),
    } as Partial<HudTanjakan>,
    update(dt: number, skala: number) {
      k.skala = skala;
      update(dt);
    },
    sebutan() {
      if (hasil.classList.contains('tampil')) return sebutJurus();
      return [
        ...kolom.flatMap(({ anak }) => anak.flatMap((satu) => bacaKartu('kartu', satu))),
        ...pita.anak.flatMap((satu) => bacaKartu('pita', satu)),
        ...sebutJurus(),
      ];
    },
  };
}

export interface OpsiTanjakan extends Pick<OpsiTerimaAksi, 'mesin' | 'aksiMasuk' | 'ubahAksi'> {
  game: IntiTanjakan;
  bus: BusGift;
  halaman: HalamanUji;
  /** One frame of the page: the core's steps, its drawing and the view's queues. */
  bingkai(dt: number): void;
  sebutan(): Sebutan[];
  diam?(): boolean;
}

/** A game with its view, to be played by the shared tests. */
export function mainkanTanjakan(opsi: OpsiTanjakan): Permainan {
  const { game, bus, halaman, bingkai, sebutan, diam = () => false } = opsi;
  const { G, S, effects } = game;
  // Of a game that was played before.
  ADEGAN_25.jurus = null;
  const terima = buatPenerimaAksi({
    ...opsi,
    hud: { sorot() {} },
    jurus: buatLayarJurus(),
    kirim(kind, n = 1, by = '', ev = '', av = '', koin) {
      bus.ingest(String(kind), n, by, ev, av, koin);
      return true;
    },
  });

  /** World metres of all that has pushed. */
  let gerak = 0;
  const { apply } = G;
  const meter = () => S.pushes.reduce((jumlah, { m }) => jumlah + Math.abs(m), 0);
  G.apply = (...isi) => {
    const sebelum = meter();
    const dorongan = apply(...isi);
    gerak += meter() - sebelum;
    return dorongan;
  };
  const menunggu = () => [...effects.tertunda(), ...S.simpan, ...S.antreBus];

  return {
    hz: 30,
    terima: (aksi) => halaman.di(() => terima(aksi)),
    langkah: (dt) =>
      halaman.di(() => {
        halaman.maju(dt);
        bingkai(dt);
      }),
    // The announcement of a special move covers all else.
    sebutan: () => sebutan().filter(({ tempat }) => ADEGAN_25.jurus === null || tempat === 'jurus'),
    diam: () => diam() || ADEGAN_25.jurus !== null,
    papan() {
      const { o } = effects.papan.potret().ronde;
      const nilai: Record<string, number> = {};
      for (const [, nama, m] of o) nilai[nama] = (nilai[nama] ?? 0) + m;
      return { ronde: S.ronde, nilai };
    },
    akhiri: () => halaman.di(() => game.akhiri('menang')),
    potret: () => halaman.di(() => game.potret()),
    gerak: () =>
      gerak + menunggu().reduce((jumlah, { kind, n, koin }) => jumlah + hitungMeterAksi(kind, n, koin) * G.FISIK, 0),
  };
}

/** The physics steps of a frame. */
export function langkahInti(game: Pick<IntiTanjakan, 'step'>, dt: number) {
  for (let i = Math.round(120 * dt); i > 0; i--) game.step(1 / 120);
}

/** The duel's two cards, which show over the road while it lasts. */
export const sebutAdu = ({ effects }: IntiTanjakan): Sebutan[] =>
  (effects.adu.st.momen?.kartu ?? []).flatMap((satu) =>
    satu.by ? [{ tempat: 'adu', kartu: satu, nama: satu.by, n: satu.n }] : [],
  );
